// Shows a skeleton and plays its animations.
#pragma once

#include <string>
#include <vector>

#include "engine/draw/Renderer.h"
#include "engine/scene/Node.h"
#include "engine/skeleton/SkeletonTracks.h"

namespace engine {

// What a node on a slot takes over from it, besides its place.
struct SlotFollow {
    bool blend = true, opacity = true, rotation = true, scale = true, color = true;
};

// Listeners are only called from `update`, once the whole skeleton and the nodes on it stand in their new
// places. They may replace themselves, start another animation and remove the node; what remained to be told
// is then dropped.
class SkeletonAnimation : public Node, public BlendProtocol {
public:
    // Without data it is empty and plays nothing.
    explicit SkeletonAnimation(SkeletonData* data = nullptr);
    static SkeletonAnimation* createWithData(SkeletonData* data) { return make<SkeletonAnimation>(data); }
    // A missing or damaged file is logged once and gives an empty node.
    static SkeletonAnimation* createWithJsonFile(const std::string& skeletonFile,
                                                 const std::string& atlasFile, float scale = 1);
    static SkeletonAnimation* createWithBinaryFile(const std::string& skeletonFile,
                                                   const std::string& atlasFile, float scale = 1);
    // Never null.
    SkeletonData* getSkeletonData() const { return m_data; }

    // An unknown animation plays nothing and leaves the track as it is; the result is then null. Where
    // nothing plays yet, its first pose shows at once, and the listeners hear of it with the next update.
    TrackEntry* setAnimation(int track, const std::string& name, bool loop);
    // After what plays or waits there. The delay counts from the beginning of the one before; 0 waits for its
    // end or, if that is looped, for the end of its round.
    TrackEntry* addAnimation(int track, const std::string& name, bool loop, float delay = 0);
    // Seconds in which `to` takes over when it follows `from`.
    void setMix(const std::string& from, const std::string& to, float seconds) {
        m_tracks.setMix(from, to, seconds);
    }
    const SkeletonClip* findAnimation(const std::string& name) const { return m_data->findAnimation(name); }
    // Also one that has ended, as long as nothing follows; null if the track is empty.
    TrackEntry* getCurrent(int track = 0) const { return m_tracks.current(track); }
    // The skeleton stays as it stands.
    void clearTracks();
    void clearTrack(int track = 0);
    void setTimeScale(float scale) { m_timeScale = scale; }
    float getTimeScale() const { return m_timeScale; }

    void setStartListener(TrackCallback callback) { m_onStart = std::move(callback); }
    // Another animation has taken its place, or the track was cleared.
    void setEndListener(TrackCallback callback) { m_onEnd = std::move(callback); }
    // At the end of every round.
    void setCompleteListener(TrackCallback callback) { m_onComplete = std::move(callback); }
    void setEventListener(TrackEventCallback callback) { m_onEvent = std::move(callback); }
    // For one run only; told before the others.
    void setTrackCompleteListener(TrackEntry* entry, TrackCallback callback);
    void setTrackEventListener(TrackEntry* entry, TrackEventCallback callback);

    // As the file has it, until the next update lets the animations move it again.
    void setToSetupPose();
    void setBonesToSetupPose();
    void setSlotsToSetupPose();
    // An unknown skin keeps the current one; false.
    bool setSkin(const std::string& name);
    // False if the slot or the attachment doesn't exist. An empty name takes the picture away.
    bool setAttachment(const std::string& slot, const std::string& attachment);

    // Makes the node a child that follows the slot's bone, from now until it's removed or `detachNodes`.
    // False if there is no such slot, or if the node has a parent.
    bool attachNode(const std::string& slot, Node* node, const SlotFollow& follow = {});
    // They stay children, where they are.
    void detachNodes() { m_followers.clear(); }

    // As posed now, in this node's points.
    struct SlotState {
        Vec2 position, tip;  // of the bone
        Vec2 scale;          // with those of all bones above it
        float rotation = 0;  // degrees, clockwise, as nodes have it; without those of the bones above it
        Color4B color;
        SlotBlend blend = SlotBlend::Normal;
        bool visible = false;  // whether it has a picture
    };
    // False if there is no such slot or bone. Bones have only places.
    bool getSlotState(const std::string& slot, SlotState& state) const;
    bool getBoneState(const std::string& bone, SlotState& state) const;

    // Advances all tracks; what is passed is told.
    void update(float seconds) override;
    void setDebugSlotsEnabled(bool enabled) { m_debugSlots = enabled; }
    void setDebugBonesEnabled(bool enabled) { m_debugBones = enabled; }
    bool getDebugSlotsEnabled() const { return m_debugSlots; }
    bool getDebugBonesEnabled() const { return m_debugBones; }
    // For slots with the normal blend.
    void setBlendFunc(const BlendFunc& blend) override { m_blend = blend; }
    const BlendFunc& getBlendFunc() const override { return m_blend; }
    void setOpacityModifyRGB(bool modify) override { m_premultiplied = modify; }
    bool isOpacityModifyRGB() const override { return m_premultiplied; }
    // Around all its pictures as posed now, in the parent's points.
    Rect getBoundingBox() const override;
    void onEnter() override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;
    // Outlines of pictures and lines along the bones, where those are enabled.
    virtual void drawDebug(Renderer* renderer, const Mat4& transform, uint32_t flags);

private:
    struct Follower {
        int slot;
        WeakRef<Node> node;
        SlotFollow follow;
    };
    struct Shown {
        std::string name;
        const SkeletonAttachment* attachment = nullptr;
    };

    void showPose();
    void arrange();
    void place(Node* node, int slot, const SlotFollow& follow) const;
    void tellNews();
    SlotState stateOf(int slot) const;
    SlotState boneState(int bone) const;
    const SkeletonAttachment* shownOn(int slot) const;
    // Lower left, lower right, upper left, upper right.
    void cornersOf(int slot, const SkeletonAttachment& attachment, Vec2 (&corners)[4]) const;
    Quad quadOf(int slot, const SkeletonAttachment& attachment) const;

    const RefPtr<SkeletonData> m_data;
    SkeletonTracks m_tracks;
    SkeletonPose m_base;  // what the animations start from
    SkeletonPose m_pose;
    std::vector<BonePlace> m_places;
    std::vector<Follower> m_followers;
    std::string m_skin = "default";
    mutable std::vector<Shown> m_shown;  // by slot, as long as the pose has the same name there
    float m_timeScale = 1;
    bool m_telling = false;
    bool m_debugSlots = false, m_debugBones = false, m_premultiplied = true;
    BlendFunc m_blend = BlendFunc::ALPHA_PREMULTIPLIED;
    TrackCallback m_onStart, m_onEnd, m_onComplete;
    TrackEventCallback m_onEvent;
};

BlendFunc blendFuncOf(SlotBlend blend, bool premultiplied);
// For the node and all below it: each gets the one that fits how its colours are kept.
void setNodeBlendMode(Node* node, const BlendFunc& premultiplied, const BlendFunc& straight);

}  // namespace engine
