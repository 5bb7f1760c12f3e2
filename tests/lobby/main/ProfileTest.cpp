#include <gmock/gmock.h>

#include "app/hooks/PurchaseHooks.h"
#include "common/hooks/ItemHooks.h"
#include "framework/Files.h"
#include "framework/Windows.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "tests/kit/ProfileArt.h"
#include "tests/lobby/main/LobbyTest.h"

void RegisterLobbyMain();

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

constexpr int kStatistics = 19, kSaveFacts = 54, kUseProp = 128, kBuyCard = 181;
constexpr int kGoldFrame = 105, kSilverFrame = 106, kNameCardProp = 303;
constexpr int kForever = -1;

struct Host : IGameBaseCallBack {
    void CallBackRefreshUserInfo() override { ++refreshed; }
    int refreshed = 0;
};

#pragma pack(push, 1)
struct FactsRequest {
    FixedText<64> name;
    int32_t sex, head;
    FixedText<20> unused;
    FixedText<300> remark;
    int32_t switchUpload;
};
struct PropRequest {
    int32_t use, prop;
    bool operator==(const PropRequest&) const = default;
};
#pragma pack(pop)

class ProfileTest : public LobbyTest {
protected:
    ProfileTest() {
        WriteProfileArt(shipped);
        UserInfoDef& user = VK_LogicLayer::m_UserInfo;
        user.szSignature = "Hello!";
        Purse::TakeOver(Purse::kDiamonds, 500);
        user.iTotalInfullNum = 60;
        user.iLoginAward[0] = 1;
        VK_LogicLayer::SetUserInfoFlagOneBit(51, true);
        int64_t needed = 50;
        for (int64_t& charge : VK_LogicLayer::m_LobbyInfo.llVipInfullNum) charge = needed *= 2;
        VK_LogicLayer::m_vcItemInfo = {{.prop_id = kGoldFrame, .prop_type = 1},
                                       {.prop_id = kSilverFrame, .prop_type = 1},
                                       {.prop_id = 107, .prop_type = 1, .min_version = 999}};
        ItemHooks::propLook = [](int) { return PropLook{.type = 1, .picture = "prop_frame_gold.png"}; };
        server.On(kSaveFacts, [](Bytes) { return ""; });
        server.On(kUseProp, [](Bytes) { return ""; });
    }
    ~ProfileTest() override {
        ItemHooks::propLook = [](int) { return PropLook(); };
        VK_LogicLayer::m_vcItemInfo.clear();
        VK_LogicLayer::m_vcAllowedGameID.clear();
        VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo = {};
    }

    void Open(int page = VK_QvLobbyMyDetails::kTotalInfo) {
        if (profile) profile->removeFromParent();
        profile = VK_QvLobbyMyDetails::create(&host);
        profile->OnShowType(page);
        screen->addChild(profile, 100);
        StepSeconds(0.5f);
    }
    void Own(int prop, int until, int count = 1) {
        logic.SetPropInfo({.iPropID = prop,
                           .iPropType = count > 1 || prop > 300 ? 0 : 1,
                           .iPropNum = count,
                           .iLastTime = until});
    }
    void Save() {
        Tap("BtnYellow");
        StepSeconds(0.5f);
    }
    void TapItem(const char* list, int index) {
        Tap(Find<ui::ListView>(list)->getItem(index));
        Step();
    }
    template <class Record>
    std::vector<Record> Sent(int type) {
        std::vector<Record> records;
        for (const std::string& message : server.Messages(type)) {
            records.push_back(*ReadRecord<Record>(AsBytes(message).subspan(sizeof(TXWebMsgHead))));
        }
        return records;
    }

    VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    Host host;
    RefPtr<VK_QvLobbyMyDetails> profile;
};

}  // namespace

TEST_F(ProfileTest, ShowsWhoThePlayerIs) {
    constexpr int kDay = 86400;
    VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo = {
        .iLuckID = 5, .iEndTime = VK_LogicLayer::GetServerTime() + kDay * 3 / 2};
    Open();
    EXPECT_TRUE(Find("2x")) << "days until the talisman ends";
    EXPECT_EQ(TextOf("Text_name"), "Anna");
    EXPECT_EQ(TextOf("Text_money"), "1,234,567");
    EXPECT_EQ(TextOf("Text_vip"), "60/100");
    Screenshot("profile.png");
    Tap("Button_copy");
    EXPECT_EQ(phone->copied, "10004711");
    StepSeconds(2);
    Tap("Button_1");
    Step(2);
    EXPECT_FALSE(profile->isRunning());
    EXPECT_EQ(host.refreshed, 1);
}

