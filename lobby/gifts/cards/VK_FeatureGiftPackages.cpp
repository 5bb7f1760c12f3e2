/*
 * Runs the offer of feature cards from opening to award. onEnter matches the gifts with the charge
 * catalogue and leaves the building to the next frame; a timer then closes the offer when its time
 * is up. A purchase goes from onBtnConfirm through the base class and comes back in
 * CallBackVacSuccessToDo, which shows the award. m_iGameID tells the lobby (0) from a running game
 * and decides whom closing notifies.
 */
#include "lobby/gifts/cards/VK_FeatureGiftPackages.h"

#include "app/Dialogs.h"
#include "common/animation/SpineCache.h"
#include "common/award/Comm_AniAwardProp.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/cards/CardParts.h"
#include "lobby/gifts/cards/VK_FeatureGiftPackagesRuleLayer.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"

// Null if there is none.
static const FeatureCardGiftInfo* FindGift(const std::string& chargeId) {
    // The result points into the model's own list and holds only until that list changes.
    for (const FeatureCardGiftInfo& gift : CardGifts().m_vcGiftInfo)
        if (gift.szChargeID.Text() == chargeId) return &gift;
    return nullptr;
}

VK_FeatureGiftPackages::VK_FeatureGiftPackages(IGameBaseCallBack* host, PZGameLayer* parent, int type)
    : VK_QvFristChargeLayer(host, parent, type) {
    setName("VK_FeatureGiftPackages");
}

void VK_FeatureGiftPackages::onEnter() {
    PZGameLayer::onEnter();
    // Not before a game that opens it has stopped its touches, or they would stay so.
    if (!FindChargeItems()) return AddNextFrameToDo(&VK_FeatureGiftPackages::NextFrameClose);

    AddSheets(this, {"VK_feature_gift_ui.plist", "VK_feature_gift_word.plist", "VK_game_icon_ui.plist",
                     "VK_game_icon_word_ui.plist", "slot_base_more_game.plist", "VK_package.plist"});
    AddModalMask(this);
    m_pRoot = AddGroup(this, ScreenMiddle());
    if (IsUpright()) m_pRoot->setScale(kUprightCardScale);
    // The listener is tied to this node and goes away with it, so the captured pointer isn't used
    // after the window is gone.
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create("COMM_AWARD_PROP_USE", [this](Event*) { ExecuteEvent(); }), this);
    // m_pRoot and the sheets must be ready by then, as the building uses both.
    AddNextFrameToDo(&VK_FeatureGiftPackages::NextFrameOnEnter);
}

void VK_FeatureGiftPackages::onExit() {
    VK_QvFristChargeLayer::onExit();
    SpineCache::GetInstance()->ClearOneSpineCache(kCardSkeleton);
}

// Packages are added in the order of the gifts, so one index fits both lists. The first gift
// without a catalogue item ends the search with false, as do an empty offer and one of more than
// three packages.
bool VK_FeatureGiftPackages::FindChargeItems() {
    constexpr size_t kMostPackages = 3;
    ChargeCatalogue::GetChargeInfo();
    const ChargeCatalogue::Items& all = ChargeCatalogue::m_vcChargeInfo;
    for (const FeatureCardGiftInfo& gift : CardGifts().m_vcGiftInfo) {
        const auto item = std::ranges::find(all, gift.szChargeID.Text(), &VK_ChargeInfoDef::szChargeID);
        if (item == all.end()) return false;
        ChargeCatalogue::m_vcFeatureCardGiftInfo.push_back(*item);
        m_vcPackage.push_back({*item});
    }
    return !m_vcPackage.empty() && m_vcPackage.size() <= kMostPackages;
}

bool VK_FeatureGiftPackages::IsUpright() const { return VK_LogicLayer::IfVerticalSlotGame(m_iGameID); }

int VK_FeatureGiftPackages::SecondsLeft() {
    return SecondsToServerTime(ToInt(CardGifts().m_ActConfInfo.szEndTime));
}

