/*
 * Draws a CellCode with a tile at the back, a face and, for golden tiles, a rim. Sharp and blurred
 * codes both go through Show, but only setIcon also stores the symbol and mark.
 */
#include "slots/themes/mahjong/Mahjong_Icon.h"

#include "slots/families/cascade/CellCode.h"
#include "slots/framework/rules/SlotPrizes.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

void Mahjong_Icon::onEnter() {
    Slot_PictureIcon::onEnter();
    m_pTile = Sprite::create();
    addChild(m_pTile.get(), -1);
    m_pRim = Sprite::create();
    addChild(m_pRim.get());
}

void Mahjong_Icon::setIcon(int code) {
    m_iIconId = CellCode::SymbolOf(code);
    m_iIconKind = CellCode::MarkOf(code);
    Show(code, false);
}

void Mahjong_Icon::Show(int code, bool isBlurred) {
    const int symbol = CellCode::SymbolOf(code);
    // Before onEnter there is no tile to draw on. A rejected code leaves m_iShownCode at the last
    // one drawn, too.
    if (!m_pTile || symbol < 0 || symbol > m_look.lastSymbol || CellCode::MarkOf(code) > 1) return;
    m_iShownCode = code;
    // Symbol 4 gives "mj1_symbol_4.png" when sharp and "mj1_symbol_4_mh.png" when blurred, if the
    // style's prefix is "mj1_symbol_".
    const auto named = [&](const std::string& part) {
        return m_look.pictures + part + (isBlurred ? "_mh.png" : ".png");
    };
    const bool isTile = symbol > kWildSymbol, isGolden = isTile && CellCode::IsFramed(code);
    ShowPicture(named(std::to_string(symbol)));
    m_pPicture->setScale(isGolden ? 0.9f : 1);
    m_pPicture->setPositionY(!isGolden ? 0 : isBlurred ? 10 : 5);
    m_pTile->setVisible(isTile);
    m_pRim->setVisible(isGolden);
    if (isTile) ChangeSlotPicture(m_pTile.get(), named(isGolden ? "bg_h" : "bg_b"));
    if (!isGolden) return;
    ChangeSlotPicture(m_pRim.get(), named("h_yb"));
    m_pRim->setPositionY(isBlurred ? m_look.blurredRimHeight : m_look.rimHeight);
}

}  // namespace SLOTCOMMON_NS
