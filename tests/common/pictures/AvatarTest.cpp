#include <gmock/gmock.h>

#include <cstdio>
// It needs <cstdio> before it.
#include <jpeglib.h>

#include "common/hooks/ItemHooks.h"
#include "common/hooks/PlayerHooks.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "framework/Device.h"
#include "framework/Files.h"
#include "tests/common/pictures/PictureTest.h"
#include "tests/kit/ClearHooks.h"
#include "tests/kit/WebServer.h"

using testing::ElementsAre;

namespace {

constexpr int kGetHeadUrl = 25;

class Avatar : public PictureTest {
protected:
    Avatar() {
        PlayerHooks::serverTime = [this] { return now; };
        PlayerHooks::webMessageUrl = [this] { return server.Url("/web"); };
        Ship("vorn_grxx_ico_exp.png", Color4B::BLACK);
        Ship("VK_grxx_tx01.png", Color4B::GREEN);
        Ship("VK_grxx_tx0101.png", Color4B::BLACK);
        Ship("head.png", Color4B::RED);
        server.Serve("/head.png", ReadWholeFile(shipped.Path() + "head.png").value());
    }
    ~Avatar() override {
        ClearHooks("common/hooks/");
        Device::Get() = device;
    }

    // In the middle of the screen, in place of the one before.
    RaVuzo_DedeViri* Show(int user, const std::string& url = {}, int frameType = 0, int mode = 0) {
        if (avatar) avatar->removeFromParent();
        avatar = RaVuzo_DedeViri::create();
        avatar->initUserIcon(user, url, 1, {100, 100}, frameType, 20, {}, 0, 20, mode);
        avatar->setPosition(kMiddle);
        scene->addChild(avatar);
        return avatar;
    }
    // The head's colour, once there is one.
    std::string Head() {
        EXPECT_TRUE(RunUntil([&] { return avatar->getChildByName("UserIcon") != nullptr; }));
        return ColorAt(kMiddle);
    }
    void AnswerWith(const std::string& url) {
        server.On(kGetHeadUrl, [url](Bytes) { return std::string(4, '\0') + url + '\0'; });
    }
    size_t TimesAsked() { return server.Messages(kGetHeadUrl).size(); }

    static constexpr Vec2 kMiddle{640, 360};
    const Device device = Device::Get();
    int now = 1'000'000;
    WebServer server;
    RefPtr<RaVuzo_DedeViri> avatar;
};

constexpr char kDefault[] = "0f0", kOwn[] = "f00";

// A small white picture in several scans, the last of which stands in the file some times more.
std::string ProgressiveJpeg(int times) {
    constexpr int kSide = 8;
    jpeg_compress_struct codec{};
    jpeg_error_mgr errors;
    codec.err = jpeg_std_error(&errors);
    jpeg_create_compress(&codec);
    unsigned char* bytes = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&codec, &bytes, &size);
    codec.image_width = codec.image_height = kSide;
    codec.input_components = 1;
    codec.in_color_space = JCS_GRAYSCALE;
    jpeg_set_defaults(&codec);
    jpeg_simple_progression(&codec);
    jpeg_start_compress(&codec, TRUE);
    std::vector<uint8_t> row(kSide, 255);
    for (JSAMPROW pixels = row.data(); codec.next_scanline < kSide;) jpeg_write_scanlines(&codec, &pixels, 1);
    jpeg_finish_compress(&codec);
    jpeg_destroy_compress(&codec);
    std::string file(reinterpret_cast<char*>(bytes), size);
    std::free(bytes);
    const size_t end = file.size() - 2;  // the mark of the end
    const std::string scan = file.substr(file.rfind("\xff\xda"), end - file.rfind("\xff\xda"));
    for (int i = 0; i < times; ++i) file.insert(end, scan);
    return file;
}

}  // namespace

TEST_F(Avatar, AsksForAHeadOnceInTwoDays) {
    AnswerWith(server.Url("/head.png"));
    Show(7);
    EXPECT_EQ(Head(), kOwn);
    ASSERT_EQ(TimesAsked(), 1u);
    EXPECT_EQ(server.Messages(kGetHeadUrl)[0].substr(148), std::string("\7\0\0\0", 4));
    EXPECT_EQ(RaVuzo_DedeViri::GetLocalUserUrl(7), server.Url("/head.png"));

    now += 172'800;
    Show(7);
    EXPECT_TRUE(avatar->getChildByName("UserIcon")) << "it's in the files";
    EXPECT_EQ(Head(), kOwn);
    EXPECT_EQ(TimesAsked(), 1u);
    now += 1;
    Show(7);
    EXPECT_EQ(Head(), kOwn);
    EXPECT_EQ(TimesAsked(), 2u);
    EXPECT_EQ(server.Requests("/head.png").size(), 2u) << "the picture may have changed";
    now += 172'801;
    for (int times = 0; times < 2; ++times) Show(7);  // its list has been drawn anew
    EXPECT_TRUE(avatar->getChildByName("UserIcon")) << "he has seen it before";
}

TEST_F(Avatar, KeepsItsHeadWhenAnotherOneFetchesANewPicture) {
    const Vec2 beside{200, 360};
    AnswerWith(server.Url("/head.png"));
    Show(7);
    ASSERT_EQ(Head(), kOwn);
    Ship("new.png", Color4B::BLUE, 80);
    server.Serve("/head.png", ReadWholeFile(shipped.Path() + "new.png").value());
    now += 172'801;
    auto* other = RaVuzo_DedeViri::create();
    other->initUserIcon(7, {}, 1, {100, 100}, 0, 20, {}, 0, 20);
    other->setPosition(beside);
    scene->addChild(other);
    EXPECT_TRUE(RunUntil([&] { return ColorAt(beside) == "00f"; }));
    EXPECT_EQ(ColorAt(kMiddle), kOwn) << "not a corner of the new one";
}

