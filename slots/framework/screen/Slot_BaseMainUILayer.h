// The main screen of a slot game: reels, bars, the spin, and all that happens around it.
#pragma once

#include <functional>
#include <span>
#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/main/LobbyHost.h"
#include "slots/framework/logic/Slot_BaseMainUILogicInterface.h"
#include "slots/framework/rules/SlotPrizes.h"
#include "slots/framework/windows/ActivityWindows.h"
#include "slots/framework/windows/EffectWindows.h"
#include "slots/framework/windows/GuideWindows.h"
#include "slots/framework/windows/NoticeWindows.h"
#include "slots/framework/windows/OfferWindows.h"
#include "slots/framework/windows/OpenSlotWindow.h"
#include "slots/framework/windows/ReplayWindows.h"
#include "slots/framework/windows/SlotWinHistory.h"

namespace SLOTCOMMON_NS {

class Game_BaseAddSpeedLayer;
class Slot_BaseActBottom;
class Slot_BaseBottomUILayer;
class Slot_BaseFrameUILayer;
class Slot_BaseMsgBox;
class Slot_BaseRoller;
class Slot_BaseTopUILayer;
class Slot_RespinBoard;

// Each theme derives its own and builds it in onCreate. That is enough for a game that plays: spins, wins,
// big wins, free games and replays. A theme then overrides the steps that it shows in its own way, and calls
// the next step at their end.
//
//     void Train_MainUILayer::onCreate() {
//         AddReels<Train_Roller>({310, 360}, 165);
//         AddFrame(Train_FrameUILayer::create(this), Middle());
//         AddEffects(make<Train_EffectMain>(this), Middle());
//         AddBulletins();
//         AddBars(Slot_BaseTopUILayer::create(this), Train_BottomUILayer::create(this));
//     }
//     Node* Train_MainUILayer::CreateRules() { return make<Train_RuleUILayer>(this); }
//
// The screen is the host of every window that it opens, and the logic's listener. Each group has a source
// file of its own.
class Slot_BaseMainUILayer : public PZGameLayer, public Slot_BaseMainUILogicInterface, public LobbyHost {
public:
    static Slot_BaseMainUILayer* create() { return make<Slot_BaseMainUILayer>(); }

    // --- what the theme has built in onCreate; the rest comes and goes
    WeakRef<Slot_BaseBottomUILayer> m_pBottomUILayer;
    WeakRef<Slot_BaseTopUILayer> m_pTopUILayer;
    WeakRef<Slot_BaseFrameUILayer> m_pFrameUILayer;
    std::vector<WeakRef<Slot_BaseRoller>> m_pRoller;  // from the left; those that are null are skipped
    WeakRef<ISlotEffectMain> m_pEffectMain;
    WeakRef<ISlotBulletins> m_pBullLayer;

    WeakRef<Node> m_pFreeGameEnter, m_pFreeGameWin, m_pAddFreeGame, m_pBonusWin;  // pop-ups
    WeakRef<Node> m_pBigWin, m_pMaxWin, m_pScreenShot, m_pFlyGold, m_pBonusLayer, m_pRuleLayer;
    WeakRef<Node> m_pJbdjCxAni, m_pActiGuideLayer, m_pJbdjLoading;
    WeakRef<Node> m_pResidentActivity;
    WeakRef<Game_BaseAddSpeedLayer> m_pAddSpeedLayer;
    WeakRef<Node> m_pBuyButtonPlace;  // keeps a new button behind all that has opened since the first one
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
    // How the widgets around the reels appear, in seconds; onCreate may set both.
    float m_fFadeInTime = 0, m_fFadeInDelay = 0;

