#include "app/GameScene.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "script/application/ApplicationModules.h"
#include "script/hosts/LuaBuyuGameView.h"
#include "script/hosts/LuaGameView.h"

namespace {

// Changes to the scene's store can't fail.
template <class... Arguments>
struct AlwaysTrue {
    template <void (*kChange)(Arguments...)>
    static bool Of(Arguments... arguments) {
        kChange(arguments...);
        return true;
    }
};

void OfferGameScene(ScriptModule& module) {
    using Name = const std::string&;
    module.type<GameScene, GameSceneBase>("GameScene")
        .property("m_ptLOffset", [] { return GameScene::m_ptLOffset; })
        .property("m_ptROffset", [] { return GameScene::m_ptROffset; })
        .property("m_ptTOffset", [] { return GameScene::m_ptTOffset; })
        .property("m_ptBOffset", [] { return GameScene::m_ptBOffset; })
        .property("m_ptSceneMid", [] { return GameScene::m_ptSceneMid; })
        .function("shareGameScene", GameScene::Current)
        // The shell keeps only screens of its own kind.
        .function("setGameView",
                  [](std::optional<Node*> view) {
                      GameScene::m_pGameView = dynamic_cast<PZGameLayer*>(view.value_or(nullptr));
                  })
        .function("shareLobbyLayer", VK_QvLobbyLayer::sharedLobbyLayer)
        .function("setLuaVoidPoint", &AlwaysTrue<Name, Ref*>::Of<GameScene::setLuaVoidPoint>)
        // An object knows its own type.
        .function("getLuaVoidPoint",
                  [](Name name, Name, ScriptBool clear) { return GameScene::getLuaVoidPoint(name, clear); })
        .function("clearLuaVoidPoint", &AlwaysTrue<Name>::Of<GameScene::clearLuaVoidPoint>)
        .function("clearAllLuaVoidPoint", &AlwaysTrue<>::Of<GameScene::clearAllLuaVoidPoint>)
        .function("setLuaValue", &AlwaysTrue<Name, const Value&>::Of<GameScene::setLuaValue>)
        .function("getLuaValue",
                  [](Name name, ScriptBool clear) { return GameScene::getLuaValue(name, clear); })
        .function("clearLuaValue", &AlwaysTrue<Name>::Of<GameScene::clearLuaValue>)
        .function("clearAllLuaValue", &AlwaysTrue<>::Of<GameScene::clearAllLuaValue>)
        .function("getLanguageType", [] { return GameScene::m_GlobalGameInfo.m_iLanguageType; });
}

// The lobby and both views keep functions of scripts by their types.
template <class T>
ScriptClass<T>& WithHandlers(ScriptClass<T>&& type) {
    return type
        .method(
            "RegisterLuaHandler",
            [](T* owner, int kind, ScriptFunction function) { owner->RegisterLuaHandler(kind, function); })
        .method("UnregisterLuaHandler", [](T* owner, int kind) { owner->UnregisterLuaHandler(kind); });
}

void UpdateActGiftInfo(VK_QvLobbyLayer* lobby, int kind, int v1, int v2, int v3, int v4, int v5, int v6,
                       int v7, int64_t v8, int64_t v9) {
    lobby->UpdateActGiftInfo(kind, {v1, v2, v3, v4, v5, v6, v7}, v8, v9);
}

void OfferLobby(ScriptModule& module) {
    using Lobby = VK_QvLobbyLayer;
    WithHandlers(module.type<Lobby, PZGameLayer>("VK_QvLobbyLayer"))
        .method("CallBackCommEvent", &Lobby::CallBackCommEvent, 0, 0, 0, 0, 0)
        .method("CallBackLobbyEvent", &Lobby::CallBackLobbyEvent, "", "", 0)
        .method("SetBtnMailXHD", kStrict<&Lobby::SetBtnMailXHD>)
        .method("UpdateActGiftInfo", UpdateActGiftInfo, 0, 0, 0, 0, 0, 0, 0, 0, 0)
        .method("ShareFromLuaGame", &Lobby::ShareFromLuaGame)
        .named("share_url share_type share_value")
        .method("LookAdFromLuaGame", &Lobby::LookAdFromLuaGame);
}

void OfferViews(ScriptModule& module) {
    WithHandlers(module.type<LuaGameView, PZGameLayer>("LuaGameView"))
        .function("GetInstance", LuaGameView::GetInstance)
        .method("SendMsgToMainSocket", &LuaGameView::SendMsgToMainSocket)
        .method("CloseLuaGame", &LuaGameView::CloseLuaGame)
        .withoutResult()
        .method("IsMainSocketConnect", &LuaGameView::IsMainSocketConnect)
        .method("IsAllSocketConnect", &LuaGameView::IsAllSocketConnect)
        .method("SetOrientation", &LuaGameView::SetOrientation)
        .method("IniMainSocketAuthen", kStrict<&LuaGameView::IniMainSocketAuthen>)
        .method("IniAllSocketAuthen", &LuaGameView::IniAllSocketAuthen)
        .method("QuitGameToLogin", &LuaGameView::QuitGameToLogin);

    using FishView = LuaBuyuGameView;
    WithHandlers(module.type<FishView, PZGameLayer>("LuaBuyuGameView"))
        .function("GetInstance", FishView::GetInstance)
        .method("CloseLuaGame", &FishView::CloseLuaGame)
        .withoutResult()
        .method("ShowChargeInfo", [](FishView* view, int kind) { return view->ShowChargeInfo(kind, -1, 0); })
        .method(
            "ShowChargeInfo",
            [](FishView* view, int kind, int64_t coins, int flag) {
                view->ShowChargeInfo(kind, coins, flag);
            },
            0)
        .method("GetActInfo", &FishView::GetActInfo);
}

}  // namespace

void register_all_wjGame() {
    ScriptModule module("wjGame");
    OfferGameScene(module);
    OfferLobby(module);
    OfferViews(module);
    OfferWidgetsToScripts(module);
    OfferShopToScripts(module);
    OfferRaceToScripts(module);
    module.constant("iMVersion", 1).constant("iSVersion", 1).constant("iTVersion", 1);
}
