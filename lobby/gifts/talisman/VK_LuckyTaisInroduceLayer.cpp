#include "lobby/gifts/talisman/VK_LuckyTaisInroduceLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/talisman/TalismanParts.h"

using namespace gifts;

void VK_LuckyTaisInroduceLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("VK_lobby_ydxt_word.plist");
    AddModalMask(this);
    PlayWindowSound(true);
    Sprite* page = AddFrame(this, "YD_xqy_wy.png", ScreenMiddle());
    AddFrame(page, "YD_xqy_wz.png", MiddleOf(*page));
    PutAt(page, CreateButton(kTalismanCross, "pBtnClose", [this] { CloseWindow(this); }), {601, 383});
    ComMethod::DoPopAni(page, 0.75f, true);
}
