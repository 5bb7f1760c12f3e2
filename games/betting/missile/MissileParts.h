// What the widgets of the missile game share.
#pragma once

#include "games/betting/B_GlobalInfo.h"
#include "games/betting/BettingParts.h"
#include "games/betting/missile/Missile_RoomInfo.h"

namespace ns_brmissile {

// What widgets ask of the view through CallBackGameAni.
enum MissileCommand {
    kCountWin = 0,
    kShowUnlockPage = kAniShowUnlockPage,
    kShowJackpotRules = 2,
    kResultClosed = 3,
    kAutoSwitchedOn = 4,
    kSendCollect = 5,
    kShowPickGame = 6,  // with the tier
    kShowKeyBoard = 7,
    kGoShopping = kAniGoShopping,
    kStakeChanged = 9,
    kJackpotShown = 10,
    kSendClaim = 11,
    kLeaveToLobby = 12,
    kSoundSwitchedOn = 13,
};

// The table has a camera of its own, which sees the nodes of this mask.
inline constexpr unsigned short kTableCamera = 2;

inline Missile_RoomInfo& Room() { return *Missile_RoomInfo::sharedBandarRoomInfo(); }
inline std::string MissileText(int line) { return GameText(kMissileGame, line); }
// The one skeleton that has nearly all animations of the game.
inline constexpr char kMainSkeleton[] = "vorn_main_EFF_missile";
// As animations name it; empty if it isn't a tier.
inline std::string TierName(int tier) {
    constexpr const char* kNames[kTiers] = {"mini", "minor", "major", "grand"};
    return IsTier(tier) ? kNames[tier - kMini] : "";
}

}  // namespace ns_brmissile
