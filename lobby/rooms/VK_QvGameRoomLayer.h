// The rooms of a table game, as the player sees them.
#pragma once

#include <string>
#include <vector>

#include "app/net/RoomListLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/main/LobbyHost.h"

// Shows up to four rooms on cards, says why one can't be entered, and helps with coins. Its base connects to
// the room's server. The scene keeps it while the player sits at a table; it's built anew for each entry.
class VK_QvGameRoomLayer : public RoomListLayer, public LobbyHost, public IWebMsgInterface {
public:
    static VK_QvGameRoomLayer* create() { return make<VK_QvGameRoomLayer>(); }

    // --- VK_QvGameRoomLayer.cpp: coming and going
    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void OnBtnQuit();
    void OnBtnHelp();
    // Both leave for the lobby, which goes on into that friends' room, or to the activity. No code calls the
    // first one at present.
    void OnInviteFriendRoom(const std::string& code);
    void AutoActiSmallGame();

    // --- RoomListLayout.cpp
    void OnBtnAwardChange();
    void ShowRpChangeTips();
    void ShowRpHandAndTips();
    void CallBackRefreshMoney(int64_t gain) override;

    // --- RoomChoice.cpp: which rooms are shown, and the way into one
    void CallBackReorderRoomItem(std::vector<RoomItemInfo>& items, bool) override;
    // Exactly `count` of the rooms, which are sorted by stake and not empty: up to the highest one that takes
    // the coins, if that is among the top ones.
    static std::vector<RoomItemInfo> PickUpRoomItem(std::vector<RoomItemInfo> rooms, int count,
                                                    int64_t coins);
    // Any kind of room of this game, be it on a card or not.
    void CallBackIntoGame(int roomTypeId);
    void OnBtnIntoGame(size_t card);
    // Null: code asks for it, without a sound.
    void OnBtnQuickStart(Ref* sender);
    void CallBackAutoGame(int) override { OnBtnQuickStart(nullptr); }
    using RoomListLayer::CallBackAutoGame;
    void ShowAuthenErrorMsg(int code) override;

    // --- RoomListCoins.cpp: shop, relief and shares
    void OnBtnAddMoney();
    void OnBtnAutoGetMoney();
    void CallBackCloseShop(int reason) override;
    void CallBackGetAward(int kind, int64_t amount) override;
    void CallBackGetJiuJi(int kind, int64_t amount) override;
    void CallBackShare(int kind, const std::string& text) override;

protected:
    PZGameLayer* Screen() override { return this; }
    bool PaysAllShares() const override { return true; }

private:
    enum Timer { kTipTimer = 101, kReturnTimer = 102 };
    // With kUseRoomList.
    enum Use { kStartsAnyRoom = 0, kWantsCoins = 1, kReadsRules = 2 };
    static constexpr size_t kCards = 4;

    void CheckReturnFromGame();
    static void ResetPlayCounters();

    void addLobbyElement();
    void AddTitleBar();
    void AddExchangeButton();
    void ShowExchangeTip(int lobbyText, float seconds);
    void RemoveExchangeTip();
    void AddGameRoomNodeInfo();
    void FillCard(Node* card, size_t index);
    // Anew if others fit the player's coins now.
    void ShowFittingCards();
    void ShowOnlineNumbers();

    void AutoIntoGame();
    void AutoChangeServer();
    // To where something of his waits, unless the other room lets him in. If that room didn't answer the last
    // time, he's offered coins first.
    bool ReturnToKeptRoom(const RoomItemInfo* other = nullptr);
    void RememberEntry(const HttpRoomTypeInfo& room);
    void TellTooFewCoins(const HttpRoomTypeInfo& room);
    // Says that base text; a yes leads to the shop.
    void OfferCoins(int baseText);

    void HelpWithoutPurchase();

    std::vector<RoomItemInfo> m_vcShowRoomItem;  // in the order of the cards; only while it's on stage
    int m_iTriedRoom = 0;                        // a kept one that hasn't let him in yet; likewise
    WeakRef<Node> m_pCards, m_pExchangeNode;
    WeakRef<Label> m_pCoinLabel, m_pTicketLabel;
};
