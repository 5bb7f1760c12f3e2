// The rules of the missile game, in four pictures.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

class Missile_CardTypeDetail : public PZGameLayer {
public:
    void onEnter() override;
    void ShowRule() { m_pContent->setVisible(true); }

private:
    RefPtr<Node> m_pContent;
};

}  // namespace ns_brmissile
