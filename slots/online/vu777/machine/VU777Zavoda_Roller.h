// One reel of the 777 machine.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/online/vu777/VU777Zavoda_Records.h"

namespace SLOTONLINE_NS {

class VU777Zavoda_MainUILayer;

// A drum on which symbols and blanks take turns, with the pay line in the middle of its window. It takes the
// base's fixed steps, but moves in its own way: it runs past its result and springs back. The feature reel
// may come to rest one row off first, and then wait, shake and nudge onto it.
class VU777Zavoda_Roller : public Slot_BaseRoller {
public:
    explicit VU777Zavoda_Roller(VU777Zavoda_MainUILayer* screen);

    void setIndex(int reel) override;
    void onEnter() override;

    // The first symbol is that of the pay line. An unknown nudge is none.
    void setResult(int nudge, std::span<const int> symbols) override;
    void setResultFlag(int, std::span<const int> flags) override;
    void SetNudgeType(int nudge);
    void startRoll() override;
    // A quick stop doesn't wait for symbols and blanks to take turns.
    void stopRoll(bool isQuick) override;
    void addRollTime(int steps) override;
    // For this spin: it slows down to a crawl, or races.
    void SetRollerReduceSpeed(bool reduces) { m_bReduceSpeed = reduces; }
    void SetRollerAddSpeed();
    // All its symbols tremble for a moment.
    void showRollShake();

    // The curve of a column's drum, so far above the pay line.
    enum CurvePart { kShiftX = 0, kScale = 1, kTurn = 2, kSkew = 3 };
    static float GetPosXByPosY(int column, float above, int part);

protected:
    void updateRoller() override;
    int getItemRandId() override;

private:
    // Beside the base's states.
    enum { kWaiting = 20, kShaking, kNudging };
    enum Row { kBottomRow, kPayLine, kTopRow, kRows };

    void InitAllRollerIcon();
    // What follows the symbol before it.
    int getShowItemRandId(const Slot_BaseIcon& before);

    void Spin();
    void WriteResult();
    void WriteCell(Slot_BaseIcon* icon, Slot_BaseIcon* below);
    void Overshoot();
    void SpringBack();
    void Wait();
    void Shake();
    void NudgeOntoResult();
    void Finish();

    void Place(Slot_BaseIcon* icon, float y) const;
    void Turn(float dy);
    // Puts the lowest symbol on top if it has left the window; else null.
    Slot_BaseIcon* Wrap();
    Slot_BaseIcon* BelowTop() const { return m_pIcon[m_pIcon.size() - 2]; }
    void FillTop();
    // How far up it has to go to stand in the bottom row.
    float WayToBottomRow(const Slot_BaseIcon& icon) const;
    VU777Zavoda_MainUILayer* Room() const;

    bool m_bFeatureReel = false;
    float m_fItemHeight = 110, m_fWindowHeight = 280, m_fBottomOffset = -25;
    int m_iNudgeType = kNoNudge;
    int m_iNextCell = kBottomRow;  // of the result
    int m_iWaitCount = 0, m_iQuickCount = 0;
    bool m_bQuickStop = false, m_bReduceSpeed = false, m_bAddSpeed = false;
    float m_fRollSpeed = 0, m_fStopSpeed = 0;  // points a step, downwards
    // Those that have the result's top and bottom cells, and the one that comes to rest in the bottom row
    // first.
    RefPtr<Slot_BaseIcon> m_pLastResultIcon, m_pLandIcon, m_pStopIcon;
};

}  // namespace SLOTONLINE_NS
