// An amount as a row of digits with leading zeros, which roll when they change.
#pragma once

#include <array>
#include <deque>
#include <string>

#include "framework/framework.h"

namespace ns_qiuqiu_qv_game {

// Of a larger amount it shows the last digits. Its anchor is its middle.
class QiuQiu_PotMoney : public Node {
public:
    enum Sign { kNoSign, kMinusOnly, kBothSigns };

    // Thousands stand apart.
    QiuQiu_PotMoney(std::string font, int digits, int digitWidth, Sign sign);
    static QiuQiu_PotMoney* create(const std::string& font, int digits, int digitWidth, Sign sign = kNoSign) {
        return make<QiuQiu_PotMoney>(font, digits, digitWidth, sign);
    }

    // Ends a count.
    void ShowMoney(int64_t amount, bool rolls, float seconds = 0.3f);
    // Counts there in at most so many steps; above 0, `longestStep` limits their seconds.
    void ShowMoneyScrolling(int64_t amount, int steps, float seconds, float longestStep = 0);
    // What it shows now.
    std::string GetText() const;

    // Points in front of the digit of that power of ten.
    void SetSubWordSpace(int power, int space);
    void RemoveSubWordSpace(int power) { SetSubWordSpace(power, 0); }
    void RemoveAllSubWordSpace();

private:
    static constexpr int kMostDigits = 19;

    // Slot 0 is the sign; empty where there is nothing to show.
    std::string TextOfSlot(int slot, int64_t amount) const;
    Label* AddLabel(const std::string& text);
    void _ShowMoney(int64_t amount, bool rolls, float seconds);
    void Roll(int slot, const std::string& text, float seconds);
    void ResetAllNumPostion();
    void CallFuncShowMoneyEnd(float);

    const std::string m_strFontFile;
    const int m_iNumCount, m_iNumWidth;
    const Sign m_iSignType;
    std::array<RefPtr<Label>, kMostDigits + 1> m_pNumLabel;
    std::array<int, kMostDigits + 1> m_iWordSpace{};
    RefPtr<ClippingRectangleNode> m_pClipNode;
    float m_fNumHeight = 0;
    int64_t m_llShowMoney = 0;
    std::deque<int64_t> m_vcScrollMoney;  // still to be shown
};

}  // namespace ns_qiuqiu_qv_game
