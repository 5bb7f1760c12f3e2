#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "slots/framework/entry/Slot_IntoGameLayer.h"

void RegisterSlotsFramework() {
    using namespace SLOTCOMMON_NS;
    // One game at a time: a second tap on the way into one opens nothing.
    Windows::Add(windows::kSlotGame, [](const WindowRequest& request) -> Node* {
        const Slot_IntoGameLayer* running = Slot_IntoGameLayer::sharedIntoGameLayer();
        if (running && running->isRunning()) return nullptr;
        return Slot_IntoGameLayer::create(dynamic_cast<VK_QvLobbyLayer*>(request.host), request.id);
    });
}
