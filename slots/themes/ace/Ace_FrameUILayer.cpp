#include "slots/themes/ace/Ace_FrameUILayer.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

// In place of the plain grid.
void Ace_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    const std::string skeleton = m_ace.Art("slot_xjsk_Eff_%s");
    const Vec2 place = Vec2(0, -516.38f) + Ace::StripShift();
    m_pFrameAniDown = AddSkeleton(this, skeleton, {.loop = "level_loop"}, place);
    m_pFrameBg = Sprite::create();
    SetFrameLevel(0);
    AttachToSlot(m_pFrameAniDown.get(), "frame", m_pFrameBg.get());
    m_pWinLabel = Label::createWithBMFont(m_ace.Art("VK_slot_%s_js_num.fnt"), "5");
    m_pWinLabel->setName("step win");
    m_pWinLabel->setScale(0.7f);
    m_pWinLabel->setVisible(false);
    AttachToSlot(m_pFrameAniDown.get(), "num", m_pWinLabel.get());
    AddTips();
    m_pFrameAniUp = AddSkeleton(this, skeleton, {}, place);
}

// --- tips

void Ace_FrameUILayer::AddTips() {
    Node* window = ClippingRectangleNode::create({-290, -40, 580, 150});
    window->setPosition(Vec2(0, -523) + Ace::StripShift());
    addChild(window);
    std::vector<TipStrip::Tip> tips;
    for (const Ace_Style::TipWay& way : m_ace.strip.tips) {
        const int number = static_cast<int>(tips.size()) + 1;
        Node* tip = AddSlotPicture(window, FormatText("%swz%d.png", m_ace.strip.pictures, number));
        tip->setName(FormatText("tip%d", number));
        tip->setVisible(tips.empty());
        const float from = ScreenState::Player().m_iLanguageType == 1 ? way.fromInLanguage1 : way.from;
        tips.push_back({tip, TipStrip::Scroll{from, Vec2(-from, 0), way.seconds, m_ace.strip.tipRest}});
    }
    m_pTips = make<TipStrip>(window, std::move(tips));
    addChild(m_pTips.get());
}

void Ace_FrameUILayer::beginTipsWord() { m_pTips->GoOn(5.1f); }

void Ace_FrameUILayer::SetTipsWordAppear() {
    const bool showsWin = m_pWinLabel->isVisible();
    if (showsWin || m_ace.strip.spinBringsNextTip) beginTipsWord();
    if (!showsWin) return;
    m_pTips->ShowTips(true);
    m_pWinLabel->setVisible(false);
    m_count = {};
    m_llShowMoney = 0;
    SetFrameLevel(0);
}

void Ace_FrameUILayer::HideTips() {
    m_pTips->Halt();
    m_pTips->ShowTips(false);
    m_pWinLabel->setVisible(true);
}

// --- the win

void Ace_FrameUILayer::SetWinMoney(int64_t amount) {
    HideTips();
    m_count = {};
    PlayOnBoth("score", "loop");
    if (amount != 0) {
        PlayOnBoth("feedback");
        m_ace.Play("multiply");
    }
    ShowAmount(amount);
}

void Ace_FrameUILayer::AddWinMoney(int64_t amount) {
    HideTips();
    m_count = {m_llShowMoney, AddAmount(m_llShowMoney, amount), 1};
    scheduleUpdate();
}

void Ace_FrameUILayer::update(float seconds) {
    if (!m_count.IsRunning()) return unscheduleUpdate();
    m_count.Step(seconds);
    ShowAmount(m_count.Shown());
}

void Ace_FrameUILayer::ShowAmount(int64_t amount) {
    m_llShowMoney = amount;
    m_pWinLabel->setString(BaseGlobal::GetMonyString(amount, kGrouped));
    changeFrame();
}

// By one level at a time.
void Ace_FrameUILayer::changeFrame() {
    const int factors[] = {m_ace.baseInfo.frameLevel2Factor, m_ace.baseInfo.frameLevel3Factor};
    if (m_iFrameLevel >= std::ssize(factors)) return;
    const int64_t price = ScreenState::Logic()->getTotalPlayMoney();
    if (m_llShowMoney <= SlotProduct<int64_t>(price, factors[m_iFrameLevel])) return;
    SetFrameLevel(m_iFrameLevel + 1);
    PlayOnBoth(FormatText("level%d", m_iFrameLevel + 1));
}

void Ace_FrameUILayer::SetFrameLevel(int level) {
    m_iFrameLevel = level;
    ChangeSlotPicture(m_pFrameBg.get(), FormatText("%s%d.png", m_ace.strip.pictures, level + 1));
}

void Ace_FrameUILayer::PlayOnBoth(const std::string& animation, const Clip& then) {
    PlayMotion(m_pFrameAniDown.get(), {animation + "_d", then});
    PlayMotion(m_pFrameAniUp.get(), {animation + "_u"});
}

}  // namespace SLOTCOMMON_NS
