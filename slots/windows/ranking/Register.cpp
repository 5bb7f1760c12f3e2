#include "framework/Windows.h"
#include "slots/framework/windows/NoticeWindows.h"
#include "slots/windows/ranking/Slot_RankingLayer.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsWindowsRanking() {
    Windows::Add(SlotWindow::kRanking, [](const WindowRequest&) { return make<Slot_RankingLayer>(); });
}
