#include "slots/themes/mahjong/Mahjong_EffectMain.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/families/cascade/CellCode.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mahjong/Mahjong_Icon.h"

namespace SLOTCOMMON_NS {

namespace {

enum { kShiningTile = CellEffects::kFirstOwnKind, kBreakingTile };
constexpr int kWildOrder = -1, kScatterOrder = 1, kLeftmostOrder = 15, kNearWinOrder = 100;
constexpr float kBreakSeconds = 1.23f, kShadeSeconds = 0.3f;
constexpr const char *kWinShade = "dark board", *kNearWinFrame = "nearwin";

CellEffectsStyle TileEffects(const std::string& skeleton) {
    return {.symbols = {{.symbol = Mahjong::kScatter, .skeleton = skeleton},
                        {.symbol = kWildSymbol, .skeleton = skeleton, .idle = {.loop = "wild_loop"}}}};
}

}  // namespace

Mahjong_EffectMain::Mahjong_EffectMain(Slot_BaseMainUILayer* screen, const MahjongStyle& look)
    : Slot_BaseCascadeEffectMain(screen, TileEffects(look.effects.skeleton)), m_look(look) {}

// --- scatters and wilds

void Mahjong_EffectMain::playItemShowSpeEffect(int cell, ScatterKind kind) {
    static constexpr struct {
        const char *intro, *loop;
        bool lands;
    } kMotions[] = {{"scatter_cx", "scatter_loop", true},
                    {"scatter_cx", "scatter_loop", false},
                    {"scatter_nh_cx", "scatter_nh_dd", true},
                    {"scatter_nh_cx", "scatter_nh_dd", false},
                    {"scatter_zj", "scatter_zj", false}};
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    if (rule.judgeGridDisabled(cell) || rule.getItemId(cell) != Mahjong::kScatter) return;
    ExSkeletonAnimation* scatter = Cells().ShowSymbol(cell, Mahjong::kScatter, CellEffects::Pose::kIdle);
    scatter->setLocalZOrder(kScatterOrder);
    const auto& [intro, loop, lands] = kMotions[kind];
    const char* running = scatter->GetRunUpdateName(0);
    const std::string_view shown = running ? running : "";
    if (shown == intro || (shown == loop && !lands)) return;
    PlayMotion(scatter, {lands ? intro : "", loop});
    if (lands) Slot_BaseSound::PlayEffectSound(m_look.sounds.scatter);
}

void Mahjong_EffectMain::ShowWildEffectLoop(int cell) {
    if (ScreenState::Rule().judgeGridDisabled(cell)) return;
    Cells().ShowSymbol(cell, kWildSymbol, CellEffects::Pose::kIdle)->setLocalZOrder(kWildOrder);
}

// --- tiles that win

bool Mahjong_EffectMain::IsTile(int code) const {
    return CellCode::IsKnown(code) && CellCode::SymbolOf(code) <= m_look.tiles.lastSymbol;
}

Node* Mahjong_EffectMain::AddHolder(int cell, int kind, int order) {
    Node* holder = Node::create();
    Cells().Remove(cell, kind);
    Cells().Add(cell, kind, holder);
    holder->setLocalZOrder(order);
    return holder;
}

void Mahjong_EffectMain::playMyItemShowEffect(int cell, int code) {
    if (!IsTile(code) || ScreenState::Rule().judgeGridDisabled(cell)) return;
    if (Slot_BaseIcon* onReel = ReelIcon(cell)) onReel->setVisible(false);
    const int order = m_look.effects.winOrder.value_or(kLeftmostOrder - ColumnOf(cell));
    Node* holder = AddHolder(cell, kShiningTile, order);
    auto* tile = make<Mahjong_Icon>(nullptr, m_look.tiles);
    holder->addChild(tile);
    tile->setIcon(code);
    AddSkeleton(holder, m_look.effects.skeleton, {"sy_zj"});
}

void Mahjong_EffectMain::playItemShowEliminateEffect(int column, int row, int code) {
    const int cell = column * m_look.board.rows + row;
    Cells().Remove(cell);
    if (!IsTile(code)) return;
    Node* holder = AddHolder(cell, kBreakingTile, kLeftmostOrder - column);
    if (CellCode::SymbolOf(code) == kWildSymbol)
        AddSkeleton(holder, m_look.effects.skeleton, {"wild_xc"});
    else
        BreakTile(holder, cell, code);
    RemoveAfter(holder, kBreakSeconds);
}

void Mahjong_EffectMain::BreakTile(Node* holder, int cell, int code) {
    const bool turnsWild = CellCode::IsFramed(code);
    const std::string animation = turnsWild ? "j_to_wild" : "sy_low_xc";
    Sprite* face = CreateSlotPicture(FormatText("%s%d.png", m_look.tiles.pictures, CellCode::SymbolOf(code)));
    AttachToSlot(AddSkeleton(holder, m_look.effects.skeleton, {animation + "_d"}), "pai", face);
    RemoveAfter(face, 0.3f);
    AddSkeleton(holder, m_look.effects.skeleton, {animation + "_u"});
    if (!turnsWild) return;
    Slot_BaseSound::PlayEffectSound(m_look.sounds.clear);
    RunLater(holder, kBreakSeconds, [this, cell] { ShowWildEffectLoop(cell); });
}

// --- shades

void Mahjong_EffectMain::FadeShade(const std::string& name, BoardShade look, bool toDark, float seconds) {
    Cells().removeChildByName(name);
    look.fadeIn = toDark ? seconds : 0;
    Node* shade = AddShade(&Cells(), look);
    shade->setName(name);
    if (!toDark) shade->runAction(Sequence::create(FadeTo::create(seconds, 0), RemoveSelf::create()));
}

void Mahjong_EffectMain::SetXiaoChuBlackColor() {
    FadeShade(kWinShade, m_look.effects.winShade, true, kShadeSeconds);
}

void Mahjong_EffectMain::RemoveXiaoChuBlackColor() {
    FadeShade(kWinShade, m_look.effects.winShade, false, kShadeSeconds);
}

void Mahjong_EffectMain::FadeColumn(int column, bool toDark, float seconds) {
    BoardShade look = m_look.effects.firstColumnShade;
    look.middle.x += m_look.board.step.x * column;
    FadeShade(FormatText("dark column %d", column), look, toDark, seconds);
}

void Mahjong_EffectMain::SetNearWinBlackColor(int columns) {
    for (int column = 0; column < columns; ++column) addNearWinBlackColor(column);
}

void Mahjong_EffectMain::addNearWinBlackColor(int column) { FadeColumn(column, true, kShadeSeconds); }

void Mahjong_EffectMain::RemoveNearWinBlackColor() {
    const MahjongStyle::Effects& look = m_look.effects;
    for (int column = 0; column < Mahjong::kColumns; ++column) FadeColumn(column, false, look.columnsFadeOut);
    Node* frame = Cells().getChildByName(kNearWinFrame);
    if (!frame) return;
    if (!look.nearWinFades) return frame->removeFromParent();
    frame->setCascadeOpacityEnabled(true);
    frame->setOpacity(look.firstColumnShade.opacity);
    frame->runAction(Sequence::create(FadeTo::create(look.columnsFadeOut, 0), RemoveSelf::create()));
}

void Mahjong_EffectMain::playColLightEffect(int column) {
    const MahjongStyle::Effects& look = m_look.effects;
    if (!Cells().getChildByName(kNearWinFrame)) {
        auto* frame = make<Mahjong_NearWinKuang>(look.nearWin, look.nearWinAnimation);
        Cells().addChild(frame, kNearWinOrder, kNearWinFrame);
        frame->CallBackAniStart(true);
    }
    Cells()
        .getChildByName(kNearWinFrame)
        ->setPosition(look.firstNearWin + Vec2(m_look.board.step.x * column, 0));
    Slot_BaseSound::PlayEffectSound(m_look.sounds.nearWin);
}

}  // namespace SLOTCOMMON_NS
