#include "games/holdem/seats/BTHem_PlayerExInfo.h"

namespace ns_bouns_them_qv_game {

void BTHem_PlayerExInfo::onEnter() {
    PZGameLayer::onEnter();
    const Vec2 head = m_pPlayer->PointOf(kAtHead);
    m_pChips = PutAt(this, make<BTHem_ChipsManage>(m_pPlayer), {}, 1);
    m_pBetState = PutAt(this, Node::create(), head + Vec2{0, -40}, 1);
    for (RefPtr<Node>* layer : {&m_pWinner, &m_pBonus, &m_pAmount})
        *layer = PutAt(this, Node::create(), head, 2);
}

void BTHem_PlayerExInfo::ResetToNextGame() {
    HideBetState();
    ClearBonusAni();
    m_pChips->Reset();
}

void BTHem_PlayerExInfo::ShowBetState(int state) {
    if (state < 0) return HideBetState();
    const char* word = state == kBetWatch   ? "watch"
                       : state == kBetCheck ? "check"
                       : state == kBetFold  ? "fold"
                                            : nullptr;
    if (!word) return;
    HideBetState();
    Sprite* tag = AddFrame(m_pBetState, FormatText("VK_jjdz_game_tag_%s.png", word), {},
                           {.scale = 0.8f, .name = FormatText("%s%d", word, m_pPlayer->m_iClientPos)});
    tag->runAction(Sequence::create(ScaleTo::create(0.1f, 1.1f, 1), ScaleTo::create(0.05f, 1)));
}

void BTHem_PlayerExInfo::ShowBetMoney(int kind, int64_t amount) {
    if (kind == kBetStake) return m_pChips->ShowPreAndBonusBet(amount);
    m_pChips->ShowPlayerBetChip(m_pPlayer->m_llStake, amount);
}

void BTHem_PlayerExInfo::ShowWinCoinAniFromPot(int64_t main, int64_t bonus, int64_t won, int64_t totalBet) {
    m_llWon = won;
    m_pChips->ShowGetChipFromPot(main, bonus, totalBet);
}

void BTHem_PlayerExInfo::ShowBonusAni(int rate) {
    if (rate < 1) return;
    ExSkeletonAnimation* plate =
        AddSkeleton(m_pBonus, kSettlementSkeleton, {"settlement_scx", "settlement_sxh"}, {0, -25});
    for (const char* slot : {"bonusdz_number2", "bonusdz_number4"}) AttachBonusRate(plate, slot, rate);
    AddSkeleton(m_pBonus, kSettlementSkeleton, {"settlement_jb"});
}

// The player's own win is told after a shower of coins. Who has been paid may still have lost on the whole.
void BTHem_PlayerExInfo::ShowWinAni() {
    const bool isOwn = m_pPlayer->m_bIsMySelf;
    ClearBonusAni();
    if (m_llWon <= 0) return ShowAddMonyAni(m_llWon);
    m_pWinner->removeAllChildren();
    PlayWinner("winner", !isOwn);
    if (!isOwn) return;
    PlayWinner("jinbi1", true);
    BTHem_Tool::PlaySoundByIndex(kSoundWin);
}

void BTHem_PlayerExInfo::PlayWinner(const char* animation, bool endsWithAmount) {
    SkeletonAnimation* skeleton = AddSkeleton(m_pWinner, "vorn_winner_EFF_jjdz", {});
    skeleton->setName(animation);
    PlayOnce(skeleton, animation, [this, skeleton, endsWithAmount] {
        if (endsWithAmount) ShowAddMonyAni(m_llWon);
        skeleton->removeFromParent();
    });
}

void BTHem_PlayerExInfo::ShowAddMonyAni(int64_t amount) {
    const bool isLoss = amount < 0;
    m_pAmount->removeAllChildren();
    Label* label = AddDigits(m_pAmount, isLoss ? "bonusdz_common_text5.fnt" : "bonusdz_common_text4.fnt",
                             (isLoss ? "" : "+") + Money(amount), {0, 50});
    label->setOpacity(0);
    label->runAction(Sequence::create(
        Spawn::create(MoveTo::create(0.2f, Vec2{0, 80}), FadeIn::create(0.2f)), DelayTime::create(0.4f),
        Spawn::create(MoveTo::create(0.2f, Vec2{0, 90}), FadeOut::create(0.2f)), RemoveSelf::create()));
}

}  // namespace ns_bouns_them_qv_game
