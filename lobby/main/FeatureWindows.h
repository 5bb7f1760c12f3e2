// The windows that the lobby opens but other rooms make. Each room adds its own to Windows under these names;
// until then they don't open. The host is always the screen that opens the window, and an IGameBaseCallBack.
#pragma once

// The panels of more games.
enum MoreGamesPanel { kPanelOfMoreGames = -1, kPanelOfMiniGames = -2 };

// Beside each name: what the window reads of its request.
namespace windows {

// --- shop
// As the text of a request for the shop or an offer: a running game opens it.
inline constexpr const char* kFromGame = "game";
// kind 1: the host doesn't hear that it closes; id: the tab to open; amount: a VIP level. If the player has
// it when the shop closes, the lobby runs kActionSignIn.
inline constexpr const char* kShop = "shop";
inline constexpr const char* kUprightShop = "upright_shop";   // the same for games that are taller than wide
inline constexpr const char* kFirstCharge = "first_charge";   // kind: the offer
inline constexpr const char* kSpinSkins = "spin_skin_offer";  // kind: where it was opened
inline constexpr const char* kFishGift = "fish_gift_offer";   // kind: where it was opened
inline constexpr const char* kBag = "bag";
inline constexpr const char* kVip = "vip";  // kind 1: without its way to the shop
inline constexpr const char* kVipContact = "vip_contact";

// --- friends, mail and coins for others
inline constexpr const char* kMail = "mail";
inline constexpr const char* kFriends = "friends";
inline constexpr const char* kSendCoins = "send_coins";
inline constexpr const char* kInviteToSend = "invite_to_send_coins";

// --- chat
// kind: the view, 0 to 4; id: a player to write to; amount 1: in the view of friends
inline constexpr const char* kChat = "chat";
inline constexpr const char* kSmallChat = "small_chat";  // a part of the lobby

// --- news and pop-ups
inline constexpr const char* kEvents = "events";        // kind: -1 from its button, else as the action says
inline constexpr const char* kBulletins = "bulletins";  // kind 1: it opens by itself
inline constexpr const char* kPictureBulletin = "picture_bulletin";
inline constexpr const char* kPopupBulletins = "popup_bulletins";
inline constexpr const char* kPopupActivity = "popup_activity";
inline constexpr const char* kPopupActivityOffer = "popup_activity_offer";  // kind: the activity
inline constexpr const char* kSignInWheel = "sign_in_wheel";
inline constexpr const char* kBanner = "banner";               // a part of the lobby
inline constexpr const char* kBroadcastBar = "broadcast_bar";  // a part of the lobby

// --- settings, rules and rooms
inline constexpr const char* kService = "customer_service";
inline constexpr const char* kSettings = "settings";
inline constexpr const char* kRules = "game_rules";
inline constexpr const char* kRedeemCode = "redeem_code";
inline constexpr const char* kSmallPicture = "small_picture_settings";
// kind: a MoreGamesPanel; id: the game to point at; amount 1: without popping up
inline constexpr const char* kMoreGames = "more_games";
inline constexpr const char* kChooseGame = "choose_game";
inline constexpr const char* kMessageReward = "message_reward";  // kind: 0 or 1

// --- rankings
inline constexpr const char* kRankings = "rankings";       // kind: the tab; id: the game to show
inline constexpr const char* kRankWidget = "rank_widget";  // a part of the lobby
inline constexpr const char* kCoinRace = "coin_race";
inline constexpr const char* kCoinRaceResult = "coin_race_result";
inline constexpr const char* kSlotChallenge = "slot_challenge";
inline constexpr const char* kPlayerCard = "player_card";        // the player of m_SearchUserInfoRes
inline constexpr const char* kConfirmReplay = "confirm_replay";  // text: the bytes of a SlotJakpotRankingInfo

// --- unions
inline constexpr const char* kUnion = "union";
inline constexpr const char* kJoinUnion = "join_union";

// --- gifts, invitations and turntables
inline constexpr const char* kShareChannels = "share_channels";
inline constexpr const char* kFeatureCards = "feature_card_gift";  // id: the running game
inline constexpr const char* kLuckyGift = "lucky_gift";
inline constexpr const char* kIsland = "island_gift";
inline constexpr const char* kPaidTurntable = "paid_turntable";
inline constexpr const char* kTalismans = "talismans";  // kind: 0 the facts, 1 the draw

// --- event activities
inline constexpr const char* kTaskWheel = "task_wheel";
inline constexpr const char* kReliefByShare = "relief_by_share";
inline constexpr const char* kReliefWithAd = "relief_with_ad";  // kind: award; id: game; amount: coins
inline constexpr const char* kScriptAd = "ad_for_script";

// --- games
inline constexpr const char* kSlotGame = "slot_game";        // id: the game
inline constexpr const char* kSlotLobby = "slot_lobby";      // id: the game to show
inline constexpr const char* kBettingGame = "betting_game";  // id: the game
inline constexpr const char* kSlotHistory = "slot_history";

// --- the player himself
inline constexpr const char* kMyDetails = "my_details";  // kind: the page

// --- login
inline constexpr const char* kSafetyCentre = "safety_centre";  // kind: 10 second password, 20 bind, 22 change
inline constexpr const char* kSecondPassword = "second_password_check";

}  // namespace windows
