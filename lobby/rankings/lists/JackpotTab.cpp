#include "lobby/rankings/lists/JackpotTab.h"

#include "lobby/rankings/lists/VK_QvRankingJPInfoItem.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"

void JackpotTab::AddJackpotRow(const SlotJakpotRankingInfo& info, int index) {
    auto* item = make<VK_QvRankingJPInfoItem>(info);
    item->SetJPReplayCallBackInfo([this](const SlotJakpotRankingInfo* row) { CallBackRePlay(row); });
    item->SetJPCGameReplayCallBackInfo(
        [this](const SlotJakpotRankingInfo* row) { CallBackCGameRePlay(row); });
    AddRow(item, index);
}

void JackpotTab::CallBackRePlay(const SlotJakpotRankingInfo* row) {
    NoteReplay(*row, false);
    m_pWindow->CallBackShowRePlayInfo(row);
}

void JackpotTab::CallBackCGameRePlay(const SlotJakpotRankingInfo* row) {
    NoteReplay(*row, true);
    m_pWindow->CallBackShowCGameReplay(row);
}
