// The game logic of a theme, which only has to say what its own records are.
#pragma once

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {

// Theme is the class that derives from this. BaseInfo and GameInfo are the whole messages of the types
// kSlotBaseInfo and kSlotGameInfo; the first one has a BaseInfoBase named stBase at byte 16. If results
// differ in length, GameInfo is the longest and has a constant kLeastBytes; what hasn't come is zero.
//
//     class Train_GameLogic : public Slot_ThemeLogic<Train_GameLogic, Train_BaseInfo, Train_GameInfo> {
//     public:
//         Train_GameLogic() : Slot_ThemeLogic("train_game_config.conf") {}
//     };
//
// It keeps the last records, counts free games, evaluates each grid, tells the main screen, and plays
// recorded results in a replay. For a large grid the theme has a Slot_BaseSpeGameRule, which it loads itself
// and returns from GameRule; ChangeReslutForParseGameInfo makes symbols of the server's codes.
template <class Theme, class BaseInfo, class GameInfo>
class Slot_ThemeLogic : public Slot_BaseGameLogic {
public:
    static Theme* shareGameLogic() {
        auto* logic = dynamic_cast<Theme*>(CurrentGameLogic());
        return logic ? logic : make<Theme>();
    }

protected:
    // Only the logic changes them. Aligned, so that the lists inside can be used like any other.
    alignas(8) static inline BaseInfo s_baseInfo = {};
    alignas(8) static inline GameInfo s_gameInfo = {};

public:
    // For all others: how things stand in the room, and its last answer.
    static inline const BaseInfo& m_baseInfo = s_baseInfo;
    static inline const GameInfo& m_gameInfo = s_gameInfo;
    alignas(8) static inline GameInfo m_LastGameInfo = {};  // as it was at the last request

    // Without a file the theme has a rule object of its own.
    explicit Slot_ThemeLogic(const std::string& ruleFile = {}) {
        s_baseInfo = {};
        s_gameInfo = m_LastGameInfo = {};
        if (!ruleFile.empty()) LoadGameConf(ruleFile);
        if (IsInReplayGame()) ReadReplayFile(sizeof(GameInfo));
    }

    // For records with the usual names; other themes have a public function of this name of their own.
    static SlotResult ResultOf(const GameInfo& info) {
        return {info.iGameType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin,
                info.fAddLevel, info.iIcons,     info.llWinMoney};
    }
    // What a recording may hold: the symbols of the rule file, unless the server has codes of its own.
    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol < GameRule().m_iItemCount; }
    SlotResult GetLastResult() const override { return Theme::ResultOf(s_gameInfo); }

    int SendGameStartReq(int isFree, int unitBet, int betNum) override {
        return SendLongGameStartReq(isFree, unitBet, betNum, {});
    }
    // For rooms that want one more number.
    int SendLongGameStartReq(int isFree, int unitBet, int betNum, std::optional<int32_t> more) {
        KeepLastInfo();
        if (IsInReplayGame()) return PlayReplayRecord();
        std::string request(
            AsText(RecordBytes(Slot_GameStartReq{.iFreeGame = isFree,
                                                 .iUnitBet = unitBet,
                                                 .iBetNum = betNum,
                                                 .iBetMultiple = s_baseInfo.stBase.iBetMultiple})));
        if (more) request += AsText(RecordBytes(*more));
        return SendMsgToMainSocket(AsBytes(request), kSlotStartReq);
    }

    void CallBackHandleMainSocketNetMsg(Bytes message) override {
        switch (GameMessageType(message)) {
            case kSlotBaseInfo: return HandleBaseInfoNotice(message);
            case kSlotGameInfo: return HandleGameInfoNotice(message);
            default: return Slot_BaseGameLogic::CallBackHandleMainSocketNetMsg(message);
        }
    }

protected:
    // --- what themes add to, in the order in which it happens

    // False for a record that makes no sense. It's treated like one that is too short.
    virtual bool AcceptsBaseInfo(const BaseInfo&) { return true; }
    virtual bool AcceptsResult(const GameInfo&) { return true; }
    // s_baseInfo is new, and its bet indexes exist. Where the player has left an unfinished game, the results
    // may be filled from it.
    virtual void TakeBaseInfo() {}
    // A result is being asked for.
    virtual void KeepLastInfo() { m_LastGameInfo = s_gameInfo; }
    // 0 if a recorded result may be played.
    virtual int CheckReplayResult(const GameInfo& info) {
        const SlotResult result = Theme::ResultOf(info);
        const size_t cells = std::min<size_t>(result.grid.size(), GameRule().getGridCount());
        return CheckReplayEverySpin(result.gameType, result.freeTotal, result.freeLeft, result.freeWin,
                                    result.grid.first(cells));
    }
    // A result of the server or of a recording. Themes take those aside that are no spin.
    virtual void HandleResult(const GameInfo& info) {
        s_gameInfo = info;
        CountResult(Theme::ResultOf(s_gameInfo), s_baseInfo.stBase);
        TakeGameInfo();
        EvaluateResult();
        m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackGameInfoNotice);
    }
    // s_gameInfo is new and counted. m_bFreeGameAdd is set for any rise of the free games; themes for which
    // the first ones don't count go by m_iFreeGameAddNum here.
    virtual void TakeGameInfo() {}
    virtual void EvaluateResult() {
        const SlotResult result = Theme::ResultOf(s_gameInfo);
        std::vector<int> grid(result.grid.begin(), result.grid.end());
        ChangeReslutForParseGameInfo(grid, result.gameType);
        GameRule().ParseGameInfo(grid, result.gameType, result.wildMultiple);
        ParseResultFlag(result.gameType);
    }

    // --- the messages

    void HandleBaseInfoNotice(Bytes message) {
        static_assert(offsetof(BaseInfo, stBase) == 16);
        alignas(8) const auto info = ReadRecord<BaseInfo>(message);
        if (!info || !AcceptsBaseInfo(*info)) return;
        s_baseInfo = *info;
        BaseInfoBase& base = s_baseInfo.stBase;
        if (IsInReplayGame()) {  // the player's own free game isn't part of it
            base.iGameType = base.iFreeTotal = base.iFreeLeft = 0;
            base.llFreeWin = 0;
        }
        SetBaseInfoBase(base);
        SetBaseInfoBaseEx(message.subspan(sizeof(BaseInfo)));
        base = m_baseLocalInfo.m_baseInfo;  // as it has been checked
        TakeBaseInfo();
    }

    void HandleGameInfoNotice(Bytes message) {
        alignas(8) const auto info = ReadResult(message);
        if (!info || !AcceptsResult(*info))
            return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
        m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::UpdateLastSpinTime);
        HandleResult(*info);
    }

    bool TakeReplayRecord(Bytes record) override {
        alignas(8) const auto info = ReadResult(record);
        if (!info || CheckReplayResult(*info) != 0 || !AcceptsResult(*info)) return false;
        HandleResult(*info);
        return true;
    }

    static std::optional<GameInfo> ReadResult(Bytes message) {
        if constexpr (requires { GameInfo::kLeastBytes; })
            return ReadRecord<GameInfo>(message, GameInfo::kLeastBytes);
        else
            return ReadRecord<GameInfo>(message);
    }
};

}  // namespace SLOTCOMMON_NS
