#include "slots/themes/train/Train_EffectMain.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/train/Train_Coins.h"
#include "slots/themes/train/Train_Icon.h"
#include "slots/themes/train/Train_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace Train;
using Pose = CellEffects::Pose;

namespace {

constexpr const char* kWildSkeleton = "slot_S_wild_Eff_VezereZoraz";
constexpr int kSpecialZ = 300, kPlainZ = 600, kAboveShadeZ = 1300;

CellEffectsStyle TrainCells() {
    const Motion idle{.loop = "idle"}, land{"appear", "idle"};
    std::vector<SymbolLook> symbols = {{.symbol = kScatter,
                                        .skeleton = "slot_S_scatter_Eff_VezereZoraz",
                                        .idle = idle,
                                        .land = land,
                                        .win = {"win"},
                                        .wish = {.loop = "wish"},
                                        .landSound = "train_scatter_appear",
                                        .z = kAboveShadeZ},
                                       {.symbol = kWildSymbol,
                                        .skeleton = kWildSkeleton,
                                        .idle = {.loop = "idle1"},
                                        .land = {"appear", "idle1"},
                                        .z = kSpecialZ},
                                       {.symbol = kBonus, .skeleton = kBonusFrameSkeleton, .z = kSpecialZ}};
    const auto add = [&](std::string skeleton, const char* skin, Motion win) {
        symbols.push_back({.symbol = static_cast<int>(symbols.size()),
                           .skeleton = std::move(skeleton),
                           .skin = skin,
                           .idle = idle,
                           .land = land,
                           .win = std::move(win),
                           .z = kPlainZ});
    };
    for (int high = 3; high <= 6; ++high)
        add(FormatText("slot_S%d_Eff_VezereZoraz", high), "", {"win", "win_loop"});
    for (const char* low : {"A", "K", "Q", "J", "10"}) add("slot_S_low_Eff_VezereZoraz", low, {"win"});
    return {.first = {-322, 129}, .step = {162, -159}, .symbols = std::move(symbols)};
}

Motion CoinMotion(Pose pose) {
    switch (pose) {
        case Pose::kLand: return {"appear", "idle"};
        case Pose::kWin: return {"win", "win_loop"};
        case Pose::kWish: return {.loop = "wish"};
        default: return {.loop = "idle"};
    }
}

constexpr int kLinePictures[] = {0,  0,  0,  18, 18, 17, 17, 8,  8, 8, 8, 9, 9,  1,  1,  1,  1,
                                 17, 17, 16, 16, 10, 10, 15, 15, 7, 7, 6, 6, 14, 14, 13, 13, 12,
                                 12, 12, 12, 11, 11, 19, 19, 3,  3, 3, 3, 4, 4,  4,  4,  5};
constexpr int kMirroredLines[] = {28, 30, 32, 35, 36, 45, 46, 49};
constexpr int kUpsideDownLines[] = {4,  6,  7,  10, 12, 14, 15, 18, 20, 21,
                                    23, 26, 34, 35, 38, 40, 41, 43, 46, 48};

float HeightOfLine(int line) {
    switch (line) {
        case 1:
        case 8:
        case 15:
        case 41: return 132;
        case 2: return -198;
        case 5: return -193;
        case 6: return 143;
        case 7:
        case 16:
        case 42: return -186;
        default: return -27;
    }
}

}  // namespace

Train_EffectMain::Train_EffectMain(Slot_BaseMainUILayer* screen)
    : AllAboardEffects(screen, TrainCells(),
                       {.frame = {"slot_S_frame_Eff_VezereZoraz", {0, -5}},
                        .lightZ = 415,
                        .columnFrameY = 137.5f,
                        .columnFrameZ = 500,
                        .shade = {.middle = {-325, -33}, .size = {164, 491}, .z = 1000},
                        .nearWin = "slot_nearwin_Eff_VezereZoraz",
                        .nearWinPlace = {-324, -8},
                        .nearWinZ = 1001}) {}

Slot_BaseIcon* Train_EffectMain::NewIcon() { return make<Train_Icon>(nullptr); }

// --- symbols

void Train_EffectMain::ShowSymbolItemAni(int symbol, int cell, Pose pose) {
    if (Rule().judgeGridDisabled(cell)) return;
    ExSkeletonAnimation* skeleton = Cells().ShowSymbol(cell, symbol, pose);
    if (symbol == kWildSymbol && pose == Pose::kWin) ShowWinningWild(skeleton, cell);
    if (symbol == kBonus) ShowBonusCoins(skeleton, cell, pose);
}

// Those that win one above the other become one, which the highest shows.
void Train_EffectMain::ShowWinningWild(ExSkeletonAnimation* wild, int cell) {
    const auto wins = [cell](int other) {
        return other >= 0 && other < kCells && ColumnOf(other) == ColumnOf(cell) &&
               Rule().getItemId(other) == kWildSymbol && Rule().getSlotPrizeResult().iWinPos[other] == 1;
    };
    if (wins(cell - 1)) return;
    int count = 1;
    while (wins(cell + count)) ++count;
    wild->setLocalZOrder(wild->getLocalZOrder() + 10);
    PlayMotion(wild, {FormatText("1_to_%d", count), FormatText("win%d", count)});
}

