// The home page of the slot challenge: the pool, the record to beat and the way in.
#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/rankings/challenge/ChallengeParts.h"
#include "lobby/rankings/challenge/VK_SlotChallengeActLayer.h"

using namespace rankings;

namespace {

SlotJakpotRankingInfo RecordToBeat() {
    const VK_SlotChallengeModel& challenge = Challenge();
    SlotJakpotRankingInfo record;
    record.iGameId = challenge.m_iGameID;
    record.iUserId = challenge.m_iReplayUserID;
    record.szNickName.Set(challenge.m_strReplayNick);
    record.iShowId = challenge.m_iReplayIcon;
    record.iSex = challenge.m_iReplaySex;
    record.iVipInfullNum = challenge.m_iReplayCharge;
    record.iShowPropId = challenge.m_iReplayFrame;
    record.szBetMoney.Set(std::to_string(challenge.m_iReplayBet));
    record.szReplayId.Set(challenge.m_strReplayId);
    return record;
}

// Below its caption, an activity text.
Label* AddHomeValue(Node* panel, int caption, const std::string& value, float x) {
    AddText(panel, ActivityText(caption), {20, kChallengeRose, kBold}, {x, 120});
    return AddText(panel, value, {28, {255, 234, 132}, kBold}, {x, 84});
}

}  // namespace

void VK_SlotChallengeActLayer::AddHomePage() {
    constexpr int kPoolText = 99;
    Node* page = m_pages[kHomePage] = AddGroup(m_pMain);
    ExSkeletonAnimation* stage = AddSkeleton(page, kChallengeSkeleton, {"home_cx", "home_idle"});
    AttachToSlot(stage, "text", CreateFrame("VK_challenge_home_pic_jackpot.png"));
    AddSkeleton(page, kChallengeSkeleton, {"home_cx_u", "home_idle_u"});
    AddText(page, ActivityText(kPoolText), {24, kChallengeRose, kBold}, {0, 125});
    m_pPoolLabel = AddDigits(page, kChallengeDigits, "", {0, 75}, {.scale = 0.7f});
    m_pPoolLabel->setName("Pool");
    AddInfoPanel();
    AddJoinButtons();
    ShowSignUpState();
}

void VK_SlotChallengeActLayer::AddInfoPanel() {
    enum { kRecordText = 100, kOwnBestText, kMultipleText, kDateText, kAmountText };
    constexpr TextLook kTitle = {24, kChallengeViolet, kBold};
    const VK_SlotChallengeModel& challenge = Challenge();
    Sprite* panel = AddStretched(m_pages[kHomePage], "VK_challenge_home_bg_info.png", {840, 200}, {0, -75});
    AddText(panel, ActivityText(kRecordText), kTitle, {290, 168});
    AddHomeValue(panel, kMultipleText, MultipleText(challenge.m_iReplayMultiple, kShort), 250);
    AddText(panel, ActivityText(kOwnBestText), kTitle, {640, 168});
    m_pBestLabel = AddHomeValue(panel, kMultipleText, kUnknownValue, 550);
    m_pBestDateLabel = AddHomeValue(panel, kDateText, kUnknownValue, 730);
    AddText(panel, FormatText(ActivityText(kAmountText), Amount(challenge.m_iInfoAmount, kShort)),
            {20, kChallengeRose, kBold}, {420, 26});
    if (!challenge.m_strReplayUrl.empty()) {
        const auto play = [this](Ref* sender) { onBtnPlay(sender); };
        PutAt(panel, CreateButton("VK_rank_bf.png", "btnReplay", play), {370, 100});
    }
    if (challenge.m_iGameID > 0) PutAt(panel, CreateGameIcon(challenge.m_iGameID), {90, 115})->setScale(0.5f);
}

void VK_SlotChallengeActLayer::AddJoinButtons() {
    const auto add = [this](const char* name, const char* caption, float raise, Click click) {
        ui::Button* button = CreateButton("VK_challenge_btn_join_bg.png", name, std::move(click));
        AddFrame(button, caption, MiddleOf(*button) + Vec2(0, raise));
        return PutAt(m_pages[kHomePage], button, {0, -245});
    };
    m_pBtnGo = add("btnGo", "VK_challenge_btn_join_text2.png", 0, [this](Ref* sender) { onBtnGo(sender); });
    m_pBtnSign =
        add("btnSign", "VK_challenge_btn_join_text.png", -16, [this](Ref* sender) { onBtnSign(sender); });
    PutAt(m_pBtnSign.get(),
          CreateRow({CreateFrame(kCoinIcon, 0.35f),
                     CreateText(Amount(Challenge().m_llSignCost, kGrouped), {.size = 26, .font = kBold})},
                    4),
          MiddleOf(*m_pBtnSign) + Vec2(0, 20));
}

void VK_SlotChallengeActLayer::ShowSignUpState() {
    const bool takesPart = Challenge().m_iSignUp != 0;
    m_pBtnSign->setVisible(!takesPart);
    m_pBtnGo->setVisible(takesPart);
    m_pPoolLabel->setString(Amount(Challenge().m_llPrizePool, kGrouped));
}

void VK_SlotChallengeActLayer::RefreshMyInfo() {
    const int multiple = Challenge().m_iMyBestMultiple, time = Challenge().m_iMyBestTime;
    if (m_pFinalBestLabel) return m_pFinalBestLabel->setString(Amount(multiple, kGrouped) + "x");
    m_pBestLabel->setString(multiple >= 1 ? MultipleText(multiple) : kUnknownValue);
    m_pBestDateLabel->setString(time >= 1 ? DateText(time) : kUnknownValue);
}

void VK_SlotChallengeActLayer::onBtnSign(Ref* sender) {
    constexpr int kTooFewCoinsText = 434;
    ClickIf(sender);
    LogChallenge(ChallengeStep::kSignUp);
    if (!VK_LogicLayer::IsGameOpen(Challenge().m_iGameID)) return Say(this, g_szBaseText[kLineNotOpenYet]);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->PayKeptBonus();  // the server counts it already
    // Who has paid may have too few left by now.
    if (User().iMoney < Challenge().m_llSignCost && !Logic().IsPaymentOpen(kWebGetSlotsChallengeSign)) {
        return Say(this, LobbyText(kTooFewCoinsText), [this](Ref* button) { OnGoShop(button); });
    }
    const auto showState = [this] {
        ShowSignUpState();
        m_pOpener.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0);
    };
    RunBlocking(
        this, [] { return WithText(Logic().SendGetSlotsChallengeSignReq()); }, showState,
        [showState](const RequestResult& refusal) {
            if (refusal.isOpen) showState();
            return false;
        });
}

void VK_SlotChallengeActLayer::OnGoShop(Ref*) {
    removeFromParent();
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->OnBtnShop(nullptr);
}

void VK_SlotChallengeActLayer::onBtnGo(Ref*) {
    PlayClick();
    LogChallenge(ChallengeStep::kPlay);
    removeFromParent();
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->IntoGame(Challenge().m_iGameID, 0, 0, false);
}

void VK_SlotChallengeActLayer::onBtnPlay(Ref*) {
    PlayClick();
    LogChallenge(ChallengeStep::kReplay);
    m_info = RecordToBeat();
    if (doHttpRequest(Challenge().m_strReplayUrl) == 0) ShowWaiting(this);
}

void VK_SlotChallengeActLayer::onHttpRequestFileCompleted(bool isSaved) {
    isSaved ? CallBackIntoRePlayGame() : TellDownloadFailed();
}
