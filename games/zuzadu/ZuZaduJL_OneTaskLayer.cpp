#include "games/zuzadu/ZuZaduJL_OneTaskLayer.h"

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/CountDown.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "games/table/ZuzaduSpriteCardManage.h"
#include "lobby/logic/Shorthands.h"

namespace ns_zuzadujl_qv_game {

namespace {

constexpr Color3B kTitleColor{190, 131, 212}, kRemarkColor{109, 184, 207}, kPaleTipColor{249, 225, 174};
constexpr char kDoubledMark[] = "x2", kTaskTips[] = "TaskTips", kTaskTipCounter[] = "game_task_tips_show";

constexpr int kNextTaskLine = 80, kRewardCaptionLine = 70;
const TaskTip kFirstTaskTip{kTaskTips, {.fontSize = 22, .arrow = 170}, 15, kTaskTipCounter, 3};
const TaskTip kPlainTaskTip{
    kTaskTips, {.fontSize = 22, .color = kPaleTipColor, .arrow = 150}, 10, kTaskTipCounter, 3};
const TaskTip kNextTaskTip{kTaskTips, {.fontSize = 22, .arrow = 150}, 15, "game_task_tips_nxet", 2};
const TaskTip kRewardTip{"GetYBTips", {.side = kArrowBottom, .arrow = 100}, 10, "game_get_yb_tips_show", 3};
const TaskTip kTaskChangeTip{
    "ShowTaskTips", {.color = kPaleTipColor, .arrow = 130, .bob = 8, .maxWidth = 250}, 5};

// Of "4:6".
Tile ReadTile(const std::string& text) {
    const std::vector<int> halves = ToInts(text, ":");
    return halves.size() == 2 ? CardRule::MakeCard(halves[0], halves[1]) : kNoTile;
}

}  // namespace

void ZuZaduJL_OneTaskLayer::onEnter() {
    TaskPanel::onEnter();
    AddPlist("VK_lobby_award.plist");
    AddPlist("VK_game_task_res.plist");
    setTouchEnabled(true);
}

void ZuZaduJL_OneTaskLayer::ShowOneTask(const OneTaskMsg& task, Node* parent, IGameCallBack* host,
                                        const Vec2& start, const Vec2& end, bool isFirstShow, int zOrder) {
    const std::vector<std::string> parts = BaseGlobal::CutString(task.szText, "|");
    if (parts.empty()) return removeFromParent();
    if (!Join(parent, host, zOrder)) return;
    m_iTaskID = task.iTaskID;
    m_bIsTimed = task.iSeconds > 0;
    m_bIsArriving = true;

    m_pPanel = AddFrame(this, "VZ_rw_dp_di.png", start, {.name = "oneTask"});
    AddHighlight();
    AddTitle(task, parts);
    AddLowerStrip(task);
    if (task.iDoubled >= 1) {
        Label* mark = AddDigits(m_pPanel, "vorn_rw_dp_bouble_num.fnt", "x2",
                                MiddleOf(*m_pPanel) + Vec2{130, -36}, {.kerning = -8, .z = 10});
        mark->setName(kDoubledMark);
        mark->setOpacity(0);
        mark->setScale(3.5f);
    }
    if (m_iTaskID >= 0) AddRewardRow(task);
    enableCascadeOpacityRecursively(m_pPanel, true);
    isFirstShow ? PlayFirstShow(end) : DropIn(end);
}

void ZuZaduJL_OneTaskLayer::AddTitle(const OneTaskMsg& task, const std::vector<std::string>& parts) {
    Sprite* strip = AddStretched(m_pPanel, "VZ_rw_dp_di2.png", {288, 48}, {220, 82});
    const auto addTitle = [&](float width, float shift) {
        PutText(strip, parts[0], 20, kTitleColor, MiddleOf(*strip) + Vec2{shift, 0})->setWidth(width);
    };
    if (task.iTaskID < 0) {
        if (parts.size() < 2) return;
        addTitle(220, 0);
        PutText(m_pPanel, parts[1], 20, kRemarkColor, {210, 38})->setWidth(230);
    } else if (parts.size() == 1) {
        addTitle(220, 0);
    } else if (parts.size() == 2) {
        addTitle(200, -10);
        const Tile tile = ReadTile(parts[1]);
        if (tile == kNoTile) return;
        Sprite* picture = ZuzaduSpriteCardManage::CreateCardSprite(tile, kHighOnTop, false, true);
        PutAt(strip, picture, {strip->getContentSize().width - 40, MiddleOf(*strip).y}, 0, "taskTile")
            ->setScale(0.5f);
    }
}

void ZuZaduJL_OneTaskLayer::AddLowerStrip(const OneTaskMsg& task) {
    constexpr char kDoubleBadge[] = "VZ_rw_dp_bouble.png";
    if (!m_bIsTimed && task.szRemark.Empty()) return;
    Sprite* strip = AddFrame(m_pPanel, "VZ_rw_dp_di3.png", {200, -10}, {.z = 10});
    const Vec2 middle = MiddleOf(*strip);
    Sprite* badge = AddFrame(strip, kDoubleBadge, {200, middle.y}, {.z = m_bIsTimed ? 0 : 10});
    if (!m_bIsTimed) {
        Label* remark = PutText(strip, task.szRemark.Text(), 20, kRemarkColor);
        return remark->setPosition(MiddleOf(*remark).x + 20, middle.y);
    }
    badge->setPositionX(MiddleOf(*badge).x + 25);
    Label* clock =
        AddDigits(strip, "vorn_lb_shop_2.fnt", "", {166, middle.y + 2}, {.kerning = -1, .anchor = kLeft});
    const auto show = [clock](int left) {
        clock->setString(ComMethod::GetClockString(left, ComMethod::kAllHours));
    };
    CountDown(clock, task.iSeconds, show, [this, show] {
        show(0);
        m_bIsTimed = false;
    });
}

void ZuZaduJL_OneTaskLayer::AddRewardRow(const OneTaskMsg& task) {
    Node* doubled = m_pPanel->getChildByName(kDoubledMark);
    Vec2 at{doubled ? 116.0f : 128.0f, 38};
    const Label* caption = AddText(m_pPanel, FormatText("%s:", LobbyText(kRewardCaptionLine)),
                                   {20, kRemarkColor, kRegular, kLeft}, at);

    at.x += caption->getContentSize().width + 10;
    const int amount = doubled && task.iDoubled < task.iReward ? task.iReward - task.iDoubled : task.iReward;
    at.x += LeftAligned(PutText(m_pPanel, std::to_string(amount), 24, {253, 208, 116}, at))
                ->getContentSize()
                .width +
            26;
    AddFrame(m_pPanel, YBIcon(), at, {.scale = 0.85f});
    if (doubled) doubled->setPosition(at + Vec2{34, 0});
}

void ZuZaduJL_OneTaskLayer::CallFuncShowEnd(bool wasFirstShow) {
    m_bIsArriving = false;
    if (Node* mark = m_pPanel->getChildByName(kDoubledMark)) {
        mark->runAction(Sequence::create(DelayTime::create(0.1f),
                                         Spawn::create(FadeIn::create(0.2f), ScaleTo::create(0.25f, 1))));
    }
    const Vec2 below = m_pPanel->getPosition() + Vec2{40, -60};
    if (wasFirstShow || m_iTaskID >= 1) {
        ShowTip(this, wasFirstShow ? kFirstTaskTip : kPlainTaskTip, LobbyText(kTextTaskWinsTickets), below);
    } else if (m_iTaskID == OneTaskMsg::kNextTaskNote) {
        ShowTip(this, kNextTaskTip, LobbyText(kNextTaskLine), below);
    }
}

void ZuZaduJL_OneTaskLayer::ShowTaskTips() {
    constexpr int kChangeLine = 2;
    if (!isRunning() || m_bIsArriving) return;
    ShowTip(this, kTaskChangeTip, GameText(kGameId, kChangeLine), AtLeftCorner({-430, 250}));
}

void ZuZaduJL_OneTaskLayer::onTouchesBegan(const std::vector<Touch*>& touches, Event*) {
    if (!m_pPanel || !m_pPanel->getBoundingBox().containsPoint(TouchPoint(this, touches.front()))) return;
    PlayTap();
    if (m_pCallBack) m_pCallBack->CallBackShowAwardChange();
    removeChildByName(kTaskTips);
}

void ZuZaduJL_OneTaskLayer::SetTaskResult(int reward) {
    if (!m_pPanel) return;
    const Vec2 place = MiddleOf(*m_pPanel) + Vec2{20, -10};
    const char* stamp = reward != 0 ? "VZ_rw_bq_ywc.png" : "VZ_rw_bq_wwc.png";
    if (reward < 1) {
        Stamp(m_pPanel, stamp, place);
        return;
    }
    m_rewardHold = QueueHold::Take();
    Stamp(m_pPanel, stamp, place, [this, reward] { CallFuncGetAwardAni(reward); });
}

void ZuZaduJL_OneTaskLayer::CallFuncGetAwardAni(int reward) {
    const PrizeIcon icon = m_bIsTimed ? kPrizeTicketsInHalves : kPrizeTickets;
    PlaySound("get_item");
    PutAt(this, Comm_AniAwardMoney::CreateTaskRewardAniNode(icon, reward), AtMiddle({0, -64}), 1, "AwardAni");
    setLocalZOrder(50);
    Dim(180, 2.5f);
    RunLater(this, 2.9f, [this, reward] { CallFuncGetAwardAniEnd(reward); });
}

void ZuZaduJL_OneTaskLayer::CallFuncGetAwardAniEnd(int reward) {
    m_rewardHold.Release();
    if (m_pCallBack) m_pCallBack->CallBackGameAni(kAniYBGained, reward);
    removeChildByName("AwardAni");
    ShowTip(this, kRewardTip, LobbyText(kTextTicketsBuyPrizes),
            kRing.Position(kOwnPlace, true) + Vec2{100, -80});
}

}  // namespace ns_zuzadujl_qv_game
