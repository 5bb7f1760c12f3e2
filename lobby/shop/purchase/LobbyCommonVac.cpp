#include "lobby/shop/purchase/LobbyCommonVac.h"

#include <algorithm>

#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/RunBlocking.h"
#include "framework/Hex.h"
#include "framework/Text.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/WebLinks.h"
#include "lobby/shop/purchase/Booking.h"

namespace {

// What payment pages begin their last command with.
constexpr std::string_view kPageHasPaid = "codapayComplete", kPageIsCancelled = "codapayClose";
constexpr int kPaidResult = 1, kFailedResult = 0;
enum FlowText { kInvalidText = 20, kStartText = 21, kPageTitle = 42, kPageIsOpenText = 143 };

constexpr const char* kPurchasesKey = "open_purchases";

enum PageStep { kBeforeBrowser, kAfterBrowser, kSaysPaid, kSaysNotPaid };
void LogPageStep(PageStep step, int channel) {
    if (channel != kVacOwnPage) LogUse(kUsePaymentPage, step, 0, channel);
}

const char* OrNull(const std::string& text) { return text.empty() ? "null" : text.c_str(); }
// Numbers of orders stay out of the log.
const char* IsThere(const std::string& order) { return order.empty() ? "0" : "1"; }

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
    m_purchases = OpenPurchases::FromText(UserDefault::getInstance()->getStringForKey(kPurchasesKey));
    const auto credited = m_purchases.TakeTotal(User().iUserID, User().iTotalInfullNum);
    SavePurchases();
    if (credited) std::ranges::for_each(*credited, ReportPurchase);
    if (Has(Purchase::kOnPage)) StartPolling();
    AddNextFrmaeToDoNew([this](Ref*) { ListenToStore(); });
}

void LobbyCommonVac::SavePurchases() const {
    UserDefault::getInstance()->setStringForKey(kPurchasesKey, m_purchases.Text());
}

bool LobbyCommonVac::Has(Purchase::State atLeast) const { return m_purchases.Has(User().iUserID, atLeast); }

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
    m_VacInfo = request;
    m_VacInfo.iPlatform = 1;
    if (request.szExtendParam.empty()) m_VacInfo.szExtendParam = "empty";
    m_VacRt = {};
    m_pLayerCall = caller;
    m_funcTips = std::move(tips);
    m_funcRt = std::move(result);

    Log("StartCommonPay:iGameID[%d],vacType[%d]", request.iGameID, request.iVacType);
    Tell(LobbyComVacTips::kStarting, g_szBaseText[kStartText]);
    if (std::exchange(m_bOrderIsDue, true)) return;
    GooglePay::shareGooglePay()->CheckAgain();
    AddNextFrameToDo(&LobbyCommonVac::NextFrameGetOrderID);
}

// He may have paid for just that before, and its receipt has waited for the network, or it was only late.
void LobbyCommonVac::NextFrameGetOrderID(Ref*) {
    if (HasWindow() && GooglePay::shareGooglePay()->IsChecking())
        return AddNextFrameToDo(&LobbyCommonVac::NextFrameGetOrderID);
    m_bOrderIsDue = false;
    if (!HasWindow() || !m_VacRt.cOrderID.empty()) return;
    const int error = TakeEarlierCredits();
    if (!HasWindow() || m_VacRt.iVacStep == kVacComplete || WaitsForEarlier(error)) return;
    if (m_VacInfo.iVacType == kVacOwnPage) return OrderOnOwnPage();
    const Reply reply = AskForOrder();
    Log("GetCommonChgeOrdersn rt:%d", reply.error);
    if (reply.error != 0) return Tell(LobbyComVacTips::kError, NetworkError(reply.error));
    if (reply.rest && reply.code.value_or(0) != 0) return Fail(kVacOrderRefused, reply.TextOrRefusal());
    const std::vector<std::string> pieces = CutString(reply.rest.value_or(""), "^&*");
    const std::string& order = pieces[0];
    if (!reply.code || order.empty()) return Fail(kVacReset, g_szBaseText[kLineNotOnSale]);

    const bool isInStore = m_VacInfo.iVacType == kVacStore;
    constexpr int kNoPage = -99;
    if (!isInStore && (pieces.size() < 2 || pieces[1].empty()))
        return Tell(LobbyComVacTips::kError, NetworkError(kNoPage));
    TakeOrder(order);
    isInStore ? Platform().googleVac(order, m_VacInfo.szCostKey) : OpenPaymentPage(pieces[1]);
}

