#include <gmock/gmock.h>

#include "lobby/logic/models/VK_SlotChallengeModel.h"
#include "platform/WebEvent.h"
#include "tests/lobby/main/LobbyTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class LobbyActionsTest : public LobbyTest {};

TEST_F(LobbyActionsTest, EachNumberOpensItsWindow) {
    struct Case {
        int action;
        Opened window;
        int param = 0;
    };
    const Case cases[] = {
        {kActionShop, {windows::kShop, 1}},
        {kActionShopTab2, {windows::kShop, 1, 2}},
        {kActionSettings, {windows::kSettings}},
        {kActionMail, {windows::kMail}},
        {kActionVip, {windows::kVip}},
        {kActionEvents, {windows::kEvents, 7}, 7},
        {kActionPictureBulletin, {windows::kPictureBulletin}},
        {kActionBulletins, {windows::kBulletins, 1}},
        {kActionFirstCharge, {windows::kFirstCharge}},
        {kActionBindPhone, {windows::kSafetyCentre, 20}},
        {kActionSmallPicture, {windows::kSmallPicture}},
        {kActionMoreGames, {windows::kMoreGames, -2, 212}, 212},
        {kActionMessageReward, {windows::kMessageReward, 0}},
        {kActionSecondMessageReward, {windows::kMessageReward, 1}},
        {kActionVipContact, {windows::kVipContact}},
        {kActionFriends, {windows::kFriends}},
    };
    VK_LogicLayer::m_vcLobbyMainGameInfo.push_back({.iEntryKind = -3, .iGameID = -3, .iOrderNum = 999});
    StandInFor({windows::kShop, windows::kSettings, windows::kMail, windows::kVip, windows::kEvents,
                windows::kPictureBulletin, windows::kBulletins, windows::kFirstCharge, windows::kSafetyCentre,
                windows::kSmallPicture, windows::kMoreGames, windows::kMessageReward, windows::kVipContact,
                windows::kFriends});
    Enter();
    for (const Case& each : cases) {
        opened.clear();
        lobby->CallBackLobbyEvent(each.action, {}, {}, each.param);
        EXPECT_THAT(opened, ElementsAre(each.window)) << "action " << each.action;
    }
    opened.clear();
    for (const int unknown : {-1, 18, 98, 101, 10000, 10047}) lobby->CallBackLobbyEvent(unknown);
    EXPECT_THAT(opened, IsEmpty());
}

TEST_F(LobbyActionsTest, ValuesForTableGamesAreTakenOnce) {
    VK_QvLobbyLayer::AddLobbyStaticValue("friend_room_code_out", 123456);
    EXPECT_EQ(VK_QvLobbyLayer::GetLobbyStaticValue("friend_room_code_out", true).asInt(), 123456);
    EXPECT_TRUE(VK_QvLobbyLayer::GetLobbyStaticValue("friend_room_code_out", true).isNull());
}

// A request that the server must answer first: the window comes with the answer, a refusal with its text.
TEST_F(LobbyActionsTest, WindowsWaitForWhatTheyShow) {
    constexpr int kFeatureCards = 4125, kSlotChallenge = 203;
    StandInFor({windows::kFeatureCards, windows::kSlotChallenge});
    server.On(kSlotChallenge, [](Bytes) { return std::string(2000, '\0'); });
    server.On(kFeatureCards, [](Bytes) { return WebReply::Refusal(9, "No cards today."); });
    Enter();
    lobby->CallBackLobbyEvent(kActionSlotChallenge);
    EXPECT_TRUE(RunUntil([&] { return !opened.empty(); }));
    EXPECT_EQ(Message(), "");
    lobby->CallBackLobbyEvent(kActionFeatureCards);
    EXPECT_TRUE(RunUntil([&] { return Message() == "No cards today."; }));
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotChallenge}));

    phone->network = 0;
    lobby->CallBackLobbyEvent(kActionFeatureCards);
    Step(5);
    EXPECT_THAT(Message(), testing::StartsWith(g_szBaseText[kLineNoServer]));
}

TEST_F(LobbyActionsTest, ALateAnswerLeavesAnotherMessageInFront) {
    constexpr int kFeatureCards = 4125, kSlotChallenge = 203;
    StandInFor({windows::kSlotChallenge});
    server.On(kSlotChallenge, [](Bytes) { return std::string(2000, '\0'); });
    server.On(kFeatureCards, [](Bytes) { return WebReply::Refusal(9, "No cards today."); });
    Enter();
    StepSeconds(0.5f);
    server.DelayAnswers(0.5);
    for (const int action : {kActionSlotChallenge, kActionFeatureCards}) {
        lobby->CallBackLobbyEvent(action);
        Step(2);
        GameSceneBase::ShowMsgBox(0, "Have you paid?", kMsgAsk, lobby);
        StepSeconds(1);
        EXPECT_EQ(Message(), "Have you paid?");
    }
    EXPECT_THAT(opened, ElementsAre(Opened{windows::kSlotChallenge}));
}

