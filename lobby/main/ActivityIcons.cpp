// The icons of the activities that are on, and every red dot and counter of the lobby.
#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/animation/SpineCache.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "lobby/logic/models/VK_QvTaskWheelModel.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyTimers.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/SettingsHooks.h"
#include "lobby/main/hooks/ShopHooks.h"

namespace {

constexpr int kFirstIcon = 100;  // the tag of the first icon
constexpr Vec2 kDotPlace{95, 80}, kBottomDot{81, 68}, kSideDot{100, 59};
constexpr const char* kCountBadge = "VK_lb_dian_b.png";

void AddHiddenDot(ui::Button* button) {
    AddFrame(button, kRedDot, kDotPlace, {.name = "redPoint"})->setVisible(false);
}

// A badge with a number of at most 99, or none.
void ShowCount(Node* holder, int count, const std::string& badge, const std::string& label) {
    constexpr int kMost = 99;
    if (!holder) return;
    Node* picture = holder->getChildByName(badge);
    if (!picture) {
        if (count < 1) return;
        picture = AddFrame(holder, kCountBadge, {}, {.z = 100, .name = badge});
        PutAt(picture, CreateText("", {.size = 20, .font = kBold}), MiddleOf(*picture), 0, label);
    }
    picture->setVisible(count >= 1);
    if (Label* number = picture->child<Label>(label))
        number->setString(std::to_string(std::min(count, kMost)));
}

std::string RacePicture(int face) {
    int& level = VK_QvCoinRankModel::getInstance()->m_iLevel;
    level = std::max(level, 1);
    return FormatText("VK_lb_icon_jbccs_%d_%d.png", level, face);
}

}  // namespace

void VK_QvLobbyLayer::CheckCanShowActivity() {
    const std::pair<int, bool> kinds[] = {{28, HasFlag(UserFlag::kSeesExtras)},
                                          {8, !HasCharged()},
                                          {33, PopActHooks::buttonShows()},
                                          {65, HasFlag(UserFlag::kSmallGame)},
                                          {27, VK_LogicLayer::IFShowHFAndOtherCZ()},
                                          {54, VK_LogicLayer::shareLogicLayer()->CheckSlotSpinSkin()}};
    VK_LogicLayer::m_vcShowActivity.clear();
    for (const auto& [kind, shows] : kinds)
        if (shows) VK_LogicLayer::m_vcShowActivity.push_back(kind);
}

Vec2 VK_QvLobbyLayer::GetActivityPos(int index) {
    const int columns = Director::getInstance()->getWinSize().width < 1560 ? 3 : 5;
    return Vec2(m_fIconPosX + static_cast<float>(index % columns) * 110,
                310 - static_cast<float>(index / columns) * 100) -
           SideShift();
}

void VK_QvLobbyLayer::OnRefreshActivityIcon() {
    WhenSeen("activities", [this] { AddActivityIcons(); });
}

