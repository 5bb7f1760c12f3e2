// One of Qilin's symbols.
#pragma once

#include "slots/families/tall/Slot_TallIcon.h"

namespace SLOTCOMMON_NS {

// A picture on a background, behind a frame or a word. A scatter's value is its bonus number, and shows in
// free games. A symbol that can't be keeps the pictures of the one before it.
class Qilin_Icon : public Slot_TallIcon {
public:
    explicit Qilin_Icon(Slot_BaseRoller* reel = nullptr);

    void setIcon(int code) override;
    void setMhIcon(int code) override { setIcon(code); }
    // Only the pictures change.
    void setEffectIcon(int symbol, int height, int frame);
    // A scatter with a value shows that.
    void ChangeScatter();
    // The value of a scatter in place of whatever it shows.
    Qilin_Icon* setScatterIcon(int value);
    // The value has flown away.
    void FreeChangeScatter() { ShowPictures(kValueBackground, {}, {}); }
    // The picture is away while the symbol changes.
    void setIconOpz();

    static std::string PictureName(int symbol);
    static std::string BackgroundName(int symbol, int height);
    static std::string FrameName(int frame, int height);

protected:
    void Draw(bool) override;

private:
    static constexpr const char* kValueBackground = "qilin_icon_0_bj.png";
    // An empty name hides that one.
    void ShowPictures(const std::string& background, const std::string& symbol, const std::string& overlay);

    WeakRef<Sprite> m_pBackground, m_pSymbol, m_pOverlay;
    int m_iToldHeight = 1;
};

}  // namespace SLOTCOMMON_NS
