// What the connection of a game in script tells its view, and asks of it.
#pragma once

#include <string>

#include "framework/Bytes.h"

// Messages are whole, with their heads.
class ILuaGameView {
public:
    virtual ~ILuaGameView() = default;

    virtual void CallBackHandleMainSocketNetMsg(Bytes message) = 0;
    // On arrival, before the queue; true consumes the message.
    virtual bool CallBackFirstHandleMainSocketNetMsg(Bytes message) = 0;
    virtual void CallBackHandleAllSocketNetMsg(Bytes message) = 0;
    // The reason is for the player; most errors come without one.
    virtual void CallBackGameError(int code, const std::string& reason) = 0;
    virtual void CallBackKickOutServer(int code, const std::string& text) = 0;
    virtual void CallBackAuthenResult(int result, int centerServerId, int serverId, int gameId) = 0;

    // Where the player still sits; below 1 he doesn't.
    virtual int GetBlockCenterServerID() const = 0;
    virtual int GetBlockServerID() const = 0;
    virtual int GetGameID() const = 0;
};
