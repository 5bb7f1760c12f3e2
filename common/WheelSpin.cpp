#include "common/WheelSpin.h"

#include <algorithm>

namespace {

constexpr const char* kTurningKey = "WheelSpin";
constexpr int kFullTurn = 360;

int WholeDegrees(const Node& wheel) { return static_cast<int>(wheel.getRotation()) % kFullTurn; }

}  // namespace

void WheelSpin::Start(Node* wheel, Options options) {
    constexpr float kFirstSpeed = -100;
    Cancel();
    m_pWheel = wheel;
    m_options = std::move(options);
    m_answer.reset();
    m_isTurning = true;
    m_fSpeed = kFirstSpeed;
    m_fSinceTick = m_fSeconds = m_fFramesAfterAnswer = 0;
    m_iFrames = 0;
    wheel->schedule([this](float seconds) { Turn(seconds); }, kTurningKey);
}

void WheelSpin::StopAt(int sector, int sectors) { m_answer = Answer{sector, sectors}; }

void WheelSpin::Cancel() {
    if (m_pWheel && m_isTurning) m_pWheel->unschedule(kTurningKey);
    if (m_pWheel && m_pSlowingDown) m_pWheel->stopAction(m_pSlowingDown.get());
    m_isTurning = false;
}

int WheelSpin::RestingAngle(int rotation, int sector, int sectors) {
    constexpr int kLeastWay = 600;
    int angle = sector > 0 && sector < sectors ? -sector * kFullTurn / sectors : 0;
    while (angle < rotation + kLeastWay) angle += kFullTurn;
    return angle;
}

void WheelSpin::Turn(float seconds) {
    constexpr float kAcceleration = 550, kTickDegrees = 45, kLongestFrame = 0.025f;
    m_fSpeed = std::min(m_fSpeed + kAcceleration * seconds, m_options.topSpeed);
    const float way = m_fSpeed * seconds;
    m_pWheel->setRotation(std::trunc(static_cast<float>(WholeDegrees(*m_pWheel.get())) + way));
    m_fSinceTick += way;
    m_fSeconds += seconds;
    ++m_iFrames;
    if (m_answer) m_fFramesAfterAnswer += std::max(seconds / kLongestFrame, 1.0f);
    if (MaySlowDown()) return SlowDown();
    if (m_fSinceTick <= kTickDegrees) return;
    m_fSinceTick = 0;
    if (const auto tick = m_options.onTick) tick();
}

bool WheelSpin::MaySlowDown() const {
    return m_answer && m_fSeconds >= m_options.leastSeconds && m_iFrames >= m_options.leastFrames &&
           m_fFramesAfterAnswer >= static_cast<float>(m_options.framesAfterAnswer);
}

void WheelSpin::SlowDown() {
    constexpr float kBeyond = 10, kBackSeconds = 0.2f;
    Cancel();
    const int from = WholeDegrees(*m_pWheel.get());
    const auto way = static_cast<float>(RestingAngle(from, m_answer->sector, m_answer->sectors) - from);
    const float seconds = way / m_options.topSpeed + m_options.extraSeconds;
    const float shownWay = way + kBeyond - (m_options.oneTurnLess ? kFullTurn : 0);
    m_pWheel->setRotation(static_cast<float>(from));
    m_pSlowingDown = m_pWheel->runAction(Sequence::create(
        EaseSineOut::create(RotateBy::create(seconds, shownWay)), RotateBy::create(kBackSeconds, -kBeyond),
        CallFunc::create([stopped = m_options.onStopped] {
            if (stopped) stopped();
        })));
    if (const auto slowsDown = m_options.onSlowDown) slowsDown(seconds);
}
