// The four looks of VK_QvFristChargeLayer: a downloaded picture, two gifts and the three choices.
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

namespace {

constexpr const char* kChoicesSkeleton = "eff_spine_VK_sanxuan1";

bool IsUpright() { return GameSceneBase::m_iGameOrientation == GameSceneBase::kPortrait; }

Label* CreateCoins(const char* font, int64_t coins, const Vec2& place = {}) {
    const bool isLong = coins > 999'999'999;
    Label* label = CreateDigits(font, Amount(coins, kGrouped), {.scale = isLong ? 0.9f : 1});
    label->setPosition(place);
    return label;
}

}  // namespace

ui::Button* VK_QvFristChargeLayer::CreatePriceButton(const VK_ChargeInfoDef& item, float size,
                                                     const std::string& name,
                                                     std::function<void(Ref*)> click) {
    return CreateButton(kGreenButton, name, std::move(click),
                        {.caption = ChargePriceText(item), .captionSize = size});
}

ui::Button* VK_QvFristChargeLayer::CreateConfirmButton() {
    return CreatePriceButton(*m_pChargeInfo, 40, "BtnBuy", [this](Ref* sender) { OnBtnBuy(sender); });
}

void VK_QvFristChargeLayer::AddChangeButton(Node* parent, const char* picture, const Vec2& place) {
    if (!MayChangeOffer()) return;
    const auto change = [this](Ref* sender) { onBtnChangeLiBao(sender); };
    PutAt(parent, CreateButton(picture, "BtnChange", change, {.zoom = 0.08f}), place, 1);
}

void VK_QvFristChargeLayer::ShowPicture(const std::string& file) {
    const float scale = IsUpright() ? 0.7f : 1;
    Sprite* picture = PutAt(this, Sprite::create(file), ScreenMiddle());
    m_pImgNode = picture;
    AddChangeButton(picture, "VK_yd_qh.png", m_pChargeInfo->rcChangeBtn.origin);
    GrowFrom(picture, 0.35f * scale,
             {{0.25f, 1.1f * scale}, {0.15f, 0.9f * scale}, {0.1f, 1.05f * scale}, {0.1f, scale}});
}

Node* VK_QvFristChargeLayer::AddGiftNode(float uprightScale, const Vec2& cross) {
    const Vec2 middle = ScreenMiddle();
    AddChangeButton(this, "VK_vipsc_btn_qh.png",
                    middle + (m_bVipStyle && !IsUpright() ? Vec2{183, -300} : Vec2{0, -295}));
    Node* gift = AddGroup(this, middle);
    gift->setScale(IsUpright() ? uprightScale : 1);
    PutAt(gift, CreateButton("VK_jjj_btn_x.png", "BtnClose", [this](Ref* it) { onBtnColse(it); }), cross, 1);
    GameSound::shareGameSound()->PlaySoundFile("vorn_show_sc");
    return gift;
}

void VK_QvFristChargeLayer::ShowVipGift() {
    constexpr const char* kSkeleton = "eff_spine_VK_VIPlibao";
    Node* gift = AddGiftNode(0.6f, {561, 222});
    ExSkeletonAnimation* below = AddSkeleton(gift, kSkeleton, {"cx_d", "loop_d"});
    AddSkeleton(gift, kSkeleton, {"cx_u", "loop_u"});
    AttachToSlot(below, "frame", Sprite::create("VK_VIPsc_bg.png"));
    for (int line = 1; line <= 3; ++line)
        AttachToSlot(below, FormatText("text%d", line), CreateFrame(FormatText("VK_vipsc_wz%d.png", line)));
    AttachToSlot(below, "jine",
                 CreateCoins("VK_VIPsc_num.fnt", ChargeAmounts(*m_pChargeInfo).total, {0, 10}));
    AttachToSlot(below, "anniu", CreateConfirmButton());
}

void VK_QvFristChargeLayer::ShowGift() {
    constexpr float kUprightScale = 0.85f;
    Sprite* background = PutAt(this, Sprite::create("VK_sc_bg.png"), ScreenMiddle());
    background->setScale(IsUpright() ? kUprightScale : 1);
    if (m_bFirstChargeOk) m_pImgNode = background;
    ExSkeletonAnimation* gift =
        AddSkeleton(AddGiftNode(kUprightScale, {328, 214}), "eff_spine_VK_sclb", {"cx", "loop"});
    const ChargeAmounts coins(*m_pChargeInfo);
    AttachToSlot(gift, "xianshu", CreateCoins("VK_sc_font.fnt", coins.total));
    Label* before = CreateCoins("VK_sc_2_font.fnt", coins.base, {5, 10});
    StrikeThrough(before, "VK_sc_zk_line.png", 30);
    AttachToSlot(gift, "yuanshu", before);
    if (coins.percent > 0) {
        AttachToSlot(gift, "baifen",
                     CreateDigits("VK_sc_zk_font.fnt", std::to_string(coins.percent), {.kerning = -2}));
    }
    AttachToSlot(gift, "G", CreateConfirmButton());
}

void VK_QvFristChargeLayer::CreateThreeOneGiftUI() {
    const Vec2 middle = ScreenMiddle();
    m_vcChoice = ChargeCatalogue::m_vcThreeChoiceInfo;
    AddPlist("VK_sxy_czhx_lb_ui.plist");
    AddSkeleton(this, kChoicesSkeleton, {"cx_down", "loop_down"}, middle);
    Node* window = PutAt(this, ComMethod::CreateMyCSNode("csd/VornHallThreeToOneLB.csb"), middle);
    ConnectCross(window, [this] { onBtnColse(nullptr); });
    for (int index = 0; index < 3; ++index) {
        Node* place = FindPart(window, FormatText("Node_%d", index + 1));
        if (!place) continue;
        place->setVisible(index < std::ssize(m_vcChoice));
        if (place->isVisible()) ShowChoice(place, index);
    }
    AddSkeleton(this, kChoicesSkeleton, {"cx_up", "loop_up"}, middle);
    TellHostOfNodes();
}

void VK_QvFristChargeLayer::ShowChoice(Node* place, int index) {
    const VK_ChargeInfoDef& item = m_vcChoice[index];
    const ChargeAmounts coins(item);
    AddSkeleton(place, kChoicesSkeleton, {{}, "jiang_guang"});
    SetText(place, "TextMoney_Before", Amount(coins.base, kGrouped));
    SetText(place, "TextMoney_Show", Amount(coins.total, kGrouped));
    if (Node* bonus = FindPart(place, "Node_Add"); bonus && coins.percent > 0) {
        AddSkeleton(bonus, kChoicesSkeleton, {{}, "youhui"});
        const TextLook look{25, Color3B::WHITE, kDemi, kMiddle, Color3B{155, 0, 11}};
        AddText(bonus, FormatText("%d%%", coins.percent), look, {1, -3})->setRotation(-9);
    }
    if (Node* charge = FindPart(place, "Node_Charge")) {
        ui::Button* buy = CreatePriceButton(item, 35, FormatText("BtnChoice%d", index),
                                            [this](Ref* sender) { OnBtnThreeOneGift(sender); });
        buy->setScale(0.9f);
        charge->addChild(buy, 0, index);
        AddSkeleton(charge, kChoicesSkeleton, {{}, "anniusg"});
    }
}
