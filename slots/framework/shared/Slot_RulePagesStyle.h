// What a theme says of its rule pages.
#pragma once

#include <string>
#include <vector>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// Places are seen from the middle of the window. A node of the scene file is named by its path from the root,
// such as "bg/PageView". What is left empty isn't there.
struct Slot_RulePagesStyle {
    struct Picture {
        enum Kind { kWhole, kMirrored, kHalves };  // of halves the picture is the left one
        std::string name = {};                     // a frame of a sheet, or else a file
        Vec2 place = {};
        Kind kind = kWhole;
        float overlap = 0;  // how far each half reaches beyond the middle
    };
    // What is seen on one page only.
    struct Page {
        std::vector<Picture> pictures = {};
        std::string node = {};
        std::string title = {};  // a frame for titleNode
    };
    // One for each page; the lit one stands on that of the page that is shown.
    struct Dots {
        std::string unlit = {}, lit = {};
        std::string litNode = {};  // if the scene has it; the places are those in its parent then
        Vec2 first = {};
        float step = 50;
        Vec2 litShift = {};  // from the unlit one
    };
    // A node of the scene, or else a picture of a sheet in its place.
    struct Button {
        std::string node = {};
        std::string picture = {};
        Vec2 place = {};
        bool mirrored = false;
        std::string caption = {};  // a picture on it
        float captionLift = 0;
    };

    // So many pages whose names have a number in place of each "%d".
    static std::vector<Page> Numbered(int count, const Page& pattern, int first = 1);

    std::vector<std::string> sheets = {};
    std::vector<Picture> background = {};  // the rearmost first
    std::string scene = {};                // in front of that
    std::string pageView = {};             // holds the pages, which the player may also turn with a finger
    std::string titleNode = {};            // a sprite or an image
    std::vector<Page> pages = {};
    Dots dots = {};
    Button previous = {}, next = {}, close = {};
    std::string sound = "vodo_btn_muc";  // of the buttons
    bool silentArrows = false;
    int zOrder = 100;  // on the main screen
};

}  // namespace SLOTCOMMON_NS
