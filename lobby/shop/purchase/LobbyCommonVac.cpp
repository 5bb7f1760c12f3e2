#include "lobby/shop/purchase/LobbyCommonVac.h"

#include "app/GameSceneBase.h"
#include "common/messages/RunBlocking.h"
#include "framework/Hex.h"
#include "framework/Text.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/WebLinks.h"
#include "lobby/shop/purchase/Booking.h"

namespace {

// What payment pages begin their last command with.
constexpr std::string_view kPageHasPaid = "codapayComplete", kPageIsCancelled = "codapayClose";
constexpr int kPaidResult = 1, kFailedResult = 0;
enum FlowText {
    kInvalidText = 20,
    kStartText = 21,
    kRefusedText = 22,
    kPageTitle = 42,
    kPageIsOpenText = 143
};

enum PageStep { kBeforeBrowser, kAfterBrowser, kSaysPaid, kSaysNotPaid };
void LogPageStep(PageStep step, int channel) { LogUse(316, step, 0, channel); }

const char* OrNull(const std::string& text) { return text.empty() ? "null" : text.c_str(); }

void testAddLog(Label* label, const std::string& line) {
    if (label && !line.empty()) label->setString(label->getString() + line + "\n");
}

}  // namespace

LobbyCommonVac* LobbyCommonVac::SharedLobbyCommonVac() {
    static auto* const flow = new LobbyCommonVac;
    return flow;
}

// --- its life

void LobbyCommonVac::ComeOnStage() {
    Node* scene = Director::getInstance()->getRunningScene();
    if (isRunning() || !scene) return;
    removeFromParent();
    scene->addChild(this);
}

void LobbyCommonVac::onEnter() {
    PZGameLayer::onEnter();
    Platform().SetVacView(this);
}

// Until the next login there is nobody to ask for.
void LobbyCommonVac::onExit() {
    StopPolling();
    m_bOrderIsDue = false;
    GooglePay::shareGooglePay()->SetCheck(nullptr);
    NotificationCenter::getInstance()->removeAllObservers(this);
    Platform().SetVacView(nullptr);
    PZGameLayer::onExit();
}

void LobbyCommonVac::PlayerHasLoggedIn() {
    StopPolling();
    if (std::exchange(m_iUserID, User().iUserID) != m_iUserID) {
        m_vcPurchase.clear();
        m_pCurrent = std::make_shared<Purchase>();
        m_pLayerCall = nullptr;
    }
    // The login has brought the player as the server has him.
    const int64_t growth = int64_t{User().iTotalInfullNum} - m_iKnownTotal;
    if (const PurchasePtr credited = LikeliestPurchase(growth); credited && growth > 0) {
        TakeTotal(*credited, User().iTotalInfullNum);
        ReportPurchase(credited->request, credited->result);
        for (const PurchasePtr& other : m_vcPurchase)
            if (other->isAccepted && other->mayBeInTotal) other->request.bookItem = nullptr;
    }
    m_iKnownTotal = User().iTotalInfullNum;
    if (Has(Purchase::kPaid)) StartPolling();
    AddNextFrmaeToDoNew([this](Ref*) { ListenToStore(); });
}

// --- the order

void LobbyCommonVac::SetLuaCallBackHandle(Layer* layer, std::function<void(float)> handler) {
    if (!isRunning()) return Log("SetLuaCallBackHandle layer is not run");
    m_pLuaLayer = layer;
    m_funcLua = std::move(handler);
}

void LobbyCommonVac::StartCommonPay(const LobbyComVacInfo& request, Layer* caller, TipsHandler tips,
                                    RtHandler result) {
    if (!isRunning()) return Log("StartCommonIOSPay layer is not run");
    Log("StartCommonPay");
    if (!caller || !tips || !result || request.iGameID == 0) {
        Log("StartCommonPay errorParam:iGameID[%d],pLayerCall[%d],TipsHandler[%d],RtHandler[%d]",
            request.iGameID, caller != nullptr, tips != nullptr, result != nullptr);
        if (caller && result) result({.szErrorMsg = g_szBaseText[kInvalidText]});
        return;
    }
    m_pCurrent = std::make_shared<Purchase>(Purchase{.request = request});
    m_pCurrent->request.iPlatform = 1;
    if (request.szExtendParam.empty()) m_pCurrent->request.szExtendParam = "empty";
    m_pLayerCall = caller;
    m_funcTips = std::move(tips);
    m_funcRt = std::move(result);

    Log("StartCommonPay:iGameID[%d],vacType[%d]", request.iGameID, request.iVacType);
    Tell(m_pCurrent, LobbyComVacTips::kStarting, g_szBaseText[kStartText]);
    if (!std::exchange(m_bOrderIsDue, true)) AddNextFrameToDo(&LobbyCommonVac::NextFrameGetOrderID);
}

