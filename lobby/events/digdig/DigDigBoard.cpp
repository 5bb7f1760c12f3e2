/*
 * Works out where cells and treasures lie on a dig-dig board, and when a treasure lies bare. The
 * measures of a level come from one table, through LevelOf; getPos turns a cell's number into a
 * point, and PoseOf turns and places a treasure's picture to match. The treasures and the dug
 * cells are those of the shared model. A cell's m_iCellState must be 1 before
 * CheckBtnIndexIfWanZeng can count it as dug.
 */
#include "lobby/events/digdig/DigDigBoard.h"

#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/main/UsageLog.h"

namespace digdig {
namespace {

// In cells.
struct Extent {
    int across = 0, down = 0;
};

Extent ExtentOf(int shape) {
    constexpr Extent kShapes[] = {{1, 1}, {1, 2}, {1, 3}, {1, 4}, {2, 2}, {2, 3}, {3, 3}, {4, 4}, {4, 5}};
    return shape >= 1 && shape <= std::ssize(kShapes) ? kShapes[shape - 1] : Extent();
}

// With iDir above 0 a treasure lies on its side, so width and height change places. y is negative
// because points count upwards and the way leads down.
Vec2 WayToMiddle(const Size& upright, const RightResInfo& treasure) {
    return (treasure.iDir > 0 ? Vec2(upright.height, -upright.width) : Vec2(upright.width, -upright.height)) /
           2;
}

// A line is a column here, so a shape spans "across" lines and "down" offsets. With 5 cells per
// line, shape 3 at cell 7 covers 7, 8 and 9 upright, and 7, 12 and 17 with iDir 1.
bool IsBare(const Level& level, const RightResInfo& treasure, int dugCell) {
    auto [across, down] = ExtentOf(treasure.iShape);
    if (treasure.iDir > 0) std::swap(across, down);
    const int firstLine = treasure.iPos / level.perLine, firstOffset = treasure.iPos % level.perLine;
    if (dugCell % level.perLine >= firstOffset + down || dugCell / level.perLine >= firstLine + across)
        return false;
    for (int line = firstLine; line < firstLine + across; ++line) {
        for (int offset = firstOffset; offset < firstOffset + down; ++offset) {
            const int cell = line * level.perLine + offset;
            // The bound is tested first, so that no state is read past the board's last cell.
            if (cell >= level.cells || Model().m_iCellState[cell] != 1) return false;
        }
    }
    return true;
}

}  // namespace

Vec2 Level::getPos(int cell) const {
    const int line = cell / perLine, offset = cell % perLine;
    return origin + Vec2(static_cast<float>(line), static_cast<float>(-offset)) * cellSize;
}

// Shape 1 gets an empty size, which leaves its offset in PoseOf at zero.
Size Level::GetIconSize(int shape) const {
    const Extent extent = shape == 1 ? Extent() : ExtentOf(shape);
    return {static_cast<float>(extent.across) * cellSize, static_cast<float>(extent.down) * cellSize};
}

const Level& LevelOf(int number) {
    static constexpr Level kLevels[] = {
        {},
        {16, 4, 135.5f, {651, 651}, {-271, 272}, 1, {2}},
        {20, 5, 107.5f, {540, 648}, {-215, 270}, 0.8f, {2, 3, 3, 4}},
        {25, 5, 107.5f, {644, 647}, {-268.75f, 268.75f}, 0.8f, {6, 6, 4}},
        {30, 6, 81, {515, 597}, {-202.5f, 243.5f}, 0.6f, {3, 3, 6, 7}},
        {42, 6, 70, {600, 530}, {-245, 210}, 0.52f, {4, 7, 8}},
        {64, 8, 67.5f, {650, 650}, {-269.75f, 269.75f}, 0.5f, {4, 8, 8, 8}},
    };
    // Entry 0 is the empty level; its perLine of 1 keeps getPos from dividing by zero.
    return kLevels[number >= 1 && number <= kLastLevel ? number : 0];
}

int CheckBtnIndexIfWanZeng(const Level& level, int cell) {
    const std::vector<RightResInfo>& treasures = Model().m_vcRightRes;
    for (int i = static_cast<int>(treasures.size()) - 1; i >= 0; --i)
        if (treasures[i].iFound == 0 && IsBare(level, treasures[i], cell)) return i;
    return -1;
}

float RotationInList(int shape, int tier, int level) {
    return (shape == 2 && level == 2) || (shape == 4 && level == 3 && tier != 1) ? 90 : 0;
}

Pose PoseOf(const RightResInfo& treasure, int tier, int level) {
    constexpr float kByDirection[] = {0, -90, 90};
    if (treasure.iDir < 0 || treasure.iDir >= std::ssize(kByDirection)) return {};
    // Its picture needs a quarter turn more. With iDir 1 it lies at -180, so turnToList is 180.
    const bool isDrawnLying = treasure.iShape == 6 && tier == 1;
    const float rotation = kByDirection[treasure.iDir] - (isDrawnLying ? 90 : 0);
    return {rotation, WayToMiddle(LevelOf(level).GetIconSize(treasure.iShape), treasure),
            RotationInList(treasure.iShape, tier, level) - rotation};
}

Vec2 GetNodeMid(Node* icon, const RightResInfo& treasure) {
    icon->setAnchorPoint({0.5f, 0.5f});
    return WayToMiddle(icon->getContentSize(), treasure);
}

Sprite* CreateTreasure(int tier, int shape, int look) {
    return CreateFrame(FormatText("VK_jcwb_2p_icon_%d_%d_%d.png", tier, shape, look));
}

std::pair<std::string, std::string> SprintfDaDain() {
    const std::vector<RightResInfo>& treasures = Model().m_vcRightRes;
    std::array<std::string, 2> texts;
    // Each text holds two treasures, so more than four give empty texts. Shape 3 at cell 7 with
    // iDir 1 reads 3071.
    if (treasures.size() > 2 * texts.size()) return {};
    for (size_t i = 0; i < treasures.size(); ++i) {
        const RightResInfo& it = treasures[i];
        texts[i / 2] += FormatText(i % 2 == 0 ? "%d%02d%d" : ",%d%02d%d", it.iShape, it.iPos, it.iDir);
    }
    return {texts[0], texts[1]};
}

void Report(int subState, int a, int b, const std::pair<std::string, std::string>& texts) {
    LogUse(kUseDigDig, subState, 0, a, b, texts.first, texts.second);
}

}  // namespace digdig
