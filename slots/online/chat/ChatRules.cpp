#include "slots/online/chat/ChatRules.h"

#include "common/messages/VK_QvLobbyWordTips.h"
#include "lobby/logic/Shorthands.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/online/table/SlotOnline_GameLogic.h"

namespace SLOTONLINE_NS {

void RefuseChat(Node* layer, const std::string& reason, const Vec2& place) {
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(reason, layer, 2, place);
}

bool MayChat(Node* layer, const Vec2& place) {
    constexpr int kSpinMoreText = 26;
    const SlotOnline_TableNode::Settings& settings = Table().m_settings;
    const int64_t missing = settings.iSpinsBeforeChat - SlotOnline_GameLogic::m_iSpinNum;
    if (missing > 0) {
        RefuseChat(layer, FormatText(Slot_BaseText::g_szSlotText[kSpinMoreText], missing), place);
        return false;
    }
    if (settings.iChatInterval > 0 && SlotOnline_GameLogic::m_iLastChatTime != 0 &&
        BootSeconds() - SlotOnline_GameLogic::m_iLastChatTime < settings.iChatInterval) {
        RefuseChat(layer, FormatText(LobbyText(kTextWritesTooSoon), settings.iChatInterval), place);
        return false;
    }
    return true;
}

}  // namespace SLOTONLINE_NS
