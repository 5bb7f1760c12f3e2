// What is shown on the cells of the board, above the reels.
#pragma once

#include <functional>
#include <span>
#include <string>
#include <vector>

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseIcon.h"

namespace SLOTCOMMON_NS {

// How a symbol moves. A motion that is left out changes nothing.
struct SymbolLook {
    int symbol = 0;
    std::string skeleton = {}, skin = {};
    Motion idle = {}, land = {}, win = {};
    Motion wish = {};  // while a reel may bring more of them
    Clip remove = {};
    std::string landSound = {};
    int z = 0;  // the cell's number comes on top, as for all effects on cells
};

struct CellEffectsStyle {
    // The middle of the upper left cell, and the way to the next column and row.
    Vec2 first{-284, 142}, step{142, -142};
    // Those that aren't listed blink as pictures when they win.
    std::vector<SymbolLook> symbols = {};
    int winLift = 0;  // of the z-order, while a symbol wins

    struct Frame {
        std::string skeleton = {};
        Motion win = {};
        Clip remove = {};
        int z = 100;
    };
    Frame winFrame = {};
};

// Knows its children by cell and kind, at most one of each. A symbol that it shows stands in for the reel's
// picture, which is hidden meanwhile; without the symbol's skeleton the picture stays. Other children may be
// added as to any node.
class CellEffects : public Node {
public:
    // What it needs to know of the board.
    struct Board {
        std::function<Vec2(int cell)> placeOf;
        std::function<int(int cell)> columnOf;
        std::function<Slot_BaseIcon*(int cell)> pictureOf;  // on the reel; may be null
        std::function<Slot_BaseIcon*()> newPicture;         // to blink
    };
    CellEffects(CellEffectsStyle style, Board board) : m_style(std::move(style)), m_board(std::move(board)) {}

    enum Kind { kAllKinds = -1, kSymbol, kWinFrame, kFirstOwnKind };
    enum class Pose { kIdle, kLand, kWin, kWish };

    // Null if there is none.
    template <class T = Node>
    T* At(int cell, int kind = kSymbol) const {
        return dynamic_cast<T*>(NodeAt(cell, kind));
    }
    // Puts the node on the cell's middle, unless there is one of that kind: false then.
    bool Add(int cell, int kind, Node* node, int z = 0);
    void Remove(int cell, int kind = kAllKinds);
    void RemoveColumn(int column, int kind = kAllKinds);
    void RemoveKind(int kind);
    // The other children too.
    void Clear();
    // The node stays, to play its end or to fly away, but the cell is free. Null if there is none.
    Node* Release(int cell, int kind = kSymbol);

    // --- symbols
    // Another symbol on that cell goes. Null for symbols without a look of their own.
    ExSkeletonAnimation* ShowSymbol(int cell, int symbol, Pose pose);
    // The same for a symbol whose animations no table tells: its skeleton, which the theme then plays.
    ExSkeletonAnimation* StandIn(int cell, int symbol, const std::string& skeleton, int z);
    // What the cell shows; -1 if nothing.
    int SymbolAt(int cell) const;
    void ShowWinFrame(int cell);
    // The symbol and its frame play their ends and go after the seconds that this answers. The reel's picture
    // is left to the reel.
    float Eliminate(int cell);

    // --- with the reels
    // They have shown all their pictures again.
    void HidePictures();
    // The cell's symbol has moved on its reel.
    void Follow(int cell, float dy, int kind = kSymbol);
    // Symbols are about to fall: from now on those of cell n are known by newCells[n], and go if that's -1.
    void Renumber(std::span<const int> newCells, int kind = kSymbol);
    void Renumber(int from, int to, int kind = kSymbol);

private:
    struct Effect {
        int cell, kind;
        WeakRef<Node> node;
        int symbol = -1;
        bool standsIn = false;
        WeakRef<Slot_BaseIcon> hidden = nullptr;

        bool Is(int wanted) const { return wanted == kAllKinds || kind == wanted; }
        bool IsThere() const { return node && node->getParent(); }
    };
    const Effect* Find(int cell, int kind) const;
    Node* NodeAt(int cell, int kind) const;
    const SymbolLook* LookOf(int symbol) const;
    void AddSymbol(int cell, int symbol, Node* node, int z, bool standsIn);
    void HidePicture(Effect& effect);
    void RemoveIf(const std::function<bool(const Effect&)>& goes);
    float PlayEnd(int cell, int kind, const Clip& end);

    const CellEffectsStyle m_style;
    const Board m_board;
    std::vector<Effect> m_effects;
};

// Whether a motion that is only a loop plays already, or comes by itself once the symbol has landed.
bool ComesToLoop(const SkeletonAnimation* symbol, const Motion& motion, const Motion& landing);

// How winning pictures blink: twice, and again after a rest.
Action* SymbolBlink(float seconds = 0.3f, float rest = 1.8f);

}  // namespace SLOTCOMMON_NS
