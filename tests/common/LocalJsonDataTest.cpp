#include "common/LocalJsonData.h"

#include <gmock/gmock.h>

#include "engine/files/UserDefault.h"
#include "framework/Files.h"
#include "framework/Hex.h"
#include "tests/kit/GameTest.h"

using engine::ValueMap;
using engine::ValueVector;
using testing::ElementsAre;

class LocalJson : public GameTest {
protected:
    // What the file holds, decoded.
    std::string Saved() const {
        std::string json;
        EXPECT_TRUE(HexStringToCharArray(ReadWholeFile(writable.Path() + "a.dat").value_or("none"), json));
        return json;
    }
};

TEST_F(LocalJson, ReadsBothFormsAndStartsEmptyAfterDamage) {
    const std::string deep = "{\"a\":1,\"b\":" + std::string(100'000, '[');
    const std::pair<std::string, int> cases[] = {
        {"{\"a\":1}", 1},
        {"7B2261223A317D", 1},
        {"7b2261223a317d", 1},
        {"7B2261223A317D0041", 1},
        {"7B2261223A31", 0},
        {"{\"a\":1", 0},
        {"[1]", 0},
        {"", 0},
        {deep, 0},
        {CharArrayToHexString(deep), 0},
        {std::string(9, '\0'), 0},
    };
    for (const auto& [content, expected] : cases) {
        writable.Write("a.dat", content);
        LocalJsonData data("a.dat");
        EXPECT_EQ(data.getIntegerForKey("a"), expected) << content.substr(0, 50);
        EXPECT_TRUE(data.flush());
        EXPECT_EQ(Saved(), expected ? "{\"a\":1}" : "{}");
    }
}

TEST_F(LocalJson, KeepsKindsAndPlaces) {
    LocalJsonData data("a.dat");
    data.setIntegerForKey("n", 5);
    data.setStringArrayForKey("list", {"x", "\"ö\n"});
    data.setInt64ForKey("x", 4294967297);
    data.setDoubleForKey("d", 3);
    data.setDoubleForKey("nan", NAN);
    data.setStringForKey("n", "text");
    data.setIntArrayForKey("list", {1, -2});
    EXPECT_TRUE(data.flush());
    EXPECT_EQ(Saved(), R"({"n":"text","x":4294967297,"d":3.0,"nan":null,"list":[1,-2]})");

    LocalJsonData again(writable.Path() + "a.dat");
    EXPECT_EQ(again.getStringForKey("n"), "text");
    EXPECT_EQ(again.getIntegerForKey("n", 7), 7);
    EXPECT_EQ(again.getIntegerForKey("x"), 1);
    EXPECT_EQ(again.getInt64ForKey("x"), 4294967297);
    EXPECT_EQ(again.getInt64ForKey("d", 7), 7);
    EXPECT_EQ(again.getDoubleForKey("x", 2.5), 2.5);
    EXPECT_EQ(again.getDoubleForKey("d"), 3);
    EXPECT_THAT(again.getInt64ArrayForKey("list"), ElementsAre(1, -2));
    EXPECT_TRUE(again.getStringArrayForKey("list").empty());
    EXPECT_TRUE(again.getDoubleArrayForKey("n").empty());
}

TEST_F(LocalJson, HoldsTables) {
    LocalJsonData data("a.dat");
    data.setTableByValueMap("t", {{"deep", ValueMap{{"list", ValueVector{1, "two", true, 0.5}}}},
                                  {"empty", ValueMap()},
                                  {"nothing", ValueVector()}});
    rapidjson::Value* deep = data.getTableInTable(*data.getTable("t"), "deep");
    ASSERT_TRUE(deep);
    data.setInt64ForKeyInTable(*deep, "coins", 5'000'000'000);
    EXPECT_EQ(data.getInt64ForKeyInTable(*deep, "coins"), 5'000'000'000);
    EXPECT_EQ(data.getTable("none"), nullptr);
    EXPECT_TRUE(data.flush());
    EXPECT_EQ(Saved(), R"({"t":{"deep":{"list":[1,"two",true,0.5],"coins":5000000000},"empty":{}}})");
    const ValueMap again = LocalJsonData("a.dat").getTableToValueMap("t");
    EXPECT_EQ(again.at("deep")["coins"].asInt64(), 5'000'000'000);
    EXPECT_EQ(again.at("deep")["list"].asVector()[1].asString(), "two");
}

TEST_F(LocalJson, TakesMissingValuesOverWhenAsked) {
    engine::UserDefault::getInstance()->setIntegerForKey("n", 5);
    LocalJsonData data("a.dat");
    EXPECT_EQ(data.getIntegerForKey("n", 7), 7);
    EXPECT_FALSE(data.isHaveKeyValue("n"));
    data.setCheckUserDefault(true);
    EXPECT_EQ(data.getIntegerForKey("n", 7), 5);
    EXPECT_EQ(data.getInt64ForKey("large", 5'000'000'000), 5'000'000'000);
    EXPECT_TRUE(data.isHaveKeyValue("n") && data.isHaveKeyValue("large"));
}
