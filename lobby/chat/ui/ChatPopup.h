// Something small that lies over the chat until the player touches elsewhere.
#pragma once

#include <functional>

#include "framework/PZGameLayer.h"

// The touch that closes it still reaches what it was meant for. Its owner places it, and hears what is
// chosen.
class ChatPopup : public PZGameLayer {
public:
    virtual void SetCallBackInfo(std::function<void(int choice)> chosen) { m_fnChosen = std::move(chosen); }

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

protected:
    void Report(int choice) const;
    void ReportAndClose(int choice);

private:
    std::function<void(int)> m_fnChosen;
};
