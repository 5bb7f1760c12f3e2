// Rivo2's gears: each multiplies the coins of one full column.
#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo2/Rivo2_EffectMain.h"
#include "slots/themes/rivo2/Rivo2_FrameUILayer.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_GearRoller.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// In place of an earlier one; without a place it only goes.
void ShowGlow(Node* holder, const std::string& name, const char* skeleton, const char* animation,
              std::optional<Vec2> place) {
    holder->removeChildByName(name);
    if (!place) return;
    Node* glow = AddSkeleton(holder, skeleton, {.loop = animation}, *place);
    glow->setName(name);
    // It starts unseen, so that the fade has something to bring up.
    glow->setOpacity(0);
    glow->runAction(FadeIn::create(0.1f));
}

void shake(Node* node) {
    // The jolts are reckoned from home, and the last offset is zero, so the node ends where it
    // stood. Place acts at once and the five moves take 0.1 s each, half a second in all.
    const Vec2 home = node->getPosition();
    Steps steps;
    steps.emplace_back(Place::create(home + Vec2(-5, -5)));
    for (const Vec2 away : {Vec2(4, 4), Vec2(3, -3), Vec2(-2, 2), Vec2(1, 1), Vec2()})
        steps.emplace_back(MoveTo::create(0.1f, home + away));
    node->runAction(Sequence::create(std::move(steps)));
}

}  // namespace

// --- its column

// A gear that makes no sense is used up unseen; the room pays what it has dealt.
void Rivo2_MainUILayer::selectRespinFrame() {
    const Rivo2GameInfoNotice& result = Rivo2_GameLogic::m_gameInfo;
    m_vcSelectColumns.clear();
    for (int column = 0; column < Rivo2::kColumns; ++column)
        if (Effects().HasLongFrame(column)) m_vcSelectColumns.push_back(column);
    if (m_vcSelectColumns.empty()) return flyCoin();
    // The gear is taken off the count before the checks below, so that even a refused one brings
    // DoNextFreeGame nearer to flyCoin.
    Frame().refreshGearR(Rivo2_FrameUILayer::kUsed, --Own().m_iGearCount);
    setGearEffDownState({});
    m_iSelectTarget = result.iGearColumn;
    if (m_iSelectTarget < 0 || m_iSelectTarget >= Rivo2::kColumns ||
        result.iGearMultiple > Rivo2::kHighestGear)
        return DoNextFreeGame(0);

    // changeNextRedFrame stops only on the target. If that column has no long frame, the list
    // becomes the target alone, as the search would otherwise go on for ever.
    if (std::ranges::count(m_vcSelectColumns, m_iSelectTarget) == 0) m_vcSelectColumns = {m_iSelectTarget};
    m_iSelectTicks = 0;
    changeNextRedFrame(0);
    m_pGearRoller->callBackTargetGearAni(Rivo2_GearIcon::kIdles);
    m_pGearRoller->changeRollerStater(Rivo2_GearRoller::kRollsFast);
}

// Quickly at first, then slower and slower, and on until it meets the target.
void Rivo2_MainUILayer::changeNextRedFrame(float) {
    constexpr int kFastTicks = 8, kSlowTicks = 4;
    constexpr float kFastDelay = 0.15f, kSlowDelay = 0.6f;
    const int column = m_vcSelectColumns[(m_iSelectTicks + 1) % m_vcSelectColumns.size()];
    // The choice can't fall before tick 13. With three columns that tick shows index 14 % 3 = 2; a
    // target at index 0 is met one tick later, since 15 % 3 = 0.
    const bool isChosen = m_iSelectTicks > kFastTicks + kSlowTicks && column == m_iSelectTarget;
    if (m_vcSelectColumns.size() > 1) Slot_BaseSound::PlayEffectSound("rivo2_respin_choose");
    Effects().setRespinSelectFrame(column, isChosen);
    if (!isChosen) {
        // Ticks 0 to 8 wait 0.15 s. Tick 9 has slowness 1 and waits 0.15 + 0.45 * 1 / 4 = 0.2625
        // s; from tick 12 on it is 0.6 s.
        const int slowness = std::clamp(m_iSelectTicks++ - kFastTicks, 0, kSlowTicks);
        return scheduleOnce(&Rivo2_MainUILayer::changeNextRedFrame,
                            kFastDelay + (kSlowDelay - kFastDelay) * slowness / kSlowTicks);
    }
    Slot_BaseSound::PlayEffectSound("rivo2_respin_choose1");
    setGearEffDownState(Effects().GetPos(column, 1).x);
    m_pGearRoller->changeRollerStater(Rivo2_GearRoller::kStops);
}

void Rivo2_MainUILayer::setGearEffUpState(bool on) {
    if (on) Slot_BaseSound::PlayEffectSound("rivo2_respin_topreel");
    ShowGlow(m_pEffectNode.get(), "UpEff", "slot_frameeFX_Eff_dfdcg", "frame_u",
             on ? std::optional(Vec2(0, 260)) : std::nullopt);
}

void Rivo2_MainUILayer::setGearEffDownState(std::optional<float> x) {
    ShowGlow(m_pGearDownNode.get(), "DownEff", "slot_re_glow_Eff_dfdcg", "animation",
             x ? std::optional(Vec2(*x, 0)) : std::nullopt);
}

// --- its multiplier

void Rivo2_MainUILayer::shakeAll() {
    for (Node* part : std::initializer_list<Node*>{m_pSingleRollerNode.get(), &Frame(), &Effects(),
                                                   m_pGearRoller.get(), m_pBackground.get()})
        shake(part);
}

// The column's values are added to themselves, step by step.
void Rivo2_MainUILayer::callBackGearStop() {
    constexpr float kStep = 0.9f;
    const int column = m_iSelectTarget;
    // The plus makes a plain copy, so that the reference std::clamp takes does not point into the
    // packed notice, whose fields may be misaligned.
    const int multiple = std::clamp(+Rivo2_GameLogic::m_gameInfo.iGearMultiple, 0, Rivo2::kHighestGear);
    // A column's cells lie side by side, so column 2 starts at cell 6. The copy is made before any
    // step runs and holds the starting values.
    std::copy_n(Own().m_iCoinValue.begin() + column * Rivo2::kRows, Rivo2::kRows,
                Own().m_iGearColValue.begin());
    // The coins already count once, so a multiple of 3 needs two steps, at 2.4 and 3.3 s, and the
    // game goes on at 3 + 2.7 = 5.7 s. A multiple of 0 or 1 has no step.
    for (int step = 0; step < multiple - 1; ++step) {
        RunLater(this, 1.5f + kStep * (step + 1), [this, column, step] {
            Slot_BaseSound::PlayEffectSound(FormatText("rivo2_respin_multiply%d", step));
            m_pGearRoller->callBackTargetGearAni(Rivo2_GearIcon::kMultiplies);
            Effects().addScatterNum(column);
        });
    }
    RunLater(this, 3 + kStep * multiple, [this] { DoNextFreeGame(0); });
}

}  // namespace SLOTCOMMON_NS
