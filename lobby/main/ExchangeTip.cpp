#include "lobby/main/ExchangeTip.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

namespace {

Node* CreateQuestionText(const ExchangeQuestion& question) {
    constexpr std::string_view kIconMark = "[icon";
    constexpr Size kBox = {590, 173};
    Node* text = Node::create();
    text->setContentSize(kBox);
    auto number = question.numbers.begin();
    for (const RichTextPiece& piece : ComMethod::ReadRichText(LobbyText(question.lobbyText))) {
        if (piece.text.starts_with(kIconMark)) {
            const size_t index = ToInt(piece.text.substr(kIconMark.size())) - size_t{1};
            if (index < question.icons.size() && !question.icons[index]->getParent())
                text->addChild(question.icons[index]);
            continue;
        }
        const bool takesNumber = piece.bFormat && number != question.numbers.end();
        AddText(text, takesNumber ? FormatText(piece.text, *number++) : piece.text, {28, {255, 107, 113}},
                {});
    }
    ComMethod::layoutNodeElements(text, kBox.width, 8, 5, 5, 1, 1, true);
    return text;
}

}  // namespace

Node* AddExchangeTip(Node* window, const ExchangeQuestion& question) {
    Node* tip = ComMethod::CreateMyCSNode("csd/Lobby_Shop_Change_Tip.csb");
    Node* box = FindPart(tip, "BG");
    if (!box) return nullptr;
    PutAt(window, tip, ScreenMiddle(), 100);
    CoverScreen(tip, "Image_1");
    PutInto(tip, "Node_Tittle", CreateFrame("VK_ts_title.png"));
    PutAt(box, CreateQuestionText(question), {-295, -52});
    SetShown(tip, "Node_tip", false);

    const auto answer = [tip](std::function<void()> then) {
        return [tip, then = std::move(then)] {
            if (!tip->isRunning()) return;
            PlayClick();
            tip->removeFromParent();
            if (then) then();
        };
    };
    PutInto(tip, "Node_btn_cancel", CreateDialogButton(ButtonColor::Green, kCaptionNo, answer({})));
    PutInto(tip, "Node_btn_confirm",
            CreateDialogButton(ButtonColor::Yellow, question.confirmCaption, answer(question.onConfirm)));
    return tip;
}

Sprite* CreateDiamondIcon() { return CreateFrame("VK_icon_money_zs_s.png", 0.9f); }