void VK_QvLobbyLayer::AddActivityIcons() {
    if (!m_pActivityColumn) return;
    for (int i = 0; i < m_iIconCount; ++i) m_pActivityColumn->removeChildByTag(kFirstIcon + i);
    m_iIconCount = 0;

    using Lobby = VK_QvLobbyLayer;
    struct Icon {
        bool shows;
        std::string face, second;
        void (Lobby::*click)(Ref*);
        const char* name;
        void (Lobby::*finish)(ui::Button*) = nullptr;
        bool hasDot = false;
    };
    const VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    const bool slots = VK_LogicLayer::IFShowSlots();
    const auto isOpen = [&logic](int activity) { return logic.CheckActOpenFlag(activity); };
    if (PopActHooks::buttonShows()) AddPopupActivityIcon();
    const Icon icons[] = {
        {isOpen(kActLobbyIcon), "VK_lb_icon_dfw.png", "VK_lb_icon_dfw_02.png", &Lobby::OnBtnLuaActivity,
         "pBtnDfw", nullptr, true},
        {logic.CheckSlotSpinSkin(), "VK_lb_icon_spin.png", "VK_lb_icon_spin_2.png", &Lobby::OnBtnSSS,
         "pBtnSSS", nullptr, true},
        {HasFlag(UserFlag::kMissile), "VK_lb_icon_missile.png", "VK_lb_icon_missile_02.png",
         &Lobby::OnBtnMissileGame, "pBtnMissieGame"},
        {HasFlag(UserFlag::kCoinRace), RacePicture(1), RacePicture(2), &Lobby::OnBtnCoinRank, "pBtnCoinRank"},
        {ShopHooks::fishGiftIsOnSale(), "VK_act_lb_icon_hhp.png", "VK_act_icon_hhp_02.png",
         &Lobby::OnBtnBuyuHhpGift, "pBtnBuyuHhpGift"},
        {PopActHooks::smallGameButtonShows() && HasFlag(UserFlag::kSmallGame), "XK_lb_icon_zdd.png",
         "XK_lb_icon_zdd_02.png", &Lobby::OnBtnLuaSmallGame, "pBtnLuaSmallGame"},
        {isOpen(kActDigDig), "VK_lb_icon_jcwb_1.png", "VK_lb_icon_jcwb_2.png", &Lobby::OnBtnDigDig, "pBtnDig",
         &Lobby::FinishDigDigIcon},
        {isOpen(kActLuckyGift) && VK_QvLuckGiftModel::getInstance()->m_vcBuyLevel.size() <= 1,
         "VK_lb_icon_ydlb.png", "VK_lb_icon_ydlb_02.png", &Lobby::OnBtnYunDaoGift, "pBtnYunDaoGift"},
        {isOpen(kActIsland), "VK_lb_icon_hdxb.png", "VK_lb_icon_hdxb_02.png", &Lobby::OnBtnIsland,
         "pBtnIslandGift", &Lobby::FinishIslandIcon},
        {HasFlag(UserFlag::kTaskWheel), "VK_lb_icon_testspin.png", "VK_lb_icon_testspin_02.png",
         &Lobby::OnBtnTaskWheel, "pBtnTaskWheel", &Lobby::FinishTaskWheelIcon},
        {logic.CheckActOpenFlag(kActSlotChallenge, true) && slots, "VK_lb_icon_challenge.png",
         "VK_lb_icon_challenge_02.png", &Lobby::OnBtnSlotsChallengeAct, "pBtnSlotsChallenge"},
        {logic.CheckShowFeatureCardGift() && slots, "VK_lb_icon_featurecard.png",
         "VK_lb_icon_featurecard_2.png", &Lobby::OnBtnFeatureCardGift, "pBtnSlotsChallenge"},
    };
    for (const Icon& icon : icons) {
        if (!icon.shows) continue;
        ui::Button* button =
            CreateButton(icon.face, icon.name,
                         [this, click = icon.click](Ref* sender) { (this->*click)(sender); }, {.zoom = 0});
        AddActivityIcon(button);
        AddSecondFace(button, icon.second);
        if (icon.hasDot) AddHiddenDot(button);
        if (icon.finish) (this->*icon.finish)(button);
    }
}

void VK_QvLobbyLayer::AddActivityIcon(ui::Button* button) {
    button->setScale(0.95f);
    button->setPosition(GetActivityPos(m_iIconCount));
    m_pActivityColumn->addChild(button, 0, kFirstIcon + m_iIconCount++);
}

// It comes and goes over the first one.
void VK_QvLobbyLayer::AddSecondFace(ui::Button* button, const std::string& picture) {
    if (!HasPicture(picture)) return;
    Sprite* face = PutAt(button, CreatePicture(picture), MiddleOf(*button), 0, "pSprAni");
    face->setOpacity(0);
    face->runAction(BlinkForever(0.4f, 0.4f, false));
}

