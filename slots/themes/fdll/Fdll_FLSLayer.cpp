/*
 * Poses and animates three 3D gods, each with a skeleton bag attached to his chest mesh. onEnter
 * builds them hidden, and later calls place them and choose clips by kind and stage. Most of a
 * god's clips go through Act, which replaces what he is doing, and appearing or collecting leads
 * back to PlayIdleAni. The bag runs its own animations beside him through PlayFudaiBaoGuang. A
 * model that couldn't be created leaves a null entry, which the public methods skip.
 */
#include "slots/themes/fdll/Fdll_FLSLayer.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

using namespace fdll;

namespace {

struct Stand {
    Vec3 place, turn;
};
constexpr Stand kLineUp[] = {{{-235, 0, -600}, {3, 9, 0}},
                             {{-140, 0, -400}, {3, 0, 0}},
                             {{0, 2, -400}, {3, 0, 0}},
                             {{140, 0, -600}, {3, 0, 0}},
                             {{235, 0, -600}, {3, -9, 0}}};
constexpr int kMiddleSlot = 2;

// Indexed by kind. The clips are frame ranges within the god's model, and home is an index into
// kLineUp, which runs from left to right.
struct GodLook {
    int home;  // in the line-up
    const char* chest;
    Vec2 bagOffset;
    Frames enters[3], idles[3], collects[3];  // by stage
    Frames wins;
};
constexpr GodLook kGods[kBags] = {
    {4,
     "fudailuGame_rigging:Chest_M",
     {-22, -42},
     {{0, 30}, {500, 530}, {460, 490}},
     {{110, 170}, {220, 280}, {40, 100}},
     {{180, 210}, {290, 320}, {420, 450}},
     {330, 395}},
    {0,
     "fudaiChest_M",
     {22, -42},
     {{0, 30}, {570, 600}, {530, 560}},
     {{110, 170}, {250, 310}, {40, 100}},
     {{180, 210}, {320, 350}, {490, 520}},
     {390, 455}},
    {2,
     "fudaifuGame_rigging:Chest_M",
     {0, -42},
     {{0, 30}, {480, 510}, {440, 470}},
     {{110, 170}, {220, 280}, {40, 100}},
     {{180, 210}, {290, 320}, {400, 430}},
     {329, 394}},
};
constexpr float kGodScale = 2.1f;
constexpr int kFullStage = 2;

ActionInterval* ClipOfStage(int kind, const Frames (&clips)[3], int stage) {
    // A stage out of range takes the nearest clip: -1 plays that of 0, and 5 that of 2.
    return Playing(kModels[kind], clips[std::clamp(stage, 0, kFullStage)]);
}

void Put(Node* god, const Stand& stand) {
    god->setPosition3D(stand.place);
    god->setRotation3D(stand.turn);
}

// One after the other; the last of several goes on for ever.
void PlayInTurn(SkeletonAnimation* bag, std::initializer_list<const char*> animations) {
    // A lone animation plays once and isn't looped; of three, the first two play once and the
    // third loops.
    bag->setAnimation(0, *animations.begin(), false);
    for (const auto* next = animations.begin() + 1; next != animations.end(); ++next)
        bag->addAnimation(0, *next, next + 1 == animations.end());
    // Applies the first pose at once, so the old one isn't drawn for another frame.
    bag->update(0);
}

}  // namespace

void Fdll_FLSLayer::onEnter() {
    constexpr int kFollowPercent = 75;
    PZGameLayer::onEnter();
    for (const Bag kind : kAllBags) {
        Slot_ExSprite3D* god = Slot_ExSprite3D::create(kModels[kind]);
        if (!god) continue;
        // Stored before GoHome, which finds the god through m_pGod.
        m_pGod[kind] = god;
        GoHome(kind);
        god->setVisible(false);
        addChild(god);
        god->addSlotExAttachment(kGods[kind].chest, CreateSkeleton(Skeleton("bonustx")), this,
                                 kGods[kind].bagOffset, kFollowPercent);
    }
}

Slot_ExSprite3D* Fdll_FLSLayer::God(int kind) const {
    return kind >= 0 && kind < kBags ? m_pGod[kind].get() : nullptr;
}

SkeletonAnimation* Fdll_FLSLayer::BagOf(int kind) const {
    const Slot_ExSprite3D* god = God(kind);
    return god ? static_cast<SkeletonAnimation*>(god->getSlotExAttachment(kGods[kind].chest)) : nullptr;
}

// The god must exist, so callers check God first. It undoes the place, turn, scale and bag offset
// that PlayFreeEnterAni sets.
void Fdll_FLSLayer::GoHome(int kind) {
    Slot_ExSprite3D* god = God(kind);
    Put(god, kLineUp[kGods[kind].home]);
    god->setSpr3DScale(kGodScale);
    god->ResetSlotExAttachmentPos(kGods[kind].chest, kGods[kind].bagOffset);
}

// A fade that is cut short mustn't leave him pale.
void Fdll_FLSLayer::Act(int kind, Action* action) {
    Slot_ExSprite3D* god = God(kind);
    // This also drops a callback still waiting in the old sequence, so an appearance that is cut
    // short can't switch him to idle later.
    god->stopAllActions();
    god->setOpacity(255);
    god->setVisible(true);
    god->runAction(action);
}