    // --- Slot_BaseMainUILayer.cpp: entering, and the spin
    void onEnter() override;
    void onExit() override;
    virtual void onCreate() {}
    // The effects of entering are over: shows the player's coins and bet, and lets him spin.
    virtual void CallBackUserLoginOK();
    virtual void doStartGame(int unitBet, int betNum);
    virtual void startRoll();
    virtual void stopRoll();
    virtual void resetRoll();  // takes the last win off the reels
    virtual void doFastStop();
    // What the player's stop ends at once, before its sound: suspense while the reels rolled.
    void EndAtFastStop(std::function<void()> end) { m_endAtFastStop.push_back(std::move(end)); }
    virtual void SetFastAuto();
    virtual int GetFastAutoTips() { return m_iFastAutoTips; }
    int GetMainUiType() override { return m_iMainUiType; }
    // Nothing that the room has booked is still to be shown, but for the wins of free games.
    bool IsAtRest() const { return m_iMainUiType == kSpinIdle || m_bIsRefused; }
    // Back to where the player may spin; the bars too.
    void ReturnToIdle();
    // The end of a spin: the next automatic one, or idle.
    virtual void NextCheckPop();
    virtual void NextFrameMoneyNotEnough(Ref*);
    virtual void NextChangeMaxBet(Ref*);
    virtual void NextFramePlayEnterEffect(Ref*);
    // Offers to go on with what the player has left unfinished, or uses the card that he has come with. After
    // a spin it does so for free games that have come without their show.
    virtual void NextFrameCheckFreeGame(Ref*);
    // True while a free or bonus game is still to be resumed.
    virtual bool CheckNeedResetFreeGame();
    // From a spin, or what pays for it, until nothing follows any more; also while a spin is refused.
    bool IsInRound();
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

    // The result of the spin is there: the reels get it, and may be stopped.
    void CallBackGameInfoNotice() override;
    virtual void CallBackAllRollStop();
    virtual void CallBackRollReBound(int column) {}
    virtual void CallBackRollReStop(int column) {}
    // What reels for cascades tell besides: one sets off, a symbol moves, it lands after a fall, and all
    // have fallen.
    virtual void doRemoveItemEffectByCol(int column) {}
    virtual void CallBackMoveEffect(int cell, float dy) {}
    virtual void CallBackFallBound(int column, int place) {}
    virtual void CallBackDownAniEnd() {}
    virtual int CheckRollerTypeAndPos(int) { return 0; }
    virtual void CallBackLevelNotEnough(const std::string& text);
    // Windows ask for it while the reels' buttons mustn't be touched.
    virtual void DoStopTouch(bool stop) {}

    // --- Effects.cpp: the chain after a spin, in this order: all lines, the big win, the end of the effects,
    // the pop-ups (free games or their result) and the next thing. Each step calls or schedules the next one.
    // Here the steps show no more than reels and bars can.
    virtual void doShowAllLineEffect(float);
    virtual void doShowAllPlateLineEffect(float) {}
    virtual void doShowFeatureWildEffect(float) {}
    virtual void doRemoveItemEffect(float);
    virtual void doEnterBonusGame(float);
    // Free spins are left: the first one, one after more have been won, or just the next one.
    virtual void doEnterFreeGame(float);
    virtual void doShowEnterFreeGame(float);
    virtual void doShowAddFreeGame(float);
    virtual void doShowFreeGameResult(float);
    virtual void doCheckPopEffect(float);
    virtual void doCheckNextDothing(float);
    virtual void doShowOneLineEffect(float);  // the next one
    virtual void doAllAniEffectEnd(float) { doCheckPopEffect(0); }
    virtual void doShowActCoinEffect(float);
    // No code calls it at present.
    virtual void CallBackdoCheckNextDothing() { doCheckNextDothing(0); }
    virtual void addBottomFreeGame();
    virtual void CallBackEnterFreeGame();
    virtual void CallBackGetFreeGameMoney();
    // A pop-up covers the screen, which changes to the looks of that kind of spin.
    void CallBackCutGameType(int kind) { ShowFreeGame(kind == kFreeSpin); }
    virtual void OnBtnContinueFreeGame(Ref*);
    virtual void OnBtnContinueBonusGame(Ref*) {}
    virtual void CallBackFlyFlagEnd();
    virtual void CallBackAniFlyEnd(int) {}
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

