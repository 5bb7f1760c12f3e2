#include <utime.h>

#include <filesystem>

#include "app/GameSceneBase.h"
#include "lobby/settings/StaleFolders.h"
#include "tests/lobby/settings/SettingsTest.h"

namespace fs = std::filesystem;
using testing::ElementsAre;
using testing::Pair;

namespace {

constexpr int64_t kMegabyte = 1 << 20;
constexpr int kHour = 3600, kDay = 24 * kHour;

// A folder of that size, whose list of files was written so long ago.
void Download(const TempFolder& writable, const std::string& folder, int secondsAgo,
              int64_t size = kMegabyte) {
    const time_t then = Clock::wallSeconds() - secondsAgo;
    const utimbuf times{then, then};
    utime(writable.Write(folder + "/files.dat", "x").c_str(), &times);
    fs::resize_file(writable.Write(folder + "/art/big.png", ""), size - 1);
}

using StaleFoldersTest = GameTest;

TEST_F(StaleFoldersTest, OnlyFoldersWithAnOldListOfFilesAreStale) {
    VK_LogicLayer::m_vcShowGameInfo = {{.szLuaGameDir = "game_used", .iDownResVersion = 2},
                                       {.szLuaGameDir = "game_left", .iDownResVersion = 7}};
    Download(writable, "old", 5 * kDay + 1);
    Download(writable, "recent", 5 * kDay, 5);
    Download(writable, "ab", 9 * kDay);
    Download(writable, "game_used", 9 * kDay);
    Download(writable, "game_used/version_2", 0);
    Download(writable, "game_left/version_7", 9 * kDay, 100);
    writable.Write("head_file/4711.dat", "no list");
    const auto stale = [this](const char* name, int64_t size) { return Pair(writable.Path() + name, size); };
    EXPECT_THAT(StaleFolderSearch().Find(), ElementsAre(stale("game_left", 100), stale("old", kMegabyte)));
    VK_LogicLayer::m_LobbyInfo.iCacheCleanValue = 60;
    EXPECT_THAT(StaleFolderSearch().Find(), testing::Contains(stale("recent", 5)));
    VK_LogicLayer::m_LobbyInfo.iCacheCleanValue = 0;
    VK_LogicLayer::m_vcShowGameInfo.clear();
}

TEST_F(SettingsTest, CleaningAsksDeletesTheStaleFoldersAndStartsAnew) {
    LogIn();
    Download(writable, "fresh", kHour);
    Download(writable, "small", 9 * kDay, kMegabyte - 1);
    OpenSettings();
    Answer("BtnClean");
    EXPECT_EQ(Message(), g_szBaseText[139]);
    StepSeconds(2);

    for (const char* folder : {"huge1", "huge2", "huge3"})
        Download(writable, folder, 9 * kDay, 1500 * kMegabyte);
    Answer("BtnClean");
    EXPECT_EQ(Message(), "4501.00 MB can be freed. Clean now?");
    Answer("BtnGreen");
    EXPECT_TRUE(fs::exists(writable.Path() + "huge1"));
    Answer("BtnClean");
    Tap("BtnYellow");
    ASSERT_TRUE(RunUntil([&] { return Find("3000.00MB/4501.00MB") != nullptr; }));
    EXPECT_EQ(Find<ProgressTimer>("CleaningBar")->getPercentage(), 66);
    Screenshot("cleaning.png");
    PressBack();
    EXPECT_EQ(Message(), "");
    StepSeconds(1);
    EXPECT_EQ(Message(), g_szBaseText[140]);
    Tap("BtnGreen");
    EXPECT_TRUE(ReachesLogin());
    for (const char* folder : {"huge1", "huge3", "small"}) EXPECT_FALSE(fs::exists(writable.Path() + folder));
    EXPECT_TRUE(fs::exists(writable.Path() + "fresh/art/big.png"));
}

TEST_F(SettingsTest, WhatWouldNotGoIsNotFreedAndAMessageInBetweenLeavesNobodyStuck) {
    LogIn();
    for (const char* folder : {"first", "second"}) Download(writable, folder, 9 * kDay);
    OpenSettings();
    Answer("BtnClean");
    GameSceneBase::ShowMsgBox(0, "News!", kMsgTell, &Lobby());
    StepSeconds(0.5f);
    Answer("BtnGreen");
    Answer("BtnClean");  // takes the cleaner away
    Answer("BtnClean");
    fs::remove_all(writable.Path() + "second");
    writable.Write("second", "no folder any more");
    Answer("BtnYellow");
    EXPECT_TRUE(Find("1.00MB/2.00MB"));
}

}  // namespace
