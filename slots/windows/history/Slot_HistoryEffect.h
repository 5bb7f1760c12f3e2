// A past win, played once more.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/TimedCount.h"
#include "slots/windows/history/Slot_HistoryBigWin.h"

namespace SLOTCOMMON_NS {

using Rivo_AniBigWin = Slot_BaseAniSpine;
using Jjbx_AniBigWin = Slot_BaseAniSpine;
using Csfff_AniBigWin = Slot_BaseAniSpine;
using Vozo_AniFreeResult = Slot_BaseAniSpine;
using Rivo_AniJackpot = Slot_BaseAniSpine;
using Jjbx_AniJackpot = Slot_BaseAniSpine;

// Shows the animation that the game had for it, with its sound, and counts the amount up. The theme's folder
// must be searched already.
class Slot_HistoryEffect : public PZGameLayer {
public:
    explicit Slot_HistoryEffect(LocalHistoryBigWin win) : m_win(win) {}
    // False while the theme's own animation hasn't been downloaded.
    static bool HasItsFiles(const LocalHistoryBigWin& win);

    void onEnter() override;
    void update(float seconds) override;

private:
    // How long it counts, and to which sound.
    struct Show {
        float seconds = 0;
        std::string sound = {};
    };
    Show Build();
    Show BuildBigWin();
    Show BuildJackpot();
    Show BuildFullPlate();
    Show BuildMaxWin();
    Show BuildFdllJackpot();
    Show BuildFmycJackpot();
    Show BuildVozoJackpot();
    Show BuildCfzyJackpot();
    Show BuildYnhsJackpot();

    // That animation, and then the next one again and again.
    void AddAni(const char* skeleton, int index, const Vec2& place, int z);
    void changeAniBigWin(float);
    Label* NewAmount(const char* font, const Vec2& place, float scale);
    void AddAmount(const char* font, const Vec2& place, float scale, bool fadesIn = false);

    const LocalHistoryBigWin m_win;
    TimedCount m_count;
    WeakRef<Label> m_pMoneyLabel;
    float m_fMaxWidth = 530, m_fLabelScale = 0.45f;  // of the amount as it counts; without a width it's left
    WeakRef<Slot_BaseAniSpine> m_pAni;
    int m_iLoopIndex = 0;
};

}  // namespace SLOTCOMMON_NS
