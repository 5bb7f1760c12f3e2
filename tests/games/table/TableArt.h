// Placeholder art for what the games of tiles share.
#pragma once

#include <string>
#include <vector>

#include "tests/kit/TempFolder.h"

void WriteTableArt(const TempFolder& shipped);

// A skeleton whose animations each show a caption of their own, or nothing.
struct CaptionedAnimation {
    std::string caption;
    float seconds = 1;
    std::string name = {};  // where it isn't taken by its index
};
void WriteCaptionedSkeleton(const TempFolder& shipped, const std::string& name, const std::string& size,
                            const std::vector<CaptionedAnimation>& animations);

// From line 1 on, for every language.
void WriteGameTexts(const TempFolder& shipped, int game, const std::vector<std::string>& lines);
