#include "lobby/events/digdig/VK_DigDigMainLayer.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/digdig/DigDigBoard.h"
#include "lobby/events/digdig/JpZhuanPanLayer.h"
#include "lobby/events/digdig/VK_DigDigHelp.h"
#include "lobby/events/digdig/VK_DigDigLevelLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/offers/VK_DigDigGiftLayer.h"

using namespace events;
using namespace digdig;

namespace {

constexpr int kEndsEarlier = 10;  // seconds before the server ends it

bool IsPassed(int tier) { return Model().m_TierInfo[tier - 1].iPassFlag == 1; }

// The open one with the most digs, or else the one of the last dig; 0 if there is none.
int TierToOpen() {
    int best = 0, mostDigs = 1;
    for (int tier = 1; tier <= kTiers; ++tier) {
        if (IsPassed(tier) || Model().m_iDigNum[tier - 1] < mostDigs) continue;
        best = tier;
        mostDigs = Model().m_iDigNum[tier - 1];
    }
    if (best > 0) return best;
    const int last = UserDefault::getInstance()->getIntegerForKey(ForUser(VK_DigDigMainLayer::kLastTierKey));
    return last >= 1 && last <= kTiers && !IsPassed(last) ? last : 0;
}

}  // namespace

void VK_DigDigMainLayer::onEnter() {
    PZGameLayer::onEnter();
    setPosition(ScreenMiddle());
    AddSheets(this, {"DigDig_frame_ui.plist", "DigDig_game_word_ui.plist", "VK_prop_img_ui.plist",
                     "comm_msg_box_res.plist"});
    m_vcText.Load("DigDig.txt");
    Logic().setWebMsgInterface(this);
    m_bAwaitsConf = Model().m_iConfLoaded == 0 && Logic().SendGetDigDigCofReq(this).Ok();
    AskForState();
    AddNextFrameToDo(&VK_DigDigMainLayer::NextCreateMainLayer);
}

void VK_DigDigMainLayer::onExit() {
    PZGameLayer::onExit();
    Logic().RemoveWebMsgInterface(this);
    getEventDispatcher()->removeEventListenersForTarget(this);
}

// --- its looks

void VK_DigDigMainLayer::NextCreateMainLayer(Ref*) {
    AddModalMask(this, 0);
    addChild(Sprite::create("VK_jcwb_bg2.jpg"), -1);
    m_pLabelTime = AddHeader(
        this, [this] { OnBtnClose(); }, WithClick([this] { addChild(make<VK_DigDigHelp>(this)); }));
    const auto offer = [this] { OfferDigs(this, 0, [this] { RefreshCzNum(); }); };
    PutAt(this, CreateButton("VK_jcwb_zjm_xbtn.png", "pBtnAdd", offer), {230, -284});
    for (int tier = 1; tier <= kTiers; ++tier) AddTier(tier);

    m_bUiReady = true;
    CheckUserPassType();
    SetTimerLabel();
    SetTimer(kCountDownTimer, 1);
    OpenFirstTier();
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create("CREATE_DIGDIG_INFULL_REFRESH", [this](Event*) { RefreshCzNum(); }),
        this);
}

Label* VK_DigDigMainLayer::AddHeader(Node* page, std::function<void()> back,
                                     std::function<void()> help) const {
    constexpr int kTitleText = 4;
    const TextLook look = {20, {250, 72, 47}, kBold, kLeft, Color3B{154, 168, 100}};
    const Vec2 corner = {-640 - GameSceneBase::m_ptLOffset.x, 360};
    PutAt(page, CreateButton("VK_shop_titl_2.png", "pBtnTitle", back, {.zoom = 0}), corner)
        ->setAnchorPoint(kTopLeft);
    PutAt(page, CreateButton("VK_shop_btn_fh.png", "pBtnClose", std::move(back)), corner + Vec2(45, -32));
    PutAt(page, CreateButton("VK_jcwb_help.png", "pBtnHelp", std::move(help)), {600, 328});
    const Label* title = AddText(page, Text(kTitleText), look, corner + Vec2(90, -32));
    return AddText(page, {}, look, {title->getBoundingBox().getMaxX() + 10, title->getPositionY()});
}

void VK_DigDigMainLayer::AddTier(int tier) {
    constexpr int kDigText = 10;
    const auto index = static_cast<float>(tier - 1);
    const float x = 390 * (index - 1);
    const Handler open = WithClick([this, tier] {
        m_bHasFailed = false;
        OpenTier(tier);
    });
    TierCard& it = m_tiers[tier - 1];
    it.grand = AddDigits(this, FormatText("VK_jcwb_zjm_num%d.fnt", tier), {}, {x, 220}, {.scale = 0.6f});
    it.count = AddText(this, {}, {30, {255, 233, 132}, kBold, kLeft}, {-163 + 154 * index, -327});
    it.card = PutAt(this, CreateEmptyButton({296, 304}, FormatText("pBtnCard%d", tier), open), {x, 35});
    ui::Button* dig = PutAt(this, CreateButton(kGreenButton, FormatText("pBtnDig%d", tier), open), {x, -165});
    AddFrame(dig, FormatText("VK_jcwb_icon_s_c%d.png", tier), MiddleOf(*dig) - Vec2(50, 0));
    PutAt(dig, ComMethod::CreateButtonTTF(Text(kDigText), 30, kCaptionGreen), MiddleOf(*dig) + Vec2(25, 0));
    it.dig = dig;
}

