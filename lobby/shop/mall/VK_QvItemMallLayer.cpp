#include "lobby/shop/mall/VK_QvItemMallLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/PropId.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/shop/mall/VK_QvMallInfoItem.h"

namespace {

VK_QvItemMallLayer* g_pItemMallLayer = nullptr;

constexpr float kShelfRowHeight = 186;

}  // namespace

VK_QvItemMallLayer::VK_QvItemMallLayer()
    : m_iGuideStep(VK_LogicLayer::GetUserLocalDefaultInfoInt("key_item_mall_yd")) {
    g_pItemMallLayer = this;
}

VK_QvItemMallLayer::~VK_QvItemMallLayer() {
    if (g_pItemMallLayer == this) g_pItemMallLayer = nullptr;
}

VK_QvItemMallLayer* VK_QvItemMallLayer::shareItemMallLayer() { return g_pItemMallLayer; }

void VK_QvItemMallLayer::initItemMallLayer(int enterType, int enterShelf, int, int showPropId) {
    m_iEnterType = enterType;
    m_iEnterShelf = enterShelf;
    m_iShowPropID = showPropId;
}

// --- what the player has

int VK_QvItemMallLayer::WornProp(int kind) {
    const int worn[] = {User().iUsePropID1, User().iUsePropSubID1, User().iUsePropSubID2};
    return JudgeTimeProp(kind) ? worn[kind - 1] : 0;
}

int VK_QvItemMallLayer::SpareProp(int kind) {
    if (!JudgeTimeProp(kind) || Logic().JudgePropTime(WornProp(kind)) > 0) return 0;
    for (const PropInfo& prop : Logic().m_vcPropInfo)
        if (prop.iPropType == kind && Logic().JudgePropTime(prop.iPropID) > 0) return prop.iPropID;
    return 0;
}

bool VK_QvItemMallLayer::HasUntoldExpiry(int kind) {
    const int worn = WornProp(kind);
    return worn >= 1 && Logic().JudgePropTime(worn) <= 0 &&
           VK_LogicLayer::GetUserLocalDefaultInfoInt(FormatText("key_show_off_yd_%d", kind)) == 0;
}

// Of what is worn: the present one, the one to point at, his own by the time they have left, new ones, the
// rest.
void VK_QvItemMallLayer::ListItems() {
    constexpr int kNew = 2'100'000'000, kOthers = kNew + 1000;
    m_vcMallItemInfo.clear();
    for (VK_ItemInfo item : m_vcItemInfo) {
        if (item.mall_show <= 0) continue;
        if (item.prop_type > kPropOrdinary) {
            const int left = Logic().JudgePropTime(item.prop_id);
            item.order_num =
                left > 0 ? kNew - left : AddAmount(item.order_num, item.new_flag > 0 ? kNew : kOthers);
            if (IsWorn(item)) item.order_num = 0;
            if (item.prop_id == m_iShowPropID) item.order_num = 1;
        }
        m_vcMallItemInfo.push_back(item);
    }
    SortItemInfo(m_vcMallItemInfo);
}

// --- the window

void VK_QvItemMallLayer::onEnter() {
    constexpr size_t kFreeClaimSeconds = 2;  // among the values of what he shows off
    PZGameLayer::onEnter();
    AddSheets(this, {"VZ_PropImg_src.plist", "VZ_ShowOff_res.plist", "lobby_showoff_word_res.plist",
                     "viz_lobby_base_res.plist"});
    if (m_vcItemInfo.empty()) GetItemInfoConfig();
    AddModalMask(this, 0);
    m_pBgSprite = PutAt(this, Sprite::create("VZ_deck_bg.jpg"), ScreenMiddle());
    AddTopBar();
    ListItems();
    int expiredShelf = 0;
    for (int shelf = 0; shelf < kShelves; ++shelf) {
        if (AddTab(shelf)) expiredShelf = shelf;
        AddShelf(shelf);
    }
    AddActionButtons();

    m_iFreeGetTime = User().iShowOffValue2[kFreeClaimSeconds];
    const bool hasShelf = m_iEnterShelf >= 1 && m_iEnterShelf <= kShelves;
    if (hasShelf && m_iShowPropID >= 1) m_iNowTips = -1;
    onBtnShowProp(hasShelf ? m_iEnterShelf - 1 : 0);
    if (m_iFreeGetTime > 0) SetTimer(kFreeClaimTimer, 1);
    if (m_iEnterShelf != 0 || m_iShowPropID != 0) return;
    if (m_iGuideStep == kStepSend) {
        SetNewPlayerTips(kStepFirstTab);
    } else if (expiredShelf != 0) {
        onBtnShowProp(expiredShelf);
    }
}

