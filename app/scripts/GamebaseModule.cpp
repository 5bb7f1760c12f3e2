/*
 * Builds the script module gamebase, through which Lua code reaches animations, helper functions,
 * records of login and settings, and the view of a game. The Offer functions add names to the
 * module, bound to C++ members directly or through small lambdas where the arguments differ. Calls
 * go both ways: scripts call the bound methods, and events come back to handlers set with
 * setDelegate or RegisterLuaHandlerBase. A message to be sent isn't an argument: the script first
 * writes it into a shared buffer of GameViewBase.
 */
#include "app/scripts/GamebaseModule.h"

#include "app/AniManage.h"
#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "app/net/GameViewBase.h"
#include "app/net/QueueHold.h"
#include "engine/script/Binding.h"
#include "framework/PZDataForLua.h"
#include "platform/osapiBaseData.h"

namespace engine {

// A text that doesn't fit its field is a wrong argument.
template <size_t N>
struct ScriptType<FixedText<N>> {
    static const char* name() { return "string"; }
    static bool fits(lua_State* state, int index) {
        // A text of N bytes is already too long: a FixedText<16> takes up to 15. Bytes count, not
        // characters, so with three bytes a character in UTF-8 it's full after five. lua_isstring
        // also lets numbers through.
        return lua_isstring(state, index) && ScriptText::read(state, index).size() < N;
    }
    static FixedText<N> read(lua_State* state, int index) { return ScriptText::read(state, index); }
    static void push(lua_State* state, const FixedText<N>& text) { ScriptText::push(state, text); }
};

}  // namespace engine

