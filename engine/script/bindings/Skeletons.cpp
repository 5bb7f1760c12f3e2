// Skeletons and what they play.
#include "engine/script/bindings/EngineBindings.h"
#include "engine/skeleton/SkeletonAnimation.h"

namespace engine {
namespace {

// Scripts learn the track and the animation's name: the entry itself doesn't last.
using TrackFunction = std::function<void(int track, const std::string& animation)>;
using EventFunction = std::function<void(int track, const std::string& animation, const std::string& event)>;

// Gives an empty string when the entry has no animation, so a listener gets a string either way.
// The entry itself must not be null. The name is returned by value, so a script can keep it after
// the entry is gone.
std::string nameOf(const TrackEntry* entry) {
    return entry->animation ? entry->animation->name : std::string();
}

// The setter is a template argument rather than a parameter, so each use below becomes a plain
// function with the two parameters a script call supplies, and one body serves start, end and
// complete. The listener is captured by copy because the reference is good only during this call,
// while the callback fires later. An entry on track 1 playing "walk" reaches the script as
// listener(1, "walk").
template <void (SkeletonAnimation::*Set)(TrackCallback)>
void setTrackListener(SkeletonAnimation* skeleton, const TrackFunction& listener) {
    (skeleton->*Set)([listener](TrackEntry* entry) { listener(entry->trackIndex, nameOf(entry)); });
}

// Stands apart from the template above because this callback carries an event string as well,
// which goes to the script as a third argument.
void setEventListener(SkeletonAnimation* skeleton, const EventFunction& listener) {
    // Captured by copy for the same reason as above: the lambda outlives the caller's reference.
    skeleton->setEventListener([listener](TrackEntry* entry, const std::string& event) {
        listener(entry->trackIndex, nameOf(entry), event);
    });
}

}  // namespace

void offerSkeletons(ScriptModule& module) {
    using Skeleton = SkeletonAnimation;
    module.type<Skeleton, Node>("SkeletonAnimation")
        .function("createWithJsonFile", Skeleton::createWithJsonFile, 1)
        .function("createWithBinaryFile", Skeleton::createWithBinaryFile, 1)
        // These tell whether there is such an animation.
        .method("setAnimation",
                [](Skeleton* skeleton, int track, const std::string& name, bool loop) {
                    // The entry pointer is reduced to a yes or no here, so scripts don't hold on
                    // to something that doesn't last.
                    return skeleton->setAnimation(track, name, loop) != nullptr;
                })
        .method(
            "addAnimation",
            [](Skeleton* skeleton, int track, const std::string& name, bool loop, float delay) {
                return skeleton->addAnimation(track, name, loop, delay) != nullptr;
            },
            0)
        // Seconds; 0 for an unknown one.
        .method("getAnimationDuration",
                [](Skeleton* skeleton, const std::string& name) {
                    // The lookup can come back null, so it is tested before the duration is read.
                    const SkeletonClip* clip = skeleton->findAnimation(name);
                    return clip ? clip->duration : 0;
                })
        .method("setMix", &Skeleton::setMix)
        .method("clearTracks", &Skeleton::clearTracks)
        .method("clearTrack", &Skeleton::clearTrack, 0)
        .method("setTimeScale", &Skeleton::setTimeScale)
        .method("getTimeScale", &Skeleton::getTimeScale)
        .method("setStartListener", setTrackListener<&Skeleton::setStartListener>)
        .method("setEndListener", setTrackListener<&Skeleton::setEndListener>)
        .method("setCompleteListener", setTrackListener<&Skeleton::setCompleteListener>)
        .method("setEventListener", setEventListener)
        .method("setToSetupPose", &Skeleton::setToSetupPose)
        .method("setBonesToSetupPose", &Skeleton::setBonesToSetupPose)
        .method("setSlotsToSetupPose", &Skeleton::setSlotsToSetupPose)
        .method("setSkin", &Skeleton::setSkin)
        .method("setAttachment", &Skeleton::setAttachment)
        .method("attachNode", [](Skeleton* skeleton, const std::string& slot,
                                 Node* node) { return skeleton->attachNode(slot, node); })
        .method("detachNodes", &Skeleton::detachNodes)
        .method("update", &Skeleton::update)
        .method("setDebugSlotsEnabled", &Skeleton::setDebugSlotsEnabled)
        .method("setDebugBonesEnabled", &Skeleton::setDebugBonesEnabled)
        .method("setBlendFunc", &Skeleton::setBlendFunc);
}

}  // namespace engine
