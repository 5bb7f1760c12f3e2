/*
 * Builds the nodes that present rewards and spreads them around a common origin. A burst is two
 * flashes of one skeleton, with the picture and the amount riding on slots of the lower one. The
 * shape of the window is asked anew at each call and decides the spacing, the scale and how many
 * awards go in a row.
 */
#include "common/award/AwardBurst.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Skeletons.h"

namespace {

ExSkeletonAnimation* CreateFlash(const std::string& once, const std::string& loop) {
    auto* flash = ExSkeletonAnimation::createWithBinaryFile("eff_spine_VK_baojiang.skel",
                                                            "eff_spine_VK_baojiang.atlas");
    PlayMotion(flash, {once, loop});
    return flash;
}

bool IsPortrait() {
    const Size window = Director::getInstance()->getWinSize();
    return window.height > window.width;
}

}  // namespace

Node* CreateAwardBurst(Node* picture, Node* amount) {
    Node* burst = Node::create();
    burst->setCascadeOpacityEnabled(true);
    ExSkeletonAnimation* below = CreateFlash("cx_down", "loop_down");
    AttachToSlot(below, "shuzi", amount);
    AttachToSlot(below, "daoju", picture);
    burst->addChild(below);
    // Added second at the same z order, so it is drawn over the lower flash and what rides on it.
    burst->addChild(CreateFlash("cx_up", "loop_up"));
    return burst;
}

std::string AwardAmountText(int64_t amount) {
    // 99,999 is still written in full, and 100,000 is the first to be shortened.
    return MoneyText(amount, amount <= 99999 ? kDigits : kShort, false, {.showsPointZero = true});
}

Label* CreateAwardAmount(const std::string& text) {
    return Label::createWithBMFont("WY_tybj_font.fnt", text);
}

Node* CreateAwardCount(int64_t amount, bool isInDays) {
    constexpr float kGap = 10;
    Node* holder = Node::create();
    holder->setCascadeOpacityEnabled(true);
    std::vector<Node*> row = {CreateAwardAmount(AwardAmountText(amount))};
    if (isInDays) row.push_back(Sprite::createWithSpriteFrameName("VK_tybj_days.png"));
    for (Node* part : row) holder->addChild(part);
    ComMethod::BePlacedInTheMid(row, {isInDays ? -kGap / 2 : 0, 0}, kGap, {0, -5});
    return holder;
}

void LayOutAwards(const std::vector<Node*>& awards) {
    struct Fit {
        float apart, scale;
    };
    // One, two, three, more.
    constexpr Fit kLandscape[] = {{220, 1}, {280, 0.8f}, {260, 0.8f}, {220, 0.7f}};
    constexpr Fit kPortrait[] = {{180, 1}, {240, 0.65f}, {220, 0.65f}, {180, 0.55f}};
    if (awards.empty()) return;
    // Four and more share the last entry. The return above matters here, as a size of 0 would give
    // index -1, which wraps around to a huge one.
    const size_t index = std::min<size_t>(awards.size(), 4) - 1;
    const Fit& fit = IsPortrait() ? kPortrait[index] : kLandscape[index];
    // Half the distance between the outer centres. Five awards in landscape are 220 apart, so they
    // stand from -440 to 440.
    float x = -fit.apart * static_cast<float>(awards.size() - 1) / 2;
    for (Node* award : awards) {
        award->setPosition(x, 0);
        award->setScale(fit.scale);
        x += fit.apart;
    }
}

// At the spacings above, five in landscape span 880 between the outer centres and four in portrait
// 540. LayOutAwards sets no limit itself, so keeping to this number is up to the caller.
int MostAwardsInRow() { return IsPortrait() ? 4 : 5; }
