// All that the player sees of the turbo bet.
#pragma once

#include <string>

#include "common/pieces/Skeletons.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/windows/offers/TurboBetReport.h"

namespace SLOTCOMMON_NS {

// A frame with a countdown around the total bet, and one pop-up at a time: of the beginning, of the facts, or
// of the end. It stands in the middle of the screen, and tells that when the time is over.
class Slot_BaseTurboBetAni : public ISlotTurboBet {
public:
    explicit Slot_BaseTurboBetAni(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}
    // "01:02:05"
    static std::string GetEndTime(int seconds);

    void onEnter() override;
    void OnTimer(int id) override;

    void SetAnchor(const Vec2& bottomBar) override { m_ptKuangPos = bottomBar; }
    void CreateEnterLayer() override;
    void CreateBottomKuangTipsAni(bool notifyOwner) override;
    void ChangeBottomKuangType(int skinType, int loopOnly) override;
    void CreateTipsLayer() override;
    void CreateOverTimeLayer() override;
    bool IsAsking() const override;

    void onBtnClose(Ref*);
    void onBtnSave(Ref*) { End(ScreenState::TurboStep::kKeepChosen); }
    void onBtnNoSave(Ref*) { End(ScreenState::TurboStep::kGivenUp); }

private:
    // In place of the one before it, and of what that was still to do.
    LayerColor* OpenPopUp(uint8_t darkness);
    void ClearPopUp();
    ExSkeletonAnimation* AddBanner(const Motion& motion, const char* heading, Label* amount);
    void FollowBar(float);
    void StartCountdown();
    void SetEndTimeLabel();
    void End(ScreenState::TurboStep choice);

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    WeakRef<Node> m_pTipsNode, m_pKuangNode;
    WeakRef<Label> m_pKuangTimeLabel, m_pTipsTimeLabel;
    Vec2 m_ptKuangPos;
    int m_iEndedBetIndex = 0;  // the one that the player could choose until now
    bool m_iCloseClick = false;
};

}  // namespace SLOTCOMMON_NS
