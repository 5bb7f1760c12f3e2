#include "lobby/friends/SocialParts.h"

#include "lobby/main/CommonEvent.h"

namespace social {

bool NeedNetwork(PZGameLayer* layer) {
    if (Platform().GetNetStatusID() != OsApiBase::kOffline) return true;
    Say(layer, NetworkError(kNoUsableReply));
    return false;
}

void TellClosed(IGameBaseCallBack* host) {
    if (host) host->CallBackCommEvent(kCommonBroadcastBarReturns, 0, 0, 0, 0, 0);
}

void PutOnLooks(ui::Button* button, const std::string& name,
                const std::function<Node*(Sprite* look)>& create) {
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (!look || look->getContentSize().width <= 0) continue;
        ComMethod::RemoveChildByName(look, name);
        look->addChild(create(look), 0, name);
    }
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
