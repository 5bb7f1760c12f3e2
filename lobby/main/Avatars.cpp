#include "lobby/main/Avatars.h"

#include <algorithm>

#include "common/pieces/Pictures.h"
#include "common/pieces/Texts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/ProfileParts.h"

// A charge below 0 would mean the player's own.
static int FrameTypeOf(const AvatarFace& face, int others) {
    return RaVuzo_DedeViri::GetUserIconKuanType(VK_LogicLayer::GetVip(std::max(face.charge, 0)), others);
}

AvatarFace OwnFace() {
    const UserInfoDef& user = User();
    return {user.iUserID, user.iShowID, user.iTotalInfullNum, FrameInUse(), user.szImgUrl};
}

AvatarFace UpToDate(const AvatarFace& face) { return face.userId == User().iUserID ? OwnFace() : face; }

bool HasVipFrame(const AvatarFace& face) {
    return FrameTypeOf(face, AvatarLook::kPlainFrame) != AvatarLook::kPlainFrame;
}

RaVuzo_DedeViri* MakeAvatar(const AvatarFace& face, const AvatarLook& look) {
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(
        face.userId, face.url, face.head, {look.size, look.size}, FrameTypeOf(face, look.plainFrame),
        HasVipFrame(face) ? look.vipMargin : look.plainMargin, {}, face.frameProp, look.propMargin);
    return avatar;
}

Label* AddLevelBadge(Node* parent, int level, const Vec2& place, float scale, const Vec2& shift) {
    Sprite* badge = AddFrame(parent, "XK_grxx_icon_exp.png", place, {.scale = scale});
    return AddDigits(badge, "vorn_grxx_exp_num.fnt", std::to_string(level), MiddleOf(*badge) + shift,
                     {.kerning = -8});
}

Sprite* CreateGameIcon(int gameId) {
    const std::string icon = "VK_game_icon_" + std::to_string(gameId) + ".png";
    return CreatePicture(HasPicture(icon) ? icon : "VK_rk_icon_weizhi.png");
}

const char* SexIcon(int sex) { return sex != 0 ? "XK_grxx_icon_nv.png" : "XK_grxx_icon_nan.png"; }
