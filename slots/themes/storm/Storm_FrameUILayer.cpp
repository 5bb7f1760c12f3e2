#include "slots/themes/storm/Storm_FrameUILayer.h"

#include "framework/FormatText.h"
#include "slots/effects/JackpotPlates.h"
#include "slots/effects/TipStrip.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_MainUILayer.h"

namespace SLOTCOMMON_NS {

Storm_FrameUILayer::Storm_FrameUILayer(Slot_BaseMainUILayer* screen)
    : Slot_MultiplierFrame(screen, {.font = "storm_sprite_ui1.fnt",
                                    .times = "X",
                                    .staysCentred = true,
                                    .arrival = {.skeleton = "eff_spine_XK_slot_Riro_frame_feedback",
                                                .clip = "frame_feedback",
                                                .flash = 0.97f,
                                                .via = 1.05f},
                                    .merge = {.delay = 0.6f,
                                              .winMoves = 0.3f,
                                              .multipleMoves = 0.1f,
                                              .rest = 0.1f,
                                              .easeRate = 2,
                                              .swell = 1.05f,
                                              .productSound = "storm_credits",
                                              .report = 0.9f}}) {}

// In place of the plain grid.
void Storm_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pScene = SceneFile::createNode("storm_main_bj_node.csb");
    addChild(m_pScene.get());
    AddStrip();
    AddJackpots();
    SetFrameType(false);
}

void Storm_FrameUILayer::AddStrip() {
    constexpr struct {
        float from, to;
    } kWays[] = {{383, 42}, {321.5f, 105.5f}, {319, 109}, {263, 162}};
    m_pTopInfoBg = m_pScene->find("storm_defen_bj");
    if (!m_pTopInfoBg) {
        m_pTopInfoBg = ui::ImageView::create();
        addChild(m_pTopInfoBg.get());
    }
    std::vector<TipStrip::Tip> tips;
    for (const auto& [from, to] : kWays)
        tips.push_back(
            {m_pTopInfoBg->find(FormatText("tips_%d", tips.size() + 1)), {{from, Vec2(to, 19.5f)}}});
    m_pTips = TipStrip::Add(this, m_pTopInfoBg->find("Panel_1"), std::move(tips), 5.1f);

    Node* row = Node::create();
    row->setPosition(280, 31);
    m_pTopInfoBg->addChild(row);
    AddRowTo(row);
}

void Storm_FrameUILayer::AddJackpots() {
    m_pPlates = make<JackpotPlates>();
    addChild(m_pPlates.get());
    for (int level = 0; level < Storm::kJackpots; ++level) {
        const std::string name = Storm::kJackpotNames[level];
        Label* label = nullptr;
        if (Node* plate = m_pScene->find("storm_" + name + "_jp_icon")) {
            const Size size = plate->getContentSize();
            AddSkeleton(plate, "eff_spine_XK_slot_Riro_JP_pool", {.loop = name},
                        {size.width / 2, size.height / 2});
            label = Label::createWithBMFont("storm_frame_txt_ui.fnt", "");
            label->setPosition(size.width / 2, 28);
            plate->addChild(label, 0, name);
        }
        const auto valueOf = [level](int bet) {
            return SlotProduct<int64_t>(Storm_GameLogic::shareGameLogic()->getTotalPlayMoneyByBetIndex(bet),
                                        Storm_GameLogic::m_baseInfo.iJpMul[level]);
        };
        m_pPlates->AddLevel({.label = label,
                             .valueOf = valueOf,
                             .maxWidth = level == Storm::kGrand ? 200.0f : 187.0f,
                             .runningScale = 1.4f,
                             .steps = 30});
    }
}

// A piece keeps its anchor and its mirroring.
void Storm_FrameUILayer::SetFrameType(bool freeGame) {
    constexpr const char* kSideOfPiece[] = {"b", "l", "b", "l", "t", "t"};
    const auto change = [&](const std::string& node, const std::string& picture) {
        ChangeSlotPicture(m_pScene->find(node), picture + (freeGame ? "f.png" : ".png"));
    };
    for (int column = 0; column < MultiplierBoard::kColumns; ++column)
        change(FormatText("storm_iconbg_%d", column), "storm_iconbg");
    for (int piece = 0; piece < std::ssize(kSideOfPiece); ++piece)
        change(FormatText("storm_frame_kuang_%d", piece),
               FormatText("storm_frame_kuang%s", kSideOfPiece[piece]));
    ChangePicture(m_pTopInfoBg.get(), freeGame ? "storm_frame_topinfobgfg.png" : "storm_frame_topinfobg.png");
    m_pTopInfoBg->setContentSize({560, 62});
}

// --- the jackpots

void Storm_FrameUILayer::setBonusValue(int betIndex) {
    m_pPlates->SetPool(Storm::kGrand, Storm_GameLogic::m_baseInfo.iGrandValue);
    m_pPlates->ShowBet(betIndex);
}

void Storm_FrameUILayer::SetGrandValue(int64_t pool) {
    if (pool > m_pPlates->ShownPool(Storm::kGrand)) m_pPlates->RunPool(Storm::kGrand, pool);
}

// --- the win

void Storm_FrameUILayer::ShowWinPanel(bool show) {
    m_pTips->ShowTips(!show);
    m_pMultipleNode->setVisible(show);
}

int64_t Storm_FrameUILayer::MaxWin() const { return Storm_GameLogic::WinCap(); }

void Storm_FrameUILayer::OnMerged(int multiple) {
    if (Storm_GameLogic::m_gameInfo.iFreeGame == 1)
        static_cast<Storm_MainUILayer*>(m_pMainUILayer.get())->setFreeGameTotalNum(multiple, true);
}

}  // namespace SLOTCOMMON_NS
