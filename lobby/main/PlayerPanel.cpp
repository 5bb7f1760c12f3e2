// The player in the lobby's corner, and the row of buttons on the other side.
#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/MoneyText.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/NewsHooks.h"

namespace {

constexpr Vec2 kHeadPlace{-172, 0};

int StoredFlag(const std::string& key) { return UserDefault::getInstance()->getIntegerForKey(key); }

void AddHead(Node* panel) {
    const UserInfoDef& user = User();
    const int vip = VK_LogicLayer::GetVip();
    const int wornFrame = FrameInUse();
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(vip, 0);
    RaVuzo_DedeViri* head = RaVuzo_DedeViri::create();
    head->initUserIcon(user.iUserID, user.szImgUrl, user.iShowID, {83, 83}, frame, frame != 0 ? 30 : 8, {},
                       wornFrame, 30);
    PutAt(panel, head, kHeadPlace);
    if (vip == 0 && wornFrame == 0) AddFrame(panel, "VK_lb_infor_kuang.png", kHeadPlace, {.scale = 0.83f});
}

// Returns where the next thing in the line may begin.
Vec2 AddNameAndLevels(Node* panel) {
    const TextLook look = {22, {255, 161, 225}, kSystem, kLeft};
    const Label* name = AddCutText(panel, User().szNickName, look, {-118, 23}, 180);
    const float levelX = name->getPositionX() + name->getContentSize().width + 20;
    Label* number = AddLevelBadge(panel, static_cast<int>(User().fNowExp), {levelX, 23}, 0.7f, {-2, 2});
    number->setName("user_lv_num");
    number->getParent()->setName("user_lv_bg");

    const int vip = VK_LogicLayer::GetVip();
    const float vipX = levelX + 35;
    AddFrame(panel, FormatText("XK_vip_level_icon%d.png", vip), {vipX, vip <= 2 ? 28.0f : 23.0f},
             {.scale = 0.7f});
    return {vipX + 35, 23};
}

}  // namespace

void VK_QvLobbyLayer::ShowUserInfo() {
    WhenSeen("player", [this] { AddPlayerPanel(); });
}

void VK_QvLobbyLayer::AddPlayerPanel() {
    if (m_pPlayerPanel) m_pPlayerPanel->removeFromParent();
    constexpr TextLook kAmount = {.size = 18};
    Node* panel = AddGroup(this, ScreenMiddle() + Vec2(-412, 304) - SideShift(), 10);
    m_pPlayerPanel = panel;
    WatchPlayersLook(panel, [this] { ShowUserInfo(); });

    AddFrame(panel, "VK_lb_infor.png");
    PutAt(panel,
          CreateEmptyButton({90, 90}, "pBtnUserInfo", [this](Ref* sender) { OnBtnShowUserInfo(sender); }),
          kHeadPlace);
    AddHead(panel);
    if (StoredFlag("show_user_head_point") == 0 || StoredFlag("have_show_YunDao") == 0)
        AddFrame(panel, kRedDot, {-135, 34}, {.z = 10});
    const Vec2 behindLevels = AddNameAndLevels(panel);

    AddFrame(panel, "VK_icon_jb.png", {-109, -16}, {.scale = 0.4f});
    m_pCoinLabel = AddText(panel, "", kAmount, {-55, -16});
    const Click addCoins = [this](Ref* sender) { OnBtnAddMoney(sender); };
    PutAt(panel, CreateButton("VK_lb_jb_btn.png", "pBtnAddMoney", addCoins, {.zoom = 0}), {3, -16});
    AddFrame(panel, "VK_icon_jq.png", {35, -16}, {.scale = 0.38f});
    m_pTicketLabel = AddText(panel, "", kAmount, {91, -16});
    const Click addTickets = [this](Ref* sender) { OnBtnAddYB(sender); };
    PutAt(panel, CreateButton("VK_lb_rp_btn.png", "pBtnAddYB", addTickets), {150, -16});
    constexpr float kNarrow = 82;
    ShowCoins(kNarrow);
    ShowTickets();
    if (m_pTicketLabel) ComMethod::SetLabelScaleByMaxWidth(m_pTicketLabel.get(), kNarrow);

    const int talisman = VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo.iLuckID;
    if (talisman == 0) return;
    if (Node* icon = VK_LuckyTaismanSys::CreateLobbyLuckTaisIconNode(talisman))
        PutAt(panel, icon, behindLevels, 0, "pYunDaoIcon");
}

