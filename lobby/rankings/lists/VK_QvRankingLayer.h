// The window of the rankings.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "lobby/logic/WebMessage.h"
#include "lobby/rankings/lists/RankTab.h"

// A column of tabs, and one tab at a time beside it. It hears the replies for the tabs, and opens what their
// rows lead to: cards of players and replays. There is one at a time.
class VK_QvRankingLayer : public PZGameLayer, public IWebMsgInterface, public IGameBaseCallBack {
public:
    enum Tab { kCoinsTab, kCoinBoxesTab, kSlotsTab, kUnionsTab, kJackpotsTab, kOwnJackpotsTab };

    // The first time that the jackpots open, they are those of `replayGameId`, if that is a game.
    explicit VK_QvRankingLayer(int tab, int replayGameId = 0);
    // Null unless it's on stage.
    static VK_QvRankingLayer* sharedRankingLayer();
    static bool IsOffered(int tab);

    void onEnter() override;
    void onExit() override;
    void ChangeUI(int tab);
    void OnClicLeftRankBtn(Ref* button);
    void onBtnClose(Ref* sender);
    void ShowDescribeText(int tab, int gameId);

    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    // A list couldn't be had. The window closes when the player has read why.
    void TellRefusal(const WebMsgResult& result);
    void CallbackBtnLogout(Ref* sender);

    // --- RowActions.cpp
    void CallBackShowGoldUserInfo(int, int userId);
    void CallBackShowMyDetails(Ref* sender);
    // The own profile, which lies on this window, tells only its host.
    void CallBackRefreshUserInfo() override;
    void CallBackShowRePlayInfo(const SlotJakpotRankingInfo* row);
    // Has the lobby fetch the game's pictures, which then calls CallBackCreateCRankLayer.
    void CallBackShowCGameReplay(const SlotJakpotRankingInfo* row);
    void CallBackCreateCRankLayer(int gameId);
    void OnUpdateEvent(Ref* sender);

    // --- RankingRecords.cpp
    static void ReadGameRankBeiData();
    // By game: the least multiple of the bet from which a win has a replay.
    static inline std::map<int, int> m_mapSlotGameRankBei;
    static Sprite* CreateGameIconNode(int gameId);
    // 0 without an icon; else `name` becomes its frame (1) or its downloaded file (2).
    static int JudgeHaveGameIconImg(int gameId, std::string& name);
    // With `second` the amount is the row's second one.
    static void ChangeSlotRankDataToLobbyRankData(GoldRankingInfo& to, const SlotRankingRow& from,
                                                  bool second);
    static void ChangeSlotJPRankDataToLobbyRankData(GoldRankingInfo& to, const SlotJakpotRankingInfo& from,
                                                    bool second) {
        ChangeSlotRankDataToLobbyRankData(to, from, second);
    }
    static void ChangeCoinRankDataToLobbyRankData(GoldRankingInfo& to, const LobbyCoinRankUserInfo& from,
                                                  bool) {
        to = from;
    }
    static void ChangeSlotSelfJPRankDataToJpRankData(SlotJakpotRankingInfo& to,
                                                     const SlotSelfJakpotRankingInfo& from, bool);

private:
    void AddPanel();
    void AddTabColumn();
    ui::Button* CreateTabButton(int tab);
    void SelectTab(int tab);
    RankTab* CreateTab(int tab);
    void OpenProfile();
    void TakeSearchReply(const WebMsgResult& result);
    void TellNoReplay(const SlotJakpotRankingInfo& row);

    static inline WeakRef<VK_QvRankingLayer> g_pQvRankingLayer;

    RefPtr<Label> m_pUpperLine, m_pLowerLine;
    std::vector<RefPtr<ui::Button>> m_vcTabButtons;
    WeakRef<RankTab> m_pTab;
    int m_iTab;
    int m_iReplayGameId;
    int m_iAwaitedUserId = 0;
    std::optional<SlotJakpotRankingInfo> m_scriptGameRow;  // whose replay was asked for last
};
