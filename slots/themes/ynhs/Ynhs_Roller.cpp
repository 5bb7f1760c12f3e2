#include "slots/themes/ynhs/Ynhs_Roller.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/ynhs/YnhsArt.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

// --- a symbol

void Ynhs_Icon::onEnter() {
    constexpr Size kMask{140, 130};
    Slot_PictureIcon::onEnter();
    m_pMaskLayer = LayerColor::create({0, 0, 0, 150}, kMask.width, kMask.height);
    m_pMaskLayer->setPosition(-kMask.width / 2, 11 - kMask.height / 2);
    m_pMaskLayer->setVisible(false);
    addChild(m_pMaskLayer.get(), 3, "locked_coin");
}

std::string Ynhs_Icon::PictureOf(int id) const {
    return m_bOnBoard && id != kCoin ? FormatText("ynhs_gray_icon_%d.png", id)
                                     : Slot_PictureIcon::PictureOf(id);
}

void Ynhs_Icon::setIcon(int id) {
    static constexpr int kAnyWorth[] = {50,  75,  100,  125,  150,  200,   250,    375,    500,
                                        625, 750, 1000, 2500, 5000, kMini, kMinor, kMajor, kGrand};
    Slot_PictureIcon::setIcon(id);
    if (m_pBonusWord) std::exchange(m_pBonusWord, nullptr)->removeFromParent();
    if (id != kCoin) return;
    const int worth = WorthOf(m_iBounsNum);
    m_pBonusWord =
        CreateBonusWord(worth != 0 ? worth : kAnyWorth[Random::between(0, std::size(kAnyWorth) - 1)]);
    addChild(m_pBonusWord.get());
}

// --- a reel

Ynhs_Roller::Ynhs_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen,
                      {.rows = kReelRows, .icons = 6, .width = 136, .itemHeight = 96, .clipSide = 2}) {}

void Ynhs_Roller::onEnter() {
    Slot_BaseRoller::onEnter();
    m_pReelBg = CreateSlotPicture("ynhs_base_reel.png");
    m_pReelBg->setAnchorPoint({0.5f, 0});
    m_pReelBg->setPosition(69, 0);
    m_pWindow->addChild(m_pReelBg.get(), -1);
}

void Ynhs_Roller::setRollerBG(bool freeGame) {
    Slot_BaseRoller::setRollerBG(freeGame);
    ChangeSlotPicture(m_pReelBg.get(), freeGame ? "ynhs_free_reel.png" : "ynhs_base_reel.png");
}

// Every strip has a few symbols of its own, and then each plain one.
int Ynhs_Roller::getItemRandId() {
    static constexpr int kBase[kColumns][3] = {{8, 3, 10}, {8, 1, 10}, {8, 1, 10}, {9, 1, 10}, {3, 4, 10}};
    static constexpr int kFree[kColumns][2] = {{4, 5}, {1, 5}, {1, 5}, {1, 5}, {7, 5}};
    const auto own =
        m_bFreeGameBG ? std::span<const int>(kFree[m_iIndex]) : std::span<const int>(kBase[m_iIndex]);
    const int symbol = Random::between(kFirstPlainSymbol - static_cast<int>(own.size()), kLastSymbol);
    return symbol < kFirstPlainSymbol ? RandomOf(own) : symbol;
}

void Ynhs_Roller::ShowPassing(Slot_BaseIcon* icon) {
    Slot_BaseRoller::ShowPassing(icon);
    icon->setLocalZOrder(0);
}

// Some pictures are larger than their cells. Of two coins the lower one lies in front.
void Ynhs_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_BaseRoller::ShowResult(icon, place);
    const int id = icon->getIconId();
    icon->setLocalZOrder(id == kCoin ? 34 - place : id == kScatter ? 20 : id == kWildSymbol ? 10 : 0);
}

void Ynhs_Roller::ResumeResult(std::span<const int> codes) {
    setResult(m_iIndex, codes);
    setResultBouns(m_iIndex, codes);
    std::ranges::replace_if(m_iResult, &IsCoin, kCoin);
    std::ranges::fill(m_iResultFlag, 0);
    TurnToOrgin();
}

bool Ynhs_Roller::IsAllWild() const { return std::ranges::count(m_iResult, kWildSymbol) == kReelRows; }

// --- a cell of the board

Ynhs_BonusRoller::Ynhs_BonusRoller(Slot_BaseMainUILayer* screen)
    : Slot_CellRoller(screen, {.rows = 1, .icons = 3, .width = 140, .itemHeight = 95, .iconShift = {0, -1}}) {
}

int Ynhs_BonusRoller::getItemRandId(bool withoutCoins) {
    static constexpr int kStrip[] = {kCoin, kCoin, kCoin, kCoin, 4, 5, 7, 8, 9, 10, 11};
    return withoutCoins ? Random::between(kFirstPlainSymbol, kLastSymbol) : RandomOf(kStrip);
}

void Ynhs_BonusRoller::FadeShow() {
    for (const auto& icon : m_pIcon) {
        ComMethod::enableCascadeOpacityRecursively(icon.get());
        icon->setOpacity(0);
        icon->runAction(FadeIn::create(0.2f));
    }
}

void Ynhs_BonusRoller::ShowPassing(Slot_BaseIcon* icon) {
    Slot_CellRoller::ShowPassing(icon);
    SetIconState(icon);
}

void Ynhs_BonusRoller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_CellRoller::ShowResult(icon, place);
    SetIconState(icon);
}

void Ynhs_BonusRoller::OnRebound() {
    for (const auto& icon : m_pIcon)
        if (icon->getIconId() == kCoin && icon.get() != ResultIcon(0)) icon->setVisible(false);
    Slot_CellRoller::OnRebound();
}

void Ynhs_BonusRoller::SetIconState(Slot_BaseIcon* icon) const {
    const bool isLocked = m_iIndex % kBoardRows < YnhsLogic().m_iLockRows;
    static_cast<Ynhs_Icon*>(icon)->setColorVisible(isLocked && icon->getIconId() == kCoin);
}

}  // namespace SLOTCOMMON_NS
