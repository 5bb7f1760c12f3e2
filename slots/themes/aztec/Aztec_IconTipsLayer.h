// What a symbol pays, for a player who taps it.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Aztec_MainUILayer;

// Lies over the whole window. It tells the main screen of taps on the board while that is idle; any tap
// closes the panel again.
class Aztec_IconTipsLayer : public PZGameLayer {
public:
    explicit Aztec_IconTipsLayer(Aztec_MainUILayer* screen);

    void onEnter() override;
    void onTouchesBegan(const std::vector<Touch*>&, Event*) override;
    void onTouchesEnded(const std::vector<Touch*>& touches, Event*) override;
    void CallBackStartTouch() { m_bTakesTaps = true; }
    void CallBackStopTouch() { m_bTakesTaps = m_bIsTap = false; }

    // The half of the board in which the symbol stands: the panel reaches from the point towards the other.
    enum Side { kLeft = 0, kRight = 1 };
    void CallBackIconPosAndValue(const Vec2& point, int code, Side side);

private:
    void OnClickBtn(Ref*);
    void setIconTips(int symbol, int height);
    void AddPays(int symbol, int height);
    void AddExplanation(int symbol, int height);
    void AddPanel(float width, int height);
    // The place is that on the left side.
    void AddPart(Node* part, const Vec2& place, int z = 0);

    const WeakRef<Aztec_MainUILayer> m_pMainUILayer;
    WeakRef<Node> m_pShown, m_pPanel;
    Side m_side = kLeft;
    bool m_bTakesTaps = true;
    bool m_bIsTap = false;  // nothing has stopped the touch since it began
};

}  // namespace SLOTCOMMON_NS
