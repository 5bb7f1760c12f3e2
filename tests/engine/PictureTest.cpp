/*
 * Writes small four-coloured pictures and property lists to disk, loads them through the image
 * decoder and the caches, and checks what sprites, animations and particle systems make of them.
 * The texture and frame caches are shared by the whole process, so the fixture empties them before
 * each test; otherwise a picture of an earlier test could answer for a new file of the same name.
 * A test writes its files first, since the caches look for them by name when asked. Where time
 * matters, the test moves it on by hand and reads the result between steps.
 */
#include "engine/engine.h"
#include "framework/Files.h"
#include "tests/engine/Patterns.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

class Picture : public GameTest {
protected:
    void SetUp() override {
        // Frames hold on to textures, so they go first. Draining the pool last lets go of what
        // still waits there for release, which matters to a test that counts references.
        SpriteFrameCache::getInstance()->removeSpriteFrames();
        TextureCache::getInstance()->removeAllTextures();
        AutoreleasePool::drain();
    }
    // Writes the picture where a bare name is looked up, and returns the full path for tests that
    // compare both ways of naming it.
    std::string File(const std::string& name, int width = 40, int height = 20) {
        const std::string path = shipped.Path() + name;
        EXPECT_TRUE(FourColors(width, height).save(path));
        return path;
    }
    // One frame of 30 x 10, turned in the sheet, out of an original of 40 x 20 whose left and lower edges are
    // empty.
    void Sheet(const std::string& name, const std::string& frame) {
        // The list below names no picture of its own, so the sheet is found by the shared base
        // name: ui.plist goes with ui.png.
        File(name + ".png");
        shipped.Write(name + ".plist", R"(<plist version="1.0"><dict>
            <key>frames</key><dict><key>)" +
                                           frame + R"(</key><dict>
                <key>frame</key><string>{{2,4},{30,10}}</string><key>rotated</key><true/>
                <key>offset</key><string>{5,5}</string><key>sourceSize</key><string>{40,20}</string>
            </dict></dict>
            <key>metadata</key><dict><key>format</key><integer>2</integer></dict></dict></plist>)");
    }
};

}  // namespace

TEST_F(Picture, ReturnsFromItsFileWithItsAlpha) {
    Image image = FourColors(3, 5);
    // No colour is above the alpha of 40, as must be so in a multiplied pixel. The values have to
    // come back exactly.
    const uint8_t faint[] = {20, 10, 0, 40};  // multiplied by alpha, as all are
    std::copy_n(faint, 4, image.pixels.begin());
    ASSERT_TRUE(image.save(writable.Path() + "a.png"));
    const auto png = Image::load(writable.Path() + "a.png");
    ASSERT_TRUE(png);
    EXPECT_EQ(png->pixels, image.pixels);
    EXPECT_TRUE(png->hasAlpha);

    // JPEG loses detail and has no alpha, so the colours are only compared roughly. With 32 x 32
    // the red quarter is 16 x 16, which keeps the first pixel clear of blocks that mix in a
    // neighbouring colour.
    ASSERT_TRUE(FourColors(32, 32).save(writable.Path() + "a.jpg"));
    const auto jpeg = Image::load(writable.Path() + "a.jpg");
    ASSERT_TRUE(jpeg);
    EXPECT_FALSE(jpeg->hasAlpha);
    EXPECT_GT(jpeg->pixels[0], 240);
    EXPECT_LT(jpeg->pixels[1], 15);
}

TEST_F(Picture, DamagedFilesGiveNothing) {
    for (const char* name : {"a.png", "a.jpg"}) {
        ASSERT_TRUE(FourColors(64, 64).save(writable.Path() + name));
        const std::string file = *ReadWholeFile(writable.Path() + name);
        // Shows that the whole file is good, so that the failures below come from the cut alone.
        ASSERT_TRUE(Image::decode(file));
        // Even at nine tenths, where many rows could be read already, no partial picture may come
        // out.
        for (const double part : {0.0, 0.1, 0.5, 0.9}) {
            EXPECT_FALSE(Image::decode(file.substr(0, static_cast<size_t>(part * file.size()))))
                << name << part;
        }
    }
    // A header that promises 2 billion pixels.
    std::string huge = *ReadWholeFile(writable.Path() + "a.png");
    // In a PNG, width and height are two big-endian numbers from byte 16 on. Both become 0xb000 =
    // 45056, whose square is about 2.03 billion; at four bytes a pixel that would be some 8 GB.
    // The length 8 is needed because the text contains zeros.
    huge.replace(16, 8, std::string("\0\0\xb0\0\0\0\xb0\0", 8));
    EXPECT_FALSE(Image::decode(huge));
    EXPECT_FALSE(Image::decode("GIF89a"));
}

