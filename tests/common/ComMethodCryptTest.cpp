#include "common/ComMethod.h"
#include "tests/kit/GameTest.h"

class Crypt : public GameTest {};

TEST_F(Crypt, EncryptedTextsReadBack) {
    for (const char* key : {"short key", "a key of more than 15 characters"}) {
        for (const std::string& text :
             {std::string("Z"), std::string("lobby.example.test:8080"), std::string(2000, 'x')}) {
            const std::string secret = ComMethod::GetAesEncHexStr(text, key);
            EXPECT_TRUE(secret.starts_with("|!|"));
            EXPECT_EQ(secret.find(text), std::string::npos);
            EXPECT_EQ(ComMethod::GetAesEncHexStr(secret, key), secret);
            EXPECT_EQ(ComMethod::GetAesDecByHex(secret, key), text);
            std::string upper = secret;
            std::transform(upper.begin(), upper.end(), upper.begin(), ::toupper);
            EXPECT_EQ(ComMethod::GetAesDecByHex(upper, key), text);
        }
    }
    const std::pair<std::string, const char*> cases[] = {
        {"plain", "plain"}, {"|!|0", ""}, {"|!|0g", ""}, {"|!|00", ""}, {"|!|", ""},
    };
    for (const auto& [text, plain] : cases) EXPECT_EQ(ComMethod::GetAesDecByHex(text, "key"), plain) << text;
    EXPECT_EQ(ComMethod::GetAesEncHexStr(std::string(2049, 'x'), "key"), "");
}

TEST_F(Crypt, KnowsHexFiles) {
    const std::pair<const char*, bool> cases[] = {
        {"HEXMODE|0", false}, {"HEXMODE|00", true}, {"[HEXMODE|00]", false}, {"", false}};
    for (const auto& [content, isHex] : cases) {
        shipped.Write("a.conf", content);
        EXPECT_EQ(ComMethod::IsEncodeFile("a.conf"), isHex) << content;
    }
    EXPECT_FALSE(ComMethod::IsEncodeFile("missing.conf"));
}
