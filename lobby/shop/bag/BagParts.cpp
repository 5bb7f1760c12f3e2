/*
 * Makes pieces for the bag's windows: a question about using a card, a field for typing an amount,
 * and a line that tells what the player gets. AddCardQuestion fills a whole window and leaves the
 * action to the function it is given. AddAmountBox pairs an unseen input with a visible label, and
 * what is typed appears only once the label is given that text.
 */
#include "lobby/shop/bag/BagParts.h"

#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/labels/MyRichText.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/items/VK_PackageItem.h"

namespace shop {

void AddCardQuestion(PZGameLayer* window, const VK_ItemInfo& card, std::function<void()> use) {
    constexpr int kPlaySpinsText = 179;
    AddModalMask(window, 180);
    Node* frame =
        AddLobbyFrame(window, "VK_rank_ts.png", kSmallFrame, [window] { window->removeFromParent(); });
    // Puts the frame at the window's own origin, so the window's place decides where it appears.
    frame->setPosition({});
    AddText(frame, LobbyText(kPlaySpinsText), {24, {255, 197, 212}, kBold}, {0, 120});
    PutAt(frame, VK_PackageItem::createPreview(card), {0, -18});
    // The button only runs `use`. Unlike the cross it doesn't remove the window, so that is up to
    // the caller.
    PutAt(frame,
          CreateButton(kGreenButton, "BtnUse", std::move(use),
                       {.caption = ButtonText(kCaptionOk), .captionSize = 35, .zoom = 0.03f}),
          {0, -183});
}

AmountBox AddAmountBox(Node* field, const Size& size, ui::EditBoxDelegate* delegate) {
    constexpr float kSize = 34;
    // With alpha 0 the box takes the typing but shows neither its text nor its placeholder; the
    // label in the same place and size is what the player sees.
    const Color4B unseen(kAmountColor, 0);
    auto* box = PutAt(field, make<ui::EditBox>(size), MiddleOf(*field));
    box->setName("EditAmount");
    box->setReturnType(ui::EditBox::ReturnType::Done);
    box->setFont("Arial", kSize);
    box->setFontColor(unseen);
    box->setPlaceHolder("1");
    box->setPlaceholderFontColor(unseen);
    box->setInputMode(ui::EditBox::InputMode::Numeric);
    // Ten digits reach 9,999,999,999, which is more than 32 bits hold, so the text has to be read
    // as a 64-bit number.
    box->setMaxLength(10);
    box->setDelegate(delegate);
    Label* label = AddText(field, {}, {kSize, kAmountColor, kSystem}, MiddleOf(*field));
    label->setName("UseNum");
    return {box, label};
}

Node* CreateWorthLine(int64_t worth, int64_t times, const std::string& picture) {
    constexpr int kYouGetText = 23;
    MyRichText* line = MyRichText::create();
    line->myInit({{.text = ActivityText(kYouGetText), .color = {236, 122, 120}, .fontSize = 24},
                  {.text = Amount(Times(worth, times), kShort), .color = kAmountColor, .fontSize = 24},
                  {.image = picture, .imageScale = 0.35f}},
                 500);
    // The caller places the line by its centre, and has to add it to a parent, as it comes without
    // one.
    line->setAnchorPoint(kMiddle);
    return line;
}

}  // namespace shop
