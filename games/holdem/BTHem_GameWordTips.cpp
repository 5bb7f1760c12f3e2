#include "games/holdem/BTHem_GameWordTips.h"

#include "games/holdem/BTHem_GameView.h"

namespace ns_bouns_them_qv_game {

BTHem_GameWordTips::BTHem_GameWordTips()
    : WordTip({.backgrounds = {"VK_jjdz_game_tips_bg.png", "VK_jjdz_game_tips_bg.png"},
               .fontSize = 30,
               .color = kTextRed,
               .opacity = 255,
               .width = 700}) {}

void BTHem_GameWordTips::ShowGameWordTips(const std::string& text, float seconds, const Vec2& offset,
                                          GameWordTipsType kind) {
    constexpr int kBelowPages = 99;
    if (State().m_bGuide) return;
    WordTip::ShowGameWordTips(text, kind, &View(), seconds, AtMiddle(offset + Vec2{0, 70}), kBelowPages);
}

}  // namespace ns_bouns_them_qv_game
