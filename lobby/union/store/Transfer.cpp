// Moving an amount of a prop into the store or out of it.
#include "framework/Text.h"
#include "lobby/shop/vip/VipLevels.h"
#include "lobby/union/store/VK_QvUnionStoreLayer.h"

using namespace unions;

namespace {

constexpr int kResetTimer = 80;
constexpr const char* kBtnTransfer = "BtnTransfer";
// The middles of the two grids, from that of the screen.
constexpr float kStoreX = -142, kBagX = 329;

int DepositedToday() { return User().iUnionStoreValue1; }
int DailyQuota() { return User().iUnionStoreValue2; }

void LogWithQuota(int step, int propId, int value) {
    LogStep(step,
            {User().iUnionID, propId, value, std::to_string(DepositedToday()), std::to_string(DailyQuota())});
}

void WriteQuota(const Node* frame) {
    WritePart(frame, "Text_DayCun",
              FormatText("%s/%s", Amount(DepositedToday(), kGrouped), Amount(DailyQuota(), kGrouped)));
    WritePart(frame, "Text_Time", ComMethod::GetLeftTimeString(Logic().m_iLuckTaisResetTime));
}

void ShowProp(Node* frame, const VK_ItemInfo& item, int count) {
    VK_PackageItem* cell = VK_PackageItem::createPreview(item);
    cell->m_bShowTime = true;
    cell->setScale(0.66f);
    PartOf(frame, "Node_ItemPos")->addChild(cell);
    WritePart(frame, "Text_ItemName", item.prop_name);
    WritePart(frame, "Text_ItemCount", std::to_string(count));

    Node* anchor = PartOf(frame, "Text_ItemDescribe");
    anchor->setVisible(false);
    Vec2 place = PlaceIn(frame, anchor);
    for (const std::string& line : CutString(item.prop_text, "!@")) {
        AddText(frame, line, {22, {255, 197, 212}, kRegular, kTopLeft}, place);
        place.y -= 24;
    }
}

void SetUsable(const Node* frame, const char* name, bool usable) {
    auto* button = PartOf<ui::Widget>(frame, name);
    button->setTouchEnabled(usable);
    button->setColor(usable ? Color3B(255, 255, 255) : kGreyedOut);
}

}  // namespace

// The frame covers the grid that the prop goes to.
void VK_QvUnionStoreLayer::onShowFrameCunQuItem(Side from, const VK_ItemInfo& item) {
    const int count = PropOn(from, item.prop_id).iPropNum;
    if (count < 1) return;
    CloseTransfer();
    m_iFrom = from;
    m_iPropID = item.prop_id;
    m_Amounts = StoreAmount::Of(VK_LogicLayer::m_LobbyInfo.strUnionStoreConf, item.prop_id, count);

    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_CunQu.csb", "Frame_CunQu");
    m_pTransfer = frame;
    frame->setPosition(ScreenMiddle() + Vec2(from == kBag ? kStoreX : kBagX, 0));
    Connect(frame, "Image_mask", [this] { CloseTransfer(); })->setPosition(from == kBag ? kBagX : kStoreX, 0);
    ShowProp(frame, item, count);
    AddAmountEntry(frame);
    ShowQuota(frame);
    AddTransferButton(frame);
    UpdateString(m_Amounts.step);
}

// The edit box is never seen; it only opens the keyboard.
void VK_QvUnionStoreLayer::AddAmountEntry(Node* frame) {
    const Color4B kUnseen = {255, 214, 89, 0};
    auto* box = make<ui::EditBox>(Size(120, 35));
    box->setName("AmountBox");
    box->setReturnType(ui::EditBox::ReturnType::Done);
    box->setInputMode(ui::EditBox::InputMode::Numeric);
    box->setFont("Arial", 1);
    box->setFontColor(kUnseen);
    box->setPlaceholderFontColor(kUnseen);
    box->setPlaceHolder("1");
    box->setMaxLength(10);
    box->setDelegate(this);
    Node* background = PartOf(frame, "SpriteBg");
    PutAt(background, box, MiddleOf(*background));
    Connect(frame, "Button_Muins", [this] { UpdateString(int64_t{m_iAmount} - m_Amounts.step); });
    Connect(frame, "Button_ADD", [this] { UpdateString(int64_t{m_iAmount} + m_Amounts.step); });
}

void VK_QvUnionStoreLayer::ShowQuota(Node* frame) {
    auto* background = PartOf<ui::Widget>(frame, "Image_BG");
    background->setContentSize(Size(310, HasQuota() ? 434 : 365));
    background->setTouchEnabled(true);  // only taps beside it close the frame
    Node* quota = PartOf(frame, "Node_BoxInfo");
    quota->setVisible(HasQuota());
    if (!HasQuota()) return;
    WriteQuota(quota);
    ui::Widget* more = Connect(quota, "Btn_AddVip", [this] { onBtnUpdateVip(); });
    more->setVisible(VK_LogicLayer::GetVip() != kHighestVip);
    SetTimer(kResetTimer, 1);
}

