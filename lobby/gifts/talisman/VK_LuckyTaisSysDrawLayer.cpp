#include "lobby/gifts/talisman/VK_LuckyTaisSysDrawLayer.h"

#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/talisman/TalismanParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/RunningLobby.h"

using namespace gifts;

static constexpr int kClockTimer = 101;

// 0 without prices.
static int64_t PriceOfNextDraw() {
    const std::vector<int64_t>& prices = Talismans().m_vcDrawCost;
    if (prices.empty()) return 0;
    const int64_t paid = int64_t{Talismans().m_iDrawCostNum} - Talismans().m_iLeftDrawNum;
    return prices[std::clamp<int64_t>(paid, 0, std::ssize(prices) - 1)];
}

void VK_LuckyTaisSysDrawLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_ydxt_ui.plist", "VK_lobby_ydxt_word.plist",
                     "VK_game_icon_ui.plist", "VK_game_icon_word_ui.plist"});
    m_pMaskLayer = AddModalMask(this);
    PlayWindowSound(true);
    m_pAniDown = AddSkeleton(this, kTalismanSkeleton, {}, ScreenMiddle(), 1);
    m_pAniMid = AddSkeleton(this, kTalismanSkeleton, {}, ScreenMiddle(), 2);
    m_pAniUp = AddSkeleton(this, kTalismanSkeleton, {}, ScreenMiddle(), 3);
    m_pAniDown->setVisible(false);
    m_pAniUp->setVisible(false);

    m_pBtnClose = PutAt(this, CreateButton(kTalismanCross, "pBtnClose", [this] { Close(); }),
                        ScreenMiddle() + Vec2{478, 253}, 10);
    FadeInAfter(m_pBtnClose, 0.3f);
    m_pBtnShare = PutAt(this, CreateButton("YD_cq_fx.png", "pBtnShareTalisman", [this] { onBtnShare(); }),
                        ScreenMiddle() + Vec2{444, -300}, 10);
    m_pBtnShare->setVisible(false);
    m_iShowType == kFromProfile && !Talismans().HasChoice() ? ShowDrawView() : ShowDrawResultInfo();
}

void VK_LuckyTaisSysDrawLayer::Show(ExSkeletonAnimation* skeleton, const char* slot, Node* part) {
    m_vcViewParts.push_back(AttachToSlot(skeleton, slot, part));
}

void VK_LuckyTaisSysDrawLayer::LeaveView(const std::string& animation, const std::string& loop) {
    KillTimer(kClockTimer);
    PlayMotion(m_pAniMid, {animation, loop});
    for (const RefPtr<Node>& part : std::exchange(m_vcViewParts, {})) {
        if (auto* button = dynamic_cast<ui::Widget*>(part.get())) button->setTouchEnabled(false);
        RemoveAfter(part, SecondsOf(m_pAniMid, animation));
    }
}

void VK_LuckyTaisSysDrawLayer::ShowDrawView() {
    constexpr int kDrawCaption = 16, kNewDrawsText = 568;
    PlayMotion(m_pAniMid, {"extract_cx", "extract_idle"});
    Show(m_pAniMid, "title", CreateFrame("YD_qr_bt.png"));
    ui::Button* draw = CreateButton(kGreenButton, "pBtnDraw", [this] { onBtnDraw(); },
                                    {.caption = ButtonText(kDrawCaption)});
    draw->setVisible(Talismans().m_iLeftDrawNum != 0);
    Show(m_pAniMid, "btn", draw);
    if (Talismans().m_iFreeDrawUsed)
        ShowDrawsLeft();
    else
        Show(m_pAniMid, "zi", CreateFrame("YD_qr_mf.png"));

    const TextLook letters{.size = 24, .color = {216, 25, 93}};
    m_pLabelTime = CreateText({}, letters);
    ShowClock();
    Show(m_pAniMid, "time", CreateRow({CreateText(LobbyText(kNewDrawsText), letters), m_pLabelTime}));
    SetTimer(kClockTimer, 1);
}

