#include "games/betting/missile/Missile_JPRuleLayer.h"

#include "common/MoneyText.h"
#include "framework/ModalMask.h"

namespace ns_brmissile {

namespace {

enum JackpotLine {
    kJpTitleLine = 27,
    kJpFromLine,
    kJpHowLine,
    kJpTierLine,
    kJpStakeLine,
    kJpShareLine,
    kJpMultipleLine = 41
};

Node* AddAwardRow(ui::ListView* list) {
    ui::Layout* row = ui::Layout::create();
    row->setContentSize({774, 70});
    AddFrame(row, "XK_missile_popup_bg_table.png", MiddleOf(*row));
    list->pushBackCustomItem(row);
    return row;
}

void PutCell(Node* row, const std::string& text, const Vec2& place) {
    AddText(row, text, {22, {227, 225, 255}, kMedium}, place);
}

Vec2 TierColumn(int column) { return {222 + 159 * static_cast<float>(column), 34}; }

std::string StakeOf(int level) { return Amount(Room().GetTotalBetMoney(level), kShort); }

std::string StakesOf(const Missile_RoomInfo::JpAwards& group) {
    const auto& rows = Room().m_iJpAward;
    const auto lowest = static_cast<int>(std::find(rows.begin(), rows.end(), group) - rows.begin());
    const auto highest = static_cast<int>(rows.rend() - std::find(rows.rbegin(), rows.rend(), group)) - 1;
    const std::string first = StakeOf(lowest);
    return lowest == highest ? first : FormatText("%s-%s", first, StakeOf(highest));
}

std::string AwardText(int award) {
    if (award >= 1) return FormatText(MissileText(kJpMultipleLine), award);
    return FormatText(MissileText(kJpShareLine), FormatText("%.2f%%", std::abs(award / 100.0)));
}

void FillAwardTable(ui::ListView* list) {
    constexpr const char* kTitles[kTiers] = {"MINI", "MINOR", "MAJOR", "GRAND"};
    const Node* texts = FindPart(list, "Panel_1");
    SetText(texts, "Text_1", FormatText(MissileText(kJpFromLine), StakeOf(Room().m_iJpMinBetIndex)));
    SetText(texts, "Text_2", MissileText(kJpHowLine));
    list->setScrollBarEnabled(false);

    Node* header = AddAwardRow(list);
    AddFrame(header, "XK_missile_popup_bg_line.png", {74, 36});
    PutCell(header, MissileText(kJpTierLine), {112, 52});
    PutCell(header, MissileText(kJpStakeLine), {37, 20});
    for (int column = 0; column < kTiers; ++column) PutCell(header, kTitles[column], TierColumn(column));

    for (const Missile_RoomInfo::JpAwards& group : Room().m_vcJpGroup) {
        Node* row = AddAwardRow(list);
        PutCell(row, StakesOf(group), {63, 34});
        for (int column = 0; column < kTiers; ++column)
            PutCell(row, AwardText(group[column]), TierColumn(column));
    }
}

}  // namespace

void Missile_JPRuleLayer::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 180);
    Node* page = PutAt(this, SceneFile::createNode("Missile_rule.csb"));
    Node* frame = page->find("bg");
    if (frame) {
        SetPicture(frame->getParent(), "bg", "XK_missile_popup_bg.png");
    } else {
        frame = AddFrame(page, "XK_missile_popup_bg.png");  // there must be a way to close it
    }
    AddText(frame, MissileText(kJpTitleLine), {30, {95, 29, 184}, kMedium}, {MiddleOf(*frame).x, 406});
    PutCloseRule(this, frame, "XK_missile_popup_close.png", {780, 405});
    if (auto* list = page->find<ui::ListView>("ListView_1")) FillAwardTable(list);
}

}  // namespace ns_brmissile
