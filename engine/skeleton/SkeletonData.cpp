/*
 * Turns a skeleton's JSON into bones, slots, skins and clips. SkeletonData::create sets the atlas
 * and hands the parsed file to a Reader, which fills the data in a fixed order: bones, slots,
 * skins, the slots' own pictures, clips. Names of bones and slots become indices on the way, and
 * lengths are multiplied by the scale. Damage throws DamagedFile; create catches it and gives
 * null, so half-filled data doesn't reach the caller. The find methods serve the Reader while it
 * works and the users of the data afterwards.
 */
#include "engine/skeleton/SkeletonData.h"

#include <algorithm>

#include "engine/core/Keyframes.h"
#include "engine/core/Log.h"
#include "engine/files/JsonFields.h"

namespace engine {
namespace {

using Json = rapidjson::Value;

// Bones and slots are looked up by walking through them.
constexpr rapidjson::SizeType kMostParts = 5000;

// Fills skeleton data from its file, part by part, since each refers to the ones before.
class Reader {
public:
    Reader(SkeletonData& data, float scale) : m_data(data), m_scale(scale) {}
    void read(const JsonFields& file);

private:
    BonePose readPose(const JsonFields& fields) const;
    void readBone(const JsonFields& fields);
    void readSlot(const JsonFields& fields);
    void readSkin(const std::string& name, const Json& slots);
    SkeletonAttachment readAttachment(const std::string& name, const JsonFields& fields) const;
    void readClip(const JsonFields& fields);
    void readTrack(SkeletonClip& clip, SkeletonTrack::Kind kind, int index, const JsonFields& fields,
                   const char* key) const;
    SkeletonKey readKey(SkeletonTrack::Kind kind, const Json& key) const;
    SkeletonOrder readOrder(const Json& key) const;
    int bone(const std::string& name) const;
    int slot(const std::string& name) const;
    void usePicture(int slot, const std::string& name);

