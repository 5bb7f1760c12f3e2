// The strip at the top of the shop, and its tabs.
#include <numeric>

#include "app/Dialogs.h"
#include "app/LobbyEntry.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/hooks/ItemHooks.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/shop/vip/VipLevels.h"
#include "lobby/shop/window/ItemFacts.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

namespace {

constexpr const char* kPanel = "VK_shop2_top_bum_bg.png";

}  // namespace

void VK_QvShopLayer::AddHeader() {
    const Vec2 middle = ScreenMiddle();
    Node* strip = m_pTitleNode.get();
    strip->setPosition(middle + Vec2{0, 322});
    AddStretched(strip, "VK_shop_bt.png", {2 * middle.x, 76}, {});
    AddFrame(strip, "VK_shop_titl.png", {190 - middle.x, 0});
    AddFrame(strip, "VK_shop_titl_2.png", {190 - middle.x, 0});
    AddBackButton({50 - middle.x, 0});
    const auto panel = [&middle](float fromRight) { return Vec2{middle.x - 110 - 200 * fromRight, 0}; };
    AddVipPanel(panel(0));
    AddAmountPanels(panel(1), panel(2), panel(3));
    if (VK_LogicLayer::m_iIsInSlotGame == 0 && IsDigDigOpen() &&
        (m_iLuaActId == kActDigDig || LeadsToActivities()))
        AddDigButton(panel(3) - Vec2{170, 0});

    Node* bar = AddGroup(this, {95, middle.y});
    AddFrame(bar, "VK_shop_h_tab_bg.png");
    for (const int page : {kCoinPage, kDiamondPage, kExchangePage})
        AddTab(bar, page, {190, 90}, {0, 215 - 95 * static_cast<float>(page)});
}

void VK_QvShopLayer::AddBackButton(const Vec2& place) {
    PutAt(m_pTitleNode.get(),
          CreateButton("VK_shop_btn_fh.png", "BtnBack", [this](Ref* it) { onBtnClose(it); }), place);
}

void VK_QvShopLayer::AddTab(Node* bar, int page, const Size& size, const Vec2& place) {
    constexpr int kFirstCaption = 152;
    const std::string& caption = g_szBaseText[kFirstCaption + page];
    ui::Button* tab =
        CreateEmptyButton(size, FormatText("BtnTab%d", page), [=, this] { OnClicLeftPageBtn(page); });
    tab->setTag(page);
    tab->setPressedActionEnabled(false);
    AddText(tab, caption, {26, {255, 127, 133}, kBold}, MiddleOf(*tab));
    Sprite* chosen = AddFrame(tab, Layout().header.chosenTab, MiddleOf(*tab), {.name = "Btn_Mask"});
    AddText(chosen, caption, {26, {166, 14, 53}, kBold}, MiddleOf(*chosen));
    m_vcTabBtn.emplace_back(PutAt(bar, tab, place));
}

// --- what the player has

void VK_QvShopLayer::AddAmountPanels(const Vec2& coins, const Vec2& diamonds, const Vec2& activityCoins) {
    const ShopLayout::Header& look = Layout().header;
    const auto add = [&](const char* name, const Vec2& place, const std::string& icon, float scale) {
        Sprite* panel = AddFrame(m_pTitleNode.get(), kPanel, place);
        AddFrame(panel, icon, {7, 22}, {.scale = scale});
        Label* amount = AddText(panel, {}, {look.amountSize, {255, 252, 163}}, MiddleOf(*panel));
        amount->setName(name);
        return amount;
    };
    m_pLabelMoney = add("LabelMoney", coins, "VK_icon_jb.png", look.coinScale);
    m_pSprMoneyBg = m_pLabelMoney->getParent();
    m_pLabelDiamond = add("LabelDiamond", diamonds, "VK_icon_money_zs_s.png", look.diamondScale);
    m_pSprDiamondBg = m_pLabelDiamond->getParent();
    if (CheckShopShowActCoin())
        m_pLabelActCoin = add("LabelActCoin", activityCoins,
                              VK_LogicLayer::GetActIconSprName(kActivityCoinInWindow), look.activityScale);
}

