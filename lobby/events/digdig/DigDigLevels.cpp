// The bar of a tier's levels, and the prizes on it.
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/events/digdig/ShowPrizeLayer.h"
#include "lobby/events/digdig/VK_DigDigLevelLayer.h"

using namespace digdig;

namespace {

constexpr int kStepPrizes = 5;
constexpr float kStepWidth = 88;
constexpr const char* kPrizePage = "plyer";

// Prizes count from 0, which is that for reaching level 2.
float MarkerX(int prize) { return -585 + kStepWidth * static_cast<float>(prize); }
// The bar begins at -593, so that its right end meets the marker of the prize just reached: level
// 3 gives 96, which ends at -497, and so does MarkerX(1). Level 1 would give -80 and is held at 0.
float BarWidth(int level) { return std::max(kStepWidth * static_cast<float>(level) - 168, 0.0f); }

}  // namespace

void VK_DigDigLevelLayer::AddProgress() {
    constexpr float kBarY = 212;
    const float left = MarkerX(0) - BarWidth(2);
    m_pProgressNode = AddGroup(this, {-30, 0});
    AddFrame(m_pProgressNode, "VK_jcwb_zjm_jd_t.png", {left + BarWidth(kWheelLevel) / 2, kBarY});
    m_pProgressBar = AddStretched(m_pProgressNode, "VK_jcwb_zjm_jd_t2.png", {4, 8}, {left, kBarY},
                                  {.anchor = kLeft, .name = "pProgressBar"});
    AddSkeleton(m_pProgressNode.get(), kGrandSkeleton, {{}, "zp_idle"}, {MarkerX(kStepPrizes), kBarY});
    for (int prize = 0; prize < kStepPrizes; ++prize) {
        AddFrame(m_pProgressNode, "VK_jcwb_zjm_jd_jbd.png", {MarkerX(prize), kBarY});
        AddFrame(m_pProgressNode, FormatText("VK_shop_icon_coin_0%d.png", prize + 1), {MarkerX(prize), 215},
                 {.scale = 0.4f});
    }
    // The group starts 30 to the left, slides 8 past its place and settles at 0.
    ComeIn(m_pProgressNode, 0.46f, {MoveTo::create(0.2f, Vec2(8, 0)), MoveTo::create(0.17f, Vec2())});
}

void VK_DigDigLevelLayer::SetBarWidth(float width) {
    m_pProgressBar->setContentSize({width, 8});
    m_pProgressBar->setVisible(width > 0);
}

// Can run again for the same level: the tags tell what is there already, and just the missing
// parts are added. At level 3 prizes 0 and 1 are marked as taken, while 2 to 4 show their amounts.
void VK_DigDigLevelLayer::SetLevel(int level) {
    m_iLevel = level;
    SetBarWidth(BarWidth(level));
    Node* bar = m_pProgressNode;
    for (int prize = 0; prize < kStepPrizes; ++prize) {
        const bool isTaken = prize < level - 1;
        if (isTaken) bar->removeChildByTag(kPrizeTag + prize);
        const int tag = (isTaken ? kTakenTag : kPrizeTag) + prize;
        if (bar->child(tag)) continue;
        if (isTaken) {
            AddSkeleton(bar, kGrandSkeleton, {{}, "ylq_idle"}, {MarkerX(prize), 214})->setTag(tag);
            continue;
        }
        Node* plate = AddGroup(bar, {MarkerX(prize), 142});
        plate->setTag(tag);
        AddFrame(plate, "VK_jcwb_zjm_jd_szd.png");
        AddText(plate, Amount(Model().m_TierInfo[m_iType - 1].llStepPrize[prize], kShort),
                {20, {255, 226, 111}, kBold}, {});
    }
}

// m_iLevel keeps its old value while the bar grows; GetPrize raises it afterwards.
void VK_DigDigLevelLayer::AddLevel(int level) {
    const auto grow = [this](float width) { SetBarWidth(width); };
    runAction(Sequence::create(ActionFloat::create(0.7f, BarWidth(m_iLevel), BarWidth(level), grow),
                               CallFunc::create([this, level] { GetPrize(level); })));
}

// Reaching level 2 brings prize 0, which is asked for as number 1. Level 7 brings prize 5, for
// which nothing is asked here: the wheel is created instead.
void VK_DigDigLevelLayer::GetPrize(int level) {
    const int prize = level - 2;
    m_iLevel = level;
    if (!m_pProgressNode->child(kTakenTag + prize)) {
        AddSkeleton(m_pProgressNode, kGrandSkeleton, {"lq", "ylq_idle"}, {MarkerX(prize), 214})
            ->setTag(kTakenTag + prize);
    }
    if (level < kWheelLevel) return m_pMainLayer->CallBackGetJp(m_iType, prize + 1);
    m_pMainLayer->CreateZpLayer(m_iType);
    OnBtnExit();
}

void VK_DigDigLevelLayer::CreateBjAni() {
    const int64_t coins = Model().m_llJpMoney;
    // GetPrize has raised m_iLevel by now, so this yields the number of the board just cleared,
    // counted as in ContinueTouch: level 2 of tier 1 gives 1, and level 3 of tier 2 gives 8.
    Report(kWinsPrize, m_iLevel + kLastLevel * m_iType - 7, static_cast<int>(coins / kMillion));
    addChild(make<ShowPrizeLayer>(coins, m_pMainLayer->Host(), [this] { ContinueJp(); }), 100, kPrizePage);
}

void VK_DigDigLevelLayer::ContinueJp() {
    removeChildByName(kPrizePage);
    SetLevel(m_iLevel);
    // No cell has been dug on the next board yet, so -1 goes in place of one.
    m_pMainLayer->CallBackGetLevelInfo(m_iType, -1, VK_DigDigMainLayer::kNextLevel);
}
