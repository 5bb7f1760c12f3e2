#include "framework/ConfigStore.h"

#include <gmock/gmock.h>

#include "engine/files/FileUtils.h"
#include "framework/Files.h"
#include "framework/Hex.h"
#include "framework/PZConf.h"
#include "tests/kit/GameTest.h"

using testing::ElementsAre;

namespace {

class ConfigStore : public GameTest {
protected:
    ConfigStore() { ClearConfInfo(); }

    static std::string Value(const char* name, std::optional<std::string_view> section = {}) {
        std::string value;
        const int result = GetConfValue(value, name, "a.conf", section, "none");
        EXPECT_EQ(result, GetConfErrorCode());
        return value + " " + std::to_string(result);
    }
};

}  // namespace

TEST_F(ConfigStore, FindsValues) {
    shipped.Write("a.conf",
                  "\xEF\xBB\xBF[s]\r\n# comment\r\n\r\n a = 1 \r\nb=2=3\r\nc\r\nempty =\r\nempty = 2\r\n"
                  "[t]\nempty = 7\na = 5\n[s]\nd = 4000000000 \n[ u ] x\nhex = fF\npart = -0.5");
    EXPECT_EQ(Value("a"), "1 0");
    EXPECT_EQ(Value("a", "t"), "5 0");
    EXPECT_EQ(Value("b"), "2=3 0");
    EXPECT_EQ(Value("c", "s"), "c 0");
    EXPECT_EQ(Value("empty"), "7 0");
    EXPECT_EQ(Value("empty", "s"), "none 3");
    EXPECT_EQ(Value("A"), "none 3");
    EXPECT_EQ(Value("d", "s"), "4000000000 0");
    std::vector<std::string> sections;
    EXPECT_TRUE(GetConfAllSecName("a.conf", sections));
    EXPECT_THAT(sections, ElementsAre("s", "t", "s", " u "));

    int number = 0;
    int64_t large = 0;
    float part = 0;
    uint64_t hex = 0;
    GetValueInt(number, "d", "a.conf");
    GetConfValue(large, "d", "a.conf");
    GetValueFloat(part, "part", "a.conf", std::nullopt, "0");
    GetValueHex(hex, "hex", "a.conf");
    EXPECT_EQ(number, INT32_MAX);
    EXPECT_EQ(large, 4000000000);
    EXPECT_EQ(part, -0.5f);
    EXPECT_EQ(hex, 255u);
    EXPECT_EQ(GetConfValue(number, "none", "a.conf", "s", "12"), 3);
    EXPECT_EQ(number, 12);
}

TEST_F(ConfigStore, TellsWhatIsWrongWithAFile) {
    const std::string hex = "HEXMODE|" + CharArrayToHexString("[s]\na = 1");
    const std::pair<std::string, const char*> cases[] = {
        {"", "none 1"},
        {"a = 1\n[s]\na = 2", "none 2"},
        {"\xEF\xBB\xBF\n[s]\na = 1", "none 2"},
        {"# only a comment", "none 3"},
        {std::string("[s]\na = 1\0 2", 12), "1 0"},
        {hex, "1 0"},
        {hex + "\n", "none 2"},
    };
    EXPECT_EQ(Value("a"), "none 1");
    for (const auto& [content, expected] : cases) {
        shipped.Write("a.conf", content);
        ClearConfInfo("a.conf");
        EXPECT_EQ(Value("a"), expected) << content;
    }
}

TEST_F(ConfigStore, SavesChangesInTheWritableFolder) {
    shipped.Write("a.conf", "# comment\r\n[s]\r\na=1\tx\r\n\r\nb = 2\r\n");
    EXPECT_TRUE(SetConfValue(3, "b", "a.conf", "s"));
    EXPECT_TRUE(SetConfValue(0.5, "c", "a.conf", "new"));
    EXPECT_TRUE(FlushConf("a.conf"));
    EXPECT_EQ(ReadWholeFile(writable.Path() + "a.conf"), "[s]\na = 1\tx\nb = 3\n[new]\nc = 0.500000\n");
    EXPECT_TRUE(SetConfValue("lost", "b", "a.conf", "s"));
    ClearConfInfo();
    EXPECT_EQ(Value("b"), "3 0");
}

TEST_F(ConfigStore, RefusesTextsThatWouldForgeEntries) {
    ASSERT_TRUE(SetConfValue("1", "a", "a.conf", "s"));
    const std::array<std::string_view, 3> forgeries[] = {
        {"2\nadmin = 1", "a", "s"}, {"2\r", "a", "s"},       {std::string_view("2\0", 2), "a", "s"},
        {"2", "a = 3\n", "s"},      {"2", "a=b", "s"},       {"2", "[t]", "s"},
        {"2", "#a", "s"},           {"2", "a", "s]\nb = 1"},
    };
    for (const auto& [value, name, section] : forgeries) {
        EXPECT_FALSE(SetConfValue(value, name, "a.conf", section)) << value << name << section;
    }
    ASSERT_TRUE(FlushConf("a.conf"));
    EXPECT_EQ(ReadWholeFile(writable.Path() + "a.conf"), "[s]\na = 1\n");
}

TEST_F(ConfigStore, ReadsLayouts) {
    shipped.Write("a.conf",
                  "[layout]\nlist = 1,2,,4\nparts = 0.5,2\npoint = ccp(640,360) ccp(-1,2)ccp(3\n"
                  "size = CCSize(640,360)\nbroken = ccp(1)ccp(2,3)\n");
    engine::Director::getInstance()->setContentScaleFactor(2);
    PZConf::SetFileAndSection("a.conf", "layout");

    std::array<int, 6> list{9, 9, 9, 9, 9, 9};
    EXPECT_EQ(PZConf::GetPZConfInfo(list, "list"), 0);
    EXPECT_THAT(list, ElementsAre(1, 2, 0, 4, 9, 9));
    int first = 9;
    PZConf::GetPZConfInfo(first, "list");
    EXPECT_EQ(first, 1);
    EXPECT_EQ(PZConf::GetPZConfInfo(first, "missing"), 3);
    EXPECT_EQ(first, 0);
    std::array<float, 2> parts{};
    PZConf::GetPZConfInfo(parts, "parts");
    EXPECT_THAT(parts, ElementsAre(0.5f, 2.0f));

    const engine::Vec2 kept{7, 7};
    std::array points{kept, kept, kept};
    PZConf::GetPZConfInfo(points, "point");
    EXPECT_THAT(points, ElementsAre(engine::Vec2{640, 360}, engine::Vec2{-1, 2}, kept));
    engine::Size size;
    PZConf::GetPZConfInfo(size, "size");
    EXPECT_EQ(size, (engine::Size{320, 180}));
    engine::Director::getInstance()->setContentScaleFactor(1);
}
