#include "lobby/union/tasks/VK_QvUnionTaskSelfItem.h"

#include "lobby/union/UnionParts.h"

using namespace unions;

namespace {

std::string DescribeTask(int kind, int64_t target) {
    enum { kWinCoinsText = 594, kCountText = 595, kWithoutNumberText = 596 };
    switch (kind) {
        case kTaskWithoutNumber: return FormatText(LobbyText(kWithoutNumberText));
        case kTaskInCounts: return FormatText(LobbyText(kCountText), target);
        case kTaskInMillions: return FormatText(LobbyText(kWinCoinsText), Amount(target, kShort));
        default: return {};
    }
}

void AddTaskProgress(Node* plate, const TaskStep& step) {
    Sprite* groove = AddFrame(plate, "VK_vip_jdt_bg.png", {240, 25}, {.scale = 0.85f});
    AddBar(groove, "VK_vip_jdt.png", step.Percent());
    const std::string numbers =
        FormatText("%s/%s", Amount(step.progress, kGrouped), Amount(step.target, kGrouped));
    AddDigits(groove, "VK_vip_font.fnt", numbers, MiddleOf(*groove) + Vec2(0, 4), {.kerning = -3});
}

}  // namespace

void VK_QvUnionTaskSelfItem::Build() {
    Node* plate = AddStretched(this, "VK_gh_player_bg.png", {887, 96}, {});
    const std::optional<TaskStep> step = TaskStep::Of(m_Task);
    if (!step) return;
    Label* description = AddText(plate, DescribeTask(m_Task.iTaskType, step->target),
                                 {24, kCrimson, kRegular, kLeft}, {31, 66});
    description->setDimensions(430, 46);
    description->setLineSpacing(-3);
    description->setAlignment(TextHAlignment::Left, TextVAlignment::Center);
    AddTaskProgress(plate, *step);
    AddFrame(plate, "VK_gh_icon_grjf.png", {565, 45});
    AddText(plate, FormatText("x%d", step->reward), {22, {204, 92, 2}, kBold, {0, 0}}, {598, 25});
    AddState(plate, step->state);
}

void VK_QvUnionTaskSelfItem::AddState(Node* plate, TaskStep::State state) {
    constexpr Vec2 kPlace = {783, 48};
    if (state != TaskStep::kClaimable) {
        AddFrame(plate, state == TaskStep::kAllClaimed ? kClaimedMark : "VK_gh_rw_wwc.png", kPlace);
        return;
    }
    ui::Button* button = AddButton(plate, kGreenButton, kCaptionClaim, "BtnClaim", [this] { Claim(); },
                                   kPlace, {.scale = 0.8f, .zoom = 0.03f});
    AddFrame(button, kRedDot, CornerOf(*button) - Vec2(20, 20), {.z = 100})->setTag(9999);
}
