// What the windows of the union have in common. Every button made or connected here plays the click first.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"

namespace unions {

inline constexpr int kWindowOrder = 100;
inline constexpr Color3B kCrimson = {220, 49, 93}, kOchre = {204, 92, 1}, kRose = {236, 122, 120},
                         kGreyedOut = {180, 180, 180};
// As the server keeps them.
inline constexpr int kMostNameBytes = 31, kMostNoticeBytes = 199;

// What several of its windows show: texts of the lobby, and captions of buttons.
enum UnionText {
    kEnterNameText = 321,
    kNoInvitationsText = 326,
    kWelcomeText = 339,
    kUnionPointsText = 598,
    kScoreText = 599,
    kNoticeText = 649,
    kNameText = 651,
    kPriceText = 652,
    kNothingYetText = 655,
};
enum UnionCaption { kCaptionSearch = 27, kCaptionJoin = 29 };

inline UnionALLInfo& Union() { return Logic().m_UnionAllInfo; }
// Whether others than a union's leader may read its notice.
bool ShowsNotices();

// --- talking to the player and the server

// RunBlocking for what the player asks for. While the waiting box is up, a second wish is dropped.
void Request(PZGameLayer* layer, std::function<WebMsgResult()> send, Handler done,
             std::function<bool(const RequestResult& result)> refused = {});
void SayDone(PZGameLayer* layer);

struct Use {
    int game = 0;
    int64_t value1 = 0, value2 = 0;
    std::string text1 = {}, text2 = {};
};
// What the server counts with kUseUnion, beside kOpensUnion.
enum UnionStep {
    kFindsUnion = 2,
    kWantsToFound = 3,
    kOpensInvitations = 4,
    kApplies = 5,
    kFoundsUnion = 6,
    kGoesToMeetCondition = 7,
    kAcceptsInvitation = 8,
    kRefusesInvitation = 9,
    kTurnsToTab = 10,
    kOpensName = 11,
    kOpensNotice = 12,
    kOpensUnionChat = 13,
    kWantsToLeave = 14,
    kOpensBlackList = 15,
    kOpensPlayerSearch = 16,
    kOpensApplications = 17,
    kWritesToMember = 18,
    kWantsToExpel = 19,
    kOpensStoreHistory = 20,
    kOpensStoreSettings = 21,
    kRecruitsPlayer = 22,
    kDepositsProp = 23,
    kOpensQuotaOfVip = 24,
    kGoesToShopForQuota = 25,
    kChangesStoreSettings = 30,
    kTurnsToTasks = 31,
    kTurnsToBoxes = 32,
    kOpensUnionRanking = 33,
    kClaimsBox = 34,
};
// Tells the server what the player does.
void LogStep(int step, const Use& use = {});
// With the player's union as the first value.
void LogInUnion(int step, int64_t value = 0);
// With a union that he may join, and how full it is.
void LogAbout(int step, const UnionInfo& info);

// The lobby's ways on for who lacks something.
enum LobbyWay { kToQuickStart = 100, kToShop = 101 };
void SendLobbyTo(LobbyWay way);
// Takes coins off that the server has charged.
void Pay(int64_t coins);

// --- buttons and fields

inline const ButtonLook kInRow = {.captionSize = 39, .scale = 0.6f};
// `caption` is a line of the table of button texts.
ui::Button* AddButton(Node* parent, const std::string& picture, int caption, const std::string& name,
                      Handler action, const Vec2& place = {}, ButtonLook look = {});
// A widget of a scene file.
ui::Widget* Connect(const Node* scene, std::string_view name, Handler action);
// The same for a button that hardly grows under the finger.
void ConnectQuiet(const Node* scene, std::string_view name, Handler action);

struct FieldSize {
    Size area;
    float fontSize = 32;
    int mostCharacters = 20, mostBytes = 0;  // 0 is no limit
    bool wraps = false;
};
// In the middle of the scene's box for it. The hint is a text of the lobby.
RefPtr<ui::TextField> AddField(const Node* scene, int hint, const FieldSize& size);

// Two arrows that turn through the lobby's texts from `firstText` on.
struct Chooser {
    const char *label, *left, *right;
    int firstText, count;
};
// `value` must outlive the frame.
void ConnectChooser(Node* frame, const Chooser& chooser, int& value);

// --- windows and frames

struct Caption {
    const char* part;
    int text;  // of the lobby
};
void WriteCaptions(const Node* scene, std::initializer_list<Caption> captions);
void AddTitle(const Node* scene, const std::string& frame);
// The scene file of a window that darkens the screen, with its title and its cross.
Node* AddWindowScene(Node* window, uint8_t shade, const std::string& file, const std::string& title,
                     Handler close);
// A small dialog under that name, in front of the window's own parts, which can't be touched meanwhile. Its
// cross closes it.
Node* OpenFrame(Node* window, const std::string& file, const std::string& name);
// The green button that most frames have.
void AddConfirmButton(const Node* frame, Handler action, int caption = kCaptionOk);
// The frame's amount of coins, and the words behind it.
void WritePrice(const Node* frame, int64_t coins);
// Moves the one text to the end of the other.
void PutBehind(Node* text, const Node* before, float gap);

// --- lists

// An empty view of a scene file that bounces and has no scroll bar.
template <class View>
View* PrepareView(const Node* scene, std::string_view name) {
    View* view = PartOf<View>(scene, name);
    view->setTouchEnabled(true);
    view->setBounceEnabled(true);
    view->setScrollBarEnabled(false);
    view->removeAllChildren();
    return view;
}
// Makes room for rows of that height in all, and tells the height that the view's inside has then.
float SetInnerHeight(ui::ScrollView* view, float height);

// A row for each record, the later ones with a delay. `create` hears the record and its index.
template <class Record, class Create>
void FillList(ui::ListView* list, const std::vector<Record>& records, Create create) {
    list->removeAllItems();
    for (int index = 0; index < std::ssize(records); ++index) {
        DelayedRow* row = create(records[index], index);
        row->SetDelay(DelayedRow::DelayOf(index));
        list->pushBackCustomItem(row);
    }
    list->jumpToTop();
}

}  // namespace unions
