/*
 * Builds two frames, one for the reels and one for the board, and a panel with the five jackpots
 * beside them. Entering the layer builds it all and then shows the reels' frame; from then on
 * replaceFrameByGameView switches between the two, so that one is visible at a time. The score
 * lives in m_llAllAbScore, and each change passes through updateAbScore2, which stores and draws
 * it together. Jackpot amounts come from the base info, the super one from its pool and the others
 * from their multiples.
 */
#include "slots/themes/rara3/Rara3_FrameUILayer.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/rara3/Rara3_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace Rara3;

namespace {

struct JackpotLook {
    const char *name, *plate;
    float y, width;
};
// Indexed by Jackpot, so the order must be that of the enum. The name serves twice: as the
// animation on the plate and as the node name of its label.
constexpr JackpotLook kJackpotLooks[kJackpots] = {{"mini", "jp_mini.png", 103, 120},
                                                  {"minor", "jp_minor.png", 187, 135},
                                                  {"major", "jp_major.png", 272, 150},
                                                  {"grand", "jp_grand.png", 356, 165},
                                                  {"super", "jp_sp.png", 442, 180}};

// With its animation in its middle.
Node* AddShining(Node* panel, const char* picture, const char* animation, float y) {
    Node* plate = AddSlotPicture(panel, Picture(picture), {95, y});
    // The anchor in points is measured from the plate's lower left corner, as the positions of its
    // children are.
    AddSkeleton(plate, Skeleton("jpchi"), {.loop = animation}, plate->getAnchorPointInPoints());
    return plate;
}

}  // namespace

void Rara3_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddBaseFrame();
    AddAllAboardFrame();
    AddJackpots();
    // Comes last, since it uses the frame nodes and the tips that the calls above create.
    replaceFrameByGameView(false);
}

void Rara3_FrameUILayer::AddBaseFrame() {
    // The member is a weak reference; it is addChild that keeps the node alive.
    Node* frame = (m_pBaseFrameNode = Node::create()).get();
    addChild(frame);
    AddSlotPicture(frame, Picture("beasgame_qp.png"), {1, 0});
    m_pTipSprite1 = AddSlotPicture(frame, Picture("game_pmdwz1.png"), {0, 266});
    // Both tips have the same place, and ShowTip shows one of them at a time.
    m_pTipSprite2 = AddSlotPicture(frame, Picture("game_pmdwz2.png"), {0, 266});
}

void Rara3_FrameUILayer::AddAllAboardFrame() {
    Node* frame = (m_pAllAboardFrameNode = Node::create()).get();
    addChild(frame);
    AddSlotPicture(frame, Picture("hcgame_qp1.png"), {1, -19});
    // Cuts the text to 780 by 40 inside its bar. The text is anchored at its left edge, so it
    // starts at 22, just inside the window's edge at 21.15.
    Node* window = ClippingRectangleNode::create({21.15f, 7.5f, 780, 40});
    AddSlotPicture(frame, Picture("hcgame_pmdbg.png"), {1, 245.5f})->addChild(window);
    AddSlotPicture(window, Picture("hcgame_pmdwz.png"), {22, 27})->setAnchorPoint({0, 0.5f});

    const auto addToBox = [frame](const Motion& motion) {
        return AddSkeleton(frame, Skeleton("xjsk"), motion, {1, 307});
    };
    // Four copies of one skeleton lie on each other, so that box, glow, number and feedback can
    // play independently. The two that begin without an animation get theirs from setScoreEffState
    // and updateAbScore.
    m_pFrameBoxAni = addToBox({.loop = "kuang_idle"});
    m_pScoreGlowAni = addToBox({});
    m_pScoreBoxAni = addToBox({.loop = "shuzi_idle"});
    m_pFeedbackAni = addToBox({});
    m_pAbScoreLabel = Label::createWithBMFont("AB_js_num.fnt", "");
    m_pAbScoreLabel->setName("score");
    m_pAbScoreLabel->setScale(0.42f);
    // The label hangs on a slot of the skeleton and so moves with the number box.
    AttachToSlot(m_pScoreBoxAni.get(), "kuang_zi", m_pAbScoreLabel.get());
    AddSlotPicture(frame, Picture("hcgame_qp2.png"), {0, -21.5f});
}

