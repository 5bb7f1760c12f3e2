#include "lobby/rankings/challenge/VK_SlotChallengeActLayer.h"

#include "app/Dialogs.h"
#include "common/animation/SpineCache.h"
#include "common/messages/RunBlocking.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/rankings/challenge/ChallengeParts.h"
#include "lobby/rankings/challenge/VK_SlotChallengeLayer.h"

using namespace rankings;

void VK_SlotChallengeActLayer::onEnter() {
    ReplayStart::onEnter();
    Logic().setWebMsgInterface(this);
    AddSheets(this, {"VK_challenge_ui.plist", "VK_challenge_word.plist", "VK_rank_res.plist",
                     "VK_game_icon_ui.plist", "VK_game_icon_word_ui.plist"});
    AddModalMask(this);
    m_pMain = AddGroup(this, ScreenMiddle());
    AddBackground();
    AddDates();
    if (Challenge().m_iMyInfoLoaded == 0) Logic().SendGetSlotsChallengeMyInfoReq(this);
    if (Logic().CheckActOpenFlag(kActSlotChallenge, false)) {
        AddTabs();
        AddHomePage();
        AddRankPage();
        SetBtnEnable(kHomePage);
    } else {
        AddClosingPage();
        AskForRanks();
    }
    RefreshMyInfo();
    PopIn();
    if (IsFirstVisit("slot_challenge_first_%d")) onBtnRule(nullptr);
}

void VK_SlotChallengeActLayer::onExit() {
    Logic().RemoveWebMsgInterface(this);
    SpineCache::GetInstance()->ClearOneSpineCache(kChallengeSkeleton);
    TextureCache::getInstance()->removeTextureForKey(std::string(kChallengeSkeleton) + ".png");
    ReplayStart::onExit();
}

void VK_SlotChallengeActLayer::AddBackground() {
    constexpr int kAbovePages = 5;
    AddFrame(m_pMain, "VK_challenge_bg.png", {}, {.anchor = kRight});
    Sprite* mirrored = AddFrame(m_pMain, "VK_challenge_bg.png", {}, {.anchor = kLeft});
    mirrored->setFlippedX(true);
    AddFrame(m_pMain, "VK_challenge_home_bg.png", {0, -30});
    AddSkeleton(m_pMain, kChallengeSkeleton, {.loop = "rank_idle"});
    AddFrame(m_pMain, "VK_challenge_title.png", {0, 305}, {.z = kAbovePages});
    const auto rules = [this](Ref* sender) { onBtnRule(sender); };
    const auto close = [this](Ref* sender) { onBtnClose(sender); };
    PutAt(m_pMain, CreateButton("VK_challenge_btn_rule.png", "btnRule", rules), {-440, 295}, kAbovePages);
    PutAt(m_pMain, CreateButton("VK_challenge_btn_close.png", "btnClose", close), {440, 295}, kAbovePages);
}

void VK_SlotChallengeActLayer::AddDates() {
    constexpr int kDatesText = 113;
    const ActConfInfo* activity = Logic().GetActConfInfo(kActSlotChallenge);
    if (!activity) return;
    AddText(m_pMain,
            FormatText(ActivityText(kDatesText), DateText(ToInt64(activity->szStartTime)),
                       DateText(ToInt64(activity->szEndTime))),
            {22, kChallengeRose, kBold}, {0, 258}, 5);
}

void VK_SlotChallengeActLayer::AddTabs() {
    constexpr const char* kNames[] = {"home", "rank"};
    Sprite* column = AddFrame(m_pMain, "VK_challenge_tag_bg.png", {-535, 90});
    m_pTabMark = AddFrame(column, "VK_challenge_tag_btn_bg.png");
    for (const int page : {kHomePage, kRankPage}) {
        ui::Button* tab =
            CreateButton(FormatText("VK_challenge_tag_btn_%s.png", kNames[page]),
                         FormatText("btnTab_%s", kNames[page]), [this](Ref* sender) { onBtnClick(sender); });
        AddFrame(tab, FormatText("VK_challenge_tag_%s.png", kNames[page]), {MiddleOf(*tab).x, 8});
        m_tabs[page] = PutAt(column, tab, MiddleOf(*column) + Vec2(0, page == kHomePage ? 60 : -60));
    }
}

void VK_SlotChallengeActLayer::PopIn() {
    m_pMain->setScale(0.5f);
    ComeIn(m_pMain, 0, {ScaleTo::create(0.23f, 1.06f), ScaleTo::create(0.2f, 1)});
}

void VK_SlotChallengeActLayer::onBtnClick(Ref* tab) {
    ClickIf(tab);
    const bool isRankTab = tab && tab == m_tabs[kRankPage].get();
    SetBtnEnable(isRankTab ? kRankPage : kHomePage);
    if (isRankTab) ShowListView();
    LogChallenge(isRankTab ? ChallengeStep::kRankTab : ChallengeStep::kHomeTab);
}

void VK_SlotChallengeActLayer::SetBtnEnable(int page) {
    constexpr int kRanksKeepSeconds = 600;
    if (!m_pTabMark) return;
    if (page == kRankPage && VK_LogicLayer::GetServerTime() - Challenge().m_iRankTime > kRanksKeepSeconds)
        AskForRanks();
    for (const int other : {kHomePage, kRankPage}) {
        m_pages[other]->setVisible(other == page);
        m_tabs[other]->setTouchEnabled(other != page);
        if (other == page) m_pTabMark->setPosition(m_tabs[other]->getPosition());
    }
}

void VK_SlotChallengeActLayer::AskForRanks() {
    ShowWaiting(this);
    const WebMsgResult result = Logic().SendGetSlotsChallengeRankReq(this);
    if (!result.Ok()) TellFailure(this, result);
}

void VK_SlotChallengeActLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type == kWebGetSlotsChallengeMyInfo && result == 0) RefreshMyInfo();
    if (type != kWebGetSlotsChallengeRank) return;
    if (result != 0) return TellFailure(this, {result, text});
    GameSceneBase::CloseMsgBox();
    ShowListView();
    ShowOwnResult();
}

void VK_SlotChallengeActLayer::onBtnRule(Ref* sender) {
    ClickIf(sender);
    if (sender) LogChallenge(ChallengeStep::kRules);
    m_pMain->addChild(make<VK_SlotChallengeLayer>(), kWindowOrder);
}

void VK_SlotChallengeActLayer::onBtnClose(Ref* sender) {
    ClickIf(sender);
    RunLobbyAction(kActionNext);
    removeFromParent();
}
