#include "lobby/rankings/replay/VK_QvCGameRankingDetailLayer.h"

#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "common/messages/GameMsgBox.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/Avatars.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/rankings/replay/ScriptReplayRecords.h"

namespace {

constexpr TextLook kDetailCaption = {22, {175, 47, 80}, kBold};
constexpr Color3B kDetailValue = {236, 122, 120};
constexpr const char* kDetailBox = "VK_rank_hf_bg.png";

// Activity texts; 0 is none.
std::array<int, 3> ResultCaptions(int game) {
    enum {
        kRiskText = 168,
        kRowsText = 172,
        kTargetText = 173,
        kResultText = 174,
        kChanceText = 176,
        kLevelText = 183,
    };
    switch (game) {
        case kPlinkoGame: return {kRiskText, kRowsText, kChanceText};
        case kDiceGame: return {kTargetText, kResultText, 0};
        case kCasesGame: return {kLevelText, kTargetText, kChanceText};
    }
    return {};
}

}  // namespace

void VK_QvCGameRankingDetailLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"vk_CGame_Rank_Ui.plist", "gamebase_replay_u.plist", "comm_msg_box_res.plist",
                     "VK_lobby_kuang_commmon.plist"});
    AddModalMask(this, 180);
    m_pMain = AddGroup(this, ScreenMiddle());
    m_pMain->setVisible(false);
    Sprite* frame = AddStretched(m_pMain, "VK_tc_3.png", {650, 656}, {});
    const auto close = [this](Ref* sender) { onBtnClose(sender); };
    PutAt(frame, CreateButton("VK_jjj_btn_x.png", "BtnCloseDetails", close), {622, 628});
    AddPlayer(frame);
    Label* game = AddText(frame, VK_LogicLayer::GetGameName(m_info.iGameId),
                          {40, {255, 234, 132}, kBold, kMiddle, Color3B(255, 254, 237)}, {440, 600});
    game->enableShadow({219, 40, 95, 255}, {2, -2});

    Sprite* panel = AddStretched(frame, "VK_tc_bg.png", {620, 454}, {325, 326});
    AddHeader(panel);
    AddResultBoxes(panel);
    m_pDrawing = AddGroup(panel, {310, 150});
    AddPlayButton(frame);
    ReadReplayFile();
}

void VK_QvCGameRankingDetailLayer::AddPlayer(Node* frame) {
    if (m_info.iUserId == User().iUserID) {
        m_info.iSex = User().iSex;
        m_info.szNickName.Set(User().szNickName);
    }
    Sprite* card = AddStretched(frame, "VK_rank_grxx_bg.png", {266, 64}, {155, 600});
    PutAt(card, MakeAvatar(UpToDate(FaceOf(m_info)), {68}), {34, 32});
    AddFrame(card, SexIcon(m_info.iSex), {92, 32}, {.scale = 0.8f});
    AddCutText(card, m_info.szNickName, {22, {251, 209, 182}, kSystem, kLeft}, {110, 32}, 150);
}

void VK_QvCGameRankingDetailLayer::AddHeader(Node* panel) const {
    constexpr int kFirstCaption = 165;
    constexpr float kColumn = 610 / 3.0f;
    const int64_t win = ToInt64(m_info.szMoney), bet = ToInt64(m_info.szBetMoney);
    const std::string won = Amount(win, kGrouped);
    const std::pair<std::string, float> values[] = {
        {Amount(bet, kGrouped), 22},
        {win > 0 && bet > 0 ? FormatText("%.2fx", static_cast<double>(win) / bet) : "0x", 22},
        {won, won.size() < 13 ? 22 : 20}};

    Sprite* header = AddStretched(panel, kDetailBox, {610, 100}, {310, 399});
    for (int i = 0; i < std::ssize(values); ++i) {
        const float x = (i + 0.5f) * kColumn;
        if (i > 0) AddFrame(header, "VK_rank_hf_line.png", {i * kColumn, 50});
        AddText(header, ActivityText(kFirstCaption + i), kDetailCaption, {x, 70});
        AddText(header, values[i].first, {values[i].second, kDetailValue, kBold}, {x, 32});
    }
}

