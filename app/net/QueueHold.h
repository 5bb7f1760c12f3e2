// Makes the messages of a table wait for an animation.
#pragma once

#include <memory>

#include "framework/framework.h"

// Raises GameViewBase::m_iLockMainMsgCount and lowers it once: when it's released, or when its last copy
// goes. A hold from before the count was reset does nothing.
class QueueHold {
public:
    // Holds nothing.
    QueueHold() = default;
    [[nodiscard]] static QueueHold Take();
    // Until the node leaves the stage. It becomes the node's stage listener.
    static void WhileOnStage(Node* node);
    // Resets the count, as a new login does.
    static void DropAll();

    // False if there was nothing to release.
    bool Release();

private:
    class Token;

    std::shared_ptr<Token> m_token;
};
