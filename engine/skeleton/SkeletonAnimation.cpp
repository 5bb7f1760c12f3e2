/*
 * Turns playing animation tracks into bone places, and these into textured quads and positions for
 * the nodes attached to slots. An update advances `m_tracks`, rebuilds `m_pose` from `m_base` plus
 * the tracks, lets `arrange` derive `m_places` from it, and only then calls the listeners.
 * Drawing, the bounding box and the state queries read `m_pose` and `m_places`, so code that moves
 * bones has to call `arrange` before they are used again. Since `m_pose` is rebuilt each time, a
 * change that should outlast the next update has to go into `m_base` as well.
 */
#include "engine/skeleton/SkeletonAnimation.h"

#include <algorithm>

#include "engine/draw/DrawNode.h"

namespace engine {
namespace {

// Time steps that are longer come from a division by zero.
constexpr double kLongestStep = 1e6;

// Clamping comes first because the cast is undefined for values a byte can't hold. The fraction is
// cut off, not rounded: 0.5 gives 127.
uint8_t toByte(float part) { return static_cast<uint8_t>(std::clamp(part, 0.0f, 1.0f) * 255); }

}  // namespace

// Only Additive and Normal depend on `premultiplied`; Multiply and Screen use the same factors
// either way. Normal leaves the switch and gets one of the two ready-made alpha functions.
BlendFunc blendFuncOf(SlotBlend blend, bool premultiplied) {
    constexpr uint32_t kOne = 1, kOneMinusSourceColor = 0x301, kSourceAlpha = 0x302,
                       kOneMinusSourceAlpha = 0x303, kTargetColor = 0x306;
    switch (blend) {
        case SlotBlend::Additive: return {premultiplied ? kOne : kSourceAlpha, kOne};
        case SlotBlend::Multiply: return {kTargetColor, kOneMinusSourceAlpha};
        case SlotBlend::Screen: return {kOne, kOneMinusSourceColor};
        case SlotBlend::Normal: break;
    }
    return premultiplied ? BlendFunc::ALPHA_PREMULTIPLIED : BlendFunc::ALPHA_NON_PREMULTIPLIED;
}

void setNodeBlendMode(Node* node, const BlendFunc& premultiplied, const BlendFunc& straight) {
    if (!node) return;
    if (auto* blends = dynamic_cast<BlendProtocol*>(node)) {
        blends->setBlendFunc(node->isOpacityModifyRGB() ? premultiplied : straight);
    }
    // A copy, so that the loop keeps going over the same children even if a call below changes the
    // node's own list.
    const Node::Children children = node->getChildren();
    for (const RefPtr<Node>& child : children) setNodeBlendMode(child, premultiplied, straight);
}

// `m_base`, `m_pose` and `m_shown` are built from `m_data`, which therefore has to stay declared
// before them. `arrange` fills `m_places` right away, because states may be asked for before the
// first update.
SkeletonAnimation::SkeletonAnimation(SkeletonData* data)
    : m_data(data ? data : make<SkeletonData>()),
      m_base(*m_data),
      m_pose(m_base),
      m_shown(m_data->slots.size()) {
    arrange();
}

SkeletonAnimation* SkeletonAnimation::createWithJsonFile(const std::string& skeletonFile,
                                                         const std::string& atlasFile, float scale) {
    return createWithData(SkeletonData::createWithFiles(skeletonFile, atlasFile, scale));
}

// Goes through the same loader as the JSON variant, so both accept the same files.
SkeletonAnimation* SkeletonAnimation::createWithBinaryFile(const std::string& skeletonFile,
                                                           const std::string& atlasFile, float scale) {
    return createWithJsonFile(skeletonFile, atlasFile, scale);
}

// --- animations

TrackEntry* SkeletonAnimation::setAnimation(int track, const std::string& name, bool loop) {
    const SkeletonClip* clip = findAnimation(name);
    if (!clip) return nullptr;
    // Has to be asked before `set` changes the track. Only a track that hasn't begun is posed at
    // once; otherwise the change becomes visible with the next update. `showPose` calls no
    // listeners, so none runs inside this method.
    const bool isFirst = !m_tracks.hasBegun(track);
    TrackEntry* entry = m_tracks.set(track, *clip, loop);
    if (isFirst) showPose();
    return entry;
}

TrackEntry* SkeletonAnimation::addAnimation(int track, const std::string& name, bool loop, float delay) {
    const SkeletonClip* clip = findAnimation(name);
    if (!clip) return nullptr;
    const bool isFirst = !m_tracks.hasBegun(track);
    TrackEntry* entry = m_tracks.add(track, *clip, loop, delay);
    if (isFirst) showPose();
    return entry;
}

void SkeletonAnimation::clearTracks() {
    m_tracks.clear();
    // The next `showPose` starts from `m_base`. Without this copy the skeleton would jump back to
    // the pose it had before the animations.
    m_base = m_pose;
}

void SkeletonAnimation::clearTrack(int track) {
    m_tracks.clear(track);
    // `m_pose` also holds what the other tracks did to it, so their present effect becomes part of
    // the base too.
    m_base = m_pose;
}

void SkeletonAnimation::setTrackCompleteListener(TrackEntry* entry, TrackCallback callback) {
    // An entry that `m_tracks` no longer finds is ignored, and the callback is dropped.
    if (SkeletonTracks::Entry* found = m_tracks.find(entry)) found->onComplete = std::move(callback);
}

void SkeletonAnimation::setTrackEventListener(TrackEntry* entry, TrackEventCallback callback) {
    if (SkeletonTracks::Entry* found = m_tracks.find(entry)) found->onEvent = std::move(callback);
}

void SkeletonAnimation::onEnter() {
    Node::onEnter();
    scheduleUpdate();
}

void SkeletonAnimation::update(float seconds) {
    const double passed = static_cast<double>(seconds) * m_timeScale;
    // A negative product, as from a time scale of -1, or one that is not a number fails the
    // comparison and counts as 0, so time never runs backwards. The pose is still rebuilt and
    // waiting news is still told, which is how a paused skeleton reports an animation that was
    // just set.
    m_tracks.advance(passed > 0 ? std::min(passed, kLongestStep) : 0);
    showPose();
    tellNews();
}

// Starting again from `m_base` each time keeps the effect of one update from piling up on that of
// the one before.
void SkeletonAnimation::showPose() {
    m_pose = m_base;
    m_tracks.apply(m_pose);
    arrange();
}

// Whoever takes the node away may be gone afterwards, and with it what the listeners refer to. An update
// inside a listener only adds to the news.
void SkeletonAnimation::tellNews() {
    // A listener that calls `update` gets here again. The outer loop is still running and will
    // reach the added news, so the order is kept and calls don't nest.
    if (m_telling) return;
    // Holds this node until the method ends, since members are still used after a listener has
    // removed it.
    const RefPtr<Node> alive(this);
    const Node* parent = getParent();
    const bool wasRunning = isRunning();
    // Checks before each call whether the node lost its parent or stopped running since the start.
    // A node that had no parent and wasn't running to begin with never counts as taken away. If a
    // listener removes the node, the next `tell` notices it and returns false, which ends the
    // loop.
    const auto tell = [&](const auto& listener, auto&&... news) {
        const bool takenAway = (parent && !getParent()) || (wasRunning && !isRunning());
        // A listener may replace itself while it runs; the copy keeps the running function from
        // being destroyed.
        const auto copy = listener;
        if (copy && !takenAway) copy(news...);
        return !takenAway;
    };
    using Kind = SkeletonTracks::News::Kind;
    m_telling = true;
    for (bool present = true; present && !m_tracks.news.empty();) {
        // Taken out of the queue before any call, because listeners may add to the queue.
        const SkeletonTracks::News news = std::move(m_tracks.news.front());
        m_tracks.news.pop_front();
        SkeletonTracks::Entry* entry = news.entry.get();
        switch (news.kind) {
            case Kind::Start: present = tell(m_onStart, entry); break;
            case Kind::End: present = tell(m_onEnd, entry); break;
            // The entry's own listener comes first. `&&` skips the general one if the node was
            // already gone, and the second `tell` checks again in case the first listener removed
            // it.
            case Kind::Complete: present = tell(entry->onComplete, entry) && tell(m_onComplete, entry); break;
            case Kind::Event:
                present = tell(entry->onEvent, entry, news.event) && tell(m_onEvent, entry, news.event);
                break;
        }
    }
    // Empty already if the loop ran through; otherwise this drops what was left when the node was
    // taken away.
    m_tracks.news.clear();
    m_telling = false;
}

// --- pose

void SkeletonAnimation::setToSetupPose() {
    setBonesToSetupPose();
    setSlotsToSetupPose();
}

void SkeletonAnimation::setBonesToSetupPose() {
    // `m_pose` is reset so that the change shows now, `m_base` so that the next `showPose` starts
    // from it.
    m_base.resetBones(*m_data);
    m_pose.resetBones(*m_data);
    arrange();
}

void SkeletonAnimation::setSlotsToSetupPose() {
    m_base.resetSlots(*m_data);
    m_pose.resetSlots(*m_data);
    arrange();
}

bool SkeletonAnimation::setSkin(const std::string& name) {
    if (!m_data->skins.contains(name)) return false;
    m_skin = name;
    // The cached entries are compared by name only, and the same name can mean another picture in
    // the new skin, so all of them have to go.
    m_shown.assign(m_data->slots.size(), {});
    return true;
}

bool SkeletonAnimation::setAttachment(const std::string& slot, const std::string& attachment) {
    const int index = m_data->findSlot(slot);
    if (index < 0) return false;
    // Looked up in the current skin, before anything is changed. `m_shown` needs no reset here, as
    // `shownOn` notices the new name itself.
    if (!attachment.empty() && !m_data->findAttachment(m_skin, index, attachment)) return false;
    m_base.slots[static_cast<size_t>(index)].attachment = attachment;
    m_pose.slots[static_cast<size_t>(index)].attachment = attachment;
    return true;
}

// Finds the bones' places and brings the nodes on the slots there.
void SkeletonAnimation::arrange() {
    m_places.resize(m_data->bones.size());
    // One pass is enough only if each bone comes after its parent in `m_data->bones`, because the
    // parent's place is read from the same vector. A bone with a negative parent starts from a
    // default `BonePlace`.
    for (size_t i = 0; i < m_places.size(); ++i) {
        const int parent = m_data->bones[i].parent;
        m_places[i] =
            placeOf(m_pose.bones[i], parent < 0 ? BonePlace() : m_places[static_cast<size_t>(parent)]);
    }
    // Drops nodes that are gone or were moved elsewhere, so removing a child is all it takes to
    // stop it from following.
    std::erase_if(m_followers,
                  [this](const Follower& one) { return !one.node || one.node->getParent() != this; });
    // Works on a copy because setters on the nodes could lead back here and change `m_followers`.
    // The `RefPtr` below keeps each node while it is placed.
    const std::vector<Follower> followers = m_followers;
    for (const Follower& one : followers) {
        if (const RefPtr<Node> node = one.node.get()) place(node, one.slot, one.follow);
    }
}

bool SkeletonAnimation::attachNode(const std::string& slot, Node* node, const SlotFollow& follow) {
    const int index = m_data->findSlot(slot);
    if (index < 0 || !node || node->getParent()) return false;
    // Becoming a child comes first, since `arrange` throws out followers whose parent isn't this
    // node. Placing it right away spares it a frame in the wrong spot.
    addChild(node);
    m_followers.push_back({index, node, follow});
    place(node, index, follow);
    return true;
}

void SkeletonAnimation::place(Node* node, int slot, const SlotFollow& follow) const {
    const SlotState state = stateOf(slot);
    node->setPosition(state.position);
    if (follow.scale) node->setScale(state.scale.x, state.scale.y);
    if (follow.rotation) node->setRotation(state.rotation);
    if (follow.opacity) node->setOpacity(state.color.a);
    if (follow.color) node->setColor(Color3B(state.color));
    // Both variants are passed on because nodes below this one may keep their colours differently.
    if (follow.blend) setNodeBlendMode(node, blendFuncOf(state.blend, true), blendFuncOf(state.blend, false));
}

SkeletonAnimation::SlotState SkeletonAnimation::boneState(int bone) const {
    const auto index = static_cast<size_t>(bone);
    SlotState state;
    state.position = m_places[index].origin;
    state.tip = m_places[index]({m_data->bones[index].length, 0});
    // Bones turn counterclockwise and nodes clockwise, hence the sign: 30 on the bone becomes -30.
    state.rotation = -m_pose.bones[index].rotation;
    state.scale = {1, 1};
    // Multiplies the scales from the bone up to its root: 2 on the bone and 0.5 on its parent give
    // 1.
    for (int i = bone; i >= 0; i = m_data->bones[static_cast<size_t>(i)].parent) {
        const Vec2& scale = m_pose.bones[static_cast<size_t>(i)].scale;
        state.scale = {state.scale.x * scale.x, state.scale.y * scale.y};
    }
    return state;
}

SkeletonAnimation::SlotState SkeletonAnimation::stateOf(int slot) const {
    const SlotData& data = m_data->slots[static_cast<size_t>(slot)];
    const Color4F& color = m_pose.slots[static_cast<size_t>(slot)].color;
    SlotState state = boneState(data.bone);
    state.color = {toByte(color.r), toByte(color.g), toByte(color.b), toByte(color.a)};
    state.blend = data.blend;
    state.visible = shownOn(slot) != nullptr;
    return state;
}

bool SkeletonAnimation::getSlotState(const std::string& slot, SlotState& state) const {
    const int index = m_data->findSlot(slot);
    if (index >= 0) state = stateOf(index);
    return index >= 0;
}

bool SkeletonAnimation::getBoneState(const std::string& bone, SlotState& state) const {
    const int index = m_data->findBone(bone);
    if (index >= 0) state = boneState(index);
    return index >= 0;
}

// --- drawing

const SkeletonAttachment* SkeletonAnimation::shownOn(int slot) const {
    Shown& shown = m_shown[static_cast<size_t>(slot)];
    const std::string& name = m_pose.slots[static_cast<size_t>(slot)].attachment;
    // Looks the attachment up only when the pose has another name than last time. A failed lookup
    // is kept as null too, so it isn't repeated every frame.
    if (shown.name != name) shown = {name, m_data->findAttachment(m_skin, slot, name)};
    return shown.attachment;
}

void SkeletonAnimation::cornersOf(int slot, const SkeletonAttachment& attachment, Vec2 (&corners)[4]) const {
    const int bone = m_data->slots[static_cast<size_t>(slot)].bone;
    // The attachment's offset is relative to the bone, so it is placed like a child of it.
    const BonePlace middle = placeOf(attachment.offset, m_places[static_cast<size_t>(bone)]);
    const Vec2 half{attachment.size.width / 2, attachment.size.height / 2};
    // Bit 0 of `i` picks the right side, bit 1 the upper one. For a size of 40 by 20, `i` = 1
    // gives (20, -10), the lower right corner.
    for (int i = 0; i < 4; ++i) corners[i] = middle({i & 1 ? half.x : -half.x, i & 2 ? half.y : -half.y});
}

Quad SkeletonAnimation::quadOf(int slot, const SkeletonAttachment& attachment) const {
    const Color4F& own = m_pose.slots[static_cast<size_t>(slot)].color;
    const Color4F shown(Color4B(getDisplayedColor(), getDisplayedOpacity()));
    // With premultiplied colours the alpha also goes into red, green and blue: a red of 1 at alpha
    // 0.5 is sent as 0.5.
    const float alpha = own.a * shown.a, share = m_premultiplied ? alpha : 1;
    const Color4F color{own.r * shown.r * share, own.g * shown.g * share, own.b * shown.b * share, alpha};

    const Texture2D& texture = *attachment.frame->getTexture();
    const Rect& rect = attachment.frame->getRect();
    const auto width = static_cast<float>(texture.getPixelsWide()),
               height = static_cast<float>(texture.getPixelsHigh());
    Vec2 corners[4];
    cornersOf(slot, attachment, corners);
    Quad quad;
    for (int i = 0; i < 4; ++i) {
        // The picture's y runs downwards, so the lower corners take the largest y. A 64 by 32
        // region at (0, 0) in a 128 by 128 texture gives (0, 0.25) lower left and (0.5, 0) upper
        // right.
        const Vec2 inPicture{(i & 1 ? rect.getMaxX() : rect.getMinX()) / width,
                             (i & 2 ? rect.getMinY() : rect.getMaxY()) / height};
        quad.corners[i] = {{corners[i].x, corners[i].y, 0}, color, inPicture};
    }
    return quad;
}

void SkeletonAnimation::draw(Renderer* renderer, const Mat4& transform, uint32_t flags) {
    DrawOptions options{.order = getGlobalZOrder(), .state = getProgramState()};
    std::vector<Quad> quads;
    // Neighbours in the drawing order that share texture and blend go out in one call. Slots with
    // textures A, A, B, A take three calls; sorting them would change what covers what.
    for (const int slot : m_pose.order) {
        const SkeletonAttachment* attachment = shownOn(slot);
        if (!attachment || !attachment->frame || !attachment->frame->getTexture()) continue;
        Texture2D* texture = attachment->frame->getTexture();
        const SlotBlend mode = m_data->slots[static_cast<size_t>(slot)].blend;
        const BlendFunc blend = mode == SlotBlend::Normal ? m_blend : blendFuncOf(mode, m_premultiplied);
        if (texture != options.texture || blend != options.blend) {
            // Has to happen before `options` changes, as the collected quads belong to the old
            // texture and blend.
            if (!quads.empty()) renderer->drawQuads(options, transform, quads);
            quads.clear();
            options.texture = texture;
            options.blend = blend;
        }
        quads.push_back(quadOf(slot, *attachment));
    }
    if (!quads.empty()) renderer->drawQuads(options, transform, quads);
    if (m_debugSlots || m_debugBones) drawDebug(renderer, transform, flags);
}

void SkeletonAnimation::drawDebug(Renderer* renderer, const Mat4& transform, uint32_t flags) {
    DrawNode shapes(2);
    shapes.setGlobalZOrder(getGlobalZOrder());
    for (const int slot : m_pose.order) {
        const SkeletonAttachment* attachment = m_debugSlots ? shownOn(slot) : nullptr;
        if (!attachment) continue;
        Vec2 corners[4];
        cornersOf(slot, *attachment, corners);
        // `cornersOf` goes row by row; swapped, the last two make the outline run around the
        // picture instead of crossing itself.
        std::swap(corners[2], corners[3]);
        shapes.drawPoly(corners, true, {0, 0, 1, 1});
    }
    for (size_t i = 0; m_debugBones && i < m_places.size(); ++i) {
        const Vec2 tip = m_places[i]({m_data->bones[i].length, 0});
        shapes.drawLine(m_places[i].origin, tip, {1, 0, 0, 1});
        shapes.drawDot(m_places[i].origin, 3, {0, 1, 0, 1});
    }
    shapes.draw(renderer, transform, flags);
}

Rect SkeletonAnimation::getBoundingBox() const {
    std::vector<Vec2> points;
    for (const int slot : m_pose.order) {
        const SkeletonAttachment* attachment = shownOn(slot);
        if (!attachment) continue;
        Vec2 corners[4];
        cornersOf(slot, *attachment, corners);
        points.insert(points.end(), std::begin(corners), std::end(corners));
    }
    // Without any picture there are no points to start from, so the node's own box has to do.
    if (points.empty()) return Node::getBoundingBox();
    Vec2 least = points.front(), most = least;
    for (const Vec2& point : points) {
        least = {std::min(least.x, point.x), std::min(least.y, point.y)};
        most = {std::max(most.x, point.x), std::max(most.y, point.y)};
    }
    return transformRect({least, {most.x - least.x, most.y - least.y}}, getNodeToParentTransform());
}

}  // namespace engine
