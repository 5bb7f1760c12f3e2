/*
 * Keeps Pearl's looks as data: a table with one entry per offer, and one style object that reels,
 * symbols and pop-ups share. The wild's picture and win animation are functions in that style, so
 * they are worked out when asked for and follow the offer held by Pearl_GameLogic.
 */
#include "slots/themes/pearl/Pearl_Style.h"

#include "framework/FormatText.h"
#include "slots/themes/pearl/Pearl_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

// The index is the offer, so the order of the entries matters. Height and z mirror each other
// around offer 3, the mystery, which lies in front.
constexpr Pearl_Offer kPearlOffers[Pearl::kOffers] = {
    {"pearl_freegame_xz_dragon_WT_zi.png", -210, 70, 0, 14, 29, 7, 0},
    {"pearl_freegame_xz_dragon_BK_zi.png", -150, 80, 1, 16, 30, 8, 1},
    {"pearl_freegame_xz_dragon_BU_zi.png", -130, 90, 4, 22, 33, 11, 4},
    {"pearl_freegame_xz_dragon_PL_zi2.png", -100, 100, 6, 26, 36, 13, 6},
    {"pearl_freegame_xz_dragon_RD_zi.png", -130, 90, 2, 18, 31, 9, 2},
    {"pearl_freegame_xz_dragon_GOLD_zi.png", -150, 80, 3, 20, 32, 10, 3},
    {"pearl_freegame_xz_dragon_GN_zi.png", -210, 70, 5, 24, 35, 12, 5},
};

// Outside free games the wild is the golden dragon.
int OfferOfWild() {
    constexpr int kGolden = 5;
    // Chosen() is null for an offer outside the table, so the result can index kPearlOffers: offer
    // 2 in free games gives 2, offer 9 gives 5.
    const bool isChosen = Pearl_GameLogic::m_gameInfo.iGameType == 1 && Pearl_Offer::Chosen();
    return isChosen ? Pearl_GameLogic::m_baseInfo.iOffer : kGolden;
}

}  // namespace

const Pearl_Offer* Pearl_Offer::Of(int offer) {
    return offer >= 0 && offer < Pearl::kOffers ? &kPearlOffers[offer] : nullptr;
}

const Pearl_Offer* Pearl_Offer::Chosen() { return Of(Pearl_GameLogic::m_baseInfo.iOffer); }

const ChoiceGameStyle& PearlStyle() {
    // Built at the first call and then shared by all callers.
    static const ChoiceGameStyle style{
        .prefix = "pearl_",
        .reelWidth = 175,
        .reelBackground = "pearl_frame_kuang_di.png",
        .effectColumnWidth = 167,
        .symbols = {{.symbol = ChoiceGame::kScatter,
                     .skeleton = ChoiceGame::kScatterSkeleton,
                     .land = {0},
                     .win = {0}},
                    {.symbol = kWildSymbol, .skeleton = Pearl::kWildSkeleton, .land = {.loop = 5}},
                    {.symbol = Pearl::kPearl, .skeleton = Pearl::kPearlSkeleton, .win = {.loop = 7}}},
        .wildPicture = [] { return FormatText("pearl_frame_icon_1_%d.png", OfferOfWild()); },
        .wildWin = [] { return Motion{.loop = kPearlOffers[OfferOfWild()].wildWin}; }};
    return style;
}

}  // namespace SLOTCOMMON_NS
