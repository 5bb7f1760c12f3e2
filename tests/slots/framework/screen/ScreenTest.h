// The test game's main screen in a room, with stand-ins for the windows of other rooms.
#pragma once

#include <cstring>

#include "app/GameSceneBase.h"
#include "tests/kit/GameTest.h"
#include "tests/slots/TestHouse.h"

namespace SLOTCOMMON_NS {

inline const Test_GameInfo kLoss = TestResult({2, 3, 4, 6, 7});
inline const Test_GameInfo kWin = TestResult({5, 1, 5, 8, 3}, 300);

class ScreenTest : public GameTest, protected TestHouse {
protected:
    ScreenTest() : TestHouse(static_cast<Stage&>(*this)) { GameSceneBase::m_ptSceneMid = {640, 360}; }
    ~ScreenTest() override {
        for (const std::string& window : m_stoodIn)
            Windows::Add(window, [](const WindowRequest&) { return nullptr; });
        static_cast<PlayerRecords&>(Lobby()) = {};
        Lobby().m_iSlotQuitEvent = Lobby().m_iSlotAddSpeedFlag = 0;
    }

    // Each window is a node with the window's name, unless the screen gives it another one.
    template <class Window = PZGameLayer>
    void StandInFor(const std::string& name) {
        m_stoodIn.push_back(name);
        Windows::Add(name, [this, name](const WindowRequest& request) {
            requests[name] = request;
            auto* window = make<Window>();
            window->setName(name);
            return window;
        });
    }
    // The text of the slots' message box and of the scene's, once it's there; empty if none comes.
    std::string Message() { return Await("MsgBoxPanel") ? TextOf("MsgBoxPanel") : std::string(); }
    std::string SceneMessage() { return Await("GameMsgBox") ? TextOf("GameMsgBox") : std::string(); }
    bool Await(std::string_view name) {
        return RunUntil([&] { return Find(name); });
    }
    // A finger rests on the spin button, whatever happens meanwhile.
    void HoldSpin(float seconds) { Drag(Screen()->m_pBottomUILayer->m_pSpinBtn.get(), {}, seconds); }
    // The numbers of each request of that type, once there is one.
    std::vector<std::vector<int32_t>> Sent(int type) {
        RunUntil([&] { return !room.Messages(type).empty(); }, 1);
        std::vector<std::vector<int32_t>> all;
        for (const std::string& message : room.Messages(type)) {
            auto& numbers = all.emplace_back((message.size() - sizeof(GameMsgHead)) / sizeof(int32_t));
            std::memcpy(numbers.data(), message.data() + sizeof(GameMsgHead),
                        numbers.size() * sizeof(int32_t));
        }
        return all;
    }
    using Numbers = std::vector<std::vector<int32_t>>;

    // The room's word on the highest bet of the player's level.
    void AllowBetsUpTo(int highest) {
        SlotGameExtraInfo rules{};
        for (int bet = 0; bet < kSlotBetNum; ++bet) rules.iNeedLevel[bet] = bet <= highest ? 1 : 100;
        room.Send(kSlotGameExtraInfo, rules);
        ASSERT_TRUE(RunUntil([&] { return Local().m_iUnLockBetIndex == highest; }));
    }
    static void SetText(TextTable& table, const TempFolder& folder, int number, const std::string& text) {
        std::string lines;
        for (int i = 1; i < 800; ++i)
            lines += (i == number ? text : table[i].empty() ? "Text " + std::to_string(i) : table[i]) + "\n";
        table.Load(folder.Write("texts.txt", lines));
    }
    static VK_LogicLayer& Lobby() { return *VK_LogicLayer::shareLogicLayer(); }

    std::map<std::string, WindowRequest> requests;  // the last one for each stand-in

private:
    std::vector<std::string> m_stoodIn;
};

}  // namespace SLOTCOMMON_NS
