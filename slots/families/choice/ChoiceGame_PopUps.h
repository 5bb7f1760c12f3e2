// What covers the screens of Pearl and Vozo: the choice of free games, more of them, and a win that runs up.
#pragma once

#include "common/pieces/Texts.h"
#include "slots/effects/FeaturePopUps.h"
#include "slots/families/choice/ChoiceGameStyle.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

// Waits for the player, and then for the room. The theme shows the outcome and closes it; it reports
// CallBackSelectFreeGameEnd.
class ChoiceGame_Choice : public Slot_BaseEffectFreeGameEnter {
public:
    Slot_PopUpStyle Style() const override;
    void OnClickEnter(Ref* sender) override;
    void selectFreeGame(int freeGames) final;

protected:
    ChoiceGame_Choice(Slot_BaseMainUILayer* screen, const ChoiceGameStyle& game, float titleHeight)
        : Slot_BaseEffectFreeGameEnter(screen), m_game(game), m_fTitleHeight(titleHeight) {}

    // Each comes once.
    virtual void Choose(int offer) = 0;
    virtual void ShowOutcome(int freeGames) = 0;
    void Report() override;

    // Its card, "Offer0" and so on, which this answers; and an unseen button on the dragon below that.
    ui::Button* AddOffer(int offer, const Size& size, const Vec2& cardPlace, float dragonHeight);
    // Seen from the card's middle.
    static Sprite* AddToCard(Node* card, const std::string& picture, const Vec2& place);

private:
    ui::Button* AddOfferButton(int offer, const std::string& name, const Size& size, const Vec2& place);

    const ChoiceGameStyle& m_game;
    const float m_fTitleHeight;
    std::vector<RefPtr<ui::Button>> m_vcButton;  // their tags are the offers
    bool m_bIsAnswered = false;
};

class ChoiceGame_AddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    ChoiceGame_AddFreeGame(Slot_BaseMainUILayer* screen, int spins, const ChoiceGameStyle& game)
        : Slot_BaseEffectAddFreeGame(screen, spins), m_game(game) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;

private:
    const ChoiceGameStyle& m_game;
};

// A long count, which a touch cuts short, and after a while the button too. PopUp is the result of free games
// or of a bonus game.
template <class PopUp>
class ChoiceGame_Win : public PopUp {
public:
    ChoiceGame_Win(Slot_BaseMainUILayer* screen, int number, int64_t win, float seconds,
                   const ChoiceGameStyle& game)
        : PopUp(screen, number, win, seconds), m_game(game) {}

    Slot_PopUpStyle Style() const override {
        Slot_PopUpStyle style{.sheets = {m_game.Own("rule_ui.plist")},
                              .layers = {{.skeleton = ChoiceGame::kResultSkeleton, .appear = 0, .loop = 1}},
                              .amount = {.font = m_game.Own("js_num.fnt"), .place = {0, -44}},
                              .counting = {.hint = true, .skipStopsMusic = true, .touchCollects = true}};
        if (this->m_llWinMoney < 1) style.counting.touchAfter = Slot_PopUpStyle::kForEver;
        return style;
    }

    void update(float seconds) override {
        constexpr float kSecondsToButton = 8;
        PopUp::update(seconds);
        if (this->m_count.Passed() >= kSecondsToButton) this->m_pButton->setEnabled(true);
    }

    void OnClickGet(Ref*) override {
        if (!this->IsCounting()) return this->scheduleAutoGet(0);
        Slot_BaseSound::StopBackGroundMusic();
        this->m_count.Skip();
    }

protected:
    // What it says beside the amount.
    virtual void AddTitle(Node* content) {}

    // The amount and the button grow out of the middle.
    void Decorate() override {
        Node* content = Node::create();
        content->setScale(0.1f);
        content->runAction(ScaleTo::create(0.4f, 1));
        this->addChild(content);
        const Slot_PopUpStyle::Number& amount = this->m_style.amount;
        this->m_pMoneyLabel = AddDigits(content, amount.font, "0", amount.place);
        AddTitle(content);

        const std::string face = m_game.Own("rule_btn_back.png");
        auto* button = ui::Button::createWithExtraAbove(face, face, face, {}, ui::TextureResType::Plist);
        button->setPosition({0, -206});
        content->addChild(button);
        this->SetButton(button);
    }

private:
    const ChoiceGameStyle& m_game;
};

}  // namespace SLOTCOMMON_NS
