#include "framework/Windows.h"
#include "slots/effects/ranking/Slot_RankingLayer.h"
#include "slots/framework/windows/NoticeWindows.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsEffectsRanking() {
    Windows::Add(SlotWindow::kRanking, [](const WindowRequest&) { return make<Slot_RankingLayer>(); });
}
