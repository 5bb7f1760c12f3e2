#include "lobby/friends/send_coins/VK_QvSendChooseLayer.h"

#include "common/MoneyText.h"
#include "common/VipLevel.h"
#include "framework/Text.h"
#include "lobby/friends/send_coins/Sending.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "lobby/logic/Shorthands.h"

using namespace sending;

static constexpr TextLook kSmallPrint = {20, {255, 115, 113}, kSystem};

void VK_QvSendChooseLayer::Build() {
    m_pFrame = AddLobbyFrame(this, HasStoreAgent() ? "VK_zs_titlenew.png" : "VK_zs_1_title.png", kSmallFrame,
                             [this] { onBtnClose(); });
    if (HasStoreAgent()) ShrinkTitle(m_pFrame);
    const float middle = MiddleOf(*m_pFrame).x;
    constexpr Color3B kColor = {248, 119, 117};
    ComMethod::BePlacedInTheMid(
        {AddCutText(m_pFrame, m_receiver.szNickName, {26, kColor, kSystem}, {}, 300),
         AddCutText(m_pFrame, FormatText(" (ID:%d)", int{m_receiver.iUserId}), {26, kColor}, {}, 200)},
        {middle, 118});
    AddAmount();
    AddLimits();
    SetLabelSendExMoney();
    PutAt(m_pFrame,
          CreateButton(kGreenButton, "BtnSendAmount", Calls(this, &VK_QvSendChooseLayer::onBtnConfirm),
                       {.caption = ButtonText(kCaptionSend)}),
          {middle, -135.83f});
}

void VK_QvSendChooseLayer::AddAmount() {
    Sprite* box = AddStretched(m_pFrame, "VK_zs_search_bg.png", {346, 62}, {MiddleOf(*m_pFrame).x, 47.62f});
    AddFrame(box, "VK_icon_jb.png", {42, MiddleOf(*box).y}, {.scale = 0.8f});
    m_pAmountLabel = AddText(box, {}, {30, {255, 186, 0}}, MiddleOf(*box) + Vec2(10, 0));
    m_pAmountLabel->setName("Amount");
    m_pBtnSub =
        AddStepButton("BtnLess", -User().llSendMoneyUnit, -241.5f, &VK_QvSendChooseLayer::onBtnSubMoney);
    m_pBtnAdd = AddStepButton("BtnMore", User().llSendMoneyUnit, 240, &VK_QvSendChooseLayer::onBtnAddMoney);
    SetAmount(m_llAmount);
}

ui::Button* VK_QvSendChooseLayer::AddStepButton(const char* name, int64_t step, float x,
                                                void (VK_QvSendChooseLayer::*click)()) {
    constexpr const char* kFace = "VK_zs_btn_2.png";
    ui::Button* button = CreateButton(kFace, name, Calls(this, click));
    button->loadTextureDisabled(kFace, ui::TextureResType::Plist);  // else its caption wouldn't be seen
    if (Sprite* disabled = button->GetBtnSpritePointer().back()) disabled->setGray(true);
    std::array<Node*, 3> captions;
    for (Node*& caption : captions) {
        caption = CreateDigits("vorn_give_btn_num.fnt", MoneyText(step, kShort, true));
        caption->setPosition(MiddleOf(*button));
    }
    captions.back()->setColor({180, 180, 180});
    button->AddExtraImgAboveBtn(captions);
    return PutAt(m_pFrame, button, {x, 48.32f});
}

void VK_QvSendChooseLayer::AddLimits() {
    constexpr int kAvailable = 169, kToday = 159;
    AddFrame(m_pFrame, "VK_zs_bg_2.png", {0, -41.86f});
    AddText(m_pFrame, FormatText("%s %s", LobbyText(kAvailable), Amount(Available(), kShort)), kSmallPrint,
            {-121.29f, -57.99f});
    AddText(m_pFrame,
            FormatText("%s %s / %s", LobbyText(kToday), Amount(User().llSendMoneyToday, kShort),
                       Amount(User().llSendMoneyDayLimit, kShort)),
            kSmallPrint, {121.29f, -57.99f});
}

