// What the widgets of the rocket game share.
#pragma once

#include "games/betting/B_GlobalInfo.h"
#include "games/betting/BettingParts.h"
#include "games/betting/rocket/Rocket_RoomInfo.h"

namespace ns_brrocket {

// What widgets ask of the view through CallBackGameAni.
enum RocketCommand {
    kCashOut = 0,  // with the slot
    kShowUnlockPage = kAniShowUnlockPage,
    kShowerCoins = 2,
    kChatSwitchedOff = 3,
    kChatSwitchedOn = 4,
    kCoinsArrived = 5,
    kFirstMultipleTyped = 6,  // with the multiple
    kShowKeyBoard = 7,        // with the slot
    kGoShopping = kAniGoShopping,
    kSoundSwitchedOn = 9,
    kShakeScreen = 10,
    kSecondMultipleTyped = 11,
};

inline Rocket_RoomInfo& Room() { return *Rocket_RoomInfo::sharedBandarRoomInfo(); }
inline std::string RocketText(int line) { return GameText(kRocketGame, line); }
// The one skeleton that has all animations of the game.
inline constexpr char kCrashSkeleton[] = "eff_spine_XK_crash_tx";

inline std::string MultipleText(int multiple) { return FormatText("%.2fx", multiple / 100.0); }
// For multiples in lists and on those who jump off.
inline const char* SmallMultipleFont(int multiple) {
    constexpr const char* kFonts[] = {"rocket_bet_low_02_num.fnt", "rocket_bet_mid_02_num.fnt",
                                      "rocket_bet_hight_02_num.fnt"};
    return kFonts[std::min(ClassOf(multiple), kHighMultiple)];
}

}  // namespace ns_brrocket
