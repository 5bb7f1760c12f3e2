// The coins on the grid of Tree's free games.
#include "framework/RunLater.h"
#include "lobby/logic/records/Shop.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/tree/Tree_EffectMain.h"
#include "slots/themes/tree/Tree_Icon.h"
#include "slots/themes/tree/Tree_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kCoinLabel = "pRespinMulLabel";
constexpr float kCoinFlySeconds = 0.3f;

// The rate of 2 makes a coin start slowly and arrive fast.
ActionInterval* CoinWayTo(const Vec2& place) {
    return EaseIn::create(MoveTo::create(kCoinFlySeconds, place), 2);
}

}  // namespace

// Cells count down a column before they go on to the next one. Cell 0 lies at (-275, 260), a row
// further is 114 lower, a column further is 138 to the right. The reels have wider steps, so
// PlaceOf doesn't fit this grid.
Vec2 Tree_EffectMain::CoinPlace(int cell) {
    const int column = cell / Tree::kRows, row = cell % Tree::kRows;
    return {138.0f * column - 275, 260 - 114.0f * row};
}

// --- they come

template <class Coin>
Coin* Tree_EffectMain::PutCoin(int cell, Coin* coin, int z) {
    // The old coin must go first, so that the cell has one piece of this kind. Subtracting the
    // cell from z draws a coin over those of later cells, such as the one below it.
    Cells().Remove(cell, kRespinCoin);
    Cells().Add(cell, kRespinCoin, coin, z - cell);
    coin->setPosition(CoinPlace(cell));
    return coin;
}

void Tree_EffectMain::ShowCoin(int cell, int value, bool labelWaits) {
    Tree_Icon* coin = PutCoin(cell, make<Tree_Icon>(nullptr), -1);
    coin->SetRespinMul(value, false);
    coin->setIcon(Tree::kCoin);
    // The multiplier is set but unseen until SetRespinMulAni fades it in.
    if (labelWaits) coin->HideRespinMul();
}

void Tree_EffectMain::SetRespinMulAni(int cell) {
    if (auto* coin = Cells().At<Tree_Icon>(cell, kRespinCoin)) coin->SetRespinMulFade();
}

void Tree_EffectMain::ShowRedCoin(int cell, int value, RedPose pose) {
    ExSkeletonAnimation* coin = PutCoin(cell, CreateSkeleton(Tree::kScatterSkeleton));
    // kRedIdles gives an empty first clip, so the coin goes straight to its idle.
    const Clip first = pose == kRedLands ? "bonus_smart" : pose == kRedOpens ? "bonus_open" : Clip();
    PlayMotion(coin, {first, "bonus_idle"});
    // The label's name is how AddRespinMul and RunRespinMulFly find it later. A coin that is still
    // landing gets none.
    if (pose != kRedLands) coin->addChild(Tree::CreateMulLabel(value), 0, kCoinLabel);
}

void Tree_EffectMain::ShowNewRedCoin(int cell) {
    ShowRedCoin(cell, 1, kRedOpens);
    Node* label = Cells().At(cell, kRespinCoin)->getChildByName(kCoinLabel);
    // The coin's own label stays hidden while a second skeleton plays the opening number in its
    // place. Both waits take kNewRedSeconds, so one number gives way to the other.
    label->setVisible(false);
    RunLater(label, kNewRedSeconds, [label, cell] {
        // The board learns of the 1 at the end of the wait. An AddRespinMul on this cell before
        // then would be overwritten.
        Tree_GameLogic::m_coins.values[cell] = 1;
        label->setVisible(true);
    });
    ExSkeletonAnimation* number = AddSkeleton(&Cells(), Tree::kScatterSkeleton, {}, CoinPlace(cell));
    AttachToSlot(number, "num", Tree::CreateMulLabel(1));
    PlayMotion(number, {"num_open"});
    RemoveAfter(number, kNewRedSeconds);
}

void Tree_EffectMain::ShowGoldCoin(int cell, int value, bool isMerged) {
    if (!Screen()) return;
    ExSkeletonAnimation* gold = PutCoin(cell, CreateSkeleton(Tree::kGoldSkeleton));
    PlayMotion(gold, {isMerged ? "smart2" : "smart"});
    // The target is fetched now, as the capture is made, and not when the second is over. The gold
    // arrives after 1 + 0.3 = 1.3 seconds, which is the wait in Tree_FrameUILayer::GetGoldPos;
    // change them together.
    RunLater(gold, 1, [=, this, target = Screen()->CallBackGetGoldItemPos()] {
        PlayMotion(gold, {.loop = "fly"});
        SendGoldToTree(gold, cell, value, target);
    });
}

