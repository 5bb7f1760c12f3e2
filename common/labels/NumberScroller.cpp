/*
 * Builds one column for each digit inside a clipping window and gives each the number without the
 * places to its right. For 345 the columns get 345, 34 and 3, and each shows its last digit.
 */
#include "common/labels/NumberScroller.h"

#include "common/labels/NumberColumn.h"

NumberScroller::NumberScroller(int digits, int columnWidth, int columnHeight, int gap, float fontSize) {
    const int step = columnWidth + gap;
    // No gap follows the last column: three digits of 20 with gaps of 4 need 3 * 24 - 4 = 68.
    auto* window = ClippingRectangleNode::create(
        {0, 0, static_cast<float>(digits * step - gap), static_cast<float>(columnHeight)});
    addPart(window);
    for (int place = digits - 1; place >= 0; --place) {
        m_columns.push_back(NumberColumn::create(columnHeight, fontSize));
        m_columns.back()->setPosition(static_cast<float>(place * step), 0);
        window->addChild(m_columns.back());
    }
}

void NumberScroller::initOrther(int number, float rollSeconds, const Color3B& color, bool countsUp) {
    m_number = number;
    m_countsUp = countsUp;
    for (NumberColumn* column : m_columns) {
        column->initOrther(number, rollSeconds, color, countsUp);
        number /= 10;
    }
}

void NumberScroller::setNumber(int number) {
    // An equal number is ignored too, so a roll under way isn't started afresh.
    if (m_countsUp ? number <= m_number : number >= m_number) return;
    m_number = number;
    for (NumberColumn* column : m_columns) {
        column->setNumber(number);
        number /= 10;
    }
}
