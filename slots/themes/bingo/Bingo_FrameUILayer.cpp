#include "slots/themes/bingo/Bingo_FrameUILayer.h"

#include <algorithm>

#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bingo/BingoArt.h"
#include "slots/themes/bingo/Bingo_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace Bingo;

namespace {

constexpr int kMarkTag = 100;  // and the cell
constexpr const char* kCentreName = "mid";

// From step 1 on.
constexpr Vec2 kStepPlaces[kBearSteps] = {
    {21, 104},  {66, 96},  {116, 107}, {141, 125}, {164, 109}, {211, 96},  {257, 119}, {285, 103}, {307, 125},
    {328, 105}, {371, 96}, {422, 103}, {443, 125}, {465, 105}, {489, 126}, {512, 105}, {536, 122}, {583, 98}};
constexpr int kStepsWithoutBall[] = {2, 6, 11, 18};

std::vector<int> MissingCells(const BingoNote& values, int line) {
    std::vector<int> cells = Bingo_FrameUILayer::GetAllPosByLineID(line);
    std::erase_if(cells, [&](int cell) { return cell == kCentre || values[cell] != 0; });
    return cells;
}

}  // namespace

void Bingo_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("slot_frame_ui.plist");
    Node* scene = SceneFile::createNode("slot_bingo_frame.csb");
    addChild(scene);
    m_pCard = ScenePart(ScenePart(scene, "main"), "bingo");
    m_pTrack = ScenePart(m_pCard.get(), "bounsBg");
    m_pTrack->setVisible(true);
    SetShown(m_pCard.get(), "no_bounsBg", false);
    m_pBalls = Node::create();
    m_pTrack->addChild(m_pBalls.get());
    m_pCells = Node::create();
    m_pCells->setPosition(269, 212);
    ScenePart(m_pCard.get(), "topBg")->addChild(m_pCells.get(), 0, "cells");
}

// --- the card

void Bingo_FrameUILayer::cleanBingoUI() {
    m_pCells->removeAllChildren();
    Sprite* centre = AddSlotPicture(m_pCells.get(), "dezoverora_icon_2.png", {0, -7});
    centre->setName(kCentreName);
    centre->setTag(kMarkTag + kCentre);
}

void Bingo_FrameUILayer::refreshBingoUI() {
    cleanBingoUI();
    if (Bingo_GameLogic::HasBalls() && Bingo_GameLogic::Card()[kCentre] != 0) showTurnEndResult(true);
    for (int cell = 0; cell < kCells; ++cell) {
        if (cell == kCentre || m_values[cell] < 1) continue;
        const int column = cell / kSide, row = cell % kSide;
        Sprite* mark =
            AddSlotPicture(m_pCells.get(), kDiamondPicture, {103.5f * column - 205, 151.0f - 79 * row});
        mark->setTag(kMarkTag + cell);
        AddBounsLable(mark, m_values[cell], mark->getContentSize());
    }
}

void Bingo_FrameUILayer::showTurnEndResult(bool withPrize) {
    m_pCells->removeChildByName(kCentreName);
    Sprite* centre = AddSlotPicture(m_pCells.get(), kWonCentrePicture, {0, -5});
    centre->setName(kCentreName);
    if (withPrize) AddBounsLable(centre, Bingo_GameLogic::Card()[kCentre], centre->getContentSize());
}

void Bingo_FrameUILayer::setBingoVisible(int cell, bool visible) {
    if (Node* mark = m_pCells->getChildByTag(kMarkTag + cell)) mark->setVisible(visible);
}

Label* Bingo_FrameUILayer::AddPrizeLabel(Node* node, int64_t coins, const Vec2& place) {
    return AddAmountLabel(node, "slot_bingo_frame_font_d.fnt", coins, place, 83);
}

void Bingo_FrameUILayer::AddBounsLable(Node* node, int value, const Size& size) {
    if (value < 1) return;
    const int level = LevelOf(value), percent = value - level;
    const int64_t coins = Bingo_GameLogic::CoinsOf(percent);
    const Vec2 middle(size.width / 2, size.height / 2);
    if (level == 0) {
        AddPrizeLabel(node, coins, middle);
        return;
    }
    AddSlotPicture(node, FormatText(kLevelPictures, level), middle + Vec2(0, percent > 0 ? 23 : 5));
    if (percent == 0) return;
    AddSlotPicture(node, "dezoverora_frame_add.png", middle + Vec2(1, 0));
    AddPrizeLabel(node, coins, middle - Vec2(0, 23))->setScaleY(0.8f);
}

