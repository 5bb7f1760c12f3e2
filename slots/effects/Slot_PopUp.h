// What covers a slot game at its turning points: free games begin, a win is told.
#pragma once

#include "framework/PZGameLayer.h"
#include "slots/effects/Slot_PopUpStyle.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Builds itself from its style and takes all touches. It closes by its button or after its time, plays its
// leaving, and reports to the main screen once, which removes it. Themes derive from the classes in
// FeaturePopUps.h.
class Slot_PopUp : public PZGameLayer {
public:
    // Asked once, on entering.
    virtual Slot_PopUpStyle Style() const { return {}; }
    void onEnter() override;

    // Begins to leave, unless it has.
    void Close();
    bool IsClosing() const { return m_bClosing; }

protected:
    static constexpr float kUsualStay = 4;
    Slot_PopUp(Slot_BaseMainUILayer* screen, int spins);

    // --- hooks of a theme, in the order in which they come
    // All that the style names is there.
    virtual void Decorate() {}
    // Steps at events of the main layer. Each has run before the next hook comes, with or without art.
    virtual SkeletonStages AppearStages() { return {}; }
    virtual void OnLeave() {}
    virtual SkeletonStages LeaveStages() { return {}; }
    // The screen may change its looks behind the transition.
    virtual void OnChange() {}
    virtual void Report() = 0;

    // --- for the kinds of pop-ups
    virtual void Begin() { CloseIn(m_style.stay.value_or(kUsualStay)); }
    virtual void TimeIsUp() = 0;
    virtual void OnButton(Ref* sender) = 0;
    // In place of an earlier time.
    void CloseIn(float seconds);
    void KeepOpen() { unschedule(&Slot_PopUp::OnStayOver); }

    // --- for hooks
    // On the main layer's slot; without one on the pop-up itself.
    void AddPart(Node* node, const std::string& slot, const Vec2& place = {}, int z = 0);
    Label* AddNumber(const Slot_PopUpStyle::Number& look, int64_t value);
    static void ShowNumber(Label* label, const Slot_PopUpStyle::Number& look, int64_t value);
    // Named "PopUpButton", and in place of the style's.
    void SetButton(ui::Button* button);
    void FadeDimmer(uint8_t opacity, float seconds);
    template <class MainUILayer>
    MainUILayer* Screen() const {
        return static_cast<MainUILayer*>(m_pMainUILayer.get());
    }

    Slot_PopUpStyle m_style;
    const int m_iSpins;
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    WeakRef<Node> m_pBgLayer;
    std::vector<WeakRef<ExSkeletonAnimation>> m_vcLayer;  // as in the style
    WeakRef<ExSkeletonAnimation> m_pMainAni;              // an empty one if the style has no layers
    WeakRef<ui::Button> m_pButton;

private:
    void AddDimmer();
    ExSkeletonAnimation* AddLayer(const Slot_PopUpStyle::Layer& look);
    void AddLayers();
    void AddParts();
    void PlayOpeningSounds() const;
    void Appear();
    // How long its animations last.
    float Leave();
    void ChangeIn(float seconds);
    void OnStayOver(float) { TimeIsUp(); }
    void End();
    // Runs the steps whose events haven't come.
    void CatchUp();

    Slot_PopUpStyle::Layer m_mainLook;
    std::vector<std::function<void()>> m_unfinished;
    bool m_bClosing = false;
};

}  // namespace SLOTCOMMON_NS
