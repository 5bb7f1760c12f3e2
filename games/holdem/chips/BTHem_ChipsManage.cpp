#include "games/holdem/chips/BTHem_ChipsManage.h"

#include "games/holdem/BTHem_TableInfo.h"
#include "games/holdem/chips/BTHem_PotChip.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr float kHeldScale = 0.8f;  // at the player's head and in the dealer's box
constexpr float kPaySeconds = 0.35f;

FiniteTimeAction* Carry(float seconds, const Vec2& target, float scaleSeconds, float scale) {
    return Spawn::create(MoveTo::create(seconds, target), ScaleTo::create(scaleSeconds, scale));
}

}  // namespace

void BTHem_ChipsManage::onEnter() {
    PZGameLayer::onEnter();
    for (Spot* spot : {&m_pre, &m_bonus, &m_raise}) {
        spot->chips = PutAt(this, Node::create(), m_pPlayer->PointOf(spot->element));
        spot->chips->setVisible(false);
    }
    m_raise.chips->setName(FormatText("raise%d", m_pPlayer->m_iClientPos));
    m_pCarriers = PutAt(this, Node::create());
}

void BTHem_ChipsManage::Clear(const Spot& spot) {
    spot.chips->setVisible(false);
    spot.chips->stopAllActions();
    spot.chips->removeAllChildren();
    spot.chips->setUserObject(nullptr);
}

void BTHem_ChipsManage::Reset() {
    for (const Spot* spot : {&m_pre, &m_bonus, &m_raise}) Clear(*spot);
    m_pCarriers->removeAllChildren();
}

// --- bets

void BTHem_ChipsManage::MoveToSpot(const Spot& spot) {
    Clear(spot);
    spot.chips->setVisible(true);
    spot.chips->setPosition(m_pPlayer->PointOf(kAtHead));
    spot.chips->setScale(kHeldScale);
    spot.chips->runAction(Carry(0.2f, m_pPlayer->PointOf(spot.element), 0.2f, 1));
}

void BTHem_ChipsManage::ShowPreAndBonusBet(int64_t stake) {
    if (stake < 1) return;
    BTHem_Tool::PlaySoundByIndex(kSoundChips);
    for (const Spot* spot : {&m_pre, &m_bonus}) {
        MoveToSpot(*spot);
        spot->chips->addChild(CreateChip(stake));
    }
}

void BTHem_ChipsManage::ShowPlayerBetChip(int64_t stake, int64_t amount) {
    BTHem_Tool::PlaySoundByIndex(kSoundChips);
    MoveToSpot(m_raise);
    BTHem_ChipStack* stack = BTHem_PotChip::DrawBetChipStack(m_raise.chips, amount, stake);
    if (stack->GetFullColumns() == 1) stack->SetPosWithSkew({0, -1});
}

// --- losses

void BTHem_ChipsManage::ShowLoseChipToBank(bool bonusLost, bool mainLost) {
    if (m_pPlayer->m_bIsMySelf) BTHem_Tool::PlaySoundByIndex(kSoundPayment);
    if (bonusLost) ShowMoveAni(m_bonus);
    if (!mainLost) return;
    ShowMoveAni(m_pre);
    ShowMoveAni(m_raise);
}

void BTHem_ChipsManage::ShowMoveAni(const Spot& spot) {
    spot.chips->runAction(Sequence::create(Carry(0.4f, BTHem_Tool::GetDearChipBoxRealPos(), 0.4f, kHeldScale),
                                           CallFunc::create([&spot] { Clear(spot); })));
}

// --- wins

void BTHem_ChipsManage::ShowGetChipFromPot(int64_t main, int64_t bonus, int64_t totalBet) {
    if (m_pPlayer->m_bIsMySelf) BTHem_Tool::PlaySoundByIndex(kSoundPayment);
    const int64_t stake = m_pPlayer->m_llStake, raise = Minus(totalBet, Times(stake, 2));
    std::vector<Payment> payments;
    for (const auto& [spot, bet] : {std::pair(&m_pre, stake), std::pair(&m_raise, raise)}) {
        if (main > 0) payments.push_back(PayFromBox(*spot, stake, Times(bet, 2)));
        if (main == 0) payments.push_back(GiveBack(*spot, bonus > 0 ? 0.85f : 0));
    }
    if (bonus > 0) payments.push_back(PayFromBox(m_bonus, bonus, Plus(bonus, stake)));
    if (payments.empty()) return Reset();

    payments.back().second.push_back(CallFunc::create([this] { FinishPayment(); }));
    for (auto& [node, steps] : payments) node->runAction(Sequence::create(std::move(steps)));
}

BTHem_ChipsManage::Payment BTHem_ChipsManage::GiveBack(const Spot& spot, float delay) {
    return {spot.chips,
            Steps{DelayTime::create(delay),
                  Carry(kPaySeconds, m_pPlayer->PointOf(kAtHead), 0.25f, kHeldScale), Hide::create()}};
}

BTHem_ChipsManage::Payment BTHem_ChipsManage::PayFromBox(const Spot& spot, int64_t brought, int64_t paid) {
    Node* carrier = PutAt(m_pCarriers, Node::create(), BTHem_Tool::GetDearChipBoxRealPos());
    const RefPtr<BTHem_ChipStack> stack =
        BTHem_PotChip::DrawBonusChipStack(carrier, brought, m_pPlayer->m_llStake);
    const auto merge = [stack, paid, &spot] {
        stack->SetChipStackMoney(paid);
        stack->ChipStackChangeAni();
        Clear(spot);
    };
    return {carrier, Steps{MoveTo::create(kPaySeconds, m_pPlayer->PointOf(spot.element)),
                           CallFunc::create(merge), DelayTime::create(0.7f),
                           Carry(kPaySeconds, m_pPlayer->PointOf(kAtHead), kPaySeconds, kHeldScale),
                           RemoveSelf::create()}};
}

void BTHem_ChipsManage::FinishPayment() {
    State().ShowWinAni(*m_pPlayer);
    m_pPlayer->SetShowMoney(-1, true);
    Reset();
}

}  // namespace ns_bouns_them_qv_game
