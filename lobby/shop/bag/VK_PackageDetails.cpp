#include "lobby/shop/bag/VK_PackageDetails.h"

#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/PropId.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/shop/bag/VK_PackageBuyFutreUseLayer.h"
#include "lobby/shop/bag/VK_PackageUseLayer.h"
#include "lobby/shop/items/ItemTable.h"

namespace {

enum UseEvent { kUsedInAmounts = -1, kStartsFreeSpins = -2 };
constexpr const char *kUseWindow = "pPackageUseLayer", *kFreeSpinWindow = "pPackageUseBuyFutureLayer";

bool GivesSpins(const VK_ItemInfo& item) { return item.prop_type == kPropFreeSpins; }

bool BelongsInBag(const VK_ItemInfo& item) {
    return item.package_show > 0 && VK_LogicLayer::m_LobbyInfo.iVersion >= item.min_version;
}

bool IsOwnedAndPictured(const VK_ItemInfo& item) {
    std::string picture;
    return Logic().GetPropInfo(item.prop_id).iPropNum >= 1 &&
           ItemTable::JudgeHavePropImg(item.prop_id, picture) > 0;
}

bool IsOver(int endTime) { return endTime > 0 && VK_LogicLayer::GetServerTime() >= endTime; }

void AppendCards(VK_ItemInfo card, std::vector<VK_ItemInfo>& items) {
    std::vector<PropInfo> records;
    Logic().GetPoropInfos(card.prop_id, records);
    for (const PropInfo& record : records) {
        if (record.iPropNum == 0 || IsOver(record.iLastTime)) continue;
        card.game_id = record.iGameID;
        card.sub_id = record.iBuff1;
        card.last_time = record.iLastTime;
        card.prop_value = ToInt64(record.szPropBuff);
        items.push_back(card);
    }
}

void ReplaceFirst(std::string& text, std::string_view mark, const std::string& value) {
    if (const size_t at = text.find(mark); at != std::string::npos) text.replace(at, mark.size(), value);
}

// A picture and its mirror image, side by side.
void AddHalves(Node* parent, const char* frame, float y) {
    for (const float side : {1.0f, -1.0f})
        AddFrame(parent, frame, {0, y}, {.anchor = kRight})->setScaleX(side);
}

}  // namespace

// --- what is in it

std::vector<VK_ItemInfo> VK_PackageDetails::OwnedItems() {
    std::vector<VK_ItemInfo> items;
    for (const VK_ItemInfo& item : ItemTable::m_vcItemInfo) {
        if (!BelongsInBag(item)) continue;
        if (GivesSpins(item)) {
            AppendCards(item, items);
        } else if (IsOwnedAndPictured(item)) {
            items.push_back(item);
        }
    }
    ItemTable::SortItemInfo(items);
    return items;
}

int VK_PackageDetails::JudgePackageHaveProp(int countsNew) {
    const int news = std::exchange(Logic().m_iPackageNowProp, 0);
    if (countsNew != 0) return news;
    return std::ranges::any_of(ItemTable::m_vcItemInfo, [](const VK_ItemInfo& item) {
        return BelongsInBag(item) && IsOwnedAndPictured(item);
    });
}

std::string VK_PackageDetails::NameOf(const VK_ItemInfo& item) {
    return GivesSpins(item) ? item.prop_name + " " + VK_LogicLayer::GetGameName(item.game_id)
                            : item.prop_name;
}

std::string VK_PackageDetails::DescriptionOf(const VK_ItemInfo& item) {
    std::string text = item.prop_text;
    if (!GivesSpins(item)) return text;
    ReplaceFirst(text, "$Name$", VK_LogicLayer::GetGameName(item.game_id));
    ReplaceFirst(text, "$Bet$", Amount(item.prop_value, kShort));
    return text;
}

// --- the window

void VK_PackageDetails::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_package.plist", "comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist",
                     "VK_event_ui.plist", "VK_lobby_send_money.plist", "VK_prop_img_ui.plist",
                     "VK_game_icon_ui.plist", "VK_game_icon_word_ui.plist"});
    AddModalMask(this, 180);
    PlayWindowSound(true);
    m_pPackageNode = AddGroup(this, {}, 1);
    AddWindowFrame();
    DrawView();
}

