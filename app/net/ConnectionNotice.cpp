#include "app/net/ConnectionNotice.h"

#include "common/BaseText.h"
#include "framework/FormatText.h"

ConnectionNotice ConnectionNotice::OfError(int code, bool isReconnecting,
                                           const std::string& noConnectionText) {
    if (code == kGameAllLost) return {kIgnore};
    // He may come back before his phone's network does.
    if ((code == kGameMainLost || code == kGameNoConnection) && !isReconnecting) return OfLoss();
    if (code == kGameNoConnection) return {kLeave, noConnectionText, kMsgTell, 5};
    return {kLeave, ConnectionErrorText(code), kMsgTellCountdown, 5, true};
}

ConnectionNotice ConnectionNotice::OfLoss() {
    constexpr int kReconnectsText = 14;
    return {kReconnect, g_szBaseText[kReconnectsText], kMsgStripCountdownBig, 3};
}

ConnectionNotice ConnectionNotice::OfKickOut(int kind, const std::string& text) {
    if (kind == kGameKeepConnection) return {kStay, text};
    return {kind == kGameKickToLogin ? kToLogin : kLeave, text, kMsgTellCountdown, 15};
}

void FinalNotice::Show(const std::function<void()>& show, bool isOfLoss) {
    Forget();
    m_isKept = true;
    m_isOfLoss = isOfLoss;
    show();
    m_pGame->schedule(
        [this, show](float) {
            if (!m_fnHasBox()) show();
        },
        kTimer, 1);
}

void FinalNotice::Forget() {
    m_isKept = m_isOfLoss = false;
    m_pGame->unschedule(kTimer);
}

bool FinalNotice::ForgetLoss() {
    if (!m_isOfLoss) return false;
    Forget();
    return true;
}

std::string ConnectionErrorText(int code) {
    constexpr int kMainRefusedText = 16, kLostText = 17;
    if (code == 1000) return g_szBaseText[kMainRefusedText];
    if (code == kGameMainLost || code == kGameAllLost) return g_szBaseText[kLostText];
    return FormatText("%s,Code[%d]", g_szBaseText[kLineGameError], code);
}

std::string NoConnectionText(const GameProxyRoute& route, const GameAddress& server) {
    if (route.m_bUseProxy && route.m_iProxyPort >= 1)
        return FormatText("[%s:%d:%d]%s", route.m_strProxyServer, route.m_iProxyPort, server.port,
                          g_szBaseText[kLineRoomSilent]);
    return FormatText("[%s:%d]%s", server.host, server.port, g_szBaseText[kLineRoomSilent]);
}
