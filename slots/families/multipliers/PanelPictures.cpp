#include "slots/families/multipliers/PanelPictures.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static constexpr float kPanelFade = 0.5f, kPictureSeconds = 5;

static void FadeInOnPanel(Node* node) {
    node->stopAllActions();
    node->setOpacity(0);
    node->setVisible(true);
    node->runAction(FadeIn::create(kPanelFade));
}

PanelPictures::PanelPictures(Node* winPanel, std::vector<std::string> pictures)
    : m_winPanel(winPanel), m_pictures(std::move(pictures)) {
    setCascadeOpacityEnabled(true);
    m_picture = AddSlotPicture(this, m_pictures.front());
}

PanelPictures* PanelPictures::Add(Node* frame, Node* winPanel, std::vector<std::string> pictures) {
    winPanel->setCascadeOpacityEnabled(true);
    winPanel->setVisible(false);
    auto* panel = PutAt(frame, make<PanelPictures>(winPanel, std::move(pictures)), PlaceIn(frame, winPanel),
                        0, "pictures");
    panel->ShowPictures();
    return panel;
}

void PanelPictures::ShowPictures() {
    FadeInOnPanel(this);
    schedule(&PanelPictures::ShowNext, kPictureSeconds);
}

void PanelPictures::ShowNext(float) {
    m_index = (m_index + 1) % m_pictures.size();
    const auto change = [this] { ChangeSlotPicture(m_picture.get(), m_pictures[m_index]); };
    m_picture->runAction(
        Sequence::create(FadeOut::create(kPanelFade), CallFunc::create(change), FadeIn::create(kPanelFade)));
}

void PanelPictures::ShowWin(bool show) {
    if (std::exchange(m_showsWin, show) == show) return;
    if (show) {
        unschedule(&PanelPictures::ShowNext);
        setVisible(false);
        return FadeInOnPanel(m_winPanel.get());
    }
    m_winPanel->stopAllActions();
    m_winPanel->runAction(Sequence::create(FadeOut::create(kPanelFade), Hide::create(),
                                           CallFunc::create([this] { ShowPictures(); })));
}

}  // namespace SLOTCOMMON_NS
