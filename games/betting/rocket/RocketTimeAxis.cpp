/*
 * Places twelve marks by one rule, PlaceOf: the zero mark is the anchor, and the seconds so far
 * span the way from it to kNowX. PlanSteps splits the way to the new places into steps, Step walks
 * them, and JumpTo lays all marks out at once. The gap only widens until ResetTimeNode.
 */
#include "games/betting/rocket/RocketTimeAxis.h"

namespace ns_brrocket {

namespace {

constexpr float kNowX = 398;
constexpr float kFirstSpacing = 500;
// The gap widens when this mark passes the present moment; at the first gap an earlier one does.
constexpr size_t kLastMarkInSight = 8, kLastMarkAtFirst = 4;

}  // namespace

RocketTimeAxis::RocketTimeAxis() {
    constexpr int kMarks = 12;
    for (int i = 0; i < kMarks; ++i) {
        Node* tick = PutAt(this, Node::create(), {0, -177});
        AddFrame(tick, "rocket_zb.png");
        m_vcMarks.push_back({tick, AddDigits(tick, "rocket_zb_num.fnt", "", {0, 12})});
    }
    ResetTimeNode();
}

void RocketTimeAxis::ResetTimeNode() {
    m_uGapIndex = m_iSteps = 0;
    // LayOut measures from the zero mark, so that one is placed first.
    m_vcMarks.front().tick->setPositionX(0);
    LayOut(0);
    ShowMarks(true);
}

void RocketTimeAxis::ShowMarks(bool show) {
    for (const Mark& mark : m_vcMarks) mark.tick->setVisible(show);
}

bool RocketTimeAxis::WidenGap() {
    if (m_uGapIndex + 1 == std::size(M_TIMEGAP)) return false;
    ++m_uGapIndex;
    return true;
}

float RocketTimeAxis::PlaceOf(size_t mark, float now) const {
    const float zero = m_vcMarks.front().tick->getPositionX();
    // With the zero at -236, a gap of 2 and 10 seconds gone, a second takes 63.4, and mark 5, the
    // one for 10s, stands at 398.
    const float perSecond = now > 0 ? (kNowX - zero) / now : kFirstSpacing;
    return zero + static_cast<float>(mark * Gap()) * perSecond;
}

void RocketTimeAxis::LayOut(float now) {
    for (size_t i = 0; i < m_vcMarks.size(); ++i) {
        m_vcMarks[i].tick->setPositionX(PlaceOf(i, now));
        m_vcMarks[i].label->setString(FormatText("%ds", i * Gap()));
    }
}

void RocketTimeAxis::JumpTo(float now) {
    const auto secondsInSight = [this] { return Gap() == 1 ? kLastMarkAtFirst : kLastMarkInSight * Gap(); };
    // After 30 seconds, 4 and 16 seconds in sight are too few but 80 are enough, so the gap
    // becomes 10. At the widest gap WidenGap ends the loop.
    while (now > static_cast<float>(secondsInSight()) && WidenGap()) {
    }
    m_vcMarks.front().tick->setPositionX(kChartOrigin.x);
    LayOut(now);
    ShowMarks(true);
}

void RocketTimeAxis::PlanSteps(float now, int steps) {
    m_iSteps += steps;
    // The way left is divided by `steps`, so it must be above zero.
    for (size_t i = 0; i < m_vcMarks.size(); ++i)
        m_vcMarks[i].step = (PlaceOf(i, now) - m_vcMarks[i].tick->getPositionX()) / static_cast<float>(steps);
}

// At first all of them slide until the zero is at the origin.
void RocketTimeAxis::Step(float now) {
    if (!TakeStep(m_iSteps)) return;
    const auto move = [](const Mark& mark, float by) {
        mark.tick->setPositionX(mark.tick->getPositionX() + by);
    };
    if (m_vcMarks.front().tick->getPositionX() > kChartOrigin.x) {
        for (const Mark& mark : m_vcMarks) move(mark, -5.3f);
        return;
    }
    // It's only hidden and keeps its place, because PlaceOf still measures from it.
    m_vcMarks.front().tick->setVisible(false);
    for (size_t i = 1; i < m_vcMarks.size(); ++i) {
        const bool isLastInSight = i == kLastMarkInSight || (i == kLastMarkAtFirst && Gap() == 1);
        if (isLastInSight && m_vcMarks[i].tick->getPositionX() < kNowX) {
            WidenGap();
            LayOut(now);
        } else {
            // A step to the right counts as zero, so the mark waits instead of going back.
            move(m_vcMarks[i], std::min(m_vcMarks[i].step, 0.0f));
        }
    }
}

}  // namespace ns_brrocket
