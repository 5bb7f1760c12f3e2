// Gives entries of a shipped text table the words that a room's tests want.
#pragma once

#include <map>
#include <string>

#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "tests/kit/TempFolder.h"

using Wording = std::map<int, std::string>;

inline void Reword(const TempFolder& shipped, const char* table, const Wording& wording) {
    for (const int language : {1, 2}) {
        const std::string file = FormatText("%s_%d.conf", table, language);
        std::string text;
        for (int entry = 1;
             const std::string& line : SplitAtAny(*ReadWholeFile(shipped.Path() + file), "\n")) {
            const auto other = wording.find(entry++);
            text += (other == wording.end() ? line : other->second) + "\n";
        }
        shipped.Write(file, text);
    }
}
