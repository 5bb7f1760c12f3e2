#include "slots/themes/qilin/Qilin_Icon.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"

namespace SLOTCOMMON_NS {

Qilin_Icon::Qilin_Icon(Slot_BaseRoller* reel)
    : Slot_TallIcon(reel, Qilin::kCellHeight, {30, 20 - Qilin::kCellHeight / 2}),
      m_pBackground(AddLayer()),
      m_pSymbol(AddLayer()),
      m_pOverlay(AddLayer()) {
    setCascadeOpacityEnabled(true);
}

std::string Qilin_Icon::PictureName(int symbol) { return FormatText("qilin_icon_%d.png", symbol); }

// The letters share one.
std::string Qilin_Icon::BackgroundName(int symbol, int height) {
    constexpr int kFirstLetter = 8;
    return FormatText("qilin_icon_bj_%d_%d.png", std::min(symbol, kFirstLetter), height);
}

std::string Qilin_Icon::FrameName(int frame, int height) {
    return FormatText("qilin_icon_kuang_%d_%d.png", frame, height);
}

void Qilin_Icon::setIcon(int code) {
    m_iToldHeight = TallCode::HeightOf(code);
    Slot_TallIcon::setIcon(code);
}

void Qilin_Icon::Draw(bool) {
    if (!Qilin_GameLogic::CheckIconError({m_iIconId, m_iToldHeight, m_iIconKind, std::max(m_iBounsNum, 0)}))
        return;
    setEffectIcon(m_iIconId, m_iCellCount, m_iIconKind);
    if (Qilin_GameLogic::m_gameInfo.iGameType == 1) ChangeScatter();
}

void Qilin_Icon::setEffectIcon(int symbol, int height, int frame) {
    if (symbol == Qilin::kScatter)
        ShowPictures("qilin_icon_0.png", "qilin_icon_sactter.png", "qilin_icon_scatter_word.png");
    else if (symbol == kWildSymbol)
        ShowPictures("qilin_icon_1_1_bj.png", "qilin_icon_1.png", "qilin_icon_wild_word.png");
    else
        ShowPictures(BackgroundName(symbol, height), PictureName(symbol),
                     frame > 0 ? FrameName(frame, height) : "");
}

void Qilin_Icon::ChangeScatter() {
    if (m_iIconId == Qilin::kScatter && m_iBounsNum > 0) setScatterIcon(m_iBounsNum);
}

Qilin_Icon* Qilin_Icon::setScatterIcon(int value) {
    ShowPictures(kValueBackground, FormatText("qilin_icon_%d_%d.png", Qilin::kScatter, value), {});
    return this;
}

void Qilin_Icon::ShowPictures(const std::string& background, const std::string& symbol,
                              const std::string& overlay) {
    const auto show = [](Sprite* layer, const std::string& name) {
        layer->setVisible(!name.empty());
        if (!name.empty()) ChangeSlotPicture(layer, name);
    };
    show(m_pBackground.get(), background);
    show(m_pSymbol.get(), symbol);
    show(m_pOverlay.get(), overlay);
}

void Qilin_Icon::setIconOpz() {
    m_pSymbol->setOpacity(0);
    m_pSymbol->runAction(Sequence::create(DelayTime::create(0.43f), FadeIn::create(0)));
}

}  // namespace SLOTCOMMON_NS
