// The emotes of the betting games: those of the seated games, with other pictures and numbers.
#pragma once

#include "app/table/FaceAni.h"
#include "games/betting/BettingParts.h"

namespace ns_bgame_qv_game {

inline constexpr int kFirstVipEmote = 10, kHeartEmote = 20;

inline FacePictures BettingFacePictures() {
    return {.sheet = "VK_game_userinfo_res.plist",
            .prefix = "VZ_grxx_",
            .heartSpeed = 900,
            .heartOpacity = 150,
            .coinsLandTwice = false};
}

template <class Face>
class BettingFace : public Face {
public:
    BettingFace(const Vec2& start, const Vec2& end) : Face(start, end, nullptr, BettingFacePictures()) {}
};
using B_AniFaceSlipper = BettingFace<A_AniFaceSlipper>;
using B_AniFaceBeer = BettingFace<A_AniFaceBeer>;
using B_AniFaceDurian = BettingFace<A_AniFaceDurian>;
using B_AniFaceEgg = BettingFace<A_AniFaceEgg>;
using B_AniFaceRose = BettingFace<A_AniFaceRose>;
using B_AniFaceKiss = BettingFace<A_AniFaceKiss>;
using B_AniFaceMoney = BettingFace<A_AniFaceMoney>;
using B_AniFaceAiXin = BettingFace<A_AniFaceAiXin>;
using B_AniFaceVIP1 = BettingFace<A_AniFaceVIP1>;
using B_AniFaceVIP2 = BettingFace<A_AniFaceVIP2>;
using B_AniFaceVIP3 = BettingFace<A_AniFaceVIP3>;
using B_AniFaceVIP4 = BettingFace<A_AniFaceVIP4>;
using B_AniFaceVIP5 = BettingFace<A_AniFaceVIP5>;
using B_AniFaceVIP6 = BettingFace<A_AniFaceVIP6>;
using B_AniSendRose2 = BettingFace<A_AniSendRose2>;

// Null for a number that no emote has.
inline Node* CreateBettingFace(int face, const Vec2& start, const Vec2& end) {
    if (face == kHeartEmote) return make<B_AniFaceAiXin>(start, end);
    if (face > kHeartEmote) return nullptr;
    const int kind = face >= kFirstVipEmote ? face - kFirstVipEmote + kFaceVIP1 : face;
    return AniFace::Create(kind, start, end, nullptr, BettingFacePictures());
}

}  // namespace ns_bgame_qv_game