TEST_F(Picture, CacheHoldsOneReferenceAndFindsByNameAndPath) {
    const std::string path = File("a.png");
    auto* cache = TextureCache::getInstance();
    Texture2D* texture = cache->addImage("a.png");
    ASSERT_TRUE(texture);
    EXPECT_EQ(texture->getContentSize(), Size(40, 20));
    // The one reference is the cache's own; removeUnusedTextures goes by this, so a forgotten
    // extra one would keep the texture for good.
    EXPECT_EQ(texture->getReferenceCount(), 1u);
    EXPECT_EQ(cache->getTextureForKey(path), texture);
    EXPECT_EQ(cache->addImage(path), texture);

    // The sprite's reference is what saves the texture from the first clearing.
    const RefPtr<Sprite> user = Sprite::create("a.png");
    cache->removeUnusedTextures();
    EXPECT_EQ(cache->getTextureForKey("a.png"), texture);
    user->setTexture(nullptr);
    cache->removeUnusedTextures();
    // The texture itself may be gone by now, so only the look-up is tested and the old pointer is
    // left alone.
    EXPECT_EQ(cache->getTextureForKey("a.png"), nullptr);
}

TEST_F(Picture, LoadsInTheBackgroundAndAlwaysAnswers) {
    File("a.png");
    auto* cache = TextureCache::getInstance();
    std::vector<Texture2D*> answers;
    const auto answer = [&](Texture2D* texture) { answers.push_back(texture); };
    cache->addImageAsync("a.png", answer);
    // A second request while the first is still under way gets an answer of its own, with the same
    // texture.
    cache->addImageAsync("a.png", answer);
    cache->addImageAsync("missing.png", answer);
    // This file exists, so its silence can only come from the unbinding.
    File("unbound.png");
    cache->addImageAsync("unbound.png", answer);
    cache->unbindImageAsync("unbound.png");
    // No answer comes from within the request itself; callers can finish their own work first.
    EXPECT_TRUE(answers.empty());
    ASSERT_TRUE(RunUntil([&] { return answers.size() == 3; }));
    // A few more frames give an unwanted fourth answer the time to show up.
    Step(3);
    Texture2D* texture = cache->getTextureForKey("a.png");
    ASSERT_TRUE(texture);
    EXPECT_EQ(answers, (std::vector<Texture2D*>{texture, texture, nullptr}));
}

TEST_F(Picture, SheetGivesTrimmedFramesTheirOriginalSize) {
    Sheet("ui", "btn.png");
    auto* frames = SpriteFrameCache::getInstance();
    ASSERT_TRUE(frames->addSpriteFramesWithFile("ui.plist"));
    auto* sprite = Sprite::createWithSpriteFrameName("btn.png");
    EXPECT_EQ(sprite->getContentSize(), Size(40, 20));
    // The trimmed 30 x 10 is centred in 40 x 20, which leaves 5 on each side across and up, and
    // then moved by the offset (5, 5). So it starts at (10, 10) and ends at (40, 20). Corner 0 is
    // the lower left, 3 the upper right. Turned, it takes 10 columns of the sheet from x = 2,
    // hence the 12 below.
    const Quad& quad = sprite->getQuads().front();
    EXPECT_EQ(quad.corners[0].position, Vec3(10, 10, 0));
    EXPECT_EQ(quad.corners[3].position, Vec3(40, 20, 0));
    // The upper left corner lies at the upper right of the place in the sheet.
    EXPECT_EQ(quad.corners[2].texture, Vec2(12 / 40.0f, 4 / 20.0f));

    shipped.Write("lonely.plist", "<plist><dict><key>frames</key><dict/></dict></plist>");
    EXPECT_FALSE(frames->addSpriteFramesWithFile("lonely.plist"));  // its picture is missing
    shipped.Write("broken.plist", "<plist><dict><key>fra");
    EXPECT_FALSE(frames->addSpriteFramesWithFile("broken.plist"));
}

TEST_F(Picture, FrameOfTwoSheetsSurvivesTheFirst) {
    Sheet("a", "same.png");
    Sheet("b", "same.png");
    auto* frames = SpriteFrameCache::getInstance();
    ASSERT_TRUE(frames->addSpriteFramesWithFile("a.plist") && frames->addSpriteFramesWithFile("b.plist"));
    // The sheet added first answers for the shared name. The second must still be remembered, or
    // nothing would be left once the first is removed.
    SpriteFrame* first = frames->findSpriteFrame("same.png");
    EXPECT_EQ(first->getTexture(), TextureCache::getInstance()->getTextureForKey("a.png"));
    frames->removeSpriteFramesFromFile("a.plist");
    ASSERT_TRUE(frames->findSpriteFrame("same.png"));
    EXPECT_EQ(frames->findSpriteFrame("same.png")->getTexture(),
              TextureCache::getInstance()->getTextureForKey("b.png"));
    frames->removeSpriteFramesFromFile("b.plist");
    EXPECT_FALSE(frames->findSpriteFrame("same.png"));
}

