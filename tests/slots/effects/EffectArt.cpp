#include "tests/slots/effects/EffectArt.h"

#include <algorithm>
#include <map>
#include <optional>
#include <set>

#include "framework/FormatText.h"
#include "tests/kit/Art.h"

namespace SLOTCOMMON_NS {

namespace {

// A skeleton that shows a picture of this outline while one of its animations plays. Nothing is drawn on its
// other slots.
struct StandIn {
    struct Play {
        std::string name;
        std::string picture = {};
        std::vector<std::string> events = {};
        float seconds = 1;
        std::string title = {};  // near the upper edge of a pop-up
    };
    std::vector<Play> plays = {};
    std::map<std::string, Vec2> slots = {};
    Vec2 picturePlace = {};
    // Behind the hint a plate keeps the bar's texts from showing through.
    struct HintPlate {
        Vec2 place;
        std::string picture;
    };
    std::optional<HintPlate> hintPlate = {};

    Play& PlayOf(const Clip& clip) {
        while (std::ssize(plays) <= clip.index) plays.push_back({"number" + std::to_string(plays.size())});
        if (clip.index >= 0) return plays[clip.index];
        const auto found = std::ranges::find(plays, clip.name, &Play::name);
        return found != plays.end() ? *found : plays.emplace_back(Play{clip.name});
    }
};

StandIn::HintPlate HintPlate(bool isUpright, const Slot_PopUpStyle::Counting& counting = {}) {
    if (isUpright) return {{0, counting.hintHeight - 640}, R"(720x124 " " #100e0f)"};
    return {{0, counting.hintHeight - 360}, R"(400x70 " " #06080f)"};
}

std::string BoneJson(const std::string& name, const Vec2& place) {
    return FormatText(R"({"name":"%s","at":[%d,%d]})", name, int(place.x), int(place.y));
}

// Each picture is a page of the atlas, which is named after the file.
void WriteStandIn(const TempFolder& folder, const std::string& name, const StandIn& skeleton,
                  const std::string& atlasName = {}) {
    std::string bones = BoneJson("picture", skeleton.picturePlace) + "," + BoneJson("heading", {0, 195});
    std::string slots = R"({"name":"picture","bone":"picture"},{"name":"heading","bone":"heading"})";
    if (skeleton.hintPlate) {
        bones += "," + BoneJson("hint", skeleton.hintPlate->place);
        slots = R"({"name":"hint","bone":"hint"},)" + slots;
    }
    std::string plays, atlas;
    for (const auto& [slot, place] : skeleton.slots) {
        bones += "," + BoneJson(slot, place);
        slots += FormatText(R"(,{"name":"%s","bone":"%s"})", slot, slot);
    }
    const std::string pages = atlasName.empty() ? name : atlasName;
    // The key that shows the picture on the slot, or empties that.
    const auto show = [&](const char* slot, const std::string& region, const std::string& picture) {
        if (!picture.empty()) {
            const std::string page = pages + "_" + region + ".png";
            WriteArt(folder, "picture " + page + " " + picture);
            std::string size = picture.substr(0, picture.find(' '));
            std::ranges::replace(size, 'x', ' ');
            atlas += FormatText("%s\n0 0 %s %s\n\n", page, size, region);
        }
        return FormatText(R"("%s":{"attachment":[[0,"%s"]]})", slot, picture.empty() ? "" : region);
    };
    for (const StandIn::Play& play : skeleton.plays) {
        std::string events;
        for (const std::string& event : play.events)
            events += FormatText(R"(%s[0.5,"%s"])", events.empty() ? "" : ",", event);
        std::string keys = show("picture", play.name, play.picture);
        keys += "," + show("heading", play.name + "_heading",
                           play.title.empty() ? "" : FormatText(R"(420x56 "%s" #b04a20)", play.title));
        if (skeleton.hintPlate)
            keys += "," + show("hint", play.name + "_hint",
                               play.picture.empty() ? "" : skeleton.hintPlate->picture);
        plays += FormatText(R"(%s{"name":"%s","duration":%f,"events":[%s],"slots":{%s}})",
                            plays.empty() ? "" : ",", play.name, play.seconds, events, keys);
    }
    folder.Write(name + ".skel",
                 FormatText(R"({"bones":[%s],"slots":[%s],"animations":[%s]})", bones, slots, plays));
    if (atlas.empty()) {
        WriteArt(folder, "picture " + pages + ".png 2x2");
        atlas = pages + ".png\n0 0 1 1 nothing\n";
    }
    folder.Write(pages + ".atlas", atlas);
}

void AddBanner(StandIn& skeleton, const std::string& name, const std::string& picture) {
    skeleton.plays.push_back({name, picture});
    skeleton.plays.push_back({name + "_loop", picture});
}

void WriteBagArt(const TempFolder& shipped) {
    const char* box = R"(360x260 "BAG" #6a3fa0)";
    StandIn bag{.slots = {{"jine", {0, -70}},
                          {"jinbi_shuzi", {0, 170}},
                          {"bx_shuzi", {140, 100}},
                          {"bt", {0, 240}},
                          {"tips", {350, 40}},
                          {"xiazi", {0, -165}},
                          {"tishi", {0, -215}},
                          {"anniu", {0, -285}}}};
    for (const std::string ending : {"", "_shu"}) {
        for (const char* play : {"wyjb_cx", "wjb_loop", "wyjb_xs", "yjb_cx_d", "yjb_loop", "yjb_xs"})
            bag.plays.push_back({play + ending, box});
        bag.plays.push_back({"yjb_cx_u" + ending});
    }
    WriteStandIn(shipped, "eff_spine_Slot_bag_djdl", bag);
}

// The main layer sends the events, and carries the slots down its middle.
void AddPopUp(std::map<std::string, StandIn>& skeletons, const Slot_PopUpStyle& style,
              const std::string& title, bool isUpright) {
    const auto addEvents = [](StandIn& skeleton, const Clip& clip, const std::vector<std::string>& events) {
        if (clip.IsNone()) return;
        for (const std::string& event : events)
            if (!event.empty()) skeleton.PlayOf(clip).events.push_back(event);
    };
    for (const Slot_PopUpStyle::Layer& layer : style.layers)
        for (const Clip& clip : {layer.appear, layer.loop, layer.leave})
            if (!clip.IsNone()) skeletons[layer.skeleton].PlayOf(clip);
    const Slot_PopUpStyle::Leaving& leaving = style.leaving;
    if (!leaving.transition.skeleton.empty())
        addEvents(skeletons[leaving.transition.skeleton], leaving.transition.appear, {leaving.changeEvent});
    if (style.layers.empty()) return;

    const auto marked = std::ranges::find_if(style.layers, &Slot_PopUpStyle::Layer::isMain);
    const Slot_PopUpStyle::Layer& main = marked == style.layers.end() ? style.layers.front() : *marked;
    StandIn& skeleton = skeletons[main.skeleton];
    if (style.counting.hint) {
        skeleton.hintPlate = HintPlate(isUpright, style.counting);
        skeleton.hintPlate->place -= main.place;
    }
    for (const Clip& clip : {main.appear, main.loop}) {
        if (clip.IsNone()) continue;
        skeleton.PlayOf(clip).picture = R"(640x480 "" #5a2a78)";
        if (!title.empty()) skeleton.PlayOf(clip).title = title;
    }
    addEvents(skeleton, main.appear,
              {style.dimmer.inEvent, main.leave.IsNone() ? style.dimmer.outEvent : ""});
    addEvents(skeleton, main.leave, {leaving.changeEvent, style.dimmer.outEvent});
    float y = 180;
    std::map<std::string, float> heights;  // a picture that is there twice is its own glow
    for (const Slot_PopUpStyle::Picture& picture : style.pictures) {
        if (picture.slot.empty()) continue;
        if (heights.emplace(picture.name, y).second) y -= 50;
        skeleton.slots.emplace(picture.slot, Vec2(0, heights[picture.name]));
    }
    for (const auto& [slot, height] :
         {std::pair(style.amount.slot, -20.0f), {style.spins.slot, -100.0f}, {style.button.slot, -190.0f}})
        if (!slot.empty()) skeleton.slots.emplace(slot, Vec2(0, height));
}

}  // namespace

void WriteEffectArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
font base_game_eff_win_n.fnt 160 0123456789,
font maxwin_num_1.fnt 90 0123456789X
font WY_tybj_font.fnt 40 0123456789,
)");
    StandIn bigWin;
    AddBanner(bigWin, "bigwin", R"(600x130 "BIG WIN" #d08a10)");
    AddBanner(bigWin, "megawin", R"(600x130 "MEGA WIN" #c0306a)");
    AddBanner(bigWin, "superwin", R"(600x130 "SUPER WIN" #7030c0)");
    bigWin.hintPlate = HintPlate(false);
    WriteStandIn(shipped, "slot_bigwin_EFF_universal", bigWin);
    bigWin.picturePlace = {0, 90};
    bigWin.hintPlate = HintPlate(true);
    WriteStandIn(shipped, "slot_bigwinV_EFF_universal", bigWin, "slot_bigwin_EFF_universal");

    StandIn maxWin{.slots = {{"text", {0, 150}}, {"text_glow", {0, 150}}, {"num", {0, -130}}}};
    AddBanner(maxWin, "maxwin", R"(600x130 "MAX WIN" #c02020)");
    for (const bool isUpright : {false, true}) {
        maxWin.hintPlate = HintPlate(isUpright);
        WriteStandIn(shipped, isUpright ? "slot_max_Eff_universal_shu" : "slot_max_Eff_universal", maxWin,
                     "slot_max_Eff_universal");
    }

    const char* coins = R"(90x90 "$" #f0c020)";
    WriteStandIn(shipped, "vorn_collectcoins_EFF_universal",
                 {.plays = {{"wide", coins, {"weiyi"}, 2}, {"upright", coins, {"weiyi"}, 2}}});
    WriteBagArt(shipped);
}