void LobbyCommonVac::NextFrameGetOrderID(Ref*) {
    m_bOrderIsDue = false;
    const PurchasePtr purchase = m_pCurrent;
    if (!HasWindow(purchase)) return;
    SettleEarlierPurchases();
    const Reply reply = AskForOrder();
    Log("GetCommonChgeOrdersn rt:%d", reply.error);
    if (reply.error != 0) return Tell(purchase, LobbyComVacTips::kError, NetworkError(reply.error));
    if (reply.rest && reply.code.value_or(0) != 0)
        return Fail(purchase, kVacOrderRefused, reply.TextOrRefusal());
    const std::vector<std::string> pieces = CutString(reply.rest.value_or(""), "^&*");
    const std::string& order = pieces[0];
    if (!reply.code || order.empty()) return Fail(purchase, kVacReset, g_szBaseText[kRefusedText]);

    const bool isInStore = purchase->request.iVacType == kVacStore;
    constexpr int kNoPage = -99;
    if (!isInStore && (pieces.size() < 2 || pieces[1].empty()))
        return Tell(purchase, LobbyComVacTips::kError, NetworkError(kNoPage));
    TakeOrder(order);
    isInStore ? Platform().googleVac(order, purchase->request.szCostKey) : OpenPaymentPage(pieces[1]);
}

void LobbyCommonVac::TakeOrder(const std::string& order) {
    Log("cLastOrderID[%s],cOrderID[%s]", m_vcPurchase.empty() ? "" : m_vcPurchase.back()->result.cOrderID,
        order);
    m_pCurrent->result = {.iVacStep = kVacOrdered, .cOrderID = order};
    SetState(*m_pCurrent, Purchase::kOrdered);
    if (std::ranges::find(m_vcPurchase, m_pCurrent) == m_vcPurchase.end()) m_vcPurchase.push_back(m_pCurrent);
}

LobbyCommonVac::Reply LobbyCommonVac::AskForOrder() const {
    const LobbyComVacInfo& request = m_pCurrent->request;
    const std::string& endpoint = VK_LogicLayer::m_LobbyInfo.szHttpVacURL;
    WebLink link(endpoint);
    link.Add("costKey", request.szCostKey)
        .Add("userId", request.iUserID)
        .Add("mac", request.szMac)
        .Add("infullType", request.iVacType)
        .Add("platform", request.iPlatform)
        .Add("version", request.szVersion)
        .Add("agentId", request.iAgentID)
        .Add("gameId", request.iGameID)
        .Add("extendParam", request.szExtendParam)
        .Add("languageType", g_GlobalGameInfo.m_iLanguageType)
        .Add("orderType", request.iOrderType)
        .Add("lastgameid", UserDefault::getInstance()->getIntegerForKey("lastIntoGameID"));
    return Ask(endpoint, link.Text());
}

LobbyCommonVac::Reply LobbyCommonVac::Ask(const std::string& endpoint, const std::string& url, int timeOut) {
    PZWebClient& client = *PZWebClient::shareWebClient();
    client.setUrlUseSSL(endpoint, true);
    const int usual = client.GetBlockTimeOut();
    if (timeOut > 0) client.SetBlockTimeOut(timeOut);
    std::string text;
    Reply reply{.error = client.BlockGetWebsiteContent(url, text)};
    client.SetBlockTimeOut(usual);
    if (reply.error != 0) return reply;

    text.erase(text.find_last_not_of(" \r\n") + 1);
    char* end = nullptr;
    std::strtol(text.c_str(), &end, 10);
    if (end != text.c_str() && (*end == '#' || *end == '\0')) reply.code = ToInt(text);
    if (const size_t mark = text.find('#'); mark != std::string::npos) reply.rest = text.substr(mark + 1);
    return reply;
}

std::string LobbyCommonVac::Reply::TextOrRefusal() const {
    return rest && !rest->empty() ? *rest : g_szBaseText[kRefusedText];
}

// --- the payment

