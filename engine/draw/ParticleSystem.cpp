/*
 * Simulates a particle effect described by a property list and draws it as textured quads. The
 * node keeps its settings and living particles in an Emitter, and most of its methods pass
 * straight through to that. Each update emits, moves and then removes particles; drawing only
 * reads the result. A particle's position is relative to the place where the system was at its
 * birth, and drawing adds how far the system has moved since.
 */
#include "engine/draw/ParticleSystem.h"

#include <openssl/evp.h>
#include <zlib.h>

#include <random>

#include "engine/core/Log.h"
#include "engine/core/Value.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/TextureCache.h"
#include "engine/files/FileUtils.h"

namespace engine {
namespace {

// A value and how far it may differ, both ways.
struct Spread {
    float value = 0, variance = 0;
};
struct ColorSpread {
    Spread red, green, blue, alpha;
};

// Each changing quantity stands beside its change per second, worked out once at birth, so that
// moving a particle is only multiplying and adding. The position is relative to `start`, not to
// the node's present place.
struct Particle {
    Vec2 position, start;  // `start` is where the system was when the particle began
    Color4F color, colorChange;
    float size = 0, sizeChange = 0;
    float rotation = 0, rotationChange = 0;
    float secondsLeft = 0;
    // Thrown ones.
    Vec2 direction;
    float radialAcceleration = 0, tangentialAcceleration = 0;
    // Circling ones.
    float angle = 0, angleChange = 0, radius = 0, radiusChange = 0;
};

// Base64 text in a property list may be broken into indented lines, and EVP_DecodeBlock refuses
// blanks in the middle of its input.
std::string withoutBlanks(std::string text) {
    std::erase_if(text, [](char c) { return c == ' ' || c == '\n' || c == '\r' || c == '\t'; });
    return text;
}

std::string fromBase64(const std::string& text) {
    // Four characters give three bytes: 8 characters need 6, and the buffer has 9. EVP_DecodeBlock
    // counts padding as zero bytes, so up to two may trail the data; inflate stops at the end of
    // its own stream and doesn't need them.
    std::string bytes(text.size() / 4 * 3 + 3, '\0');
    const int size =
        EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()),
                        reinterpret_cast<const unsigned char*>(text.data()), static_cast<int>(text.size()));
    bytes.resize(size > 0 ? static_cast<size_t>(size) : 0);
    return bytes;
}

// Pictures in particle files are small; a longer stream is damaged or hostile.
std::string unzipped(const std::string& packed) {
    // This limits the unpacked size, 8 MiB. The whole buffer is allocated first, so inflate needs
    // only one call.
    constexpr size_t kMost = 8 << 20;
    // 15 is zlib's largest window; adding 32 makes it accept zlib and gzip headers alike.
    constexpr int kAnyHeader = 15 + 32;
    std::string bytes(kMost, '\0');
    z_stream stream{};
    if (inflateInit2(&stream, kAnyHeader) != Z_OK) return {};
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(packed.data()));
    stream.avail_in = static_cast<uInt>(packed.size());
    stream.next_out = reinterpret_cast<Bytef*>(bytes.data());
    stream.avail_out = static_cast<uInt>(bytes.size());
    // Z_STREAM_END comes only if the complete stream fitted into the buffer. Cut off, damaged or
    // too long input gives an empty result rather than part of a picture.
    const bool isWhole = inflate(&stream, Z_FINISH) == Z_STREAM_END;
    bytes.resize(isWhole ? stream.total_out : 0);
    inflateEnd(&stream);
    return bytes;
}

// The picture lies beside the list, or packed within it.
Texture2D* pictureOf(const std::string& plist, const Value& content) {
    // For "fx/fire.plist" the folder is "fx/". Without a slash rfind gives npos, and npos + 1
    // wraps to 0, which leaves the folder empty.
    const std::string file = plist.substr(0, plist.rfind('/') + 1) + content["textureFileName"].asString();
    const std::string packed = content["textureImageData"].asString();
    // A file beside the list wins over packed data. The file is also tried when nothing is packed,
    // even if it doesn't exist.
    if (packed.empty() || FileUtils::getInstance()->isFileExist(file))
        return TextureCache::getInstance()->addImage(file);
    // Packed pictures are cached under the list's own path, so a second system from the same list
    // skips decoding.
    if (Texture2D* known = TextureCache::getInstance()->getTextureForKey(plist)) return known;
    auto image = Image::decode(unzipped(fromBase64(withoutBlanks(packed))));
    return image ? TextureCache::getInstance()->addImage(std::move(*image), plist) : nullptr;
}

}  // namespace

