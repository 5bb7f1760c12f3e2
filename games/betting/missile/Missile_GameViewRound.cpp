// A round as the server tells it: betting, the strike, and what the player has of it.
#include "app/GameWindows.h"
#include "common/MoneyText.h"
#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "games/betting/missile/Missile_BounsWin.h"
#include "games/betting/missile/Missile_GameView.h"
#include "games/betting/missile/Missile_ResultLayer.h"

namespace ns_brmissile {

// --- coming in

void Missile_GameView::HandleTableInfo(Bytes message) {
    const auto table = ReadRecord<Missile_TableInfoMsg>(message);
    if (!table) return;
    BetListView::HandleTableInfo(message);
    Missile_RoomInfo& room = Room();
    room.TakeTable(*table);
    ForgetRequests();
    ChooseBetIndex(BetListRoom::SoundIndex(table->iBetIndex));
    ShowWinnings();
    RefreshMoney(kMyPos);
    m_pJackpotLayer->SetJPMoney(table->llJackpot);
    m_pJackpotLayer->SetCanShowRule();
    ShowPickGame(room.m_iBounsTier);
    m_pHistoryCard->OnRefreshBigHistoryInfo();

    const int phase = room.GetState();
    if (phase == kPhaseBetting) return JoinBetting(table->iBombs);
    if (phase != kPhaseClosed && phase != kPhaseResult) return;
    if (phase == kPhaseClosed) room.m_iLeftTime = 0;
    ShowWaitTips(true);
    m_pBetLayer->setAutoBtnEnable(false);
}

// Who has something on the table has the server's stake.
void Missile_GameView::ChooseBetIndex(int sent) {
    Missile_RoomInfo& room = Room();
    const bool isFree = room.m_llTotalWinMoney <= 0 && room.m_iMyBetArea == 0 && room.m_iContinueWinNum < 1;
    const bool isNew = !std::exchange(room.m_bStakeChosen, true);
    const int own = isNew ? room.SuggestedIndex(sent) : room.KeptIndex(room.m_iBetIndex);
    m_pBetLayer->setBetIndex(isFree ? own : sent);
}

void Missile_GameView::JoinBetting(int bombs) {
    const int area = Room().m_iMyBetArea;
    ++m_uRound;
    ClearTable(true);
    m_pBetLayer->ShowBoomNumAni(bombs);
    if (area != 0) {
        m_pTable->ShowChooseArea(area, true);
        m_pTable->SetPlayerBet(0, area, Room().m_SelfNode);
    }
    m_pBetLayer->setAutoBtnEnable(area != 0);
}

void Missile_GameView::ClearTable(bool isOpen) {
    m_pTable->ShowChooseArea(1, false);
    m_pTable->ChangeCamera(false, true);
    m_pTable->ShowCanBetAni(isOpen);
    m_pTable->ClearAllUserInfo();
}

void Missile_GameView::ShowWaitTips(bool show) {
    constexpr int kNextRoundLine = 6;
    removeChildByName(kWaitTip);
    if (!show) return;
    Sprite* strip =
        AddFrame(this, "XK_missile_wait_tips.png", m_ptSceneMid + Vec2{0, 85}, {.name = kWaitTip});
    AddText(strip, MissileText(kNextRoundLine), {30, {255, 238, 137}, kBold}, MiddleOf(*strip));
}

void Missile_GameView::ShowWinnings() {
    m_pBetLayer->UpdateWinMoney(Room().m_llTotalWinMoney);
    m_pBetLayer->SetContinueWinNum(Room().m_iContinueWinNum);
    m_pJackpotLayer->RefreshJPProgress();
}

// --- betting

void Missile_GameView::HandleBetStartInfoRes(Bytes message) {
    constexpr int kSecondsInHand = 5;
    const auto start = ReadRecord<Missile_BetStartMsg>(message);
    if (!start) return;
    Missile_RoomInfo& room = Room();
    ++m_uRound;
    ShowWaitTips(false);
    room.SetState(kPhaseBetting);
    OneGameResetGameInfo();
    room.m_iLeftTime = std::max(start->cSeconds - kSecondsInHand, 0);
    room.m_iMyBetArea = m_iAskedArea = 0;
    room.CountResult();
    ShowWinnings();
    m_pRankLayer->CleanRankHisTory();
    ShowBoomWaringAni(start->iBombs);
    ClearTable(false);
}

void Missile_GameView::ShowBoomWaringAni(int bombs) {
    PlaySound("airboom_begin");
    Node* holder = ShowInMiddle(Node::create(), kWarning, 1);
    AddModalMask(holder, 180)->runAction(Sequence::create(DelayTime::create(1.7f), FadeOut::create(0.3f)));
    ExSkeletonAnimation* warning = AddSkeleton(holder, kMainSkeleton, {});
    AttachToSlot(warning, "boom_num", CreateDigits("XK_missile_bomb_num.fnt", Money(bombs, kDigits)));
    AttachToSlot(warning, "boom_text", CreateFrame("XK_missile_bomb_word.png"));
    PlayMotion(warning, {"boom_warring"});
    RunLater(holder, 2, [this, bombs] {
        OpenBetting(bombs);
        removeChildByName(kWarning);
    });
}

bool Missile_GameView::IsPageOpen() const {
    return getChildByName(kRulePages) || getChildByName(kJackpotRules) ||
           getChildByName(game_children::kActivityGuide);
}

void Missile_GameView::OpenBetting(int bombs) {
    const Missile_RoomInfo& room = Room();
    if (room.GetState() != kPhaseBetting) return;
    m_pBetLayer->ShowBoomNumAni(bombs);
    m_pTable->SetCanChooseArea(true);
    m_pTable->ShowCanBetAni(true);
    const bool rides = room.m_iContinueWinNum >= 1 && !m_bAskedCollect && !IsPageOpen();
    if (room.m_iBounsTier != kNoTier || IsShopOrOfferOpen(*this)) return;
    // The result may have come with this round's start, and its page would collect too late.
    if (room.IsAtAutoTarget() && !m_bAskedCollect) return SendCollect();
    if ((room.m_bAutoBet || rides) && room.m_iAutoArea != 0) CallBackAuto(room.m_iAutoArea);
}

void Missile_GameView::HandleNormalBetRes(Bytes message) {
    const auto res = ReadRecord<Missile_BetRes>(message, offsetof(Missile_BetRes, player.llMoney));
    if (!res) return;
    if (res->iArea == kClaimJackpot) return TakeJackpot(*res);
    if (res->iArea == kCollect) return TakeCollect(*res);
    if (IsArea(res->iArea)) TakeBet(*res);
}

void Missile_GameView::TakeBet(const Missile_BetRes& bet) {
    if (bet.player.iUserID == m_GlobalInfo.m_iUserID) {
        Missile_RoomInfo& room = Room();
        if (m_iAskedArea == bet.iArea) m_iAskedArea = 0;
        m_pTable->ShowChooseArea(bet.iArea, true);
        room.m_iAutoArea = room.m_iMyBetArea = bet.iArea;
        AddCoins(Minus(0, bet.llStake));
        m_pBetLayer->setAutoBtnEnable(true);
        m_pBetLayer->SetBtnEnable(false, Missile_BetLayer::kLevelButtons);
        if (room.GetState() == kPhaseClosed)
            m_pBetLayer->SetBtnEnable(false, Missile_BetLayer::kCollectButton);
        RefreshMoney(kMyPos);
    }
    m_pTable->SetPlayerBet(bet.iOldArea, bet.iArea, bet.player);
}

void Missile_GameView::HandleOneSecondBetInfo(Bytes message) {
    const auto list =
        ReadRecord<Missile_OneSecondBetMsg>(message, offsetof(Missile_OneSecondBetMsg, bettors));
    if (!list) return;
    list->cWholeList == 1 ? m_pRankLayer->OnBetRefreshRankHisToryLogin(*list)
                          : m_pRankLayer->OnBetRefreshRankHisTory(*list);
    m_pRankLayer->SetRankHisToryScroll(false);
    if (Room().GetState() == kPhaseClosed) m_pRankLayer->SetRankHisToryScroll(true);
}

void Missile_GameView::HandleNormalBetOverInfoRes(Bytes) {
    m_pTable->ShowCanBetAni(false);
    if (Room().m_iMyBetArea > 0) m_pBetLayer->SetBtnEnable(false, Missile_BetLayer::kCollectButton);
    m_pRankLayer->SetRankHisToryScroll(true);
    Room().SetState(kPhaseClosed);
    ForgetRequests();
}

// --- the strike

void Missile_GameView::HandleNormalBetResultInfoRes(Bytes message) {
    const auto result = ReadRecord<Missile_GameResultMsg>(message, offsetof(Missile_GameResultMsg, bettors));
    if (!result) return;
    Missile_RoomInfo& room = Room();
    m_pBetLayer->setAutoBtnEnable(false);
    if (result->cTookPart > 0) removeChildByName(kKeyBoard);
    room.AddNewResult(result->cOutcomes);
    room.SetLocalGameResult(*result);
    room.SetState(kPhaseResult);
    m_pTable->ChangeCamera(true, true);

    // If the next round begins before they're over, the table is that round's.
    const auto inThisRound = [this, round = m_uRound](float seconds, std::function<void()> step) {
        RunLater(m_pTable, seconds, [this, round, step] {
            if (round == m_uRound) step();
        });
    };
    inThisRound(1, [this] { ShowFlyAni(); });
    inThisRound(2.5f, [this, result] {
        m_pTable->ShowChooseArea(1, false);
        m_pTable->ShowBoomAni(result->cOutcomes);
    });
    inThisRound(4.5f, [this, result] {
        m_pTable->CleanPlayerHead(result->cOutcomes);
        m_pRankLayer->ShowBoomAni(*result);
    });
    RunLater(m_pTable, 6.5f, [this, result, round = m_uRound] { Settle(*result, round == m_uRound); });
}

void Missile_GameView::ShowFlyAni() {
    RemoveAfter(ShowInMiddle(CreateSkeleton(kMainSkeleton, {"aircraft"}), kAircraft, -1), 1.7f);
}

void Missile_GameView::Settle(const Missile_GameResultMsg& result, bool isSameRound) {
    Missile_RoomInfo& room = Room();
    const bool tookPart = result.cTookPart >= 1, hasWon = tookPart && result.llWin >= 1;
    if (isSameRound) m_pTable->ShowAreaWin(result.cOutcomes);
    m_pHistoryCard->OnRefreshBigHistoryInfo();
    if (isSameRound && !hasWon) m_pBetLayer->ShowWaitBoomAni();
    if (isSameRound) room.CountResult();
    if (hasWon) {
        PlaySound("airboom_win");
        ShowInMiddle(make<Missile_ResultLayer>(this, int64_t{result.llWin}), kResultPage, 0);
    } else if (tookPart) {
        ShowWinnings();
    }
    if (!isSameRound) return;
    room.m_iMyBetArea = m_iAskedArea = 0;
    ShowKeptAward();
}

// --- winnings and the jackpot

void Missile_GameView::TakeCollect(const Missile_BetRes& collect) {
    const int userId = collect.player.iUserID;
    if (userId == m_GlobalInfo.m_iUserID) {
        Missile_RoomInfo& room = Room();
        room.m_iContinueWinNum = room.m_iMyBetArea = 0;
        room.m_llTotalWinMoney = 0;
        m_bAskedCollect = false;
        m_pTable->ShowChooseArea(1, false);
        m_pBetLayer->setAutoBtnEnable(false);
        AddCoins(collect.llCollected);
        m_llCollected = collect.llCollected;
        ShowCollectAni();
    }
    if (!IsArea(collect.iOldArea)) return;
    m_pTable->ShowPlayerGet(collect.iOldArea, userId);
    m_pRankLayer->ShowGetMoneyAni(userId);
}

void Missile_GameView::ShowCollectAni() {
    Node* coins = ShowInMiddle(CreateSkeleton(kMainSkeleton, {"btn_prize_collect"}), kCollectAni, 0);
    PlaySound("airboom_getcash_table");
    const auto arrive = [this] {
        m_pTopLayer->addMoneyAni(Room().m_SelfNode.m_llMoney);
        ShowWinnings();
        m_pTable->SetCanChooseArea(true);
        ShowKeptAward();
    };
    coins->runAction(Sequence::create(MoveBy::create(0.3f, -SideShift()), DelayTime::create(1.27f),
                                      CallFunc::create(arrive), RemoveSelf::create()));
}

void Missile_GameView::HandleJPInfo(Bytes message) {
    if (const auto info = ReadRecord<Missile_JpInfoMsg>(message))
        m_pJackpotLayer->SetJPMoney(info->llJackpot);
}

void Missile_GameView::TakeJackpot(const Missile_BetRes& claim) {
    constexpr float kCountSeconds = 7;
    // The server needn't name the player who has asked.
    if (claim.player.iUserID != 0 && claim.player.iUserID != m_GlobalInfo.m_iUserID) return;
    removeChildByName(kPickGame);
    if (claim.llJackpot < 1) {
        Room().m_iBounsTier = kNoTier;
        return;
    }
    AddCoins(claim.llJackpot);
    const int tier = IsTier(claim.iTier) ? claim.iTier : Room().m_iBounsTier;
    ShowInMiddle(make<Missile_BounsWin>(this, tier, int64_t{claim.llJackpot}, kCountSeconds), kJackpotWin,
                 10);
    GameSound::shareGameSound()->StopBackgroundMusic();
}

}  // namespace ns_brmissile
