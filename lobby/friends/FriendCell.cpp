#include "lobby/friends/FriendCell.h"

#include "app/BaseGlobal.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "framework/Text.h"
#include "lobby/friends/FriendRules.h"
#include "lobby/friends/VK_QvFriendLayer.h"

using namespace social;

FriendCell::Player FriendCell::Player::Of(const GameFDApplyUserInfo& record) {
    return {{record.iUserID, record.iHeadID, record.iChargeNum, record.iHeadPropID},
            record.szNickName.Text(),
            record.iSex,
            record.iLevel,
            ToInt64(record.szMoney)};
}

void FriendCell::SetPlayer(Player player, const Size& size, float delay) {
    m_player = std::move(player);
    setName(FormatText("Player%d", UserId()));
    setContentSize(size);
    setTouchEnabled(true);
    SetDelay(delay);
}

Vec2 FriendCell::At(float x) const {
    return {x < 0 ? getContentSize().width + x : x, getContentSize().height / 2};
}

void FriendCell::Build() {
    AddStretched(this, "XK_friend_bgt.png", getContentSize(), {}, {.anchor = kLowerLeft});
    const AvatarLook avatar{.size = 70, .plainMargin = 14, .vipMargin = 24, .propMargin = m_look.propMargin};
    PutAt(this, MakeAvatar(m_player.face, avatar), At(m_look.avatarX));
    AddLevelBadge(this, m_player.level, {23, 69}, 0.82f, {-2, 4});
    AddNameAndCoins();
    BuildRightHalf();
}

void FriendCell::AddNameAndCoins() {
    const bool hasCoins = m_look.coinSize > 0;
    const Vec2 icon = At(m_look.iconX), text = icon + Vec2(22, 0);
    AddFrame(this, SexMark(m_player.sex), icon + Vec2(0, hasCoins ? 18 : 0), {.scale = hasCoins ? 0.79f : 1});
    AddCutText(this, m_player.name, {20, {191, 95, 0}, kSystem, kLeft}, text + Vec2(0, hasCoins ? 29 : 10),
               m_look.nameWidth);
    AddText(this, FormatText("ID:%d", UserId()), {20, {169, 128, 85}, kSystem, kLeft},
            text + Vec2(0, hasCoins ? 6 : -10));
    if (!hasCoins) return;
    AddFrame(this, "XK_grxx_icon_jb.png", icon + Vec2(0, -20), {.scale = 0.82f});
    AddText(this, BaseGlobal::GetMonyString(m_player.coins),
            {m_look.coinSize, {239, 101, 53}, kRegular, kLeft}, text + Vec2(0, -22));
}

void FriendCell::AddBubble(float width, const std::string& text, float textWidth, TextFont font) {
    AddStretched(this, "XK_friend_sq_sqy.png", {width, 64}, At(299.57f), {.anchor = kLeft});
    Label* label = AddText(this, text, {20, {222, 114, 85}, font, kLeft}, At(339.57f));
    label->setLineBreakWithoutSpace(font == kSystem);
    label->setDimensions(textWidth, 0);
}

void FriendCell::ShowWhereabouts(float x, int onlineState, int lastOnlineTime) {
    Discard(m_pWhereabouts);
    Node* lines = AddGroup(this, At(x));
    m_pWhereabouts = lines;
    const Whereabouts he = WhereaboutsOf(onlineState, lastOnlineTime);
    const TextLook look{22, he.isOnline ? Color3B(115, 188, 114) : Color3B(153, 153, 153)};
    AddText(lines, he.text, look, {0, he.game.empty() ? 0.f : 14});
    if (!he.game.empty()) AddText(lines, he.game, look, {0, -14});
}

void FriendCell::ShowMark(float x, Node* mark) {
    Discard(m_pMark);
    if (mark) m_pMark = PutAt(this, mark, At(x));
}

void FriendCell::ShowRelation(const CLFBFriendInfo& info) {
    constexpr float kX = -80;
    if (info.iGameFriendState == kGameFriend) return ShowMark(kX, CreateFrame("XK_friend_tj_ytj.png"));
    if (info.iGameFriendState == kApplied) return ShowMark(kX, CreateFrame("XK_friend_tj_yfs.png"));
    ShowMark(kX, CreateButton("XK_friend_btn_sq.png", "BtnApply", [info] {
                 PlayClick();
                 if (auto* window = VK_QvFriendLayer::sharedFriendLayer()) window->ShowAddFriendLayer(info);
             }));
}

void FriendCell::GiveGift(CLGameFriendInfo& info) {
    PlayClick();
    VK_QvFriendLayer* window = VK_QvFriendLayer::sharedFriendLayer();
    if (!window || !MayGiveGift(window) || info.iGiveFlag != 0 || !NeedNetwork(window)) return;
    info.iGiveFlag = 1;
    window->HandleGameFriendMutualMoney(VK_QvFriendLayer::kGiveGift, UserId());
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(LobbyText(kIsOnItsWayText), this, 2,
                                                               MiddleOf(*this) + Vec2(10, 0));
}
