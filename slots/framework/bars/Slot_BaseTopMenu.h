// The menu of a slot game: sound, rules, and the way out.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseTopUILayer;

// The top bar opens it, hears the choice through CallBackTopMenu, and removes it.
class Slot_BaseTopMenu : public PZGameLayer {
public:
    enum Choice { kNone = 0, kSound = 1, kQuit = 2, kRules = 3 };
    Slot_BaseTopMenu(Slot_BaseTopUILayer* bar, bool soundOn, bool portrait);

    void onEnter() override;
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;
    virtual void OnClickBtn(Ref* sender);
    virtual void Close();

protected:
    WeakRef<Slot_BaseTopUILayer> m_pTopUILayer;
    bool m_bSoundOn, m_bVertical, m_bClosed = false;
    WeakRef<ui::Button> m_pSoundBtn, m_pQuitBtn, m_pRuleBtn;
    Vec2 m_ptSoundBtn, m_ptQuitBtn;
};

}  // namespace SLOTCOMMON_NS