void Rara3_FrameUILayer::replaceFrameByGameView(bool onBoard) {
    // Ends the change of tips, so that coming back to the reels doesn't start a second timer
    // beside the first.
    m_pBaseFrameNode->stopAllActions();
    m_pBaseFrameNode->setVisible(!onBoard);
    m_pAllAboardFrameNode->setVisible(onBoard);
    // Entering the board leaves the score as it is.
    if (onBoard) return;
    ShowTip(true);
    updateAbScore2(0);
    // The tips change places every 12 seconds. The action belongs to a child of this layer, which
    // the lambda needs alive.
    m_pBaseFrameNode->runAction(RepeatForever::create(Sequence::create(
        DelayTime::create(12), CallFunc::create([this] { ShowTip(!m_pTipSprite1->isVisible()); }))));
}

void Rara3_FrameUILayer::ShowTip(bool first) {
    m_pTipSprite1->setVisible(first);
    m_pTipSprite2->setVisible(!first);
}

// --- the jackpots

void Rara3_FrameUILayer::AddJackpots() {
    const bool isWide = Director::getInstance()->getWinSize().width > 1280;
    Node* panel = AddSlotPicture(this, Picture("beasgame_jpbg.png"), {isWide ? 591.0f : 531.0f, -13});
    AddShining(panel, "ablogo.png", "title", 540);
    m_pPlates = make<JackpotPlates>();
    addChild(m_pPlates.get());
    for (int jackpot = kMini; jackpot < kJackpots; ++jackpot) {
        const JackpotLook& look = kJackpotLooks[jackpot];
        Node* plate = AddShining(panel, look.plate, look.name, look.y);
        Label* amount = Label::createWithBMFont("slot_abzeus_jp_num.fnt", "");
        amount->setPosition(plate->getAnchorPointInPoints() + Vec2(0, -8));
        plate->addChild(amount, 0, look.name);
        // Levels are added in the order of the enum, because SetPool and RunPool name a level by
        // its Jackpot. The value ignores the bet index it is given and reads the multiple anew at
        // each call.
        m_pPlates->AddLevel(
            {.label = amount,
             .valueOf = [jackpot](int) { return Rara3Logic().TimesBet(Rara3Base().iMultiple[jackpot]); },
             .maxWidth = look.width,
             .scale = 1.2f,
             .runningWidth = 200});
    }
    // At the start the pool is set at once; setBonusValue lets it run to its new amount.
    m_pPlates->SetPool(kSuper, Rara3Base().llSuperPool);
}

void Rara3_FrameUILayer::setBonusValue(int betIndex) {
    m_pPlates->RunPool(kSuper, Rara3Base().llSuperPool);
    m_pPlates->ShowBet(betIndex);
}

void Rara3_FrameUILayer::refreshSuperJp() {
    // The stored pool has to be emptied too, or the next setBonusValue would run the plate back to
    // the amount already won.
    Rara3_GameLogic::EmptySuperPool();
    m_pPlates->SetPool(kSuper, 0);
}

// --- the score

void Rara3_FrameUILayer::updateAbScore(int64_t coins) {
    updateAbScore2(AddAmount(m_llAllAbScore, coins));
    PlayMotion(m_pScoreBoxAni.get(), {"fankui_d", "shuzi_idle"});
    PlayMotion(m_pFeedbackAni.get(), {"fankui_u"});
}

void Rara3_FrameUILayer::updateAbScore2(int64_t score) {
    m_llAllAbScore = score;
    // The score is kept even while there is no label to draw it.
    if (m_pAbScoreLabel) m_pAbScoreLabel->setString(ComMethod::GetMonyString(score, kGrouped));
}

void Rara3_FrameUILayer::setScoreEffState(bool on) {
    constexpr const char* kGlow = "kuang_jifen_u";
    PlayMotion(m_pFrameBoxAni.get(), {.loop = on ? "kuang_jifen_d" : "kuang_idle"});
    // When switched off, the glow plays once more instead of looping.
    PlayMotion(m_pScoreGlowAni.get(), on ? Motion{.loop = kGlow} : Motion{kGlow});
    // A fade still waiting from the last time would otherwise dim a glow that has just been
    // switched on. For the same reason the opacity goes back to 255.
    m_pScoreGlowAni->stopAllActions();
    if (on) return m_pScoreGlowAni->setOpacity(255);
    // The glow is gone after 1.1 + 0.4 = 1.5 seconds.
    m_pScoreGlowAni->runAction(Sequence::create(DelayTime::create(1.1f), FadeOut::create(0.4f)));
}

}  // namespace SLOTCOMMON_NS
