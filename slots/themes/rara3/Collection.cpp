// The coins on Rara3's board, and how a train collects them.
#include <algorithm>

#include "app/BaseGlobal.h"
#include "slots/effects/CollectInTurn.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rara3/Rara3_EffectMain.h"
#include "slots/themes/rara3/Rara3_FrameUILayer.h"
#include "slots/themes/rara3/Rara3_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace Rara3;

namespace {

// All three are heights within Cells(): banners cover coins, and a flying copy passes over both.
constexpr int kCoinZ = 500, kBannerZ = 650, kFlyingZ = 999;

Node* CreateCoinValue(int cell) {
    constexpr const char* kBadges[] = {"symbol_jbmn.png", "symbol_jbmr.png", "symbol_jbmj.png",
                                       "symbol_jbgd.png"};
    // A number of 0 or more picks the badge in that place, so kBadges must keep the order of the
    // jackpots; a negative one means a coin that shows its money.
    if (const int jackpot = JackpotOfCoin(Rara3Base().iCoinValue[cell]); jackpot >= 0)
        return CreateSlotPicture(Picture(kBadges[jackpot]));
    return Label::createWithBMFont("AB_jb_num.fnt",
                                   BaseGlobal::GetMonyString(Rara3Logic().getCoinScoreByPos(cell)));
}

std::vector<int> CellsInState(int state) {
    std::vector<int> cells;
    for (int cell = 0; cell < kCells; ++cell)
        if (Rara3Result().iCollectState[cell] == state && !Rule().judgeGridDisabled(cell))
            cells.push_back(cell);
    return cells;
}

}  // namespace

// --- a coin

void Rara3_EffectMain::playCoinEff(int cell, const Motion& motion) {
    ExSkeletonAnimation* coin = CreateSkeleton(Skeleton("symbol_jb"));
    // An earlier coin on the cell is removed first, so a second call replaces it and doesn't stack
    // another.
    Cells().Remove(cell, kCoin);
    Cells().Add(cell, kCoin, coin, kCoinZ);
    AttachToSlot(coin, "num", CreateCoinValue(cell));
    PlayMotion(coin, motion);
}

void Rara3_EffectMain::TurnIntoCoin(int cell) {
    // The cell is given its idle train first, since that is the node whose change animation drives
    // the rest: one stage brings the coin, another fades the cover out.
    ShowSpecial(cell, kBonus, CellEffects::Pose::kIdle);
    auto* train = Cells().At<ExSkeletonAnimation>(cell);
    if (!train) return;
    const auto showCoin = [this, cell] {
        playCoinEff(cell, {"appear", "idle"});
        Slot_BaseSound::PlayEffectSound(Rara3Base().iCoinValue[cell] < kMiniCoin ? "rara3_flip_credits"
                                                                                 : "rara3_flip_jackpot");
    };
    const auto removeCover = [this, cell] {
        if (Node* cover = Cells().At(cell, kLower))
            cover->runAction(Sequence::create(FadeOut::create(0.2f), RemoveSelf::create()));
    };
    RunStages(train, {"change"}, {{"appear", showCoin}, {"danchu", removeCover}});
}

// --- the collection

void Rara3_EffectMain::playFlyGoldAniEffect() {
    std::vector<int> coins = CellsInState(kCoinToCollect), trains = CellsInState(kNewTrain);
    // Counted before coins are dropped from the list below, so a coin without a node still counts
    // towards a full board.
    const bool isFull = coins.size() + trains.size() == kCells;
    const bool isOnlyOne = Screen().Frame().getAllABScore() == 0 && Rara3Result().iAllAboardLeft == 0;
    // Coins fly if a new train came, if the board is full, or if no respins are left and the score
    // is still 0. Otherwise the round goes on at once.
    if (!isFull && !isOnlyOne && trains.empty()) return Screen().CallBackAllAboardAniEnd();

    // The loop below needs the node of each coin, so cells without one have to go.
    std::erase_if(coins, [this](int cell) { return !Cells().At(cell, kCoin); });
    for (const int cell : coins)
        PlayMotion(Cells().At<ExSkeletonAnimation>(cell, kCoin), {"pay_to_wait", "wait"});
    for (const int cell : trains) ShowBanner(cell);
    Slot_BaseSound::PlayEffectSound("rara3_pre_coinflip");
    Slot_BaseSound::PlayEffectSound("rara3_all_aboard", 0.2f);
    Screen().Frame().setScoreEffState(true);
    if (isFull) trains.clear();  // they stay as they are

    // The next coin is asked for with 0.45 s, not on landing, so the row doesn't wait for each
    // flight.
    const auto fly = [this](int cell, const NextCoin& next) {
        RunLater(this, 0.3f, [this, cell] { FlyCoin(cell); });
        next(0.45f);
    };
    CollectInTurn(this, std::move(coins), 1.5f, fly,
                  [this, trains, seconds = isFull || isOnlyOne ? 2 : 3] { EndCollection(trains, seconds); });
}

void Rara3_EffectMain::ShowBanner(int cell) {
    ShowSpecial(cell, kBonus, CellEffects::Pose::kWin);
    ExSkeletonAnimation* banner =
        AddSkeleton(&Cells(), Skeleton("symbol_2"), {"xz_allaboard"}, PlaceOf(cell), kBannerZ);
    AttachToSlot(banner, "allaboard", CreateSlotPicture(Picture("abwz.png")));
    RemoveAfter(banner, 2.5f);
}

// A copy flies, and the coin comes back.
void Rara3_EffectMain::FlyCoin(int cell) {
    constexpr Vec2 kScore{0, 300};
    // The coin may be removed while its copy is in the air, so it is held weakly and looked at
    // again on landing. The amount is taken at the start and reaches the score even if the coin is
    // gone.
    const WeakRef<ExSkeletonAnimation> coin = Cells().At<ExSkeletonAnimation>(cell, kCoin);
    if (!coin) return;
    Slot_BaseSound::PlayEffectSound("rara3_coin_flip");
    coin->setVisible(false);
    const auto arrive = [this, coin, amount = Rara3Logic().getCoinScoreByPos(cell)] {
        Screen().Frame().updateAbScore(amount);
        if (!coin) return;
        coin->setVisible(true);
        PlayMotion(coin.get(), {"appear", "idle"});
    };
    ExSkeletonAnimation* copy = CreateSkeleton(Skeleton("symbol_jb"));
    PlayMotion(copy, {.loop = "collect"});
    FlyWithTrail(&Cells(), {.from = PlaceOf(cell),
                            .to = kScore,
                            .seconds = FlightSeconds(PlaceOf(cell), kScore, 0.0008f, 0.6f, 0.8f),
                            .ease = TrailFlight::kSineInOut,
                            .cargo = copy,
                            .z = kFlyingZ,
                            .endScale = 0.5f,
                            .onArrival = arrive});
}

void Rara3_EffectMain::EndCollection(const std::vector<int>& trains, float seconds) {
    // The trains turn after 0.75 s and the round goes on after 2 or 3 s, which leaves the change
    // at least 1.25 s. On a full board the list is empty, so trains stay trains.
    RunLater(this, 0.75f, [this, trains] {
        for (const int cell : trains) TurnIntoCoin(cell);
        Screen().Frame().setScoreEffState(false);
    });
    RunLater(this, seconds, [this] { Screen().CallBackAllAboardAniEnd(); });
}

}  // namespace SLOTCOMMON_NS
