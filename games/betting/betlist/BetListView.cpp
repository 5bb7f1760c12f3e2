#include "games/betting/betlist/BetListView.h"

#include "common/GlobalGameInfo.h"
#include "common/VK_QV_GameTextBase.h"
#include "common/sound/GameSound.h"

namespace ns_bgame_qv_game {

void BetListView::onEnter() {
    constexpr uint8_t kProtocolVersion = 3;
    for (const char* sheet : {"VK_VIP_res.plist", "gamebase_top_u.plist", "gamebase_coin_u.plist"})
        AddPlist(sheet);
    for (const char* sheet : m_game.sheets) AddPlist(sheet);
    VK_QV_GameTextBase::GetInstance()->ReadGameText(m_game.id, g_GlobalGameInfo.m_iLanguageType);
    B_GameView::onEnter();
    StartUpGame();
    m_pLogic->m_cNowGameVer = kProtocolVersion;
}

// Coins that were on their way to the bar count as arrived.
void BetListView::CallBackEnterBackGround() {
    B_GameView::CallBackEnterBackGround();
    if (!getChildByName(kFlyGold)) return;
    removeChildByName(kFlyGold);
    RefreshMoney(kMyPos);
}

void BetListView::CallBackEnterForeGround() {
    if (m_bReconnect) {
        ResetAllGameInfo();
        AddGameElement();
    }
    B_GameView::CallBackEnterForeGround();
    B_GameView::OneGameResetGameInfo();  // the game's own would forget a running bet
}

void BetListView::OneGameResetGameInfo() {
    B_GameView::OneGameResetGameInfo();
    BetRoom().OneGameReset();
    if (BetRoom().m_iLvUpAward >= 1) {
        TakeLevelAward();
        RefreshMoney(kMyPos);
    }
}

void BetListView::GetGameInfoOK(Bytes gameInfo) {
    const auto info = ReadRecord<BGameInfo>(gameInfo, offsetof(BGameInfo, iDefaultAutoMultiple));
    if (!info) return;
    BetRoom().m_iMinLevel = info->iMinLevel;
    BetRoom().m_llMinMoney = info->iMinMoney;
}

void BetListView::AddPlayerToRoom(const BClientPlayerInfo& player, int, bool self) {
    BetRoom().AddPlayerNodeToTable(player, self);
}

void BetListView::RefreshMoney(int) {
    if (m_pTopLayer) m_pTopLayer->setMoney(BetRoom().m_SelfNode.m_llMoney);
}

void BetListView::ShowMyDelayTime(int milliseconds) { m_pTopLayer->SetNetTime(milliseconds); }

void BetListView::SetGameActInfo(Vec2& place, float& value) {
    place = m_ptSceneMid + Vec2{491, 313};
    value = 4;
}

void BetListView::PlayBKMusic() { GameSound::shareGameSound()->PlayBackMusic(m_game.music, true); }

void BetListView::AddCoins(int64_t amount) {
    B_PlayerNode& me = BetRoom().m_SelfNode;
    me.m_llMoney = Plus(me.m_llMoney, amount);
    UpdateLobbyUserInfo(me, false);
}

void BetListView::GoShopping() {
    SendRefreshUserInfo(BRefreshUserReq::kGoesShopping);
    AutoIntoShop(nullptr);
}

}  // namespace ns_bgame_qv_game
