// The game logic of themes with orbs.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierLogic.h"
#include "slots/families/orbs/OrbRecords.h"

namespace SLOTCOMMON_NS {

// The part of the last spin's win that has gone into the bag of props.
inline int64_t OrbBagShare() {
    const Slot_BaseGameLogic& logic = *Slot_BaseGameLogic::shareGameLogic();
    return logic.m_bJbdjOpen ? logic.m_llBagOfSpin : 0;
}

// BaseInfo has the members of an OrbBaseInfo, and GameInfo is an OrbGameInfo.
template <class Theme, class BaseInfo = OrbBaseInfo, class GameInfo = OrbGameInfo>
class Slot_OrbLogic : public Slot_MultiplierLogic<Theme, BaseInfo, GameInfo> {
    using Base = Slot_MultiplierLogic<Theme, BaseInfo, GameInfo>;

public:
    using Base::Base;
    using Base::s_baseInfo;
    using Base::s_gameInfo;

    static OrbRecords Records() { return {s_gameInfo, s_baseInfo.stLeft, s_baseInfo.stWinItem}; }

    static SlotResult ResultOf(const GameInfo& info) {
        return {info.iGameType,    info.iFreeGameTotal, info.iFreeGameLeft, info.llFreeGameWin,
                info.fLevelExpAdd, info.iResult,        Theme::WinOf(info)};
    }
    // What a big win shows at the end of a chain; before that, the win so far.
    static int64_t WinOf(const OrbGameInfo& info) {
        if (info.llStepWin >= 1) return info.llSpinWin;
        const bool isFree = info.iGameType == 1;
        const int multiple = isFree && info.iMultiple >= 2 ? info.iFreeMultiple : info.iMultiple;
        const int64_t win =
            OrbBagShare() >= 1 ? Theme::shareGameLogic()->m_llJbdjMoney : info.SymbolWinTimes(multiple);
        return isFree ? win : AddAmount(win, info.ScatterWin());
    }

protected:
    // Of the grid that the player has left the room doesn't tell the winners: the rules find them.
    void TakeBaseInfo() override {
        const OrbLeftSpin& left = s_baseInfo.stLeft;
        s_gameInfo = {};
        s_gameInfo.iGameType = s_baseInfo.stBase.iGameType;
        s_gameInfo.iFreeGameTotal = s_baseInfo.stBase.iFreeTotal;
        s_gameInfo.iFreeGameLeft = s_baseInfo.stBase.iFreeLeft;
        std::ranges::copy(left.iLastResult, s_gameInfo.iResult);
        std::ranges::copy(left.iLastBonusValue, s_gameInfo.iBonusValue);
        s_gameInfo.iEliminate = left.iEliminate;
        s_gameInfo.llStepWin = left.llStepWin;
        s_gameInfo.llSpinWin = left.llSpinWin;
        s_gameInfo.iMultiple = left.iMultiple;
        s_gameInfo.iFreeMultiple = left.iFreeMultiple;
        this->m_gameRule.ParseGameInfo(left.iLastResult, s_gameInfo.iGameType, 1);
    }

    void TakeGameInfo() override {
        if (this->LacksItsChain(s_gameInfo.iGameType, s_gameInfo.llStepWin)) s_gameInfo.llSpinWin = 0;
        this->m_baseLocalInfo.m_bFreeGameAdd = s_gameInfo.iFreeGameAdd != 0;
    }

    // The room says which cells win.
    void EvaluateResult() override {
        Base::EvaluateResult();
        std::ranges::copy(s_gameInfo.iWinFlag, this->m_gameRule.m_pPrizeResult.iWinPos.begin());
    }
};

}  // namespace SLOTCOMMON_NS