// --- its lines

std::vector<int> Bingo_FrameUILayer::GetAllWaitBingoLindId(const BingoNote& values) {
    std::vector<int> lines;
    for (int line = 0; line < kLines; ++line)
        if (MissingCells(values, line).size() == 1) lines.push_back(line);
    return lines;
}

std::vector<int> Bingo_FrameUILayer::GetAllWaitBingoPos(const BingoNote& values) {
    std::vector<int> cells;
    for (const int line : GetAllWaitBingoLindId(values)) {
        const int cell = MissingCells(values, line).front();
        if (std::ranges::count(cells, cell) == 0) cells.push_back(cell);
    }
    return cells;
}

std::vector<int> Bingo_FrameUILayer::GetAllPosByLineID(int line) {
    if (line < 0 || line >= kLines) return {};
    return {g_iBingoLinePos[line].begin(), g_iBingoLinePos[line].end()};
}

std::vector<int> Bingo_FrameUILayer::GetAllLineByPos(int cell) {
    std::vector<int> lines;
    for (int line = 0; line < kLines; ++line)
        if (std::ranges::count(g_iBingoLinePos[line], cell) > 0) lines.push_back(line);
    return lines;
}

// --- the track

void Bingo_FrameUILayer::showBounsGray(bool locked, bool showBear, bool force) {
    const bool hasTrack = Info().iBearMinBet != -1 && !Bingo_GameLogic::IsInBonusGame();
    SetShown(m_pCard.get(), "no_bounsBg", !hasTrack);
    m_pTrack->setVisible(hasTrack);
    if (!hasTrack) return;
    if (showBear && !locked) return CallBackBearShow();
    if (showBear || force || locked != m_bLocked) Lock(locked);
}

void Bingo_FrameUILayer::Lock(bool locked) {
    m_bLocked = locked;
    if (locked || Info().iBearStep == 0) ClearTrack();
    Slot_BaseSound::PlayEffectSound(locked ? "dezoverora_bet_lock" : "dezoverora_bet_unlock");
    if (m_pLock) m_pLock->removeFromParent();
    m_pLock = AddSkinned(m_pTrack.get(), kTrackSkeleton, {locked ? kTrackLocks : kTrackUnlocks}, {309, 75}, 0,
                         "yinni");
    m_pLock->setName("pAniJDT");
    if (locked) return;
    RunLater(m_pLock.get(), SecondsOf(m_pLock.get(), kTrackUnlocks), [this] {
        std::exchange(m_pLock, nullptr)->removeFromParent();
        CallBackBearShow();
    });
}

void Bingo_FrameUILayer::ClearTrack() {
    if (m_pBear) std::exchange(m_pBear, nullptr)->removeFromParent();
    m_pBalls->removeAllChildren();
}

void Bingo_FrameUILayer::ShowBalls() {
    m_pBalls->removeAllChildren();
    for (int step = 1; step <= Info().iBearStep; ++step)
        if (std::ranges::count(kStepsWithoutBall, step) == 0)
            AddSlotPicture(m_pBalls.get(), "dezoverora_frame_mbball.png", kStepPlaces[step - 1]);
}

void Bingo_FrameUILayer::CallBackBearShow() {
    ClearTrack();
    const int step = Info().iBearStep;
    if (step == 0) return;
    m_pBear = AddSkinned(m_pTrack.get(), kTrackSkeleton, {kBearComes, kBearRests}, kStepPlaces[step - 1], 1);
    m_pBear->setName("pAniBear");
    ShowBalls();
}

void Bingo_FrameUILayer::playBearGo() {
    constexpr float kSeconds = 2;
    const int step = Info().iBearStep;
    if (step <= 1) return CallBackBearShow();
    ShowBalls();
    if (!m_pBear) return;
    m_pBear->stopAllActions();
    m_pBear->runAction(MoveTo::create(kSeconds, kStepPlaces[step - 1]));
}

}  // namespace SLOTCOMMON_NS
