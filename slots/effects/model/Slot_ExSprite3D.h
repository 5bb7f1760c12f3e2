// A figure that carries flat nodes on its bones.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "framework/framework.h"

// The nodes don't lie in the figure, whose depth and turn would bend them, but in a parent of the caller's
// choice. They follow while the figure is on stage, and are forgotten when it leaves.
class Slot_ExSprite3D : public SkinnedModel {
public:
    // Null if the file is missing or damaged.
    static Slot_ExSprite3D* create(const std::string& modelFile);
    static Slot_ExSprite3D* create(const std::string& modelFile, const std::string& textureFile);

    void onEnter() override;
    void onExit() override;

    // The node gets the bone's name, and stands at the figure's place plus the offset plus so many percent of
    // the bone's; below 1 is all of it. Without such a bone nothing happens.
    void addSlotExAttachment(const std::string& bone, Node* node, Node* parent, const Vec2& offset,
                             int percent);
    // The first one on that bone, or null.
    Node* getSlotExAttachment(const std::string& bone) const;
    void ResetSlotExAttachmentPos(const std::string& bone, const Vec2& offset);
    // The nodes grow with it.
    void setSpr3DScale(float scale);
    virtual void updateSlot(float);

private:
    struct SubNodeInfo {
        WeakRef<Node> pHolder;
        Vec2 ptOffset;
        std::string strBoneName;
        float fBaseScale;
        int iPosPercent;

        Node* Pinned() const { return pHolder ? pHolder->getChildByName(strBoneName) : nullptr; }
    };
    // Its own place and those of all bones above it, added up.
    Vec2 AccumulatedPlace(std::string bone) const;

    std::map<std::string, std::vector<SubNodeInfo>> m_mapSubNode;
};