// Its look comes with the activity.
void VK_QvLobbyLayer::AddPopupActivityIcon() {
    const PopActInfo* activity = PopActHooks::info();
    const PopActInfo look = activity ? *activity : PopActInfo();
    std::string file = look.skeleton;
    SkeletonAnimation* skeleton = !file.empty() && ComMethod::JudgeHaveAniSpine(file) != 0
                                      ? SpineCache::GetInstance()->getSpine(file)
                                      : nullptr;
    const Click click = [this](Ref* sender) { OnBtnActivity(sender); };
    const bool onlySkeleton = skeleton && look.skeletonOnly;
    const bool hasPicture = !look.picture.empty() && HasPicture(look.picture);
    ui::Button* button = onlySkeleton ? CreateEmptyButton({110, 110}, "pBtnActivity", click)
                                      : CreateButton(hasPicture ? look.picture : "VK_lb_icon_unkonw.png",
                                                     "pBtnActivity", click, {.zoom = 0});
    AddActivityIcon(button);
    if (!onlySkeleton) {
        const bool hasSecond = !look.blinkingPicture.empty() && HasPicture(look.blinkingPicture);
        if (hasSecond || !hasPicture)
            AddSecondFace(button, hasSecond ? look.blinkingPicture : "VK_lb_icon_unkonw_2.png");
    }
    if (skeleton) {
        PlayMotion(skeleton, {look.animation, look.loop});
        PutAt(button, skeleton, MiddleOf(*button), 0, "activity_ani_btn");
    }
    ComMethod::SetRedPointAndNum(button, VK_LogicLayer::m_UserInfo.iActiCoin);
}

void VK_QvLobbyLayer::FinishDigDigIcon(ui::Button* button) {
    AddGroup(button, {65, 55})->setName("pDigDigTitalNode");
    AddGroup(button, kDotPlace)->setName("pRedDianNode");
    AddHiddenDot(button);
    RefreshDigDigLabel();
    AddNextFrameToDo(&VK_QvLobbyLayer::ChangeDigDigNum);
    SetTimer(kDigDigTimer, 1);
}

void VK_QvLobbyLayer::FinishIslandIcon(ui::Button* button) {
    AddGroup(button, kDotPlace, 100)->setName("pIslandCount");
    RefreshIsLandPearNumLabel();
    if (VK_QvIslandModel::getInstance()->m_iLoaded == 0) SetTimer(kIslandTimer, 1);
}

void VK_QvLobbyLayer::FinishTaskWheelIcon(ui::Button*) {
    if (VK_QvTaskWheelModel::getInstance()->m_iLoaded != 0) return CheckTaskWheelBtnXHD();
    SetTimer(kTaskWheelTimer, 1);
}

void VK_QvLobbyLayer::RefreshDigDigLabel() {
    constexpr int kEndsEarly = 10, kDay = 86400;
    ui::Button* button = ActivityButton("pBtnDig");
    Node* title = button ? button->getChildByName("pDigDigTitalNode") : nullptr;
    if (!title) return;
    const int end = VKJcwbModel::getInstance()->m_iEndTime;
    const int left = SecondsToServerTime(int64_t{end} - kEndsEarly);
    if (end == 0 || left > kDay) {
        title->removeChildByName("TitleLable");
        if (!title->getChildByName("TitleSp"))
            PutAt(title, CreatePicture("VK_lb_icon_jcwb_3.png"), {}, 0, "TitleSp");
        return;
    }
    title->removeChildByName("TitleSp");
    Label* clock = title->child<Label>("TitleLable");
    if (!clock) clock = PutAt(title, CreateDigits("VK_dt_rk_num.fnt", ""), {0, -37}, 0, "TitleLable");
    clock->setString(ComMethod::GetLeftTimeString(std::max(left, 0)));
}

