// The tree that everything on the screen is made of.
#pragma once

#include <deque>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/core/Types.h"
#include "engine/scene/Scheduler.h"

namespace engine {

class Action;
class ActionManager;
class EventDispatcher;
class EventListener;
class Program;
class ProgramState;
class Renderer;
class Scene;

// A place in the tree: where it is, what it holds, its timers and actions. It draws nothing itself.
// Distances are points of the design size, y goes up; angles are degrees, clockwise.
class Node : public Ref {
public:
    using Children = std::vector<RefPtr<Node>>;
    static constexpr int kNoTag = -1;

    Node();
    ~Node() override;
    static Node* create();
    virtual bool init() { return true; }

    // --- place and look
    virtual void setPosition(const Vec2& position);
    void setPosition(float x, float y) { setPosition(Vec2{x, y}); }
    void setPositionX(float x) { setPosition(Vec2{x, m_position.y}); }
    void setPositionY(float y) { setPosition(Vec2{m_position.x, y}); }
    void setPositionZ(float z);
    void setPosition3D(const Vec3& position);
    const Vec2& getPosition() const { return m_position; }
    float getPositionX() const { return m_position.x; }
    float getPositionY() const { return m_position.y; }
    float getPositionZ() const { return m_positionZ; }
    Vec3 getPosition3D() const { return {m_position.x, m_position.y, m_positionZ}; }

    virtual void setScale(float scale) { setScale(scale, scale); }
    virtual void setScale(float x, float y);
    virtual void setScaleX(float x);
    virtual void setScaleY(float y);
    void setScaleZ(float z);
    float getScale() const { return m_scale.x; }
    float getScaleX() const { return m_scale.x; }
    float getScaleY() const { return m_scale.y; }
    float getScaleZ() const { return m_scale.z; }

    virtual void setRotation(float degrees);
    float getRotation() const { return m_rotation.z; }
    // About x and y too.
    virtual void setRotation3D(const Vec3& degrees);
    const Vec3& getRotation3D() const { return m_rotation; }
    void setSkewX(float degrees);
    void setSkewY(float degrees);
    float getSkewX() const { return m_skew.x; }
    float getSkewY() const { return m_skew.y; }

    virtual void setAnchorPoint(const Vec2& anchor);
    const Vec2& getAnchorPoint() const { return m_anchor; }
    Vec2 getAnchorPointInPoints() const {
        return {m_anchor.x * m_contentSize.width, m_anchor.y * m_contentSize.height};
    }
    // Its position is then that of its lower left corner; it still turns about its anchor.
    void setIgnoreAnchorPointForPosition(bool ignore);
    bool isIgnoreAnchorPointForPosition() const { return m_ignoresAnchor; }
    virtual void setContentSize(const Size& size);
    virtual const Size& getContentSize() const { return m_contentSize; }
    // In the parent's points.
    virtual Rect getBoundingBox() const;

    virtual void setVisible(bool visible) { m_visible = visible; }
    virtual bool isVisible() const { return m_visible; }

    virtual void setColor(const Color3B& color);
    virtual void setOpacity(uint8_t opacity);
    const Color3B& getColor() const { return m_color; }
    uint8_t getOpacity() const { return m_opacity; }
    // What remains after all parents that pass theirs on.
    const Color3B& getDisplayedColor() const { return m_displayedColor; }
    uint8_t getDisplayedOpacity() const { return m_displayedOpacity; }
    virtual void setCascadeColorEnabled(bool enabled);
    virtual void setCascadeOpacityEnabled(bool enabled);
    bool isCascadeColorEnabled() const { return m_cascadesColor; }
    bool isCascadeOpacityEnabled() const { return m_cascadesOpacity; }
    virtual void updateDisplayedColor(const Color3B& parentColor);
    virtual void updateDisplayedOpacity(uint8_t parentOpacity);
    virtual void setOpacityModifyRGB(bool) {}
    virtual bool isOpacityModifyRGB() const { return false; }

    // --- the tree
    void addChild(Node* child) { addChild(child, child->getLocalZOrder()); }
    void addChild(Node* child, int localZOrder) { addChild(child, localZOrder, child->getTag()); }
    virtual void addChild(Node* child, int localZOrder, int tag);
    void addChild(Node* child, int localZOrder, const std::string& name);
    // With clean-up its timers and actions go too, and those of everything below it.
    virtual void removeChild(Node* child, bool cleanup = true);
    void removeChildByTag(int tag, bool cleanup = true) { removeChild(getChildByTag(tag), cleanup); }
    void removeChildByName(std::string_view name, bool cleanup = true) {
        removeChild(getChildByName(name), cleanup);
    }
    virtual void removeAllChildrenWithCleanup(bool cleanup);
    void removeAllChildren() { removeAllChildrenWithCleanup(true); }
    void removeFromParentAndCleanup(bool cleanup);
    void removeFromParent() { removeFromParentAndCleanup(true); }