TEST_F(ProfileTest, LevelsAreShownToTheLastPercent) {
    struct Case {
        float level;
        const char *whole, *part;
    };
    const Case kCases[] = {{0, "0", "0%"},        {0.29f, "0", "29%"}, {8.95f, "8", "95%"},
                           {29.99f, "29", "99%"}, {30, "30", "MAX"},   {100.5f, "100", "MAX"},
                           {101, "0", "0%"}};
    Open();
    for (const Case& one : kCases) {
        VK_LogicLayer::m_UserInfo.fNowExp = one.level;
        profile->RefreshTotalInfo();
        EXPECT_EQ(TextOf("Text_lev"), one.whole) << one.level;
        EXPECT_EQ(TextOf("Text_level"), one.part) << one.level;
    }
}

TEST_F(ProfileTest, GamesArriveWhileTheirPageIsOpen) {
    VK_LogicLayer::m_vcAllowedGameID = {7, 8};
    VK_LogicLayer::m_vcShowGameInfo.assign(1, {.iGameID = 7, .szGameName = "Roulette"});
    const auto tell = [this](const OneUserGameInfo& played) {
        server.On(kStatistics, [played](Bytes) {
            const OneUserGameInfo unplayed{8, 0, 0, "0"}, notInThisVersion{9, 5, 5, "1"};
            return Packed(int32_t{10'004'711}, int32_t{3}, played, unplayed, notInThisVersion);
        });
    };
    Enter();
    server.DelayAnswers(1);
    tell({7, 1, 0, "0"});
    Open(VK_QvLobbyMyDetails::kGameInfo);
    EXPECT_TRUE(Find("Test_Tips_No"));
    ASSERT_TRUE(RunUntil([&] { return Find("Text_game_win"); }));
    EXPECT_THAT(Find<ui::ListView>("ListView")->getItems(), SizeIs(1));
    lobby->QuitSmallGame(0);  // he has played two rounds more
    tell({7, 3, 2, "2500"});
    Open(VK_QvLobbyMyDetails::kGameInfo);
    EXPECT_EQ(TextOf("Text_game_win"), "0%");
    EXPECT_TRUE(RunUntil([&] { return TextOf("Text_game_win") == "66%"; }));
    Screenshot("profile_games.png");
}

TEST_F(ProfileTest, ChoicesAreSavedOnce) {
    Open(VK_QvLobbyMyDetails::kEditPage);
    Screenshot("profile_edit.png");
    Tap("Button_famale");
    TapItem("ListView_1", 2);  // after the button for uploads and the first head
    Save();
    const auto sent = Sent<FactsRequest>(kSaveFacts);
    ASSERT_THAT(sent, SizeIs(1));
    EXPECT_EQ(sent[0].sex, 1);
    EXPECT_EQ(sent[0].head, 3);
    EXPECT_EQ(sent[0].switchUpload, 0);
    EXPECT_EQ(sent[0].remark.Text(), "Hello!");
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iShowID, 3);
    EXPECT_TRUE(Find("Text_level")) << "back on the first page";

    Tap("Button_revise");
    Save();
    EXPECT_THAT(server.Messages(kSaveFacts), SizeIs(1)) << "nothing has changed since";
    EXPECT_THAT(server.Messages(kUseProp), IsEmpty());
}

TEST_F(ProfileTest, AnUploadedPictureIsSwitchedOffByAnotherChoice) {
    VK_LogicLayer::m_UserInfo.szCustomHeadUrl = server.Url("/anna.png");
    VK_LogicLayer::m_UserInfo.iHeadImgState = 1;
    Open(VK_QvLobbyMyDetails::kEditPage);
    TapItem("ListView_1", 2);
    Tap("BtnGreen");  // not after all
    Step();
    Tap("Button_revise");
    Save();
    EXPECT_THAT(server.Messages(kSaveFacts), IsEmpty());

    Tap("Button_revise");
    TapItem("ListView_1", 2);
    Save();
    ASSERT_THAT(server.Messages(kSaveFacts), SizeIs(1));
    EXPECT_EQ(Sent<FactsRequest>(kSaveFacts)[0].switchUpload, 1);
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iHeadImgState, 0);
}

TEST_F(ProfileTest, ThePreviewShowsWhatWouldBeSaved) {
    constexpr float kUploadWidth = 37;
    Ship("picture anna.png 37x37\npicture VK_grxx_tx0101.png 90x90");
    server.Serve("/anna.png", ReadWholeFile(shipped.Path() + "anna.png").value());
    VK_LogicLayer::m_UserInfo.szCustomHeadUrl = server.Url("/anna.png");
    VK_LogicLayer::m_UserInfo.iHeadImgState = 1;
    const auto showsUpload = [&] {
        const auto* head = dynamic_cast<Sprite*>(Find("Node_head")->find("UserIcon"));
        return head && head->getTexture()->getContentSize().width == kUploadWidth;
    };
    Open(VK_QvLobbyMyDetails::kEditPage);
    ASSERT_TRUE(RunUntil(showsUpload));
    TapItem("ListView_1", 2);
    EXPECT_FALSE(RunUntil(showsUpload, 1));
}