void VK_QvUnionStoreLayer::AddTransferButton(Node* frame) {
    constexpr int kWithdraw = 46, kDeposit = 47;
    Node* slot = PartOf(frame, HasQuota() ? "Node_BtnPos_BoxConfirm" : "Node_BtnPos_Confirm");
    const bool isDeposit = m_iFrom == kBag;
    ui::Button* button =
        AddButton(slot, isDeposit ? kGreenButton : kYellowButton, isDeposit ? kDeposit : kWithdraw,
                  kBtnTransfer, [this] { ConfirmTransfer(); }, {}, {.scale = 0.6f, .zoom = 0.02f});
    button->setCascadeColorEnabled(true);
}

void VK_QvUnionStoreLayer::editBoxTextChanged(ui::EditBox*, const std::string& text) {
    UpdateString(ToInt64(text));
}

void VK_QvUnionStoreLayer::UpdateString(int64_t wish) {
    const Node* frame = m_pTransfer.get();
    if (!frame) return;
    const bool isPossible = m_Amounts.IsPossible();
    m_iAmount = m_Amounts.Fit(wish);
    const bool isLeast = m_iAmount <= m_Amounts.step;
    WritePart(frame, "Text_Number", Amount(isPossible ? m_iAmount : m_Amounts.maximum, kDigits));
    SetUsable(frame, "Button_Muins", isPossible && !isLeast);
    SetUsable(frame, "Button_ADD", isPossible && (isLeast || m_iAmount < m_Amounts.Most()));
    SetUsable(frame, kBtnTransfer, isPossible);
}

void VK_QvUnionStoreLayer::CloseTransfer() {
    KillTimer(kResetTimer);
    Discard(m_pTransfer);
}

// The lobby counts the day down. When it has begun anew, so has the quota.
void VK_QvUnionStoreLayer::OnTimer(int id) {
    if (id != kResetTimer) return;
    const int seconds = Logic().m_iLuckTaisResetTime;
    if (seconds > std::exchange(m_iSecondsToReset, seconds)) Logic().SendUnionCunBoxInfoReq();
    if (m_pTransfer) WriteQuota(m_pTransfer.get());
}

void VK_QvUnionStoreLayer::ConfirmTransfer() {
    enum { kQuotaIsUsedText = 476, kMayNotWithdrawText = 477, kMayNotDepositText = 512 };
    const UnionALLInfo& all = Union();
    if (m_iFrom == kStore && !all.bIsLeader && !all.bMayTake)
        return Say(this, LobbyText(kMayNotWithdrawText));
    if (m_iFrom == kBag && !all.bIsLeader && !all.bMayStore) return Say(this, LobbyText(kMayNotDepositText));
    if (HasQuota() && int64_t{DailyQuota()} - DepositedToday() < m_iAmount)
        return Say(this, LobbyText(kQuotaIsUsedText));
    NextFrameCunQuStoreItemReq();
}

void VK_QvUnionStoreLayer::NextFrameCunQuStoreItemReq() {
    const auto send = [isDeposit = m_iFrom == kBag, propId = m_iPropID, amount = m_iAmount] {
        if (isDeposit) LogWithQuota(kDepositsProp, propId, amount);
        return Logic().SendUnionStoreCunQuReq(isDeposit ? 1 : 0, propId, amount);
    };
    const auto moved = [this] {
        CloseTransfer();
        RefreshGrids();
        SayDone(this);
    };
    Request(this, send, moved, [this](const RequestResult& result) {
        constexpr int kStoreHasChanged = 341;
        if (result.isOpen) {
            CloseTransfer();
            RefreshGrids();
            return false;
        }
        if (result.code != kStoreHasChanged) return HandleLostMembership(result);
        CloseTransfer();
        Say(this, result.text, Calls(this, &VK_QvUnionStoreLayer::onBtnConfirmRefreshStore));
        return true;
    });
}

void VK_QvUnionStoreLayer::onBtnConfirmRefreshStore() {
    Union().replyTime.erase(UnionALLInfo::kStore);
    NextFrameRefreshUI();
}

void VK_QvUnionStoreLayer::onBtnUpdateVip() {
    constexpr int kVipsMayDepositText = 331, kPerDayText = 654;
    const int level = VK_LogicLayer::GetVip();
    LogWithQuota(kOpensQuotaOfVip, m_iPropID, level);
    Node* frame = OpenFrame(this, "csd/Lobby_Union_Frame_UpdateVip.csb", "Frame_UpdateVip");
    WritePart(frame, "Text_1", FormatText(LobbyText(kVipsMayDepositText), VipLevels::GetVipName(level)));
    const std::string quota =
        Amount(VK_LogicLayer::GetVipConfNum(level + 1, VK_LogicLayer::kVipUnionQuota), kGrouped);
    PutBehind(WritePart(frame, "Text_3", LobbyText(kPerDayText)), WritePart(frame, "Text_2", quota), 1);
    Connect(frame, "Button_Go", [this, level] {
        LogStep(kGoesToShopForQuota, {User().iUnionID, m_iPropID, level});
        if (!Owner()) return;
        SendLobbyTo(kToShop);
        CloseOwner();
    });
}
