#include "lobby/rankings/race/VK_QvCoinRankUserCell.h"

#include "common/ComMethod.h"
#include "lobby/main/Avatars.h"
#include "lobby/rankings/race/RaceParts.h"
#include "lobby/rankings/race/VK_QvCoinRankLayer.h"

using namespace rankings;

namespace {

constexpr float kRacerLine = 36;

void AddRacer(Node* parent, const InCoinRankInfoDef& row, const std::string& rank, const Color3B& nameColor) {
    AddDigits(parent, "JBCCS_rank_num.fnt", rank, {42, kRacerLine})->setColor({151, 58, 81});
    PutAt(parent, MakeAvatar(UpToDate(FaceOf(row)), {50, AvatarLook::kPlainFrame, 14, 24, 28}),
          {135, kRacerLine});
    AddCutText(parent, row.szNickName, {22, nameColor, kSystem, kLeft}, {171, kRacerLine}, 120);
}

void AddScore(Node* parent, const InCoinRankInfoDef& row, bool isLevelTab, const char* platePicture,
              int rewardBackground) {
    constexpr Vec2 kLevelPlace = {612, kRacerLine};
    Sprite* plate = AddFrame(parent, platePicture, {432, kRacerLine});
    Label* coins = AddText(plate, Amount(row.llTotalMoney, kGrouped), {.size = 26, .font = kBold},
                           MiddleOf(*plate) + Vec2(13, 0));
    ComMethod::SetLabelScaleByMaxWidth(coins, 180);
    AddVipBonus(parent, UpToDate(FaceOf(row)).charge, {537, 58});
    if (isLevelTab) return AddLevelIcon(parent, row.iShowLevel, kLevelPlace);
    AddPromotion(parent, row.iRankNo, kLevelPlace);
    const std::string reward = Race().GetRewardStrConf(Race().m_iCurLevel, row.iRankNo);
    PutAt(parent, VK_QvCoinRankLayer::CreateRewardNodes(reward, 60, 0, rewardBackground), {723, 41});
}

}  // namespace

VK_QvCoinRankUserCell::VK_QvCoinRankUserCell(InCoinRankInfoDef row, bool isLevelTab)
    : m_row(std::move(row)), m_bLevelTab(isLevelTab) {
    setContentSize(kSize);
    setTouchEnabled(true);
}

void VK_QvCoinRankUserCell::ScheduleShowInfo(float) {
    Sprite* back = AddFrame(this, "JBCCS_rank_1.png", MiddleOf(*this));
    AddRacer(back, m_row, std::to_string(m_row.iRankNo), {135, 0, 174});
    AddScore(back, m_row, m_bLevelTab, "JBCCS_point_bg_pu.png", 4);
}

void VK_QvCoinRankUserCell::ShowOwnRow(Node* parent, const InCoinRankInfoDef& row, bool isLevelTab) {
    AddRacer(parent, row, row.iRankNo < 1 ? "--" : std::to_string(row.iRankNo), {255, 248, 191});
    if (row.llTotalMoney >= 1) AddScore(parent, row, isLevelTab, "JBCCS_point_bg_y.png", 1);
}
