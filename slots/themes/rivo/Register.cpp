/*
 * Adds Rivo's view to the slot themes, and a window maker for single symbols.
 */
#include "framework/Windows.h"
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/rivo/Rivo_GameView.h"
#include "slots/themes/rivo/Rivo_Roller.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesRivo() {
    AddSlotTheme<Rivo_GameView>(kSlotRivo);
    Windows::Add(SlotWindow::kGuideSymbol, [](const WindowRequest& request) {
        // The icon has no reel; request.kind is its symbol.
        auto* icon = make<Rivo_Icon>(nullptr);
        icon->setIcon(request.kind);
        return icon;
    });
}
