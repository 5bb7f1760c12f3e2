// A jackpot in dice, plinko or cases: who has won what, and a drawing of the result.
#pragma once

#include <array>
#include <functional>
#include <string>

#include "framework/PZGameLayer.h"
#include "lobby/logic/ReplayFile.h"
#include "lobby/logic/records/Ranking.h"

// It draws the first record of the replay file. Without a sound one it only says so.
class VK_QvCGameRankingDetailLayer : public PZGameLayer {
public:
    // Both before it comes on stage.
    void InitInfo(const SlotJakpotRankingInfo& info) { m_info = info; }
    void initCallBack(std::function<void()> onClosed) { m_onClosed = std::move(onClosed); }

    void onEnter() override;
    void onBtnClose(Ref* sender);
    void onBtnPlay(Ref* sender);

private:
    void AddPlayer(Node* frame);
    void AddHeader(Node* panel) const;
    void AddResultBoxes(Node* panel);
    // Boxes without a value are hidden.
    void ShowResults(std::initializer_list<std::string> values);
    void AddPlayButton(Node* frame);
    void ReadReplayFile();
    // False if there is nothing to draw.
    bool ReadReplayFileInDetail(const ReplayFile& file);

    // --- ScriptReplayDrawings.cpp
    void RedrawDice(int slider, int dice);
    void RedrawPlinko(int setting, int count);
    void RedrawCases(int box, int level, int multiplier);

    SlotJakpotRankingInfo m_info;
    std::function<void()> m_onClosed;
    RefPtr<Node> m_pMain, m_pDrawing;
    std::array<RefPtr<Node>, 3> m_boxes;
};
