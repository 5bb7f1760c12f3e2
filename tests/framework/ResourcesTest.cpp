#include <gtest/gtest.h>

#include "framework/Files.h"
#include "framework/PZEncImageLoader.h"
#include "framework/PZGameLayer.h"
#include "framework/PZImageSprite.h"
#include "framework/PZResourceManage.h"
#include "tests/kit/GameTest.h"

namespace {

class Resources : public GameTest {
protected:
    void ShipPicture(const std::string& name, int size = 8) {
        Image image{size, size, std::vector<uint8_t>(static_cast<size_t>(4 * size * size), 255)};
        ASSERT_TRUE(image.save(shipped.Path() + name));
    }
    // A sheet of frames of 4 by 4.
    void ShipSheet(const std::string& name, const std::vector<std::string>& frames) {
        ShipPicture(name + ".png");
        ValueMap entries;
        for (const std::string& frame : frames) {
            entries[frame] = ValueMap{
                {"frame", "{{0,0},{4,4}}"}, {"offset", "{0,0}"}, {"rotated", false}, {"sourceSize", "{4,4}"}};
        }
        const ValueMap sheet{{"frames", entries}, {"metadata", ValueMap{{"format", 2}}}};
        ASSERT_TRUE(FileUtils::getInstance()->writeValueMapToFile(sheet, shipped.Path() + name + ".plist"));
    }
    PZGameLayer* Show(const std::string& plist = {}) {
        auto* screen = PZGameLayer::create();
        scene->addChild(screen);
        if (!plist.empty()) screen->AddPlist(plist);
        return screen;
    }
    static SpriteFrame* Frame(const std::string& name) {
        return SpriteFrameCache::getInstance()->findSpriteFrame(name);
    }
    static Texture2D* Picture(const std::string& name) {
        return TextureCache::getInstance()->getTextureForKey(name);
    }
};

TEST_F(Resources, ASheetStaysUntilItsLastScreenHasLeft) {
    ShipSheet("a", {"a.png"});
    PZGameLayer *first = Show("a.plist"), *second = Show("a.plist");
    first->removeFromParent();
    Step();
    EXPECT_NE(Frame("a.png"), nullptr);
    const WeakRef<Texture2D> picture = Picture("a.png");
    second->removeFromParent();
    Show("a.plist");  // takes it over in the same frame
    Step();
    EXPECT_EQ(Picture("a.png"), picture.get());
    scene->removeAllChildren();
    Step();
    EXPECT_EQ(Frame("a.png"), nullptr);
    EXPECT_FALSE(picture);
}

TEST_F(Resources, ASheetThatIsStillShownKeepsItsPicture) {
    ShipSheet("a", {"a1.png"});
    PZGameLayer* screen = Show("a.plist");
    auto* sprite = Sprite::createWithSpriteFrameName("a1.png");
    scene->addChild(sprite);
    screen->removeFromParent();
    Step(3);
    EXPECT_NE(Picture("a.png"), nullptr);
    screen = Show("a.plist");  // comes back as a whole
    EXPECT_NE(Frame("a1.png"), nullptr);
    screen->removeFromParent();
    Step();
    sprite->removeFromParent();
    Step(2);
    EXPECT_EQ(Picture("a.png"), nullptr);
}

TEST_F(Resources, APictureThatAScreenCountsOnStaysWithoutItsSheet) {
    ShipSheet("a", {"a1.png"});
    PZGameLayer *game = Show(), *popUp = Show("a.plist");
    game->AddTextureNoLoad(Picture("a.png")->getPath());
    popUp->removeFromParent();
    Step();
    EXPECT_EQ(Frame("a1.png"), nullptr);
    EXPECT_NE(Picture("a.png"), nullptr);
    game->removeFromParent();
    Step();
    EXPECT_EQ(Picture("a.png"), nullptr);
}

TEST_F(Resources, SheetsWithEqualNamesDoNotDisturbEachOther) {
    ShipSheet("a", {"same.png", "a1.png"});
    ShipSheet("b", {"same.png", "b1.png"});
    for (const char* first : {"a.plist", "b.plist"}) {
        SCOPED_TRACE(first);
        Show("a.plist");
        Show("b.plist");
        PZResourceManage::sharedResourceManage()->RemovePlist(first);
        Step();
        EXPECT_NE(Frame("same.png"), nullptr);
        scene->removeAllChildren();
        Step();
        EXPECT_EQ(Frame("same.png"), nullptr);
    }
}

TEST_F(Resources, OnlyWhoHasGotASheetGivesItBack) {
    PZGameLayer* early = Show("late.plist");  // not downloaded yet
    ShipSheet("late", {"late1.png"});
    FileUtils::getInstance()->purgeCachedEntries();
    Show("late.plist");
    early->RemovePlist("late.plist");
    early->removeFromParent();
    Step();
    EXPECT_NE(Frame("late1.png"), nullptr);
}

TEST_F(Resources, PicturesGoWithTheScreenThatUsesThem) {
    ShipPicture("p.png");
    PZGameLayer* screen = Show();
    EXPECT_EQ(PZImageSprite::spriteWithFile("missing.png", screen), nullptr);
    Node* sprite = PZImageSprite::spriteWithFile("p.png", screen);
    ASSERT_NE(sprite, nullptr);
    screen->addChild(sprite);
    Step();
    ASSERT_NE(Picture("p.png"), nullptr);
    screen->removeFromParent();
    Step(2);
    EXPECT_EQ(Picture("p.png"), nullptr);
}

TEST_F(Resources, ScrambledPicturesAreRead) {
    const std::string path = shipped.Path() + "p.png";
    const auto head = [](const std::string& magic, char version) {
        return magic + std::string{version, 7, 0, 0, 1, 2, 3, 4};  // 2000 is 0x07d0
    };
    const char right = static_cast<char>(0xd0);
    const std::string plain(250, 'a');
    std::string scrambled = plain;
    for (size_t at = 0; at < scrambled.size(); at += 100) scrambled[at] ^= 90;

    const struct {
        std::string file, picture;
        bool isScrambled;
    } cases[] = {
        {head("rwvu", right) + scrambled, plain, true},
        {head("vorn", right) + scrambled, plain, true},
        {head("vorn", right) + char('a' ^ 90), "a", true},
        {head("vorn", right), head("vorn", right), false},  // no picture behind it
        {head("vorn", right + 1) + scrambled, head("vorn", right + 1) + scrambled, false},  // another version
        {plain, plain, false},
        {"", "", false},
    };
    for (const auto& [file, picture, isScrambled] : cases) {
        ASSERT_TRUE(ReplaceFile(path, file));
        for (const std::string& name : {path, std::string("p.png")}) {
            EXPECT_EQ(PZEncImageLoader::GetImageData(name), picture);
            EXPECT_EQ(PZEncImageLoader::IsEncImage(name), isScrambled);
        }
    }
    EXPECT_EQ(PZEncImageLoader::GetImageData("missing.png"), std::nullopt);
}

}  // namespace
