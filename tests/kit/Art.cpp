#include "tests/kit/Art.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <filesystem>
#include <iomanip>
#include <map>
#include <regex>
#include <sstream>
#include <stdexcept>
#include <tuple>
#include <vector>

#include "engine/files/FileUtils.h"
#include "framework/FormatText.h"
#include "tests/kit/Packed.h"
#include "tests/kit/Paint.h"

using engine::Color4B;
using engine::ValueMap;

namespace {

// One file: its line, and those below it without the indentation that they share.
struct Block {
    std::string head;
    std::vector<std::string> lines;
};

// Reads a line word by word.
class Words {
public:
    explicit Words(const std::string& line) : m_line(line), m_stream(line) {}

    std::string Next() {
        std::string word;
        if (!(m_stream >> word)) Fail();
        return word;
    }
    // Whether the next word is this one; it's then taken.
    bool Take(const std::string& wanted) {
        if (IsAtEnd()) return false;
        const auto place = m_stream.tellg();
        std::string word;
        if (m_stream >> word && word == wanted) return true;
        m_stream.clear();
        m_stream.seekg(place);
        return false;
    }
    // A text in quotes.
    std::string Text() {
        std::string text;
        if (IsAtQuote() && m_stream >> std::quoted(text)) return text;
        Fail();
    }
    // Six or eight digits behind a "#", as in web pages.
    Color4B Color() {
        const std::string digits = Next().substr(1);
        const bool isHex = digits.find_first_not_of("0123456789abcdef") == std::string::npos;
        if (!isHex || (digits.size() != 6 && digits.size() != 8)) Fail();
        const auto part = [&digits](size_t at) {
            return static_cast<uint8_t>(std::stoul(digits.substr(at, 2), nullptr, 16));
        };
        return {part(0), part(2), part(4), digits.size() == 8 ? part(6) : uint8_t{255}};
    }
    bool IsAtColor() { return !IsAtEnd() && m_stream.peek() == '#'; }
    bool IsAtQuote() { return !IsAtEnd() && m_stream.peek() == '"'; }
    bool IsAtNumber() { return !IsAtEnd() && std::isdigit(m_stream.peek()); }
    bool IsAtEnd() { return (m_stream >> std::ws).eof(); }
    float Number() {
        // Letter by letter: some streams take the "x" of a size for part of the number.
        std::string digits;
        for (m_stream >> std::ws;
             std::isdigit(m_stream.peek()) || m_stream.peek() == '-' || m_stream.peek() == '.';)
            digits += static_cast<char>(m_stream.get());
        if (digits.find_first_of("0123456789") == std::string::npos) Fail();
        m_stream.clear();
        return std::stof(digits);
    }
    // Width and height; of a lone height, the width that fits.
    std::pair<int, int> LetterSize() {
        const int first = static_cast<int>(Number());
        if (m_stream.peek() != 'x') return {first * 2 / 3, first};
        m_stream.get();
        return {first, static_cast<int>(Number())};
    }
    // Two numbers with a sign between them, such as 120x40 and 10,-5.
    std::pair<float, float> Pair(char between) {
        const float first = Number();
        if (m_stream.get() != between) Fail();
        return {first, Number()};
    }
    [[noreturn]] void Fail() const { throw std::runtime_error("an outline can't say: " + m_line); }

private:
    const std::string m_line;
    std::istringstream m_stream;
};

// The line once for each number of the range behind a name with a placeholder; without one, as it is.
std::vector<std::string> Numbered(const std::string& line) {
    static const std::regex ranged(R"((.*%\d*d\S*) (\d+)\.\.(\d+)(.*))");
    std::smatch parts;
    if (line.find("..") == std::string::npos || !std::regex_match(line, parts, ranged)) return {line};
    std::vector<std::string> lines;
    for (int number = std::stoi(parts[2]); number <= std::stoi(parts[3]); ++number)
        lines.push_back(FormatText(parts.str(1), number) + FormatText(parts.str(4), number));
    return lines;
}

std::vector<Block> Split(std::string_view outline) {
    std::vector<Block> blocks;
    size_t shared = 0;
    std::istringstream stream{std::string(outline)};
    for (std::string line; std::getline(stream, line);) {
        const size_t indent = line.find_first_not_of(' ');
        if (indent == std::string::npos) continue;
        if (indent == 0) {
            blocks.push_back({line, {}});
            continue;
        }
        if (blocks.empty()) Words(line).Fail();
        if (blocks.back().lines.empty()) shared = indent;
        blocks.back().lines.push_back(line.substr(std::min(indent, shared)));
    }
    return blocks;
}

Area ReadArea(const std::string& name, Words& words) {
    const auto [width, height] = words.Pair('x');
    Area area{name, static_cast<int>(width), static_cast<int>(height)};
    if (words.IsAtQuote()) area.caption = words.Text();
    if (words.IsAtColor()) area.color = words.Color();
    const bool isRing = words.Take("ring");
    area.isRound = isRing || words.Take("disc");
    if (isRing) {
        area.hole = {0.8f * width, width / 2, height / 2};
    } else if (words.Take("hole")) {
        area.hole.width = words.Number();
        if (!words.Take("at")) words.Fail();
        std::tie(area.hole.x, area.hole.y) = words.Pair(',');
    }
    return area;
}

std::string WithEnding(const std::string& path, const char* ending) {
    return std::filesystem::path(path).replace_extension(ending).string();
}

std::string NameOf(const std::string& path) { return std::filesystem::path(path).filename().string(); }

void SavePicture(const TempFolder& folder, const std::string& name, const engine::Image& image) {
    if (!image.save(folder.Write(name, {}))) throw std::runtime_error("can't write the picture " + name);
}

void WritePicture(const TempFolder& folder, const std::string& name, Words& words, const Block&) {
    std::vector<Area> whole{ReadArea(NameOf(name), words)};
    SavePicture(folder, name, PaintAreas(whole));
}

std::string FrameOf(const std::string& line) { return Words(line).Next(); }

// The lines of all outlines for a sheet so far, by frame. They lie beside it.
std::map<std::string, std::string> LinesOf(const TempFolder& folder, const std::string& sheet) {
    std::map<std::string, std::string> frames;
    std::istringstream lines(
        engine::FileUtils::getInstance()->getStringFromFile(folder.Path() + sheet + ".outline"));
    for (std::string line; std::getline(lines, line);) frames[FrameOf(line)] = line;
    return frames;
}

// In two sheets, a picture would be there though nobody has loaded the right one.
void NeedOneSheet(const TempFolder& folder, const std::string& sheet, const std::string& frame) {
    static std::map<std::filesystem::path, std::string> sheets;  // of each picture, also in former folders
    std::string& known = sheets[std::filesystem::path(folder.Path() + sheet).replace_filename(frame)];
    if (!known.empty() && known != sheet && LinesOf(folder, known).contains(frame))
        throw std::runtime_error(frame + " lies in " + known + ", not in " + sheet);
    known = sheet;
}

// Several outlines may add to one sheet: it's drawn anew with the frames of all.
std::vector<std::string> AddToOutline(const TempFolder& folder, const std::string& name,
                                      const std::vector<std::string>& lines) {
    std::map<std::string, std::string> frames = LinesOf(folder, name);
    for (const std::string& ranged : lines) {
        for (const std::string& line : Numbered(ranged)) {
            NeedOneSheet(folder, name, FrameOf(line));
            frames[FrameOf(line)] = line;
        }
    }
    std::vector<std::string> all;
    std::string text;
    for (const auto& [frame, line] : frames) {
        all.push_back(line);
        text += line + '\n';
    }
    folder.Write(name + ".outline", text);
    return all;
}

void WriteSheet(const TempFolder& folder, const std::string& name, Words&, const Block& block) {
    std::vector<Area> areas;
    for (const std::string& line : AddToOutline(folder, name, block.lines)) {
        Words words(line);
        const std::string frame = words.Next();
        areas.push_back(ReadArea(frame, words));
    }
    const std::string picture = WithEnding(name, ".png");
    SavePicture(folder, picture, PaintAreas(areas));

    ValueMap frames;
    for (const Area& area : areas) {
        const std::string size = "{" + std::to_string(area.width) + "," + std::to_string(area.height) + "}";
        const std::string corner = "{" + std::to_string(area.x) + "," + std::to_string(area.y) + "}";
        frames[area.name] = ValueMap{{"frame", "{" + corner + "," + size + "}"},
                                     {"offset", "{0,0}"},
                                     {"rotated", false},
                                     {"sourceSize", size}};
    }
    const ValueMap content{{"frames", frames},
                           {"metadata", ValueMap{{"format", 2}, {"textureFileName", NameOf(picture)}}}};
    engine::FileUtils::getInstance()->writeValueMapToFile(content, folder.Write(name, {}));
}

// Letters in quotes may have a blank, which is a narrow one.
void WriteFont(const TempFolder& folder, const std::string& name, Words& words, const Block& block) {
    const auto [width, height] = words.LetterSize();
    std::vector<Area> letters;
    for (const char letter : words.IsAtQuote() ? words.Text() : words.Next()) {
        const bool isNarrow = letter == ',' || letter == '.';
        letters.push_back({std::string(1, letter), isNarrow ? height / 3 : width, height});
        if (letter == '*') letters.back().caption = "x";
    }
    if (words.IsAtColor()) {
        const Color4B plate = words.Color();
        for (Area& letter : letters) letter.color = plate;
    }
    for (const std::string& line : block.lines) {
        Words sign(line);
        const std::string letter = sign.Next();
        letters.push_back(ReadArea(letter, sign));
    }
    const std::string picture = WithEnding(name, ".png");
    SavePicture(folder, picture, PaintLetters(letters));

    std::ostringstream text;
    text << "info face=\"" << name << "\" size=" << height << "\ncommon lineHeight=" << height
         << " base=" << height * 4 / 5 << " pages=1\npage id=0 file=\"" << NameOf(picture) << "\"\n";
    for (const Area& letter : letters) {
        text << "char id=" << static_cast<int>(letter.name[0]) << " x=" << letter.x << " y=" << letter.y
             << " width=" << letter.width << " height=" << letter.height
             << " xoffset=0 yoffset=0 xadvance=" << (letter.name == " " ? height / 24 : letter.width)
             << " page=0\n";
    }
    folder.Write(name, text.str());
}

// A WAV file, whatever its name ends in: players look at the content.
void WriteSound(const TempFolder& folder, const std::string& name, Words& words, const Block&) {
    constexpr int32_t kRate = 8000;
    const auto size = static_cast<int32_t>(words.Number() * kRate);
    const int16_t plain = 1, channels = 1, blockSize = 1, bits = 8;
    folder.Write(name, Packed("RIFF", size + 36, "WAVEfmt ", int32_t{16}, plain, channels, kRate, kRate,
                              blockSize, bits, "data", size, std::string(size, '\x80')));
}

void WriteText(const TempFolder& folder, const std::string& name, Words&, const Block& block) {
    std::string text;
    for (const std::string& line : block.lines) text += line + "\n";
    folder.Write(name, text);
}

// --- JSON, as engine/README.md describes it

std::string Quoted(const std::string& text) {
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer>(buffer).String(text.c_str());
    return buffer.GetString();
}

std::string Point(const std::pair<float, float>& numbers) {
    std::ostringstream text;
    text << '[' << numbers.first << ',' << numbers.second << ']';
    return text.str();
}

// `write` gives the text of one item.
template <class Items, class Write>
std::string Joined(const Items& items, const Write& write) {
    std::string text;
    for (const auto& item : items) text += (text.empty() ? "" : ",") + write(item);
    return text;
}

struct Slot {
    Area area;
    std::pair<float, float> place;
};

struct Clip {
    std::string name;
    float duration = 0;
    std::vector<std::pair<float, std::string>> events;
    std::vector<std::string> shown = {};  // slots

