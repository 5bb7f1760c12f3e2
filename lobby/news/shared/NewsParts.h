// Small things that several windows of the news have.
#pragma once

#include <string>
#include <vector>

#include "common/pieces/Pieces.h"
#include "framework/PZGameLayer.h"

inline const Color3B kNewsTextColor{236, 122, 120};

// The green button on a picture, named "BtnGo". The window loads its sheet.
ui::Button* CreateGoButton(PZGameLayer* window, const std::string& caption, float scale, Click click);
// From x, y, width and height; empty if one of them is missing.
Rect ReadNewsArea(const std::vector<std::string>& numbers);
// The beginning of a title, as reports have room for it.
std::string TitleForReport(const std::string& title);
