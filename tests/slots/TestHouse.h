// The test game with the room behind it.
#pragma once

#include "common/ComMethod.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/entry/SlotThemes.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "tests/app/net/GameRooms.h"
#include "tests/slots/SlotHouse.h"
#include "tests/slots/TestTheme.h"

namespace SLOTCOMMON_NS {

class TestHouse : public SlotHouse {
public:
    static constexpr int64_t kPrice = 150;  // of the player's bet

    // Under the id of a real theme it stands in for that one, as long as it lives.
    explicit TestHouse(Stage& player, int id = kTestGame) : SlotHouse(player, id) {
        if (const SlotTheme* real = SlotThemes::Find(id)) m_replaced = *real;
        ShipTestRules(player.shipped);
        AddSlotTheme<Test_GameView>(static_cast<SLOT_SUB_GAME_ID>(id));
        for (int i = 0; i < 5; ++i) baseInfo.stBase.autoSpinSetting[i] = (i + 1) * 2;
    }
    ~TestHouse() override { SlotThemes::Add(gameId, m_replaced); }

    static Test_MainUILayer* Screen() { return static_cast<Test_MainUILayer*>(SlotHouse::Screen()); }

    // The room answers each spin with the next of these.
    void Plan(const std::vector<Test_GameInfo>& results) {
        std::vector<Answer> answers;
        for (const Test_GameInfo& result : results)
            answers.push_back({.messages = {{RoomMessage(kSlotGameInfo, result)}},
                               .coins = result.llWinMoney,
                               .freeWin = result.llFreeWin});
        PlanAnswers(std::move(answers));
    }
    static Test_GameInfo FreeSpin(Test_GameInfo result, int left, int total, int64_t won) {
        result.iGameType = 1;
        return Awarding(result, left, total, won);
    }
    static Test_GameInfo Awarding(Test_GameInfo result, int left, int total, int64_t won = 0) {
        result.iFreeLeft = left;
        result.iFreeTotal = total;
        result.llFreeWin = won;
        return result;
    }

    Test_BaseInfo baseInfo = TestBaseInfo();

private:
    std::string BaseRecord() const override { return RoomMessage(kSlotBaseInfo, baseInfo); }

    SlotTheme m_replaced;
};

}  // namespace SLOTCOMMON_NS
