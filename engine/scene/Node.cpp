/*
 * Keeps the tree of nodes: place, colour, children, life on stage, timers and drawing. Transforms
 * are worked out when asked for, while displayed colours are pushed down the tree at each change.
 * Parts are a second list of children that belong to the node itself and are drawn right after it.
 * Attaching a child to a running node makes it enter the stage, and detaching makes it leave; both
 * may run handlers that change the tree again. That is why loops walk over copies that own their
 * nodes and check the parent again before each step.
 */
#include "engine/scene/Node.h"

#include <algorithm>

#include "engine/actions/Action.h"
#include "engine/core/Census.h"
#include "engine/core/Log.h"
#include "engine/draw/Program.h"
#include "engine/scene/Director.h"
#include "engine/scene/Hooks.h"

namespace engine {
namespace {

Scheduler& scheduler() { return *Director::getInstance()->getScheduler(); }
ActionManager& actions() { return *Director::getInstance()->getActionManager(); }

// 255 is neutral and the result is rounded down: 128 under 128 gives 16384 / 255 = 64. The product
// is computed as int, so it can't overflow.
uint8_t share(uint8_t own, uint8_t parent) { return static_cast<uint8_t>(own * parent / 255); }

}  // namespace

Node::Node() { ++census.nodes; }

// Actions and timers go first, since scheduled functions hold a plain pointer to this node.
// Children may outlive it when somebody else owns them, so their parent pointer is cleared.
Node::~Node() {
    --census.nodes;
    stopAllActions();
    scheduler().unscheduleAllForTarget(this);
    if (!m_listeners.empty()) getEventDispatcher()->removeEventListenersForTarget(this);
    for (const RefPtr<Node>& child : partsAndChildren()) child->m_parent = nullptr;
}

Node* Node::create() { return make<Node>(); }

// --- place

void Node::placeChanged() {
    // Marked before the hook runs, so a hook that asks for the transform gets the new one.
    m_transformDirty = true;
    onTransformChanged();
}

void Node::setPosition(const Vec2& position) {
    if (m_position == position) return;
    m_position = position;
    placeChanged();
}

void Node::setPositionZ(float z) {
    m_positionZ = z;
    placeChanged();
}

// Each of the two calls may run the hook, so it can run twice; with x and y unchanged it runs
// once, for z.
void Node::setPosition3D(const Vec3& position) {
    setPositionZ(position.z);
    setPosition(Vec2{position.x, position.y});
}

void Node::setScale(float x, float y) {
    m_scale.x = x;
    m_scale.y = y;
    placeChanged();
}

void Node::setScaleX(float x) { setScale(x, m_scale.y); }
void Node::setScaleY(float y) { setScale(m_scale.x, y); }

void Node::setScaleZ(float z) {
    m_scale.z = z;
    placeChanged();
}

// Sets the turn about z and leaves those about x and y, while `setRotation3D` replaces all three.
void Node::setRotation(float degrees) {
    m_rotation.z = degrees;
    placeChanged();
}

void Node::setRotation3D(const Vec3& degrees) {
    m_rotation = degrees;
    placeChanged();
}

void Node::setSkewX(float degrees) {
    m_skew.x = degrees;
    placeChanged();
}

void Node::setSkewY(float degrees) {
    m_skew.y = degrees;
    placeChanged();
}

void Node::setAnchorPoint(const Vec2& anchor) {
    m_anchor = anchor;
    placeChanged();
}

void Node::setIgnoreAnchorPointForPosition(bool ignore) {
    m_ignoresAnchor = ignore;
    placeChanged();
}

void Node::setContentSize(const Size& size) {
    if (m_contentSize == size) return;
    m_contentSize = size;
    placeChanged();
}

// The node's own size carried into its parent's space; children that stick out don't count.
Rect Node::getBoundingBox() const {
    return transformRect({Vec2(), getContentSize()}, getNodeToParentTransform());
}

// The factor on the right acts first: the anchor is moved to the origin, then come scale, skew,
// the turns about x, y and z, and at last the position. With position (100, 50), anchor (10, 10)
// in points and scale 2, the anchor point lands on (100, 50). If the anchor is ignored, the shift
// puts it on (110, 60), so without scale or turn the lower left corner lies on the position.
Mat4 Node::getNodeToParentTransform() const {
    if (!m_transformDirty) return m_transform;
    const Vec2 anchor = getAnchorPointInPoints();
    const Vec2 shift = m_ignoresAnchor ? anchor : Vec2();
    Mat4 transform = Mat4::translation(m_position.x + shift.x, m_position.y + shift.y, m_positionZ);
    // Nodes turn with the clock about z; a positive turn about x brings the upper edge nearer.
    if (m_rotation.z != 0) transform = transform * Mat4::rotationZ(-toRadians(m_rotation.z));
    // Factors that would change nothing are left out, which saves a matrix product for each.
    if (m_rotation.y != 0) transform = transform * Mat4::rotationY(toRadians(m_rotation.y));
    if (m_rotation.x != 0) transform = transform * Mat4::rotationX(toRadians(m_rotation.x));
    if (m_skew != Vec2()) {
        Mat4 skew;
        skew.m[4] = std::tan(toRadians(m_skew.x));
        skew.m[1] = std::tan(toRadians(m_skew.y));
        transform = transform * skew;
    }
    if (m_scale != Vec3{1, 1, 1}) transform = transform * Mat4::scale(m_scale.x, m_scale.y, m_scale.z);
    if (anchor != Vec2()) transform = transform * Mat4::translation(-anchor.x, -anchor.y, 0);
    m_transform = transform;
    m_transformDirty = false;
    return m_transform;
}

// Only the step to the parent is cached, never this product, so a moving parent needn't mark its
// descendants.
Mat4 Node::getNodeToWorldTransform() const {
    Mat4 transform = getNodeToParentTransform();
    for (const Node* parent = m_parent; parent; parent = parent->m_parent) {
        transform = parent->getNodeToParentTransform() * transform;
    }
    return transform;
}

// --- colour

void Node::setColor(const Color3B& color) {
    // White stands in when there is no parent or it passes no colour on; `share` then leaves the
    // own colour as it is.
    m_color = color;
    updateDisplayedColor(m_parent && m_parent->passesColorTo(this) ? m_parent->m_displayedColor
                                                                   : Color3B::WHITE);
}

void Node::setOpacity(uint8_t opacity) {
    m_opacity = opacity;
    updateDisplayedOpacity(m_parent && m_parent->passesOpacityTo(this) ? m_parent->m_displayedOpacity : 255);
}

// Parts take the colour whatever the cascade flag says; the flag concerns the children alone.
// `updateColor` runs after the new value is stored, and before the nodes below get theirs.
void Node::updateDisplayedColor(const Color3B& parent) {
    m_displayedColor = {share(m_color.r, parent.r), share(m_color.g, parent.g), share(m_color.b, parent.b)};
    updateColor();
    for (const RefPtr<Node>& part : m_parts) part->updateDisplayedColor(m_displayedColor);
    if (!m_cascadesColor) return;
    for (const RefPtr<Node>& child : m_children) child->updateDisplayedColor(m_displayedColor);
}

void Node::updateDisplayedOpacity(uint8_t parent) {
    m_displayedOpacity = share(m_opacity, parent);
    updateColor();
    for (const RefPtr<Node>& part : m_parts) part->updateDisplayedOpacity(m_displayedOpacity);
    if (!m_cascadesOpacity) return;
    for (const RefPtr<Node>& child : m_children) child->updateDisplayedOpacity(m_displayedOpacity);
}

// Children return to their own colour when the flag goes off. Parts are left out because they get
// the colour either way.
void Node::setCascadeColorEnabled(bool enabled) {
    if (m_cascadesColor == enabled) return;
    m_cascadesColor = enabled;
    for (const RefPtr<Node>& child : m_children)
        child->updateDisplayedColor(enabled ? m_displayedColor : Color3B::WHITE);
}

void Node::setCascadeOpacityEnabled(bool enabled) {
    if (m_cascadesOpacity == enabled) return;
    m_cascadesOpacity = enabled;
    for (const RefPtr<Node>& child : m_children)
        child->updateDisplayedOpacity(enabled ? m_displayedOpacity : 255);
}

// Reaches the children present now; one added later keeps its own flag.
void enableCascadeColorRecursively(Node* node, bool enabled) {
    node->setCascadeColorEnabled(enabled);
    for (const RefPtr<Node>& child : node->getChildren()) enableCascadeColorRecursively(child, enabled);
}

void enableCascadeOpacityRecursively(Node* node, bool enabled) {
    node->setCascadeOpacityEnabled(enabled);
    for (const RefPtr<Node>& child : node->getChildren()) enableCascadeOpacityRecursively(child, enabled);
}

// --- the tree

void Node::insertChild(Node* child) {
    // The list must stay sorted by z order, since both this search and `visit` rely on it. A
    // newcomer goes behind its equals: into -1, 0, 0, 5 another 0 is put before the 5.
    Children& list = listOf(child);
    const auto place =
        std::upper_bound(list.begin(), list.end(), child->m_localZOrder,
                         [](int order, const RefPtr<Node>& other) { return order < other->m_localZOrder; });
    list.insert(place, child);
}

// Entering comes last, so the child's `onEnter` finds its parent, its place in the list and its
// colours settled.
void Node::attachChild(Node* child) {
    child->m_parent = this;
    insertChild(child);
    if (passesColorTo(child)) child->updateDisplayedColor(m_displayedColor);
    if (passesOpacityTo(child)) child->updateDisplayedOpacity(m_displayedOpacity);
    if (m_running) child->enter();
}

// The old parent may own the last reference, hence `alive`. Actions and timers survive the move
// because nothing is cleaned up. The mark is set before `attachChild`, which asks `listOf` where
// the part belongs.
void Node::addPart(Node* part) {
    const RefPtr<Node> alive = part;
    part->removeFromParentAndCleanup(false);
    part->m_isPart = true;
    attachChild(part);
}

// Returns a copy that owns its nodes, so callers can go on while handlers add, remove or release
// some of them.
Node::Children Node::partsAndChildren() const {
    Children all = m_parts;
    all.insert(all.end(), m_children.begin(), m_children.end());
    return all;
}

void Node::addChild(Node* child, int localZOrder, int tag) {
    const Node* root = this;
    while (root->m_parent) root = root->m_parent;
    // A child without a parent can hold this node only if it is the root of this very tree, so the
    // comparison with the root is enough to rule out a circle. It also stops a root from being
    // added to itself. A refused child is left unattached.
    if (!child || child->m_parent || child == root) {
        log("addChild: the child is missing, has a parent already, or holds this node");
        return;
    }
    child->m_localZOrder = localZOrder;
    child->m_tag = tag;
    attachChild(child);
}

// A missing child is handed on, so that it is logged in one place. Otherwise the child's tag stays
// as it was.
void Node::addChild(Node* child, int localZOrder, const std::string& name) {
    if (child) child->setName(name);
    addChild(child, localZOrder, child ? child->getTag() : kNoTag);
}

// The child leaves the stage while its parent pointer still stands, so its `onExit` can reach the
// parent. The caller must own both nodes, because erasing the entry may release the last reference
// to the child, which is still used below. Colours then return to the neutral share, and the part
// mark is cleared last, after `listOf` has been asked.
void Node::detachChild(Node* child, bool cleanup) {
    child->exit();
    if (child->m_parent != this) return;  // its own onExit has removed or moved it
    if (cleanup) child->cleanup();
    child->m_parent = nullptr;
    std::erase_if(listOf(child), [child](const RefPtr<Node>& other) { return other == child; });
    if (passesColorTo(child)) child->updateDisplayedColor(Color3B::WHITE);
    if (passesOpacityTo(child)) child->updateDisplayedOpacity(255);
    child->m_isPart = false;
}

void Node::removeChild(Node* child, bool cleanup) {
    if (!child || child->m_parent != this) return;
    // Handlers in the child may release this node, and the list may be the child's last owner.
    const RefPtr<Node> self = this, alive = child;
    detachChild(child, cleanup);
}

// Removes the children and leaves the parts. One child's exit may remove another, so each is
// checked again.
void Node::removeAllChildrenWithCleanup(bool cleanup) {
    const RefPtr<Node> self = this;
    const Children children = m_children;
    for (const RefPtr<Node>& child : children) {
        if (child->m_parent == this) detachChild(child, cleanup);
    }
}

// If the parent held the last reference, the node is gone on return; a caller that goes on using
// it must own it.
void Node::removeFromParentAndCleanup(bool cleanup) {
    if (m_parent) m_parent->removeChild(this, cleanup);
}

// Looks at direct children only; the first match wins.
Node* Node::getChildByTag(int tag) const {
    for (const RefPtr<Node>& child : getChildren()) {
        if (child->m_tag == tag) return child;
    }
    return nullptr;
}

Node* Node::getChildByName(std::string_view name) const {
    for (const RefPtr<Node>& child : getChildren()) {
        if (child->m_name == name) return child;
    }
    return nullptr;
}

// Null if the top of the tree isn't a scene. The scene needn't be running.
Scene* Node::getScene() const {
    const Node* top = this;
    while (top->m_parent) top = top->m_parent;
    return const_cast<Scene*>(dynamic_cast<const Scene*>(top));
}

// Without a parent the number is just stored; `addChild` overwrites it, `addPart` uses it.
// Otherwise the node is taken out and inserted again, behind those of equal order, and `self`
// keeps it alive in between.
void Node::setLocalZOrder(int order) {
    if (m_localZOrder == order) return;
    m_localZOrder = order;
    if (!m_parent) return;
    const RefPtr<Node> self = this;
    std::erase_if(m_parent->listOf(this), [this](const RefPtr<Node>& other) { return other == this; });
    m_parent->insertChild(this);
}

// --- stage

// A node may leave the stage while it enters, taken by itself or by a child; the rest of its onEnter then
// does nothing.
void Node::enter() {
    if (isOnStage()) return;
    const RefPtr<Node> self = this;
    m_entering = true;
    // `onExit` sets this flag if it runs while `m_entering` holds, which tells the unfinished
    // `onEnter` to stop.
    m_leftEarly = false;
    onEnter();
    m_entering = m_leftEarly = false;
    if (m_running) tellStage(true);
}

void Node::exit() {
    if (!isOnStage() || m_exiting) return;
    const RefPtr<Node> self = this;
    const Node* const parent = m_parent;
    m_exiting = true;
    // The listener hears of leaving while the node still runs, and not at all if entering never
    // finished.
    if (m_running && !m_entering) tellStage(false);
    onExit();
    m_exiting = false;
    if (m_parent && m_parent != parent && m_parent->m_running) enter();  // it has moved to another one
}

// The listener may replace itself.
void Node::tellStage(bool entered) const {
    const auto listener = m_onStage;
    if (listener) listener(entered);
}

void Node::enterChildren() {
    // A child's own onEnter may add and remove others.
    const Children children = partsAndChildren();
    for (const RefPtr<Node>& child : children) {
        // Skips a child that a sibling has removed, and lets no more enter once this node has
        // left.
        if (child->m_parent == this && !m_leftEarly) child->enter();
    }
}

// Children enter before their parent counts as running. A child added during that pass isn't
// entered by `attachChild`, which looks at `m_running`, so a second pass follows; for those
// already on stage `enter` returns at once.
void Node::onEnter() {
    if (m_running) return;  // it has left and come back meanwhile
    enterChildren();
    if (m_leftEarly) return;
    m_running = true;
    enterChildren();  // those that came meanwhile
    if (!m_running) return;
    // A pause asked for by `pause` outlasts leaving and entering the stage.
    if (!m_paused) scheduler().resumeTarget(this);
    if (TouchRecords* records = isTouchTarget() ? TouchRecords::installed() : nullptr) {
        m_touchRecord = records->nodeEntered(this);
    }
}

void Node::onExit() {
    // The records restore the switches of a node that still runs.
    if (TouchRecords* records = m_touchRecord ? TouchRecords::installed() : nullptr) records->nodeExits(this);
    m_touchRecord = nullptr;
    m_running = false;
    // Leaves word for an `onEnter` further up the call stack; false when the node had entered
    // completely.
    m_leftEarly = m_entering;
    // Timers are only paused here and go on after the next `onEnter`; `cleanup` is what removes
    // them.
    scheduler().pauseTarget(this);
    const Children children = partsAndChildren();
    for (const RefPtr<Node>& child : children) {
        if (child->m_parent == this) child->exit();
    }
}

// Works down the whole subtree, so a removed branch starts afresh if it is added again.
void Node::cleanup() {
    stopAllActions();
    unscheduleAllCallbacks();
    const Children children = partsAndChildren();
    for (const RefPtr<Node>& child : children) child->cleanup();
}

// --- time

Action* Node::runAction(Action* action) { return actions().addAction(action, this); }

void Node::stopAction(Action* action) { actions().removeAction(action); }
void Node::stopActionByTag(int tag) { actions().removeActionByTag(tag, this); }
void Node::stopAllActions() {
    // The count spares the manager a call for a node without actions, as in the destructor.
    if (m_actions > 0) actions().removeAllActionsFromTarget(this);
}
Action* Node::getActionByTag(int tag) const { return actions().getActionByTag(tag, this); }
size_t Node::getNumberOfRunningActions() const { return m_actions; }

void Node::scheduleUpdateWithPriority(int priority) {
    scheduler().scheduleUpdate(
        this, [this](float seconds) { update(seconds); }, priority);
    // A node off stage or paused must not be called, so the new timer waits for `onEnter` or
    // `resume`.
    if (!m_running || m_paused) scheduler().pauseTarget(this);
}

void Node::unscheduleUpdate() { scheduler().unscheduleUpdate(this); }

void Node::schedule(Scheduler::Callback callback, const TimerKey& key, float interval, unsigned repeat,
                    float delay) {
    scheduler().schedule(this, key, std::move(callback), interval, repeat, delay);
    if (!m_running || m_paused) scheduler().pauseTarget(this);
}

void Node::unschedule(const TimerKey& key) { scheduler().unschedule(this, key); }

void Node::unscheduleAllCallbacks() { scheduler().unscheduleAllForTarget(this); }

bool Node::isScheduled(const TimerKey& key) const {
    return scheduler().isScheduled(const_cast<Node*>(this), key);
}

void Node::pause() {
    m_paused = true;
    scheduler().pauseTarget(this);
}

// Off stage this only clears the flag, and `onEnter` starts the timers later.
void Node::resume() {
    m_paused = false;
    if (m_running) scheduler().resumeTarget(this);
}

// --- drawing

void Node::visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) {
    // An invisible node hides its whole subtree.
    if (!m_visible) return;
    const Mat4 transform = parentTransform * getNodeToParentTransform();
    const Children children = m_children;
    const auto show = [&](const RefPtr<Node>& child) {
        if (isInSight(*child)) child->visit(renderer, transform, parentFlags);
    };
    // The index runs on through the sorted list: with orders -2, -1, 0 and 3, the first two are
    // drawn, then the node, its parts, and at last 0 and 3. Parts are copied after `draw`, so
    // those it adds are shown in the same frame.
    size_t next = 0;
    for (; next < children.size() && children[next]->m_localZOrder < 0; ++next) show(children[next]);
    if (isSeenBy(renderer)) draw(renderer, transform, parentFlags);
    const Children parts = m_parts;
    for (const RefPtr<Node>& part : parts) part->visit(renderer, transform, parentFlags);
    for (; next < children.size(); ++next) show(children[next]);
}

// The mask goes to nodes present now; one attached later keeps its own.
void Node::setCameraMask(unsigned short mask, bool applyChildren) {
    m_cameraMask = mask;
    if (!applyChildren) return;
    for (const RefPtr<Node>& child : partsAndChildren()) child->setCameraMask(mask, true);
}

void Node::setProgramState(ProgramState* state) { m_programState = state; }
// Makes a state of its own for this node, so nodes with the same program don't share one; null
// takes the state away.
void Node::setProgram(Program* program) { setProgramState(program ? make<ProgramState>(program) : nullptr); }

EventDispatcher* Node::getEventDispatcher() { return Director::getInstance()->getEventDispatcher(); }

}  // namespace engine
