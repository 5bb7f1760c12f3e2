// The coins on Train's board.
#include "framework/RunLater.h"
#include "slots/effects/CollectInTurn.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/train/Train_Coins.h"
#include "slots/themes/train/Train_EffectMain.h"
#include "slots/themes/train/Train_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace Train;

namespace {

constexpr int kBonusFrameZ = 800, kCoinZ = 900, kCoinValueZ = 1000, kTrainCoinZ = 1900;

bool HasTrainCoin(int cell) { return TrainLogic().m_board.kind[cell] == kTrainCoin; }

}  // namespace

void Train_EffectMain::Put(int cell, int kind, Node* node, int z) {
    Cells().Remove(cell, kind);
    Cells().Add(cell, kind, node, z);
    node->setPosition(GetBonusPos(cell));
}

Node* Train_EffectMain::AddBonusFrame(int cell) {
    if (Node* frame = Cells().At(cell, kBonusFrame)) return frame;
    ExSkeletonAnimation* frame = CreateSkeleton(kBonusFrameSkeleton);
    Put(cell, kBonusFrame, frame, kBonusFrameZ);
    PlayMotion(frame, {.loop = "yellow"});
    return frame;
}

ExSkeletonAnimation* Train_EffectMain::AddCoin(int cell) {
    ExSkeletonAnimation* coin = CreateSkeleton(SkeletonOfCoin(TrainLogic().m_board.kind[cell]));
    Put(cell, kCoin, coin, HasTrainCoin(cell) ? kTrainCoinZ : kCoinZ);
    PlayMotion(coin, {.loop = "idle"});
    return coin;
}

void Train_EffectMain::ShowBonutSymbolAni(int cell, CoinState state) {
    if (Rule().judgeGridDisabled(cell)) return;
    const bool lands = state == CoinState::kLand;
    ExSkeletonAnimation* coin = AddCoin(cell);
    if (lands) {
        PlayCoinSound(HasTrainCoin(cell));
        PlayMotion(coin, {"appear", "idle"});
    }
    if (HasTrainCoin(cell)) return;
    AddBonusFrame(cell);
    const int kind = TrainLogic().m_board.kind[cell];
    Put(cell, kCoinValue,
        lands ? MakeCoin(kind, {"appear_num", "idle_num"}) : MakeCoin(kind, {"idle_num"}, -3), kCoinValueZ);
}

void Train_EffectMain::WakeTrainCoin(int cell) {
    Slot_BaseSound::PlayEffectSound("train_dragrespin_trigger");
    PlayMotion(AddCoin(cell), {"win2", "idle"});
}

void Train_EffectMain::SendTrainCoinOff(int cell) {
    auto* coin = Cells().At<ExSkeletonAnimation>(cell, kCoin);
    if (!coin) return;
    PlayMotion(coin, {"win3"});
    RemoveAfter(coin, 2.6f);
}

// --- from the bonus symbols to their cells

void Train_EffectMain::ShowBonusEffFirst() {
    for (int owner = 0; owner < kCells; ++owner) {
        const std::vector<int> group = TrainLogic().GroupOn(owner);
        const int count = static_cast<int>(group.size());
        if (count > 0) AddBonusFrame(owner);
        for (int i = 0; i < count; ++i) {
            const int cell = group[i];
            if (cell != owner && TrainLogic().m_iShowIcons[cell] == kBonus) continue;  // it has its own
            Node* coin = AddCoin(cell);
            coin->setLocalZOrder((HasTrainCoin(cell) ? kTrainCoinZ : kCoinZ) + 20 - cell);
            Node* value = MakeCoin(TrainLogic().m_board.kind[cell], {.loop = "idle_num"});
            Put(cell, kCoinValue, value, kCoinValueZ);
            for (Node* node : {coin, value}) {
                node->setPosition(GetBonusPos(owner) + getBonusPos(count, i));
                node->setScale(getBonusScale(count));
            }
        }
    }
}

// The coin of the symbol itself is the last of its group.
void Train_EffectMain::ShowBonusEffFirst2() {
    std::vector<int> cells;
    for (int owner = 0; owner < kCells; ++owner) {
        const std::vector<int> group = TrainLogic().GroupOn(owner);
        if (group.size() < 2) continue;
        for (const int cell : group)
            if (TrainLogic().m_iShowIcons[cell] != kBonus) cells.push_back(cell);
        cells.push_back(owner);
    }
    const auto spread = [this](int cell, const NextCoin& next) {
        flySingleBonus(cell);
        next(kCoinSeconds);
    };
    CollectInTurn(this, std::move(cells), 0, spread, [] {});
}

void Train_EffectMain::flySingleBonus(int cell) {
    constexpr float kSeconds = 0.15f;
    auto* coin = Cells().At<ExSkeletonAnimation>(cell, kCoin);
    auto* value = Cells().At<ExSkeletonAnimation>(cell, kCoinValue);
    if (!coin || !value) return;
    PlayMotion(coin, {"fly", "idle"});
    PlayMotion(value, {"fly_num"});
    for (Node* node : {coin, value})
        node->runAction(
            Spawn::create(ScaleTo::create(kSeconds, 1), MoveTo::create(kSeconds, GetBonusPos(cell))));
    RunLater(coin, kSeconds, [this, cell] { CoinHasArrived(cell); });
}

void Train_EffectMain::CoinHasArrived(int cell) {
    AddBonusFrame(cell);
    ShowBonutSymbolAni(cell, CoinState::kLand);
    if (m_pMainUILayer) static_cast<Train_MainUILayer*>(m_pMainUILayer.get())->HoldCell(cell);
}

}  // namespace SLOTCOMMON_NS
