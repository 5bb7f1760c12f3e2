// Seats, bringing money to the table, and leaving in mid-hand.
#include <algorithm>

#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "games/qiuqiu/QiuQiu_ChooseTakeInMoneyLayer.h"
#include "games/qiuqiu/QiuQiu_GameView.h"
#include "games/qiuqiu/QiuQiu_TableInfo.h"
#include "lobby/logic/Shorthands.h"

namespace ns_qiuqiu_qv_game {

using TakeInDialog = QiuQiu_ChooseTakeInMoneyLayer;

bool QiuQiu_GameView::IsTableEmpty() const {
    for (int place = 0; place < kSeats; ++place) {
        if (Seat(place)) return false;
    }
    return true;
}

void QiuQiu_GameView::AddPlayerToTable(int place) {
    QiuQiu_TableInfo& state = State();
    const bool isNewOwnSeat = place == kMyPos && !Seat(kMyPos) && state.m_iMarkedClientPos < 0;
    TileGameView::AddPlayerToTable(place);
    // When the player sits down, the server tells of everybody anew, and still counts in who has folded.
    if (state.m_places[place].hasFolded) state.Fold(place);
    if (isNewOwnSeat) ShowJiShuJianIcon();
    if (state.m_iBankerPos < 0) {
        state.m_iBankerPos = state.GetClientTablePos(state.m_iBankerServerPos);
        InfoPanel()->ShowTableBank(state.m_iBankerPos, false);
    } else if (IsWatching()) {
        InfoPanel()->ShowTableBank(state.m_iBankerPos, true);
    }
}

void QiuQiu_GameView::OnSeatMove(int stage) {
    TileGameView::CallBackGameAni(kAniSeatMove, stage);
    if (stage == kSeatMoveStarts) return InfoPanel()->HideTableBank();
    State().m_iBankerPos = State().GetClientPosFormMyServerPos(State().m_iBankerServerPos);
    InfoPanel()->ShowTableBank(State().m_iBankerPos, false);
    ShowJiShuJianIcon();
}

void QiuQiu_GameView::SubPlayerToTable(int place) {
    TileGameView::SubPlayerToTable(place);
    if (!IsTableEmpty()) return;
    InfoPanel()->HideTableBank();
    State().m_iBankerPos = State().m_iBankerServerPos = -1;
}

void QiuQiu_GameView::PlayerSitDownOK(int result) {
    TileGameView::PlayerSitDownOK(result);
    Tips()->CloseGameWordTips(false);
    if (IsWatching()) return;
    TopBar()->ShowQuickGame(0);
    removeChildByName(kTakeInDialog);  // it has been answered, or he came in another way
    State().m_cMyResultState = 0;
}

void QiuQiu_GameView::PlayerStandUp() {
    TileGameView::PlayerStandUp();
    QiuQiu_TableInfo& state = State();
    if (!IsTableEmpty()) InfoPanel()->ShowTableBank(state.m_iBankerPos, false);
    m_pBetButtonLayer->HideAllBtn(true);
    TopBar()->ShowConfirmCard(false);
    if (state.m_cMyResultState == ResultMsg::kNeedsTakeIn) ShowChooseTakeInMoneyLayer();
    if (state.m_cMyResultState == ResultMsg::kPrizeReached) state.m_llRoomAmount = 0;
    removeChildByName(kPrizeIcon);
    TopBar()->ShowQuickGame(state.m_llTakeInDefault);
}

// --- taking in

void QiuQiu_GameView::CallBackSitDown(int, int place) {
    if (!JudgeSitDown(0)) return;
    QiuQiu_TableInfo& state = State();
    state.m_iChooseSeat = place;
    state.m_llRoomAmount > state.m_llTakeInMax ? ShowBackUpIntoMoneyTips(state.m_llRoomAmount)
                                               : ShowChooseTakeInMoneyLayer();
}

void QiuQiu_GameView::CallBackQuickGame(int kind) {
    const int64_t usual = State().m_llTakeInDefault;
    if (kind == kQuickWithChoice || User().iMoney < usual) return CallBackSitDown(0, kMyPos);
    if (JudgeSitDown(0)) SendGameIntoMoneyReq(usual, TakeInDialog::IsAutoChosen(false), false, -1);
}

void QiuQiu_GameView::ShowChooseTakeInMoneyLayer() {
    const QiuQiu_TableInfo& state = State();
    removeChildByName(kTakeInDialog);
    auto* dialog = make<TakeInDialog>();
    dialog->SetCallBackInfo(
        [this](int64_t amount, bool isAuto) { CallBackChooseTakeInMoney(amount, isAuto); });
    dialog->SetInfos(state.m_llTakeInMin, state.m_llTakeInMax,
                     std::min<int64_t>(User().iMoney, state.m_llTakeInDefault),
                     TakeInDialog::IsAutoChosen(true));
    PutAt(this, dialog, ScreenMiddle(), 101, kTakeInDialog);
}

void QiuQiu_GameView::CallBackRefreshMoney(int64_t gain) {
    TileGameView::CallBackRefreshMoney(gain);
    ShowCoinsInTakeIn();
}

// Relief, which comes to who has no seat.
void QiuQiu_GameView::CallBackGetAward(int kind, int64_t amount) {
    TileGameView::CallBackGetAward(kind, amount);
    ShowCoinsInTakeIn();
}

void QiuQiu_GameView::ShowCoinsInTakeIn() {
    if (auto* dialog = child<TakeInDialog>(kTakeInDialog)) dialog->CallBackRefreshMoney(0);
}

// Who has enough coins for the room has only looked, and a late answer may have brought him into a hand.
void QiuQiu_GameView::CallBackCloseShop(int end) {
    const bool mayStay = IsPlaying() || JudgeMoney(User().iMoney) != -1;
    if (end != kShopNotBought || !mayStay) TileGameView::CallBackCloseShop(end);
}

int QiuQiu_GameView::TakeChosenSeat() {
    return Table().GetServerTablePos(std::exchange(State().m_iChooseSeat, -1));
}

void QiuQiu_GameView::CallBackChooseTakeInMoney(int64_t amount, bool isAuto) {
    if (amount < 0) return AutoIntoShop();
    // He may have bought too many coins for the room meanwhile.
    if (JudgeSitDown(0)) SendGameIntoMoneyReq(amount, isAuto, false, TakeChosenSeat());
}

// He has left the table with more than he could take in now. Once he sits, his answer asks for nothing.
void QiuQiu_GameView::ShowBackUpIntoMoneyTips(int64_t money) {
    constexpr int kTakeBackLine = 17;
    GameSceneBase::ShowMsgBox(
        1, FormatText(GameText(kGameId, kTakeBackLine), Money(money)), kMsgAsk, this,
        [this](Ref*) { OnBackUpIntoMoney(); }, [this](Ref*) { OnAutoIntoMoney(); });
}

void QiuQiu_GameView::OnBackUpIntoMoney() {
    if (IsWatching()) SendGameIntoMoneyReq(Table().m_llRoomAmount, false, true, TakeChosenSeat());
}

void QiuQiu_GameView::OnAutoIntoMoney() {
    if (!IsWatching()) return;
    State().m_iChooseSeat < 0 ? SendGameIntoMoneyReq(0, false, false, -1) : ShowChooseTakeInMoneyLayer();
}

// --- leaving. He may give the hand up at once; else his choice waits for its end.

void QiuQiu_GameView::SetGameEndAuto(int choice) {
    constexpr int kFirstQuestionLine = 19;
    if (choice > kAfterHandStandUp) return;
    if (choice < kAfterHandLeave || !MayGiveUp()) return ShowChoiceForHandEnd(choice);
    State().m_cEndAuto = choice;
    GameSceneBase::ShowMsgBox(
        1, GameText(kGameId, kFirstQuestionLine + choice - kAfterHandLeave), kMsgAsk, this,
        [this](Ref*) { OnGiveUp(); }, [this](Ref*) { OnCancelGiveUp(); });
}

bool QiuQiu_GameView::MayGiveUp() { return IsPlaying() && !State().m_bHasResult; }

void QiuQiu_GameView::OnGiveUp() {
    const int choice = State().m_cEndAuto;
    if (Table().m_iAfterHand != choice) return;  // the hand has ended, and it was carried out
    if (!MayGiveUp()) return ShowChoiceForHandEnd(choice);
    ForgetChoice();
    m_iKeptChoice = choice;
    SendGiveUpReq(choice);
}

void QiuQiu_GameView::SendGiveUpReq(int choice) {
    if (!IsPlaying()) return;
    Send(GiveUpMsg{.cChoice = static_cast<uint8_t>(choice)});
    ShowTip(g_szBaseText[kLineWaitSeconds], kWordTipWaiting, 6);
}

void QiuQiu_GameView::HandleGiveUpRes(Bytes message) {
    const auto answer = ReadRecord<GiveUpMsg>(message, offsetof(GiveUpMsg, szUnused));
    if (!answer) return;
    m_iKeptChoice = kAfterHandNothing;
    if (answer->cChoice != kAfterHandChange) Tips()->CloseGameWordTips(false);
    if (answer->cStatus > 1) return;
    if (answer->cChoice == kAfterHandLeave) {
        m_bHandIsPaid = true;
        CallBackQuitGame();
    }
    if (answer->cChoice == kAfterHandChange) CallBackChangeTable(0);
    // Also if the hand was over before the room heard of it, or the next one would take his ante.
    if (answer->cChoice == kAfterHandStandUp && !IsWatching()) CallBackStandUp();
}

void QiuQiu_GameView::CallBackChangeTable(int afterResult) {
    if (afterResult == 0) State().m_iBankerPos = State().m_iBankerServerPos = -1;
    TileGameView::CallBackChangeTable(afterResult);
}

}  // namespace ns_qiuqiu_qv_game
