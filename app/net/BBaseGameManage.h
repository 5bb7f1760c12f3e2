// The game connection of logic that has no view of its own: slots, betting games and games in script.
#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "app/Callbacks.h"
#include "app/net/GameConnection.h"

// The owner chooses a server with GetEnterServerInfo (or fills in ServerInfo), connects, and pumps it every
// frame. All that happens reaches the owner through its IBGameCallBack, within these calls; it deletes the
// object only after they have returned.
class BBaseGameManage : public INetLogic {
public:
    explicit BBaseGameManage(IBGameCallBack* owner) : m_pCallBack(owner), m_connection(this) {}

    // False if no room is open for so many coins.
    bool GetEnterServerInfo(int gameId, int64_t money);
    // Where the player still sits.
    struct Seat {
        int serverId, lockServerId;
    };
    // Chooses that server, or one for so many coins, and goes on with IniMainSocketAuthen. If there is none,
    // the owner hears of an error: -1 with a text if the coins are too few.
    void EnterRoom(int gameId, int64_t money, std::optional<Seat> seat);
    // As the player leaves the room: whether something of his stays there, such as free games, winnings or a
    // bet. His next way into the game then leads back, however few coins he has left, until he leaves that
    // room with nothing in it or logs in anew. After a try in vain the next one may take any other room.
    void LeaveRoom(bool hasMore) { NoteRoom(m_gameId, m_serverId, hasMore); }
    static void NoteRoom(int gameId, int serverId, bool hasMore);
    // The same if the room hasn't shown him anything. Nobody knows what is there, so a note stays; but if it
    // had let him in, that was a try in vain.
    void LeaveInVain();
    // The server of that room; 0 if there is none.
    static int KeptRoom(int gameId);
    static void ForgetRooms();
    // What the player reads when the way into a room ends with that code; nothing if it has no words of its
    // own.
    std::optional<std::string> LoginErrorText(int code) const;
    // Connects and sends the player's login; with `withAll` also for the notices to everybody, once the
    // server has let the player in.
    void IniMainSocketAuthen(bool withAll);
    void IniAllSocketAuthen();
    bool IsMainSocketConnect() const { return m_connection.IsConnected(GameConnection::kMain); }
    bool IsAllSocketConnect() const { return m_connection.IsConnected(GameConnection::kAll); }
    void CloseAllSocketConnect(bool report) { m_connection.Close(report); }

    // Every frame. Of the messages that wait it handles one, unless a lock holds them.
    void ReadMsgUpdate(float seconds);
    void HandleNextMessage();
    void ClearDataBeforeEnter();

    // Fill in the message's head. With a key the whole message is encrypted. -1 if it can't be sent.
    virtual int SendMsgToMainSocket(Bytes message, uint16_t type, const std::string& key = {});
    virtual int SendMsgToAllSocket(Bytes message, uint16_t type, const std::string& key = {});
    // To a GameConnection::Line. `ownAddress` is false if the server's list gave the address.
    virtual void SendAuthenReq(int line, bool ownAddress);
    virtual void SendKeepAliveMsg(int line);

    void CallbackDelSocketNode(int sockId, int reason) override;
    bool CallbackTCPReadData(int sockId, Bytes message) override;

    ClientServerInfo m_ServerInfo;
    std::vector<ClientServerInfo> m_vcServerList;  // tried in order, before the one above
    GameProxyRoute m_Proxy;
    int m_iLockServerID = 0;
    uint8_t m_cNowGameVer = 0;
    // Messages wait while one of these is above 0: milliseconds, and the number of animations under way.
    int m_iLockMsgTime = 0, m_iLockMsgCount = 0;

protected:
    // On arrival; true consumes the message.
    virtual bool FirstHandleMainSocketNetMsg(Bytes message);
    // In its turn.
    virtual void HandleMainSocketNetMsg(Bytes message);
    virtual void HandleAllSocketNetMsg(Bytes message);
    // Whether something of the player's can stay in a room that refuses him or sends him away.
    virtual bool MayKeepMore() const { return true; }
    void CallGameError(int kind, int code, int sub = 0, const std::string& text = {});

private:
    bool TakeServer(int gameId, const Seat& seat);
    int Send(GameConnection::Line line, Bytes message, uint16_t type, const std::string& key);
    void HandleKickOutServer(Bytes message);
    void HandleGetCServerListMsg(Bytes message);
    void HandleAuthenRes(Bytes message);
    void HandleActiveMoney(Bytes message);
    void HandleActGameBaseTaskInfo(Bytes message);
    void HandleActGameBaseTaskTips(Bytes message);

    IBGameCallBack* m_pCallBack;
    GameConnection m_connection;
    GameAddress m_address;             // of the main connection; the other one takes the same way
    int m_gameId = 0, m_serverId = 0;  // of the room that was chosen last
    bool m_bWithAll = false;
    bool m_bLetIn = false;  // by the room's last answer
    std::deque<std::string> m_vcNetMsg;
};
