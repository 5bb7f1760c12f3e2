#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "slots/framework/entry/Slot_IntoGameLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"

using namespace SLOTCOMMON_NS;

static void AddSlotLobby() {
    Windows::Add(windows::kSlotLobby, [](const WindowRequest& request) {
        return Slot_MoreGameLayer::create(dynamic_cast<VK_QvLobbyLayer*>(request.host), request.id);
    });
    SlotLobbyHooks::shown = &Slot_MoreGameLayer::sharedMoreGameLayer;
    SlotLobbyHooks::tell = [](const std::string& text) {
        Slot_MoreGameLayer* lobby = Slot_MoreGameLayer::sharedMoreGameLayer();
        if (lobby) lobby->CallBackGetMoney(text);
        return lobby != nullptr;
    };
    SlotLobbyHooks::press = [](SlotLobbyHooks::Button button) {
        Slot_MoreGameLayer* lobby = Slot_MoreGameLayer::sharedMoreGameLayer();
        if (!lobby) return;
        if (button == SlotLobbyHooks::kBack)
            lobby->OnBtnBack();
        else
            lobby->OnBtnGetMoney();
    };
}

static Slot_BaseMainUILayer* RunningScreen() {
    const Node* view = Slot_BaseGameView::shareGameView();
    if (!view || Slot_BaseGameLogic::shareGameLogic()->IsInReplayGame()) return nullptr;
    for (const RefPtr<Node>& child : view->getChildren())
        if (auto* screen = dynamic_cast<Slot_BaseMainUILayer*>(child.get())) return screen;
    return nullptr;
}

// Dig-dig, which hides the game, has had the coins from it and changes them now.
static bool BringBalance(bool isSelling) {
    Slot_BaseMainUILayer* screen = RunningScreen();
    if (!screen || !screen->isVisible()) return true;
    if (!(isSelling || screen->IsAtRest()) || Local().m_baseInfo.iFreeLeft > 0) return false;
    screen->HandBalanceToLobby();
    return true;
}

void RegisterSlotsFramework() {
    AddSlotLobby();
    SlotLobbyHooks::bringBalance = BringBalance;
    // One game at a time: a second tap on the way into one opens nothing.
    Windows::Add(windows::kSlotGame, [](const WindowRequest& request) -> Node* {
        const Slot_IntoGameLayer* running = Slot_IntoGameLayer::sharedIntoGameLayer();
        if (running && running->isRunning()) return nullptr;
        return Slot_IntoGameLayer::create(dynamic_cast<VK_QvLobbyLayer*>(request.host), request.id);
    });
}
