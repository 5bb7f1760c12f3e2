// What comes from the platform application, and what goes to it.
#include <gmock/gmock.h>

#include "platform/OsApiBase.h"
#include "tests/kit/GameTest.h"
#include "tests/lobby/logic/Logic.h"

namespace {

using testing::ElementsAre;

std::string clipboard;
std::vector<int> amounts;
int lookUps = 0;

struct Device : OsApiBase {
    std::string GetSysClipBoardText() override { return clipboard; }
    void CopyTextToSysClipBoard(const std::string& text) override { clipboard = text; }
    bool SetJWDBase(int) override { return ++lookUps > 0; }
    void ReportEventOrder(const std::string&, const std::string&, int amount, const std::string&,
                          const std::string&) override {
        amounts.push_back(amount);
    }
};

class GameEntryTest : public GameTest {
protected:
    GameEntryTest() { OsApiBase::Install(std::make_unique<Device>()); }
    ~GameEntryTest() override { OsApiBase::Install(std::make_unique<OsApiBase>()); }

    std::string Enter(const std::string& link) {
        UserDefault::getInstance()->setStringForKey("key_str_domain", link);
        return Enter();
    }
    std::string Enter() {
        int room = 0;
        std::string replay;
        const int kind = VK_LogicLayer::SetAutoGameUserInfo(0, room, replay);
        return std::to_string(kind) + " " + std::to_string(room) + " " + replay;
    }
};

TEST_F(GameEntryTest, ALinkLeadsIntoItsGameOnce) {
    EXPECT_EQ(Enter("room=12345&from=ann"), "999 12345 ");
    EXPECT_EQ(Enter(), "0 0 ");
    EXPECT_EQ(Enter("room=123456(six)"), "999 123456 ");
    EXPECT_EQ(Enter("room=abc&replay=77"), "0 0 ");
    EXPECT_EQ(Enter("replay=1234567890123456789"), "2 0 123456789012345");
}

TEST_F(GameEntryTest, WhereTheServerSaysSoThePlaceIsOnlyLookedUpOnceHeWasAsked) {
    VK_LogicLayer* logic = VK_LogicLayer::shareLogicLayer();
    lookUps = 0;
    VK_LogicLayer::m_LobbyInfo.iNoCheckFlag = 1;
    logic->BeginGetGPSInfo();
    EXPECT_EQ(lookUps, 0);
    UserDefault::getInstance()->setBoolForKey("key_asked_gps_location", true);
    logic->BeginGetGPSInfo();
    EXPECT_EQ(lookUps, 1);
    VK_LogicLayer::m_LobbyInfo.iNoCheckFlag = 0;
}

TEST_F(GameEntryTest, TheClipboardIsTakenOnlyWithARoom) {
    struct Case {
        std::string text, entry;
    };
    const Case cases[] = {{"Come and play with me r/r=123456 now", "999 123456 "},
                          {"r/r=12345 is too short, room=654321", "999 654321 "},
                          {"Seven digits are no room :1234567", "0 0 "},
                          {"room=123456", "0 0 "}};
    for (const Case& expected : cases) {
        clipboard = expected.text;
        const bool found = VK_LogicLayer::GetClipBoardText(true);
        EXPECT_EQ(clipboard.empty(), found);
        EXPECT_EQ(Enter(), expected.entry) << expected.text;
    }
}

TEST_F(GameEntryTest, PricesAreReportedToTheCent) {
    const RefPtr<Logic> logic = make<Logic>();
    for (const char* price : {"19.99", "4.99", "0.1", "", "nan", "1e99"})
        logic->SetSpecialDataEvent(VK_LogicLayer::kEventPurchase, "order", price);
    EXPECT_THAT(amounts, ElementsAre(1999, 499, 10, 0, 0, 2'000'000'000));
}

}  // namespace
