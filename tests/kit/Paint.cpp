#include "tests/kit/Paint.h"

#include <algorithm>
#include <cmath>
#include <functional>

#include "engine/text/Face.h"
#include "framework/Text.h"

using engine::Color4B;
using engine::Face;
using engine::Image;

namespace {

// Row by row.
Image Place(std::vector<Area>& areas) {
    constexpr int kWidest = 2048;
    int x = 0, y = 0, rowHeight = 0, width = 1;
    for (Area& area : areas) {
        if (x > 0 && x + area.width > kWidest) {
            x = 0;
            y += rowHeight + 1;
            rowHeight = 0;
        }
        area.x = x;
        area.y = y;
        x += area.width + 1;
        rowHeight = std::max(rowHeight, area.height);
        width = std::max(width, x - 1);
    }
    return Image::blank(width, std::max(1, y + rowHeight));
}

bool IsFilled(const Area& area, float x, float y) {
    const auto isWithin = [x, y](float width, float middleX, float middleY) {
        return std::hypot(x - middleX, y - middleY) < width / 2;
    };
    const float width = static_cast<float>(area.width), height = static_cast<float>(area.height);
    if (area.isRound && !isWithin(width, width / 2, height / 2)) return false;
    return !isWithin(area.hole.width, area.hole.x, area.hole.y);
}

void Fill(Image& image, const Area& area, const Color4B& color) {
    const auto covered = [&color](uint8_t part) { return static_cast<uint8_t>(part * color.a / 255); };
    const uint8_t filled[] = {covered(color.r), covered(color.g), covered(color.b), color.a};
    for (int y = area.y; y < area.y + area.height; ++y) {
        for (int x = area.x; x < area.x + area.width; ++x) {
            if (!IsFilled(area, static_cast<float>(x - area.x), static_cast<float>(y - area.y))) continue;
            uint8_t* pixel = &image.pixels[(static_cast<size_t>(y) * image.width + x) * 4];
            std::ranges::copy(filled, pixel);
        }
    }
}

// At size 1.
float WidthOf(const std::string& text) {
    Face& face = *Face::builtIn();
    float width = 0;
    for (const char letter : text) width += face.getAdvance(face.getGlyph(static_cast<uint8_t>(letter)));
    return width;
}

// White, from so far behind the left edge of the area, as far as there is room.
void Write(Image& image, const Area& area, const std::string& text, float size, float left = 0) {
    Face& face = *Face::builtIn();
    const int base =
        area.y + static_cast<int>((area.height + size * (face.getAscent() - face.getDescent())) / 2);
    float pen = static_cast<float>(area.x) + left;
    for (const char letter : text) {
        const unsigned glyph = face.getGlyph(static_cast<uint8_t>(letter));
        const engine::Coverage ink = face.draw(glyph, size, 1, 0);
        const int begin = static_cast<int>(pen) + ink.left, top = base - ink.top;
        for (int y = std::max(top, area.y); y < std::min(top + ink.height, area.y + area.height); ++y) {
            for (int x = std::max(begin, area.x); x < std::min(begin + ink.width, area.x + area.width); ++x) {
                uint8_t* pixel = &image.pixels[(static_cast<size_t>(y) * image.width + x) * 4];
                const uint8_t cover = ink.at(x - begin, y - top);
                for (int i = 0; i < 4; ++i) pixel[i] = std::max(pixel[i], cover);
            }
        }
        pen += face.getAdvance(glyph) * size;
    }
}

void WriteLine(Image& image, const Area& area, const std::string& line) {
    constexpr float kOfHeight = 0.6f, kOfWidth = 0.9f;
    const float width = WidthOf(line);
    if (width <= 0) return;
    const float room = static_cast<float>(area.width);
    const float size = std::min(kOfHeight * static_cast<float>(area.height), kOfWidth * room / width);
    Write(image, area, line, size, (room - width * size) / 2);
}

// As large as there is room.
void WriteCaption(Image& image, const Area& area) {
    const std::vector<std::string> lines = CutString(*area.caption, "|");
    Area place = area;
    place.height /= static_cast<int>(lines.size());
    for (const std::string& line : lines) {
        WriteLine(image, place, line);
        place.y += place.height;
    }
}

// Where the outline doesn't say, each name has its own.
Color4B ColorOf(const Area& area) {
    constexpr int kScreenWidth = 1000;
    if (area.color) return *area.color;
    const auto mixed = std::hash<std::string>()(area.name);
    const auto mix = [mixed](unsigned range, unsigned least) {
        const auto part = [&](int index) {
            return static_cast<uint8_t>((mixed >> (8 * index) & range) + least);
        };
        return Color4B(part(0), part(1), part(2), 255);
    };
    if (area.width >= kScreenWidth) return mix(0x1f, 0x60);  // greyish: all else stands out
    const bool isBlank = area.caption && area.caption->empty();
    return mix(isBlank ? 0x3f : 0x7f, 0x20);  // dark where the program writes on it
}

}  // namespace

Image PaintAreas(std::vector<Area>& areas) {
    Image image = Place(areas);
    for (const Area& area : areas) {
        Fill(image, area, ColorOf(area));
        if (area.caption) {
            WriteCaption(image, area);
            continue;
        }
        const bool hasRoom = area.width >= 7 * static_cast<int>(area.name.size());
        if (hasRoom) Write(image, area, area.name, std::min(14.0f, static_cast<float>(area.height)));
    }
    return image;
}

Image PaintLetters(std::vector<Area>& letters) {
    Image image = Place(letters);
    for (const Area& letter : letters) {
        if (letter.color) Fill(image, letter, *letter.color);
        if (letter.caption) {
            WriteCaption(image, letter);
        } else {
            Write(image, letter, letter.name, static_cast<float>(letter.height) * 0.8f);
        }
    }
    return image;
}
