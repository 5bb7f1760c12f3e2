#include "lobby/main/VK_QvLobbyLevelAwardLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"

void VK_QvLobbyLevelAwardLayer::initAnidAwardMoney(int kind, int amount, int level, IGameBaseCallBack* host) {
    m_iKind = kind;
    m_iAmount = amount;
    m_iLevel = level;
    m_pHost = host;
}

void VK_QvLobbyLevelAwardLayer::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : {"comm_msg_box_res.plist", "VK_lobby_award.plist"}) AddPlist(sheet);
    PlayWindowSound(true);
    AddModalMask(this);
    Node* content = PutAt(this, Node::create(), ScreenMiddle());
    PutAt(content, Scale9Sprite::createWithSpriteFrameName("XK_jjj_bg.png"))->setContentSize({680, 420});
    AddTitle(content);
    AddAward(content);
    AddWarning(content);
    AddButtons(content);
    ComMethod::DoPopAni(content, 0.75f, true);
}

void VK_QvLobbyLevelAwardLayer::AddTitle(Node* content) const {
    Sprite* title = PutAt(content, CreatePicture("XK_djlb_title.png"), {0, 190});
    Label* level = Label::createWithBMFont("XK_djlb_title_num.fnt", std::to_string(m_iLevel));
    level->setAdditionalKerning(-2);
    PutAt(title, level, MiddleOf(*title));
}

void VK_QvLobbyLevelAwardLayer::AddAward(Node* content) const {
    PutAt(content, CreatePicture("XK_djlb_icon.png"), {0, 60});
    AddDigits(content, "XK_djlb_icon_num.fnt", ComMethod::GetMonyString(m_iAmount), {0, -35});
}

// It's seen only when the player asks too early.
void VK_QvLobbyLevelAwardLayer::AddWarning(Node* content) {
    Label* warning =
        ComMethod::CreateThaiDefaultTTFLabel(FormatText(VK_QvGameText::g_szGameText[347], m_iLevel), 24);
    warning->setColor({121, 203, 255});
    warning->setOpacity(0);
    m_pWarning = PutAt(content, warning, {0, -85});
}

void VK_QvLobbyLevelAwardLayer::AddButtons(Node* content) {
    ui::Button* confirm = ui::Button::createWithExtraAbove("XK_btn_lv.png", {}, {}, "XK_btn_lv_lq.png",
                                                           ui::TextureResType::Plist);
    confirm->setName("pBtnConfirm");
    confirm->addClickEventListener([this](Ref* sender) { OnBtnConfirm(sender); });
    PutAt(content, confirm, {0, -150});
    PutAt(content,
          CreateButton("XK_djlb_btn_close.png", "pBtnClose", [this](Ref* sender) { OnBtnClose(sender); }),
          {310, 180});
}

void VK_QvLobbyLevelAwardLayer::OnBtnConfirm(Ref*) {
    if (static_cast<int>(VK_LogicLayer::m_UserInfo.fNowExp) >= m_iLevel) {
        const RefPtr<Node> keep = this;
        m_pHost.Call(&IGameBaseCallBack::CallBackLevelAward, m_iKind, m_iAmount);
        return removeFromParent();
    }
    if (!m_pWarning) return;
    m_pWarning->stopAllActions();
    m_pWarning->setOpacity(0);
    m_pWarning->runAction(
        Sequence::create(FadeIn::create(0.2f), DelayTime::create(1.6f), FadeOut::create(0.2f)));
}

void VK_QvLobbyLevelAwardLayer::OnBtnClose(Ref*) {
    PlayClick();
    removeFromParent();
}
