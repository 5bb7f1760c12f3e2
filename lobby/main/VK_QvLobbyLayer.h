// The main lobby: the screen on which a player lands after the login and after every game.
#pragma once

#include <array>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "app/IShellScreen.h"
#include "app/LobbyEntry.h"
#include "lobby/logic/WebMessage.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/logic/records/Games.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/LobbyHost.h"
#include "lobby/main/hooks/PopActHooks.h"

enum class UserFlag;

class VK_QvLobbyMenu;
struct HttpServerInfo;

// It shows the player, the games and the activities, opens the windows of all features, enters every kind of
// game and takes the player back. Windows and games call back into it. There is one at a time; whoever isn't
// its child asks for sharedLobbyLayer and must expect null.
//
// The whole screen is built anew whenever the lobby comes on stage. Each group of operations has a source
// file of its own. Operations named OnBtn take what was clicked; null means that code asks for the window,
// which then opens without a sound.
class VK_QvLobbyLayer : public PZGameLayer,
                        public LobbyHost,
                        public IWebMsgInterface,
                        public IShellScreen,
                        public LobbyEntry {
public:
    VK_QvLobbyLayer();
    ~VK_QvLobbyLayer() override;
    static VK_QvLobbyLayer* create() { return make<VK_QvLobbyLayer>(); }
    static VK_QvLobbyLayer* sharedLobbyLayer();

    // --- VK_QvLobbyLayer.cpp: coming and going
    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;
    void CallBackGameEnterBackGround() override { CallbackEnterBackGround(); }
    void CallBackGameEnterForeGround() override {
        if (PlayerPlace() == kInLobby) CallbackEnterForeGround();
    }
    void CallbackEnterBackGround();
    void CallbackEnterForeGround();
    void initLobbyElement();
    // The back key. Windows that handle it themselves take the listener off while they are open.
    void addKeyboardLis();
    void removeKeyboardLis();
    void OnKeyBack();
    void OnQuitLobby(Ref* sender);
    void CallBackBindSucsece(Ref* sender);
    // The next pop-up, a moment later or as soon as the player is free, and so on until none is due.
    void ResumePopups();
    // He goes his own way.
    void StopPopups();
    // Where the player is. Slot, betting and script games only hide the lobby, so whatever opens by itself or
    // by a link asks first.
    enum Place { kInGame, kInSlotLobby, kInLobby };
    Place PlayerPlace() const;
    // The chat hears of it, unless he is in a game.
    void TellPlace() const;

    // --- Layout.cpp
    void addLobbyElement();
    // Tiles that come in sight are filled one a frame, or all at once.
    void RefreshItemsVisible(bool fillsAll = false);
    void OnBtnViewLeft(Ref* sender);

    // --- PlayerPanel.cpp
    void ShowUserInfo();
    void CallBackRefreshUserInfo() override { ShowUserInfo(); }
    // The player has gained so many coins.
    void CallBackRefreshMoney(int64_t gain) override;
    void ShowTopInfoChange();
    void SetQuickStartBtnImg();
    // What the login has kept back: a room's code and two bonuses. No code calls it at present.
    void CallBackMoneyUpdate(Ref* sender);
    // Writes the player's coins or tickets, unless there is no panel.
    void ShowCoins(float maxWidth);
    void ShowTickets();

    // --- ActivityIcons.cpp: the column of activities, red dots and counters
    void OnRefreshActivityIcon();
    static void CheckCanShowActivity();
    static Vec2 GetActivityPos(int index);
    // All that the lobby finds out by itself: whenever the player is free again, after a window as after a
    // game.
    void ShowDots();
    void SetBtnEventXHD(bool on);
    void SetBtnMailXHD(bool on);
    void SetBtnMailImportant(bool on);
    void CheckBtnUnionXHD();
    void CheckBtnPackageXHD();
    void CheckInviteXHD(bool force);
    void CallBackRemoveRedPoint(int kind);
    void CheckSetBtnRedPoint();
    void CheckBtnSignXHD();
    void CheckTaskWheelBtnXHD();
    void RefreshDigDigLabel();
    void ChangeDigDigNum(Ref* sender);
    void CallBackRefreshDigDigNum() override { ChangeDigDigNum(nullptr); }
    void RefreshCoinRankBtn(int kind);
    void RefreshIsLandPearNumLabel();
    void NextFrameBtnTaskWheel(Ref* sender);
    void AddGWApkBuff();
    // The fund that has an award for the player (1 or 2), and whether it has one now.
    static void GetGrowthFundsStatus(int& kind, bool& shows);

    // --- Actions.cpp: whatever has a number. It opens nothing in a game, and leaves the slot lobby first.
    void CallBackLobbyEvent(int id, const std::string& text1 = {}, const std::string& text2 = {},
                            int param = 0);
    // What a push message asks for. -1: start the pop-ups instead.
    int CallBackFirebaseLobbyEvent(int action, int param, int = 0);
    void ExecuteEvent(Event* event);
    void ShowImgBull();
    void ShowLoginAward(int kind);
    void ShowVipMakeConnect();
    void ShowSelectGame();
    void ShowActTipsLayer(int type);
    void OnAutoEnterRoomByRoomCode(Ref* sender) {}
    void OnCelAutoEnterRoomByRoomCode(Ref* sender);
    // Values that the lobby and the table games leave for each other.
    static void AddLobbyStaticValue(const std::string& key, const Value& value);
    static Value GetLobbyStaticValue(const std::string& key, bool take);
    static void DelLobbyStaticValue(const std::string& key);
    static void ClearLobbyStaticValue();

    // --- PopupChain.cpp: windows that open by themselves, one after another
    void OnTimer(int id) override;
    int JudgeAutoLobbyEventAllNext();
    // The id if that action should run now, which counts as done then; else 0.
    int JudgeAutoLobbyEventById(int id);
    // Before the server's whole balance replaces the player's coins.
    void PayKeptBonus();
    static void ResetLobbyEventAuto(int mode);
    static void ResetEventManager();
    int FindIsCanPopEvent(const std::vector<int>& ids, int tips);
    int JudgeAutoLobbyTipsById(int id);
    // No code calls it at present.
    void CallBackShowLobbyTips(int id);
    void onShowActTips();
    void OnShowDeleteAccount();
    void OnBtnCannelDeleteAccount(Ref* sender);
    void OnBtnNoCannelDeleteAccount(Ref* sender);
    bool CheckIfShowVipLayer(bool show);
    bool CheckCanShowHaoping(bool checkLastGame);

    // --- Buttons.cpp
    void OnBtnEvent(Ref* sender);
    void OnBtnShop(Ref* sender);
    void OnBtnAddMoney(Ref* sender);
    void OnBtnPackage(Ref* sender);
    void OnBtnVIP(Ref* sender);
    void OnBtnShowUserInfo(Ref* sender);
    void OnBtnSSS(Ref* sender);
    void OnBtnBuyuHhpGift(Ref* sender);
    void OnBtnDigDig(Ref* sender);
    void OnBtnFBLoginTip(Ref* sender);
    void OnBtnBulletIn(Ref* sender);  // those that pop up
    void OnBtnBulletin(Ref* sender);  // the list
    void OnBtnAddYB(Ref* sender);
    void OnBtnMissileGame(Ref* sender);
    // No code calls it at present.
    void OnBtnAutoLogin(Ref* sender);
    void OnBtnLogin(Ref* sender);
    // No code calls it at present.
    void CallBackCloseGoldTurn();
    void OnBtnMail(Ref* sender);
    void OnBtnRanking(int tab);  // below 0: opened by code
    void OnBtnMenu(Ref* sender);
    // No code calls it at present.
    void OnBtnTopInfo(Ref* sender);
    void OnBtnAwardChange(Ref* sender);
    void OnBtnSendMoney(Ref* sender);
    void OnBtnReward(Ref* sender);
    void OnBtnMitraIcon(Ref* sender);
    void OnBtnUnion(Ref* sender);
    void OnBtnTaskWheel(Ref* sender);
    // No code calls it at present.
    void OnBtnSlotsHistory(Ref* sender);
    void OnBtnPhoneBind(Ref* sender);
    void OnBtnFriends(Ref* sender);
    void OnBtnAlms(Ref* sender);
    void OnBtnSignIn(Ref* sender);
    void OnBtnActivity(Ref* sender);
    void OnBtnLuaActivity(Ref* sender);
    void OnBtnYunDaoGift(Ref* sender);
    void OnBtnIsland(Ref* sender);
    void OnBtnSlotsChallengeAct(Ref* sender);
    void OnBtnFeatureCardGift(Ref* sender);
    void OnBtnCoinRank(Ref* sender);
    void NextFrameCoinRank(Ref* sender);
    void OnBtnCoinRankSettlment(Ref* sender);
    void NextFrameCoinRankSettlment(Ref* sender);

    // --- Prompts.cpp
    void ShowHaoPingTips();
    void ShowDZTips();
    void ShowFBGroupsTips();
    void SendHaoPingAwardTime(Ref* sender);
    void NextSendHaoPingAward(Ref* sender);
    void ShowShortMsgReward(int kind);
    void ClickShortMsgOpenMail(Ref* sender);
    void NextShowShortMsgReward(Ref* sender);

    // --- GameEntry.cpp: whether and how a game is entered
    // 0 if a table game was handed on or a list of slots came too soon after another entry, else 1.
    int CallBackIntoGame(const GameInfo& game, int serverId = 0, bool replays = false, int = 0);
    // False if the lobby refuses it.
    bool IntoGame(int gameId, int serverId, int centerServerId, bool replays);
    void OnKaRoomAutoGame(Ref* sender);
    void TrackIntoGame(int gameId, int serverId, int centerServerId, int userId, bool replays);
    void IntoEnterLockServer();
    // The player still sits in a game.
    static bool IsSeated();
    // The entry has led nowhere or its game is over: the next one checks the coins and chooses a server anew,
    // and uses no card of free spins.
    static void ForgetEntry();
    void ShowMoreGame(int kind, int gameId);
    void OnBtnQuickStart(Ref* sender);
    void CallBackEnterSlots(Ref* sender);
    // 0: the player may choose, if there is a choice.
    void CallBackAutoGame(int flag) override;
    // Below 0: with the player's own coins. All zero if no server takes them.
    static HttpServerInfo FindCanPlayServerInfo(int gameId, int64_t money);
    static std::string GetGameQuickStartGameName(int gameId);
    void OnBtnAutoGetMoney(Ref* sender);

    // --- GameKinds.cpp: one way in for each kind of game, and the way back
    void IntoSlotGame(int gameId);
    void IntoBRGame(int gameId);
    void IntoCGame(int gameId, bool replays);
    void IntoLuaBuyuGame(Ref* sender);
    void CancelLuaBuyuGame(Ref* sender);
    void IntoDownGameRes(Ref* sender);
    void CancelDownGameRes(Ref* sender);
    int CallBackIntoAct(const ActInfo& activity);
    void IntoDownActRes(Ref* sender);
    void CancelDownActRes(Ref* sender) {}
    void IntoLuaGame(Ref* sender);
    void OnBtnLuaSmallGame(Ref* sender);
    void QuitSmallGame(int);
    void CallBackQuitSlotsGame();

    // --- ScriptGames.cpp: what small games in script ask for
    enum SmallLuaGameViewHandlerType { kShareHandler = 0, kAdHandler = 1 };
    void ShareFromLuaGame(const std::string& url, int type, int way);
    void LookAdFromLuaGame(Node* over);
    void RegisterLuaHandler(int kind, int handler);
    void UnregisterLuaHandler(int kind);
    int GetScriptHandler(int kind) const;  // 0 if there is none
    void SmallLuaGameLookAdSuccess(int kind);

    // --- Replays.cpp
    void ShowBannerReplayLayer(const std::string& replay);
    void OnBtnRankingReplay(int, int gameId);

    // --- WebPages.cpp. These work without a lobby.
    // In the game, with the player's token and a signature if it's one of the game's own pages. Kind 1 is the
    // application's window, others are the platform's.
    static void ShowWebView(const std::string& url, ILobbyView* listener, const std::string& title,
                            int gameId, int userId, int kind, Node* parent);
    // In the browser.
    static void ShowWebPage(const std::string& url, int gameId = 0, int userId = 0, int paymentKind = 0,
                            const std::string& chargeId = {}, int orderType = 0);
    static void ShowFBByUrl(int which);
    static void ShowWhatsApp();

    // --- WebCommands.cpp
    void onWebReturn(Ref* text);

    // --- Sharing.cpp
    void OnBtnShare(Ref* sender);
    void OnCallGetShareAward(Ref* sender);
    void NextGetAwardSys(Ref* sender);
    void NextGetAwardMessage(Ref* sender);
    // No code calls these two at present.
    void CallBackShareSituation(int, const std::string& text);
    void OnInviteFriendRoom(const std::string& code);

    // --- InvitationCode.cpp
    // Binds the player to who has invited him.
    void AutoBindInvite(const std::string& code);
    // The code that a link has left. True if there was one, which is being bound.
    bool BindStoredCode();
    void OnAutoFirstLoginInvite();
    void OnAutoFirstLoginInToSmallGame();

    // --- Replies.cpp
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

    // --- CommonEvents.cpp: what feature windows, game views and scripts ask for
    void CallBackCommEvent(int event, int p1, int p2, int p3, int64_t q1, int64_t q2) override;
    void CallBackGameAni(int kind, int) override;
    void ClooseActLayer(int activity) override;
    void CreateDigDigLayer() override;
    void UpdateActGiftInfo(int kind, const std::array<int, 7>& values, int64_t last, int64_t);
    void CallBackLobbySendMoneyGuide(int step) override;
    void CallBackShopClickLuaAct() override;
    void ShowSecondPwdLayer(int mode);
    void ShowBindPhoneLayer(int mode);
    void ShowEventLayer(int mode);
    void ShowActiLayer();
    void OpenFeatureGiftPackages();
    void ShowPipSetLayer();
    void CallBackChangeName();
    void CallBackInitInviteSendMoney();
    void ShowLobbyChatLayer(int kind);
    void CallBackCreateCRank(int kind);
    void CallBackShowUserInfoBySlotsBull(int userId);
    // No code calls it at present.
    void CallBackIntoActGameBySlotsActRwardBull(int);
    static void IntoAct(int activity, int value);
    void NextFrameGetSendInfo(Ref* sender);
    void NextFrameOpenUnion(Ref* sender);
    void NextFrameShowDetail(Ref* sender);
    Vec2 GetSendMoneyBtnPos() const;  // where its guide points; zero without the button

    // --- Menu.cpp. The action is a VK_QvLobbyMenu::Entry.
    void CallBackMeunEvent(int action);
    void OnBtnServer(Ref* sender);

    // --- VipChatOffer.cpp
    void ShowVipChatChargeLayer(int vipLevel, int amount);

    // --- Awards.cpp: awards that have been shown, and the shop
    void CallBackGetAward(int type, int64_t amount) override;
    void CallBackLevelAward(int, int) override;
    void CallBackGetPropAward(int, int64_t, int, int64_t) override;
    void CallBackUserBuy3() override;
    void CallBackCreateShopLayer() override;
    void CallBackCloseShop(int kind) override;
    void ShowNormalChargeLayer();
    void OpenShop(int tab);
    // No code calls it at present.
    void CallBackGetPropInfo();
    void CallBackGouMaiSuccess();
    void CallBackHHpBuySuccess();
    void CallBackShowBindPhoneLayer(Ref* sender);
    void NextFrameLevelAward(Ref* sender);
    void NextFramePayTurnTable(Ref* sender);

    // Actions and tips that have been shown since the login or the last return, by their ids. Of the actions,
    // 0 says that the lobby has been entered, and 19 that a share has been paid.
    static constexpr int kLobbyEntered = 0;
    static inline std::set<int> m_iIFLobbyEventAuto;
    static inline std::array<int, 9> m_iIFLobbyShowTips = {};
    static inline int m_iIntoFDRoomID = 0, bIsCGameReplay = 0;
    static inline float m_fScollViewPosX = 0;  // where the list of games stood; restored if it's below 0
    static inline float m_fIconPosX = -169;
    static inline std::map<std::string, Value> m_mapLobbyStaticValues;

protected:
    PZGameLayer* Screen() override { return this; }
    bool RunWebCommand(const std::string& command) override;
    bool TellScript(int kind, int result, int platformType) override;
    void ShareHasBegun(int kind) override;
    void ShareHasFailed() override { m_iAfterShareAction = 0; }
    void ShareAwardIsOver() override;

private:
    // What coming on stage does, in this order.
    void ConnectListeners();
    void ShowUnlockedSlots();
    void StartMusic();
    void SendEntryRequests();
    bool RunPendingEntry();
    void ShowMoreGamesPanel();
    void StartPopupsOrPushAction();

    // The parts of the screen, in the order in which they are built.
    void AddPart(const char* window, const Vec2& position, int z = 2);
    // These two come with the slot games.
    void AddRankWidget();
    void AddBroadcastBar();
    void AddBackground();
    void AddGameList();
    void AddListEdge(Node* area);
    void AddListItem(Node* item, const Vec2& position);
    void AddBottomBar();
    void DecorateBottomBar();
    void ShowShopBonusTag();
    SkeletonAnimation* AddHint(const std::string& button, const std::string& name, Node* content);
    void AddCoinHint(const std::string& button, const std::string& name, const std::string& picture,
                     float scale);
    void AddExchangeHint();
    void AddMenuHolder();
    void AddTopRow();
    ui::Button* AddTopButton(const char* picture, const char* name, void (VK_QvLobbyLayer::*click)(Ref*));
    void AddFirstChargeButton();
    static constexpr int kFirstTopButton = 100;  // the tag of the first button of the row
    bool MayEnterGame() const;
    // Nothing keeps the player from a pop-up.
    bool PlayerIsFree();
    // Brings him back from the slot lobby. False if he is in a game.
    bool ComeToFront();
    static constexpr const char* kSlotEntry = "Slot_IntoGameLayer";  // lies on the scene
    void AddPlayerPanel();
    void ShowHeadTip();
    // Of the activities. The icon's own parts follow once it's in its place.
    void AddActivityIcons();
    void AddActivityIcon(ui::Button* button);
    void AddSecondFace(ui::Button* button, const std::string& picture);
    void AddPopupActivityIcon();
    void FinishDigDigIcon(ui::Button* button);
    void FinishIslandIcon(ui::Button* button);
    void FinishTaskWheelIcon(ui::Button* button);

    void EnterGameByAction(int id, int param);

    // Of the pop-ups. The next one to open, 0 for none, or that the queues are empty.
    static constexpr int kQueuesAreEmpty = -1, kNoSpecialRule = -1;
    bool TakeRequestForActivity();
    int NextLoginPopup();
    int NextReturnPopup(bool goesToGame);
    int EndPopups();
    int JudgeSpecialAction(int id);
    int JudgePrompt(int id, UserFlag flag, const std::string& url, bool checkLastGame);
    int JudgeTaskWheel();
    int JudgeFeatureCards();
    void CountDownDigDig();
    void SetVipDot(bool on);
    void ShowVipDot();  // if an award of his level waits

    static constexpr int kOpenedByPushMessage = 3;  // the tag of such a sender

    // Of the buttons.
    void OpenSignIn(bool isClicked);
    void OpenScriptActivity(const struct PopActInfo& activity, Ref* sender);

    // Of entering games.
    struct Entry {
        int serverId = 0, centerServerId = 0;
        int trackedUser = 0;  // the player who is followed
        bool replays = false;
    };
    void EnterGame(int gameId, const Entry& entry);
    int EnterByKind(const GameInfo& game, bool replays);
    static const GameInfo* FindShownGame(int id);
    static bool BelongsToPopupActivity(int game);
    int OpenSlotLobby(int gameId);
    void OpenMoreGames(const WindowRequest& request, float broadcastBarY);
    void ShowToast(const Vec2& position, int z = 1000);
    using Action = void (VK_QvLobbyLayer::*)(Ref* sender);
    void AskToDownload(const std::string& folder, const std::string& question, Action download,
                       Action cancel);
    struct CoinCheck {
        std::string text = {};  // why the game can't be entered; empty if it can
        bool areTooFew = false;
    };
    static CoinCheck CheckCoins(int gameId);
    void TellCoins(const CoinCheck& check, bool offersShop);
    static int GetQuickStartGame();
    static int DefaultStartGame();
    void StartQuickly(int gameId);
    void OpenSlot(int gameId);
    // For quick start, the back key and the chat.
    void RememberGame(int gameId);
    void ListGamesAnew();
    void CatchUp();

    // Of common events.
    void SetBalances(int64_t coins, int64_t tickets, int activityCoins, int diamonds);
    void ScriptGameBegins(bool isUpright);
    void ScriptGameHasEnded();
    void ShowShopForScript();
    PZGameLayer& ScreenInFront();
    void LeaveChatForShop();
    void PayForLike();
    static void SetPropCount(int prop, int count, bool adds);
    static void CountForActivity(int activity, int prop, int amount);
    void DigDigHasChanged(const std::array<int, 3>& shovels, int64_t screen);

    // Of awards.
    void FinishAward(int type);
    void AdviseSecondPwd();
    void AdvisePhone();

    // Of replies.
    void CheckFriendsDot();
    void CheckNewMail();
    void ShowCoinRanking();
    void ShowNewHead();

    // Where a button of the bottom bar, the top row or the activities is; null if it isn't shown.
    ui::Button* BottomButton(const std::string& name) const;
    ui::Button* TopButton(const std::string& name) const;
    ui::Button* ActivityButton(const std::string& name) const;

    // The parts of the screen; null while the lobby isn't on stage.
    WeakRef<Node> m_pBackground, m_pGameArea, m_pPlayerPanel, m_pActivityColumn, m_pBottomBar, m_pMenuHolder;
    WeakRef<ui::Button> m_pBtnLeft;
    WeakRef<ui::ScrollView> m_pGameList;
    std::vector<WeakRef<Node>> m_vcListItems;  // the banner, if there is one, and the games
    WeakRef<Label> m_pCoinLabel, m_pTicketLabel;
    WeakRef<VK_QvLobbyMenu> m_pMenu;
    int m_iIconCount = 0, m_iTopRowCount = 0;
    RefPtr<EventListener> m_pKeyboardListener;

    double m_fNextQuestions = 0;  // from when on a return from a game asks the server anew, in steady seconds
    float m_fFreeSeconds = 0;     // so long nothing has kept the player from a pop-up
    bool m_bFirstEntry = false;   // since the login; the pop-ups after it are others than after a game
    int64_t m_llBackgroundTime = 0;  // since the device started; 0 in the foreground
    bool m_bSharePending = false;    // the player has left the game to share
    int m_iMessageShareMark = 0;
    int m_iAfterShareAction = 0;  // runs after the award for the share

    GameInfo m_SelectedGame;  // whose resources are being fetched
    ActInfo m_SelectedActivity;
    bool m_bOnTheWay = false;       // the last entry has led into a game, or to what it needs
    bool m_bLedToFishGame = false;  // by his seat there, since the last pop-up
    struct ScriptGame {
        std::string module, view;
        int gameId = 0;
    };
    ScriptGame m_PendingScriptGame;
    std::map<int, RefPtr<ScriptHandlerEntry>> m_mapScriptHandlers;

    static inline int m_iLastReturnPopups = 0;  // server seconds of the end of the last ones after a game

    int m_iBroadcastUser = 0;  // whose card was asked for last
    // Whether the player has won enough to be asked for a good rating.
    int64_t m_llDayWinLimit = 0, m_llWinLimit = 0, m_llMoneyLimit = 0;
};
