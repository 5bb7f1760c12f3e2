/*
 * Shows the task in hand with its progress and reward, and lets the player ask for another one.
 * ShowFreeTask builds the panel, and CallFuncShowEnd then brings out the change button. A tap is
 * either dealt with by the host at once or noted in a flag for the next game, and
 * SetNextGameChangTask keeps the buttons and tips in line with that flag. A finished task is
 * stamped, and its coins are reported to the host.
 */
#include "games/zuzadu/ZuZaduJL_FreeTaskLayer.h"

#include "app/BaseGlobal.h"
#include "framework/RunLater.h"
#include "lobby/logic/Shorthands.h"

namespace ns_zuzadujl_qv_game {

namespace {

constexpr int kChangeTipLine = 280, kChangeSetLine = 281, kNextGameLine = 282;
// SetNextGameChangTask takes the tips off again by the name in the first field.
const TaskTip kChangeTip{
    "ChangTaskTips", {.arrow = 170, .maxWidth = 350}, 5, "game_free_change_task_tips", 2};
const TaskTip kChangeSetTip{
    "ChangTaskTips2", {.arrow = 80, .maxWidth = 340}, 5, "game_free_change_task_tips_2", 10, 101};
const TaskTip kNextGameNote{"NextChangTaskTips", {.arrow = 90, .bob = 0}};

}  // namespace

void ZuZaduJL_FreeTaskLayer::onEnter() {
    TaskPanel::onEnter();
    AddPlist("VK_game_task_res.plist");
    AddPlist("VK_free_room_res.plist");
}

void ZuZaduJL_FreeTaskLayer::onExit() {
    TaskPanel::onExit();
    // The layer is a lasting one that can be shown again, so the wish for another task and the
    // pointers into the old panel must not carry over.
    m_bChangesAtNextGame = false;
    m_pProgress = nullptr;
    m_pChangeBtn = m_pChangeSetBtn = nullptr;
}

void ZuZaduJL_FreeTaskLayer::ShowFreeTask(const FreeTask& task, Node* parent, IGameCallBack* host,
                                          const Vec2& start, const Vec2& end, bool isFirstShow, int zOrder) {
    constexpr float kBadgeWidth = 62;
    const std::vector<std::string> lines = BaseGlobal::CutString(task.szText, "|");
    if (lines.empty()) return removeFromParent();
    if (!Join(parent, host, zOrder)) return;
    // Set before AddTexts, which already writes the target into the progress.
    m_iTarget = task.iTarget;

    m_pPanel =
        AddFrame(this, FormatText("VZ_free_zyx_rw_bg0%d.png", task.Level()), start, {.name = "freeTask"});
    // The column is the middle of what the badge leaves free: for a width of 262 it's (262 + 62) /
    // 2 = 162, halfway between 62 and 262.
    const float width = m_pPanel->getContentSize().width, column = (width + kBadgeWidth) / 2;
    // Both buttons get the same name, place and action; SetNextGameChangTask shows one and hides
    // the other.
    const auto addButton = [&](const char* picture) {
        ui::Button* button = PutButton(m_pPanel, "btnChangeTask", picture, "", {width + 10, 40},
                                       [this] { OnBtnChangeTask(); });
        button->setZoomScale(0.03f);
        button->setVisible(false);
        return button;
    };
    m_pChangeBtn = addButton("VZ_free_zyx_btn_sx.png");
    m_pChangeSetBtn = addButton("VZ_free_zyx_btn_sx_02.png");
    AddHighlight();
    AddTexts(task, lines, column);
    PutCoinReward(m_pPanel, Money(task.iReward), {column, 36});
    isFirstShow ? PlayFirstShow(end) : DropIn(end);
}

void ZuZaduJL_FreeTaskLayer::AddTexts(const FreeTask& task, const std::vector<std::string>& lines, float x) {
    constexpr Color3B kLevelColors[] = {{255, 158, 88}, {176, 232, 255}, {255, 241, 143}};
    constexpr float kSecondY = 68;
    // With more than two lines no text is written and no progress label is made.
    if (lines.size() > 2) return;
    // Levels count from 1 and there are three colours, so the level must be 1 to 3.
    const Color3B color = kLevelColors[task.Level() - 1];
    PutText(m_pPanel, lines[0], 20, color, {x, 92});
    m_pProgress = PutText(m_pPanel, "", 20, {87, 255, 69}, {x, kSecondY});
    RefreshNowSuccNum(task.iReached);
    if (lines.size() == 1) return;

    // The second line and its progress are centred as a whole, though they are two labels. The
    // full string is measured for the left edge, then cut to the text: if it's 200 wide around x
    // 150, the text starts at 50, and with 120 of its own the progress starts at 50 + 120 + 20 =
    // 190.
    Label* second = LeftAligned(
        PutText(m_pPanel, FormatText("%s  (%d/%d)", lines[1], int{task.iReached}, m_iTarget), 20, color));
    const float left = x - second->getContentSize().width / 2;
    second->setString(lines[1]);
    second->setPosition(left, kSecondY);
    LeftAligned(m_pProgress.get())->setPositionX(left + second->getContentSize().width + 20);
}

void ZuZaduJL_FreeTaskLayer::RefreshNowSuccNum(int reached) {
    // There may be no label, before a task is shown or after the layer has left.
    if (m_pProgress) m_pProgress->setString(FormatText("(%d/%d)", reached, m_iTarget));
}

Vec2 ZuZaduJL_FreeTaskLayer::ChangeTipPlace() const { return m_pPanel->getPosition() + Vec2{187, -60}; }

void ZuZaduJL_FreeTaskLayer::CallFuncShowEnd(bool) {
    m_pChangeBtn->setVisible(true);
    ShowTip(this, kChangeTip, LobbyText(kChangeTipLine), ChangeTipPlace());
}

void ZuZaduJL_FreeTaskLayer::OnBtnChangeTask() {
    auto* host = dynamic_cast<IFreeTaskHost*>(m_pCallBack);
    // True means that the host has asked for another task right away, so nothing is noted for the
    // next game.
    if (host && host->IFNowSendChangFreeTask()) return;
    SetNextGameChangTask(!m_bChangesAtNextGame);
    // Comes after SetNextGameChangTask, which would remove this tip again. A second tap takes the
    // wish back and shows none.
    if (m_bChangesAtNextGame) ShowTip(this, kChangeSetTip, LobbyText(kChangeSetLine), ChangeTipPlace());
}

void ZuZaduJL_FreeTaskLayer::SetNextGameChangTask(bool changes) {
    if (!m_pPanel) return;
    m_bChangesAtNextGame = changes;
    for (const TaskTip* tip : {&kChangeTip, &kChangeSetTip, &kNextGameNote}) removeChildByName(tip->name);
    m_pChangeBtn->setVisible(!changes);
    m_pChangeSetBtn->setVisible(changes);
    if (changes)
        ShowTip(this, kNextGameNote, LobbyText(kNextGameLine), m_pPanel->getPosition() + Vec2{20, -60});
}

// The next messages take the player from his seat, where the coins rise.
void ZuZaduJL_FreeTaskLayer::SetTaskResult(int reward) {
    constexpr float kCoinsRiseSeconds = 1.5f;
    if (!m_pPanel) return;
    // Taken before the stamp starts, so the queue waits through the stamp and the 1.5 seconds
    // after the coins are reported.
    m_rewardHold = QueueHold::Take();
    Stamp(m_pPanel, "VZ_rw_bq_ywc.png", MiddleOf(*m_pPanel) + Vec2{20, -10}, [this, reward] {
        // At least 1 is reported, even for a reward of 0.
        if (m_pCallBack) m_pCallBack->CallBackGameAni(kAniCoinsGained, std::max(reward, 1));
        RunLater(this, kCoinsRiseSeconds, [this] { m_rewardHold.Release(); });
    });
}

}  // namespace ns_zuzadujl_qv_game