TEST_F(ProfileTest, FramesArePutOnAndTakenOff) {
    Own(kGoldFrame, VK_LogicLayer::GetServerTime() + 100'000);
    Open(VK_QvLobbyMyDetails::kEditPage);
    // No frame, that of the first VIP level, then those of the player and those that he doesn't have.
    EXPECT_THAT(Find<ui::ListView>("ListView_2")->getItems(), SizeIs(4));
    TapItem("ListView_2", 3);
    EXPECT_EQ(Message(), "You don't have this frame yet.");
    StepSeconds(2.5f);
    TapItem("ListView_2", 2);
    Screenshot("profile_frame.png");
    Save();
    Tap("Button_revise");
    TapItem("ListView_2", 0);
    Save();
    Tap("Button_revise");
    Save();
    EXPECT_THAT(Sent<PropRequest>(kUseProp),
                ElementsAre(PropRequest{1, kGoldFrame}, PropRequest{0, kGoldFrame}));
}

TEST_F(ProfileTest, ARefusedFrameIsToldThoughTheRestIsSaved) {
    Own(kGoldFrame, kForever);
    server.On(kUseProp, [](Bytes) { return WebReply::Refusal(9, "Not this frame"); });
    Open(VK_QvLobbyMyDetails::kEditPage);
    TapItem("ListView_2", 2);
    Type("Hello!", "  ");
    Save();
    StepSeconds(0.5f);
    EXPECT_THAT(server.Messages(kSaveFacts), SizeIs(1));
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.szSignature, "");
    EXPECT_EQ(Message(), "Not this frame");
}

TEST_F(ProfileTest, ChoicesOutliveAnUploadedPicture) {
    Enter();
    RegisterLobbyMain();
    profile = static_cast<VK_QvLobbyMyDetails*>(
        Windows::Open(windows::kMyDetails, {.kind = VK_QvLobbyMyDetails::kEditPage, .host = lobby.get()}));
    lobby->addChild(profile, 100);
    StepSeconds(0.5f);
    Type("Hello!", "Good evening");
    Tap("Button_famale");
    phone->CallbackWebReturnParam("custom_imgurl_success");
    ASSERT_TRUE(RunUntil([&] { return VK_LogicLayer::m_UserInfo.iHeadImgState == 1; }));
    Save();
    const auto sent = Sent<FactsRequest>(kSaveFacts);
    ASSERT_THAT(sent, SizeIs(1));
    EXPECT_EQ(sent[0].remark.Text(), "Good evening");
    EXPECT_EQ(std::pair(sent[0].sex, sent[0].switchUpload), std::pair(1, 0));
}

TEST_F(ProfileTest, ChoicesOutliveANewName) {
    Own(kNameCardProp, 0, 1);
    Open(VK_QvLobbyMyDetails::kEditPage);
    Type("Hello!", "Good evening");
    Tap("Button_famale");
    profile->CallBackChangeName();
    Step();
    Type("InputName", "Anna-Lena");
    Tap("BtnGreen");
    StepSeconds(0.5f);
    ASSERT_EQ(Message(), "You have a new name.");
    Tap("BtnGreen");
    StepSeconds(0.5f);
    ASSERT_FALSE(Find("InputName"));
    Save();
    const auto sent = Sent<FactsRequest>(kSaveFacts);
    ASSERT_THAT(sent, SizeIs(2));
    EXPECT_EQ(sent[1].name.Text(), "Anna-Lena");
    EXPECT_EQ(sent[1].remark.Text(), "Good evening");
    EXPECT_EQ(sent[1].sex, 1);
}

TEST_F(ProfileTest, WithoutItsSceneItClosesByItself) {
    FileUtils::getInstance()->removeFile(shipped.Path() + "csd/VornHallMyDetailLayer.csb");
    Open();
    EXPECT_FALSE(profile->isRunning());
}

TEST_F(ProfileTest, WhatCannotBeSavedIsTold) {
    Open(VK_QvLobbyMyDetails::kEditPage);
    Type("Hello!", "你好");
    Save();
    EXPECT_TRUE(Find("Chinese characters aren't allowed."));
    EXPECT_THAT(server.Messages(kSaveFacts), IsEmpty());

    phone->network = 0;
    Type("你好", "Good evening");
    Save();
    EXPECT_EQ(Message().find("The server can't be reached."), 0u) << Message();
}

TEST_F(ProfileTest, AFrameWhoseTimeIsOverIsTakenOff) {
    Own(kGoldFrame, VK_LogicLayer::GetServerTime() - 10);
    VK_LogicLayer::m_UserInfo.iUsePropID1 = kGoldFrame;
    Open();
    Screenshot("profile_expired.png");
    Tap("BtnGreen");
    StepSeconds(0.5f);
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iUsePropID1, 0);
    EXPECT_TRUE(Find("ListView_2")) << "the edit page";
}

