#include "framework/Files.h"
#include "tests/lobby/chat/ChatTest.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

class ChatStores : public ChatTest {
protected:
    [[nodiscard]] bool Restart(int userId) {
        delete Lobby_ChatManage::shared();
        LogIn(userId);
        return Connect();
    }
    static std::vector<std::string> Partners() {
        std::vector<std::string> names;
        for (const CM_ChatUserInfo& each : LobbyChat().m_vcPrivateUser) names.push_back(each.m_strNickName);
        return names;
    }
};

TEST_F(ChatStores, PartnersAndBlacklistOutlastARunAndStayWithTheirPlayer) {
    ASSERT_TRUE(Connect());
    chat.Say(1, bob, "hi");
    StepSeconds(2);
    chat.Say(1, cleo, "hi");
    Step(2);
    EXPECT_FALSE(LobbyChat().AddBlacklistUserInfo(kMe, {.m_iUserID = kMe}));
    EXPECT_TRUE(LobbyChat().AddBlacklistUserInfo(kMe, {666, 2, 1000, "Troll"}));
    EXPECT_FALSE(LobbyChat().AddBlacklistUserInfo(kMe, {666, 2, 1000, "Troll"}));
    EXPECT_EQ(ReadWholeFile(writable.Path() + "game_chat/black/4711/666.dat"),
              Packed(666, 2, 1000, FixedText<392>("Troll")));
    EXPECT_EQ(ReadWholeFile(writable.Path() + "game_chat/private/4711/5002.dat"),
              Packed(cleo.id, 3, 3, WallSeconds(), FixedText<392>("Cleo")));

    LogIn(kMe + 1);
    ASSERT_TRUE(Connect());
    EXPECT_THAT(Partners(), IsEmpty());
    EXPECT_TRUE(LobbyChat().JudgeReceiveChatContentNotice(666));

    ASSERT_TRUE(Restart(kMe));
    EXPECT_THAT(Partners(), ElementsAre("Cleo", "Bob"));
    EXPECT_FALSE(LobbyChat().JudgeReceiveChatContentNotice(666));

    EXPECT_TRUE(LobbyChat().DeletePrivateUserInfo(kMe, cleo.id));
    EXPECT_TRUE(LobbyChat().DeleteBlacklistUserInfo(kMe, 666));
    ASSERT_TRUE(Restart(kMe));
    EXPECT_THAT(Partners(), ElementsAre("Bob"));
    EXPECT_THAT(LobbyChat().m_vcBlacklist, IsEmpty());
}

TEST_F(ChatStores, TheSamePlayerKeepsTheEndOfEachTalkOverALogin) {
    ASSERT_TRUE(Connect());
    for (int i = 1; i <= 25; ++i) chat.Say(1, bob, std::to_string(i));
    chat.Say(0, bob, "hello");
    Step(5);
    LogIn(kMe);
    ASSERT_TRUE(Connect());
    const auto& talk = LobbyChat().m_vcPrivateUser.at(0).m_vcMsgInfo;
    ASSERT_THAT(talk, SizeIs(20));
    EXPECT_EQ(talk.front().m_strContent, "6");
    EXPECT_THAT(LobbyChat().m_vcWorldMsg, IsEmpty());
}

TEST_F(ChatStores, DamagedFilesAreSkippedOrEnded) {
    for (const std::string folder : {"game_chat/private/4711/", "game_chat/black/4711/"}) {
        writable.Write(folder + "1.dat", "");
        writable.Write(folder + "2.dat", std::string(408, '\0'));
        writable.Write(folder + "3.dat", std::string(5000, 'x'));
        writable.Write(folder + "4.dat/folder", "x");
        writable.Write(folder + "5.dat", Packed(5, std::string(500, 'x')));
    }
    ASSERT_TRUE(Connect());
    EXPECT_THAT(Partners(), ElementsAre(std::string(63, 'x')));
    ASSERT_THAT(LobbyChat().m_vcBlacklist, SizeIs(1));
    EXPECT_THAT(LobbyChat().m_vcBlacklist[0].m_szHeadUrl.Text(), SizeIs(199));
}

TEST_F(ChatStores, DownloadedForbiddenWordsComeFirst) {
    shipped.Write("forbidden.txt", "old\n");
    writable.Write("forbidden.txt", "new\n");
    ASSERT_TRUE(Connect());
    EXPECT_EQ(LobbyChat().ReplaceSensitiveText("old new"), "old **");
}

}  // namespace