// What is still on its way may come late, but isn't sold again. An order that may never have been paid bars
// nothing, unless the server hasn't said whether it's credited.
bool LobbyCommonVac::WaitsForEarlier(int error) {
    const Purchase* earlier = m_purchases.FindOpen(User().iUserID, Product());
    if (!earlier) return false;
    const std::string order = earlier->order;
    if (error != 0) {
        Tell(LobbyComVacTips::kError, NetworkError(error));
    } else if (GooglePay::shareGooglePay()->Waits(order) || (m_bAsks && earlier->state == Purchase::kPaid)) {
        m_VacRt.cOrderID = order;
        StartRefreshVacInfo(order, Purchase::kPaid);
    } else {
        return false;
    }
    return true;
}

// Packages of cards have the charge ids of coins in the shop, and only the type tells them apart.
std::string LobbyCommonVac::Product() const {
    const int type = m_VacInfo.item.iOrderType;
    return type == 0 ? m_VacInfo.szCostKey : FormatText("%s %d", m_VacInfo.szCostKey, type);
}

void LobbyCommonVac::TakeOrder(const std::string& order) {
    Log("cLastOrderID[%s],cOrderID[%s]", IsThere(m_VacRt.cOrderID), IsThere(order));
    m_VacRt = {.iVacStep = kVacOrdered, .cOrderID = order};
    const bool isInStore = m_VacInfo.iVacType == kVacStore;
    m_purchases.Add({.order = order,
                     .user = User().iUserID,
                     .product = Product(),
                     .price = m_VacInfo.item.szPrice,
                     .worth = ChargeWorth(m_VacInfo.item),
                     .state = isInStore ? Purchase::kOrdered : Purchase::kOnPage,
                     .goods = m_VacInfo.goods});
    SavePurchases();
}

LobbyCommonVac::Reply LobbyCommonVac::AskForOrder() const {
    const LobbyComVacInfo& request = m_VacInfo;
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
    const Reply reply{.error = client.BlockGetWebsiteContent(url, text)};
    client.SetBlockTimeOut(usual);
    return reply.error != 0 ? reply : Reply::Read(std::move(text));
}

LobbyCommonVac::Reply LobbyCommonVac::Reply::Read(std::string text) {
    Reply reply;
    text.erase(text.find_last_not_of(" \r\n") + 1);
    char* end = nullptr;
    std::strtol(text.c_str(), &end, 10);
    if (end != text.c_str() && (*end == '#' || *end == '\0')) reply.code = ToInt(text);
    if (const size_t mark = text.find('#'); mark != std::string::npos) reply.rest = text.substr(mark + 1);
    return reply;
}

std::string LobbyCommonVac::Reply::TextOrRefusal() const {
    return rest && !rest->empty() ? *rest : g_szBaseText[kLineNotOnSale];
}

// --- the payment

void LobbyCommonVac::OrderOnOwnPage() {
    TakeOrder(Purchase::PageOrder(User().iUserID, Product()));
    VK_QvLobbyLayer::ShowWebPage(VK_LogicLayer::m_LobbyInfo.strChargePage, 0, User().iUserID, 0,
                                 m_VacInfo.szCostKey, m_VacInfo.item.iOrderType);
    AskWhetherPaid();
}

void LobbyCommonVac::OpenOwnPage(const std::string& url) {
    const int user = User().iUserID;
    m_purchases.Add({.order = Purchase::PageOrder(user, {}), .user = user, .state = Purchase::kOnPage});
    SavePurchases();
    VK_QvLobbyLayer::ShowWebPage(url);
}

void LobbyCommonVac::OpenPaymentPage(const std::string& url) {
    Platform().SetPaymentPageDeleget(this);
    const int channel = m_VacInfo.iVacType;
    m_bPageIsOpen = m_VacInfo.iOpenIn < 1;
    if (m_bPageIsOpen) {
        if (User().iUserCountryType == 1) AskWhetherPaid();
        return Platform().OpenWebView(url, kWebPage, g_szBaseText[kPageTitle], "0");
    }
    LogPageStep(kBeforeBrowser, channel);
    Platform().OpenBrowser(url);
    AskWhetherPaid();
    LogPageStep(kAfterBrowser, channel);
}

void LobbyCommonVac::AskWhetherPaid() { Tell(LobbyComVacTips::kPageIsOpen, g_szBaseText[kPageIsOpenText]); }

