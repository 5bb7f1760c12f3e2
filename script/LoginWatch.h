// For what scripts leave behind when the player logs out.
#pragma once

#include <utility>

#include "app/GameSceneBase.h"

class LoginWatch {
public:
    // Whether he has gone back to the login since the last call. The application's scene lasts as long as his
    // visit.
    bool HasEnded() {
        const void* visit = GameSceneBase::m_pGameScene;
        return std::exchange(m_pVisit, visit) != visit;
    }

private:
    const void* m_pVisit = GameSceneBase::m_pGameScene;  // only compared
};
