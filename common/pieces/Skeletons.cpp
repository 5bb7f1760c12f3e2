#include "common/pieces/Skeletons.h"

#include <memory>

#include "common/animation/SpineCache.h"
#include "framework/RunLater.h"

namespace {

// The steps that are still to come.
class StageRun {
public:
    StageRun(SkeletonAnimation* skeleton, SkeletonStages stages, std::function<void()> done)
        : m_skeleton(skeleton), m_stages(std::move(stages)) {
        m_stages.push_back({{}, std::move(done)});
    }

    void Reach(const std::string& event) {
        RunAll([&](const SkeletonStage& stage) { return !event.empty() && stage.event == event; });
    }
    void Finish() {
        RunAll([](const SkeletonStage&) { return true; });
    }

private:
    // A step may remove the skeleton, and with it whatever the next one would work on.
    template <class IsDue>
    void RunAll(IsDue isDue) {
        const RefPtr<Node> skeleton(m_skeleton.get());
        if (!skeleton) return;
        const bool wasRunning = skeleton->isRunning();
        for (SkeletonStage& stage : m_stages) {
            if (wasRunning && !skeleton->isRunning()) return;
            if (!isDue(stage)) continue;
            if (const auto step = std::exchange(stage.step, nullptr)) step();
        }
    }

    const WeakRef<SkeletonAnimation> m_skeleton;
    SkeletonStages m_stages;
};

// The run of `once`; null if there is none.
TrackEntry* BeginMotion(SkeletonAnimation* skeleton, const Motion& motion) {
    const SkeletonClip *once = motion.once.In(skeleton), *loop = motion.loop.In(skeleton);
    TrackEntry* entry = once ? skeleton->setAnimation(0, once->name, false) : nullptr;
    if (loop && once) skeleton->addAnimation(0, loop->name, true);
    if (loop && !once) skeleton->setAnimation(0, loop->name, true);
    return entry;
}

}  // namespace

const SkeletonClip* Clip::In(const SkeletonAnimation* skeleton) const {
    if (!name.empty()) return skeleton->findAnimation(name);
    const std::vector<SkeletonClip>& clips = skeleton->getSkeletonData()->animations;
    return index >= 0 && index < std::ssize(clips) ? &clips[index] : nullptr;
}

ExSkeletonAnimation* CreateSkeleton(const std::string& name, const Motion& motion, const std::string& atlas) {
    auto* skeleton = ExSkeletonAnimation::createWithData(
        SpineCache::GetInstance()->getSkeletonData(atlas.empty() ? name : atlas, name));
    skeleton->setCascadeOpacityEnabled(true);
    if (!motion.once.IsNone() || !motion.loop.IsNone()) PlayMotion(skeleton, motion);
    return skeleton;
}

SkeletonAnimation* CreateLoopingSkeleton(const std::string& name, const std::string& animation) {
    SkeletonAnimation* skeleton = SpineCache::GetInstance()->getSpine(name);
    if (!skeleton) return nullptr;
    skeleton->setAnimation(0, animation, true);
    skeleton->update(0);
    return skeleton;
}

bool HasArt(const SkeletonAnimation* skeleton) {
    const SkeletonData* data = skeleton->getSkeletonData();
    return !data->slots.empty() || !data->animations.empty();
}

float SecondsOf(const SkeletonAnimation* skeleton, const Clip& clip) {
    const SkeletonClip* found = clip.In(skeleton);
    const float pace = skeleton->getTimeScale();
    return found ? found->duration / (pace > 0 ? pace : 1) : 0;
}

float PlayMotion(SkeletonAnimation* skeleton, const Motion& motion) {
    const float seconds = SecondsOf(skeleton, motion.once);
    BeginMotion(skeleton, motion);
    skeleton->update(0);
    return seconds;
}

ExSkeletonAnimation* AddSkeleton(Node* parent, const std::string& name, const Motion& motion,
                                 const Vec2& place, int z) {
    ExSkeletonAnimation* skeleton = PutAt(parent, CreateSkeleton(name), place, z);
    PlayMotion(skeleton, motion);
    return skeleton;
}

float FlashSkeleton(Node* parent, const std::string& name, const Clip& clip, const Vec2& place, int z) {
    ExSkeletonAnimation* skeleton = AddSkeleton(parent, name, {clip}, place, z);
    const float seconds = SecondsOf(skeleton, clip);
    RemoveAfter(skeleton, seconds);
    return seconds;
}

Node* AttachToSlot(ExSkeletonAnimation* skeleton, const std::string& slot, Node* node) {
    if (!node) return nullptr;
    node->setCascadeOpacityEnabled(true);
    if (HasArt(skeleton)) {
        skeleton->addSlotExAttachment(slot, node, true, true, true, true, true, true);
    } else {
        skeleton->addChild(node);
    }
    return node;
}

std::function<void()> RunStages(SkeletonAnimation* skeleton, const Motion& motion, SkeletonStages stages,
                                std::function<void()> done) {
    const auto run = std::make_shared<StageRun>(skeleton, std::move(stages), std::move(done));
    const auto finish = [run] { std::shared_ptr(run)->Finish(); };
    TrackEntry* entry = BeginMotion(skeleton, motion);
    if (entry) {
        skeleton->setTrackEventListener(entry,
                                        [run](TrackEntry*, const std::string& event) { run->Reach(event); });
        RunLater(skeleton, SecondsOf(skeleton, motion.once), finish);
    }
    skeleton->update(0);
    if (!entry) finish();
    return finish;
}
