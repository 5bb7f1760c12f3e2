/*
 * Takes pictures of the scene through the share utility and checks the files it leaves. Take
 * starts one request; its callback loads the file again and notes name and size, so the tests wait
 * for taken to grow. The scene is white and the decorating call paints red, so the green of the
 * first pixel tells whether the picture was decorated.
 */
#include <gmock/gmock.h>

#include "common/pictures/VK_QvLayerShareUtil.h"
#include "framework/Files.h"
#include "tests/common/pictures/PictureTest.h"

using testing::ElementsAre;

namespace {

class Share : public PictureTest {
protected:
    // Remembers the file and the size of the picture in it, "" for none.
    void Take(const std::string& file, bool wholeScreen = true, const Vec2& offset = {}) {
        VK_QvLayerShareUtil::getInstance()->InitShareLayer(
            scene, {400, 300}, offset, file, [](Sprite* picture) { picture->setColor(Color3B(255, 0, 0)); },
            [this](bool saved, const std::string& path) {
                const std::optional<Image> image = Image::load(path);
                EXPECT_EQ(saved, image.has_value());
                const std::string size =
                    image ? std::to_string(image->width) + "x" + std::to_string(image->height) : "";
                taken.push_back(path.substr(writable.Path().size()) + " " + size);
                if (image) green = image->pixels[1];
                if (!next.empty()) Take(std::exchange(next, ""));
            },
            wholeScreen);
    }
    std::vector<std::string> taken;
    std::string next;
    int green = -1;
};

}  // namespace

TEST_F(Share, TakesOnePictureAtATime) {
    writable.Write("share/a.png", "old");
    next = "c.png";
    Take("share/a.png");
    EXPECT_FALSE(ReadWholeFile(writable.Path() + "share/a.png"))
        << "nobody may take the old one for the new one";
    // The first picture is still pending, so this one is dropped without a callback.
    Take("b.png");
    ASSERT_TRUE(RunUntil([&] { return taken.size() == 2; }));
    EXPECT_THAT(taken, ElementsAre("share/a.png 1280x720", "c.png 1280x720"));
    EXPECT_EQ(green, 255);
}

TEST_F(Share, TakesAPartOfANodeAndTellsFailures) {
    // 400x300 less the offset of 100 and 50 leaves 300x250.
    Take("part.png", false, {100, 50});
    ASSERT_TRUE(RunUntil([&] { return taken.size() == 1; }));
    EXPECT_EQ(green, 0) << "it's decorated";
    Renderer::destroy();
    Take("none.png");
    ASSERT_TRUE(RunUntil([&] { return taken.size() == 2; }));
    EXPECT_THAT(taken, ElementsAre("part.png 300x250", "none.png "));
}

TEST_F(Share, GivesUpASilentPictureAndReportsItOnce) {
    auto* util = VK_QvLayerShareUtil::getInstance();
    Take("silent.png");
    // No frame is run here, so the picture stays out: 599 calls go on waiting, and the 600th gives
    // up and reports an empty result.
    for (int call = 1; call < 600; ++call) ASSERT_TRUE(util->ShareUpdate()) << call;
    EXPECT_FALSE(util->ShareUpdate());
    Take("removed.png");
    // Drops the request without a report and makes room for the next.
    util->RemoveShareLayer();
    Take("next.png");
    ASSERT_TRUE(RunUntil([&] { return taken.size() == 2; }));
    EXPECT_THAT(taken, ElementsAre("silent.png ", "next.png 1280x720"));
    EXPECT_FALSE(util->ShareUpdate());
}
