// The avatars of players in the lobby's lists and windows.
#pragma once

#include <string>

#include "common/pictures/RaVuzo_DedeViri.h"

// What a record says of a player's looks.
struct AvatarFace {
    int userId = 0;
    int head = 0;       // the number of a head that ships with the application
    int charge = 0;     // all that he has charged, which gives the VIP frame
    int frameProp = 0;  // comes in that frame's place
    std::string url = {};
};

// Of a record that has the usual names for it.
template <class Row>
AvatarFace FaceOf(const Row& row) {
    AvatarFace face{row.iUserId, row.iShowId, row.iVipInfullNum, row.iShowPropId};
    if constexpr (requires { row.szImgUrl; }) face.url = row.szImgUrl;
    return face;
}
// Of the player who is logged in.
AvatarFace OwnFace();
// A list is older than what the player has changed since: his own row gets his present looks.
AvatarFace UpToDate(const AvatarFace& face);

// See RaVuzo_DedeViri::initUserIcon.
struct AvatarLook {
    static constexpr int kBackgroundOnly = 0, kPlainFrame = 100;

    float size;
    int plainFrame = kPlainFrame;  // for players without a VIP level
    float plainMargin = 10, vipMargin = 10, propMargin = 30;
};

// Whether his VIP level gives him a frame.
bool HasVipFrame(const AvatarFace& face);
RaVuzo_DedeViri* MakeAvatar(const AvatarFace& face, const AvatarLook& look);
// The badge with his level, of which this answers the number. `shift` moves that out of the middle.
Label* AddLevelBadge(Node* parent, int level, const Vec2& place, float scale, const Vec2& shift);

// A question mark for a game without an icon. The frames are in "VK_game_icon_ui.plist".
Sprite* CreateGameIcon(int gameId);
// Frames of the profile's sheets.
const char* SexIcon(int sex);
