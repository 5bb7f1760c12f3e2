#include "lobby/rooms/RoomFacts.h"

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "framework/FormatText.h"

std::string CoinRangeText(const HttpRoomTypeInfo& room) {
    constexpr int64_t kNoLimit = 999'999'999'999'999;
    const std::string least = BaseGlobal::GetMonyString(room.llMinMoney);
    if (room.llMaxMoney >= kNoLimit) return FormatText("%s+", least);
    return FormatText("%s-%s", least, BaseGlobal::GetMonyString(room.llMaxMoney));
}

void CentreOnlineRow(Node* icon, Node* number, float y, float gap) {
    if (icon && number) ComMethod::BePlacedInTheMid({icon, number}, {-gap / 2, y}, gap);
}
