// Emotes that players throw at each other.
#pragma once

#include <array>
#include <string>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"

namespace ns_agame_qv_game {

// The numbers by which messages name them. Those from 100 on aren't thrown by a message of their own.
enum FaceKind {
    kFaceSlipper,
    kFaceBeer,
    kFaceDurian,
    kFaceEgg,
    kFaceKiss,
    kFaceMoney,
    kFaceVIP1 = 20,
    kFaceVIP2,
    kFaceVIP3,
    kFaceVIP4,
    kFaceVIP5,
    kFaceVIP6,
    kFaceRose = 100,
    kFaceAiXin,
    kFaceSendRose2,
    kFaceLightSticks,
    kFaceLucky,
};

// The games' own pictures of the emotes, and where their flights differ.
struct FacePictures {
    const char* sheet = "com_vorn_game_userinfo_res.plist";
    std::string prefix = "Com_grxx_";
    float heartSpeed = 0;        // points a second; without it any way takes as long
    uint8_t heartOpacity = 50;   // as it starts
    bool coinsLandTwice = true;  // as they touch the heap, and when they have come to rest
};

// An emote that flies from one point of its parent to another, bursts there and removes itself.
class AniFace : public PZGameLayer {
public:
    // Null for a number that messages don't name. The host must outlive the layer.
    static PZGameLayer* Create(int face, const Vec2& start, const Vec2& end, IGameBaseCallBack* host,
                               const FacePictures& pictures = {});

    AniFace(FaceKind kind, const Vec2& start, const Vec2& end, IGameBaseCallBack* host,
            const FacePictures& pictures = {});
    void onEnter() override;

private:
    struct Look;
    static const Look& LookOf(FaceKind kind);
    Node* CreateFlyer();
    // Plays that animation of the look's skeleton once; null if there is none.
    SkeletonAnimation* CreateAnimation(int index) const;
    FiniteTimeAction* Flight() const;
    // It grows and appears as it flies.
    FiniteTimeAction* HeartFlight() const;
    void CallBackMoveEnd();
    void CallBackAniEnd(float);
    // A picture that swells up and fades within the burst.
    void ShowRoseGlow(float burstSeconds);

    const FaceKind m_kind;
    const Look& m_look;
    const Vec2 m_ptStart, m_ptEnd;
    IGameBaseCallBack* const m_pCallBack;
    const FacePictures m_pictures;
    WeakRef<Node> m_pPicture;
};

template <FaceKind kind>
class ThrownFace : public AniFace {
public:
    ThrownFace(const Vec2& start, const Vec2& end, IGameBaseCallBack* host, const FacePictures& pictures = {})
        : AniFace(kind, start, end, host, pictures) {}
};

using A_AniFaceSlipper = ThrownFace<kFaceSlipper>;
using A_AniFaceBeer = ThrownFace<kFaceBeer>;
using A_AniFaceDurian = ThrownFace<kFaceDurian>;
using A_AniFaceEgg = ThrownFace<kFaceEgg>;
using A_AniFaceKiss = ThrownFace<kFaceKiss>;
using A_AniFaceVIP1 = ThrownFace<kFaceVIP1>;
using A_AniFaceVIP2 = ThrownFace<kFaceVIP2>;
using A_AniFaceVIP3 = ThrownFace<kFaceVIP3>;
using A_AniFaceVIP4 = ThrownFace<kFaceVIP4>;
using A_AniFaceVIP5 = ThrownFace<kFaceVIP5>;
using A_AniFaceVIP6 = ThrownFace<kFaceVIP6>;
using A_AniFaceRose = ThrownFace<kFaceRose>;
using A_AniFaceAiXin = ThrownFace<kFaceAiXin>;
using A_AniSendRose2 = ThrownFace<kFaceSendRose2>;

// Eight coins that land on a heap, one after the other.
class A_AniFaceMoney : public PZGameLayer {
public:
    A_AniFaceMoney(const Vec2& start, const Vec2& end, IGameBaseCallBack* host,
                   const FacePictures& pictures = {});
    void onEnter() override;

private:
    void ThrowCoin(int coin);
    void CallBackMoveEnd(int coin);
    void ShowBurst();
    void CallBackAniEnd();

    const Vec2 m_ptStart, m_ptEnd;
    IGameBaseCallBack* const m_pCallBack;
    const FacePictures m_pictures;
    std::array<WeakRef<Sprite>, 8> m_pCoins;
};

}  // namespace ns_agame_qv_game