void VK_QvSendChooseLayer::SetLabelSendExMoney() {
    constexpr int kFee = 216, kNone = 217;
    const bool hasFee = User().iSendMoneyFeeRate >= 1;
    AddText(m_pFrame, LobbyText(kFee) + ": " + (hasFee ? FeeRateText() + "%" : LobbyText(kNone)), kSmallPrint,
            {0, -28});
    if (!hasFee) return;
    PutAt(m_pFrame,
          CreateButton("VK_zs_icon.png", "BtnFeeTips", Calls(this, &VK_QvSendChooseLayer::onBtnTips),
                       {.zoom = 0.08f}),
          {101.59f, -25});
}

void VK_QvSendChooseLayer::SetAmount(int64_t amount) {
    m_llAmount = amount;
    m_pAmountLabel->setString(Amount(amount, kGrouped));
    m_pBtnAdd->setEnabled(HasCoinsForStepAfter(amount));
}

void VK_QvSendChooseLayer::onBtnSubMoney() {
    if (m_llAmount <= User().llSendMoneyUnit) return m_pBtnSub->setEnabled(false);
    SetAmount(m_llAmount - User().llSendMoneyUnit);
}

void VK_QvSendChooseLayer::onBtnAddMoney() {
    constexpr int kAtMost = 168;
    const UserInfoDef& user = User();
    if (m_llAmount >= user.llSendMoneyMaxOnce)
        return Say(this, FormatText(LobbyText(kAtMost), Amount(user.llSendMoneyMaxOnce, kShort)));
    if (LeftToday() - m_llAmount < user.llSendMoneyUnit) {
        TellDayLimit(kMsgAsk);
    } else {
        SetAmount(m_llAmount + user.llSendMoneyUnit);
    }
    m_pBtnSub->setEnabled(m_llAmount > user.llSendMoneyUnit);
}

void VK_QvSendChooseLayer::TellDayLimit(MessageBoxType type) {
    constexpr int kLimitIsReached = 166;
    const std::string& advice = User().szSendMoneyLimitTips;
    const bool hasAdvice = !advice.empty() && VK_LogicLayer::GetVip() != kHighestVip;
    GameSceneBase::ShowMsgBox(0, hasAdvice ? advice : LobbyText(kLimitIsReached), type, this,
                              Calls(this, &VK_QvSendChooseLayer::ShowShop));
}

void VK_QvSendChooseLayer::ShowShop() {
    PlayClick();
    m_pWindow->GotoFinishCondition(VK_QvSendMoneyLayer::kShop);
}

void VK_QvSendChooseLayer::onBtnTips() {
    constexpr int kAboutTheFee = 366;
    constexpr char kName[] = "pTips";
    ComMethod::RemoveChildByName(m_pFrame, kName);
    Sprite* bubble = AddStretched(m_pFrame, "VK_ty_bubble.png", {400, 84}, {101.59f, 44},
                                  {.z = 1, .insets = {24, 16, 3, 4}, .name = kName});
    AddFrame(bubble, "VK_ty_bubble_jt.png", {MiddleOf(*bubble).x, -4});

    // The text expects a whole number, but a rate may have a fraction.
    std::string line = LobbyText(kAboutTheFee);
    ReplaceStr(line, "%d", "%s");
    Label* text = AddText(bubble, FormatText(line, FeeRateText()), {22, {255, 230, 169}},
                          MiddleOf(*bubble) + Vec2(0, 8));
    text->setDimensions(380, 77);
    text->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
    bubble->setOpacity(0);
    bubble->runAction(Sequence::create(FadeIn::create(0.2f), DelayTime::create(1.5f), FadeOut::create(0.2f),
                                       RemoveSelf::create()));
}

void VK_QvSendChooseLayer::onBtnConfirm() {
    PlayClick();
    if (LeftToday() < m_llAmount) return TellDayLimit(kMsgTell);
    if (m_llAmount < 1 || m_receiver.iUserId < 1) return;
    m_pWindow->ShowSendConfirmLayer(m_receiver, m_llAmount);
    removeFromParent();
}
