// The files of a theme, as its view names them.
#pragma once

#include <string>
#include <vector>

namespace SLOTCOMMON_NS {

// Names of skeletons and sounds are without endings, all others with.
struct Slot_ThemeFiles {
    // The folder that the lobby's server keeps up to date, such as "train". Empty: all files ship with the
    // application.
    std::string folder = {};
    std::vector<std::string> searched = {};  // what lies in these folders of it is found by its plain name
    bool comesFirst = false;                 // its files hide shipped ones of the same name
    std::string texts = {};                  // the table of the theme's texts
    std::vector<std::string> sheets = {};    // for the whole game
    std::vector<std::string> sounds = {"base_lod"};  // they play when loading begins
    bool isUpdated = true;                           // false: the folder is taken as it is

    // Large pictures that come up in mid-game, such as the background of free games, and skeletons with
    // such. A thread reads the pictures beside the steps, so that no frame has to.
    std::vector<std::string> ahead = {};

    // What is loaded behind the loading screen, ten entries a second. The fifteenth comes with all that
    // follow.
    struct Step {
        std::vector<std::string> skeletons = {};
        std::vector<std::string> pictures = {};
        std::vector<std::string> sheets = {};
        std::string atlas = {};  // of its skeletons, if they share one
    };
    std::vector<Step> steps = {};
    float screenDelay = 0;  // seconds from the end of loading to the main screen
};

}  // namespace SLOTCOMMON_NS
