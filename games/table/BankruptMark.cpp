#include "games/table/BankruptMark.h"

#include "games/table/TableParts.h"

namespace ns_agame_qv_game {

void ShowBankruptMark(Node* seat, bool show) {
    constexpr const char* kName = "bankrupt";
    if (!show) return seat->removeChildByName(kName);
    if (seat->getChildByName(kName)) return;
    Sprite* mark = AddFrame(seat, "VZ_result_icon_pc.png", {}, {.name = kName});
    mark->setOpacity(0);
    mark->setScale(3);
    mark->runAction(Sequence::create(DelayTime::create(0.1f),
                                     Spawn::create(FadeIn::create(0.1f), ScaleTo::create(0.15f, 1.2f))));
}

}  // namespace ns_agame_qv_game
