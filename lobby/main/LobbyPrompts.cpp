#include "lobby/main/LobbyPrompts.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"

namespace {

const Color3B kTextColor{248, 119, 117};

void AddAnswer(Node* frame, const char* face, const char* caption, const Vec2& place, Handler choose) {
    PutAt(frame, CreateButton(face, caption, WithClick(std::move(choose)), {.icon = caption, .zoom = 0.02f}),
          place);
}

}  // namespace

void LobbyPrompt::onEnter() {
    PZGameLayer::onEnter();
    if (getChildrenCount() > 0) return;
    AddModalMask(this);
    PlayWindowSound(true);
    ComMethod::DoPopAni(Build(), 0.75f, true);
}

void LobbyPrompt::AddLines(Node* parent, const std::string& text, float fontSize, const Vec2& first) {
    constexpr float kLineHeight = 40;
    Vec2 place = first;
    for (const std::string& line : CutString(text, "!@")) {
        AddText(parent, line, {fontSize, kTextColor}, place);
        place.y -= kLineHeight;
    }
}

void LobbyPrompt::Close(bool resumesPopups) {
    const RefPtr<Node> keep = this;
    if (resumesPopups && m_pLobby && m_pLobby->isRunning()) m_pLobby->CallBackLobbyEvent(kActionNext);
    removeFromParent();
}

Node* VK_LobbyHaoPingLayer::Build() {
    enum { kRated = 1, kComplained = 2 };
    constexpr int kQuestionText = 346;
    AddSheets(this, {"comm_msg_box_res.plist", "comm_msg_box_word.plist"});
    Node* frame = AddLobbyFrame(this, "VK_hp_title.png", kSmallFrame, [this] {
        PlayClick();
        LogUse(kUseRatingPrompt);
        Close();
    });
    AddStretched(frame, "VK_tc_bg.png", {620, 212}, {0, 31});
    AddText(frame, VK_QvGameText::g_szGameText[kQuestionText], {30, kTextColor}, {0, 50})->setWidth(550);

    AddAnswer(frame, kGreenButton, "VK_hp_btn_2.png", {-133, -133}, [this] {
        LogUse(kUseRatingPrompt, kComplained);
        if (m_pLobby) m_pLobby->OnBtnServer(nullptr);
        Close();
    });
    AddAnswer(frame, kYellowButton, "VK_hp_btn_1.png", {133, -133}, [this] {
        LogUse(kUseRatingPrompt, kRated);
        if (m_pLobby) m_pLobby->SendHaoPingAwardTime(nullptr);
        Close();
    });
    return frame;
}

Node* VK_LobbyFBDianZanLayer::Build() {
    constexpr int kPageText = 294, kGroupText = 295, kOpenText = 778;
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist", "VK_lobby_fb_zan.plist"});
    const bool isGroup = m_iMode == kGroup;
    Node* root = AddScene(this, "csd/VornHallFBDianZanNode.csb");
    if (Node* title = root->find("Node_Tittle"))
        title->addChild(CreatePicture(isGroup ? "VK_hpyd_title_group.png" : "VK_hpyd_title_zan.png"));
    const PictureSource icon = FindPicture(isGroup ? "VK_hpyd_icon_gp.png" : "VK_hpyd_icon_fb.png");
    if (icon.type == ui::TextureResType::Local) ChangePicture(root->find("Icon"), icon.name, icon.type);
    if (Node* text = root->find("Node_Text"))
        AddLines(text, VK_QvGameText::g_szGameText[isGroup ? kGroupText : kPageText], 26, {});
    SetText(root->find("Btn_Zan_G"), "Text_5", VK_QvGameText::g_szGameText[kOpenText]);

    for (const auto& [name, mode] : {std::pair("Btn_Zan", kPage), std::pair("Btn_Zan_G", kGroup)})
        ConnectPart(root, name, [this] { OnBtnOpen(); })->setVisible(mode == m_iMode);
    ConnectCross(root, [this] {
        PlayClick();
        VK_LogicLayer::shareLogicLayer()->SendGuideEventReq(m_iMode, 0);
        Close();
    });
    return root;
}

void VK_LobbyFBDianZanLayer::OnBtnOpen() {
    constexpr int kOpened = 1;
    PlayClick();
    VK_LogicLayer::shareLogicLayer()->SendGuideEventReq(m_iMode, 1);
    VK_QvLobbyLayer::ShowFBByUrl(m_iMode);
    LogUse(m_iMode == kGroup ? kUseSocialGroupPrompt : kUseSocialPagePrompt, kOpened);
    Close();
}

Node* VK_LobbyFBLoginTipLayer::Build() {
    constexpr int kWhyLogInText = 24;
    AddPlist("VK_loading_ui.plist");
    Node* frame = AddLobbyFrame(this, "VK_ts_title.png", kSmallFrame, [this] {
        PlayWindowSound(false);
        Close(false);
    });
    AddLines(frame, VK_QvGameText::g_szGameText[kWhyLogInText], 28, {frame->getContentSize().width / 2, 105});
    const Handler logIn = WithClick([this] {
        const RefPtr<Node> keep = this;
        if (m_pLobby) m_pLobby->OnBtnLogin(nullptr);
        Close(false);
    });
    PutAt(frame, CreateButton("VK_Facebook.png", "pBtnSocialLogin", logIn), {0, -90});

    const int coins = VK_LogicLayer::m_LobbyInfo.iFBSwitch;
    if (coins <= 0) return frame;
    Sprite* bubble = PutAt(frame, CreatePicture("VK_fb_pop.png"), {222, -44});
    AddText(bubble, ComMethod::GetMonyString(coins, kShort, true), {28, {255, 237, 186}}, MiddleOf(*bubble));
    return frame;
}
