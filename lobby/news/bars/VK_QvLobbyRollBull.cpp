#include "lobby/news/bars/VK_QvLobbyRollBull.h"

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"

static constexpr int kMarqueeMessage = 4;

// Those that have come whole.
static std::vector<std::string> ReadMarqueeTexts(Bytes data) {
    constexpr size_t kLongestText = 10239;
    WebMsgReply reply(data);
    std::vector<std::string> texts;
    for (int count = reply.ReadInt(); count > 0; --count) {
        const int length = reply.ReadInt();
        if (!reply.Ok() || length < 0 || static_cast<size_t>(length) > reply.Left()) break;
        texts.push_back(reply.ReadText(length).substr(0, kLongestText));
    }
    return texts;
}

void VK_QvLobbyRollBull::onEnter() {
    constexpr float kHeight = 38;
    PZGameLayer::onEnter();
    AddPlist("VK_lobby_ui.plist");
    const float width = 526 + GameSceneBase::m_ptLOffset.x * 4 / 3;
    AddStretched(this, "JVVZ_lb_tips.png", {width, kHeight}, {}, {.z = -2});
    AddFrame(this, "JVVZ_lb_lb.png", {33 - width / 2, 0}, {.z = 10});
    m_pLine = PutAt(this, make<ScrollLine>(Size(width - 76, kHeight)), {16, 1}, 2);
    setCascadeOpacityEnabled(true);
    setOpacity(0);
    setVisible(false);
    GetBullFromServer();
}

void VK_QvLobbyRollBull::onExit() {
    stopAllActions();
    m_pLine = nullptr;
    m_isShowing = false;
    m_iNext = 0;
    PZGameLayer::onExit();
}

void VK_QvLobbyRollBull::GetBullFromServer() {
    constexpr double kPause = 301;
    if (m_lastRequest && Clock::steadySeconds() - *m_lastRequest < kPause) return CallBackShowNotice();
    GetNewBull();
}

void VK_QvLobbyRollBull::GetNewBull() {
    m_lastRequest = Clock::steadySeconds();
    if (Platform().GetNetStatusID() <= OsApiBase::kOffline) return;
    std::array<uint8_t, sizeof(TXWebMsgHead)> request{};
    VK_LogicLayer::FillTXWebMsgHead(kMarqueeMessage, WallSeconds(), request);
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(VK_LogicLayer::m_LobbyInfo.szHttpURL, this,
                                                          kMarqueeMessage, AsText(request));
}

void VK_QvLobbyRollBull::CallBackAsyncHttpRes(Bytes data, const std::string&, int tag, int err) {
    if (tag != kMarqueeMessage || err != 0 || BaseGlobal::CheckTXCommonResResultOk(data, tag) != 0) return;
    const std::vector<std::string> texts = ReadMarqueeTexts(data);
    if (texts.empty()) return;
    CutBull(texts);
    CallBackShowNotice();
}

void VK_QvLobbyRollBull::CutBull(const std::vector<std::string>& texts) {
    m_vcTexts.clear();
    for (const std::string& text : texts)
        for (std::string& piece : CutString(text, "!@"))
            if (!piece.empty()) m_vcTexts.push_back(std::move(piece));
}

void VK_QvLobbyRollBull::CallBackShowNotice() {
    if (m_vcTexts.empty()) return;
    const size_t index = (m_iNext == 0 ? Random::next() : m_iNext) % m_vcTexts.size();
    ShowNotice(m_vcTexts[index]);
    m_iNext = index + 1;
}

void VK_QvLobbyRollBull::ShowNotice(const std::string& text, const Color3B& color, int passes, float speed) {
    constexpr float kLeastSpeed = 60;
    if (text.empty() || passes == 0 || !m_pLine || m_isShowing) return;
    m_iPassesLeft = passes;
    m_isShowing = true;
    m_fSpeed = std::max(speed, kLeastSpeed);
    m_pLine->Clear();
    Label* label = CreateText(text, {26, color, kSystem});
    m_pLine->Append(label);
    label->setPositionY(-2);
    if (isVisible()) return StartShowTxt();
    setVisible(true);
    stopAllActions();
    runAction(Sequence::create(FadeIn::create(0.5f), CallFunc::create([this] { StartShowTxt(); })));
}

void VK_QvLobbyRollBull::StartShowTxt() {
    --m_iPassesLeft;
    m_pLine->Scroll(m_fSpeed, [this] { CallBackShowEnd(); });
}

void VK_QvLobbyRollBull::CallBackShowEnd() {
    if (m_iPassesLeft > 0) return StartShowTxt();
    m_isShowing = false;
    m_pLine->Clear();
    RunLater(this, 0.5f, [this] { m_vcTexts.empty() ? GetBullFromServer() : CallBackShowNotice(); });
}
