#include "games/qiuqiu/QiuQiu_OneTaskLayer.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/animation/Comm_AniJuBaoPen.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/CountShowing.h"
#include "lobby/logic/Shorthands.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr float kTaskIconScale = 0.64f;
const TaskTip kJackpotTip{"JackpotTips", {.arrow = 130, .bob = 8, .maxWidth = 240}, 5};
const TaskTip kXiJinTip{"XiJinTips", {.arrow = 130, .bob = 8, .maxWidth = 250}, 5};

std::array<int, 3> IdsOf(const TasksMsg& tasks) {
    return {tasks.jackpot.iTaskID, tasks.xiJin[0].iTaskID, tasks.xiJin[1].iTaskID};
}

std::string LineName(int taskId) { return FormatText("task%d", taskId); }

Sprite* Hanging(Sprite* sprite, const char* name) {
    sprite->setAnchorPoint({0.5f, 1});
    sprite->setName(name);
    return sprite;
}

}  // namespace

void QiuQiu_OneTaskLayer::onEnter() {
    TaskPanel::onEnter();
    AddPlist("VK_qiuqiu_rw_res.plist");
}

void QiuQiu_OneTaskLayer::onExit() {
    TaskPanel::onExit();
    m_pJackpot = nullptr;
    m_pXiJinPanel = nullptr;
}

// --- the panel

void QiuQiu_OneTaskLayer::ShowOneTask(const TasksMsg& tasks, Node* parent, IGameCallBack* host, int zOrder) {
    constexpr float kJackpotHeight = 76;
    if (m_pPanel && IdsOf(tasks) == IdsOf(m_tasks)) return;
    if (IdsOf(tasks) == IdsOf({})) return removeFromParent();
    if (!Join(parent, host, zOrder)) return;
    m_tasks = tasks;

    m_pPanel = PutAt(this, Node::create());
    if (tasks.jackpot.iTaskID >= 1) AddJackpot();
    float height = m_pJackpot ? kJackpotHeight : 0;
    if (tasks.xiJin[0].iTaskID != 0 || tasks.xiJin[1].iTaskID != 0) {
        height -= 4;
        height += AddXiJinPanel(m_pJackpot ? -height : 0);
    }
    const Vec2 corner = AtLeftCorner({-526, 360});
    m_pPanel->setPosition(corner + Vec2{0, height});
    DropIn(corner);
}

void QiuQiu_OneTaskLayer::AddJackpot() {
    Sprite* plate = Hanging(AddFrame(m_pPanel, "VZ_qiuqiu_jbp_di1.png"), "pJackpotBK");
    const Size size = plate->getContentSize();
    const Vec2 middle = MiddleOf(*plate);
    PutInvisibleButton(plate, "btnJackpot", size, middle, [this] { OnBtnShowJackpotTips(); });
    const auto addGlow = [&](const char* picture, uint8_t from, uint8_t to) {
        Sprite* glow = AddFrame(plate, picture, middle - Vec2{0, 7});
        glow->setOpacity(from);
        glow->runAction(
            RepeatForever::create(Sequence::create(FadeTo::create(0.8f, to), FadeTo::create(0.8f, from))));
    };
    addGlow("VZ_qiuqiu_jbp_light.png", 255, 0);
    addGlow("VZ_qiuqiu_jbp_light2.png", 0, 255);
    AddFrame(plate, "VZ_qiuqiu_jbp_title.png", {middle.x - 8, size.height - 23});
    AddFrame(plate, YBIcon(), {size.width - 36, middle.y - 9}, {.scale = kTaskIconScale});
    m_pJackpot = PutAt(plate, QiuQiu_PotMoney::create("VZ_qiuqiu_jbp_num.fnt", 6, 26), middle - Vec2{10, 5},
                       0, "jackpot");
    m_pJackpot->RemoveAllSubWordSpace();
    m_pJackpot->ShowMoney(m_tasks.jackpot.iAmount, false);
}

float QiuQiu_OneTaskLayer::AddXiJinPanel(float top) {
    const bool hasTwo = m_tasks.xiJin[0].iTaskID != 0 && m_tasks.xiJin[1].iTaskID != 0;
    const Size size{m_pJackpot ? 240.0f : 254.0f, (m_pJackpot ? 66.0f : 68.0f) + (hasTwo ? 30.0f : 0.0f)};
    const char* picture = m_pJackpot ? "VZ_qiuqiu_jbp_di2.png" : "VZ_qiuqiu_rw_bg.png";
    m_pXiJinPanel =
        Hanging(AddStretched(m_pPanel, picture, size, {0, top}, {.insets = {120, 32, 2, 2}}), "pXiJinpBK");
    PutInvisibleButton(m_pXiJinPanel, "btnXiJin", size, MiddleOf(*m_pXiJinPanel),
                       [this] { OnBtnShowXiJinTips(); });

    Vec2 place{size.width / 2, hasTwo ? 62.0f : 30.0f};
    if (hasTwo) AddFrame(m_pXiJinPanel, "VZ_qiuqiu_jbp_fg.png", place - Vec2{0, 19});
    for (const Task& task : m_tasks.xiJin) {
        if (task.iTaskID < 1 && task.iTaskID != Task::kOnlyText) continue;
        AddXiJinLine(PutAt(m_pXiJinPanel, Node::create(), place, 0, LineName(task.iTaskID)), task);
        place.y -= 38;
    }
    return m_pJackpot ? size.height - 6 : size.height;
}