TEST_F(Avatar, WithoutAHeadShowsTheDefaultAndAsksAgainSoon) {
    server.Serve("/page", "<html>Please log in to this network</html>");
    const std::function<void()> troubles[] = {
        [&] { AnswerWith("ftp://127.0.0.1/head.png"); },
        [&] { AnswerWith(server.Url("/missing.png")); },
        [&] { AnswerWith(server.Url("/page")); },
        [&] { server.On(kGetHeadUrl, [](Bytes) { return WebReply::Refusal(3, "nobody"); }); },
        [&] { Device::Get().networkState = [] { return 0; }; },
    };
    int user = 0;
    for (const auto& trouble : troubles) {
        trouble();
        Show(++user);
        EXPECT_EQ(Head(), kDefault) << user;
        Device::Get() = device;
        AnswerWith(server.Url("/head.png"));
        Show(user);
        EXPECT_EQ(Head(), kDefault) << user;
        now += 301;
        Show(user);
        EXPECT_EQ(Head(), kOwn) << user;
    }
    Show(0);
    EXPECT_EQ(Head(), kDefault);
}

TEST_F(Avatar, RefusesAPictureThatWouldTakeLongToDecode) {
    for (const auto& [user, times, color] : {std::tuple{1, 1, "fff"}, {2, 60, kDefault}}) {
        server.Serve("/head.jpg", ProgressiveJpeg(times));
        Show(user, server.Url("/head.jpg"));
        EXPECT_EQ(Head(), color);
        EXPECT_EQ(FileUtils::getInstance()->isFileExist(RaVuzo_DedeViri::GetLocalUserFile(user)), times == 1);
    }
}

TEST_F(Avatar, ShowsTheOwnUploadWhereItIsWanted) {
    constexpr int kPlayer = 7, kOther = 8;
    Ship("upload.png", Color4B::BLUE);
    server.Serve("/upload.png", ReadWholeFile(shipped.Path() + "upload.png").value());
    const struct {
        int user, mode;
        bool isUsed;
        const char* color;
    } cases[] = {
        {kPlayer, 0, true, "00f"}, {kPlayer, 0, false, kOwn}, {kPlayer, 1, false, "00f"},
        {kPlayer, 2, true, kOwn},  {kOther, 1, true, kOwn},
    };
    for (const auto& [user, mode, isUsed, color] : cases) {
        PlayerHooks::ownHead = [&, isUsed = isUsed] {
            return OwnHead{kPlayer, server.Url("/upload.png"), isUsed};
        };
        Show(user, server.Url("/head.png"), 0, mode);
        EXPECT_EQ(Head(), color) << user << " " << mode << isUsed;
    }
}

TEST_F(Avatar, MayLeaveBeforeItsHeadComes) {
    Show(7, server.Url("/head.png"));
    avatar->removeFromParent();
    avatar = nullptr;
    Show(8, server.Url("/head.png"));
    EXPECT_EQ(Head(), kOwn);
    avatar->removeFromParent();
    scene->addChild(avatar);
    EXPECT_EQ(Head(), kOwn);
    AnswerWith(server.Url("/head.png"));
    for (int times = 0; times < 2; ++times) Show(9);  // its list has been drawn anew
    EXPECT_EQ(Head(), kOwn) << "nobody has answered the first one";
}

TEST_F(Avatar, FramesTellTheVipLevelOrWhatIsWorn) {
    const std::pair<int, int> types[] = {{-1, 2}, {0, 2}, {1, 101}, {5, 105}, {9, 105}};
    for (const auto& [vip, type] : types)
        EXPECT_EQ(RaVuzo_DedeViri::GetUserIconKuanType(vip, 2), type) << vip;

    Ship("vorn_headProp_103.png", Color4B::BLUE);
    Ship("worn.png", Color4B::WHITE);
    Ship("vorn_headProp_mask.png", {0, 0, 0, 136});
    ItemHooks::propLook = [](int prop) {
        return PropLook{.picture = prop == 5 ? "worn.png" : "", .isPictureFile = true};
    };
    Show(0, {}, 103);
    const Vec2 inMargin = kMiddle + Vec2(58, 58);
    EXPECT_EQ(ColorAt(inMargin), "00f");
    avatar->setUserIconPropKuan(6, 20);
    EXPECT_EQ(ColorAt(inMargin), "00f") << "that item has no picture";
    avatar->setUserIconMask(true);
    avatar->setUserIconMask(true);
    avatar->setUserIconPropKuan(5, 20);
    EXPECT_EQ(ColorAt(inMargin), "999");
    avatar->setUserIconMask(false);
    EXPECT_EQ(ColorAt(inMargin), "fff");
    EXPECT_FALSE(avatar->getChildByName("KuangMask"));
}

TEST_F(Avatar, PlaysItsAnimationNowAndThen) {
    shipped.Write("crown.json", R"({"animations": [{"name": "shine", "duration": 1.5}]})");
    shipped.Write("crown.atlas", "");
    ItemHooks::propLook = [](int) { return PropLook{.skeleton = "crown", .animation = "shine"}; };
    Show(0)->setUserIconAni(5, 1, 10, {});
    std::string seen;
    for (int half = 0; half < 24; ++half) {
        StepSeconds(half ? 0.5f : 0.25f);
        seen += avatar->getChildByName("UserIconPropAni") ? '*' : '.';
    }
    EXPECT_EQ(seen, "..******..............**");
}
