#include "slots/themes/luckyneko/LuckyNeko_BottomUILayer.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/effects/TipStrip.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kMarqueeSkeleton = "eff_spine_luckyneko_xjs";

static std::string MarqueeBackground(int level) {
    return FormatText("luckyneko_game_pmd_d%d.png", level + 1);
}

// How they scroll depends on their language.
static std::vector<TipStrip::Tip> MarqueeTips(Node* panel) {
    constexpr int kTips = 4;
    const TipStrip::Scroll scrolls[][kTips] = {
        {{226}, {274, Vec2(199.3f, 21.53f)}, {281, Vec2(165, 21.53f)}, {499.15f, Vec2(163.15f, 21.53f)}},
        {{288, Vec2(162, 18.53f)},
         {279, Vec2(235, 21.53f)},
         {286, Vec2(204, 17.53f)},
         {768, Vec2(292, 18.53f)}}};
    const int language = Slot_BaseGameLogic::m_baseLogicInfo.m_iLanguageType;
    std::vector<TipStrip::Tip> tips;
    for (int tip = 0; panel && tip < kTips; ++tip) {
        tips.push_back({panel->find(FormatText("tipsnode_%d", tip + 1))});
        if (language == 1 || language == 2) tips.back().scroll = scrolls[language - 1][tip];
    }
    return tips;
}

void LuckyNeko_BottomUILayer::onEnter() {
    Slot_BaseBottomUILayer::onEnter();
    setSpinTips(kWelcomeTip, nullptr);
    AddMarquee();
}

void LuckyNeko_BottomUILayer::AddMarquee() {
    Node* scene = SceneFile::createNode("kuangNode.csb");
    scene->setPositionY(m_pTipsNode->getPositionY() + 60);
    addChild(scene, -1);
    Node* panel = scene->find("Panel_1");
    m_pTips = TipStrip::Add(this, panel, MarqueeTips(panel), 4.1f);
    m_pMarqueeAmount = scene->find<ui::TextWidget>("tips_4_1_0");
    m_pMarqueeBg = scene->find("pmd");
    m_pEffectNode = Node::create();
    m_pEffectNode->setPosition(scene->getPosition() + Vec2(0, 246));
    addChild(m_pEffectNode.get());
    m_pIdle = AddSkeleton(m_pEffectNode.get(), kMarqueeSkeleton, {.loop = "shanshuo_idle_u"});
    SetBetNum(0, 0, 0);
}

// The last win stays for a moment.
void LuckyNeko_BottomUILayer::ShowNewSpin() {
    if (KeepsWin() || LuckyNeko_GameLogic::m_gameInfo.llTotalWin < 1)
        return Slot_BaseBottomUILayer::ShowNewSpin();
    scheduleOnce(&LuckyNeko_BottomUILayer::DelaytimeVisisable, 0.5f);
}

void LuckyNeko_BottomUILayer::DelaytimeVisisable(float) { showSpinTips(kLuckTip); }

// --- the win on the marquee

void LuckyNeko_BottomUILayer::ShowMarqueeAmount(int64_t amount, bool visible) {
    m_pTips->ShowTips(amount < 1);
    if (!m_pMarqueeAmount) return;
    m_pMarqueeAmount->setString(BaseGlobal::GetMonyString(amount, kGrouped));
    m_pMarqueeAmount->setVisible(visible);
}

void LuckyNeko_BottomUILayer::SetWinMoneyKuang(int64_t amount) {
    if (amount < 1) return;
    RemoveWinAnimations();
    ShowMarqueeAmount(amount, true);
}

// They show the amount of the last win.
void LuckyNeko_BottomUILayer::RemoveWinAnimations() {
    if (m_pWinAnimations) std::exchange(m_pWinAnimations, nullptr)->removeFromParent();
}

float LuckyNeko_BottomUILayer::SetBetNum(int multiple, int64_t amount, int level) {
    const bool isNewLevel = std::exchange(m_iMarqueeLevel, level) != level;
    if (isNewLevel && m_pMarqueeBg) ChangeSlotPicture(m_pMarqueeBg.get(), MarqueeBackground(level));
    RemoveWinAnimations();
    ShowMarqueeAmount(amount, amount > 0 && multiple > 0);
    m_pEffectNode->setVisible(amount > 0);
    if (amount < 1) return 0;
    m_pIdle->setVisible(false);
    AddWinAnimations(multiple, amount, isNewLevel);
    const float seconds = multiple > 0 ? 0.67f : 0.5f;
    scheduleOnce(&LuckyNeko_BottomUILayer::EffectSuccess, seconds);
    return seconds;
}

void LuckyNeko_BottomUILayer::AddWinAnimations(int multiple, int64_t amount, bool isNewLevel) {
    Node* node = Node::create();
    m_pWinAnimations = node;
    m_pEffectNode->addChild(node);
    const auto addLayer = [&](const std::string& ending) {
        return AddSkeleton(
            node, kMarqueeSkeleton,
            {(isNewLevel ? "bianse" : "yfk_fanbei2") + ending, multiple > 0 ? "shanshuo_idle" + ending : ""});
    };
    ExSkeletonAnimation* back = addLayer("_d");
    addLayer("_u");
    if (isNewLevel) AttachToSlot(back, "yfk_kuang", CreateSlotPicture(MarqueeBackground(m_iMarqueeLevel)));
    Label* text = Label::createWithTTF(BaseGlobal::GetMonyString(amount, kGrouped), "KanitMedium.ttf", 26);
    text->setTextColor({160, 34, 34, 255});
    text->enableOutline({254, 227, 189, 255}, 2);
    AttachToSlot(back, "yfk_zi", text);
    if (multiple < 1) return;
    Label* factor =
        Label::createWithBMFont("Luckyneko_js_font.fnt", BaseGlobal::GetMonyString(multiple, kDigits));
    factor->setScale(0.5f);
    AttachToSlot(AddSkeleton(node, kMarqueeSkeleton, {"yfk_fanbei_d"}), "yfk_fanbei", factor);
    AddSkeleton(node, kMarqueeSkeleton, {"yfk_fanbei_u"});
}

void LuckyNeko_BottomUILayer::EffectSuccess(float) {
    m_pIdle->setVisible(true);
    if (m_pMarqueeAmount) m_pMarqueeAmount->setVisible(true);
}

}  // namespace SLOTCOMMON_NS
