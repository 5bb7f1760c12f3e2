// The frame of Cfzy's reels, with the four jackpots and a line of text above them.
#pragma once

#include "slots/effects/JackpotPlates.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/cfzy/Cfzy_GameLogic.h"

namespace SLOTCOMMON_NS {

class Cfzy_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;

    void onEnter() override;
    void SetUIState(Cfzy::BoardState board);

    // --- the jackpots. Those that the bet doesn't play for are dark, and a bubble tells of the next one.
    void setBonusValue(int betIndex) override;
    void setBonusGrand(int64_t pool) override;
    void playCollectBonusEffect() override;
    void playEnterBonusEffect() override;
    // The Grand has been won.
    void InitBonusGrand();
    // The bubble lies on the top bar, in front of the effects.
    void setBonusTipsToEffectMain(Node* topBar);

    // --- the line of text
    enum MessageTipsState {
        kFirstTip,
        kSecondTip,
        kOtherTip,
        kKeepTip,
        kFreeGamesTip,
        kWinTip,
        kFreeGamesOverTip,
        kRespinsTip,  // so many fewer than are left
        kAllRespinsTip,
        kBonusOverTip,
    };
    // The delay is that of a win.
    void SetMessageTips(MessageTipsState state, int64_t amount = 0, float delay = 0);
    // One that is still to come doesn't.
    void ForgetWinTip() { unschedule(&Cfzy_FrameUILayer::SetWinMoney); }
    void SetMessage(const std::string& text) { m_pMessage->setString(text); }
    void update(float) override;

private:
    void AddPlates(Node* panel);
    void AddBorder(Node* panel);
    void AddMessageLine(Node* panel);
    void ShowUnlocking(Cfzy::Jackpot jackpot);
    void EndUnlocking(int jackpot);
    void setBonusTips(Cfzy::Jackpot jackpot);
    void stopCollectBonusEffect(float) { setBonusGrand(Cfzy_GameLogic::m_baseInfo.llGrandPool); }
    void SetWinMoney(float);
    void ShowText(const std::string& text, float size);
    void ShowRespins(int64_t count);

    WeakRef<JackpotPlates> m_pPlates;
    std::array<WeakRef<Node>, Cfzy::kJackpots> m_pTitles, m_pUnlocking;
    int m_iOpenJackpots = Cfzy::kJackpots;
    static inline int m_iLastUnlocked = -1;  // also of an earlier visit
    WeakRef<Node> m_pBubble;
    WeakRef<Label> m_pBubbleText;
    bool m_bFirstTips = true;

    std::array<WeakRef<Node>, Cfzy::kColumns - 1> m_pSeparators;
    WeakRef<Node> m_pDarkBar;

    WeakRef<Label> m_pMessage, m_pRespins;
    bool m_bAlternates = false, m_bShowsFirstTip = false;
    int m_iTipFrames = 0;
    int64_t m_llWin = 0;
};

}  // namespace SLOTCOMMON_NS
