/*
 * Keeps flat nodes in step with the bones of a 3D figure. Each node is wrapped in a holder under
 * the caller's parent; updateSlot then moves the holder by the bone's place, and the node inside
 * it by the figure's place plus the offset. The map refers to the holders weakly, so one that has
 * gone is passed over.
 */
#include "slots/effects/model/Slot_ExSprite3D.h"

Slot_ExSprite3D* Slot_ExSprite3D::create(const std::string& modelFile) {
    auto* figure = make<Slot_ExSprite3D>();
    if (!figure->initWithFile(modelFile)) return nullptr;
    figure->setContentSize(figure->getBoundingBox().size);
    return figure;
}

Slot_ExSprite3D* Slot_ExSprite3D::create(const std::string& modelFile, const std::string& textureFile) {
    Slot_ExSprite3D* figure = create(modelFile);
    if (figure) figure->setTexture(textureFile);
    return figure;
}

void Slot_ExSprite3D::onEnter() {
    SkinnedModel::onEnter();
    schedule(&Slot_ExSprite3D::updateSlot, 1 / 60.0f);
}

void Slot_ExSprite3D::onExit() {
    SkinnedModel::onExit();
    unschedule(&Slot_ExSprite3D::updateSlot);
    // The holders stay in their parents but no longer follow, so after a return to the stage nodes
    // must be attached anew.
    m_mapSubNode.clear();
}

void Slot_ExSprite3D::addSlotExAttachment(const std::string& bone, Node* node, Node* parent,
                                          const Vec2& offset, int percent) {
    if (Mat4 place; !node || !parent || !getBoneTransform(bone, place)) return;
    Node* holder = Node::create();
    holder->setCascadeColorEnabled(true);
    holder->setCascadeOpacityEnabled(true);
    // Pinned finds the node by this name, so it mustn't be renamed later.
    node->setName(bone);
    node->setPosition(getPosition() + offset);
    holder->addChild(node);
    m_mapSubNode[bone].push_back({holder, offset, bone, getScaleX(), percent});
    parent->addChild(holder);
}

Node* Slot_ExSprite3D::getSlotExAttachment(const std::string& bone) const {
    const auto found = m_mapSubNode.find(bone);
    // A bone gets its map entry together with its first node, so the vector is never empty.
    return found == m_mapSubNode.end() ? nullptr : found->second.front().Pinned();
}

void Slot_ExSprite3D::ResetSlotExAttachmentPos(const std::string& bone, const Vec2& offset) {
    const auto found = m_mapSubNode.find(bone);
    if (found == m_mapSubNode.end()) return;
    // The nodes move at the next updateSlot.
    for (SubNodeInfo& info : found->second) info.ptOffset = offset;
}

void Slot_ExSprite3D::setSpr3DScale(float scale) {
    setScale(scale);
    for (const auto& [bone, infos] : m_mapSubNode)
        for (const SubNodeInfo& info : infos)
            if (Node* node = info.Pinned(); node && info.fBaseScale != 0)
                node->setScale(scale / info.fBaseScale);
}

// The name is a copy because the loop walks it up to the root. Bones at (10, 0) and (5, 20) add up
// to (15, 20).
Vec2 Slot_ExSprite3D::AccumulatedPlace(std::string bone) const {
    Vec2 sum;
    for (Mat4 place; !bone.empty() && getBoneTransform(bone, place); bone = getParentBone(bone))
        sum = sum + place.transformPoint(Vec2());
    return sum;
}

void Slot_ExSprite3D::updateSlot(float) {
    for (const auto& [bone, infos] : m_mapSubNode) {
        const Vec2 place = AccumulatedPlace(bone);
        for (const SubNodeInfo& info : infos) {
            if (!info.pHolder) continue;
            // With 50 percent, (40, 80) becomes (20, 40).
            info.pHolder->setPosition(info.iPosPercent < 1 ? place : place / 100 * info.iPosPercent);
            if (Node* node = info.Pinned()) node->setPosition(getPosition() + info.ptOffset);
        }
    }
}