    // --- PopUps.cpp: what covers the reels in nearly all themes, and how the chain goes on after it
    virtual void doShowBigWinEffect(float);
    virtual void CallBackShowBigWin();
    virtual void CallBackEndBigWin();
    virtual void CallBackMaxWinEnd();  // it ends a free game too
    // A pop-up has shown its win: offers to share it. Then comes CallBackMaxWinEnd if `next` is 1,
    // CallBackExitScreenShot after a bonus game, else CallBackEndBigWin.
    virtual void CallBackScreenShot(int64_t money, float delay, int kind, bool isBonus, int next);
    virtual void CallBackExitScreenShot();  // the bonus game's coins fly
    // The first coins of a flight have landed, and all have. Those of a bonus game are the theme's to pay.
    enum Flight { kFreeGameCoins = 0, kBonusCoins = 1 };
    virtual void CallBackFirstFlyEnd(int flight);
    virtual void CallBackAllFlyEnd(int flight);
    virtual void CallBackOpenRule();
    virtual void CallBackCloseRule();
    void CallBackCommBullNotice() override;

    // --- FreeSpinOffers.cpp: free spins for coins or for a card
    virtual void CreateBuyTc(int kind);
    virtual bool IsBuyFreeSpinTcShow();
    virtual void ChangeButMoney();
    virtual void SetBuyFeatureLayerOpacity(bool full);
    virtual void RefreshBuyFeatureLayer();
    virtual bool CheckContinueBuyFeatureGame();
    virtual void OnBtnContinueBuyFeatureGame(Ref*);
    void CallBackBuySuccessStartGame(int result) override;
    void CallBackBuyAnswerLost() override;
    enum BuyLayer { kWholeOffer = 0, kOfferDialog = 1, kWholeOfferSoon = 2 };
    virtual void CallBackRemoveBuyLayer(int kind);
    virtual void NextFrameRemoveBuyLayer(Ref*);
    void CallBackBuyFeatureCardToGame() override;
    virtual void DoNextStartBuyFeatureProp(Ref*);
    void CallBackUseBuyPropSuccessStartGame(int result, int betIndex, const std::string& text) override;

    // --- Purchases.cpp: the shop, gifts, relief, and coins from all of them
    // The room hears that the player may charge, and the lobby has the coins as the game has them.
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
    // Whatever the kind, a share from the game is one for relief.
    void CallBackShare(int kind, const std::string&) override;
    void SendShareLogReq(int platformType, int result, const std::string& transParam) override;
    void NextSendRefreshUserInfo(Ref*);

    // --- Session.cpp: replays, sound, the connection, and leaving
    virtual void DoReplayLogin();
    virtual void DoReplayLoginBegin();
    virtual void DoReplayGameStart();
    virtual void NextFrameReplayGameStart(Ref*);
    virtual void DoReplayBonusJpIndex(int64_t) {}
    void ShowReplayEnd() override;
    void CallBackShowReplayFileError(int code) override;
    virtual void CallBackSoundSetting();
    virtual void SlotBaseMainStopAllSound();
    virtual void StartNetTest(float);
    virtual void StopNetTest();
    void CallBackNetTest(int milliseconds) override;
    void CallBackNetDelayTime() override;
    virtual void AutoConnetGameServer(Ref*);
    void CallBackGameError(int flag) override;
    void CallBackResultLost() override;
    virtual void CallBackExitGame();
    virtual void CallBackDefaultExitGame();
    virtual void OnBtnSureExitGame(Ref*);
    // No code calls it at present.
    void CallBackSlotQuitAndGotoAct(int activity) override;
    virtual void OnBtnCancelActExitGame(Ref*);
    // For a player who leaves in the middle of free games: what the room has paid and the balance lacks.
    virtual int64_t TakeUnpaidWin();
    // The servers may know another balance than the game: they are still at a round or a payment, or coins
    // that were bought meanwhile have been counted together with a win.
    bool IsBalanceUnsure();
    // The application goes to the background or comes back: the music stops and begins again.
    virtual void DidChangeBackMode(bool toBackground);
    virtual void CallBackExitZezoGame() {}
    virtual void CallBackCheckZezoChooseLayer() {}
    void CallBackToSlot() override {}  // the player has chosen to stay in this version