    bool Shows(const std::string& slot) const { return std::ranges::count(shown, slot) > 0; }
};

struct Skeleton {
    std::vector<Slot> slots;
    std::vector<std::string> skins;
    std::vector<Clip> clips;
};

Clip ReadClip(Words& words) {
    Clip clip{words.Next(), words.Number(), {}};
    while (words.Take(",")) {
        if (words.Take("shows")) {
            clip.shown.push_back(words.Next());
            continue;
        }
        if (!words.Take("event")) words.Fail();
        const std::string event = words.Next();
        if (!words.Take("at")) words.Fail();
        clip.events.emplace_back(words.Number(), event);
    }
    return clip;
}

Skeleton ReadSkeleton(const Block& block) {
    Skeleton skeleton;
    for (const std::string& line : block.lines) {
        Words words(line);
        if (words.Take("slots")) {
            while (!words.IsAtEnd()) skeleton.slots.push_back({{words.Next(), 40, 40}, {}});
        } else if (words.Take("slot")) {
            const std::string name = words.Next();
            skeleton.slots.push_back({ReadArea(name, words), {}});
            if (words.Take("at")) skeleton.slots.back().place = words.Pair(',');
        } else if (words.Take("skins")) {
            while (!words.IsAtEnd()) skeleton.skins.push_back(words.Next());
        } else if (words.Take("play")) {
            skeleton.clips.push_back(ReadClip(words));
        }
        if (!words.IsAtEnd()) words.Fail();
    }
    return skeleton;
}

// The keys of an animation for the slots that only some animations show.
std::string ShownSlots(const Skeleton& skeleton, const Clip& clip) {
    std::vector<std::string> keys;
    for (const Slot& slot : skeleton.slots) {
        const std::string& name = slot.area.name;
        if (std::ranges::none_of(skeleton.clips, [&](const Clip& it) { return it.Shows(name); })) continue;
        keys.push_back(Quoted(name) + ":{\"attachment\":[[0," + Quoted(clip.Shows(name) ? name : "") + "]]}");
    }
    return Joined(keys, [](const std::string& key) { return key; });
}

std::string ToJson(const Skeleton& skeleton) {
    const std::string bones = Joined(skeleton.slots, [](const Slot& slot) {
        return "{\"name\":" + Quoted(slot.area.name) + ",\"at\":" + Point(slot.place) + "}";
    });
    const std::string slots = Joined(skeleton.slots, [](const Slot& slot) {
        const std::string name = Quoted(slot.area.name);
        return "{\"name\":" + name + ",\"bone\":" + name + ",\"attachment\":" + name + "}";
    });
    const std::string skins =
        Joined(skeleton.skins, [](const std::string& skin) { return Quoted(skin) + ":{}"; });
    const std::string clips = Joined(skeleton.clips, [&](const Clip& clip) {
        const std::string events = Joined(clip.events, [](const auto& event) {
            return "[" + std::to_string(event.first) + "," + Quoted(event.second) + "]";
        });
        return "{\"name\":" + Quoted(clip.name) + ",\"duration\":" + std::to_string(clip.duration) +
               ",\"slots\":{" + ShownSlots(skeleton, clip) + "},\"events\":[" + events + "]}";
    });
    return "{\"bones\":[" + bones + "],\"slots\":[" + slots + "],\"skins\":{" + skins + "},\"animations\":[" +
           clips + "]}";
}

void WriteSkeleton(const TempFolder& folder, const std::string& name, Words&, const Block& block) {
    const Skeleton skeleton = ReadSkeleton(block);
    const std::string json = ToJson(skeleton);
    folder.Write(name + ".json", json);
    folder.Write(name + ".skel", json);

    std::vector<Area> areas;
    for (const Slot& slot : skeleton.slots) areas.push_back(slot.area);
    SavePicture(folder, name + ".png", PaintAreas(areas));
    std::ostringstream atlas;
    atlas << NameOf(name) << ".png\n";
    for (const Area& area : areas) {
        atlas << area.x << ' ' << area.y << ' ' << area.width << ' ' << area.height << ' ' << area.name
              << '\n';
    }
    folder.Write(name + ".atlas", atlas.str());
}

// What follows a node's name and type.
std::string ReadFields(Words& words) {
    std::string fields;
    const auto add = [&fields](const char* key, const std::string& value) {
        fields += ",\"" + std::string(key) + "\":" + value;
    };
    if (words.IsAtNumber()) add("size", Point(words.Pair('x')));
    while (!words.IsAtEnd()) {
        if (words.Take("at")) {
            add("at", Point(words.Pair(',')));
        } else if (words.Take("anchor")) {
            add("anchor", Point(words.Pair(',')));
        } else if (words.Take("hidden")) {
            add("visible", "false");
        } else if (words.Take("clipped")) {
            add("clips", "true");
        } else if (words.Take("horizontal")) {
            add("horizontal", "true");
        } else if (words.Take("tag")) {
            add("tag", std::to_string(static_cast<int>(words.Number())));
        } else if (words.Take("order")) {
            add("order", std::to_string(static_cast<int>(words.Number())));
        } else if (words.Take("turned")) {
            add("rotation", std::to_string(static_cast<int>(words.Number())));
        } else if (words.Take("picture")) {
            add("picture", Quoted(words.Next()));
        } else if (words.Take("font")) {
            add("font", Quoted(words.Next()));
        } else {
            add("text", Quoted(words.Text()));
        }
    }
    return fields;
}

// The nodes from `line` on that are indented that far, with those below them.
std::string ReadNodes(const std::vector<std::string>& lines, size_t& line, size_t indent) {
    std::vector<std::string> nodes;
    while (line < lines.size() && lines[line].find_first_not_of(' ') >= indent) {
        Words words(lines[line]);
        const size_t own = lines[line++].find_first_not_of(' ');
        const std::string name = Quoted(words.Next()), type = Quoted(words.Next());
        const std::string fields = ReadFields(words);
        const std::string children = ReadNodes(lines, line, own + 1);
        nodes.push_back("{\"name\":" + name + ",\"type\":" + type + fields + ",\"children\":[" + children +
                        "]}");
    }
    return Joined(nodes, [](const std::string& node) { return node; });
}

void WriteScene(const TempFolder& folder, const std::string& name, Words& words, const Block& block) {
    const std::string size = Point(words.Pair('x'));
    size_t line = 0;
    folder.Write(name, "{\"size\":" + size + ",\"children\":[" + ReadNodes(block.lines, line, 0) + "]}");
}

using Writer = void (*)(const TempFolder&, const std::string& name, Words& words, const Block&);

const std::map<std::string, Writer> kWriters = {
    {"picture", WritePicture}, {"sheet", WriteSheet},       {"font", WriteFont},   {"sound", WriteSound},
    {"text", WriteText},       {"skeleton", WriteSkeleton}, {"scene", WriteScene},
};

}  // namespace

void WriteArt(const TempFolder& folder, std::string_view outline) {
    for (const Block& block : Split(outline)) {
        for (const std::string& head : Numbered(block.head)) {
            Words words(head);
            const auto writer = kWriters.find(words.Next());
            if (writer == kWriters.end()) words.Fail();
            const std::string name = words.Next();
            writer->second(folder, name, words, block);
            if (!words.IsAtEnd()) words.Fail();
        }
    }
}
