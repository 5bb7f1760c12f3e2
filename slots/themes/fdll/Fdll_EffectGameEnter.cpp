/*
 * Plays the opening as two overlapping skeletons. The curtain's qc event starts the second one,
 * whose events pass the steps of the entry on to the main screen. Both report their end to
 * EndAnimation, and the node is removed after the second report.
 */
#include "slots/themes/fdll/Fdll_EffectGameEnter.h"

#include "slots/themes/fdll/FdllArt.h"
#include "slots/themes/fdll/Fdll_MainUILayer.h"
#include "slots/themes/fdll/Fdll_PosConf.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

void Fdll_EffectGameEnter::onEnter() {
    PZGameLayer::onEnter();
    const Size window = Director::getInstance()->getWinSize();
    auto* curtain = AddSkeleton(this, Skeleton("qc"), {}, {window.width / 2, window.height / 2}, 1);
    RunStages(curtain, {"into"}, {{"qc", [this] { CallBackChangeAni(); }}}, [this] { EndAnimation(); });
}

void Fdll_EffectGameEnter::CallBackChangeAni() {
    const auto at = [this](const char* event, int step) {
        return SkeletonStage{event, [this, step] { m_screen.CallBackEnterAniIndex(step); }};
    };
    auto* show = make<Fdll_AniVivevediZC>(Skeleton("zc"), 0);
    show->setPosition(Fdll_PosConf::g_ptGameZCEnterPos);
    addChild(show, 0, "Fdll_AniVivevediZC");
    m_screen.CallBackEnterAniIndex(Fdll_MainUILayer::kEnterScene);
    show->StartStages(
        {at("lu", kLu), at("shou", kShou), at("fu", kFu), at("wfb", Fdll_MainUILayer::kEnterPanels)},
        [this] { EndAnimation(); });
}

// Counts down from 2, so it doesn't matter which of the two ends first.
void Fdll_EffectGameEnter::EndAnimation() {
    if (--m_iAnimationsLeft == 0) RemoveAfter(this, 0);
}

}  // namespace SLOTCOMMON_NS
