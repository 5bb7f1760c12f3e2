// The way of every purchase for real money: order, payment, and the server's confirmation.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "framework/FormatText.h"
#include "framework/PZGameLayer.h"
#include "lobby/shop/purchase/PurchaseRecords.h"
#include "platform/GooglePay.h"
#include "platform/PlatformListeners.h"

// There is one, from first use to the end. The scene keeps it on stage, so that a purchase outlives the
// window that began it, the game it was made in and a logout.
//
// It asks our server for an order and hands that to the store or opens its payment page. Once it's paid, it
// asks for the player's amounts until his total charge has grown, books them (see Booking.h) and tells the
// window, or without one the screens. What the server hasn't confirmed by the end of that stays open: it's
// asked for again before the next order, at the player's next login and when he comes back to the
// application.
class LobbyCommonVac : public PZGameLayer, public IVacView, public ILobbyView {
public:
    static LobbyCommonVac* SharedLobbyCommonVac();

    // --- LobbyCommonVac.cpp: from the order to the end of the payment
    // Into the present scene, unless it's there.
    void ComeOnStage();
    void onEnter() override;
    void onExit() override;
    // Another player's purchases are forgotten; those of the same one go on.
    void PlayerHasLoggedIn();

    // The handlers are called while the layer is on stage, and until the next purchase starts. A failure may
    // still be followed by a success.
    using TipsHandler = std::function<void(const LobbyComVacTips& tips)>;
    using RtHandler = std::function<void(const LobbyComVacRt& result)>;
    void StartCommonPay(const LobbyComVacInfo& request, Layer* caller, TipsHandler tips, RtHandler result);
    // Hears state 1 when the next purchase has been paid.
    void SetLuaCallBackHandle(Layer* layer, std::function<void(float state)> handler);

    void CallbackVacRt(int result, const std::string& order, const std::string& failReason,
                       int returnCode) override;
    void CallbackWebReturnParam(const std::string& param) override;
    // Asks the player, if the page hasn't told how it has ended.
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
    void CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err) override;

    // A label with this tag, as a child, gets the lines of the log too.
    static constexpr int kLogLabelTag = 19845;

private:
    struct Purchase {
        // Only a receipt opens a dropped one again.
        enum State { kDropped, kOrdered, kPaid, kBooked } state = kDropped;
        LobbyComVacInfo request = {};
        LobbyComVacRt result = {};
        bool isAwaited = false;     // its window shows that it waits for the server
        bool isAccepted = false;    // the server has said so, or its total shows that it's credited
        bool mayBeInTotal = false;  // the total has grown for another one while this was open

        bool IsOpen() const { return state == kOrdered || state == kPaid; }
        // A page needn't tell of a payment.
        bool MayBePaid() const { return state == kPaid || (IsOpen() && request.iVacType != kVacStore); }
    };
    using PurchasePtr = std::shared_ptr<Purchase>;

    // "0#rest". A reply that doesn't begin with a number has no code.
    struct Reply {
        int error = 0;  // of the web client
        std::optional<int> code = {};
        std::optional<std::string> rest = {};

        std::string TextOrRefusal() const;
    };
    static Reply Ask(const std::string& endpoint, const std::string& url, int timeOut = 0);
    Reply AskForOrder() const;

    void NextFrameGetOrderID(Ref*);
    void TakeOrder(const std::string& order);
    void OpenPaymentPage(const std::string& url);
    void AskWhetherPaid(const PurchasePtr& purchase);
    void Fail(const PurchasePtr& purchase, int step, const std::string& text);
    void ReportFailure(const std::string& order, const std::string& reason);
    bool HasWindow(const PurchasePtr& purchase) const;
    void Tell(const PurchasePtr& purchase, LobbyComVacTips::State state, const std::string& text);
    void TellResult(const PurchasePtr& purchase);

    // Receipts that have waited for this are checked now.
    void ListenToStore();
    void CheckReceipt(const GoogleDataRes& receipt, const GooglePay::Answer& answer);
    // A new one for an order of an earlier run.
    PurchasePtr PurchaseOf(const std::string& order);

    void StartRefreshVacInfo(const PurchasePtr& purchase);
    void StartPolling();
    bool IsPolling() const;
    void StopPolling();
    void OnRefreshTimer(float);
    void GiveUp();
    void RefreshUserKeyInfo();
    void SettleEarlierPurchases();
    void ReadUserKeyInfo(Bytes reply, int error);
    void CallBackFinallyVacOK(const PurchasePtr& purchase, const LobbyComVacRt& amounts);
    // The one to which that growth of the total belongs; null if none is open.
    PurchasePtr LikeliestPurchase(int64_t growth = 0) const;
    // Closes it, and notes what that total says of the others.
    void TakeTotal(Purchase& credited, int total);
    // The server's amounts would count an award's coins twice.
    bool MustWait() const;
    bool Has(Purchase::State state) const;
    // To one that is open.
    void SetState(Purchase& purchase, Purchase::State state);

    template <class... Values>
    void Log(const char* format, const Values&... values) {
        LogLine(FormatText(format, values...));
    }
    void LogLine(const std::string& line);

    std::vector<PurchasePtr> m_vcPurchase;  // of this player, oldest first
    // The last one that a window has started; never null.
    PurchasePtr m_pCurrent = std::make_shared<Purchase>();
    PurchasePtr m_pChecked;  // while the end of a receipt's check is told
    int m_iUserID = 0;
    int m_iKnownTotal = 0;  // his total charge without what is open
    bool m_bOrderIsDue = false;
    bool m_bPageIsOpen = false;  // a payment page in the application

    WeakRef<Layer> m_pLayerCall, m_pLuaLayer;
    TipsHandler m_funcTips;
    RtHandler m_funcRt;
    std::function<void(float)> m_funcLua;

    int m_iRefreshCount = 0;
    static constexpr int m_iRefreshMax = 20;
};
