#include "slots/themes/ace/Ace_MultipleFrame.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kSlotRests = "num_idle", *kSlotIsLit = "num_idle_G";

Ace_MultipleFrame::Ace_MultipleFrame(const Ace_Style& style)
    : m_ace(style), m_strSkeleton(style.Art("slot_multiple_Eff_%s")) {
    m_pMulFrame = AddSkeleton(this, m_strSkeleton, {});
    for (const Ace_Style::Step& step : style.steps) {
        ExSkeletonAnimation* skeleton = AddSkeleton(m_pMulFrame.get(), m_strSkeleton, {}, {step.x, 0});
        Label* label = Label::createWithBMFont(style.Art("slot_%s_vk_bc2_num.fnt"), "");
        Label* litLabel = Label::createWithBMFont(style.Art("slot_%s_vk_bc_num.fnt"), "");
        label->setName(FormatText("multiple%d", m_slots.size()));
        AttachToSlot(skeleton, "num", label);
        AttachToSlot(skeleton, "num_G", litLabel);
        m_slots.push_back({skeleton, label, litLabel});
    }
    continueFreeChangeMulFrame(false, 0);
}

void Ace_MultipleFrame::Light(int step) {
    for (int index = 0; index < std::ssize(m_slots); ++index) {
        const bool isLit = step != kNoStep && index == m_ace.IndexOfStep(step);
        PlayMotion(m_slots[index].skeleton.get(), {.loop = isLit ? kSlotIsLit : kSlotRests});
    }
}

void Ace_MultipleFrame::RiseTo(int step) {
    Light(step);
    Flash(m_ace.IndexOfStep(step), {"num_change_d", kSlotIsLit});
}

void Ace_MultipleFrame::Flash(int index, const Motion& motion) {
    ExSkeletonAnimation* slot = m_slots[index].skeleton.get();
    PlayMotion(slot, motion);
    RemoveAfter(AddSkeleton(slot, m_strSkeleton, {"num_change_u"}), 1);
}

void Ace_MultipleFrame::Write(int index, bool isFree) {
    const std::string text = FormatText("x%d", m_ace.Multiple(index, isFree));
    m_slots[index].label->setString(text);
    m_slots[index].litLabel->setString(text);
}

void Ace_MultipleFrame::continueFreeChangeMulFrame(bool isFree, int step) {
    PlayMotion(m_pMulFrame.get(), {.loop = isFree ? "frame_free" : "frame_base"});
    Light(step);
    for (int index = 0; index < std::ssize(m_slots); ++index) Write(index, isFree);
}

// One more event lights the first slot.
void Ace_MultipleFrame::changeMulFrameEff() {
    SkeletonStages stages;
    const auto add = [&](std::function<void()> step) {
        stages.push_back({FormatText("num%d", stages.size() + 1), std::move(step)});
    };
    for (int index = 0; index < std::ssize(m_slots); ++index) {
        add([this, index] {
            m_ace.Play("symbol_mul.mp3");
            Write(index, true);
            Flash(index, {"appear_num_d", kSlotRests});
        });
    }
    add([this] { Flash(0, {"appear_num_d", kSlotIsLit}); });
    RunStages(m_pMulFrame.get(), {"frame_BtoF", "frame_free"}, std::move(stages));
}

ExSkeletonAnimation* Ace_MultipleFrame::AddFlyingCopy(Node* parent, int step, Node* number) const {
    const Vec2 place = getPosition() + Vec2(m_ace.steps[m_ace.IndexOfStep(step)].x, 0);
    ExSkeletonAnimation* copy = AddSkeleton(parent, m_strSkeleton, {}, place);
    AttachToSlot(copy, "num_G", number);
    PlayMotion(copy, {"num_fly"});
    copy->setName("flying multiple");
    return copy;
}

}  // namespace SLOTCOMMON_NS
