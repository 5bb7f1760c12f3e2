#include "update/VK_QvGameUpVerInfoLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"

namespace {

constexpr int kNotNow = 2, kUpdate = 6;  // captions of buttons
const Size kTextBox{622, 214};
constexpr float kTextWidth = 560, kTextHeight = 187;

// What is too high scrolls.
Node* InView(Label* label) {
    constexpr float kOvershoot = 40;
    auto* view = ui::ScrollView::create();
    view->setDirection(ui::ScrollView::Direction::Vertical);
    view->setContentSize({kTextWidth, kTextHeight});
    view->setInnerContainerSize(label->getContentSize());
    view->setBounceEnabled(true);
    view->setScrollBarEnabled(false);
    view->setVerticalOutOfBoundsLimits(kOvershoot, kOvershoot);
    label->setAnchorPoint({0, 0});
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
    for (const char* sheet : {"VK_update.plist", "VK_loading_word.plist", "comm_msg_box_res.plist",
                              "comm_msg_box_word.plist", "VK_lobby_kuang_commmon.plist"}) {
        AddPlist(sheet);
    }
    AddModalMask(this);
    constexpr int kSmall = 0;
    Node* frame =
        ComMethod::CreateLobbyCommonKuangNode("VK_gx_title.png", kSmall, m_iUpVerType == GameUpVer_Optional);
    frame->setPosition(ScreenMiddle());
    addChild(frame);
    AddText(frame);
    AddButtons(frame);
    ComMethod::DoPopAni(frame, 0.75f, false);
}

void VK_QvGameUpVerInfoLayer::AddText(Node* frame) const {
    auto* box = Scale9Sprite::createWithSpriteFrameName("VK_tc_bg.png");
    box->setPreferredSize(kTextBox);
    box->setPosition(0, 29);
    frame->addChild(box);

    Label* label = ComMethod::CreateThaiDefaultTTFLabel(m_strUpVerInfo, 26);
    label->setDimensions(kTextWidth, 0);
    label->setColor({248, 119, 117});
    const float left = (kTextBox.width - kTextWidth) / 2;
    if (label->getContentSize().height > kTextHeight) {
        Node* view = InView(label);
        view->setPosition(left, 12);
        box->addChild(view);
    } else {
        label->setAnchorPoint({0, 1});
        label->setPosition(left, kTextBox.height - 10);
        box->addChild(label);
    }
}

void VK_QvGameUpVerInfoLayer::AddButtons(Node* frame) {
    constexpr float kY = -135;
    const bool canRefuse = m_iUpVerType == GameUpVer_Optional;
    ui::Button* yes = CreateDialogButton(ButtonColor::Yellow, kUpdate, [this] { onBtnConfirm(); });
    yes->setPosition(canRefuse ? 140 : 0, kY);
    frame->addChild(yes);
    if (!canRefuse) return;
    ui::Button* no = CreateDialogButton(ButtonColor::Green, kNotNow, [this] { onBtnCancel(); });
    no->setPosition(-140, kY);
    frame->addChild(no);
    if (auto* close = frame->child<ui::Button>("Button_Close"))
        close->addClickEventListener([this](Ref*) { onBtnCancel(); });
}

void VK_QvGameUpVerInfoLayer::onBtnCancel() {
    Answer(m_fnCancel);
    RemoveSoon(this);
}

void VK_QvGameUpVerInfoLayer::Answer(const Job& answer) {
    if (m_pTargetLayer && answer) m_pTargetLayer->AddNextFrmaeToDoNew(answer);
}
