#include "lobby/rankings/race/VK_Qv_CRAllUserSettlement.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/rankings/race/RaceParts.h"

using namespace rankings;

namespace {

constexpr int kWinnersThatFit = 8;
constexpr float kWinnerWidth = 130;

}  // namespace

void VK_Qv_CRAllUserSettlement::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_coin_rank.plist", "VK_lobby_coin_rank_word.plist", "VK_lobby_award.plist"});
    m_vcWinners = Race().m_vcSettlementUserInfo;
    m_llPool = Race().m_llTotalLottery;
    m_llShownPool = m_llPool / 2;
    AddModalMask(this, 150);
    AddStage();
    schedule(&VK_Qv_CRAllUserSettlement::setTotalLotteryNum, 0.02f);

    Node* scene = AddScene(this, "csd/Lobby_CoinRank_ResultNode.csb", 5);
    m_pRewardPlace = PartOf(scene, "Node_jp_reward");
    m_pPanel = PartOf(scene, "Panel_List");
    m_pPanel->removeAllChildren();
    m_pPanel->setOpacity(0);
    RunLater(this, 1, [this] { AddUserList(); });
    ConnectCross(scene, [this] { OnBtnClose(this); });
    Node* close = PartOf(scene, "Button_Close");
    close->setPositionX(close->getPositionX() + SideShift().x);
}

void VK_Qv_CRAllUserSettlement::AddStage() {
    const Vec2 middle = ScreenMiddle();
    PutAt(this, Sprite::create("JBCCS_bg.png"), middle);
    ExSkeletonAnimation* stage = AddSkeleton(this, kRaceStage, {"jqjs_appear_d", "jqjs_loop"}, middle, 2);
    AttachToSlot(stage, "jqjs_di", CreateFrame("JBCCS_jp_champion1.png"));
    AttachToSlot(stage, "title", CreateFrame("JBCCS_title.png"));
    AttachToSlot(stage, "text", CreateFrame("JBCCS_jp_word2.png"));
    m_pPoolLabel = CreateDigits("JBCCS_jp_num.fnt", Amount(m_llShownPool, kGrouped));
    AttachToSlot(stage, "jqjs_num", m_pPoolLabel)->setName("Pool");
    AddSkeleton(this, kRaceStage, {"jqjs_appear_u"}, middle, 10);
}

void VK_Qv_CRAllUserSettlement::setTotalLotteryNum(float) {
    const int64_t step = std::max<int64_t>(m_llPool / 200, 1);
    m_llShownPool += std::min(step, m_llPool - m_llShownPool);
    m_pPoolLabel->setString(Amount(m_llShownPool, kGrouped));
    if (m_llShownPool == m_llPool) unschedule(&VK_Qv_CRAllUserSettlement::setTotalLotteryNum);
}

void VK_Qv_CRAllUserSettlement::AddUserList() {
    const int winners = static_cast<int>(m_vcWinners.size());
    m_pPanel->runAction(FadeIn::create(1.5f));
    for (int i = 0; i < std::min(winners, kWinnersThatFit); ++i) AddWinner(i, i);
    if (winners > kWinnersThatFit) schedule(&VK_Qv_CRAllUserSettlement::OnTimerUserInfoMove, 1.5f);
}

void VK_Qv_CRAllUserSettlement::AddWinner(int index, int column) {
    m_iLastShown = index;
    m_vcShown.push_back(
        PutAt(m_pPanel, CreateOneUserInfo(m_vcWinners[index]), {kWinnerWidth * (column + 0.5f), 68}));
}

Node* VK_Qv_CRAllUserSettlement::CreateOneUserInfo(const SettlementUserInfoDef& winner) {
    Node* tile = Node::create();
    tile->setCascadeOpacityEnabled(true);
    const AvatarFace face = UpToDate(FaceOf(winner));
    tile->addChild(MakeAvatar(face, {100, AvatarLook::kBackgroundOnly, 0, 24, 28}));
    if (!HasVipFrame(face)) AddFrame(tile, "JBCCS_jp_head.png");
    if (Sprite* level = CreateFrameIfLoaded(LevelIcon(winner.iLevel)))
        PutAt(tile, level, {-34, 34})->setScale(0.54f);
    AddCutText(tile, winner.szNickName, {.size = 22, .font = kSystem}, {0, -56}, 110);
    return tile;
}

void VK_Qv_CRAllUserSettlement::OnTimerUserInfoMove(float) {
    constexpr float kMoveSeconds = 0.4f;
    AddWinner((m_iLastShown + 1) % static_cast<int>(m_vcWinners.size()), kWinnersThatFit);
    for (Node* tile : m_vcShown) tile->runAction(MoveBy::create(kMoveSeconds, Vec2(-kWinnerWidth, 0)));
    RemoveAfter(m_vcShown.front(), kMoveSeconds);
    m_vcShown.pop_front();

    m_pRewardPlace->removeChildByName("pAni");
    RunLater(this, kMoveSeconds, [this] { ShowRewardOf(m_vcWinners[m_iLastShown]); });
}

void VK_Qv_CRAllUserSettlement::ShowRewardOf(const SettlementUserInfoDef& winner) {
    constexpr int64_t kLongestAmount = 999'999'999;
    ExSkeletonAnimation* burst = CreateSkeleton(kRaceStage, {"jqjs_jiangli"});
    m_pRewardPlace->addChild(burst, 0, "pAni");
    Node* reward =
        CreateRow({CreateDigits("JBCCS_jp_reward_num.fnt", FormatText("+%lld", winner.llRewardNum)),
                   CreateRewardIcon(winner.iRewardType)},
                  5);
    AttachToSlot(burst, "jqjs_jiangli", reward);
    if (winner.llRewardNum > kLongestAmount) reward->setScale(0.84f);
}

void VK_Qv_CRAllUserSettlement::OnBtnClose(Ref* sender) {
    if (!sender) return;
    PlayClick();
    RunLobbyAction(kActionNext);
    removeFromParent();
}
