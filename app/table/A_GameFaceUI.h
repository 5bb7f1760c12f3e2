// The panel of emotes that can be thrown at a player.
#pragma once

#include <array>
#include <functional>
#include <string>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

namespace ns_agame_qv_game {

// How the panel looks in a game. Pictures are frames of the sheet; "%d" counts the emotes of a row.
struct FacePickerLook {
    std::string sheet = "com_vorn_game_userinfo_res.plist";
    std::string icon = "Com_grxx_dj_icon_%d.png";
    std::string vipIcon = "Com_grxx_dj_icon_vip%d.png";
    int firstVipIcon = 1;
    std::string vipBadge = "Com_grxx_dj_icon_vipIcon.png";  // may be empty
    // Empty ones are those of the host's top bar.
    std::string button = {}, coolDown = {}, mark = {};
    bool isBar = false;     // the cool-down shrinks to the bottom, else it's a ring
    int firstVipFace = 20;  // its number in messages
    int leastVip = 1;
};

// Two rows of six around its position; the second row is for VIP players. Each emote needs ten seconds before
// it can be thrown again, in whichever panel.
class A_GameFaceUI : public PZGameLayer {
public:
    static A_GameFaceUI* create(const FacePickerLook& look = {}) { return make<A_GameFaceUI>(look); }
    explicit A_GameFaceUI(const FacePickerLook& look = {}) : m_look(look) {}
    // The host must outlive the panel. The target is a place on the screen.
    void initGameFaceUI(IGameCallBack* host, int target);
    // For hosts of other kinds: `throwFace` hears the emote and the target.
    using ThrowCallback = std::function<void(int face, int target)>;
    void initGameFaceUI(IGameBaseCallBack* host, int target, ThrowCallback throwFace);
    void onEnter() override;
    void onExit() override;

private:
    static constexpr int kFaces = 12, kFirstVip = 6;
    struct Slot {
        WeakRef<ui::Button> button;
        WeakRef<ProgressTimer> coolDown;
        WeakRef<Node> mark;
    };

    void AddFace(int face);
    void OnBtnChatFace(int face);
    void ShowHistory();
    // Shows for how long it can't be thrown yet.
    void StartCoolDown(int face, double seconds);
    static double CoolDownLeft(int face);

    const FacePickerLook m_look;
    WeakListener<IGameBaseCallBack> m_pCallBack;
    ThrowCallback m_throwFace;
    int m_iTarget = -1;
    std::array<Slot, kFaces> m_slots;
    // When each can be thrown again, in seconds of the steady clock.
    static inline std::array<double, kFaces> m_dReadyAt{};
};

}  // namespace ns_agame_qv_game
