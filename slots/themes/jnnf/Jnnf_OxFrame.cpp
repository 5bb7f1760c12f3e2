/*
 * Draws the ox game's frame as one skeleton that carries the plate of points, a caption and the
 * respin lamps. The constructor builds the frame, the points and the caption. The lamps come
 * later, through beginFuNiuGameNum in a new game or countinueFuNiuGameNum in a resumed one. After
 * that, updateFuNiuGameNum compares the wanted number with m_iLampsLit and animates the
 * difference. Leave plays the way out and then removes the node.
 */
#include "slots/themes/jnnf/Jnnf_OxFrame.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/jnnf/Jnnf_FrameUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr Color3B kOxTextColor{255, 236, 133};
constexpr int kRespinsText = 10;  // those of the three sizes follow
constexpr const char *kLampIsOn = "syspin_shu_loop", *kLampIsOff = "syspin_kong_loop";

}  // namespace

Jnnf_OxFrame::Jnnf_OxFrame(int size, int64_t points, bool grows) : m_iSize(size) {
    const int rows = Jnnf::OxRows(size);
    // A resumed game has an empty first clip and goes straight to the loop of its size.
    m_pFrame = AddSkeleton(
        this, Jnnf::kRespinSkeleton,
        {grows ? Clip(FormatText("pan3x5_%dx5", rows)) : Clip(), FormatText("pan%dx5_loop", rows)}, {0, 285});
    AddPoints(points);
    AttachToSlot(m_pFrame, "bt", CreateSlotPicture("jnnf_free_title.png"));
    AttachToSlot(m_pFrame, "xinxi_u", CreateCaption());
    // In a new game the plate gets its first motion from ShowPoints, when the points change.
    if (!grows) PlayMotion(m_pPlate, {"shuzi_fankui_d"});
}

void Jnnf_OxFrame::Leave() {
    const int rows = Jnnf::OxRows(m_iSize);
    // The lamps may not have been built yet, so the panel is checked, whereas the plate exists
    // from the constructor on.
    if (m_pLampPanel) m_pLampPanel->setVisible(false);
    m_pPlate->setVisible(false);
    PlayMotion(m_pFrame, {rows == ThreePots::kRows ? "pan3x5_3x5_d" : FormatText("pan%dx5_3x5", rows)});
    // The node stays for 0.8 seconds so that the shrinking can be seen.
    RemoveAfter(this, 0.8f);
}

// --- points and caption

void Jnnf_OxFrame::AddPoints(int64_t points) {
    // Sizes count from 1 and the tables from 0: size 2 puts the plate at 93 and the flash at 130.
    // A size outside 1 to kOxSizes would read beyond them.
    constexpr float kPlateY[Jnnf::kOxSizes] = {-35, 93, 221}, kFlashY[Jnnf::kOxSizes] = {0, 130, 250};
    m_pPlate = AddSkeleton(m_pFrame, Jnnf::kRespinSkeleton, {}, {0, kPlateY[m_iSize - 1]}, 99);
    m_pPoints = Label::createWithBMFont("jnnf_free_integral_num.fnt", std::to_string(points));
    m_pPoints->setName("points");
    m_pPoints->setPosition(0, 37);
    AttachToSlot(m_pPlate, "shuzi", m_pPoints);
    // Order 100 draws the flash over the plate, which has 99.
    m_pFlash = AddSkeleton(m_pFrame, Jnnf::kRespinSkeleton, {}, {0, kFlashY[m_iSize - 1]}, 100);
}

void Jnnf_OxFrame::ShowPoints(int64_t points) {
    m_pPoints->setString(std::to_string(points));
    PlayMotion(m_pPlate, {"shuzi_fankui_d"});
    PlayMotion(m_pFlash, {"shuzi_fankui_u"});
}

