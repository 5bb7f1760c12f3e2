// The window that a tap on a player's head opens.
#pragma once

#include "app/table/A_GameFaceUI.h"
#include "slots/online/room/SlotOnline_GameUILayer.h"

namespace SLOTONLINE_NS {

// Tells who he is and, unless he is the local player, has the emotes to throw at him. Its seat closes it
// after an emote or a touch anywhere else.
class SlotOnline_PlayerDetailsInfo : public PZGameLayer, public ns_agame_qv_game::IGameCallBack {
public:
    explicit SlotOnline_PlayerDetailsInfo(SlotOnline_GameUILayer* seat) : m_pGameUILayer(seat) {}

    // Before it enters the stage. The record is the table's.
    virtual void InitInfo(const SlotOnline_PlayerNode* player) { m_pPlayerNode = player; }
    void onEnter() override;
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;
    void CallBackSendFaceAni(int face, int toSeat) override;

protected:
    // A theme's own window.
    virtual void Draw(const SlotOnline_PlayerNode& player);
    // In the middle of the panel's width.
    void AddPicker(Node* panel, ns_agame_qv_game::A_GameFaceUI* picker, float y);
    static std::string IdText(const PlayerInfoMsg& info);
    static std::string LevelText(const SlotOnline_PlayerNode& player);

private:
    static void DrawHead(Node* panel, const SlotOnline_PlayerNode& player);

    const SlotOnline_PlayerNode* m_pPlayerNode = nullptr;
    const WeakRef<SlotOnline_GameUILayer> m_pGameUILayer;
};

}  // namespace SLOTONLINE_NS
