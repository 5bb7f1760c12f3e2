/*
 * Shows text and numbers with glyphs cut from one picture strip. initWithFrame fills a map from
 * character to frame, and SetString turns each place of the text into a sprite, redrawing only the
 * places that changed. Numbers are formatted and go through SetString too. A rolling number keeps
 * a fractional value beside the shown one, and the owner has to call UpdateRolling to move it on.
 */
#include "script/com/LabelAscII.h"

#include "common/labels/LetterStrip.h"
#include "framework/FormatText.h"

namespace common_ns {

// The glyphs get a container of their own so that initWithFrame can remove them all without
// touching other children of the label. It cascades colour and opacity, since the glyph sprites
// aren't set one by one.
LabelAscII::LabelAscII() : m_pContainer(Node::create()) {
    m_pContainer->setCascadeColorEnabled(true);
    m_pContainer->setCascadeOpacityEnabled(true);
    addChild(m_pContainer);
    setAnchorPoint({0.5f, 0.5f});
}

LabelAscII* LabelAscII::create(const std::string& file, const std::string& characters, int space) {
    return createWithFrame(Sprite::create(file)->getSpriteFrame(), characters, space);
}

LabelAscII* LabelAscII::createWithFrameName(const std::string& name, const std::string& characters,
                                            int space) {
    return createWithFrame(SpriteFrameCache::getInstance()->getSpriteFrameByName(name), characters, space);
}

LabelAscII* LabelAscII::createWithFrame(SpriteFrame* frame, const std::string& characters, int space) {
    auto* label = make<LabelAscII>();
    label->initWithFrame(frame, characters, space);
    return label;
}

bool LabelAscII::initWithFrame(SpriteFrame* frame, const std::string& characters, int space) {
    m_iSpace = space;
    m_fRollNum = m_iNum = m_iRollTarget = 0;
    m_fRollSpeed = 1;
    // The shown text must be cleared along with the glyphs; otherwise SetString would take equal
    // characters as already drawn and leave their places empty.
    m_szShow = m_szFormat = {};
    m_mapFrames.clear();
    m_pContainer->removeAllChildren();
    if (frame && !characters.empty()) CutFrames(*frame, characters);
    return true;
}

void LabelAscII::CutFrames(const SpriteFrame& frame, const std::string& characters) {
    const LetterStrip strip(frame, characters.size());
    const Size cell(strip.CellWidth(), frame.getOriginalSize().height);
    // A cell 20 wide counts as 10 at a scale factor of 2; places and content size are reckoned
    // from this.
    m_sizeSingle = cell * (1 / Director::getInstance()->getContentScaleFactor());
    for (size_t index = 0; index < characters.size(); ++index) {
        const Vec2 offset(index == 0 ? strip.Trimmed() / 2 : 0, frame.getOffset().y);
        // If a character occurs twice in the list, emplace keeps its first cell.
        m_mapFrames.emplace(characters[index], make<SpriteFrame>(frame.getTexture(), strip.Cell(index),
                                                                 frame.isRotated(), offset, cell));
    }
}

SpriteFrame* LabelAscII::GetSubFrame(char character) const {
    const auto found = m_mapFrames.find(character);
    return found == m_mapFrames.end() ? nullptr : found->second.get();
}

// --- texts

void LabelAscII::SetString(const std::string& text) {
    // The c_str() ends the text at its first zero. Going from "120" to "95" redraws places 0 and 1
    // and hides place 2.
    const std::string before = std::exchange(m_szShow, text.c_str());
    for (size_t place = 0; place < m_szShow.size(); ++place) {
        if (place >= before.size() || before[place] != m_szShow[place])
            ShowCharacter(static_cast<int>(place), m_szShow[place]);
    }
    // Surplus glyphs are hidden rather than removed, so a longer text can find them again by tag.
    for (size_t place = m_szShow.size(); place < before.size(); ++place) {
        if (Node* glyph = m_pContainer->getChildByTag(static_cast<int>(place))) glyph->setVisible(false);
    }
    const auto space = static_cast<float>(m_iSpace);
    setContentSize(
        {(m_sizeSingle.width + space) * static_cast<float>(m_szShow.size()) - space, m_sizeSingle.height});
}

void LabelAscII::ShowCharacter(int place, char character) {
    SpriteFrame* frame = GetSubFrame(character);
    if (!frame) return;
    auto* glyph = m_pContainer->child<Sprite>(place);
    if (!glyph) {
        glyph = Sprite::create();
        glyph->setAnchorPoint({0, 0});
        // The product is truncated, not the step, so rounding doesn't add up: at 10.5 a place,
        // places 1 and 2 start at 10 and 21.
        glyph->setPosition(
            std::trunc((m_sizeSingle.width + static_cast<float>(m_iSpace)) * static_cast<float>(place)), 0);
        m_pContainer->addChild(glyph, 0, place);
    }
    glyph->setSpriteFrame(frame);
    glyph->setVisible(true);
}

// --- numbers

void LabelAscII::ShowNumber() { SetString(FormatText(m_szFormat.size() < 2 ? "%d" : m_szFormat, m_iNum)); }

void LabelAscII::SetNum(int number, const Format& format) {
    if (format) m_szFormat = *format;
    // Setting the target as well stops a roll that is under way.
    m_iNum = m_iRollTarget = number;
    ShowNumber();
}

void LabelAscII::ShowRollingNum(int target, float seconds, const Format& format) {
    SetNum(seconds > 0 ? m_iNum : target, format);
    // This has to follow SetNum, which has just set the target to the present number. From 100 to
    // 40 in 2 seconds the speed becomes -30.
    m_iRollTarget = target;
    m_fRollNum = m_iNum;
    if (seconds > 0) m_fRollSpeed = (target - m_fRollNum) / seconds;
}

int LabelAscII::UpdateRolling(float seconds) {
    if (m_iNum == m_iRollTarget) return 1;
    if (seconds > 0) m_fRollNum += m_fRollSpeed * seconds;
    // The product is positive while the target lies ahead, whichever way the number rolls: at 55
    // on the way to 40 it is -15 * -30. On reaching or passing the target the exact number is
    // shown, and only the next call answers 1.
    const bool isOnItsWay = (m_iRollTarget - m_fRollNum) * m_fRollSpeed > 0;
    m_iNum = isOnItsWay ? static_cast<int>(m_fRollNum) : m_iRollTarget;
    ShowNumber();
    return 0;
}

// --- looks

void LabelAscII::setOpacity(uint8_t opacity) {
    Node::setOpacity(opacity);
    // A cascading label passes its opacity to the container by itself; otherwise it is handed on
    // here, and the container takes it to the glyphs.
    if (!isCascadeOpacityEnabled()) m_pContainer->setOpacity(opacity);
}

void LabelAscII::setColor(const Color3B& color) {
    Node::setColor(color);
    // As with opacity, the container gets the colour by hand only if the label doesn't cascade it.
    if (!isCascadeColorEnabled()) m_pContainer->setColor(color);
}

}  // namespace common_ns