TEST_F(Picture, MissingOneGivesAnEmptySpriteThatCanGetAnother) {
    // A missing picture gives a sprite of no size and a line in the log, not null, so callers can
    // go on with it.
    auto* sprite = Sprite::create("nowhere.png");
    EXPECT_EQ(sprite->getContentSize(), Size());
    EXPECT_TRUE(HasLogged("nowhere.png"));
    File("a.png");
    sprite->setTexture("a.png");
    EXPECT_EQ(sprite->getContentSize(), Size(40, 20));
    // A failed change leaves the size as it was.
    sprite->setTexture("missing.png");
    EXPECT_EQ(sprite->getContentSize(), Size(40, 20));
}

TEST_F(Picture, NineSliceKeepsItsEdges) {
    auto* texture = Texture2D::create(FourColors(30, 30));
    auto* sprite = Scale9Sprite::createWithSpriteFrame(
        SpriteFrame::createWithTexture(texture, {0, 0, 30, 30}), {10, 5, 10, 20});
    // Gives the right edge of each quad in the top row, found by its upper left corner at the full
    // height of 60.
    const auto columns = [&](float width) {
        sprite->setContentSize({width, 60});
        std::vector<float> result;
        for (const Quad& quad : sprite->getQuads()) {
            if (quad.corners[2].position.y == 60) result.push_back(quad.corners[1].position.x);
        }
        return result;
    };
    // The insets are the middle part: 10 wide from x = 10 in a picture of 30, so both outer
    // columns keep 10 and the middle stretches from 10 to 90.
    EXPECT_EQ(columns(100), (std::vector<float>{10, 90, 100}));
    EXPECT_EQ(columns(10), (std::vector<float>{5, 5, 10}));  // too narrow: the edges share what there is
    // Insets beyond the picture are cut to it. The middle is then everything, and edge columns
    // without any picture make no quads.
    sprite->setCapInsets({-5, 0, 1000, 1000});
    EXPECT_EQ(columns(100), (std::vector<float>{100}));
}

TEST_F(Picture, AnimationShowsItsFramesInTimeAndRestoresTheOldOne) {
    auto* texture = Texture2D::create(FourColors(40, 10));
    std::vector<RefPtr<SpriteFrame>> frames;
    for (int i = 0; i < 3; ++i)
        frames.emplace_back(SpriteFrame::createWithTexture(texture, {i * 10.0f, 0, 10, 10}));
    // Starts at x = 30, which no frame of the animation uses, so the restored frame can be told
    // from the last one played.
    auto* sprite = Sprite::createWithTexture(texture, {30, 0, 10, 10});
    scene->addChild(sprite);
    auto* animation = Animation::createWithSpriteFrames(frames, 0.1f, 2);
    animation->setRestoreOriginalFrame(true);
    sprite->runAction(Animate::create(animation));
    std::vector<float> shown;
    // Three frames of 0.1 s, played twice, take 0.6 s. After the first step the second frame is
    // due already, so 10 comes first; the sixth step ends the run and brings back 30.
    for (int i = 0; i < 7; ++i) {
        StepSeconds(0.1f);
        shown.push_back(sprite->getTextureRect().getMinX());
    }
    EXPECT_EQ(shown, (std::vector<float>{10, 20, 0, 10, 20, 30, 30}));
}

TEST_F(Picture, ParticlesEndWithTheirFile) {
    File("p.png");
    shipped.Write("p.plist", R"(<plist><dict><key>maxParticles</key><integer>10</integer>
        <key>particleLifespan</key><real>0.5</real><key>duration</key><real>1</real>
        <key>textureFileName</key><string>p.png</string></dict></plist>)");
    auto* system = ParticleSystem::create("p.plist");
    system->setAutoRemoveOnFinish(true);
    scene->addChild(system);
    StepSeconds(0.9f);
    EXPECT_GT(system->getParticleCount(), 5u);
    // Without a fresh start the next 0.9 s would lead to 1.8 s, past the 1 s of emission and 0.5 s
    // of life, and the system would have left the scene.
    EXPECT_TRUE(system->initWithFile("p.plist"));  // begins again
    EXPECT_EQ(system->getParticleCount(), 0u);
    StepSeconds(0.9f);
    EXPECT_EQ(system->getParent(), scene);
    // Now 1.6 s have passed since the restart, so the last particle is dead and the system removes
    // itself. From here on only the scene is asked.
    StepSeconds(0.7f);
    EXPECT_EQ(scene->getChildrenCount(), 0u);
    EXPECT_EQ(ParticleSystem::create("missing.plist")->getParticleCount(), 0u);
}
