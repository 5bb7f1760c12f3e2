#include "framework/Ciphers.h"

#include <gtest/gtest.h>

#include "framework/Hex.h"

// All expected bytes were made with the openssl program, block by block.
namespace {

std::string FromDigits(std::string_view digits) {
    std::string bytes;
    EXPECT_TRUE(HexStringToCharArray(digits, bytes));
    return bytes;
}

constexpr std::string_view kText = "The quick brown fox jumps over the lazy dog";

}  // namespace

TEST(Ciphers, DigestsAsEverybodyDoes) {
    EXPECT_EQ(MakeMD5("abc"), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(MakeMD5(""), "d41d8cd98f00b204e9800998ecf8427e");
}

TEST(Ciphers, EncryptsTheSameBytesAsThePeers) {
    struct Case {
        size_t textLength, keyLength;
        std::string_view cipher;
    };
    const Case cases[] = {
        {0, 4, "baf0d6b9e8bbe0b5bed2e06f128e87a1"},
        {1, 4, "4a554b8c395c57bac31329d1075ca4f440"},
        {15, 4, "4a9342ad1f14245bfba6fa4916aa3f9270d7fc392f596b3ba522867808568d"},
        {16, 4, "4a9342ad1f14245bfba6fa4916aa3f18f752d7bc52dfc9326d548a53b5af3428"},
        {20, 15, "4a9342ad1f14245bfba6fa4916aa3f1883ff00d025d89c18e7231e29ef383f127c1438c6"},
        {20, 16, "16685def52ec82689e20f79761017f4187d5b8bb9dc821844a260c12df196ab6186aa9a3"},
        {32, 4,
         "4a9342ad1f14245bfba6fa4916aa3f1883ff00d03a462632a5e30af10dafa8362a24d552510d8128bf40560666c021a5"},
        {43, 4,
         "4a9342ad1f14245bfba6fa4916aa3f1883ff00d03a462632a5e30af10dafa8360619af429ce3efac933c5e045d179bd8ee7"
         "2b217"
         "d4e347340bdca4"},
    };
    for (const Case& c : cases) {
        const std::string_view text = kText.substr(0, c.textLength);
        EXPECT_EQ(des_CharArrayToHexString(aes_enc_r(text, c.keyLength)), c.cipher);
        EXPECT_EQ(aes_dec_r(FromDigits(c.cipher), c.keyLength), text);
    }
    EXPECT_EQ(aes_dec_r(std::string(15, 'x'), 4), std::nullopt);
    EXPECT_EQ(EncryptBuffer(kText, "a key of 19 letters"), std::nullopt);
}

TEST(Ciphers, ReadsBuffersWithAnyStartBlock) {
    const std::string key = "testaeskey120000";
    EXPECT_EQ(
        DecryptBuffer(FromDigits("1c5acf8d5e92d23e2bd635365c1a62a9aeb0c2c78a7ed2baf0b33d5e767e54d76898008b"),
                      key),
        kText.substr(0, 20));
    EXPECT_EQ(DecryptBuffer(FromDigits("1c5acf8d5e51c5136f5985e09bcc51d65cd2ab9016"), key),
              kText.substr(0, 5));
}

TEST(Ciphers, SpeaksTheNameServicesDes) {
    const std::string key = "testdns1 and what follows";
    const std::pair<std::string, std::string> cases[] = {{"name.test", "e7536a450320d720e823ee71e3a3110d"},
                                                         {"name.tes", "e7536a450320d7204a7297feb413c911"}};
    for (const auto& [text, cipher] : cases) {
        EXPECT_EQ(des_CharArrayToHexString(DES_Encrypt(text, key, 0)), cipher);
        EXPECT_EQ(DES_Encrypt(FromDigits(cipher), key, 1), text);
    }
    EXPECT_EQ(DES_Encrypt(FromDigits(cases[0].second), key, 2), "name.test" + std::string(7, '\7'));
    EXPECT_EQ(DES_Encrypt("odd", key, 1), "");

    const std::string plain = "exactly sixteen!", twoKeys = "firstkey2ndkey..",
                      threeKeys = twoKeys + "thirdkey";
    EXPECT_EQ(DesBlocks(plain, twoKeys, true), FromDigits("68ec6478ef1d085c7c36eca4918a98aa"));
    EXPECT_EQ(DesBlocks(plain, threeKeys, true, "startvec"), FromDigits("1b769ad807ee38a18483e44f0fb662f8"));
    EXPECT_EQ(DesBlocks("short", twoKeys, true), std::nullopt);
}

TEST(Ciphers, ReadsHexadecimalDigitsUpToTheFirstWrongOne) {
    EXPECT_EQ(CharArrayToHexString(std::string_view("\0\xAB", 2)), "00AB");
    struct Case {
        std::string_view digits;
        bool whole;
        std::string bytes;
    };
    for (const Case& c : {Case{"4aAb", true, "J\xAB"},
                          {"", true, ""},
                          {"abc", false, ""},
                          {"410G42", false, "A"},
                          {"41-142", false, "A"}}) {
        std::string bytes = "old";
        EXPECT_EQ(HexStringToCharArray(c.digits, bytes), c.whole) << c.digits;
        EXPECT_EQ(bytes, c.bytes);
    }
}
