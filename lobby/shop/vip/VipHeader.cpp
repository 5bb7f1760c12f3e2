// How far the player is, and how he has got there.
#include "common/BaseText.h"
#include "common/animation/SpineCache.h"
#include "common/labels/MyRichText.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/vip/VK_QvVipLayer.h"

namespace {

constexpr Color3B kTipColor = {248, 119, 117}, kStrongTipColor = {255, 204, 67};
constexpr Vec2 kBarPlace = {-88, 164};
constexpr const char *kBarSkeleton = "eff_spine_VK_Jdt", *kFeastSkeleton = "eff_spine_VK_Vip";

float SecondsOf(const char* skeleton, const char* animation) {
    SpineCache& cache = *SpineCache::GetInstance();
    return cache.getSpineAniDuration(cache.getSpine(skeleton), animation);
}

// "Charge so much more for that level."
Node* CreateChargeTip(int level, int charged) {
    constexpr int kCurrencyText = 234, kSecondCurrencyText = 145, kTopUpText = 233, kMoreForText = 235;
    const int64_t missing = Minus(VipLevels::GetVipChargeNum(VipLevels::ChargeForNext(level)),
                                  VipLevels::GetVipChargeNum(charged));
    const std::string& amountText =
        User().iUserCountryType == 1 ? g_szBaseText[kSecondCurrencyText] : LobbyText(kCurrencyText);
    const std::pair<std::string, Color3B> pieces[] = {
        {LobbyText(kTopUpText), kTipColor},
        {FormatText(amountText, Amount(missing, kGrouped)), kStrongTipColor},
        {LobbyText(kMoreForText), kTipColor},
        {FormatText(" [VIP %s]", VipLevels::GetVipName(level)), kStrongTipColor},
    };
    ui::RichText* tip = ui::RichText::create();
    tip->ignoreContentAdaptWithSize(false);
    tip->setContentSize({600, 0});
    tip->setAnchorPoint(kLeft);
    for (const auto& [text, color] : pieces)
        tip->pushBackElement(ui::RichElementText::create(0, color, 255, text, "arial.ttf", 20));
    return tip;
}

void FadeInText(Node* text) {
    text->setOpacity(0);
    text->runAction(FadeIn::create(0.3f));
}

}  // namespace

void VK_QvVipLayer::AddHeader() {
    Node* frame = m_pKuangNode.get();
    if (m_iShowVipLevel == kHighestVip) ShowTopText();
    m_pSprNowIcon = AddFrame(frame, IconOf(m_iShowVipLevel), {-374, 172});
    m_pSprNextIcon = AddFrame(frame, IconOf(std::min(m_iShowVipLevel + 1, kHighestVip)), {201, 172});
    Sprite* groove = AddFrame(frame, "VK_vip_jdt_bg.png", kBarPlace);
    m_pProgress = AddBar(groove, "VK_vip_jdt.png", PercentToNext(m_iShowVipLevel, m_iShowChargeNum));
    m_pLabProgress =
        AddDigits(groove, "VK_vip_font.fnt", {}, MiddleOf(*groove) + Vec2{0, 2}, {.kerning = -3});
}

void VK_QvVipLayer::ShowTopText() {
    constexpr int kHighestLevelText = 238;
    if (m_pLabMaxTips) return;
    m_pLabMaxTips = AddText(m_pKuangNode.get(), LobbyText(kHighestLevelText),
                            {20, kTipColor, kRegular, kLeft}, {-333, 197});
}

