/*
 * Runs the moves of the multiplier over the main screen: a cat's badge on a curve, the number in
 * the middle, and a trail of sparks. Each node starts its whole course in its constructor, so
 * creating one is enough to set it off. When a move ends, its callback tells the screen, which
 * takes the next step. The number that stays in the middle reports nothing.
 */
#include "slots/themes/luckyneko/LuckyNeko_Flights.h"

#include "framework/FormatText.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"
#include "slots/themes/luckyneko/LuckyNeko_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kX2Skeleton = "eff_spine_luckyneko_x2";
// Shared by the cat's flight and the trail of sparks, so both travel equally long.
constexpr float kX2Flight = 0.6f;

Vec2 WindowMiddle() {
    const Size window = Director::getInstance()->getWinSize();
    return {window.width / 2, window.height / 2};
}

// Centred across the window, but 116 up from its bottom edge whatever the window's height.
Vec2 MarqueePlace() { return {WindowMiddle().x, 116}; }

}  // namespace

// The screen is their parent, so it outlives what they run.

LuckNeko_EffectX2::LuckNeko_EffectX2(LuckyNeko_MainUILayer* screen, const Vec2& start, const Vec2& end,
                                     CatFlight kind) {
    Slot_BaseSound::PlayEffectSound("neko_symbol_neko");
    Node* holder = Node::create();
    holder->setName("flying cat");
    AddSkeleton(holder, kX2Skeleton, {"shouji"});
    // The curve's second control point is pushed outwards from the start. In a window of 1280 by
    // 720, a start at (300, 500) gives (-120, 50), so that point is (180, 550). A start exactly on
    // the middle counts as left and upper.
    const Vec2 bulge(start.x <= WindowMiddle().x ? -120 : 120, start.y >= WindowMiddle().y ? 50 : -50);
    // The screen is told first. Removal comes last, because it may free this node and the captures
    // with it.
    const auto arrive = [this, screen, kind] {
        screen->CallBackZCMFlyEnd(kind);
        removeFromParent();
    };
    FlyWithTrail(this, {.from = start,
                        .to = end,
                        .delay = 0.8f,
                        .seconds = kX2Flight,
                        .curve = TrailFlight::Curve{start, start + bulge},
                        .cargo = holder,
                        .onArrival = arrive});
}

LuckNeko_MiddolX2::LuckNeko_MiddolX2(LuckyNeko_MainUILayer* screen, int multiple, bool drops) {
    constexpr float kDrop = 0.2f;
    setPosition(WindowMiddle());
    Label* label = Label::createWithBMFont("luckyneko_game_bs_font.fnt", FormatText("*%d", multiple));
    label->setName("middle multiple");
    // The number sits in a slot of the lower skeleton and so follows its motion. The second
    // skeleton is added afterwards and is drawn over it.
    AttachToSlot(AddSkeleton(this, kX2Skeleton, {"B_fanbei_d"}), "B_fanbei", label);
    AddSkeleton(this, kX2Skeleton, {"B_fanbei_u"});
    // Without a drop nothing is scheduled: the screen hears nothing, and the node stays until
    // someone else removes it.
    if (!drops) return;
    // Shrinking and moving run side by side, so the bottom bet changes 0.33 + 0.2 = 0.53 seconds
    // after the start. The node doesn't remove itself here.
    runAction(Sequence::create(
        DelayTime::create(0.33f),
        Spawn::create(ScaleTo::create(kDrop, 0.5f), MoveTo::create(kDrop, MarqueePlace())),
        CallFunc::create([screen, multiple] { screen->CallBackChangeBottomBet(multiple); })));
}

LuckNeko_EffectTuoWei::LuckNeko_EffectTuoWei(LuckyNeko_MainUILayer* screen, bool toBottom, int multiple) {
    // A particle system with a duration of -1 goes on emitting, so the sparks last as long as
    // their node.
    constexpr float kUntilRemoved = -1;
    const auto arrive = [this, screen, toBottom, multiple] {
        // On the way down the icon is deleted before the bet changes. The other way `multiple`
        // isn't used, and the screen hears the same callback as for cats, with a kind of its own.
        if (toBottom) {
            screen->CallBackDeleteIcon();
            screen->CallBackChangeBottomBet(multiple);
        } else {
            screen->CallBackZCMFlyEnd(CatFlight::kTrailToMiddle);
        }
        removeFromParent();
    };
    FlyWithTrail(
        this,
        {.from = WindowMiddle() + LuckyNeko::BetChengKuangPos,
         .to = toBottom ? MarqueePlace() : WindowMiddle(),
         .seconds = kX2Flight,
         .sparks = {.files = {"eff_spine_luckyneko_x2twlizi.plist", "eff_spine_luckyneko_x2twlizi_u.plist"},
                    .seconds = kUntilRemoved},
         .onArrival = arrive});
}

}  // namespace SLOTCOMMON_NS
