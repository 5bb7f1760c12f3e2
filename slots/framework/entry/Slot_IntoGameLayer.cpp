#include "slots/framework/entry/Slot_IntoGameLayer.h"

namespace SLOTCOMMON_NS {

Slot_IntoGameLayer* Slot_IntoGameLayer::create(PZGameLayer* lobby, int gameId) {
    return make<Slot_IntoGameLayer>(lobby, gameId);
}

Slot_IntoGameLayer::Slot_IntoGameLayer(PZGameLayer* lobby, int gameId)
    : m_pLobbyLayer(lobby), m_iGameID(gameId) {
    g_pIntoGameLayer = this;
}

Slot_IntoGameLayer::~Slot_IntoGameLayer() {
    if (g_pIntoGameLayer == this) g_pIntoGameLayer = nullptr;
}

void Slot_IntoGameLayer::onEnter() { PZGameLayer::onEnter(); }
void Slot_IntoGameLayer::CallbackMoreGameEnter(SLOT_SUB_GAME_ID) {}
void Slot_IntoGameLayer::CallbackMoreGameExit(SLOT_SUB_GAME_ID, Slot_BaseLogicInfo&) {}
void Slot_IntoGameLayer::OnClickSlot(Ref*) {}
void Slot_IntoGameLayer::CallBackOnClickSlot(Ref*) {}
void Slot_IntoGameLayer::CancelIntoGameResDown(Ref*) {}
void Slot_IntoGameLayer::OnClickBack(Ref*) {}
void Slot_IntoGameLayer::CreateZezoChooseLayer(Slot_BaseMainUILayer*, int) {}
void Slot_IntoGameLayer::RmoveZezoChooseLayer() {}

}  // namespace SLOTCOMMON_NS
