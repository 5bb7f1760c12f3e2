// The panel of past crashes, which slides in from the right.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// Two multiples of the server's day, and a badge for each crash that the room has kept. A tap beside it
// closes it, and cashes out if it's made for that.
class Rocket_HistoryCard : public PZGameLayer {
public:
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void onTouchEnded(Touch* touch, Event* event) override;

    // In or out.
    void OnBtnShowInfo();
    void Close() { Slide(false); }
    void OnRefreshBigHistoryInfo();
    void ReClear() { m_pGrid->removeAllChildren(); }
    void OnRefreshDayInfo(int first, int second);

private:
    bool IsBeside(const Touch* touch) const;
    Label* AddDayBox(int number, float y);
    void Slide(bool in);
    Vec2 PlaceOfPanel(bool in) const;

    RefPtr<Node> m_pPanel;
    RefPtr<ui::ScrollView> m_pGrid;
    RefPtr<Label> m_pFirstOfDay, m_pSecondOfDay;
};

}  // namespace ns_brrocket