    // --- Activities.cpp: their icons, dig-dig, the race for coins, and others
    virtual void OnRefreshActivityIcon(bool fadeIn);
    virtual void RefreshAllActivtiyIconLayer();
    virtual void RefreshActLayer();
    void CallBackSetActBottomVisiable(bool visible);
    void CallBackAddDropProp(int, int, int, int);
    virtual void CreateDropPropIcon(float);
    void CreateDigDigLayer() override;
    virtual void CreateDigDidLayerEvent();
    void ClooseActLayer(int activity) override;
    virtual void NextClooseDigLayer(Ref*);
    virtual void CallBackDigDigChangeType(int betIndex);
    void CallBackRefreshDigDigNum() override;
    void ShowCoinRankLayer() override;
    void CallBackCoinRankInfoUpdate(int change) override;
    void CallBackCoinRankCommon(int kind, int value) override;
    // While it's true nothing else brings the activity bar back.
    virtual bool HidesActivityBar() const { return false; }
    virtual void CallBackShowYunDaoInfoLayer();
    virtual void CallBackOpenBetUnLockTips();
    void CallBackShowIntoGameTips(const std::string& message) override;
    void CallBackHandleActiveMoney() override;
    virtual void setSpeGameSpeedControl(int control);
    virtual bool JudgeGameSpeeding();

    // --- Guides.cpp
    void CheckShowAllGuide() override;
    virtual void CallBackNewPlayerStartGame() {}
    virtual void CallBackNewPlayerEnd();
    void CallBackShowActiGuideLayer(const std::string& picture) override;
    void CallBackShopClickLuaAct() override;

    // --- TurboBet.cpp: for a while the player may bet more
    virtual void CallBackCreateTurboBet(Ref*);
    virtual Vec2 GetVertiualBottomPos();
    virtual void CallBackShowTurboBetLayer();
    virtual void CallBackChangeTurboBetType(int, int);
    virtual void CallBackChangeTotalBetSp(int on);
    virtual void CallBackChangeUnBetIndex();  // a new one has been announced: the bet rises to the highest
    // The highest bet may be another one now. A bet above it goes down; a lower one is the player's choice.
    void FollowBetLimit();
    virtual void OnBtnCloseTurboBet(Ref*);
    virtual void NextCloseTurboToDo();
    // True if it has taken over the end of the spin.
    virtual bool CheckTurboBetOverTime();
    virtual void CallBackCreateOverTimeLayer();
    void CallBackCreateTurboBetErrorMsgBox() override;

    // --- PropBag.cpp: props that pay for spins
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

protected:
    // --- Layout.cpp and Slot_BaseMainUILayer.cpp: what themes build their screens with
    // A reel of a class for each column of the rules, on the board or on the screen itself. They begin with
    // these symbols: as many for each column, the lowest first.
    template <class Roller>
    void AddReels(const Vec2& first, float distance, std::span<const int> symbols = {},
                  Node* board = nullptr) {
        for (int column = 0; column < Columns(); ++column)
            AddReel(make<Roller>(this), column, first + Vec2(distance * column, 0), symbols, board);
    }
    void AddReel(Slot_BaseRoller* reel, int column, const Vec2& place, std::span<const int> symbols = {},
                 Node* board = nullptr);
    void AddFrame(Slot_BaseFrameUILayer* frame, const Vec2& place, Node* board = nullptr);
    void AddEffects(ISlotEffectMain* effects, const Vec2& place, Node* board = nullptr);
    // The banner of other players' wins: in its usual place, or so far below the window's upper edge.
    void AddBulletins();
    void AddBulletins(float fromTop);
    // In their places, on a wide or an upright screen. Of both, the top one lies in front.
    void AddBars(Slot_BaseTopUILayer* top, Slot_BaseBottomUILayer* bottom);
    void AddTopBar(Slot_BaseTopUILayer* top);
    void AddBottomBar(Slot_BaseBottomUILayer* bottom);
    // Both wait beyond the edges of the window, until they slide in.
    void MoveBarsOut();
    struct Slide {
        float delay = 0, seconds = 0.3f;
        bool fades = false;
        bool eases = true;
    };
    void SlideBarsIn(const Slide& slide);
    static Vec2 TopBarPlace();
    static Vec2 BottomBarPlace();
    virtual Node* CreateRules() { return nullptr; }