    // Searched while it is still being filled: parents, skins and clips refer to what is in it so
    // far.
    SkeletonData& m_data;
    // Applies to lengths only: positions, bone lengths and picture sizes. Rotations and scale
    // factors stay as the file has them.
    const float m_scale;
};

// The length counts the time itself, so a key with x and y needs 3. It must be checked before an
// element is read, since rapidjson doesn't allow an index past the end.
float timeOf(const Json& key, size_t length) {
    if (!key.IsArray() || key.Size() < length) throw DamagedFile("a key of an animation is too short");
    const float time = jsonNumber(key[0]);
    if (time < 0) throw DamagedFile("a key of an animation has a negative time");
    return time;
}

// Takes the last key for the latest, so the keys must be sorted already. Without keys it is 0.
template <class Keys>
float lastTime(const Keys& keys) {
    return keys.empty() ? 0 : keys.back().time;
}

// Equal names aren't refused; the first one in the list is found and hides the others.
template <class Named>
int indexOf(const std::vector<Named>& list, const std::string& name) {
    const auto found =
        std::find_if(list.begin(), list.end(), [&](const Named& one) { return one.name == name; });
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

// Turns the -1 of findBone into DamagedFile, so that callers can store the index without a check.
// While bones are being read, it finds only those above the current one.
int Reader::bone(const std::string& name) const {
    const int index = m_data.findBone(name);
    if (index < 0) throw DamagedFile("there is no bone \"" + name + "\" so far");
    return index;
}

int Reader::slot(const std::string& name) const {
    const int index = m_data.findSlot(name);
    if (index < 0) throw DamagedFile("there is no slot \"" + name + "\"");
    return index;
}

// The order matters: slots name bones, skins name slots, usePicture must know what the skins
// describe, and clips name both bones and slots.
void Reader::read(const JsonFields& file) {
    if (file.list("bones").Size() > kMostParts || file.list("slots").Size() > kMostParts) {
        throw DamagedFile("too many bones or slots");
    }
    for (const Json& fields : file.list("bones")) readBone(fields);
    // A slot that names no bone hangs on bone 0, so there has to be one even if the file lists
    // none.
    if (m_data.bones.empty()) m_data.bones.emplace_back().name = "root";
    for (const Json& fields : file.list("slots")) readSlot(fields);
    for (const auto& skin : file.members("skins")) readSkin(jsonText(skin.name), skin.value);
    for (int i = 0; const SlotData& slot : m_data.slots) usePicture(i++, slot.attachment);
    for (const Json& fields : file.list("animations")) readClip(fields);
}

// The values stand in the order of BonePose's fields: position, scale, rotation. Only the position
// is a length and takes the scale of the skeleton.
BonePose Reader::readPose(const JsonFields& fields) const {
    return {fields.pair("at") * m_scale, fields.pair("scale", {1, 1}), fields.number("rotation")};
}

void Reader::readBone(const JsonFields& fields) {
    BoneData data{
        .name = fields.text("name"), .length = fields.number("length") * m_scale, .setup = readPose(fields)};
    // The bone isn't in the list yet, so its parent gets a lower index than its own. Going through
    // the bones in order therefore meets parents before children. A name that no earlier bone has
    // is damage.
    if (const Json* parent = fields.find("parent")) data.parent = bone(jsonText(*parent));
    m_data.bones.push_back(std::move(data));
}

void Reader::readSlot(const JsonFields& fields) {
    static const std::map<std::string, SlotBlend> kBlends = {{"normal", SlotBlend::Normal},
                                                             {"additive", SlotBlend::Additive},
                                                             {"multiply", SlotBlend::Multiply},
                                                             {"screen", SlotBlend::Screen}};
    SlotData data{
        .name = fields.text("name"), .attachment = fields.text("attachment"), .color = fields.color("color")};
    // Without this field the slot stays on bone 0, which read has made sure of.
    if (const Json* name = fields.find("bone")) data.bone = bone(jsonText(*name));
    // A missing blend counts as "normal", but a misspelt one is refused.
    const auto blend = kBlends.find(fields.text("blend", "normal"));
    if (blend == kBlends.end()) throw DamagedFile("slot \"" + data.name + "\" has an unknown blend");
    data.blend = blend->second;
    m_data.slots.push_back(std::move(data));
}

void Reader::readSkin(const std::string& name, const Json& slots) {
    // For "default" this finds the skin that the data starts with and fills it. An empty skin is
    // kept too.
    auto& skin = m_data.skins[name];
    if (!slots.IsObject()) throw DamagedFile("skin \"" + name + "\" is not an object");
    for (const auto& entry : slots.GetObject()) {
        const int index = slot(jsonText(entry.name));
        if (!entry.value.IsObject())
            throw DamagedFile("skin \"" + name + "\" has a slot that is not an object");
        for (const auto& picture : entry.value.GetObject()) {
            const std::string attachment = jsonText(picture.name);
            // The key has the slot's index as well as the name, so the same name can mean
            // different pictures on two slots. If the file repeats a name within a slot, the later
            // one replaces the earlier.
            skin[{index, attachment}] = readAttachment(attachment, picture.value);
        }
    }
}

// Uses the attachment's own name as the region unless the file gives another, so several
// attachments can share one region. A region that the atlas lacks is logged but isn't damage: the
// attachment is kept without a frame.
SkeletonAttachment Reader::readAttachment(const std::string& name, const JsonFields& fields) const {
    SkeletonAttachment attachment;
    attachment.offset = readPose(fields);
    const std::string region = fields.text("region", name);
    if (m_data.atlas) attachment.frame = m_data.atlas->findRegion(region);
    if (m_data.atlas && !attachment.frame) logMissing("picture of a skeleton", region);
    const Size own = attachment.frame ? attachment.frame->getOriginalSize() : Size();
    // The size in the file wins over that of the region, and both are scaled: a region of 100 by
    // 50 at scale 0.5 becomes 50 by 25. With neither, the size is that of an empty Size.
    const Vec2 size = fields.pair("size", {own.width, own.height}) * m_scale;
    attachment.size = {size.x, size.y};
    return attachment;
}

// A picture that the default skin doesn't describe is the atlas's region of that name, centred on its bone.
void Reader::usePicture(int slot, const std::string& name) {
    // Asking for the skin "default" looks nowhere else, so this tells whether that skin already
    // has the picture.
    if (name.empty() || m_data.findAttachment("default", slot, name)) return;
    const bool inSkin = std::any_of(m_data.skins.begin(), m_data.skins.end(), [&](const auto& skin) {
        return skin.second.contains({slot, name});
    });
    // When another skin describes the picture and the atlas has no region of that name, there is
    // nothing to add, and nothing is logged. When no skin has it, reading goes on, so that a
    // missing region gets into the log; the entry stored then keeps the same slot and name from
    // being logged again.
    if (inSkin && !(m_data.atlas && m_data.atlas->findRegion(name))) return;
    // An object without fields makes readAttachment fall back to its defaults, with the name as
    // the region.
    static const Json plain(rapidjson::kObjectType);
    m_data.skins["default"][{slot, name}] = readAttachment(name, plain);
}

// Bones and slots without keys leave no track. The clip is added only at the end, when its lists
// are sorted and its duration is known.
void Reader::readClip(const JsonFields& fields) {
    using Kind = SkeletonTrack::Kind;
    SkeletonClip clip;
    clip.name = fields.text("name");
    for (const auto& entry : fields.members("bones")) {
        const int index = bone(jsonText(entry.name));
        readTrack(clip, Kind::Position, index, entry.value, "at");
        readTrack(clip, Kind::Rotation, index, entry.value, "rotation");
        readTrack(clip, Kind::Scale, index, entry.value, "scale");
    }
    for (const auto& entry : fields.members("slots")) {
        const int index = slot(jsonText(entry.name));
        readTrack(clip, Kind::Color, index, entry.value, "color");
        readTrack(clip, Kind::Attachment, index, entry.value, "attachment");
        if (clip.tracks.empty() || clip.tracks.back().kind != Kind::Attachment) continue;
        for (const SkeletonKey& key : clip.tracks.back().keys) usePicture(index, key.attachment);
    }
    // Values in braces are evaluated from left to right, so timeOf has checked the length before
    // key[1] is read.
    for (const Json& key : fields.list("events")) clip.events.push_back({timeOf(key, 2), jsonText(key[1])});
    for (const Json& key : fields.list("order")) clip.orders.push_back(readOrder(key));
    // The file may list them in another order. lastTime needs the latest at the end, and
    // SkeletonTracks stops telling events at the first one that is still to come.
    sortByTime(clip.events);
    sortByTime(clip.orders);

    float last = std::max(lastTime(clip.events), lastTime(clip.orders));
    for (const SkeletonTrack& track : clip.tracks) last = std::max(last, lastTime(track.keys));
    // A duration in the file wins, even if it is shorter than the last key; a negative one becomes
    // 0. Otherwise it is the latest time of all: with track keys up to 0.5 and an event at 0.8 it
    // is 0.8.
    clip.duration = std::max(0.0f, fields.number("duration", last));
    m_data.animations.push_back(std::move(clip));
}

void Reader::readTrack(SkeletonClip& clip, SkeletonTrack::Kind kind, int index, const JsonFields& fields,
                       const char* key) const {
    SkeletonTrack track;
    track.kind = kind;
    track.index = index;
    for (const Json& entry : fields.list(key)) track.keys.push_back(readKey(kind, entry));
    // Leaving out empty tracks keeps the rule that a track has at least one key.
    if (track.keys.empty()) return;
    sortByTime(track.keys);
    clip.tracks.push_back(std::move(track));
}

// Which values are filled depends on the kind; the rest stay 0. At scale 2 the position key [0.5,
// 10, 20] gets the time 0.5 and the values 20 and 40, while a scale key with the same numbers
// keeps 10 and 20.
SkeletonKey Reader::readKey(SkeletonTrack::Kind kind, const Json& key) const {
    using Kind = SkeletonTrack::Kind;
    const bool isPair = kind == Kind::Position || kind == Kind::Scale;
    SkeletonKey result;
    result.time = timeOf(key, isPair ? 3 : 2);
    if (kind == Kind::Attachment) {
        result.attachment = jsonText(key[1]);
    } else if (kind == Kind::Color) {
        const Color4F color(jsonColor(key[1]));
        std::copy_n(std::initializer_list<float>{color.r, color.g, color.b, color.a}.begin(), 4,
                    result.values);
    } else {
        const float factor = kind == Kind::Position ? m_scale : 1;
        result.values[0] = jsonNumber(key[1]) * factor;
        if (isPair) result.values[1] = jsonNumber(key[2]) * factor;
    }
    return result;
}

// The named slots come to the front, the last one foremost; the others stay behind them in file order.
SkeletonOrder Reader::readOrder(const Json& key) const {
    SkeletonOrder order;
    order.time = timeOf(key, 1);
    std::vector<int> front;
    // With the slots a, b, c, d the key [1, "c", "a"] gives the order 1, 3, 2, 0. A key with only
    // a time goes back to file order.
    for (rapidjson::SizeType i = 1; i < key.Size(); ++i) front.push_back(slot(jsonText(key[i])));
    for (int i = 0; i < static_cast<int>(m_data.slots.size()); ++i) {
        if (std::find(front.begin(), front.end(), i) == front.end()) order.slots.push_back(i);
    }
    order.slots.insert(order.slots.end(), front.begin(), front.end());
    // Each slot must be there exactly once. Of four slots, naming one twice leaves three others
    // and two in front, which makes five.
    if (order.slots.size() != m_data.slots.size()) throw DamagedFile("a drawing order names a slot twice");
    return order;
}

}  // namespace

// Part 0 gives this key's values, part 1 the next one's. Time and attachment stay those of this
// key. Rotation takes the plain way between the numbers: halfway from 350 to 10 is 180, unlike in
// SkeletonPose::blendBack.
SkeletonKey SkeletonKey::towards(const SkeletonKey& next, float part) const {
    SkeletonKey value = *this;
    for (int i = 0; i < 4; ++i) value.values[i] += (next.values[i] - values[i]) * part;
    return value;
}

SkeletonData* SkeletonData::create(const std::string& skeletonFile, SkeletonAtlas* atlas, float scale,
                                   std::string* error) {
    auto* data = make<SkeletonData>();
    // Must come before reading, because readAttachment looks up its regions here.
    data->atlas = atlas;
    try {
        rapidjson::Document file;
        // The error text stays untouched here, which lets a caller tell an unreadable file from a
        // damaged one.
        if (!readJsonFile(skeletonFile, file)) return nullptr;
        Reader(*data, scale).read(file);
    } catch (const DamagedFile& damage) {
        if (error) *error = damage.what();
        return nullptr;
    }
    return data;
}

// A missing atlas is logged but doesn't stop the loading; the skeleton then has no pictures.
SkeletonData* SkeletonData::createWithFiles(const std::string& skeletonFile, const std::string& atlasFile,
                                            float scale) {
    std::string error;
    SkeletonAtlas* atlas = SkeletonAtlas::create(atlasFile, &error);
    if (!atlas) logMissing("skeleton atlas", atlasFile + (error.empty() ? "" : ": " + error));
    // Otherwise the atlas's reason would be logged again as that of the skeleton.
    error.clear();
    SkeletonData* data = create(skeletonFile, atlas, scale, &error);
    if (!data) logMissing("skeleton", skeletonFile + (error.empty() ? "" : ": " + error));
    return data;
}

int SkeletonData::findBone(const std::string& name) const { return indexOf(bones, name); }

int SkeletonData::findSlot(const std::string& name) const { return indexOf(slots, name); }

// The pointer leads into the vector, so it holds only as long as no animation is added or removed.
const SkeletonClip* SkeletonData::findAnimation(const std::string& name) const {
    const int index = indexOf(animations, name);
    return index < 0 ? nullptr : &animations[static_cast<size_t>(index)];
}

const SkeletonAttachment* SkeletonData::findAttachment(const std::string& skin, int slot,
                                                       const std::string& name) const {
    for (const std::string& place : {skin, std::string("default")}) {
        const auto attachments = skins.find(place);
        // An unknown skin isn't an error; the search goes on in "default".
        if (attachments == skins.end()) continue;
        const auto found = attachments->second.find({slot, name});
        if (found != attachments->second.end()) return &found->second;
    }
    return nullptr;
}

}  // namespace engine
