// Touches, keys and named events.
#include "engine/scene/Event.h"
#include "engine/scene/Node.h"
#include "engine/script/bindings/EngineBindings.h"

namespace engine {
namespace {

// EventListener goes first, as the four kinds after it name it as their base and get setEnabled
// and isEnabled from it. It has no "create" of its own, so a script makes one of the four.
void offerListeners(ScriptModule& module) {
    module.type<EventListener, Ref>("EventListener")
        .method("setEnabled", &EventListener::setEnabled)
        .method("isEnabled", &EventListener::isEnabled);
    // The callbacks are members of the listener and are offered as fields: a script makes the
    // listener, then assigns its functions to onTouchBegan and the others.
    module.type<EventListenerTouchOneByOne, EventListener>("EventListenerTouchOneByOne")
        .function("create", EventListenerTouchOneByOne::create)
        .method("setSwallowTouches", &EventListenerTouchOneByOne::setSwallowTouches)
        .method("isSwallowTouches", &EventListenerTouchOneByOne::isSwallowTouches)
        .field("onTouchBegan", &EventListenerTouchOneByOne::onTouchBegan)
        .field("onTouchMoved", &EventListenerTouchOneByOne::onTouchMoved)
        .field("onTouchEnded", &EventListenerTouchOneByOne::onTouchEnded)
        .field("onTouchCancelled", &EventListenerTouchOneByOne::onTouchCancelled);
    // Its callbacks have names of their own, onTouchesBegan and not onTouchBegan, and swallowing
    // isn't offered here.
    module.type<EventListenerTouchAllAtOnce, EventListener>("EventListenerTouchAllAtOnce")
        .function("create", EventListenerTouchAllAtOnce::create)
        .field("onTouchesBegan", &EventListenerTouchAllAtOnce::onTouchesBegan)
        .field("onTouchesMoved", &EventListenerTouchAllAtOnce::onTouchesMoved)
        .field("onTouchesEnded", &EventListenerTouchAllAtOnce::onTouchesEnded)
        .field("onTouchesCancelled", &EventListenerTouchAllAtOnce::onTouchesCancelled);
    // The key codes sit on the type as constants, so a script compares a key with
    // EventListenerKeyboard.KEY_BACK and needn't know the number behind it.
    module.type<EventListenerKeyboard, EventListener>("EventListenerKeyboard")
        .function("create", EventListenerKeyboard::create)
        .field("onKeyPressed", &EventListenerKeyboard::onKeyPressed)
        .field("onKeyReleased", &EventListenerKeyboard::onKeyReleased)
        .constant("KEY_BACK", kKeyBack)
        .constant("KEY_ENTER", kKeyEnter)
        .constant("KEY_MENU", kKeyMenu);
    // Has no fields to assign, unlike the touch and keyboard listeners; what it needs goes in
    // through create.
    module.type<EventListenerCustom, EventListener>("EventListenerCustom")
        .function("create", EventListenerCustom::create);
}

}  // namespace

void offerEvents(ScriptModule& module) {
    module.type<Touch, Ref>("Touch")
        .method("getID", &Touch::getID)
        .method("getLocation", &Touch::getLocation)
        .method("getPreviousLocation", &Touch::getPreviousLocation)
        .method("getStartLocation", &Touch::getStartLocation)
        .method("getDelta", &Touch::getDelta);
    // Registered without Ref as its base, unlike Touch, and marked with passing() before its
    // methods are added.
    module.type<Event>("Event")
        .passing()
        .method("getEventName", &Event::getEventName)
        .method("getCurrentTarget", &Event::getCurrentTarget)
        .method("stopPropagation", &Event::stopPropagation)
        .method("isStopped", &Event::isStopped);
    offerListeners(module);
    // Offers neither a create nor a getInstance, so a script has to get its dispatcher from a call
    // that returns one. The lambda for dispatchCustomEvent takes the name alone, so a script can't
    // send anything else along with the event.
    module.type<EventDispatcher>("EventDispatcher")
        .method("addEventListenerWithSceneGraphPriority",
                &EventDispatcher::addEventListenerWithSceneGraphPriority)
        .method("addEventListenerWithFixedPriority", &EventDispatcher::addEventListenerWithFixedPriority)
        .method("addCustomEventListener", &EventDispatcher::addCustomEventListener)
        .method("removeEventListener", &EventDispatcher::removeEventListener)
        .method("removeEventListenersForTarget", &EventDispatcher::removeEventListenersForTarget)
        .method("removeCustomEventListeners", &EventDispatcher::removeCustomEventListeners)
        .method("dispatchCustomEvent",
                [](EventDispatcher* self, const std::string& name) { self->dispatchCustomEvent(name); });
    // Reached through getInstance, so a script needs no dispatcher to post or observe.
    module.type<NotificationCenter>("NotificationCenter")
        .function("getInstance", NotificationCenter::getInstance)
        .method("addObserver", &NotificationCenter::addObserver)
        .method("removeObserver", &NotificationCenter::removeObserver)
        .method("removeAllObservers", &NotificationCenter::removeAllObservers)
        .method("postNotification",
                [](NotificationCenter* self, const std::string& name, std::optional<Ref*> sender) {
                    // A sender left out arrives as an empty optional and goes on as null:
                    // postNotification("saved") becomes postNotification("saved", nullptr). The
                    // native call gets both arguments either way.
                    self->postNotification(name, sender.value_or(nullptr));
                });
}

}  // namespace engine
