// The sea with its islands, and the boat's way over it.
#include "app/GameSceneBase.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "lobby/gifts/island/VK_QvIslandGiftLayer.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr float kFirstIslandX = 223, kMapHeight = 445;

Node* CreateFreeCaption() {
    constexpr int kFreeText = 414;
    Label* caption = CreateText(LobbyText(kFreeText), {.size = 26, .font = kBold});
    // The frame is created only to measure the button, so that the caption sits in its middle. It
    // is never added to the scene.
    caption->setPosition(MiddleOf(*CreateFrame("HDXB_zy_btn.png")));
    return caption;
}

Node* CreatePearlCaption(int pearls) {
    // A cost of 0 or less means a free island.
    if (pearls < 1) return CreateFreeCaption();
    Node* caption = CreateRow({CreateFrame("HDXB_zy_icon.png", 0.7f),
                               CreateText(Amount(pearls, kDigits), {.size = 22, .font = kBold})});
    caption->setPosition(95, 27);
    return caption;
}

Node* CreatePriceCaption(const VK_ChargeInfoDef* item) {
    // No caption at all if the catalogue doesn't have the item.
    if (!item) return nullptr;
    Label* caption = CreateText(ChargePriceText(*item), {.size = 22, .font = kBold});
    caption->setPosition(99, 25);
    return caption;
}

}  // namespace

Vec2 VK_QvIslandGiftLayer::GetItemPos(int index) {
    // The islands zigzag: even indexes lie at height 159, odd ones at 259.
    return {kApart * static_cast<float>(index) + kFirstIslandX, index % 2 ? 259.0f : 159.0f};
}

Vec2 VK_QvIslandGiftLayer::GetLastItemPos(int islands) {
    // It follows the row as if its index were the number of islands, but 30 further to the right,
    // and at 239 instead of 259 when that number is odd.
    return {kApart * static_cast<float>(islands) + 253, islands % 2 ? 239.0f : 159.0f};
}

Vec2 VK_QvIslandGiftLayer::GetBoatPos(const Vec2& island, bool isLast) {
    return island + (isLast ? Vec2{-200, -20} : Vec2{-120, -70});
}

// Aside is a sixteenth of the way, turned by a right angle. Rising from (0, 0) to (320, 160)
// without bendsLeft, step is (20, 10) and aside (10, -20), so the first two points are (100, -100)
// and (150, -50). Both lie below the straight line, and the boat swings out before it climbs. A
// way down uses one aside instead of six and five, for a flatter bend.
BezierConfig VK_QvIslandGiftLayer::createBezierConf(const Vec2& start, const Vec2& end, bool bendsLeft) {
    const Vec2 step = (end - start) / 16, aside = bendsLeft ? Vec2{-step.y, step.x} : Vec2{step.y, -step.x};
    if (end.y > start.y) return {start + step * 2 + aside * 6, end - step * 11 + aside * 5, end};
    return {start + step * 5 + aside, end - step * 10 + aside, end};
}

void VK_QvIslandGiftLayer::AddMap() {
    const int islands = IslandCount(), next = Model().m_iCurIndex;
    m_pScrollView = PutAt(m_pRoot, ui::ScrollView::create(), {0, -260});
    m_pScrollView->setName("pMap");
    m_pScrollView->setDirection(ui::ScrollView::Direction::Horizontal);
    m_pScrollView->setScrollBarEnabled(false);
    m_pScrollView->setCascadeOpacityEnabled(true);
    m_pScrollView->setAnchorPoint({0.5f, 0});
    // The view is widened by the screen's offset on both sides, so that it fills wider screens.
    m_pScrollView->setContentSize({1280 + 2 * GameSceneBase::m_ptLOffset.x, kMapHeight});
    m_pScrollView->setInnerContainerSize({kApart * static_cast<float>(islands) + 476, kMapHeight});
    // The map may be scrolled as far as the island before the next one. With none claimed it stays
    // at its start.
    SetScrollLimit(next == 0 ? 0 : GetItemPos(next - 1).x);
    m_pScrollView->setInnerContainerPosition({-m_fScrollLimit, 0});
    m_pScrollView->addEventListener([this](Ref*, ui::ScrollView::EventType type) {
        if (type == ui::ScrollView::EventType::ContainerMoved) CallBackScrollViewEvent();
    });

    for (int i = 0; i < islands; ++i) {
        // The order matters: an index here is the same as in the model, and the last island has to
        // be at the back, where IslandAt and CallBackGetAward look for it.
        m_vcIsland.push_back(PutAt(m_pScrollView, CreateItemNode(Model().m_vcIslandInfo[i]), GetItemPos(i)));
        const bool goesDown = i % 2;
        // The line to the next island goes up from an even one and down from an odd one, where it
        // is mirrored. It lies behind the islands.
        AddFrame(m_pScrollView, "HDXB_zy_hx.png", GetItemPos(i) + Vec2{180, goesDown ? -50.0f : 50.0f},
                 {.z = -1})
            ->setFlippedX(goesDown);
    }
    m_vcIsland.push_back(PutAt(m_pScrollView, CreateLastItemNode(), GetLastItemPos(islands)));
    // The islands have to exist before this, since MooringAt reads the boat's place from them.
    m_pBoat = AddGroup(m_pScrollView, MooringAt(next), 10);
    m_pBoat->setName("pBoat");
    m_pBoatAni = IslandNode::AddEffect(m_pBoat, "pBoatAniDi", {}, "chuan_idle");
}

