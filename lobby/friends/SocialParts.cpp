#include "lobby/friends/SocialParts.h"

#include "app/BaseGlobal.h"
#include "framework/Text.h"
#include "lobby/main/CommonEvent.h"

namespace social {

bool NeedNetwork(PZGameLayer* layer) {
    if (Platform().GetNetStatusID() != 0) return true;
    Say(layer, NetworkError(kNoUsableReply));
    return false;
}

void TellClosed(IGameBaseCallBack* host) {
    if (host) host->CallBackCommEvent(kCommonBroadcastBarReturns, 0, 0, 0, 0, 0);
}

std::optional<int> ParseUserId(std::string_view text) {
    const int64_t number = ToInt64(text);
    if (!BaseGlobal::IsStringNum(text) || number > INT32_MAX) return std::nullopt;
    return static_cast<int>(number);
}

void PutOnLooks(ui::Button* button, const std::string& name,
                const std::function<Node*(Sprite* look)>& create) {
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (!look || look->getContentSize().width <= 0) continue;
        ComMethod::RemoveChildByName(look, name);
        look->addChild(create(look), 0, name);
    }
}

void AddLevelBadge(Node* parent, int level, const Vec2& place, float scale, const Vec2& shift) {
    Sprite* badge = AddFrame(parent, "XK_grxx_icon_exp.png", place, {.scale = scale});
    AddDigits(badge, "vorn_grxx_exp_num.fnt", std::to_string(level), MiddleOf(*badge) + shift,
              {.kerning = -8});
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