void VK_QvLobbyLayer::ChangeDigDigNum(Ref*) {
    ui::Button* button = ActivityButton("pBtnDig");
    if (!button) return KillTimer(kDigDigTimer);
    const auto& counts = VKJcwbModel::getInstance()->m_iDigNum;
    ShowCount(button->getChildByName("pRedDianNode"), AddAmount(counts[0], int64_t{counts[1]} + counts[2]),
              "RedDianSp", "RedDianLabel");
}

void VK_QvLobbyLayer::RefreshCoinRankBtn(int) {
    ui::Button* button = ActivityButton("pBtnCoinRank");
    if (!button || VK_QvCoinRankModel::getInstance()->m_iActOpen != 1) return;
    const PictureSource face = FindPicture(RacePicture(1));
    button->loadTextures(face.name, {}, {}, face.type);
    button->removeChildByName("pSprAni");
    AddSecondFace(button, RacePicture(2));
}

void VK_QvLobbyLayer::RefreshIsLandPearNumLabel() {
    if (ui::Button* button = ActivityButton("pBtnIslandGift"))
        ShowCount(button->getChildByName("pIslandCount"), VK_QvIslandModel::getInstance()->m_iPearlNum,
                  "pIslandRedDianSp", "pIslandRedDianLabel");
}

void VK_QvLobbyLayer::NextFrameBtnTaskWheel(Ref*) {
    RunBlocking(
        this, [] { return VK_LogicLayer::shareLogicLayer()->SendTaskWheelConfigReq(); },
        [this] { OpenWindow(windows::kTaskWheel); });
}

void VK_QvLobbyLayer::ShowDots() {
    SetBtnEventXHD(NewsHooks::hasNewEvent());
    CheckBtnUnionXHD();
    CheckBtnPackageXHD();
    CheckBtnSignXHD();
    CheckSetBtnRedPoint();
    CheckTaskWheelBtnXHD();
    RefreshIsLandPearNumLabel();
    ComMethod::SetRedPointAndNum(ActivityButton("pBtnActivity"), User().iActiCoin);
    ShowShopBonusTag();
}

void VK_QvLobbyLayer::SetBtnEventXHD(bool on) {
    ui::Button* button = BottomButton("pBtnEvent");
    if (!button) return;
    button->removeChildByName("redPoint");
    if (on) AddFrame(button, kRedDot, CornerOf(*button) - Vec2(20, 30), {.z = 100, .name = "redPoint"});
}

void VK_QvLobbyLayer::SetBtnMailXHD(bool on) { SetRedDot(BottomButton("pBtnMail"), on, kBottomDot); }

void VK_QvLobbyLayer::SetBtnMailImportant(bool on) {
    ui::Button* button = BottomButton("pBtnMail");
    if (!button) return;
    if (!on) {
        button->removeChildByName("pSpineMail");
        button->setOpacity(255);
        return;
    }
    if (button->getChildByName("pSpineMail")) return;
    SkeletonAnimation* letter = CreateLoopingSkeleton("vorn_lb_bottom_imp_EFF", "ani");
    if (!letter) return;
    letter->attachNode("tips_zi", CreatePicture("VK_lb_yj_tips.png"));
    PutAt(button, letter, MiddleOf(*button) + Vec2(0, 5), -1, "pSpineMail");
    button->setCascadeOpacityEnabled(false);  // the letter stays
    button->setOpacity(0);
}

void VK_QvLobbyLayer::CheckBtnUnionXHD() {
    SetRedDot(BottomButton("pBtnUnion"), VK_LogicLayer::shareLogicLayer()->CheckUnionHaveTaskFinish(),
              kBottomDot);
}

void VK_QvLobbyLayer::CheckBtnPackageXHD() {
    SetRedDot(BottomButton("pBtnPackages"), VK_LogicLayer::shareLogicLayer()->m_iPackageAddFreeSpinProp > 0,
              kBottomDot);
}

