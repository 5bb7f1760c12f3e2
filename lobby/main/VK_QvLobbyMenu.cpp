/*
 * Drops down a panel of entries over the lobby and passes the chosen one on as a number. onEnter
 * builds everything afresh, with a window-wide button beneath the panel to catch touches beside
 * it. Each tap ends in Choose, which hands the entry's number to the lobby; the menu doesn't act
 * on it or remove itself here.
 */
#include "lobby/main/VK_QvLobbyMenu.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/SettingsHooks.h"

namespace {

constexpr float kEntryHeight = 55;

// Pops up after the entries above it.
Action* PopUp(int index) {
    // The wait grows by 0.04 s for each entry: index 0 starts after 0.03 s, index 2 after 0.11 s.
    return Sequence::create(DelayTime::create(0.04f * static_cast<float>(index) + 0.03f),
                            FadeIn::create(0.02f), ScaleTo::create(0.05f, 1.08f),
                            ScaleTo::create(0.05f, 0.93f), ScaleTo::create(0.05f, 1));
}

}  // namespace

void VK_QvLobbyMenu::onEnter() {
    PZGameLayer::onEnter();
    removeAllChildren();
    const Size window = Director::getInstance()->getWinSize();
    // It's added before the panel, so the entries lie above it and get their touches first.
    PutAt(this, CreateEmptyButton(window, "pBtnClose", [this](Ref* sender) { OnBtnClose(sender); }),
          {window.width / 2, window.height / 2});

    const bool redeemsCodes = IsOn(GameSwitch::kRedeemCodes);
    // The extra 55 is one kEntryHeight, the room for the code entry that AddEntries shows only
    // with the same flag.
    Sprite* panel = AddStretched(this, "VK_lb_icon3_more_bg.png", {60, redeemsCodes ? 325.0f : 270.0f},
                                 ScreenMiddle() + Vec2(588, 319) + SideShift(), {.anchor = {0.5f, 1}});
    panel->setCascadeOpacityEnabled(false);  // the entries come in by themselves
    panel->setOpacity(0);
    panel->runAction(FadeIn::create(0.25f));
    AddEntries(panel, redeemsCodes);
}

void VK_QvLobbyMenu::AddEntries(Node* panel, bool redeemsCodes) {
    struct Button {
        const char* picture;
        const char* name;
        void (VK_QvLobbyMenu::*click)(Ref*);
        bool hasDot = false, shown = true;
    };
    const Button entries[] = {
        {"VK_lb_icon3_kf.png", "pBtnKefu", &VK_QvLobbyMenu::OnBtnKefu},
        {"VK_lb_icon3_set.png", "pBtnSettings", &VK_QvLobbyMenu::OnBtnSet, SettingsHooks::needsDot()},
        {"VK_lb_icon3_help.png", "pBtnHelp", &VK_QvLobbyMenu::OnBtnHelp},
        {"VK_lb_icon3_dhm.png", "pBtnChangKey", &VK_QvLobbyMenu::OnBtnChangKey, false, redeemsCodes},
        {"VK_lb_icon3_gonggao.png", "pBtnBulletin", &VK_QvLobbyMenu::OnBtnBulletin,
         NewsHooks::hasNewBulletin()},
    };
    Vec2 place(MiddleOf(*panel).x, CornerOf(*panel).y - 73);
    int index = 0;
    for (const Button& entry : entries) {
        // A hidden entry moves neither place nor index, so it leaves no gap in the column or in
        // the timing.
        if (!entry.shown) continue;
        // The method pointer is copied into the handler because the entries array is gone once
        // this function returns.
        ui::Button* button = CreateButton(
            entry.picture, entry.name, [this, click = entry.click](Ref* sender) { (this->*click)(sender); });
        PutAt(panel, button, place);
        SetRedDot(button, entry.hasDot, {33, 35});
        button->setOpacity(0);
        button->setScale(0.9f);
        button->runAction(PopUp(index++));
        place.y -= kEntryHeight;
    }
}

void VK_QvLobbyMenu::OnBtnBulletin(Ref* sender) {
    if (auto* button = dynamic_cast<ui::Button*>(sender)) button->RemoveExtraImgAboveBtn();
    Choose(kBulletins);
}

// The lobby is held weakly: if it's gone, the choice is dropped.
void VK_QvLobbyMenu::Choose(int action) {
    if (m_pLobby) m_pLobby->CallBackMeunEvent(action);
}
