/*
 * Checks that ParseJson() takes a complete text with nothing behind it, leaves a null document
 * when it refuses one, and survives nesting of a depth that no stack would bear.
 */
#include "engine/files/Json.h"

#include <gtest/gtest.h>

#include <string>

using engine::ParseJson;

TEST(Json, IsReadWholeOrNotAtAll) {
    const std::string whole = R"({"a": [1, "]}[[\"", {"b": null}], "c": -1.5e3})";
    rapidjson::Document json;
    ASSERT_TRUE(ParseJson(whole, json));
    EXPECT_EQ(json["a"][1], "]}[[\"");
    // Each shorter beginning must fail, the empty one included. The document held a value before,
    // so the null shows that a failure clears it.
    for (size_t i = 0; i < whole.size(); ++i) {
        EXPECT_FALSE(ParseJson(std::string_view(whole).substr(0, i), json)) << i;
        EXPECT_TRUE(json.IsNull());
    }
    EXPECT_FALSE(ParseJson(whole + "x", json));
}

TEST(Json, EndlessNestingIsRefused) {
    rapidjson::Document json;
    std::string objects;
    // Nothing here is closed, so it would be refused anyway; what counts is that the call returns
    // instead of exhausting the stack. Fifty levels are still accepted.
    for (int i = 0; i < 1'000'000; ++i) objects += "{\"\":";
    EXPECT_FALSE(ParseJson(objects, json));
    EXPECT_FALSE(ParseJson(std::string(1'000'000, '['), json));
    EXPECT_TRUE(ParseJson(std::string(50, '[') + std::string(50, ']'), json));
}
