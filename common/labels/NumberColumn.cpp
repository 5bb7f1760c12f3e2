/*
 * Moves a strip of eleven digits behind a window that the owner provides. The value is a fraction
 * while it rolls, and its remainder by 10 decides how far the strip is pushed down.
 */
#include "common/labels/NumberColumn.h"

NumberColumn::NumberColumn(int cellHeight, float fontSize)
    : m_strip(Node::create()), m_cellHeight(static_cast<float>(cellHeight)) {
    addChild(m_strip);
    // The eleventh cell repeats the first, so that the window stays filled while the strip passes
    // from its last digit to its first.
    for (int cell = 0; cell <= 10; ++cell) {
        Label* digit = Label::createWithSystemFont(std::to_string(cell % 10), "Arial", fontSize);
        digit->setAnchorPoint({0, 0});
        digit->setPosition(0, m_cellHeight * static_cast<float>(cell));
        m_strip->addChild(digit);
        m_digits.emplace_back(digit);
    }
    scheduleUpdate();
}

void NumberColumn::initOrther(int value, float rollSeconds, const Color3B& color, bool countsUp) {
    m_rollSeconds = rollSeconds;
    m_countsUp = countsUp;
    for (int cell = 0; cell <= 10; ++cell) {
        m_digits[cell]->setString(std::to_string((countsUp ? cell : 10 - cell) % 10));
        m_digits[cell]->setColor(color);
    }
    m_value = m_target = value;
    ShowValue();
}

void NumberColumn::setNumber(int value) {
    m_target = value;
    m_speed = m_rollSeconds > 0 ? (value - m_value) / m_rollSeconds : 0;
    if (m_speed == 0) m_value = value;
    ShowValue();
}

void NumberColumn::update(float seconds) {
    if (m_value == m_target) return;
    const double step = m_speed * seconds;
    // The last step lands exactly on the target, which lets the comparison above end the roll.
    m_value = std::abs(step) < std::abs(m_target - m_value) ? m_value + step : m_target;
    ShowValue();
}

void NumberColumn::ShowValue() {
    // Counting down, 12 gives -2 and then 8, and cell 8 of the reversed strip shows 10 - 8 = 2.
    const double turned = std::fmod(m_countsUp ? m_value : -m_value, 10);
    m_strip->setPosition(0, -m_cellHeight * static_cast<float>(turned < 0 ? turned + 10 : turned));
}
