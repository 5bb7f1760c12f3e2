#include "lobby/events/bag/SLot_ResidentSureTcLayer.h"

#include "common/PropId.h"
#include "common/labels/MyRichText.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/events/bag/SLot_ResidentActivity.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/items/ItemTable.h"

using namespace shop;

SLot_ResidentSureTcLayer::SLot_ResidentSureTcLayer(SLot_ResidentActivity* bag, int amount, int propId)
    : m_pOwner(bag), m_iUseNum(amount), m_iPropID(propId) {}

void SLot_ResidentSureTcLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("comm_msg_box_res.plist");
    if (m_card.prop_type != kPropFreeSpins) return AskForAmount();
    AddCardQuestion(this, m_card, [this] { OnBtnCard(); });
}

void SLot_ResidentSureTcLayer::AskForAmount() {
    constexpr int kQuestionText = 37;
    constexpr Color3B kColor = {236, 122, 120};
    std::string picture;
    if (ItemTable::JudgeHavePropImg(m_iPropID, picture) == ItemTable::kNoPicture) return removeFromParent();

    AddModalMask(this, 180);
    AddStretched(this, "VK_tc_3.png", {570, 320}, {0, -5});
    MyRichText* question = MyRichText::create();
    question->myInit(
        {{.text = FormatText(ActivityText(kQuestionText), m_iUseNum), .color = kColor, .fontSize = 24},
         {.image = picture, .imageScale = 0.35f},
         {.text = "?", .color = kColor, .fontSize = 24}},
        500);
    question->setAnchorPoint(kMiddle);
    PutAt(this, question, {0, 40});

    const auto close = [this] { removeFromParent(); };
    PutAt(this, CreateButton("VK_btn_close.png", "BtnClose", close, {.scale = 0.9f, .zoom = 0.03f}),
          {265, 137});
    const auto addAnswer = [this](const char* picture, const char* name, int caption, float x, Click click) {
        const ButtonLook look = {.caption = ButtonText(caption), .scale = 0.8f, .zoom = 0.03f};
        PutAt(this, CreateButton(picture, name, std::move(click), look), {x, -40});
    };
    addAnswer(kYellowButton, "BtnConfirm", kCaptionOk, 100, [this] { OnBtnConfirm(); });
    addAnswer(kGreenButton, "BtnCancel", kCaptionNo, -100, close);
}

void SLot_ResidentSureTcLayer::OnBtnConfirm() {
    if (m_pOwner) m_pOwner->CallBackUseProp(m_iPropID, m_iUseNum);
    removeFromParent();
}

void SLot_ResidentSureTcLayer::OnBtnCard() {
    if (VK_PackageDetails::TellIfExpired(m_card, this)) return;
    const RefPtr<Node> keep = this;  // the game closes the bag
    if (m_pOwner) m_pOwner->UserBuyFeatureCard(m_card);
    removeFromParent();
}
