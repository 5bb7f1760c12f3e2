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
    bool isRound = false;
    struct Hole {
        float width = 0, x = 0, y = 0;  // its middle, from the upper left corner of the area
    } hole = {};                        // round too
};

// Gives each area a place of its own, with a free pixel between them, and draws it in its colour, or one that
// follows from its name, with its caption in the middle, or else with its name on it where there is room. A
// "|" parts the lines of a caption; the program may write where one is left empty.
engine::Image PaintAreas(std::vector<Area>& areas);
// White letters, one an area; the name is the letter. Without a colour there's nothing behind them.
engine::Image PaintLetters(std::vector<Area>& letters);
