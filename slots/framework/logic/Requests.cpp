// What a slot game asks of its room, beside the spin.
#include "app/net/CoinRace.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {

int Slot_BaseGameLogic::SendInts(uint16_t type, std::initializer_list<int32_t> values) {
    std::string message(sizeof(GameMsgHead), '\0');
    for (const int32_t value : values) message += AsText(RecordBytes(value));
    return SendMsgToMainSocket(AsBytes(message), type);
}

int Slot_BaseGameLogic::SendHjbxFallDownStartReq(int propId, int flag) {
    JbdjModel::getInstance()->setIfFallDownInfo(propId, flag);
    return SendInts(kSlotPropBagFallDownReq, {propId, flag});
}

int Slot_BaseGameLogic::SendHjbxAutoUseReq(int propId, int flag) {
    JbdjModel::getInstance()->setAutoUseInfo(propId, flag);
    return SendInts(kSlotPropBagAutoUseReq, {propId, flag});
}

int Slot_BaseGameLogic::SendCoinRankInfoReq() {
    m_bAskCoinRank = true;
    if (!CheckCanShowAct(kBarCoinRank)) return 0;
    const CoinRankReq request = CoinRace::NextRequest(m_baseLogicInfo.m_iUserID);
    return SendMsgToMainSocket(RecordBytes(request), kGameCoinRankReq);
}

}  // namespace SLOTCOMMON_NS