void VK_FeatureGiftPackages::OnTimer(int id) {
    // Zero seconds still count as running; the offer ends at the first tick with a negative rest.
    if (SecondsLeft() >= 0) return ShowTimeLeft();
    // Stopped before the notices below, so that they go out for one tick only.
    KillTimer(id);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->OnRefreshActivityIcon();
    if (m_iGameID > 0) getEventDispatcher()->dispatchCustomEvent("COMMON_ACTIVITY_REFRESH");
    OnBtnClose(nullptr);
}

void VK_FeatureGiftPackages::OnBtnRule(Ref* sender) {
    if (sender) PlayWindowSound(false);
    Node* rules = PutAt(this, make<VK_FeatureGiftPackagesRuleLayer>(), ScreenMiddle(), 100);
    if (IsUpright()) rules->setScale(kUprightCardScale);
}

// A null sender means that code closes the window, not a tap: no sound, and the lobby doesn't go
// on to its next step. A game gets its clicks back in either case.
void VK_FeatureGiftPackages::OnBtnClose(Ref* sender) {
    if (sender) PlayWindowSound(false);
    if (sender && m_iGameID == 0) RunLobbyAction(kActionNext);
    if (m_iGameID >= 1) getEventDispatcher()->dispatchCustomEvent("RESUME_SLOTS_CLICK_STATUS");
    RemoveSoon(this);
}

// The player wants to use his cards at once.
void VK_FeatureGiftPackages::ExecuteEvent() {
    // Closed with a null sender, so that kActionNext doesn't run alongside the jump into the game.
    OnBtnClose(nullptr);
    RunLobbyAction(AddAmount<int>(kActionGame, CardGifts().m_iGameID));
}

// --- the purchase

void VK_FeatureGiftPackages::onBtnConfirm(Ref* sender) {
    constexpr int kOrderType = 10043;
    // The tag set in AddPackage picks the package; at() throws if it lies outside the list.
    m_pChargeInfo = m_vcPackage.at(static_cast<Node*>(sender)->getTag()).item;
    const FeatureCardGiftInfo* gift = FindGift(m_pChargeInfo->szChargeID);
    // With a limit of 1 and 1 bought, no further order is placed, and the refresh marks the
    // package as sold out.
    if (gift && gift->iBuyNum >= gift->iBuyLimit) {  // the last one has been credited meanwhile
        ShowThanks();
        return OnRefresh();
    }
    // Has to be set before the base class takes over the purchase.
    m_pChargeInfo->iOrderType = kOrderType;
    VK_QvFristChargeLayer::onBtnConfirm(sender);
}

void VK_FeatureGiftPackages::PrepareRequest(LobbyComVacInfo& request) {
    VK_QvFristChargeLayer::PrepareRequest(request);
    // Appended after the base class has prepared the request, since the line reads the request's
    // item.
    request.goods.push_back("cards " + request.item.szChargeID);
}

void VK_FeatureGiftPackages::CallBackVacSuccessToDo(int64_t coins) {
    if (const FeatureCardGiftInfo* gift = FindGift(m_pChargeInfo->szChargeID)) ShowAward(*gift, coins);
    VK_QvLobbyLayer* lobby = RunningLobby();
    // Once nothing is left to buy, the lobby has to bring its activity icon up to date.
    if (lobby && VKFeatureCardGiftModel::GetLeftBuyTime() < 1) lobby->OnRefreshActivityIcon();
}

void VK_FeatureGiftPackages::ShowAward(const FeatureCardGiftInfo& gift, int64_t coins) {
    constexpr int kOffersUse = 2, kUseText = 161;
    auto* award = make<Comm_AniAwardProp>();
    award->initAnidAwardMoney(kPropCoins, coins, this);
    award->initAniAwardPropEx(Comm_AniAwardProp::kFeatureCard, gift.iShowBetTag, 0, 0, 0, 0);
    Comm_AniAwardProp::initAniAwardPropFeatureCard(gift.iCardItemID, CardGifts().m_iGameID, gift.iCardNum,
                                                   ToInt64(gift.szCardBet));
    award->m_iNoTips = m_iGameID;
    // Only in the lobby is this button mode set; over a game the award keeps its default.
    if (m_iGameID == 0) award->m_iBtnMode = kOffersUse;
    award->m_strTips = AboutCard(kUseText, gift);
    AddAward(award);
}
