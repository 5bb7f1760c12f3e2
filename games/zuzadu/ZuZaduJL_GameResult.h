// The result of a hand, for who has played it.
#pragma once

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "games/table/TableParts.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// A modal panel with a row for each player, from the table's copy of the result. The player goes on, changes
// the table or leaves; it goes on by itself after a countdown.
class ZuZaduJL_GameResult : public PZGameLayer, Registered<ZuZaduJL_GameResult> {
public:
    ZuZaduJL_GameResult() : Registered(this) {}
    // Null while there is none.
    static ZuZaduJL_GameResult* shareGameResult() { return Newest(); }
    // The host must outlive it.
    void initGameResult(IGameCallBack* host) { m_pGameCallBack = host; }
    void onEnter() override;
    void CloseGameResult() { removeFromParent(); }

private:
    struct Look;

    void AddRows(Node* panel, const Look& look);
    void AddRow(Node* row, int place, const Look& look);
    void AddButtons();
    void OnBtnChange();
    void OnBtnNext();
    void OnBtnQuitGame();
    void Continue();

    IGameCallBack* m_pGameCallBack = nullptr;
};

}  // namespace ns_zuzadujl_qv_game
