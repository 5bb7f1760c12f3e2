// The board of one tier of dig-dig.
#pragma once

#include <string>
#include <vector>

#include "lobby/events/digdig/DigDigBoard.h"
#include "lobby/events/digdig/VK_DigDigMainLayer.h"

// Covered cells hide the treasures of a level; beside them stand the list of those, and the bar of levels
// with their prizes. The server says where the treasures lie, the board finds out when one lies bare. It's a
// child of the main window, which makes its requests.
class VK_DigDigLevelLayer : public PZGameLayer {
public:
    VK_DigDigLevelLayer(VK_DigDigMainLayer* owner, int tier) : m_pMainLayer(owner), m_iType(tier) {}

    // --- VK_DigDigLevelLayer.cpp
    void onEnter() override;
    // Lays out the model's board. After the first dig it only hides the treasures in the one that's there.
    void setLevelInfo(int level, VK_DigDigMainLayer::BoardMode mode);
    void ShowDigNum();
    // The player may have got digs.
    void RefreshCzNum();
    void UpdateTimeLabel(const std::string& time) { m_pLabelTime->setString(time); }

    // --- DigDigLevels.cpp: the step prize has come.
    void CreateBjAni();

    // --- Digging.cpp: shows the last dig, and what it has found.
    void ContinueTouch();

private:
    enum Tag { kCoverTag = 100, kTreasureTag = 200, kPrizeTag = 300, kTakenTag = 400 };
    static constexpr const char *kGrandSkeleton = "vorn_jcwb_grand_EFF_activity",
                                *kGuideNode = "pNewPlayerPointNode";
    static constexpr Vec2 kBoardPlace = {215, -47}, kListPlace = {-356, -113};
    // A place in the list of treasures.
    struct DigDigRightSlot {
        int iShape = 0;
        Vec2 ptPos;
        float fScale = 1, fRotation = 0;
        bool bUsed = false;
    };

    // --- VK_DigDigLevelLayer.cpp
    const digdig::Level& Layout() const { return digdig::LevelOf(m_iLevel); }
    int& DigNum() const { return digdig::Model().m_iDigNum[m_iType - 1]; }
    void AddGrandPrize();
    void AddDigCount();
    Sprite* CreateLyingTreasure(const RightResInfo& treasure) const;
    void HideTreasures(int z);
    void AddCells();
    void AddList();
    void AddToList(const DigDigRightSlot& slot, int look);
    // The first free one of that shape, which is used then; null if there is none.
    const DigDigRightSlot* UseSlot(int shape);
    void NextShowIconAndCanTouch(float);
    void ShowGuide();
    // With false only the guide's cell takes taps.
    void EnableButtons(bool enabled);
    void OnBtnExit();
    void OnBtnHelp();
    void OnBtnAdd();

    // --- DigDigLevels.cpp
    void AddProgress();
    void SetBarWidth(float width);
    void SetLevel(int level);
    void AddLevel(int level);
    void GetPrize(int level);
    void ContinueJp();

    // --- Digging.cpp
    void OnBtnCheck(int cell);
    void ShowShovel(int cell, bool hasFound);
    void Reveal(const RightResInfo& treasure, bool isLast);
    void ShowCollected(const DigDigRightSlot& slot);

    VK_DigDigMainLayer* const m_pMainLayer;
    const int m_iType;
    int m_iLevel = 1, m_iLastTouch = 0;
    bool m_bCanTouch = false, m_bCleared = false;
    std::vector<DigDigRightSlot> m_RightSlot;
    size_t m_iFoundNum = 0;
    RefPtr<Label> m_pLabelNum, m_pLabelTime;
    RefPtr<Node> m_pIconNode, m_pBoardNode, m_pProgressNode, m_pProgressBar;
};
