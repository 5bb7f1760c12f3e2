#include "slots/themes/aztec/Aztec_IconTipsLayer.h"

#include <cmath>

#include "common/ComMethod.h"
#include "framework/ModalMask.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"
#include "slots/themes/aztec/Aztec_Icon.h"
#include "slots/themes/aztec/Aztec_MainUILayer.h"

namespace SLOTCOMMON_NS {

Aztec_IconTipsLayer::Aztec_IconTipsLayer(Aztec_MainUILayer* screen) : m_pMainUILayer(screen) {}

void Aztec_IconTipsLayer::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : {"aztk_frame_ui.plist", "aztk_symbol_ui.plist", "Aztec_base_word_ui.plist"})
        AddPlist(sheet);
    setTouchEnabled(true);
}

void Aztec_IconTipsLayer::onTouchesBegan(const std::vector<Touch*>&, Event*) { m_bIsTap = m_bTakesTaps; }

void Aztec_IconTipsLayer::onTouchesEnded(const std::vector<Touch*>& touches, Event*) {
    if (touches.empty() || !m_bIsTap || m_pShown || !m_pMainUILayer) return;
    // The bar is also locked while he is asked to go on.
    if (m_pMainUILayer->GetMainUiType() != Slot_BaseMainUILayer::kSpinIdle ||
        m_pMainUILayer->m_pBottomUILayer->getBtnStatus() != Slot_BaseBottomUILayer::kCanSpin)
        return;
    const Size window = Director::getInstance()->getWinSize(), cell = Aztec::kLayout.cell;
    const Vec2 corner(window.width / 2 - 360, window.height / 2 + 290);  // the upper left one
    const Vec2 tap = convertToNodeSpace(touches.front()->getLocation()) - corner;
    const int column = static_cast<int>(std::floor(tap.x / cell.width));
    const int row = static_cast<int>(std::floor(-tap.y / cell.height));
    if (column < 0 || column >= TopReel::kColumns || row < 0 || row > TopReel::kRows) return;
    if (row > 0) return m_pMainUILayer->CallBackIconTotalIndex(column + 1, row);
    if (column >= 1 && column <= TopReel::kTopCells) m_pMainUILayer->CallBackIconTotalIndex(0, column - 1);
}

void Aztec_IconTipsLayer::OnClickBtn(Ref*) {
    if (Node* shown = std::exchange(m_pShown, nullptr).get()) shown->removeFromParent();
}

// --- the panel

void Aztec_IconTipsLayer::CallBackIconPosAndValue(const Vec2& point, int code, Side side) {
    const int symbol = TallCode::SymbolOf(code), height = TallCode::HeightOf(code);
    if (height < 1 || height > TopReel::kTallest || symbol > TopReel::kLastSymbol) return;
    OnClickBtn(nullptr);
    m_side = side;
    m_pShown = Node::create();
    addChild(m_pShown.get());
    AddModalMask(m_pShown.get(), 200, [this] { OnClickBtn(nullptr); });
    m_pPanel = Node::create();
    m_pPanel->setPosition(point);
    m_pShown->addChild(m_pPanel.get(), 0, "pay tips");
    setIconTips(symbol, height);
    symbol > kWildSymbol ? AddPays(symbol, height) : AddExplanation(symbol, height);
}

void Aztec_IconTipsLayer::AddPart(Node* part, const Vec2& place, int z) {
    part->setAnchorPoint({m_side == kRight ? 1.0f : 0.0f, 0});
    part->setPosition(m_side == kRight ? -place.x : place.x, place.y);
    m_pPanel->addChild(part, z);
}

void Aztec_IconTipsLayer::AddPanel(float width, int height) {
    AddPart(CreateSlotStretched("aztk_frame_ss.png", {width, 100.0f * height + 60}, {}), {}, -1);
}

void Aztec_IconTipsLayer::setIconTips(int symbol, int height) {
    constexpr Vec2 kOfScatterOrWild[] = {{10, 10}, {0, 0}, {10, -5}, {10, -5}};
    Sprite *plate = Sprite::create(), *picture = Sprite::create();
    Aztec_Icon::DrawSymbol(plate, picture, symbol, height);
    AddPart(plate, {20, 30});
    AddPart(picture, symbol > kWildSymbol ? Vec2(10, 50 * height - 40) : kOfScatterOrWild[height - 1]);
}

void Aztec_IconTipsLayer::AddPays(int symbol, int height) {
    // From symbol 2 on; the last ones pay alike.
    constexpr const char* kPays[] = {"80\n60\n40\n30", "70\n50\n25\n20", "60\n40\n25\n10",
                                     "30\n20\n15\n8",  "15\n12\n10\n6",  "15\n12\n10\n6",
                                     "10\n8\n6\n4",    "10\n8\n6\n4",    "4\n3\n2\n1"};
    constexpr struct {
        float fontSize, y, width;
    } kByHeight[] = {{24, 27, 296}, {28, 68, 316}, {34, 93, 326}, {38, 133, 356}};
    const auto& look = kByHeight[height - 1];
    const auto addColumn = [&](const char* name, const char* text, const Color3B& color, float x) {
        Label* label = ComMethod::CreateLocalDefaultTTFLabel(text, look.fontSize, 1);
        label->setName(name);
        label->setColor(color);
        AddPart(label, {x, look.y});
    };
    AddPanel(look.width, height);
    addColumn("counts", "6\n5\n4\n3", {126, 224, 255}, 175);
    addColumn("pays", kPays[std::min<size_t>(symbol - 2, std::size(kPays) - 1)], {255, 199, 65}, 235);
}

void Aztec_IconTipsLayer::AddExplanation(int symbol, int height) {
    const bool isWild = symbol == kWildSymbol, isLow = height == 1;
    Vec2 place(isWild ? 86 : 103, 50 * (height - 1));
    if (m_side == kLeft && isWild) place.x = isLow ? 82 : 84;
    if (m_side == kLeft && isLow) place.y = 5;
    Sprite* words = CreateSlotPicture(isWild ? "aztk_loading_left_word.png" : "aztk_loading_right_word.png");
    words->setScale(isWild ? 0.75f : 0.7f);
    AddPanel(isWild ? 356 : 370, height);
    AddPart(words, place);
}

}  // namespace SLOTCOMMON_NS
