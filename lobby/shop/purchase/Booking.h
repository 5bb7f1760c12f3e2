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

// Lets a screen show coins and activity coins that are booked already. If it isn't on stage, those that are
// do.
void ShowBookedCoins(IGameBaseCallBack* screen, const PurchaseGain& gain);
// Whether coins may still come into the record that the server has counted long since: those of an award on
// the screen, or the login's bonus while there is no lobby to pay it.
bool AwardIsWaiting();

// Scripts needn't have these functions.
void TellScriptOfPurchase(const PurchaseGain& gain);
void TellScriptOfGoods(int64_t amount, int64_t second, int64_t third, int64_t extra);
