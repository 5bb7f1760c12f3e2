// What a game tells the player when its connection fails or its server sends him away, and what follows.
#pragma once

#include <functional>
#include <string>

#include "app/net/GameConnection.h"
#include "common/MessageBoxType.h"
#include "framework/framework.h"

// Kinds of a CommonClientRes, beside kGameKeepConnection. Any other leaves the game.
inline constexpr int kGameKickToLogin = 1;

struct ConnectionNotice {
    // What follows when the box is answered, or its time is over.
    enum Action { kIgnore, kStay, kReconnect, kLeave, kToLogin };

    // For a GameConnectionError. A game that `isReconnecting` doesn't try again.
    static ConnectionNotice OfError(int code, bool isReconnecting, const std::string& noConnectionText);
    // The server has fallen silent, or the connection is lost for the first time.
    static ConnectionNotice OfLoss();
    static ConnectionNotice OfKickOut(int kind, const std::string& text);

    Action action = kIgnore;
    std::string text;
    MessageBoxType box = kMsgTellCountdown;
    float seconds = 0;
    bool holdsMessages = false;  // nothing may change the game below the box
};

// Keeps the notice that ends a game. Only its answer leads out, and another message may take the box; so once
// a second it's shown again if there is no box.
class FinalNotice {
public:
    FinalNotice(Node* game, std::function<bool()> hasBox) : m_pGame(game), m_fnHasBox(std::move(hasBox)) {}
    void Show(const std::function<void()>& show, bool isOfLoss = false);
    void Forget();
    // For who comes back and may have switched on another network. Any other notice than that of a lost
    // connection stays. True if its box is to be closed.
    bool ForgetLoss();
    bool IsKept() const { return m_isKept; }

private:
    static constexpr const char* kTimer = "final_notice";

    Node* const m_pGame;
    const std::function<bool()> m_fnHasBox;
    bool m_isKept = false, m_isOfLoss = false;
};

std::string ConnectionErrorText(int code);
// Names the way on which the server couldn't be reached.
std::string NoConnectionText(const GameProxyRoute& route, const GameAddress& server);
