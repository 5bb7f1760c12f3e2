// The test game with the real effects.
#pragma once

#include "app/Rooms.h"
#include "common/animation/SpineCache.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "tests/slots/effects/EffectArt.h"
#include "tests/slots/framework/screen/ScreenTest.h"

namespace SLOTCOMMON_NS {

// Notes what it hears in place of going on, while `isDeaf`.
class NotingScreen : public Test_MainUILayer {
public:
    using Test_MainUILayer::AddInMiddle;
    using Test_MainUILayer::ShowMaxWin;

    void CallBackEnterFreeGame() override {
        Hear("enter ", [&] { Test_MainUILayer::CallBackEnterFreeGame(); });
    }
    void CallBackGetFreeGameMoney() override {
        Hear("collect ", [&] { FlyFreeGameMoney(); });
    }
    void CallBackGetBonusGameMoney() override { heard += "bonus "; }
    void CallBackExitBonusGame() override { heard += "exit "; }
    void CallBackScreenShot(int64_t money, float delay, int kind, bool isBonus, int next) override {
        Hear("share " + std::to_string(money) + "/" + std::to_string(kind) + " ",
             [&] { Test_MainUILayer::CallBackScreenShot(money, delay, kind, isBonus, next); });
    }
    void CallBackFirstFlyEnd(int flight) override {
        Hear("first ", [&] { Test_MainUILayer::CallBackFirstFlyEnd(flight); });
    }
    void CallBackAllFlyEnd(int flight) override {
        Hear("all ", [&] { Test_MainUILayer::CallBackAllFlyEnd(flight); });
    }

    bool isDeaf = false;
    std::string heard;

private:
    void Hear(const std::string& what, const std::function<void()>& goOn) {
        heard += what;
        if (!isDeaf) goOn();
    }
};

class EffectsTest : public ScreenTest {
protected:
    EffectsTest() {
        RegisterRooms();
        AddSlotTheme<Slot_ThemeView<Test_GameLogic, Slot_BaseMsgBox, Slot_BaseGameLoading, NotingScreen>>(
            static_cast<SLOT_SUB_GAME_ID>(kTestGame));
    }
    ~EffectsTest() override {
        JbdjModel::getInstance()->m_vcJbdjInfo.clear();
        SpineCache::GetInstance()->ClearCache();
    }
    static NotingScreen& Noting() { return *static_cast<NotingScreen*>(Screen()); }
    static std::string Heard() { return std::exchange(Noting().heard, {}); }
    // A pop-up on a screen that only takes notes.
    template <class PopUp, class... Arguments>
    PopUp* Show(Arguments... arguments) {
        Noting().isDeaf = true;
        auto* popUp = make<PopUp>(Screen(), arguments...);
        Noting().AddInMiddle(popUp);
        return popUp;
    }
    void Touch() { TapAt({100, 400}); }
};

}  // namespace SLOTCOMMON_NS