    static int Columns();
    // Null if there is none.
    template <class Roller = Slot_BaseRoller>
    Roller* Reel(int column) const {
        const bool isThere = column >= 0 && column < std::ssize(m_pRoller);
        return isThere ? static_cast<Roller*>(m_pRoller[column].get()) : nullptr;
    }
    static Vec2 Middle();                     // of the window
    void AddInMiddle(Node* node, int z = 0);  // null is welcome
    int OrderInFrontOf(const Node* child);    // for getActGameOrderOfArrival
    // Takes it off the screen, if it's there.
    template <class Window>
    static void Close(WeakRef<Window>& window) {
        if (Window* node = std::exchange(window, nullptr).get()) node->removeFromParent();
    }

    // --- messages
    Slot_BaseMsgBox* MessageBox() const;  // the theme's
    template <class Theme>
    Job JobOf(void (Theme::*answer)(Ref*)) {
        return [theme = static_cast<Theme*>(this), answer](Ref* sender) { (theme->*answer)(sender); };
    }
    // The offer to go on (3), in which a bonus game has a text of its own, and the word that the coins are
    // too few (5); of the slots' table.
    virtual const std::string& PromptText(int number);
    // With a single button. The answer runs as a job of the screen.
    void ShowMessage(const std::string& text, const Job& answer = {});
    // With a second one that means no.
    void ShowQuestion(const std::string& text, const Job& yes, const Job& no = {});
    // What all games say alike stands in the framework's own box.
    void ShowCommonMessage(const std::string& text, const Job& answer = {});
    void ShowCommonQuestion(const std::string& text, const Job& yes, const Job& no = {});

    // --- where themes with games of their own differ
    // What goes on with the game that the player has left unfinished; empty if there is none.
    virtual Job UnfinishedGame();
    // Whether that is a bonus game, which OnBtnContinueBonusGame goes on with.
    virtual bool HasUnfinishedBonusGame() { return false; }
    // Uses a free spin or takes the price, and answers the kind of spin that the server is to hear. A theme's
    // respins have kinds of their own.
    enum SpinKind { kNoSpin = -1, kPaidSpin = 0, kFreeSpin = 1 };
    virtual int TakeSpin(int unitBet, int betNum);
    // What spins in place of the reels: it is started, stopped and told of requests. Null is the reels.
    virtual Slot_RespinBoard* BoardInPlay() { return nullptr; }
    // True leads from the wins of this spin to doEnterBonusGame. No longer once that has been played.
    virtual bool HasWonBonusGame() { return false; }
    // Whether it comes before the free spins that are left, or after the last of them.
    virtual bool BonusGoesFirst() const { return false; }
    // No free spin is left: true leads to their result.
    virtual bool EndsFreeGames() const { return InFreeGames(); }
    // Seconds from the end of a spin's wins to the next step of free games, and to the next paid spin.
    float m_fFreeGamePause = 0, m_fNextSpinPause = 0;
    bool m_bRefusesInOwnBox = false;  // the theme's box tells him that coins or levels are lacking
    bool m_bChecksBetLock = true;     // false: he may spin with any bet

    // --- where their money differs
    // False: the win of this spin goes to the total on the bar, and is paid when its feature ends.
    virtual bool PaysAtOnce() { return !InFreeGames(); }
    // What the end of free games pays; asked again, it's 0.
    virtual int64_t TakeFreeGameWin();
    // The part of the room's balance that a resumed free game will pay.
    virtual int64_t HeldBackWin();

