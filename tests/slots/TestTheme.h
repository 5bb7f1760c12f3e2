// A slot game of five reels and three rows, for tests that need one.
#pragma once

#include "framework/ConfigStore.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/framework/logic/Slot_ThemeLogic.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_BaseGameLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "tests/kit/Packed.h"
#include "tests/kit/TempFolder.h"
#include "tests/slots/SlotHouse.h"

namespace SLOTCOMMON_NS {

constexpr int kTestGame = 229;  // no real theme has it

#pragma pack(push, 1)
struct Test_BaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iIcons[15];
};
struct Test_GameInfo {
    GameMsgHead head;
    int32_t iGameType, iFreeTotal, iFreeLeft;
    int64_t llFreeWin;
    float fAddLevel;
    int32_t iIcons[15];
    int64_t llWinMoney;
};
#pragma pack(pop)

// Symbols 0 to 9; 1 is the wild. Three fives in the middle row pay ten times the unit bet.
constexpr const char* kTestRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 10
USE_WILDS = 0,0,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_5 = 0,0,10,20,50
LINE_MODE = 2
RULE_COUNT = 1
LINE_RULES_0 = 1,4,7,10,13
)";
// Before the logic is made.
inline void ShipTestRules(const TempFolder& shipped) {
    shipped.Write("test_game_config.conf", kTestRules);
    ClearConfInfo();
}

class Test_GameLogic : public Slot_ThemeLogic<Test_GameLogic, Test_BaseInfo, Test_GameInfo> {
public:
    Test_GameLogic() : Slot_ThemeLogic("test_game_config.conf") {}
    // What a screen holds back of a win, if it does.
    static int32_t& Early() { return s_baseInfo.iUnused; }
};

class Test_Roller : public Slot_BaseRoller {
public:
    explicit Test_Roller(Slot_BaseMainUILayer* screen) : Slot_BaseRoller(screen) {}

protected:
    Slot_BaseIcon* NewIcon() override { return make<Slot_PictureIcon>(this, "slot_symbol_%d.png"); }
    int getItemRandId() override { return Random::between(0, 9); }
};

// It has no jackpots and no legend.
class Test_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override {
        Slot_BaseFrameUILayer::onEnter();
        for (const auto& label : m_pBoxLabel) label->getParent()->setVisible(false);
        for (const auto& icon : m_pLegendIcon) icon->setVisible(false);
    }
};

class Test_MainUILayer : public Slot_BaseMainUILayer {
public:
    void onCreate() override {
        AddPlist("slot_test_ui.plist");
        Sprite* background = Sprite::create("slot_test_bg.png");
        background->setPosition(Middle());
        addChild(background);
        AddReels<Test_Roller>(Middle() + Vec2(-284, 0), 142);
        AddFrame(make<Test_FrameUILayer>(this), Middle());
        AddBulletins();
        AddBars(Slot_BaseTopUILayer::create(this), ScreenState::IsUpright()
                                                       ? Slot_BaseVerticalBottomUILayer::create(this)
                                                       : Slot_BaseBottomUILayer::create(this));
    }
};

using Test_GameView = Slot_ThemeView<Test_GameLogic, Slot_BaseMsgBox, Slot_BaseGameLoading, Test_MainUILayer>;

inline Test_BaseInfo TestBaseInfo() { return {.stBase = UsualBets()}; }

// The middle row of a result, from the left; all other cells are symbol 9.
inline Test_GameInfo TestResult(std::array<int, 5> row, int64_t win = 0) {
    Test_GameInfo info{};
    for (int i = 0; i < 15; ++i) info.iIcons[i] = i % 3 == 1 ? row[i / 3] : 9;
    info.llWinMoney = win;
    return info;
}

// A recording of results, for a total bet of 250.
inline void WriteTestReplay(const TempFolder& writable, const std::string& records, int version = 1) {
    WriteReplay(writable, records, 250, version);
}

}  // namespace SLOTCOMMON_NS
