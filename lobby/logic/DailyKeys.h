// What the application counts or marks once a day for each player, by its key in the store.
#pragma once

#include <cstddef>
#include <iterator>

enum class DailyKey {
    kHasPlayed,
    kTicketReminder,
    kTableHands,
    kSendCoinsTip,
    kActivityGuide,
    kFirstCharge,
    kActivityTip,
    kSlotActivityTip,
    kSlotShare,
    kSpinSkins,
    kEvents,
    kRankings,
    kExchangeTip,
    kTaskWheel,
    kShopExchange,
    kSlotChallenge,
    kVipContact,
};

// In the order of DailyKey. The login of a new day empties all of them.
inline constexpr const char* kDailyKeys[] = {
    "today_into_game_%d",
    "today_lobby_show_lettory_%d",
    "today_game_num_%d",
    "today_show_send_tips_%d",
    "today_lobby_show_act_yd_%d",
    "today_lobby_show_first_charge_%d",
    "today_show_act_tips_%d",
    "today_show_act_slots_tips_%d",
    "today_slots_bigwin_shoot_%d",
    "today_slotspinskinstips_%d",
    "today_lobby_show_event_%d",
    "key_ranking_show",  // whoever plays
    "Today_Change_PK_hf_Tip_%d",
    "today_lobby_show_task_wheel_%d",
    "today_shop_show_change_%d",
    "today_lobby_show_slot_challenge_%d",
    "today_vip_make_connects_%d",
};
static_assert(std::size(kDailyKeys) == static_cast<size_t>(DailyKey::kVipContact) + 1);

// With a placeholder for the player's id, see ForUser.
constexpr const char* KeyOf(DailyKey key) { return kDailyKeys[static_cast<size_t>(key)]; }
