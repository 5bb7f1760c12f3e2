#include "lobby/rankings/RankingParts.h"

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

}  // namespace rankings
