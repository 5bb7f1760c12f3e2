// The ranks of the slot challenge, while it runs and after its end.
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/Avatars.h"
#include "lobby/rankings/challenge/ChallengeParts.h"
#include "lobby/rankings/challenge/VK_SlotChallengeActLayer.h"

using namespace rankings;

namespace {

constexpr Size kResultSize = {845, 90};
constexpr int kBadges = 3;

// From the middle of a row.
constexpr float kRankX = -370, kPlayerX = -255, kDateX = -95, kBetX = 45, kMultipleX = 160, kWinX = 325;
struct ResultColumn {
    int caption;  // an activity text
    float x;
};
enum ColumnText {
    kMultipleText = 102,
    kDateText = 103,
    kRankText = 105,
    kPlayerText = 106,
    kBetText = 107,
    kWinText = 108,
};
constexpr ResultColumn kResultColumns[] = {{kRankText, kRankX},         {kPlayerText, kPlayerX},
                                           {kDateText, kDateX},         {kBetText, kBetX},
                                           {kMultipleText, kMultipleX}, {kWinText, kWinX}};

// What a row shows.
struct ChallengeResult {
    int background, rank;
    AvatarFace face;
    std::string name, date, bet, multiple;
    int64_t win;
};

void AddChallengeRank(Node* row, int rank) {
    constexpr const char* kBadgePictures[kBadges] = {
        "VK_challenge_rank_icon_1.5.png", "VK_challenge_rank_icon_1.g.png", "VK_challenge_rank_icon_1.png"};
    if (rank >= 1 && rank <= kBadges)
        AddFrame(row, kBadgePictures[rank - 1], {kRankX, 0});
    else
        AddText(row, rank < 1 ? kUnknownValue : Amount(rank, kDigits), {40, {189, 101, 36}, kBold},
                {kRankX, 0});
}

Node* CreateResultRow(const ChallengeResult& result) {
    constexpr int kPlainFrame = 12;
    constexpr TextLook kValue = {22, {189, 101, 36}, kBold};
    Node* row = Node::create();
    row->setCascadeOpacityEnabled(true);
    AddFrame(row, FormatText("VK_challenge_rank_bg_%d.png", result.background));
    AddChallengeRank(row, result.rank);
    PutAt(row, MakeAvatar(result.face, {64, kPlainFrame}), {kPlayerX - 35, 0});
    AddCutText(row, result.name, {18, kValue.color, kSystem, kLeft}, {kPlayerX + 8, 0}, 75);
    AddText(row, result.date, kValue, {kDateX, 0});
    AddText(row, result.bet, kValue, {kBetX, 0});
    AddText(row, result.multiple, kValue, {kMultipleX, 0});
    Sprite* plate = AddFrame(row, "VK_challenge_rank_coin_bg.png", {kWinX, 0});
    AddFrame(plate, kCoinIcon, {20, MiddleOf(*plate).y}, {.scale = 0.5f});
    AddText(plate, Amount(result.win, kShort), {.size = 22, .font = kBold}, MiddleOf(*plate) + Vec2(16, 0));
    return row;
}

// Rises into its place when it's built.
class ResultRow : public DelayedRow {
public:
    ResultRow(int index, const SlotsChallengeRankInfo& result) : m_iIndex(index), m_result(result) {
        setContentSize(kResultSize);
        SetDelay(DelayOf(index));
    }

private:
    void Build() override {
        // Those that come at once rise one after the other.
        const float seconds = DelayOf(m_iIndex) > 0 ? 0.2f : 0.2f + 0.03f * m_iIndex;
        Node* row = VK_SlotChallengeActLayer::GetOneNode(m_iIndex, m_result);
        PutAt(AddGroup(this, MiddleOf(*this)), row)->setOpacity(0);
        row->runAction(EaseSineInOut::create(
            Sequence::create(Spawn::create(MoveTo::create(seconds, Vec2(0, 10)), FadeIn::create(seconds)),
                             MoveTo::create(0.2f, Vec2(0, -3)), MoveTo::create(0.2f, Vec2()))));
    }

    const int m_iIndex;
    const SlotsChallengeRankInfo m_result;
};

}  // namespace

Node* VK_SlotChallengeActLayer::GetOneNode(int index, const SlotsChallengeRankInfo& row) {
    const int64_t bet = ToInt64(row.szBet), win = ToInt64(row.szWin);
    return CreateResultRow({.background = std::min(index, kBadges) + 1,
                            .rank = index + 1,
                            .face = UpToDate(FaceOf(row)),
                            .name = row.iUserId == User().iUserID ? User().szNickName : row.szNickName.Text(),
                            .date = DateText(row.iTime),
                            .bet = Amount(bet, kShort),
                            .multiple = MultipleText(bet > 0 ? win / bet : 0),
                            .win = win});
}

