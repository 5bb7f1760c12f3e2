// Where the player names a phone for the account, or another one.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"
#include "login/AccountWidgets.h"

struct WebMsgResult;
class VK_QvSafeCenterManageLayer;

// A window of the safety centre, which goes with it. A code that comes by short message shows that the phone
// is the player's. Who has one already confirms that first, and then names the new one.
class VK_QvPhoneBindLayer : public PZGameLayer {
public:
    explicit VK_QvPhoneBindLayer(VK_QvSafeCenterManageLayer& center) : m_center(center) {}
    static VK_QvPhoneBindLayer* create(VK_QvSafeCenterManageLayer& center) {
        return make<VK_QvPhoneBindLayer>(center);
    }

    void onEnter() override;

private:
    // Their values are what the server calls the purpose of a code.
    enum Step { kFirstPhone = 1, kOldPhone = 2, kNewPhone = 4 };

    void ShowStep(Step step);
    void AddCodeRow(const Vec2& place);
    void OnBtnClose();
    void OnBtnGetCode();
    void OnBtnSubmit();
    // The number that the step is about; empty, and the player has been told, if it can't be one.
    std::string ReadNumber();
    WebMsgResult Submit(const std::string& number, const std::string& code) const;
    void FinishStep();
    // The server may refuse for good: the window closes after the message.
    bool ShowRefusal(const RequestResult& result);
    void ShowBindSuccLayer();

    VK_QvSafeCenterManageLayer& m_center;
    Step m_step = kFirstPhone;
    RefPtr<Node> m_pFrame, m_pRows;
    RefPtr<ui::TextField> m_pNumber;  // null while it's about the old phone
    RefPtr<ui::TextField> m_pCode;
    RefPtr<CodeButton> m_pGetCode;
};
