// Filling in screens that scene files describe. Parts are direct children of a node, found by their names.
// Since art may be missing, the node may be null and the part needn't be there; then nothing happens.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "framework/framework.h"

template <class Part = Node>
Part* FindPart(const Node* parent, std::string_view name) {
    return parent ? parent->child<Part>(name) : nullptr;
}

void SetText(const Node* parent, std::string_view name, const std::string& text);
// A frame of a loaded sheet.
void SetPicture(const Node* parent, std::string_view name, const std::string& frame);
void SetShown(const Node* parent, std::string_view name, bool shown);
// Makes a widget hear touches.
void OnClick(const Node* parent, std::string_view name, std::function<void()> onClick);
// The way out of a window: the cross "Button_Close", anywhere in its scene. If that file is missing or
// damaged, it's a tap beside all that the window still has.
void ConnectCross(Node* scene, std::function<void()> close);
// The content of an empty node that marks a place: whatever was there goes.
void PutInto(const Node* parent, std::string_view name, Node* content);
// Stretches a window's dark background over the whole screen; it keeps touches from what lies behind.
void CoverScreen(const Node* parent, std::string_view name);

// A widget out of a new copy of a scene file, such as a row for a list. Null if it isn't there.
RefPtr<ui::Widget> TakeFromScene(const std::string& sceneFile, std::string_view name);
