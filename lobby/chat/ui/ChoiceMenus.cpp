#include "lobby/chat/ui/ChoiceMenus.h"

#include "app/GameSceneBase.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"

namespace {

const Rect kMenuInsets{20, 20, 2, 2};

}  // namespace

void PlayerMenu::OpenIn(Node* view, Vec2 point, std::function<void(int choice)> chosen) {
    constexpr float kLowest = 100, kLift = 118;
    if (point.y < kLowest) point.y += kLift;
    SetCallBackInfo(std::move(chosen));
    PutAt(view, this, point - GameSceneBase::m_ptLOffset, 100);
}

void PlayerMenu::onEnter() {
    ChatPopup::onEnter();
    const Size buttonSize{240, 60};
    Node* frame =
        AddStretched(this, "VK_chat_operate_bg.png", {}, {}, {.anchor = kTopLeft, .insets = kMenuInsets});
    const int captions[] = {kAddFriendCaption, m_iMiddleCaption, kBlockCaption};
    for (const int choice : {kAddFriend, kMiddleChoice, kBlacklist}) {
        ui::Button* button = CreateEmptyButton(buttonSize, {}, [this, choice] { ReportAndClose(choice); });
        button->setScale9Enabled(true);
        button->loadTexturePressed("VK_chat_operate_xz.png", ui::TextureResType::Plist);
        button->setContentSize(buttonSize);
        button->setZoomScale(0);
        AddText(button, VK_QvGameBtnText::g_szGameBtnText[captions[choice]], {30, {255, 207, 169}, kSystem},
                MiddleOf(*button));
        PutAt(frame, button, {WidthOf(frame) / 2, HeightOf(frame) - 34 - buttonSize.height * choice});
    }
}

void Lobby_RemoveBlackUserUI::onEnter() {
    ChatPopup::onEnter();
    Node* frame = AddStretched(this, "VZ_click_btn_bg.png", {230, 82}, {-6, -2},
                               {.anchor = kLowerLeft, .insets = kMenuInsets});
    const auto remove = [this] { ReportAndClose(0); };
    PutAt(frame, CreateButton("VZ_click_btn_word_jchmd.png", "BtnRemove", remove, {.zoom = 0}),
          MiddleOf(*frame));
}
