// Small things that several windows of the news have.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/main/LobbyPictures.h"

inline const Color3B kNewsTextColor{236, 122, 120};

// The green button on a picture, named "BtnGo". The window loads its sheet.
ui::Button* CreateGoButton(PZGameLayer* window, const std::string& caption, float scale, LobbyClick click);
// From x, y, width and height; empty if one of them is missing.
Rect ReadNewsArea(const std::vector<std::string>& numbers);
// Fonts: see ComMethod::CreateLocalDefaultTTFLabel.
Label* CreateNewsLabel(const std::string& text, float size, int font, const Color3B& color);
// Adds a frame of a loaded sheet.
Sprite* PutFrame(Node* parent, const std::string& frame, const Vec2& position, int z = 0);
// The beginning of a title, as reports have room for it.
std::string TitleForReport(const std::string& title);
