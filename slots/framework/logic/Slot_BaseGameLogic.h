// What a slot game knows, and its connections to the room.
#pragma once

#include <array>
#include <map>
#include <span>
#include <string>
#include <vector>

#include "app/net/BBaseGameManage.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "slots/framework/entry/Slot_BaseLogicInfo.h"
#include "slots/framework/logic/SlotProtocol.h"
#include "slots/framework/logic/Slot_BaseLocalInfo.h"
#include "slots/framework/logic/Slot_BaseMainUILogicInterface.h"
#include "slots/framework/rules/Slot_BaseGameRule.h"
#include "slots/framework/view/Slot_BaseGameViewLogicInterface.h"

namespace SLOTCOMMON_NS {

// What the framework has to know of a spin's result, wherever a theme's record has it.
struct SlotResult {
    int gameType = 0;  // 0 a spin that the player pays, 1 a free one; themes may have more
    int freeTotal = 0, freeLeft = 0;
    int64_t freeWin = 0;
    float addLevel = 0;             // for the player's level
    std::span<const int32_t> grid;  // symbols, column by column
    int64_t win = 0;                // coins
    int wildMultiple = 1;           // of all wilds
};

// There is one while a game runs, a child of its root view. It reports to the view and the main screen, and
// never touches either. Each theme derives its own through Slot_ThemeLogic, which handles the theme's
// records.
//
// The static records are those of the running game. They stay until InitBaseInfo starts the next one.
class Slot_BaseGameLogic : public PZGameLayer,
                           public BBaseGameManage,
                           public Slot_BaseGameRule,
                           public IBGameCallBack {
public:
    Slot_BaseGameLogic();
    ~Slot_BaseGameLogic() override;
    // The one of the running game. Without a game it's one that nobody owns, which goes with the frame.
    static Slot_BaseGameLogic* shareGameLogic();
    // The constructor does it.
    static void SetGameLogic(Slot_BaseGameLogic* logic);

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

    static inline Slot_BaseLogicInfo m_baseLogicInfo;
    static inline Slot_BaseLocalInfo m_baseLocalInfo;
    static inline SlotGameExtraInfo m_gameExtraInfo = {};
    static inline Slot_BaseActInfo m_baseActInfo;
    static inline SlotBuyFreeGameInfo m_BaseBuyFreeGameInfo = {};
    static inline Slot_BaseAFEventInfo m_baseAFEventInfo;
    static inline std::vector<CommBullMsg> m_vcCommBullMsg;  // they wait to be shown

    // --- Slot_BaseGameLogic.cpp: the start, the room and the connection
    // Forgets the last game.
    virtual void InitBaseInfo(const Slot_BaseLogicInfo& info);
    void SetGameViewLogicIterface(Slot_BaseGameViewLogicInterface* view) { m_pGameViewLogic = view; }
    void SetMainUILogicIterface(Slot_BaseMainUILogicInterface* screen) { m_pMainUILogic = screen; }
    // Chooses a room and connects. Blocks; trouble goes to the view.
    virtual void BlockGetServerInfo();
    void CallBackAuthenResult(int result, int serverId, int lockServerId, int gameId) override;
    void CallBackGameError(int kind, int code, int sub, const std::string& text) override;
    // Only measures the delay. 1 if a test has gone out; the next one may go after the interval that the
    // lobby sets.
    int SendTestNetReq();
    // If a request that keeps the player waiting gets no answer for long, the screen hears that it's late.
    int SendMsgToMainSocket(Bytes message, uint16_t type, const std::string& key = {}) override;

    // Whether it's still to be answered, also if it's late. kSlotStartReq stands for every step of a round.
    bool IsWaitingFor(int request) const { return m_awaited.contains(request); }
    bool IsWaiting() const { return !m_awaited.empty(); }

    int m_iNetDelay = 20;          // milliseconds, 9999 at most
    bool m_bNetDelayTime = false;  // the connection is lost, or given up as too slow: no spin begins

    // --- Bets.cpp. Bet indexes go from 0 to 29; those that don't exist cost nothing.
    void SetBaseInfoBase(const BaseInfoBase& info);
    void SetBaseInfoBaseEx(Bytes info);  // a BaseInfoBaseEx; too short ones change nothing
    void SetBaseInfoBaseEx2(const BaseInfoBaseEx2& info);
    // Beyond the highest bet comes the lowest one, and the other way round.
    virtual void setBetIndex(int index);
    virtual int64_t getTotalBet();  // as it's shown
    virtual int64_t getTotalBetByBetIndex(int index);
    virtual int64_t getTotalPlayMoney();  // what a spin costs
    virtual int64_t getTotalPlayMoneyByBetIndex(int index);
    virtual int64_t getTotalPlayMoneyByUnitBetAndBetNum(int unitBet, int betNum);
    virtual int64_t getBonusMoney() { return 0; }
    virtual int64_t getBonusMoneyByBetIndex(int index) { return 0; }
    // The highest bet that the player's level, his VIP level or an offer allows; -1 if there is no rule.
    virtual int getBetUnLockIndex();
    virtual int getBetIndexByTotalBetMoney(int64_t total);  // 0 if there is none
    void ReadBetLimit() { m_baseLocalInfo.m_iUnLockBetIndex = getBetUnLockIndex(); }
    // The bet that the server advises for the player's coins.
    int GetSeverShowMinBetIndex() const;

    // --- what the screens use up of it, and the kind of spin that a feature of theirs begins
    void UseFreeSpin() { --m_baseLocalInfo.m_baseInfo.iFreeLeft; }
    void EndFreeSpins() { m_baseLocalInfo.m_baseInfo.iFreeLeft = 0; }
    void ForgetFreeSpins() {
        m_baseLocalInfo.m_baseInfo.iFreeLeft = m_baseLocalInfo.m_baseInfo.iFreeTotal = 0;
    }
    void SetSpinKind(int kind) { m_baseLocalInfo.m_baseInfo.iGameType = kind; }
    // What free games have won; asked again, it's 0.
    int64_t TakeFreeWin() { return std::exchange(m_baseLocalInfo.m_baseInfo.llFreeWin, 0); }

    // What the theme's last record says.
    virtual SlotResult GetLastResult() const { return {}; }
    // What evaluates the results. Themes with large grids have a Slot_BaseSpeGameRule for it.
    virtual Slot_BaseGameRule& GameRule() { return *this; }

    // --- Requests.cpp. All return what SendMsgToMainSocket does.
    // The theme sends it, or plays the next record of a replay.
    virtual int SendGameStartReq(int isFree, int unitBet, int betNum) { return -1; }
    int SendPlayerChargeReq(int value) { return SendInts(kSlotChargeReq, {value}); }
    int SendRefreshUserInfo(int value) { return SendInts(kSlotRefreshUserInfo, {value}); }
    int SendOnlyRefreshUserInfo(int value) { return SendInts(kSlotOnlyRefreshUserInfoReq, {value}); }
    int SendRefreshBuyFeatureCardInfo() { return SendInts(kSlotRefreshFeatureCardReq, {}); }
    int SendBuyFreeGameStartReq(int betIndex, int offer) {
        return SendInts(kSlotBuyFreeGame, {betIndex, offer});
    }
    int SendUserBuyFeaturePropReq(int propId, int subId) {
        return SendInts(kSlotBuyFeaturePropReq, {propId, subId});
    }
    // For the bag: 1 is on, 2 off.
    int SendHjbxFallDownStartReq(int propId, int flag);
    int SendHjbxAutoUseReq(int propId, int flag);
    int SendHjbxJiFeiReq(int value) { return SendInts(kSlotPropBagChargeReq, {value}); }
    int SendHjbxUserNum(int count) { return SendInts(kSlotPropBagUseReq, {count}); }
    // While there is a race; from then on it asks again by itself.
    int SendCoinRankInfoReq();

    // --- Messages.cpp. Themes take their own messages first and leave the others to this.
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void CallBackHandleAllSocketNetMsg(Bytes message) override;
    void CallBackHandleActiveMoney(int kind, int amount) override;
    void CallBackHandleActGameBaseTaskInfo(Bytes message) override;
    void CallBackHandleActGameBaseTaskTips(int kind, const std::string& text) override;
    virtual void HandleCommBullNotice(Bytes message);
    virtual void HandleJPInfoNotice(Bytes message) {}
    virtual void HandlePlayerInfoNotice(Bytes message);
    virtual void HandleRefreshUserInfo(Bytes message) {}

    // --- Activities.cpp
    enum ActKind {
        kBarTask = 0,
        kBarBuyFreeGame = 1,
        kBarSpinSkin = 3,
        kBarSpeedButton = 4,
        kBarTurboBet = 7,
        kBarCoinRank = 8,
        kBarTalisman = 10,
        kBarDigDig = 11,
        kBarIsland = 12,
        kBarTaskWheel = 13,
        kBarFeatureCard = 14,
    };
    // During a replay only the speed button is.
    virtual bool CheckCanShowAct(int kind, int = 0);
    // Puts activity coins on plain symbols of the last grid that was evaluated.
    virtual void ParseResultFlag(int gameType);
    virtual bool CanCarryActCoin(int symbol) const { return symbol >= 2; }
    // Themes may change a grid here before it's evaluated.
    virtual void ChangeReslutForParseGameInfo(std::span<int> grid, int gameType) {}
    // Whether a prop pays for the next spin.
    virtual bool CheckUseBuyFeatureProp();
    void ClearUseBuyFeatureProp();
    // Whether the player owns a prop that buys a feature of this game.
    static bool CheckHaveBuyFeatureCard();
    virtual bool CheckTurboBetEndTime();  // true while it runs
    // Props that fall while the player spins: the activity that a prop belongs to, or 0.
    virtual int GetActIDByDropPropId(int propId);
    virtual bool CheckDropPropId(int propId, int activityId);
    // The last bet index of the low and of the middle step; null if the activity has no steps.
    virtual const std::array<int, 2>* GetDropPropActLimit(int activityId);
    int CheckPlayIndexForDigDIgType();  // the prop of the current bet

    // 1 for cells on which the last result has put an activity coin.
    SlotCells m_iResultFlag = {};
    std::vector<int> m_vcActivity;  // the one that runs beside the reels: kActDigDig, kActIsland or none
    SlotDropPropMsg m_dropProp = {};
    std::array<int, 2> m_iDigDigLimit = {};
    struct DropPropValue {
        int iValue1 = 0, iValue2 = 0;
    };
    std::array<DropPropValue, 3> m_dropPropValue = {};  // of the shovels

    bool m_bJbdjOpen = false;      // the bag of props
    int64_t m_llJbdjMoney = 0;     // what the server says that the bag has won
    int64_t m_llNewInBag = 0;      // the worth of props that the bottom bar hasn't shown yet
    int64_t m_llBagOfSpin = 0;     // that of all that have fallen since a spin was last asked for
    int64_t m_llActivityBet = -1;  // bets that an activity counts; -1: none does

    bool m_bTurboBet = false;
    int m_iTurboEndTime = 0;  // server seconds
    int m_iTurboMinBetIndex = -1;
    std::array<int, 2> m_iTurboValue = {};  // for its windows
    int m_iTurboLaterBetIndex = 0;          // above 0: the bet that stays allowed for a while after it
    bool m_bTurboError = false;             // the server has ended it
    bool m_bTurboOverTime = false;          // the player is still to hear that it's over
    int m_iLastUnLockIndex = -1;            // as last computed

    int m_iBuyFeatureMinBetIndex = 0;  // above 0: the bet that a bought feature allows
    int m_iNewPlayerFlag = 0;          // 1 while the game guides a new player
    bool m_bMoneyNotEnough = false;    // the player has been told so and may be in the shop

    // --- Replay.cpp
    bool IsInReplayGame() const;
    // Reads the file that the lobby has fetched; without one there is nothing to play. Records have the size
    // of the theme's.
    void ReadReplayFile(size_t recordBytes);
    // Whether all results have been played.
    bool IsReplayOver() const;
    // True if the recording is newer than this program.
    virtual bool CheckReplayVersion(int version) const;
    virtual bool CheckSymbolID(int symbol) { return false; }
    // 0 if a record makes sense. Else the reason, which is reported.
    int CheckReplayEverySpin(int gameType, int freeTotal, int freeLeft, int64_t freeWin,
                             std::span<const int32_t> grid);
    int m_cReplayVersion = 0;  // of the file

protected:
    static Slot_BaseGameLogic* CurrentGameLogic() { return g_pBaseGameLogic.get(); }
    void HandleMainSocketNetMsg(Bytes message) override;
    // Whether a message, of the player or of the room, leads on in a round. Themes add their own.
    virtual bool IsStepOfRound(int type) const { return type == kSlotStartReq || type == kSlotGameInfo; }
    // A request that is nothing but numbers.
    int SendInts(uint16_t type, std::initializer_list<int32_t> values);
    // Takes in the counters of a result, here and in the theme's base information.
    void CountResult(const SlotResult& result, BaseInfoBase& baseInfo);
    // In place of a request: after a moment comes the next recorded result, or the end of the replay.
    int PlayReplayRecord();
    // False if the record makes no sense.
    virtual bool TakeReplayRecord(Bytes record) { return false; }
    // The recording, and its results. Themes whose records differ in length cut it anew in their constructor.
    std::string m_strReplay;
    std::vector<Bytes> m_vcReplayRecords;

    // For themes that choose the cells themselves: puts as many activity coins as are due on some of them, in
    // place of those before. The player has these from then on.
    void PutActCoins(std::vector<int> cells);
    // Those that have found no place go onto cells with this symbol.
    void PutRestOfActCoins(int symbol);

    WeakListener<Slot_BaseGameViewLogicInterface> m_pGameViewLogic;
    WeakListener<Slot_BaseMainUILogicInterface> m_pMainUILogic;

private:
    struct Message;
    void HandleMessage(Bytes message, std::span<const Message> known, const char* line);
    using Handler = void(Bytes message);
    Handler HandleGameExtraInfoNotice, HandleGetBuyFreeGameInfo, HandleBuyFreeGameResult, HandleLCHDBETInfo,
        HandleExBetInfo, HandleUserDropPropInfoUpdate, HandleCoinRankInfo, HandleUserDropPropInfoLod,
        HandleDigDigConfInfo, HandleGetUseHjbxMsg, HandleUseBuyFeaturePropResult,
        HandleGetBuyFeatureGameLodInfo, HandleGetUserNewFlag, HandleTestNetNotice, HandleGetJbdjBaseInfo,
        HandleGetJbdjNumInfo, HandleGetTurtoBetInfo, HandleGetTurtoBetErrorInfo,
        HandleGetTurtoBetProcrastinateInfo, HandleVipNotice, HandleNothing;
    void CloseJbdj();

    static inline WeakRef<Slot_BaseGameLogic> g_pBaseGameLogic;

    void PlayNextRecord(float);

    int64_t m_llTestTime = 0;  // as GetTime tells it
    int m_iNextTestTime = 0;   // server seconds
    // Requests that the room hasn't answered, and from when on the last one is late, in steady seconds.
    std::map<int, double> m_awaited;
    int m_iReconnectNum = 0;  // of the second connection
    bool m_bAskCoinRank = false;
};

inline Slot_BaseLocalInfo& Local() { return Slot_BaseGameLogic::m_baseLocalInfo; }

}  // namespace SLOTCOMMON_NS
