// The third page: what the player can choose.
#include <algorithm>

#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/hooks/ItemHooks.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "lobby/main/VK_QvLobbyMyDetailsVipTips.h"

namespace {

constexpr char kCardHintSeen[] = "vip_show_custom_head_mydetails2",
               kNameHintSeen[] = "vip_show_custom_nick_mydetails";
constexpr char kCardHint[] = "pNodeTips2", kNameHint[] = "pChangeNickTips";
constexpr char kRemark[] = "pTextRemarkUIText";
constexpr int kFirstFrameItem = 104, kLastFrameItem = 199;
constexpr int kAboveThePicture = 10;

// Players with an outside login have its picture instead.
bool HasDefaultHeads() { return User().iLoginAward[kLacksSocialLogin] == 1; }

RaVuzo_DedeViri* CreateHead(int userId, const std::string& url, int head, int mode) {
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(userId, url, head, {75, 75}, 0, 10, {}, 0, 30, mode);
    return avatar;
}

ui::ListView* EmptyList(const Node* page, const char* name) {
    auto* list = FindPart<ui::ListView>(page, name);
    if (!list) return nullptr;
    list->setScrollBarEnabled(false);
    list->removeAllItems();
    return list;
}

RefPtr<ui::Widget> CreateItem(bool isLocked, bool isChosen) {
    RefPtr<ui::Widget> item = TakeFromScene("csd/VornHallMyDetailHeadKuangNode.csb", "Panel_1");
    SetShown(item, "Image_lock", isLocked);
    SetShown(item, "Image_select", isChosen);
    for (const char* mark : {"Image_lock", "Image_select"}) {
        if (Node* node = FindPart(item, mark)) node->setLocalZOrder(kAboveThePicture);
    }
    return item;
}

void MarkChosen(const ui::ListView& list, const ui::Widget* chosen) {
    for (const RefPtr<ui::Widget>& item : list.getItems()) SetShown(item, "Image_select", item == chosen);
}

// "5 days" at the lower edge of a frame that the player has for a time.
void AddDaysLeft(ui::Widget* item, int prop) {
    constexpr int kDay = 86400;
    const int left = SecondsToServerTime(VK_LogicLayer::shareLogicLayer()->GetPropInfo(prop).iLastTime);
    const Node* lock = FindPart(item, "Image_lock");
    if (left <= 0 || !lock) return;
    const TextLook look = {
        .size = 14, .color = {255, 234, 120}, .font = kBold, .outline = Color3B(75, 9, 0), .outlineWidth = 1};
    Sprite* mask = AddFrame(lock->getParent(), "VK_grxx_txk_mask.png",
                            {lock->getPositionX(), lock->getPositionY() / 2 + 3});
    AddText(mask, FormatText(LobbyText(kTextDays), left / kDay + 1), look, MiddleOf(*mask) + Vec2(0, 3));
}

void PutButton(const Node* page, const char* place, ui::Button* button, float scale) {
    button->setScale(scale);
    PutInto(page, place, button);
}

}  // namespace

void VK_QvLobbyMyDetails::PlaceFewerChoices() {
    struct Move {
        const char* part;
        float up;
    };
    constexpr Move kMoves[] = {
        {"Image_33", -10},       {"Text_12_0_0", -10}, {"Image_head_bg", -20},
        {"ListView_1", -20},     {"Image_33_0_0", 70}, {"Text_12_0_0_0_0", 70},
        {"Image_remake_bg", 60}, {"Node_cancel", 22},  {"Node_save", 22},
    };
    for (const char* part : {"Image_33_0", "Text_12_0_0_0", "Image_head_kuang_bg", "ListView_2"}) {
        SetShown(m_pEdit, part, false);
    }
    for (const Move& move : kMoves) {
        if (Node* part = FindPart(m_pEdit, move.part)) part->setPositionY(part->getPositionY() + move.up);
    }
    if (Node* box = FindPart(m_pEdit, "Image_remake_bg")) box->setContentSize({544, 152});
}

