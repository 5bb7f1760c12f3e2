// How the paid wheel looks on each tier.
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/gifts/turntable/QvPayTurnTableLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/news/wheel/WheelPrizes.h"

const QvPayTurnTableLayer::TierLook& QvPayTurnTableLayer::LookOf(int tier) {
    static constexpr TierLook kLooks[] = {
        {"VK_ffzp_img1_1.png", "1zj", "1cx_t", "VK_ffzp_tips_vip2.png", {65, 58, 216}, {69, 91, 254}},
        {"VK_ffzp_img2_1.png", "2zj", "1to2_t", "VK_ffzp_tips_vip2.png", {187, 8, 214}, {69, 91, 254}},
        {"VK_ffzp_img3_1.png", "3zj", "2to3_t", "VK_ffzp_tips_vip3.png", {255, 66, 57}, {131, 31, 214}},
    };
    return kLooks[tier == 1 || tier == 2 ? tier - 1 : 2];
}

ExSkeletonAnimation* QvPayTurnTableLayer::AddEffect(const std::string& once, const std::string& loop, int z) {
    return AddSkeleton(m_pContent, "eff_spine_VK_ffzp", {once, loop}, {}, z);
}

void QvPayTurnTableLayer::AddWheel() {
    constexpr int kUntilText = 61;
    m_pLightAni = AddEffect("1deng_cx", "1deng_idle", 1);
    AddEffect({}, "jinbi_f", 1);
    m_pBaseAni = AddEffect("1cx_d", {}, 0);
    m_pWheel = AttachToSlot(m_pBaseAni, "zp", Node::create());
    m_pWheel->setName("pWheel");
    m_pTierAni = AddEffect(LookOf(m_iTier).comes, {}, 0);
    m_pTitleAmount = AttachToSlot(m_pTierAni, "bt_shuzi", CreateDigits("VK_ffzp_num.fnt", {}));
    m_pVipTag = AttachToSlot(m_pTierAni, "xbq", Node::create());
    m_pTierAni->update(SecondsOf(m_pTierAni, LookOf(m_iTier).comes));

    m_pProgress = AddFrame(m_pContent, "VK_ffzp_jd_bg.png", {0, -271}, {.z = 6});
    Sprite* end = AddFrame(m_pContent, "VK_ffzp_time_bg.png", {0, -316}, {.z = 6});
    AddText(end,
            FormatText(ActivityText(kUntilText),
                       ComMethod::TimeToString(Model().m_iEndTime, ComMethod::kIsoTime)),
            {.size = 20}, MiddleOf(*end));
}

void QvPayTurnTableLayer::AddGiftBox() {
    constexpr int kUsualAmount = 180, kGiftPaysText = 9, kAtMostText = 10;
    constexpr Color3B kPale = {225, 231, 255};
    m_pBoxAni = AddEffect("lihe", {}, 6);
    if (m_iTier == kBonusTier)
        m_pBoxAni->update(SecondsOf(m_pBoxAni, "lihe"));
    else
        m_pBoxAni->setTimeScale(0);
    PutAt(m_pContent, CreateEmptyButton({90, 90}, "pBtnBox", [this] { onBtnBoxTips(); }), {193, -236}, 6);

    const auto bonus = Model().m_mapBaseInfo.find(kBonusTier);
    const int amount = bonus == Model().m_mapBaseInfo.end() ? kUsualAmount : bonus->second.iTitleAmount;
    m_pBoxTip = AddFrame(m_pContent, "VK_ffzp_bx_tips.png", {321, -159}, {.z = 6, .name = "pBoxTip"});
    AddText(m_pBoxTip, ActivityText(kGiftPaysText), {.size = 22, .color = kPale}, {100, 65});
    PutAt(m_pBoxTip,
          CreateRow({CreateText(Amount(amount, kDigits) + "x", {.size = 22, .color = {255, 242, 36}}),
                     CreateText(FormatText(ActivityText(kAtMostText), amount), {.size = 22, .color = kPale})},
                    5),
          {100, 38});
}

void QvPayTurnTableLayer::onBtnBoxTips() {
    if (HasBoxTip()) m_pBoxTip->setVisible(!m_pBoxTip->isVisible());
}

void QvPayTurnTableLayer::AddStartButton() {
    m_pButtonAni = AddEffect("btn_cx", "btn_idle", 5);
    m_pBtnStart = AttachToSlot(m_pButtonAni, "anniu_xinxi",
                               CreateEmptyButton({150, 150}, "pBtnStart", [this] { OnClickBtnStart(); }));
    m_pHandNode = AttachToSlot(m_pButtonAni, "anniu_xinxi", Node::create());
}

