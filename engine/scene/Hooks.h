// What the application adds to the engine's own work. Both objects are installed once and stay.
#pragma once

#include <optional>
#include <string>

namespace engine {

class Node;

class Hooks {
public:
    virtual ~Hooks() = default;
    // After each frame is drawn, before the autorelease pool drains.
    virtual void removeDeferredChildren() {}
    // After the pool has drained.
    virtual void purgeUnusedResources() {}
    // The bytes of an image file; nothing if it can't be read. Called on the image-loading thread too.
    virtual std::optional<std::string> readImageFile(const std::string& fullPath) = 0;

    static Hooks* installed() { return s_hooks; }
    static void install(Hooks* hooks) { s_hooks = hooks; }

private:
    static inline Hooks* s_hooks = nullptr;
};

// Remembers the touch switches of all layers and widgets on stage, so that a modal screen can switch the
// others off and on again.
class TouchRecords {
public:
    virtual ~TouchRecords() = default;
    // After the node's children have entered. The result is the node's `getTouchRecord`.
    virtual void* nodeEntered(Node* node) = 0;
    // Before its children leave.
    virtual void nodeExits(Node* node) = 0;
    // The application, not the records themselves, has set a switch.
    virtual void touchSwitched(Node* node, bool on) = 0;
    virtual void keysSwitched(Node* node, bool on) = 0;

    static TouchRecords* installed() { return s_records; }
    static void install(TouchRecords* records) { s_records = records; }

private:
    static inline TouchRecords* s_records = nullptr;
};

}  // namespace engine
