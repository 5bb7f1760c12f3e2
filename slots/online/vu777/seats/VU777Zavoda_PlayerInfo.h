// A seated player of the 777 room.
#pragma once

#include "common/MoneyText.h"
#include "slots/online/room/SlotOnline_PlayerInfo.h"
#include "slots/online/vu777/seats/VU777Zavoda_UserIcon.h"

namespace SLOTONLINE_NS {

// His head, on which a tap asks the seat for his details. The others have a plate with name and coins below
// it.
class VU777Zavoda_PlayerInfo : public SlotOnline_PlayerInfo {
public:
    using SlotOnline_PlayerInfo::SlotOnline_PlayerInfo;
    void onEnter() override;

    void setPlayerInfo(const SlotOnline_PlayerNode* player) override;
    void resetPlayerInfo() override;
    void setMoney(int64_t coins) override { setMoneyByType(coins, kGrouped); }
    void setVipLevel(int level) override;
    void setMoneyByType(int64_t coins, AmountStyle style);
    void setBtnClick(bool enabled);
    // Darkens the head. True if there is none.
    bool setUserMask(bool on);

private:
    void AddHead(const PlayerInfoMsg& player);
    void OnBtnHead();

    WeakRef<VU777Zavoda_UserIcon> m_pUserIcon;
    WeakRef<ui::Button> m_pHeadBtn;
    WeakRef<Node> m_pPlate;
    WeakRef<Label> m_pNameLabel, m_pMoneyLabel;
    std::optional<int> m_iUserID;  // whose head it is
};

}  // namespace SLOTONLINE_NS
