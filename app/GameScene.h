// The scene that shows this application's screens.
#pragma once

#include <map>
#include <string>

#include "app/GameSceneBase.h"
#include "common/ISceneCallBack.h"

// Stands for the lobby where else a game is named.
inline constexpr int kLobbyAsGame = 9999;

// Begins with the white layer and the video, then does what the platform's start string says: "1" shows the
// login, a login record in hexadecimal text enters that game. From the login the way leads through the
// loading screen into the lobby, from there through the list of rooms into a game, and back.
//
// Screens come from the factories "login" (kind: what it does by itself), "lobby_loading", "lobby" (kind 1:
// after the login), "room_list" (a RoomListLayer) and "game10" to "game13"; where there is none, a plain one
// stands in. Each hears of the background if it is an IShellScreen.
//
// A restart makes a new scene. Its screens go with the old one.
class GameScene : public GameSceneBase {
public:
    GameScene();
    ~GameScene() override;
    static GameScene* create() { return make<GameScene>(); }

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

    // --- GameSceneScreens.cpp: changing screens
    void ShowLoginLayer();
    void ShowLobbyLoding(int id) override;
    void ShowLobbyView(bool afterLogin);
    void ShowRoomList();
    void ShowGameView() override;
    // The loading of the lobby or of a game has ended.
    void GameResLoadingEnd(int id);
    void LobbyEnterGame(const std::string& login) override;
    void CreateGameView(int id) override;
    void ReCreateGameView() override;
    void QuitGameView(int mode) override;
    bool CallBackIntoGame(int autoGame, int centerServerId, int infoServerId,
                          const std::string& text) override;
    void CallBackProxyNotConnectIP(const std::string& host) override;
    void QuitLobbyView(int autoLogin) override;
    // The lobby couldn't be loaded: back to the login, which is still there.
    void QuitLobbyLoding();

    void ChangeDeviceOrientation() override;
    void SetDefaultDesignSize(bool landscape) override;
    // This application reads no command line: the start string of the login record as it is.
    std::string ParseCommandLine(const std::string&) override;

    // --- GameSceneLife.cpp: background, video, room codes
    void GameEnterBackGround();
    // True if the absence was so long that everything starts anew.
    bool GameEnterForeGroundNew();
    // Looks for the code of a friends' room in the clipboard; with `enter` the lobby goes there at once.
    void CheckRoomCode(bool enter);

    // --- GameSceneScripts.cpp: what scripts leave for each other and for native code, by name
    // The object isn't kept alive; null once it's gone.
    static void setLuaVoidPoint(const std::string& name, Ref* object);
    static Ref* getLuaVoidPoint(const std::string& name, bool clear = false);
    static void clearLuaVoidPoint(const std::string& name);
    static void clearAllLuaVoidPoint();
    static void setLuaValue(const std::string& name, const Value& value);
    static Value getLuaValue(const std::string& name, bool clear = false);
    static void clearLuaValue(const std::string& name);
    static void clearAllLuaValue();

    // The newest scene, or null.
    static GameScene* Current() { return dynamic_cast<GameScene*>(m_pGameScene); }
    // The video has been seen, or there is none. A login that comes later begins at once.
    static inline bool m_bVideoComplete = false;

private:
    // False while there is no start string.
    bool CheckUserLoginDataForLoadView();
    // False if the text is no record and there was none before.
    bool ShowGameFarmeBase(const std::string& login);
    PZGameLayer* CreateInstanceGameView(int id);
    void Show(const RefPtr<PZGameLayer>& screen);

    void BeginVideo();
    void FinishVideo();
    void VideoCompletedNextFrame();
    void ShceduleCheckVideoError();
    void ScheduleCheckAutoRoomCode(bool enter);

    bool m_bStartedNormally = false;  // else leaving the game ends the application
    RefPtr<Node> m_pWhiteLayer;
    RefPtr<ui::VideoPlayer> m_pVideoPlayer;
    int64_t m_llEnterBackGroundTime = 0;  // since the device started; 0 in the foreground

    static inline int m_iAutoLogin = kLikeLastTime;  // what the next login does by itself
    static inline std::map<std::string, WeakRef<Ref>> m_mapFromLuaVoidPoint;
    static inline std::map<std::string, Value> m_mapFromLuaValue;
};
