// The way of every purchase for real money: order, payment, and the server's confirmation.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "framework/FormatText.h"
#include "framework/PZGameLayer.h"
#include "lobby/shop/purchase/OpenPurchases.h"
#include "lobby/shop/purchase/PurchaseRecords.h"
#include "platform/GooglePay.h"
#include "platform/PlatformListeners.h"

// There is one, from first use to the end. The scene keeps it on stage, so that a purchase outlives the
// window that began it, the game it was made in and a logout.
//
// It asks our server for an order and hands that to the store or opens its payment page. All orders stand in
// a saved list, and the growth of the player's total charge tells which of them the server has credited (see
// OpenPurchases). The total comes with each login, and with the player's amounts. Those are asked for before
// each order, at each return to the application, and for a while after a return, a payment or a page. A
// growth is booked at once (see Booking.h); then the window that has ordered last hears of it, if it's about
// its own order.
//
//   he sees                  the order's record   what is under way
//   "one moment"             none yet             the question what he has, then the order
//   the store                kOrdered             its receipt, which may also come days later
//   "have you paid?"         kOnPage              his payment, whatever he answers
//   "waiting"                kPaid, kOnPage       the receipt's check; what he has is asked for 100 seconds
//   "it hasn't arrived yet"  kPaid, kOrdered      a receipt's check, if our server couldn't be reached
//   "the payment has failed" kFailed, kOnPage     nothing, but a receipt or a credit may still come
//   an award or thanks       kClosed              nothing
//
// Each answer can be late or lost, or come twice. So an item that he has paid for isn't ordered again while
// its receipt or its credit is under way, or while nobody can say whether it has been credited.
class LobbyCommonVac : public PZGameLayer, public IVacView, public ILobbyView {
public:
    static LobbyCommonVac* SharedLobbyCommonVac();

    // --- LobbyCommonVac.cpp: from the order to the end of the payment
    // Into the present scene, unless it's there.
    void ComeOnStage();
    void onEnter() override;
    void onExit() override;
    // The login has brought the player as the server has him.
    void PlayerHasLoggedIn();

    // The handlers are called while the layer is on stage, and until the next purchase starts. A failure may
    // still be followed by a success.
    using TipsHandler = std::function<void(const LobbyComVacTips& tips)>;
    using RtHandler = std::function<void(const LobbyComVacRt& result)>;
    void StartCommonPay(const LobbyComVacInfo& request, Layer* caller, TipsHandler tips, RtHandler result);
    // The server's own page that takes payments, in the browser. He chooses there what he buys.
    void OpenOwnPage(const std::string& url);
    // Hears state 1 when the next purchase has been paid.
    void SetLuaCallBackHandle(Layer* layer, std::function<void(float state)> handler);

    void CallbackVacRt(int result, const std::string& order, const std::string& failReason,
                       int returnCode) override;
    void CallbackWebReturnParam(const std::string& param) override;
    // It may have been paid, whatever page and player say. He is asked if the page hasn't told how it has
    // ended.
    void CallbackCloseWebView(WebEffectType) override;
    // The player says whether he has paid on the page: 1 yes, 0 no.
    void CallBackClickChargeLogData(int answer);

    // --- Receipts.cpp
    // Has the server check what the store has told. The results are those of GooglePay::Answer.
    int SendGoogleVacData(const std::string& order, const std::string& purchaseData,
                          const std::string& signature, std::string& text);
    // For the other store, which only its own platform calls. 0 is success.
    int GetCCCHIosOrderId(int, int, std::string& order, std::string& text);
    int SendIosOOOPData(const std::string& order, const std::string& receipt, const std::string&,
                        std::string& text);
    void CallBackIOSOOOPRes(int result);
    void NextFrameIOSPay(Ref*) {}
    void CallBackCCCHResultLog(int, int, const std::string&) {}

    // --- Confirmation.cpp
    void OnTimer(int id) override;
    // A slot game has all that its room has booked, and begins a spin.
    void OnBalanceIsWhole();
    // Asks for the player's amounts (message 34) in the background.
    void RefreshUserKeyInfo();
    void CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err) override;
    // The only reader of the reply to that message. A grown total charge is booked; otherwise diamonds and
    // activity coins are just taken over. False if it doesn't tell them.
    bool ReadUserKeyInfo(Bytes reply, int error);

    // Whether the window that has ordered last shows that it waits for the server.
    bool WindowWaits() const;

    // A label with this tag, as a child, gets the lines of the log too.
    static constexpr int kLogLabelTag = 19845;

