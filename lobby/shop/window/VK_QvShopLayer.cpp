#include "lobby/shop/window/VK_QvShopLayer.h"

#include "app/Dialogs.h"
#include "app/LobbyEntry.h"
#include "common/IGameBaseCallBack.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_ShopAniAwardProp.h"
#include "common/pieces/Pieces.h"
#include "engine/script/ScriptValue.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/hooks/ScriptHooks.h"
#include "lobby/shop/purchase/Booking.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

namespace {

VK_QvShopLayer* g_pShopLayer = nullptr;

constexpr int kBeforeHammers = kPrizeShovel1 - 1;  // their tiers begin with 1

}  // namespace

VK_QvShopLayer::VK_QvShopLayer(IGameBaseCallBack* host, PZGameLayer* parent, int closeSilent)
    : Seller(host, parent), m_iCloseSilent(closeSilent) {
    g_pShopLayer = this;
}

VK_QvShopLayer::~VK_QvShopLayer() {
    if (g_pShopLayer == this) g_pShopLayer = nullptr;
}

VK_QvShopLayer* VK_QvShopLayer::sharedShopLayer() { return g_pShopLayer; }

bool VK_QvShopLayer::IsDigDigOpen() { return Logic().CheckActOpenFlag(kActDigDig); }

void VK_QvShopLayer::SetLuaActInfo(int activityId, const int* hammers) {
    m_iLuaActId = activityId;
    auto& counts = VKJcwbModel::getInstance()->m_iDigNum;
    if (activityId == kActDigDig && hammers) std::copy_n(hammers, counts.size(), counts.begin());
}

// --- opening

void VK_QvShopLayer::onEnter() {
    if (m_iShopType == 0) LobbyEntry::m_iShopBackFlag = 0;
    PZGameLayer::onEnter();
    // Awards on a host below the shop couldn't be seen.
    if (m_pParentLayer.get() != getParent()) m_pParentLayer = nullptr;
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist", "VK_lobby_shop.plist",
                     "VK_lobby_shop_word.plist", "VK_VIP_res.plist", "VK_prop_img_ui.plist",
                     "VK_lobby_award.plist"});
    if (IsDigDigOpen()) AddSheets(this, {"slot_dig_ui.plist", "DigDig_frame_ui.plist"});
    GetChargeInfo();
    m_bShop2 = HasFlag(UserFlag::kShopRows);

    AddModalMask(this, 0);
    PutAt(this, Sprite::create(m_bShop2 ? Layout().listBackground : Layout().gridBackground), ScreenMiddle());
    m_pTitleNode = AddGroup(this, {}, 20);
    AddHeader();
    const Vec2 slide = {0, Layout().header.slide};
    m_pTitleNode->setPosition(m_pTitleNode->getPosition() + slide);
    ComeIn(m_pTitleNode.get(), 0, {MoveBy::create(0.3f, -slide)});
    RefreshtVipInfo();
    ShowAmounts(Layout().header.activityStyle);
    AddPages();
    ChangeUI(std::max(m_iCurPage, 0));

    Listen("CLOSE_SHOP_AND_GO_ACT_LAYER", [this] { onBtnAct(); });
    Listen(kEventPurchaseBooked, [this] {
        m_bChargeSuc = true;
        CallBackGiftChargeRefreshUI();
        RefreshActIcon();
    });
}

void VK_QvShopLayer::Listen(const char* event, std::function<void()> handler) {
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(event, [handler = std::move(handler)](Event*) { handler(); }), this);
}

bool VK_QvShopLayer::IsLobbyNear() const {
    const VK_QvLobbyLayer* lobby = RunningLobby();
    return lobby && lobby->PlayerPlace() != VK_QvLobbyLayer::kInGame && m_iLuaActId == 0 &&
           !ScriptHooks::gameIsOpen();
}

bool VK_QvShopLayer::LeadsToActivities() const {
    return VK_LogicLayer::m_iIsInSlotGame != 0 || IsLobbyNear();
}

int VK_QvShopLayer::HostGame() const {
    return m_iOpenFrom == kFromLobby ? 0 : UserDefault::getInstance()->getIntegerForKey("lastIntoGameID");
}

void VK_QvShopLayer::OnClicLeftPageBtn(int page) {
    PlayClick();
    if (page != kCoinPage) LogLobbyUse(kUseDiamondShop, page - kDiamondPage, HostGame());
    ChangeUI(page);
}

