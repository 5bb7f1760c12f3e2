#include "app/GameScene.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "script/application/ApplicationModules.h"
#include "script/hosts/LuaBuyuGameView.h"
#include "script/hosts/LuaGameView.h"

namespace {

// An object that doesn't count references, such as a buffer: it lives while the script's value is kept.
struct ScriptRecord {
    KeptFunction value;
};

}  // namespace

namespace engine {

template <>
struct ScriptType<ScriptRecord> {
    static const char* name() { return "object"; }
    static bool fits(lua_State* state, int index) {
        return lua_isuserdata(state, index) && !isGoneObject(state, index);
    }
    static ScriptRecord read(lua_State*, int index) {
        return {ScriptHandlerEntry::create(ScriptHost::getInstance()->makeHandler(index))};
    }
    static void push(lua_State*, const ScriptRecord& record) {
        ScriptHost::getInstance()->pushHandler(record.value->getHandler());
    }
};

}  // namespace engine

namespace {

// What the scene's store can't hold.
std::map<std::string, ScriptRecord>& Records() {
    static auto* const records = new std::map<std::string, ScriptRecord>;
    return *records;
}

// Changes to the store can't fail.
bool KeepObject(const std::string& name, Ref* object) {
    Records().erase(name);
    GameScene::setLuaVoidPoint(name, object);
    return true;
}

bool KeepRecord(const std::string& name, ScriptRecord record) {
    GameScene::clearLuaVoidPoint(name);
    Records()[name] = record;
    return true;
}

// An object knows its own type.
std::variant<Ref*, ScriptRecord> KeptObject(const std::string& name, const std::string&, ScriptBool clear) {
    const auto found = Records().find(name);
    if (found == Records().end()) return GameScene::getLuaVoidPoint(name, clear);
    ScriptRecord record = found->second;
    if (clear) Records().erase(found);
    return record;
}

bool ClearObject(const std::string& name) {
    Records().erase(name);
    GameScene::clearLuaVoidPoint(name);
    return true;
}

bool ClearAllObjects() {
    Records().clear();
    GameScene::clearAllLuaVoidPoint();
    return true;
}

// Nor can those to its values.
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
        .function("setLuaVoidPoint", KeepObject)
        .function("setLuaVoidPoint", KeepRecord)
        .function("getLuaVoidPoint", KeptObject)
        .function("clearLuaVoidPoint", ClearObject)
        .function("clearAllLuaVoidPoint", ClearAllObjects)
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
