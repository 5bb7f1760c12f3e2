// The invitation to VIPs to write to the customer service.
#pragma once

#include "framework/PZGameLayer.h"

// It has a button for each of two messengers. The server says how long it can't be closed.
class VKVipMakeConnects : public PZGameLayer {
public:
    void onEnter() override;

private:
    void AddMessenger(Node* panel, float x, const char* icon, const char* name,
                      void (VKVipMakeConnects::*open)());
    void onBtnLine();
    void onBtnTelegram();
    void onBtnClose();
};
