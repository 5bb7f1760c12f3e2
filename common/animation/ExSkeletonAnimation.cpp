/*
 * Extends the skeleton node with nodes that ride on slots, answers about what a track plays, and
 * name labels for debugging. The labels are made while drawing, one for each slot or bone in the
 * order of the data, and are moved with every further debug draw. Leaving the stage drops labels
 * and attached nodes alike, so a skeleton that enters again needs its attachments anew.
 */
#include "common/animation/ExSkeletonAnimation.h"

#include "common/animation/SpineCache.h"

ExSkeletonAnimation* ExSkeletonAnimation::createWithJsonFile(const std::string& skeletonFile,
                                                             const std::string& atlasFile, float fScale) {
    return createWithData(SkeletonData::createWithFiles(skeletonFile, atlasFile, fScale));
}

void ExSkeletonAnimation::addSlotExAttachment(const std::string& slot, Node* node, bool bAutoEmptyNode,
                                              bool bCascadeBlend, bool bCascadeOp, bool bCascadeRotate,
                                              bool bCascadeScale, bool bCascadeColor) {
    // A slot that this skeleton lacks is passed over silently, and the node then gets no parent
    // here.
    if (!node || getSkeletonData()->findSlot(slot) < 0) return;
    if (bAutoEmptyNode) {
        Node* carrier = Node::create();
        // Without cascading, the colour and opacity that the slot gives the carrier would stop
        // there and not reach the node.
        carrier->setCascadeColorEnabled(true);
        carrier->setCascadeOpacityEnabled(true);
        carrier->addChild(node);
        node = carrier;
    }
    attachNode(slot, node, {bCascadeBlend, bCascadeOp, bCascadeRotate, bCascadeScale, bCascadeColor});
}

const char* ExSkeletonAnimation::GetRunUpdateName(int track) {
    const TrackEntry* entry = getCurrent(track);
    // The pointer leads into the animation's own name, so it must not be kept longer than the
    // skeleton's data.
    return entry ? entry->animation->name.c_str() : nullptr;
}

float ExSkeletonAnimation::GetRunUpdateTime(int track) {
    const TrackEntry* entry = getCurrent(track);
    return entry ? entry->animation->duration : 0;
}

float ExSkeletonAnimation::NewSetAnimation(int track, const std::string& name, bool loop) {
    const char* playing = GetRunUpdateName(track);
    // Only the names are compared: asking for the current animation with another loop flag neither
    // restarts it nor changes its looping.
    if (!playing || name != playing) setAnimation(track, name, loop);
    return GetRunUpdateTime(track);
}

void ExSkeletonAnimation::onExit() {
    SkeletonAnimation::onExit();
    for (auto* labels : {&m_vcBoneLabel, &m_vcSlotLabel}) {
        // The lists hold references of their own besides the parent's, so a label has to leave
        // both.
        for (const auto& label : *labels) label->removeFromParent();
        labels->clear();
    }
    detachNodes();
}

void ExSkeletonAnimation::drawDebug(Renderer* renderer, const Mat4& transform, uint32_t flags) {
    SkeletonAnimation::drawDebug(renderer, transform, flags);
    std::vector<std::string> names;
    if (getDebugSlotsEnabled()) {
        for (const SlotData& slot : getSkeletonData()->slots) names.push_back(slot.name);
        ShowNames(m_vcSlotLabel, names, true);
    }
    if (getDebugBonesEnabled()) {
        names.clear();
        for (const BoneData& bone : getSkeletonData()->bones) names.push_back(bone.name);
        ShowNames(m_vcBoneLabel, names, false);
    }
}

void ExSkeletonAnimation::ShowNames(std::vector<RefPtr<Label>>& labels, const std::vector<std::string>& names,
                                    bool slots) {
    constexpr int kInFront = 100;
    // Only missing labels are made: the first debug draw creates them all, later ones none. Label
    // i belongs to name i, which relies on the names keeping their order.
    for (size_t i = labels.size(); i < names.size(); ++i) {
        Label* label = Label::createWithSystemFont(names[i], "Arial", 12);
        const Size size = label->getContentSize();
        label->addChild(LayerColor::create(Color4B(0, 0, 0, 128), size.width, size.height), -1);
        addChild(label, kInFront);
        labels.emplace_back(label);
    }
    for (size_t i = 0; i < names.size(); ++i) {
        SlotState state;
        if (!(slots ? getSlotState(names[i], state) : getBoneState(names[i], state))) continue;
        labels[i]->setPosition(state.tip);
        labels[i]->setRotation(state.rotation);
        // Slots have a colour to show, so the name of a faded slot fades with it. Bone names keep
        // their plain look.
        if (!slots) continue;
        labels[i]->setOpacity(state.color.a);
        labels[i]->setColor(Color3B(state.color));
    }
}
