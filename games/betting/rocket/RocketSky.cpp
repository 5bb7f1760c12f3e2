/*
 * Builds the sky and moves it in two stages that share m_step. PlanSteps turns the growth of the
 * multiple into the move of one step and credits the steps to sinking or, once the landscape is at
 * its limit, to drifting; Step then uses them up one at a time. JumpBy moves the landscape at once
 * instead. ResetBgNode puts everything back to the start.
 */
#include "games/betting/rocket/RocketSky.h"

namespace ns_brrocket {

namespace {

constexpr Vec2 kSkyLimit{-560, -800};
constexpr Vec2 kFirstStars{-780, 457};
constexpr float kStarLayerHeight = 896;
constexpr float kOutOfSight = -300;

// Where a cloud may appear above the screen: how far it's scattered, and how high it is at least.
struct CloudField {
    int width, height, above;
};
struct CloudKind {
    const char* frame;
    float scale, pace;
    float left;  // as a part of the way to the scene's middle
    CloudField first, again;
};
// Larger clouds drift faster. The order counts: m_vcClouds is filled in the same order, and both
// are read with one index.
constexpr CloudKind kClouds[] = {
    {"rocket_CB_01.png", 0.4f, 0.2f, 0.25f, {2000, 100, 200}, {500, 1000, 200}},
    {"rocket_CB_02.png", 0.6f, 0.3f, 0.25f, {2000, 100, 100}, {1000, 500, 200}},
    {"rocket_CB_03.png", 0.8f, 0.4f, 0.25f, {2000, 400, 200}, {2000, 400, 200}},
    {"rocket_CB_05.png", 1, 0.5f, 0.5f, {2000, 500, 200}, {4000, 300, 200}},
    {"rocket_CB_04.png", 1.5f, 0.7f, 0.5f, {2000, 200, 500}, {6000, 100, 200}},
    {"rocket_CB_06.png", 1.8f, 0.9f, 0.5f, {2000, 150, 500}, {8000, 80, 200}},
};

void ResetNewCould(Node* cloud, float left, const CloudField& field) {
    const auto draw = [](int least, int count) {
        return static_cast<float>(Random::between(least, least + count - 1));
    };
    cloud->setPositionX(ScreenMiddle().x * left + draw(0, field.width));
    cloud->setPositionY(ScreenMiddle().y * 2 + draw(field.above, field.height));
    cloud->setRotation(draw(-40, 80));
}

}  // namespace

// The landscape hangs in a holder at the middle of the screen, so its own position starts at zero
// and can be measured against kSkyLimit. The stars are its children and sink with it; the clouds
// aren't.
RocketSky::RocketSky() : m_pLandscape(PutAt(PutAt(this, Node::create(), ScreenMiddle()), Node::create())) {
    AddLandscape();
    m_pStars = {AddStarLayer(), AddStarLayer()};
    for (const CloudKind& kind : kClouds) {
        m_vcClouds.emplace_back(AddFrame(this, kind.frame, {}, {.scale = kind.scale, .anchor = kRight}));
    }
    ResetBgNode();
}

void RocketSky::AddLandscape() {
    constexpr float kTiles[] = {0, 1560};
    constexpr std::pair<const char*, float> kBands[] = {
        {"rocket_bg_back_01.png", 229}, {"rocket_bg_middle.png", -71}, {"rocket_bg_front.png", -274}};
    AddStretched(m_pLandscape, "rocket_bg_back_02.png", {3120, 900}, {-780, 326}, {.anchor = {}});
    for (const auto& [frame, y] : kBands)
        for (const float x : kTiles) AddFrame(m_pLandscape, frame, {x, y});
    for (const float x : kTiles) AddSkeleton(m_pLandscape, kCrashSkeleton, {.loop = "yun"}, {x, 0});
}

Node* RocketSky::AddStarLayer() {
    constexpr int kColumns = 10, kRows = 2;
    Node* layer = AddGroup(m_pLandscape);
    layer->setOpacity(102);
    for (int i = 0; i < kColumns * kRows; ++i) {
        Sprite* tile = AddFrame(layer, "rocket_bg_star.png", {}, {.anchor = kLowerLeft});
        const Size size = tile->getContentSize();
        tile->setPosition(size.width * static_cast<float>(i % kColumns),
                          size.height * static_cast<float>(i / kColumns));
    }
    return layer;
}

void RocketSky::ResetBgNode() {
    m_pLandscape->setPosition({});
    for (size_t i = 0; i < m_vcClouds.size(); ++i)
        ResetNewCould(m_vcClouds[i], kClouds[i].left, kClouds[i].first);
    m_pStars[0]->setPosition(kFirstStars);
    m_pStars[1]->setPosition(kFirstStars + Vec2{0, kStarLayerHeight});
    m_step = {};
    m_iSinkingSteps = m_iDriftingSteps = 0;
}

bool RocketSky::IsAtLimit() const { return m_pLandscape->getPosition() == kSkyLimit; }

void RocketSky::MoveLandscape(const Vec2& by) {
    const Vec2 place = m_pLandscape->getPosition() + by;
    // Each axis stops on its own at exactly the limit's value, which lets IsAtLimit compare floats
    // for equality.
    m_pLandscape->setPosition(std::max(place.x, kSkyLimit.x), std::max(place.y, kSkyLimit.y));
}

// Twelve planned steps make the same move without the 240: a rise of 15 jumps by (-282, -300),
// while 12 steps of (-3.5, -5) make (-42, -60).
void RocketSky::JumpBy(float rise) { MoveLandscape(-Vec2{2.8f * rise + 240, 4 * rise + 240}); }

void RocketSky::PlanSteps(float rise, int steps) {
    m_step = Vec2{-0.23333334f, -0.33333334f} * rise;
    // Sinking steps that are left over are dropped at the limit, where MoveLandscape can't go any
    // lower.
    m_iSinkingSteps = IsAtLimit() ? 0 : m_iSinkingSteps + steps;
    m_iDriftingSteps = IsAtLimit() ? m_iDriftingSteps + steps : 0;
}

void RocketSky::Halt(bool hasRisen) {
    constexpr int kHalfMinute = 1200;
    m_iSinkingSteps = 0;
    // Without a rise, drifting steps that are already planned still run.
    if (!hasRisen) return;
    m_step = {-0.2f, -0.2f};
    m_iDriftingSteps = IsAtLimit() ? kHalfMinute : 0;
}

void RocketSky::Step() {
    if (TakeStep(m_iSinkingSteps)) MoveLandscape(m_step);
    if (TakeStep(m_iDriftingSteps)) Drift();
}

void RocketSky::Drift() {
    for (size_t i = 0; i < m_vcClouds.size(); ++i) {
        const Vec2 place = m_vcClouds[i]->getPosition() + m_step * kClouds[i].pace;
        m_vcClouds[i]->setPosition(place);
        // A cloud that has gone out on the left or below comes back above the screen, scattered by
        // `again`.
        if (std::min(place.x, place.y) < kOutOfSight)
            ResetNewCould(m_vcClouds[i], kClouds[i].left, kClouds[i].again);
    }
    // Both layers move before either is checked, so a layer that goes on top is measured from the
    // other's new place and no gap opens between them.
    for (Node* stars : m_pStars) stars->setPosition(stars->getPosition() + m_step);
    for (size_t i = 0; i < m_pStars.size(); ++i) {
        if (m_pStars[i]->getPositionY() < kOutOfSight)
            m_pStars[i]->setPosition(kFirstStars.x, m_pStars[1 - i]->getPositionY() + kStarLayerHeight);
    }
}

}  // namespace ns_brrocket
