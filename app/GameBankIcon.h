// What screens ask of the icon of the player's piggy bank.
#pragma once

#include "framework/WeakListener.h"

class IGameBankIcon {
public:
    // The newest one, or null.
    static inline WeakListener<IGameBankIcon> shared;

    virtual ~IGameBankIcon() = default;
    virtual void ShowBoxUI(bool show) {}

    int m_iOpenRequest = 0;  // why the bank is asked for
};
