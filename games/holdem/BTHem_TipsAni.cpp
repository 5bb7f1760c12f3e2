#include "games/holdem/BTHem_TipsAni.h"

namespace ns_bouns_them_qv_game {

void BTHem_TipsAni::PlayBetTipAniByType(Type type, int sex) {
    const bool opens = type == kBetsOpen;
    BTHem_Tool::PlaySoundBet(sex, opens ? kVoiceBetsOpen : kVoiceBetsClosed);
    ExSkeletonAnimation* banner = AddSkeleton(this, "vorn_tips1_EFF_jjdz", {}, ScreenMiddle());
    AttachToSlot(banner, "xk_boxing_tips1_txet",
                 CreateFrame(opens ? "VK_jjdz_game_bet_text_ks.png" : "VK_jjdz_game_bet_text_tz.png"));
    PlayOnce(banner, "eff_spine_xk_boxing_tips1", [banner] { RemoveAfter(banner, 0.02f); });
}

}  // namespace ns_bouns_them_qv_game
