// The main screen of a slot game: reels, bars, the spin, and all that happens around it.
#pragma once

#include <array>
#include <functional>
#include <string>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "platform/PlatformListeners.h"
#include "slots/framework/logic/Slot_BaseMainUILogicInterface.h"
#include "slots/framework/screen/SlotWindows.h"

namespace SLOTCOMMON_NS {

class Game_BaseAddSpeedLayer;
class Slot_BaseActBottom;
class Slot_BaseBottomUILayer;
class Slot_BaseFrameUILayer;
class Slot_BaseRoller;
class Slot_BaseTopUILayer;

// Each theme derives its own, builds it in onCreate, and overrides steps of the spin and of the chain of
// effects after it. The screen is the host of every window that it opens, and the logic's listener.
//
// Each group has a source file of its own.
class Slot_BaseMainUILayer : public PZGameLayer,
                             public Slot_BaseMainUILogicInterface,
                             public ns_agame_qv_game::IGameCallBack,
                             public IGameShare {
public:
    static Slot_BaseMainUILayer* create() { return make<Slot_BaseMainUILayer>(); }
    static constexpr int kColumns = 5;

    // --- what the theme has built in onCreate; the rest comes and goes
    WeakRef<Slot_BaseBottomUILayer> m_pBottomUILayer;
    WeakRef<Slot_BaseTopUILayer> m_pTopUILayer;
    WeakRef<Slot_BaseFrameUILayer> m_pFrameUILayer;
    std::array<WeakRef<Slot_BaseRoller>, kColumns>
        m_pRoller;  // from the left; those that are null are skipped
    WeakRef<ISlotEffectMain> m_pEffectMain;

    WeakRef<Node> m_pFreeGameEnter, m_pFreeGameWin, m_pAddFreeGame, m_pBonusWin;  // pop-ups
    WeakRef<Node> m_pJbdjCxAni, m_pActiGuideLayer, m_pJbdjLoading;
    WeakRef<ISlotPropBag> m_pResidentActivity;
    WeakRef<Game_BaseAddSpeedLayer> m_pAddSpeedLayer;
    WeakRef<ISlotBuyButton> m_pBuyFreeSpins;
    WeakRef<ISlotBuyDialog> m_pBuyFreeSpinsTC;
    WeakRef<Slot_BaseActBottom> m_pActBottom;
    WeakRef<ISlotActivityBar> m_pCommonActivity;
    WeakRef<ISlotTurboBet> m_pTurboBetAni;

    enum SpinState { kSpinIdle = 0, kSpinAsked = 1, kSpinRolling = 2, kSpinStopped = 3, kSpinFastStop = 4 };
    int m_iMainUiType = kSpinIdle;
    int m_iFastAutoTips = 0;   // 1: the player wants automatic spins to be quick
    int m_iZOrderBase = 0;     // of the windows that float above the reels
    int m_iLastClickTime = 0;  // server seconds, of the bottom bar
    int m_iAlmsType = 0;       // how the next relief is asked for; 2 after a share
    // How the widgets around the reels appear, in seconds; onCreate may set both.
    float m_fFadeInTime = 0, m_fFadeInDelay = 0;

    // --- Slot_BaseMainUILayer.cpp: entering, and the spin
    void onEnter() override;
    void onExit() override;
    virtual void onCreate() {}
    // The player is in, and the bets are known.
    virtual void CallBackUserLoginOK() {}
    virtual void doStartGame(int unitBet, int betNum);
    virtual void startRoll();
    virtual void stopRoll();
    virtual void resetRoll() {}
    virtual void doFastStop();
    virtual void SetFastAuto();
    virtual int GetFastAutoTips() { return m_iFastAutoTips; }
    int GetMainUiType() override { return m_iMainUiType; }
    // Back to where the player may spin; the bars too.
    void ReturnToIdle();
    // The end of a spin: the next automatic one, or idle.
    virtual void NextCheckPop();
    virtual void NextFrameMoneyNotEnough(Ref*);
    virtual void NextChangeMaxBet(Ref*);
    virtual void NextFramePlayEnterEffect(Ref*);
    virtual void NextFrameCheckFreeGame(Ref*) {}
    // True while a free or bonus game is still to be resumed.
    virtual bool CheckNeedResetFreeGame() { return false; }
    virtual void CallBackUpdateFrame();
    virtual void ShowTopUIColor();
    void UpdateLastSpinTime() override;
    // Keeps the least time between two spins: true if the step runs later. Steps call it with themselves
    // first.
    template <class Theme>
    bool doCheckBeginSpinElse(void (Theme::*step)(float), bool enabled = true, bool = false) {
        if (!enabled || !step) return false;
        return DelayStep([theme = static_cast<Theme*>(this), step](float) { (theme->*step)(0); });
    }
    virtual void UpdateScheCheckGap(float seconds);
    static int64_t GetCurrentSecTime();  // Unix milliseconds
    // Shows a node by and by.
    void AddOpacityAni(Node* node, float duration, float delay);
    static void enableCascadeOpacityRecursively(Node* node);

    virtual void CallBackAllRollStop() {}
    virtual void CallBackRollReBound(int column) {}
    virtual void CallBackRollReStop(int column) {}
    virtual int CheckRollerTypeAndPos(int) { return 0; }
    virtual void CallBackLevelNotEnough(const std::string& text) {}
    virtual void CallBackOpenRule() {}
    virtual void CallBackCloseRule() {}
    // Windows ask for it while the reels' buttons mustn't be touched.
    virtual void DoStopTouch(bool stop) {}

    // --- Effects.cpp: the chain after a spin. Each step calls or schedules the next one.
    virtual void doShowAllLineEffect(float) {}
    virtual void doShowAllPlateLineEffect(float) {}
    virtual void doShowFeatureWildEffect(float) {}
    virtual void doRemoveItemEffect(float);
    virtual void doEnterBonusGame(float);
    virtual void doEnterFreeGame(float) {}
    virtual void doShowEnterFreeGame(float) {}
    virtual void doShowAddFreeGame(float) {}
    virtual void doShowFreeGameResult(float);
    virtual void doShowBigWinEffect(float);
    virtual void doCheckPopEffect(float) {}
    virtual void doCheckNextDothing(float) {}
    virtual void doShowOneLineEffect(float) {}
    virtual void doAllAniEffectEnd(float) {}
    virtual void doShowActCoinEffect(float);
    virtual void CallBackdoCheckNextDothing() { doCheckNextDothing(0); }
    virtual void addBottomFreeGame();
    virtual void CallBackEnterFreeGame();
    virtual void CallBackGetFreeGameMoney();
    virtual void OnBtnContinueFreeGame(Ref*);
    virtual void OnBtnContinueBonusGame(Ref*) {}
    virtual void CallBackShowBigWin();
    virtual void CallBackEndBigWin() {}
    virtual void CallBackMaxWinEnd() {}
    virtual void CallBackFlyFlagEnd();
    virtual void CallBackAniFlyEnd(int) {}
    virtual void CallBackFirstFlyEnd(int kind) {}
    virtual void CallBackAllFlyEnd(int kind) {}
    virtual void CallBackBatEffectEnd(int) {}
    virtual void CallBackExitBonusGame() {}
    virtual void CallBackEnterBonusGame() {}
    virtual void CallBackGetBonusGameMoney() {}
    virtual void CallBackGetAllPlateLineMoney() {}
    virtual void CallBackSelectFreeGameEnd() {}
    virtual void DelateMainScatterEffect(int) {}
    virtual float PlayWinEffectSound(int multiple) { return 1; }  // its seconds
    virtual void setActGameBaseTaskPos(Vec2& position, float& value) {}
    virtual int getActGameOrderOfArrival();

    // --- Purchases.cpp: free spins for coins, the shop, gifts, relief, and coins from all of them
    virtual void CreateBuyTc(int kind);
    virtual bool IsBuyFreeSpinTcShow();
    virtual void ChangeButMoney();
    virtual void SetBuyFeatureLayerOpacity(bool full);
    virtual void RefreshBuyFeatureLayer();
    virtual bool CheckContinueBuyFeatureGame();
    virtual void OnBtnContinueBuyFeatureGame(Ref*);
    void CallBackBuySuccessStartGame(int result) override;
    virtual void CallBackRemoveBuyLayer(int kind);
    virtual void NextFrameRemoveBuyLayer(Ref*);
    void CallBackBuyFeatureCardToGame() override;
    virtual void DoNextStartBuyFeatureProp(Ref*);
    void CallBackUseBuyPropSuccessStartGame(int result, int betIndex, const std::string& text) override;
    // The lobby gets the coins as the game has them.
    void HandBalanceToLobby();
    virtual void OnBtnIntoShop(Ref*);
    virtual void CallBackUserBuy();
    void CallBackUserBuy2(int) override;
    void CallBackUserBuy3() override;
    virtual void CreateFirstChargeLayer(int kind, int gameId);
    virtual void CreateShopLayer(int gameId);
    void CallBackCreateShopLayer() override;
    bool CanShowShop() override;
    void CallBackCloseShop(int kind) override;
    void CallBackJiFei(int kind) override;
    virtual void ShowFeatureGiftLayer();
    virtual void CallBackCreateSpinSkinJm();
    void CallBackSpinSkinSuccessToslot() override;
    void CallBackSpinSkinMoney(int64_t coins) override;
    void CallBackRefreshMoney(int64_t coins) override;
    void CallBackRefreshActiCoin(int64_t coins) override;
    void CallBackGetAward(int kind, int64_t coins) override;
    virtual void CallBackAFEvent(int64_t price);
    void CallBackGetJiuJi(int kind, int64_t amount) override;
    void NextFrameGetAlms(Ref*);
    virtual void NextFrameAdmAward(Ref*);
    void NextSendRefreshUserInfo(Ref*);

    // --- Session.cpp: replays, sharing, sound, the connection, and leaving
    virtual void DoReplayLogin();
    virtual void DoReplayLoginBegin();
    virtual void DoReplayGameStart();
    virtual void NextFrameReplayGameStart(Ref*);
    virtual void DoReplayBonusJpIndex(int64_t) {}
    void ShowReplayEnd() override;
    void CallBackShowReplayFileError(int code) override;
    void CallBackShare(int shareType, const std::string& text) override;
    void SendShareLogReq(int platformType, int result, const std::string& transParam) override;
    virtual void CallBackScreenShot(int64_t money, float delay, int kind, bool, int);
    virtual void CallBackSoundSetting();
    virtual void SlotBaseMainStopAllSound();
    virtual void StartNetTest(float);
    virtual void StopNetTest();
    void CallBackNetTest(int milliseconds) override;
    void CallBackNetDelayTime() override;
    virtual void AutoConnetGameServer(Ref*);
    void CallBackGameError(int flag) override;
    virtual void CallBackExitGame();
    virtual void CallBackDefaultExitGame();
    virtual void OnBtnSureExitGame(Ref*);
    void CallBackSlotQuitAndGotoAct(int activity) override;
    virtual void OnBtnCancelActExitGame(Ref*);
    // The application goes to the background or comes back.
    virtual void DidChangeBackMode(bool toBackground) {}
    virtual void CallBackExitZezoGame() {}
    virtual void CallBackCheckZezoChooseLayer() {}

    // --- Activities.cpp: the turbo bet, the bag of props, dig-dig, the race for coins, and guides
    virtual void OnRefreshActivityIcon(bool fadeIn);
    virtual void RefreshAllActivtiyIconLayer();
    virtual void RefreshActLayer();
    void CallBackSetActBottomVisiable(bool visible);
    void CallBackAddDropProp(int, int, int, int);
    virtual void CreateDropPropIcon(float);
    void CheckShowAllGuide() override;
    virtual void CallBackNewPlayerStartGame() {}
    virtual void CallBackNewPlayerEnd();
    void CallBackShowActiGuideLayer(const std::string& picture) override;
    void CallBackShopClickLuaAct() override;
    virtual void CallBackCreateTurboBet(Ref*);
    virtual Vec2 GetVertiualBottomPos();
    virtual void CallBackShowTurboBetLayer();
    virtual void CallBackChangeTurboBetType(int, int);
    virtual void CallBackChangeTotalBetSp(int on);
    virtual void CallBackChangeUnBetIndex();
    virtual void OnBtnCloseTurboBet(Ref*);
    virtual void NextCloseTurboToDo();
    // True if it has taken over the end of the spin.
    virtual bool CheckTurboBetOverTime();
    virtual void CallBackCreateOverTimeLayer();
    void CallBackCreateTurboBetErrorMsgBox() override;
    virtual void CreateJbdjLayer();
    virtual bool IsJbdjTcShow();
    virtual void RefreshJbdjIcon();
    virtual void CreateJbdjCxAni(int64_t coins);
    // True if props of the bag pay for the spin that the coins don't.
    virtual bool CheckJbdjAutoUse();
    void CallBackJbdjAutoUseFlag(int propId, int flag) override;
    void CallBackJbdjFallDownFlag(int propId, int flag) override;
    void CallBackSendUseHjbx(int, int count) override;
    void CallBackJbdjUseFlag(int propId, int count, int64_t coins) override;
    void CallBackGetUseInfoMsg(int result, int count, int64_t coins, const std::string& text) override;
    void CreateDigDigLayer() override;
    virtual void CreateDigDidLayerEvent();
    void ClooseActLayer(int activity) override;
    virtual void NextClooseDigLayer(Ref*);
    virtual void CallBackDigDigChangeType(int betIndex);
    void CallBackRefreshDigDigNum() override;
    void ShowCoinRankLayer() override;
    void CallBackCoinRankInfoUpdate(int change) override;
    void CallBackCoinRankCommon(int kind, int value) override;
    virtual void CallBackShowYunDaoInfoLayer();
    virtual void CallBackOpenBetUnLockTips();
    void CallBackShowIntoGameTips(const std::string& message) override;
    void CallBackHandleActiveMoney() override;
    virtual void setSpeGameSpeedControl(int control);
    virtual bool JudgeGameSpeeding();

protected:
    // Runs it when the least time since the last spin is over; false if that is so already.
    bool DelayStep(std::function<void(float)> step);
    // True, and the player is told, if he may not spin with the present bet.
    bool CheckBetIndexIsLock();
    // What other rooms announce: an activity opens, or a window that the game has opened has brought coins.
    void CreateActEvent(int activity);
    void ExecuteEvent(const std::string& name, const int64_t* coins);
    void ObEnterBackGround(Ref*);
    void ObEnterForeGround(Ref*);

private:
    std::function<void(float)> m_delayedStep;
    int64_t m_lLastSpinTime = 0;  // Unix milliseconds
    float m_fDelayUpdateGapTime = 0, m_fGapTimeKeeping = 0;
};

}  // namespace SLOTCOMMON_NS
