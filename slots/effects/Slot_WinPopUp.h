// A pop-up that counts a win up.
#pragma once

#include "slots/effects/Slot_PopUp.h"
#include "slots/effects/TimedCount.h"

namespace SLOTCOMMON_NS {

// It only shows the coins; the main screen pays them from its own books.
class Slot_WinPopUp : public Slot_PopUp {
public:
    void update(float seconds) override;
    bool onTouchBegan(Touch*, Event*) override;

    virtual void canTouch(float);
    virtual void OnClickGet(Ref*);
    // Collects: the full amount shows, and the pop-up leaves.
    virtual void scheduleAutoGet(float);

protected:
    Slot_WinPopUp(Slot_BaseMainUILayer* screen, int spins, int64_t win, float seconds, float usualStay);

    // --- hooks of a theme
    virtual void ShowAmount(int64_t amount);
    // The player has cut the count short, or collects by a touch.
    virtual void OnTouched() {}
    // The full amount shows. This waits for the player or the time.
    virtual void OnCounted() { CloseIn(m_style.stay.value_or(m_fUsualStay)); }

    void Begin() override;
    bool IsCounting() const { return m_count.IsRunning(); }
    void SkipCount();
    void ForbidTouches();

    int64_t m_llWinMoney;
    int64_t m_llShowMoney = 0;
    float m_fRollTime;
    TimedCount m_count;
    bool m_iCanTouch = false;
    WeakRef<Label> m_pMoneyLabel;  // a theme may have put its own here by the end of Decorate
    WeakRef<Node> m_pTouchTips;

private:
    void TimeIsUp() override { scheduleAutoGet(0); }
    void OnButton(Ref* sender) override { OnClickGet(sender); }
    void AddAmount();
    void AddHint();
    void BeginCount();
    void Tick(float);
    void EndCount();

    const float m_fUsualStay;
};

}  // namespace SLOTCOMMON_NS
