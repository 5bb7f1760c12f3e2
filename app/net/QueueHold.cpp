/*
 * Counts the holds on the message queue through shared tokens: making one raises the count, and
 * its first release or its end lowers it. A token remembers how many resets came before it, so one
 * from before a reset can't lower a count that no longer includes it.
 */
#include "app/net/QueueHold.h"

#include <utility>

#include "app/net/GameViewBase.h"

class QueueHold::Token {
public:
    Token() { ++GameViewBase::m_iLockMainMsgCount; }
    ~Token() { Release(); }
    Token(const Token&) = delete;
    Token& operator=(const Token&) = delete;

    bool Release() {
        if (!std::exchange(m_holds, false) || m_resetsBefore != resets) return false;
        --GameViewBase::m_iLockMainMsgCount;
        return true;
    }

    static inline unsigned resets = 0;

private:
    const unsigned m_resetsBefore = resets;
    bool m_holds = true;
};

QueueHold QueueHold::Take() {
    QueueHold hold;
    hold.m_token = std::make_shared<Token>();
    return hold;
}

void QueueHold::WhileOnStage(Node* node) {
    // The listener owns the hold, so the count also drops if the listener is destroyed without the
    // node leaving the stage.
    node->setStageListener([hold = Take()](bool entered) {
        if (!entered) hold.m_token->Release();
    });
}

void QueueHold::DropAll() {
    ++Token::resets;
    GameViewBase::m_iLockMainMsgCount = 0;
}

bool QueueHold::Release() { return m_token && m_token->Release(); }
