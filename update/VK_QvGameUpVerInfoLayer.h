// Offers a new version of the application.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

enum GameUpVerType {
    GameUpVer_Optional,  // can be refused
    GameUpVer_Force,
};

// The answers run as jobs of the screen that asks. A yes leaves the dialog open, since the player may have to
// come back to it; the screen removes it.
class VK_QvGameUpVerInfoLayer : public PZGameLayer {
public:
    VK_QvGameUpVerInfoLayer(std::string text, GameUpVerType type, PZGameLayer* screen, Job confirm,
                            Job cancel = {});
    void onEnter() override;

private:
    void AddText(Node* frame) const;
    void AddButtons(Node* frame);
    void onBtnConfirm() { Answer(m_fnConfirm); }
    void onBtnCancel();
    void Answer(const Job& answer);

    const std::string m_strUpVerInfo;
    const GameUpVerType m_iUpVerType;
    const WeakRef<PZGameLayer> m_pTargetLayer;
    const Job m_fnConfirm, m_fnCancel;
};
