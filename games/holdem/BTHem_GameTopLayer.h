// The top bar of the bonus hold'em table.
#pragma once

#include "games/holdem/BTHem_Tool.h"
#include "games/table/TableTopBar.h"

namespace ns_bouns_them_qv_game {

// The view uses its clock, its connection icon and its chat bubbles; the rest stands ready.
class BTHem_GameTopLayer : public TableTopBar, Registered<BTHem_GameTopLayer> {
public:
    BTHem_GameTopLayer();
    static BTHem_GameTopLayer* sharedGameTopLayer() { return NewestOrNew(); }
    void ShowPass(int place, bool isSelf);

private:
    DelayIconLook GetDelayLook() const override;
    Node* CreateChatBubble(const std::string& text, bool growsLeft) const override {
        return CreateTableBubble(text, growsLeft);
    }
};

}  // namespace ns_bouns_them_qv_game
