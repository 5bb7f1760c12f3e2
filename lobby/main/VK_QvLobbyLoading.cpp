#include "lobby/main/VK_QvLobbyLoading.h"

#include "app/Dialogs.h"
#include "framework/FormatText.h"

namespace {

VK_QvLobbyLoading* g_pLobbyLoading = nullptr;

constexpr float kLoadingWidth = 1280;

}  // namespace

VK_QvLobbyLoading::VK_QvLobbyLoading() { g_pLobbyLoading = this; }

VK_QvLobbyLoading::~VK_QvLobbyLoading() {
    if (g_pLobbyLoading == this) g_pLobbyLoading = nullptr;
}

VK_QvLobbyLoading* VK_QvLobbyLoading::sharedLobbyLoading() { return g_pLobbyLoading; }

void VK_QvLobbyLoading::onEnter() {
    PZLoadingBase::onEnter();
    AddPlist("VK_loading_ui.plist");
    if (m_pBar) return;

    Scale9Sprite* track = Scale9Sprite::createWithSpriteFrameName("XK_loading_vz3.png");
    const float screenWidth = 2 * ScreenMiddle().x;
    track->setContentSize({screenWidth, track->getContentSize().height});
    track->setAnchorPoint({0.5f, 0});
    track->setPosition(ScreenMiddle().x, 0);
    addChild(track);

    Sprite* bar = Sprite::create("vorn_loading_vz2.jpg");
    bar->setAnchorPoint({1, 0.5f});
    bar->setPosition(0, 6);
    addChild(bar);
    m_pBar = bar;

    Label* percent = Label::createWithBMFont("vorn_loading_num1.fnt", "0%");
    percent->setPosition(screenWidth / 2, track->getContentSize().height + 20);
    track->addChild(percent);
    m_pPercent = percent;
    SetProNum(0);
}

// The bar slides in from the left.
void VK_QvLobbyLoading::SetProNum(int percent) {
    PZLoadingBase::SetProNum(percent);
    m_iHighest = std::max(m_iHighest, percent);
    if (m_pPercent) m_pPercent->setString(FormatText("%d%%", m_iHighest));
    if (m_pBar)
        m_pBar->setPositionX(ScreenMiddle().x +
                             (static_cast<float>(m_iHighest) / 100 - 0.5f) * kLoadingWidth);
}
