#include "games/qiuqiu/QiuQiu_PotMoney.h"

#include <algorithm>
#include <cmath>

#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

QiuQiu_PotMoney::QiuQiu_PotMoney(std::string font, int digits, int digitWidth, Sign sign)
    : m_strFontFile(std::move(font)),
      m_iNumCount(std::clamp(digits, 1, kMostDigits)),
      m_iNumWidth(digitWidth),
      m_iSignType(sign),
      m_pClipNode(ClippingRectangleNode::create()) {
    setAnchorPoint({0.5f, 0.5f});
    addChild(m_pClipNode);
    for (int slot = sign == kNoSign ? 1 : 0; slot <= m_iNumCount; ++slot)
        m_pNumLabel[slot] = AddLabel(TextOfSlot(slot, 0));
    m_fNumHeight = m_pNumLabel[1]->getLineHeight();
    for (const int power : {11, 8, 5, 2}) SetSubWordSpace(power, 8);
    ResetAllNumPostion();
}

Label* QiuQiu_PotMoney::AddLabel(const std::string& text) {
    return AddDigits(m_pClipNode, m_strFontFile, text, {});
}

std::string QiuQiu_PotMoney::TextOfSlot(int slot, int64_t amount) const {
    if (slot == 0) return amount < 0 ? "-" : m_iSignType == kBothSigns ? "+" : "";
    for (int power = m_iNumCount - slot; power > 0; --power) amount /= 10;
    return std::to_string(std::abs(amount % 10));
}

std::string QiuQiu_PotMoney::GetText() const {
    std::string text;
    for (const Label* label : m_pNumLabel) text += label ? label->getString() : "";
    return text;
}

void QiuQiu_PotMoney::SetSubWordSpace(int power, int space) {
    if (power < 0 || power >= m_iNumCount) return;
    m_iWordSpace[m_iNumCount - power] = space;
    ResetAllNumPostion();
}

void QiuQiu_PotMoney::RemoveAllSubWordSpace() {
    m_iWordSpace = {};
    ResetAllNumPostion();
}

void QiuQiu_PotMoney::ResetAllNumPostion() {
    const auto width = static_cast<float>(m_iNumWidth);
    float x = 0;
    for (int slot = 0; slot <= m_iNumCount; ++slot) {
        Label* label = m_pNumLabel[slot];
        if (!label) continue;
        x += static_cast<float>(m_iWordSpace[slot]) + width;
        label->stopAllActions();
        label->setOpacity(255);
        label->setPosition(x - width / 2, m_fNumHeight / 2);
    }
    setContentSize({x, m_fNumHeight});
    m_pClipNode->setClippingRegion({{}, getContentSize()});
}

void QiuQiu_PotMoney::ShowMoney(int64_t amount, bool rolls, float seconds) {
    m_vcScrollMoney.clear();
    unschedule(&QiuQiu_PotMoney::CallFuncShowMoneyEnd);
    _ShowMoney(amount, rolls, seconds);
}

void QiuQiu_PotMoney::_ShowMoney(int64_t amount, bool rolls, float seconds) {
    m_llShowMoney = amount;
    ResetAllNumPostion();
    for (int slot = 0; slot <= m_iNumCount; ++slot) {
        const std::string text = TextOfSlot(slot, amount);
        if (!m_pNumLabel[slot] || m_pNumLabel[slot]->getString() == text) continue;
        rolls&& seconds >= 0 && isRunning() ? Roll(slot, text, seconds) : m_pNumLabel[slot]->setString(text);
    }
}

void QiuQiu_PotMoney::Roll(int slot, const std::string& text, float seconds) {
    const Vec2 up{0, m_fNumHeight};
    Label* old = m_pNumLabel[slot];
    old->runAction(Sequence::create(Spawn::create(MoveBy::create(seconds, up), FadeOut::create(seconds)),
                                    RemoveSelf::create()));
    Label* next = AddLabel(text);
    next->setPosition(old->getPosition() - up);
    next->setOpacity(0);
    next->runAction(Spawn::create(MoveBy::create(seconds, up), FadeIn::create(seconds)));
    m_pNumLabel[slot] = next;
}

void QiuQiu_PotMoney::ShowMoneyScrolling(int64_t amount, int steps, float seconds, float longestStep) {
    constexpr double kSteepRatio = 501;
    const int64_t old = m_llShowMoney;
    const auto way = static_cast<double>(Minus(amount, old));
    steps = static_cast<int>(std::max(std::min<double>(std::abs(way), steps), 1.0));
    if (steps > 1 && seconds <= 0) return ShowMoney(amount, false);

    // Between very unequal amounts it's slow at the small end.
    const double from = std::abs(static_cast<double>(old)), to = std::abs(static_cast<double>(amount));
    const bool isSteep = amount != 0 && std::max(from, to) >= kSteepRatio * std::max(std::min(from, to), 1.0);
    m_vcScrollMoney.clear();
    for (int step = 1; step < steps; ++step) {
        const double part = static_cast<double>(step) / steps;
        const double gone =
            !isSteep ? way * step / steps : way * (way > 0 ? std::pow(part, 3) : 1 - std::pow(1 - part, 3));
        m_vcScrollMoney.push_back(old + static_cast<int64_t>(gone));
    }
    m_vcScrollMoney.push_back(amount);
    const float interval = seconds / static_cast<float>(steps);
    schedule(&QiuQiu_PotMoney::CallFuncShowMoneyEnd,
             longestStep > 0 ? std::min(interval, longestStep) : interval);
}

void QiuQiu_PotMoney::CallFuncShowMoneyEnd(float) {
    _ShowMoney(m_vcScrollMoney.front(), false, 0);
    m_vcScrollMoney.pop_front();
    if (m_vcScrollMoney.empty()) unschedule(&QiuQiu_PotMoney::CallFuncShowMoneyEnd);
}

}  // namespace ns_qiuqiu_qv_game
