// A player's details in the look of the 777 room, and its emotes.
#pragma once

#include "slots/online/room/SlotOnline_PlayerDetailsInfo.h"

namespace SLOTONLINE_NS {

class VU777Zavoda_GameFaceUI : public ns_agame_qv_game::A_GameFaceUI {
public:
    VU777Zavoda_GameFaceUI()
        : A_GameFaceUI({.vipBadge = "cz777_lobby_information_vip.png",
                        .button = "cz777_lobby_information_f2.png",
                        .coolDown = "cz777_lobby_information_f1.png",
                        .mark = "cz777_lobby_information_f3.png",
                        .isBar = true}) {}
};

class VU777Zavoda_PlayerDetailsInfo : public SlotOnline_PlayerDetailsInfo {
public:
    using SlotOnline_PlayerDetailsInfo::SlotOnline_PlayerDetailsInfo;

protected:
    void Draw(const SlotOnline_PlayerNode& player) override;

private:
    // Above that place of his id.
    static void DrawPortrait(Node* panel, const SlotOnline_PlayerNode& player, const Vec2& place);
};

}  // namespace SLOTONLINE_NS
