// The top bar of the zuzadu table.
#pragma once

#include "games/table/TableParts.h"
#include "games/table/TableTopBar.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// Adds the bubble of a pass. Any touch ends automatic play.
class ZuZaduJL_GameTopLayer : public TableTopBar, Registered<ZuZaduJL_GameTopLayer> {
public:
    ZuZaduJL_GameTopLayer();
    static ZuZaduJL_GameTopLayer* sharedGameTopLayer() { return NewestOrNew(); }

    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;
    // It replaces the last one.
    void ShowPass(int place, bool isOwn);

protected:
    void AddAutoPlayVeil(Node* overlay) override;
};

}  // namespace ns_zuzadujl_qv_game
