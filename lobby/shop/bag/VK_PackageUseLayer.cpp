#include "lobby/shop/bag/VK_PackageUseLayer.h"

#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/shop/bag/BagParts.h"
#include "lobby/shop/bag/VK_PackageDetails.h"

using namespace shop;

namespace {

constexpr const char* kPreview = "pMyRichText";

void SetUsable(ui::Button& button, bool usable) {
    button.setTouchEnabled(usable);
    button.setCascadeColorEnabled(true);
    button.setColor(usable ? Color3B::WHITE : Color3B{180, 180, 180});
}

}  // namespace

VK_PackageUseLayer::VK_PackageUseLayer(const VK_ItemInfo& item, VK_PackageDetails* bag)
    : m_ItemInfo(item),
      m_pPackageDetails(bag),
      m_llUseStep(std::max(item.pakage_use_once, 1)),
      m_llHaveNum(Logic().GetPropInfo(item.prop_id).iPropNum) {}

void VK_PackageUseLayer::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 180);
    AddStretched(this, "VK_tc_3.png", {570, 320}, {0, -5});
    const auto close = [this] { removeFromParent(); };
    PutAt(this, CreateButton("VK_btn_close.png", "BtnClose", close, {.scale = 0.9f, .zoom = 0.03f}),
          {265, 137});
    VK_PackageItem* cell = VK_PackageItem::createPreview(m_ItemInfo);
    cell->m_bShowTime = true;
    PutAt(this, cell, {-174, 32});
    ui::Button* use = CreateButton(kGreenButton, "BtnUse", [this] { OnBtnUsed(); },
                                   {.caption = ActivityText(kActTextUse), .captionSize = 32, .zoom = 0.03f});
    m_pBtnUse = PutAt(this, use, {0, -105});
    AddText(this, m_ItemInfo.prop_name, {24, Color3B::WHITE, kBold, kLeft}, {-88, 94});
    AddText(this, FormatText(ActivityText(kActTextYouHave), m_llHaveNum),
            {22, {255, 161, 161}, kRegular, kLeft}, {-88, 67});
    AddStretched(this, "VK_bag_line2.png", {330, 2}, {79, 51});
    AddAmountField();
    UpdateString(m_llUseStep);
}

void VK_PackageUseLayer::AddAmountField() {
    Sprite* field = AddStretched(this, "VK_bag_bg_num.png", {325, 50}, {79, 14.55f});
    const auto addStep = [this](const char* picture, const char* name, float x, int64_t step) {
        const auto change = [=, this] { UpdateString(m_llUseNum + step); };
        return PutAt(this, CreateButton(picture, name, change, {.zoom = 0.03f}), {x, 14});
    };
    m_pBtnAdd = addStep("VK_bag_btn_puls.png", "BtnAdd", 212, m_llUseStep);
    m_pBtnReduce = addStep("VK_bag_btn_minus.png", "BtnReduce", -53.5f, -m_llUseStep);

    m_pUseNumLabel = AddAmountBox(field, {200, 42}, this).label;
}

void VK_PackageUseLayer::UpdateString(int64_t wanted) {
    const int64_t most = m_llHaveNum / m_llUseStep * m_llUseStep;
    const bool hasEnough = most >= m_llUseStep;
    m_llUseNum = hasEnough ? std::clamp(wanted, m_llUseStep, most) / m_llUseStep * m_llUseStep : m_llHaveNum;
    m_pUseNumLabel->setString(Amount(m_llUseNum, kDigits));
    const bool isLeast = m_llUseNum <= m_llUseStep;
    SetUsable(*m_pBtnUse.get(), hasEnough);
    SetUsable(*m_pBtnReduce.get(), hasEnough && !isLeast);
    SetUsable(*m_pBtnAdd.get(), hasEnough && (isLeast || m_llUseNum < most));
    removeChildByName(kPreview);
    if (hasEnough) ShowPreview();
}

void VK_PackageUseLayer::ShowPreview() {
    const std::vector<int64_t>& worth = m_ItemInfo.value_config;
    if (worth.size() != 2 || (worth[0] != kPropCoins && worth[0] != kPropCoinBox)) return;
    Node* preview = CreateWorthLine(worth[1], m_llUseNum / m_llUseStep,
                                    worth[0] == kPropCoins ? "VK_icon_jb.png" : "VK_prop_01.png");
    PutAt(this, preview, {83, -29})->setName(kPreview);
}

void VK_PackageUseLayer::OnBtnUsed() {
    constexpr int kUsesIt = 1;
    LogLobbyUse(kUseBag, kUsesIt, m_ItemInfo.prop_id, m_llUseNum, m_llHaveNum);
    if (m_pPackageDetails) m_pPackageDetails->UseProp(m_ItemInfo.prop_id, static_cast<int>(m_llUseNum));
}

// --- typing

// What he types is a new amount. Until then the old one stays.
void VK_PackageUseLayer::editBoxEditingDidBegin(ui::EditBox* box) {
    log("editBox %p DidBegin.", box);
    box->setText({});
}

void VK_PackageUseLayer::editBoxEditingDidEnd(ui::EditBox* box) { log("editBox %p DidEnd.", box); }

void VK_PackageUseLayer::editBoxTextChanged(ui::EditBox* box, const std::string& text) {
    log("editBox %p TextChanged, text: %s", box, text.c_str());
    UpdateString(ToInt64(text));
}

void VK_PackageUseLayer::editBoxReturn(ui::EditBox* box) {
    if (!box->getText().empty()) UpdateString(ToInt64(box->getText()));
    log("edit return");
}
