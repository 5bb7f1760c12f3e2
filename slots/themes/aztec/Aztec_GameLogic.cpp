#include "slots/themes/aztec/Aztec_GameLogic.h"

namespace SLOTCOMMON_NS {

void Aztec_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) == Aztec::kBuyFreeGameInfo) return HandleBuyFreeGameInfoNotice(message);
    Slot_TopReelLogic::CallBackHandleMainSocketNetMsg(message);
}

void Aztec_GameLogic::HandleBuyFreeGameInfoNotice(Bytes message) {
    if (const auto info = ReadRecord<Aztec_BuyFreeGameInfo>(message, Aztec_BuyFreeGameInfo::kLeastBytes))
        m_BuyFreegameInfo = {.cStatus = info->cStatus, .iValue = info->iValue};
}

// A scatter is at most two rows high, and has no frame.
bool Aztec_GameLogic::CheckSymbolID(int code) {
    const int height = TallCode::HeightOf(code);
    if (height < 1 || height > TopReel::kTallest) return false;
    return TallCode::SymbolOf(code) != TopReel::kScatter || (height <= 2 && TallCode::FrameOf(code) == 0);
}

TallBoardShape Aztec_GameLogic::Shape() const {
    TallBoardShape shape = TopReel::kShape;
    shape.isKnown = [](int code) { return TallCode::SymbolOf(code) <= TopReel::kLastSymbol; };
    return shape;
}

void Aztec_GameLogic::TakeBaseInfo() {
    Slot_TopReelLogic::TakeBaseInfo();
    if (s_baseInfo.iSeverState == TopReel::kBoughtGames)
        m_BuyFreegameInfo.cStatus = static_cast<uint8_t>(s_baseInfo.iBuyStatus);
}

}  // namespace SLOTCOMMON_NS
