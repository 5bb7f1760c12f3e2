#include "lobby/rankings/race/VK_QvCoinRankLayer.h"

#include <algorithm>
#include <utility>

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/messages/RunBlocking.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/UsageLog.h"
#include "lobby/rankings/race/RaceParts.h"
#include "lobby/rankings/race/VK_QvCoinRankRuleLayer.h"
#include "lobby/rankings/race/VK_QvCoinRankUserCell.h"

using namespace rankings;

namespace {

constexpr int kRaceClockTimer = 101;

std::vector<InCoinRankInfoDef> RowsOfLevel(int level) {
    std::vector<InCoinRankInfoDef> rows;
    for (const LobbyCoinRankUserInfo& row : Logic().m_AllRankInfo.coinRank[level].rows) {
        rows.push_back({.iRankNo = row.iRankNo,
                        .iUserId = row.iUserId,
                        .szNickName = row.szNickName.Text(),
                        .szImgUrl = {},
                        .iShowId = row.iShowId,
                        .iShowPropId = row.iShowPropId,
                        .llTotalMoney = ToInt64(row.szMoney),
                        .iVipInfullNum = row.iVipInfullNum,
                        .iShowLevel = level});
    }
    return rows;
}

Node* EmptiedPart(const Node* scene, std::string_view name) {
    Node* part = PartOf(scene, name);
    part->removeAllChildren();
    return part;
}

}  // namespace

void VK_QvCoinRankLayer::onEnter() {
    PZGameLayer::onEnter();
    Logic().setWebMsgInterface(this);
    AddSheets(this, {"VK_lobby_coin_rank.plist", "VK_lobby_coin_rank_word.plist", "VK_lobby_award.plist",
                     "VK_VIP_res.plist", "VK_lb_player_info_2.plist", "VK_prop_img_ui.plist"});
    PlayWindowSound(true);
    AddModalMask(this);
    AddStage();
    m_pScene = AddScene(this, "csd/Lobby_CoinRank_RootNode.csb", 5);
    ConnectLeftSide(PartOf(m_pScene, "BG_L"));
    ConnectRightSide(PartOf(m_pScene, "BG_R"));
    StartCountDown();
    ConnectPodium();
    ConnectList();
    SendGameRankData(kOwnGroup);
    if (IsFirstVisit("coin_rank_rule_layer_%d")) onBtnRule(nullptr);
    ZoomIn();
}

void VK_QvCoinRankLayer::onExit() {
    Logic().RemoveWebMsgInterface(this);
    PZGameLayer::onExit();
}

void VK_QvCoinRankLayer::AddStage() {
    const Vec2 middle = ScreenMiddle();
    PutAt(this, Sprite::create("JBCCS_bg.png"), middle);
    ExSkeletonAnimation* behind = AddSkeleton(this, kRaceStage, {"appear_d", "loop_d"}, middle, 2);
    AttachToSlot(behind, "title", CreateFrame("JBCCS_title.png"));
    AddSkeleton(this, kRaceStage, {"appear_u", "loop_u"}, middle, 10);
}

void VK_QvCoinRankLayer::ConnectLeftSide(Node* side) {
    Node* rules = ConnectPart(m_pScene, "Button_Rule", [this](Ref* sender) { onBtnRule(sender); });
    for (Node* part : {side, rules}) part->setPositionX(part->getPositionX() - SideShift().x);
    ConnectPart(side, "Image_Text_Self", [this](Ref* sender) { onBtnSelfRank(sender); });
    for (int level = 1; level <= kRaceLevels; ++level) {
        m_vcLevelTabs.push_back(ConnectPart(side, FormatText("Image_Level_%d", level),
                                            [this](Ref* sender) { onBtnLevelRank(sender); }));
    }
}

void VK_QvCoinRankLayer::ConnectRightSide(Node* side) {
    ConnectCross(m_pScene, [this] { onBtnClose(this); });
    for (Node* part : {side, PartOf(m_pScene, "Button_Close")})
        part->setPositionX(part->getPositionX() + SideShift().x);
    ConnectPart(side, "Button_Reward", [this](Ref* sender) { onBtnAward(sender); });
    const int level = std::max(Race().m_iLevel, 1);
    PutInto(side, "Node_Self_Icon", CreateFrame(LevelIcon(level)));
    PutInto(side, "Node_Self_Text", CreateFrame(FormatText("JBCCS_mylevel_text%d.png", level)));
}

void VK_QvCoinRankLayer::ConnectPodium() {
    for (int place = 1; place <= kPodiumPlaces; ++place) {
        Node* player = PartOf(m_pScene, FormatText("Node_head_%d", place));
        const Vec2 position = PlaceIn(m_pScene, player) + ScreenMiddle();
        m_podium[place - 1] = {
            player, AddFrame(this, FormatText("JBCCS_rank_noone_%d.png", place), position, {.z = 1})};
    }
}

