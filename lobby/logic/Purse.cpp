#include "lobby/logic/records/Purse.h"

#include "lobby/logic/VK_LogicLayer.h"

int64_t Purse::Has(Kind kind) {
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    switch (kind) {
        case kCoins: return user.iMoney;
        case kTickets: return user.iLottery;
        case kDiamonds: return user.iDiamondNum;
        case kActivityCoins: return user.iActiCoin;
    }
    return 0;
}

int64_t Purse::Add(Kind kind, int64_t amount, int64_t least) {
    TakeOver(kind, AddAmount(Has(kind), amount, least));
    return Has(kind);
}

void Purse::TakeOver(Kind kind, int64_t total) {
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    const int small = AddAmount<int>(0, total);
    switch (kind) {
        case kCoins: user.iMoney.m_value = total; break;
        case kTickets: user.iLottery.m_value = total; break;
        case kDiamonds: user.iDiamondNum.m_value = small; break;
        case kActivityCoins:
            if (std::exchange(user.iActiCoin.m_value, small) != small)
                Node::getEventDispatcher()->dispatchCustomEvent("LOBBY_REFRESH_ACT_ICON_NUM");
    }
}
