// What the panels of tasks in the upper left corner of a table have in common.
#pragma once

#include <functional>
#include <string>

#include "app/Callbacks.h"
#include "app/net/QueueHold.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "framework/PZGameLayer.h"

namespace ns_agame_qv_game {

// A bubble that explains a panel.
struct TaskTip {
    const char* name;
    TipsLook look;
    float seconds = 0;  // without them it stays
    // With a counter the player sees it only so many times.
    const char* counter = nullptr;
    int times = 0;
    int zOrder = 100;
};

// How a panel comes in, its stamp and its tips. It's built anew for each task, and lets the table's messages
// go on when it leaves the stage. Its parent is its host too.
class TaskPanel : public PZGameLayer {
public:
    void onExit() override;
    // The panel may fade first.
    void CloseTask(bool fades);

protected:
    // Leaves the old table. False if the new one isn't on stage.
    bool Join(Node* parent, IGameCallBack* host, int zOrder);
    // A glow on the panel, which blinks when that has arrived.
    void AddHighlight();
    // From where the panel is now. Both end with CallFuncShowEnd.
    void DropIn(const Vec2& end);
    // It's shown large over the dark table first, and the messages wait.
    void PlayFirstShow(const Vec2& end);
    virtual void CallFuncShowEnd(bool wasFirstShow) = 0;

    // `then` comes a moment after it has landed.
    static Sprite* Stamp(Node* on, const std::string& frame, const Vec2& place,
                         std::function<void()> then = {});
    // Darkens the table for so long, between two fades.
    void Dim(uint8_t opacity, float seconds);
    static void ShowTip(Node* parent, const TaskTip& tip, const std::string& text, const Vec2& place);

    IGameCallBack* m_pCallBack = nullptr;
    RefPtr<Node> m_pPanel;
    QueueHold m_rewardHold;

private:
    void BlinkHighlight(float delay);

    QueueHold m_showHold;
};

}  // namespace ns_agame_qv_game
