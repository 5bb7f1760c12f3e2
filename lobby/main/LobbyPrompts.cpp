#include "lobby/main/LobbyPrompts.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"

namespace {

const Color3B kTextColor{248, 119, 117};

ui::Button* AddButton(Node* parent, const Vec2& position, const char* face, const char* caption,
                      std::function<void()> click) {
    const auto run = [click = std::move(click)](Ref*) {
        PlayClick();
        click();
    };
    ui::Button* button = ui::Button::createWithExtraAbove(face, {}, {}, caption, ui::TextureResType::Plist);
    button->setZoomScale(0.02f);
    button->setName(caption);
    button->setPosition(position);
    button->addClickEventListener(run);
    parent->addChild(button);
    return button;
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
        Label* label = ComMethod::CreateThaiDefaultTTFLabel(line, fontSize, TextHAlignment::Center);
        label->setColor(kTextColor);
        label->setPosition(place);
        parent->addChild(label);
        place.y -= kLineHeight;
    }
}

void LobbyPrompt::Close(bool resumesPopups) {
    const RefPtr<Node> keep = this;
    if (resumesPopups && m_pLobby && m_pLobby->isRunning()) m_pLobby->CallBackLobbyEvent(kActionNext);
    removeFromParent();
}

Node* VK_LobbyHaoPingLayer::Build() {
    for (const char* sheet : {"comm_msg_box_res.plist", "comm_msg_box_word.plist"}) AddPlist(sheet);
    Node* frame = AddLobbyFrame(this, "VK_hp_title.png", kSmallFrame, [this] {
        PlayClick();
        LogUse(18);
        Close();
    });
    Scale9Sprite* back = Scale9Sprite::createWithSpriteFrameName("VK_tc_bg.png");
    back->setContentSize({620, 212});
    back->setPosition(0, 31);
    frame->addChild(back);
    Label* text = ComMethod::CreateLocalDefaultTTFLabel(VK_QvGameText::g_szGameText[346], 30, 1);
    text->setColor(kTextColor);
    text->setWidth(550);
    text->setPosition(0, 50);
    frame->addChild(text);

    AddButton(frame, {-133, -133}, "VK_btn_g.png", "VK_hp_btn_2.png", [this] {
        LogUse(18, 2);
        if (m_pLobby) m_pLobby->OnBtnServer(nullptr);
        Close();
    });
    AddButton(frame, {133, -133}, "VK_btn_y.png", "VK_hp_btn_1.png", [this] {
        LogUse(18, 1);
        if (m_pLobby) m_pLobby->SendHaoPingAwardTime(nullptr);
        Close();
    });
    return frame;
}

Node* VK_LobbyFBDianZanLayer::Build() {
    for (const char* sheet :
         {"comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist", "VK_lobby_fb_zan.plist"})
        AddPlist(sheet);
    const bool isGroup = m_iMode == kGroup;
    Node* root = ComMethod::CreateMyCSNode("csd/VornHallFBDianZanNode.csb");
    root->setPosition(ScreenMiddle());
    addChild(root);
    if (Node* title = root->find("Node_Tittle"))
        title->addChild(CreatePicture(isGroup ? "VK_hpyd_title_group.png" : "VK_hpyd_title_zan.png"));
    const PictureSource icon = FindPicture(isGroup ? "VK_hpyd_icon_gp.png" : "VK_hpyd_icon_fb.png");
    auto* shown = root->find<ui::ImageView>("Icon");
    if (shown && icon.type == ui::TextureResType::Local) shown->loadTexture(icon.name);
    if (Node* text = root->find("Node_Text"))
        AddLines(text, VK_QvGameText::g_szGameText[isGroup ? 295 : 294], 26, {});
    SetText(root->find("Btn_Zan_G"), "Text_5", VK_QvGameText::g_szGameText[778]);

    for (const auto& [name, mode] : {std::pair("Btn_Zan", kPage), std::pair("Btn_Zan_G", kGroup)}) {
        auto* button = root->find<ui::Widget>(name);
        if (!button) continue;
        button->setVisible(mode == m_iMode);
        button->setTouchEnabled(true);
        button->addClickEventListener([this](Ref*) { OnBtnOpen(); });
    }
    ConnectCross(root, [this] {
        PlayClick();
        VK_LogicLayer::shareLogicLayer()->SendGuideEventReq(m_iMode, 0);
        Close();
    });
    return root;
}

void VK_LobbyFBDianZanLayer::OnBtnOpen() {
    PlayClick();
    VK_LogicLayer::shareLogicLayer()->SendGuideEventReq(m_iMode, 1);
    VK_QvLobbyLayer::ShowFBByUrl(m_iMode);
    LogUse(m_iMode == kGroup ? 62 : 61, 1);
    Close();
}

Node* VK_LobbyFBLoginTipLayer::Build() {
    AddPlist("VK_loading_ui.plist");
    Node* frame = AddLobbyFrame(this, "VK_ts_title.png", kSmallFrame, [this] {
        PlayWindowSound(false);
        Close(false);
    });
    AddLines(frame, VK_QvGameText::g_szGameText[24], 28, {frame->getContentSize().width / 2, 105});
    ui::Button* login = CreateButton("VK_Facebook.png", "pBtnSocialLogin", [this] {
        PlayClick();
        const RefPtr<Node> keep = this;
        if (m_pLobby) m_pLobby->OnBtnLogin(nullptr);
        Close(false);
    });
    login->setPosition({0, -90});
    frame->addChild(login);

    const int coins = VK_LogicLayer::m_LobbyInfo.iFBSwitch;
    if (coins <= 0) return frame;
    Sprite* bubble = CreatePicture("VK_fb_pop.png");
    bubble->setPosition(222, -44);
    Label* bonus = ComMethod::CreateThaiDefaultTTFLabel(ComMethod::GetMonyString(coins, 0, true), 28);
    bonus->setColor({255, 237, 186});
    bonus->setPosition(MiddleOf(*bubble));
    bubble->addChild(bonus);
    frame->addChild(bubble);
    return frame;
}
