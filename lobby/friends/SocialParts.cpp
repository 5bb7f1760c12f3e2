#include "lobby/friends/SocialParts.h"

#include "app/BaseGlobal.h"
#include "common/DelayedRow.h"
#include "common/SceneParts.h"
#include "common/VerticalList.h"
#include "common/sound/GameSound.h"
#include "framework/Text.h"
#include "lobby/main/CommonEvent.h"

namespace social {

void Say(PZGameLayer* layer, const std::string& text, const PZGameLayer::Job& confirm) {
    GameSceneBase::ShowMsgBox(0, text, kMsgTell, layer, confirm);
}

void Ask(PZGameLayer* layer, const std::string& text, const PZGameLayer::Job& confirm,
         const PZGameLayer::Job& cancel) {
    GameSceneBase::ShowMsgBox(0, text, kMsgAsk, layer, confirm, cancel);
}

bool NeedNetwork(PZGameLayer* layer) {
    if (Platform().GetNetStatusID() != 0) return true;
    Say(layer, NetworkError(kNoUsableReply));
    return false;
}

void PlayWindowSound(bool opening) { GameSound::shareGameSound()->PlayWindowOpenCloseSound(opening); }

void TellClosed(IGameBaseCallBack* host) {
    if (host) host->CallBackCommEvent(kCommonBroadcastBarReturns, 0, 0, 0, 0, 0);
}

std::optional<int> ParseUserId(std::string_view text) {
    const int64_t number = ToInt64(text);
    if (!BaseGlobal::IsStringNum(text) || number > INT32_MAX) return std::nullopt;
    return static_cast<int>(number);
}

ui::Button* CreateIconButton(const std::string& picture, const std::string& icon, const std::string& name,
                             LobbyClick click) {
    ui::Button* button = ui::Button::createWithExtraAbove(picture, {}, {}, icon, ui::TextureResType::Plist);
    button->setName(name);
    button->setZoomScale(0.05f);
    button->addClickEventListener(std::move(click));
    return button;
}

void PutOnLooks(ui::Button* button, const std::string& name,
                const std::function<Node*(Sprite* look)>& create) {
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (!look || look->getContentSize().width <= 0) continue;
        ComMethod::RemoveChildByName(look, name);
        look->addChild(create(look), 0, name);
    }
}

Sprite* AddBox(Node* parent, const std::string& frame, const Size& size, const Vec2& anchor,
               const Vec2& place) {
    Sprite* box = AddStretched(parent, frame, size, place);
    box->setAnchorPoint(anchor);
    return box;
}

Label* AddCutText(Node* parent, std::string_view text, const TextLook& look, const Vec2& place, float width) {
    Label* label = AddText(parent, std::string(text), look, place);
    BaseGlobal::CutTTFWidth(label, width);
    return label;
}

void AddLevelBadge(Node* parent, int level, const Vec2& place, float scale, const Vec2& shift) {
    Sprite* badge = AddFrame(parent, "XK_grxx_icon_exp.png", place, scale);
    AddBitmapText(badge, "vorn_grxx_exp_num.fnt", std::to_string(level), MiddleOf(*badge) + shift)
        ->setAdditionalKerning(-8);
}

Node* AddCommonFrame(Node* window, const std::string& title, int size, std::function<void()> close) {
    Node* frame = PutAt(window, ComMethod::CreateLobbyCommonKuangNode(title, size, true), SceneMid());
    ConnectCross(frame, std::move(close));
    return frame;
}

ui::ListView* AddList(Node* parent, const Size& size, const Vec2& place) {
    ui::ListView* list = AddVerticalList(parent, size);
    list->setPosition(place);
    return list;
}

ui::Layout* AddSlot(ui::ListView* list, const Size& size) {
    ui::Layout* slot = ui::Layout::create();
    slot->setContentSize(size);
    list->pushBackCustomItem(slot);
    return slot;
}

float RowDelay(size_t index, int atOnce) {
    return DelayedRow::DelayOf(static_cast<int>(index), atOnce, 0.02f);
}

}  // namespace social