TEST_F(ProfileTest, ANewNameTakesACardThatDiamondsBuy) {
    VK_LogicLayer::m_LobbyInfo.iNickChangeValue = 60;
    logic.m_vcChangeShopItem = {{1, 10, 1, 1}, {12, 500, kNameCardProp, 1}};
    server.On(kBuyCard,
              [](Bytes) { return Packed(int32_t{0}, int32_t{kNameCardProp}, int32_t{1}, int64_t{0}); });
    Open(VK_QvLobbyMyDetails::kEditPage);
    Tap("Button_changname");
    Step();
    Screenshot("profile_card.png");
    Tap("BtnBuy");
    StepSeconds(3);
    Screenshot("profile_card_bought.png");
    Tap("BtnGreen");
    StepSeconds(1);
    Tap("BtnYellow");
    Step();
    Screenshot("profile_name.png");
    const std::pair<const char*, const char*> kRefused[] = {
        {"  ", "Please enter a name."},
        {" Anna ", "That is your name already."},
        {"An\tna", "A name can't have these characters."}};
    for (const auto& [name, reason] : kRefused) {
        Type("InputName", name);
        Tap("BtnGreen");
        EXPECT_EQ(Message(), reason);
        StepSeconds(1.5f);
    }
    EXPECT_THAT(server.Messages(kSaveFacts), IsEmpty());
    Type("InputName", "Anna-Lena");
    Tap("BtnGreen");
    StepSeconds(0.5f);
    EXPECT_EQ(Message(), "You have a new name.");
    EXPECT_EQ(TextOf("Text_name"), "Anna-Lena");
    EXPECT_EQ(logic.GetPropInfo(kNameCardProp).iPropNum, 0);
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iNickChangeState, VK_LogicLayer::GetServerTime() + 3600);
}

TEST_F(ProfileTest, ACardThatWasJustBoughtIsUsedAtOnce) {
    logic.m_vcChangeShopItem = {{12, 500, kNameCardProp, 1}};
    server.On(kBuyCard,
              [](Bytes) { return Packed(int32_t{0}, int32_t{kNameCardProp}, int32_t{1}, int64_t{0}); });
    Open(VK_QvLobbyMyDetails::kEditPage);
    Tap("Button_changname");
    Step();
    Tap("BtnBuy");
    StepSeconds(3);
    EXPECT_EQ(TextOf("Text_zs"), "0");
    Tap("BtnYellow");
    Step(2);
    EXPECT_TRUE(Find("InputName") && !Find("BtnBuy"));
}

TEST_F(ProfileTest, WhoMayHaveBoughtACardWithHisLastDiamondsIsntSentForMore) {
    logic.m_vcChangeShopItem = {{12, 500, kNameCardProp, 1}};
    Open(VK_QvLobbyMyDetails::kEditPage);
    Tap("Button_changname");
    Step();
    server.LoseAnswer(kBuyCard);
    PurchaseHooks::askForBalance = [] { return false; };
    Tap("BtnBuy");
    StepSeconds(1);
    GameSceneBase::CloseMsgBox();
    Purse::TakeOver(Purse::kDiamonds, 0);  // in the background
    PurchaseHooks::askForBalance = [this] { return Own(kNameCardProp, 0), true; };
    Tap("BtnBuy");
    StepSeconds(1);
    PurchaseHooks::askForBalance = [] { return true; };
    EXPECT_FALSE(Find("BtnBuy"));
    EXPECT_EQ(server.Messages(kBuyCard).size(), 1u);
}

TEST_F(ProfileTest, ACardForAHeadIsntForSaleWithoutAPageToUploadIt) {
    logic.m_vcChangeShopItem = {{12, 501, 302, 1}};
    Open(VK_QvLobbyMyDetails::kEditPage);
    Tap("BtnAddHead");
    Step();
    EXPECT_FALSE(Find("BtnBuy"));
    EXPECT_EQ(Message(), g_szBaseText[kLineNotOpenYet]);
}

TEST_F(ProfileTest, TooFewDiamondsLeadToTheShop) {
    VK_LogicLayer::m_LobbyInfo.strHeadPage = "https://heads.example/";
    logic.m_vcChangeShopItem = {{12, 501, 302, 1}};
    Open(VK_QvLobbyMyDetails::kEditPage);
    Tap("BtnAddHead");
    Step();
    Tap("BtnBuy");
    Step();
    Screenshot("profile_diamonds.png");
    EXPECT_THAT(server.Messages(kBuyCard), IsEmpty());
    Tap("BtnYellow");
    Step(2);
    EXPECT_FALSE(profile->isRunning());
}
