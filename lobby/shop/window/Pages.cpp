// The three pages of the shop.
#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/vip/VipLevels.h"
#include "lobby/shop/window/VK_QvBtnShopChangeInfo.h"
#include "lobby/shop/window/VK_QvBtnShopInfo.h"
#include "lobby/shop/window/VK_QvBtnShopInfo2.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

namespace {

// Indexes of the catalogue's items for coins: in its order, or in the player's own.
std::vector<int> RowOrder() {
    constexpr int kMostIndexes = 8;
    const size_t rows = ChargeCatalogue::ShownCoinItems().size();
    std::vector<int> order = ToInts(User().szChargeText, ",");
    if (order.size() < ChargeCatalogue::kMostShown) order = {1, 2, 3, 4, 5, 6};
    order.resize(rows);
    std::erase_if(order, [](int index) {
        return index < 1 || index >= kMostIndexes || index >= std::ssize(ChargeCatalogue::m_vcChargeInfo);
    });
    return order;
}

void SayNothingIsSold(Node* page) { AddText(page, g_szBaseText[kLineNotOnSale], {28}, {}); }

}  // namespace

void VK_QvShopLayer::AddPages() {
    const Vec2 middle = ScreenMiddle();
    for (WeakRef<Node>* page : {&m_pChargeNode, &m_pDiamondNode, &m_pChangeNode})
        *page = AddGroup(this, middle, 10);
    if (m_bShop2) {
        m_pGiftNode = AddGroup(this, middle, 10);
        RefreshAllGiftInfo();
        m_pActCoinNode = AddGroup(this, middle, 10);
        m_bBannerShown = OnShowActCoinTitleNew();
        m_pChargeListView = AddVerticalList(m_pChargeNode.get(), Layout().row.size);
    } else {
        AddVipHint(AddTiles(m_pChargeNode.get(), ShownCoinItems(), false));
        OnShowActCoinTitle();
    }
    AddTiles(m_pDiamondNode.get(), m_vcDiamondsChargeInfo, true);
    AddExchangeList();
    PlacePages();
    if (m_bShop2) AddRows();
}

void VK_QvShopLayer::PlacePages() {
    const float wide = ComMethod::GetJustNodeByScreenWidth();
    const auto place = [](const WeakRef<Node>& node, const Vec2& offset, float scale) {
        node->setPosition(ScreenMiddle() + offset);
        node->setScale(scale);
    };
    for (const WeakRef<Node>& page : {m_pChargeNode, m_pDiamondNode, m_pChangeNode})
        place(page, {100 - 10 * wide, 0}, 0.9f + 0.1f * wide);
    if (!m_bShop2) return;

    constexpr Vec2 kGiftsSlide = {100, 0};
    const float scale = 0.83f + 0.17f * wide;
    for (const WeakRef<Node>& part : {m_pChargeNode, m_pActCoinNode})
        place(part, {100 + 20 * wide, 0}, scale);
    place(m_pGiftNode, Vec2{-281 - 62 * wide, -14 - 11 * wide} - kGiftsSlide, scale);
    ComeIn(m_pGiftNode.get(), 0.1f, {MoveBy::create(0.3f, kGiftsSlide)});
    m_pChargeListView->setBounceEnabled(false);
    m_pChargeListView->setContentSize({915, m_bBannerShown ? 490.0f : 576.0f});
    m_pChargeListView->setPosition(-291, -310);
}

// --- rows

void VK_QvShopLayer::AddRows() {
    const Vec2 from = Layout().row.comesFrom, beyond = from / 4;
    const auto move = [](const Vec2& way) { return EaseSineInOut::create(MoveBy::create(0.2f, way)); };
    float delay = 0.2f;
    for (const int index : RowOrder()) {
        auto* row = make<VK_QvBtnShopInfo2>(this, m_vcChargeInfo[index], index);
        m_pChargeListView->pushBackCustomItem(row);
        m_pBtnShopInfo2.emplace_back(row);
        // The list keeps the row itself in its place.
        row->Content()->setPosition(from);
        ComeIn(row->Content(), std::exchange(delay, delay + 0.07f), {move(-from - beyond), move(beyond)});
    }
    if (m_pBtnShopInfo2.empty()) SayNothingIsSold(m_pChargeNode.get());
    m_iItemAniPlaying = 1;
    RunLater(this, 1.2f, [this] { m_iItemAniPlaying = 0; });
}

