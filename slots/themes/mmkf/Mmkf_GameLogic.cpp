#include "slots/themes/mmkf/Mmkf_GameLogic.h"

#include <algorithm>

#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

void Mmkf_GameLogic::TakeBaseInfo() {
    if (s_baseInfo.stBase.iFreeLeft < 1 && s_baseInfo.stBase.iGameType == 1)
        s_baseInfo.stBase.iGameType = Local().m_baseInfo.iGameType = 0;
    std::ranges::copy(s_baseInfo.iTurntable, s_gameInfo.iTurntable);
}

void Mmkf_GameLogic::EvaluateResult() {
    ParseGameInfoWildMul(s_gameInfo.iIcons, s_gameInfo.iGameType, s_gameInfo.iWildMultiples);
    ParseResultFlag(s_gameInfo.iGameType);
}

void Mmkf_GameLogic::ParseResultFlag(int gameType) {
    gameType == 1 ? PutActCoins({}) : Slot_ThemeLogic::ParseResultFlag(gameType);
}

void Mmkf_GameLogic::WinTestFreeGames(int spins, int value) {
    m_baseLocalInfo.m_baseInfo.iFreeLeft = m_baseLocalInfo.m_baseInfo.iFreeTotal = spins;
    std::ranges::fill(s_gameInfo.iTurntable, value);
}

int Mmkf_GameLogic::JoinWildMultiples(int soFar, int multiple) const {
    return soFar == 1 || multiple == 1 ? soFar * multiple : AddAmount(soFar, multiple);
}

}  // namespace SLOTCOMMON_NS
