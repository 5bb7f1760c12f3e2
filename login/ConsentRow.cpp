#include "login/ConsentRow.h"

#include <cmath>

#include "common/BaseText.h"
#include "common/PointingHand.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace {
constexpr int kTermsTitle = 122, kPrivacyTitle = 123;
constexpr size_t kShortestLink = 5;
const Vec2 kTipsAboveBox{0, 50};
}  // namespace

ConsentRow::ConsentRow(std::function<void()> onTap)
    : m_onTap(std::move(onTap)),
      m_pCheckIcon(CreateFrame("VK_loading_ok.png")),
      m_pCheckTips(CreateFrame("VK_loading_yszc_tips.png")) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    AddBox();
    AddToRow(CreateFrame("VK_loading_yszc_01.png"));
    AddLink("VK_loading_yszc_02.png", lobby.strPolicyPage1, kTermsTitle);
    AddToRow(CreateFrame("VK_loading_yszc_03.png"));
    AddLink("VK_loading_yszc_04.png", lobby.strPolicyPage2, kPrivacyTitle);
}

void ConsentRow::AddToRow(Node* part) {
    const float x = getContentSize().width, width = part->getContentSize().width;
    PutAt(this, part, {x + width / 2, 0});
    setContentSize({std::floor(x + width), 0});
}

void ConsentRow::AddBox() {
    const auto tick = [this] {
        m_onTap();
        GameSound::shareGameSound()->PlaySoundFile("button");
        m_pCheckIcon->setVisible(!m_pCheckIcon->isVisible());
    };
    ui::Button* box = CreateButton("VK_loading_ok_bg.png", "CheckBox", tick, {.zoom = 0.1f});
    AddToRow(box);
    PutAt(this, m_pCheckIcon, box->getPosition(), 0, "CheckIcon");
    PutAt(this, m_pCheckTips, {}, 0, "CheckTips")->setVisible(false);
}

void ConsentRow::AddLink(const char* picture, const std::string& page, int title) {
    const auto open = [this, &page, title] {
        m_onTap();
        if (page.size() < kShortestLink) return;
        OsApiBase::shareOsApi()->OpenWebView(page, kWebPage, g_szBaseText[title], "1");
    };
    AddToRow(CreateButton(picture, {}, open, {.zoom = -0.05f}));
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
