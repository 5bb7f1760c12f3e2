// The number pad for the multiple at which a bet is cashed out.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// It hands the multiple to the view, unless the slot's bet is live by then. Beside it only "cash out" hears
// touches.
class Rocket_KeyBoardLayer : public PZGameLayer {
public:
    static constexpr char kDeleteKey = '(';  // as the keys' font has it

    explicit Rocket_KeyBoardLayer(int slot) : m_iSlot(slot) {}
    void initCallBack(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

    // The entry after one more key: a digit, the point, or kDeleteKey.
    static std::string Typed(std::string entry, char key);
    // In hundredths; the room limits it.
    static int MultipleOf(const std::string& entry);

private:
    void AddKey(Node* pad, char key, const char* frame, const Vec2& place);
    void OnClickBtn(char key);
    void OnClickSureBtn();
    // False while the last press is too recent.
    bool TakePress();

    const int m_iSlot;
    ViewRef m_pCallBack;
    RefPtr<Label> m_pEntryLabel;
    std::string m_strEntry;
    bool m_bCanClick = true;
};

}  // namespace ns_brrocket
