/*
 * Lays out the window and fills a holder per place with a card. Cards are not updated from
 * outside: when a place changes, its holder is emptied and gets a new card, which reads the box
 * from the layer. Claims and closing go back to the layer, which owns the boxes and removes this
 * window.
 */
#include "lobby/events/box/VK_SkyFallBoxUI.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/box/VK_QvSkyFallBoxLayer.h"
#include "lobby/events/box/VK_SkyFallBoxIconUI.h"
#include "lobby/events/box/VK_SkyFallBoxIntrduce.h"
#include "lobby/events/box/VK_SkyFallBoxRule.h"
#include "lobby/logic/Shorthands.h"

using namespace events;
using namespace sky_fall;

void VK_SkyFallBoxUI::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 180);
    Node* root = AddScene(this, "csd/GameSkyFallGiftUINode.csb");
    OnClick(root, "Button_rule", [this] { addChild(make<VK_SkyFallBoxRule>(), 10, "VK_SkyFallBoxRule"); });
    OnClick(root, "Button_close", WithClick([this] { m_pBoxes->ShowBoxUI(false); }));
    // The scene's marks count from 1. A place whose mark is missing keeps a null holder, which
    // OnRefreshOneBox and the tip skip. The holders must be there before RefreshBoxUI runs.
    for (int place = 0; place < kPlaces; ++place)
        if (const Node* mark = FindPart(root, FormatText("Icon_Di_%d", place + 1)))
            m_pHolder[place] = AddGroup(root, PlaceIn(root, mark));
    RefreshBoxUI();
    GrowFrom(root, 0.35f, {{0.25f, 1.1f}, {0.1f, 1}});
    // Growing takes 0.25 + 0.1 seconds, so the tip comes once the window has its final size.
    RunLater(this, 0.35f, [this] { ShowNewPlaeyrTips(); });
}

void VK_SkyFallBoxUI::RefreshBoxUI() {
    for (int place = 0; place < kPlaces; ++place) OnRefreshOneBox(place);
}

void VK_SkyFallBoxUI::OnRefreshOneBox(int place) {
    Node* holder = m_pHolder[place].get();
    if (!holder) return;
    holder->removeAllChildren();
    holder->addChild(make<VK_SkyFallBoxIconUI>(this, place), 0, FormatText("BoxCard%d", place));
}

void VK_SkyFallBoxUI::CallBackBtnGetReward(int place) { m_pBoxes->GetBoxReward(place); }

void VK_SkyFallBoxUI::CallBackClickBox(int place) {
    addChild(make<VK_SkyFallBoxIntrduce>(m_pBoxes->Box(place).iType, place), 10, "VK_SkyFallBoxIntrduce");
}

// Below the first box that isn't open yet.
void VK_SkyFallBoxUI::ShowNewPlaeyrTips() {
    constexpr int kOpensLaterText = 468;
    int place = 0;
    while (place < kPlaces && StateOf(m_pBoxes->Box(place)) != BoxState::Counting) ++place;
    // With no box counting there is nothing to explain, and the tip isn't used up.
    if (place == kPlaces || !m_pHolder[place]) return;
    TipOnce(ForUser("TJBX_Wait_Time_Tips_%d"), this,
            {.name = "WaitTimeTips",
             .text = LobbyText(kOpensLaterText),
             .look = {.color = kTipBlue, .arrow = 50},
             .place = ScreenMiddle() + m_pHolder[place]->getPosition() + Vec2(0, -110)});
}
