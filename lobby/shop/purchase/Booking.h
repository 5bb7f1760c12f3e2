// How a confirmed purchase comes into the player's records, onto the screens and to the scripts.
#pragma once

#include <string>

#include "lobby/shop/purchase/OpenPurchases.h"
#include "lobby/shop/purchase/PurchaseRecords.h"

class LobbyHost;

// Posted when the records have changed.
inline constexpr char kEventPurchaseBooked[] = "PURCHASE_BOOKED";

// Takes over what the server says that the player has now, gives him the goods of what it has credited
// (nothing if he has paid elsewhere), and shows it on all screens; without `gamesHear` only on those of the
// lobbies and of slot games.
PurchaseGain BookPurchase(const LobbyComVacRt& amounts, const std::vector<Purchase>& credited,
                          bool gamesHear);
// To the analytics, which know purchases by their numbers.
void ReportPurchase(const Purchase& purchase);

// Whether coins may still come into the record that the server has counted long since: those of an award on
// the screen, or the login's bonus while there is no lobby to pay it.
bool AwardIsWaiting();
// Where the player sees what he has. Null in a game, which hands its own balance over when it ends.
LobbyHost* ShownLobby();
// All that the server's word on what the player has would replace, for comparing: if it has changed since the
// server was asked, the answer is out of date.
std::string Holdings();

// Scripts needn't have these functions.
void TellScriptOfPurchase(const PurchaseGain& gain);
void TellScriptOfGoods(int64_t amount, int64_t second, int64_t third, int64_t extra);
// Dig-dig counts its hammers itself, and hears of those that no window shows.
void TellScriptOfHammers(const Purchase& purchase);