void LobbyCommonVac::OpenPaymentPage(const std::string& url) {
    const PurchasePtr purchase = m_pCurrent;
    Platform().SetPaymentPageDeleget(this);
    m_bPageIsOpen = purchase->request.iOpenIn < 1;
    if (m_bPageIsOpen) {
        if (User().iUserCountryType == 1) AskWhetherPaid(purchase);
        return Platform().OpenWebView(url, kWebPage, g_szBaseText[kPageTitle], "0");
    }
    LogPageStep(kBeforeBrowser, purchase->request.iVacType);
    Platform().OpenBrowser(url);
    AskWhetherPaid(purchase);
    LogPageStep(kAfterBrowser, purchase->request.iVacType);
}

void LobbyCommonVac::AskWhetherPaid(const PurchasePtr& purchase) {
    Tell(purchase, LobbyComVacTips::kPageIsOpen, g_szBaseText[kPageIsOpenText]);
}

void LobbyCommonVac::CallbackCloseWebView(WebEffectType) {
    if (std::exchange(m_bPageIsOpen, false) && !m_pCurrent->result.bHaveGotSdkRt) AskWhetherPaid(m_pCurrent);
}

void LobbyCommonVac::CallbackWebReturnParam(const std::string& param) {
    if (m_pCurrent->request.iVacType == kVacStore) return;
    if (param.starts_with(kPageHasPaid)) CallbackVacRt(kPaidResult, {}, {}, 0);
    if (param.starts_with(kPageIsCancelled))
        CallbackVacRt(kFailedResult, m_pCurrent->result.cOrderID, "Payment Cancel", 0);
}

void LobbyCommonVac::CallBackClickChargeLogData(int answer) {
    LogPageStep(answer >= 1 ? kSaysPaid : kSaysNotPaid, m_pCurrent->request.iVacType);
    if (answer >= 1) CallbackVacRt(kPaidResult, {}, {}, 0);
}

void LobbyCommonVac::CallbackVacRt(int result, const std::string& order, const std::string& failReason,
                                   int returnCode) {
    const PurchasePtr purchase = m_pChecked ? m_pChecked : m_pCurrent;
    LobbyComVacRt& rt = purchase->result;
    Log("LobbyCommonVac:CallbackVacRt[%d],pSDKOrder[%s],pFailReason[%s],iReturnCode[%d],bHaveGotSdkRt[%d]",
        result, OrNull(order), OrNull(failReason), returnCode, rt.bHaveGotSdkRt);
    if (rt.cOrderID.empty() || purchase->state == Purchase::kBooked) return;
    if (std::exchange(rt.bHaveGotSdkRt, true)) return;
    if (result == kPaidResult) return StartRefreshVacInfo(purchase);
    if (purchase->state == Purchase::kOrdered) purchase->state = Purchase::kDropped;
    Fail(purchase, result == kFailedResult ? kVacPaymentFailed : kVacPaymentOpen, failReason);
    ReportFailure(order, failReason);
}

void LobbyCommonVac::ReportFailure(const std::string& order, const std::string& reason) {
    constexpr int kPaymentError = 3, kNoTag = -1;
    const std::string& endpoint = VK_LogicLayer::m_LobbyInfo.szChErrLogURL;
    WebLink link(endpoint);
    link.Add("orderNo", OrNull(order))
        .Add("type", kPaymentError)
        .Add("errMsg", CharArrayToHexString(OrNull(reason)));
    PZWebClient::shareWebClient()->setUrlUseSSL(endpoint, true);
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(link.Text(), nullptr, kNoTag);
}

// --- the window

void LobbyCommonVac::Fail(const PurchasePtr& purchase, int step, const std::string& text) {
    purchase->result.iVacStep = step;
    purchase->result.szErrorMsg = text;
    TellResult(purchase);
}

bool LobbyCommonVac::HasWindow(const PurchasePtr& purchase) const {
    return purchase == m_pCurrent && m_pLayerCall && m_pLayerCall->isRunning();
}

void LobbyCommonVac::Tell(const PurchasePtr& purchase, LobbyComVacTips::State state,
                          const std::string& text) {
    if (!HasWindow(purchase)) return;
    const RefPtr<Layer> keep = m_pLayerCall.get();
    TipsHandler{m_funcTips}({.iTipsState = state, .szTips = text});
}

void LobbyCommonVac::TellResult(const PurchasePtr& purchase) {
    purchase->isAwaited = false;
    if (!HasWindow(purchase)) return;
    const RefPtr<Layer> keep = m_pLayerCall.get();
    RtHandler{m_funcRt}(purchase->result);
}

void LobbyCommonVac::LogLine(const std::string& line) {
    log("%s", line.c_str());
    testAddLog(child<Label>(kLogLabelTag), line);
}
