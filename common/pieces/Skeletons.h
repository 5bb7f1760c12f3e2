// Skeletons and what they play. None of it minds if the art isn't there.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "common/animation/ExSkeletonAnimation.h"
#include "common/pieces/Placing.h"

// An animation of a skeleton, by its name or by its number in the file.
struct Clip {
    Clip() = default;
    Clip(const char* name) : name(name) {}
    Clip(std::string name) : name(std::move(name)) {}
    Clip(int index) : index(index) {}

    bool IsNone() const { return name.empty() && index < 0; }
    // Null if the skeleton has no such animation.
    const SkeletonClip* In(const SkeletonAnimation* skeleton) const;

    std::string name;
    int index = -1;
};

// One animation and then another again and again; either may be none.
struct Motion {
    Clip once = {}, loop = {};
};

// Over the cache's data, and never null: without its files it's empty. It passes its opacity on.
ExSkeletonAnimation* CreateSkeleton(const std::string& name, const Motion& motion = {},
                                    const std::string& atlas = {});
// Plays that animation for ever. Null if there is no such skeleton.
SkeletonAnimation* CreateLoopingSkeleton(const std::string& name, const std::string& animation);
bool HasArt(const SkeletonAnimation* skeleton);
// In seconds at the skeleton's pace; 0 if it has no such animation.
float SecondsOf(const SkeletonAnimation* skeleton, const Clip& clip);
// Shows the first pose at once, and answers how long `once` lasts.
float PlayMotion(SkeletonAnimation* skeleton, const Motion& motion);
// A new skeleton that plays.
ExSkeletonAnimation* AddSkeleton(Node* parent, const std::string& name, const Motion& motion,
                                 const Vec2& place = {}, int z = 0);
// A new skeleton that plays once and removes itself after the seconds that this answers.
float FlashSkeleton(Node* parent, const std::string& name, const Clip& clip, const Vec2& place = {},
                    int z = 0);
// The node, which may be null, follows the slot in everything, from its own place and scale. On an empty
// skeleton it just stays there.
Node* AttachToSlot(ExSkeletonAnimation* skeleton, const std::string& slot, Node* node);
template <class Child>
Child* AttachToSlot(ExSkeletonAnimation* skeleton, const std::string& slot, Child* node) {
    AttachToSlot(skeleton, slot, static_cast<Node*>(node));
    return node;
}

// What is to happen when an animation comes to an event.
struct SkeletonStage {
    std::string event;
    std::function<void()> step;
};
using SkeletonStages = std::vector<SkeletonStage>;

// Plays the motion, and runs each step once: at its event, else at the end of `once` in the order given, and
// before this returns if the skeleton has no such animation. Then comes `done`. Another animation may take
// over meanwhile; only a skeleton that leaves the stage drops what is left.
//
//     RunStages(role, {"enter", "idle"}, {{"ui", [this] { SlideBarsIn(); }}}, [this] { stopEnterEffect(); });
//
// Whoever can't wait calls the function that this answers: it runs all that is left.
std::function<void()> RunStages(SkeletonAnimation* skeleton, const Motion& motion, SkeletonStages stages,
                                std::function<void()> done = {});