Node* VK_SlotChallengeActLayer::CreateMyRankInfo() {
    constexpr int kOwnBackground = 5;
    const VK_SlotChallengeModel& challenge = Challenge();
    const int64_t bet = challenge.m_llMyBet, win = challenge.m_llMyWin;
    return CreateResultRow({.background = kOwnBackground,
                            .rank = challenge.m_iMyRank,
                            .face = OwnFace(),
                            .name = User().szNickName,
                            .date = challenge.m_iMyTime > 0 ? DateText(challenge.m_iMyTime) : kUnknownValue,
                            .bet = bet > 0 ? Amount(bet, kShort) : kUnknownValue,
                            .multiple = bet > 0 && win > 0 ? MultipleText(win / bet) : kUnknownValue,
                            .win = win});
}

void VK_SlotChallengeActLayer::AddRankList(Node* page, float height, const Vec2& bottom, float scale) {
    Node* ranks = AddGroup(page, bottom);
    ranks->setScale(scale);
    m_pList = AddVerticalList(ranks, {kResultSize.width, height}, {-kResultSize.width / 2, 0});
    m_pOwnRowPlace = AddGroup(ranks, {0, -kResultSize.height / 2});
}

void VK_SlotChallengeActLayer::AddRankPage() {
    constexpr int kFootnoteText = 114, kEmptyText = 115;
    Node* page = m_pages[kRankPage] = AddGroup(m_pMain);
    m_pEmptyNote = AddText(page, ActivityText(kEmptyText), {30, kChallengeViolet, kBold}, {});
    m_pHeader = AddGroup(page, {0, 222});
    for (const ResultColumn& column : kResultColumns)
        AddText(m_pHeader, ActivityText(column.caption), {20, kChallengeViolet, kBold}, {column.x, 0});
    AddRankList(page, 410, {0, -205}, 1);
    AddFrame(page, "VK_challenge_bg_pic_1.png", {-470, -270});
    AddFrame(page, "VK_challenge_bg_pic_2.png", {470, -270});
    AddText(page, ActivityText(kFootnoteText), {18, kChallengeRose, kBold}, {0, -310});
    ShowOwnResult();
}

void VK_SlotChallengeActLayer::AddClosingPage() {
    constexpr int kFootnoteText = 112;
    constexpr float kLeftColumn = -265, kRightColumn = 195;
    Node* page = AddGroup(m_pMain);
    ExSkeletonAnimation* stage =
        AddSkeleton(page, kChallengeSkeleton, {"end_cx", "end_idle"}, {kLeftColumn, -80});
    AttachToSlot(stage, "text", CreateFrame("VK_challenge_end_pic_bastbet.png"));
    AddSkeleton(page, kChallengeSkeleton, {"end_cx_u", "end_idle_u"}, stage->getPosition());
    m_pFinalBestLabel = AddDigits(page, kChallengeDigits, "", {kLeftColumn, 30});
    m_pVerdictLabel = AddCentredText(page, "", {28, kChallengeViolet, kBold}, {0, 200});
    m_pWinnersLabel = AddCentredText(page, "", {22, kChallengeRose, kBold}, {kLeftColumn, -110});
    AddStretched(page, "VK_challenge_end_bg_rank.png", {512, 370}, {kRightColumn, -50});
    AddRankList(page, 510, {kRightColumn, -176}, 0.6f);
    AddText(page, ActivityText(kFootnoteText), {18, kChallengeRose, kBold}, {0, -280});
    ShowOwnResult();
    ShowListView();
}

void VK_SlotChallengeActLayer::ShowOwnResult() {
    enum { kRankedText = 109, kUnrankedText, kWinnersText };
    m_pOwnRowPlace->removeAllChildren();
    m_pOwnRowPlace->addChild(CreateMyRankInfo(), 0, "pSprBg");
    if (!m_pVerdictLabel) return;
    const VK_SlotChallengeModel& challenge = Challenge();
    m_pVerdictLabel->setString(LinesOf(challenge.m_iMyRank >= 1 ? kRankedText : kUnrankedText));
    m_pWinnersLabel->setString(
        FormatText(LinesOf(kWinnersText), challenge.m_iEndNum, Amount(challenge.m_llPrizePool, kGrouped)));
}

void VK_SlotChallengeActLayer::ShowListView() {
    const std::vector<SlotsChallengeRankInfo>& results = Challenge().m_vcRankInfo;
    if (m_pHeader) {
        m_pHeader->setVisible(!results.empty());
        m_pEmptyNote->setVisible(results.empty());
    }
    m_pList->removeAllItems();
    for (int i = 0; i < std::ssize(results); ++i) m_pList->pushBackCustomItem(make<ResultRow>(i, results[i]));
}
