/*
 * Draws a meter whose filled bar, clipped effect and top icon all follow one number. onEnter
 * builds the parts, and CallBackUpdateProgress then sets them, so it must not be called before
 * onEnter has run. A tap on the meter opens a tip that hides itself after a few seconds. The
 * scheduled update closes that tip sooner, as soon as the screen is no longer waiting for a spin.
 */
#include "slots/themes/vegas/Vegas_ProgressBarUILayer.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"

namespace SLOTCOMMON_NS {

// Size of the clipped effect's area. Its clip node stands at {498, -57.33}, so the middle of the
// area is at 498 + 25 = 523 and -57.33 + 115 = 57.67, just where the bar is.
constexpr Size kMeterFilling{50, 230};

Vegas_ProgressBarUILayer::Vegas_ProgressBarUILayer(Slot_BaseMainUILayer* screen)
    : m_pMainUILayer(screen), m_iProgressMax(Vegas_GameLogic::m_baseInfo.iProgressMax) {}

void Vegas_ProgressBarUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("Vegas_frame_ui.plist");
    AddMeter();
    AddTips();
    scheduleUpdate();
}

void Vegas_ProgressBarUILayer::AddMeter() {
    AddSlotPicture(this, "vegas_frame_xgjdtbg.png", {523, 63});
    PutAt(this, CreateSlotPicture("vegas_frame_xgtopbg.png"), {523.44f, 181.12f}, 1);
    m_pProgress =
        PutAt(this, ProgressTimer::create(CreateSlotPicture("vegas_frame_xgjdt.png")), {523, 57.67f}, 2);
    m_pProgress->setName("meter");
    m_pProgress->setType(ProgressTimer::Type::Bar);
    // With the midpoint at the bottom and a change rate of {0, 1}, the bar keeps its full width
    // and grows upwards.
    m_pProgress->setMidpoint({0.5f, 0});
    m_pProgress->setBarChangeRate({0, 1});
    m_pClipNode = PutAt(this, ClippingRectangleNode::create(), {498, -57.33f}, 3);
    AddSkeleton(m_pClipNode.get(), Vegas::kMeterEffects, {.loop = 0},
                {kMeterFilling.width / 2, kMeterFilling.height / 2}, 1);
    PutAt(this, CreateSlotPicture("vegas_frame_xgkuang.png"), {523, 62.12f}, 3);
    m_pIdleIcon = PutAt(this, CreateSlotPicture("vegas_frame_xgicon.png"), Vegas::kMeterTop, 3);
    m_pGlowAni = AddSkeleton(this, Vegas::kMeterEffects, {}, Vegas::kMeterTop, 4);
    m_pGlowAni->setScale(1.1f);
}

void Vegas_ProgressBarUILayer::AddTips() {
    constexpr int kTipText = 6;
    auto* button = PutAt(this, ui::Button::create(), {523, 100});
    button->setName("BtnMeter");
    button->setScale9Enabled(true);
    button->setContentSize({68, 308});
    button->addClickEventListener([this](Ref*) { OnClickBtn(); });

    m_pTips = AddSlotStretched(this, "vegas_frame_xgtips.png", {470, 240}, {248, 130}, {34, 120, 1, 1}, 10);
    m_pTips->setName("MeterTips");
    m_pTips->setVisible(false);
    Label* text = Label::createWithTTF(Slot_BaseText::g_szGameText[kTipText], Vegas::kTextFont, 22, {360, 0},
                                       TextHAlignment::Center);
    PutAt(m_pTips.get(), text, {235, 120})->setSkewX(10);
}

void Vegas_ProgressBarUILayer::CallBackUpdateProgress(int value) {
    // A maximum of 0 or less gives an empty meter instead of a division by zero, and negative
    // values count as empty. 30 of 120 gives 0.25: the bar at 25 percent and a clip region 57.5
    // high.
    const float part = m_iProgressMax > 0 ? std::max(static_cast<float>(value) / m_iProgressMax, 0.0f) : 0;
    m_pProgress->setPercentage(100 * part);
    m_pClipNode->setClippingRegion({0, 0, kMeterFilling.width, kMeterFilling.height * part});
    m_pIdleIcon->setVisible(value == 0);
    m_pGlowAni->setVisible(value != 0);
    if (value != 0) PlayMotion(m_pGlowAni.get(), {"shoujigxbox_guangxiao"});
}

bool Vegas_ProgressBarUILayer::IsIdle() const {
    // The screen is held weakly, so it's checked first; without it the meter counts as not idle.
    return m_pMainUILayer && m_pMainUILayer->GetMainUiType() == Slot_BaseMainUILayer::kSpinIdle;
}

void Vegas_ProgressBarUILayer::OnClickBtn() {
    constexpr float kSeconds = 5;
    m_pTips->setVisible(IsIdle());
    // Drops the Hide still waiting from an earlier tap. Otherwise a second tap after 4 seconds
    // would lose its tip 1 second later.
    m_pTips->stopAllActions();
    m_pTips->runAction(Sequence::create(DelayTime::create(kSeconds), Hide::create()));
}

void Vegas_ProgressBarUILayer::update(float) {
    // Runs each frame, so a tip that is open when a spin starts doesn't stay over it.
    if (!IsIdle()) m_pTips->setVisible(false);
}

}  // namespace SLOTCOMMON_NS
