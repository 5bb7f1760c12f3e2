// What a slot game's logic tells the main screen.
#pragma once

#include <cstdint>
#include <string>

#include "framework/Bytes.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILogicInterface {
public:
    virtual ~Slot_BaseMainUILogicInterface() = default;

    // --- the spin. The theme's logic calls these; its records hold what has come.
    virtual void UpdateLastSpinTime() {}  // before the server's result is taken in
    virtual void CallBackGameInfoNotice() {}
    virtual void CallBackResultLost() {}  // none has come for long, or what has come can't be read
    virtual void CallBackBonusInfoNotice() {}
    virtual void CallBackJPInfoNotice() {}
    virtual void CallBackSelectFreeGameNotice() {}
    virtual void CallBackCommExtrInfoNotice(Bytes info) {}  // no screen listens to it at present
    virtual void CallBackHandleDanNum() {}                  // no code calls it at present
    // The recording can't be played: 0 at all, 1 from here on.
    virtual void CallBackShowReplayFileError(int code) {}
    // All recorded results have been played.
    virtual void ShowReplayEnd() {}

    // --- activities
    virtual void CallBackHandleActiveMoney() {}
    virtual void CallBackActGameBaseTaskInfo() {}
    virtual void CallBackActGameBaseTaskTips() {}
    virtual void CallBackCommBullNotice() {}
    virtual void CallBackCreateTurboBetErrorMsgBox() {}
    // Ranks are new; the change is a CoinRace::RankChange.
    virtual void CallBackCoinRankInfoUpdate(int change) {}
    // Props of the bag were used; result 1 is success.
    virtual void CallBackGetUseInfoMsg(int result, int count, int64_t coins, const std::string& text) {}

    // --- purchases; result 0 is success
    virtual void CallBackBuySuccessStartGame(int result) {}
    virtual void CallBackBuyAnswerLost() {}  // none has come for long
    // Here 1 is success.
    virtual void CallBackUseBuyPropSuccessStartGame(int result, int betIndex, const std::string& text) {}

    // --- the connection
    // The urgency of a kick-out, else 0.
    virtual void CallBackGameError(int flag) {}
    virtual void CallBackNetTest(int milliseconds) {}
    virtual void CallBackNetDelayTime() {}  // the connection is too slow; no code calls it at present
    // The whole message about a player with VIP rights.
    virtual void CallBackShowIntoGameTips(const std::string& message) {}

    // The state of the spin, for reports.
    virtual int GetMainUiType() { return -1; }
};

}  // namespace SLOTCOMMON_NS
