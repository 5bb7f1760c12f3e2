// The leader searches a player by his id: to put him on the black list, which this window shows too, or to
// invite him.
#pragma once

#include "lobby/union/members/VK_QvUnionBaseLayer.h"

class VK_QvUnionBlackListAndFindPlayerLayer : public PZGameLayer {
public:
    enum Mode { kBlackList, kFindPlayer };

    VK_QvUnionBlackListAndFindPlayerLayer(VK_QvUnionBaseLayer* members, Mode mode)
        : m_pMembers(members), m_iMode(mode) {}
    void onEnter() override;

private:
    using Operation = VK_QvUnionBaseLayer::Operation;

    void onBtnSearchUser();
    void NextFrameSearchUser(int userId);
    void ClearCards(const std::string& header);
    void AddCard(const UnionUserInfo& player, Operation operation, const Vec2& place, float delay);
    void ShowBlackList();
    void ShowSearchUserInfo(bool isBlackListed);
    void CallBackUnionBlackListAndFinderUser(int userId, int action);
    void ShowOperated(int userId, int operation);

    WeakRef<VK_QvUnionBaseLayer> m_pMembers;
    const Mode m_iMode;
    alignas(int32_t) UnionUserInfo m_Found;  // without an id: nobody
    RefPtr<ui::TextField> m_pField;
    RefPtr<ui::TextWidget> m_pHeader, m_pNoUser;
    RefPtr<ui::ScrollView> m_pCards;
};
