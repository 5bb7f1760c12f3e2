/*
 * Shows loading progress as a sliding bar and a percentage, and makes the newest loading screen
 * reachable through a shared pointer.
 */
#include "lobby/main/VK_QvLobbyLoading.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"

namespace {

VK_QvLobbyLoading* g_pLobbyLoading = nullptr;

constexpr float kLoadingWidth = 1280;

}  // namespace

VK_QvLobbyLoading::VK_QvLobbyLoading() { g_pLobbyLoading = this; }

// A newer screen may have registered before this one dies, so only the screen still registered
// clears the pointer.
VK_QvLobbyLoading::~VK_QvLobbyLoading() {
    if (g_pLobbyLoading == this) g_pLobbyLoading = nullptr;
}

VK_QvLobbyLoading* VK_QvLobbyLoading::sharedLobbyLoading() { return g_pLobbyLoading; }

void VK_QvLobbyLoading::onEnter() {
    PZLoadingBase::onEnter();
    AddPlist("VK_loading_ui.plist");
    // Entering the stage again keeps the bar and label that exist.
    if (m_pBar) return;

    const float middle = ScreenMiddle().x;
    Sprite* track =
        AddStretched(this, "XK_loading_vz3.png", {2 * middle, 0}, {middle, 0}, {.anchor = {0.5f, 0}});
    m_pBar = PutAt(this, Sprite::create("vorn_loading_vz2.jpg"), {0, 6});
    m_pBar->setAnchorPoint(kRight);
    m_pPercent =
        AddDigits(track, "vorn_loading_num1.fnt", "0%", {middle, track->getContentSize().height + 20});
    // Zero can't lower m_iHighest, so progress reported before the parts existed appears now.
    SetProNum(0);
}

// The bar slides in from the left.
void VK_QvLobbyLoading::SetProNum(int percent) {
    PZLoadingBase::SetProNum(percent);
    m_iHighest = std::max(m_iHighest, percent);
    if (m_pPercent) m_pPercent->setString(FormatText("%d%%", m_iHighest));
    // The anchor is the bar's right edge: at 0 it lies 640 left of the middle, at 50 on the
    // middle, at 100 it lies 640 right.
    if (m_pBar)
        m_pBar->setPositionX(ScreenMiddle().x +
                             (static_cast<float>(m_iHighest) / 100 - 0.5f) * kLoadingWidth);
}
