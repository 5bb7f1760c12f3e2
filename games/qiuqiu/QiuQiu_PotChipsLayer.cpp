#include "games/qiuqiu/QiuQiu_PotChipsLayer.h"

#include <algorithm>

#include "app/net/QueueHold.h"
#include "framework/RunLater.h"
#include "games/qiuqiu/QiuQiuAnimations.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr Size kHeapSize{500, 140};
constexpr float kFlatScale = 0.9f;  // the table is seen at a slant
constexpr int kVisibleInStack = 6, kLabelBackgroundTag = 11;
constexpr float kGatherSeconds = 0.35f, kLevelSeconds = 0.06f, kAtOnce = -1;

// The middle of its lower edge.
Vec2 HeapBase() { return AtMiddle({0, -40}); }

// One row up to four pots, else two.
Vec2 PotPlace(size_t pot, size_t pots) {
    constexpr Vec2 kGap{160, 68};
    const size_t upper = pots > 4 ? pots / 2 : 0;
    const bool isUpper = pot < upper;
    const auto inRow = static_cast<float>(isUpper ? upper : pots - upper);
    const auto column = static_cast<float>(isUpper ? pot : pot - upper);
    const float y = upper == 0 ? 0 : isUpper ? kGap.y / 2 : -kGap.y / 2;
    return AtMiddle({(column - (inRow - 1) / 2) * kGap.x, 40 + y});
}

// The heap's shape in small.
Vec2 GatherOffset(const Node* chip) {
    const Vec2 inHeap = chip->getPosition() - HeapBase();
    const auto within = [](float part) {
        return part >= -0.5f && part < 0.5f ? part : Random::between(-0.5f, 0.5f);
    };
    return {within(inHeap.x / kHeapSize.width) * 40, within(inHeap.y / kHeapSize.height - 0.5f) * 20};
}

FiniteTimeAction* Gather(const Node* chip, const Vec2& point, uint8_t opacity) {
    return EaseSineOut::create(Spawn::create(MoveTo::create(kGatherSeconds, point + GatherOffset(chip)),
                                             SkewTo::create(kGatherSeconds, 0, 0),
                                             FadeTo::create(kGatherSeconds, opacity)));
}

FiniteTimeAction* Land(float seconds, const Vec2& place, float skew) {
    return EaseSineOut::create(Spawn::create(MoveTo::create(seconds, place),
                                             ScaleTo::create(seconds, 1, kFlatScale),
                                             SkewTo::create(seconds, skew, 0)));
}

Vec2 Scatter() { return {Random::between(-20.0f, 20.0f), Random::between(-10.0f, 10.0f)}; }

Vec2 ScatterInHeap(const Vec2& place) {
    constexpr float kMargin = 20, kHalfWidth = kHeapSize.width / 2 - kMargin;
    const Vec2 inHeap = place - HeapBase();
    return HeapBase() + Scatter() +
           Vec2{std::clamp(inHeap.x, -kHalfWidth, kHalfWidth),
                std::clamp(inHeap.y, kMargin, kHeapSize.height - kMargin)};
}

}  // namespace

void QiuQiu_PotChipsLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("VK_QiuQiu_Chips.plist");
    m_pChipsNode = PutAt(this, Node::create());
    for (RefPtr<Label>& label : m_pPartLabel) {
        label = PutText(this, "", 24, {255, 254, 136}, {}, -1);
        label->setCascadeOpacityEnabled(true);
        label->setVisible(false);
        AddFrame(label, "VZ_qiuqiu_js_num_bg.png", {}, {.z = -1})->setTag(kLabelBackgroundTag);
    }
}

void QiuQiu_PotChipsLayer::RemoveAllChips() {
    stopAllActions();
    m_pChipsNode->removeAllChildren();
    m_vcAllChips.clear();
    m_spots.clear();
    m_vcPartChips.clear();
    for (Label* label : m_pPartLabel) label->setVisible(false);
}

// --- bets

QiuQiu_PotChipsLayer::Spot QiuQiu_PotChipsLayer::GetRandomPos(size_t index) {
    constexpr float kNarrowing = 0.37068f * kHeapSize.height / kHeapSize.width;  // towards the upper edge
    const float spread = index <= 3    ? 0.25f
                         : index <= 9  ? 0.4f
                         : index <= 19 ? 0.5f
                                       : std::min(0.5f + static_cast<float>(index - 20) / 80, 1.0f);
    const float y = Random::between(-0.5f, 0.5f) * spread + 0.5f, x = Random::between(-0.5f, 0.5f) * spread;
    return {HeapBase() + Vec2{x * (1 - kNarrowing * y) * kHeapSize.width, y * kHeapSize.height}, -4.5f * x};
}

