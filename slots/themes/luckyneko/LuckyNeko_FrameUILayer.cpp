/*
 * Builds the surroundings of the reels when the layer enters, then switches their look on request.
 * Children are added from back to front: lower scene, reel pictures, ways, cats, upper scene; the
 * badge lies above them by its z-order. Scenes and cats are created without a motion, so onEnter
 * ends by calling the same setters that the game uses later. Scene, cats, ways and multiplier are
 * set independently of each other.
 */
#include "slots/themes/luckyneko/LuckyNeko_FrameUILayer.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kBadgeIdle = "bck_fanbei_idle", *kBadgeChange = "bck_fanbei_d";

// In place of the plain grid.
void LuckyNeko_FrameUILayer::onEnter() {
    constexpr const char *kScene = "eff_spine_luckyneko_bj", *kCats = "eff_spine_luckyneko_mao";
    // This goes straight to PZGameLayer, so anything Slot_BaseFrameUILayer would do on entering is
    // left out.
    PZGameLayer::onEnter();
    m_pLowerBg = AddSkeleton(this, kScene, {});
    m_pReelBg = AddSlotPicture(this, "luckyneko_beasgame_bg2.png");
    m_pSymbolBg = AddSlotPicture(this, "luckyneko_beasgame_symbol_bg.png", {0, 33});
    AddWays();
    m_pLeftCat = AddSkeleton(this, kCats, {}, {-570, -270});
    // Both cats share one skeleton; the left one is mirrored.
    m_pLeftCat->setScaleX(-1);
    m_pRightCat = AddSkeleton(this, kCats, {}, {570, -270});
    // The same skeleton as the lower scene, added after the cats so that its upper motions are
    // drawn over them.
    m_pUpperBg = AddSkeleton(this, kScene, {});
    AddBadge();
    ChangeBjByGameType(false);
    SetMaoType(kIdle);
    ChangeLineNumByCount(0);
}

void LuckyNeko_FrameUILayer::AddWays() {
    Node* scene = SceneFile::createNode("FrameNode.csb");
    addChild(scene);
    m_pWays = scene->find<ui::TextWidget>("line_num");
    m_pWaysWord = scene->find("line_num_0");
}

void LuckyNeko_FrameUILayer::AddBadge() {
    constexpr const char* kBadge = "eff_spine_luckyneko_xjs";
    constexpr int kBadgeZ = 100;
    m_pMultiple = Label::createWithBMFont("luckyneko_game_bs_font.fnt", "*1");
    m_pMultiple->setName("multiple");
    m_pMultiple->setScale(0.3f);
    m_pMultiple->setRotation(90);
    m_pMultiple->setVisible(false);
    // The number hangs in a slot of the lower badge and moves with it. The upper badge comes later
    // at the same z-order, so its flash covers the number.
    m_pLowerBadge = AddSkeleton(this, kBadge, {.loop = kBadgeIdle}, {}, kBadgeZ);
    AttachToSlot(m_pLowerBadge.get(), "bck_fanbei", m_pMultiple.get());
    m_pUpperBadge = AddSkeleton(this, kBadge, {}, {}, kBadgeZ);
}

void LuckyNeko_FrameUILayer::ChangeLineNumByCount(int ways) {
    // Does nothing if the scene lacks either node, or if they are already gone.
    if (!m_pWays || !m_pWaysWord) return;
    m_pWays->setString(ways > 0 ? std::to_string(ways) : ". . .");
    // The text is set before this, since its width decides where the pair goes. The height is set
    // afterwards: 29 for digits, 34 for the dots.
    ComMethod::BePlacedInTheMid({m_pWays.get(), m_pWaysWord.get()}, {124, 27});
    m_pWays->setPositionY(ways > 0 ? 29 : 34);
}

void LuckyNeko_FrameUILayer::ChangeBeiShu(int multiple, bool settles) {
    // Kept even below 1, so Multiple() answers exactly what was last passed in.
    m_iMultiple = multiple;
    if (m_pMultiple) {
        m_pMultiple->setVisible(multiple >= 1);
        m_pMultiple->setString(FormatText("*%d", multiple));
    }
    if (multiple < 1) {
        PlayMotion(m_pLowerBadge.get(), {.loop = kBadgeIdle});
        return;
    }
    // A settling badge plays its change once and goes back to idle. Otherwise the change is queued
    // on track 0 as a loop: it starts after the current motion and runs until another call
    // replaces it.
    if (settles)
        PlayMotion(m_pLowerBadge.get(), {kBadgeChange, kBadgeIdle});
    else
        m_pLowerBadge->addAnimation(0, kBadgeChange, true);
    PlayMotion(m_pUpperBadge.get(), {"bck_fanbei_u"});
}

void LuckyNeko_FrameUILayer::ChangeBjByGameType(bool isFree) {
    ChangeSlotPicture(m_pReelBg.get(), isFree ? "luckyneko_freegame_bg2.png" : "luckyneko_beasgame_bg2.png");
    ChangeSlotPicture(m_pSymbolBg.get(),
                      isFree ? "luckyneko_freegame_symbol_bg.png" : "luckyneko_beasgame_symbol_bg.png");
    PlayMotion(m_pLowerBg.get(), {.loop = isFree ? "freegame_bj_d" : "basegame_bj_d"});
    PlayMotion(m_pUpperBg.get(), {.loop = isFree ? "freegame_bj_u" : "basegame_bj_u"});
}

void LuckyNeko_FrameUILayer::SetMaoType(Cats type) {
    // Indexed by Cats, so the rows must keep the enum's order. Each row holds a motion to play
    // once and the loop that follows: kWinFreeGames gives the left cat "basegame_pay_l", then
    // "freegame_idle_l".
    constexpr std::pair<const char*, const char*> kMotions[] = {{"", "basegame_idle_%s"},
                                                                {"basegame_pay_%s", "freegame_idle_%s"},
                                                                {"", "freegame_idle_%s"},
                                                                {"freegame_pay_%s", "freegame_idle_%s"}};
    const auto& [once, loop] = kMotions[type];
    PlayMotion(m_pLeftCat.get(), {FormatText(once, "l"), FormatText(loop, "l")});
    PlayMotion(m_pRightCat.get(), {FormatText(once, "r"), FormatText(loop, "r")});
}

}  // namespace SLOTCOMMON_NS
