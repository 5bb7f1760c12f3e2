/*
 * Checks that nodes hung on a bone of a 3D figure follow its movement and scale, and are let go
 * when the figure leaves the stage.
 */
#include "slots/effects/model/Slot_ExSprite3D.h"
#include "tests/kit/GameTest.h"

namespace {

using BoneAttachment = GameTest;

TEST_F(BoneAttachment, FollowsItsBoneWhileTheFigureIsOnStage) {
    EXPECT_FALSE(Slot_ExSprite3D::create("figure.c3b"));
    shipped.Write("god.c3b", R"({
      "bones": [{"name": "hip", "at": [50, 0, 0]}, {"name": "chest", "parent": "hip", "at": [100, 100, 0]}],
      "meshes": [{"vertices": [[0, 0, 0, 0, 0], [20, 0, 0, 0, 0], [0, 30, 0, 0, 0]], "triangles": [0, 1, 2]}],
      "animation": {"chest": {"at": [[0, 100, 100, 0], [30, 100, 200, 0]]}}})");
    Slot_ExSprite3D* god = Slot_ExSprite3D::create("god.c3b");
    god->setPosition(300, 300);
    god->setScale(2.1f);
    scene->addChild(god);
    const RefPtr<Node> bag(Node::create()), halo(Node::create()), stray(Node::create());
    // The last number works as a percentage of the bone's distance, and 0 leaves it whole: the
    // halo is (200, 100) from the figure, the bag 0.75 of that plus (0, -40), which is (150, 35).
    god->addSlotExAttachment("chest", bag, scene, {0, -40}, 75);
    god->addSlotExAttachment("chest", halo, scene, {}, 0);
    god->addSlotExAttachment("tail", stray, scene, {}, 75);
    EXPECT_EQ(god->getSlotExAttachment("chest"), bag.get());
    EXPECT_FALSE(stray->getParent());

    Step(3);
    EXPECT_EQ(bag->convertToWorldSpace(Vec2()), Vec2(450, 335));
    EXPECT_EQ(halo->convertToWorldSpace(Vec2()), Vec2(500, 400));

    god->runAction(AnimateModel::create(ModelClip::create("god.c3b")));
    god->ResetSlotExAttachmentPos("chest", {10, 0});
    god->setSpr3DScale(4.2f);
    StepSeconds(1.2f);
    // The clip raises the bone by 100, so the bag is at 0.75 * (200, 200) plus the new offset (10,
    // 0). Scale 4.2 / 2.1 doubles its size but not its distance.
    EXPECT_EQ(bag->convertToWorldSpace(Vec2()), Vec2(460, 450));
    EXPECT_FLOAT_EQ(bag->getScale(), 2);

    // Keeps the figure alive after its removal, so that it can still be asked.
    const RefPtr<Node> kept(god);
    god->removeFromParent();
    EXPECT_FALSE(god->getSlotExAttachment("chest"));
}

}  // namespace
