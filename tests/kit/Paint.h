// Pictures that say what they stand for.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/core/Types.h"
#include "engine/draw/Image.h"

// A named piece of a picture: pixels from the upper left corner.
struct Area {
    std::string name;
    int width = 0, height = 0, x = 0, y = 0;
    std::optional<std::string> caption = {};
    std::optional<engine::Color4B> color = {};
    bool isRing = false;  // only a round band along its edge is filled
};

// Gives each area a place of its own, with a free pixel between them, and draws it in its colour, or one that
// follows from its name, with its caption in the middle, or else with its name on it where there is room.
engine::Image PaintAreas(std::vector<Area>& areas);
// White letters on nothing, one an area; the name is the letter.
engine::Image PaintLetters(std::vector<Area>& letters);