    Node* getParent() const { return m_parent; }
    // In drawing order. A scroll view answers with what it holds.
    virtual const Children& getChildren() const { return m_children; }
    size_t getChildrenCount() const { return getChildren().size(); }
    // What it's built of, such as the pictures of a button: no children to anyone who looks for or removes
    // those. Drawn right after the node itself, and always in its colour and opacity.
    const Children& getParts() const { return m_parts; }
    Node* getChildByTag(int tag) const;
    Node* getChildByName(std::string_view name) const;
    // A direct child of the wanted kind: child<Button>("btn_spin"). Null if there is none.
    template <class T = Node>
    T* child(std::string_view name) const {
        return dynamic_cast<T*>(getChildByName(name));
    }
    template <class T = Node>
    T* child(int tag) const {
        return dynamic_cast<T*>(getChildByTag(tag));
    }
    // The nearest one of that kind and name anywhere below this node, level by level.
    template <class T = Node>
    T* find(std::string_view name) const {
        std::deque<const Node*> waiting{this};
        for (; !waiting.empty(); waiting.pop_front()) {
            for (const RefPtr<Node>& node : waiting.front()->getChildren()) {
                if (node->m_name == name) {
                    if (T* found = dynamic_cast<T*>(node.get())) return found;
                }
                waiting.push_back(node);
            }
        }
        return nullptr;
    }
    Scene* getScene() const;

    // Higher ones lie in front; children below 0 lie behind their parent. A change brings the node to the
    // front of its equals.
    virtual void setLocalZOrder(int order);
    int getLocalZOrder() const { return m_localZOrder; }
    void reorderChild(Node* child, int localZOrder) { child->setLocalZOrder(localZOrder); }
    // Other than 0, it is drawn and touched before or after everything of another global order.
    void setGlobalZOrder(float order) { m_globalZOrder = order; }
    float getGlobalZOrder() const { return m_globalZOrder; }

    virtual void setTag(int tag) { m_tag = tag; }
    int getTag() const { return m_tag; }
    virtual void setName(const std::string& name) { m_name = name; }
    const std::string& getName() const { return m_name; }
    void setUserData(void* data) { m_userData = data; }
    void* getUserData() const { return m_userData; }
    void setUserObject(Ref* object) { m_userObject = object; }
    Ref* getUserObject() const { return m_userObject; }

    // --- stage
    // The engine calls these; subclasses call the base. The base enters the children; from its end on the
    // node runs.
    virtual void onEnter();
    // From the beginning of the base on the node no longer runs; then its children leave.
    virtual void onExit();
    bool isRunning() const { return m_running; }
    // Drops timers and actions here and below.
    virtual void cleanup();
    // For code that can't derive from the node: told after it has entered, and before it leaves.
    void setStageListener(std::function<void(bool entered)> listener) { m_onStage = std::move(listener); }

    // --- time. All of it waits while the node is off stage or paused.
    virtual Action* runAction(Action* action);
    void stopAction(Action* action);
    void stopActionByTag(int tag);
    void stopAllActions();
    Action* getActionByTag(int tag) const;
    size_t getNumberOfRunningActions() const;

    // Calls `update` every frame, before all timers.
    void scheduleUpdate() { scheduleUpdateWithPriority(0); }
    void scheduleUpdateWithPriority(int priority);
    void unscheduleUpdate();
    virtual void update(float seconds) {}

    // See Scheduler::schedule.
    template <class T>
    void schedule(void (T::*method)(float), float interval = 0, unsigned repeat = kRepeatForever,
                  float delay = 0) {
        T* target = static_cast<T*>(this);
        schedule([target, method](float seconds) { (target->*method)(seconds); }, TimerKey(method), interval,
                 repeat, delay);
    }
    void schedule(Scheduler::Callback callback, const TimerKey& key, float interval = 0,
                  unsigned repeat = kRepeatForever, float delay = 0);
    template <class T>
    void scheduleOnce(void (T::*method)(float), float delay) {
        schedule(method, 0, 0, delay);
    }
    void scheduleOnce(Scheduler::Callback callback, float delay, const TimerKey& key) {
        schedule(std::move(callback), key, 0, 0, delay);
    }
    void unschedule(const TimerKey& key);
    void unscheduleAllCallbacks();
    bool isScheduled(const TimerKey& key) const;
    void pause();
    void resume();
    bool isPaused() const { return m_paused; }

