/*
 * Shows a tier's prize wheel of three rings and spins it to the result that the server sends.
 * OnBtnStart starts the outermost ring and asks once; CallBackSetRes looks up the segment with
 * that prize, and AimRing tells the spin where to stop. When a ring has stopped, ZhuanPanEnd
 * either unlocks the next one and aims it by the same result, or shows the prize. m_iCurRing is
 * the ring that turns, while m_iResRing and m_iResPos keep the goal through all rounds.
 */
#include "lobby/events/digdig/JpZhuanPanLayer.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/digdig/DigDigBoard.h"
#include "lobby/events/digdig/ShowPrizeLayer.h"
#include "lobby/events/digdig/VK_DigDigMainLayer.h"

using namespace events;
using namespace digdig;

namespace {

constexpr const char *kWheelSkeleton = "vorn_jcwb_zp_EFF_activity", *kRingCover = "pZZSp";
constexpr Vec2 kWheelMiddle = {0, -40};
// WheelItem holds the rings one after another, so item 17 is place 1 of ring 2. The innermost ring
// has 4 segments and uses items 16 to 19.
constexpr int kSegmentsApart = 8;  // between the first ones of two rings
enum SegmentKind { kArrowSegment, kCoinSegment, kGrandSegment };

// From the outermost ring inwards. The last one has no unlock animation because no ring follows
// it, and its landing has no part below.
constexpr struct Ring {
    int segments;
    float radius;
    Color3B color, outline;
    const char *landingBelow, *landingAbove, *unlock;
} kRings[] = {
    {8, 234, {125, 220, 255}, {96, 68, 238}, "1zj_d", "1zj_u", "1to2"},
    {8, 176, {242, 133, 255}, {126, 20, 201}, "2zj_d", "2zj_u", "2to3"},
    {4, 97, {255, 152, 69}, {202, 24, 0}, nullptr, "3zj", nullptr},
};

// Everything is placed straight above the segment's origin, at the ring's radius; the segment's
// own rotation then carries it round to its place.
void CreateZpNode(Node* segment, const DigDigWheelItem& item, const Ring& ring) {
    const Vec2 place = {0, ring.radius};
    if (item.iKind == kArrowSegment) AddFrame(segment, "VK_jcwb_zp_icon_jt.png", place);
    if (item.iKind == kGrandSegment) AddFrame(segment, "VK_jcwb_zp_grand.png", place);
    if (item.iKind != kCoinSegment) return;
    AddFrame(segment, "VK_jcwb_zp_icon_jb.png", place + Vec2(-43, 0));
    Label* amount = AddText(segment, Amount(item.llMoney, kWhole),
                            {30, ring.color, kBold, kMiddle, ring.outline}, place + Vec2(9, 0));
    // ZhuanPanEnd finds the amount by this name to light it up.
    amount->setName("label");
    ComMethod::SetLabelScaleByMaxWidth(amount, 65);
}

// The list mustn't be empty: both bounds can be drawn, and the upper one would be -1.
int DrawOne(const std::vector<int>& segments) {
    return segments[Random::between(0, static_cast<int>(segments.size()) - 1)];
}

}  // namespace

void JpZhuanPanLayer::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 0);
    addChild(Sprite::create("VK_jcwb_zp_bg.jpg"));
    AddSkeleton(this, kWheelSkeleton, {{}, "zp_bg"});
    m_pWheel = AddGroup(this);
    m_pWheel->runAction(MoveTo::create(0.33f, kWheelMiddle));
    GrowFrom(m_pWheel, 2.5f, {{0.5f, 1}});

    AddFrame(m_pWheel, "VK_jcwb_zp_0.png");
    AddRing(0);
    // Added between the rings, so that the lamps are drawn over the outer disc and under the inner
    // ones.
    m_pLampAni = AddSkeleton(m_pWheel.get(), kWheelSkeleton, {"deng_cx", "deng_idle"});
    AddRing(1);
    AddRing(2);
    m_pBtnAni = AddSkeleton(m_pWheel.get(), kWheelSkeleton, {"btn_cx", "btn_idle"});
    m_pWheel->addChild(CreateEmptyButton({142, 142}, "pBtnStart", [this] { OnBtnStart(); }));
    FlashSkeleton(m_pWheel, kWheelSkeleton, "cx");
    AddGrandPrize();
    // Until then the start button does nothing, as OnBtnStart returns while m_bBusy is set.
    RunLater(this, 0.5f, [this] { m_bBusy = false; });
}

