// From a tap on an island to its awards.
#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/PropId.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/gifts/island/IslandAwards.h"
#include "lobby/gifts/island/VK_QvIslandGif_AniAwardMoney.h"
#include "lobby/gifts/island/VK_QvIslandGiftLayer.h"
#include "lobby/gifts/talisman/VK_LuckyTaisSysDrawLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"

// Null if the catalogue lacks the id. The result points into the catalogue's own list, so use or
// copy it at once, as the callers do, and don't keep it.
const VK_ChargeInfoDef* VK_QvIslandGiftLayer::GetGiftItemShopInfo(const std::string& chargeId) {
    const ChargeCatalogue::Items& items = ChargeCatalogue::m_vcIslandGiftChargeInfo;
    const auto found = std::ranges::find(items, chargeId, &VK_ChargeInfoDef::szChargeID);
    return found == items.end() ? nullptr : &*found;
}

void VK_QvIslandGiftLayer::onBtnNormalReward(int islandId) {
    PlayClick();
    log("onBtnClickIcon %d", islandId);
    // Set by CallBackGetAward and cleared when SailOn has finished, so taps do nothing while the
    // boat is under way.
    if (m_bBusy) return;
    log("onBtnClickIcon in %d", islandId);
    const std::vector<OneIslandInfo>& islands = Model().m_vcIslandInfo;
    const auto island =
        std::ranges::find_if(islands, [islandId](const auto& it) { return it.iIslandID == islandId; });
    if (island == islands.end()) return;
    if (island->iState == kIslandClaimed)  // it has been credited since the map was drawn
        return ::Say(this, g_szBaseText[kLineThanksForBuying], [this] { onBtnClose(); });
    // The state is checked before the price, so a locked island never leads to a claim or a
    // purchase, even with enough pearls.
    if (island->iState == kIslandLocked) return ShowPearNotEnathTips(true);
    if (!IsBought(*island)) {
        // A cost of 5 with 4 pearls brings the tip, with 5 it brings the claim. A cost of 0 is
        // free, whatever the count of pearls.
        const bool lacksPearls = island->iPearlCost > 0 && island->iPearlCost > Model().m_iPearlNum;
        return lacksPearls ? ShowPearNotEnathTips(false) : Claim(islandId, false);
    }
    const VK_ChargeInfoDef* item = GetGiftItemShopInfo(island->szChargeID.Text());
    if (!item) return;
    if (!Logic().CheckActOpenFlag(kActIsland)) return ::Say(this, g_szBaseText[kLineNotOnSale]);
    // It has to be stored first, because onBtnConfirm is passed no item.
    m_pChargeInfo = *item;
    onBtnConfirm(nullptr);
}

void VK_QvIslandGiftLayer::onBtnLastReward() {
    PlayClick();
    log("onBtnClickIcon %d", 0);
    if (m_bBusy) return;
    // The last award opens once the index has reached the number of islands: of 8 islands, 7 still
    // brings the tip and 8 claims. It has no island id and sends 0.
    Model().m_iCurIndex < IslandCount() ? ShowPearNotEnathTips(true) : Claim(0, true);
}

void VK_QvIslandGiftLayer::Claim(int islandId, bool isLast) {
    // The request fills this list and the success handler reads it after Claim has returned, so
    // both share its ownership.
    const auto awards = std::make_shared<std::vector<OneIslandAwardInfoDef>>();
    RunBlocking(
        this, [=] { return Logic().SendGetIslandRewardReq(islandId, isLast, *awards); },
        [this, awards, isLast] { ShowClaimed(*awards, isLast); },
        [this, isLast, before = Model().m_iCurIndex](const RequestResult& refusal) {
            // The index from before the request shows whether the claim went through despite the
            // refusal. If it has grown from 3 to 4, the map must move on or it would lag behind
            // the model.
            if (refusal.isOpen && Model().m_iCurIndex > before) LeaveClaimed(isLast);
            return false;
        });
}

// The answer was lost, so that nobody knows the awards.
void VK_QvIslandGiftLayer::LeaveClaimed(bool isLast) {
    RefreshPearNum();
    CallBackGetAward(isLast ? kLastAward : 0, 0);
}

void VK_QvIslandGiftLayer::ShowClaimed(const std::vector<OneIslandAwardInfoDef>& awards, bool isLast) {
    constexpr int kFirstWorn = 101, kLastWorn = 200, kWear = 1;
    RefreshPearNum();
    for (const OneIslandAwardInfoDef& award : awards) {
        // The draw layer takes the place of the usual animation. CallBackYunDaoCommon removes it
        // and then moves the map on.
        if (award.iPropID == kPropTalisman && !isLast)
            return addChild(make<VK_LuckyTaisSysDrawLayer>(VK_LuckyTaisSysDrawLayer::kFromIsland, this), 100);
        // Props from 101 to 200, the head frame 117 among them, are put on at once. The host is
        // told to refresh only if the server agreed.
        const bool isWorn = award.iPropID >= kFirstWorn && award.iPropID <= kLastWorn;
        if (isWorn && Logic().SendUserUsedPropReq(award.iPropID, kWear).Ok())
            m_pGameCallBack.Call(&IGameBaseCallBack::CallBackRefreshUserInfo);
    }
    PutAt(this, make<VK_QvIslandGif_AniAwardMoney>(this, awards, isLast ? kLastAward : 0), ScreenMiddle(),
          100);
}

void VK_QvIslandGiftLayer::PrepareRequest(LobbyComVacInfo& request) {
    VK_QvFristChargeLayer::PrepareRequest(request);
    // The base class fills the request first, and the island's index is added to its goods.
    request.goods.push_back(FormatText("island %d", Model().m_iCurIndex));
}

void VK_QvIslandGiftLayer::CallBackVacSuccessToDo(int64_t coins) {
    // A purchase reports just its coins, so they are wrapped as a single award to use the same
    // animation as a claim.
    const std::vector<OneIslandAwardInfoDef> awards = {{.iPropID = kPropCoins, .llNum = coins}};
    PutAt(this, make<VK_QvIslandGif_AniAwardMoney>(this, awards, 0), ScreenMiddle(), 100);
}

void VK_QvIslandGiftLayer::CallBackYunDaoCommon(int, int) {
    removeChildByName(VK_LuckyTaisSysDrawLayer::kName);
    CallBackGetAward(kPropTalisman, 0);
}

// The ways of claiming meet here, after the awards have been shown. An ordinary award sends the
// boat on, and SailOn clears m_bBusy at its end. After the last one the flag stays set, because
// the layer is about to close.
void VK_QvIslandGiftLayer::CallBackGetAward(int kind, int64_t) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshMoney(0);
    ShowProgress();
    m_bBusy = true;
    if (kind != kLastAward) return SailOn();
    m_vcIsland.back()->ShowItemCompeleAni();
    RunLater(this, 2, [this] { ShowLastItemCompeleAni(); });
    // Both delays count from now, so the layer closes three seconds after ShowLastItemCompeleAni.
    RunLater(this, 5, [this] { onBtnClose(); });
}