// Once on each device, when no pop-up covers it: the player may show a picture of his own.
void VK_QvLobbyLayer::ShowHeadTip() {
    constexpr const char* kShown = "vip_show_custom_head_lobby";
    constexpr int kOwnPictureText = 679;
    if (!m_pPlayerPanel || StoredFlag(kShown) != 0) return;
    Node* tip = VK_QvLobbyTipsNode::CreateTipsNode(VK_QvGameText::g_szGameText[kOwnPictureText],
                                                   {.fontSize = 26, .side = kArrowTop, .arrow = 50});
    if (tip) {
        PutAt(m_pPlayerPanel.get(), tip, kHeadPlace + Vec2(0, -30), 30);
        RemoveAfter(tip, 5);
    }
    UserDefault::getInstance()->setIntegerForKey(kShown, 1);
    UserDefault::getInstance()->flush();
}

void VK_QvLobbyLayer::ShowCoins(float maxWidth) {
    if (!m_pCoinLabel) return;
    m_pCoinLabel->setString(ComMethod::GetMonyString(User().iMoney));
    ComMethod::SetLabelScaleByMaxWidth(m_pCoinLabel.get(), maxWidth);
}

void VK_QvLobbyLayer::ShowTickets() {
    constexpr int64_t kShortFrom = 1'000'000;
    const int64_t tickets = User().iLottery;
    if (m_pTicketLabel)
        m_pTicketLabel->setString(
            ComMethod::GetMonyString(tickets, tickets < kShortFrom ? kGrouped : kShort));
}

void VK_QvLobbyLayer::CallBackRefreshMoney(int64_t gain) {
    if (!isRunning()) return;
    ShowCoins(106);
    ShowTickets();
    ShowTopInfoChange();
    CheckCanShowActivity();
    NewsHooks::refreshBanner();
}

// Buttons that are still wanted stay: a finger may lie on one.
void VK_QvLobbyLayer::ShowTopInfoChange() {
    constexpr int kNotWanted = -1;
    if (!m_pMenuHolder) return;
    std::vector<RefPtr<Node>> before;
    for (; m_iTopRowCount > 0; --m_iTopRowCount) {
        Node* button = m_pMenuHolder->getChildByTag(kFirstTopButton + m_iTopRowCount - 1);
        if (!button) continue;
        button->setTag(kNotWanted);
        before.emplace_back(button);
    }
    if (HasFlag(UserFlag::kSeesExtras)) AddTopRow();
    for (const RefPtr<Node>& button : before)
        if (button->getTag() == kNotWanted) button->removeFromParent();
}

void VK_QvLobbyLayer::AddTopRow() {
    const UserInfoDef& user = User();
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    // The button has a VIP level of its own. To who may not send yet, its window tells what is missing.
    if (VK_LogicLayer::GetVip() >= lobby.iTopInfoValue) {
        ui::Button* send =
            AddTopButton("VK_lb_icon2_send.png", "pBtnSendMoney", &VK_QvLobbyLayer::OnBtnSendMoney);
        SetRedDotInCorner(send, StoredFlag(FormatText("today_show_sendMoney_point_%d", user.iUserID)) == 0);
    }
    if (HasFlag(UserFlag::kSignInWheel) || HasFlag(UserFlag::kPaidWheel)) {
        AddTopButton("VK_lb_icon2_sign_in.png", "pBtnSignIn", &VK_QvLobbyLayer::OnBtnSignIn);
        CheckBtnSignXHD();
    }
    if (user.iMoney < lobby.iShowAlmsMoney &&
        (user.iRemainReliefTimes > 0 || HasFlag(UserFlag::kReliefByShare)))
        SetRedDotInCorner(AddTopButton("VK_lb_icon2_gift.png", "pBtnAlms", &VK_QvLobbyLayer::OnBtnAlms),
                          true);
    if (user.iLoginAward[kLacksSocialLogin] == 1)
        AddTopButton("VK_lb_icon2_fb.png", "pBtnFBLoginReward", &VK_QvLobbyLayer::OnBtnFBLoginTip);
    if (!HasCharged()) AddFirstChargeButton();
    if (HasFlag(UserFlag::kPartnerPage) && !lobby.strPartnerPage.empty())
        AddTopButton("VK_lb_icon2_hzs.png", "pBtnHZS", &VK_QvLobbyLayer::OnBtnMitraIcon)->setPositionY(-3);
}

