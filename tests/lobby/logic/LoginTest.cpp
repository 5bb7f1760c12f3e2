#include <gmock/gmock.h>

#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

namespace {

using testing::ElementsAre;
using testing::Pair;

constexpr int kVersion = 2, kConfiguration = 3, kGuest = 145, kUser = 146;
constexpr size_t kHead = sizeof(TXCommonRes);

// A long payload of which only a few fields matter. Positions count from the first byte of the reply.
class Payload {
public:
    explicit Payload(size_t length) : m_bytes(length - kHead, '\0') {}
    template <class Value>
    Payload& Put(size_t position, const Value& value) {
        const std::string bytes = Packed(value);
        m_bytes.replace(position - kHead, bytes.size(), bytes);
        return *this;
    }
    operator std::string() const { return m_bytes; }

private:
    std::string m_bytes;
};

class LoginTest : public GameTest {
protected:
    LoginTest() {
        logic->CleanLocalUserInfo();
        logic->m_LobbyInfo.szHttpURL = server.Url();
        PZWebClient::shareWebClient()->AddUrlUseHex(server.Url());
        PZWebClient::shareWebClient()->setUrlUseSSL(server.Url(), true);
    }
    ~LoginTest() override {
        logic->ClearUserInfo();
        logic->m_LobbyInfo = {};
    }

