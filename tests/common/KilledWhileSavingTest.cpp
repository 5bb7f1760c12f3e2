#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "common/LocalJsonData.h"
#include "framework/ConfigStore.h"
#include "framework/PZLocalData.h"
#include "framework/Paths.h"
#include "tests/kit/GameTest.h"

namespace {

// A store that saves and reads one large text.
struct Store {
    const char* name;
    std::function<void(const std::string&)> save;
    std::function<std::string()> read;
};

const Store kStores[] = {
    {"configuration",
     [](const std::string& text) {
         SetConfValue(text, "text", "a.conf", "s");
         FlushConf("a.conf");
     },
     [] {
         ClearConfInfo();
         std::string text;
         GetConfValue(text, "text", "a.conf", "s");
         return text;
     }},
    {"local data",
     [](const std::string& text) {
         PZLocalData::sharedLocalData()->setStringForKey("text", text);
         delete PZLocalData::sharedLocalData();  // saves at once
     },
     [] {
         PZLocalData::sharedLocalData()->reset();
         return PZLocalData::sharedLocalData()->getStringForKey("text");
     }},
    {"JSON",
     [](const std::string& text) {
         LocalJsonData data("a.dat");
         data.setStringForKey("text", text);
         data.flush();
     },
     [] { return LocalJsonData("a.dat").getStringForKey("text"); }},
};

// Saves the texts in turn, over and over, in a process of its own, which is killed during a later save.
void SaveUntilKilled(const Store& store, const std::vector<std::string>& texts, int microseconds) {
    int saves[2];
    ASSERT_EQ(pipe(saves), 0);
    const pid_t child = fork();
    ASSERT_GE(child, 0);
    size_t saved = 0;
    while (child == 0) {
        store.save(texts[saved++ % texts.size()]);
        if (write(saves[1], "", 1) != 1) _exit(1);
    }
    std::array<char, 2> done;
    for (char& one : done) ASSERT_EQ(read(saves[0], &one, 1), 1);
    std::this_thread::sleep_for(std::chrono::microseconds(microseconds));
    kill(child, SIGKILL);
    int status = 0;
    waitpid(child, &status, 0);
    EXPECT_TRUE(WIFSIGNALED(status)) << "it ended by itself";
    close(saves[0]);
    close(saves[1]);
}

}  // namespace

class KilledWhileSaving : public GameTest {};

TEST_F(KilledWhileSaving, LeavesTheOldOrTheNewFile) {
    SetExternalResourcePath(writable.Path() + "card/");
    const std::vector<std::string> texts{std::string(200'000, 'a'), std::string(300'000, 'b')};
    for (const Store& store : kStores) {
        for (int kill = 0; kill < 8; ++kill) {
            SaveUntilKilled(store, texts, kill * 1000);
            const std::string text = store.read();
            ASSERT_TRUE(text == texts[0] || text == texts[1])
                << store.name << ": " << text.size() << " bytes";
        }
    }
    delete PZLocalData::sharedLocalData();
}
