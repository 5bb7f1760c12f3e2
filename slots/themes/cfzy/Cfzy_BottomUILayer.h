// Cfzy's bottom bar, which has a second stop button for long wins.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Cfzy_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    static constexpr int kCanStopWin = 4;  // one more status

    explicit Cfzy_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "EOF_btn_base_spin", .stopSound = "EOF_reel_stop"}) {}

    void setSpinStopStatus(int status) override;
    void ChangeSpinSkinByType(int propId, int source) override;
    void SetReplaySpinType() override;
    void OnClickBtn(Ref* sender) override;

protected:
    // The first free spin has nothing to keep yet.
    bool KeepsWin() const override { return Slot_BaseBottomUILayer::KeepsWin() && IsInFreeGames(); }
    int AutoSpinsToShow() const override;
    bool BurnsWhileStoppable() const override;

private:
    // At least one has been played.
    static bool IsInFreeGames();
    void DrawBigWinStopButton();

    WeakRef<ui::Button> m_pBigWinStopBtn;
    std::array<WeakRef<Sprite>, 3> m_pBigWinStopWord;
};

}  // namespace SLOTCOMMON_NS
