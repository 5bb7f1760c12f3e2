// Pictures: frames of loaded sheets, which fade with their parent, and their children with them; and files
// that take the place of a frame once they are downloaded.
#pragma once

#include <initializer_list>
#include <string>

#include "common/pieces/Placing.h"
#include "framework/PZGameLayer.h"

struct PictureLook {
    float scale = 1;
    int z = 0;
    Vec2 anchor = kMiddle;
    Rect insets = {};  // of a stretched one
    std::string name = {};
};
Sprite* CreateFrame(const std::string& frame, float scale = 1);
Sprite* AddFrame(Node* parent, const std::string& frame, const Vec2& place = {},
                 const PictureLook& look = {});
// A side of 0 is the picture's.
Sprite* AddStretched(Node* parent, const std::string& frame, const Size& size, const Vec2& place,
                     const PictureLook& look = {});
// A line through the label, `extra` points longer than it.
void StrikeThrough(Label* label, const std::string& frame, float extra);
// It fills from the left, in the middle of the parent.
ProgressTimer* AddBar(Node* parent, const std::string& frame, float percent);
// A frame of that name, or null, which isn't worth a line in the log.
Sprite* CreateFrameIfLoaded(const std::string& name);

void AddSheets(PZGameLayer* layer, std::initializer_list<const char*> sheets);

// Where the picture of that name is: a downloaded file comes before a frame.
struct PictureSource {
    std::string name;
    ui::TextureResType type = ui::TextureResType::Plist;
};
PictureSource FindPicture(const std::string& name);
// Whether there is a picture of that name at all.
bool HasPicture(const std::string& name);
// An empty sprite if there is none.
Sprite* CreatePicture(const std::string& name);
// Another picture for an image, a button or a sprite, which may be null. Other nodes stay as they are.
void ChangePicture(Node* part, const std::string& name, ui::TextureResType type = ui::TextureResType::Plist);