void QvPayTurnTableLayer::refreshUI() {
    m_pBtnStart->setTouchEnabled(true);
    m_pBtnBull->setTouchEnabled(true);
    m_pBtnClose->setVisible(true);
    ShowSegments();
    m_pTitleAmount->setString(Amount(Tier().iTitleAmount, kDigits));
    ShowProgress();
    ShowStartButton();
    ShowVipTag();
    m_pBoxTip->setVisible(HasBoxTip());
}

void QvPayTurnTableLayer::ShowSegments() {
    const TextLook letters{.size = 26, .color = {255, 253, 251}, .outline = LookOf(m_iTier).amountOutline};
    m_pWheel->removeAllChildren();
    AddFrame(m_pWheel, LookOf(m_iTier).wheel);
    float degrees = 0;
    for (const TurnTableItemInfo& prize : Tier().stItem) {
        Node* segment = AddGroup(m_pWheel, {}, 10);
        segment->setRotation(degrees);
        degrees += 45;
        PutAt(segment, CreateWheelSignPropNode(prize.iPropType), {0, 130});
        AddText(segment, GetItemNumStr(prize.iPropType, ToInt64(prize.szAmount)), letters, {0, 187});
    }
}

void QvPayTurnTableLayer::ShowProgress() {
    enum { kTiersDoneText = 8, kFreeSpinText = 13, kGiftIsHereText = 14 };
    const int done = m_bFreeMode ? 0 : m_iTier - 1;
    m_pProgress->removeAllChildren();
    for (int i = 0; i < 3; ++i) {
        AddFrame(m_pProgress, i < done ? "VK_ffzp_jd_light2.png" : "VK_ffzp_jd_light1.png",
                 {static_cast<float>(63 + 102 * i), 23});
    }

    const auto addLine = [this](const std::string& text, float size, float y) {
        AddText(m_pProgress, text,
                {.size = size, .color = {254, 254, 255}, .outline = LookOf(m_iTier).progressOutline},
                {MiddleOf(*m_pProgress).x, y});
    };
    if (Model().m_iFreeTier >= 1)
        return addLine(FormatText(ActivityText(kFreeSpinText), m_iTier == 3 ? 2 : 1), 22, 55.8f);
    if (m_iTier == kBonusTier) return addLine(ActivityText(kGiftIsHereText), 22, 55.8f);
    const std::vector<std::string> lines =
        CutString(FormatText(ActivityText(kTiersDoneText), m_iTier - 1), "!@");
    if (lines.size() != 2) return;
    addLine(lines[0], 20, 73.8f);
    addLine(lines[1], 20, 53.8f);
}

void QvPayTurnTableLayer::ShowStartButton() {
    enum { kBuyText = 11, kGiftText = 12, kSpinText = 18, kBuyAtSecondPriceText = 62 };
    const auto addLine = [this](const std::string& text, float size, float y, TextFont font = kBold) {
        return AddText(
            m_pHandNode, text,
            {.size = size, .color = {252, 255, 161}, .font = font, .outline = Color3B{16, 137, 62}}, {0, y});
    };
    m_pHandNode->removeAllChildren();
    if (m_iTier == kBonusTier) {
        addLine(ActivityText(kGiftText), 40, 0, kDemi);
    } else if (Model().m_iReadyTier < 1 && !m_bFreeMode) {
        if (m_pChargeInfo)
            ComMethod::SetLabelScaleByMaxWidth(addLine(ChargePriceText(*m_pChargeInfo), 40, 23), 100);
        addLine(
            ActivityText(m_pChargeInfo && HasSecondPrice(*m_pChargeInfo) ? kBuyAtSecondPriceText : kBuyText),
            32, -20);
        return;
    } else {
        AddFrame(m_pHandNode, "VK_ffzp_spin_number_1.png", {0, 23});
        addLine(ActivityText(kSpinText), 32, -20);
    }
    m_pHandNode->addChild(CreateSkeleton("vorn_guide_EFF_universal", {{}, "xsyd"}), 0, "SprHandle");
}

void QvPayTurnTableLayer::ShowVipTag() {
    m_pVipTag->removeAllChildren();
    if (Tier().iNeedVip < 1) return;
    Sprite* tag = AddFrame(m_pVipTag, LookOf(m_iTier).vipTag);
    AddFrame(tag, FormatText("XK_vip_level_icon%d.png", Tier().iNeedVip), {31, 28}, {.scale = 0.7f});
}