void VK_QvLobbyMyDetails::RefreshReviseInfo() {
    m_iSex = User().iSex;
    m_iHead = User().iShowID;
    m_bCustomHead = User().iHeadImgState == 1;
    for (const char* button : {"Button_famale", "Button_famale_2"}) {
        OnClick(m_pEdit, button, [this] { ChooseSex(1); });
    }
    for (const char* button : {"Button_male", "Button_male_2"}) {
        OnClick(m_pEdit, button, [this] { ChooseSex(0); });
    }
    ShowSex();
    ShowHeads();
    ShowFrames();
    ShowRemarkInput();
    constexpr float kCaptionSize = 35;
    const float scale = m_bOffersFrames ? 0.8f : 0.9f;
    const Handler cancel = [this] { OnShowType(kTotalInfo); };
    const Handler save = [this] { onBtnSave(); };
    PutButton(m_pEdit, "Node_cancel",
              CreateDialogButton(ButtonColor::Green, kCaptionNo, cancel, kCaptionSize), scale);
    PutButton(m_pEdit, "Node_save", CreateDialogButton(ButtonColor::Yellow, kCaptionOk, save, kCaptionSize),
              scale);
    ShowCardHints();
}

void VK_QvLobbyMyDetails::ShowCardHints() {
    constexpr int kNameCardText = 680, kPictureCardText = 681;
    if (!HasSeen(kCardHintSeen)) {
        AddHint(m_pEdit, kCardHint, kPictureCardText, kArrowTop, {-220, 80}, 3);
        RememberSeen(kCardHintSeen);
    }
    const Node* rename = FindPart(m_pContent, "Button_changname");
    if (!rename || HasSeen(kNameHintSeen)) return;
    AddHint(m_pContent, kNameHint, kNameCardText, kArrowTop, PlaceIn(m_pContent, rename) - Vec2{0, 30}, 3);
    RememberSeen(kNameHintSeen);
}

void VK_QvLobbyMyDetails::ShowCardTips(int kind) {
    PlayClick();
    const bool hasPageForHeads = !VK_LogicLayer::m_LobbyInfo.strHeadPage.empty();
    if (kind == kHeadCard && !hasPageForHeads) return Say(this, g_szBaseText[kLineNotOpenYet]);
    m_pEdit->removeChildByName(kCardHint);
    m_pContent->removeChildByName(kNameHint);
    addChild(VK_QvLobbyMyDetailsVipTips::create(kind, this), kind == kHeadCard ? 0 : 100, "pTips");
}

// --- sex and head

void VK_QvLobbyMyDetails::ShowSex() {
    SetShown(m_pEdit, "Image_famale", m_iSex != 0);
    SetShown(m_pEdit, "Image_male", m_iSex == 0);
}

void VK_QvLobbyMyDetails::ChooseSex(int sex) {
    m_iSex = sex;
    ShowSex();
    if (!HasDefaultHeads()) return;
    m_iHead = sex;
    ShowHeads();
    ShowChosen();
}

void VK_QvLobbyMyDetails::ShowHeads() {
    ui::ListView* list = EmptyList(m_pEdit, "ListView_1");
    if (!list) return;
    AddUploadButton(*list);
    const UserInfoDef& user = User();
    const bool hasUpload = !user.szCustomHeadUrl.empty();
    if (hasUpload) {
        AddHead(*list, CreateHead(user.iUserID, user.szImgUrl, user.iShowID, 1), m_bCustomHead,
                [this] { m_bCustomHead = true; });
    }
    const bool isUploadChosen = hasUpload && m_bCustomHead;
    if (!HasDefaultHeads()) {
        return AddHead(*list, CreateHead(user.iUserID, user.szImgUrl, m_iHead, 2), !isUploadChosen,
                       [this] { m_bCustomHead = false; });
    }
    const int first = m_iSex != 0 ? 1 : 0;
    for (const int head : {first, first + 2, 101, 102}) {
        AddHead(*list, CreateHead(-1, {}, head, 0), !isUploadChosen && head == m_iHead, [this, head] {
            m_bCustomHead = false;
            m_iHead = head;
        });
    }
}

void VK_QvLobbyMyDetails::AddUploadButton(ui::ListView& list) {
    constexpr float kSize = 96;
    auto* item = ui::Layout::create();
    item->setContentSize({kSize, kSize});
    const Click upload = [this] { ShowCardTips(kHeadCard); };
    PutAt(item, CreateButton("VK_grxx_txk_add.png", "BtnAddHead", upload, {.zoom = 0.1f}), MiddleOf(*item));
    list.pushBackCustomItem(item);
}

