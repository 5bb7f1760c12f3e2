// The emotes in the details of rooms without a look of their own.
#pragma once

#include "app/table/A_GameFaceUI.h"

namespace SLOTONLINE_NS {

class SlotOnline_GameFaceUI : public ns_agame_qv_game::A_GameFaceUI {
public:
    SlotOnline_GameFaceUI()
        : A_GameFaceUI({.sheet = "VK_game_userinfo_res.plist",
                        .icon = "VZ_grxx_dj_icon_%d.png",
                        .vipIcon = "VZ_grxx_dj_icon_%d.png",
                        .firstVipIcon = 7,
                        .vipBadge = {},
                        .button = "VZ_grxx_dj_bg.png",
                        .coolDown = "VZ_grxx_dj_zz.png",
                        .mark = "VZ_grxx_dj_xz.png",
                        .isBar = true}) {}
};

}  // namespace SLOTONLINE_NS