// Settings and running state together, so that assigning a fresh Emitter clears both at once.
// Positions, speeds and radii are in points, angles in degrees until a particle is made.
struct ParticleSystem::Emitter {
    // --- from the file
    bool circles = false, turnsWithDirection = false;
    size_t most = 0;
    float duration = kForEver, perSecond = 0;
    Spread life, angle, startSize, endSize, startRotation, endRotation;
    Spread sourceX, sourceY;
    ColorSpread startColor, endColor;
    Vec2 gravity;
    float upwards = 1;  // -1 where the file was made for a screen that counts from above
    Spread speed, radialAcceleration, tangentialAcceleration;
    Spread startRadius, endRadius, turnsPerSecond;

    BlendFunc blend = BlendFunc::ALPHA_PREMULTIPLIED;
    RefPtr<Texture2D> texture;

    // --- now
    std::vector<Particle> particles;
    bool isActive = false;
    float elapsed = 0, owed = 0;  // `owed` in particles
    std::minstd_rand random;      // of its own: pictures don't change the game's chances

    void read(const Value& content);
    float pick(const Spread& spread);
    Color4F pick(const ColorSpread& spread);
    void add(const Vec2& start);
    void emit(float seconds, const Vec2& start);
    void move(Particle& particle, float seconds) const;
};

void ParticleSystem::Emitter::read(const Value& content) {
    const auto number = [&](const std::string& key) { return content[key].asFloat(); };
    const auto spread = [&](const std::string& key, const std::string& variance) {
        return Spread{number(key), number(variance)};
    };
    // "speed" is read together with "speedVariance". The accelerations below are spelled
    // differently and name both keys.
    const auto usual = [&](const std::string& key) { return spread(key, key + "Variance"); };
    const auto color = [&](const std::string& which) {
        // In colour keys the word stands in the middle: "startColorRed" goes with
        // "startColorVarianceRed".
        const auto part = [&](const char* name) { return spread(which + name, which + "Variance" + name); };
        return ColorSpread{part("Red"), part("Green"), part("Blue"), part("Alpha")};
    };
    circles = content["emitterType"].asInt() == 1;
    turnsWithDirection = content["rotationIsDir"].asBool();
    // Clamped before the cast, as a negative number would turn into a huge size_t. The upper end
    // bounds memory and work per frame.
    most = static_cast<size_t>(std::clamp(content["maxParticles"].asInt(), 0, 10000));
    duration = number("duration");
    life = usual("particleLifespan");
    angle = usual("angle");
    startSize = usual("startParticleSize");
    endSize = usual("finishParticleSize");
    startRotation = usual("rotationStart");
    endRotation = usual("rotationEnd");
    // Only the variance counts here, since particles are placed relative to the system. The source
    // position itself becomes the node's position in initWithFile.
    sourceX = {0, number("sourcePositionVariancex")};
    sourceY = {0, number("sourcePositionVariancey")};
    startColor = color("startColor");
    endColor = color("finishColor");
    gravity = {number("gravityx"), number("gravityy")};
    if (content["yCoordFlipped"].asInt() != 0) upwards = number("yCoordFlipped");
    speed = usual("speed");
    radialAcceleration = spread("radialAcceleration", "radialAccelVariance");
    tangentialAcceleration = spread("tangentialAcceleration", "tangentialAccelVariance");
    // Circling particles begin at the file's maximum radius and end at its minimum.
    startRadius = usual("maxRadius");
    endRadius = usual("minRadius");
    turnsPerSecond = usual("rotatePerSecond");
    blend = {static_cast<uint32_t>(content["blendFuncSource"].asInt()),
             static_cast<uint32_t>(content["blendFuncDestination"].asInt())};
    // Enough to keep the system about full: 200 particles living 4 seconds need 50 per second. A
    // life of 0 gives no rate instead of a division by zero.
    perSecond = life.value > 0 ? static_cast<float>(most) / life.value : 0;
}

float ParticleSystem::Emitter::pick(const Spread& spread) {
    // A value of 50 with a variance of 10 gives something from 40 to 60. Without variance no
    // random number is used up.
    if (spread.variance == 0) return spread.value;
    return spread.value + spread.variance * std::uniform_real_distribution<float>(-1, 1)(random);
}

Color4F ParticleSystem::Emitter::pick(const ColorSpread& spread) {
    const auto part = [&](const Spread& s) { return std::clamp(pick(s), 0.0f, 1.0f); };
    return {part(spread.red), part(spread.green), part(spread.blue), part(spread.alpha)};
}