void VK_QvShopLayer::ShowAmounts(AmountStyle activityStyle) {
    const auto show = [](const WeakRef<Label>& label, int64_t amount, AmountStyle style) {
        if (!label) return;
        label->setString(Amount(amount, style));
        ComMethod::SetLabelScaleByMaxWidth(label.get(), 136);
    };
    show(m_pLabelMoney, User().iMoney, kShort);
    show(m_pLabelDiamond, VK_LogicLayer::GetUserDiamondNum(), kShortIfLong);
    show(m_pLabelActCoin, User().iActiCoin, activityStyle);
}

// --- his VIP level

void VK_QvShopLayer::AddVipPanel(const Vec2& place) {
    m_pVipPanel =
        AddTouchable(m_pTitleNode.get(), kPanel, "VipPanel", place, [this](Ref* it) { onBtnVip(it); });
    if (m_iShopType == 1) m_pVipPanel->setScale(0.95f);
}

void VK_QvShopLayer::RefreshtVipInfo() {
    constexpr int kMaxText = 565;
    Node* panel = m_pVipPanel.get();
    panel->removeAllChildren();
    const int level = VK_LogicLayer::GetVip();
    const bool hasLargeIcon = level >= 3, isTop = level >= kHighestVip;
    AddFrame(panel, VipLevels::IconOf(level), {5, hasLargeIcon ? 22.0f : 27.0f},
             {.scale = hasLargeIcon ? 0.85f : 1, .z = 2});
    const int charged = User().iTotalInfullNum;
    AddBar(panel, "VK_shop2_top_vip.png", isTop ? 100 : VipLevels::PercentToNext(level, charged));
    if (isTop) {
        AddText(panel, LobbyText(kMaxText), {18, {192, 51, 13}}, MiddleOf(*panel) + Vec2{6, 1});
    } else {
        AddText(panel, VipLevels::ProgressText(level, charged, kShort),
                {18, Color3B::WHITE, kRegular, kMiddle, Color3B{149, 60, 20}}, MiddleOf(*panel) + Vec2{0, 1});
    }
}

void VK_QvShopLayer::onBtnVip(Ref* sender) {
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (VK_LogicLayer::m_iIsInSlotGame != 0 || !IsLobbyNear() ||
        lobby->PlayerPlace() != VK_QvLobbyLayer::kInLobby)
        return;
    if (sender) PlayClick();
    if (m_bShop2) LogShopUse(kTappedVip);
    lobby->OnBtnVIP(sender);
    LobbyEntry::m_iShopBackFlag = 1;
    onBtnClose(nullptr);
}

// --- his hammers

void VK_QvShopLayer::AddDigButton(const Vec2& place) {
    ui::Button* button =
        CreateButton("VK_lb_icon_jcwb_1.png", "BtnDig", [this] { onBtnDig(); }, {.scale = 0.75f, .zoom = 0});
    m_pBtnDig = PutAt(m_pTitleNode.get(), button, place, 100);
    AddFrame(button, "VK_lb_icon_jcwb_2.png", MiddleOf(*button))->runAction(BlinkForever(0.4f, 0.4f, false));
    AddFrame(button, "VK_lb_icon_jcwb_3.png", {65, 65}, {.name = "TitleSp"});
    AddGroup(button)->setName("pRedDianNode");
    RefreshDigNum();
}

void VK_QvShopLayer::RefreshDigNum() {
    const auto& hammers = VKJcwbModel::getInstance()->m_iDigNum;
    const int64_t all = std::accumulate(hammers.begin(), hammers.end(), int64_t{0});
    if (m_pBtnDig && all >= 1) ComMethod::SetRedPointAndNum(m_pBtnDig->child("pRedDianNode"), all);
}

void VK_QvShopLayer::onBtnDig() {
    LogUse(kUseDigDig, 0, 0, 1);
    if (!IsDigDigOpen()) return m_pBtnDig->removeFromParent();
    const RefPtr<Node> keep = this;
    const bool scriptShowsIt = m_iLuaActId == kActDigDig;
    if (!scriptShowsIt) m_pGameCallBack.Call(&IGameBaseCallBack::CreateDigDigLayer);
    LobbyEntry::m_iShopBackFlag = 1;
    scriptShowsIt ? removeFromParent() : onBtnClose(nullptr);
}