void JpZhuanPanLayer::AddRing(int index) {
    const Ring& ring = kRings[index];
    const std::string disc = FormatText("VK_jcwb_zp_%d.png", index + 1);
    Node* turning = m_pRing[index] = AddGroup(m_pWheel);
    turning->setName(FormatText("pRing%d", index));
    AddFrame(turning, disc);
    for (int i = 0; i < ring.segments; ++i) {
        Node* segment = AddGroup(turning);
        segment->setTag(i);
        // Steps of 45 degrees with 8 segments and of 90 with 4. The tag set above is the place by
        // which ZhuanPanEnd finds the segment.
        segment->setRotation(static_cast<float>(360 / ring.segments * i));
        CreateZpNode(segment, Model().m_TierInfo[m_iType - 1].WheelItem[kSegmentsApart * index + i], ring);
    }
    // This frame and the ring's top are children of the wheel, not of the turning group, so they
    // stand still while the ring spins.
    AddFrame(m_pWheel, FormatText("VK_jcwb_zp_select_%d.png", index + 1), {0, ring.radius});
    m_pRingTop[index] = AddGroup(m_pWheel);
    if (index == 0) return;
    // The inner rings start out darkened; ZhuanPanEnd removes the cover of a ring when it is
    // unlocked.
    Sprite* cover = AddFrame(m_pRingTop[index], disc, {}, {.scale = 0.97f, .name = kRingCover});
    cover->setColor(Color3B::BLACK);
    cover->setOpacity(150);
}

void JpZhuanPanLayer::AddGrandPrize() {
    Node* grand = AddGroup(m_pWheel, {0, 345});
    AddFrame(grand, "VK_jcwb_zp_mb.png");
    AddFrame(grand, FormatText("VK_jcwb_wb_grand%d_bgy.png", m_iType));
    AddFrame(grand, FormatText("VK_jcwb_wb_grand%d_bt.png", m_iType), {200, 0});
    AddDigits(grand, FormatText("VK_jcwb_zjm_num%d.fnt", m_iType),
              Amount(Model().m_TierInfo[m_iType - 1].llGrandMoney, kGrouped), {}, {.scale = 0.6f});
}

std::vector<int> JpZhuanPanLayer::SegmentsWith(int kind) const {
    const auto& items = Model().m_TierInfo[m_iType - 1].WheelItem;
    std::vector<int> segments;
    for (int i = 0; i < std::ssize(items); ++i)
        if (items[i].iKind == kind) segments.push_back(i);
    return segments;
}

// --- the spin

void JpZhuanPanLayer::OnBtnStart() {
    log("JpZhuanPanLayer::OnBtnStart");
    // Further presses are ignored from here on; neither StopRound nor the end of a round clears
    // the flag.
    if (std::exchange(m_bBusy, true)) return;
    StartRound(0);
    m_pMainLayer->CallBackSendZpPrize(m_iType);
}

void JpZhuanPanLayer::StartRound(int ring) {
    PlayEffect("dig_wheel_spin");
    m_iCurRing = ring;
    m_pBtnAni->setAnimation(0, "btn_zd", true);
    m_pLampAni->setAnimation(0, "deng_spin", true);
    RemoveAfter(AddSkeleton(this, kWheelSkeleton, {"btn_spin_u"}, kWheelMiddle), 1);
    // The ring turns without a goal until AimRing calls StopAt. The landing is timed from the
    // slowing down, and the round ends 1.13 seconds after the stop.
    m_spin.Start(m_pRing[ring],
                 {.framesAfterAnswer = 150,
                  .onSlowDown = [this](float seconds) { RunLater(this, seconds, [this] { ShowLanding(); }); },
                  .onStopped = [this] { RunLater(this, 1.13f, [this] { ZhuanPanEnd(); }); }});
}

// Ends a round that has no segment to stop at: TakeFailure calls it when a request fails, and
// CallBackSetRes when no segment matches.
void JpZhuanPanLayer::StopRound() {
    m_spin.Cancel();
    m_pBtnAni->setAnimation(0, "btn_idle", true);
    m_pLampAni->setAnimation(0, "deng_idle", true);
}

