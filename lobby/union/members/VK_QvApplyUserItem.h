// Somebody who wants to join, with the leader's two answers.
#pragma once

#include "lobby/union/UnionPlayerRow.h"

class VK_QvApplyUserItem : public UnionPlayerRow {
public:
    enum Action { kShow, kIgnore, kAgree };
    explicit VK_QvApplyUserItem(const UnionUserInfo& player)
        : UnionPlayerRow("Applicant", player, {852, 82}) {}

private:
    void Build() override {
        using namespace unions;
        constexpr int kIgnoreCaption = 37, kAgreeCaption = 38;
        Node* plate = AddPlate(82, kShow);
        AddPlayer(plate, m_Player, {55, {60, 41}, {39, 59}, {128, 41}, {270, 41}});
        AddButton(plate, kGreenButton, kIgnoreCaption, "BtnIgnore", Reports(kIgnore), {580, 41}, kInRow);
        AddButton(plate, kYellowButton, kAgreeCaption, "BtnAgree", Reports(kAgree), {768, 41}, kInRow);
    }
};