void ParticleSystem::Emitter::add(const Vec2& start) {
    Particle p;
    // The lower limit keeps `change` from dividing by zero when the variance reaches down to 0 or
    // below.
    const float seconds = std::max(pick(life), 0.01f);
    // From 10 to 30 within 2 seconds is a change of 10 per second.
    const auto change = [&](float from, float to) { return (to - from) / seconds; };
    p.secondsLeft = seconds;
    p.start = start;
    p.position = {pick(sourceX), pick(sourceY)};
    p.color = pick(startColor);
    const Color4F end = pick(endColor);
    p.colorChange = {change(p.color.r, end.r), change(p.color.g, end.g), change(p.color.b, end.b),
                     change(p.color.a, end.a)};
    constexpr float kAsAtTheStart = -1;
    p.size = std::max(pick(startSize), 0.0f);
    // An end size of exactly -1 means that the size stays as it began, so sizeChange remains 0.
    // The test is on the file's value, before any variance.
    if (endSize.value != kAsAtTheStart) p.sizeChange = change(p.size, std::max(pick(endSize), 0.0f));
    p.rotation = pick(startRotation);
    p.rotationChange = change(p.rotation, pick(endRotation));
    p.angle = toRadians(pick(angle));
    if (circles) {
        // The position picked above doesn't last for these: the move that follows in the same
        // update computes it from angle and radius.
        p.radius = pick(startRadius);
        p.radiusChange = change(p.radius, pick(endRadius));
        p.angleChange = toRadians(pick(turnsPerSecond));
    } else {
        p.direction = Vec2{std::cos(p.angle), std::sin(p.angle)} * pick(speed);
        p.radialAcceleration = pick(radialAcceleration);
        p.tangentialAcceleration = pick(tangentialAcceleration);
        // Rotation counts clockwise, angles counter-clockwise, hence the minus. A particle flying
        // at 90 degrees gets -90, and draw turns its right side towards the flight.
        if (turnsWithDirection) p.rotation = -toDegrees(p.direction.angle());
    }
    particles.push_back(p);
}

void ParticleSystem::Emitter::emit(float seconds, const Vec2& start) {
    if (!isActive) return;
    // Nothing is owed while the system is full, so no burst follows when places become free. At 50
    // per second, a step of 0.03 seconds owes 1.5: one particle is added and 0.5 is carried over.
    if (particles.size() < most) owed += seconds * perSecond;
    for (; owed >= 1 && particles.size() < most; owed -= 1) add(start);
    elapsed += seconds;
    // Only ends the supply; particles on their way live out their time.
    if (duration != kForEver && elapsed > duration) isActive = false;
}

void ParticleSystem::Emitter::move(Particle& p, float seconds) const {
    p.secondsLeft -= seconds;
    if (circles) {
        p.angle += p.angleChange * seconds;
        p.radius += p.radiusChange * seconds;
        // The minus signs put the particle opposite its angle: at angle 0 and radius 10 it is at
        // (-10, 0).
        p.position = Vec2{-std::cos(p.angle), -std::sin(p.angle)} * p.radius;
    } else {
        const Vec2 outwards = p.position.normalized();
        // A quarter turn from `outwards`, so tangential acceleration pushes sideways around the
        // starting place.
        const Vec2 along{-outwards.y, outwards.x};
        p.direction +=
            (outwards * p.radialAcceleration + along * p.tangentialAcceleration + gravity) * seconds;
        // The flip applies to the step alone. `direction` keeps the file's own sense, so gravity
        // and accelerations add up in it unflipped.
        p.position += Vec2{p.direction.x, p.direction.y * upwards} * seconds;
    }
    const Color4F& c = p.colorChange;
    p.color = {p.color.r + c.r * seconds, p.color.g + c.g * seconds, p.color.b + c.b * seconds,
               p.color.a + c.a * seconds};
    p.size = std::max(p.size + p.sizeChange * seconds, 0.0f);
    p.rotation += p.rotationChange * seconds;
}

// --- the node

ParticleSystem::ParticleSystem() : m_emitter(std::make_unique<Emitter>()) { setAnchorPoint({0.5f, 0.5f}); }
// Defined here because unique_ptr needs the complete Emitter to delete it, and the header only
// declares it.
ParticleSystem::~ParticleSystem() = default;

ParticleSystem* ParticleSystem::create(const std::string& plist) {
    auto* system = make<ParticleSystem>();
    system->initWithFile(plist);
    return system;
}

// The emitter is emptied before the file is read, so a failure leaves an inactive system without
// particles or picture, not the old effect.
bool ParticleSystem::initWithFile(const std::string& plist) {
    *m_emitter = Emitter();
    const Value content(FileUtils::getInstance()->getValueMapFromFile(plist));
    if (content.asMap().empty()) {
        static std::set<std::string> reported;
        if (reported.insert(plist).second) log("particle file %s is missing or damaged", plist.c_str());
        return false;
    }
    m_emitter->read(content);
    m_emitter->texture = pictureOf(plist, content);
    m_emitter->isActive = true;
    setPosition(content["sourcePositionx"].asFloat(), content["sourcePositiony"].asFloat());
    return true;
}