void LobbyCommonVac::CallbackCloseWebView(WebEffectType) {
    if (!std::exchange(m_bPageIsOpen, false)) return;
    StartPolling();
    if (!m_VacRt.bHaveGotSdkRt) AskWhetherPaid();
}

void LobbyCommonVac::CallbackWebReturnParam(const std::string& param) {
    if (m_VacInfo.iVacType == kVacStore) return;
    if (param.starts_with(kPageHasPaid)) CallbackVacRt(kPaidResult, {}, {}, 0);
    if (param.starts_with(kPageIsCancelled))
        CallbackVacRt(kFailedResult, m_VacRt.cOrderID, "Payment Cancel", 0);
}

// Who says no may still pay, with a voucher, and who says yes may be wrong.
void LobbyCommonVac::CallBackClickChargeLogData(int answer) {
    m_lastingTip.reset();
    LogPageStep(answer >= 1 ? kSaysPaid : kSaysNotPaid, m_VacInfo.iVacType);
    if (answer >= 1 && !m_VacRt.cOrderID.empty() && !m_VacRt.bHaveGotSdkRt)
        StartRefreshVacInfo(m_VacRt.cOrderID, Purchase::kOnPage);
}

// It's about the last order, unless the end of a receipt's check is being told.
void LobbyCommonVac::CallbackVacRt(int result, const std::string& storeOrder, const std::string& failReason,
                                   int returnCode) {
    const std::string order = m_toldOrder.empty() ? m_VacRt.cOrderID : m_toldOrder;
    const bool isLast = order == m_VacRt.cOrderID;
    Log("LobbyCommonVac:CallbackVacRt[%d],pSDKOrder[%s],pFailReason[%s],iReturnCode[%d],bHaveGotSdkRt[%d]",
        result, IsThere(storeOrder), OrNull(failReason), returnCode, isLast && m_VacRt.bHaveGotSdkRt);
    if (order.empty() || (isLast && std::exchange(m_VacRt.bHaveGotSdkRt, true))) return;
    if (result == kPaidResult) return StartRefreshVacInfo(order, Purchase::kPaid);
    m_purchases.Fail(order);
    SavePurchases();
    if (isLast) Fail(result == kFailedResult ? kVacPaymentFailed : kVacPaymentOpen, failReason);
    ReportFailure(storeOrder, failReason);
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

bool LobbyCommonVac::IsWindows(const std::string& order) const {
    return !order.empty() && order == m_VacRt.cOrderID && m_VacRt.iVacStep != kVacComplete;
}

bool LobbyCommonVac::IsWanted(const Purchase& earlier) const {
    return m_bOrderIsDue && m_VacRt.cOrderID.empty() && earlier.user == User().iUserID &&
           earlier.product == Product() && earlier.state != Purchase::kClosed;
}

bool LobbyCommonVac::WindowWaits() const {
    const int step = m_VacRt.iVacStep;
    return HasWindow() && (step == kVacPaid || step == kVacRefreshAnswered || step == kVacRefreshSent);
}

void LobbyCommonVac::Tell(LobbyComVacTips::State state, const std::string& text) {
    if (!HasWindow()) return;
    const RefPtr<Layer> keep = m_pLayerCall.get();
    const LobbyComVacTips tip{.iTipsState = state, .szTips = text};
    m_lastingTip.reset();
    if (state == LobbyComVacTips::kWaiting || state == LobbyComVacTips::kPageIsOpen) m_lastingTip = tip;
    TipsHandler{m_funcTips}(tip);
}

// There is only one message box, and a game that connects anew closes it, for example.
void LobbyCommonVac::RepeatTip() {
    if (!m_lastingTip || GameMsgBox::shareMessageBox()->isRunning()) return;
    const LobbyComVacTips tip = *m_lastingTip;
    Tell(static_cast<LobbyComVacTips::State>(tip.iTipsState), tip.szTips);
}

void LobbyCommonVac::TellResult(const LobbyComVacRt& result) {
    if (!HasWindow()) return;
    m_lastingTip.reset();
    const RefPtr<Layer> keep = m_pLayerCall.get();
    RtHandler{m_funcRt}(LobbyComVacRt{result});
}

void LobbyCommonVac::Fail(int step, const std::string& text) {
    LobbyComVacRt result = m_VacRt;
    result.iVacStep = step;
    result.szErrorMsg = text;
    m_VacRt.iVacStep = kVacReset;
    TellResult(result);
}

void LobbyCommonVac::LogLine(const std::string& line) {
    log("%s", line.c_str());
    testAddLog(child<Label>(kLogLabelTag), line);
}
