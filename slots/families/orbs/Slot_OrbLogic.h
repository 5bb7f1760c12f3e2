// The game logic of themes with orbs.
#pragma once

#include "lobby/logic/models/JbdjModel.h"
#include "slots/families/multipliers/Slot_MultiplierLogic.h"
#include "slots/families/orbs/OrbRecords.h"

namespace SLOTCOMMON_NS {

// The part of the last spin's win that has gone into the bag of props.
inline int64_t OrbBagShare() {
    return Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen ? JbdjModel::getInstance()->GetMoney(0) : 0;
}

// BaseInfo has the members of an OrbBaseInfo, and GameInfo is an OrbGameInfo.
template <class Theme, class BaseInfo = OrbBaseInfo, class GameInfo = OrbGameInfo>
class Slot_OrbLogic : public Slot_MultiplierLogic<Theme, BaseInfo, GameInfo> {
    using Base = Slot_MultiplierLogic<Theme, BaseInfo, GameInfo>;

public:
    using Base::Base;
    using Base::m_baseInfo;
    using Base::m_gameInfo;

    static OrbRecords Records() { return {m_gameInfo, m_baseInfo.stLeft, m_baseInfo.stWinItem}; }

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
        const OrbLeftSpin& left = m_baseInfo.stLeft;
        m_gameInfo = {};
        m_gameInfo.iGameType = m_baseInfo.stBase.iGameType;
        m_gameInfo.iFreeGameTotal = m_baseInfo.stBase.iFreeTotal;
        m_gameInfo.iFreeGameLeft = m_baseInfo.stBase.iFreeLeft;
        std::ranges::copy(left.iLastResult, m_gameInfo.iResult);
        std::ranges::copy(left.iLastBonusValue, m_gameInfo.iBonusValue);
        m_gameInfo.iEliminate = left.iEliminate;
        m_gameInfo.llStepWin = left.llStepWin;
        m_gameInfo.llSpinWin = left.llSpinWin;
        m_gameInfo.iMultiple = left.iMultiple;
        m_gameInfo.iFreeMultiple = left.iFreeMultiple;
        this->m_gameRule.ParseGameInfo(left.iLastResult, m_gameInfo.iGameType, 1);
    }

    void TakeGameInfo() override {
        if (this->LacksItsChain(m_gameInfo.iGameType, m_gameInfo.llStepWin)) m_gameInfo.llSpinWin = 0;
        this->m_baseLocalInfo.m_bFreeGameAdd = m_gameInfo.iFreeGameAdd != 0;
    }

    // The room says which cells win.
    void EvaluateResult() override {
        Base::EvaluateResult();
        std::ranges::copy(m_gameInfo.iWinFlag, this->m_gameRule.m_pPrizeResult.iWinPos.begin());
    }
};

}  // namespace SLOTCOMMON_NS
