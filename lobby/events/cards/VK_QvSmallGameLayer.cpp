/*
 * Runs the rounds of the three-card game through the statuses waiting, dealt and changed, and back
 * to waiting. Bets and changes go out through m_pCallBack; HandleBetRes and HandleChangeRes take
 * the answers, start the card animation and leave the next step to a delayed call. Until that
 * call, m_bBusy or m_bResult makes IsOccupied true, which holds off the player's taps. Automatic
 * play has no loop of its own: the delayed calls ask PlaysByItself and then send the next request
 * themselves.
 */
#include "lobby/events/cards/VK_QvSmallGameLayer.h"

#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/logic/Shorthands.h"

void VK_QvSmallGameLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"XKVZ_szp.plist", "XKVZ_szp_word.plist"});
    // This node carries only the counting action, so UpdateJPNum can stop that without touching
    // the layer's own actions.
    m_pJpCounter = AddGroup(this);
}

void VK_QvSmallGameLayer::InitSmallGame(int64_t jackpot, int status, const Cards& cards) {
    log("InitSmallGame licurJpMoney[%lld] iPlayerStatus[%d] cCards[%d][%d][%d]",
        static_cast<long long>(jackpot), status, cards[0], cards[1], cards[2]);
    m_vcBets.assign(m_SmallGameConf.llBets.begin(), m_SmallGameConf.llBets.end());
    std::erase_if(m_vcBets, [](int64_t bet) { return bet < 1; });
    if (m_vcBets.empty()) return removeFromParent();
    // The index may stem from a longer list: with two bets left, an index of 3 becomes 1.
    m_iBetIndex = std::min(m_iBetIndex, static_cast<int>(m_vcBets.size()) - 1);
    CreateViews();
    m_llJackpot = std::max<int64_t>(jackpot, 0);
    SetJpNum(m_llJackpot);
    ShowUIByShowType(kSmallGameBar);

    // The game may be set up again in the middle of a round, so flags, result, rule page, actions
    // and a pending long press all go before the new status is applied.
    m_bAuto = m_bBusy = m_bResult = m_bPaused = false;
    RmoveGameResultAni();
    removeChildByName(kRulePage);
    stopAllActions();
    unschedule(&VK_QvSmallGameLayer::OnTimerAutoBet);
    // Only these two values are cast; any other number from outside counts as waiting.
    const bool isKnown = status == kSmallGameDealt || status == kSmallGameChanged;
    ChangeBetBtnStatus(isKnown ? static_cast<SmallGameBetStatus>(status) : kSmallGameWaits);
    m_keep = {};
    if (m_status != kSmallGameDealt) return RemoveAllSaveFlags();
    m_cards = cards;
    for (CardWindow& window : m_windows) InitCardsInfo(window, cards);
    AdviseCards();
}

// --- the player's steps

void VK_QvSmallGameLayer::CallBackBet() {
    if (m_vcBets.empty()) return;
    const int64_t bet = m_vcBets[m_iBetIndex];
    // The rest must exceed the reserve, not just reach it: 1000 coins, a bet of 300 and a reserve
    // of 700 end in the message.
    if (User().iMoney >= bet && User().iMoney - bet > m_SmallGameConf.llReserve)
        return m_pCallBack.Call(&IGameBaseCallBack::CallBackSmallGameBet, bet);
    GameSceneBase::ShowMsgBox(1, g_szBaseText[kLineTooPoorToPlay], kMsgTell, this);
}

void VK_QvSmallGameLayer::CallBackChange() {
    RemoveAllSaveFlags();
    // The request holds the kept cards in their places and 0 where a new one is wanted: 5, 21, 2
    // with the first and third kept is sent as 5, 0, 2.
    Cards kept = {};
    for (size_t i = 0; i < kept.size(); ++i)
        if (m_keep[i] > 0) kept[i] = m_cards[i];
    m_pCallBack.Call(&IGameBaseCallBack::CallBackSmallGameChange, RecordBytes(kept));
}

void VK_QvSmallGameLayer::TakeNextStep() {
    if (m_status == kSmallGameWaits) CallBackBet();
    if (m_status == kSmallGameDealt) CallBackChange();
}

// A tap bets, a long press begins automatic play, and the next touch ends that.
void VK_QvSmallGameLayer::OnBtnBet(ui::TouchEventType phase) {
    using enum ui::TouchEventType;
    constexpr float kLongPress = 1.5f;
    constexpr auto kPress = &VK_QvSmallGameLayer::OnTimerAutoBet;
    // The release of this same touch places no bet, as no press was scheduled for it.
    if (phase == Began && m_bAuto) return SetBetBtnAutoStattus(false);
    if (phase == Moved) return log("touch move");
    // Has to be read before the unschedule. The timer runs once and is gone after 1.5 seconds, so
    // a release that still finds it was a tap, and a later one was a long press.
    const bool wasPressed = isScheduled(kPress);
    unschedule(kPress);
    if (IsOccupied()) return;
    log("%s", phase == Began ? "touch begin" : phase == Ended ? "touch end" : "touch cancled");
    // A change goes out as soon as the finger is down; only a bet waits for the release, because a
    // long press could still follow.
    if (phase == Began && m_status == kSmallGameDealt) CallBackChange();
    if (m_status != kSmallGameWaits) return;
    if (phase == Began) scheduleOnce(kPress, kLongPress);
    if (phase != Ended || !wasPressed) return;
    log("dan dian");
    CallBackBet();
}

