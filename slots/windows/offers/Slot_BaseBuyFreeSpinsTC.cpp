#include "slots/windows/offers/Slot_BaseBuyFreeSpinsTC.h"

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/labels/MyRichText.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/records/GameNumbers.h"
#include "slots/effects/WindowParts.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/windows/offers/OfferPrices.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// How a theme shows its four offers.
struct Slot_BaseBuyFreeSpinsTC::Choice {
    static constexpr int kOffers = 4;
    int game;
    Vec2 size;
    float titleY, dividerY, headingY;  // 0: there is no divider
    int featureText;
    Vec2 close;
    float countdownX;
    const char *frame, *picture;
    Vec2 picturePlace;
    Vec2 places[kOffers];
};

namespace {

constexpr int kCountdownTimer = 100;
constexpr Color3B kFeatureColor{243, 183, 55};

// The sentence of one offer has four pieces, that of a choice three.
enum OfferText {
    kPriceText = 28,
    kStartText = 29,
    kFreeGamesText = 30,
    kAtOnceText = 31,
    kWithChosenBetText = 32,
    kOfferEndsInText = 34,
    kChooseOfferText = 44,
    kBullsText = 45,
    kEndOfOfferText = 46,
    kHorsesText = 47,
};

constexpr Slot_BaseBuyFreeSpinsTC::Choice kChoices[] = {
    {.game = kSlotJnnf,
     .size = {658, 892},
     .titleY = 840,
     .headingY = 785,
     .featureText = kBullsText,
     .close = {638, 874},
     .countdownX = 330,
     .frame = "Slot_BuyFree_gear_bg.png",
     .picture = "Slot_BuyFree_cow%d.png",
     .picturePlace = {142, 212},
     .places = {{178, 577}, {480, 577}, {178, 207}, {480, 207}}},
    {.game = kSlotFmyc,
     .size = {1011, 595},
     .titleY = 550,
     .dividerY = 520,
     .headingY = 493,
     .featureText = kHorsesText,
     .close = {1000, 585},
     .countdownX = 505.5f,
     .frame = "Slot_BuyFree_fmyc_bg.png",
     .picture = "Slot_BuyFree_fmyc%d.png",
     .picturePlace = {114, 282},
     .places = {{152, 242}, {387, 242}, {623, 242}, {859, 242}}},
};

Label* AddDialogText(Node* parent, int number, const Vec2& place, const Color3B& color = kPanelTextColor,
                     float size = 24) {
    return AddText(parent, Slot_BaseText::g_szSlotText[number], {size, color}, place);
}

void AddHeading(Node* panel, int featureText, float y) {
    const auto piece = [](int number, const Color3B& color) {
        return MyRichTextInfo{.text = Slot_BaseText::g_szSlotText[number], .color = color, .fontSize = 26};
    };
    MyRichText* heading = MyRichText::create();
    heading->myInit({piece(kChooseOfferText, kPanelTextColor), piece(featureText, kFeatureColor),
                     piece(kEndOfOfferText, kPanelTextColor)},
                    1000);
    PutAt(panel, heading, {MiddleOf(*panel).x - heading->getRenderWidth() / 2, y});
}

void AddShortPrice(Node* frame, int64_t coins) {
    Label* price = AddDigits(frame, "base_slot_numb_btn.fnt", ComMethod::GetMonyString(coins), {});
    Sprite* coin = AddSlotPicture(frame, "VK_icon_jb_slot.png");
    coin->setScale(0.6f);
    ComMethod::BePlacedInTheMid({price, coin}, {MiddleOf(*frame).x + 20, 51}, 10);
}

}  // namespace

void Slot_BaseBuyFreeSpinsTC::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"game_by_freespins_u.plist", "gamebase_box_msg_u.plist", "slot_jbdj_ui.plist",
                     "basegame_msg_box_word.plist"});
    if (m_pMainUILayer) setLocalZOrder(m_pMainUILayer->m_iZOrderBase);
    AddModalMask(this, 160);
    LogPurchase(kUseFreeSpinOffer, 0);
    m_pLoading = PutAt(this, Sprite::create("webView_icon_loading.png"), {}, 100);
    m_pLoading->setName("BuyLoading");
    m_pLoading->runAction(RepeatForever::create(RotateBy::create(1, 360)));
    m_pLoading->setVisible(false);
    const Choice* choice = std::ranges::find(kChoices, Player().m_iGameID, &Choice::game);
    if (choice == std::end(kChoices) || m_iOffers != Choice::kOffers) return ShowOneOffer();
    ShowChoice(*choice);
}

Node* Slot_BaseBuyFreeSpinsTC::AddPanel(const Size& size, float y, float titleY, const Vec2& countdown) {
    Node* panel = AddSlotPanel(this, size, {0, y});
    AddSlotPicture(panel, "Slot_BuyFree_title.png", {size.width / 2, titleY});
    if (!OfferCountsDown()) return panel;
    m_pTimeLabel = AddText(panel, "", {24, {255, 164, 120}}, countdown);
    m_pTimeLabel->setName("BuyTimeLeft");
    ShowTimeLeft();
    SetTimer(kCountdownTimer, 1);
    return panel;
}

