// A slot game's logic in a room, and everything that the game's screens hear of it.
#pragma once

#include "lobby/logic/VK_LogicLayer.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/RoomServer.h"
#include "tests/slots/TestTheme.h"

namespace SLOTCOMMON_NS {

using Texts = std::vector<std::string>;

struct SlotScreens : Slot_BaseMainUILogicInterface, Slot_BaseGameViewLogicInterface {
    void Hear(const std::string& what) { heard.push_back(what); }
    void CallBackGameInfoNotice() override { Hear("result"); }
    void CallBackShowReplayFileError(int code) override { Hear("replay error " + std::to_string(code)); }
    void ShowReplayEnd() override { Hear("replay over"); }
    void CallBackHandleActiveMoney() override { Hear("activity coins"); }
    void CallBackActGameBaseTaskInfo() override { Hear("task"); }
    void CallBackActGameBaseTaskTips() override { Hear("tips"); }
    void CallBackCommBullNotice() override { Hear("bulletin"); }
    void CallBackCreateTurboBetErrorMsgBox() override { Hear("turbo bet ended"); }
    void CallBackGetUseInfoMsg(int result, int count, int64_t coins, const std::string& text) override {
        Hear("used " + std::to_string(result) + " " + std::to_string(count) + " " + std::to_string(coins) +
             " " + text);
    }
    void CallBackBuySuccessStartGame(int result) override { Hear("bought " + std::to_string(result)); }
    void CallBackNetTest(int) override { Hear("echo"); }
    void CallBackGetUserLoginRes(int result, const std::string&) override {
        Hear("login " + std::to_string(result));
    }
    void CallBackKickOutServer(int code, const std::string& text) override {
        Hear("out " + std::to_string(code) + " " + text);
    }
    Texts heard;
};

class SlotRoom : public GameTest {
protected:
    static constexpr int kPlayer = 501;

    SlotRoom() {
        VK_LogicLayer::shareLogicLayer();  // it clears the player's record when it's made
        ShipTestRules(shipped);
        TellRooms({RoomType(kTestGame, 1, "100", "100000000", "1")},
                  {GameServer(kTestGame, 7, 1, room.Port())});
    }
    ~SlotRoom() override {
        if (logic) logic->removeFromParent();
        VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = false;
    }

    void Open(int64_t money = 1000) {
        logic = Test_GameLogic::shareGameLogic();
        logic->InitBaseInfo({.m_iUserID = kPlayer, .m_lMoney = money, .m_iGameID = kTestGame});
        scene->addChild(logic);
        logic->SetMainUILogicIterface(&screens);
        logic->SetGameViewLogicIterface(&screens);
    }
    // Into the room, with the bets known.
    void Enter(int64_t money = 1000) {
        Open(money);
        logic->BlockGetServerInfo();
        ASSERT_EQ(Heard(1), Texts{"login 0"});
        room.Send(kSlotBaseInfo, TestBaseInfo());
        ASSERT_TRUE(RunUntil([&] { return Local().m_bBaseInfoOK && logic->IsAllSocketConnect(); }));
    }
    // What the screens have heard since the last call, once it's that much.
    Texts Heard(size_t count) {
        RunUntil([&] { return screens.heard.size() >= count; }, 3);
        return std::exchange(screens.heard, {});
    }
    static Slot_BaseLocalInfo& Local() { return Slot_BaseGameLogic::m_baseLocalInfo; }
    static Slot_BaseLogicInfo& Player() { return Slot_BaseGameLogic::m_baseLogicInfo; }

    RoomServer room;
    SlotScreens screens;
    RefPtr<Test_GameLogic> logic;
};

}  // namespace SLOTCOMMON_NS
