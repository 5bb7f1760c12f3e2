/*
 * Draws what the rows of the rankings share. Build lays the background and then calls the
 * subclass's ScheduleShowInfo, which adds the rank, the button and its own columns on top.
 */
#include "lobby/rankings/lists/RankingRow.h"

#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"

void RankingRow::Build() {
    setTouchEnabled(true);
    AddFrame(this, "VK_rank_xx_bg.png", MiddleOf(*this));
    ScheduleShowInfo(0);
}

void RankingRow::AddRank(int rank) {
    constexpr const char* kMedals[] = {"XK_phb_jp_gold.png", "XK_phb_jp_silver.png", "XK_phb_jp_copper.png"};
    constexpr int kPlainPlate = 4;
    // Ranks 1 to 3 get a medal and their own plate; others, 0 and below included, share plate 4
    // and show the number.
    const bool hasMedal = rank >= 1 && rank <= std::ssize(kMedals);
    AddFrame(this, FormatText("VK_rank_xx_%d.png", hasMedal ? rank : kPlainPlate), {96, 46});
    if (hasMedal)
        AddFrame(this, kMedals[rank - 1], {38, 88}, {.scale = 0.41f, .anchor = {0.5f, 1}});
    else
        AddText(this, std::to_string(rank), {54, {151, 58, 81}, kBold}, {38, kMiddleLine});
}

void RankingRow::AddButton(int userId) {
    m_iUserId = userId;
    PutAt(this, CreateEmptyButton(kSize, "BtnRow", [this](Ref* sender) { onBtnShow(sender); }),
          MiddleOf(*this));
}

void RankingRow::onBtnShow(Ref*) {
    PlayClick();
    if (m_onClick) m_onClick(m_iUserId);
}
