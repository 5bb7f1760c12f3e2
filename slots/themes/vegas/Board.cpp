// What Vegas's screen consists of, and its looks: reels or respins, with or without the big symbol.
#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/Vegas_BottomUILayer.h"
#include "slots/themes/vegas/Vegas_EffectMain.h"
#include "slots/themes/vegas/Vegas_FrameUILayer.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"
#include "slots/themes/vegas/Vegas_MainUILayer.h"
#include "slots/themes/vegas/Vegas_ProgressBarUILayer.h"
#include "slots/themes/vegas/Vegas_Roller.h"
#include "slots/themes/vegas/Vegas_RuleUILayer.h"

namespace SLOTCOMMON_NS {

static Node* AddSeparator(Node* parent, const Size& size, const Vec2& place) {
    return AddSlotStretched(parent, "icon_fenge.png", size, place, {1, 5, 1, 1});
}

constexpr Size kReelBacking{164, 416}, kBigReelBacking{501, 416};

void Vegas_MainUILayer::onCreate() {
    for (const char* sheet : {"lanterns47_frame_u.plist", "Vegas_symbol_ui.plist", "Vegas_word_ui.plist",
                              "Vegas_frame_ui.plist", "Vegas_effect_ui.plist"})
        AddPlist(sheet);
    m_pBackground = PutAt(this, Node::create(), Middle());
    Node* board = PutAt(this, Node::create(), Middle());
    AddBackings(board);

    m_pReels = PutAt(board, Node::create());
    AddReel(make<Vegas_BigRoller>(this), Vegas::kBigColumn, {}, {}, m_pReels.get());
    m_pBigRoller = Reel<Vegas_BigRoller>(Vegas::kBigColumn);
    for (int column = 0; column < Vegas::kColumns; ++column)
        AddReel(make<Vegas_Roller>(this), column, Vegas::PlaceOf(column * Vegas::kRows + 1), {},
                m_pReels.get());
    m_pMiddleRoller = Reel<Vegas_Roller>(Vegas::kBigColumn);
    m_pBigRoller->setVisible(false);
    m_pRespinBoard = PutAt(board, make<Vegas_RespinBoard>(this));
    AddRowLines(board);
    AddBorder(board);

    AddFrame(make<Vegas_FrameUILayer>(this), Middle());
    AddEffects(make<Vegas_EffectMain>(this), Middle());
    m_pProgressBar = PutAt(this, make<Vegas_ProgressBarUILayer>(this), Middle());
    m_pProgressBar->CallBackUpdateProgress(Vegas_GameLogic::m_baseInfo.iProgress);
    AddBottomBar(make<Vegas_BottomUILayer>(this));
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    ShowBoard(false);
    ShowFeatureLook(false);

    const NearWinStyle nearWin{
        .countsColumns = true, .longer = 120, .sound = "game_scatterlong", .soundDelay = 0.1f};
    m_pNearWin = NearWin::Add(this, nearWin);
}

void Vegas_MainUILayer::AddBackings(Node* board) {
    AddSlotStretched(board, "icon_mask.png", {849, 424}, {})->setColor(Color3B::BLACK);
    for (int column = 0; column < Vegas::kColumns; ++column) {
        const float x = Vegas::PlaceOf(column * Vegas::kRows).x;
        m_pIconBg[column] = AddSlotStretched(board, "icon_bg.png", kReelBacking, {x, 0});
        if (column > 0) m_pColLine[column] = AddSeparator(board, {3, 424}, {x - 83, 0});
    }
}

void Vegas_MainUILayer::AddRowLines(Node* board) {
    m_pBigRowLine = PutAt(board, Node::create());
    m_pRowLine = PutAt(board, Node::create());
    for (const float y : {-68.66667f, 70.0f}) {
        for (const float x : {-332.0f, 332.0f}) AddSeparator(m_pBigRowLine.get(), {166, 5}, {x, y});
        AddSeparator(m_pRowLine.get(), {830, 5}, {0, y});
    }
}

void Vegas_MainUILayer::AddBorder(Node* board) {
    const auto addPair = [board](const char* picture, const Vec2& right, bool mirrored) {
        AddSlotPicture(board, picture, {-right.x, right.y});
        AddSlotPicture(board, picture, right)->setScaleX(mirrored ? -1 : 1);
    };
    addPair("vegas_frame_kuangtop.png", {223, 214}, true);
    addPair("vegas_frame_kuangbot.png", {223, -214}, true);
    addPair("vegas_frame_kuang.png", {463.5f, 0}, true);
    addPair("vegas_frame_numbg2.png", {466.5f, 0}, false);
    AddSlotStretched(board, "vegas_frame_lankuang.png", {845, 430}, {});
}

void Vegas_MainUILayer::CallBackUserLoginOK() {
    Slot_LineGameUILayer::CallBackUserLoginOK();
    PointAtRules();
}

Vegas_EffectMain& Vegas_MainUILayer::Effects() const {
    return static_cast<Vegas_EffectMain&>(*m_pEffectMain.get());
}

Vegas_FrameUILayer& Vegas_MainUILayer::Frame() const {
    return static_cast<Vegas_FrameUILayer&>(*m_pFrameUILayer.get());
}

Node* Vegas_MainUILayer::CreateRules() { return make<Vegas_RuleUILayer>(this); }

Vec2 Vegas_MainUILayer::PlaceOfCell(int column, int row) { return Middle() + Effects().GetPos(column, row); }

std::string Vegas_MainUILayer::MusicName(bool freeGame) const {
    if (m_pBonusLayer || m_pBonusWin) return "vegas2_card2";
    return freeGame ? "vegas2_freegame_bg_loop" : "vegas2_main_bg_loop";
}

// --- its looks

// The reels beside the big one go on turning, unseen.
void Vegas_MainUILayer::UseBigRoller(bool big) {
    if (std::exchange(m_bBigRoller, big) == big) return;
    if (big) m_pBigRoller->StandInFor(*m_pMiddleRoller.get());
    m_pRoller[Vegas::kBigColumn] = big ? m_pBigRoller.get() : m_pMiddleRoller.get();
    m_pBigRoller->setVisible(big);
    m_pMiddleRoller->setVisible(!big);
    for (const int column : {1, 3}) {
        m_pRoller[column]->setVisible(!big);
        m_pIconBg[column]->setVisible(!big);
    }
    for (const int line : {2, 3}) m_pColLine[line]->setVisible(!big);
    m_pIconBg[Vegas::kBigColumn]->setContentSize(big ? kBigReelBacking : kReelBacking);
    m_pRespinBoard->UseBigCell(big);
    if (!big) m_pMiddleRoller->setMyResult(Vegas_GameLogic::m_gameInfo.iIcons, Vegas_GameLogic::RespinResult);
}

void Vegas_MainUILayer::ShowBoard(bool ofRespins) {
    m_pReels->setVisible(!ofRespins);
    m_pRespinBoard->setVisible(ofRespins);
    m_pRowLine->setVisible(ofRespins && !m_bBigRoller);
    m_pBigRowLine->setVisible(ofRespins && m_bBigRoller);
    Frame().setRespinTimesVisiable(ofRespins);
}

void Vegas_MainUILayer::ShowFeatureLook(bool on) {
    m_pProgressBar->setVisible(!on);
    const std::string name = on ? "vegas_fgbg_d" : "vegas_bg_d";
    const bool isPng = FileUtils::getInstance()->isFileExist(name + ".png");
    m_pBackground->removeAllChildren();
    AddSlotStretched(m_pBackground.get(), name + (isPng ? ".png" : ".jpg"),
                     Director::getInstance()->getWinSize(), {}, {0, 0, 1024, 1024});
}

void Vegas_MainUILayer::ShowGrid(std::span<const int> grid, const Vegas::Values& values) {
    for (int column = 0; column < Vegas::kColumns; ++column)
        Reel<Vegas_Roller>(column)->setMyResult(grid, values);
}

}  // namespace SLOTCOMMON_NS