    WebServer server;
    RefPtr<VK_LogicLayer> logic = make<VK_LogicLayer>();
};

TEST_F(LoginTest, AGuestComesBackAsHimself) {
    server.On(kGuest, [](Bytes) {
        return Packed(int32_t{4711}, FixedText<32>("token"), FixedText<64>("guest-code"));
    });
    server.On(kUser, [](Bytes) -> WebReply {
        return std::string(Payload(2016)
                               .Put(8, FixedText<64>("Ann"))
                               .Put(276, FixedText<20>("10500"))
                               .Put(296, FixedText<8>("7.5"))
                               .Put(308, int32_t{12})
                               .Put(312, int32_t{30})
                               .Put(316, int32_t{2})
                               .Put(320, int32_t{50})
                               .Put(1568, uint32_t{1})
                               .Put(1780, FixedText<128>("3,8"))
                               .Put(2012, int32_t{9}));
    });
    ASSERT_TRUE(logic->SendGuestLogin().Ok());
    ASSERT_TRUE(logic->SendUserLogin(logic->m_UserInfo.iUserID, logic->m_UserInfo.szUserToken).Ok());
    const UserInfoDef& user = logic->m_UserInfo;
    EXPECT_EQ(user.iUserID, 4711);
    EXPECT_EQ(user.szUserToken, "token");
    EXPECT_EQ(user.szNickName, "Ann");
    EXPECT_EQ(user.iMoney, 10500);
    EXPECT_EQ(user.fNowExp, 7.5f);
    EXPECT_EQ(user.iGameID, 12) << "where he still sits";
    EXPECT_EQ(user.iServerID, 30);
    EXPECT_EQ(user.iCenterServerID, 2);
    EXPECT_EQ(user.iChargeFlag, 1u);
    EXPECT_EQ(user.iNickChangeState, 9);
    EXPECT_EQ(VK_LogicLayer::GetUserInfoFlagOneBit(32), 1);
    EXPECT_THAT(logic->m_vcUserTag, ElementsAre(3, 8));

    EXPECT_THAT(UserDefault::getInstance()->getStringForKey("login_guest_code"),
                testing::Not(testing::HasSubstr("guest-code")));
    logic->m_UserLoginInfo = {};
    logic->ReadLocalUserInfo();
    ASSERT_TRUE(logic->SendGuestLogin().Ok());
    EXPECT_EQ(server.Messages(kGuest).back().substr(148, 11), std::string("guest-code") + '\0');
}

TEST_F(LoginTest, WhatCanBeNoLevelCountsAsZero) {
    for (const char* told : {"inf", "nan", "9e9", "-3"}) {
        server.On(kUser, [told](Bytes) -> WebReply {
            return std::string(Payload(2016).Put(296, FixedText<8>(told)));
        });
        ASSERT_TRUE(logic->SendUserLogin(1, "token").Ok());
        EXPECT_EQ(logic->m_UserInfo.fNowExp, 0) << told;
    }
}

TEST_F(LoginTest, WithoutAWholeAnswerNobodyIsLoggedIn) {
    const std::string account = Packed(int32_t{4711}, FixedText<32>("token"));
    WebReply wrongEcho(account);
    wrongEcho.type = kUser;
    const std::pair<WebReply, int> cases[] = {
        {WebReply::Refusal(12, "Closed"), 12}, {wrongEcho, -999}, {account.substr(0, 7), -999}};
    for (const auto& [reply, code] : cases) {
        server.On(kGuest, [reply = reply](Bytes) { return reply; });
        const WebMsgResult result = logic->SendGuestLogin();
        EXPECT_EQ(result.code, code);
        EXPECT_EQ(result.text, code == 12 ? "Closed" : "");
        EXPECT_EQ(logic->m_UserInfo.iUserID, 0);
        EXPECT_EQ(logic->m_UserInfo.szUserToken, "");
    }
}

TEST_F(LoginTest, ChoicesStayUntilAnotherPlayerComes) {
    server.On(kUser, [](Bytes) -> WebReply { return std::string(Payload(2016)); });
    const auto isChosen = [] { return VK_QvLuckGiftModel::getInstance()->IsHaveSelLuckID(1, 3); };
    const auto logIn = [this](int userId) {
        logic->ClearUserInfo();
        return logic->SendUserLogin(userId, "token").Ok();
    };
    ASSERT_TRUE(logIn(4711));
    VK_QvLuckGiftModel::getInstance()->m_mapSelLuckID[1] = 3;
    ASSERT_TRUE(logIn(4711));
    EXPECT_TRUE(isChosen());
    ASSERT_TRUE(logIn(4712));
    EXPECT_FALSE(isChosen());
}

TEST_F(LoginTest, OldVersionsMustBeUpdated) {
    struct Case {
        int own;
        const char *newest, *oldest;
        int level;
    };
    for (const Case& expected : {Case{120, "1.20", "1.10", 0},
                                 {105, "1.20", "1.10", 2},
                                 {115, "1.20", "1.10", 1},
                                 {201, "2.01", "2.01", 0},
                                 {100, "", "", 0}}) {
        logic->m_LobbyInfo.iVersion = expected.own;
        server.On(kVersion, [&](Bytes) {
            return Packed(FixedText<12>(expected.newest), FixedText<12>(expected.oldest), int32_t{1},
                          int32_t{3}, int32_t{4}, "urltext");
        });
        ASSERT_TRUE(logic->SendCheckVerUpdateInfo().Ok());
        EXPECT_EQ(logic->m_CheckVersionUpdate.iUpdateLev, expected.level) << expected.own;
        EXPECT_EQ(logic->m_CheckVersionUpdate.szUpdateUrl, "url");
        EXPECT_EQ(logic->m_CheckVersionUpdate.szUpdateMsg, "text");
    }
}

TEST_F(LoginTest, TheConfigurationFillsInWhatItNames) {
    server.On(kConfiguration, [](Bytes) -> WebReply {
        return std::string(Payload(5703)
                               .Put(1768, FixedText<128>("100,200"))
                               .Put(4220, FixedText<32>("1,2,3,4,5,6"))
                               .Put(5056, FixedText<128>("80#1,81#2,80#3,x"))
                               .Put(5628, FixedText<64>("line"))
                               .Put(5696, std::string("60,300")));
    });
    logic->m_LobbyInfo.iSignInSpinNum[1] = 4;
    ASSERT_TRUE(logic->SendGetGameConfReq().Ok());
    EXPECT_THAT(logic->m_LobbyInfo.llVipInfullNum, ElementsAre(100, 200, 500000, 3000000, 10000000));
    EXPECT_EQ(logic->m_LobbyInfo.iSignInSpinNum[1], 4);
    EXPECT_THAT(logic->m_maGameIconFlag, ElementsAre(Pair(80, 3), Pair(81, 2)));
    EXPECT_EQ(logic->m_LobbyInfo.strVipLine, "line");
    EXPECT_EQ(logic->m_LobbyInfo.iVipTipOtherInterval, 300);
}

}  // namespace
