#include "slots/themes/fdll/Fdll_EffectBonusWin.h"

#include "framework/RunLater.h"
#include "slots/effects/model/Slot_ExSprite3D.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fdll/FdllArt.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

namespace {

constexpr const char* kDancer = "Fushen_JP.c3b";

// Two levels share a dance.
Action* DanceOf(int level) {
    const auto play = [](int from, int to) { return Playing(kDancer, {from, to}); };
    switch (level / 2) {
        case 0: return Sequence::create(play(0, 20), Repeat::create(play(390, 475), 6));
        case 1: return Sequence::create(play(100, 119), Repeat::create(play(180, 208), 12));
        default:
            return Sequence::create(
                play(260, 286),
                Repeat::create(Sequence::create(play(320, 350), play(320, 350), play(355, 372)), 5));
    }
}

}  // namespace

Slot_PopUpStyle Fdll_EffectBonusWin::Style() const {
    constexpr const char* kNames[kLevels] = {"MINI", "MINOR", "MAJOR", "MAXI", "ULTRA", "GRAND"};
    const std::string name = kNames[Level()], skeleton = Skeleton("jackpotjs");
    return {
        .layers = {{skeleton, name + "_h", name + "_loop_h"},
                   {.skeleton = skeleton, .appear = name, .loop = name + "_loop", .isMain = true, .z = 200}},
        .amount = {.font = "fdll_fgwin_num.fnt", .slot = "sz", .place = {0, 2}, .maxWidth = 500},
        .stopsMusic = true,
        .sound = "fdll_jackpot2",
        .counting = {.touchAfter = 3},
        .stay = 1,
        .stayWithoutWin = 1};
}

void Fdll_EffectBonusWin::Decorate() {
    RunLater(this, m_fRollTime - 2, [this] { ForbidTouches(); });
    Slot_ExSprite3D* god = Slot_ExSprite3D::create(kDancer);
    if (!god) return;
    god->setScale(2.8f);
    god->setPosition3D({0, -70, -400});
    god->setRotation3D({4, 0, 0});
    addChild(god);
    god->runAction(DanceOf(Level()));
}

void Fdll_EffectBonusWin::OnTouched() { Slot_BaseSound::PlayEffectSound("fdll_jackpot_stop"); }

void Fdll_EffectBonusWin::OnCounted() {
    Slot_BaseEffectBonusWin::OnCounted();
    ForbidTouches();
    AddSkeleton(this, Skeleton("jackpotjs"), {Level() == kGrand ? 25 : 24}, {}, 201);
    PopAmount(m_pMoneyLabel.get());
}

}  // namespace SLOTCOMMON_NS