void VK_QvCGameRankingDetailLayer::AddResultBoxes(Node* panel) {
    const std::array<int, 3> captions = ResultCaptions(m_info.iGameId);
    for (size_t i = 0; i < m_boxes.size(); ++i) {
        m_boxes[i] = AddStretched(panel, kDetailBox, {182, 48}, Vec2(110 + 200 * i, 34));
        AddText(m_boxes[i], ActivityText(captions[i]), kDetailCaption, {91, 64});
    }
}

void VK_QvCGameRankingDetailLayer::ShowResults(std::initializer_list<std::string> values) {
    constexpr Vec2 kPlacesOfTwo[] = {{187, 34}, {423, 34}};
    for (size_t i = 0; i < m_boxes.size(); ++i) {
        m_boxes[i]->setVisible(i < values.size());
        if (i >= values.size()) continue;
        if (values.size() == std::size(kPlacesOfTwo)) m_boxes[i]->setPosition(kPlacesOfTwo[i]);
        AddText(m_boxes[i], values.begin()[i], {24, kDetailValue, kBold}, MiddleOf(*m_boxes[i]))
            ->setName(FormatText("Result%d", i + 1));
    }
    m_pMain->setVisible(true);
}

void VK_QvCGameRankingDetailLayer::AddPlayButton(Node* frame) {
    constexpr int kPlayText = 175;
    ui::Button* button =
        CreateButton(kGreenButton, "BtnPlayGame", [this](Ref* sender) { onBtnPlay(sender); });
    button->setScale9Enabled(true);
    button->setContentSize({218, 76});
    AddText(button, ActivityText(kPlayText), {24, {33, 109, 18}, kBold}, MiddleOf(*button));
    PutAt(frame, button, {325, 52});
}

void VK_QvCGameRankingDetailLayer::ReadReplayFile() {
    Logic().m_iReplaySpinIndex = 0;
    const std::optional<ReplayFile> file = ReplayFile::Read();
    if (file && ReadReplayFileInDetail(*file)) return;
    LogReplayUse(kReplayMissing, file ? file->head.iGameID : 0, 0, 0, "");
    GameMsgBox::ShowUntilAnswered(LobbyText(kTextNoReplay), kMsgTell, this,
                                  [this](Ref* sender) { onBtnClose(sender); });
}

bool VK_QvCGameRankingDetailLayer::ReadReplayFileInDetail(const ReplayFile& file) {
    const bool isByHand = file.head.cVersion == kPlayedByHand;
    if (file.isCut || (!isByHand && file.head.cVersion != kPlayedByItself)) return false;
    Logic().m_llReplayTotalBet = file.head.llTotalBet;

    const Bytes records = AsBytes(file.records);
    const auto dice = [this](const auto& first) {
        if (first) RedrawDice(first->iSlider, first->iDice);
        return first.has_value();
    };
    const auto plinko = [this](const auto& first) {
        if (first) RedrawPlinko(first->iSetting, first->iCount);
        return first.has_value();
    };
    const auto cases = [this](const auto& first) {
        if (!first || !IsCasesBox(first->iLevel, first->iBox)) return false;
        RedrawCases(first->iBox, first->iLevel, first->iMultiplier);
        return true;
    };
    switch (file.head.iGameID) {
        case kDiceGame:
            return isByHand ? dice(ReadRecord<Dice_RePlay_Res>(records))
                            : dice(ReadRecord<Dice_AutoRePlay_Res>(records));
        case kPlinkoGame: return plinko(ReadRecord<Plinko_RePlay_Res>(records));
        case kCasesGame:
            return isByHand ? cases(ReadRecord<Cases_RePlay_Res>(records))
                            : cases(ReadRecord<Cases_AutoRePlay_Res>(records));
    }
    return false;
}

void VK_QvCGameRankingDetailLayer::onBtnPlay(Ref* sender) {
    LogReplayUse(kReplayLeadsToGame, m_info.iGameId, 0, 0, "");
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->IntoGame(m_info.iGameId, 0, 0, false);
    onBtnClose(sender);
}

void VK_QvCGameRankingDetailLayer::onBtnClose(Ref*) {
    const std::function<void()> onClosed = std::move(m_onClosed);
    removeFromParent();
    if (onClosed) onClosed();
}
