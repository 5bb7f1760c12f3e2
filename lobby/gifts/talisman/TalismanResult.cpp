// The talisman that was drawn: the player takes it, or chooses between it and his own.
#include "app/Dialogs.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "lobby/gifts/talisman/TalismanParts.h"
#include "lobby/gifts/talisman/VK_LuckyTaisSysDrawLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"

using namespace gifts;

std::string VK_LuckyTaisSysDrawLayer::Entrance(const std::string& view, char layer) const {
    return (m_pLabelTime ? "ex_to_" + view + "_" : view + "_cx_") + layer;
}

void VK_LuckyTaisSysDrawLayer::ShowDrawResultInfo() {
    m_pBtnClose->setVisible(false);
    Talismans().LogYunDaoData(VK_LuckyTaismanSys::kSawResult);
    const bool hasTwo = Talismans().m_NewLuckFuInfo.iLuckID > 0;
    const std::string view = hasTwo ? "replace" : "congrats";
    m_pAniDown->setVisible(true);
    m_pAniUp->setVisible(true);
    PlayMotion(m_pAniDown, {Entrance(view, 'd'), view + "_idle_d"});
    LeaveView(Entrance(view, 'm'), view + "_idle_u");
    m_pAniUp->setAnimation(0, Entrance(view, 'u'), false);
    if (hasTwo) return ShowChoice();
    AttachToSlot(m_pAniMid, "icon", CreateTalismanIcon(Talismans().m_CurLuckFuInfo));
    ShowCongratulations("YD_cq_bt.png", 1.5f);
}

void VK_LuckyTaisSysDrawLayer::ShowChoice() {
    const Talisman &drawn = Talismans().m_NewLuckFuInfo, &present = Talismans().m_CurLuckFuInfo;
    Sprite* panel = CreateFrame("YD_xk_wy.png");
    AddThPanelInfo(panel, drawn, present);
    Show(m_pAniDown, "banzi_2", panel);
    AttachToSlot(m_pAniMid, "icon", CreateTalismanIcon(drawn));
    Show(m_pAniMid, "text", CreateFrame("YD_xk_x.png"));
    if (present.iLuckID > 0) {
        Node* icon = CreateTalismanIcon(present);
        icon->setName("pPresentTalisman");
        Show(m_pAniMid, "icon_1", icon);
    }
    Show(m_pAniMid, "title_3", CreateFrame("YD_xk_bt.png"));
    Show(m_pAniMid, "btn_lv",
         CreateButton(kGreenButton, "pBtnKeep", [this] { onBtnCancelChange(); },
                      {.caption = ButtonText(kCaptionNo)}));
    Show(m_pAniMid, "btn_h",
         CreateButton(kYellowButton, "pBtnReplace", [this] { onBtnConfirmChange(); },
                      {.caption = ButtonText(kCaptionOk)}));
}

void VK_LuckyTaisSysDrawLayer::ShowCongratulations(const char* title, float shareDelay) {
    m_pBtnShare->setVisible(true);
    FadeInAfter(m_pBtnShare, shareDelay, 0.5f);
    Sprite* panel = AttachToSlot(m_pAniDown, "banzi", CreateTalismanPanel(Talismans().m_CurLuckFuInfo));
    AddPanelButton(panel, CreateButton(kGreenButton, "pBtnConfirm", [this] { onBtnConfirm(); },
                                       {.caption = ButtonText(kCaptionOk)}));
    AttachToSlot(m_pAniMid, "title_2", CreateFrame(title));
}

void VK_LuckyTaisSysDrawLayer::onBtnConfirm() {
    if (std::exchange(m_bLeaving, true)) return;
    if (m_iShowType == kFromProfile) return FlyToProfile();
    if (!HostRemovesIt()) return Close();
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshUserInfo();
    TellHost(kDone);
}

void VK_LuckyTaisSysDrawLayer::FlyToProfile() {
    m_pBtnShare->setVisible(false);
    m_pAniDown->setAnimation(0, "rig_xs_d", false);
    m_pAniMid->setAnimation(0, "rig_xs_u", false);
    m_pMaskLayer->setVisible(false);
    const auto land = [this] {
        AddSkeleton(this, kTalismanSkeleton, {"rig_b"}, ScreenMiddle() + Vec2{339, 49}, 5);
        TellHost(kHasAnother);
    };
    m_pAniMid->runAction(Sequence::create(
        DelayTime::create(0.16f),
        Spawn::create(MoveTo::create(0.4f, ScreenMiddle() + Vec2{464, 17}), ScaleTo::create(0.4f, 0.4f)),
        Hide::create(), CallFunc::create(land), DelayTime::create(0.5f),
        CallFunc::create([this] { removeFromParent(); })));
}

// Whose old one has ended has nothing to keep. Then the new one, which he may have paid for, still waits.
void VK_LuckyTaisSysDrawLayer::onBtnCancelChange() {
    if (Talismans().m_CurLuckFuInfo.iLuckID > 0 || m_bRefused) Talismans().ForgetChoice();
    HostRemovesIt() ? TellHost(kDone) : Close();
}

void VK_LuckyTaisSysDrawLayer::onBtnConfirmChange() {
    const Talisman &drawn = Talismans().m_NewLuckFuInfo, &present = Talismans().m_CurLuckFuInfo;
    const bool isWorse = drawn.iLuckLevel < present.iLuckLevel || drawn.iEndTime < present.iEndTime;
    if (drawn.iLuckID > 0 && present.iLuckID > 0 && isWorse)
        return Ask("YD_lb_tc_1.png", [this] { Replace(); });
    Replace();
}

void VK_LuckyTaisSysDrawLayer::Replace() {
    RunBlocking(
        this, [] { return Logic().SendYunDaoReplaceReq(Talismans().m_NewLuckFuInfo.iLuckID); },
        [this] {
            PlayMotion(m_pAniDown, {"replace_go_d", "congrats_idle_d"});
            LeaveView("replace_go_u", "congrats_idle_u");
            ShowCongratulations("YD_thcg_bt.png", 2);
        },
        [this](const RequestResult& refusal) {
            m_bRefused = refusal.code > 0 && !refusal.isLost;
            return false;
        });
}
