// Filling in screens that scene files describe. Since art may be missing, a part needn't be there.
#pragma once

#include <string>
#include <string_view>

#include "common/pieces/Buttons.h"

// --- Parts anywhere below a node, which may be null. Of several the nearest counts; without the part nothing
// happens.
template <class Part = Node>
Part* FindPart(const Node* parent, std::string_view name) {
    return parent ? parent->find<Part>(name) : nullptr;
}

void SetText(const Node* parent, std::string_view name, const std::string& text);
// Letters from a picture keep their size.
void SetFontSize(Node* text, float size);
// A frame of a loaded sheet, for an image, a button or a sprite.
void SetPicture(const Node* parent, std::string_view name, const std::string& frame);
void SetShown(const Node* parent, std::string_view name, bool shown);
// Makes a widget hear touches.
void OnClick(const Node* parent, std::string_view name, Click click);
// The content of an empty node that marks a place: whatever was there goes.
void PutInto(const Node* parent, std::string_view name, Node* content);
// Stretches a window's dark background over the whole screen; it keeps touches from what lies behind.
void CoverScreen(const Node* parent, std::string_view name);

// The same, but never null: if the art lacks it, it's one that nobody sees and that goes with the frame.
template <class Part = Node>
Part* PartOf(const Node* scene, std::string_view name) {
    Part* part = scene->find<Part>(name);
    return part ? part : make<Part>();
}
ui::TextWidget* WritePart(const Node* scene, std::string_view name, const std::string& text);
template <class Part = ui::Widget>
Part* ConnectPart(const Node* scene, std::string_view name, Click click) {
    Part* part = PartOf<Part>(scene, name);
    part->setTouchEnabled(true);
    part->addClickEventListener(std::move(click));
    return part;
}
// The way out of a window: the cross "Button_Close", anywhere in its scene. If that file is missing or
// damaged, it's a tap beside all that the window still has.
void ConnectCross(Node* scene, Handler close);

// A widget out of a new copy of a scene file, such as a row for a list. Null if it isn't there.
RefPtr<ui::Widget> TakeFromScene(const std::string& sceneFile, std::string_view name);
