#include "games/holdem/chips/BTHem_ChipStack.h"

#include "games/holdem/BTHem_Tool.h"

namespace ns_bouns_them_qv_game {

BTHem_ChipStack::BTHem_ChipStack(Node* parent, int64_t denomination) : m_llDenomination(denomination) {
    parent->setUserObject(this);
    for (int level = 0; level < kHeight && denomination > 0; ++level) {
        const int sideways = level == 0 ? 0 : BTHem_Tool::Random(0, 1);
        const Vec2 skew{static_cast<float>(sideways), 4 * static_cast<float>(level)};
        auto* chip =
            make<BTHem_SingleChip>(denomination, skew, static_cast<float>(BTHem_Tool::Random(0, 10)));
        m_vcChips.push_back(PutAt(parent, chip, {}, level));
    }
    SetPosWithSkew({15, 0});
}

void BTHem_ChipStack::SetChipStackMoney(int64_t amount) {
    if (m_llDenomination > 0) m_llCount = amount / m_llDenomination;
}

void BTHem_ChipStack::SetPosWithSkew(const Vec2& point) {
    for (BTHem_SingleChip* chip : m_vcChips) chip->SetPosWithSkew(point);
}

void BTHem_ChipStack::ResetAllChips() {
    for (BTHem_SingleChip* chip : m_vcChips) chip->ResetSingleChipState();
}

// It grows from the bottom, and shrinks from the top.
void BTHem_ChipStack::ChipStackChangeAni() {
    constexpr float kChipSeconds = 0.03f;
    const bool shrinks = m_llCount < m_llShownCount;
    for (int level = 0; level < std::ssize(m_vcChips); ++level) {
        BTHem_SingleChip* chip = m_vcChips[level];
        const bool belongs = level < m_llCount;
        if (belongs == chip->isVisible()) continue;
        auto* wait =
            DelayTime::create(kChipSeconds * static_cast<float>(shrinks ? m_llShownCount - level : level));
        if (belongs) {
            chip->setOpacity(0);
            chip->setVisible(true);
            chip->runAction(Sequence::create(wait, FadeIn::create(kChipSeconds)));
        } else {
            chip->runAction(Sequence::create(wait, FadeOut::create(kChipSeconds), Hide::create()));
        }
    }
    m_llShownCount = m_llCount;
}

}  // namespace ns_bouns_them_qv_game