void VK_LuckyTaisSysDrawLayer::ShowDrawsLeft() {
    const int left = Talismans().m_iLeftDrawNum;
    Show(
        m_pAniMid, "zi",
        CreateRow({CreateFrame("YD_jr_1.png"),
                   CreateDigits("YD_jr_num.fnt", FormatText("(%d/%dx)", left, Talismans().m_iDrawCostNum))}));
    if (left == 0 || Talismans().m_vcDrawCost.empty()) return;
    m_llDrawCost = PriceOfNextDraw();
    Show(m_pAniMid, "shuzi",
         CreateRow({CreateFrame("YD_qr_xh.png"), CreateFrame("VK_icon_jb.png", 0.48f),
                    CreateDigits("YD_num.fnt", Amount(m_llDrawCost, kGrouped), {.kerning = -3})}));
}

void VK_LuckyTaisSysDrawLayer::ShowClock() {
    m_iSecondsLeft = Logic().m_iLuckTaisResetTime;
    m_pLabelTime->setString(ComMethod::GetLeftTimeString(m_iSecondsLeft));
}

// A new day brings new draws.
void VK_LuckyTaisSysDrawLayer::OnTimer(int) {
    if (Logic().m_iLuckTaisResetTime <= m_iSecondsLeft) return ShowClock();
    for (const RefPtr<Node>& part : std::exchange(m_vcViewParts, {})) part->removeFromParent();
    ShowDrawView();
}

void VK_LuckyTaisSysDrawLayer::Ask(const std::string& picture, std::function<void()> yes) {
    AskAboutTalisman(
        this,
        {.picture = picture,
         .left = {kGreenButton, ButtonText(kCaptionNo)},
         .right = {.picture = kYellowButton, .caption = ButtonText(kCaptionOk), .then = std::move(yes)}});
}

// Late in the day he may rather wait for the next one.
void VK_LuckyTaisSysDrawLayer::onBtnDraw() {
    Talismans().LogYunDaoData(VK_LuckyTaismanSys::kDrew);
    if (Logic().m_iLuckTaisResetTime > Talismans().m_iDrawTipTime) return onGotoDraw();
    Ask({}, [this] {
        Talismans().LogYunDaoData(VK_LuckyTaismanSys::kDrewLate);
        onGotoDraw();
    });
}

void VK_LuckyTaisSysDrawLayer::onGotoDraw() {
    const bool isOpen = Logic().IsPaymentOpen(kWebYunDaoDraw);
    if (Talismans().m_iFreeDrawUsed && User().iMoney < m_llDrawCost && !isOpen)
        return ::Ask(this, g_szBaseText[kLineNeedsCoins], [this] { GoToCharge(); });
    if (Talismans().m_iLeftDrawNum == 0) return Say(this, LobbyText(kTextNoTalismansLeft));
    const auto cost = std::make_shared<int64_t>(0);
    RunBlocking(
        this, [cost] { return Logic().SendYunDaoDrawReq(*cost); }, [this, cost] { ShowDrawn(*cost); },
        [this](const RequestResult& refusal) {
            if (refusal.isOpen) ShowWhatIsLeft();
            return false;
        });
}

void VK_LuckyTaisSysDrawLayer::ShowWhatIsLeft() {
    for (const RefPtr<Node>& part : std::exchange(m_vcViewParts, {})) part->removeFromParent();
    ShowDrawView();
    TellHost(kHasPaid);
}

// The lucky gift may have popped up by itself.
void VK_LuckyTaisSysDrawLayer::Close() {
    if (m_iShowType == kFromLuckyGift) RunLobbyAction(kActionNext);
    CloseWindow(this);
}

void VK_LuckyTaisSysDrawLayer::GoToCharge() {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->OnBtnAutoGetMoney(nullptr);
    removeFromParent();
}

void VK_LuckyTaisSysDrawLayer::ShowDrawn(int64_t cost) {
    if (cost > 0) {
        TellHost(kHasPaid);
        if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshUserInfo();
    }
    ShowDrawResultInfo();
}
