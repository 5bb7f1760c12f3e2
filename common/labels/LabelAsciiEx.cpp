/*
 * Turns a number or text into a row of sprites cut from one strip of characters. Setting a number
 * formats it and hands it to SetString, which drops the old sprites, places a new one for each
 * known character and then shifts the whole row for the alignment. A roll is driven from outside:
 * ShowRollingNum sets start, step and target, and repeated calls of UpdateRolling move the number
 * on.
 */
#include "common/labels/LabelAsciiEx.h"

#include "common/labels/LetterStrip.h"
#include "framework/FormatText.h"

LabelAsciiEx* LabelAsciiEx::CreateLableAscIIEx(const std::string& image, const std::string& characters,
                                               const std::vector<int>& gaps, TextHAlignment alignment) {
    return make<LabelAsciiEx>(image, characters, gaps, alignment);
}

LabelAsciiEx* LabelAsciiEx::CreateLableAscIIEx(const std::string& image, const std::string& characters,
                                               int gap, TextHAlignment alignment) {
    return make<LabelAsciiEx>(image, characters, std::vector<int>(characters.size(), gap), alignment);
}

LabelAsciiEx::LabelAsciiEx(const std::string& image, const std::string& characters, std::vector<int> gaps,
                           TextHAlignment alignment)
    : m_strip(TextureCache::getInstance()->addImage(image)),
      m_characters(characters),
      m_gaps(std::move(gaps)),
      m_alignment(alignment),
      m_letters(Node::create()) {
    // Gives characters without a gap of their own a gap of 0, so that any index into the set is
    // valid for the gaps too.
    m_gaps.resize(m_characters.size());
    setCascadeColorEnabled(true);
    setCascadeOpacityEnabled(true);
    m_letters->setCascadeColorEnabled(true);
    m_letters->setCascadeOpacityEnabled(true);
    addPart(m_letters);
    SetNum(0);
}

// Leaves the rectangle untouched when it returns -1, which also happens if the picture couldn't be
// loaded; SetString then skips every character.
int LabelAsciiEx::GetWordRectInImg(char character, Rect& rect) const {
    const size_t index = m_characters.find(character);
    if (index == std::string::npos || !m_strip) return -1;
    rect = LetterStrip({Vec2(), m_strip->getContentSize()}, m_characters.size()).Cell(index);
    return static_cast<int>(index);
}

void LabelAsciiEx::SetString(const std::string& text) {
    m_letters->removeAllChildren();
    m_width = 0;
    float pen = 0;
    for (const char character : text) {
        Rect cell;
        const int index = GetWordRectInImg(character, cell);
        if (index < 0) continue;
        // Half gaps are whole points, so that digits stay sharp.
        const float half = cell.size.width / 2 + static_cast<float>(m_gaps[index] / 2);
        // The pen is the left edge of the letter and the sprite stands at its middle. With cells
        // 20 wide and a gap of 4, half is 12: the letters stand at 12 and 36.
        Sprite* letter = Sprite::createWithTexture(m_strip, cell);
        letter->setPosition(pen + half, 0);
        m_letters->addChild(letter);
        pen += 2 * half;
        m_width += cell.size.width + static_cast<float>(m_gaps[index]);
    }
    const float shift = m_alignment == TextHAlignment::Left    ? 0
                        : m_alignment == TextHAlignment::Right ? 1
                                                               : 0.5f;
    m_letters->setPosition(-pen * shift, 0);
}

// Ends a running roll as well, since number and target become equal. A format of fewer than two
// characters can't hold "%d" and gives way to the usual one; with a longer one, showPlus has no
// effect.
void LabelAsciiEx::SetNum(int64_t number, const std::string& format, bool showPlus) {
    m_format = format;
    m_number = m_target = number;
    const std::string usual = showPlus && number > 0 ? "+%d" : "%d";
    SetString(FormatText(format.size() < 2 ? usual : format, number));
}

void LabelAsciiEx::ShowRollingNum(int64_t from, int64_t to, int interval, int steps,
                                  const std::string& format) {
    m_interval = std::max(interval, 1);
    m_calls = 0;
    // From 0 to 100 with interval 5 and 60 steps makes 12 changes of 8. They reach 96, and a 13th
    // covers the rest. Fewer steps than one interval show the target at once.
    const int changes = steps / m_interval;
    SetNum(changes > 0 ? from : to, format);
    // Must follow SetNum, which has just set the target to the number shown.
    m_target = to;
    m_step = changes > 0 ? (to - from) / changes : 0;
}

LabelAsciiEx::RollState LabelAsciiEx::UpdateRolling() {
    if (m_number == m_target) return kArrived;
    if (++m_calls % m_interval != 0) return kWaits;
    const int64_t target = m_target, left = target - m_number;
    // A step of 0, from a distance smaller than the count of changes, jumps straight to the
    // target. The absolute values let rolls go down too.
    const bool arrives = m_step == 0 || std::abs(left) <= std::abs(m_step);
    SetNum(arrives ? target : m_number + m_step, std::string(m_format));
    // SetNum has overwritten the target, and without this the roll would end after one change.
    m_target = target;
    return kRolled;
}