void Slot_BaseBuyFreeSpinsTC::ShowOneOffer() {
    constexpr float kButtonScale = 0.8f;
    Node* panel = AddPanel({658, 412}, 0, 356.88f, {330, -20});
    Node* box = AddSlotStretched(panel, "Slot_BuyFree_num_bg.png", {560, 96}, {329.74f, 273.72f});
    AddDialogText(box, kPriceText, {279.9f, 82}, {155, 29, 74}, 22);
    AddDigits(box, "game_BuyFree_n.fnt", BaseGlobal::GetMonyString(OfferPrice(0), kGrouped), {281, 46.66f})
        ->setName("BuyPrice");
    ComMethod::BePlacedInTheMid(
        {AddDialogText(panel, kStartText, {}), AddDialogText(panel, kFreeGamesText, {}, kFeatureColor),
         AddDialogText(panel, kAtOnceText, {})},
        {318, 182});
    AddDialogText(panel, kWithChosenBetText, {320.92f, 149.97f});
    AddBuyButton(panel, 0, "Slot_btn_M_GN.png", "Slot_btn_M_GN_start.png", {474.22f, 67.92f})
        ->setScale(kButtonScale);
    AddCloseButton(panel, "Slot_btn_M_RD.png", "Slot_btn_M_RD_back.png", {180.23f, 67.92f})
        ->setScale(kButtonScale);
}

// The first offer stands last.
void Slot_BaseBuyFreeSpinsTC::ShowChoice(const Choice& look) {
    Node* panel = AddPanel({look.size.x, look.size.y}, 15, look.titleY, {look.countdownX, -14});
    if (look.dividerY > 0) AddSlotPicture(panel, "Slot_BuyFree_line.png", {look.size.x / 2, look.dividerY});
    AddHeading(panel, look.featureText, look.headingY);
    AddCloseButton(panel, "Slot_bag_btn_close.png", "", look.close);
    for (int number = 1; number <= Choice::kOffers; ++number) {
        const int offer = number % Choice::kOffers;
        ui::Button* frame = AddBuyButton(panel, offer, look.frame, "", look.places[number - 1]);
        frame->setZoomScale(0);
        AddSlotPicture(frame, FormatText(look.picture, number), look.picturePlace);
        AddShortPrice(frame, OfferPrice(offer));
    }
}

ui::Button* Slot_BaseBuyFreeSpinsTC::AddBuyButton(Node* panel, int offer, const char* face,
                                                  const char* caption, const Vec2& place) {
    ui::Button* button = AddSlotButton(panel, {FormatText("BuyOffer%d", offer), face, caption, place},
                                       [this](Ref* sender) { OnClickBuyBtn(sender); });
    button->setTag(offer);
    return m_vcButtons.emplace_back(button).get();
}

ui::Button* Slot_BaseBuyFreeSpinsTC::AddCloseButton(Node* panel, const char* face, const char* caption,
                                                    const Vec2& place) {
    ui::Button* button =
        AddSlotButton(panel, {"BuyClose", face, caption, place}, [this](Ref* sender) { OnClickBtn(sender); });
    return m_vcButtons.emplace_back(button).get();
}

// --- its time

void Slot_BaseBuyFreeSpinsTC::ShowTimeLeft() {
    m_pTimeLabel->setString(FormatText("%s%s.", Slot_BaseText::g_szSlotText[kOfferEndsInText],
                                       ComMethod::GetLeftTimeString(OfferSecondsLeft())));
}

void Slot_BaseBuyFreeSpinsTC::OnTimer(int id) {
    if (!IsOfferOver()) return ShowTimeLeft();
    KillTimer(id);
    EndOffer(m_pMainUILayer.get());
}

// --- the purchase

void Slot_BaseBuyFreeSpinsTC::SetLoading(bool loading) {
    m_bCanClick = !loading;
    m_pLoading->setVisible(loading);
    for (const auto& button : m_vcButtons) button->setEnabled(!loading);
}

void Slot_BaseBuyFreeSpinsTC::OnClickBuyBtn(Ref* sender) {
    constexpr int kTooExpensive = 1000;
    if (!m_bCanClick || !m_pMainUILayer) return;
    if (!m_pMainUILayer->CanShowShop()) return m_pMainUILayer->ShowTopUIColor();
    const int offer = static_cast<Node*>(sender)->getTag();
    if (offer >= m_iOffers) return;
    if (Player().m_lMoney < OfferPrice(offer)) {
        LogPurchase(kUseFreeSpinOrder, offer + kTooExpensive);
        return GameSceneBase::ShowMsgBox(0, Slot_BaseText::g_szSlotText[kCannotBuyText], kMsgTell, this, {},
                                         {}, 3);
    }
    SetLoading(Logic()->SendBuyFreeGameStartReq(Local().m_iBetIndex, offer) >= 0);
    LogPurchase(kUseFreeSpinOrder, offer);
}

void Slot_BaseBuyFreeSpinsTC::OnClickBtn(Ref*) {
    if (std::exchange(m_bCanClick, false) && m_pMainUILayer)
        m_pMainUILayer->CallBackRemoveBuyLayer(Slot_BaseMainUILayer::kOfferDialog);
}

}  // namespace SLOTCOMMON_NS
