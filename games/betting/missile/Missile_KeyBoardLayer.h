// The number pad that switches auto mode on.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// The player types the streak at which his winnings shall be collected.
class Missile_KeyBoardLayer : public PZGameLayer {
public:
    void initCallBack(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;

private:
    void AddKeys(Node* panel);
    void OnClickBtn(int key);
    void OnClickSureBtn();
    void OnBtnClose() { removeFromParent(); }

    ViewRef m_pCallBack;
    RefPtr<Label> m_pInputLabel;
    std::string m_strInput;
};

}  // namespace ns_brmissile