Vec2 VK_QvItemMallLayer::At(float x, float y) const { return MiddleOf(*m_pBgSprite.get()) + Vec2{x, y}; }

void VK_QvItemMallLayer::AddTopBar() {
    Node* back = m_pBgSprite.get();
    AddFrame(back, "VZ_deck_title.png", At(-413, 306));
    PutAt(back,
          CreateButton("VZ_qd_close.png", "BtnClose", [this](Ref* it) { onBtnClose(it); }, {.zoom = 0.08f}),
          At(567, 258));
    Sprite* bar = AddStretched(back, "VZ_deck_zs_bg.png", {146, 34}, At(86, 290), {.name = "BtnAddGemBK"});
    const Vec2 middle = MiddleOf(*bar);
    AddFrame(bar, "VZ_deck_zs_icon.png", {0, middle.y}, {.scale = 0.85f});
    m_pGemLabel = AddDigits(bar, "VZ_deck_zs_num.fnt", {}, middle);
    PutAt(bar, CreateButton("VZ_deck_zs_btn.png", "BtnAddGem", [] { PlayClick(); }),
          {2 * middle.x, middle.y});
    ShowDiamonds();
}

void VK_QvItemMallLayer::ShowDiamonds() {
    m_pGemLabel->setString(Amount(VK_LogicLayer::GetUserDiamondNum(), kDigits));
    ComMethod::SetLabelScaleByMaxWidth(m_pGemLabel.get(), 100);
}

void VK_QvItemMallLayer::onBtnClose(Ref* sender) {
    if (sender) PlayClick();
    if (VK_QvLobbyLayer* lobby = RunningLobby())
        lobby->CallBackCommEvent(kCommonBroadcastBarReturns, 0, 0, 0, 0, 0);
    removeFromParent();
}

void VK_QvItemMallLayer::OnTimer(int id) {
    if (id == kFreeClaimTimer) CountDownFreeClaim();
    if (id == kGuideTimer) SetNewPlayerTips(kStepSend);
}

// --- the shelves

bool VK_QvItemMallLayer::AddTab(int shelf) {
    constexpr const char *kCaptions[] = {"lw", "txk", "txtx", "yxzj"},
                         *kHasTurnedKey = "key_show_off_yd_auto";
    const std::string caption = FormatText("VZ_deck_yq_wxz_%s.png", kCaptions[shelf]);
    ui::Button* tab = ui::Button::createWithExtraAbove2(
        "VZ_deck_yq_wxz_bg.png", {}, "VZ_deck_yq_xz_bg.png", caption, caption,
        FormatText("VZ_deck_yq_xz_%s.png", kCaptions[shelf]), ui::TextureResType::Plist);
    tab->setName(FormatText("BtnShelf%d", shelf));
    tab->setZoomScale(0);
    tab->addClickEventListener([=, this](Ref*) {
        PlayClick();
        onBtnShowProp(shelf);
    });
    m_pBtnShelf[shelf] = PutAt(m_pBgSprite.get(), tab, At(-420 + 171 * static_cast<float>(shelf), -246));

    const bool hasSpare = SpareProp(shelf) != 0, hasExpired = !hasSpare && HasUntoldExpiry(shelf);
    if (hasSpare || hasExpired) tab->AddExtraImgAboveBtn("VZ_gg_dian.png", CornerOf(*tab) - Vec2{15, 15});
    if (!hasExpired || m_iEnterType != 1 || VK_LogicLayer::GetUserLocalDefaultInfoInt(kHasTurnedKey) != 0)
        return false;
    VK_LogicLayer::SetUserLocalDefaultInfoInt(kHasTurnedKey, 1);
    return true;
}