void QiuQiu_OneTaskLayer::AddXiJinLine(Node* line, const Task& task) {
    const bool hasReward = task.iTaskID != Task::kOnlyText;
    Label* text = PutText(line, task.szText.Text(), 20, {207, 120, 173}, {hasReward ? -38.0f : 0.0f, 0});
    ComMethod::SetLabelScaleByMaxWidth(text, hasReward ? 136 : 200);
    if (!hasReward) return;
    PutText(line, std::to_string(task.iAmount), 20, {255, 233, 112}, {54, 0});
    AddFrame(line, YBIcon(), {93, 0}, {.scale = kTaskIconScale});
}

Node* QiuQiu_OneTaskLayer::LineOf(int taskId) const {
    return m_pXiJinPanel && taskId >= 1 ? m_pXiJinPanel->getChildByName(LineName(taskId)) : nullptr;
}

// --- tips

void QiuQiu_OneTaskLayer::CallFuncShowEnd(bool) {
    if (CountShowing("qiuqiu_jackpot_tips_show", 10)) OnBtnShowJackpotTips();
}

void QiuQiu_OneTaskLayer::OnBtnShowJackpotTips() {
    constexpr int kJackpotLine = 115;
    if (!m_pJackpot) return;
    m_pPanel->removeChildByName(kXiJinTip.name);
    ShowTip(m_pPanel, kJackpotTip, FormatText(LobbyText(kJackpotLine), m_tasks.jackpot.szText.View()),
            {16, -75});
}

void QiuQiu_OneTaskLayer::OnBtnShowXiJinTips() {
    PlayTap(kTapSound);
    if (m_pCallBack) m_pCallBack->CallBackShowAwardChange();
    if (m_tasks.xiJin[0].iTaskID == Task::kOnlyText || m_tasks.xiJin[1].iTaskID == Task::kOnlyText) return;
    m_pPanel->removeChildByName(kJackpotTip.name);
    ShowTip(m_pPanel, kXiJinTip, LobbyText(kTextTaskWinsTickets),
            m_pXiJinPanel->getPosition() + Vec2{16, -m_pXiJinPanel->getContentSize().height});
}

// --- winning

void QiuQiu_OneTaskLayer::SetJackpotNum(int amount) {
    if (!m_pJackpot) return;
    const bool grows = amount > m_tasks.jackpot.iAmount;
    grows ? m_pJackpot->ShowMoneyScrolling(amount, 29, 1) : m_pJackpot->ShowMoney(amount, true);
    m_tasks.jackpot.iAmount = amount;
}

void QiuQiu_OneTaskLayer::SetTaskResult(int taskId, int amount) {
    if (!m_pPanel || taskId == 0 || amount == 0) return;
    if (taskId == m_tasks.jackpot.iTaskID) {
        m_rewardHold = QueueHold::Take();
        SetJackpotNum(0);
        addChild(Comm_AniJuBaoPen::create(kAwardTickets, amount, this), 100);
    } else if (Node* line = LineOf(taskId)) {
        m_rewardHold = QueueHold::Take();
        Stamp(line, "VZ_qiuqiu_rw_wc.png", {}, [this, amount] { CallFuncGetAwardAni(amount); });
    }
}

void QiuQiu_OneTaskLayer::CallFuncGetAwardAni(int amount) {
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kAwardTickets, amount, this);
    PutAt(this, award, ScreenMiddle(), 100);
}

void QiuQiu_OneTaskLayer::CallBackGetAward(int kind, int64_t amount) {
    if (kind != kAwardTickets) return;
    m_rewardHold.Release();
    if (m_pCallBack) m_pCallBack->CallBackGameAni(kAniYBGained, static_cast<int>(amount));
}

void QiuQiu_OneTaskLayer::RemoveGetXiJinFlag() {
    for (const Task& task : m_tasks.xiJin) {
        if (Node* line = LineOf(task.iTaskID)) line->removeChildByName("WinFlag");
    }
}

void QiuQiu_OneTaskLayer::ShowOtherGetJackpotAni(const std::string& name) {
    constexpr int kHasWonLine = 116;
    constexpr Color3B kPale{251, 255, 237}, kGold{255, 221, 83};
    if (!m_pPanel) return;
    SetJackpotNum(0);
    Sprite* box = Hanging(AddStretched(m_pPanel, "VZ_qiuqiu_jbp_hjts_di.png", {280, 66}, {10, -120},
                                       {.z = 1000, .insets = {120, 30, 2, 2}}),
                          "pOtherGetJackpotBK");
    Label* winner = AddCutText(box, name, {20, kGold, kSystem}, {}, 130);
    winner->setString(FormatText("\"%s\"", winner->getString()));
    const Vec2 upper = MiddleOf(*box) + Vec2{0, 12};
    const Label* cheers =
        PutText(box, LobbyText(kTextCongratulations), 20, kPale, upper - Vec2{MiddleOf(*winner).x + 3, 0});
    winner->setPosition(upper + Vec2{MiddleOf(*cheers).x + 3, 0});
    PutText(box, LobbyText(kHasWonLine), 20, kPale, MiddleOf(*box) - Vec2{0, 12});

    box->setOpacity(0);
    box->runAction(Sequence::create(FadeIn::create(0.15f),
                                    EaseSineOut::create(MoveBy::create(2.7f, Vec2{0, 70})),
                                    FadeOut::create(0.15f), RemoveSelf::create()));
}

}  // namespace ns_qiuqiu_qv_game
