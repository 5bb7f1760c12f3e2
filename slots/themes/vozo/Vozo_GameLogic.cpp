/*
 * Handles what Vozo adds to the choice games: the pick and the growing grand. A pick is asked of
 * the server or read from the recording, and both ways end in HandleBonusInfoNotice. That stores
 * the jackpot and its money until TakeJackpot hands them out.
 */
#include "slots/themes/vozo/Vozo_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Vozo_GameLogic::Vozo_GameLogic()
    : ChoiceGame_Logic("slot_gameConfig_duzava5.conf", [](const VozoGameInfo& result) -> size_t {
          // Only a result with a jackpot has a bonus notice belonging to it.
          return result.iJackpot > 0 ? sizeof(VozoBonusInfoNotice) : 0;
      }) {}

void Vozo_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) != Vozo::kBonusInfoNotice)
        return ChoiceGame_Logic::CallBackHandleMainSocketNetMsg(message);
    if (!HandleBonusInfoNotice(message))
        m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
}

// --- the pick

void Vozo_GameLogic::SendPickReq() {
    if (!IsInReplayGame()) {
        const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
        SendGameStartReq(Vozo::kPickRequest, Base().iUnitBets[bet], Base().iBetNums[bet]);
        return;
    }
    // The spin index counts from 1, so spin 3 uses notice 2. An index of 0 wraps to a huge number
    // and fails the test below.
    const size_t last = static_cast<size_t>(Lobby().m_iReplaySpinIndex) - 1;
    if (last >= m_vcRecordedNotices.size() || !HandleBonusInfoNotice(m_vcRecordedNotices[last]))
        m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackShowReplayFileError, 1);
}

// The grand's plate is to show what has been won.
bool Vozo_GameLogic::HandleBonusInfoNotice(Bytes message) {
    const auto notice = ReadRecord<VozoBonusInfoNotice>(message);
    if (!notice) return false;
    const int64_t money = std::max<int64_t>(+notice->llMoney, 0);
    s_gameInfo.iJackpot = notice->iJackpot;
    m_baseLocalInfo.m_llBonusMoney = money;
    if (notice->iJackpot == Vozo::kGrand)
        s_baseInfo.llGrandPool = money - JackpotOf(Vozo::kGrand, Local().m_iBetIndex);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackBonusInfoNotice);
    return true;
}

int64_t Vozo_GameLogic::TakeJackpot() {
    if (s_gameInfo.iJackpot == Vozo::kGrand) s_baseInfo.llGrandPool = 0;
    s_gameInfo.iJackpot = 0;
    // The money is handed out once: a second call answers 0.
    return std::exchange(m_baseLocalInfo.m_llBonusMoney, 0);
}

// --- the jackpots

int64_t Vozo_GameLogic::JackpotOf(int jackpot, int betIndex) {
    // The bet is brought into range here, but the jackpot must already lie between the mini and
    // the grand.
    const int bet = std::clamp(betIndex, 0, kSlotBetNum - 1);
    return std::max<int64_t>(+s_baseInfo.llJackpots[jackpot - Vozo::kMini][bet], 0);
}

void Vozo_GameLogic::HandleJPInfoNotice(Bytes message) {
    const auto notice = ReadRecord<VozoJPInfo>(message);
    if (!notice) return;
    // Stored before the screen is told, so that it finds the new pool.
    SetPool(notice->llGrandPool);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackJPInfoNotice);
}

void Vozo_GameLogic::SetPool(int64_t pool) {
    s_baseInfo.llGrandPool = pool;
    // Slot_JackpotInfo gets the grand at the highest bet, whatever bet is chosen here.
    Slot_JackpotInfo::SetJackpot(kSlotVozo,
                                 AddAmount(pool, JackpotOf(Vozo::kGrand, s_baseInfo.stBase.iMaxBetIndex)));
}

}  // namespace SLOTCOMMON_NS
