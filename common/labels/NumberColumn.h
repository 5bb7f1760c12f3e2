// One wheel of an odometer.
#pragma once

#include "framework/framework.h"

// A strip with the digits 0 to 9 and 0 again that slides down past its window, whichever way it counts. Its
// value counts every turn: it shows the last digit of it.
class NumberColumn : public Node {
public:
    static NumberColumn* create(int cellHeight, float fontSize) {
        return make<NumberColumn>(cellHeight, fontSize);
    }
    NumberColumn(int cellHeight, float fontSize);

    void initOrther(int value, float rollSeconds, const Color3B& color, bool countsUp);
    // Rolls there in the time for a roll, however far it is.
    void setNumber(int value);
    void update(float seconds) override;

private:
    void ShowValue();

    std::vector<RefPtr<Label>> m_digits;  // from below
    RefPtr<Node> m_strip;
    const float m_cellHeight;
    float m_rollSeconds = 1;
    double m_value = 0, m_speed = 0;  // the speed in values a second
    int m_target = 0;
    bool m_countsUp = true;
};
