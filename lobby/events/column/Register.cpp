#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/events/column/CommonActivity.h"

void RegisterLobbyEventsColumn() {
    // id: the game. There needn't be a host.
    Windows::Add("table_activities", [](const WindowRequest& request) {
        return CommonActivity::create(HostOf(request), request.id);
    });
}
