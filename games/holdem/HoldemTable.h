// What the widgets of the bonus hold'em table agree on.
#pragma once

#include "framework/FormatText.h"
#include "games/holdem/HoldemMessages.h"
#include "games/table/SeatRing.h"
#include "games/table/TableParts.h"

namespace ns_bouns_them_qv_game {

using namespace ns_agame_qv_game;

// Points are seen from the middle of the scene. Places run against the clock, from the lower left.
inline constexpr Vec2 g_vEmptySeat[kSeats] = {{-374, -124}, {0, -160}, {374, -124}, {480, 102}, {-480, 102}};
inline constexpr Vec2 g_vHandCardPos[kSeats] = {
    {-334, -124}, {70, -147}, {334, -124}, {440, 102}, {-440, 102}};
inline constexpr Vec2 g_vBetChipsPos[kSeats] = {
    {-250, -110}, {25, -65}, {250, -110}, {515, -100}, {-515, -100}};
inline constexpr Vec2 g_vPreBetPos[kSeats] = {{-140, -30}, {53, -30}, {210, -20}, {280, 68}, {-267, 15}};
inline constexpr Vec2 g_vBonusBetPos[kSeats] = {{-212, -20}, {-55, -30}, {135, -30}, {257, 20}, {-295, 76}};
inline constexpr Vec2 g_vAddAntePos[kSeats] = {{-228, -83}, {-16, -78}, {200, -77}, {338, 35}, {-365, 29}};
inline constexpr Vec2 g_vBetStatePos[kSeats] = {{0, -36}, {0, -36}, {0, -36}, {0, -36}, {0, -36}};
inline constexpr Vec2 g_selfHeadPos{-100, -155}, g_selfHandCardPos{66, -128}, g_selfBetStatePos{0, -45};
inline constexpr Vec2 g_BankerChipBoxPos{173, 143};
inline constexpr Vec2 kDealersHand{0, 140}, kDealersHead{0, 260};
inline constexpr SeatRing kRing{g_vEmptySeat, g_selfHeadPos};
inline constexpr int kDealerPlace = 99;  // for emotes and the player's card

// Degrees of a card on its way to or from a place.
inline constexpr float g_vePlayerRotate[kSeats] = {28, 0, -28, -48, 48};
// The order in which places get their cards, and show them.
inline constexpr int kPlaceOrder[kSeats] = {3, 2, 1, 0, 4};

// What the bonus spot pays, in stakes, from the class of a high card on.
inline constexpr int g_vBonusRate[] = {0, 0, 0, 3, 4, 5, 8, 40, 60, 100};

inline constexpr Color3B kTextRed{236, 122, 120};

// Of the game's text table.
enum TextLine {
    kLineCheck = 2,
    kLineChooseStake = 3,
    kLineYourTurn = 4,
    kLineRaise = 26,
    kLineFold = 27,
    kLineBeforeHandNames = 27,  // plus the hand's class
    kLineWaitForRound = 38,
    kLineWatch = 43,
};

// Keys of the table of sounds.
inline constexpr char kSoundChips[] = "index1", kSoundTurn[] = "index2", kSoundMusic[] = "index3",
                      kSoundBonus[] = "index4", kSoundPayment[] = "index5", kSoundFold[] = "index6",
                      kSoundCard[] = "index7", kSoundHurry[] = "index8", kSoundWin[] = "index27";

// The kind of CallBackGameAni with which the own seat tells that it has arrived.
inline constexpr int kAniSeatArrives = 4;

}  // namespace ns_bouns_them_qv_game
