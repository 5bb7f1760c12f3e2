#include <gmock/gmock.h>

#include "app/BaseGlobal.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "tests/kit/GameTest.h"
#include "tests/lobby/logic/Logic.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr int kPlayer = 7, kMails = 46;

UserMailInfo Mail(const std::string& id, int state = 0) {
    UserMailInfo mail{};
    mail.szMailID.Set(id);
    mail.iState = state;
    return mail;
}

class MailboxTest : public GameTest {
protected:
    MailboxTest() { logic->m_UserInfo.iUserID = kPlayer; }
    ~MailboxTest() override { logic->ClearUserInfo(); }

    void Answer(int type, const std::string& body) {
        logic->HandleReply(type, AsBytes(Reply(type, 0, body)), 0);
    }
    std::vector<std::string> Ids() const {
        std::vector<std::string> ids;
        for (const UserMailInfo& mail : logic->m_vcUserMailInfo) ids.push_back(mail.szMailID.Text());
        return ids;
    }

    RefPtr<VK_LogicLayer> logic = make<VK_LogicLayer>();
};

TEST_F(MailboxTest, MailsSurviveTheRunUntilTheyAreDoneWith) {
    Answer(kMails, Packed(int32_t{5}, Mail("11"), Mail("1/../x"), Mail("12"), Mail("13", 99), Mail("14", 2)));
    EXPECT_THAT(Ids(), ElementsAre("11", "12", "14"));
    EXPECT_EQ(logic->m_llMaxMailID, 14);
    logic->SetUserMailState(kPlayer, 12, UserMailInfo::kOpened);

    logic->m_vcUserMailInfo.clear();
    logic->ReadAllMailInfo(kPlayer);
    EXPECT_THAT(Ids(), ElementsAre("11", "12", "14"));
    EXPECT_EQ(logic->m_vcUserMailInfo[1].iState, UserMailInfo::kOpened);

    Answer(kMails, Packed(int32_t{1}, Mail("12", 3)));
    EXPECT_THAT(logic->m_vcNewMailInfo, IsEmpty());
    EXPECT_TRUE(logic->DeleteUserMailInfo(kPlayer, 0));
    EXPECT_TRUE(logic->DeleteUserMailInfo(kPlayer, 11));
    EXPECT_FALSE(logic->DeleteUserMailInfo(kPlayer, 11));
    EXPECT_THAT(BaseGlobal::GetDirAllFiles("game_mail/7", false), IsEmpty());
}

TEST_F(MailboxTest, AFullMailboxLosesItsOldestDoneMails) {
    for (int id = 1; id <= 110; ++id)
        logic->AddUserMailInfo(kPlayer, Mail(std::to_string(1000 + id), id % 4 == 0));
    // The application has ended while it saved this one.
    writable.Write("game_mail/7/1001.dat.4711-5.new", std::string(AsText(RecordBytes(Mail("1001")))));
    logic->ReadAllMailInfo(kPlayer);
    EXPECT_EQ(logic->m_vcUserMailInfo.size(), 90u);
    EXPECT_EQ(std::ranges::count(logic->m_vcUserMailInfo, 1, &UserMailInfo::iState), 7);
}

TEST_F(MailboxTest, ThePlayersMetLastAreKept) {
    for (int id = 1; id <= 20; ++id) {
        CLTJFriendInfo info;
        info.iUserID = id;
        logic->AddTJFriendInfo(info);
    }
    logic->WriteTJFriendInfo(kPlayer);
    logic->ReadTJFriendInfo(kPlayer);
    ASSERT_EQ(logic->m_vcTJFriendInfo.size(), 15u);
    EXPECT_EQ(logic->m_vcTJFriendInfo.front().iUserID, 6);
    EXPECT_EQ(logic->m_vcTJFriendInfo.back().iUserID, 20);
}

}  // namespace
