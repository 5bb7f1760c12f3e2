/*
 * Builds the screen on which the player picks coins: a background that fades in, a board skeleton
 * whose slots carry the coins, and the jackpot plates above. CreateParts must make the board
 * before it calls showBonus, because the coins look for their slots in it. showBonus ends by
 * starting the picking. AddJackpots stores the plates by level, and upJpValue later finds them
 * there to show a raised jackpot.
 */
#include "slots/themes/jnnf/Jnnf_BonusLayer.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/jnnf/Jnnf_FrameUILayer.h"
#include "slots/themes/jnnf/Jnnf_JackpotPlate.h"

namespace SLOTCOMMON_NS {

// Animations of the pots' skeleton.
enum { kFlyingCoinAni = 11, kPickOpensAni = 21, kPickShinesAni = 23 };

// The pause is part of the repeated sequence, so coins with a higher index also have a longer
// cycle: coin 0 takes 4 seconds, coin 3 takes 4.6. They drift out of step instead of moving as one
// block. The two moves cancel out, so a coin doesn't wander.
void Jnnf_BonusIcon::runAniFloat(int index) {
    const auto sway = [](float by) { return EaseInOut::create(MoveBy::create(2, Vec2(0, by)), 2); };
    m_pAni->runAction(
        RepeatForever::create(Sequence::create(DelayTime::create(0.2f * index), sway(10), sway(-10))));
}

std::string Jnnf_BonusIcon::FirstLoop() const {
    return m_iValue == kMajorJackpot ? "jinbi_idle_jp8" : ThreePotsCoin::FirstLoop();
}

Jnnf_BonusLayer::Jnnf_BonusLayer(Slot_BaseMainUILayer* screen)
    : ThreePotsPick(screen, {"jnnf", Jnnf::kPotSkeleton, kFlyingCoinAni, {-260, 182}, {170, -215}}) {}

void Jnnf_BonusLayer::CreateParts() {
    m_pBackground = AddSlotPicture(this, "jnnf_jp_bg.jpg");
    m_pBackground->setName("bg");
    // It starts transparent, waits 0.9 seconds and is fully there after 1.3, while the pots'
    // opening animation plays in front.
    m_pBackground->setOpacity(0);
    m_pBackground->runAction(Sequence::create(DelayTime::create(0.9f), FadeIn::create(0.4f)));
    AddSkeleton(this, Jnnf::kPotSkeleton, {kPickOpensAni}, Vec2(0, Jnnf::BoardLift() - 3), 99)
        ->setSkin("red");
    m_pBoard = AddSkeleton(this, Jnnf::kPotSkeleton, {"pen_jp_m"});
    showBonus();
    AddSkeleton(this, Jnnf::kPotSkeleton, {kPickShinesAni}, {}, 10);
    AddJackpots();
}

// Without their slots they lie in rows.
void Jnnf_BonusLayer::showBonus() {
    for (int i = 0; i < kCoins; ++i) {
        auto* coin = make<Jnnf_BonusIcon>(this, Jnnf::kPotSkeleton);
        const std::string slot = FormatText("jp_jinbi%d", i + 1);
        SkeletonAnimation::SlotState state;
        // The state is read only to learn whether the slot exists. Slot names count from 1, so
        // coin 0 looks for "jp_jinbi1".
        const bool hasSlot = m_pBoard->getSlotState(slot, state);
        if (hasSlot) AttachToSlot(m_pBoard.get(), slot, coin);
        // A coin in a slot stays at the slot's origin and follows the board's animation; one
        // without a slot gets its place from the grid.
        AddCard(coin, hasSlot ? Vec2() : PlaceOnGrid(i));
        coin->runAniFloat(i);
    }
    StartPicking(0);
}

void Jnnf_BonusLayer::AddJackpots() {
    for (int level = kGrandJackpot; level >= kMiniJackpot; --level) {
        Node* node = Node::create();
        // The node holds the place and the plate sits at its origin, so upJpValue can add its
        // burst to the node without an offset.
        node->setPosition(Jnnf_JackpotPlate::UsualPlace(level));
        addChild(node, 2);
        const auto plate = Jnnf_JackpotPlate::Add(node, level, {});
        plate.label->setScale(1.2f);
        m_plates[level - 1] = {node, plate.label, plate.title, plate.skeleton};
    }
}

// The plate keeps the colour of its own level but takes the title of the next one: a raised MINI
// reads as MINOR, and a raised GRAND uses the fifth title.
void Jnnf_BonusLayer::upJpValue(int level) {
    const Plate& plate = m_plates[level - 1];
    const std::string colour = Jnnf_JackpotPlate::ColourOf(level);
    PlayMotion(plate.skeleton.get(), {colour + "_cx_d", colour + "_loop"});
    ChangeSlotPicture(plate.title.get(), Jnnf_JackpotPlate::TitleOf(level + 1));
    AddSkeleton(plate.node.get(), Jnnf_JackpotPlate::kSkeleton, {colour + "_fankui_u"});
}

void Jnnf_BonusLayer::FadeAway() {
    PlayMotion(m_pBoard.get(), {"jp_zc"});
    // The background is gone after 0.3 + 0.3 = 0.6 seconds, within the 0.8 given to EndIn.
    m_pBackground->runAction(Sequence::create(DelayTime::create(0.3f), FadeOut::create(0.3f)));
    EndIn(0.8f);
}

}  // namespace SLOTCOMMON_NS