// Two oxen stand in gaps of the text, which scrolls if it's too wide.
Node* Jnnf_OxFrame::CreateCaption() const {
    constexpr float kWidth = 600;
    const bool isFirstLanguage = ScreenState::Player().m_iLanguageType == 1;
    Node* window = ClippingRectangleNode::create({0, 0, kWidth, 100});
    window->setPosition(isFirstLanguage ? -279 : -295, -16);
    // The text follows kRespinsText by the size, so size 2 reads entry 12.
    Label* text =
        Slot_BaseGlobal::CreateThaiTTFLabel(Slot_BaseText::g_szGameText[kRespinsText + m_iSize], 25);
    text->setAnchorPoint({0, 0});
    text->setColor(kOxTextColor);
    window->addChild(text);
    AddSlotPicture(text, "jnnf_free_word_icon_01.png", Vec2(isFirstLanguage ? 105 : 49, 15));
    AddSlotPicture(text, "jnnf_free_word_icon_02.png", Vec2(isFirstLanguage ? 200 : 223, 15));
    // With its left anchor the text starts at x 0. A round moves it by its width plus 800, and
    // Place then puts it at the window's right edge, x 600. From there a text 700 wide ends at
    // -900, wholly out of view, so the jump back isn't seen. The pictures are its children and
    // move along.
    if (const float width = text->getContentSize().width; width > kWidth)
        text->runAction(RepeatForever::create(Sequence::create(
            MoveBy::create(1400 / (width - kWidth), Vec2(-800 - width, 0)), Place::create(Vec2(kWidth, 0)))));
    return window;
}

// --- the lamps

void Jnnf_OxFrame::addFNGameNum() {
    Node* panel = Node::create();
    panel->setPosition(0, -495);
    m_pFrame->addChild(panel);
    // The frame owns the panel; the weak reference tells updateFuNiuGameNum whether there are
    // lamps.
    m_pLampPanel = panel;
    for (const bool isLeft : {true, false}) {
        Sprite* half = AddSlotPicture(panel, "jnnf_free_word_di.png");
        half->setAnchorPoint({isLeft ? 0.3f : 0.7f, 0.5f});
        half->setFlippedX(isLeft);
    }
    Label* text = Label::createWithSystemFont(Slot_BaseText::g_szGameText[kRespinsText], "Arial", 27);
    text->setColor(kOxTextColor);
    text->setPosition(-90, 0);
    panel->addChild(text);
    // Lamps start unlit. Lamp 0 is at x 50 with skin shu1, lamp 1 at 100 with shu2.
    for (int lamp = 0; lamp < Jnnf::kRespins; ++lamp) {
        m_pLamp[lamp] =
            AddSkeleton(panel, Jnnf::kRespinSkeleton, {.loop = kLampIsOff}, Vec2(50 * (lamp + 1), 2));
        m_pLamp[lamp]->setSkin(FormatText("shu%d", lamp + 1));
    }
    AddSkeleton(panel, Jnnf::kRespinSkeleton, {"syspin_di_cx_u"});
}

void Jnnf_OxFrame::LightLamp(int lamp) { PlayMotion(m_pLamp[lamp].get(), {"syspin_shu_cx", kLampIsOn}); }

void Jnnf_OxFrame::beginFuNiuGameNum() {
    addFNGameNum();
    // The lamps light after 1, 1.4 and 1.8 seconds. m_iLampsLit already holds kRespins from the
    // start, so an update to that number in the meantime changes nothing.
    for (int lamp = 0; lamp < Jnnf::kRespins; ++lamp)
        RunLater(this, 1 + 0.4f * lamp, [this, lamp] { LightLamp(lamp); });
}

void Jnnf_OxFrame::countinueFuNiuGameNum(int lit) {
    addFNGameNum();
    // The clamp keeps the loop inside m_pLamp whatever number comes in.
    m_iLampsLit = std::clamp(lit, 0, Jnnf::kRespins);
    for (int lamp = 0; lamp < m_iLampsLit; ++lamp) PlayMotion(m_pLamp[lamp].get(), {.loop = kLampIsOn});
}

void Jnnf_OxFrame::updateFuNiuGameNum(int lit) {
    if (lit < 0 || lit > Jnnf::kRespins || lit == m_iLampsLit || !m_pLampPanel) return;
    Slot_BaseSound::PlayEffectSound("jnnf_fn_spin");
    // From 3 to 2, the lamp with index 2 goes out. Just the last lit one is put out, so the number
    // must fall by one at a time. It may rise by more: from 1 to 3, lamps 1 and 2 light up.
    if (lit < m_iLampsLit) PlayMotion(m_pLamp[m_iLampsLit - 1].get(), {"syspin_shu_xs", kLampIsOff});
    for (int lamp = m_iLampsLit; lamp < lit; ++lamp) LightLamp(lamp);
    m_iLampsLit = lit;
}

}  // namespace SLOTCOMMON_NS