namespace {

// The slot of an animation's handler. setDelegate stores under it and CallAnimationScript looks
// there, so both have to use the same number.
constexpr int kAnimationEvents = 10005;

int CallAnimationScript(AniBase* animation, AniBase::ScriptEvent event, float seconds) {
    const int handler = ScriptHost::getInstance()->getObjectHandler(animation, kAnimationEvents);
    // No handler was set; the animation gets 0, the same as from a handler that returns 0.
    if (handler == 0) return 0;
    osapiBaseData data{{static_cast<int>(event)}, {}, {}};
    // Only Frame carries a time, so a handler mustn't expect one with other events.
    if (event == AniBase::ScriptEvent::Frame) data.m_fParams.push_back(seconds);
    return data.Call(handler);
}

void OfferAnimations(ScriptModule& module) {
    // Scripts may call ShowAni with two or three arguments; the third is accepted and has no
    // effect. destroy gives up one reference, so a script must not use the queue afterwards unless
    // something else holds it.
    module.type<AniManage, PZGameLayer>("AniManage")
        .constructor()
        .method("destroy", [](AniManage* queue) { queue->release(); })
        .method("ShowAni", [](AniManage* queue, AniBase* animation,
                              bool lockMsg) { queue->ShowAni(animation, lockMsg); })
        .method("ShowAni", [](AniManage* queue, AniBase* animation, bool lockMsg,
                              bool) { queue->ShowAni(animation, lockMsg); })
        .method("Clear", &AniManage::Clear);

    // Both make one that its queue or its parent keeps.
    const auto create = [] { return make<AniBase>(); };
    module.type<AniBase, PZGameLayer>("AniBase")
        .function("create", create)
        .function("new", create)
        .method("CallBackAniStart", &AniBase::CallBackAniStart)
        .silent()
        .method("CallBackAniEnd", &AniBase::CallBackAniEnd)
        .method("UpdateFrame", &AniBase::UpdateFrame)
        .method("setDelegate",
                [](AniBase* animation, ScriptFunction handler) {
                    // The handler is filed under the animation object, so each animation has its
                    // own and CallAnimationScript finds it from the pointer alone.
                    ScriptHost::getInstance()->setObjectHandler(animation, kAnimationEvents, handler);
                })
        .expecting("2")
        .field("m_bLockMsg", &AniBase::m_bLockMsg)
        .field("m_iAniFrameIndex", &AniBase::m_iAniFrameIndex);
    // Gives AniBase the way back into Lua: handlers set with setDelegate are reached through this
    // function.
    AniBase::SetScriptCall(CallAnimationScript);
}

void OfferHelpers(ScriptModule& module) {
    // Called without an object. The strings are what scripts use, so renaming a C++ function must
    // leave them as they are.
    module.type<BaseGlobal>("BaseGlobal")
        .function("IsSameDay", BaseGlobal::IsSameDay)
        .function("GetJSON", BaseGlobal::GetJSON)
        .function("GetXML", BaseGlobal::GetXML)
        .function("GetOtherCount", BaseGlobal::GetOtherCount)
        .function("CutTTFWidth", BaseGlobal::CutTTFWidth)
        .function("GetUTF8TextNum", BaseGlobal::GetUTF8TextNum)
        .function("CutUTF8TextNum", BaseGlobal::CutUTF8TextNum)
        .function("GetDirAllFolder", BaseGlobal::GetDirAllFolder)
        .function("GetDirAllFiles", BaseGlobal::GetDirAllFiles)
        .function("removeDir", BaseGlobal::removeDir)
        .function("GetDistance", BaseGlobal::GetDistance);
}

void OfferRecords(ScriptModule& module) {
    // Scripts know the type as UserLoginDataDef. A record from create stands on its own until the
    // script hands it to something such as IniParaInfo. Where a field is a FixedText, the length
    // check above applies.
    module.type<UserLoginData>("UserLoginDataDef")
        .constructor("create")
        .field("iEnterGameID", &UserLoginData::iEnterGameID)
        .field("iImageIndex", &UserLoginData::iImageIndex)
        .field("iUserID", &UserLoginData::iUserID)
        .field("szUserName", &UserLoginData::szUserName)
        .field("szNickName", &UserLoginData::szNickName)
        .field("szPasswd", &UserLoginData::szPasswd)
        .field("szUserToken", &UserLoginData::szUserToken)
        .field("iMoney", &UserLoginData::iMoney)
        .field("iYBNum", &UserLoginData::iYBNum)
        .field("iBankYBNum", &UserLoginData::iBankYBNum)
        .field("iPokerMoney", &UserLoginData::iPokerMoney)
        .field("iOnlineTime", &UserLoginData::iOnlineTime)
        .field("iClientVersionNum", &UserLoginData::iClientVersionNum)
        .field("iCpTicket", &UserLoginData::iCpTicket)
        .field("iCpTicketOut", &UserLoginData::iCpTicketOut);

    // create makes a new record, not the one that GlobalInfoDef::Get() returns. The fields are
    // bare data: writing m_fOpenMusic or m_bOpenMusic neither tells the players nor saves the
    // file. Volumes are fractions here, 0.35 for the 35 in the file.
    module.type<GlobalInfoDef>("GlobalInfoDef")
        .constructor("create")
        .field("m_iUserID", &GlobalInfoDef::m_iUserID)
        .field("m_szServerIP", &GlobalInfoDef::m_szServerIP)
        .field("m_iServerPort", &GlobalInfoDef::m_iServerPort)
        .field("m_szServerIP2", &GlobalInfoDef::m_szServerIP2)
        .field("m_iServerPort2", &GlobalInfoDef::m_iServerPort2)
        .field("m_szUserToken", &GlobalInfoDef::m_szUserToken)
        .field("m_szVersion", &GlobalInfoDef::m_szVersion)
        .field("m_iGameType", &GlobalInfoDef::m_iGameType)
        .field("m_iSelfImageIndex", &GlobalInfoDef::m_iSelfImageIndex)
        .field("m_iLockServerID", &GlobalInfoDef::m_iLockServerID)
        .field("m_iServerID", &GlobalInfoDef::m_iServerID)
        .field("m_iTableNumExtra", &GlobalInfoDef::m_iTableNumExtra)
        .field("m_bUseProxy", &GlobalInfoDef::m_bUseProxy)
        .field("m_iProxyType", &GlobalInfoDef::m_iProxyType)
        .field("m_strProxyServer", &GlobalInfoDef::m_strProxyServer)
        .field("m_iProxyPort", &GlobalInfoDef::m_iProxyPort)
        .field("m_strProxyAuthUser", &GlobalInfoDef::m_strProxyAuthUser)
        .field("m_strProxyAuthPwd", &GlobalInfoDef::m_strProxyAuthPwd)
        .field("m_iUseProxyTime", &GlobalInfoDef::m_iUseProxyTime)
        .field("m_iSelfMoney", &GlobalInfoDef::m_iSelfMoney)
        .field("m_iSelfYB", &GlobalInfoDef::m_iSelfYB)
        .field("m_iVipType", &GlobalInfoDef::m_iVipType)
        .field("m_iServerTime", &GlobalInfoDef::m_iServerTime)
        .field("m_fOpenMusic", &GlobalInfoDef::m_fOpenMusic)
        .field("m_fOpenSound", &GlobalInfoDef::m_fOpenSound)
        .field("m_bOpenEffect", &GlobalInfoDef::m_bOpenEffect)
        .field("m_bOpenMusic", &GlobalInfoDef::m_bOpenMusic)
        .field("m_bOpenSound", &GlobalInfoDef::m_bOpenSound)
        .field("m_iSoundType", &GlobalInfoDef::m_iSoundType)
        .field("m_iShowType", &GlobalInfoDef::m_iShowType)
        .field("m_bAuthenOK", &GlobalInfoDef::m_bAuthenOK)
        .field("m_szNickName", &GlobalInfoDef::m_szNickName)
        .field("m_iTableMoney", &GlobalInfoDef::m_iTableMoney)
        .field("m_bDebugLableShow", &GlobalInfoDef::m_bDebugLableShow)
        .field("m_iEnterGameID", &GlobalInfoDef::m_iEnterGameID)
        .field("m_bIOSReviewControl", &GlobalInfoDef::m_bIOSReviewControl)
        .field("m_iAllWinNum", &GlobalInfoDef::m_iAllWinNum)
        .field("cUsection", &GlobalInfoDef::cUsection)
        .field("szUserName", &GlobalInfoDef::szUserName)
        .field("m_bIfFirstIntoGame", &GlobalInfoDef::m_bIfFirstIntoGame);
}

// The message that the script has written into the buffer for it.
Bytes ScriptMessage() {
    // One buffer serves both ways of sending, so a script has to send its message before it writes
    // the next one.
    return GameViewBase::GetGamePZDataWithType(GameViewBase::GamePZDataForLuaType::SocketSendMsg)
        ->GetBuffer();
}

// LockMainMsg and UnLockMainMsg change the count directly, without the bookkeeping of QueueHold,
// so a script must pair them itself and skip unlocks still due after ClearMainMsgLock. That one
// goes through DropAll instead of just writing 0, so that holds taken earlier in C++ don't lower
// the new count. LockMainMsgTimer adds up: 500 and then 300 make 800 milliseconds.
void OfferConnection(ScriptClass<GameViewBase>& view) {
    // DelayCloseAllSocketConnect closes at once, whatever number it's given, and SendTestNetReq
    // ignores its number too.
    view.method("IniMainSocketAuthen", &GameViewBase::IniMainSocketAuthen)
        .method("IsMainSocketConnect", &GameViewBase::IsMainSocketConnect)
        .method("CloseAllSocketConnect", &GameViewBase::CloseAllSocketConnect)
        .method("DelayCloseAllSocketConnect",
                [](GameViewBase* view, float) { view->CloseAllSocketConnect(false); })
        .method("SendMsgToMainSocket",
                [](GameViewBase* view, int type) {
                    // Only the lower 16 bits of the type are passed on: 65537 becomes 1, and -1
                    // becomes 65535.
                    return view->SendMsgToMainSocket(ScriptMessage(), static_cast<uint16_t>(type));
                })
        .method("SendMsgToAllSocket",
                [](GameViewBase* view, int type) {
                    return view->SendMsgToAllSocket(ScriptMessage(), static_cast<uint16_t>(type));
                })
        .method("SendAuthenReq", &GameViewBase::SendAuthenReq)
        .method("SendTestNetReq", [](GameViewBase* view, float) { view->SendTestNetReq(); })
        .method("SingleServerCallbackTCPReadData",
                [](GameViewBase* view, std::string_view message, int length) {
                    // A negative length has to become 0 first: as size_t it would be huge, and
                    // substr would return the whole message. substr also cuts a length beyond the
                    // end, so 10 for a message of 3 bytes passes 3.
                    view->SingleServerCallbackTCPReadData(
                        AsBytes(message.substr(0, static_cast<size_t>(std::max(length, 0)))));
                })
        .method("UpdateNetMsgByScene", [](GameViewBase* view, float seconds) { view->update(seconds); })
        .method("ClearDataBeforeEnter", &GameViewBase::ClearDataBeforeEnter)
        .method("LockMainMsg", [](GameViewBase*) { ++GameViewBase::m_iLockMainMsgCount; })
        .method("UnLockMainMsg", [](GameViewBase*) { --GameViewBase::m_iLockMainMsgCount; })
        .method("ClearMainMsgLock", [](GameViewBase*) { QueueHold::DropAll(); })
        .method("LockMainMsgTimer",
                [](GameViewBase*, int milliseconds) { GameViewBase::m_iLockMainMsgTime += milliseconds; });
}

void OfferGameView(ScriptModule& module) {
    auto view = module.type<GameViewBase, PZGameLayer>("GameViewBase");
    // Passed by reference, so that both functions add to the same script type.
    OfferConnection(view);
    // The two quit methods take a sender or nothing and ignore it. Settings are read and written
    // by static functions, yet scripts call them on a view, which the lambdas drop. m_cLoginType
    // goes through 8 bits and is read as signed: -1 comes back as -1, but 200 as -56. The last two
    // properties are static, one value for all views.
    view.function("create", GameViewBase::create)
        .method("QuitGame", [](GameViewBase* view, std::optional<Ref*>) { view->QuitGame(); })
        .method("QuitGameToLobby", [](GameViewBase* view, std::optional<Ref*>) { view->QuitGameToLobby(); })
        .method("IniParaInfo", [](GameViewBase*, UserLoginData* login) { GameViewBase::IniParaInfo(*login); })
        .method("ReadLocalSetting", [](GameViewBase*) { GameViewBase::ReadLocalSetting(); })
        .method("WriteSettingInfo", [](GameViewBase*) { GameViewBase::WriteSettingInfo(); })
        .method("DebugMessageBox", &GameViewBase::DebugMessageBox)
        .method("GameEnterBackGround", &GameViewBase::CallBackGameEnterBackGround)
        .method("GameEnterForeGround", &GameViewBase::CallBackGameEnterForeGround)
        .method("ShowMaskLayer", &GameViewBase::ShowMaskLayer)
        .method("AddAllWinNum", &GameViewBase::AddAllWinNum)
        .method("AuthenResultOtherError", &GameViewBase::AuthenResultOtherError)
        .method("CallBackQuitGameLog", &GameViewBase::CallBackQuitGameLog)
        .method("CallBackNoMoneyKick", &GameViewBase::CallBackNoMoneyKick)
        .method("CallBackFirstVacResult", &GameViewBase::CallBackFirstVacResult)
        .method("GetAniManage", &GameViewBase::GetAniManage)
        .method("RegisterLuaHandlerBase",
                [](GameViewBase* view, GameViewBaseHandlerType type, ScriptFunction handler) {
                    view->RegisterLuaHandlerBase(type, handler);
                })
        .method("UnregisterLuaHandlerBase", &GameViewBase::UnregisterLuaHandlerBase)
        .function("GetNetExpLevel", GameViewBase::GetNetExpLevel)
        .function("SetLobbyPropTips", GameViewBase::SetLobbyPropTips)
        .function("SetLobbyShowGamePavilion", GameViewBase::SetLobbyShowGamePavilion)
        .function("GetGamePZDataWithType",
                  [](int type) -> std::optional<PZDataForLua*> {
                      PZDataForLua* data = GameViewBase::GetGamePZDataWithType(
                          static_cast<GameViewBase::GamePZDataForLuaType>(type));
                      // A number out of range gives the script no value, rather than an object
                      // around a null pointer.
                      if (!data) return std::nullopt;
                      return data;
                  })
        .property(
            "m_cLoginType",
            [](GameViewBase* view) { return static_cast<int>(static_cast<int8_t>(view->m_cLoginType)); },
            [](GameViewBase* view, int type) { view->m_cLoginType = static_cast<uint8_t>(type); })
        .property(
            "m_iRoomShowDuiHuanBox", [] { return GameViewBase::m_iRoomShowDuiHuanBox; },
            [](int value) { GameViewBase::m_iRoomShowDuiHuanBox = value; })
        .property(
            "m_bNeedSendPushMsg", [] { return GameViewBase::m_bNeedSendPushMsg; },
            [](bool value) { GameViewBase::m_bNeedSendPushMsg = value; });
}

}  // namespace

void OfferTableGamesToScripts() {
    ScriptModule module("gamebase");
    OfferAnimations(module);
    OfferHelpers(module);
    OfferRecords(module);
    OfferGameView(module);
    // Offers the type alone, with Scene as its base and no methods of its own.
    module.type<GameSceneBase, Scene>("GameSceneBase");
}
