#include "slots/effects/CellEffects.h"

#include <algorithm>

#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

const Motion& MotionOf(const SymbolLook& look, CellEffects::Pose pose) {
    switch (pose) {
        case CellEffects::Pose::kLand: return look.land;
        case CellEffects::Pose::kWin: return look.win;
        case CellEffects::Pose::kWish: return look.wish;
        default: return look.idle;
    }
}

}  // namespace

bool ComesToLoop(const SkeletonAnimation* symbol, const Motion& motion, const Motion& landing) {
    const TrackEntry* playing = symbol->getCurrent();
    const SkeletonClip* loop = motion.loop.In(symbol);
    if (!playing || !loop || !motion.once.IsNone()) return false;
    if (playing->loop) return playing->animation == loop;
    return playing->animation == landing.once.In(symbol) && landing.loop.In(symbol) == loop;
}

Action* SymbolBlink(float seconds, float rest) {
    auto* blink = Sequence::create(Show::create(), DelayTime::create(seconds), Hide::create(),
                                   DelayTime::create(seconds));
    return RepeatForever::create(
        Sequence::create(Repeat::create(blink, 2), Show::create(), DelayTime::create(rest)));
}

const CellEffects::Effect* CellEffects::Find(int cell, int kind) const {
    const auto found = std::ranges::find_if(m_effects, [&](const Effect& effect) {
        return effect.cell == cell && effect.Is(kind) && effect.IsThere();
    });
    return found == m_effects.end() ? nullptr : &*found;
}

Node* CellEffects::NodeAt(int cell, int kind) const {
    const Effect* effect = Find(cell, kind);
    return effect ? effect->node.get() : nullptr;
}

bool CellEffects::Add(int cell, int kind, Node* node, int z) {
    if (Find(cell, kind)) return false;
    Remove(cell, kind);  // one that has gone by itself
    node->setPosition(m_board.placeOf(cell));
    m_effects.push_back({cell, kind, node});
    addChild(node, z + cell);
    return true;
}

void CellEffects::RemoveIf(const std::function<bool(const Effect&)>& goes) {
    constexpr int kTakenByCascade = 1;
    for (const Effect& effect : std::exchange(m_effects, {})) {
        if (!goes(effect)) {
            m_effects.push_back(effect);
            continue;
        }
        if (effect.hidden && effect.hidden->getEliminateFlag() != kTakenByCascade)
            effect.hidden->setVisible(true);
        if (effect.node) effect.node->removeFromParent();
    }
}

void CellEffects::Remove(int cell, int kind) {
    RemoveIf([&](const Effect& effect) { return effect.cell == cell && effect.Is(kind); });
}

void CellEffects::RemoveColumn(int column, int kind) {
    RemoveIf(
        [&](const Effect& effect) { return m_board.columnOf(effect.cell) == column && effect.Is(kind); });
}

void CellEffects::RemoveKind(int kind) {
    RemoveIf([&](const Effect& effect) { return effect.Is(kind); });
}

void CellEffects::Clear() {
    RemoveKind(kAllKinds);
    removeAllChildren();
}

Node* CellEffects::Release(int cell, int kind) {
    Node* node = NodeAt(cell, kind);
    if (node) std::erase_if(m_effects, [&](const Effect& effect) { return effect.node.get() == node; });
    return node;
}

// --- symbols

const SymbolLook* CellEffects::LookOf(int symbol) const {
    const auto found = std::ranges::find(m_style.symbols, symbol, &SymbolLook::symbol);
    return found == m_style.symbols.end() ? nullptr : &*found;
}

int CellEffects::SymbolAt(int cell) const {
    const Effect* effect = Find(cell, kSymbol);
    return effect ? effect->symbol : -1;
}

void CellEffects::AddSymbol(int cell, int symbol, Node* node, int z, bool standsIn) {
    Add(cell, kSymbol, node, z);
    Effect& effect = m_effects.back();
    effect.symbol = symbol;
    effect.standsIn = standsIn;
    HidePicture(effect);
}

void CellEffects::HidePicture(Effect& effect) {
    if (!effect.standsIn) return;
    effect.hidden = m_board.pictureOf(effect.cell);
    if (effect.hidden) effect.hidden->setVisible(false);
}

