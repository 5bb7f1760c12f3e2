// The table on the screen of the 777 room: who comes and goes, emotes, and big wins in turn.
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "slots/online/vu777/seats/VU777Zavoda_AniFaceLiWu.h"
#include "slots/online/vu777/seats/VU777Zavoda_GameUILayer.h"

namespace SLOTONLINE_NS {

VU777Zavoda_GameUILayer* VU777Zavoda_MainUILayer::Seat(int seat) const {
    return static_cast<VU777Zavoda_GameUILayer*>(GetSeat(seat));
}

void VU777Zavoda_MainUILayer::CallBackAddPlayerToTable(int seat) {
    const SlotOnline_PlayerNode* player = Table().GetPlayer(seat);
    if (Seat(seat) && player) Seat(seat)->AddPlayerToTable(player);
    if (seat == kOwnSeat && m_iMainUiType == kSpinIdle) ShowBalance();
}

void VU777Zavoda_MainUILayer::CallBackSubPlayerToTable(int seat) {
    if (Seat(seat)) Seat(seat)->SubPlayerToTable();
}

void VU777Zavoda_MainUILayer::CallBackMoneyChangeNotice(int seat, int64_t coins) {
    if (Seat(seat) && seat != kOwnSeat) Seat(seat)->ChangePlayerMoney(coins);
}

void VU777Zavoda_MainUILayer::CallBackCloseUserDetails(bool headsAreClickable) {
    for (int seat = 0; seat < kSeats; ++seat) {
        Seat(seat)->CallBackCloseUserDetails();
        Seat(seat)->SetPlayHeadClick(headsAreClickable);
    }
}

void VU777Zavoda_MainUILayer::CallBackFaceChat(int face, int fromSeat, int toSeat) {
    if (!Seat(fromSeat) || !Seat(toSeat)) return;
    const Vec2 from = Seat(fromSeat)->getPosition(), to = Seat(toSeat)->getPosition();
    const bool isGift = face == kGiftLightSticks || face == kGiftLucky;
    Node* flight = isGift ? make<VU777Zavoda_AniFaceLiWu>(from, to, static_cast<Gift>(face))
                          : ns_agame_qv_game::AniFace::Create(face, from, to, nullptr);
    if (flight) m_pFaceLayer->addChild(flight);
}

// --- big wins

void VU777Zavoda_MainUILayer::CallBackBigWinNotice(int level, int gift, int seat) {
    if (!Seat(seat)) return;
    if (seat != kOwnSeat) m_iBigWinSeat = seat;
    Seat(seat)->ShowPlayerBigWinAni(level, gift, seat == kOwnSeat);
}

void VU777Zavoda_MainUILayer::SendNextFaceUIBigWin(int seat, std::optional<int> flyingGift) {
    if (seat != m_iBigWinSeat) return;
    const float seconds = flyingGift == kGiftLightSticks ? 2.75f : flyingGift == kGiftLucky ? 4 : 0;
    scheduleOnce(&VU777Zavoda_MainUILayer::CallBackFaceUIBigWinEnd, seconds);
}

void VU777Zavoda_MainUILayer::CallBackFaceUIBigWinEnd(float) {
    m_iBigWinSeat = kNoSeat;
    Logic777().m_bFaceBusy = false;
    Logic777().SendQueFaceUI();
}

// His own has waited for the machine's pop-up.
void VU777Zavoda_MainUILayer::ShowOwnBigWinFace() { Seat(kOwnSeat)->ShowUserBigWinFace(); }

}  // namespace SLOTONLINE_NS
