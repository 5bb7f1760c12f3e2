/*
 * Compares pixels of sprites cut by a mask, and of a veil with holes, drawn over white. Colours
 * come as three hex digits, so f00 is plain red and fff the bare background. Show puts a node into
 * the scene, and ColorAt runs a frame before it reads.
 */
#include "common/pictures/SpriteClip.h"
#include "common/pictures/SpriteInverseOp.h"
#include "tests/common/pictures/PictureTest.h"

namespace {

class Stencil : public PictureTest {
protected:
    template <class T>
    T* Show(T* node, const Vec2& position = {200, 200}) {
        node->setPosition(position);
        scene->addChild(node);
        return node;
    }
};

}  // namespace

TEST_F(Stencil, CutsPicturesWithAndWithoutAlphaAlike) {
    // Left half opaque, right half clear. The picture spans 180 to 220, so x 190 looks at its left
    // half and x 210 at its right.
    Ship("mask.png", Color4B::BLACK, 20, 0);
    Ship("half.png", Color4B::BLACK, 20, 136);
    for (const std::string picture : {"red.png", "red.jpg"}) {
        Ship(picture, Color4B::RED);
        auto* sprite = Show(SpriteClip::create(picture, "mask.png"));
        EXPECT_EQ(ColorAt({190, 200}) + ColorAt({210, 200}), "f00fff") << picture;
        sprite->setStencil("half.png");
        // 136 of 255 is 0.53: red over white keeps 119 of green and blue, which is 77 in hex.
        EXPECT_EQ(ColorAt({190, 200}) + ColorAt({210, 200}), "f00f77") << picture;
        sprite->setOpacity(136);
        EXPECT_EQ(ColorAt({190, 200}), "f77") << picture;
        sprite->removeFromParent();
    }
    EXPECT_FALSE(SpriteClip::create("missing.png", "mask.png"));
    Show(SpriteClip::create("red.png", "missing.png"));
    EXPECT_EQ(ColorAt({210, 200}), "f00");
}

TEST_F(Stencil, ProgramsAreSharedAndComeBackWithTheApplication) {
    Ship("mask.png", Color4B::BLACK, 20, 0);
    Ship("red.png", Color4B::RED);
    const auto program = [] { return ProgramCache::getInstance()->getProgram("mask.png_1"); };
    const auto post = [](const char* event) {
        Director::getInstance()->getEventDispatcher()->dispatchCustomEvent(event);
    };
    auto* first = Show(SpriteClip::create("red.png", "mask.png"));
    auto* second = Show(SpriteClip::create("red.png", "mask.png"), {300, 200});
    ASSERT_TRUE(program());
    EXPECT_EQ(first->getProgramState()->getProgram(), program());
    EXPECT_EQ(second->getProgramState()->getProgram(), program());
    // Going to the background drops the cached program; coming back makes it anew, and sprites
    // created before must still draw.
    post(kEventComeToBackground);
    EXPECT_FALSE(program());
    post(kEventComeToForeground);
    EXPECT_TRUE(program());
    EXPECT_EQ(ColorAt({190, 200}) + ColorAt({310, 200}), "f00fff");
    ShaderSprite::ReleaseAllSaveProgram();
    EXPECT_FALSE(program());
}

TEST_F(Stencil, VeilHasHolesWhereTheNodesAre) {
    // With the veil at 100, 100 this covers x 160 to 200 and y 110 to 150. The half hole stays at
    // the veil's corner and leaves 0.47 of its 0.53: 255 - 255 * 0.25 is 191, whose first hex
    // digit is b.
    const RefPtr<Node> hole = LayerColor::create(Color4B::BLUE, 40, 40);
    hole->setPosition(60, 10);
    const RefPtr<Node> halfHole = LayerColor::create({0, 0, 255, 136}, 40, 40);
    const auto create = [&] {
        auto* veil = SpriteInverseOp::createWithStencilNodes({200, 100}, {255, 0, 0, 136},
                                                             {hole.get(), halfHole.get()});
        veil->setAnchorPoint({0, 0});
        return veil;
    };
    const auto colors = [&] {
        return ColorAt({180, 130}) + ColorAt({180, 170});
    };  // in the hole and above it
    auto* veil = Show(create(), {100, 100});
    EXPECT_EQ(colors(), "ffff77");
    EXPECT_EQ(ColorAt({310, 130}), "fff");
    EXPECT_EQ(ColorAt({120, 120}), "fbb") << "its own colour doesn't show";
    veil->SetOpType(5);  // too late
    veil->setOpacity(0);
    EXPECT_EQ(colors(), "ffffff");
    veil->removeFromParent();

    veil = create();
    // Set before the veil is shown, this type keeps it visible at opacity 0.
    veil->SetOpType(5);
    Show(veil, {100, 100})->setOpacity(0);
    EXPECT_EQ(colors(), "ffff77");
}
