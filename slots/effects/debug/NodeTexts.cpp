/*
 * Puts into words what a node is and what it is drawn with, without changing it. The class name
 * comes from run-time type information; the resources are found by casting to one known class
 * after another, where the first match decides. GetNodeResourcePath accepts null and writes fuller
 * text, such as all animations and skins of a skeleton. GetNodeResourceInfo needs a node, tells
 * only what a skeleton is playing, and also knows cap insets and button images. Both use the same
 * helpers for paths and labels.
 */
#include "slots/effects/debug/NodeTexts.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>
#include <typeinfo>

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

namespace {

// Tracks 0 to 7 are asked; an animation on a higher one isn't listed.
constexpr int kTracksLookedAt = 8;

void AddToList(std::string& list, const std::string& entry) { list += (list.empty() ? "" : ", ") + entry; }

// From the folder of the game's files on.
std::string ShortPath(const std::string& path) {
    // A path outside this folder is returned whole.
    const std::string root = FileUtils::getInstance()->getWritablePath();
    return path.starts_with(root) ? path.substr(root.size()) : path;
}

// The substitute text serves for a null sprite, for one without a texture and for a texture
// without a path, so callers needn't check any of these first.
std::string PathOf(const Sprite* sprite, const char* otherwise) {
    const Texture2D* texture = sprite ? sprite->getTexture() : nullptr;
    return texture && !texture->getPath().empty() ? ShortPath(texture->getPath()) : otherwise;
}

// The caller's title goes between the text and the font. The size is added only for a system font,
// which is known by its empty file name.
std::string DescribeLabel(const Label& label, const std::string& fontTitle) {
    const std::string &text = label.getString(), &font = label.getFontFile();
    const std::string size = FormatText("\nFont Size: %.1f", label.getTTFConfig().fontSize);
    return "Text: " + (text.empty() ? "(empty)" : '"' + text + '"') + fontTitle +
           (font.empty() ? "System Font" + size : ShortPath(font));
}

// The skeleton must have its data, which is used without a check. Tracks that play nothing are
// skipped, but the others keep their own number in the text.
std::string DescribeSkeleton(const SkeletonAnimation& skeleton) {
    const SkeletonData& data = *skeleton.getSkeletonData();
    std::string animations, tracks, skins;
    for (const SkeletonClip& clip : data.animations) AddToList(animations, clip.name);
    for (const auto& skin : data.skins) AddToList(skins, skin.first);
    for (int track = 0; track < kTracksLookedAt; ++track)
        if (const TrackEntry* entry = skeleton.getCurrent(track))
            tracks += FormatText("\nCur Animations[%d]: %s(%.2fs)", track, entry->animation->name,
                                 entry->animation->duration);
    return FormatText("\nAll Animations (%d): %s%s\nAll Skins (%d): %s", data.animations.size(), animations,
                      tracks, data.skins.size(), skins);
}

std::string CurrentAnimations(const SkeletonAnimation& skeleton) {
    // A skeleton without any animations gets another text than one that is merely idle.
    if (skeleton.getSkeletonData()->animations.empty()) return "Skeleton data not available";
    std::string playing;
    for (int track = 0; track < kTracksLookedAt; ++track)
        if (const TrackEntry* entry = skeleton.getCurrent(track))
            AddToList(playing, FormatText("%s(%.2fs)", entry->animation->name, entry->animation->duration));
    return playing.empty() ? "No active animations" : "Current Animations: " + playing;
}

}  // namespace

std::string CleanTypeName(const Node& node) {
    // The demangler returns memory from malloc, which is why free is the deleter. On failure it
    // returns null, which ends as "Unknown".
    const std::unique_ptr<char, decltype(&std::free)> plain(
        abi::__cxa_demangle(typeid(node).name(), nullptr, nullptr, nullptr), &std::free);
    std::string_view name = plain ? plain.get() : "";
    // Each prefix is tried once, in this order, so "engine::ui::Button" loses first "engine::" and
    // then "ui::". The view points into the demangled buffer, so the result is copied before that
    // is freed.
    for (const std::string_view lead : {"engine::", "ui::", "SLOTCOMMON_NS::"})
        if (name.starts_with(lead)) name.remove_prefix(lead.size());
    return name.empty() ? "Unknown" : std::string(name);
}

std::string GetNodeResourcePath(const Node* node) {
    if (!node) return "Node is null";
    if (const auto* sprite = dynamic_cast<const Sprite*>(node)) {
        if (!sprite->getTexture()) return "Sprite: No texture found";
        // The empty substitute tells a texture without a path from a missing texture, which has
        // been dealt with above.
        const std::string path = PathOf(sprite, "");
        return path.empty() ? "Sprite Frame: Texture not available" : "Sprite Frame Texture: " + path;
    }
    if (const auto* label = dynamic_cast<const Label*>(node)) {
        // Only the ending of the file name decides; anything else, even an empty name, counts as
        // TTF.
        const char* kind = label->getFontFile().ends_with(".fnt") ? "BMFONT" : "TTF";
        return "\nLabel: \n" + DescribeLabel(*label, FormatText("\n%s Font Resource Path: ", kind));
    }
    if (const auto* skeleton = dynamic_cast<const SkeletonAnimation*>(node))
        return DescribeSkeleton(*skeleton);
    if (const auto* particles = dynamic_cast<const ParticleSystem*>(node)) {
        const Texture2D* texture = particles->getTexture();
        return "Particle System: " + (texture ? ShortPath(texture->getPath()) : "No texture found");
    }
    return "No sprite or particle found";
}

std::string GetNodeResourceInfo(const Node& node) {
    // A Scale9Sprite is a Sprite too, so it has to be asked for first, or its cap insets would
    // never be shown.
    if (const auto* sprite = dynamic_cast<const Scale9Sprite*>(&node)) {
        const Rect& insets = sprite->getCenterRect();
        return (sprite->getTexture() ? "Texture: " + PathOf(sprite, "Not available")
                                     : "Scale9Sprite Texture: No texture found") +
               FormatText("\nCap Insets: (%.1f, %.1f, %.1f, %.1f)", insets.origin.x, insets.origin.y,
                          insets.size.width, insets.size.height);
    }
    if (const auto* sprite = dynamic_cast<const Sprite*>(&node))
        return "Texture: " + PathOf(sprite, sprite->getTexture() ? "Not available" : "No texture found");
    if (const auto* skeleton = dynamic_cast<const SkeletonAnimation*>(&node))
        return CurrentAnimations(*skeleton);
    if (const auto* label = dynamic_cast<const Label*>(&node)) return DescribeLabel(*label, "\nFont: ");
    if (const auto* button = dynamic_cast<const ui::Button*>(&node)) {
        // The first two entries are the normal and the pressed image. Either may be null, which
        // PathOf turns into "No image".
        const auto looks = button->GetBtnSpritePointer();
        return "Button Resources:\nNormal: " + PathOf(looks[0], "No image") +
               "\nPressed: " + PathOf(looks[1], "No image");
    }
    return "No special resource info";
}

}  // namespace SLOTCOMMON_NS