// Without art the reel's picture stays, which has the coins.
void Train_EffectMain::ShowBonusCoins(ExSkeletonAnimation* frame, int cell, Pose pose) {
    const std::vector<int> group = TrainLogic().GroupOn(cell);
    const int count = static_cast<int>(group.size());
    const auto kindOf = [](int member) { return +TrainLogic().m_board.kind[member]; };
    if (pose == Pose::kLand) PlayCoinSound(std::ranges::count(group, kTrainCoin, kindOf) > 0);
    if (!HasArt(frame)) return;
    for (int i = 0; i < count; ++i) {
        auto* coin = frame->child<ExSkeletonAnimation>(i);
        if (!coin) {
            PlayMotion(frame, {.loop = count == kMostCoins ? "blue" : "yellow"});
            coin = AddSkeleton(frame, SkeletonOfCoin(kindOf(group[i])), {}, getBonusPos(count, i));
            coin->setTag(i);
            coin->setScale(getBonusScale(count));
            coin->addChild(MakeCoin(kindOf(group[i]), {"appear_num", "idle_num"}));
        }
        if (!ComesToLoop(coin, CoinMotion(pose), CoinMotion(Pose::kLand))) PlayMotion(coin, CoinMotion(pose));
    }
}

void Train_EffectMain::LiftSymbols(Wish wish) {
    for (int cell = 0; cell < kCells; ++cell) {
        const int symbol = Cells().SymbolAt(cell);
        if (symbol < 0 || symbol > kBonus) continue;
        const bool isLifted = wish == kBoth || IsWished(symbol, wish);
        if (isLifted) ShowSymbolItemAni(symbol, cell, Pose::kWish);
        if (wish == kNoWish && symbol != kWildSymbol)
            ShowSymbolItemAni(symbol, cell, Pose::kIdle);
        else
            Cells().At(cell)->setLocalZOrder((isLifted ? kAboveShadeZ : kSpecialZ) + cell);
    }
}

float Train_EffectMain::showWildAni(int column, int rows) {
    constexpr float kSecondsEachRow = 0.6f;
    const float seconds = kSecondsEachRow * std::abs(rows);
    Slot_BaseSound::PlayEffectSound("train_wild_nudge");
    Node* window = ClippingRectangleNode::create({-100, -268.5f, 200, 477});
    window->setPositionX(GetPos(column, 0).x);
    Cells().addChild(window, 1000);
    for (int row = 0; row < kRows; ++row)
        AddSkeleton(window, kWildSkeleton, {.loop = "idle1"}, {0, GetPos(column, row + rows).y})
            ->runAction(EaseInOut::create(MoveTo::create(seconds, Vec2(0, GetPos(column, row).y)), 2));
    RunLater(window, seconds, [this, window, column] {
        window->removeFromParent();
        if (m_pMainUILayer) static_cast<Train_MainUILayer*>(m_pMainUILayer.get())->setIconWild(column);
    });
    return seconds;
}

// --- lines

void Train_EffectMain::showWinLine(int line, int count) {
    // Where it begins behind two symbols, by the rows that it then climbs or falls.
    constexpr float kBegins[kRows] = {-80, -91, -130}, kColumnWidth = 162;
    if (count < 2 || count >= kColumns || line < 0 || line >= std::ssize(kLinePictures)) return;
    const SlotColumns& cells = Rule().getConfLineRules(line);
    const int rows = std::min(std::abs(RowOf(cells[count]) - RowOf(cells[count - 1])), kRows - 1);
    m_pWinLine = ClippingRectangleNode::create({kBegins[rows] + kColumnWidth * (count - 2), -273, 492, 485});
    Cells().addChild(m_pWinLine.get(), 100);
    Sprite* picture = AddSlotPicture(
        m_pWinLine.get(), FormatText("slot_vado_line_%d.png", kLinePictures[line]), {0, HeightOfLine(line)});
    picture->setFlippedX(std::ranges::count(kMirroredLines, line) > 0);
    picture->setFlippedY(std::ranges::count(kUpsideDownLines, line) > 0);
}

void Train_EffectMain::showWinLineBg(int cell) {
    const char* look = AllAboardState::m_iGameMode == kFreeGame ? "free" : "base";
    Put(cell, kLineBg, CreateSlotPicture(FormatText("slot_vado_game_%s_d%d.png", look, RowOf(cell) + 1)),
        200);
}

void Train_EffectMain::removeItemEffectExceptWild() {
    AllAboardEffects::removeItemEffectExceptWild();
    if (m_pWinLine) std::exchange(m_pWinLine, nullptr)->removeFromParent();
    for (const int kind : {kLineBg, kBonusFrame, kCoin, kCoinValue}) Cells().RemoveKind(kind);
}

}  // namespace SLOTCOMMON_NS
