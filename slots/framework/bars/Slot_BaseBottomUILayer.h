// The bar below the reels: the bet, the spin and the win.
#pragma once

#include <array>
#include <cstdint>

#include "common/messages/VK_QvLobbyTipsNode.h"
#include "framework/PZGameLayer.h"
#include "slots/framework/bars/BarHabits.h"
#include "slots/framework/bars/BarLook.h"
#include "slots/framework/bars/Slot_SpinStyleInfo.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;
struct Slot_BasePrizeLine;

// Most themes need no more than their habits; others derive a bar. The bets and counters themselves are in
// Slot_BaseGameLogic::m_baseLocalInfo.
class Slot_BaseBottomUILayer : public PZGameLayer {
public:
    static Slot_BaseBottomUILayer* create(Slot_BaseMainUILayer* screen, const BarHabits& habits = {}) {
        return make<Slot_BaseBottomUILayer>(screen, habits);
    }
    explicit Slot_BaseBottomUILayer(Slot_BaseMainUILayer* screen, const BarHabits& habits = {});

    // --- Slot_BaseBottomUILayer.cpp
    void update(float seconds) override;
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;
    void onTouchesMoved(const std::vector<Touch*>& touches, Event* event) override;
    void onTouchesEnded(const std::vector<Touch*>& touches, Event* event) override;
    void onTouchesCancelled(const std::vector<Touch*>& touches, Event* event) override;
    // Every button of the bar.
    virtual void OnClickBtn(Ref* sender);

    enum Status { kCanStop = 1, kCanSpin = 2, kLocked = 3 };
    virtual void setSpinStopStatus(int status);
    virtual int getBtnStatus() { return m_iBtnStatus; }
    virtual void SetReplaySpinType() { setSpinStopStatus(kLocked); }
    virtual void startAutoSpin() { SpinOneTime(); }
    virtual void SpinOneTime() { OnClickBtn(m_pSpinBtn.get()); }
    virtual void setClickTime();
    virtual void showAutoSpin(float);
    // The five choices, BaseInfoBase::autoSpinSetting.
    virtual void setAutoSpin(const int32_t* counts);
    virtual void setFreeSpinNum(int left, int total, bool show);
    void SetActNodeVisiable(bool visible);

    // Both count up over so many seconds: from 0 to the win, or by an amount from what is shown. An amount of
    // 0 empties the bar, but not while free spins run: then one of them has won nothing.
    virtual void setWinNum(int64_t win, float seconds);
    virtual void setTotalWin(int64_t add, float seconds);
    // What it shows once it has counted.
    virtual int64_t GetShowMoney() { return m_lTargetMoney; }
    virtual void showOneLineWinsInfo(int line, int64_t win);
    // The win takes the place of the tip. Hiding it empties it, whatever game runs.
    void ShowWin(bool visible);

    // --- BarBets.cpp
    virtual void setBetIndex(int index);
    virtual void setBetTips(int) {}
    virtual void setTotalBet(int64_t total);
    void SetMaxBet();
    void ChooseAllowedBet();             // the one that is next to the present one
    virtual void ChangeBetMoneySmall();  // to what the coins allow
    virtual void SetBetAdviceIndex();
    // Also unlocks the bets that the player has reached, with a tip, and tells the device that he plays.
    virtual bool judgeMoneyEnough();
    virtual bool judgeGameLevel();  // asked when the player himself wants to spin
    virtual bool judgeBetLimit();   // unlocks those bets; always true

    // --- BarTips.cpp
    enum Tip { kWelcomeTip = -1, kNoTip = 0, kLuckTip = 1, kIdleTip = 2, kPrizeLineTip = 3, kThemeTip = 4 };
    // In the middle of the bar; a win goes before most of them. Only prize lines need the line.
    virtual void setSpinTips(int kind, const Slot_BasePrizeLine* line);
    void showSpinTips(int kind);  // in place of the win
    virtual void changeSpinTips();
    // Once in a game's life. The side is where its arrow is (TipsSide).
    virtual void showRuleTips(const Vec2& position, int side, int alignment);
    virtual void showBetUnLockTips(const Vec2& position);
    virtual void OnShowTipsTime(float);
    // The title of the bet tells of a turbo bet.
    virtual void ChangeTotalBetSp(int on);
    // With 0 the frame around the bet flashes.
    virtual void ShowBottomBetKuangAni(int flag);
    virtual void SetTipsNode(Node* node);

    // --- SpinSkins.cpp: the look that a prop gives the spin button for a while
    void OnTimer(int id) override;
    // The one that the player has, if there is one.
    void ShowOwnSkin();
    virtual void ChangeSpinSkinByType(int propId, int source);
    virtual void CallBackSetDianJiTx(int kind);
    virtual Node* GetTimeTipsNode();

