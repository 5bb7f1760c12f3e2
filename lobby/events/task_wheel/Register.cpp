#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/events/task_wheel/VK_QvTaskWheelLayer.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyEventsTaskWheel() {
    Windows::Add(windows::kTaskWheel,
                 [](const WindowRequest& request) { return make<VK_QvTaskWheelLayer>(HostOf(request)); });
}
