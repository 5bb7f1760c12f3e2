// A scene of scripts that the player can drag away.
#pragma once

#include "script/com/MoveBackAbleBase.h"

namespace common_ns {

class MoveBackScene : public Scene, public MoveBackAble<MoveBackScene> {
public:
    MoveBackScene() : MoveBackAble(this) {}
    static MoveBackScene* create() { return make<MoveBackScene>(); }

    void visit(Renderer* renderer, const Mat4& transform, uint32_t flags) override {
        visitPreScene(renderer, transform, flags);
        Scene::visit(renderer, transform, flags);
    }
};

}  // namespace common_ns
