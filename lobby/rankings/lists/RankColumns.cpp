/*
 * Draws the cells of a ranking line into the node that the caller has put in `parent`, at fixed
 * distances from its left edge and with `y` as the line's height. Rows and the player's own bar go
 * through the same methods, so a changed x moves the column in both. Colours and the size of the
 * name come from the struct's fields; nothing is kept between calls.
 */
#include "lobby/rankings/lists/RankColumns.h"

#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/RankingParts.h"

using namespace rankings;

void RankColumns::AddFace(const AvatarFace& face, int sex, float raise) const {
    PutAt(parent, MakeAvatar(UpToDate(face), {68}), {117, y + raise});
    AddFrame(parent, SexIcon(sex), {208, y}, {.scale = 0.8f});
}

void RankColumns::AddNickName(std::string_view name) const {
    AddCutText(parent, name, {nameSize, textColor, kSystem, kLeft}, {233, y}, 145);
}

void RankColumns::AddAmount(int64_t amount, Currency currency) const {
    const bool isProp = currency == kProps;
    AddFrame(parent, isProp ? "VK_prop_01.png" : kCoinIcon, {400, y}, {.scale = isProp ? 0.4f : 0.54f});
    AddText(parent, Amount(amount, isProp ? kGrouped : kShort), {26, amountColor, kBold, kLeft}, {425, y});
}

void RankColumns::AddSignature(std::string_view signature) const {
    Label* label = AddText(parent, signature.empty() ? LobbyText(kTextNoSignature) : std::string(signature),
                           {20, textColor, kSystem, kLeft}, {564, y});
    // The fixed note needs no box. A real signature is held to 330 wide from x 564, so it ends at
    // 894 in a row of 904, and it wraps even where it has no spaces.
    if (signature.empty()) return;
    label->setDimensions(330, 73);
    label->setAlignment(TextHAlignment::Left, TextVAlignment::Center);
    label->setLineBreakWithoutSpace(true);
    label->setOverflow(Label::Overflow::Clamp);
}

void RankColumns::AddUnion(const UnionRankingInfo& info, const char* membersIcon) const {
    AddCutText(parent, info.szName, {24, textColor, kSystem, kLeft}, {82, y}, 233);
    AddFrame(parent, "VK_lb_rank_gh_icon_ghjf.png", {352, y}, {.scale = 0.8f});
    AddText(parent, Amount(info.iScore, kGrouped), {24, amountColor, kBold, kLeft}, {378, y});
    AddFrame(parent, membersIcon, {764, y});
    AddText(parent, FormatText("%d/%d", info.iMemberNum, info.iMaxMemberNum),
            {24, textColor, kRegular, kLeft}, {800, y});
}
