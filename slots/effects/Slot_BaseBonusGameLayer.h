// A bonus game in which the player picks cards.
#pragma once

#include <map>
#include <vector>

#include "slots/effects/Slot_BaseBonusIcon.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Whichever card he picks shows the next prize of a list that the theme has made from the server's result.
// Twelve plain cards, until a theme has its own, and as many as it likes:
//
//     void Open() override { RunLater(this, FlashSkeleton(this, "intro", 0), [this] { showBonus(); }); }
//     void showBonus() {
//         for (int i = 0; i < 16; ++i) AddCard(make<Fmyc_BonusIcon>(this), PlaceOf(i));
//         createBonusResult();
//         StartPicking();
//     }
//     void createBonusResult() override { m_vcResult = RevealList(won, unlocked); }
class Slot_BaseBonusGameLayer : public PZGameLayer {
public:
    explicit Slot_BaseBonusGameLayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event*) override;
    void OnTimer(int id) override;

    virtual void StartRotation() {}
    // The last card has turned. A theme lets the winners blink, and schedules the end.
    virtual void CallBackRotationEnd() {}
    virtual void scheduleRotationEnd(float);
    // Fills m_vcResult.
    virtual void createBonusResult() {}

protected:
    // --- hooks of a theme
    // All that happens on entering.
    virtual void Open();
    // Of the cards under a touch the first one, if it's enabled. For games that ask the server first.
    virtual void OnCardTouched(int card) { Pick(card); }
    // It's no longer enabled, and knows whether it's the last one.
    virtual void TurnCard(int card, int value) { m_pBonusIcon[card]->rotation(value); }
    virtual void PlayPickSound();

    // --- for hooks
    // It gets the next number, which is also in its name: "BonusCard0". Without a parent it's this layer's
    // child; one that has a parent already, such as a skeleton's slot, stays there.
    void AddCard(Slot_BaseBonusIcon* card, const Vec2& place, Node* parent = nullptr);
    template <class Icon = Slot_BaseBonusIcon>
    std::vector<Icon*> Cards() const {
        std::vector<Icon*> cards;
        for (const auto& card : m_pBonusIcon)
            if (card) cards.push_back(static_cast<Icon*>(card.get()));
        return cards;
    }
    // The player picks. In a replay the game does, one card each so many seconds; with 0 the theme calls
    // PickAny.
    void StartPicking(float replaySeconds = 0.5f);
    // Picks by itself from now on, until no prize is left, faster when the game runs faster. Called again, it
    // begins the wait anew.
    void PickEvery(float seconds) { SetTimer(kPickTimer, seconds / Director::getInstance()->getTimeScale()); }
    // False if there is no such card, if it isn't enabled, or if no prize is left.
    bool Pick(int card);
    bool PickAny();
    // Counts one more card of that value, and answers how many there were before.
    int CountShown(int value) { return m_shown[value]++; }
    // The cards that have been picked hear which value wins.
    void ShowWinners(int value);
    void EndIn(float seconds) { scheduleOnce(&Slot_BaseBonusGameLayer::scheduleRotationEnd, seconds); }
    template <class MainUILayer>
    MainUILayer* Screen() const {
        return static_cast<MainUILayer*>(m_pMainUILayer.get());
    }

    std::vector<int> m_vcResult;                            // the next one first
    std::vector<WeakRef<Slot_BaseBonusIcon>> m_pBonusIcon;  // those that are null are skipped
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;

private:
    static constexpr int kPickTimer = 5;
    bool CanPick(int card) const;

    std::map<int, int> m_shown;
};

}  // namespace SLOTCOMMON_NS
