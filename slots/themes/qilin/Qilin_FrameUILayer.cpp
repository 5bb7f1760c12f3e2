#include "slots/themes/qilin/Qilin_FrameUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kWheelSkeleton = "eff_spine_QL_fgUI";
constexpr const char *kComingFont = "Slot_qilin_fg_num.fnt", *kPastFont = "Slot_qilin_fg2_num.fnt";
constexpr float kRestScale = 0.46f, kTurnSeconds = 0.3f;
constexpr uint8_t kRestOpacity = 100;

// From the top of the arc. Each leads from a resting place to the next one, and the last one away.
struct ArcPath {
    Vec2 start, control1, control2, end;
};
constexpr ArcPath kArc[] = {
    {{285, 194}, {324, 206}, {363, 188}, {390, 156}},   {{390, 156}, {415, 144}, {426, 126}, {430, 100}},
    {{430, 100}, {445, 78}, {455, 44}, {450, 20}},      {{450, 20}, {455, -13}, {446, -41}, {430, -60}},
    {{430, -60}, {425, -86}, {409, -101}, {390, -110}}, {{390, -110}, {351, -144}, {314, -158}, {285, -154}}};
constexpr int kIntoMiddle = 2, kOutOfMiddle = 3, kOffTheArc = 5;
constexpr int kMostPast = kOffTheArc - kOutOfMiddle;

std::string Times(int64_t multiple) { return FormatText("x%d", multiple); }

void PutOnArc(Label* label, int path, bool isLarge) {
    label->stopAllActions();
    label->setBMFontFilePath(path > kOutOfMiddle ? kPastFont : kComingFont);
    label->setPosition(kArc[path].start);
    label->setScale(isLarge ? 1 : kRestScale);
    label->setOpacity(isLarge ? 255 : kRestOpacity);
}

ActionInterval* Along(int path, float scale, uint8_t opacity) {
    const ArcPath& way = kArc[path];
    return Spawn::create(BezierTo::create(kTurnSeconds, {way.control1, way.control2, way.end}),
                         ScaleTo::create(kTurnSeconds, scale), FadeTo::create(kTurnSeconds, opacity));
}

}  // namespace

// In place of the plain grid.
void Qilin_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pWheel = Node::create();
    m_pWheel->setVisible(false);
    addChild(m_pWheel.get());
    m_pWheelAni = AddSkeleton(m_pWheel.get(), kWheelSkeleton, {}, {418, 20});
    m_pBackground = AddSlotPicture(this, "QL_beasgame_qpbg.png");
    for (auto& label : m_pLabel) {
        label = Label::createWithBMFont(kComingFont, "");
        m_pWheel->addChild(label.get(), 0, "multiple");
    }
}

void Qilin_FrameUILayer::SetFrameByGameType(bool isFreeGame) {
    m_pWheel->setVisible(isFreeGame);
    ChangeSlotPicture(m_pBackground.get(), isFreeGame ? "QL_freegame_qpbg.png" : "QL_beasgame_qpbg.png");
}

Label* Qilin_FrameUILayer::LabelAt(int ahead) const {
    return m_pLabel[(m_iLabelIndex + ahead + kLabels) % kLabels].get();
}

// Those for which the arc has no room wait at its top.
void Qilin_FrameUILayer::InitMultiple(int step, int current, bool isResumed) {
    m_iStep = step;
    m_iMultiple = isResumed ? current : 1;
    const int64_t turns = step == 0 ? 0 : (m_iMultiple - 1) / step;
    m_iLabelIndex = m_iPast = m_iMultiple == 1 ? 0 : turns < kMostPast ? 1 : kMostPast;
    m_pWheel->stopAllActions();
    m_pWheel->setPosition({});
    for (int ahead = -m_iPast; ahead < kLabels - m_iPast; ++ahead) {
        PutOnArc(LabelAt(ahead), std::max(kOutOfMiddle - ahead, 0), ahead == 0);
        LabelAt(ahead)->setString(Times(m_iMultiple + ahead * m_iStep));
    }
    PlayMotion(m_pWheelAni.get(), {isResumed ? "" : "zp_cx", "zp_loop"});
    if (!isResumed) ComeIn();
}

// The labels pop up from the top to the middle.
void Qilin_FrameUILayer::ComeIn() {
    m_pWheel->setPosition(-160, 0);
    m_pWheel->runAction(MoveTo::create(0.4f, Vec2()));
    for (int ahead = 0; ahead < kLabels; ++ahead) {
        Label* label = LabelAt(ahead);
        const float scale = label->getScale();
        label->runAction(Sequence::create(
            DelayTime::create(0.1f * (kLabels - 1 - ahead)),
            Spawn::create(FadeTo::create(0.2f, label->getOpacity()), ScaleTo::create(0.2f, 1.2f * scale)),
            ScaleTo::create(0.17f, 0.95f * scale), ScaleTo::create(0.13f, scale)));
        label->setScale(0.3f * scale);
        label->setOpacity(0);
    }
}

void Qilin_FrameUILayer::SetMultiple() {
    if (m_iStep + m_iMultiple == 0) return;
    for (int ahead = -m_iPast; ahead <= kOutOfMiddle; ++ahead)
        setZhuanDongAct(LabelAt(ahead), kOutOfMiddle - ahead);
    m_iLabelIndex = (m_iLabelIndex + 1) % kLabels;
    m_iPast = std::min(m_iPast + 1, kMostPast);
    m_iMultiple += m_iStep;
}

void Qilin_FrameUILayer::setZhuanDongAct(Label* label, int path) {
    PutOnArc(label, path, path == kOutOfMiddle);
    if (path == kIntoMiddle) {
        label->runAction(Along(path, 1, 255));
        return FlashMiddle();
    }
    label->runAction(Along(path, kRestScale, kRestOpacity));
    if (path == kOffTheArc) {  // it comes back at the top
        const int64_t next = m_iMultiple + (kLabels - kMostPast) * m_iStep;
        RunLater(label, kTurnSeconds, [label, next] { label->setString(Times(next)); });
    } else if (path == kOutOfMiddle) {  // its copy fades out while it fades in with the other font
        label->setBMFontFilePath(kPastFont);
        label->setOpacity(0);
        Label* copy = Label::createWithBMFont(kComingFont, Times(m_iMultiple));
        copy->setPosition(kArc[path].start);
        m_pWheel->addChild(copy);
        copy->runAction(Sequence::create(Along(path, kRestScale, 0), RemoveSelf::create()));
    }
}

void Qilin_FrameUILayer::FlashMiddle() {
    Slot_BaseSound::PlayEffectSound("qilin_symbol_mul");
    RunLater(this, 0.2f, [this] {
        RemoveAfter(AddSkeleton(m_pWheel.get(), kWheelSkeleton, {"zp_gx"}, {450, 18}), 1.1f);
    });
}

}  // namespace SLOTCOMMON_NS
