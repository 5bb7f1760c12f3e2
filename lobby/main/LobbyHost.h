// What the lobby and the lists of rooms have in common: commands of web pages, sharing, relief and the way to
// the shop.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "common/award/AwardKind.h"
#include "framework/PZGameLayer.h"
#include "framework/Windows.h"
#include "lobby/logic/WebMessage.h"
#include "platform/PlatformListeners.h"

// A screen derives from it beside its layer. The windows that these operations open lie on that layer and
// call back into this.
class LobbyHost : public IGameBaseCallBack, public IGameShare, public ILobbyView {
public:
    // --- WebCommands.cpp
    // Runs a page's command; an unknown one does nothing. Only the names of commands are logged.
    void CallbackWebReturnParam(const std::string& command) override;

    // --- Sharing.cpp
    // Starts a share of that kind; the platform tells how it went.
    void CallBackShare(int kind, const std::string& text) override;
    void SendShareLogReq(int platformType, int result, const std::string& text) override;
    // The award for a share, if one is due.
    void GetShareAward();

    // --- Relief.cpp
    // Kind 31 is what an advertisement adds to the relief; others ask for the relief itself.
    void CallBackGetJiuJi(int kind, int64_t amount) override;
    void NextFrameAlms(Ref* sender);
    void NextFrameAdmAward(Ref* sender);
    // Whether the player's coins and props are worth less than the line below which relief is given.
    static bool NeedsRelief();
    void TellReliefLine();

    // --- ShopWindows.cpp
    // The first purchase has offers of its own; below 0 the shop says which is shown.
    void ShowFirstCharge(int offer = -1, const std::string& name = {});
    // The one for players who have followed a hint of another window.
    static int HintedOffer();
    // Unless it closes silently, CallBackCloseShop hears of that.
    void ShowShop(bool closesSilently = true, int tab = 0);
    static bool HasCharged();
    // The page on which tickets become prizes.
    void ShowAwardChangeLayer(int = 0);
    // If the player has one. While its prizes aren't known they're asked for, and the listener opens it.
    void ShowSignInWheel(IWebMsgInterface* listener);
    // On this screen, at that z (else the usual one) and under that name. Null if there is no such window
    // yet.
    Node* OpenWindow(const char* window, WindowRequest request = {}, std::optional<int> z = {},
                     const std::string& name = {});
    // The same with one that is there already. All windows on this screen come by these two.
    void ShowWindow(Node* window, int z, const std::string& name = {});
    // The player has one before him. What lies behind WindowOrder() is a part of the screen.
    bool HasWindow() const;

protected:
    // The coins or other things that the player has got; CallBackGetAward hears when they have been shown. On
    // this screen, or over another one, which then hears of it if it can.
    void ShowAward(AwardKind kind, int64_t amount, Node* over = nullptr, std::optional<int> z = {});
    // "Please wait" until the screen hears of the reply; the text if nothing was sent.
    void WaitForReply(const std::function<WebMsgResult()>& send);

    // `isRepeated`: an earlier request may have brought it.
    void AskForAdAward(bool isRepeated);
    void OfferAdAward(bool isRepeated);

    virtual PZGameLayer* Screen() = 0;
    // The z at which windows lie on it.
    virtual int WindowOrder() const { return 100; }
    virtual int ReliefOrder() const { return WindowOrder(); }
    // The running game, which relief is asked for in; 0 is none.
    virtual int GameId() const { return 0; }
    // The web server has given the player coins that a game's room doesn't know of.
    virtual void ReliefHasCome() {}
    // Relief was refused for that reason. True if the screen has told it in a box of its own.
    virtual bool TellNoRelief(const std::string& text) { return false; }
    // A command that isn't one of those that all screens know. False if there's no such command.
    virtual bool RunWebCommand(const std::string& command) { return false; }
    // Shares. Some belong to a script game, which hears how they went; true if it was one of those.
    virtual bool TellScript(int kind, int result, int platformType) { return false; }
    virtual void ShareHasBegun(int kind) {}
    virtual void ShareHasFailed() {}
    virtual void ShareAwardIsOver() {}
    // Some screens pay for whatever was shared.
    virtual bool PaysAllShares() const { return false; }

    int m_iShareKind = 0;   // of the share under way
    int m_iReliefKind = 0;  // 2 after a share

private:
    std::vector<WeakRef<Node>> m_windows;
};
