#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"

#include "common/MoneyText.h"
#include "framework/ModalMask.h"
#include "lobby/friends/GuideSamples.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/friends/send_coins/Sending.h"
#include "lobby/friends/send_coins/VK_QvSendLogLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/TextFields.h"

using namespace social;

namespace {

void LogTyping(Ref*, ui::TextField::EventType type) {
    constexpr const char* kNames[] = {"ATTACH_WITH_IME", "DETACH_WITH_IME", "INSERT_TEXT", "DELETE_BACKWARD"};
    log("%s [%d]", kNames[static_cast<int>(type)], static_cast<int>(type));
    if (type == ui::TextField::EventType::DetachWithIme) sending::LogStep(sending::kTyped);
}

void SetSampleLimits() {
    UserInfoDef& user = User();
    user.llSendMoneyUnit = GuideSamples::kCoins;
    user.llSendMoneyToday = 0;
    user.llSendMoneyDayLimit = 900'000'000;
    user.llSendMoneyKeep = 50'000'000;
    user.llSendMoneyMaxOnce = 100'000'000;
    user.iSendMoneyFeeRate = 100;
}

}  // namespace

VK_QvSendMoneyLayer::VK_QvSendMoneyLayer(IGameBaseCallBack* host) : m_pCallBack(host) { s_shared = this; }

void VK_QvSendMoneyLayer::onEnter() {
    using Window = VK_QvSendMoneyLayer;
    PZGameLayer::onEnter();
    AddSheets(this,
              {"comm_msg_box_res.plist", "comm_msg_box_word.plist", "VK_lobby_kuang_commmon.plist",
               "VK_lobby_send_money.plist", "VK_lb_player_info.plist", "VK_lobby_send_money_word.plist"});
    AddModalMask(this);
    PlayWindowSound(true);
    m_pFrame = AddLobbyFrame(this, HasStoreAgent() ? "VK_zs_titlenew.png" : "VK_zs_title.png", kMediumFrame,
                             [this] { onBtnClose(); });
    if (HasFlag(UserFlag::kProtectsAccount)) {
        m_pBtnSafeLock =
            CreateButton("VK_zs_s_icon.png", "BtnSafeLock", Calls(this, &Window::onBtnOpenSafeLock));
        PutAt(m_pFrame, m_pBtnSafeLock, {-388, 177});
    }
    const float shift = m_pBtnSafeLock ? 85 : 0;
    AddHeader(shift);
    AddSearchBar(shift);
    PutAt(m_pFrame, CreateButton("VK_zs_history_icon.png", "BtnHistory", Calls(this, &Window::onBtnHistory)),
          {369, 180});
    AddStretched(m_pFrame, "VK_tc_bg.png", {862, 376}, {0, -51});
    m_pListView = AddVerticalList(m_pFrame, {830, 360}, {-415, -228});
    ShowFirstRows();
    ComMethod::RunViewShowAction(m_pFrame, 1);
}

void VK_QvSendMoneyLayer::onExit() {
    if (s_shared.get() == this) s_shared = nullptr;
    PZGameLayer::onExit();
}

void VK_QvSendMoneyLayer::AddHeader(float shift) {
    constexpr int kAvailable = 169, kToday = 159;
    const auto addLine = [&](int caption, const char* name, float y) {
        const Vec2 place = {shift - 428, y};
        const Label* words = AddText(m_pFrame, LobbyText(caption), {22, kRose, kSystem, kLeft}, place);
        Label* value = AddText(m_pFrame, {}, {22, {44, 181, 102}, kSystem, kLeft},
                               place + Vec2(words->getContentSize().width + 4, 0));
        value->setName(name);
        return value;
    };
    m_pAvailable = addLine(kAvailable, "Available", 191);
    m_pSentToday = addLine(kToday, "SentToday", 166);
    RefreshLimits();
}

void VK_QvSendMoneyLayer::RefreshLimits() {
    const float mostWidth = m_pSentToday->getString().empty() ? 95 : 90;
    m_pAvailable->setString(Amount(sending::Available(), kShort));
    m_pSentToday->setString(Amount(User().llSendMoneyToday, kShort) + "/" +
                            Amount(User().llSendMoneyDayLimit, kShort));
    const float width = m_pSentToday->getContentSize().width;
    m_pSentToday->setScaleX(width > mostWidth ? mostWidth / width : 1);
}

void VK_QvSendMoneyLayer::AddSearchBar(float shift) {
    constexpr int kSearch = 177;
    Sprite* bar = AddStretched(m_pFrame, "VK_zs_search_bg.png", {430, 50}, {shift + 10, 178});
    AddFrame(bar, "VK_zs_search_icon.png", {30, 27});
    m_pIdField = CreateTextField(LobbyText(kTextPlayersId), {.area = {300, 50},
                                                             .fontSize = 26,
                                                             .hintColor = {218, 77, 100, 255},
                                                             .textColor = {255, 214, 89, 255},
                                                             .mostCharacters = 10});
    m_pIdField->setName("ReceiverId");
    m_pIdField->addEventListener(LogTyping);
    PutAt(bar, m_pIdField, MiddleOf(*bar) - Vec2(20, 0));
    ui::Button* search = CreateButton(
        "VK_zs_btn.png", "BtnSearchReceiver", Calls(this, &VK_QvSendMoneyLayer::onBtnSearchUser),
        {.caption = LobbyText(kSearch), .captionSize = 32, .zoom = 0.02f, .letters = kCaptionBrown});
    PutAt(bar, search, {CornerOf(*bar).x - 63, MiddleOf(*bar).y});
}

void VK_QvSendMoneyLayer::onBtnHistory() {
    PlayClick();
    RunBlocking(
        this, [] { return WithText(Logic().SendGetSendLogReq()); },
        [this] {
            if (Logic().m_vcSendLogInfo.empty()) return Say(this, LobbyText(kNothingSentText));
            addChild(make<VK_QvSendLogLayer>(), kWindowOrder);
        });
}

void VK_QvSendMoneyLayer::onBtnClose() {
    PlayWindowSound(false);
    TellClosed(m_pCallBack.get());
    removeFromParent();
}

void VK_QvSendMoneyLayer::GotoFinishCondition(int target) {
    const RefPtr<Node> keep = this;
    ComMethod::RemoveChildByName(this, kVipTipsName);
    m_pCallBack.Call(&IGameBaseCallBack::CallBackCommEvent, kCommonGoTo, target, 0, 0, 0, 0);
    onBtnClose();
}

void VK_QvSendMoneyLayer::ShowGuideCententbyIndex(int step) {
    enum { kReceiver = 2, kAmount, kConfirmation, kDone };
    m_bShowsSamples = true;
    switch (step) {
        case kReceiver:
            m_receiver = {.iUserId = GuideSamples::kPlayerId,
                          .szNickName = GuideSamples::kPlayerName,
                          .iHeadImg = 1,
                          .iLevel = 5,
                          .iSex = 1};
            return ShowSearchUserInfo();
        case kAmount: SetSampleLimits(); return ShowSendChooseLayer(m_receiver, 0);
        case kConfirmation:
            ComMethod::RemoveChildByName(this, kChooseName);
            return ShowSendConfirmLayer(m_receiver, GuideSamples::kCoins);
        case kDone: ComMethod::RemoveChildByName(this, kConfirmName); return;
    }
}
