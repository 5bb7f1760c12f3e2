#include "lobby/union/members/VK_QvBaseUnionUserItem.h"

#include "lobby/main/ProfileParts.h"

using namespace unions;

void VK_QvBaseUnionUserItem::Build() {
    constexpr int kLeaderRole = 2;
    Node* plate = AddPlate(72, kShow);
    const bool leads = m_Player.iRole == kLeaderRole;
    AddPlayer(plate, m_Player, {50, {35, 36}, {16, 53}, {leads ? 101.0f : 70.0f, 50}, {70, 22}, 22});
    if (leads) AddFrame(plate, "VK_gh_icon_1.png", {80, 50});
    AddPoints(plate);
    if (m_Player.iUserID != User().iUserID) return AddButtons(plate);
    WatchPlayersLook(plate, [this] {
        removeAllChildren();
        Build();
    });
}

// The leader has two buttons in a row, which leave less room.
void VK_QvBaseUnionUserItem::AddPoints(Node* plate) const {
    const auto score = Union().scores.find(m_Player.iUserID);
    const int points = score == Union().scores.end() ? 0 : score->second.iScore;
    const bool isNarrow = Union().bIsLeader;
    AddFrame(plate, "VK_gh_icon_grjf_s.png", isNarrow ? Vec2(241, 50) : Vec2(261, 36));
    AddText(plate, Amount(points, kDigits), {22, kOchre, kRegular, isNarrow ? kMiddle : kLeft},
            isNarrow ? Vec2(241, 21) : Vec2(281, 36));
}

void VK_QvBaseUnionUserItem::AddButtons(Node* plate) {
    constexpr int kChatCaption = 34, kExpelCaption = 35;
    constexpr Vec2 kLast = {505, 36}, kLastButOne = {358, 36};
    const bool mayExpel = Union().bIsLeader;
    if (mayExpel)
        AddButton(plate, kYellowButton, kExpelCaption, "BtnKickOut", Reports(kKickOut), kLast, kInRow);
    if (VK_LogicLayer::IFShowLobbyChat())
        AddButton(plate, kGreenButton, kChatCaption, "BtnChat", Reports(kChat),
                  mayExpel ? kLastButOne : kLast, kInRow);
}
