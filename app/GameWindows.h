// How a game's view opens the lobby's windows beside its board, and hands them the server's messages.
#pragma once

#include <optional>
#include <string>

#include "app/GameWidgets.h"
#include "framework/Windows.h"

struct GameIconPos;

// The names of a game's children.
namespace game_children {
inline constexpr const char* kRules = "pQv_RulerLayer";
inline constexpr const char* kAwardChange = "pQvAwardChangeLayer";
inline constexpr const char* kActivityGuide = "pQvGameActiGuideLayer";
inline constexpr const char* kBulletin = "GameTopBull";
inline constexpr const char* kFirstCharge = "firstCharge";
inline constexpr const char* kShop = "shop";
}  // namespace game_children

// Opens a window of a higher room as a child of that name. Null if there is one already, or no such window.
Node* AddGameWindow(Node* game, const std::string& window, const std::string& name, int zOrder,
                    WindowRequest request = {});
bool IsShopOrOfferOpen(const Node& game);
// The shop, or the offer for a first purchase. Null if one of them is open already.
Node* AddShopOrOffer(Node* game, int zOrder);
// Opens what a ShopEnd names as the WantedOffer, if any, in place of the present one.
void ReplaceOffer(Node* game, int shopEnd);

// These take whole messages. The first is false if it shows nothing.
bool ShowBulletin(Node* game, int gameId, int zOrder, Bytes message);
void ShowVipEntry(Node* game, int gameId, int zOrder, Bytes message);

void AddCoinRankPanel(Node* game);
// Takes in a CoinRankRes, and tells the panel and the column, which may be null.
void ShowCoinRanks(const Node& game, IActivityColumn* column, Bytes message, int userId);

// For the lines that builds under test show.
Label* AddDebugLabel(Node* game);

// Wide and high screens move icons outwards, by less than what belongs to the edge.
Vec2 PlaceOfIcon(const Vec2& fromMiddle);
// Where the file wants it, if it says so.
std::optional<Vec2> ConfiguredPlace(const GameIconPos* icon);
