/*
 * Builds three rows and a rules button, where each row is a plain and a marked button at the same
 * place with one of them visible. A click runs the row's handler and then closes the menu through
 * the shared A_GameTopLayer. The handlers of the rows use ChooseForHandEnd: while a hand runs it
 * passes the choice to the host, otherwise the handler has the host act at once. The host must be
 * set before onEnter, which asks it for every picture.
 */
#include "app/table/A_GameMenu.h"

#include "app/table/A_GameTopLayer.h"
#include "app/table/TopBarPictures.h"
#include "common/pieces/Pieces.h"

namespace ns_agame_qv_game {

namespace {

int ChosenForHandEnd() {
    const A_TableInfo* table = A_TableInfo::sharedTableInfo();
    return table ? table->m_iAfterHand : kAfterHandNothing;
}

// The node stays invisible for its delay and settles 0.17 seconds later, so the rules button, with
// a delay of 0.11, is at rest after 0.28 seconds.
void PopIn(Node* node, float delay) {
    node->setOpacity(0);
    node->setScale(0.9f);
    node->runAction(Sequence::create(DelayTime::create(delay), FadeIn::create(0.02f),
                                     ScaleTo::create(0.05f, 1.05f), ScaleTo::create(0.05f, 0.98f),
                                     ScaleTo::create(0.05f, 1)));
}

}  // namespace

void A_GameMenu::onEnter() {
    struct RowLook {
        ENUM_TOP_UI_ID picture, marked;
        float y, delay;
        void (A_GameMenu::*onClick)();
    };
    // Row i stands for kAfterHandLeave + i here, in m_rows and in ShowBtn, so a change of order
    // must be made in AfterHand too.
    static constexpr RowLook kRows[] = {
        {kTopLeave, kTopLeaveMarked, 260, 0, &A_GameMenu::OnBtnToLobby},
        {kTopChange, kTopChangeMarked, 187, 0.03f, &A_GameMenu::OnBtnChange},
        {kTopStandUp, kTopStandUpMarked, 114, 0.07f, &A_GameMenu::OnBtnStandUp},
    };
    PZGameLayer::onEnter();
    const auto picture = [this](ENUM_TOP_UI_ID id) { return m_pCallBack->CallBackGetTopLayerUIFileName(id); };
    const auto plain = [&](ENUM_TOP_UI_ID id) {
        return ui::Button::create(picture(id), picture(id), "", ui::TextureResType::Plist);
    };
    Sprite* frame = AddFrame(this, picture(kTopMenuFrame));
    frame->setOpacity(0);
    frame->runAction(FadeIn::create(0.25f));

    const std::string background = picture(kTopMarkedBackground);
    for (size_t i = 0; i < m_rows.size(); ++i) {
        const RowLook& look = kRows[i];
        m_rows[i].button = AddButton(frame, plain(look.picture), look.y, look.delay, look.onClick);
        ui::Button* marked = ui::Button::createWithExtraAbove(
            background, background, "", picture(look.marked), ui::TextureResType::Plist);
        marked->setPressedActionEnabled(false);
        m_rows[i].marked = AddButton(frame, marked, look.y, look.delay, look.onClick);
        const bool chosen = ChosenForHandEnd() == static_cast<int>(i) + kAfterHandLeave;
        // Both buttons are always made, so ShowBtn only has to swap which one is visible.
        m_rows[i].button->setVisible(!chosen);
        marked->setVisible(chosen);
    }
    AddButton(frame, plain(kTopRules), 41, 0.11f, &A_GameMenu::OnBtnRules);
}

ui::Button* A_GameMenu::AddButton(Node* frame, ui::Button* button, float y, float delay,
                                  void (A_GameMenu::*onClick)()) {
    // Rounded down to keep the button on a whole coordinate: a frame 205 wide gives 102, not
    // 102.5.
    button->setPosition(std::floor(frame->getContentSize().width / 2), y);
    button->addClickEventListener([this, onClick](Ref*) {
        // The host may leave the table meanwhile.
        const RefPtr<A_GameMenu> keep(this);
        PlayClick();
        (this->*onClick)();
        // Comes last because the handler still uses the menu. The layer is looked up only now, and
        // if the table has gone, the one returned has no menu to close.
        A_GameTopLayer::sharedAGameTopLayer()->CloseGameMenu();
    });
    frame->addChild(button);
    PopIn(button, delay);
    return button;
}

void A_GameMenu::ShowBtn(int afterHand) {
    if (afterHand < kAfterHandNothing || afterHand > kAfterHandStandUp) return;
    // Tables of room type 1 can only be left.
    const size_t rows = m_pCallBack->GetRoomType() == 1 ? 1 : m_rows.size();
    for (size_t i = 0; i < rows; ++i) {
        // kAfterHandNothing matches no row, so it brings back the plain buttons.
        const bool chosen = afterHand == static_cast<int>(i) + kAfterHandLeave;
        if (m_rows[i].button) m_rows[i].button->setVisible(!chosen);
        if (m_rows[i].marked) m_rows[i].marked->setVisible(chosen);
    }
}

bool A_GameMenu::ChooseForHandEnd(AfterHand choice) {
    const A_TableInfo* table = A_TableInfo::sharedTableInfo();
    if (!table || table->m_iTableState != kTableInHand) return false;
    // A second click on the same row takes the choice back, while a click on another row replaces
    // it. Only the host is told; m_iAfterHand is not written here.
    const int chosen = table->m_iAfterHand == choice ? kAfterHandNothing : choice;
    ShowBtn(chosen);
    m_pCallBack->CallBackGameEndAuto(chosen);
    return true;
}

void A_GameMenu::OnBtnToLobby() {
    if (ChooseForHandEnd(kAfterHandLeave))
        return m_pCallBack->CallBackSendUserActiveInfo(kStepLeavesAfterHand);
    // Reported first, as the next call may take the table away.
    m_pCallBack->CallBackSendUserActiveInfo(kStepLeaves);
    m_pCallBack->CallBackClickQuickToLobby();
}

void A_GameMenu::OnBtnChange() {
    if (ChooseForHandEnd(kAfterHandChange))
        return m_pCallBack->CallBackSendUserActiveInfo(kStepChangesAfterHand);
    m_pCallBack->CallBackSendUserActiveInfo(kStepChanges);
    m_pCallBack->CallBackChangeTable(0);
}

void A_GameMenu::OnBtnStandUp() {
    // Unlike the other two rows, this reports the same step whether or not a hand runs.
    m_pCallBack->CallBackSendUserActiveInfo(kStepStandsUp);
    if (!ChooseForHandEnd(kAfterHandStandUp)) m_pCallBack->CallBackStandUp();
}

}  // namespace ns_agame_qv_game