void VK_QvItemMallLayer::AddShelf(int shelf) {
    constexpr Size kList = {650, 423};
    const bool scrolls = shelf != kPropOrdinary;
    Node* board = AddFrame(m_pBgSprite.get(), scrolls ? "VZ_deck_bg_huojia2.png" : "VZ_deck_bg_huojia1.png",
                           At(-162, 38));
    m_pShelf[shelf] = board;
    ui::ListView* list = scrolls ? AddVerticalList(board, kList) : nullptr;
    if (list) {
        list->setName("ListView");
        list->setPosition(10, 13);
        list->addEventListener(
            [this](Ref*, ui::ScrollView::EventType event) { CallBackScrollViewEvent(event); });
    }
    int count = 0;
    for (VK_ItemInfo& item : m_vcMallItemInfo) {
        if (item.prop_type != shelf || (!scrolls && count == kInView)) continue;
        if (list && count % kColumns == 0) {
            ui::Layout* row = ui::Layout::create();
            row->setContentSize({kList.width, kShelfRowHeight});
            AddFrame(row, "VZ_deck_bg_huojia2_ganzi.png", {kList.width / 2, 170});
            list->pushBackCustomItem(row);
        }
        const auto column = static_cast<float>(count % kColumns), line = static_cast<float>(count / kColumns);
        VK_QvMallInfoItem* cell = VK_QvMallInfoItem::create();
        cell->initInfo(item, this);
        item.show_cell = list ? PutAt(list->getItems().back().get(), cell, {123 + 200 * column, 89})
                              : PutAt(board, cell, {132 + 200 * column, 330 - 218 * line});
        ++count;
    }
    if (count > kInView && m_iScrollTipsShelf < 0) m_iScrollTipsShelf = shelf;
}

std::vector<VK_QvMallInfoItem*> VK_QvItemMallLayer::CellsOf(int shelf) const {
    std::vector<VK_QvMallInfoItem*> cells;
    for (const VK_ItemInfo& item : m_vcMallItemInfo)
        if (item.prop_type == shelf && item.show_cell)
            cells.push_back(static_cast<VK_QvMallInfoItem*>(item.show_cell.get()));
    return cells;
}

void VK_QvItemMallLayer::onBtnShowProp(int shelf) {
    m_iSelShelf = shelf;
    for (int each = 0; each < kShelves; ++each) {
        m_pBtnShelf[each]->setEnabled(each != shelf);
        m_pShelf[each]->setVisible(each == shelf);
    }
    m_pBtnShelf[shelf]->RemoveExtraImgAboveBtn();
    const int spare = SpareProp(shelf);
    auto shown = std::ranges::find(m_vcMallItemInfo, spare, &VK_ItemInfo::prop_id);
    if (spare == 0 || shown == m_vcMallItemInfo.end())
        shown = std::ranges::find(m_vcMallItemInfo, shelf, &VK_ItemInfo::prop_type);
    ShowMallInfoItem(shown == m_vcMallItemInfo.end() ? VK_ItemInfo() : *shown);
    ShowMallListAni();
    GuideOnShelf(spare);
}

void VK_QvItemMallLayer::ShowMallListAni() {
    const Node* list = m_pShelf[m_iSelShelf]->child("ListView");
    int index = 0;
    for (VK_QvMallInfoItem* cell : CellsOf(m_iSelShelf)) {
        if (list) {
            const float y = list->convertToNodeSpace(cell->convertToWorldSpace({})).y;
            if (y < -kShelfRowHeight / 2 || y > CornerOf(*list).y + kShelfRowHeight / 2) continue;
        }
        cell->ShowAppearAni(0.066f * static_cast<float>(index % kColumns) +
                            0.033f * static_cast<float>(index / kColumns));
        ++index;
    }
}
