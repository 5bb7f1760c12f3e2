// Shows a skeleton and plays its animations.
#pragma once

#include <functional>
#include <memory>

#include "engine/scene/Node.h"
#include "engine/skeleton/SkeletonData.h"

namespace engine {

// One run of an animation on a track; valid while it plays or waits.
struct TrackEntry {
    int                 trackIndex = 0;
    const SkeletonClip* animation = nullptr;
    bool                loop = false;
    float               trackTime = 0;  // seconds since it began
    float               timeScale = 1;
    float               delay = 0;      // seconds until a queued one begins
    float               mixDuration = 0;
};

// Listeners may replace themselves, start another animation and remove the node.
class SkeletonAnimation : public Node {
public:
    using TrackCallback = std::function<void(TrackEntry*)>;
    using EventCallback = std::function<void(TrackEntry*, const std::string& event)>;

    explicit SkeletonAnimation(SkeletonData* data = nullptr);
    ~SkeletonAnimation() override;
    static SkeletonAnimation* createWithData(SkeletonData* data) { return make<SkeletonAnimation>(data); }
    // A missing or damaged file is logged once and gives an empty node.
    static SkeletonAnimation* createWithJsonFile(const std::string& skeletonFile, const std::string& atlasFile, float scale = 1);
    static SkeletonAnimation* createWithBinaryFile(const std::string& skeletonFile, const std::string& atlasFile, float scale = 1);
    SkeletonData* getSkeletonData() const { return m_data; }

    // An unknown animation plays nothing; the result is then null.
    TrackEntry* setAnimation(int track, const std::string& name, bool loop);
    // After what plays there; a delay of 0 waits for its end.
    TrackEntry* addAnimation(int track, const std::string& name, bool loop, float delay = 0);
    void setMix(const std::string& from, const std::string& to, float seconds);
    const SkeletonClip* findAnimation(const std::string& name) const;
    TrackEntry* getCurrent(int track = 0) const;
    void clearTracks();
    void clearTrack(int track = 0);
    void setTimeScale(float scale) { m_timeScale = scale; }
    float getTimeScale() const { return m_timeScale; }

    void setStartListener(TrackCallback callback);
    void setEndListener(TrackCallback callback);
    void setCompleteListener(TrackCallback callback);  // at the end of every round
    void setEventListener(EventCallback callback);
    void setTrackCompleteListener(TrackEntry* entry, TrackCallback callback);
    void setTrackEventListener(TrackEntry* entry, EventCallback callback);

    void setToSetupPose();
    void setBonesToSetupPose();
    void setSlotsToSetupPose();
    // An unknown skin keeps the current one; false.
    bool setSkin(const std::string& name);
    // False if the slot or the attachment doesn't exist. An empty name takes the picture away.
    bool setAttachment(const std::string& slot, const std::string& attachment);

    // As posed now, from the skeleton's origin, in this node's points. False if there is no such bone or slot.
    struct SlotState {
        Vec2    position, scale;
        float   rotation = 0;  // degrees, clockwise, as nodes have it
        Color4B color;
        bool    additive = false, visible = false;
    };
    bool getSlotState(const std::string& slot, SlotState& state) const;
    bool getBoneState(const std::string& bone, SlotState& state) const;

    // Advances all tracks; events that are passed are told. update(0) shows the first pose.
    void update(float seconds) override;
    void setDebugSlotsEnabled(bool enabled) { m_debugSlots = enabled; }
    void setDebugBonesEnabled(bool enabled) { m_debugBones = enabled; }
    bool getDebugSlotsEnabled() const { return m_debugSlots; }
    bool getDebugBonesEnabled() const { return m_debugBones; }
    void setBlendFunc(const BlendFunc& blend) { m_blend = blend; }
    const BlendFunc& getBlendFunc() const { return m_blend; }
    void setOpacityModifyRGB(bool modify) override { m_premultiplied = modify; }
    bool isOpacityModifyRGB() const override { return m_premultiplied; }
    Rect getBoundingBox() const override;
    void onEnter() override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;
    virtual void drawDebug(Renderer* renderer, const Mat4& transform, uint32_t flags);

private:
    struct Tracks;
    void applyPose();
    RefPtr<SkeletonData>    m_data;
    std::shared_ptr<Tracks> m_tracks;
    float                   m_timeScale = 1;
    bool                    m_debugSlots = false, m_debugBones = false, m_premultiplied = true;
    BlendFunc               m_blend = BlendFunc::ALPHA_PREMULTIPLIED;
};

}  // namespace engine