void Tree_EffectMain::SendGoldToTree(Node* gold, int cell, int value, const Vec2& target) {
    // The gold leaves the cell's keeping but stays on the screen. Without this, ShowCoin below
    // would remove it in mid-flight, because PutCoin clears the cell.
    Cells().Release(cell, kRespinCoin);
    Slot_BaseSound::PlayEffectSound("moneytree_fly_gold");
    gold->runAction(Sequence::create(Spawn::create(CoinWayTo(target), ScaleTo::create(kCoinFlySeconds, 0.8f)),
                                     RemoveSelf::create()));
    Tree_GameLogic::m_coins.PutCoin(cell, value);
    ShowCoin(cell, value);
}

// The first two coins wait 0.5 seconds and fly for 0.3, so the gold appears at 0.8. The third red
// coin stays in the target cell until ShowGoldCoin replaces it. The lambda copies the merge, since
// the reference may not last that long.
void Tree_EffectMain::doShowRespinItemFly(const Tree_CoinLanding::Merge& merge) {
    constexpr float kDelay = 0.5f;
    for (const int cell : {merge.first, merge.second})
        if (Node* coin = Cells().Release(cell, kRespinCoin))
            coin->runAction(Sequence::create(DelayTime::create(kDelay), CoinWayTo(CoinPlace(merge.target)),
                                             RemoveSelf::create()));
    RunLater(this, kDelay + kCoinFlySeconds, [this, merge] { ShowGoldCoin(merge.target, merge.sum, true); });
}

// --- their multipliers

void Tree_EffectMain::AddRespinMul(int cell) {
    Node* coin = Cells().At(cell, kRespinCoin);
    // With no coin on the screen the board isn't raised either.
    if (!coin) return;
    // A combined coin draws its own multiplier, a red one has a named label. Either way AddTo runs
    // once, and its result is what is shown.
    if (auto* combined = dynamic_cast<Tree_Icon*>(coin)) {
        combined->SetRespinMul(Tree_GameLogic::m_coins.AddTo(cell), true);
    } else if (auto* label = coin->child<Label>(kCoinLabel)) {
        label->setString(Tree::MulText(Tree_GameLogic::m_coins.AddTo(cell)));
        label->runAction(Sequence::create(ScaleTo::create(0.2f, 1.2f), ScaleTo::create(0.2f, 1)));
    }
    Tree::ShowFeedback(&Cells(), "score1", CoinPlace(cell), 0.67f);
}

// The first pass takes the multipliers off the coins and gathers the cells that have one; the
// second sends them off. It takes two passes because the last flight must be known before the
// flights are made.
bool Tree_EffectMain::RunRespinMulFly() {
    const Tree::Grid& values = Tree_GameLogic::m_coins.values;
    std::vector<int> flying;
    for (const int cell : Tree_GameLogic::m_coins.CoinCells()) {
        Node* coin = Cells().At(cell, kRespinCoin);
        if (!coin) continue;
        coin->removeChildByName(kCoinLabel);
        // A combined coin is replaced by one of value 0. The board keeps its values, which the
        // second pass still reads.
        if (dynamic_cast<Tree_Icon*>(coin)) ShowCoin(cell, 0);
        if (values[cell] > 0) flying.push_back(cell);
    }
    int turn = 0;
    for (const int cell : flying) {
        const auto arrive = [this, value = values[cell], isLast = cell == flying.back()] {
            if (Screen()) Screen()->CallBackSetRespinTotalMul(value, isLast);
            Slot_BaseSound::PlayEffectSound("moneytree_add_number");
        };
        // Flights start 0.3 seconds apart and take 0.4: the first leaves at 0.3 and arrives at
        // 0.7, the second arrives at 1.0.
        FlyWithTrail(&Cells(), {.from = CoinPlace(cell),
                                .delay = 0.3f * ++turn,
                                .seconds = 0.4f,
                                .ease = TrailFlight::kSquareIn,
                                .cargo = Tree::CreateMulLabel(values[cell]),
                                .onArrival = arrive});
    }
    // On false no flight reports isLast, so the caller can't wait for one.
    return !flying.empty();
}

}  // namespace SLOTCOMMON_NS
