/*
 * Resets a plain sprite for its next user and returns it to the pool when it leaves the stage.
 */
#include "script/casual/NSprite.h"

#include "script/casual/CasualObjectPool.h"

void NSprite::Init() {
    ResetSprite(*this);
    setPosition(0, 0);
    setRotation(0);
}

void NSprite::onEnter() {
    Sprite::onEnter();
    if (isRunning()) CasualObjectPool::getInstance()->RemoveAddingSprite(this);
}

void NSprite::onExit() {
    Sprite::onExit();
    // Stops actions that would otherwise go on in its next life.
    cleanup();
    removeAllChildren();
    CasualObjectPool::getInstance()->ReturnNSprite(this);
}
