// The message box of the rocket game, there is only one.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// A new message replaces the old one, which then goes without an answer.
class Rocket_MsgBox : public PZGameLayer {
public:
    static Rocket_MsgBox* shareMessageBox() { return Lasting<Rocket_MsgBox>(); }

    // Kinds: 0 and 7 ask, 2 and 4 count down beside their button, 3 is a bar that stays, 6 a bar that counts
    // down, and any other tells. The answers run as jobs of the target. A countdown has 10 seconds unless
    // it's given some; if it `actsAtZero` it then confirms, or cancels with a `timeoutChoice` other than 0.
    // Nothing is shown if the parent isn't on stage.
    virtual void ShowMessage(const std::string& text, int kind, PZGameLayer* parent, PZGameLayer* target,
                             const Job& confirm = {}, const Job& cancel = {}, int seconds = 0,
                             int timeoutChoice = 0, bool modal = true, bool actsAtZero = true);
    // On stage, and nothing behind it hears touches.
    bool IsModal() const { return isRunning() && m_bModal; }
    // Without an answer.
    virtual void CloseDialog(float = 0) { removeFromParent(); }
    // Answers with m_fnClose; the box has no button for it.
    virtual void OnBtnClose() { Answer(m_fnClose); }
    // For a caller's timer: one more dot behind the text, up to three. No code calls it at present.
    virtual void OnTipAniTimer(float);
    void onExit() override;

    // For the next message only. Captions are frames that lie on the buttons.
    std::string m_strConfirmCaption, m_strCancelCaption;
    Job m_fnClose;

private:
    Node* AddPanel(bool isBar);
    void AddButtons(Node* panel, bool asks);
    void OnBtnConfirm() { Answer(m_fnConfirm); }
    void OnBtnCancel() { Answer(m_fnCancel); }
    void Answer(const Job& answer);

    WeakRef<PZGameLayer> m_pTarget;
    Job m_fnConfirm, m_fnCancel;
    std::string m_strText;
    WeakRef<Label> m_pMessage;
    size_t m_uDotPhase = 0;
    bool m_bModal = true;
};

}  // namespace ns_brrocket
