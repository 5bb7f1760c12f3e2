#include "lobby/gifts/island/VK_QvIslandGiftLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/island/IslandAwards.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"

namespace {

constexpr const char *kSeaSkeleton = "vorn_zjm_bg_EFF_HDXB", *kTitleShine = "pSpineAniTittleUp",
                     *kDoneStamp = "HDXB_zy_ywc.png";
constexpr int kIslandClockTimer = 101;

}  // namespace

VK_QvIslandGiftLayer::VK_QvIslandGiftLayer(IGameBaseCallBack* host, PZGameLayer* parent)
    : VK_QvFristChargeLayer(host, parent, 0) {
    setName("pQvIslandGiftLayer");
}

void VK_QvIslandGiftLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_hdxb_ui.plist", "VK_lobby_hdxb_word.plist", "VK_prop_img_ui.plist",
                     "comm_msg_box_res.plist", "VK_lobby_award.plist", "VK_lobby_tittle_word.plist",
                     "VK_package.plist", "VK_game_icon_ui.plist", "VK_game_icon_word_ui.plist"});
    AddModalMask(this);
    m_pRoot = AddGroup(this, ScreenMiddle());
    PutAt(m_pRoot, Sprite::create("HDXB_zy_bj.png"), {0, -66});
    m_pRoot->addChild(CreateSkeleton(kSeaSkeleton, {{}, "ani_d"}), 0, "pSpineAniDi");
    AddMap();
    m_pRoot->addChild(CreateSkeleton(kSeaSkeleton, {{}, "ani_u"}), 0, "pSpineAniUp");
    AddCounters();
    AddTitle();
    PutAt(m_pRoot, CreateButton("HDXB_zy_btn_gz.png", "btRule", WithClick([this] { onBtnRule(); })),
          {249, 302});
    PutAt(m_pRoot, CreateButton("HDXB_zy_btn_gb.png", "btnClose", WithClick([this] { onBtnClose(); })),
          {513, 244});

    m_pRoot->setScale(1.4f);
    m_pRoot->runAction(EaseCircleActionOut::create(ScaleTo::create(0.23f, 1)));
    FadeInAfter(m_pRoot, 0, 0.17f);
    SetTimer(kIslandClockTimer, 1);
    OnTimer(kIslandClockTimer);
}

void VK_QvIslandGiftLayer::AddTitle() {
    const bool isComplete = Model().m_iComplete;
    m_pTitle = AddGroup(m_pRoot, {0, 224});
    AddFrame(m_pTitle, "HDXB_zy_bt.png", {0, 92});
    m_pTitleAni =
        IslandNode::AddEffect(m_pTitle, "pSpineAniTittle", {}, isComplete ? "complete_idle_d" : "grand_idle");
    m_pTitleAwards = AttachToSlot(m_pTitleAni, "grand_jl", Node::create());
    m_pTitleAwards->setCascadeColorEnabled(true);
    AddRewardInfoByConf(m_pTitleAwards, Model().m_szLastAwardConf, kInTitle);
    if (isComplete) {
        m_pTitleAwards->setColor(IslandNode::kGrey);
        AttachToSlot(IslandNode::AddEffect(m_pTitle, "pSpineAniUp", {}, "complete_idle_u"), "done",
                     CreateFrame(kDoneStamp));
        return;
    }
    IslandNode::AddEffect(m_pTitle, kTitleShine, {}, "grand_idle_u");
    FadeInAfter(m_pTitle, 0, 0.23f);
    GrowFrom(m_pTitle, 0.5f, {{0.23f, 1.06f}, {0.2f, 0.98f}, {0.2f, 1}});
}

void VK_QvIslandGiftLayer::ShowLastItemCompeleAni() {
    m_pTitle->removeChildByName(kTitleShine);
    PlayMotion(m_pTitleAni, {"complete_d", "complete_idle_d"});
    AttachToSlot(m_pTitleAni, "done", CreateFrame(kDoneStamp));
    m_pTitleAwards->setColor(IslandNode::kGrey);
    AttachToSlot(IslandNode::AddEffect(m_pTitle, "pSpineAniUp", "complete_u", "complete_idle_u"), "done",
                 CreateFrame(kDoneStamp));
}

void VK_QvIslandGiftLayer::AddCounters() {
    constexpr Color3B kBlue = {17, 185, 255};
    Sprite* progress = AddFrame(m_pRoot, "HDXB_jd_wy.png", {0, 174});
    m_pProgressLabel = AddDigits(progress, "HDXB_jd_num.fnt", {}, MiddleOf(*progress) + Vec2{0, 3});
    ShowProgress();

    Sprite* pearls = AddFrame(m_pRoot, "HDXB_zy_icon_d.png", {-441, 194});
    IslandNode::AddEffect(pearls, "pPearlAni", {}, "icon_idle", {12, 27});
    m_pPearlLabel =
        AddText(pearls, Amount(Model().m_iPearlNum, kDigits), {.size = 28, .font = kBold}, {86, 24});
    m_pPearlLabel->setName("pPearlNum");

    Sprite* time = AddFrame(m_pRoot, "HDXB_zy_djs.png", {-27, -284});
    AddFrame(time, "HDXB_zy_djs_1.png", {28, 23})->setColor(kBlue);
    m_pTimeLabel = AddText(time, {}, {.size = 30, .color = kBlue, .font = kBold, .anchor = kLeft}, {50, 22});
}

void VK_QvIslandGiftLayer::ShowProgress() {
    m_pProgressLabel->setString(FormatText("x %d/%d", Model().m_iCurIndex, IslandCount() + 1));
}

void VK_QvIslandGiftLayer::RefreshPearNum() {
    m_pPearlLabel->setString(Amount(Model().m_iPearlNum, kDigits));
}

void VK_QvIslandGiftLayer::OnTimer(int id) {
    const int left = Model().GetActLeftTime();
    m_pTimeLabel->setString(ComMethod::GetNewClockString(left));
    if (left < 1) KillTimer(id);
}

void VK_QvIslandGiftLayer::onBtnClose() {
    RunLobbyAction(kActionNext);
    removeFromParent();
}
