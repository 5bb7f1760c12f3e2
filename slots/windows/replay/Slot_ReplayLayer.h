// What lies over a slot game while it plays a recording.
#pragma once

#include <string>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Shows whose spins these are and keeps all touches from the game. At the end the player may see them again,
// or share a picture. It stands in the middle of the screen.
class Slot_ReplayLayer : public ISlotReplayPanel {
public:
    explicit Slot_ReplayLayer(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

    void onEnter() override;
    void SetEndNodeVisible() override;
    void onBtnReplay();
    void onBtnClose();
    void onBtnShare();

private:
    void AddEndNode();
    void AddPlayNode();
    static Node* GetPlayerNode();
    // Of all buttons together, one tap a second counts.
    ui::Button* AddButton(Node* parent, const char* name, const char* face, const Vec2& place,
                          void (Slot_ReplayLayer::*action)());
    void ShowPlaying();

    // The screen is saved, gets its badges, and is saved again.
    using Saved = void (Slot_ReplayLayer::*)(bool success, const std::string& path);
    void Save(Node* node, const Size& size, bool wholeScreen, Saved next);
    void CallBackShot(bool success, const std::string& path);
    void NextFrameShare(Ref*);
    void SaveCallBack(bool success, const std::string& path);

    static constexpr const char* m_pShareName = "replay_share.png";
    static constexpr float fm_pAniTime = 0.2f;  // a step of the light's blinking

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    WeakRef<Node> m_pEndNode, m_pPlayNode, m_pRecordLight;
    WeakRef<ui::Button> m_pShareBtn;
    RefPtr<Sprite> m_pSharePic;
    int64_t m_llLastClickTime = 0;  // Unix seconds
};

}  // namespace SLOTCOMMON_NS
