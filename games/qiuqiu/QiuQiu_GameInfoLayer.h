// The empty seats of the QiuQiu table, and the mark of its banker.
#pragma once

#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableInfoPanel.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

class QiuQiu_GameInfoLayer : public TableInfoPanel, Registered<QiuQiu_GameInfoLayer> {
public:
    QiuQiu_GameInfoLayer() : TableInfoPanel(kRing, "VZ_qiuqiu_tx_bg2.png"), Registered(this) {}
    static QiuQiu_GameInfoLayer* sharedGameInfoLayer() { return NewestOrNew(); }

    // The first time it's there at once.
    void ShowTableBank(int place, bool slides);
    void HideTableBank();

private:
    RefPtr<Sprite> m_pBankIcon;
};

}  // namespace ns_qiuqiu_qv_game
