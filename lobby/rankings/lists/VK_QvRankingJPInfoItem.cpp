/*
 * Fills a jackpot row: winner, time, game, win and replay button. The row keeps its own copy of
 * the record, which it may adjust before drawing and hands to the tab's callback when the replay
 * is asked for.
 */
#include "lobby/rankings/lists/VK_QvRankingJPInfoItem.h"

#include "common/ComMethod.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/RankingParts.h"

using namespace rankings;

namespace {

constexpr float kUpperLine = RankingRow::kMiddleLine + 15, kLowerLine = RankingRow::kMiddleLine - 15;

}  // namespace

void VK_QvRankingJPInfoItem::ScheduleShowInfo(float) {
    // For the player's own wins the current name and sex replace those in the copy, as such a
    // record may come without them.
    if (m_info.iUserId == User().iUserID) {
        m_info.szNickName.Set(User().szNickName);
        m_info.iSex = User().iSex;
    }
    AddButton(m_info.iUserId);
    AddRank(m_info.iRankNo);
    Columns().AddFace(FaceOf(m_info), m_info.iSex, 3);
    AddCutText(this, m_info.szNickName, {22, kTextColor, kSystem, kLeft}, {233, kUpperLine}, 170);
    AddText(this, ComMethod::TimeToString(m_info.iWinTime, ComMethod::kDayAndMinute),
            {22, {218, 116, 114}, kBold, kLeft}, {233, kLowerLine});
    PutAt(this, CreateGameIcon(m_info.iGameId), {466, kMiddleLine})->setScale(0.3f);
    AddWin();
    AddReplayButton();
}

void VK_QvRankingJPInfoItem::AddWin() {
    const int64_t win = ToInt64(m_info.szMoney), bet = ToInt64(m_info.szBetMoney);
    AddFrame(this, kCoinIcon, {560, kUpperLine}, {.scale = 0.54f});
    AddText(this, Amount(win, kGrouped), {26, {204, 92, 2}, kBold, kLeft}, {585, kUpperLine});
    // The multiple is a whole number, rounded down: a win of 1250 on a bet of 100 gives x12.
    // Without a bet there is nothing to divide by, so it's left out.
    if (win > 0 && bet > 0)
        AddText(this, FormatText("x%d", win / bet), {26, kTextColor, kBold, kLeft}, {585, kLowerLine});
}

void VK_QvRankingJPInfoItem::AddReplayButton() {
    // A player without the flag gets the script callback even for a slot game.
    const bool isSlot = HasFlag(UserFlag::kSlotReplays) && !VK_LogicLayer::IfCGameGameID(m_info.iGameId);
    const auto click = [this, isSlot](Ref* sender) {
        isSlot ? onBtnRePlay(sender) : onBtnCGameRePlay(sender);
    };
    PutAt(this, CreateButton("VK_rank_bf.png", "BtnReplay", click), {854, kMiddleLine});
}

// The pointer leads into this row, so a receiver that needs the record later has to copy it.
void VK_QvRankingJPInfoItem::AskForReplay(const ReplayCallBack& callBack) const {
    PlayClick();
    if (callBack) callBack(&m_info);
}
