// What the shell and the lobby's logic leave to lobby/shop/purchase.
#pragma once

#include "framework/Hook.h"

struct PurchaseHooks {
    // A scene has come on stage, which keeps the flow of purchases for as long as it's there.
    static inline Hook<void()> host;
    // A player has logged in: what he has paid for, and the server hasn't confirmed, is looked after.
    static inline Hook<void()> resume;
    // The server may have paid the player something that his records don't have. It's asked for all that he
    // has, as soon as he is in the lobby and nothing would count twice.
    static inline Hook<void()> checkBalance;
    // The same on the spot, for who may have paid: everything stands still until the server has answered.
    // False if the server hasn't told it, or while the player is in a game, which has his coins.
    static inline Hook<bool()> askForBalance{[] { return true; }};
    // A slot game begins a spin that he pays, so it has shown all that its room has booked. Questions about
    // purchases may have waited for that.
    static inline Hook<void()> balanceIsWhole;
};
