#include "games/betting/missile/Missile_CardTypeDetail.h"

#include "framework/ModalMask.h"

namespace ns_brmissile {

void Missile_CardTypeDetail::onEnter() {
    struct Rule {
        float x, pictureY, captionY;
    };
    constexpr Rule kRules[] = {{-416, 39, -108}, {36, 148, 45}, {36, -78, -171}, {456, 2, -126}};
    constexpr int kLineBeforeRules = 21;
    PZGameLayer::onEnter();
    AddModalMask(this, 180);
    m_pContent = PutAt(this, Node::create(), ScreenMiddle());
    int number = 0;
    for (const Rule& rule : kRules) {
        AddFrame(m_pContent, FormatText("XK_missile_rule_%d.png", ++number), {rule.x, rule.pictureY});
        Label* caption = AddText(m_pContent, MissileText(kLineBeforeRules + number),
                                 {.size = 22, .font = kMedium}, {rule.x, rule.captionY}, 1);
        caption->setHorizontalAlignment(TextHAlignment::Center);
        caption->setMaxLineWidth(350);
    }
    for (const float x : {-186.0f, 246.0f}) AddFrame(m_pContent, "XK_missile_rule_arrow.png", {x, 4});
    PutCloseRule(this, m_pContent, "XK_missile_rule_close.png", {575, 223});
}

}  // namespace ns_brmissile
