#include "slots/themes/aztec/Aztec_Icon.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

// Those before the first have plates of their own; the others share two, in their colours.
constexpr int kFirstTinted = 4, kFirstLetter = 8;
constexpr Color3B kTints[] = {{249, 112, 233}, {194, 141, 242}, {130, 165, 229},
                              {120, 175, 91},  {220, 142, 92},  {211, 116, 156},
                              {187, 129, 194}, {132, 155, 181}, {152, 160, 126}};

}  // namespace

Aztec_Icon::Aztec_Icon(Slot_BaseRoller* reel) : Slot_TallIcon(reel, Aztec::kLayout.cell.height, {40, -30}) {
    m_pOverlay = AddLayer();
    m_pFrame = Scale9Sprite::create();
    m_pBody->addChild(m_pFrame.get());
    m_pPicture = AddLayer();
}

void Aztec_Icon::DrawSymbol(Sprite* plate, Sprite* picture, int symbol, int height, bool isBlurred) {
    const char* ending = isBlurred ? "_mh.png" : ".png";
    const std::string ofHeight = FormatText("aztk_icon_%d_%d%s", symbol, height, ending);
    const bool pays = symbol > kWildSymbol;
    ChangeSlotPicture(picture, pays ? FormatText("aztk_icon_%d%s", symbol, ending) : ofHeight);
    plate->setVisible(pays && symbol <= TopReel::kLastSymbol);
    if (!plate->isVisible()) return;
    const bool isTinted = symbol >= kFirstTinted;
    const char* shared = symbol < kFirstLetter ? "aztk_icon_tubiao_%d%s" : "aztk_icon_wenzi_%d%s";
    ChangeSlotPicture(plate, isTinted ? FormatText(shared, height, ending) : ofHeight);
    plate->setColor(isTinted ? kTints[symbol - kFirstTinted] : Color3B::WHITE);
}

void Aztec_Icon::Draw(bool isBlurred) {
    DrawSymbol(m_pOverlay.get(), m_pPicture.get(), m_iIconId, m_iCellCount, isBlurred);
    ShowFrame(m_iIconKind);
    setLocalZOrder(m_iIconId > kWildSymbol ? 0 : 2);
}

void Aztec_Icon::ShowFrame(int frame) {
    m_pFrame->setVisible(frame == TallCode::kSilver || frame == TallCode::kGold);
    if (!m_pFrame->isVisible()) return;
    ChangeSlotPicture(m_pFrame.get(),
                      frame == TallCode::kGold ? "aztk_icon_kuang_jin.png" : "aztk_icon_kuang_yin.png");
    m_pFrame->setCapInsets({1, 47, 118, 1});
    m_pFrame->setPreferredSize({Aztec::kLayout.cell.width, Aztec::kLayout.cell.height * m_iCellCount});
}

void Aztec_Icon::ChangeYBYIconBj() {
    ShowFrame(TallCode::kGold);
    ChangeSlotPicture(m_pOverlay.get(), FormatText("aztk_icon_di_1_%d.png.png", m_iCellCount));
}

void Aztec_Icon::SetYBJIcon(int symbol) { ShowPicture(FormatText("aztk_icon_%d.png", symbol)); }

}  // namespace SLOTCOMMON_NS
