#include "script/hosts/ScriptHostView.h"

#include "app/GameApplication.h"
#include "app/GameScene.h"
#include "app/ScreenShape.h"
#include "common/BaseText.h"
#include "common/sound/GameSound.h"
#include "framework/BackKey.h"
#include "framework/ModalMask.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "script/com/SoundManage.h"

ScriptHostView::ScriptHostView(const char* rootName)
    : m_szRootName(rootName),
      m_iFirstOrientation(GameSceneBase::m_iGameOrientation),
      m_iOrientation(m_iFirstOrientation) {
    TakeBackKey(this);
}

void ScriptHostView::SetLuaGameInfo(const std::string& mainPath, const std::string& gameName, int gameId) {
    m_strMainPath = mainPath;
    m_strGameName = gameName;
    m_iGameID = gameId;
}

void ScriptHostView::onEnter() {
    PZGameLayer::onEnter();
    // Another message may have taken the place of the one about the failure.
    AddModalMask(this, 0, [this] {
        if (m_bHasFailed) CloseLuaGame();
    });
    NotificationCenter* notices = NotificationCenter::getInstance();
    notices->addObserver(this, g_strAppEnterBack, [this](Ref*) { CallBackEnterBackGround(); });
    notices->addObserver(this, g_strAppEnterFore, [this](Ref*) { CallBackEnterForeGround(); });
}

void ScriptHostView::onExit() {
    PZGameLayer::onExit();
    m_handlers.clear();
    NotificationCenter::getInstance()->removeAllObservers(this);
    GameSound::shareGameSound()->StopAllSound();
    common_ns::SoundManage::getInstance()->StopOwnSoundAndMusic();
    if (m_iOrientation != m_iFirstOrientation) ScreenShape::Turn(true);
}

void ScriptHostView::RegisterLuaHandler(int type, int handler) {
    m_handlers[type] = ScriptHandlerEntry::create(handler);
}

int ScriptHostView::GetScriptHandler(int type) const {
    const auto found = m_handlers.find(type);
    return found == m_handlers.end() ? 0 : found->second->getHandler();
}

void ScriptHostView::CreateLuaGame() {
    if (!getChildByName(m_szRootName)) {
        GameSceneBase::CloseMsgBox();
        log("[CreateLuaGame]: create lua game view");
        GameScene::setLuaValue("LuaMainPath", m_strMainPath);
        if (!m_start.Run(m_strGameName)) removeChildByName(m_szRootName);
    }
    m_bHasFailed = false;
    m_bCreated = getChildByName(m_szRootName) != nullptr;
    if (m_bCreated) return;
    log("[CreateLuaGame]: create lua game error");
    m_start.Clear();
    TellAndLeave(g_szBaseText[kLineGameError]);
}

// The script may have left already.
void ScriptHostView::TellAndLeave(const std::string& text) {
    if (m_bClosing || !isRunning()) return;
    m_bHasFailed = true;
    GameSceneBase::ShowMsgBox(0, text, kMsgTell, this, [this](Ref*) { CloseLuaGame(); });
}

void ScriptHostView::CloseLuaGame() {
    if (m_bHasFailed) m_start.ShowHidden();
    VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
    if (!std::exchange(m_bClosing, true) && lobby) lobby->QuitSmallGame(m_iGameID);
    runAction(RemoveSelf::create());
}

void ScriptHostView::SetOrientation(int orientation) {
    m_iOrientation = orientation;
    ScreenShape::Turn(orientation == 0);
}