void Fdll_FLSLayer::Appear(int kind, int stage) {
    Act(kind,
        Sequence::create(Spawn::create(ClipOfStage(kind, kGods[kind].enters, stage), FadeIn::create(0.2f)),
                         CallFunc::create([this, kind, stage] { PlayIdleAni(kind, stage); })));
    // Must follow Act, which has just made him opaque; the fade then starts from 0.
    God(kind)->setOpacity(0);
}

// --- the usual game

void Fdll_FLSLayer::PlayEnterAni(int kind, int stage) {
    if (!God(kind)) return;
    GoHome(kind);
    Appear(kind, stage);
    // The other gods' bags go to rest as well, not just his. His own gets its mode for the stage
    // when Appear ends in PlayIdleAni.
    for (const Bag bag : kAllBags) PlayFudaiBaoGuang(bag, 0, kRests);
}

void Fdll_FLSLayer::PlayIdleAni(int kind, int stage) {
    if (!God(kind)) return;
    Act(kind, RepeatForever::create(ClipOfStage(kind, kGods[kind].idles, stage)));
    PlayFudaiBaoGuang(kind, 0, stage == kFullStage ? kRestsFull : kRests);
}

// The stage counts for kTakesItem alone. An unknown mode shows the bag but leaves its animation as
// it was.
void Fdll_FLSLayer::PlayFudaiBaoGuang(int kind, int stage, int mode) {
    SkeletonAnimation* bag = BagOf(kind);
    if (!bag) return;
    bag->setVisible(true);
    switch (mode) {
        case kTakesItem:
            if (stage == kFullStage)
                return PlayInTurn(bag, {"animation3", "animation_cx_1", "animation_loop_1"});
            return PlayInTurn(bag, {stage == 1 ? "animation2" : "animation"});
        case kBursts: return PlayInTurn(bag, {"animation_b", "animation_cx", "animation_loop"});
        case kRestsFull: return PlayInTurn(bag, {"animation_cx_1", "animation_loop_1"});
        case kGlows: return PlayInTurn(bag, {"animation_cx", "animation_loop"});
        // Moved on by a second, so the bag is seen further into the animation and not at its
        // start.
        case kRests: PlayInTurn(bag, {"animation"}); return bag->update(1);
    }
}

void Fdll_FLSLayer::PlayShoujiAni(int kind, int stage) {
    if (!God(kind)) return;
    Act(kind, Sequence::create(ClipOfStage(kind, kGods[kind].collects, stage),
                               CallFunc::create([this, kind, stage] { PlayIdleAni(kind, stage); })));
}

// --- free games

void Fdll_FLSLayer::PlayGetFreeGameAni(int kind) {
    // Plays once and leads to no idle clip, so he stays as it ends until another call.
    if (God(kind)) Act(kind, Playing(kModels[kind], kGods[kind].wins));
}

void Fdll_FLSLayer::PlayFreeEnterDisibleAni(int kind) {
    if (!God(kind)) return;
    // This runs beside his current clip, not through Act. He is transparent after 0.16 s but keeps
    // shrinking until 0.6 s, when he is hidden.
    God(kind)->runAction(Sequence::create(Spawn::create(ScaleTo::create(0.6f, 0.16f), FadeOut::create(0.16f)),
                                          Hide::create()));
    PlayFudaiBaoGuang(kind, 0, kRests);
}

// Lu and Shou grow towards the middle.
void Fdll_FLSLayer::PlayFreeEnterAni(int kind, int slot) {
    Slot_ExSprite3D* god = God(kind);
    if (!god || slot < 0 || slot >= std::ssize(kLineUp)) return;
    const GodLook& look = kGods[kind];
    Put(god, kLineUp[slot]);
    // Half way between home and middle. From home 4 that is slot 3, as 6 == 4 + 2, and from home 0
    // it is slot 1. The scale grows from 2.1 through 2.15 there to 2.2 in the middle.
    const bool isHalfWay = 2 * slot == look.home + kMiddleSlot;
    god->setSpr3DScale(kind == kFu ? kGodScale : slot == kMiddleSlot ? 2.2f : isHalfWay ? 2.15f : kGodScale);
    if (kind != kFu)
        god->ResetSlotExAttachmentPos(look.chest, {slot == look.home ? look.bagOffset.x : 0, -37});
    Appear(kind, kFullStage);
}

void Fdll_FLSLayer::PlayFree2MainAni(int kind, int stage) {
    if (!God(kind)) return;
    // He returns without a fade, straight into the idle clip.
    GoHome(kind);
    PlayIdleAni(kind, stage);
}

void Fdll_FLSLayer::DisibleFLSAni() {
    for (const Bag kind : kAllBags) {
        if (!God(kind)) continue;
        God(kind)->stopAllActions();
        God(kind)->setVisible(false);
        // Called directly, because PlayFudaiBaoGuang would also make the bag visible.
        if (SkeletonAnimation* bag = BagOf(kind)) PlayInTurn(bag, {"animation"});
    }
}

}  // namespace SLOTCOMMON_NS
