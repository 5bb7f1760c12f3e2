#include "slots/themes/tree/Tree_Roller.h"

#include "framework/RunLater.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/themes/tree/Tree_GameLogic.h"

namespace SLOTCOMMON_NS {

// --- a reel

Tree_Roller::Tree_Roller(Slot_BaseMainUILayer* screen)
    : Slot_StripRoller(screen, {.rows = Tree::kReelRows,
                                .icons = 7,
                                .itemHeight = 136,
                                .gridRows = Tree::kRows,
                                .slowBy = 0.8f,
                                .slowSteps = 10}) {}

void Tree_Roller::DoStartSonRoller() {
    Slot_StripRoller::DoStartSonRoller();
    m_bIsSlow = false;
    stopAllActions();  // the wild of the last spin may still be on its way
}

void Tree_Roller::setRollTime(int steps) {
    Slot_StripRoller::setRollTime(steps);
    m_bIsSlow = true;
}

void Tree_Roller::ShowPassing(Slot_BaseIcon* icon) {
    m_bIsSlow ? icon->setIcon(getItemRandId()) : Slot_StripRoller::ShowPassing(icon);
}

void Tree_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    static_cast<Tree_Icon*>(icon)->setMul(m_iWildMul);
    Slot_StripRoller::ShowResult(icon, place);
}

// The wild of a whole reel is as long as that.
float Tree_Roller::LengthOf(const Slot_BaseIcon& icon) const {
    return icon.getIconId() == Tree::kMulWild ? WindowHeight() : Slot_StripRoller::LengthOf(icon);
}

// A near win goes from reel to reel, and would be held up at one that has stopped out of turn.
bool Tree_Roller::MayStop() const {
    if (m_iWildMul < 1 || m_iIndex == 0 || !m_pMainUILayer) return true;
    return m_pMainUILayer->m_pRoller[m_iIndex - 1]->getRollerType() == kIdle;
}

void Tree_Roller::updateRoller() {
    Slot_StripRoller::updateRoller();
    if (m_iWildMul > 0 && m_iRollState == kPlacing) stopRoll();
}

void Tree_Roller::setIconWIld(int multiple) {
    constexpr float kSeconds = 1;
    for (const auto& icon : m_pIcon)
        icon->runAction(Sequence::create(FadeOut::create(kSeconds), FadeIn::create(0)));
    RunLater(this, kSeconds, [this, multiple] {
        auto* wild = static_cast<Tree_Icon*>(ResultIcon(0));
        for (const auto& icon : m_pIcon) icon->setVisible(icon.get() == wild);
        if (!wild) return;
        wild->setMul(multiple);
        wild->setIcon(Tree::kMulWild);
    });
}

// --- a cell

Tree_RespinRoller::Tree_RespinRoller(Slot_BaseMainUILayer* screen)
    : Slot_CellRoller(screen, {.rows = 1,
                               .icons = 3,
                               .width = 134,
                               .itemHeight = 114,
                               .rollSpeed = 40,
                               .landSpeed = 10,
                               .overshoot = 0}) {
    BeginWith({Tree::kBlank, Tree::kBlank, Tree::kBlank});
}

void Tree_RespinRoller::stopRoll(bool) {
    if (m_iRollState <= kLanding) ContinueGame();
}

void Tree_RespinRoller::ShowBlank() {
    if (Slot_BaseIcon* icon = ResultIcon(0)) icon->setIcon(Tree::kBlank);
}

int Tree_RespinRoller::getItemRandId() {
    using namespace Tree;
    static constexpr int kStrip[] = {kBlank, kBlank, kBlank, kBlank, kCoin, kRedCoin, kGoldCoin};
    return m_bLockedCell ? kBlank : NextOf(kStrip);
}

}  // namespace SLOTCOMMON_NS
