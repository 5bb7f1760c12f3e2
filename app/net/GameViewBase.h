// The base of every table game's view: its connection, its messages and its way in and out.
#pragma once

#include <deque>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "app/AniManage.h"
#include "app/IShellScreen.h"
#include "app/net/GameConnection.h"
#include "app/net/NetTest.h"
#include "framework/PZGameLayer.h"

// The functions of a script that stand in for callbacks which nobody overrides.
enum class GameViewBaseHandlerType {
    ShowMaskLayer,
    QuitGameLog,
    NoMoneyKick,
    NetDelayTime,
    MainSocketNetMsg,
    FirstMainSocketNetMsg,
    AllSocketNetMsg,
    AuthenResOK,
    KickOutServerNotice,
    ShowBullInfo,
    Update,
    EnterBackGround,
    EnterForeGround,
    ActiveMoney,
    TaskInfo,
    TaskTips,
    GetLiBao,
    NetWorkTestNotice,
    KeyPressed,
    UserPropInfo,
};

// It connects while the list of rooms is still on screen; the list pumps it until the server lets the player
// in. Messages of the game wait in a queue, from which one is handled a frame, unless animations hold it.
//
// With m_iGameType 1 there is no list of rooms, and the view never connects by itself.
class GameViewBase : public PZGameLayer, public INetLogic, public IShellScreen {
public:
    explicit GameViewBase(PZLoadingBase* loading = nullptr);
    ~GameViewBase() override;
    static GameViewBase* create() { return make<GameViewBase>(); }

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

    static inline GlobalInfoDef& m_GlobalInfo = GlobalInfoDef::Get();
    // What a login record says, with the settings of the device.
    static void IniParaInfo(const UserLoginData& login);

    // --- GameViewConnection.cpp
    // Connects anew and sends the player's login. The server's answer goes to the list of rooms, errors go
    // there or, at the table, to CallBackKickOutServerNotice.
    void IniMainSocketAuthen();
    void ConnectProxy();
    // The one to connect to from now on.
    void SetServer(const ClientServerInfo& server);
    void CloseAllSocketConnect(bool report);
    bool IsMainSocketConnect() const { return m_connection.IsConnected(GameConnection::kMain); }
    void SendAuthenReq(int line);
    // Fill in the message's head; -1 if it can't be sent.
    virtual int SendMsgToMainSocket(Bytes message, uint16_t type);
    virtual int SendMsgToAllSocket(Bytes message, uint16_t type);
    // Measures the delay every so many seconds; CallBackNetDelayTime tells that so many probes in a row got
    // no answer, which ends the test.
    void StartNetTest(float interval, int probes) { m_netTest.Start(interval, probes); }
    void StopNetTest() { m_netTest.Stop(); }
    void SendTestNetReq() { m_netTest.SendProbe(); }

    void CallbackDelSocketNode(int sockId, int reason) override;
    bool CallbackTCPReadData(int sockId, Bytes message) override;
    // As if it had come on the main connection.
    void SingleServerCallbackTCPReadData(Bytes message) {
        CallbackTCPReadData(GameConnection::kMain, message);
    }

    // --- the queue. Messages wait while one of the locks is above 0; all views share them.
    static inline int m_iLockMainMsgCount = 0;  // animations under way
    static inline int m_iLockMainMsgTime = 0;   // milliseconds
    void ClearDataBeforeEnter();

    // --- leaving the game
    void QuitGame();
    void QuitGameToLobby();
    void QuitGameToLogin();
    // The answer to the offer that leaving players see: 0 and 1 leave, 1 has the rooms make an offer too.
    virtual void CallBackFirstVacResult(int result, int);
    static inline int m_iRoomShowDuiHuanBox = 0;
    // Turns the screen, which takes a new view.
    void ChangeDeviceOrientation();

    // Stretches a view that was made for that size over the window's pixels.
    void ScalelScreen(float width, float height);

    // --- GameViewSettings.cpp
    static void ReadLocalSetting();
    static void WriteSettingInfo();
    // 1 to 100; 0 beyond that.
    static int GetNetExpLevel(int exp);
    void AddAllWinNum(int count) { m_GlobalInfo.m_iAllWinNum += count; }
    // What the lobby shows the next time.
    static void SetLobbyPropTips(int userId, int propId);
    static void SetLobbyShowGamePavilion();

    AniManage* GetAniManage() const { return m_pAniManage; }
    // A line on the screen, if the build shows them.
    void DebugMessageBox(const std::string& text);

