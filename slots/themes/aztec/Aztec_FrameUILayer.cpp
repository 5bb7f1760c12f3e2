#include "slots/themes/aztec/Aztec_FrameUILayer.h"

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

struct AztecLook {
    const char *goddess, *scene;  // skins
    const char *sky, *waysWord, *waysPanel, *caption, *cell, *font;
};
constexpr AztecLook kUsualLook{"ani1",
                               "zhu",
                               "aztk_main_sky.jpg",
                               "aztc_lobby_bl.png",
                               "aztk_main_way.png",
                               "aztk_main_bg_wz.png",
                               "aztk_main_di.png",
                               "aztc_lobby_num.fnt"};
constexpr AztecLook kFreeLook{"ani2_qz",          "mianfei",           "aztk_free_sky.jpg",
                              "aztc_free_bl.png", "aztk_free_way.png", "aztk_free_bg_wz.png",
                              "aztk_free_di.png", "aztc_free_num.fnt"};

}  // namespace

// In place of the plain grid.
void Aztec_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pSky = AddSlotPicture(this, kUsualLook.sky, {0, 479});
    m_pWaysPanel = AddSlotPicture(this, kUsualLook.waysPanel, {0, -549});
    m_pFireNode = Node::create();
    addChild(m_pFireNode.get());
    AddSlotPicture(m_pFireNode.get(), "aztk_free_jinbi.png", {21, -465});
    AddSlotPicture(m_pFireNode.get(), "aztk_free_jinbi_up.png", {21, 294});
    m_pScene = AddSkeleton(this, "eff_spine_aztec_cj", {.loop = "animation"});
    m_pCaption = AddSlotPicture(this, kUsualLook.caption, {2, 482});
    m_pGoddess = AddSkeleton(this, "eff_spine_aztec_renwu", {.loop = "idle"}, {0, -4});
    m_pWays = Label::createWithBMFont(kUsualLook.font, "");
    addChild(m_pWays.get(), 0, "ways");
    m_pWaysWord = AddSlotPicture(this, kUsualLook.waysWord);
    AddCells();
    InitGameType(false);
    SetLineNum(0);
}

void Aztec_FrameUILayer::AddCells() {
    const auto add = [this](int column, float y) {
        m_vcCells.emplace_back(AddSlotPicture(this, kUsualLook.cell, {Aztec::kLayout.ColumnX(column), y}));
    };
    for (int column = 0; column < TopReel::kColumns; ++column)
        for (int row = 0; row < TopReel::kRows; ++row) add(column, 128 - Aztec::kLayout.cell.height * row);
    for (int column = 1; column <= TopReel::kTopCells; ++column) add(column, 238);
}

void Aztec_FrameUILayer::InitGameType(bool isFree) {
    const AztecLook& look = isFree ? kFreeLook : kUsualLook;
    m_pGoddess->setSkin(look.goddess);
    m_pScene->setSkin(look.scene);
    ChangeSlotPicture(m_pSky.get(), look.sky);
    ChangeSlotPicture(m_pWaysWord.get(), look.waysWord);
    ChangeSlotPicture(m_pWaysPanel.get(), look.waysPanel);
    ChangeSlotPicture(m_pCaption.get(), look.caption);
    for (const auto& cell : m_vcCells) ChangeSlotPicture(cell.get(), look.cell);
    m_pFireNode->setVisible(isFree);
    if (!isFree && m_pFire) m_pFire->setVisible(false);
    m_pWays->setBMFontFilePath(look.font);
    CentreWays();
}

void Aztec_FrameUILayer::SetLineNum(int ways) {
    m_pWays->setString(ways == 0 ? ", , , " : BaseGlobal::GetMonyString(ways, kDigits));
    CentreWays();
}

void Aztec_FrameUILayer::CentreWays() {
    ComMethod::BePlacedInTheMid({m_pWays.get(), m_pWaysWord.get()}, {0, -340});
}

void Aztec_FrameUILayer::SetGoddessAni(Goddess kind) {
    const bool hasFreeGames = Local().m_baseInfo.iFreeLeft > 0;
    const Motion motions[] = {
        {.loop = "idle"},        {hasFreeGames ? "qz_feiwen_idle" : "feiwen_idle", "idle"},
        {.loop = "expect_loop"}, {"expect_victory", "idle"},
        {"zadi", "idle"},        {"expect_hy", "idle"}};
    PlayMotion(m_pGoddess.get(), motions[kind]);
    if (kind == kStrike) RunLater(this, 0.8f, [this] { CreateTuJinBi(); });
}

void Aztec_FrameUILayer::CreateTuJinBi() {
    for (const float side : {1.0f, -1.0f}) {
        Node* coins = AddSkeleton(this, "eff_spine_aztec_sxjb", {"animation"});
        coins->setScaleX(side);
        RemoveAfter(coins, 2.67f);
    }
    Slot_BaseSound::PlayEffectSound("aztec__FS_gold_down");
}

void Aztec_FrameUILayer::CallBackHuoYan(bool flares) {
    if (!m_pFire) m_pFire = AddSkeleton(m_pFireNode.get(), "eff_spine_aztec_fire", {});
    m_pFire->setName("pHuoYan");
    m_pFire->setVisible(true);
    PlayMotion(m_pFire.get(), {flares ? "zadi" : "", "loop"});
}

}  // namespace SLOTCOMMON_NS
