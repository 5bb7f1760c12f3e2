#include "lobby/events/guides/VK_QvAwardChangeGuideLayer.h"

#include "app/Dialogs.h"
#include "common/DialogButton.h"
#include "common/pieces/Pieces.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/guides/GuidePicture.h"
#include "lobby/logic/Shorthands.h"

using namespace events;

void VK_QvAwardChangeGuideLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "comm_msg_box_word.plist"});
    HearTouches(this);
    AddShade(this, 180);
    const std::string file =
        FindGuidePicture(HasFlag(UserFlag::kTicketReminder) ? "vorn_jqyd_1.png" : "vorn_jqyd_2.png");
    Sprite* picture = PutAt(this, Sprite::create(file), ScreenMiddle() + Vec2(0, 50));
    PutAt(picture, CreateDialogButton(ButtonColor::Green, kCaptionOk, [this] { onBtnConfirm(); }),
          {MiddleOf(*picture).x, -65});
    m_pPicture = picture;
}

// What the picture hides gets no touches either.
bool VK_QvAwardChangeGuideLayer::onTouchBegan(Touch* touch, Event*) {
    if (!IsTouchOn(m_pPicture.get(), *touch)) onBtnConfirm();
    return true;
}

void VK_QvAwardChangeGuideLayer::onBtnConfirm() {
    PlayClick();
    RemoveSoon(this);
}
