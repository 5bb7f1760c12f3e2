#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

#include <algorithm>
#include <map>

#include "framework/FormatText.h"
#include "framework/Text.h"
#include "framework/framework.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"

namespace SLOTCOMMON_NS {

namespace {

// What players see before any server has told.
constexpr std::pair<int, int64_t> kFirstJackpots[] = {
    {kSlotRivo, 352'000'000},          {kSlotCsfff, 9'000'000'000}, {kSlotVozo, 352'000'000},
    {kSlotVU777Zavoda, 6'000'000'000}, {kSlotJjbx, 1'000'000'000},  {kSlotAztec, 8'000'000'000},
    {kSlotVodo, 600'000'000},
};

std::map<int, int64_t> g_otherJackpots;

const std::pair<int, int64_t>* FirstJackpot(int gameId) {
    const auto* first = std::ranges::find(kFirstJackpots, gameId, &std::pair<int, int64_t>::first);
    return first == std::end(kFirstJackpots) ? nullptr : first;
}

std::string KeyOf(int gameId) { return FormatText("jackpot_%d", gameId); }

}  // namespace

int64_t Slot_JackpotInfo::GetJackpot(int gameId) {
    const auto* first = FirstJackpot(gameId);
    if (!first) return g_otherJackpots[gameId];
    const std::string known = UserDefault::getInstance()->getStringForKey(KeyOf(gameId));
    return known.empty() ? first->second : ToInt64(known);
}

void Slot_JackpotInfo::SetJackpot(int gameId, int64_t amount) {
    if (VK_LogicLayer::shareLogicLayer()->m_bInReplayGame) return;  // it's that of another day
    if (FirstJackpot(gameId))
        UserDefault::getInstance()->setStringForKey(KeyOf(gameId), std::to_string(amount));
    else
        g_otherJackpots[gameId] = amount;
}

}  // namespace SLOTCOMMON_NS