private:
    // "0#rest". A reply that doesn't begin with a number has no code.
    struct Reply {
        int error = 0;  // of the web client
        std::optional<int> code = {};
        std::optional<std::string> rest = {};

        static Reply Read(std::string text);
        std::string TextOrRefusal() const;
    };
    static Reply Ask(const std::string& endpoint, const std::string& url, int timeOut = 0);
    Reply AskForOrder() const;

    void NextFrameGetOrderID(Ref*);
    // If he has paid for the same item before, and it's still to be credited, the window waits for that. The
    // error is that of the question before the order.
    bool WaitsForEarlier(int error);
    // The item, as its record names it.
    std::string Product() const;
    void TakeOrder(const std::string& order);
    void OrderOnOwnPage();
    void OpenPaymentPage(const std::string& url);
    void AskWhetherPaid();
    void ReportFailure(const std::string& order, const std::string& reason);

    // --- what the window hears
    bool HasWindow() const { return m_pLayerCall && m_pLayerCall->isRunning(); }
    // Whether the order is that of the window, and isn't credited yet.
    bool IsWindows(const std::string& order) const;
    // Whether it's about to order the item of an earlier purchase, which is still to be credited.
    bool IsWanted(const Purchase& earlier) const;
    void Tell(LobbyComVacTips::State state, const std::string& text);
    // Shows again that he is to wait, or whether he has paid, if something else has closed that.
    void RepeatTip();
    void TellResult(const LobbyComVacRt& result);
    // It doesn't wait any longer, but a success may still follow.
    void Fail(int step, const std::string& text);

    // Receipts that have waited for this are checked now.
    void ListenToStore();
    void CheckReceipt(const GoogleDataRes& receipt, const GooglePay::Answer& answer);
    static int JudgeReceipt(const Reply& reply, std::string& text);
    void TakeReceipt(const std::string& order, int result, const std::string& text,
                     const GooglePay::Answer& answer);
    void BookReceipt(const std::string& order, int result, const std::string& text);

    // Whether one that is open is at least so likely to be credited.
    bool Has(Purchase::State atLeast) const;
    void SavePurchases() const;
    // The order is paid (kPaid), or may be (kOnPage).
    void StartRefreshVacInfo(const std::string& order, Purchase::State state);
    void StartPolling();
    void StopPolling();
    void OnRefreshTimer();
    void GiveUp();
    // Asks what he has before an order. The web client's result; 0 if it can't ask yet.
    int TakeEarlierCredits();
    std::optional<LobbyComVacRt> ReadAmounts(Bytes reply, int error);
    void CallBackFinallyVacOK(const LobbyComVacRt& amounts, const std::vector<Purchase>& credited);
    // The server's amounts would count an award's coins twice.
    bool MustWait() const;
    // Otherwise a slot game has brought its coins into the record, from which a gain is counted.
    bool MayAsk() const;

    template <class... Values>
    void Log(const char* format, const Values&... values) {
        LogLine(FormatText(format, values...));
    }
    void LogLine(const std::string& line);

    OpenPurchases m_purchases;
    std::string m_holdings;     // when the amounts were asked for
    int64_t m_llCoinsThen = 0;  // his coins at that time
    std::string m_toldOrder;    // while the end of its receipt's check is told to the store
    bool m_bOrderIsDue = false;
    bool m_bPageIsOpen = false;  // a payment page in the application

    // --- of the window that has ordered last
    LobbyComVacInfo m_VacInfo;
    LobbyComVacRt m_VacRt;
    WeakRef<Layer> m_pLayerCall, m_pLuaLayer;
    std::optional<LobbyComVacTips> m_lastingTip;  // until the player or the server has answered
    TipsHandler m_funcTips;
    RtHandler m_funcRt;
    std::function<void(float)> m_funcLua;

    bool m_bAsks = false;           // what he has, again and again for a while
    bool m_bQuestionIsDue = false;  // until it may be asked
    int m_iRefreshCount = 0;
    static constexpr int m_iRefreshMax = 20;
};
