/*
 * Ships a scene with an image, a button and a sprite, swaps the picture of each and checks that
 * the node takes the new size.
 */
#include "common/pieces/Pieces.h"
#include "tests/kit/GameTest.h"

namespace {

using ScenesTest = GameTest;

TEST_F(ScenesTest, PicturesChangeWhateverKindOfNodeTheArtHas) {
    Ship(R"(
sheet parts.plist
  old.png 10x10
  new.png 30x20
  caption.png 5x5
scene parts.csb 0x0
  Image image picture old.png
  Button button picture old.png
  Sprite sprite picture old.png
)");
    SpriteFrameCache::getInstance()->addSpriteFramesWithFile("parts.plist");
    Node* parts = PutAt(scene, SceneFile::createNode("parts.csb"));
    for (const char* name : {"Image", "Button", "Sprite"}) {
        SetPicture(parts, name, "new.png");
        // The size goes from 10x10 to 30x20 only if the node follows its picture.
        EXPECT_EQ(parts->find(name)->getContentSize(), Size(30, 20)) << name;
    }
    AddCaptionFrame(parts->find<ui::Widget>("Image"), "caption.png");
    EXPECT_EQ(parts->find("Image")->getChildrenCount(), 1u);
}

}  // namespace
