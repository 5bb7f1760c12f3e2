#include "lobby/gifts/referral/ReferralPrompt.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"

Node* ReferralPrompt::AddPanel(const char* sceneFile, uint8_t darkness) {
    m_pMask = AddModalMask(this, darkness);
    m_pRoot = AddScene(this, sceneFile);
    Node* panel = FindPart(m_pRoot, "Image_1");
    OnClick(panel, "Button_1", WithClick([this] { RemoveSoon(this); }));
    if (auto* cross = FindPart<ui::Button>(panel, "Button_1")) cross->setZoomScale(0.08f);
    return panel;
}