void VK_PackageDetails::AddWindowFrame() {
    constexpr float kTitleY = 245;
    AddHalves(this, "VK_tc_medium.png", 0);
    AddStretched(this, "VK_zs_search_bg.png", {864, 452}, {0, -25});
    AddHalves(this, "VK_tc_title_bg.png", kTitleY);
    AddFrame(this, "VK_bag_title.png", {0, kTitleY});
    ui::Button* close = CreateButton("VK_btn_close.png", "BtnClose", [this](Ref* it) { OnBtnClose(it); },
                                     {.scale = 0.9f, .zoom = 0.03f});
    PutAt(this, close, {425, kTitleY});
}

void VK_PackageDetails::OnBtnClose(Ref*) { CloseWindow(this); }

void VK_PackageDetails::DrawView() {
    Node* content = m_pPackageNode.get();
    if (!content) return;
    content->removeAllChildren();
    m_vcShowItem = OwnedItems();
    if (m_vcShowItem.empty()) {
        AddFrame(content, "VK_adlb_error.png", {-14, 3});
        AddText(content, ActivityText(kActTextBagIsEmpty), {26, {236, 122, 120}}, {0, -148});
        return;
    }
    Sprite* panel = AddFrame(content, "VK_bag_bg_prop_details.png", {280, -25});
    m_pDetailsNode = AddGroup(panel, MiddleOf(*panel));
    AddStretched(panel, "VK_bag_line.png", {304, 2}, MiddleOf(*panel) + Vec2{0, 80});
    AddGrid(content, {{530, 431}, {-422, -240}, 70, 132});
    ui::Button* use =
        CreateButton(kGreenButton, "BtnUse", [this] { OnBtnUsed(); },
                     {.caption = ActivityText(kActTextUse), .captionSize = 34, .scale = 0.8f, .zoom = 0.03f});
    m_pBtnUse = PutAt(panel, use, {MiddleOf(*panel).x, 42});
    CallBackClickItem(m_vcShowItem[0]);
}

void VK_PackageDetails::AddGrid(Node* parent, const Grid& grid) {
    constexpr size_t kColumns = 4, kLeastCells = 16;
    ui::ListView* list = AddVerticalList(parent, grid.size, grid.corner);
    ui::Layout* row = nullptr;
    for (size_t i = 0; i < std::max(m_vcShowItem.size(), kLeastCells); ++i) {
        if (i % kColumns == 0) {
            row = ui::Layout::create();
            row->setContentSize({grid.size.width, 130});
            list->pushBackCustomItem(row);
        }
        const bool isFilled = i < m_vcShowItem.size();
        VK_PackageItem* cell = VK_PackageItem::createPreview(isFilled ? m_vcShowItem[i] : VK_ItemInfo());
        cell->setScale(0.8f);  // as a whole: its count and tags would else reach into its neighbours
        cell->m_bShowBtn = cell->m_bShowNum = cell->m_bShowTime = true;
        cell->setTag(cell->m_ItemInfo.prop_id);
        if (isFilled) {
            cell->m_pCallBack = this;
            m_vcShowItem[i].show_cell = cell;
        }
        PutAt(row, cell, {grid.firstX + grid.step * static_cast<float>(i % kColumns), 68});
    }
}

void VK_PackageDetails::Choose(const VK_ItemInfo& item) {
    m_SelectItemInfo = item;
    for (const VK_ItemInfo& shown : m_vcShowItem) {
        auto* cell = dynamic_cast<VK_PackageItem*>(shown.show_cell.get());
        if (cell) cell->SetShowLight(shown.prop_id == item.prop_id && shown.sub_id == item.sub_id);
    }
}

void VK_PackageDetails::CallBackClickItem(VK_ItemInfo& item) {
    Choose(item);
    if (m_pDetailsNode) ShowDetails();
}

int VK_PackageDetails::CountOf(const VK_ItemInfo& item) {
    const PropInfo owned = GivesSpins(item) ? Logic().GetPropInfoEx(item.sub_id, item.prop_id)
                                            : Logic().GetPropInfo(item.prop_id);
    return owned.iPropNum;
}