void VK_QvCoinRankLayer::ConnectList() {
    constexpr int kColumns = 5, kFirstColumnText = 607, kNobodyText = 612;
    for (int i = 0; i < kColumns; ++i)
        WritePart(m_pScene, FormatText("Text_%d", i + 1), LobbyText(kFirstColumnText + i));
    WritePart(m_pScene, "Text_NoRank", LobbyText(kNobodyText));
    m_pList = PartOf<ui::ListView>(m_pScene, "ListView_1");
    m_pList->setTouchEnabled(true);
    m_pList->setBounceEnabled(true);
    m_pList->setVerticalOutOfBoundsLimits(40, 40);
    m_pList->setScrollBarEnabled(false);
}

void VK_QvCoinRankLayer::StartCountDown() {
    constexpr int kEndsInText = 613, kIsOverText = 614;
    WritePart(m_pScene, "Text_Time_bre", LobbyText(kEndsInText));
    WritePart(m_pScene, "Text_Time_Over", LobbyText(kIsOverText));
    SetTimer(kRaceClockTimer, 1);
    ShowTimeLeft();
}

void VK_QvCoinRankLayer::OnTimer(int id) {
    if (id == kRaceClockTimer) ShowTimeLeft();
}

void VK_QvCoinRankLayer::ShowTimeLeft() {
    const int now = VK_LogicLayer::GetServerTime();
    const bool isOver = Race().m_iActEndTime <= now;
    const Node* clock = PartOf(m_pScene, "Node_Time");
    SetShown(clock, "Text_Time_bre", !isOver);
    SetShown(clock, "Text_Time", !isOver);
    SetShown(clock, "Text_Time_Over", isOver);
    if (isOver) return KillTimer(kRaceClockTimer);
    SetText(clock, "Text_Time",
            ComMethod::GetClockString(Race().m_iActEndTime - now, ComMethod::kDaysOrClock));
}

void VK_QvCoinRankLayer::ZoomIn() {
    setContentSize(Director::getInstance()->getWinSize());
    setAnchorPoint(kMiddle);
    setPosition(0, -100);
    setScale(1.7f);
    runAction(
        Sequence::create(Spawn::create(MoveTo::create(0.23f, Vec2(0, 5)), ScaleTo::create(0.23f, 0.97f)),
                         Spawn::create(MoveTo::create(0.17f, Vec2()), ScaleTo::create(0.17f, 1.01f)),
                         ScaleTo::create(0.13f, 1)));
}

void VK_QvCoinRankLayer::onBtnRule(Ref* sender) {
    ClickIf(sender);
    addChild(make<VK_QvCoinRankRuleLayer>(), 10);
}

void VK_QvCoinRankLayer::onBtnClose(Ref*) { CloseWindow(this); }

// --- tabs

void VK_QvCoinRankLayer::onBtnLevelRank(Ref* sender) {
    for (int level = 1; level <= std::ssize(m_vcLevelTabs); ++level)
        if (m_vcLevelTabs[level - 1].get() == sender) return ChooseTab(level, sender);
}

void VK_QvCoinRankLayer::ChooseTab(int tab, Ref* sender) {
    ClickIf(sender);
    LogLobbyUse(kUseCoinRaceLists, tab);
    SendGameRankData(tab);
}

void VK_QvCoinRankLayer::MarkTab(int tab) {
    Node* selection = PartOf(m_pScene, "Sprite_Select");
    selection->setVisible(tab != kOwnGroup);
    PartOf<ui::Widget>(m_pScene, "Image_Text_Self")->setTouchEnabled(tab != kOwnGroup);
    SetPicture(m_pScene, "Sprite_tittleShow",
               FormatText("JBCCS_ranktag_choose_1_text%d.png", tab == kOwnGroup ? 2 : 1));
    for (int level = 1; level <= kRaceLevels; ++level) {
        ui::Widget* image = m_vcLevelTabs[level - 1];
        const char* picture =
            level == tab ? "JBCCS_ranktag_choose_2_text%d.png" : "JBCCS_ranktag_2_text%d.png";
        ChangePicture(image, FormatText(picture, level));
        image->setTouchEnabled(level != tab);
        if (level == tab) selection->setPositionY(PlaceIn(selection->getParent(), image).y);
    }
}

void VK_QvCoinRankLayer::SendGameRankData(int tab) {
    MarkTab(tab);
    m_iTab = tab;
    if (tab == kOwnGroup) return RefreshViewList(tab);
    m_bMayAskAgain = true;
    AskForLevel();
}