void WritePopUpArt(const TempFolder& folder, const std::vector<Slot_PopUpStyle>& styles,
                   const std::vector<std::string>& titles, bool isUpright) {
    std::map<std::string, StandIn> skeletons;
    std::set<std::string> fonts;
    for (size_t i = 0; i < styles.size(); ++i) {
        AddPopUp(skeletons, styles[i], i < titles.size() ? titles[i] : "", isUpright);
        fonts.insert({styles[i].spins.font, styles[i].amount.font});
    }
    for (const auto& [name, skeleton] : skeletons) WriteStandIn(folder, name, skeleton);
    for (const std::string& font : fonts)
        if (!font.empty()) WriteArt(folder, "font " + font + " 72 0123456789,+xX");
}

void WriteSymbolArt(const TempFolder& folder, const SymbolLook& look, const std::string& caption, int width,
                    int height) {
    constexpr const char* kColors[] = {"7a2a90", "b04050", "4a4a58", "286090", "608088", "307850"};
    StandIn symbol;
    const auto show = [&](const Motion& motion, const char* color) {
        for (const Clip& clip : {motion.once, motion.loop})
            if (!clip.IsNone())
                symbol.PlayOf(clip).picture = FormatText(R"(%dx%d "%s" #%s)", width, height, caption, color);
    };
    for (const Motion& motion : {look.idle, look.land, look.wish})
        show(motion, kColors[look.symbol % std::size(kColors)]);
    show(look.win, "d09a10");
    WriteStandIn(folder, look.skeleton, symbol);
}

void WriteSkeletonArt(const TempFolder& folder, const SkeletonArt& art) {
    StandIn skeleton{.slots = art.slots};
    if (art.hasHint) skeleton.hintPlate = HintPlate(false);
    for (const auto& [name, picture] : art.plays)
        skeleton.plays.push_back(
            {.name = name, .picture = picture, .events = art.events, .title = art.title});
    WriteStandIn(folder, art.name, skeleton);
}

void WriteWinFrameArt(const TempFolder& folder, const CellEffectsStyle::Frame& frame, int width, int height) {
    if (frame.skeleton.empty()) return;
    StandIn shine;
    for (const Clip& clip : {frame.win.once, frame.win.loop})
        if (!clip.IsNone()) shine.PlayOf(clip).picture = FormatText(R"(%dx%d " " #ffe00070)", width, height);
    WriteStandIn(folder, frame.skeleton, shine);
}

}  // namespace SLOTCOMMON_NS
