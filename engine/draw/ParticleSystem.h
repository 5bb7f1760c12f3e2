// Sparks, smoke and glitter.
#pragma once

#include <memory>

#include "engine/draw/Texture.h"
#include "engine/scene/Node.h"

namespace engine {

// From a property list, which also says where it is until somebody places it. Ends by itself when its
// duration is over and the last particle is gone.
class ParticleSystem : public Node, public BlendProtocol {
public:
    // Whether particles on their way stay where they are when the node's world moves, only when the node
    // itself moves, or go along with it.
    enum class PositionType { Free, Relative, Grouped };
    static constexpr float kForEver = -1;

    ParticleSystem();
    ~ParticleSystem() override;
    // A missing or damaged file is logged once and gives a system without particles.
    static ParticleSystem* create(const std::string& plist);
    // Also while particles live: they go.
    bool initWithFile(const std::string& plist);
    void setAutoRemoveOnFinish(bool remove) { m_removesItself = remove; }
    void setPositionType(PositionType type) { m_positionType = type; }
    // For how long new particles come.
    void setDuration(float seconds);
    float getDuration() const;
    void setEmissionRate(float perSecond);
    void setTotalParticles(int most);
    void setTexture(Texture2D* texture);
    Texture2D* getTexture() const;
    void setBlendFunc(const BlendFunc& blend) override;
    const BlendFunc& getBlendFunc() const override;
    size_t getParticleCount() const;
    // Whether new particles still come.
    bool isActive() const;
    void stopSystem();
    // From the beginning; living particles go.
    void resetSystem();
    void onEnter() override;
    void update(float seconds) override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    struct Emitter;
    Vec2 placeNow() const;

    std::unique_ptr<Emitter> m_emitter;
    PositionType m_positionType = PositionType::Free;
    bool m_removesItself = false;
};
using ParticleSystemQuad = ParticleSystem;

}  // namespace engine
