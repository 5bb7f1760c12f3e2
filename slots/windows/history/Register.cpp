#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "slots/framework/windows/SlotWinHistory.h"
#include "slots/windows/history/Slot_HistoryBigWin.h"
#include "slots/windows/history/Slot_HistoryLayer.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsWindowsHistory() {
    SlotWinHistory::read = Slot_HistoryBigWin::ReadHistoryInfo;
    SlotWinHistory::add = [](int gameId, int kind, int64_t coins, int multiple) {
        Slot_HistoryBigWin::AddHistoryInfo(gameId, kind, coins, multiple);
    };
    SlotLobbyHooks::hasHistory = [] {
        Slot_HistoryBigWin::ReadHistoryInfo();
        return !Slot_HistoryBigWin::GetHistoryInfo(Slot_HistoryBigWin::kNewest).empty();
    };
    Windows::Add(windows::kSlotHistory, [](const WindowRequest&) { return make<Slot_HistoryLayer>(); });
}
