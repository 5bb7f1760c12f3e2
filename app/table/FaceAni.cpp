/*
 * Plays a thrown face from a start to an end point, as a layer that removes itself when done.
 * Create picks the class by number: AniFace for a single flyer, A_AniFaceMoney for a row of coins.
 * AniFace takes its pictures, times and sounds from a Look; onEnter starts the flight,
 * CallBackMoveEnd swaps the flyer for a burst animation, and CallBackAniEnd removes the layer
 * after it. The coins fly one after the other, and the last one ends the layer. Both can call the
 * host on landing, and work without one.
 */
#include "app/table/FaceAni.h"

#include "common/animation/SpineCache.h"
#include "common/pieces/Pictures.h"
#include "common/sound/GameSound.h"

namespace ns_agame_qv_game {

namespace {

constexpr char kEmoji[] = "vorn_viz_EFF_emoji", kVipEmoji[] = "vorn_viz_EFF_VIPemoji",
               kGifts[] = "eff_spine_cz777_liwu";

// Null names are skipped, so a Look can leave out sounds it doesn't have.
void PlaySounds(std::initializer_list<const char*> names) {
    for (const char* name : names) {
        if (name) GameSound::shareGameSound()->PlaySoundFile(name);
    }
}

}  // namespace

// How one kind looks, moves and sounds. The flight takes growSeconds on the spot and then
// flySeconds, during which turn and flyingScale take effect. Either picture or flyingAnimation
// gives the flyer; animation is the index of the burst.
struct AniFace::Look {
    FaceKind kind;
    const char* picture;
    const char* skeleton;
    int animation;
    const char *launchSound = nullptr, *secondLaunchSound = nullptr, *landingSound = nullptr;
    // First it grows on the spot, then it flies.
    float growSeconds = 0, scale = 1;
    float flySeconds = 0.5f;
    float turn = 0;                 // degrees
    float flyingScale = 0;          // what it grows to on the way; 0 keeps its size
    bool fades = false;             // after the flight
    Vec2 landing = {}, burst = {};  // beside the end point
    bool fromSet = true;            // else its picture is the same in all games
    const char* sheet = nullptr;    // if it isn't in the set's
    const char* atlas = nullptr;    // if it isn't named like the skeleton
    int flyingAnimation = -1;       // of the skeleton, in place of a picture
};

// Searches the rows in order; a kind without a row gets the first one, the slipper. The rows are
// static, so the reference stays good.
const AniFace::Look& AniFace::LookOf(FaceKind kind) {
    // Fields left out keep the defaults of Look. The beer grows to 1.8 in 0.1 s, flies for the
    // default 0.5 s and so lands after 0.6 s. kFaceVIP4 grows to 1.6, reaches 2.2 on the way and
    // stops 112 left of and 107 above the end point, while its burst shows 20 below that point.
    static const Look kLooks[] = {
        {.kind = kFaceSlipper,
         .picture = "dj_icon_1.png",
         .skeleton = kEmoji,
         .animation = 0,
         .launchSound = "com_facesound_1",
         .secondLaunchSound = "slipper_ani",
         .growSeconds = 0.1f,
         .scale = 1.5f,
         .flySeconds = 0.6f,
         .turn = 360},
        {.kind = kFaceBeer,
         .picture = "dj_icon_2.png",
         .skeleton = kEmoji,
         .animation = 1,
         .launchSound = "com_facesound_2",
         .secondLaunchSound = "beer_ani",
         .growSeconds = 0.1f,
         .scale = 1.8f},
        {.kind = kFaceDurian,
         .picture = "dj_icon_3.png",
         .skeleton = kEmoji,
         .animation = 2,
         .launchSound = "com_facesound_3",
         .landingSound = "durian_ani",
         .growSeconds = 0.1f,
         .scale = 1.7f,
         .flySeconds = 0.6f,
         .turn = 360},
        {.kind = kFaceEgg,
         .picture = "dj_icon_4.png",
         .skeleton = kEmoji,
         .animation = 4,
         .launchSound = "com_facesound_4",
         .secondLaunchSound = "egg_ani",
         .growSeconds = 0.1f,
         .scale = 1.5f,
         .flySeconds = 0.6f,
         .turn = 360},
        {.kind = kFaceKiss,
         .picture = "dj_icon_5.png",
         .skeleton = kEmoji,
         .animation = 7,
         .launchSound = "kiss_ani",
         .growSeconds = 0.05f,
         .scale = 1.8f},
        {.kind = kFaceRose,
         .picture = "dj_icon_5.png",
         .skeleton = kEmoji,
         .animation = 3,
         .launchSound = "rose_ani",
         .growSeconds = 0.05f,
         .scale = 1.8f},
        {.kind = kFaceVIP1,
         .picture = "dj_icon_vip1.png",
         .skeleton = kVipEmoji,
         .animation = 0,
         .landingSound = "brush_ani",
         .growSeconds = 0.1f,
         .scale = 1.8f,
         .flySeconds = 0.6f,
         .turn = 70,
         .landing = {-90, -3}},
        {.kind = kFaceVIP2,
         .picture = "dj_icon_vip2.png",
         .skeleton = kVipEmoji,
         .animation = 1,
         .launchSound = "beer_ani",
         .growSeconds = 0.05f,
         .scale = 1.8f},
        {.kind = kFaceVIP3,
         .picture = "dj_icon_vip3.png",
         .skeleton = kVipEmoji,
         .animation = 2,
         .launchSound = "bomb_ani",
         .growSeconds = 0.1f,
         .scale = 1.7f,
         .flySeconds = 0.6f,
         .turn = 360},
        {.kind = kFaceVIP4,
         .picture = "dj_icon_vip4.png",
         .skeleton = kVipEmoji,
         .animation = 4,
         .landingSound = "labber_ani",
         .growSeconds = 0.05f,
         .scale = 1.6f,
         .flySeconds = 0.6f,
         .flyingScale = 2.2f,
         .landing = {-112, 107},
         .burst = {0, -20}},
        {.kind = kFaceVIP5,
         .picture = "dj_icon_vip5.png",
         .skeleton = kVipEmoji,
         .animation = 5,
         .launchSound = "love_ani",
         .growSeconds = 0.05f,
         .scale = 1.8f},
        {.kind = kFaceVIP6,
         .picture = "dj_icon_vip6.png",
         .skeleton = kVipEmoji,
         .animation = 3,
         .landingSound = "gold_ani",
         .growSeconds = 0.1f,
         .scale = 1.6f,
         .flySeconds = 0.6f,
         .fades = true,
         .landing = {0, 10},
         .burst = {0, -15}},
        {.kind = kFaceAiXin,
         .picture = "dzpk_hg_aixin.png",
         .skeleton = "eff_spine_dz_aixin",
         .animation = 0,
         .launchSound = "rose_ani",
         .fromSet = false,
         .sheet = "VZ_a_game_toplayer.plist",
         .atlas = "eff_spine_yddmn_aixin"},
        {.kind = kFaceSendRose2,
         .picture = "VZ_game_ml_icon.png",
         .skeleton = "eff_spine_Tarvelstone_smg",
         .animation = 0,
         .launchSound = "rose_ani",
         .fromSet = false},
        {.kind = kFaceLightSticks,
         .skeleton = kGifts,
         .animation = 3,
         .scale = 0.5f,
         .flySeconds = 0.6f,
         .flyingScale = 1,
         .flyingAnimation = 2},
        {.kind = kFaceLucky,
         .skeleton = kGifts,
         .animation = 1,
         .scale = 0.5f,
         .flySeconds = 0.6f,
         .flyingScale = 1,
         .landing = {0, 4},
         .burst = {0, 4},
         .flyingAnimation = 0},
    };
    for (const Look& look : kLooks) {
        if (look.kind == kind) return look;
    }
    return kLooks[0];
}

// The number is checked before the cast to FaceKind. kFaceMoney has a class of its own, and a
// number outside both ranges gives nullptr, which the caller must expect.
PZGameLayer* AniFace::Create(int face, const Vec2& start, const Vec2& end, IGameBaseCallBack* host,
                             const FacePictures& pictures) {
    if (face == kFaceMoney) return make<A_AniFaceMoney>(start, end, host, pictures);
    const bool known =
        (face >= kFaceSlipper && face < kFaceMoney) || (face >= kFaceVIP1 && face <= kFaceVIP6);
    return known ? make<AniFace>(static_cast<FaceKind>(face), start, end, host, pictures) : nullptr;
}

AniFace::AniFace(FaceKind kind, const Vec2& start, const Vec2& end, IGameBaseCallBack* host,
                 const FacePictures& pictures)
    : m_kind(kind),
      m_look(LookOf(kind)),
      m_ptStart(start),
      m_ptEnd(end),
      m_pCallBack(host),
      m_pictures(pictures) {}

// Control passes from here to the picture's action: its last step calls CallBackMoveEnd, which
// starts the burst.
void AniFace::onEnter() {
    PZGameLayer::onEnter();
    Node* picture = PutAt(this, CreateFlyer(), m_ptStart);
    m_pPicture = picture;
    FiniteTimeAction* flight = m_kind == kFaceAiXin ? HeartFlight() : Flight();
    // The heart starts small and at heartOpacity; HeartFlight brings it to 1.2 and full opacity.
    if (m_kind == kFaceAiXin) {
        picture->setOpacity(m_pictures.heartOpacity);
        picture->setScale(0.5f);
    }
    picture->runAction(Sequence::create(flight, CallFunc::create([this] { CallBackMoveEnd(); })));
    PlaySounds({m_look.launchSound, m_look.secondLaunchSound});
}

Node* AniFace::CreateFlyer() {
    if (m_look.flyingAnimation >= 0) {
        Node* flyer = CreateAnimation(m_look.flyingAnimation);
        // An empty node still runs the flight, so CallBackMoveEnd comes and the layer ends even
        // without the animation.
        if (!flyer) return Node::create();
        flyer->setScale(m_look.scale);
        return flyer;
    }
    AddPlist(m_look.sheet ? m_look.sheet : m_pictures.sheet);
    return CreateFrame((m_look.fromSet ? m_pictures.prefix : std::string()) + m_look.picture);
}

// Gives nullptr both for a missing skeleton and for an index without an animation name. The
// animation runs once, not in a loop, which lets the burst be timed by its length.
SkeletonAnimation* AniFace::CreateAnimation(int index) const {
    SpineCache* cache = SpineCache::GetInstance();
    SkeletonAnimation* skeleton =
        cache->getSpine(m_look.atlas ? m_look.atlas : m_look.skeleton, m_look.skeleton);
    const std::string animation = skeleton ? cache->getAniName(skeleton, index) : "";
    if (animation.empty()) return nullptr;
    skeleton->setAnimation(0, animation, false);
    return skeleton;
}

// The steps after the growing run side by side, and Spawn lasts as long as its longest. For
// kFaceVIP6 the move takes 0.6 s but the fade ends after 0.7 + 0.2 = 0.9 s, so with 0.1 s of
// growing the burst comes after 1.0 s.
FiniteTimeAction* AniFace::Flight() const {
    const float seconds = m_look.flySeconds;
    Steps flight{MoveTo::create(seconds, m_ptEnd + m_look.landing)};
    if (m_look.turn != 0) flight.push_back(RotateBy::create(seconds, m_look.turn));
    if (m_look.flyingScale > 0) flight.push_back(ScaleTo::create(seconds, m_look.flyingScale));
    if (m_look.fades) flight.push_back(Sequence::create(DelayTime::create(0.7f), FadeTo::create(0.2f, 0)));
    return Sequence::create(ScaleTo::create(m_look.growSeconds, m_look.scale), Spawn::create(flight));
}

FiniteTimeAction* AniFace::HeartFlight() const {
    const float speed = m_pictures.heartSpeed;
    // A distance of 600 at speed 1000 takes 0.6 s. A speed of zero or less falls back to
    // flySeconds, which avoids dividing by zero.
    const float seconds = speed > 0 ? m_ptStart.distance(m_ptEnd) / speed : m_look.flySeconds;
    // In a flight of 1 s the heart starts to change its opacity at 0.1 s, is opaque at 0.6 s, has
    // its full size at 0.9 s and arrives at 1 s.
    return Spawn::create(
        ScaleTo::create(0.9f * seconds, 1.2f),
        Sequence::create(DelayTime::create(0.1f * seconds), FadeTo::create(0.5f * seconds, 255)),
        MoveTo::create(seconds, m_ptEnd));
}

void AniFace::CallBackMoveEnd() {
    // Just hidden here; CallBackAniEnd removes it.
    if (m_pPicture) m_pPicture->setVisible(false);
    PlaySounds({m_look.landingSound});
    SkeletonAnimation* burst = CreateAnimation(m_look.animation);
    // No burst means no timer, so the layer must be ended here or it would stay. The host isn't
    // called then.
    if (!burst) return CallBackAniEnd(0);

    PutAt(this, burst, m_ptEnd + m_look.burst, 1);
    SpineCache* cache = SpineCache::GetInstance();
    const float seconds = cache->getSpineAniDuration(burst, cache->getAniName(burst, m_look.animation));
    if (m_kind == kFaceSendRose2) ShowRoseGlow(seconds);
    scheduleOnce(&AniFace::CallBackAniEnd, seconds);
    if (m_pCallBack) m_pCallBack->CallBackSetCameraMask(1);
}

// Its steps take 0.15, 0.15 and 0.4 of the burst, 0.7 together. For a burst of 2 s it has faded
// out after 1.4 s, before the timer removes the layer.
void AniFace::ShowRoseGlow(float burstSeconds) {
    Sprite* glow = AddFrame(this, "VZ_game_ml1.png", m_ptEnd, {.z = 10});
    glow->setOpacity(0);
    const float change = 0.15f * burstSeconds;
    glow->runAction(
        Sequence::create(Spawn::create(ScaleTo::create(change, 1.5f), FadeTo::create(change, 255)),
                         ScaleTo::create(change, 1), FadeTo::create(0.4f * burstSeconds, 0)));
}

void AniFace::CallBackAniEnd(float) {
    if (m_pPicture) m_pPicture->removeFromParent();
    RemoveSoon(this);
}

// The coins aim 26 above the given end point; ShowBurst goes 20 down again, which leaves it 6
// above that point.
A_AniFaceMoney::A_AniFaceMoney(const Vec2& start, const Vec2& end, IGameBaseCallBack* host,
                               const FacePictures& pictures)
    : m_ptStart(start), m_ptEnd(end + Vec2{0, 26}), m_pCallBack(host), m_pictures(pictures) {}

void A_AniFaceMoney::onEnter() {
    PZGameLayer::onEnter();
    // The sheet must be loaded before the coins take their frames from it.
    AddPlist(m_pictures.sheet);
    for (int coin = 0; coin < static_cast<int>(m_pCoins.size()); ++coin) ThrowCoin(coin);
    PlaySounds({"money_ani"});
}

void A_AniFaceMoney::ThrowCoin(int coin) {
    Sprite* sprite = AddFrame(this, m_pictures.prefix + "dj_icon_6.png", m_ptStart, {.scale = 1.3f});
    m_pCoins[coin] = sprite;
    // Hidden until Show runs, or the waiting coins would lie at the start point.
    sprite->setVisible(false);
    sprite->setRotation(140);
    const auto land = [this, coin] { CallBackMoveEnd(coin); };
    const auto rest = [this, land] {
        if (m_pictures.coinsLandTwice) land();
    };
    // Coin 3 waits 0.375 s, flies for 0.2 s and lands at 0.575 s. The landing call runs as the
    // next step begins, while the coin shrinks from 1.3 to 1; with coinsLandTwice it runs again
    // 0.3 s later, when that step is over.
    sprite->runAction(
        Sequence::create(DelayTime::create(static_cast<float>(coin) * 0.125f), Show::create(),
                         Spawn::create(MoveTo::create(0.2f, m_ptEnd), RotateTo::create(0.2f, 0)),
                         Spawn::create(ScaleTo::create(0.3f, 1), RotateTo::create(0.3f, 30),
                                       MoveTo::create(0.2f, m_ptEnd), CallFunc::create(land)),
                         CallFunc::create(rest)));
}

// Settles a coin with the nudge and rotation of its own row, and can run twice for one coin.
// kRests has eight rows, so m_pCoins must not hold more.
void A_AniFaceMoney::CallBackMoveEnd(int coin) {
    struct Rest {
        Vec2 nudge;
        float rotation;
    };
    static constexpr int kLastBurst = 5;
    static const Rest kRests[] = {{{15, -31}, 0}, {{-1, -25}, 336},   {{14, -23}, 44}, {{-16, -21}, 7},
                                  {{6, -22}, 20}, {{-12, -19}, -353}, {{-14, -7}, -7}, {{5, -3}, 20}};
    if (coin <= kLastBurst) ShowBurst();
    Sprite* sprite = m_pCoins[coin].get();
    if (!sprite) return;
    const Rest& rest = kRests[coin];
    FiniteTimeAction* settle =
        Spawn::create(MoveBy::create(0.1f, rest.nudge), RotateTo::create(0.1f, rest.rotation));
    // The last coin carries the ending: 0.1 s to settle and 1 s of rest, so the layer goes about
    // 1.1 s after that coin first lands.
    if (coin + 1 == static_cast<int>(m_pCoins.size())) {
        settle =
            Sequence::create(settle, DelayTime::create(1), CallFunc::create([this] { CallBackAniEnd(); }));
    }
    sprite->runAction(settle);
    if (m_pCallBack) m_pCallBack->CallBackSetCameraMask(1);
}

void A_AniFaceMoney::ShowBurst() {
    Sprite* burst =
        AddFrame(this, m_pictures.prefix + "baodian.png", m_ptEnd + Vec2{0, -20}, {.scale = 0.9f, .z = -1});
    // Removes itself after 0.2 s, so bursts don't pile up while the layer lives.
    burst->runAction(Sequence::create(
        Spawn::create(FadeOut::create(0.2f), ScaleTo::create(0.2f, 1.4f), RotateBy::create(0.2f, 60)),
        RemoveSelf::create()));
}

void A_AniFaceMoney::CallBackAniEnd() { RemoveSoon(this); }

}  // namespace ns_agame_qv_game