IslandNode* VK_QvIslandGiftLayer::CreateItemNode(const OneIslandInfo& island) {
    const int id = island.iIslandID;
    Node* caption = IsBought(island) ? CreatePriceCaption(GetGiftItemShopInfo(island.szChargeID.Text()))
                                     : CreatePearlCaption(island.iPearlCost);
    auto* node = make<IslandNode>(island.szAwardConf.Text(), island.iState, false, caption,
                                  [this, id] { onBtnNormalReward(id); });
    node->setTag(id);
    return node;
}

IslandNode* VK_QvIslandGiftLayer::CreateLastItemNode() {
    // iComplete is asked first, because the index alone can't tell a last award that is open from
    // one that has been claimed.
    const IslandState state = Model().m_iComplete                   ? kIslandClaimed
                              : Model().m_iCurIndex < IslandCount() ? kIslandLocked
                                                                    : kIslandOpen;
    auto* node = make<IslandNode>(Model().m_szLastAwardConf, state, true, CreateFreeCaption(),
                                  [this] { onBtnLastReward(); });
    node->setName("pLastIsland");
    return node;
}

IslandNode* VK_QvIslandGiftLayer::IslandAt(int index) const {
    // Indexes beyond the row are allowed: SailOn and AddMap pass the count of islands once all are
    // claimed, which gives the last island, and -1 would give the first.
    return m_vcIsland[std::clamp<int64_t>(index, 0, std::ssize(m_vcIsland) - 1)];
}

Vec2 VK_QvIslandGiftLayer::MooringAt(int index) const {
    const IslandNode* island = IslandAt(index);
    return GetBoatPos(island->getPosition(), island == m_vcIsland.back().get());
}

void VK_QvIslandGiftLayer::SetScrollLimit(float limit) {
    // The limit can't exceed what there is to scroll: an inner width of 2476 in a view of 1280
    // allows at most 1196.
    m_fScrollLimit =
        std::min(limit, m_pScrollView->getInnerContainerSize().width - m_pScrollView->getContentSize().width);
}

void VK_QvIslandGiftLayer::CallBackScrollViewEvent() {
    // The container moves to negative x, so a limit of 500 allows nothing below -500. The position
    // set here equals the limit and fails this strict comparison, so a further move event ends at
    // once.
    if (m_pScrollView->getInnerContainerPosition().x < -m_fScrollLimit)
        m_pScrollView->setInnerContainerPosition({-m_fScrollLimit, 0});
}

void VK_QvIslandGiftLayer::SailOn() {
    // The model has already advanced, so the island just claimed is next - 1 and the boat sails to
    // next.
    const int next = Model().m_iCurIndex;
    IslandAt(next - 1)->ShowItemCompeleAni();
    const auto castOff = [this] { m_pBoatAni->setAnimation(0, "chuan", true); };
    const auto moor = [this, next] {
        m_pBoatAni->setAnimation(0, "chuan_idle", true);
        IslandAt(next)->ShowItemUnLockAni();
    };
    // The steps add up to 3.9 seconds, during which m_bBusy holds off taps. The last wait of 1.1
    // seconds covers the one second that AdvanceMap scrolls. The curve is worked out now, which is
    // fine because the boat lies still until it casts off.
    m_pBoat->runAction(Sequence::create(
        DelayTime::create(1), CallFunc::create(castOff),
        BezierTo::create(1.3f, createBezierConf(m_pBoat->getPosition(), MooringAt(next), false)),
        CallFunc::create(moor), DelayTime::create(0.5f), CallFunc::create([this] { AdvanceMap(); }),
        DelayTime::create(1.1f), CallFunc::create([this] { m_bBusy = false; })));
}

void VK_QvIslandGiftLayer::AdvanceMap() {
    // The limit is raised before the scrolling starts, or CallBackScrollViewEvent would push the
    // map back.
    SetScrollLimit(m_fScrollLimit + kApart);
    const float from = m_pScrollView->getInnerContainerPosition().x;
    // The map moves by one island's distance at most, and less if the limit comes first. A player
    // who had scrolled back to the start therefore isn't carried all the way to the boat.
    runAction(ActionFloat::create(1, from, std::max(from - kApart, -m_fScrollLimit), [this](float x) {
        m_pScrollView->setInnerContainerPosition({x, 0});
    }));
}
