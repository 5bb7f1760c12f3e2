// Nodes, layers and scenes, and who drives them.
#include "engine/draw/Camera.h"
#include "engine/draw/TextureCache.h"
#include "engine/scene/Director.h"
#include "engine/script/bindings/EngineBindings.h"

namespace engine {
namespace {

// Registers the scene tree and the director with a script module, so that scripts can build nodes
// and run scenes through the engine's own classes. A chain starts with a type, its base and its
// script name; function() then adds calls that need no object, and method() adds calls made on
// one. offerScene is the one way in, and it runs the three helpers so that a base type is offered
// before the types that name it. Nothing is kept here: what is registered goes into the
// ScriptModule that the caller passes.
void offerNode(ScriptModule& module) {
    // Ref is the root that Node and Window build on, so the counting calls are offered once, here.
    // A retain made by a script raises the count until a matching release. The autorelease lambda
    // returns nothing, so a script gets no result from it. getReferenceCount takes off the hold
    // that lasts only as long as the call: a count of 3 seen inside it is reported as 2.
    module.type<Ref>("Ref")
        .method("retain", &Ref::retain)
        .method("release", &Ref::release)
        .method("autorelease", [](Ref* object) { object->autorelease(); })
        // The call itself holds one more.
        .method("getReferenceCount", [](Ref* object) { return object->getReferenceCount() - 1; });

    // Values after a function fill its last parameters when a script leaves them out. They have to
    // be written here because a C++ default argument isn't part of a function pointer's type, so
    // changing one in the engine header doesn't change it for scripts. pick names one signature of
    // an overloaded function. A plain &Node::x compiles only while x has a single overload, so
    // adding a second one in the engine means adding pick here. find is a template and is fixed to
    // Node, because a template has no address until its argument is chosen.
    module.type<Node, Ref>("Node")
        .function("create", Node::create)
        // Place and look.
        .method("setPosition", pick<void(const Vec2&)>(&Node::setPosition))
        .method("setPosition", pick<void(float, float)>(&Node::setPosition))
        .method("setPositionX", &Node::setPositionX)
        .method("setPositionY", &Node::setPositionY)
        .method("setPositionZ", &Node::setPositionZ)
        .method("setPosition3D", &Node::setPosition3D)
        .method("getPosition", &Node::getPosition)
        .method("getPositionX", &Node::getPositionX)
        .method("getPositionY", &Node::getPositionY)
        .method("getPositionZ", &Node::getPositionZ)
        .method("getPosition3D", &Node::getPosition3D)
        .method("setScale", pick<void(float)>(&Node::setScale))
        .method("setScale", pick<void(float, float)>(&Node::setScale))
        .method("setScaleX", &Node::setScaleX)
        .method("setScaleY", &Node::setScaleY)
        .method("getScale", &Node::getScale)
        .method("getScaleX", &Node::getScaleX)
        .method("getScaleY", &Node::getScaleY)
        .method("setRotation", &Node::setRotation)
        .method("getRotation", &Node::getRotation)
        .method("setRotation3D", &Node::setRotation3D)
        .method("getRotation3D", &Node::getRotation3D)
        .method("setSkewX", &Node::setSkewX)
        .method("setSkewY", &Node::setSkewY)
        .method("getSkewX", &Node::getSkewX)
        .method("getSkewY", &Node::getSkewY)
        .method("setAnchorPoint", &Node::setAnchorPoint)
        .method("getAnchorPoint", &Node::getAnchorPoint)
        .method("getAnchorPointInPoints", &Node::getAnchorPointInPoints)
        .method("setIgnoreAnchorPointForPosition", &Node::setIgnoreAnchorPointForPosition)
        .method("isIgnoreAnchorPointForPosition", &Node::isIgnoreAnchorPointForPosition)
        .method("setContentSize", &Node::setContentSize)
        .method("getContentSize", &Node::getContentSize)
        .method("getBoundingBox", &Node::getBoundingBox)
        .method("setVisible", &Node::setVisible)
        .method("isVisible", &Node::isVisible)
        .method("setColor", &Node::setColor)
        .method("getColor", &Node::getColor)
        .method("getDisplayedColor", &Node::getDisplayedColor)
        .method("setOpacity", &Node::setOpacity)
        .method("getOpacity", &Node::getOpacity)
        .method("getDisplayedOpacity", &Node::getDisplayedOpacity)
        .method("setCascadeColorEnabled", &Node::setCascadeColorEnabled)
        .method("isCascadeColorEnabled", &Node::isCascadeColorEnabled)
        .method("setCascadeOpacityEnabled", &Node::setCascadeOpacityEnabled)
        .method("isCascadeOpacityEnabled", &Node::isCascadeOpacityEnabled)
        .method("setCameraMask", &Node::setCameraMask, true)
        .method("getCameraMask", &Node::getCameraMask)
        // The tree.
        .method("addChild", pick<void(Node*)>(&Node::addChild))
        .method("addChild", pick<void(Node*, int)>(&Node::addChild))
        .method("addChild", pick<void(Node*, int, int)>(&Node::addChild))
        .method("addChild", pick<void(Node*, int, const std::string&)>(&Node::addChild))
        .method("removeChild", &Node::removeChild, true)
        .method("removeChildByTag", &Node::removeChildByTag, true)
        .method("removeChildByName", &Node::removeChildByName, true)
        .method("removeAllChildren", &Node::removeAllChildren)
        .method("removeAllChildrenWithCleanup", &Node::removeAllChildrenWithCleanup)
        .method("removeFromParent", &Node::removeFromParent)
        .method("removeFromParentAndCleanup", &Node::removeFromParentAndCleanup)
        .method("getParent", &Node::getParent)
        .method("getChildren", &Node::getChildren)
        .method("getChildrenCount", &Node::getChildrenCount)
        .method("getChildByTag", &Node::getChildByTag)
        .method("getChildByName", &Node::getChildByName)
        .method("find", &Node::find<Node>)
        .method("getScene", &Node::getScene)
        .method("setLocalZOrder", &Node::setLocalZOrder)
        .method("getLocalZOrder", &Node::getLocalZOrder)
        .method("reorderChild", &Node::reorderChild)
        .method("setGlobalZOrder", &Node::setGlobalZOrder)
        .method("getGlobalZOrder", &Node::getGlobalZOrder)
        .method("setTag", &Node::setTag)
        .method("getTag", &Node::getTag)
        .method("setName", &Node::setName)
        .method("getName", &Node::getName)
        // Stage and time.
        .method("isRunning", &Node::isRunning)
        .method("setStageListener", &Node::setStageListener)
        .method("cleanup", &Node::cleanup)
        .method("runAction", &Node::runAction)
        .method("stopAction", &Node::stopAction)
        .method("stopActionByTag", &Node::stopActionByTag)
        .method("stopAllActions", &Node::stopAllActions)
        .method("getActionByTag", &Node::getActionByTag)
        .method("getNumberOfRunningActions", &Node::getNumberOfRunningActions)
        // Here the key comes first, then interval, repeat count and delay.
        .method(
            "schedule",
            [](Node* node, const char* key, const Scheduler::Callback& callback, float interval,
               unsigned repeat, float delay) { node->schedule(callback, key, interval, repeat, delay); },
            0, kRepeatForever, 0)
        .method("scheduleOnce", [](Node* node, const char* key, const Scheduler::Callback& callback,
                                   float delay) { node->scheduleOnce(callback, delay, key); })
        .method("unschedule", [](Node* node, const char* key) { node->unschedule(key); })
        .method("isScheduled", [](Node* node, const char* key) { return node->isScheduled(key); })
        .method("unscheduleAllCallbacks", &Node::unscheduleAllCallbacks)
        .method("pause", &Node::pause)
        .method("resume", &Node::resume)
        // Coordinates.
        .method("convertToNodeSpace", &Node::convertToNodeSpace)
        .method("convertToWorldSpace", &Node::convertToWorldSpace)
        .method("convertToNodeSpaceAR", &Node::convertToNodeSpaceAR)
        .method("convertToWorldSpaceAR", &Node::convertToWorldSpaceAR);
}

// Offers the node types that scripts put on screen as layers or scenes, and the camera.
// LayerGradient builds on LayerColor and LayerColor on Layer, so the chains have to keep that
// order if a base is to come before its heirs.
void offerLayers(ScriptModule& module) {
    // setTouchEnabled has two values to fall back on, false and then true, and they belong to its
    // last two parameters in that order. The touch modes are offered as constants on Layer itself,
    // beside setTouchMode, so a script reads them from the type it is already using.
    module.type<Layer, Node>("Layer")
        .function("create", Layer::create)
        .method("setTouchEnabled", &Layer::setTouchEnabled, false, true)
        .method("isTouchEnabled", &Layer::isTouchEnabled)
        .method("setTouchMode", &Layer::setTouchMode)
        .method("getTouchMode", &Layer::getTouchMode)
        .method("setSwallowsTouches", &Layer::setSwallowsTouches)
        .method("isSwallowsTouches", &Layer::isSwallowsTouches)
        .method("setKeyboardEnabled", &Layer::setKeyboardEnabled, true)
        .method("setKeypadEnabled", &Layer::setKeypadEnabled)
        .method("isKeyboardEnabled", &Layer::isKeyboardEnabled)
        .constant("ALL_AT_ONCE", TouchMode::AllAtOnce)
        .constant("ONE_BY_ONE", TouchMode::OneByOne);
    // Both forms of create take a colour first, and the longer one adds two floats. They are
    // separate overloads in C++, so each needs its own pick, and neither has a value to fall back
    // on: a script gives one argument or all three.
    module.type<LayerColor, Layer>("LayerColor")
        .function("create", pick<LayerColor*(const Color4B&)>(LayerColor::create))
        .function("create", pick<LayerColor*(const Color4B&, float, float)>(LayerColor::create))
        .method("setBlendFunc", &LayerColor::setBlendFunc);
    // A call with two colours gets Vec2{0, -1} as its third argument, so create(a, b) runs as
    // create(a, b, Vec2{0, -1}). setBlendFunc isn't repeated here, since it belongs to the
    // LayerColor base.
    module.type<LayerGradient, LayerColor>("LayerGradient")
        .function("create",
                  pick<LayerGradient*(const Color4B&, const Color4B&, const Vec2&)>(LayerGradient::create),
                  Vec2{0, -1});
    // A scene adds little of its own. Children, actions and schedules come from the Node base, so
    // a change to those calls in offerNode reaches scenes as well.
    module.type<Scene, Node>("Scene")
        .function("create", Scene::create)
        .method("getDefaultCamera", &Scene::getDefaultCamera);
    // A camera is a Node too, so it is placed with the same position and rotation calls as
    // anything else in the tree. It has no plain create, only three named ways to make one. lookAt
    // falls back on the positive Y axis, Vec3{0, 1, 0}, for its last argument.
    module.type<Camera, Node>("Camera")
        .function("createPerspective", Camera::createPerspective)
        .function("createOrthographic", Camera::createOrthographic)
        .function("createDefault", Camera::createDefault)
        .method("setCameraFlag", &Camera::setCameraFlag)
        .method("getCameraFlag", &Camera::getCameraFlag)
        .method("setDepth", &Camera::setDepth)
        .method("getDepth", &Camera::getDepth)
        .method("lookAt", &Camera::lookAt, Vec3{0, 1, 0});
}

// Offers the director, which runs the scenes, and the window it draws to. Window names Ref as its
// base, so this runs after offerNode.
void offerDirector(ScriptModule& module) {
    // Director is registered without a base, so it doesn't get retain, release or the other Ref
    // calls, and scripts can't take part in its lifetime that way. They reach it through
    // getInstance, the only function here that needs no object; the rest are called on what it
    // returns.
    module.type<Director>("Director")
        .function("getInstance", Director::getInstance)
        .method("runWithScene", &Director::runWithScene)
        .method("replaceScene", &Director::replaceScene)
        .method("pushScene", &Director::pushScene)
        .method("popScene", &Director::popScene)
        .method("getRunningScene", &Director::getRunningScene)
        .method("setAnimationInterval", &Director::setAnimationInterval)
        .method("getAnimationInterval", &Director::getAnimationInterval)
        .method("getTotalFrames", &Director::getTotalFrames)
        .method("setTimeScale", &Director::setTimeScale)
        .method("getTimeScale", &Director::getTimeScale)
        .method("pause", &Director::pause)
        .method("resume", &Director::resume)
        .method("isPaused", &Director::isPaused)
        .method("getWindow", &Director::getWindow)
        .method("getWinSize", &Director::getWinSize)
        .method("getVisibleSize", &Director::getVisibleSize)
        .method("getVisibleOrigin", &Director::getVisibleOrigin)
        .method("setContentScaleFactor", &Director::setContentScaleFactor)
        .method("getContentScaleFactor", &Director::getContentScaleFactor)
        .method("getEventDispatcher", &Director::getEventDispatcher)
        .method("getTextureCache", &Director::getTextureCache);
    // No create is offered, so a script gets its window from the director's getWindow rather than
    // making one. getVisibleSize and getVisibleOrigin exist on both types under the same names.
    // The resolution policies sit here as constants, next to setDesignResolutionSize.
    module.type<Window, Ref>("Window")
        .method("getFrameSize", &Window::getFrameSize)
        .method("setDesignResolutionSize", &Window::setDesignResolutionSize)
        .method("getDesignResolutionSize", &Window::getDesignResolutionSize)
        .method("getVisibleSize", &Window::getVisibleSize)
        .method("getVisibleOrigin", &Window::getVisibleOrigin)
        .constant("EXACT_FIT", ResolutionPolicy::ExactFit)
        .constant("NO_BORDER", ResolutionPolicy::NoBorder)
        .constant("SHOW_ALL", ResolutionPolicy::ShowAll)
        .constant("FIXED_HEIGHT", ResolutionPolicy::FixedHeight)
        .constant("FIXED_WIDTH", ResolutionPolicy::FixedWidth);
}

}  // namespace

// The helpers above have internal linkage, so this is the only function other files can call to
// get these types. A new helper takes effect only once it is called from here.
void offerScene(ScriptModule& module) {
    // This goes first because it offers Ref and Node: Layer, Scene and Camera name Node as their
    // base, and Window names Ref.
    offerNode(module);
    offerLayers(module);
    offerDirector(module);
}

}  // namespace engine
