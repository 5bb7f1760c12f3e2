// Numbers of scripts, made of the characters in one picture.
#pragma once

#include <map>
#include <optional>
#include <string>

#include "framework/framework.h"

namespace common_ns {

// All characters have the same width. Each place of the text is a sprite of its own, with the place as its
// tag; a character that the picture lacks leaves its place as it was. Without a picture it shows nothing.
class LabelAscII : public Node {
public:
    // A format has one "%d" or its like. Without one the last one holds.
    using Format = std::optional<std::string>;

    LabelAscII();
    // The characters are those of the picture, from the left; the space lies between two places.
    static LabelAscII* create(const std::string& file, const std::string& characters, int space);
    static LabelAscII* createWithFrame(SpriteFrame* frame, const std::string& characters, int space);
    static LabelAscII* createWithFrameName(const std::string& name, const std::string& characters, int space);
    bool initWithFrame(SpriteFrame* frame, const std::string& characters, int space);

    void SetString(const std::string& text);
    void SetNum(int number, const Format& format = {});
    int GetNum() const { return m_iNum; }
    // From the present number, at an even pace. Time passes only in UpdateRolling, which answers 1 if the
    // number had arrived before, else 0.
    void ShowRollingNum(int target, float seconds, const Format& format = {});
    int UpdateRolling(float seconds);

    // Null for a character that the picture lacks.
    SpriteFrame* GetSubFrame(char character) const;
    Size GetSingleSize() const { return m_sizeSingle; }

    void setOpacity(uint8_t opacity) override;
    void setColor(const Color3B& color) override;

private:
    void CutFrames(const SpriteFrame& strip, const std::string& characters);
    void ShowCharacter(int place, char character);
    void ShowNumber();

    int m_iSpace = 0;
    Size m_sizeSingle;
    const RefPtr<Node> m_pContainer;
    std::string m_szShow, m_szFormat;
    int m_iNum = 0, m_iRollTarget = 0;
    double m_fRollNum = 0, m_fRollSpeed = 1;
    std::map<char, RefPtr<SpriteFrame>> m_mapFrames;
};

}  // namespace common_ns
