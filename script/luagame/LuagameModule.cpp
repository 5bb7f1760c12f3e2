#include "script/luagame/LuagameModule.h"

#include <arpa/inet.h>

#include "app/BaseGlobal.h"
#include "app/net/GameConnection.h"
#include "framework/Hex.h"
#include "platform/OsApiBase.h"
#include "script/luagame/GameLayer.h"
#include "script/luagame/LuaScheduler.h"

namespace {

int CodeConvert(lua_State* state) {
    const char *from = luaL_checkstring(state, 1), *to = luaL_checkstring(state, 2);
    luaL_checkstring(state, 3);
    const std::string_view text = ScriptText::read(state, 3);
    ScriptText::push(state, OsApiBase::shareOsApi()->ConvertToPointedCode(from, to, text));
    if (lua_objlen(state, -1) > 0 || text.empty()) return 1;
    return luaL_error(state, "ConvertToPointedCode error in function 'CodeConvert' rt=%d", -1);
}

std::variant<bool, std::tuple<bool, std::string>> DecodeHex(std::string_view digits) {
    std::string bytes;
    if (!HexStringToCharArray(digits, bytes)) return false;
    return std::tuple(true, bytes);
}

void OfferHelpers(ScriptModule& module) {
    using Path = const std::string&;
    module.plainFunction("GetMilliSecond", Clock::wallMilliseconds)
        .plainFunction("GetJSON", BaseGlobal::GetJSON)
        .plainFunction("GetXML", BaseGlobal::GetXML)
        .plainFunction("GetUTF8TextNum", BaseGlobal::GetUTF8TextNum)
        .plainFunction("CutUTF8TextNum", BaseGlobal::CutUTF8TextNum)
        .plainFunction(
            "GetDirAllFolder",
            [](Path path, ScriptBool absolute) { return BaseGlobal::GetDirAllFolder(path, absolute); })
        .plainFunction(
            "GetDirAllFiles",
            [](Path path, ScriptBool absolute) { return BaseGlobal::GetDirAllFiles(path, absolute); })
        .plainFunction("RemoveDir",
                       [](Path path, ScriptBool absolute) { BaseGlobal::removeDir(path, absolute); })
        .plainFunction("StringToIntegerIP", [](const char* address) { return inet_addr(address); })
        .plainFunction("IntegerToStringIP", AddressText)
        .function("CodeConvert", CodeConvert)
        .plainFunction("CharArrayToHexString", [](const char* text) { return CharArrayToHexString(text); })
        .plainFunction("HexStringToCharArray", DecodeHex);
}

void OfferTimers(ScriptModule& module) {
    module
        .plainFunction("AddCustomSchedule",
                       [](float interval, int repeat, ScriptFunction function) {
                           LuaScheduler::Instance()->Add(function, interval, repeat);
                           return function.handler;
                       })
        .plainFunction("RemoveCustomSchedule", [](int handler) { LuaScheduler::Instance()->Remove(handler); })
        .plainFunction("PauseCustomSchedule", [](int handler) { LuaScheduler::Instance()->Pause(handler); })
        .plainFunction("ResumeCustomSchedule",
                       [](int handler) { LuaScheduler::Instance()->Resume(handler); });
}

void OfferGameLayer(ScriptModule& module) {
    module.type<GameLayer, Layer>("GameLayer")
        .function("new", [](std::optional<Unread>) { return new GameLayer; })
        .function("create", GameLayer::create)
        .method("AddNextFrameToDo",
                [](GameLayer* layer, ScriptFunction job) { layer->AddNextFrameToDo(job); })
        .withoutResult()
        .method("AddDelayTimeToDo",
                [](GameLayer* layer, float interval, int repeat, ScriptFunction job) {
                    layer->AddDelayTimeToDo(interval, job, repeat);
                    return job.handler;
                })
        .named("iTime iRepeat handler")
        .method("RemoveDelayTimeToDo", &GameLayer::RemoveDelayTimeToDo)
        .withoutResult()
        .method("AddPlist", &GameLayer::AddPlist)
        .method("RemovePlist", &GameLayer::RemovePlist)
        .method("SetNeedDisableOtherTouch", kStrict<&GameLayer::SetNeedDisableOtherTouch>)
        .method("BeginUpdate",
                [](GameLayer* layer, float interval, ScriptFunction update) {
                    layer->BeginUpdate(interval, update);
                    return update.handler;
                })
        .method("StopUpdate", [](GameLayer* layer) { layer->StopUpdate(false); })
        .withoutResult()
        .method("SetUpdateInterval", &GameLayer::SetUpdateInterval)
        .withoutResult();
}

}  // namespace

void lua_register_all_luagame() {
    ScriptModule module("luagame");
    OfferHelpers(module);
    OfferTimers(module);
    OfferGameLayer(module);
}
