// A row of a list that fills itself a moment later, so that a long list holds up no frame.
#pragma once

#include <utility>

#include "framework/RunLater.h"
#include "framework/framework.h"

class DelayedRow : public ui::Widget {
public:
    // Seconds on stage before it's built; with none it's built as it enters. To be set before that.
    void SetDelay(float seconds) { m_fDelay = seconds; }
    // The usual one for the row of that index: the first ones, which fill the screen, come at once.
    static float DelayOf(int index, int atOnce = 6, float step = 0.03f) {
        return index < atOnce ? 0 : step * index;
    }

    void onEnter() override {
        constexpr float kAtOnce = 0.001f;
        Widget::onEnter();
        if (m_fDelay < kAtOnce) return BuildOnce();
        RunLater(this, m_fDelay, [this] { BuildOnce(); });
    }

protected:
    // Adds what the row shows. Called once.
    virtual void Build() = 0;
    // True from the beginning of `Build` on.
    bool IsBuilt() const { return m_bIsBuilt; }
    // For a row that can't wait any longer.
    void BuildOnce() {
        if (!std::exchange(m_bIsBuilt, true)) Build();
    }

private:
    float m_fDelay = 0;
    bool m_bIsBuilt = false;
};
