// What a window asks of the flow of purchases, and what it hears back.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "lobby/shop/catalogue/VK_ChargeInfoDef.h"

// How a purchase is paid: in the device's store, on the server's own page in the browser, or through the
// channel with that number.
enum LobbyComVacType : int { kVacStore = 1, kVacOwnPage = -1 };

class ILobbyComVacCallBack {
public:
    virtual ~ILobbyComVacCallBack() = default;
    // The player has chosen how to pay.
    virtual void CallBackVacType(LobbyComVacType type) = 0;
};

struct LobbyComVacInfo {
    int iUserID = 0, iGameID = 0, iAgentID = 0;
    std::string szCostKey = {};
    int iVacType = 0;
    int iPlatform = 0;
    std::string szVersion = {}, szMac = {}, szExtendParam = {};
    int iOrderType = 0;
    int iOpenIn = 0;  // 1: the payment page opens in the browser

    VK_ChargeInfoDef item = {};
    // What it gives beside the amounts in the server's reply, see Goods.h.
    std::vector<std::string> goods = {};
    // The window tells a game in script what he has got, which mustn't hear it from others too.
    bool tellsGame = false;
};

// What a purchase has added.
struct PurchaseGain {
    int64_t coins = 0;
    int diamonds = 0, activityCoins = 0;
};

enum VacStep {
    kVacReset = 0,
    kVacOrdered = 2,
    kVacOrderRefused = 3,
    kVacPaymentFailed = 4,
    kVacPaymentOpen = 5,
    kVacPaid = 6,
    kVacReceiptRefused = 7,
    kVacRefreshAnswered = 10,
    kVacRefreshSent = 11,
    kVacComplete = 12,
};

// How far a purchase has come. A complete one is in the player's records already.
struct LobbyComVacRt {
    int iVacStep = kVacReset;
    bool bHaveGotSdkRt = false;  // the store or the page has told its end
    std::string cOrderID = {}, szErrorMsg = {};

    // What the player has after it.
    int64_t llNowMoney = 0;
    int iTotalInfullNum = 0, iChargeFlag = 0, iActiCoin = 0, iDiamond = 0;
    PurchaseGain gain = {};
};

// A message on the way.
struct LobbyComVacTips {
    enum State { kStarting = 0, kWaiting = 1, kError = 3, kQuestion = 4, kPageIsOpen = 5 };
    int iTipsState = kStarting;
    int iTipsTime = 100;  // seconds
    std::string szTips = {};
};
