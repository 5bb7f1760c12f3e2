// The menu of a slot game: sound, rules, and the way out.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseTopUILayer;

// The top bar opens it, hears the choice once through CallBackTopMenu, and removes it. Everything else on the
// screen is deaf meanwhile; a touch beside the buttons chooses nothing. Its origin is the lower left corner
// of the frame around it.
class Slot_BaseTopMenu : public PZGameLayer {
public:
    enum Choice { kNone = 0, kSound = 1, kQuit = 2, kRules = 3 };
    Slot_BaseTopMenu(Slot_BaseTopUILayer* bar, bool soundOn, bool portrait);

    void onEnter() override;
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;
    virtual void Close() { Choose(kNone); }

protected:
    // Themes may have a look or choices of their own.
    virtual void CreateButtons();
    void AddButton(const std::string& picture, const Vec2& place, int choice);
    void Choose(int choice);

    WeakRef<Slot_BaseTopUILayer> m_pTopUILayer;
    const bool m_bSoundOn, m_bVertical;

private:
    bool m_bClosed = false;
};

}  // namespace SLOTCOMMON_NS
