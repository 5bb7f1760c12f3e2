// The skeleton that nearly every animated screen shows: nodes ride on its slots, and it tells what it plays.
#pragma once

#include <string>
#include <vector>

#include "framework/framework.h"

class ExSkeletonAnimation : public SkeletonAnimation {
public:
    using SkeletonAnimation::SkeletonAnimation;
    static ExSkeletonAnimation* createWithJsonFile(const std::string& skeletonFile,
                                                   const std::string& atlasFile, float fScale = 1);
    static ExSkeletonAnimation* createWithBinaryFile(const std::string& skeletonFile,
                                                     const std::string& atlasFile, float fScale = 1) {
        return createWithJsonFile(skeletonFile, atlasFile, fScale);
    }
    // A null data gives an empty skeleton.
    static ExSkeletonAnimation* createWithData(SkeletonData* data) { return make<ExSkeletonAnimation>(data); }

    // The node becomes a child and follows the slot until the skeleton leaves the stage: its place always,
    // the rest as the flags say. With `bAutoEmptyNode` an empty node follows and carries the given one, which
    // keeps its own place.
    void addSlotExAttachment(const std::string& slot, Node* node, bool bAutoEmptyNode, bool bCascadeBlend,
                             bool bCascadeOp, bool bCascadeRotate, bool bCascadeScale, bool bCascadeColor);

    // What plays on the track: null and 0 if nothing does.
    virtual const char* GetRunUpdateName(int track);
    virtual float GetRunUpdateTime(int track);
    // Starts the animation unless it plays there already; answers how long it lasts.
    virtual float NewSetAnimation(int track, const std::string& name, bool loop);

    void onExit() override;
    // Writes the names of slots and bones beside them, where their drawing is on.
    void drawDebug(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    void ShowNames(std::vector<RefPtr<Label>>& labels, const std::vector<std::string>& names, bool slots);
    std::vector<RefPtr<Label>> m_vcBoneLabel, m_vcSlotLabel;
};

// For the node and all below it: each gets the blend that fits how its colours are kept.
inline void SetNodeBlendMode(Node* node, const BlendFunc& premultiplied, const BlendFunc& straight) {
    if (node) setNodeBlendMode(node, premultiplied, straight);
}