void VK_QvCoinRankLayer::AskForLevel() {
    ShowWaiting(this);
    const WebMsgResult result = Logic().SendGetCoinRankRankingReq(m_iTab, this);
    if (IsFresh(result))
        RefreshViewList(m_iTab);
    else if (!result.Ok())
        TellFailure(this, result, [this](Ref* sender) { onBtnClose(sender); });
}

void VK_QvCoinRankLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type != kWebGetCoinRankRanking) return;
    if (result != 0) return TellFailure(this, {result, text}, [this](Ref* sender) { onBtnClose(sender); });
    const int level = Logic().m_AllRankInfo.iLastCoinRankLevel;
    const bool isForTab = level == m_iTab || m_iTab == kOwnGroup;
    if (!isForTab && std::exchange(m_bMayAskAgain, false)) return AskForLevel();
    GameSceneBase::CloseMsgBox();  // also if the reply is about another level
    RefreshViewList(level);
}

void VK_QvCoinRankLayer::RefreshViewList(int tab) {
    constexpr int kCellsAtOnce = 4;
    if (tab != m_iTab) return;
    GameSceneBase::CloseMsgBox();
    ShowMyRankInfo(tab);
    const bool isLevelTab = tab != kOwnGroup;
    const std::vector<InCoinRankInfoDef> rows = isLevelTab ? RowsOfLevel(tab) : Race().m_vcCoinRankInfo;
    for (int i = 0; i < kPodiumPlaces; ++i) {
        const bool isTaken = i < std::ssize(rows);
        m_podium[i].player->setVisible(isTaken);
        m_podium[i].nobody->setVisible(!isTaken);
        if (isTaken) RefreshHeadInfo(i + 1, rows[i], isLevelTab);
    }
    PartOf(m_pScene, "Text_NoRank")->setVisible(rows.empty());
    m_pList->removeAllItems();
    if (rows.empty()) return;

    ui::Layout* spacer = ui::Layout::create();
    spacer->setContentSize({VK_QvCoinRankUserCell::kSize.width, 5});
    m_pList->pushBackCustomItem(spacer);
    for (int i = kPodiumPlaces; i < std::ssize(rows); ++i) {
        auto* cell = VK_QvCoinRankUserCell::create(rows[i], isLevelTab);
        cell->SetDelay(DelayedRow::DelayOf(i - kPodiumPlaces, kCellsAtOnce));
        m_pList->pushBackCustomItem(cell);
    }
    m_pList->jumpToTop();
}

void VK_QvCoinRankLayer::RefreshHeadInfo(int place, const InCoinRankInfoDef& row, bool isLevelTab) {
    constexpr const char* kAvatarName = "pPlayerIco";
    if (place < 1 || place > kPodiumPlaces) return;
    Node* player = m_podium[place - 1].player;
    const AvatarFace face = UpToDate(FaceOf(row));
    player->removeChildByName(kAvatarName);
    player->addChild(MakeAvatar(face, {place == 1 ? 102.0f : 83.0f, AvatarLook::kBackgroundOnly, 0, 24, 28}),
                     -1, kAvatarName);
    ComMethod::CutTTFWidth(WritePart(player, "Text_Name", row.szNickName), 180);
    ComMethod::SetLabelScaleByMaxWidth(WritePart(player, "Text_Reward", Amount(row.llTotalMoney, kGrouped)),
                                       place == 1 ? 180 : 145);
    AddVipBonus(EmptiedPart(player, "Node_vipAdd"), face.charge, {});

    Node *state = EmptiedPart(player, "Node_State"), *rewards = EmptiedPart(player, "Node_RewardList");
    if (isLevelTab) return AddLevelIcon(state, row.iShowLevel, {});
    AddPromotion(state, row.iRankNo, {});
    rewards->addChild(
        CreateRewardNodes(Race().GetRewardStrConf(Race().m_iCurLevel, row.iRankNo), 65, 0, place));
}

void VK_QvCoinRankLayer::ShowMyRankInfo(int tab) {
    const bool isLevelTab = tab != kOwnGroup;
    InCoinRankInfoDef own;
    own.iRankNo = isLevelTab ? Logic().m_AllRankInfo.coinRank[tab].own : Race().m_iSelfRank;
    own.iUserId = User().iUserID;
    own.szNickName = User().szNickName;
    own.llTotalMoney = Race().m_llSelfMoney;
    own.iShowLevel = tab == Race().m_iCurLevel ? tab : 0;
    VK_QvCoinRankUserCell::ShowOwnRow(EmptiedPart(m_pScene, "Node_SelfInfo"), own, isLevelTab);
}
