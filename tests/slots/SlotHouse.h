// The test game with the room behind it, which keeps its own books, and a player at it.
#pragma once

#include <atomic>
#include <map>
#include <mutex>

#include "common/ComMethod.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/entry/SlotThemes.h"
#include "slots/framework/entry/Slot_IntoGameLayer.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/DialogArt.h"
#include "tests/kit/RoomServer.h"
#include "tests/kit/SlotArt.h"
#include "tests/kit/Stage.h"
#include "tests/slots/TestTheme.h"

namespace SLOTCOMMON_NS {

class SlotHouse {
public:
    static constexpr int64_t kPrice = 150;  // of the player's bet

    // Ships all that the game needs to the player's machine.
    explicit SlotHouse(Stage& player) : m_player(player) {
        VK_LogicLayer::shareLogicLayer();  // it clears the player's record when it's made
        const TempFolder& shipped = player.shipped;
        WriteDialogArt(shipped);
        WriteSlotArt(shipped);
        ShipTestRules(shipped);
        shipped.Write("game_s_base.txt", Texts());
        TellRooms({RoomType(kTestGame, 1, "0", "100000000", "1")},
                  {GameServer(kTestGame, 7, 1, room.Port())});
        AddSlotTheme<Test_GameView>(static_cast<SLOT_SUB_GAME_ID>(kTestGame));
        room.On(kSlotStartReq,
                [this](Bytes request) { return Spin(*ReadRecord<Slot_GameStartReq>(request)); });
        for (int i = 0; i < 5; ++i) baseInfo.stBase.autoSpinSetting[i] = (i + 1) * 2;
    }
    ~SlotHouse() {
        m_player.scene->removeAllChildren();
        SlotThemes::Add(kTestGame, {});
        VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = false;
        VK_LogicLayer::m_UserInfo = {};
        Slot_BaseGameLogic::m_baseLogicInfo = {};
        Slot_BaseGameLogic::m_baseLocalInfo = {};
    }

    // Into the game, until its screen waits for the player. False if it doesn't come so far.
    bool Enter() {
        VK_LogicLayer::m_UserInfo.iMoney = money;
        m_player.scene->addChild(Slot_IntoGameLayer::create(nullptr, kTestGame));
        return Open();
    }
    // The same once somebody has entered it.
    bool Open() {
        if (!m_player.RunUntil([] { return Slot_BaseGameView::shareGameView() && Local().m_bAuthenOK; }))
            return false;
        room.Send(kSlotPlayerInfo, Packed(std::string(324, '\0'), money.load(), int64_t{0}, 1.0f));
        room.Send(kSlotBaseInfo, baseInfo);
        const bool isThere = m_player.RunUntil([&] { return Screen() && !m_player.Find("Slot loading"); });
        m_player.StepSeconds(0.5f);
        return isThere;
    }
    static Test_MainUILayer* Screen() {
        Node* view = Slot_BaseGameView::shareGameView();
        if (!view) return nullptr;
        for (const auto& child : view->getChildren())
            if (auto* screen = dynamic_cast<Test_MainUILayer*>(child.get())) return screen;
        return nullptr;
    }
    static Slot_BaseLocalInfo& Local() { return Slot_BaseGameLogic::m_baseLocalInfo; }

    // --- the room. It answers each spin with the next of these.
    void Plan(std::vector<Test_GameInfo> results) {
        const std::lock_guard lock(m_lock);
        m_results = std::move(results);
        m_next = 0;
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
    // What the player may see of his balance: all but what the present free game has won.
    std::string Balance() const { return ComMethod::GetMonyString(money - freeWin, 1); }
    // For each spin whether it was free.
    std::string Asked() {
        std::string asked;
        for (const std::string& request : room.Messages(kSlotStartReq))
            asked += ReadRecord<Slot_GameStartReq>(AsBytes(request))->iFreeGame ? "free " : "paid ";
        return asked;
    }

    // --- the player
    void TapSpin() {
        const Slot_BaseBottomUILayer& bar = *Screen()->m_pBottomUILayer.get();
        m_player.TapAt(bar.m_pTipsNode->convertToWorldSpace(bar.m_pSpinBtn->getPosition()));
    }
    static bool IsIdle() {
        return Screen()->GetMainUiType() == Slot_BaseMainUILayer::kSpinIdle &&
               Screen()->m_pBottomUILayer->getBtnStatus() == Slot_BaseBottomUILayer::kCanSpin;
    }
    // The spin and all that follows it. False if it doesn't end.
    bool Settle(float limitSeconds = 15) {
        const bool isOver = m_player.RunUntil([] { return IsIdle(); }, limitSeconds);
        m_player.StepSeconds(1.1f);  // the coins are counted
        return isOver;
    }

    RoomServer room;
    Test_BaseInfo baseInfo = TestBaseInfo();
    std::atomic<int64_t> money = 10'000, freeWin = 0;

private:
    RoomServer::Answer Spin(const Slot_GameStartReq& request) {
        const std::lock_guard lock(m_lock);
        if (m_next >= m_results.size()) return {};
        const Test_GameInfo& result = m_results[m_next++];
        if (!request.iFreeGame) money -= int64_t{request.iUnitBet} * request.iBetNum * request.iBetMultiple;
        money += result.llWinMoney;
        freeWin = result.llFreeWin;
        return RoomMessage(kSlotGameInfo, result);
    }

    static std::string Texts() {
        const std::map<int, const char*> known = {{3, "You have free spins left."},
                                                  {5, "You need more coins for this bet."},
                                                  {10, "The connection was lost."},
                                                  {12, "Hold SPIN for automatic spins"},
                                                  {13, "Three equal symbols win"},
                                                  {14, "Spin again!"},
                                                  {15, "Good luck!"},
                                                  {16, "Here we go!"},
                                                  {17, "Fingers crossed!"},
                                                  {55, "Line %d wins %s"},
                                                  {57, "This bet isn't open to you yet."}};
        std::string texts;
        for (int i = 1; i <= 57; ++i) {
            const auto text = known.find(i);
            texts += (text == known.end() ? "Text " + std::to_string(i) : text->second) + "\n";
        }
        return texts;
    }

    Stage& m_player;
    std::mutex m_lock;
    std::vector<Test_GameInfo> m_results;
    size_t m_next = 0;
};

}  // namespace SLOTCOMMON_NS
