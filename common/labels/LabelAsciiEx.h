// Numbers made of the digits in one picture.
#pragma once

#include <string>
#include <vector>

#include "framework/framework.h"

// Cuts the picture into equal cells, one for each character of its set, and shows texts made of them. What
// isn't in the set takes no room. The text stands left of, around or right of the node's origin.
class LabelAsciiEx : public Node {
public:
    // The gaps, in points, are those behind each character of the set; a single one is for all.
    static LabelAsciiEx* CreateLableAscIIEx(const std::string& image, const std::string& characters,
                                            const std::vector<int>& gaps, TextHAlignment alignment);
    static LabelAsciiEx* CreateLableAscIIEx(const std::string& image, const std::string& characters,
                                            int gap = 0, TextHAlignment alignment = TextHAlignment::Center);
    LabelAsciiEx(const std::string& image, const std::string& characters, std::vector<int> gaps,
                 TextHAlignment alignment);

    void SetString(const std::string& text);
    // The format has one "%d" or its like; without one, `showPlus` puts "+" before numbers above 0.
    void SetNum(int64_t number, const std::string& format = {}, bool showPlus = false);
    int64_t GetNum() const { return m_number; }
    float GetWidth() const { return m_width; }
    // The place of a character in the set and, in points, in the picture; -1 if it isn't there.
    int GetWordRectInImg(char character, Rect& rect) const;

    // Rolls a number: it changes with every `interval`-th call of UpdateRolling and arrives after about
    // `steps` calls. No code calls these two at present.
    void ShowRollingNum(int64_t from, int64_t to, int interval, int steps, const std::string& format = {});
    enum RollState { kRolled, kArrived, kWaits };
    RollState UpdateRolling();

private:
    RefPtr<Texture2D> m_strip;
    std::string m_characters, m_format;
    std::vector<int> m_gaps;
    TextHAlignment m_alignment;
    RefPtr<Node> m_letters;
    float m_width = 0;
    int64_t m_number = 0, m_target = 0, m_step = 0;
    int m_interval = 1, m_calls = 0;
};
