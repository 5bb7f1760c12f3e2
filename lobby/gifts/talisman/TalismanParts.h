// What the windows of talismans have in common.
#pragma once

#include <string>

#include "common/pieces/Pieces.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"

namespace gifts {

using Talisman = VK_LuckyTaismanSys::OneLuckFuInfoDef;

inline constexpr const char *kTalismanSkeleton = "vorn_YD_Eff_activity",
                            *kTalismanCross = "YD_btn_cloese.png";

inline VK_LuckyTaismanSys& Talismans() { return *VK_LuckyTaismanSys::getInstance(); }

// With the days that it has left below it.
Node* CreateTalismanIcon(const Talisman& talisman);
// Null without a picture.
Sprite* CreateYunLevelText(int level);
// Its games and its level.
void AddPanelInfo(Sprite* panel, const Talisman& talisman);
// Those of both, side by side; the present one may have ended.
void AddThPanelInfo(Sprite* panel, const Talisman& drawn, const Talisman& present);
// The panel of one talisman.
Sprite* CreateTalismanPanel(const Talisman& talisman);
// In the middle of its lower edge.
void AddPanelButton(Sprite* panel, ui::Button* button);

// A question over the window. Each of its buttons closes it, and then does what it's for.
struct TalismanQuestion {
    struct Answer {
        std::string picture;
        std::string caption;  // a text, or with `isFrame` a frame
        bool isFrame = false;
        Handler then = {};
    };
    std::string picture;  // that asks; empty for the one of the scene file
    Answer left, right;
};
void AskAboutTalisman(Node* window, const TalismanQuestion& question);

}  // namespace gifts
