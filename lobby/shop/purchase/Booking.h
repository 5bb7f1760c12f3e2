// How a confirmed purchase comes into the player's records, onto the screens and to the scripts.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "lobby/shop/purchase/PurchaseRecords.h"

// Posted when the records have changed.
inline constexpr char kEventPurchaseBooked[] = "PURCHASE_BOOKED";

// Takes over what the server says that the player has now.
PurchaseGain BookPurchase(const LobbyComVacInfo& request, const LobbyComVacRt& result);
// Tiers are 1 to 3; others get nothing.
void BookHammers(int tier, int count);
// To the analytics.
void ReportPurchase(const LobbyComVacInfo& request, const LobbyComVacRt& result);

// Lets a screen show coins that are booked already. If it isn't on stage, those that are do.
void ShowBookedCoins(IGameBaseCallBack* screen, int64_t gain);
// Whether an award is on the screen whose coins come into the record only once the player has seen them.
bool AwardIsWaiting();

// Scripts needn't have these functions.
void TellScriptOfPurchase(const PurchaseGain& gain);
void TellScriptOfGoods(int64_t amount, int64_t second, int64_t third, int64_t extra);
