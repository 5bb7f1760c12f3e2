#include "slots/themes/bandito/Bandito_FrameUILayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kWheelSkeleton = "slot_wheel_Eff_xm";
static constexpr Vec2 kWheelHidden{180, 17}, kWheelOut{382, 17};

// In place of the plain grid.
void Bandito_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pWheel = AddSkeleton(this, kWheelSkeleton, {}, kWheelHidden);
    AttachToSlot(m_pWheel.get(), "wheel", CreateSlotPicture("slot_xm_game_db_4.png"));
    for (int index = 0; index < kLabels; ++index) {
        m_pLabel[index] = Label::createWithBMFont("slot_xm_game_num.fnt", "");
        m_pLabel[index]->setScale(0.6f);
        m_pLabel[index]->setName(FormatText("multiple%d", index));
        AttachToSlot(m_pWheel.get(), FormatText("num%d", index + 1), m_pLabel[index].get());
    }
    ShowFrom(1);
}

void Bandito_FrameUILayer::WriteLabel(int index, int multiple) {
    m_pLabel[index % kLabels]->setString(multiple > 0 ? FormatText("x%d", multiple) : "");
}

void Bandito_FrameUILayer::ShowFrom(int multiple) {
    PlayMotion(m_pWheel.get(), {"idle1"});
    for (int ahead = -1; ahead < kLabels - 1; ++ahead) WriteLabel(kLabels + ahead, multiple + ahead);
}

void Bandito_FrameUILayer::playMultipleEff(Turn turn, int value) {
    constexpr int kHighest = 1'000'000;
    if (turn == kOneStep) return TurnOn();
    if (turn == kBackToOne) return TurnBack();
    m_iPosition = 0;
    curMultiple = std::clamp(value, 1, kHighest);
    ShowFrom(curMultiple);
}

void Bandito_FrameUILayer::TurnOn() {
    Slot_BaseSound::PlayEffectSound("Viruzo_turnnext");
    const int before = std::exchange(m_iPosition, (m_iPosition + 1) % kLabels);
    const std::string turn = FormatText("%dto%d", before + 1, m_iPosition + 1);
    m_pWheel->addAnimation(0, turn, false);
    ++curMultiple;
    WriteLabel(m_iPosition + 1, curMultiple + 1);
    RunLater(this, SecondsOf(m_pWheel.get(), turn), [this] {
        FlashSkeleton(this, "slot_feedback_Eff_xm", "wheel_change", {498, 15});
    });
}

// A second wheel spins in front while the labels change.
void Bandito_FrameUILayer::TurnBack() {
    if (curMultiple == 1) return;
    Slot_BaseSound::PlayEffectSound("Viruzo_turnback");
    m_iPosition = 0;
    curMultiple = 1;
    ExSkeletonAnimation* spinning = AddSkeleton(this, kWheelSkeleton, {}, kWheelOut);
    RunStages(spinning, {"back"}, {{"back", [this] { ShowFrom(1); }}},
              [spinning] { spinning->removeFromParent(); });
}

void Bandito_FrameUILayer::showMultiple(bool out) {
    constexpr int kSlide = 1;
    Action* slide = MoveTo::create(0.4f, out ? kWheelOut : kWheelHidden);
    slide->setTag(kSlide);
    m_pWheel->stopActionByTag(kSlide);
    m_pWheel->runAction(slide);
}

}  // namespace SLOTCOMMON_NS