void VK_QvLobbyLayer::CheckBtnSignXHD() {
    const VKPayTurnTableLModel& wheels = *VKPayTurnTableLModel::getInstance();
    SetRedDotInCorner(TopButton("pBtnSignIn"), VK_LogicLayer::shareLogicLayer()->CheckCanSignin() ||
                                                   wheels.m_iReadyTier > 0 || wheels.m_iFreeTier > 0);
}

void VK_QvLobbyLayer::CheckSetBtnRedPoint() {
    SetRedDot(TopButton("pBtnSet"), NewsHooks::hasNewBulletin() || SettingsHooks::needsDot(), {57, 57});
}

void VK_QvLobbyLayer::CheckTaskWheelBtnXHD() {
    ui::Button* button = ActivityButton("pBtnTaskWheel");
    if (!button) return;
    const VK_QvTaskWheelModel& wheel = *VK_QvTaskWheelModel::getInstance();
    SetRedDot(button, HasFlag(UserFlag::kTaskWheel) && wheel.m_iLoaded >= 1 && wheel.m_iCanGetReward >= 1,
              CornerOf(*button) - Vec2(20, 20));
}

// How much more a purchase by other ways brings.
void VK_QvLobbyLayer::AddGWApkBuff() {
    if (!m_pBottomBar) return;
    m_pBottomBar->removeChildByName("GWApkShopIcon");
    int least = 0, most = 0;
    VK_LogicLayer::shareLogicLayer()->GetThirdChargeInfoMinAndMax(least, most);
    const ui::Button* shop = BottomButton("BtnShop");
    if (!shop || (most == 0 && most == least)) return;
    Sprite* tag = PutAt(m_pBottomBar.get(), CreatePicture("VK_tag_coin.png"),
                        shop->getPosition() + Vec2(64, 2), 10, "GWApkShopIcon");
    AddDigits(tag, "VK_lb_icon_store_num.fnt", FormatText("+%d%%", most), {52, 29}, {.scale = 0.9f})
        ->setRotation(-10);
}

void VK_QvLobbyLayer::GetGrowthFundsStatus(int& kind, bool& shows) {
    constexpr int kStep = 5, kLast = 30;
    const GrowthFunds& funds = VK_LogicLayer::shareLogicLayer()->m_GrowthFunds;
    const int level = static_cast<int>(VK_LogicLayer::m_UserInfo.fNowExp);
    const int first = funds.iClaimedLevel1, second = funds.iClaimedLevel2;
    kind = 0;
    shows = false;
    if (funds.iMode != 1) {
        const LevelAwardInfo& next = VK_LogicLayer::shareLogicLayer()->m_LevelAward;
        if (next.iLevel < 1) return;
        kind = 2;
        shows = (next.llMoney > 0 || next.llLottery > 0) && level >= next.iLevel;
        return;
    }
    if (funds.awards.empty() || (funds.bSecondBought && first >= kLast && second >= kLast)) return;
    kind = 1;
    shows = funds.bSecondBought ? level - kStep >= second || level - kStep >= first
                                : first < kLast && level - kStep >= first;
}

void VK_QvLobbyLayer::CheckInviteXHD(bool force) {
    const auto& records = VK_LogicLayer::shareLogicLayer()->m_vcInviteHistoryInfo;
    const bool waits = std::ranges::any_of(records, [](const auto& record) { return record.iState == 1; });
    SetRedDot(BottomButton("pBtnInvite"), force || waits, kSideDot);
}

void VK_QvLobbyLayer::CallBackRemoveRedPoint(int kind) {
    if (kind == 0 || kind == 1) SetRedDot(BottomButton("pBtnFriends"), kind == 1, kSideDot);
}

void VK_QvLobbyLayer::SetVipDot(bool on) { SetRedDot(BottomButton("pBtnVip"), on, kBottomDot); }

void VK_QvLobbyLayer::ShowVipDot() {
    SetVipDot(VK_LogicLayer::GetVipConfNum(VK_LogicLayer::GetVip(), VK_LogicLayer::kVipHasAward) > 0);
}
