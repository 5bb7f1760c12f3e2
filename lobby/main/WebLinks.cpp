#include "lobby/main/WebLinks.h"

#include <cctype>
#include <cstring>

#include "common/GlobalGameInfo.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/AnswerText.h"
#include "platform/OsApiBase.h"

namespace {

// "game.example" of "https://game.example:8080/page?x=1". Empty if it isn't a web address, or one in which
// browsers might see different hosts.
std::string HostOf(std::string_view url) {
    const size_t scheme = url.find("://");
    if (scheme == std::string_view::npos ||
        (url.substr(0, scheme) != "http" && url.substr(0, scheme) != "https"))
        return {};
    std::string_view host = url.substr(scheme + 3);
    host = host.substr(0, host.find_first_of("/?#"));
    if (host.find_first_of("@\\") != std::string_view::npos) return {};
    std::string name(host.substr(0, host.find(host.starts_with('[') ? ']' : ':')));
    std::ranges::transform(name, name.begin(), [](unsigned char letter) { return std::tolower(letter); });
    return name;
}

bool NeedsNoEscape(unsigned char letter) {
    return std::isalnum(letter) || std::strchr("-_.~:/@,;!*()", letter);
}

std::string Escape(std::string_view text) {
    std::string escaped;
    for (const unsigned char letter : text) {
        if (letter != 0 && NeedsNoEscape(letter))
            escaped += static_cast<char>(letter);
        else
            escaped += FormatText("%%%02X", static_cast<int>(letter));
    }
    return escaped;
}

int PlayerOr(int userId) { return userId > 0 ? userId : VK_LogicLayer::m_UserInfo.iUserID; }

// What every page gets. `isOwn` ones also learn who is there.
void AddPlayer(WebLink& link, int userId, bool isOwn) {
    link.Add("userId", userId);
    if (isOwn) link.Add("userToken", VK_LogicLayer::m_UserInfo.szUserToken);
    link.Add("platform", VK_LogicLayer::GetPlatForm()).Add("version", VK_LogicLayer::m_LobbyInfo.szVersion);
    if (isOwn) link.Add("mac", OsApiBase::shareOsApi()->GetMacAddr());
}

void Sign(WebLink& link, int userId) {
    const int nonce = Random::between(0, INT32_MAX);
    const int64_t time = Clock::wallSeconds() * 1000;
    const std::string text = FormatText("nonce=%d&timestamp=%lld&web_token=%d&", nonce, time, userId) +
                             VK_LogicLayer::m_LobbyInfo.strWebSigningKey;
    link.Add("nonce", nonce)
        .Add("signature", MakeSHA256(text))
        .Add("timestamp", time)
        .Add("web_token", userId)
        .Add("encryption_algorithm", "SHA256");
}

}  // namespace

WebLink& WebLink::Add(std::string_view name, std::string_view value) {
    m_text += m_text.find('?') == std::string::npos ? '?' : '&';
    m_text.append(name).append("=").append(Escape(value));
    return *this;
}

bool IsOwnPage(std::string_view url) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    const std::string host = HostOf(url);
    const std::string passwordPage = AnswerText::WithoutMessage(lobby.strPasswordPage).link;
    const std::string_view pages[] = {lobby.szHttpURL,      lobby.strServicePage, lobby.strMenuPage,
                                      lobby.strExchangeUrl, lobby.strHeadPage,    passwordPage,
                                      lobby.strChargePage,  lobby.strShopPage,    lobby.strAgentPage,
                                      lobby.strOfficialPage};
    // A page that is read over a safe connection isn't asked for over another.
    const bool isSafe = url.starts_with("https:");
    return !host.empty() && std::ranges::any_of(pages, [&](std::string_view page) {
        return HostOf(page) == host && (isSafe || !page.starts_with("https:"));
    });
}

std::string SignedPageLink(const std::string& url, int gameId, int userId) {
    const int user = PlayerOr(userId);
    const bool isOwn = IsOwnPage(url);
    WebLink link(url);
    AddPlayer(link, user, isOwn);
    link.Add("gameid", gameId)
        .Add("languageType", g_GlobalGameInfo.m_iLanguageType)
        .Add("agentid", VK_LogicLayer::m_LobbyInfo.iAgentID)
        .Add("countryId", g_GlobalGameInfo.m_iCountryID)
        .Add("openIn", 0);
    if (isOwn && user > 0 && !IsOn(GameSwitch::kUnsignedLinks)) Sign(link, user);
    return link.Text();
}

std::string BrowserPageLink(const std::string& url, const PaymentLink& payment) {
    WebLink link(url);
    AddPlayer(link, PlayerOr(payment.userId), IsOwnPage(url));
    link.Add("gameid", payment.gameId)
        .Add("languageType", g_GlobalGameInfo.m_iLanguageType)
        .Add("agentid", VK_LogicLayer::m_LobbyInfo.iAgentID)
        .Add("infullType", payment.kind)
        .Add("countryId", g_GlobalGameInfo.m_iCountryID)
        .Add("openIn", 1)
        .Add("chargeid", payment.chargeId)
        .Add("ordertype", payment.orderType);
    return link.Text();
}

std::string ShareLink(const std::string& page, int shareType) {
    return WebLink(page)
        .Add("pictureName", VK_LogicLayer::m_LobbyInfo.strSharePicture)
        .Add("shareType", shareType)
        .Add("languageType", g_GlobalGameInfo.m_iLanguageType)
        .Add("userId", VK_LogicLayer::m_UserInfo.iUserID)
        .Text();
}

std::string ShortShareLink(const std::string& page, int shareType) {
    return WebLink(page)
        .Add("shareType", shareType)
        .Add("languageType", g_GlobalGameInfo.m_iLanguageType)
        .Text();
}
