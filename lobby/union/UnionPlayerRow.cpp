#include "lobby/union/UnionPlayerRow.h"

#include "lobby/main/Avatars.h"

using namespace unions;

void unions::AddPlayer(Node* parent, const UnionUserInfo& player, const PlayerLayout& layout) {
    const AvatarFace face =
        UpToDate({player.iUserID, player.iHeadID, player.iVipInfullNum, player.iHeadPropID});
    const AvatarLook look{
        .size = layout.avatarSize, .plainMargin = 14, .vipMargin = layout.vipMargin, .propMargin = 28};
    PutAt(parent, MakeAvatar(face, look), layout.avatar);
    AddLevelBadge(parent, player.iLevel, layout.level, 0.62f, {-2, 4});
    const bool isOwn = player.iUserID == User().iUserID;
    AddCutText(parent, isOwn ? User().szNickName : player.szNickName.Text(),
               {22, layout.nameColor, kSystem, kLeft}, layout.name, layout.nameWidth);
    AddText(parent, FormatText("ID:%d", player.iUserID), {layout.idSize, layout.idColor, kRegular, kLeft},
            layout.id);
}

UnionPlayerRow::UnionPlayerRow(const char* kind, const UnionUserInfo& player, const Size& size)
    : m_Player(player) {
    setName(kind + std::to_string(player.iUserID));
    setContentSize(size);
    setTouchEnabled(true);
}

Node* UnionPlayerRow::AddPlate(float height, int action) {
    PutAt(this, CreateEmptyButton(getContentSize(), "BtnShow", WithClick(Reports(action))), MiddleOf(*this));
    return AddStretched(this, "VK_gh_player_bg.png", {getContentSize().width, height}, MiddleOf(*this));
}

Handler UnionPlayerRow::Reports(int action) {
    return [this, action] {
        if (const CallBack callBack = m_fnCallBack) callBack(m_Player.iUserID, action);
    };
}
