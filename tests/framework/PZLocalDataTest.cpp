#include "framework/PZLocalData.h"

#include <gmock/gmock.h>

#include "engine/files/UserDefault.h"
#include "framework/ConfigStore.h"
#include "framework/Device.h"
#include "framework/Files.h"
#include "framework/Paths.h"
#include "tests/kit/GameTest.h"

namespace {

class LocalData : public GameTest {
protected:
    ~LocalData() override {
        delete PZLocalData::sharedLocalData();
        ClearConfInfo();
        SetExternalResourcePath("");
        Device::Get().resourceFolder = [] { return std::string(); };
    }
    PZLocalData& Open(const std::string& folder) {
        Device::Get().resourceFolder = [folder] { return folder; };
        return *PZLocalData::sharedLocalData("10086");
    }
    PZLocalData& Restart(const std::string& folder) {
        delete PZLocalData::sharedLocalData();
        ClearConfInfo();
        engine::UserDefault::getInstance()->saveNow();
        engine::UserDefault::getInstance()->reload();
        return Open(folder);
    }
};

}  // namespace

TEST_F(LocalData, StaysInItsFile) {
    const std::string folder = writable.Path() + "card/";
    const std::string path = folder + "10086_local_data.conf";
    PZLocalData* data = &Open(folder);
    EXPECT_EQ(data->getIntegerForKey("a", 7), 7);
    data->setIntegerForKey("a", 4);
    data->setIntegerForKey("a", 5);
    data->flush();
    data->setIntegerForKey("a", 6);
    data->reset();
    EXPECT_EQ(data->getIntegerForKey("a"), 5);
    EXPECT_EQ(ReadWholeFile(path), "[LOCAL_DATA_INFO]\na = 5\n");

    const std::string account(3000, 'x');
    data->setBoolForKey("on", true);
    data->setFloatForKey("part", 0.5f);
    data->setStringForKey("account", account);
    data->setStringForKey("account", "x\nadmin = 1");
    data->setStringForKey("empty", "");
    delete data;  // saves
    ClearConfInfo();

    data = &Open(folder);
    EXPECT_TRUE(data->getBoolForKey("on"));
    EXPECT_EQ(data->getIntegerForKey("on"), 1);
    EXPECT_EQ(data->getFloatForKey("part"), 0.5f);
    EXPECT_EQ(data->getStringForKey("part"), "0.500000");
    EXPECT_EQ(data->getStringForKey("account"), account);
    EXPECT_EQ(data->getStringForKey("empty", "default"), "default");
    EXPECT_EQ(data->getStringForKey("admin", "nobody"), "nobody");
}

// Root may write everywhere, so the folder can't be made.
TEST_F(LocalData, OutlivesARestartWhereItsFolderCantBeWritten) {
    const std::string good = writable.Path() + "card/", bad = writable.Write("file", "") + "/card/";
    PZLocalData* data = &Open(good);
    for (const char* key : {"kept", "changed", "removed"}) data->setStringForKey(key, "old");
    data = &Restart(bad);
    data->setStringForKey("changed", "new");
    data->setStringForKey("removed", "");
    data = &Restart(bad);
    EXPECT_EQ(data->getStringForKey("changed"), "new");

    data = &Restart(good);
    EXPECT_EQ(data->getStringForKey("kept"), "old");
    EXPECT_EQ(data->getStringForKey("changed"), "new");
    EXPECT_EQ(data->getStringForKey("removed"), "");
    data->setStringForKey("changed", "newer");
    data->flush();
    FinishConfFlushes();
    EXPECT_THAT(*ReadWholeFile(good + "10086_local_data.conf"), testing::HasSubstr("changed = newer"))
        << "for a new installation";
}

TEST_F(LocalData, OutlivesARestartWhereOnlyAnotherInstallationsFileCantBeReplaced) {
    const std::string folder = writable.Path() + "card/";
    writable.Write("card/10086_local_data.conf/in_the_way", "");
    Open(folder).setStringForKey("account", "4711");
    EXPECT_EQ(Restart(folder).getStringForKey("account"), "4711");
}

TEST_F(LocalData, LivesInTheSettingsWhereTheFoldersAreTheSame) {
    PZLocalData& data = Open(writable.Path());
    data.setStringForKey("name", "Ann\nLee");
    data.setFloatForKey("part", 0.25f);
    data.flush();
    engine::UserDefault::getInstance()->reload();
    EXPECT_EQ(data.getStringForKey("name"), "Ann\nLee");
    EXPECT_EQ(data.getFloatForKey("part"), 0.25f);
    EXPECT_FALSE(ReadWholeFile(writable.Path() + "10086_local_data.conf"));
}
