// The menu of a seated table: leave, change the table, stand up, and the rules.
#pragma once

#include <array>

#include "app/Callbacks.h"
#include "app/table/A_TableInfo.h"
#include "framework/PZGameLayer.h"

namespace ns_agame_qv_game {

// While a hand runs, the first three are choices for its end, and the one that is chosen is marked. Every
// button closes the menu.
class A_GameMenu : public PZGameLayer {
public:
    static A_GameMenu* create() { return make<A_GameMenu>(); }
    // The host must outlive the menu.
    void initAGameMenu(IGameCallBack* host) { m_pCallBack = host; }
    void onEnter() override;
    // Marks the choice for the end of the hand.
    void ShowBtn(int afterHand);

private:
    struct Row {
        WeakRef<ui::Button> button, marked;
    };
    ui::Button* AddButton(Node* frame, ui::Button* button, float y, float delay,
                          void (A_GameMenu::*onClick)());
    void OnBtnToLobby();
    void OnBtnChange();
    void OnBtnStandUp();
    void OnBtnRules() { m_pCallBack->CallBackShowRule(); }
    // True if a hand runs; then the choice has been made or taken back.
    bool ChooseForHandEnd(AfterHand choice);

    IGameCallBack* m_pCallBack = nullptr;
    std::array<Row, 3> m_rows;  // in the order of AfterHand
};

}  // namespace ns_agame_qv_game