void VK_DigDigMainLayer::RefreshConf() {
    for (int i = 0; i < kTiers; ++i)
        if (m_tiers[i].grand)
            m_tiers[i].grand->setString(Amount(Model().m_TierInfo[i].llGrandMoney, kGrouped));
}

void VK_DigDigMainLayer::CheckUserPassType() {
    if (!m_bUiReady) return;
    RefreshConf();
    int passed = 0;
    for (int tier = 1; tier <= kTiers; ++tier) {
        m_tiers[tier - 1].count->setString("X" + Amount(Model().m_iDigNum[tier - 1], kDigits));
        if (!IsPassed(tier)) continue;
        MarkPassed(tier);
        ++passed;
    }
    if (passed == kTiers) removeChildByName("pBtnAdd");
}

void VK_DigDigMainLayer::MarkPassed(int tier) {
    const std::string cover = FormatText("pBtnZZ%d1", tier), stamp = FormatText("pBtnZZ%d2", tier);
    if (child(cover)) return;
    const TierCard& it = m_tiers[tier - 1];
    it.dig->setTouchEnabled(false);
    it.card->setTouchEnabled(false);
    AddFrame(this, "VK_btn_zz.png", it.dig->getPosition() - Vec2(0, 2), {.name = cover});
    AddFrame(this, "VK_jcwb_icon_ywc_a.png", {392 * static_cast<float>(tier - 2), 33}, {.name = stamp});
}

void VK_DigDigMainLayer::RefreshCzNum() {
    if (m_pBoard) m_pBoard->RefreshCzNum();
    CheckUserPassType();
}

void VK_DigDigMainLayer::OfferDigs(PZGameLayer* page, int tier, std::function<void()> closed) const {
    constexpr int kFromDigDig = 13;
    PlayClick();
    auto* offer = make<VK_DigDigGiftLayer>(Host(), page, kFromDigDig);
    offer->m_iKind = tier;
    offer->m_funcClose = [closed = std::move(closed)](Ref*) { closed(); };
    page->addChild(offer, 100);
    Report(kLooksAtOffer, tier, 0);
}

// --- time

void VK_DigDigMainLayer::SetTimerLabel() {
    const int left = SecondsUntil(int64_t{Model().m_iEndTime} - kEndsEarlier);
    m_pLabelTime->setString(ComMethod::GetClockString(left, ComMethod::kWithUnits));
    if (m_pBoard) m_pBoard->UpdateTimeLabel(m_pLabelTime->getString());
}

void VK_DigDigMainLayer::OnTimer(int id) {
    constexpr int kOverText = 553, kSilentText = 780;
    if (id == kWatchdogTimer) {
        RemoveLodingLayer();
        CheckUserPassType();
        return CloseAfter(LobbyText(kSilentText));
    }
    if (m_bAwaitsConf) return;
    if (SecondsUntil(Model().m_iEndTime) > kEndsEarlier) return SetTimerLabel();
    KillAllTimer();
    CloseAfter(LobbyText(kOverText));
}

void VK_DigDigMainLayer::CloseAfter(const std::string& text) {
    Say(this, text, [this] { OnBtnClose(); });
}

void VK_DigDigMainLayer::OnBtnClose() {
    PlayClick();
    m_pHost.Call(&IGameBaseCallBack::ClooseActLayer, int{kActDigDig});
}

// --- what lies on it

// Not before the server has said which runs it knows.
void VK_DigDigMainLayer::OpenFirstTier() {
    if (!m_bUiReady || m_bAwaitsState || m_pBoard || m_pLoding) return;
    const int tier = TierToOpen();
    if (tier == 0) return;
    PlayClick();
    OpenTier(tier);
}

// The first dig of a run makes its board on the server.
void VK_DigDigMainLayer::OpenTier(int tier) {
    m_iCurType = tier;
    if (Model().m_iBoardStarted[tier - 1] != 0) return CallBackGetLevelInfo(tier, -1, kOpenTier);
    Model().initLevelInfo();
    ShowBoard(1);
}

void VK_DigDigMainLayer::ShowBoard(int level) {
    removeChild(m_pBoard.get());
    auto* board = make<VK_DigDigLevelLayer>(this, m_iCurType);
    m_pBoard = board;
    addChild(board, 1, "VK_DigDigLevelLayer");
    board->setLevelInfo(level, kOpenTier);
    SetTimerLabel();
}

void VK_DigDigMainLayer::ClooseLevelLayer() {
    CheckUserPassType();
    removeChild(std::exchange(m_pBoard, nullptr).get());
    SetTimer(kCountDownTimer, 1);
}

void VK_DigDigMainLayer::CreateZpLayer(int tier) {
    RemoveZpLayer();
    m_pZpLayer = make<JpZhuanPanLayer>(this, tier);
    addChild(m_pZpLayer.get(), 2, "JpZhuanPanLayer");
}

void VK_DigDigMainLayer::RemoveZpLayer() {
    CheckUserPassType();
    removeChild(std::exchange(m_pZpLayer, nullptr).get());
}
