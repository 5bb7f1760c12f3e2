// What the lobby asks of rooms beside it. They put in their answers at start-up; until then these hold.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "framework/framework.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/logic/records/Games.h"

struct ChatLine;
struct CLGameFriendInfo;

// The activity that may pop up, from the section "pop_activity" of "game_activity.conf". Members are named
// after their keys there.
struct PopActInfo {
    int activity_btn_show = 0;  // the action of its button; 9998 and 9999 see VK_QvLobbyLayer::OnBtnActivity
    std::string btn_open_url = {}, btn_url_title = {}, btn_tips_text = {};
    std::string lua_game_dir = {}, lua_game_main = {}, lua_game_size = {};
    int acti_game_id = 0;
    int lobby_window_act_coin_num = 20;
    int lobby_window_time_gap = 180;  // seconds
    int go_act_id = 33;               // the lobby's action that leads there
    // Of its button: pictures, and a skeleton that plays the one animation and then the other for ever.
    std::string picture = {}, blinkingPicture = {};
    bool skeletonOnly = false;
    std::string skeleton = {}, animation = {}, loop = {};
};

// What is fetched before a script game, a game or an activity opens. Only one of `game` and `activity` is
// set, or neither for a script module. If a game's can't be fetched, the lobby's ForgetEntry is called.
struct GameResources {
    // Where a script runs: by itself, in the fish game's view, or in one with a connection to a game server.
    enum Frame { kAlone, kFishView, kOnlineView } frame = kAlone;
    std::string module = {}, commonModule = {};
    std::string view = {};  // the script's first view
    int viewId = 0;         // and what it's told
    int gameId = 0;
    int version = 0;
    bool replays = false;
    bool startsItself = false;  // the view opens without asking
    const GameInfo* game = nullptr;
    const ActInfo* activity = nullptr;
};

// The queues of windows that pop up by themselves; 0 means there is none left. They ask the lobby's
// JudgeAutoLobbyEventById whether one may.
struct PopupQueues {
    std::function<int()> checkSpecialLoginEvents = [] { return 0; }, findLoginEvent = [] { return 0; };
    std::function<int()> checkSpecialReturnEvents = [] { return 0; }, findReturnEvent = [] { return 0; };
    std::function<void()> rebuild = [] {}, start = [] {};
};

struct Neighbours {
    static Neighbours& Get();

    PopupQueues popups;

    // --- news and pop-ups
    std::function<const PopActInfo*()> popAct = [] { return nullptr; };  // null if there is none
    std::function<bool()> popActButtonShows = No(), popActRuns = No(), popActWindowIsDue = No();
    std::function<bool()> smallGameButtonShows = No();
    std::function<bool()> hasNewBulletin = No(), bulletinsAreDue = No(), pictureBulletinIsDue = No(),
                          popupBulletinsAreDue = No();
    std::function<void()> forgetShownBulletins = [] {};
    std::function<bool()> hasNewEvent = No(), eventsAreDue = No();
    std::function<bool()> hasBanner = No();
    std::function<void()> refreshBanner = [] {};
    // Null if it isn't in the scene. The lobby moves it out of the way of other windows.
    std::function<Node*()> broadcastBar = [] { return nullptr; };

    // --- shop
    std::function<int()> firstChargeOffer = [] { return 0; };
    std::function<bool()> firstChargeHasText = No();
    std::function<bool()> fishGiftIsOnSale = No();
    std::function<std::string(int level)> vipName = [](int) { return std::string(); };
    std::function<int(int amount)> vipCharge = [](int amount) { return amount; };
    int m_iShopBackFlag = 0;  // the shop wants to be open again on the next return to the lobby

    // --- friends and mail
    std::function<bool()> hasNewMail = No(), hasImportantMail = No();
    std::function<void()> refreshFriendsCoins = [] {};  // in their window, if it's open
    // The window for sending coins, if it's open. It goes on after the player has set (0) or given (1) the
    // second password, or moves on to a page of its guide; 0 closes it. False if it isn't open.
    std::function<bool(int given)> goOnSendingCoins = [](int) { return false; };
    std::function<bool(int page)> showSendCoinsGuide = [](int) { return false; };
    std::function<void()> showMailGuide = [] {};
    // The invitation to send coins: whether its banner is up; and its pop-up, for that player.
    std::function<bool()> invitationShows = No();
    std::function<void(int userId)> showInvitation = [](int) {};
    // A friend's card for the chat, or null. It tells 1 to delete him, 2 to block him, 4 for the blacklist.
    std::function<Node*(const CLGameFriendInfo& info, std::function<void(int choice)> chosen)> friendCard =
        [](const CLGameFriendInfo&, const std::function<void(int)>&) { return nullptr; };

    // --- chat
    // Calls the function with the two latest lines for everybody, and then with each new one that the player
    // may read, as long as the strip that shows them is on stage.
    std::function<void(Node* strip, std::function<void(const ChatLine&)> show)> followChat =
        [](Node*, const std::function<void(const ChatLine&)>&) {};
    // Whose messages the player hasn't read: the first friend, or 0; and whether there are any from others.
    std::function<int()> friendWithNews = [] { return 0; };
    std::function<bool()> othersHaveNews = No();
    std::function<int()> quizStart = [] { return 0; };     // server seconds; 0 if none is announced
    std::function<int()> vipChatLevel = [] { return 0; };  // the level that the chat for VIPs asks for
    std::function<bool()> vipChatIsOpen = No();
    std::function<void(int prop)> tellChatOfFrame = [](int) {};  // the one that the player wears now
    // Tells the VIPs of a win: the place (990 or 200), the coins and the game.
    std::function<void(int place, int64_t coins, int game)> tellVips = [](int, int64_t, int) {};

    // --- settings and rooms
    std::function<bool()> settingsNeedDot = No();
    std::function<bool()> gamesToChoose = No();
    int m_iIfShowMoreGameLayer = 0;  // -1: the panel of more games opens with the lobby

    // --- rankings. Pages: 0 and 1 coins, 2 slots, 3 jackpots
    std::function<void(int page)> refreshRankWidget = [](int) {};
    std::function<bool()> rankingsAreOpen = No();
    std::function<void(int game)> replayFromRankings = [](int) {};

    // --- slots
    // The list of slot games over the lobby, or null. Awards are shown there then.
    std::function<Node*()> slotLobby = [] { return nullptr; };
    // Why a game can't be entered; false if that list isn't open.
    std::function<bool(const std::string& text)> tellInSlotLobby = [](const std::string&) { return false; };
    enum SlotLobbyButton { kBuy, kBack };
    std::function<void(SlotLobbyButton)> pressInSlotLobby = [](SlotLobbyButton) {};
    std::function<bool()> hasSlotHistory = No();

    // --- downloads and scripts
    // Fetches them in a window of its own over the lobby and then opens what they are for. False if it can't.
    std::function<bool(const GameResources& resources)> open = [](const GameResources&) { return false; };

private:
    static std::function<bool()> No() {
        return [] { return false; };
    }
};