    WeakRef<Node> m_pTipsNode;  // holds all parts of the bar
    WeakRef<Label> m_pTotalBetLabel;
    WeakRef<ui::Button> m_pSpinBtn, m_pStopBtn;

protected:
    // --- what some themes see differently
    virtual void Spin();  // also those that the player needn't ask or pay for
    virtual void Stop();  // its button is pressed
    // What becomes of the win and the tip when a spin begins.
    virtual void ShowNewSpin();
    // Free spins add to the win that is shown; any other spin begins anew.
    virtual bool KeepsWin() const;
    // The stop button doesn't end automatic spins while a free game runs.
    virtual bool IsFreeSpin() const;
    // What the stop button tells while it can be pressed; 0 is nothing.
    virtual int AutoSpinsToShow() const;
    // Whether it burns meanwhile, if the bar has a skin on.
    virtual bool BurnsWhileStoppable() const;
    virtual int64_t MaxWin() const { return INT64_MAX; }

    // --- for their own versions
    void StartAutoSpins(int count);
    // Beside the word on the stop button; 0 is none.
    void ShowAutoSpinsLeft(int left);
    void ChooseBet(int index, const char* sound = nullptr);
    static constexpr const char* kTip = "SpinTips";  // its name
    // One that changes goes on with the two welcomes in turn.
    void AddTip(const std::string& text, bool changes);
    // The highest bet that the player may choose.
    static int HighestBet();
    // The first bet that has become available since the last call, or -1.
    static int UnLockBets();
    // Plays it beside the bet.
    void FlashBet(const char* animation, const Vec2& place);

    // --- BarLooks.cpp: the bar in its own look or with a skin on, and what that changes of the theme's
    // buttons
    virtual void setSpinStyle();  // fills m_stSpinStyle
    virtual const BarLook& LookOf(bool skin) const;
    virtual void PutSkinOn(Slot_SpinStyleInfo& style) const;

    // --- BarParts.cpp: what the bar consists of
    void onEnter() override;
    struct Lettering {
        const char* font;
        float totalBetScale;
        float freeSpinScale;
        const char* maxBetMark;
    };
    // The parts that all bars have. A bar adds its own, and then shows its look.
    void BuildParts(const Lettering& lettering);
    void ShowLook(const BarLook& look);
    // The last step of entering: the skin that the player has, and locked until the screen says otherwise.
    void OpenBar();
    template <class T>
    T* AddPart(const std::string& name, T* part, int order = 0) {
        part->setName(name);
        m_pTipsNode->addChild(part, order);
        return part;
    }
    // One that calls OnClickBtn.
    ui::Button* Clickable(ui::Button* button);
    // Gives it its looks, and a new word above each.
    void DrawButton(ui::Button* button, const Slot_SpinStyleInfo::Looks& looks,
                    const Slot_SpinStyleInfo::Looks& pictures, float scale, const Vec2& place,
                    std::array<WeakRef<Sprite>, 3>& words);

    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    const BarHabits m_habits;
    Slot_SpinStyleInfo m_stSpinStyle;

    WeakRef<ui::Button> m_pMinusBtn, m_pPlusBtn, m_pMaxBetBtn, m_pRuleBtn;
    WeakRef<Label> m_pWinLabel, m_pLineWinLabel, m_pAutoCountLabel, m_pFreeSpinLabel;
    WeakRef<Node> m_pAutoPanel;
    std::array<WeakRef<ui::Button>, 5> m_pAutoBtn;
    std::array<WeakRef<Sprite>, 3> m_pMaxBetMark, m_pStopWord, m_pSpinWord;  // by look
    WeakRef<Sprite> m_pFreeSpinBg, m_pTotalBetWord, m_pAutoInfinite, m_pWinWord, m_pAutoMark;
    WeakRef<Node> m_pSpinTipsNode;
    WeakRef<SkeletonAnimation> m_pSpinEffect;

    int m_iBtnStatus = 0;
    int m_iLevelLimit = -1;  // not read yet
    bool m_bTouchInSpin = false, m_bLongPress = false;

    int64_t m_lShowMoney = 0, m_lBaseMoney = 0, m_lTargetMoney = 0;
    float m_fCountTime = 0, m_fCountDuration = 0;  // seconds

    int m_iSkinSource = 0, m_iSkinLoopOn = 0;
    int m_iSkinType = 0;     // the prop, or 0
    int m_iSkinEndTime = 0;  // server seconds; -1 never
    WeakRef<Label> m_pSkinTimeLabel;

private:
    void CountWin(int64_t add, float seconds);
    void ShowAmount(int64_t amount);
    bool IsOnSpinButton(const Touch& touch) const;
    void WaitForLongPress(bool wait);

    void StepBet(bool up);
    void AddPrizeLine(const Slot_BasePrizeLine& line);
    void AddUnLockSign();

    void BuildChoices();
    void DrawSpinButtons();
    void DrawAutoSpinCount();
    void DrawSpinEffect();

    void ShowSkinExtras(const BarLook* skin);
    void AddSkinCountdown(const BarLook& skin);
    void ShowSkinStatus();
    void EndSkin();

    bool m_bOtherTip = false;

    static constexpr const char* kUnLockSign = "pAddAni";  // on the plus button

    // The end of the skin whose countdown the player has closed.
    static inline int m_iClosedCountdown = 0;
};

}  // namespace SLOTCOMMON_NS
