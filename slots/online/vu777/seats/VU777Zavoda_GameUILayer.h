// One seat of the 777 room.
#pragma once

#include "slots/online/room/SlotOnline_GameUILayer.h"
#include "slots/online/vu777/machine/Markers.h"

namespace SLOTONLINE_NS {

class VU777Zavoda_MainUILayer;
class VU777Zavoda_PlayerInfo;

// It never spins. It shows its player, and plays his big wins over his head, from where gifts may fly to all
// the others. However such a show ends, the room hears of it.
class VU777Zavoda_GameUILayer : public SlotOnline_GameUILayer {
public:
    explicit VU777Zavoda_GameUILayer(VU777Zavoda_MainUILayer* room);
    void onEnter() override;

    void AddPlayerToTable(const SlotOnline_PlayerNode* player) override;
    void SubPlayerToTable() override;
    void CallBackUserDetails(const SlotOnline_PlayerNode* player) override;
    void ChangePlayerMoney(int64_t coins);
    void SetPlayHeadClick(bool enabled);

    // The local player's waits for ShowUserBigWinFace.
    void ShowPlayerBigWinAni(int level, int gift, bool isOwn);
    // Plays the big win that waits, if there is one.
    void ShowUserBigWinFace();

private:
    // One after the other; the last one sends the gifts.
    void PlayFaces(std::span<const int> animations, int gift);
    void CallBackSendBigWinFaceUI(int gift);

    VU777Zavoda_MainUILayer& Room() const;
    VU777Zavoda_PlayerInfo& Info() const;

    WeakRef<Node> m_pEmptySeat;
    WeakRef<VU777Zavoda_AniTouXiangBigWin> m_pFace;
    int m_iBigWinLevel = 0, m_iGiftID = 0;  // of the one that waits
};

}  // namespace SLOTONLINE_NS
