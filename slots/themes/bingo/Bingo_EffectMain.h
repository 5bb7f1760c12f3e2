// What Bingo shows above its reels and its card.
#pragma once

#include <vector>

#include "slots/effects/Flights.h"
#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/effects/TimedCount.h"
#include "slots/themes/bingo/BingoProtocol.h"

namespace SLOTCOMMON_NS {

// Effects that the game waits for end with the main screen's CallBackBatEffectEnd. Those on cells of the
// reels and of the card go with removeItemEffect; all others lie in front of them, and go with
// removeSprEffect.
class Bingo_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Bingo_EffectMain(Slot_BaseMainUILayer* screen);
    // The middle of a cell of the card; PlaceOf is that on the reels.
    static Vec2 PlaceOnCard(int cell);

    // --- Bingo_EffectMain.cpp: the reels, and the way into free games and out of them
    void stopEnterEffect() override;
    // The symbol lands, or wins again and again. A diamond shows the value; a wild has several animations.
    void playItemShowEffect(int cell, int symbol, int value, bool loop, int wildAnimation);
    // A scatter that has won free games.
    void playItemShowSpeEffect(int cell, int symbol, int) override;
    // The lines in turn. The last entry is all of them together, and is left out.
    void playItemLightEffect(std::vector<std::vector<int>> lines);
    void playColLightEffect(int column) override;
    void removeSprColLightEffect();
    enum Phase { kEntering, kLeaving };
    void playeFreeGamePuTongEffect(Phase phase);
    void playeFreeGameGaoJiEffect(Phase phase);

    // --- CardEffects.cpp: the card fills
    // The diamonds of the last result fly to it. Answers the seconds until the screen hears that they have
    // landed; 0 if there are none.
    float ShowBounsFlyAni();
    // All marks of a card appear. If it has any, the screen hears that code.
    void ShowBounsAni(const BingoNote& values, int code);
    // They still do, and the screen has yet to hear it.
    bool IsCardAppearing() const { return m_pCardTimer.get() != nullptr; }
    struct Mark {
        int cell, value;
    };
    void playShowRandAddBingoEffect(const std::vector<Mark>& marks);
    void playShowInitAddBingoEffect(const std::vector<Mark>& marks);
    // The cells that would complete a line glow.
    void playShowBingo4Wait1GuangEffect(const BingoNote& values);
    // The completed lines, the banner, and then the panel of the total.
    void playShowBingoWin();
    void removeBingoEffect() { CheckBingoEffectNode()->removeAllChildren(); }
    void removeSprEffect(bool onlyWaitingLights);

    // --- BallEffects.cpp: the bingo game
    void playShowBingoJSK(int64_t winSoFar);
    void playWheelAni();
    void playBingoJieSuanByScore(int cell, int64_t win);
    void playBingoTotalWinXiaoShi();
    void update(float seconds) override;

private:
    void Report(int code);
    // Holds the effects on the card's cells.
    Node* CheckBingoEffectNode();
    // Over the reels.
    void Dim(float seconds);
    void Lighten();

    Node* NewSymbol(int symbol, bool loop, int wildAnimation);
    void ShowSymbol(int cell, Node* node);
    void PlayTransition(int animation, float switchSeconds, int switchCode, Phase phase);

    float FlyDiamond(int cell, bool isLast);  // its seconds
    void SpreadDiamond(Node* diamond, int cell, int value);
    void TouchLines(int cell);
    // One after the other, from so many seconds on. `done` comes with the last one.
    void DealMarks(const std::vector<Mark>& marks, float first, bool hidesOld,
                   const std::function<void()>& done);
    void playShowBingoGuangEffect();
    void LightLine(int line);
    void playShowBingoSuccessEffect();

    void playBounsWaitReward();
    Node* ShowPaidCentre(int64_t win);
    void playBingoJieSuanTuoWei(int cell);
    void setBingoTotalWin(int64_t add);
    void AddTotalPanel();
    void ShowTotal(Label* label) const;

    std::vector<int> m_vcTouchLine;  // the lines that diamonds have come to
    WeakRef<Node> m_pDimmer;
    WeakRef<Node> m_pCardTimer;              // runs while the marks of a card appear
    WeakRef<ExSkeletonAnimation> m_pJskAni;  // the panel of the total
    WeakRef<Slot_BaseAniSpine> m_pJskHead;
    WeakRef<Label> m_pWinLabel;
    TimedCount m_count;
    int64_t m_llShowWin = 0, m_llEndWin = 0;
};

class Bingo_EffectFlyFlag : public Slot_BaseEffectFlyFlag {
public:
    explicit Bingo_EffectFlyFlag(Slot_BaseMainUILayer* screen) : Slot_BaseEffectFlyFlag(screen) {
        m_path = {.drop = 110, .scale = 0.75f, .dropSeconds = 0.22f, .flySeconds = 0.8f};
    }
};

}  // namespace SLOTCOMMON_NS
