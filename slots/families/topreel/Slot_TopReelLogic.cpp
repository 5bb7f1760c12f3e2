#include "slots/families/topreel/Slot_TopReelLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

Slot_TopReelLogic::Slot_TopReelLogic(const std::string& ruleFile) : Slot_CascadeLogic(ruleFile) {
    m_gNowResInfo = TallBoard(TopReel::kShape);
}

SlotResult Slot_TopReelLogic::ResultOf(const TopReelGameInfo& info) {
    return {info.iResultType, info.iFreeTotal,       info.iFreeLeft, info.llFreeWin,
            info.fLevelGain,  m_gNowResInfo.Codes(), info.llTotalWin};
}

int Slot_TopReelLogic::SendGameStartReq(int kind, int unitBet, int betNum) {
    return SendLongGameStartReq(TopReel::IsFree(kind), unitBet, betNum, kind);
}

void Slot_TopReelLogic::ChangeReslutForParseGameInfo(std::span<int> grid, int) {
    for (int& cell : grid) cell = cell < 0 ? kEmptyCell : TallCode::SymbolOf(cell);
}

// --- boards

int Slot_TopReelLogic::OnTopReel(int code) const {
    return TallCode::Of(TallCode::SymbolOf(code), 1, TallCode::FrameOf(code));
}

std::optional<TallBoard> Slot_TopReelLogic::BoardOf(std::span<const int> counts,
                                                    std::span<const int> codes) const {
    std::vector<int> entries(codes.begin(), codes.end());
    for (int& code : std::span(entries).first(TopReel::kTopCells)) code = OnTopReel(code);
    return TallBoard::Read(Shape(), counts, entries);
}

bool Slot_TopReelLogic::AcceptsBaseInfo(const TopReelBaseInfo& info) {
    return info.iSeverState == TopReel::kPaidSpin || BoardOf(info.iRollerLen, info.iResult);
}

bool Slot_TopReelLogic::AcceptsResult(const TopReelGameInfo& info) {
    return BoardOf(info.iRollerLen, info.iResult).has_value();
}

int Slot_TopReelLogic::CheckReplayResult(const TopReelGameInfo& info) {
    std::vector<int> codes;
    for (int entry = 0; entry < TopReel::kEntries; ++entry)
        if (entry % TopReel::kRows < info.iRollerLen[entry / TopReel::kRows])
            codes.push_back(info.iResult[entry]);
    return CheckReplayEverySpin(info.iResultType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin, codes);
}

// --- records

void Slot_TopReelLogic::TakeBaseInfo() {
    if (IsInReplayGame()) s_baseInfo.iSeverState = TopReel::kPaidSpin;
    const int state = s_baseInfo.iSeverState;
    BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    base.iGameType = state == TopReel::kFreeGrid || state == TopReel::kFreeRefill;
    if (state == TopReel::kPaidSpin) {
        base.iFreeLeft = 0;
        return;
    }
    s_gameInfo = {.iResultType = base.iGameType,
                  .iFreeTotal = base.iFreeTotal,
                  .llFreeWin = base.llFreeWin,
                  .iFreeLeft = base.iFreeLeft,
                  .llStepWin = s_baseInfo.llStepWin,
                  .llTotalWin = s_baseInfo.llTotalWin,
                  .iMultiple = s_baseInfo.iMultiple,
                  .iSeverState = state};
    m_gNowResInfo = *BoardOf(s_baseInfo.iRollerLen, s_baseInfo.iResult);
    EvaluateResult();
}

void Slot_TopReelLogic::TakeGameInfo() {
    log("iSeverState = [%d]", s_gameInfo.iSeverState);
    s_baseInfo.iSeverState = s_gameInfo.iSeverState;
    m_gNowResInfo = *BoardOf(s_gameInfo.iRollerLen, s_gameInfo.iResult);
}

}  // namespace SLOTCOMMON_NS
