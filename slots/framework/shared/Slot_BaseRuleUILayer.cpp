#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

using Style = Slot_RulePagesStyle;

Node* AddPicture(Node* parent, const Style::Picture& look) {
    Node* picture = look.kind == Style::Picture::kHalves ? CreateSlotHalves(look.name, look.overlap)
                                                         : CreateSlotPicture(look.name);
    if (look.kind == Style::Picture::kMirrored) picture->setScaleX(-1);
    return PutAt(parent, picture, look.place, 0, look.name);
}

}  // namespace

std::vector<Style::Page> Slot_RulePagesStyle::Numbered(int count, const Page& pattern, int first) {
    std::vector<Page> pages(count, pattern);
    int number = first;
    for (Page& page : pages) {
        for (Picture& picture : page.pictures) picture.name = FormatText(picture.name, number);
        page.node = FormatText(page.node, number);
        page.title = FormatText(page.title, number);
        ++number;
    }
    return pages;
}

Slot_BaseRuleUILayer::Slot_BaseRuleUILayer(Slot_BaseMainUILayer* screen, Slot_RulePagesStyle style)
    : m_style(std::move(style)), m_pMainUILayer(screen) {
    setLocalZOrder(m_style.zOrder);
}

void Slot_BaseRuleUILayer::Close() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackCloseRule();
}

// --- building

void Slot_BaseRuleUILayer::onEnter() {
    PZGameLayer::onEnter();
    for (const std::string& sheet : m_style.sheets) AddPlist(sheet);
    constexpr uint8_t kMaskOpacity = 200;
    AddModalMask(this, kMaskOpacity, [this] {
        // Without their scene file the pages have no button that closes them.
        if (m_style.close.picture.empty() && !FindPart(m_style.close.node)) Close();
    });
    for (const Style::Picture& picture : m_style.background) AddPicture(this, picture);
    m_pScene = m_style.scene.empty() ? Node::create() : SceneFile::createNode(m_style.scene);
    addChild(m_pScene.get());
    m_pContent = Node::create();
    addChild(m_pContent.get());
    AddDots();
    AddButton("BtnPrevious", m_style.previous, !m_style.silentArrows, [this] { SetRulePage(m_iPage - 1); });
    AddButton("BtnNext", m_style.next, !m_style.silentArrows, [this] { SetRulePage(m_iPage + 1); });
    AddButton("BtnBack", m_style.close, true, [this] { Close(); });
    onCreate();
    SetRulePage(m_iPage);
    FollowPageView();
}

Node* Slot_BaseRuleUILayer::FindPart(std::string_view path) const {
    Node* node = path.empty() ? nullptr : m_pScene.get();
    while (node && !path.empty()) {
        const std::string_view name = path.substr(0, path.find('/'));
        node = node->find(name);
        path.remove_prefix(std::min(name.size() + 1, path.size()));
    }
    return node;
}

void Slot_BaseRuleUILayer::AddDots() {
    const Style::Dots& dots = m_style.dots;
    for (int page = 0; page < std::ssize(m_style.pages) && !dots.unlit.empty(); ++page) {
        AddPicture(this, {dots.unlit, DotPlace(page)});
    }
    m_pLitDot = dots.lit.empty() ? Part(dots.litNode) : AddPicture(this, {dots.lit});
}

Vec2 Slot_BaseRuleUILayer::DotPlace(int page) const {
    return m_style.dots.first + Vec2(m_style.dots.step * page, 0);
}

void Slot_BaseRuleUILayer::AddButton(const char* name, const Style::Button& look, bool sounds,
                                     std::function<void()> onClick) {
    auto* button = Part<ui::Widget>(look.node);
    if (button && !look.caption.empty()) {
        AddPicture(button, {look.caption, MiddleOf(*button) + Vec2(0, look.captionLift)});
    } else if (!button && !look.picture.empty()) {
        auto* own =
            ui::Button::createWithExtraAbove(look.picture, "", "", look.caption, ui::TextureResType::Plist);
        LiftCaption(own, look.captionLift);
        own->setFlippedX(look.mirrored);
        button = PutAt(this, own, look.place, 0, name);
    }
    if (!button) return;
    button->setTouchEnabled(true);
    button->addClickEventListener([this, sounds, onClick = std::move(onClick)](Ref*) {
        if (sounds && !m_style.sound.empty()) Slot_BaseSound::PlayEffectSound(m_style.sound);
        onClick();
    });
}

// --- turning

void Slot_BaseRuleUILayer::FollowPageView() {
    auto* view = Part<ui::PageView>(m_style.pageView);
    if (!view) return;
    view->addEventListener([this, view](Ref*) {
        const int page = view->getCurrentPageIndex();
        if (page == m_iPage || page < 0 || page >= std::ssize(m_style.pages)) return;
        m_iPage = page;
        ShowPage();
    });
}

void Slot_BaseRuleUILayer::SetRulePage(int page) {
    const int count = static_cast<int>(m_style.pages.size());
    if (count == 0) return;
    m_iPage = (page % count + count) % count;
    if (!isRunning()) return;
    if (auto* view = Part<ui::PageView>(m_style.pageView)) view->setCurrentPageIndex(m_iPage);
    ShowPage();
}

void Slot_BaseRuleUILayer::ShowPage() {
    const Style::Page& shown = m_style.pages[m_iPage];
    for (const Style::Page& page : m_style.pages) {
        if (Node* node = Part(page.node)) node->setVisible(page.node == shown.node);
    }
    if (!shown.title.empty()) ChangePicture(Part(m_style.titleNode), shown.title);
    if (m_pLitDot) m_pLitDot->setPosition(DotPlace(m_iPage) + m_style.dots.litShift);
    m_pContent->removeAllChildren();
    for (const Style::Picture& picture : shown.pictures) AddPicture(m_pContent.get(), picture);
    OnPageShown(m_iPage, m_pContent.get());
}

}  // namespace SLOTCOMMON_NS
