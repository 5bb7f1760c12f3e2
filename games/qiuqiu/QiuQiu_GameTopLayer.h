// The top bar of the QiuQiu table.
#pragma once

#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableParts.h"
#include "games/table/TableTopBar.h"

namespace ns_qiuqiu_qv_game {

// Adds the countdown for arranging the tiles, and the quick ways back to a seat.
class QiuQiu_GameTopLayer : public TableTopBar, Registered<QiuQiu_GameTopLayer> {
public:
    QiuQiu_GameTopLayer();
    static QiuQiu_GameTopLayer* sharedGameTopLayer() { return NewestOrNew(); }

    void OnTimer(int id) override;
    void OneGameReset() override;
    // Its button or its end tells the host, once, that the arrangement is final.
    void ShowConfirmCard(bool show, int seconds = 0);
    // 0 takes the buttons away.
    void ShowQuickGame(int64_t takeIn);

private:
    void AddAutoPlayVeil(Node* overlay) override;
    void OnBtnCancelTuoguan();
    void OnBtnConfirm();
    void OnBtnQuickGame(QuickGameKind kind);

    int m_iConfirmTime = 0;
};

}  // namespace ns_qiuqiu_qv_game
