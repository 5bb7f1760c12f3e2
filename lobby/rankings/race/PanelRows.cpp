// The list in the panel beside a game, and the climb of the player's row.
#include <algorithm>

#include "app/net/CoinRace.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/race/RaceParts.h"
#include "lobby/rankings/race/VK_QvCoinRankInGameLayer.h"

using namespace rankings;

namespace {

// The row in which the player's own one stands while the list passes by. The ranks up to it are at the top.
constexpr int kClimbRow = 4;
constexpr float kSecondsPerRank = 0.1f, kPanelRowHeight = 68, kGlimpse = 30;

int PanelRowCount() { return static_cast<int>(Race().m_vcCoinRankInfoNew.size()); }

Vec2 TopOffset() { return {0, 302 - kPanelRowHeight * PanelRowCount()}; }

// Places count from 1. One that isn't in the list any more is the nearest that is.
Vec2 OffsetOfPlace(int place, bool alwaysGlimpses = false) {
    const int below = PanelRowCount() - std::clamp(place, 1, PanelRowCount());
    return {0, -below * kPanelRowHeight + (below > 0 || alwaysGlimpses ? kGlimpse : 0)};
}

void ShowPromotion(const Node* row, const Promotion& promotion) {
    SetPicture(row, "Image_Level_iCon", LevelIcon(promotion.level));
    SetShown(row, "Image_icon_up", promotion.Arrow() != nullptr);
    if (promotion.Arrow()) SetPicture(row, "Image_icon_up", promotion.Arrow());
}

}  // namespace

ssize_t VK_QvCoinRankInGameLayer::numberOfCellsInTableView(TableView*) { return PanelRowCount(); }

TableViewCell* VK_QvCoinRankInGameLayer::tableCellAtIndex(TableView* table, ssize_t index) {
    TableViewCell* cell = table->dequeueCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    // Scripts may have changed the rows since they were counted.
    if (index < PanelRowCount())
        PutAt(cell, createTableCell(Race().m_vcCoinRankInfoNew[index]), {kRowSize.width / 2, 0});
    return cell;
}

ui::Widget* VK_QvCoinRankInGameLayer::CopyRow(int rank, int64_t coins) const {
    ui::Widget* row = m_pRowModel->clone();
    row->setVisible(true);
    row->setAnchorPoint({0.5f, 0});
    SetShown(row, "Image_BG", false);
    SetText(row, "Fnt_Number", std::to_string(rank));
    SetText(row, "Text_Score", Amount(coins, kShort));
    return row;
}

ui::Widget* VK_QvCoinRankInGameLayer::createTableCell(const InCoinRankInfoDef& row) const {
    ui::Widget* widget = CopyRow(row.iRankNo, row.llTotalMoney);
    SetShown(widget, "Image_BG", row.iUserId == User().iUserID);
    ShowPromotion(widget, {Race().m_iCurLevel, row.iRankNo});
    return widget;
}

void VK_QvCoinRankInGameLayer::CallBackRefreshUI(int change) {
    if (!m_pTable) return;
    const VK_QvCoinRankModel& race = Race();
    const bool hasRows = PanelRowCount() > 0 && race.m_llGameMoney > 0 && race.m_iGameRankReady != 0;
    m_pEmptyText->setVisible(!hasRows);
    m_pTable->setVisible(hasRows);
    if (!hasRows) return;
    m_pTable->reloadData();

    const int now = race.m_iMyRank, before = race.m_iLastMyRank != 0 ? race.m_iLastMyRank : now;
    log("iNowRanknum ------[%d] -----iOldRanknum[%d] -- iNowViewListIndex[%d]iOldViewListIndex[%d]", now,
        before, race.m_iCurSprRankNum, race.m_iSprRankNum);
    const bool hasRisen = now >= 1 && before > now && race.m_iCurSprRankNum != race.m_iSprRankNum;
    if (hasRisen && change == CoinRace::kRankFarUp && !m_bOpen) {
        MoveToShowPanel(true);
        CallBalckOpenOrCloseActivelist(false);
    }
    if (hasRisen && m_bOpen && (change == CoinRace::kRankUp || change == CoinRace::kRankFarUp))
        return Climb(before, now);
    m_pTable->setContentOffset(now <= kClimbRow ? TopOffset() : OffsetOfPlace(race.m_iCurSprRankNum));
}

// The list passes by until its top is reached; from there the row itself rises.
void VK_QvCoinRankInGameLayer::Climb(int from, int to) {
    const float scrollSeconds = std::max(from - std::max(to, kClimbRow), 0) * kSecondsPerRank;
    m_pTable->setTouchEnabled(false);
    m_pTable->setContentOffset(from <= kClimbRow ? TopOffset() : OffsetOfPlace(Race().m_iSprRankNum));
    m_pTable->setContentOffsetInDuration(
        to <= kClimbRow ? TopOffset() : OffsetOfPlace(Race().m_iCurSprRankNum, true), scrollSeconds);
    AddClimber(from, to, scrollSeconds);
    m_iShownRank = from;
    schedule(&VK_QvCoinRankInGameLayer::aniChangeNum, kSecondsPerRank);
}

void VK_QvCoinRankInGameLayer::AddClimber(int from, int to, float scrollSeconds) {
    const int rowsUp = std::max(kClimbRow - to, 0);
    const auto add = [&](const std::string& half, int z, float endSeconds, std::function<void()> ended) {
        ExSkeletonAnimation* effect =
            CreateSkeleton("slot_jbccyxn_Eff_activity", {"cx_" + half, "loop_" + half});
        const auto arrive = [this, effect, half] {
            effect->setAnimation(0, "xs_" + half, false);
            ShowClimbingRank(Race().m_iMyRank);
            m_pClimbingRow = nullptr;
        };
        effect->runAction(
            Sequence::create(DelayTime::create(scrollSeconds),
                             MoveBy::create(rowsUp * kSecondsPerRank, Vec2(0, rowsUp * kPanelRowHeight)),
                             CallFunc::create(arrive), DelayTime::create(endSeconds), CallFunc::create(ended),
                             RemoveSelf::create()));
        return PutAt(m_pClimbPlace, effect, {0, -85}, z);
    };
    m_pClimbPlace->removeAllChildren();  // of a climb that is still under way
    ExSkeletonAnimation* behind = add("d", 1, 0.53f, [] {});
    add("u", 2, 1.4f, [this] { m_pTable->setTouchEnabled(true); });

    ui::Widget* row = CopyRow(from, Race().m_llGameMoney);
    row->setName("pAniCell");
    SetPicture(row, "Image_Level_iCon", LevelIcon(Race().m_iLevel));
    AttachToSlot(behind, "xinxi", row)->setPosition(0, -kPanelRowHeight / 2);
    m_pClimbingRow = row;
}

void VK_QvCoinRankInGameLayer::aniChangeNum(float) {
    if (m_iShownRank > Race().m_iMyRank) ShowClimbingRank(--m_iShownRank);
    if (m_iShownRank <= Race().m_iMyRank) unschedule(&VK_QvCoinRankInGameLayer::aniChangeNum);
}

void VK_QvCoinRankInGameLayer::ShowClimbingRank(int rank) {
    SetText(m_pClimbingRow.get(), "Fnt_Number", std::to_string(rank));
    ShowPromotion(m_pClimbingRow.get(), {Race().m_iLevel, rank});
}
