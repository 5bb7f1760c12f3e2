#include <algorithm>
#include <cstdlib>

#include "app/BaseGlobal.h"
#include "app/net/GameLogicLayer.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace {

constexpr char kDeviceFile[] = "sy_atuoskin_1001/atuoskin_img_bk.png";
constexpr char kPlaceTimer[] = "ask for the place again";
constexpr size_t kShortestId = 4;

template <size_t Width>
std::string Remember(FixedText<Width>& field, const std::string& value) {
    field.Set(value);
    VK_LogicLayer::WriteLocalDeviceInfo();
    return field.Text();
}

// What the player has chosen: 0 never, 1 always, 2 in every game, 3 in games that play by themselves.
int PipChoice() {
    const std::string key = FormatText("PipFlag_%d", VK_LogicLayer::m_UserInfo.iUserID);
    return UserDefault::getInstance()->getIntegerForKey(key, VK_LogicLayer::m_LobbyInfo.iPipValue);
}

bool IsPipAllowed(int screen) {
    if (!IsOn(GameSwitch::kSmallPicture)) return false;
    const int choice = PipChoice();
    return choice == 1 || (choice == 2 && screen >= VK_LogicLayer::kPipInGame) ||
           (choice == 3 && screen >= VK_LogicLayer::kPipWhilePlayingAlone);
}

}  // namespace

std::string VK_LogicLayer::AskDevice(const std::string& name) {
    return OsApiBase::shareOsApi()->sdkThirdGetCommInfo("device_info", name);
}

void VK_LogicLayer::ReadLocalDeviceInfo() {
    const auto digits = ReadWholeFile(FileUtils::getInstance()->getWritablePath() + kDeviceFile);
    if (!digits) return;
    std::string bytes;
    HexStringToCharArray(std::string_view(*digits).substr(0, 2 * sizeof(m_DeviceInfo)), bytes);
    std::copy_n(bytes.begin(), std::min(bytes.size(), sizeof(m_DeviceInfo)),
                reinterpret_cast<char*>(&m_DeviceInfo));
}

void VK_LogicLayer::WriteLocalDeviceInfo() {
    const std::string digits = CharArrayToHexString(AsText(RecordBytes(m_DeviceInfo)));
    BaseGlobal::WriteBinaryFiles(kDeviceFile, AsBytes(digits));
}

std::string VK_LogicLayer::GetDeviceId() {
    if (m_DeviceInfo.szDeviceID.View().size() >= kShortestId) return m_DeviceInfo.szDeviceID.Text();
    std::string id = AskDevice("gaid");
    if (id.size() < kShortestId) id = AskDevice("android_id");
    if (id.size() < kShortestId) id = GetMurvoID();
    return Remember(m_DeviceInfo.szDeviceID, id);
}

std::string VK_LogicLayer::GetMurvoID() {
    if (m_DeviceInfo.szClientID.View().size() >= kShortestId) return m_DeviceInfo.szClientID.Text();
    std::string id = AskDevice("client_id");
    if (id.size() < kShortestId) {
        id = FormatText("qob_%lld_%d", Clock::wallSeconds(), Random::between(10000, 19999));
    }
    return Remember(m_DeviceInfo.szClientID, id);
}

std::string VK_LogicLayer::GetAndroSkdVersion() {
    if (!m_DeviceInfo.szAndroSdkVersion.Empty()) return m_DeviceInfo.szAndroSdkVersion.Text();
    const std::string version = AskDevice("os_sdk_version");
    log("PIP--- stAndroversId is [%s]", version.c_str());
    return Remember(m_DeviceInfo.szAndroSdkVersion, version);
}

void VK_LogicLayer::BeginGetGPSInfo() {
    OsApiBase::shareOsApi()->m_pCallBackGPS = this;
    const bool hasAgreed = UserDefault::getInstance()->getBoolForKey("key_asked_gps_location");
    if (m_LobbyInfo.iNoCheckFlag == 1 && !hasAgreed) return;
    OsApiBase::shareOsApi()->SetJWDBase(1);
}

void VK_LogicLayer::CallBackGPSResult(int result, const std::string& json) {
    if (result != 0) {
        OsApiBase::shareOsApi()->SetJWDBase(0);
        unschedule(kPlaceTimer);
        scheduleOnce([](float) { OsApiBase::shareOsApi()->SetJWDBase(1); }, 15, kPlaceTimer);
        return;
    }
    const auto readNumber = [&json](std::string_view key, float& field) {
        const std::string value = BaseGlobal::GetJSON(key, json);
        if (!value.empty()) field = std::strtof(value.c_str(), nullptr);
    };
    const auto readText = [&json](std::string_view key, size_t most, std::string& field) {
        const std::string value = BaseGlobal::GetJSON(key, json);
        if (!value.empty()) field = CutAtCharacter(value, most);
    };
    readNumber("Lon", m_GPSInfo.fLongitude);
    readNumber("Lat", m_GPSInfo.fLatitude);
    readText("City", 31, m_GPSInfo.szCity);
    readText("District", 31, m_GPSInfo.szDistrict);
    readText("Street", 63, m_GPSInfo.szStreet);
    readText("StreetNum", 31, m_GPSInfo.szStreetNum);
    const bool hasName =
        !m_GPSInfo.szCity.empty() || !m_GPSInfo.szDistrict.empty() || !m_GPSInfo.szStreet.empty();
    if (hasName) m_GPSInfo.iIFGet = 1;
}

void VK_LogicLayer::SetPipFlagToJava(int screen) {
    const int allowed = IsPipAllowed(screen);
    if (allowed == m_iLastPipFlag) return;
    m_iLastPipFlag = allowed;
    log("PIP--- SetPipFlagToJava [%d]", allowed);
    OsApiBase::shareOsApi()->sdkThirdGetCommInfo("device_pip_flag_set", allowed ? "1" : "0");
}

bool VK_LogicLayer::DeviceCanShowPipCommonCheck(int kind) {
    static constexpr const char* kKeys[] = {"device_can_pip", "check_pip_open", "open_pip_limit"};
    if (kind < 0 || kind >= static_cast<int>(std::size(kKeys))) return false;
    const std::string answer = OsApiBase::shareOsApi()->sdkThirdGetCommInfo("device_pip_set", kKeys[kind]);
    log("PIP--- CheckDeviceCanShowPip %s[%s]", kKeys[kind], answer.c_str());
    return answer == "1";
}

void VK_LogicLayer::CallBackIntoPip(int state) {
    log("PIP--- VK_LogicLayer CallBackIntoPip [%d]", state);
    if (state != 1) return;
    constexpr int kHasBegun = 6;
    const FixedText<12> version(GetAndroSkdVersion());
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseSmallPicture, kHasBegun, 0, PipChoice(), 0,
                                                              RecordBytes(version));
}