    // --- where their looks differ
    // All reels are at rest: first what their landing has left on them goes, and last comes the result's
    // show.
    virtual void RemoveLandingEffects() { doRemoveItemEffect(0); }
    virtual void ShowResult() { doShowAllLineEffect(0); }
    // Shows the scatters that have won free games or added some, if there are enough of them. The pop-up
    // comes after the seconds that it answers.
    virtual float ShowFreeGameTrigger(bool isAdded) { return 0; }
    // Where the activity coin of a cell begins its flight.
    virtual Vec2 PlaceOfCell(int column, int row);
    // Pop-ups and flights, with their sounds. Without one the chain goes on at once. The first two end with
    // CallBackEnterFreeGame, the third with CallBackGetFreeGameMoney.
    virtual Node* CreateFreeGameEnter(int spins) { return nullptr; }
    virtual Node* CreateAddFreeGame(int spins) { return nullptr; }
    virtual Node* CreateFreeGameWin(int spins, int64_t win);
    virtual Node* CreateBigWin(int level, int64_t win);
    virtual Node* CreateFlyGold(int flight, int look);
    virtual ISlotFlight* CreateFlyFlag();

    // --- what their steps are made of
    void ShowPlayer();  // his coins and his bet
    // He may spin, or is asked to go on with what he has left.
    void LetPlayerBegin();
    void ShowBalance();
    void LockBars();
    void UseFreeSpin();
    bool PaySpin(int unitBet, int betNum);  // false, and he is told, if he can't
    // He may try again, also if the answer has come late.
    void EndRefusedPurchase(int result);
    // What free games look like, or the usual game: scenery, counter and reels, without any sound. It may be
    // asked for twice.
    virtual void ShowFreeGameLook(bool on);
    // Seconds of silence before the music of that kind.
    static constexpr float kByTheme = -1;  // the theme changes the music itself
    virtual float MusicDelay(bool freeGames) const { return 0; }
    // Both.
    void ShowFreeGame(bool on);
    // Only what the reels and the next music go by, for themes that change the rest at other times.
    void SetFreeGameLook(bool on);
    bool HasFreeGameLook() const { return m_bFreeGameLook; }
    bool m_bHasSilentReplays = false;  // a replay begins without music
    // Of free games, or of the usual one. Empty is none.
    virtual std::string MusicName(bool freeGame) const { return {}; }
    void PlayMusic();
    // Back from the background, whatever has played last begins again. Otherwise it's the music of its looks.
    bool m_bReplaysLastMusic = false;
    // A free spin, not one that the player has paid.
    static bool IsFreeSpin();
    // From the first free spin to the next one that he pays, whatever a theme's own spins come between.
    bool InFreeGames() const { return m_bInFreeGames || IsFreeSpin(); }
    // What the last spin has won, with what the bag of props adds to that on the screen.
    int64_t ShownWin();
    // The same in prices of a spin.
    int ShownMultiple() { return MultipleOf(ShownWin()); }
    static int MultipleOf(int64_t coins);  // 0 if a spin costs nothing
    // What the bottom bar has added up, the bag's part included.
    int64_t ShownTotalWin();
    // What the bag adds to the bar's total: what has fallen since the last win that was shown.
    int64_t NewInBag();
    int64_t m_llShownBag = 0;  // what the total has of it
    void ForgetBag();          // the bar begins anew
    // 1 big, 2 mega, 3 super; 0 is none.
    int BigWinLevel();
    // The coins that it goes by.
    virtual int64_t BigWinAmount() { return ShownWin(); }
    // The coins of the last spin go to the player, or to the total (see PaysAtOnce). The bar counts for so
    // many seconds.
    void PayWin(float seconds);
    // Coins that the room has paid go to the balance, which the top bar counts up.
    void AddWin(int64_t coins);
    // The room has paid them before the player left; he gets them when the game that he resumes is over. Once
    // he has spun, the balance lacks them already and stays.
    void HoldBackWin(int64_t coins);
    // Both record the win in the player's history. Without their pop-up the chain goes on at once.
    void ShowBigWin(int level, int64_t win);
    void ShowMaxWin(int64_t win, int multiple, const std::string& sound = "vk_maxwin2");
    // A Flight, or a number of the theme's own. The look is one of the effect's animations.
    void FlyGold(int flight, int look = 0);
    // For the CallBackGetFreeGameMoney of themes in which these coins fly.
    void FlyFreeGameMoney(int look = 0);
    // The same for those that change the screen's looks at another time.
    void FlyFreeGameMoneyInItsLook(int look = 0);
    // For themes in which they leave as each reel lands; those that are left fly when all have stopped.
    void FlyActCoins(int column);
    void FlyActCoin(int column, int row);
    // The winning lines one by one, until the next spin.
    void StartOneLines(float secondsEach = 3);
    int m_iLineIndex = 0;  // the next one
    // Darkens all symbols but those of cells that are 1. Null shows them all.
    void ShowCells(const SlotCells* cells);
    // The last result goes to the reels. Themes add the lengths and numbers of their symbols, or another
    // board.
    virtual void GiveResult();
    // To the server, or to the recording.
    void AskForResult(int kind, int unitBet, int betNum);