// Whether the request waits for its turn, for the server or for its listener.
TEST_F(LobbyActionsTest, NothingOpensOnceTheLobbyHasGone) {
    constexpr int kSlotChallenge = 203, kCoinRace = 4112;
    StandInFor({windows::kSlotChallenge, windows::kCoinRace});
    server.On(kSlotChallenge, [](Bytes) { return std::string(2000, '\0'); });
    server.On(kCoinRace, [](Bytes) { return std::string(2000, '\0'); });
    Enter();
    VK_SlotChallengeModel::getInstance()->m_iConfLoaded = 0;
    lobby->OnBtnSlotsChallengeAct(nullptr);
    lobby->NextFrameCoinRank(nullptr);
    lobby->removeFromParent();
    EXPECT_TRUE(RunUntil([&] { return VK_SlotChallengeModel::getInstance()->m_iConfLoaded == 1; }));
    Step(5);
    EXPECT_THAT(opened, IsEmpty());
    EXPECT_THAT(server.Messages(kCoinRace), IsEmpty());
}

TEST_F(LobbyActionsTest, ABannerOffersItsReplayOnce) {
    std::vector<SlotJakpotRankingInfo> offered;
    StandInFor({windows::kConfirmReplay});
    Windows::Add(windows::kConfirmReplay, [&](const WindowRequest& request) {
        offered.push_back(ReadRecord<SlotJakpotRankingInfo>(AsBytes(request.text)).value());
        return Node::create();
    });
    VK_LogicLayer::m_LobbyInfo.strReplayUrl = "https://replays.example/";
    Enter();
    lobby->CallBackLobbyEvent(kActionReplay, "81^1^2^3^4^5^600^short");
    lobby->CallBackLobbyEvent(kActionReplay, "90^1^2^3^4^5^600^none^Ben");
    Step(2);
    EXPECT_EQ(Message(), VK_QvGameText::g_szGameText[kTextNoReplay]);
    for (int times = 0; times < 2; ++times)
        lobby->CallBackLobbyEvent(kActionReplay, "80^1^2^3^4^5^600^r-17^" + std::string(100, 'n'));
    ASSERT_EQ(offered.size(), 1u);
    const SlotJakpotRankingInfo& replay = offered[0];
    EXPECT_EQ(std::tuple(replay.iGameId, replay.iUserId, replay.iShowId, replay.iSex, replay.iVipInfullNum,
                         replay.iShowPropId),
              std::tuple(80, 1, 2, 3, 4, 5));
    EXPECT_EQ(std::string(replay.szReplayId), "r-17");
    EXPECT_EQ(std::string(replay.szNickName), std::string(63, 'n'));
}

class WebCommandTest : public LobbyTest {};

TEST_F(WebCommandTest, PagesChangeWhatTheyMay) {
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    Enter();
    const auto run = [this](const char* command) { phone->CallbackWebReturnParam(command); };
    run("update_money_500");
    EXPECT_EQ(user.iMoney, 500);
    run("update_money_lots");
    run("xupdate_money_7");
    EXPECT_EQ(user.iMoney, 500);
    run("update_money_-3");
    EXPECT_EQ(user.iMoney, 0);
    run("update_lottery_77");
    EXPECT_EQ(user.iLottery, 77);
    run("copy_text_hello");
    EXPECT_EQ(phone->copied, "hello");
    run("game_share_x_12");
    EXPECT_EQ(phone->shareKind, 12);
    run("add_prop_302_2");
    writable.Write("head_file/10004711_vip_img.dat", "old");
    run("custom_imgurl_success");
    EXPECT_EQ(VK_LogicLayer::shareLogicLayer()->GetPropInfo(302).iPropNum, 1);
    EXPECT_FALSE(FileUtils::getInstance()->isFileExist(writable.Path() + "head_file/10004711_vip_img.dat"));
    EXPECT_TRUE(RunUntil([&] { return server.Messages(207).size() == 1; }));
    run("delete_account");
    EXPECT_EQ(user.iDeleteAccountState, 3);
    Step(5);
    EXPECT_EQ(Message(), VK_QvGameText::g_szGameText[601]);
}

TEST_F(WebCommandTest, ThePlatformHandsOverSeveralAtOnce) {
    Enter();
    WebEvent::Post("enter?update_money_1###update_lottery_2");
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 1);
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iLottery, 2);
    WebEvent::Post("enter?update_money_9enter?");
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 1);
}

}  // namespace
