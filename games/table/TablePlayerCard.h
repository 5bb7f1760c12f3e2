// The card that opens beside a seat and tells who sits there.
#pragma once

#include <string>
#include <vector>

#include "app/Callbacks.h"
#include "app/table/A_TableInfo.h"
#include "framework/PZGameLayer.h"

namespace ns_agame_qv_game {

// How a card shows who the player is. That of the seated games, unless something else is said.
struct CardPortraitLook {
    Vec2 avatar = {109, 120};
    float avatarSize = 118, frameMargin = 26;
    int plainFrame = 0;  // the frame type of players who aren't VIP
    const char* idPlate = "VK_plcommon_info_id.png";
    float idBelow = 80;  // the avatar
    Color3B idColor = {236, 122, 120}, nameColor = idColor;
    const char *levelBadge = "VK_plcommon_info_level.png", *levelFont = "VK_plcommon_info_level_num.fnt";
    Vec2 level = {66, 163};
    float levelKerning = -3;
    Vec2 sex = {220, 151}, name = {245, 151};
    float fontSize = 22;
};
// Avatar, id, level, sex and name.
void AddCardPortrait(Node* card, const A_PlayerNode& player, const CardPortraitLook& look = {});

// Avatar, id, level, name, coins and games, on a card whose lower edge lies `lift` below them. The player who
// is logged in may see his activity coins too.
void AddPlayerCardRows(Node* card, const A_PlayerNode& player, float lift, bool withActivityCoins);

// Any touch closes it. One on the card does nothing else, and one on the same player's head doesn't open it
// again.
class TablePlayerCard : public PZGameLayer {
public:
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event*) override;
    void ClosePlayerDetailsInfo() { removeFromParent(); }

protected:
    // The sheets are loaded beside those that all cards need.
    explicit TablePlayerCard(std::vector<std::string> sheets = {}) : m_sheets(std::move(sheets)) {}

    // Comes on stage without a card. False if it shows that seat already, or the parent isn't there.
    bool Open(Node* parent, int seat, const Vec2& position, int zOrder);
    // The tall card has the emotes that can be thrown at that seat. Nothing changes if it shows the seat
    // already.
    void Show(const A_PlayerNode& player, Node* parent, IGameCallBack* host, int seat, const Vec2& position,
              bool isShort, int zOrder);
    static void AddEmotes(Node* card, IGameCallBack* host, int seat, const Vec2& place);

    static constexpr char kCard[] = "card";  // the child that Show adds

private:
    const std::vector<std::string> m_sheets;
    int m_iSeat = -1;
    WeakRef<Touch> m_closedBy;  // until the finger is lifted
};

}  // namespace ns_agame_qv_game
