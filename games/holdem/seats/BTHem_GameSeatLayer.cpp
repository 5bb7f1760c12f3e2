#include "games/holdem/seats/BTHem_GameSeatLayer.h"

#include "games/holdem/BTHem_GameView.h"

namespace ns_bouns_them_qv_game {

void BTHem_GameSeatLayer::ShowSetState() {
    const bool isSeated = View().GetSelfPlayerInfo() != nullptr;
    for (int place = 0; place < kSeats; ++place) {
        const std::string button = FormatText("sitDown%d", place), marker = FormatText("emptySeat%d", place);
        const bool isEmpty = !View().SeatAt(place);
        const Vec2 point = BTHem_Tool::GetPosByLocalTablePos(place);
        removeChildByName(marker);
        if (isEmpty && isSeated) AddFrame(this, "VK_jjdz_game_head_bg1.png", point, {.name = marker});
        if (!isEmpty || isSeated) {
            removeChildByName(button);
        } else if (!getChildByName(button)) {
            PutButton(this, button, "VK_jjdz_game_head_bg2.png", "", point, [place] { ClickBtn(place); });
        }
    }
}

void BTHem_GameSeatLayer::ClickBtn(int place) { View().SendSitReq(0, State().GetServerTablePos(place)); }

}  // namespace ns_bouns_them_qv_game