void VK_PackageDetails::ShowDetails() {
    const VK_ItemInfo& item = m_SelectItemInfo;
    Node* details = m_pDetailsNode.get();
    details->removeAllChildren();
    PutAt(details, VK_PackageItem::createPreview(item), {-90, 151})->setScale(0.8f);
    AddText(details, DescriptionOf(item), {22, {255, 197, 212}, kRegular, kTopLeft}, {-140, 65});
    Label* name = AddText(details, NameOf(item), {24, Color3B::WHITE, kBold, kLeft}, {-15, 175});
    name->setDimensions(170, 77);
    name->setLineSpacing(-3);
    name->setVerticalAlignment(TextVAlignment::Center);
    AddText(details, FormatText(ActivityText(kActTextYouHave), CountOf(item)),
            {22, {255, 161, 161}, kRegular, kLeft}, {-15, 110});
    if (item.if_exclusive != 0) {
        constexpr TextLook kNote = {18, {244, 116, 116}};
        AddFrame(details, "VK_bag_bg_prop_tag_zs.png", {-141, -104}, {.z = 11});
        AddText(details, ActivityText(kActTextOnlyForYou), kNote, {12, -105});
        AddText(details, ActivityText(kActTextNotToGiveAway), kNote, {-6, -126});
    }
    m_pBtnUse->setVisible(item.use_event != 0);
}

// --- using a prop

bool VK_PackageDetails::TellIfExpired(const VK_ItemInfo& item, PZGameLayer* layer) {
    constexpr int kSpinsHaveExpiredText = 675;
    const bool isExpired = GivesSpins(item) && IsOver(item.last_time);
    if (isExpired) Say(layer, LobbyText(kSpinsHaveExpiredText));
    return isExpired;
}

void VK_PackageDetails::OnBtnUsed() {
    const VK_ItemInfo& item = m_SelectItemInfo;
    if (TellIfExpired(item, this)) return;
    const auto open = [this](const char* name, Node* window) {
        removeChildByName(name);
        addChild(window, 1000, name);
    };
    if (item.use_event == kUsedInAmounts) open(kUseWindow, make<VK_PackageUseLayer>(item, this));
    if (item.use_event == kStartsFreeSpins)
        open(kFreeSpinWindow, make<VK_PackageBuyFutreUseLayer>(item, this));
    if (item.use_event > 0) LeaveFor(item.use_event);
}

void VK_PackageDetails::LeaveFor(int action) {
    const RefPtr<Node> keep = this;
    RunLobbyAction(action);
    removeFromParent();
}

void VK_PackageDetails::UseProp(int propId, int amount) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->PayKeptBonus();  // the reply tells the whole balance
    const auto gain = std::make_shared<int64_t>(0);
    RunBlocking(
        this, [=] { return Logic().SendPackageUsePropReq(propId, amount, *gain); },
        [=, this] {
            removeChildByName(kUseWindow);
            auto* award = make<Comm_AniAwardMoney>();
            award->initAnidAwardMoney(propId == kPropUnionBox ? kAwardCoinBoxes : kAwardUsedProps, *gain,
                                      this);
            addChild(award, 1000);
        },
        [this](const RequestResult& refusal) {
            if (refusal.isOpen) {
                removeChildByName(kUseWindow);
                ReDrawAllView();
            }
            return false;
        });
}

void VK_PackageDetails::UsePropSpecila(const VK_ItemInfo& item) {
    if (m_SelectItemInfo.use_event != kStartsFreeSpins || !GivesSpins(item)) return;
    Logic().m_UsePropCard = {.iFlag = 1, .iSubID = item.sub_id, .iPropID = item.prop_id};
    LeaveFor(AddAmount<int>(kActionGame, item.game_id));
}

// The coins are in the record already.
void VK_PackageDetails::CallBackGetAward(int kind, int64_t) {
    ReDrawAllView();
    Logic().m_llPackageUseMoney = 0;
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackGetAward(kind, 0);
}
