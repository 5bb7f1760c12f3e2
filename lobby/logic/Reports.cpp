#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "platform/OsApiBase.h"

namespace {

constexpr char kNone[] = "null";  // what the analytics want in place of an empty text

void AddDeviceNames(WebMsgRequest& request) {
    OsApiBase* os = OsApiBase::shareOsApi();
    request.AddText<32>(os->GetSysLanguageName())
        .AddText<32>(os->GetCountryName())
        .AddText<32>(os->GetSysLanguageName())
        .AddText<32>(os->GetDeviceManufacturer())
        .AddText<32>(os->GetDeviceUserName());
}

int GetVersionCode() {
    const std::string package = OsApiBase::shareOsApi()->GetSelfPackageName();
    return package.empty() ? 0 : OsApiBase::shareOsApi()->GetAppVersionCode(package);
}

// A price such as "19.99" in hundredths.
int ToHundredths(const std::string& price) {
    const double value = std::strtod(price.c_str(), nullptr);
    return value > 0 ? static_cast<int>(std::lround(std::min(value * 100, 2e9))) : 0;
}

}  // namespace

WebMsgResult VK_LogicLayer::SendAppActivate() {
    WebMsgRequest request(kWebAppActivate);
    request.AddText<32>(OsApiBase::shareOsApi()->GetPrivacyState(3) > 0 ? "1" : "0");
    AddDeviceNames(request);
    return Send(request);
}

void VK_LogicLayer::SendGameEventLogReq(int event, const std::string& text, int value) {
    WebMsgRequest request(kWebGameEventLog);
    request.Add(event).AddText<64>(text).Add(value);
    AddDeviceNames(request);
    Send(request, WebMsgWay::Background());
}

void VK_LogicLayer::SendUserJWDInfoReq(const std::string& position) {
    Send(WebMsgRequest(kWebUserJWDInfo).AddText<64>(position), WebMsgWay::Background());
}

void VK_LogicLayer::SendSaveUserFireBaseInfo(int kind, const std::string& token, IWebMsgInterface* listener) {
    Send(WebMsgRequest(kWebSaveUserFireBaseInfo).Add(kind).AddText<256>(token), listener);
}

void VK_LogicLayer::SendUserDeviceInfoReportReq() {
    OsApiBase* os = OsApiBase::shareOsApi();
    const auto number = [](const char* key) { return ToInt(AskDevice(key)); };
    WebMsgRequest request(kWebUserDeviceInfoReport);
    request.AddText<32>(os->GetSysLanguageName()).AddText<32>(AskDevice("android_id")).Skip(4);
    for (const char* key : {"device_brand", "device_type", "device_name", "device_product", "device_cpu_abi"})
        request.AddText<32>(AskDevice(key));
    request.AddText<128>(AskDevice("device_fingerprint")).AddText<128>(AskDevice("cache_dir"));
    request.Add(number("sensor_num")).Add(number("sensor_step_flag")).Skip(4);
    for (const char* key : {"battery_level", "battery_capacity", "os_memory", "os_internal_memory"})
        request.Add(number(key));
    request.AddText<32>(AskDevice("net_status")).Skip(64);
    request.Add(static_cast<int32_t>(ToInt64(AskDevice("build_time")) / 1000))
        .Skip(16);  // is in milliseconds
    request.AddText<16>(AskDevice("ro_build_characteristics"))
        .AddText<16>(FormatText("%X", os->GetOpenGLVersion()))
        .AddText<64>(AskDevice("af_uid"));
    request.Add(GetVersionCode()).Skip(32).AddText<64>(GetDeviceId());
    request.Add(int{HasFlag(UserFlag::kIsNew)}).Skip(4).Add(m_LoginRecord.iUserNum).AddText<40>(GetMurvoID());
    Send(request, WebMsgWay::Background());
}

void VK_LogicLayer::SetSpecialDataEvent(int event, const std::string& text1, const std::string& text2,
                                        int value) {
    if (IsTestApk()) return;
    OsApiBase* os = OsApiBase::shareOsApi();
    const std::string user = std::to_string(m_UserInfo.iUserID), device = os->GetMacAddr();
    switch (event) {
        case kEventGame:
            os->SdkThirdApiCommand("af_event", "play_game", user, device);
            os->ReportIntoGame(user, kNone, std::to_string(value));
            break;
        case kEventStart:
            os->SdkThirdApiCommand("af_event", "click_game", device);
            os->ReportDeviceActivate();
            break;
        case kEventRegister:
            os->SdkThirdApiCommand("af_event", "register_account", user, device);
            os->ReportEventRegister(user, kNone, kNone);
            break;
        case kEventLogin:
            os->SdkThirdApiCommand("af_event", "login_game", user, device);
            os->ReportEventLogin(user, kNone);
            break;
        case kEventEffective:
            os->SdkThirdApiCommand("af_event", "effective_account", user, device);
            SendGameEventLogReq(kEventEffective, "", 0);
            break;
        case kEventPurchase:
            os->SdkThirdApiCommand("af_event", "game_recharge", user, text1, text2, device);
            os->ReportEventOrder(user, kNone, ToHundredths(text2), "0", text1);
            break;
    }
}

void VK_LogicLayer::SetAFCommEvent(const std::string& name) {
    if (name.empty()) return;
    OsApiBase* os = OsApiBase::shareOsApi();
    os->SdkThirdApiCommand("af_event", "comm_event", name, std::to_string(m_UserInfo.iUserID),
                           os->GetMacAddr());
}