// The first chips lie apart.
QiuQiu_PotChipsLayer::Spot QiuQiu_PotChipsLayer::FindSpot(const std::vector<Vec2>& taken) {
    constexpr size_t kApartChips = 7;
    constexpr float kApart = 45;
    Spot spot = GetRandomPos(taken.size());
    const auto isNear = [&spot](const Vec2& other) { return other.distance(spot.position) < kApart; };
    for (int tries = 500; --tries > 0 && taken.size() < kApartChips && std::ranges::any_of(taken, isNear);)
        spot = GetRandomPos(taken.size());
    return spot;
}

void QiuQiu_PotChipsLayer::AddChips(int64_t amount, bool flies, const Vec2& from) {
    constexpr float kFlightSeconds = 0.7f;
    const Chips chips = CreateChips(amount);
    if (chips.empty() || !m_pChipsNode) return;
    const auto count = static_cast<float>(chips.size());
    const float gap = std::min(0.4f / count, 0.1f);
    int order = static_cast<int>(m_vcAllChips.size() + chips.size()) + 1;
    float delay = gap * count;  // the highest one comes last, and lies on top

    for (const QiuQiu_SingleChipInfo& info : chips) {
        const Spot spot = FindSpot(m_spots);
        m_spots.push_back(spot.position);
        m_vcAllChips.push_back(info);
        Node* chip = PutAt(m_pChipsNode, info.m_pChip.get(), flies ? from : spot.position, order--);
        chip->setSkewX(spot.skew);
        chip->setScaleY(kFlatScale);
        if (!flies) continue;
        chip->setVisible(false);
        chip->runAction(Sequence::create(DelayTime::create(delay), Show::create(),
                                         Land(kFlightSeconds, spot.position, spot.skew)));
        delay -= gap;
    }
    if (!flies) return;
    RunLater(this, gap * count + kFlightSeconds, [this, hold = QueueHold::Take()]() mutable {
        hold.Release();
        if (m_pGameCallBack) m_pGameCallBack->CallBackGameAni(kAniChipsInPot, 0);
    });
}

// --- change

Chips QiuQiu_PotChipsLayer::Withdraw(Chips& chips, int64_t amount, bool isInHeap) {
    Chips taken = TakeChips(chips, amount);
    if (amount < 1 || chips.empty()) return taken;
    for (const QiuQiu_SingleChipInfo& chip : ChangeChip(chips, amount, isInHeap)) taken.push_back(chip);
    SortChips(taken);
    return taken;
}

Chips QiuQiu_PotChipsLayer::ChangeChip(Chips& chips, int64_t amount, bool isInHeap) {
    const QiuQiu_SingleChipInfo broken = chips.back();
    chips.pop_back();
    const Chips paid = CreateChips(amount), change = CreateChips(broken.m_llMoney - amount);
    const auto replace = [&](const QiuQiu_SingleChipInfo& chip, const Vec2& place) {
        PutAt(m_pChipsNode, chip.m_pChip.get(), place, broken.m_pChip->getLocalZOrder());
        chip.m_pChip->setSkewX(broken.m_pChip->getSkewX());
        chip.m_pChip->setScaleY(broken.m_pChip->getScaleY());
    };
    const Vec2 place = broken.m_pChip->getPosition();
    for (const QiuQiu_SingleChipInfo& chip : paid) replace(chip, place);
    for (const QiuQiu_SingleChipInfo& chip : change) {
        replace(chip, isInHeap && change.size() > 1 ? ScatterInHeap(place) : place);
        chips.push_back(chip);
    }
    broken.m_pChip->removeFromParent();
    SortChips(chips);
    return paid;
}

// --- splitting

QiuQiu_PotChipsLayer::Result QiuQiu_PotChipsLayer::PartPot(std::span<const int64_t> amounts, bool animate,
                                                           const Vec2& gatherPoint, float* seconds) {
    if (seconds) *seconds = 0;
    if (amounts.empty() || amounts.size() > kMostPots) return kNoPots;
    int64_t total = 0;
    for (const int64_t amount : amounts) total = Plus(total, std::max<int64_t>(amount, 0));
    if (total > ValueOf(m_vcAllChips)) return kTooFewChips;

    // Each pot gets one chip first, so that few are broken.
    Chips heap = std::exchange(m_vcAllChips, {});
    SortChips(heap);
    std::vector<int64_t> missing(amounts.begin(), amounts.end());
    m_vcPartChips.clear();
    for (int64_t& amount : missing) m_vcPartChips.push_back(TakeChips(heap, amount, 1));
    size_t highest = 0;
    for (size_t pot = 0; pot < missing.size(); ++pot) {
        Chips& stack = m_vcPartChips[pot];
        for (const QiuQiu_SingleChipInfo& chip : Withdraw(heap, missing[pot], true)) stack.push_back(chip);
        SortChips(stack);
        Stack(pot, animate, gatherPoint);
        SetPotPartShowMoney(pot, animate ? 0.8f : kAtOnce);
        highest = std::clamp<size_t>(stack.size(), highest, kVisibleInStack);
    }

    for (const QiuQiu_SingleChipInfo& spare : heap) {
        if (animate) {
            spare.m_pChip->runAction(
                Sequence::create(Gather(spare.m_pChip, gatherPoint, 0), RemoveSelf::create()));
        } else {
            spare.m_pChip->removeFromParent();
        }
    }
    if (animate) RunLater(this, kGatherSeconds, [] { PlaySound(kChipsSound); });
    if (seconds && highest > 0) *seconds = static_cast<float>(highest - 1) * kLevelSeconds + 0.85f;
    return kDone;
}