// To the left of the others. Without a picture it's an empty one.
ui::Button* VK_QvLobbyLayer::AddTopButton(const char* picture, const char* name,
                                          void (VK_QvLobbyLayer::*click)(Ref*)) {
    const Click run = [this, click](Ref* sender) { (this->*click)(sender); };
    ui::Button* button = TopButton(name);
    if (!button) {
        button = picture ? CreateButton(picture, name, run) : CreateEmptyButton({90, 90}, name, run);
        m_pMenuHolder->addChild(button);
    }
    button->setTag(kFirstTopButton + m_iTopRowCount++);
    button->setPosition({-90.0f * static_cast<float>(m_iTopRowCount), 0});
    return button;
}

void VK_QvLobbyLayer::AddFirstChargeButton() {
    const bool isThere = TopButton("pBtnReward") != nullptr;
    ui::Button* offer = AddTopButton(nullptr, "pBtnReward", &VK_QvLobbyLayer::OnBtnReward);
    SetRedDotInCorner(offer, !m_iIFLobbyEventAuto.contains(kActionFirstCharge));
    if (isThere) return;
    SkeletonAnimation* chest = CreateLoopingSkeleton("eff_spine_VK_lb_icon2_reward", "loop");
    if (!chest) return;
    Label* bonus = CreateDigits("VK_lb_icon_store_num.fnt", "200%");
    bonus->setPosition(2, 3);
    chest->attachNode("beilv", bonus);
    PutAt(offer, chest, MiddleOf(*offer), -1);
}

void VK_QvLobbyLayer::SetQuickStartBtnImg() {
    ui::Button* start = BottomButton("pBtnQuickStart");
    if (!start) return;
    // What was played last on this device was another account's game.
    if (HasFlag(UserFlag::kIsNew) && m_iIFLobbyEventAuto.insert(kActionQuickStart).second)
        UserDefault::getInstance()->deleteValueForKey("lastIntoGameID");
    std::string picture = GetGameQuickStartGameName(GetQuickStartGame());
    if (!SpriteFrameCache::getInstance()->getSpriteFrameByName(picture))
        picture = "VK_lb_bottom_btn_start.png";
    start->RemoveExtraImgAboveBtn();
    start->AddExtraImgAboveBtn(picture, {154, 47});
}

void VK_QvLobbyLayer::CallBackMoneyUpdate(Ref*) {
    constexpr const char* kRoomLeft = "friend_room_code_out";
    int& code = VK_LogicLayer::m_iAutoInfoFriendModeRoomCode;
    int& isOldLogin = VK_LogicLayer::m_iFirstLoginRegist;
    const bool isNew = HasFlag(UserFlag::kIsNew);
    if (code > 0 && isOldLogin == 0 && isNew && VK_LogicLayer::IFShowHFAndOtherCZ()) {
        code = 0;
        isOldLogin = 1;
        return;
    }
    if (VK_LogicLayer::m_iFriendModeRoomQuiteByAuto == 1) {
        constexpr int kReturnText = 100;
        const int left = GetLobbyStaticValue(kRoomLeft, true).asInt();
        if (left >= 1) {
            code = left;
            GameMsgBox::ShowUntilAnswered(
                VK_QvGameTextFDRoom::g_szFDRoomGameText[kReturnText], kMsgAsk, this,
                [this](Ref*) { OnAutoEnterRoomByRoomCode(nullptr); },
                [this](Ref*) { OnCelAutoEnterRoomByRoomCode(nullptr); });
        }
    } else if (code <= 0) {
        isOldLogin = 1;
        return;
    }
    PayKeptBonus();
}
