#include "lobby/union/store/VK_QvUnionStoreLayer.h"

#include "common/PropId.h"
#include "lobby/shop/items/ItemTable.h"

using namespace unions;

namespace {

constexpr float kCellScale = 0.67f;

bool MayBeShared(const VK_ItemInfo& item) {
    std::string picture;
    return item.min_version <= VK_LogicLayer::m_LobbyInfo.iVersion && item.package_show >= 1 &&
           item.if_exclusive <= 0 && ItemTable::JudgeHavePropImg(item.prop_id, picture) >= 1;
}

}  // namespace

void VK_QvUnionStoreLayer::onEnter() {
    constexpr int kStoreText = 631, kBagText = 632;
    PZGameLayer::onEnter();
    m_iSecondsToReset = Logic().m_iLuckTaisResetTime;
    m_pRoot = AddScene(this, "csd/Lobby_Union_StoreInfo_Layer.csb");
    WriteCaptions(m_pRoot, {{"Text_1", kStoreText}, {"Text_2", kBagText}});
    m_pGrids[kStore] = PrepareView<ui::ScrollView>(m_pRoot, "ScrollView_L");
    m_pGrids[kBag] = PrepareView<ui::ScrollView>(m_pRoot, "ScrollView_R");
    Connect(m_pRoot, "Button_2", [this] { onBtnHistore(); })->setVisible(Union().bIsLeader);
    Connect(m_pRoot, "Button_3", [this] { onBtnStoreSet(); })->setVisible(Union().bIsLeader);
    NextFrameRefreshUI();
}

void VK_QvUnionStoreLayer::NextFrameRefreshUI() {
    Fetch(
        UnionALLInfo::kStore, [] { return Logic().SendGethUnionStoreInfoReq(); }, [this] { RefreshGrids(); });
}

PropInfo VK_QvUnionStoreLayer::GetStorePropInfo(int propId) {
    const PropInfo* prop = FindRecord(Union().store, propId, &PropInfo::iPropID);
    return prop ? *prop : PropInfo();
}

PropInfo VK_QvUnionStoreLayer::PropOn(Side side, int propId) {
    return side == kStore ? GetStorePropInfo(propId) : Logic().GetPropInfo(propId);
}

std::vector<VK_ItemInfo> VK_QvUnionStoreLayer::ItemsOn(Side side) {
    std::vector<VK_ItemInfo> items;
    for (const VK_ItemInfo& item : ItemTable::m_vcItemInfo) {
        if (side == kBag && item.prop_id == kPropUnionBox) continue;
        const PropInfo prop = PropOn(side, item.prop_id);
        if (prop.iPropID >= 1 && prop.iPropType <= 0 && prop.iPropNum >= 1 && MayBeShared(item))
            items.push_back(item);
    }
    ItemTable::SortItemInfo(items);
    return items;
}

void VK_QvUnionStoreLayer::RefreshGrids() {
    for (const Side side : {kStore, kBag}) RefreshGrid(side);
}

void VK_QvUnionStoreLayer::RefreshGrid(Side side) {
    constexpr int kColumns = 4, kLeastSlots = 16, kSpacing = 105, kMargin = 70;
    const std::vector<VK_ItemInfo> items = ItemsOn(side);
    const int count = static_cast<int>(items.size()), slots = std::max(count, kLeastSlots);
    ui::ScrollView* grid = m_pGrids[side];
    grid->removeAllChildren();
    const float height = SetInnerHeight(grid, (slots - 1) / kColumns * kSpacing + 2 * kMargin);
    for (int i = 0; i < slots; ++i) {
        Node* slot = i < count ? CreateCell(side, items[i]) : CreateFrame("VK_bag_bg_prop.png");
        // As a whole: a cell's count would else reach into its neighbours.
        slot->setScale(kCellScale);
        PutAt(grid, slot,
              Vec2(kMargin + i % kColumns * kSpacing, height - kMargin - i / kColumns * kSpacing));
    }
}

Node* VK_QvUnionStoreLayer::CreateCell(Side side, const VK_ItemInfo& item) {
    VK_PackageItem* cell = VK_PackageItem::create();
    cell->m_ItemInfo = item;
    cell->m_ItemInfo.show_cell = cell;
    cell->m_bFreeSpin = item.prop_type == kPropFreeSpins;
    cell->m_iNumFromCallBack = side == kStore;
    cell->m_pCallBack = this;
    cell->setTag(item.prop_id);
    return cell;
}

void VK_QvUnionStoreLayer::CallBackClickItem(VK_ItemInfo& item) {
    if (!item.show_cell) return;
    const Side side = item.show_cell == m_pGrids[kStore]->getChildByTag(item.prop_id) ? kStore : kBag;
    for (Node* slot : m_pGrids[side]->getChildren()) {
        if (auto* cell = dynamic_cast<VK_PackageItem*>(slot)) cell->SetShowLight(item.show_cell == cell);
    }
    onShowFrameCunQuItem(side, item);
}
