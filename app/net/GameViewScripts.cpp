// Games written in script: their functions stand in for the callbacks of the view.
#include <lua.hpp>

#include "app/net/GameViewBase.h"
#include "framework/PZDataForLua.h"
#include "framework/scripts/ScriptTime.h"

using Type = GameViewBaseHandlerType;

// emplace doesn't overwrite an entry, so a second registration can't take over a type: unregister
// the old handler first.
void GameViewBase::RegisterLuaHandlerBase(GameViewBaseHandlerType type, int handler) {
    const RefPtr<ScriptHandlerEntry> entry = ScriptHandlerEntry::create(handler);
    m_mapHandler.emplace(type, entry);
}

void GameViewBase::UnregisterLuaHandlerBase(GameViewBaseHandlerType type) { m_mapHandler.erase(type); }

// The buffers are static, so all views and scripts share the same three, and what one event leaves
// in them stays until something resets or overwrites it. Scripts pass the type as a plain number,
// hence the check: 2 is the last valid index, 3 gives null.
PZDataForLua* GameViewBase::GetGamePZDataWithType(GamePZDataForLuaType type) {
    static PZDataForLua buffers[3];
    const auto index = static_cast<size_t>(type);
    return index < std::size(buffers) ? &buffers[index] : nullptr;
}

// The function takes its values from the buffers; what it returns, or 0.
int GameViewBase::CallScriptHandler(GameViewBaseHandlerType type, std::optional<int> value,
                                    std::optional<Bytes> message) {
    const auto found = m_mapHandler.find(type);
    if (found == m_mapHandler.end()) return 0;
    const RefPtr<ScriptHandlerEntry> function = found->second;  // it may unregister itself
    // Without a value the Interactive buffer isn't touched, so the function may still find the
    // number of an earlier event there.
    if (value) {
        PZDataForLua& values = *GetGamePZDataWithType(GamePZDataForLuaType::Interactive);
        values.Reset();
        values.SetIntValue(*value);
        values.Reset(false);
    }
    // Has to come before the call, because the function gets no arguments and reads the message
    // from this buffer. If it sets off another event with a message, its own is overwritten.
    if (message) GetGamePZDataWithType(GamePZDataForLuaType::SocketRecMsg)->SetBuffer(*message);

    int result = 0;
    // Asks for one result, which lies on top of the Lua stack. Booleans need their own branch,
    // since lua_tointeger gives 0 for true; nil becomes 0 as well.
    ScriptHost::getInstance()->callHandler(function->getHandler(), {}, 1, [&](lua_State* state) {
        result =
            lua_isboolean(state, -1) ? lua_toboolean(state, -1) : static_cast<int>(lua_tointeger(state, -1));
    });
    return result;
}

void GameViewBase::ShowMaskLayer(bool show) { CallScriptHandler(Type::ShowMaskLayer, show); }
void GameViewBase::CallBackQuitGameLog() { CallScriptHandler(Type::QuitGameLog); }
void GameViewBase::CallBackNoMoneyKick() { CallScriptHandler(Type::NoMoneyKick); }
void GameViewBase::CallBackNetDelayTime() { CallScriptHandler(Type::NetDelayTime); }

void GameViewBase::CallBackHandleMainSocketNetMsg(Bytes message) {
    CallScriptHandler(Type::MainSocketNetMsg, {}, message);
}
// True from the script, or a number other than 0, counts as yes; without a handler the answer is
// no.
bool GameViewBase::CallBackFirstHandleMainSocketNetMsg(Bytes message) {
    return CallScriptHandler(Type::FirstMainSocketNetMsg, {}, message) != 0;
}
void GameViewBase::CallBackHandleAllSocketNetMsg(Bytes message) {
    CallScriptHandler(Type::AllSocketNetMsg, {}, message);
}

void GameViewBase::CallBackAuthenResOK(int withoutRoomList) {
    CallScriptHandler(Type::AuthenResOK, withoutRoomList);
}
void GameViewBase::CallBackKickOutServerNotice(int code, const CommonClientRes* notice) {
    // Without a notice an empty message is set, not none, so the function doesn't take the bytes
    // of an earlier message for a notice.
    CallScriptHandler(Type::KickOutServerNotice, code, notice ? RecordBytes(*notice) : Bytes());
}
void GameViewBase::CallBackShowBullInfo(Bytes message) { CallScriptHandler(Type::ShowBullInfo, {}, message); }
// The argument goes unused: the function gets the value of ScriptTime() instead.
void GameViewBase::CallBackUpdate(int64_t) { CallScriptHandler(Type::Update, ScriptTime()); }
void GameViewBase::CallBackGameEnterForeGround() { CallScriptHandler(Type::EnterForeGround); }

void GameViewBase::CallBackHandleActiveMoney(Bytes message) {
    CallScriptHandler(Type::ActiveMoney, {}, message);
}
void GameViewBase::CallBackHandleActGameBaseTaskInfo(Bytes message) {
    CallScriptHandler(Type::TaskInfo, {}, message);
}
void GameViewBase::CallBackHandleActGameBaseTaskTips(Bytes message) {
    CallScriptHandler(Type::TaskTips, {}, message);
}
void GameViewBase::CallBackHandleActGameGetLiBao(Bytes message) {
    CallScriptHandler(Type::GetLiBao, {}, message);
}
void GameViewBase::CallBackHandleNetWorkTestNotice(Bytes message, bool own) {
    CallScriptHandler(Type::NetWorkTestNotice, own, message);
}
void GameViewBase::CallBackHandleUserPropInfoRes(Bytes message) {
    CallScriptHandler(Type::UserPropInfo, {}, message);
}
void GameViewBase::onKeyPressed(int keyCode, Event*) { CallScriptHandler(Type::KeyPressed, keyCode); }
