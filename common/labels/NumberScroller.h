// An odometer: a number whose digits roll to their new places.
#pragma once

#include <vector>

#include "framework/framework.h"

class NumberColumn;

// Counts up or down only; numbers that lie the other way are ignored. All digits arrive together.
class NumberScroller : public Node {
public:
    // Sizes and the gap between the digits in points.
    static NumberScroller* create(int digits, int columnWidth, int columnHeight, int gap, float fontSize) {
        return make<NumberScroller>(digits, columnWidth, columnHeight, gap, fontSize);
    }
    NumberScroller(int digits, int columnWidth, int columnHeight, int gap, float fontSize);

    void initOrther(int number, float rollSeconds, const Color3B& color, bool countsUp);
    void setNumber(int number);
    int getNumber() const { return m_number; }

private:
    std::vector<NumberColumn*> m_columns;  // from the right
    int m_number = 0;
    bool m_countsUp = true;
};
