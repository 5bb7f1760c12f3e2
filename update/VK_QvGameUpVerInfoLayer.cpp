/*
 * Shows the text of a new version in a frame and asks the player for an answer. With
 * GameUpVer_Optional there are a refusing button and a close button; otherwise just the confirming
 * one. The answer's job isn't run here but given to m_pTargetLayer.
 */
#include "update/VK_QvGameUpVerInfoLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"

namespace {

constexpr int kUpdateCaption = 6;
const Size kTextBox{622, 214};
constexpr float kTextWidth = 560, kTextHeight = 187;

// What is too high scrolls.
Node* InView(Label* label) {
    constexpr float kOvershoot = 40;
    auto* view = ui::ScrollView::create();
    view->setDirection(ui::ScrollView::Direction::Vertical);
    view->setContentSize({kTextWidth, kTextHeight});
    // The inner container is as large as the label, which fills it from the lower left corner, so
    // the whole text can be scrolled into view.
    view->setInnerContainerSize(label->getContentSize());
    view->setBounceEnabled(true);
    view->setScrollBarEnabled(false);
    view->setVerticalOutOfBoundsLimits(kOvershoot, kOvershoot);
    label->setAnchorPoint(kLowerLeft);
    view->addChild(label);
    return view;
}

}  // namespace

VK_QvGameUpVerInfoLayer::VK_QvGameUpVerInfoLayer(std::string text, GameUpVerType type, PZGameLayer* screen,
                                                 Job confirm, Job cancel)
    : m_strUpVerInfo(std::move(text)),
      m_iUpVerType(type),
      m_pTargetLayer(screen),
      m_fnConfirm(std::move(confirm)),
      m_fnCancel(std::move(cancel)) {
    SetNeedDiableOtherTouch(true);
}

void VK_QvGameUpVerInfoLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_update.plist", "VK_loading_word.plist", "comm_msg_box_res.plist",
                     "comm_msg_box_word.plist", "VK_lobby_kuang_commmon.plist"});
    AddModalMask(this);
    // Must agree with the test in AddButtons, which connects "Button_Close" only if the player may
    // refuse.
    const bool canRefuse = m_iUpVerType == GameUpVer_Optional;
    Node* frame =
        PutAt(this, ComMethod::CreateLobbyCommonKuangNode("VK_gx_title.png", kSmallFrame, canRefuse),
              ScreenMiddle());
    AddText(frame);
    AddButtons(frame);
    ComMethod::DoPopAni(frame, 0.75f, false);
}

void VK_QvGameUpVerInfoLayer::AddText(Node* frame) const {
    Node* box = AddStretched(frame, "VK_tc_bg.png", kTextBox, {0, 29});
    Label* label = CreateText(m_strUpVerInfo, {.size = 26, .color = {248, 119, 117}, .anchor = kTopLeft});
    // A height of 0 lets the label grow with its wrapped lines. This has to come before HeightOf,
    // which decides below whether the text must scroll.
    label->setDimensions(kTextWidth, 0);
    // Leaves equal margins: (622 - 560) / 2 = 31 on each side.
    const float left = (kTextBox.width - kTextWidth) / 2;
    if (HeightOf(label) > kTextHeight)
        PutAt(box, InView(label), {left, 12});
    else
        PutAt(box, label, {left, kTextBox.height - 10});
}

void VK_QvGameUpVerInfoLayer::AddButtons(Node* frame) {
    constexpr float kY = -135;
    const bool canRefuse = m_iUpVerType == GameUpVer_Optional;
    // Stands at 140, opposite the refusing button at -140, or in the middle if it's alone.
    PutAt(frame, CreateDialogButton(ButtonColor::Yellow, kUpdateCaption, [this] { onBtnConfirm(); }),
          {canRefuse ? 140.0f : 0.0f, kY});
    if (!canRefuse) return;
    PutAt(frame, CreateDialogButton(ButtonColor::Green, kCaptionNo, [this] { onBtnCancel(); }), {-140, kY});
    OnClick(frame, "Button_Close", [this] { onBtnCancel(); });
}

void VK_QvGameUpVerInfoLayer::onBtnCancel() {
    // The answer is handed over before this dialog is marked for removal.
    Answer(m_fnCancel);
    RemoveSoon(this);
}

void VK_QvGameUpVerInfoLayer::Answer(const Job& answer) {
    // Without a layer to run it, or without a job, the answer is dropped and the dialog merely
    // closes.
    if (m_pTargetLayer && answer) m_pTargetLayer->AddNextFrmaeToDoNew(answer);
}
