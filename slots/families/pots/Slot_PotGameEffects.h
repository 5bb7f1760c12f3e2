// What the games with a pot show alike above their reels, and in front of them when they open.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

class Slot_PotGameEffects : public Slot_BaseEffectMain {
public:
    void ShowWin(const SlotCells& cells) override { ShowWinInColumns(cells); }
    void playItemLightEffect(int column, int symbol) override;
    void playColLightEffect(int column) override;
    void removeColLightEffect() override { Cells().removeChildByName(kColumnLight); }
    // To a column, or off with a negative number.
    void MoveColLight(int column) { column < 0 ? removeColLightEffect() : playColLightEffect(column); }
    void play5OfAKindEffect(float& seconds) override;

protected:
    static constexpr Vec2 kPotPlace{0, 320};
    // The style has no win frame. The light's scale is that of its height.
    Slot_PotGameEffects(Slot_BaseMainUILayer* screen, CellEffectsStyle style, const Vec2& frameScale,
                        float lightScale);
    // A wild has come to the pot.
    void ReachPot() const;

private:
    static constexpr const char* kColumnLight = "column_light";
    const Vec2 m_frameScale;
    const float m_lightScale;
};

// Shows the symbols of the present bet for three seconds, and then calls CallBackUserLoginOK.
class Slot_PotGameSplash : public PZGameLayer {
public:
    void onEnter() override;
    void scheduleEnter(float);

protected:
    // The picture is the left half of its panel.
    Slot_PotGameSplash(Slot_BaseMainUILayer* screen, std::string panel);
    virtual void FillPanel() = 0;
    void AddSymbol(Slot_BaseIcon* icon, int symbol, float x, float scale = 1);

private:
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    const std::string m_strPanel;
};

}  // namespace SLOTCOMMON_NS