void VK_QvShopLayer::CallBackClickOneChargeInfo(VK_QvBtnShopInfo2* row) {
    constexpr float kNearEnd = -80;
    if (m_iItemAniPlaying > 0) return log("OnTimerAniStop ----");
    ui::ListView& list = *m_pChargeListView.get();
    const float view = list.getContentSize().height;
    const Vec2 offset = list.getInnerContainerPosition();
    const float aboveView = list.getInnerContainerSize().height + offset.y - view;
    for (const WeakRef<VK_QvBtnShopInfo2>& each : m_pBtnShopInfo2) each->OnOpenDetailInfo(each == row);
    list.forceDoLayout();

    const bool showsEnd = aboveView <= 0 ? list.getIndex(row) + 1 >= int{kMostShown} : offset.y > kNearEnd;
    const float sameTop = view - list.getInnerContainerSize().height + std::max(aboveView, 0.0f);
    list.setInnerContainerPosition({offset.x, showsEnd ? 0 : std::min(sameTop, 0.0f)});
}

// --- tiles

std::vector<Node*> VK_QvShopLayer::AddTiles(Node* page, const Items& items, bool areDiamonds) {
    std::vector<Node*> tiles;
    for (int index = 0; index < std::ssize(items); ++index) {
        Node* tile = make<VK_QvBtnShopInfo>(this, items[index], index, areDiamonds);
        tiles.push_back(PutAt(page, tile, Layout().tile.grid.PlaceOf(index)));
        tile->setScale(0.9f);
        ComeIn(tile, 0.03f * static_cast<float>(index),
               {ScaleTo::create(0.27f, 1.02f), ScaleTo::create(0.23f, 1)});
    }
    if (tiles.empty()) SayNothingIsSold(page);
    return tiles;
}

// Points at the first item with which the player reaches the level that he needs.
void VK_QvShopLayer::AddVipHint(const std::vector<Node*>& tiles) {
    constexpr int kBuyForLevelText = 15;
    if (m_iNeedVip < 1 || m_iShopType != 0) return;
    const Items items = ShownCoinItems();
    const auto enough = std::ranges::find_if(items, [this](const VK_ChargeInfoDef& item) {
        return ChargeWorth(item) >= VK_LogicLayer::GetVipLackInfullNum(m_iNeedVip - 1);
    });
    if (enough == items.end() && items.size() < kMostShown) return;
    const Vec2 place = (enough == items.end() ? tiles.back() : tiles[enough - items.begin()])->getPosition();

    Sprite* bubble = AddStretched(m_pChargeNode.get(), "VK_ty_bubble.png", {300, 80}, place + Vec2{100, -100},
                                  {.insets = {30, 30, 10, 10}, .name = "pSpriteBg"});
    ComMethod::BePlacedInTheMid2({AddText(bubble, ActivityText(kBuyForLevelText), {26, {255, 230, 169}}, {}),
                                  AddFrame(bubble, VipLevels::IconOf(m_iNeedVip))},
                                 MiddleOf(*bubble));
    AddSkeleton(m_pChargeNode.get(), "vorn_guide_EFF_universal", {{}, "xsyd"}, place)->setName("SprHandle");
}

// --- exchanges

void VK_QvShopLayer::AddExchangeList() {
    const ShopLayout::Exchange& look = Layout().exchange;
    ui::ListView* list = AddVerticalList(m_pChangeNode.get(), look.list);
    list->setAnchorPoint(kMiddle);
    list->setPosition(look.middle);
    ui::Layout* row = nullptr;
    int index = 0;
    for (const ChangeShopItem& offer : Logic().m_vcChangeShopItem) {
        if (index % look.grid.columns == 0) {
            row = ui::Layout::create();
            row->setContentSize({look.list.width, look.rowHeight});
            list->pushBackCustomItem(row);
        }
        PutAt(row, make<VK_QvBtnShopChangeInfo>(this, offer), look.grid.PlaceOf(index++));
    }
    if (!row) SayNothingIsSold(m_pChangeNode.get());
}
