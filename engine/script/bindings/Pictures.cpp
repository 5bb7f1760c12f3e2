// Sprites, their frames and textures, and other nodes that draw.
#include "engine/draw/Clipping.h"
#include "engine/draw/DrawNode.h"
#include "engine/draw/MotionStreak.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/ProgressTimer.h"
#include "engine/draw/RenderTexture.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/TextureCache.h"
#include "engine/script/bindings/EngineBindings.h"

namespace engine {
namespace {

// Texture2D has no "create" here, so a script gets a texture from a call that returns one, such as
// addImage of the cache. The cache is a single object from getInstance and isn't registered as a
// Ref, while the textures are.
void offerTextures(ScriptModule& module) {
    module.type<Texture2D, Ref>("Texture2D")
        .method("getContentSize", &Texture2D::getContentSize)
        .method("getPixelsWide", &Texture2D::getPixelsWide)
        .method("getPixelsHigh", &Texture2D::getPixelsHigh)
        .method("setAliasTexParameters", &Texture2D::setAliasTexParameters)
        .method("setAntiAliasTexParameters", &Texture2D::setAntiAliasTexParameters)
        .method("getPath", &Texture2D::getPath);
    // pick chooses the addImage that takes a path and returns the texture; other overloads aren't
    // offered. addImageAsync and unbindImageAsync are passed without pick, which works while each
    // has one signature.
    module.type<TextureCache>("TextureCache")
        .function("getInstance", TextureCache::getInstance)
        .method("addImage", pick<Texture2D*(const std::string&)>(&TextureCache::addImage))
        .method("addImageAsync", &TextureCache::addImageAsync)
        .method("unbindImageAsync", &TextureCache::unbindImageAsync)
        .method("getTextureForKey", &TextureCache::getTextureForKey)
        .method("removeTextureForKey", &TextureCache::removeTextureForKey)
        .method("removeTexture", &TextureCache::removeTexture)
        .method("removeUnusedTextures", &TextureCache::removeUnusedTextures)
        .method("removeAllTextures", &TextureCache::removeAllTextures)
        .method("reloadTexture", &TextureCache::reloadTexture);
}

// Covers single frames, animations made of them, and a cache for each. Frames and animations are
// Refs that scripts can create; the two caches are reached through getInstance.
void offerFrames(ScriptModule& module) {
    module.type<SpriteFrame, Ref>("SpriteFrame")
        .function("create", SpriteFrame::create)
        .function("createWithTexture", SpriteFrame::createWithTexture)
        .method("getTexture", &SpriteFrame::getTexture)
        .method("getRect", &SpriteFrame::getRect)
        .method("isRotated", &SpriteFrame::isRotated)
        .method("getOffset", &SpriteFrame::getOffset)
        .method("getOriginalSize", &SpriteFrame::getOriginalSize);
    // The two forms of addSpriteFramesWithFile differ in their count of arguments: the file alone,
    // or the file and a texture to go with it. Both return a bool that a script can check.
    module.type<SpriteFrameCache>("SpriteFrameCache")
        .function("getInstance", SpriteFrameCache::getInstance)
        .method("addSpriteFramesWithFile",
                pick<bool(const std::string&)>(&SpriteFrameCache::addSpriteFramesWithFile))
        .method("addSpriteFramesWithFile",
                pick<bool(const std::string&, Texture2D*)>(&SpriteFrameCache::addSpriteFramesWithFile))
        .method("addSpriteFrame", &SpriteFrameCache::addSpriteFrame)
        .method("isSpriteFramesWithFileLoaded", &SpriteFrameCache::isSpriteFramesWithFileLoaded)
        .method("removeSpriteFramesFromFile", &SpriteFrameCache::removeSpriteFramesFromFile)
        .method("removeSpriteFrameByName", &SpriteFrameCache::removeSpriteFrameByName)
        .method("removeUnusedSpriteFrames", &SpriteFrameCache::removeUnusedSpriteFrames)
        .method("removeSpriteFrames", &SpriteFrameCache::removeSpriteFrames)
        .method("getSpriteFrameByName", &SpriteFrameCache::getSpriteFrameByName)
        .method("findSpriteFrame", &SpriteFrameCache::findSpriteFrame);
    // createWithSpriteFrames has defaults for its last two arguments, the delay and the loops.
    // With a list alone a script gets a delay of 0 and 1 loop; with a list and 0.1 it gets 0.1 and
    // still 1 loop. As loops is unsigned, it can't hold a negative count.
    module.type<Animation, Ref>("Animation")
        .function("create", Animation::create)
        .function(
            "createWithSpriteFrames",
            [](const std::vector<SpriteFrame*>& frames, float delay, unsigned loops) {
                // Scripts hand over a std::vector, and the braces build the container that the
                // native function takes from its two ends. The pointers are copied, the frames
                // themselves aren't. An empty list passes on as an empty container.
                return Animation::createWithSpriteFrames({frames.begin(), frames.end()}, delay, loops);
            },
            0, 1)
        .method("addSpriteFrame", &Animation::addSpriteFrame)
        .method("addSpriteFrameWithFile", &Animation::addSpriteFrameWithFile)
        .method("getFrames", &Animation::getFrames)
        .method("setDelayPerUnit", &Animation::setDelayPerUnit)
        .method("getDelayPerUnit", &Animation::getDelayPerUnit)
        .method("setLoops", &Animation::setLoops)
        .method("getLoops", &Animation::getLoops)
        .method("setRestoreOriginalFrame", &Animation::setRestoreOriginalFrame);
    module.type<AnimationCache>("AnimationCache")
        .function("getInstance", AnimationCache::getInstance)
        .method("addAnimation", &AnimationCache::addAnimation)
        .method("removeAnimation", &AnimationCache::removeAnimation)
        .method("getAnimation", &AnimationCache::getAnimation);
}

// Sprite goes before Scale9Sprite, which names it as its base. SpriteBatchNode builds on Node and
// not on Sprite, so it gets none of the sprite methods. Node has to be registered before this
// runs.
void offerSprites(ScriptModule& module) {
    // Overloads share one name and are told apart in two ways. For create and createWithTexture
    // the count decides: none, a file, or a file and a Rect. For setTexture and setSpriteFrame
    // there is one argument each time, so its type decides: a string, or the texture or frame
    // itself. A new overload has to differ from the others in one of these ways.
    module.type<Sprite, Node>("Sprite")
        .function("create", pick<Sprite*()>(Sprite::create))
        .function("create", pick<Sprite*(const std::string&)>(Sprite::create))
        .function("create", pick<Sprite*(const std::string&, const Rect&)>(Sprite::create))
        .function("createWithTexture", pick<Sprite*(Texture2D*)>(Sprite::createWithTexture))
        .function("createWithTexture", pick<Sprite*(Texture2D*, const Rect&)>(Sprite::createWithTexture))
        .function("createWithSpriteFrame", Sprite::createWithSpriteFrame)
        .function("createWithSpriteFrameName", Sprite::createWithSpriteFrameName)
        .method("setTextureRect", &Sprite::setTextureRect)
        .method("getTextureRect", &Sprite::getTextureRect)
        .method("setTexture", pick<void(const std::string&)>(&Sprite::setTexture))
        .method("setTexture", pick<void(Texture2D*)>(&Sprite::setTexture))
        .method("getTexture", &Sprite::getTexture)
        .method("setSpriteFrame", pick<void(const std::string&)>(&Sprite::setSpriteFrame))
        .method("setSpriteFrame", pick<void(SpriteFrame*)>(&Sprite::setSpriteFrame))
        .method("getSpriteFrame", &Sprite::getSpriteFrame)
        .method("setStretchEnabled", &Sprite::setStretchEnabled)
        .method("isStretchEnabled", &Sprite::isStretchEnabled)
        .method("setFlippedX", &Sprite::setFlippedX)
        .method("setFlippedY", &Sprite::setFlippedY)
        .method("isFlippedX", &Sprite::isFlippedX)
        .method("isFlippedY", &Sprite::isFlippedY)
        .method("setCenterRect", &Sprite::setCenterRect)
        .method("setGray", &Sprite::setGray)
        .method("isGray", &Sprite::isGray)
        .method("setBlendFunc", &Sprite::setBlendFunc)
        .method("getBlendFunc", &Sprite::getBlendFunc);
    // Here a Rect may be left out: create("a.png") becomes create("a.png", Rect()), so two forms
    // cover none, one and two arguments. Sprite does without that default because it has a
    // separate form for the file alone. The methods of Sprite, such as setFlippedX, come along
    // through the base.
    module.type<Scale9Sprite, Sprite>("Scale9Sprite")
        .function("create", pick<Scale9Sprite*()>(Scale9Sprite::create))
        .function("create", pick<Scale9Sprite*(const std::string&, const Rect&)>(Scale9Sprite::create),
                  Rect())
        .function("createWithSpriteFrameName", Scale9Sprite::createWithSpriteFrameName, Rect())
        .function("createWithSpriteFrame", Scale9Sprite::createWithSpriteFrame, Rect())
        .method("setCapInsets", &Scale9Sprite::setCapInsets)
        .method("setPreferredSize", &Scale9Sprite::setPreferredSize);
    // Neither function has a default, so a script passes each argument they ask for.
    module.type<SpriteBatchNode, Node>("SpriteBatchNode")
        .function("create", SpriteBatchNode::create)
        .function("createWithTexture", SpriteBatchNode::createWithTexture)
        .method("getTexture", &SpriteBatchNode::getTexture);
}

// Offers two ways to clip: by the shape of a stencil node, or by a rectangle. Both are Nodes but
// neither builds on the other, so their methods aren't shared.
void offerClipping(ScriptModule& module) {
    // create() becomes create(nullptr), so a script can make the node first and give it a stencil
    // later through setStencil.
    module.type<ClippingNode, Node>("ClippingNode")
        .function("create", ClippingNode::create, nullptr)
        .method("setStencil", &ClippingNode::setStencil)
        .method("getStencil", &ClippingNode::getStencil)
        .method("setAlphaThreshold", &ClippingNode::setAlphaThreshold)
        .method("getAlphaThreshold", &ClippingNode::getAlphaThreshold)
        .method("setInverted", &ClippingNode::setInverted)
        .method("isInverted", &ClippingNode::isInverted);
    // create() starts with an empty Rect(), and the region can follow through setClippingRegion.
    // setClippingEnabled is a separate switch, so a script can turn clipping off without giving up
    // the region.
    module.type<ClippingRectangleNode, Node>("ClippingRectangleNode")
        .function("create", ClippingRectangleNode::create, Rect())
        .method("setClippingRegion", &ClippingRectangleNode::setClippingRegion)
        .method("getClippingRegion", &ClippingRectangleNode::getClippingRegion)
        .method("setClippingEnabled", &ClippingRectangleNode::setClippingEnabled)
        .method("isClippingEnabled", &ClippingRectangleNode::isClippingEnabled);
}

void offerShapes(ScriptModule& module) {
    // create() becomes create(1). drawPolygon goes through a lambda that spells out parameters a
    // script can fill, with the points as one list; the node it's called on comes in first.
    // drawPolygon(points, fill) becomes drawPolygon(points, fill, 0, Color4F()), so the border has
    // no width unless the script asks for one.
    module.type<DrawNode, Node>("DrawNode")
        .function("create", DrawNode::create, 1)
        .method("setLineWidth", &DrawNode::setLineWidth)
        .method("drawDot", &DrawNode::drawDot)
        .method("drawSegment", &DrawNode::drawSegment)
        .method("drawLine", &DrawNode::drawLine)
        .method("drawRect", &DrawNode::drawRect)
        .method("drawSolidRect", &DrawNode::drawSolidRect)
        .method("drawCircle", &DrawNode::drawCircle)
        .method("drawSolidCircle", &DrawNode::drawSolidCircle)
        .method("drawTriangle", &DrawNode::drawTriangle)
        .method(
            "drawPolygon",
            [](DrawNode* node, const std::vector<Vec2>& points, const Color4F& fill, float borderWidth,
               const Color4F& border) { node->drawPolygon(points, fill, borderWidth, border); },
            0, Color4F())
        .method("clear", &DrawNode::clear);
    // It is a Node that holds a sprite, and not a Sprite itself, so the sprite methods have to be
    // called on what getSprite returns. RADIAL and BAR name the values for setType.
    module.type<ProgressTimer, Node>("ProgressTimer")
        .function("create", ProgressTimer::create)
        .method("setType", &ProgressTimer::setType)
        .method("getType", &ProgressTimer::getType)
        .method("setPercentage", &ProgressTimer::setPercentage)
        .method("getPercentage", &ProgressTimer::getPercentage)
        .method("setReverseDirection", &ProgressTimer::setReverseDirection)
        .method("setMidpoint", &ProgressTimer::setMidpoint)
        .method("getMidpoint", &ProgressTimer::getMidpoint)
        .method("setBarChangeRate", &ProgressTimer::setBarChangeRate)
        .method("setSprite", &ProgressTimer::setSprite)
        .method("getSprite", &ProgressTimer::getSprite)
        .constant("RADIAL", ProgressTimer::Type::Radial)
        .constant("BAR", ProgressTimer::Type::Bar);
}

// Particles, streaks and render textures each build on Node and not on each other, so their order
// here is free.
void offerEffects(ScriptModule& module) {
    // initWithFile is offered as a method, so a script calls it on a system that it already has.
    // FREE, RELATIVE and GROUPED name the values for setPositionType.
    module.type<ParticleSystem, Node>("ParticleSystem")
        .function("create", ParticleSystem::create)
        .method("initWithFile", &ParticleSystem::initWithFile)
        .method("setAutoRemoveOnFinish", &ParticleSystem::setAutoRemoveOnFinish)
        .method("setPositionType", &ParticleSystem::setPositionType)
        .method("setDuration", &ParticleSystem::setDuration)
        .method("getDuration", &ParticleSystem::getDuration)
        .method("setEmissionRate", &ParticleSystem::setEmissionRate)
        .method("setTotalParticles", &ParticleSystem::setTotalParticles)
        .method("setTexture", &ParticleSystem::setTexture)
        .method("setBlendFunc", &ParticleSystem::setBlendFunc)
        .method("getParticleCount", &ParticleSystem::getParticleCount)
        .method("isActive", &ParticleSystem::isActive)
        .method("stopSystem", &ParticleSystem::stopSystem)
        .method("resetSystem", &ParticleSystem::resetSystem)
        .constant("FREE", ParticleSystem::PositionType::Free)
        .constant("RELATIVE", ParticleSystem::PositionType::Relative)
        .constant("GROUPED", ParticleSystem::PositionType::Grouped);
    // Both forms of create take five arguments, so the count can't tell them apart; the last one
    // does, being a path or a Texture2D. There are no defaults, so a script must pass all five.
    module.type<MotionStreak, Node>("MotionStreak")
        .function("create", pick<MotionStreak*(float, float, float, const Color3B&, const std::string&)>(
                                MotionStreak::create))
        .function("create",
                  pick<MotionStreak*(float, float, float, const Color3B&, Texture2D*)>(MotionStreak::create))
        .method("reset", &MotionStreak::reset)
        .method("setTexture", &MotionStreak::setTexture)
        .method("setBlendFunc", &MotionStreak::setBlendFunc);
    // The lambda limits render to the node alone. As it is a plain C++ call, any default arguments
    // of the native render still apply, which they wouldn't through a pointer to the method.
    module.type<RenderTexture, Node>("RenderTexture")
        .function("create", RenderTexture::create)
        .method("render", [](RenderTexture* texture, Node* node) { texture->render(node); })
        .method("clear", &RenderTexture::clear)
        .method("getSprite", &RenderTexture::getSprite)
        .method("saveToFile", &RenderTexture::saveToFile);
}

}  // namespace

// Within this function no part names a base from another: Scale9Sprite and its base Sprite are
// both in offerSprites. The parts need just Ref and Node, which must be known before. If a class
// here is given a base from another part, that part has to be called first.
void offerPictures(ScriptModule& module) {
    offerTextures(module);
    offerFrames(module);
    offerSprites(module);
    offerClipping(module);
    offerShapes(module);
    offerEffects(module);
}

}  // namespace engine