void ParticleSystem::setDuration(float seconds) { m_emitter->duration = seconds; }
float ParticleSystem::getDuration() const { return m_emitter->duration; }
void ParticleSystem::setEmissionRate(float perSecond) { m_emitter->perSecond = perSecond; }
// A lower limit removes no living particles; it holds back new ones until enough have gone. The
// emission rate stays as it was.
void ParticleSystem::setTotalParticles(int most) { m_emitter->most = static_cast<size_t>(std::max(most, 0)); }
void ParticleSystem::setTexture(Texture2D* texture) { m_emitter->texture = texture; }
Texture2D* ParticleSystem::getTexture() const { return m_emitter->texture; }
void ParticleSystem::setBlendFunc(const BlendFunc& blend) { m_emitter->blend = blend; }
const BlendFunc& ParticleSystem::getBlendFunc() const { return m_emitter->blend; }
size_t ParticleSystem::getParticleCount() const { return m_emitter->particles.size(); }
bool ParticleSystem::isActive() const { return m_emitter->isActive; }

void ParticleSystem::stopSystem() { m_emitter->isActive = false; }

// Settings and picture stay. The owed fraction is dropped too, so each run starts from nothing.
void ParticleSystem::resetSystem() {
    m_emitter->particles.clear();
    m_emitter->elapsed = m_emitter->owed = 0;
    m_emitter->isActive = true;
}

void ParticleSystem::onEnter() {
    Node::onEnter();
    scheduleUpdateWithPriority(1);  // after whatever moves it
}

// What the particles on their way are measured against.
Vec2 ParticleSystem::placeNow() const {
    // Free measures in the world and Relative in the parent's space. Grouped needs no reference,
    // as its particles go along with the node. Emission and drawing must both use this, or the
    // difference between them means nothing.
    if (m_positionType == PositionType::Free) return convertToWorldSpace(Vec2());
    return m_positionType == PositionType::Relative ? getPosition() : Vec2();
}

void ParticleSystem::update(float seconds) {
    std::vector<Particle>& particles = m_emitter->particles;
    // Emission comes before moving, so new particles make their first step in this very update.
    // Circling ones get their place on the circle that way before they are drawn.
    m_emitter->emit(seconds, placeNow());
    for (Particle& particle : particles) m_emitter->move(particle, seconds);
    std::erase_if(particles, [](const Particle& particle) { return particle.secondsLeft <= 0; });
    // Stays the last statement, since the removal may destroy this node.
    if (m_removesItself && particles.empty() && !m_emitter->isActive) removeFromParentAndCleanup(true);
}

void ParticleSystem::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    const Emitter& emitter = *m_emitter;
    if (emitter.particles.empty() || !emitter.texture) return;
    const bool multiplies = emitter.blend == BlendFunc::ALPHA_PREMULTIPLIED;
    const float opacity = getDisplayedOpacity() / 255.0f;
    // Leads from the space that placeNow uses back into the node's own, which the quads are given
    // in.
    const Mat4 toNode = m_positionType == PositionType::Free ? getWorldToNodeTransform()
                                                             : getNodeToParentTransform().getInversed();
    const Vec2 now = toNode.transformPoint(placeNow());
    std::vector<Quad> quads;
    quads.reserve(emitter.particles.size());
    for (const Particle& p : emitter.particles) {
        // Undoes the node's movement since the particle's birth. If an unturned, unscaled node
        // went from x = 100 to 130, a particle started at 100 gets -30 and stays where it was on
        // the screen.
        const Vec2 lag =
            m_positionType == PositionType::Grouped ? Vec2() : toNode.transformPoint(p.start) - now;
        const Vec2 middle = p.position + lag;
        // Half the size along each side: size 10 without rotation gives (5, 0) and (0, 5).
        const Vec2 toRight = Vec2{p.size / 2, 0}.rotated(-toRadians(p.rotation)),
                   toTop{-toRight.y, toRight.x};
        // A premultiplied blend expects colours already multiplied by alpha; for others the share
        // is 1 and colours go unchanged.
        const float alpha = std::clamp(p.color.a * opacity, 0.0f, 1.0f), share = multiplies ? alpha : 1;
        const Color4F color{p.color.r * share, p.color.g * share, p.color.b * share, alpha};
        const auto corner = [&](const Vec2& place, float u, float v) {
            return Vertex{{place.x, place.y, 0}, color, {u, v}};
        };
        // Pictures have their upper row first, so the lower corners take v = 1 and the upper ones
        // v = 0.
        quads.push_back({{corner(middle - toRight - toTop, 0, 1), corner(middle + toRight - toTop, 1, 1),
                          corner(middle - toRight + toTop, 0, 0), corner(middle + toRight + toTop, 1, 0)}});
    }
    renderer->drawQuads({.order = getGlobalZOrder(),
                         .blend = emitter.blend,
                         .texture = emitter.texture,
                         .state = getProgramState()},
                        transform, quads);
}

}  // namespace engine
