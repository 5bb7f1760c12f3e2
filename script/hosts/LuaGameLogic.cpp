#include "script/hosts/LuaGameLogic.h"

#include "lobby/logic/Shorthands.h"

void LuaGameLogic::BlockGetServerInfo() {
    const Seat seat{m_view.GetBlockCenterServerID(), m_view.GetBlockServerID()};
    const bool isSeated = seat.serverId >= 1 && seat.lockServerId >= 1;
    EnterRoom(m_view.GetGameID(), User().iMoney, isSeated ? std::optional(seat) : std::nullopt);
}

void LuaGameLogic::CallBackGameError(int kind, int code, int, const std::string& text) {
    log("LuaGameLogic::CallBackGameError[%d][%d][%s]", kind, code, text.c_str());
    if (kind == 0) m_view.CallBackGameError(code, text);
    if (kind == 1) m_view.CallBackKickOutServer(code, text);
}