void VK_QvLobbyMyDetails::AddHead(ui::ListView& list, RaVuzo_DedeViri* avatar, bool isChosen,
                                  std::function<void()> choose) {
    const RefPtr<ui::Widget> item = CreateItem(false, isChosen);
    if (!item) return;
    Node* frame = FindPart(item, "Image_head_kuang");
    if (frame) frame->setVisible(false);
    PutAt(frame ? frame->getParent() : item, avatar, frame ? frame->getPosition() : Vec2());
    OnClick(item, "Image_1", [this, &list, item = item.get(), choose = std::move(choose)] {
        choose();
        MarkChosen(list, item);
        ShowChosen();
    });
    list.pushBackCustomItem(item);
}

// --- frames

void VK_QvLobbyMyDetails::ShowFrames() {
    constexpr int kNeedsVipText = 541, kNotOwnedText = 542;
    ui::ListView* list = EmptyList(m_pEdit, "ListView_2");
    if (!list) return;
    const int vip = VK_LogicLayer::GetVip();
    const std::string vipFrame = "vorn_headProp_" +
                                 std::to_string(RaVuzo_DedeViri::GetUserIconKuanType(std::max(vip, 1), 100)) +
                                 ".png";
    if (vip < 1) AddFrame(*list, {.picture = "VK_grxx_txk_nothing.png", .size = 58});
    AddFrame(*list, {.picture = vipFrame, .isFile = true, .whyLocked = vip < 1 ? kNeedsVipText : 0});

    std::vector<int> items;
    for (const VK_ItemInfo& item : VK_LogicLayer::m_vcItemInfo) {
        const bool isFrame = item.prop_id >= kFirstFrameItem && item.prop_id <= kLastFrameItem;
        if (isFrame && item.min_version <= VK_LogicLayer::m_LobbyInfo.iVersion) items.push_back(item.prop_id);
    }
    const auto isOwned = [](int item) { return VK_LogicLayer::shareLogicLayer()->JudgePropTime(item) > 0; };
    std::ranges::reverse(items);
    std::ranges::stable_partition(items, isOwned);
    for (const int item : items) {
        const PropLook look = ItemHooks::propLook(item);
        if (look.picture.empty()) continue;
        AddFrame(*list, {.picture = look.picture,
                         .isFile = look.isPictureFile,
                         .item = item,
                         .whyLocked = isOwned(item) ? 0 : kNotOwnedText});
    }
}

void VK_QvLobbyMyDetails::AddFrame(ui::ListView& list, const FrameChoice& frame) {
    const bool isLocked = frame.whyLocked != 0;
    const RefPtr<ui::Widget> item = CreateItem(isLocked, !isLocked && frame.item == m_iFrame);
    Node* picture = FindPart(item, "Image_head_kuang");
    if (!picture) return;
    ChangePicture(picture, frame.picture,
                  frame.isFile ? ui::TextureResType::Local : ui::TextureResType::Plist);
    if (frame.size > 0) picture->setContentSize({frame.size, frame.size});
    OnClick(item, "Image_head_kuang", [this, &list, item = item.get(), frame] {
        if (frame.whyLocked) return Tell(this, frame.whyLocked, kMsgStrip, 2);
        m_iFrame = frame.item;
        MarkChosen(list, item);
        ShowChosen();
    });
    if (frame.item && !isLocked) AddDaysLeft(item, frame.item);
    list.pushBackCustomItem(item);
}

void VK_QvLobbyMyDetails::ShowChosen() {
    constexpr int kShowUpload = 1, kHideUpload = 2;
    PutInto(m_pContent, "Node_head",
            CreateProfileAvatar(m_iHead, m_iFrame, m_bCustomHead ? kShowUpload : kHideUpload));
}

// --- remark

void VK_QvLobbyMyDetails::ShowRemarkInput() {
    constexpr int kHintText = 171, kMostCharacters = 80, kMostBytes = 299;
    auto* input = make<ui::EditBox>(Size{520, 100});
    input->setFont("Arial", 26);
    input->setFontColor({248, 119, 117, 250});
    input->setPlaceholderFontColor({248, 119, 117, 200});
    input->setPlaceHolder(LobbyText(kHintText));
    input->setInputMode(ui::EditBox::InputMode::Any);
    input->setMaxLength(kMostCharacters);
    input->setMaxBytes(kMostBytes);
    input->setCursorEnabled(true);
    input->setText(User().szSignature);
    input->setPosition(0, m_bOffersFrames ? -148 : -88);
    m_pEdit->removeChildByName(kRemark);
    m_pEdit->addChild(input, 0, kRemark);
}

std::string VK_QvLobbyMyDetails::TypedRemark() const {
    const auto* input = m_pEdit->child<ui::EditBox>(kRemark);
    return input ? input->getText() : User().szSignature;
}
