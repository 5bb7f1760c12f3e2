// The rules of the rocket game, on four pages.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

class Rocket_CardTypeDetail : public PZGameLayer {
public:
    void onEnter() override;
    void ShowRule() { m_pRoot->setVisible(true); }

private:
    RefPtr<Node> m_pRoot;
};

}  // namespace ns_brrocket
