#include "games/betting/rocket/Rocket_GameView.h"

#include "app/GameWindows.h"
#include "common/BaseText.h"
#include "common/GlobalGameInfo.h"
#include "common/sound/GameSound.h"
#include "games/betting/B_ChatData.h"
#include "games/betting/rocket/Crash_BaseBetUnLockLayer.h"
#include "games/betting/rocket/Rocket_BaseEffectFlyGold.h"
#include "games/betting/rocket/Rocket_CardTypeDetail.h"
#include "games/betting/rocket/Rocket_GameLogic.h"
#include "games/betting/rocket/Rocket_GameTopLayer.h"
#include "games/betting/rocket/Rocket_GameWordTips.h"
#include "games/betting/rocket/Rocket_KeyBoardLayer.h"
#include "games/betting/rocket/Rocket_MsgBox.h"
#include "games/betting/rocket/Rocket_PlayerDetailsInfo.h"

namespace ns_brrocket {

Rocket_GameView::Rocket_GameView(B_MoreGameInterface* host)
    : BetListView(host, {kRocketGame,
                         "rocket_bgm.mp3",
                         {"rocket_ui.plist", "rocket_word.plist", "rocket_other.plist", "rocket_bg.plist"}}) {
}

void Rocket_GameView::onEnter() {
    B_ChatData::GetInstance()->LoadLocalQuickText(g_GlobalGameInfo.m_iLanguageType, kRocketGame);
    for (const char* picture : {"eff_spine_XK_crash_tx.png", "eff_spine_XK_crash_tx2.png"})
        TextureCache::getInstance()->addImage(picture);
    BetListView::onEnter();
    CallBackShowRule();
}

void Rocket_GameView::onExit() {
    BetListView::onExit();
    Rocket_RoomInfo::Destroy_RoomInfo();
}

B_GameLogic* Rocket_GameView::createGameLogicAndRoomInfo() {
    Rocket_RoomInfo::sharedBandarRoomInfo();
    return make<Rocket_GameLogic>(this);
}

void Rocket_GameView::InitGameElement() {
    Drop(m_pBetLayer);
    Drop(m_pGameFlag);
    Drop(m_pTable);
    Drop(m_pHistoryCard);
    Drop(m_pTopLayer);
    Drop(m_pChatLayer);
    m_bExplodes = false;
}

void Rocket_GameView::AddGameElement() {
    if (m_pTable) return;
    m_pTable = PutAt(this, make<Rocket_Table>(), {}, 5);
    m_pTable->initTable(this);
    m_pGameFlag = PutAt(this, make<Rocket_GameFlag>(), {}, 6);
    m_pGameFlag->InitSmallHistory(this);
    m_pBetLayer = PutAt(this, make<Rocket_BetLayer>(), {}, 7);
    m_pBetLayer->initCallBack(this);
    m_pHistoryCard = PutAt(this, make<Rocket_HistoryCard>(), {}, 92);
    m_pTopLayer = PutAt(this, Rocket_GameTopLayer::sharedGameTopLayer(), {}, 90);
    m_pTopLayer->initGameTopLayer(this);
    m_pChatLayer = PutAt(this, make<Rocket_GameChatLayer>(), {}, 93);
}

void Rocket_GameView::ResetAllGameInfo() {
    BetListView::ResetAllGameInfo();
    InitGameElement();
    CloseSimpleTip();
    Rocket_PlayerDetailsInfo::sharePlayerDetailsInfo()->ClosePlayerDetailsInfo();
    Room().OneGameReset();
    Room().m_iLvUpAward = 0;  // it's among the coins that the next login tells
}

void Rocket_GameView::OneGameResetGameInfo() {
    BetListView::OneGameResetGameInfo();
    Rocket_PlayerDetailsInfo::sharePlayerDetailsInfo()->ClosePlayerDetailsInfo();
}

void Rocket_GameView::CallBackEnterForeGround() {
    if (m_bReconnect)
        for (BetSlot& slot : Room().m_slots) slot.m_bQueuedBet = false;
    BetListView::CallBackEnterForeGround();
}

// --- what the widgets ask for

void Rocket_GameView::CallBackGameAni(int command, int value) {
    switch (command) {
        case kCashOut: return CashOutByHand(value);
        case kShowUnlockPage:
            if (Room().IsFlying()) return ShowSimpleTip(kNextRoundLine);
            ShowInMiddle(make<Crash_BaseBetUnLockLayer>(this), BetUnLockPage::kName, BetUnLockPage::kOrder);
            return;
        case kShowerCoins: return ShowCoinShower();
        case kChatSwitchedOff: return ShowSimpleTip(kChatOffLine);
        case kChatSwitchedOn: return ShowSimpleTip(kChatOnLine);
        case kCoinsArrived: return m_pTopLayer->addMoneyAni(Room().m_SelfNode.m_llMoney);
        case kFirstMultipleTyped: return TakeTypedMultiple(value, 0);
        case kSecondMultipleTyped: return TakeTypedMultiple(value, 1);
        case kShowKeyBoard:
            return ShowInMiddle(make<Rocket_KeyBoardLayer>(value), kKeyBoard, 101)->initCallBack(this);
        case kGoShopping: return MayShop() ? GoShopping() : ShowSimpleTip(kNextRoundLine);
        case kSoundSwitchedOn: return PlayBKMusic();
        case kShakeScreen:
            for (Node* widget : std::initializer_list<Node*>{m_pGameFlag, m_pBetLayer, m_pHistoryCard,
                                                             m_pTopLayer, m_pTable})
                ComMethod::DoDitheringAni(widget);
            return;
        default: return;
    }
}

// Before the room has told its table, it may have a bet of his.
bool Rocket_GameView::MayShop() { return Room().GetState() != kPhaseNone && !Room().HasBetOrWill(); }

void Rocket_GameView::ShowCoinShower() {
    constexpr int kCoins = 10;
    const Vec2 start = m_pTable->GetMySelfDownNodePos() - m_ptSceneMid, bar = Vec2{-602, 326} - SideShift();
    ShowInMiddle(make<Rocket_BaseEffectFlyGold>(this, kCoins, start, bar), kFlyGold, 94);
}

void Rocket_GameView::TakeTypedMultiple(int multiple, int slot) {
    Room().setAutoMultiple(multiple, slot);
    m_pBetLayer->UpdateResult(slot);
}

void Rocket_GameView::CallBackShowRule() { ShowRulePages<Rocket_CardTypeDetail>(); }

void Rocket_GameView::CallBackShowActiGuideLayer(const std::string& name) {
    Room().IsFlying() ? ShowSimpleTip(kNextRoundLine) : BetListView::CallBackShowActiGuideLayer(name);
}

void Rocket_GameView::CallBackShowPlayerDetails(int, bool own) {
    if (own)
        Rocket_PlayerDetailsInfo::sharePlayerDetailsInfo()->ShowPlayerDetailsInfo(Room().m_SelfNode, this, -1,
                                                                                  true);
}

void Rocket_GameView::CallBackShowDanMu(int) {
    if (Room().m_iChatBubble == 1) m_pChatLayer->StartAllTips();
    if (Room().m_iChatBubble == 0) m_pChatLayer->StopAllTips(Rocket_GameChatLayer::kHide);
}

void Rocket_GameView::ClearTheWay() {
    if (!Room().HasOpenBet()) return;
    m_pBetLayer->CloseChatFaceUI();
    m_pHistoryCard->Close();
    for (const char* window : {kRulePages, kKeyBoard, BetUnLockPage::kName, game_children::kActivityGuide})
        removeChildByName(window);
    if (Rocket_MsgBox::shareMessageBox()->IsModal()) CloseMsgBox();
}

// --- tips and boxes

void Rocket_GameView::CallBackShowSimpleTips(const std::string& text, int seconds) {
    Rocket_GameWordTips::sharedGameWordTips()->ShowGameWordTips(text, this, static_cast<float>(seconds), {},
                                                                89);
}

void Rocket_GameView::CloseSimpleTip() {
    Rocket_GameWordTips::sharedGameWordTips()->CloseGameWordTips(false);
}

void Rocket_GameView::Tell(const std::string& text, int kind, const Job& confirm) {
    Rocket_MsgBox::shareMessageBox()->ShowMessage(text, kind, this, this, confirm);
}

void Rocket_GameView::CallBackQuitGame() {
    Tell(RocketText(kQuitLine), kMsgAsk, [this](Ref* box) {
        if (Room().HasOpenBet()) return ShowSimpleTip(kNextRoundLine);
        GameSound::shareGameSound()->StopAllSound();
        GameSound::shareGameSound()->PlayerLobbyMusic();
        QuitGame(box);
    });
}

void Rocket_GameView::CallBackShowChargeLayer() { Tell(g_szBaseText[kLineNeedsCoins], kMsgOffer, ShopJob()); }

void Rocket_GameView::ShowTimedBox(const std::string& text, const Job& confirm, const Job& cancel,
                                   float seconds) {
    const bool leaves = confirm != nullptr;
    Rocket_MsgBox::shareMessageBox()->ShowMessage(text, kMsgTellCountdown, this, this, confirm, cancel,
                                                  static_cast<int>(seconds), 0,
                                                  leaves || !Room().HasBetOrWill());
}

bool Rocket_GameView::HasMsgBox() const {
    return B_GameView::HasMsgBox() || Rocket_MsgBox::shareMessageBox()->isRunning();
}

void Rocket_GameView::ShowMsgBoxQuitGame(const std::string& text, int kind) { Tell(text, kind, QuitJob()); }

void Rocket_GameView::CloseMsgBox() { Rocket_MsgBox::shareMessageBox()->CloseDialog(); }

}  // namespace ns_brrocket