void VK_QvShopLayer::ChangeUI(int page) {
    m_iCurPage = page;
    for (const WeakRef<ui::Button>& tab : m_vcTabBtn) {
        tab->setTouchEnabled(tab->getTag() != page);
        SetShown(tab.get(), "Btn_Mask", tab->getTag() == page);
    }
    for (const WeakRef<Node>& part : {m_pChargeNode, m_pGiftNode, m_pActCoinNode})
        if (part) part->setVisible(page == kCoinPage);
    m_pDiamondNode->setVisible(page == kDiamondPage);
    m_pChangeNode->setVisible(page == kExchangePage);
}

// --- leaving

void VK_QvShopLayer::onBtnClose(Ref* sender) {
    const RefPtr<Node> keep = this;
    if (sender) PlayClick();
    if (m_pGameCallBack && m_iCloseSilent == 0) {
        if (m_iOpenFrom != kFromScript)
            m_pGameCallBack.Call(&IGameBaseCallBack::CallBackCloseShop,
                                 m_bChargeSuc ? kShopBought : kShopNotBought);
        CallBackCloseShopToLua(!m_bChargeSuc);
    }
    if (m_iNeedVip >= 1 && m_iNeedVipEvent >= 1 && VK_LogicLayer::GetVip() >= m_iNeedVip)
        RunLobbyAction(m_iNeedVipEvent);
    RemoveSoon(this);
}

void VK_QvShopLayer::onBtnGoWeb(Ref* sender) {
    const std::string& page = VK_LogicLayer::m_LobbyInfo.strShopPage;
    if (page.empty()) return;
    if (auto* button = dynamic_cast<Node*>(sender)) button->removeChildByName("SprHandle");
    log("--------click-shop-web----");
    LobbyCommonVac::SharedLobbyCommonVac()->OpenOwnPage(page);
}

void VK_QvShopLayer::CallBackOpenShopToLua() { callGlobalScript("onNotificationOpenShopToLua"); }

void VK_QvShopLayer::CallBackCloseShopToLua(int notBought) {
    callGlobalScript("onNotificationCloseShopToLua", notBought);
}

// --- buying

void VK_QvShopLayer::CallBackChargeInfo(const VK_ChargeInfoDef& item) {
    for (const char* hint : {"SprHandle", "pSpriteBg"}) m_pChargeNode->removeChildByName(hint);
    m_pChargeInfo = item;
    OpenChooser(m_iShopType == 1, true);
}

void VK_QvShopLayer::PrepareRequest(LobbyComVacInfo& request) {
    const VK_ChargeInfoDef& item = request.item;
    if (item.iAddDigCoin >= 1 && IsDigDigOpen())
        request.goods = {FormatText("hammers %d %d", item.iAddDigType, item.iAddDigCoin)};
}

void VK_QvShopLayer::ShowPurchase(const PurchaseGain& booked) {
    PurchaseGain gain = booked;
    if (!CheckShopShowActCoin()) gain.activityCoins = 0;
    if (gain.coins > 0 || gain.diamonds > 0) {
        TellScriptOfPurchase(gain);
        ShowRewards(gain);
    } else {
        ShowThanks();
    }
    m_pChargeInfo.reset();
}

void VK_QvShopLayer::ShowRewards(const PurchaseGain& gain) {
    auto* award = Comm_ShopAniAwardProp::create();
    std::vector<ShopChargeProp>& rewards = award->m_vcChargeProp;
    rewards = {{kPrizeCoins, gain.coins},
               {kPrizeDiamonds, gain.diamonds},
               {kPrizeActivityCoins, gain.activityCoins}};
    if (const int tier = m_pChargeInfo->iAddDigType; IsDigDigOpen()) {
        const int kind = tier >= 1 && tier <= 3 ? kBeforeHammers + tier : kPrizeCoins;
        rewards.push_back({kind, m_pChargeInfo->iAddDigCoin, 0, User().iMoney});
    }
    std::erase_if(rewards, [](const ShopChargeProp& reward) { return reward.llValue <= 0; });
    award->m_iNoLobbyBtn = m_iOpenFrom != kFromLobby || !IsLobbyNear();
    award->m_funcDigGift = CallBackDigDidAddNum;
    award->setName("pAniAwardProp");
    AddAward(award);
}

// They are counted already.
void VK_QvShopLayer::CallBackDigDidAddNum(int kind, int64_t count, int64_t coins) {
    TellScriptOfGoods(coins, kind - kBeforeHammers, count, 0);
    if (g_pShopLayer) g_pShopLayer->RefreshDigNum();
}

void VK_QvShopLayer::CallBackChargeSucToLua(int64_t coins, int diamonds, int activityCoins) {
    TellScriptOfPurchase({coins, diamonds, activityCoins});
}

void VK_QvShopLayer::CallBackGiftChargeRefreshUI() {
    if (!m_pTitleNode) return;
    RefreshtVipInfo();
    ShowAmounts(kDigits);
    if (m_bShop2) RefreshAllGiftInfo();
}
