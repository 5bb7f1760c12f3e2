// The lobby's windows beside the game: the shop, guides, notices, activities and the race for coins.
#include "app/ActivityTask.h"
#include "app/GameSceneBase.h"
#include "app/GameWidgets.h"
#include "app/GameWindows.h"
#include "app/net/CoinRace.h"
#include "common/BaseText.h"
#include "common/VK_QvGameIconPosConf.h"
#include "games/betting/B_GameView.h"
#include "games/betting/BettingParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"

namespace ns_bgame_qv_game {

// --- the shop

void B_GameView::CallBackShowChargeLayer() {
    GameSceneBase::ShowMsgBox(0, g_szBaseText[kLineNeedsCoins], kMsgOffer, this, ShopJob());
}

PZGameLayer::Job B_GameView::ShopJob() {
    return [this](Ref* sender) { AutoIntoShop(sender); };
}

void B_GameView::AutoIntoShop(Ref*) {
    if (!getChildByName("WakeUpCharge")) AddShopOrOffer(this, 1000);
}

void B_GameView::CallBackCloseShop(int code) { ReplaceOffer(this, code); }

// --- guides and notices

void B_GameView::CallBackShowRule() {
    AddGameWindow(this, "game_rules", game_children::kRules, 101, {.id = GameId()});
}

void B_GameView::CallBackShowAwardChange() {
    if (VK_LogicLayer::IFShowHFAndOtherCZ())
        AddGameWindow(this, "award_change_guide", game_children::kAwardChange, 101);
}

void B_GameView::CallBackShowActiGuideLayer(const std::string& name) {
    if (AddGameWindow(this, "activity_guide", game_children::kActivityGuide, 111, {.text = name}))
        Logic().RecordGameStateNew2(kUsePopupActivity, kActivityInGame, GameId());
}

void B_GameView::CloseShowLayer() {
    removeChildByName(game_children::kRules);
    removeChildByName(game_children::kAwardChange);
}

void B_GameView::CallBackShowBullInfo(Bytes message) { ShowBulletin(this, GameId(), 200, message); }

void B_GameView::CallBackShowIntoGameTips(const std::string& message) {
    ShowVipEntry(this, GameId(), 100, AsBytes(message));
}

// --- activities

void B_GameView::AddActivityColumn() {
    if (m_iGameKind == kRocketGame || m_iGameKind == kMissileGame) return;
    if (Node* column = Windows::Open("table_activities", {.id = m_iGameKind, .host = this}))
        m_pCommonActivity = PutAt(this, column, m_ptSceneMid, 100);
}

IActivityColumn* B_GameView::ActivityColumn() const {
    return dynamic_cast<IActivityColumn*>(m_pCommonActivity.get());
}

void B_GameView::CallBackHandleActGameBaseTaskInfo(Bytes message) {
    if (!isRunning()) return;
    const auto task = ReadTask(message);
    m_bActInfoShown = task && !getChildByName(IActivityTips::kName);
    if (m_bActInfoShown && ActivityColumn()) ActivityColumn()->SetTask(*task);
}

bool B_GameView::CheckCanShowAct(int activity) {
    return activity == kColumnCoinRace ? CoinRace::IsRunning() : activity == kColumnTask && m_bActInfoShown;
}

void B_GameView::SetGameActInfo(Vec2& place, float& value) {
    place = PlaceOfIcon({425, 310});
    value = 0;
}

void B_GameView::SetGameBankIconPos(Vec2& place) {
    const GameIconPos* icon = VK_QvGameIconPosConf::GetInstance()->GetPosByGameId(m_iGameKind, 1);
    place = ConfiguredPlace(icon).value_or(PlaceOfIcon({-347, 307}));
}

// --- the race for coins

void B_GameView::ShowCoinRankPanel() { AddCoinRankPanel(this); }

void B_GameView::ShowCoinRankLayer() {
    if (auto* panel = FindWidget<ICoinRankPanel>(*this)) panel->ShowMiniCoinRankLayer();
}

void B_GameView::CallBackCoinRankCommon(int kind, int value) {
    if (kind == ActivityColumnShow::kAlways && ActivityColumn()) ActivityColumn()->hideOrShowBg(value);
}

void B_GameView::SendCoinRankInfoReq() {
    m_iCoinRankReq = 1;
    if (CoinRace::IsRunning()) Send(CoinRace::NextRequest(User().iUserID));
}

void B_GameView::HandleCoinRankInfo(Bytes message) {
    ShowCoinRanks(*this, ActivityColumn(), message, User().iUserID);
}

}  // namespace ns_bgame_qv_game
