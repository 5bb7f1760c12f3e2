// The field of the missile game: six areas, seen through a camera that tilts.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// The middles of the areas on the background.
inline constexpr Vec2 MISSILE_AREA_POS[kAreas] = {{932, 730}, {1189, 730}, {1446, 730},
                                                  {922, 506}, {1189, 506}, {1456, 506}};

// Shows who stands where, the missiles and what they leave. It only tells the view which area was tapped, and
// ignores numbers that aren't areas.
class Missile_Table : public PZGameLayer {
public:
    void initTable(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;

    // Between the view for betting and that of the strike.
    void ChangeCamera(bool zoomIn, bool animate);
    // The area that the player holds; it can't be tapped again.
    void ShowChooseArea(int area, bool show);
    void SetCanChooseArea(bool enable);
    void ShowCanBetAni(bool show);

    void ShowBoomAni(const MissileGameHistory& outcomes);
    void CleanPlayerHead(const MissileGameHistory& outcomes);
    void ShowAreaWin(const MissileGameHistory& outcomes);

    // Moves his head; without an old area it's new.
    void SetPlayerBet(int oldArea, int newArea, const B_PlayerNode& player);
    void SetPlayerBet(int oldArea, int newArea, const BClientPlayerInfo& player);
    void ShowPlayerGet(int area, int userId);
    void ClearAllUserInfo();

private:
    struct Area {
        RefPtr<ExSkeletonAnimation> animation;
        RefPtr<ui::Button> button;  // the heads are its children
    };

    void AddCamera();
    // Hidden.
    ExSkeletonAnimation* AddAreaAnimation(int area);
    void OnBtnChoose(int area);
    void DropMissile(int index, int outcome);
    void ResetPlayerHead(int index);
    static Vec2 GetRandomPos();

    ViewRef m_pCallBack;
    RefPtr<Camera> m_pCamera;
    RefPtr<Node> m_pBackground;
    RefPtr<ExSkeletonAnimation> m_pChoice;
    std::array<Area, kAreas> m_areas;
};

}  // namespace ns_brmissile
