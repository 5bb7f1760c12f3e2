// The panel of emotes, as betting games show it.
#pragma once

#include "app/table/A_GameFaceUI.h"
#include "games/betting/B_AniFace.h"

namespace ns_bgame_qv_game {

class B_GameFaceUI : public A_GameFaceUI {
public:
    B_GameFaceUI()
        : A_GameFaceUI({.sheet = "VK_game_userinfo_res.plist",
                        .icon = "VZ_grxx_dj_icon_%d.png",
                        .vipIcon = "VZ_grxx_dj_icon_vip%d.png",
                        .vipBadge = "VZ_vip_jb.png",
                        .button = "VZ_grxx_dj_bg.png",
                        .coolDown = "VZ_grxx_dj_zz.png",
                        .mark = "VZ_grxx_dj_xz.png",
                        .isBar = true,
                        .firstVipFace = kFirstVipEmote,
                        .leastVip = 2}) {}

    // Before it enters. The owner hears the target with each emote.
    void initGameFaceUI(BIGameCallBack* owner, int target) {
        A_GameFaceUI::initGameFaceUI(owner, target, [view = ViewRef(owner)](int face, int to) {
            view.Call(&BIGameCallBack::CallBackSendFaceAni, face, to);
        });
    }
};

}  // namespace ns_bgame_qv_game
