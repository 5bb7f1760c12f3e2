#include "lobby/rankings/RankingParts.h"

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"

namespace rankings {

bool IsFirstVisit(const char* key) {
    UserDefault& settings = *UserDefault::getInstance();
    if (settings.getBoolForKey(ForUser(key))) return false;
    settings.setBoolForKey(ForUser(key), true);
    settings.flush();
    return true;
}

void ClickIf(const Ref* sender) {
    if (sender) PlayClick();
}

void LineUp(const std::vector<Node*>& nodes, float gap, const Vec2& middle) {
    ComMethod::BePlacedInTheMid2(nodes, middle);
    float shift = -gap * (std::ssize(nodes) - 1) / 2;
    for (Node* node : nodes) {
        node->setPositionX(node->getPositionX() + shift);
        shift += gap;
    }
}

}  // namespace rankings
