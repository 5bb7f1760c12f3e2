#include "games/holdem/seats/BTHem_PlayerDetailsInfo.h"

#include "games/holdem/BTHem_Tool.h"
#include "lobby/logic/Shorthands.h"

namespace ns_bouns_them_qv_game {

void BTHem_PlayerDetailsInfo::ShowPlayerDetailsInfo(const A_PlayerNode* player, Node* view,
                                                    IGameCallBack* host, int place, bool isPlain,
                                                    int zOrder) {
    constexpr Vec2 kBesideSeat[kSeats] = {{290, 50}, {290, 100}, {-290, 0}, {-290, 100}, {290, 60}};
    if (player && kRing.Has(place)) {
        m_iUserID = player->iUserID;
        const Vec2 shift = m_iUserID == User().iUserID ? Vec2{-140, 0} : Vec2{};
        Show(*player, view, host, place,
             BTHem_Tool::GetPosByLocalTablePos(place) + kBesideSeat[place] + shift, isPlain, zOrder);
    } else if (Open(view, kDealerPlace, AtMiddle({0, 100}), zOrder)) {
        Sprite* card = AddFrame(this, "bonusdz_selfinfo_bg_croupier.png");
        AddEmotes(card, host, kDealerPlace, MiddleOf(*card));
    }
}

void BTHem_PlayerDetailsInfo::OnBtnAddFriend() {
    Node* card = getChildByName(kCard);
    if (!card) return;
    Logic().AddSendGameFriendUserID(m_iUserID, true);
    if (Node* button = card->getChildByName("BtnAddFriend")) button->setVisible(false);
    AddFrame(card, "com_selfinfo_btn_ddhf.png", {409, 287});
}

}  // namespace ns_bouns_them_qv_game
