// The card of a player who is on the black list or was searched for, with one button.
#pragma once

#include "lobby/union/UnionPlayerRow.h"
#include "lobby/union/members/VK_QvUnionBaseLayer.h"

class VK_QvUnSearchItem : public UnionPlayerRow {
public:
    // The button's action is its operation: off the black list, onto it, or recruiting.
    static constexpr int kShow = 99;
    VK_QvUnSearchItem(const UnionUserInfo& player, VK_QvUnionBaseLayer::Operation operation)
        : UnionPlayerRow("Card", player, {420, 82}), m_iOperation(operation) {}

private:
    void Build() override {
        using namespace unions;
        constexpr int kRemoveCaption = 39;
        Node* plate = AddPlate(82, kShow);
        AddPlayer(plate, m_Player, {50, {54, 41}, {33, 57}, {121, 56}, {104, 26}});
        AddButton(plate, kGreenButton, kRemoveCaption + m_iOperation, "BtnSend", Reports(m_iOperation),
                  {337, 41}, kInRow);
    }

    const int m_iOperation;
};
