// The coins that the player has sent, as the lobby's logic has fetched them.
#pragma once

#include "lobby/friends/send_coins/SendDialog.h"

class VK_QvSendLogLayer : public SendDialog {
public:
    VK_QvSendLogLayer() : SendDialog(200) {}

private:
    void Build() override;
    static void AddColumns(Node* frame);
};
