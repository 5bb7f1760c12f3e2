// A jackpot that somebody has won, with the button for its replay.
#pragma once

#include "lobby/rankings/lists/RankingRow.h"

class VK_QvRankingJPInfoItem : public RankingRow {
public:
    using ReplayCallBack = std::function<void(const SlotJakpotRankingInfo* row)>;

    explicit VK_QvRankingJPInfoItem(const SlotJakpotRankingInfo& info) : m_info(info) {}

    // For slot games, and for those in script.
    void SetJPReplayCallBackInfo(const ReplayCallBack& callBack) { m_onReplay = callBack; }
    void SetJPCGameReplayCallBackInfo(const ReplayCallBack& callBack) { m_onCGameReplay = callBack; }

    void ScheduleShowInfo(float) override;
    void onBtnRePlay(Ref*) { AskForReplay(m_onReplay); }
    void onBtnCGameRePlay(Ref*) { AskForReplay(m_onCGameReplay); }

private:
    void AddWin();
    void AddReplayButton();
    void AskForReplay(const ReplayCallBack& callBack) const;

    SlotJakpotRankingInfo m_info;
    ReplayCallBack m_onReplay, m_onCGameReplay;
};
