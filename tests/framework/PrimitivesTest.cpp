#include <gmock/gmock.h>

#include <filesystem>

#include "engine/files/FileUtils.h"
#include "framework/Device.h"
#include "framework/PZCodeConvert.h"
#include "framework/PZDataForLua.h"
#include "framework/PZRand.h"
#include "framework/PZSimpleJsonString.h"
#include "framework/PZThread.h"
#include "framework/Paths.h"
#include "tests/kit/TempFolder.h"

using testing::ElementsAre;
using testing::Pair;

TEST(PZThread, StopsItsWorkerAndStartsAnother) {
    class Worker : public PZThread {
    public:
        ~Worker() override { Stop(); }
        std::atomic<int> runs = 0;

    private:
        void Run() override {
            ++runs;
            while (!IsStopping()) std::this_thread::yield();
        }
    } worker;
    for (int run = 1; run <= 2; ++run) {
        ASSERT_EQ(worker.Start(), 0);
        EXPECT_NE(worker.Start(), 0);  // one at a time
        EXPECT_TRUE(worker.IsRunning());
        worker.Stop();
        EXPECT_FALSE(worker.IsRunning());
    }
    EXPECT_EQ(worker.runs, 2);
}

TEST(PZRand, DrawsTheKnownSequenceAndStaysInRange) {
    PZRandKiss generator;
    EXPECT_EQ(generator.RandKiss(), 364268994442215174u);
    EXPECT_EQ(generator.RandKiss(), 5441394207916703891u);
    std::set<int> drawn;
    for (int i = 0; i < 200; ++i) drawn.insert(PZRand(3));
    EXPECT_THAT(drawn, ElementsAre(0, 1, 2));
    EXPECT_EQ(PZRand(0), 0);
    EXPECT_EQ(PZRand(-5), 0);
}

TEST(PZDataForLua, CarriesValuesInOrder) {
    PZDataForLua data;
    data.SetIntValue(258);
    data.SetShortVlaue(70000);
    data.SetCharValue(-1);
    data.SetDoubleValue(0.5);
    data.SetString(std::string_view("a\0b", 3));
    EXPECT_THAT(data.GetBuffer().first(4), ElementsAre(2, 1, 0, 0));
    EXPECT_EQ(data.GetBuffer().size(), 18u);

    data.Reset(false);
    EXPECT_EQ(data.GetIntValue(), 258);
    EXPECT_EQ(data.GetShortValue(), 4464);
    EXPECT_EQ(data.GetUCharValue(), 255);
    data.MovePosForStr(-1);
    EXPECT_EQ(data.GetCharValue(), -1);
    EXPECT_EQ(data.GetDoubleValue(), 0.5);
    EXPECT_EQ(data.GetString(3), std::string_view("a\0b", 3));
    EXPECT_EQ(data.GetBuffer().size(), 18u);
    data.Reset();
    EXPECT_EQ(data.GetBuffer().size(), 0u);
    EXPECT_EQ(data.GetIntValue(), 0);
}

TEST(PZDataForLua, GrowsButNeverLeavesItsMemory) {
    PZDataForLua data;
    const std::string large(100'000, 'x');
    data.SetBuffer(AsBytes(large));
    EXPECT_EQ(data.GetString(large.size() + 50), large);
    EXPECT_EQ(data.GetIntValue(), 0);

    data.MovePosForInt(-2'000'000'000);
    data.SetIntValue(7);
    EXPECT_EQ(data.GetBuffer()[0], 7);
    data.MovePosForInt(2'000'000'000, true);
    data.SetBufferLen(2'000'000'000);
    data.ResetBufferLen(2'000'000'000);
    EXPECT_EQ(data.GetBuffer().size(), large.size());
    data.SetBufferLen(-1);
    EXPECT_EQ(data.GetString(-1), "");
}

TEST(PZSimpleJsonString, ReadsWhatItWrites) {
    PZSimpleJsonString json;
    EXPECT_EQ(json.GetJsonString(), "");
    json.AddMember("a", 5);
    json.AddMember("b", "x");
    EXPECT_EQ(json.GetJsonString(), R"({"a" : 5,"b" : "x"})");
    EXPECT_EQ(json.GetJsonString(), R"({"a" : 5,"b" : "x"})");
    json.AddMember("file", "h:1, \"{two}\"\n");
    EXPECT_THAT(PZSimpleJsonString::ParseSimpleJsonString(json.GetJsonString()),
                ElementsAre(Pair("a", "5"), Pair("b", "x"), Pair("file", "h:1, \"{two}\"\n")));
    EXPECT_THAT(PZSimpleJsonString::ParseSimpleJsonString(R"({a: 1 , lost, "b" : "open, a:h:2)"),
                ElementsAre(Pair("a", "1"), Pair("b", "\"open, a:h:2")));
}

TEST(PZCodeConvert, ConvertsThroughThePlatformAndUnitsItself) {
    Device::Get().convertText = [](std::string_view text, const std::string& from, const std::string& to) {
        return from + ">" + to + ":" + std::string(text);
    };
    EXPECT_EQ(PZCodeConvert::G2u("x"), "GBK>utf-8:x");
    EXPECT_EQ(PZCodeConvert::unicode_to_utf8(u"A\u00E9\u4E2D\U0001F600"), "A\u00E9\u4E2D\U0001F600");
    EXPECT_EQ(PZCodeConvert::UTF_8ToUnicode("\u4E2D\u00E9"), u'\u4E2D');
    EXPECT_EQ(PZCodeConvert::UnicodeToUTF_8("A\x2D\x4E"), "A-N");
    EXPECT_EQ(PZCodeConvert::UnicodeToUTF_8("A\x8F\x5F\xFF"), "A\u5F8F\u00FF");
}

TEST(Paths, MakesTheFoldersOfAFile) {
    const TempFolder folder;
    const std::string root = folder.Path();
    EXPECT_TRUE(CheckLocalDir(root + "a\\b\\\\c/file"));
    EXPECT_TRUE(std::filesystem::is_directory(root + "a/b/c"));
    EXPECT_FALSE(std::filesystem::exists(root + "a/b/c/file"));
    folder.Write("plain", "a file");
    EXPECT_FALSE(CheckLocalDir(root + "plain/below/"));

    Device::Get().resourceFolder = [&] { return root + "card"; };
    EXPECT_EQ(GetExternalResourcePath("x.conf"), root + "card/x.conf");
    SetExternalResourcePath(root + "new");
    EXPECT_TRUE(std::filesystem::is_directory(root + "new"));
    EXPECT_EQ(GetExternalResourcePath(), root + "new/");
}
