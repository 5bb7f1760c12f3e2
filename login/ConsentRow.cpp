#include "login/ConsentRow.h"

#include <cmath>

#include "common/BaseText.h"
#include "common/PointingHand.h"
#include "common/pieces/Buttons.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace {
constexpr int kTermsTitle = 122, kPrivacyTitle = 123;
constexpr size_t kShortestLink = 5;
const Vec2 kTipsAboveBox{0, 50};
}  // namespace

ConsentRow::ConsentRow(std::function<void()> onTap)
    : m_onTap(std::move(onTap)),
      m_pCheckIcon(Sprite::createWithSpriteFrameName("VK_loading_ok.png")),
      m_pCheckTips(Sprite::createWithSpriteFrameName("VK_loading_yszc_tips.png")) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    AddBox();
    AddToRow(Sprite::createWithSpriteFrameName("VK_loading_yszc_01.png"));
    AddLink("VK_loading_yszc_02.png", lobby.strPolicyPage1, kTermsTitle);
    AddToRow(Sprite::createWithSpriteFrameName("VK_loading_yszc_03.png"));
    AddLink("VK_loading_yszc_04.png", lobby.strPolicyPage2, kPrivacyTitle);
}

void ConsentRow::AddToRow(Node* part) {
    const float x = getContentSize().width, width = part->getContentSize().width;
    part->setPosition(x + width / 2, 0);
    addChild(part);
    setContentSize({std::floor(x + width), 0});
}

void ConsentRow::AddBox() {
    auto* box = ui::Button::create("VK_loading_ok_bg.png", "", "", ui::TextureResType::Plist);
    box->setName("CheckBox");
    box->addClickEventListener([this](Ref*) {
        m_onTap();
        PlayClick();
        m_pCheckIcon->setVisible(!m_pCheckIcon->isVisible());
    });
    AddToRow(box);
    m_pCheckIcon->setName("CheckIcon");
    m_pCheckIcon->setPosition(box->getPosition());
    addChild(m_pCheckIcon);
    m_pCheckTips->setName("CheckTips");
    m_pCheckTips->setVisible(false);
    addChild(m_pCheckTips);
}

void ConsentRow::AddLink(const char* picture, const std::string& page, int title) {
    auto* link = ui::Button::create(picture, "", "", ui::TextureResType::Plist);
    link->setZoomScale(-0.05f);
    link->addClickEventListener([this, &page, title](Ref*) {
        m_onTap();
        if (page.size() < kShortestLink) return;
        OsApiBase::shareOsApi()->OpenWebView(page, kWebPage, g_szBaseText[title], "1");
    });
    AddToRow(link);
}

bool ConsentRow::Ask() {
    if (m_pCheckIcon->isVisible()) return true;
    if (m_pCheckTips->isVisible()) {
        m_pCheckIcon->setVisible(true);
        return false;
    }
    constexpr float kSeconds = 5;
    m_pCheckTips->stopAllActions();
    m_pCheckTips->setPosition(m_pCheckIcon->getPosition() + kTipsAboveBox);
    Bob(m_pCheckTips, {0, 10});
    m_pCheckTips->runAction(Sequence::create(Show::create(), DelayTime::create(kSeconds), Hide::create()));
    return false;
}