void VK_QvVipLayer::RefreshInfoByAct() {
    const float filled = m_pProgress->getPercentage(), fillSeconds = 1 - filled / 100;
    const auto then = [this](void (VK_QvVipLayer::*step)()) {
        return CallFunc::create([=, this] { (this->*step)(); });
    };
    if (m_iShowVipLevel < VK_LogicLayer::GetVip()) {
        const auto beginAnew = [this] {
            m_pAniIconEffect->removeFromParent();
            m_pProgress->setPercentage(0);
        };
        m_pProgress->runAction(Sequence::create(
            ProgressFromTo::create(fillSeconds, filled, 100), then(&VK_QvVipLayer::ShowNextLevel),
            DelayTime::create(SecondsOf(kBarSkeleton, "Vip_1") + 0.1f), CallFunc::create(beginAnew),
            then(&VK_QvVipLayer::RefreshInfoByAct)));
        return;
    }
    const bool isTop = m_iShowVipLevel == kHighestVip;
    if (isTop) m_pProgress->setPercentage(100);
    const float seconds = SecondsOf(kFeastSkeleton, "ani_1") + 1.5f;
    Celebrate(seconds);
    m_pProgress->runAction(Sequence::create(
        DelayTime::create(seconds + 0.1f),
        ProgressTo::create(isTop ? 0 : fillSeconds, PercentToNext(m_iShowVipLevel, User().iTotalInfullNum)),
        then(&VK_QvVipLayer::RefreshInfoByActEnd)));
}

void VK_QvVipLayer::ShowNextLevel() {
    const int level = ++m_iShowVipLevel;
    ShowIcons();
    m_pAniIconEffect = AddSkeleton(m_pKuangNode.get(), kBarSkeleton, {FormatText("Vip_%d", level + 1)},
                                   m_pSprNextIcon->getPosition());
    GameSound::shareGameSound()->PlaySoundFile("Dummy_anim_knock_clear");
    AddSkeleton(m_pKuangNode.get(), kBarSkeleton, {"ani_jindu_bao"}, kBarPlace);
}

void VK_QvVipLayer::ShowIcons() {
    m_pSprNowIcon->setSpriteFrame(IconOf(m_iShowVipLevel));
    m_pSprNextIcon->setSpriteFrame(IconOf(std::min(m_iShowVipLevel + 1, kHighestVip)));
}

void VK_QvVipLayer::Celebrate(float seconds) {
    constexpr float kFade = 0.2f;
    constexpr int kVipText = 394, kYouAreNowText = 395;
    const std::string name = GetVipName(m_iShowVipLevel - 1),
                      animation = FormatText("ani_%d", m_iShowVipLevel);
    LayerColor* shade = PutAt(m_pKuangNode.get(), LayerColor::create(Color4B(0, 0, 0, 0)));
    shade->setScale(3);
    shade->runAction(Sequence::create(FadeTo::create(kFade, 180), DelayTime::create(seconds - kFade),
                                      FadeOut::create(kFade), RemoveSelf::create()));
    ExSkeletonAnimation* feast =
        AddSkeleton(m_pKuangNode.get(), kFeastSkeleton, {animation, animation + "_loop"});
    RemoveAfter(feast, seconds);
    GameSound::shareGameSound()->PlaySoundFile("get_item");

    AttachToSlot(feast, "title_zi",
                 CreateText(LobbyText(kVipText) + " " + name, {32, {252, 237, 175}, kBold}));
    MyRichText* text = MyRichText::create();
    text->myInit({{.text = LobbyText(kYouAreNowText), .color = {102, 126, 159}, .fontSize = 30},
                  {.text = "VIP " + name, .color = {235, 157, 187}, .fontSize = 30}},
                 500);
    text->setAnchorPoint(kMiddle);
    AttachToSlot(feast, "xinxi", text);
}

void VK_QvVipLayer::RefreshInfoByActEnd() {
    m_iShowVipLevel = VK_LogicLayer::GetVip();
    m_iShowChargeNum = User().iTotalInfullNum;
    ShowIcons();
    m_pLabProgress->setString(ProgressText(m_iShowVipLevel, m_iShowChargeNum, kGrouped));
    FadeInText(m_pLabProgress.get());
    if (m_iShowVipLevel == kHighestVip) return ShowTopText();
    if (m_pLabMaxTips) m_pLabMaxTips->removeFromParent();
    FadeInText(PutAt(m_pKuangNode.get(), CreateChargeTip(m_iShowVipLevel, m_iShowChargeNum), {-333, 210}));
    m_pProgress->setPercentage(PercentToNext(m_iShowVipLevel, m_iShowChargeNum));
}
