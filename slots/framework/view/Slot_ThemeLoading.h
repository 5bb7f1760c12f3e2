// The loading screen that nearly all themes share.
#pragma once

#include "slots/framework/view/Slot_BaseGameLoading.h"

namespace SLOTCOMMON_NS {

// A picture, and a bar on which a coin rolls. A theme says what is different, and adds its own pictures to
// Content() in its onEnter:
//
//     Panda_GameLoading() : Slot_ThemeLoading({.background = "Panda_loading_bg.jpg"}) {}
class Slot_ThemeLoading : public Slot_BaseGameLoading {
public:
    struct Look {
        std::string background = {};           // a picture file
        std::vector<std::string> sheets = {};  // beside those of the bar
        std::string barFrame = "slot_base_loading_jdt_bg.png", bar = "slot_base_loading_jdt.png";
        Vec2 barPlace{0, 100};  // from the middle of the lower edge
        float barWidth = 608;   // the coin's way
    };
    explicit Slot_ThemeLoading(Look look) : m_look(std::move(look)) {}

    void onEnter() override;
    void SetProgressValue(float part) override;
    void SetProgressVisible(bool visible) override;

protected:
    // Named "pBack" and "pLoadNode": the picture, and all that lies on it, whose middle is the window's. Both
    // pass their opacity on, so that themes can fade them.
    Node* Background() const { return m_pBackground.get(); }
    Node* Content() const { return m_pContent.get(); }

private:
    void AddBar();

    const Look m_look;
    WeakRef<Node> m_pBackground, m_pContent;
    WeakRef<ProgressTimer> m_pProgress;
    WeakRef<Sprite> m_pCoin;
    WeakRef<Label> m_pPercentLabel;
};

}  // namespace SLOTCOMMON_NS