    // At once, or after so many seconds.
    template <class Theme>
    void RunStep(void (Theme::*step)(float), float seconds) {
        auto* theme = static_cast<Theme*>(this);
        seconds > 0 ? theme->scheduleOnce(step, seconds) : (theme->*step)(0);
    }
    // Runs it when the least time since the last spin is over; false if that is so already.
    bool DelayStep(std::function<void(float)> step);
    // True, and the player is told, if he may not spin with the present bet.
    bool CheckBetIndexIsLock();
    // What other rooms announce: an activity opens, or a window that the game has opened has brought coins.
    void ExecuteEvent(const Event& event);
    void ObEnterBackGround(Ref*);
    void ObEnterForeGround(Ref*);

    // --- LobbyHost
    PZGameLayer* Screen() override { return this; }
    int WindowOrder() const override { return 1000; }
    int GameId() const override;
    int ReliefOrder() const override { return 9999; }
    void ReliefHasCome() override;
    bool TellNoRelief(const std::string& text) override;

private:
    void Listen();
    void Refuse(const std::string& text, const Job& answer = {});
    void AddSpeedButton();
    void AddActivityStrip();
    Vec2 PlaceOnBar(const Node* part) const;  // where this screen has it

    // A spin was refused, and what he has done about it is over. Running ones aren't disturbed.
    void EndBreak();
    void ShowCoinsToLobby();
    void AddCoins(int64_t coins);  // to the game's balance and the lobby's
    void ShareWin(int64_t money, int kind, void (Slot_BaseMainUILayer::*next)());
    void RenewOffers();
    void OpenShop(int firstOffer);
    void ShopIsClosed();
    bool IsShopOpen() const;
    void HelpWithoutCoins();
    void ShowUsedCard(int betIndex);
    void ShowCardBet(int betIndex);
    void TakeBackCardBet();

    void UnlockSpeeds();
    static bool IsDigDigOpen();
    ISlotTurboBet* CreateTurboBet();
    // Nothing is being played, bought or resumed with the present bet.
    bool MayBetChange();
    void LowerLockedBet();
    void MakeWayForQuestion();
    void OnBtnTurboBetEnded(Ref*);
    // Only before the first spin: later ones lead into their free games by themselves.
    void OfferToContinue();
    bool OpenBag(int kind);  // false if there's no such window
    void ShowPropsAreOnTheirWay();
    void SpinAgain();
    bool ShowNewPlayerGuide();
    bool ShowSpeedGuide();
    void BringActivitiesToFront();

    static constexpr const char *kNewPlayerGuide = "pNewPlayPoint", *kBetUnLockLayer = "m_pBetUnLockLayer";

    std::function<void(float)> m_delayedStep;
    std::vector<std::function<void()>> m_endAtFastStop;
    int64_t m_lLastSpinTime = 0;      // as GetTime tells it
    bool m_bMayOffer = false;         // to go on: not while the game opens, nor once he does
    bool m_bIsCardAsked = false;      // from the request to use it until the spin that it pays
    int m_iBetBeforeCard = -1;        // -1: unknown
    bool m_bIsSpinBought = false;     // the next one, with free spins. It still costs its usual price
    bool m_bIsRefused = false;        // he can't pay for the next spin, or mayn't bet so much, and is told so
    bool m_bHasOutsideCoins = false;  // bought since he has entered
    bool m_bFreeGameLook = false;
    bool m_bInFreeGames = false;
    bool m_bHoldsBackWin = false;  // of the game that he has resumed
};

}  // namespace SLOTCOMMON_NS
