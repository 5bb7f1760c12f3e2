#include "lobby/main/BroadcastLogos.h"

#include "common/pieces/Pictures.h"
#include "framework/FormatText.h"

static Sprite* CreateLogoIfThere(const std::string& name) {
    Sprite* logo = HasPicture(name) ? CreatePicture(name) : nullptr;
    return logo && logo->getTexture() ? logo : nullptr;
}

Sprite* CreateSlotsBullGameIcon(int gameId) {
    Sprite* logo = CreateLogoIfThere(FormatText("Slot_grand_logo_%d.png", gameId));
    if (!logo) log("CreateSlotsBullGameIcon NoPic iGameID[%d]", gameId);
    return logo;
}

Sprite* CreateSlotsBullRewardType(int type) {
    if (Sprite* words = CreateLogoIfThere(FormatText("VK_djbb_img_%d.png", type))) return words;
    log("CreateSlotsBullRewardType NoPic iBullType[%d]", type);
    return CreateFrame("VK_djbb_img_1.png");
}
