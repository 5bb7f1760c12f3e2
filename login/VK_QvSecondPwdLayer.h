// Where the player sets the second password, which guards such things as sending coins.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvSafeCenterManageLayer;

// A window of the safety centre, which goes with it. The player types the password twice.
class VK_QvSecondPwdLayer : public PZGameLayer {
public:
    explicit VK_QvSecondPwdLayer(VK_QvSafeCenterManageLayer& center) : m_center(center) {}
    static VK_QvSecondPwdLayer* create(VK_QvSafeCenterManageLayer& center) {
        return make<VK_QvSecondPwdLayer>(center);
    }
    void onEnter() override;

private:
    void AddTips();
    void onBtnCancel();
    void onBtnConfirm();
    // The number of the lobby text that tells what's wrong, or 0.
    int FindMistake() const;
    void ShowBindSuccLayer();

    VK_QvSafeCenterManageLayer& m_center;
    RefPtr<Node> m_pFrame;
    RefPtr<ui::EditBox> m_pPassword, m_pRepeated;
};
