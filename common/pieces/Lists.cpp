/*
 * Fills a row when its delay is over or when it comes into sight of its scroll view, whichever is
 * first. Both ways end in BuildOnce, where m_bIsBuilt lets Build run a single time.
 */
#include "common/pieces/Lists.h"

#include <cmath>

namespace {

constexpr const char* kLookTimer = "look whether the row is in sight";

Rect BoxOf(const Node& node) {
    return transformRect({{}, node.getContentSize()}, node.getNodeToWorldTransform());
}

}  // namespace

void DelayedRow::onEnter() {
    constexpr float kAtOnce = 0.001f, kBetweenLooks = 0.25f;
    Widget::onEnter();
    if (m_fDelay < kAtOnce) return BuildOnce();
    RunLater(this, m_fDelay, [this] { BuildOnce(); });
    // With a delay of 0.6 the first look comes after 0.1 seconds, the rest of 0.6 by 0.25.
    const auto look = [this](float) {
        if (IsInSight()) BuildOnce();
    };
    // Hundreds of rows don't all look in the same frame.
    schedule(look, kLookTimer, kBetweenLooks, kRepeatForever, std::fmod(m_fDelay, kBetweenLooks));
}

void DelayedRow::BuildOnce() {
    // Even for a row already built, because entering the stage again starts the looks again.
    unschedule(kLookTimer);
    if (!std::exchange(m_bIsBuilt, true)) Build();
}

bool DelayedRow::IsInSight() const {
    const ui::Widget* view = getOuterWidget();
    while (view && !dynamic_cast<const ui::ScrollView*>(view)) view = view->getOuterWidget();
    // Compared in world coordinates, as the two have different parents. Outside a scroll view a
    // row is never in sight and waits out its delay.
    return view && BoxOf(*view).intersectsRect(BoxOf(*this));
}
