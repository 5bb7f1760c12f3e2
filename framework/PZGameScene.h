// The scene that screens live on.
#pragma once

#include "framework/framework.h"

// The first one gives the engine the application's hooks (see PZCommon.h), without which deferred removals,
// modal touch and the release of sprite sheets don't work.
class PZGameScene : public Scene {
public:
    PZGameScene();
    static PZGameScene* create() { return make<PZGameScene>(); }
};
