// The toast of the rocket game, there is only one.
#pragma once

#include "common/messages/WordTip.h"
#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

class Rocket_GameWordTips : public WordTip {
public:
    enum Mode { kReplace = 0, kYield = 3 };  // to one that is still shown

    static Rocket_GameWordTips* sharedGameWordTips() { return Lasting<Rocket_GameWordTips>(); }

    // It stays a second longer than it's told. For the rest see WordTip.
    void ShowGameWordTips(const std::string& text, Node* parent, float seconds, const Vec2& position,
                          int zOrder, Node* host = nullptr, Mode mode = kReplace) {
        if (mode == kYield && isRunning()) return;
        WordTip::ShowGameWordTips(text, kWordTipPlain, parent, seconds + 1, position, zOrder, host);
    }

private:
    Node* CreatePanel(const std::string& text, GameWordTipsType) const override {
        Label* label = CreateText(text, {30, {211, 231, 255}});
        label->setOpacity(200);
        auto* panel = Scale9Sprite::createWithSpriteFrameName("rocket_tips_bg_01.png");
        panel->setPreferredSize(
            {label->getContentSize().width / 2 + panel->getContentSize().width + 200, 68});
        panel->setPosition(0, 100);
        PutAt(panel, label, MiddleOf(*panel));
        return panel;
    }
};

}  // namespace ns_brrocket
