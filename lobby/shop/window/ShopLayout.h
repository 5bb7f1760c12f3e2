// Where the lying and the upright shop differ.
#pragma once

#include "common/MoneyText.h"

// Places are from the middle of the screen, or within the part that they belong to.
struct ShopLayout {
    static const ShopLayout& Of(int shopType);

    // Things in rows; the step's y goes down.
    struct Grid {
        int columns;
        Vec2 first, step;

        Vec2 PlaceOf(int index) const {
            return first + Vec2{step.x * static_cast<float>(index % columns),
                                -step.y * static_cast<float>(index / columns)};
        }
    };

    const char* suffix;  // of pictures that exist for both
    const char *gridBackground, *listBackground;

    struct Header {
        float slide;  // as it comes in
        float amountSize, coinScale, diamondScale, activityScale;
        AmountStyle activityStyle;
        const char* chosenTab;
    } header;

    struct Tile {
        const char* file;
        Grid grid;
        float amountY, raisedAmountY;
    } tile;

    struct Row {
        Size size;
        float barX, barBelowTop;
        AmountStyle style;
        float coinY, amountX, amountY, raisedAmountY;
        Vec2 plainAmount, bonusTag;
        float firstExtraX, extraStep;
        Vec2 arrow;
        float panelWidth, separatorX, activityCountX, hammerCountX, textX, textWidth;
        Vec2 buy;
        float buyScale;
        Vec2 tag;
        Vec2 comesFrom;
    } row;

    struct Exchange {
        Size list;
        Vec2 middle;
        float rowHeight;
        Grid grid;
        const char *background, *plate;
        float countY, plateY, priceY;
    } exchange;

    struct Banner {
        Vec2 place, button;
        float delay;
        Vec2 strip;  // in its stead below the tiles
    } banner;

    struct Carousel {
        Size size;
        Vec2 place;
        float dotsBelow;
        const char* shine;
        // On a page, from its middle.
        Vec2 total, base, bonus, buy, firstChoice, choiceStep;
        float bonusRotation;
    } carousel;
};