ExSkeletonAnimation* CellEffects::ShowSymbol(int cell, int symbol, Pose pose) {
    const SymbolLook* look = LookOf(symbol);
    if (SymbolAt(cell) != symbol || symbol < 0 || (!look && pose != Pose::kWin)) Remove(cell, kSymbol);
    if (!look) {
        if (symbol < 0 || pose != Pose::kWin || At(cell)) return nullptr;
        Slot_BaseIcon* picture = m_board.newPicture();
        AddSymbol(cell, symbol, picture, m_style.winLift, true);
        picture->setIcon(symbol);
        picture->runAction(SymbolBlink());
        return nullptr;
    }
    auto* skeleton = At<ExSkeletonAnimation>(cell);
    if (!skeleton) {
        skeleton = CreateSkeleton(look->skeleton);
        if (!look->skin.empty()) skeleton->setSkin(look->skin);
        AddSymbol(cell, symbol, skeleton, look->z, HasArt(skeleton));
    }
    skeleton->setLocalZOrder(look->z + cell + (pose == Pose::kWin ? m_style.winLift : 0));
    const Motion& motion = MotionOf(*look, pose);
    if (!ComesToLoop(skeleton, motion, look->land)) PlayMotion(skeleton, motion);
    if (pose == Pose::kLand && !look->landSound.empty()) Slot_BaseSound::PlayEffectSound(look->landSound);
    return skeleton;
}

ExSkeletonAnimation* CellEffects::StandIn(int cell, int symbol, const std::string& name, int z) {
    auto* skeleton = At<ExSkeletonAnimation>(cell);
    if (skeleton && SymbolAt(cell) == symbol) return skeleton;
    Remove(cell, kSymbol);
    skeleton = CreateSkeleton(name);
    AddSymbol(cell, symbol, skeleton, z, HasArt(skeleton));
    return skeleton;
}

void CellEffects::ShowWinFrame(int cell) {
    const CellEffectsStyle::Frame& look = m_style.winFrame;
    if (look.skeleton.empty() || At(cell, kWinFrame)) return;
    ExSkeletonAnimation* frame = CreateSkeleton(look.skeleton);
    Add(cell, kWinFrame, frame, look.z);
    PlayMotion(frame, look.win);
}

float CellEffects::PlayEnd(int cell, int kind, const Clip& end) {
    Node* node = Release(cell, kind);
    if (!node) return 0;
    auto* skeleton = dynamic_cast<SkeletonAnimation*>(node);
    const float seconds = skeleton ? PlayMotion(skeleton, {end}) : 0;
    if (seconds > 0)
        RemoveAfter(node, seconds);
    else
        node->removeFromParent();
    return seconds;
}

float CellEffects::Eliminate(int cell) {
    const SymbolLook* look = LookOf(SymbolAt(cell));
    return std::max(PlayEnd(cell, kSymbol, look ? look->remove : Clip()),
                    PlayEnd(cell, kWinFrame, m_style.winFrame.remove));
}

// --- with the reels

void CellEffects::HidePictures() {
    for (Effect& effect : m_effects)
        if (effect.IsThere()) HidePicture(effect);
}

// A column that falls deals its pictures anew, so this is also where the right one is hidden again.
void CellEffects::Follow(int cell, float dy, int kind) {
    for (Effect& effect : m_effects) {
        if (effect.cell != cell || !effect.Is(kind) || !effect.IsThere()) continue;
        effect.node->setPositionY(effect.node->getPositionY() + dy);
        HidePicture(effect);
    }
}

void CellEffects::Renumber(std::span<const int> newCells, int kind) {
    const auto newCell = [&](const Effect& effect) {
        const bool isMeant = effect.Is(kind) && effect.cell >= 0 && effect.cell < std::ssize(newCells);
        return isMeant ? newCells[effect.cell] : effect.cell;
    };
    RemoveIf([&](const Effect& effect) { return newCell(effect) < 0; });
    for (Effect& effect : m_effects) effect.cell = newCell(effect);
}

void CellEffects::Renumber(int from, int to, int kind) {
    if (from == to || !Find(from, kind)) return;
    Remove(to, kind);
    for (Effect& effect : m_effects)
        if (effect.cell == from && effect.Is(kind)) effect.cell = to;
}

}  // namespace SLOTCOMMON_NS
