#include "games/holdem/BTHem_TipsAni.h"

#include "framework/RunLater.h"

namespace ns_bouns_them_qv_game {

void BTHem_TipsAni::PlayBetTipAniByType(Type type, int sex) {
    const bool opens = type == kBetsOpen;
    BTHem_Tool::PlaySoundBet(sex, opens ? kVoiceBetsOpen : kVoiceBetsClosed);
    ExSkeletonAnimation* banner = PutExSkeleton(this, "vorn_tips1_EFF_jjdz", ScreenMiddle());
    Sprite* text = Sprite::createWithSpriteFrameName(opens ? "VK_jjdz_game_bet_text_ks.png"
                                                           : "VK_jjdz_game_bet_text_tz.png");
    banner->addSlotExAttachment("xk_boxing_tips1_txet", text, false, true, true, true, true, true);
    PlayOnce(banner, "eff_spine_xk_boxing_tips1",
             [banner] { RunLater(banner, 0.02f, [banner] { banner->removeFromParent(); }); });
}

}  // namespace ns_bouns_them_qv_game
