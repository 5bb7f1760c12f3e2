// The rooms of all games: which there are, who may play there, and on which servers.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "app/net/GameProtocol.h"

// Lower stakes first.
void SortHttpRoomTypeInfo(std::vector<HttpRoomTypeInfo>& types);

// There is one. It fetches the rooms from the web server; until that has succeeded there are none.
class GameLogicLayer {
public:
    static GameLogicLayer* shareGameLogicLayer();

    // Fetches the rooms, at most every ten seconds. 0 if there's nothing to report, else `text` is for the
    // player. Blocks.
    int GetAllRoomInfo(const std::string& url, std::string& text);
    // The same without a limit: 4 no answer, 5 refused, 6 or 99 a reply that makes no sense.
    int SendHttpRoomInfoReq(const std::string& url, std::string& text);
    // The payload of the reply. False if it's cut, which changes nothing, or if there are no rooms.
    bool HandleGameServerRoomInfo(Bytes payload);

    // Appends the rooms of a game.
    void GetOneGameRoomInfo(int gameId, std::vector<HttpRoomTypeInfo>& types,
                            std::vector<HttpServerInfo>& servers) const;
    bool IFGetOneGameRoomInfo(int gameId) const;
    // The stake of a server's room; -1 if there is no such server.
    int64_t GetBasePoint(int serverId) const;
    int GetGameID(int serverId) const;
    // The kind of room without a stake; of any game with 0. 0 if there is none.
    int GetFreeRoomRoomID(int gameId) const;

    void SetRoomOnLineNum(int serverId, int players);
    // In all rooms of the server's kind.
    int GetRoomOnLineNum(int serverId) const;
    int GetGameOnLineNum(int gameId) const;

    // Whether the server is open at this hour.
    static bool CheckRoomTime(const HttpServerInfo& server);
    // One of the open servers for so many coins; all zero if there is none.
    HttpServerInfo FindCanPlayServerInfo(int gameId, int64_t money) const;
    // 0 the player may enter, 1 no such game, 2 closed, 3 too few coins for the lowest open room (`needed` is
    // what it takes), 4 too many.
    int CheckIntoGameServer(int gameId, int64_t money, int64_t& needed) const;
    // Whether the player may stay: 0 yes, 1 too rich for the room, -1 too few coins, -2 there's no such
    // server. `compared` is what the upper limit is held against; -1 is the money. 0 as the table's minimum
    // means the room's.
    int IFNowServerContinue(int serverId, int64_t tableMin, int64_t money, int64_t compared) const;

    void SetLogHttpUrl(const std::string& url) { m_strLogUrl = url; }
    // Reports to the web server what happens in a game; blocks have at most 12 bytes. False if nothing was
    // sent.
    bool RecordGameStateNew(int type, int subType, int value1, int value2, int value3, Bytes block1 = {},
                            Bytes block2 = {});

private:
    const HttpServerInfo* FindServer(int serverId) const;
    const HttpRoomTypeInfo* FindRoomType(int serverId) const;

    std::vector<HttpRoomTypeInfo> m_vcRoomTypeInfo;
    std::vector<HttpServerInfo> m_vcServerInfo;
    int64_t m_llFetchTime = -1;  // of the last success, as GetTime tells it
    std::string m_strLogUrl;
};