    // --- coordinates, right whenever they are asked for
    virtual Mat4 getNodeToParentTransform() const;
    Mat4 getNodeToWorldTransform() const;
    Mat4 getWorldToNodeTransform() const { return getNodeToWorldTransform().getInversed(); }
    Vec2 convertToNodeSpace(const Vec2& world) const {
        return getWorldToNodeTransform().transformPoint(world);
    }
    Vec2 convertToWorldSpace(const Vec2& point) const {
        return getNodeToWorldTransform().transformPoint(point);
    }
    // The same from the anchor point.
    Vec2 convertToNodeSpaceAR(const Vec2& world) const {
        return convertToNodeSpace(world) - getAnchorPointInPoints();
    }
    Vec2 convertToWorldSpaceAR(const Vec2& point) const {
        return convertToWorldSpace(point + getAnchorPointInPoints());
    }

    // --- drawing
    // Draws the children behind, itself, then the children before it.
    virtual void visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags);
    virtual void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) {}
    // Which cameras see it. Children don't inherit it; the second argument sets the whole tree.
    virtual void setCameraMask(unsigned short mask, bool applyChildren = true);
    unsigned short getCameraMask() const { return m_cameraMask; }
    virtual void setProgramState(ProgramState* state);
    ProgramState* getProgramState() const { return m_programState; }
    // A state of its own for the program; null restores the usual look.
    void setProgram(Program* program);

    static EventDispatcher* getEventDispatcher();
    // What the application's touch records keep about this layer or widget while it is on stage.
    void* getTouchRecord() const { return m_touchRecord; }
    // The switches that the touch records work; only layers and widgets have any. Changes aren't recorded.
    struct TouchSwitches {
        bool touch = false, keys = false;
    };
    virtual TouchSwitches getTouchSwitches() const { return {}; }
    virtual void setTouchSwitches(const TouchSwitches& on) {}

protected:
    // Takes it away from its former node.
    void addPart(Node* part);
    // Layers and widgets are entered in the touch records (see Hooks.h).
    virtual bool isTouchTarget() const { return false; }
    // Whether the camera that the renderer draws for sees this node.
    bool isSeenBy(const Renderer* renderer) const;
    // The displayed colour or opacity has changed.
    virtual void updateColor() {}
    // Something of the place has changed. Cheap: it may be called many times a frame.
    virtual void onTransformChanged() {}
    // Whether a child is visited at all. It's asked in every frame.
    virtual bool isInSight(const Node& child) const { return true; }

private:
    friend class ActionManager;
    friend class Director;
    friend class EventDispatcher;

    Children& listOf(const Node* child) { return child->m_isPart ? m_parts : m_children; }
    Children partsAndChildren() const;
    bool passesColorTo(const Node* child) const { return child->m_isPart || m_cascadesColor; }
    bool passesOpacityTo(const Node* child) const { return child->m_isPart || m_cascadesOpacity; }
    void insertChild(Node* child);
    void attachChild(Node* child);
    void detachChild(Node* child, bool cleanup);
    void enter();
    void enterChildren();
    void exit();
    void tellStage(bool entered) const;
    bool isOnStage() const { return m_running || (m_entering && !m_leftEarly); }
    void placeChanged();

    Vec2 m_position;
    float m_positionZ = 0;
    Vec3 m_scale{1, 1, 1};
    Vec3 m_rotation;
    Vec2 m_skew;
    Vec2 m_anchor;
    Size m_contentSize;
    Color3B m_color = Color3B::WHITE, m_displayedColor = Color3B::WHITE;
    uint8_t m_opacity = 255, m_displayedOpacity = 255;
    bool m_cascadesColor = false, m_cascadesOpacity = false;
    bool m_visible = true, m_ignoresAnchor = false;
    bool m_running = false, m_paused = false;
    bool m_entering = false, m_leftEarly = false, m_exiting = false;  // within onEnter and onExit
    mutable bool m_transformDirty = true;
    mutable Mat4 m_transform;

    Node* m_parent = nullptr;
    Children m_children, m_parts;
    bool m_isPart = false;
    int m_localZOrder = 0;
    float m_globalZOrder = 0;
    int m_tag = kNoTag;
    std::string m_name;
    void* m_userData = nullptr;
    RefPtr<Ref> m_userObject;
    unsigned short m_cameraMask = 1;
    size_t m_actions = 0;
    std::vector<EventListener*> m_listeners;  // registered for this node
    // For the order in which listeners hear: the node's number among its siblings, its own among its
    // children, and when those were numbered.
    unsigned m_drawingNumber = 0, m_ownNumber = 0, m_sorting = 0;
    void* m_touchRecord = nullptr;
    std::function<void(bool)> m_onStage;
    RefPtr<ProgramState> m_programState;
};

// Nodes whose way of mixing with what lies behind them can be set.
class BlendProtocol {
public:
    virtual void setBlendFunc(const BlendFunc& blend) = 0;
    virtual const BlendFunc& getBlendFunc() const = 0;

protected:
    ~BlendProtocol() = default;
};

// Switches the passing on of colour and opacity for a whole tree.
void enableCascadeColorRecursively(Node* node, bool enabled);
void enableCascadeOpacityRecursively(Node* node, bool enabled);

}  // namespace engine