void VK_QvSmallGameLayer::OnTimerAutoBet(float) {
    log("in auto");
    m_bPaused = false;
    CallBackBet();
    SetBetBtnAutoStattus(true);
}

void VK_QvSmallGameLayer::OnBtnClickCard(int place) {
    log("OnBtnClickCard [%d]", place);
    // Automatic play makes its own choice, so cards can't be tapped during it.
    if (m_status != kSmallGameDealt || m_bAuto || IsOccupied() || m_cards[place] <= 0) return;
    m_keep[place] = m_keep[place] <= 0;
    ShowSaveFlags(m_keep);
}

void VK_QvSmallGameLayer::OnBtnShowUI() {
    PlayClick();
    ShowUIByShowType(m_lastWindow);
    // PlaysByItself is false while only the bar shows, so automatic play rests there and has to be
    // set going again once a window is open.
    if (PlaysByItself() && !IsOccupied()) TakeNextStep();
}

// While cards move, their end takes the next step.
void VK_QvSmallGameLayer::OnGameContinue() {
    m_bPaused = false;
    if (m_bAuto && !IsOccupied()) TakeNextStep();
}

// --- the server's answers

void VK_QvSmallGameLayer::AdviseCards() {
    AutoChooseSaveCards(m_cards, m_keep);
    ShowSaveFlags(m_keep);
}

void VK_QvSmallGameLayer::HandleBetRes(const Cards& cards) {
    m_cards = cards;
    m_keep = {};
    ChangeBetBtnStatus(kSmallGameDealt);
    // If the cards move for 1 second, the advice comes at 1.4 and the automatic change at 2.2,
    // which leaves the player time to see what is kept. Three aces skip that pause and are sent on
    // even without automatic play.
    const float dealt = UpdateCardsAni(cards, m_keep) + 0.4f;
    const bool isJackpot = CheckCardsType(cards) == kThreeAces;
    m_bBusy = true;
    RunLater(this, dealt, [this] { AdviseCards(); });
    RunLater(this, isJackpot ? dealt : dealt + 0.8f, [this, isJackpot] {
        m_bBusy = false;
        if (isJackpot || PlaysByItself()) AutoChangeCards();
    });
}

void VK_QvSmallGameLayer::HandleChangeRes(const Cards& cards, const Flags& kept, int hand, int64_t reward) {
    log("HandleChangeRes cCards[%d][%d][%d] cRewardType[%d] liReward[%lld]", cards[0], cards[1], cards[2],
        hand, static_cast<long long>(reward));
    ChangeBetBtnStatus(kSmallGameChanged);
    m_bBusy = true;
    // Hand and reward are the server's and aren't worked out here. The copies are needed because
    // the call runs after the arguments are gone.
    RunLater(this, UpdateCardsAni(cards, kept) + 0.3f, [=, this] {
        m_bBusy = false;
        OnShowGameRult(hand, reward);
    });
}

void VK_QvSmallGameLayer::OnShowGameRult(int hand, int64_t reward) {
    // Set in the same call that cleared m_bBusy, so no tap slips in between the cards and the
    // result.
    m_bResult = true;
    log("OnShowGameRult cRewardType[%d] liReward[%lld]", hand, static_cast<long long>(reward));
    AddGameResultAni(hand, reward);
    RunLater(this, 2.3f, [this, reward] {
        m_bResult = false;
        m_pCallBack.Call(&IGameBaseCallBack::CallBackSmallGameGetReward, reward);
        OnContinueBet();
    });
}

void VK_QvSmallGameLayer::OnContinueBet() {
    ChangeBetBtnStatus(kSmallGameWaits);
    if (PlaysByItself()) CallBackBet();
}

void VK_QvSmallGameLayer::HandleJpUpdate(int animate, int64_t jackpot) {
    jackpot = std::max<int64_t>(jackpot, 0);
    // The new amount is stored first and compared with the old one, so a repeated amount doesn't
    // restart the counting.
    if (std::exchange(m_llJackpot, jackpot) != jackpot) UpdateJPNum(animate == 1);
}

void VK_QvSmallGameLayer::UpdateJPNum(bool animated) {
    constexpr int64_t kSteps = 150;
    if (!m_pJpCounter) return;
    m_pJpCounter->stopAllActions();
    const int64_t rise = m_llJackpot - m_llShownJackpot;
    // Only a rise is counted up; a fall is shown at once.
    if (!animated || rise < 0) return SetJpNum(m_llJackpot);
    // A rise of 1000 gives steps of 6 and 1000 / 6 + 1 = 167 runs: 166 of them add 996, and the
    // last is cut to 4. A rise below 150 would give a step of 0, hence the minimum of 1.
    const int64_t step = std::max<int64_t>(rise / kSteps, 1);
    const auto count = [this, step] {
        SetJpNum(m_llShownJackpot + std::min(step, m_llJackpot - m_llShownJackpot));
    };
    m_pJpCounter->runAction(Repeat::create(Sequence::create(DelayTime::create(0.1f), CallFunc::create(count)),
                                           static_cast<unsigned>(rise / step + 1)));
}
