// The window of the player's big wins.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "slots/windows/history/Slot_HistoryBigWin.h"

namespace SLOTCOMMON_NS {

// Stands in the middle of a lobby and shows one win a page, of the newest or of the largest ones. A win whose
// theme hasn't been downloaded leaves the last page in view.
class Slot_HistoryLayer : public PZGameLayer {
public:
    Slot_HistoryLayer() { SetNeedDiableOtherTouch(true); }
    void onEnter() override;
    void onExit() override;

    // A Slot_HistoryBigWin::List, from its first page.
    void SetHistoryType(int type);
    void SetHistoryPage(int page);

private:
    void AddControls();
    void AddTab(int list, const char* name, const Vec2& place);
    ui::Button* AddControl(const char* name, const char* face, const Vec2& place,
                           std::function<void()> action);
    void NextFramePlayAni(Ref*);
    void Turn(int pages);
    void ShowScenery();
    void Share();

    int m_iPage = 0;
    std::vector<LocalHistoryBigWin> m_vcHistory;
    LocalHistoryBigWin m_shown;
    std::vector<std::string> m_vcSearchPaths;  // as they were before the themes' folders came
    std::array<WeakRef<Node>, 2> m_pTabBtn, m_pTabMark;
    WeakRef<Node> m_pBackground, m_pEffect;
    WeakRef<Label> m_pTitle;
};

}  // namespace SLOTCOMMON_NS
