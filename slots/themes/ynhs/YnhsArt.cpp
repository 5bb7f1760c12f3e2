/*
 * Makes small pieces of art that the bars, effects and frame share: skeletons on the atlas of the
 * free games, words for coins, sparks and a short shake. The functions keep no state; what they
 * add belongs to the parent node they are given.
 */
#include "slots/themes/ynhs/YnhsArt.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS::Ynhs {

ExSkeletonAnimation* AddFreeGamesSkeleton(Node* parent, const std::string& name, const Motion& motion,
                                          const Vec2& place, int z) {
    ExSkeletonAnimation* skeleton = CreateSkeleton(name, {}, kFreeGamesAtlas);
    skeleton->setPosition(place);
    parent->addChild(skeleton, z);
    PlayMotion(skeleton, motion);
    return skeleton;
}

// The sign chooses the kind: 25 gives the text "25*", while -2 gives the picture
// ynhs_main_symbol_z2.png. Callers must be ready for null at 0.
Node* CreateBonusWord(int worth) {
    if (worth == 0) return nullptr;
    if (worth < 0) return CreateSlotPicture(FormatText("ynhs_main_symbol_z%d.png", -worth));
    return Label::createWithBMFont("ynhs_symbol_num.fnt", FormatText("%d*", worth));
}

void AddSparks(Node* parent, const std::string& file, const Vec2& place, int z) {
    ParticleSystem* sparks = ParticleSystem::create(file);
    sparks->setBlendFunc(BlendFunc::ADDITIVE);
    sparks->setPosition(place);
    parent->addChild(sparks, z);
}

void Shake(Node* node) {
    // The steps cancel out, -3+5-2-1+1 across and -3+5-4+2.5-0.5 upwards, within 0.233 seconds.
    node->runAction(Sequence::create(MoveBy::create(0.067f, Vec2(-3, -3)), MoveBy::create(0.033f, Vec2(5, 5)),
                                     MoveBy::create(0.067f, Vec2(-2, -4)),
                                     MoveBy::create(0.033f, Vec2(-1, 2.5f)),
                                     MoveBy::create(0.033f, Vec2(1, -0.5f))));
}

}  // namespace SLOTCOMMON_NS::Ynhs