    // --- GameViewScripts.cpp: what games override. Here the script's function is called, if there is one.
    // The first function of a type stays.
    void RegisterLuaHandlerBase(GameViewBaseHandlerType type, int handler);
    void UnregisterLuaHandlerBase(GameViewBaseHandlerType type);
    // Buffers that all views share: the script's message to send, the one received, and single values.
    enum class GamePZDataForLuaType { SocketSendMsg, SocketRecMsg, Interactive };
    // Null for anything else.
    static PZDataForLua* GetGamePZDataWithType(GamePZDataForLuaType type);

    virtual void ShowMaskLayer(bool show);
    virtual void CallBackQuitGameLog();
    virtual void CallBackNoMoneyKick();
    virtual void CallBackNetDelayTime();
    virtual void CallBackHandleMainSocketNetMsg(Bytes message);
    // On arrival; true consumes the message.
    virtual bool CallBackFirstHandleMainSocketNetMsg(Bytes message);
    virtual void CallBackHandleAllSocketNetMsg(Bytes message);
    // The server has let the player in; 1 if it was without the list of rooms.
    virtual void CallBackAuthenResOK(int withoutRoomList);
    // The server ends the game, or the connection failed: then there is a GameConnectionError and no notice.
    virtual void CallBackKickOutServerNotice(int code, const CommonClientRes* notice);
    virtual void CallBackShowBullInfo(Bytes message);
    // Every frame, with the time in milliseconds.
    virtual void CallBackUpdate(int64_t now);
    void CallBackGameEnterBackGround() override;
    void CallBackGameEnterForeGround() override;
    virtual void CallBackHandleActiveMoney(Bytes message);
    virtual void CallBackHandleActGameBaseTaskInfo(Bytes message);
    virtual void CallBackHandleActGameBaseTaskTips(Bytes message);
    virtual void CallBackHandleActGameGetLiBao(Bytes message);
    // `own` is the client's own answer to a probe that came back.
    virtual void CallBackHandleNetWorkTestNotice(Bytes message, bool own);
    virtual void CallBackHandleUserPropInfoRes(Bytes message);
    void onKeyPressed(int keyCode, Event* event) override;

    // Tells the list of rooms.
    virtual void AuthenResultOtherError(int code);

    uint8_t m_cNowGameVer = 0;
    uint8_t m_cLoginType = 255;  // not set
    static inline bool m_bNeedSendPushMsg = false;

protected:
    virtual void HandleAuthenRes(Bytes message);
    void DropWaitingMessages() { m_vcNetMsg.clear(); }
    // Whether such a message waits for its turn.
    bool IsAnyWaiting(const std::function<bool(Bytes message)>& isSuch) const;
    // A room of this game has told what he has there: nothing else leads him back any more.
    void ForgetKeptRoom();
    bool m_bCloseInBackGround = true;
    bool m_bAdmitted = false;  // by the server, since the last login was sent

private:
    bool ConnectMain();
    void ChooseServer();
    void ConnectAll();
    // Whether the server has been silent for too long, and whether the proxy may help.
    bool IsLongTimsNoRecv(float seconds);
    bool IsNeedConProcy() const;
    void ReportError(int code);
    void LeaveRefusedGame(const GameAuthenRes& res);

    // On arrival; true consumes the message.
    bool FirstHandleMainSocketNetMsg(Bytes message);
    // In its turn.
    void HandleMainSocketNetMsg(Bytes message);
    void HandleAllSocketNetMsg(Bytes message);
    void HandleKickOutServer(Bytes message);
    void HandleTestNetNotice(Bytes message);
    void HandleGetCServerLIstMsg(Bytes message);
    void HandleNextMessage(float seconds);
    void LeaveTo(int mode);

    int CallScriptHandler(GameViewBaseHandlerType type, std::optional<int> value = {},
                          std::optional<Bytes> message = {});

    GameConnection m_connection;
    std::vector<ClientServerInfo> m_vcServerList;
    size_t m_uServerIndex = 0;
    size_t m_uReceivedBytes = 0;  // since the last login was sent
    float m_fSilentSeconds = 0;
    // One after the other, also of several views: each waits twice as long as the last.
    static inline int m_iSilentTries = 0;
    bool m_bKickedOut = false;  // the connections are about to be closed
    std::deque<std::string> m_vcNetMsg;

    NetTest m_netTest{this, [this](Bytes message) { SendMsgToMainSocket(message, kGameNetTest); },
                      [this] { CallBackNetDelayTime(); }};

    RefPtr<AniManage> m_pAniManage;
    RefPtr<Label> m_pDebugLabel;
    std::map<GameViewBaseHandlerType, RefPtr<ScriptHandlerEntry>> m_mapHandler;
};