void JpZhuanPanLayer::CallBackSetRes(int kind, int64_t money) {
    constexpr int kFurtherIn = 99;
    m_llResMoney = money;
    std::vector<int> segments = SegmentsWith(kind);
    // Kind and amount must both match. If several segments do, one is drawn, so equal prizes can
    // land in different places.
    std::erase_if(segments,
                  [&](int i) { return Model().m_TierInfo[m_iType - 1].WheelItem[i].llMoney != money; });
    const int segment = segments.empty() ? 0 : DrawOne(segments);
    // Segment 19 becomes ring 2, place 3.
    m_iResRing = segment / kSegmentsApart;
    m_iResPos = segment % kSegmentsApart;

    const auto millions = static_cast<int>(money / kMillion);
    // A ring that is passed is logged as 99, the ring of the result with its millions, and one not
    // reached as empty. A prize of 5 million on ring 1 gives 99, "5" and an empty text.
    const auto textOf = [&](int ring) {
        return ring > m_iResRing ? std::string() : std::to_string(ring == m_iResRing ? millions : kFurtherIn);
    };
    Report(kTurnsWheel, m_iType - 1, m_iResRing == 0 ? millions : kFurtherIn, {textOf(1), textOf(2)});
    // Without a matching segment there is nothing to aim at, so the wheel stops and the prize is
    // shown right away.
    if (!segments.empty()) return AimRing();
    StopRound();
    ShowPrize();
}

void JpZhuanPanLayer::AimRing() {
    int place = m_iResPos;
    // While the result lies further on, the ring stops at one of its own arrows, drawn at random,
    // or at place 0 if it has none.
    if (GoesOn()) {
        std::vector<int> arrows = SegmentsWith(kArrowSegment);
        std::erase_if(arrows, [this](int i) { return i / kSegmentsApart != m_iCurRing; });
        place = arrows.empty() ? 0 : DrawOne(arrows) % kSegmentsApart;
    }
    m_spin.StopAt(place, kRings[m_iCurRing].segments);
}

void JpZhuanPanLayer::ShowLanding() {
    const Ring& ring = kRings[m_iCurRing];
    if (ring.landingBelow) FlashSkeleton(m_pRingTop[m_iCurRing], kWheelSkeleton, ring.landingBelow);
    FlashSkeleton(this, kWheelSkeleton, ring.landingAbove, kWheelMiddle);
    if (!GoesOn()) return;
    // The ring can be captured by reference because kRings outlives the layer.
    RunLater(this, 0.67f, [this, &ring] {
        PlayEffect("dig_wheel_stop");
        FlashSkeleton(m_pRingTop[m_iCurRing], kWheelSkeleton, "arrow", {-4, ring.radius});
    });
}

void JpZhuanPanLayer::ZhuanPanEnd() {
    if (GoesOn()) {
        PlayEffect("dig_wheel_unlock");
        m_pRingTop[m_iCurRing + 1]->removeChildByName(kRingCover);
        // The next round waits for the unlock animation to end. StartRound has to come before
        // AimRing, since it sets m_iCurRing and starts the spin that AimRing stops; the result is
        // known already, so nothing more is asked.
        RunLater(this, FlashSkeleton(this, kWheelSkeleton, kRings[m_iCurRing].unlock, kWheelMiddle), [this] {
            StartRound(m_iCurRing + 1);
            AimRing();
        });
        return;
    }
    // Segments without an amount, such as the grand prize, have no label and are left as they are.
    if (Label* amount = m_pRing[m_iCurRing]->child(m_iResPos)->child<Label>("label")) {
        amount->setTextColor({255, 246, 0, 255});
        amount->enableOutline({217, 97, 0, 255}, 2);
    }
    ShowPrize();
}

void JpZhuanPanLayer::ShowPrize() {
    Model().m_TierInfo[m_iType - 1].iPassFlag = 1;
    VK_DigDigMainLayer* owner = m_pMainLayer;
    // The callback holds the main layer and not the wheel, so it needs nothing of this layer while
    // RemoveZpLayer runs.
    addChild(make<ShowPrizeLayer>(m_llResMoney, owner->Host(), [owner] { owner->RemoveZpLayer(); }), 100,
             "plyer");
}