// The highest chip lies on top.
void QiuQiu_PotChipsLayer::Stack(size_t pot, bool animate, const Vec2& gatherPoint) {
    const Chips& chips = m_vcPartChips[pot];
    const Vec2 base = PotPlace(pot, m_vcPartChips.size()) - Vec2{56, 0};
    const float skew = -6 * (base.x - HeapBase().x) / kHeapSize.width;
    int level = std::min(static_cast<int>(chips.size()), kVisibleInStack),
        order = static_cast<int>(chips.size()) + 2;
    for (const QiuQiu_SingleChipInfo& info : chips) {
        Node* chip = info.m_pChip;
        const auto height = static_cast<float>(std::max(--level, 0));
        const Vec2 place = base + Vec2{0, height * 5};
        --order;
        chip->stopAllActions();
        chip->setVisible(animate || level >= 0);
        if (!animate) {
            chip->setPosition(place);
            chip->setSkewX(skew);
            chip->setLocalZOrder(order);
            continue;
        }
        Steps steps{Gather(chip, gatherPoint, 255), DelayTime::create(height * kLevelSeconds + 0.2f),
                    ChangeZOrderAction::create(order), Land(0.3f, place, skew)};
        if (level < 0) steps.push_back(Sequence::create(DelayTime::create(0.03f), Hide::create()));
        chip->runAction(Sequence::create(steps));
    }
}

void QiuQiu_PotChipsLayer::SetPotPartShowMoney(size_t pot, float fadeDelay) {
    constexpr Vec2 kBesideStack{14, 0};
    Label* label = m_pPartLabel[pot];
    const int64_t amount = ValueOf(m_vcPartChips[pot]);
    label->setVisible(amount >= 1);
    label->setString(Money(amount));
    label->setPosition(PotPlace(pot, m_vcPartChips.size()) + kBesideStack);
    label->getChildByTag(kLabelBackgroundTag)->setPosition(MiddleOf(*label) - kBesideStack);
    label->stopAllActions();
    label->setOpacity(fadeDelay == kAtOnce ? 255 : 0);
    if (fadeDelay != kAtOnce)
        label->runAction(Sequence::create(DelayTime::create(fadeDelay), FadeIn::create(0.3f)));
}

// --- paying

QiuQiu_PotChipsLayer::Result QiuQiu_PotChipsLayer::GetChipsFromPot(int pot, int64_t amount, const Vec2& to,
                                                                   int place) {
    constexpr float kFlightSeconds = 0.8f, kFadeSeconds = 0.16f, kHopSeconds = 0.1f, kPauseSeconds = 0.2f;
    constexpr int kAboveAllChips = 10000;
    const bool isInHeap = m_vcPartChips.empty();
    if (pot < 0 || pot >= (isInHeap ? 1 : std::ssize(m_vcPartChips))) return kTooFewChips;
    Chips& source = isInHeap ? m_vcAllChips : m_vcPartChips[pot];
    if (amount < 1 || amount > ValueOf(source)) return kTooFewChips;

    SortChips(source);
    const Chips paid = Withdraw(source, amount, isInHeap);
    const float gap = std::min(0.5f / static_cast<float>(paid.size()), 0.1f);
    const float firstStart = isInHeap ? 0 : kHopSeconds + kPauseSeconds;
    int order = kAboveAllChips + static_cast<int>(paid.size());
    float start = firstStart;
    for (const QiuQiu_SingleChipInfo& info : paid) {
        Node* chip = info.m_pChip;
        chip->stopAllActions();
        chip->setVisible(true);
        chip->setLocalZOrder(order--);
        if (!isInHeap) chip->runAction(MoveBy::create(kHopSeconds, Scatter()));
        auto* fade =
            Sequence::create(DelayTime::create(kFlightSeconds - kFadeSeconds), FadeOut::create(kFadeSeconds));
        auto* flight = Spawn::create(EaseSineOut::create(MoveTo::create(kFlightSeconds, to)), fade);
        chip->runAction(Sequence::create(DelayTime::create(start), flight, RemoveSelf::create()));
        start += gap;
    }
    if (!isInHeap) {
        Stack(pot, false, {});
        SetPotPartShowMoney(pot, 0);
    }
    RunLater(this, firstStart + kFlightSeconds, [this, place] {
        if (m_pGameCallBack && kRing.Has(place)) m_pGameCallBack->CallBackGameAni(kAniChipsAtWinner, place);
    });
    return kDone;
}

}  // namespace ns_qiuqiu_qv_game
