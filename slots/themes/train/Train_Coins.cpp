#include "slots/themes/train/Train_Coins.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/train/Train_GameLogic.h"

namespace SLOTCOMMON_NS::Train {

namespace {

struct CoinLayout {
    float scale;
    Vec2 places[kMostCoins];
};
constexpr CoinLayout kCoinLayouts[kMostCoins] = {
    {1, {}},
    {0.5f, {{-30, 30}, {30, -30}}},
    {0.4f, {{-40, 40}, {0, 0}, {40, -40}}},
    {0.4f, {{-30, 30}, {-30, -30}, {30, 30}, {30, -30}}},
    {0.4f, {{-40, 40}, {-40, -40}, {0, 0}, {40, 40}, {40, -40}}},
    {0.34f, {{-28, 46}, {-28, 0}, {-28, -46}, {28, 46}, {28, 0}, {28, -46}}},
};

const CoinLayout& LayoutOf(int count) { return kCoinLayouts[std::clamp(count, 1, kMostCoins) - 1]; }

}  // namespace

Vec2 getBonusPos(int count, int index) {
    return LayoutOf(count).places[std::clamp(index, 0, kMostCoins - 1)];
}

float getBonusScale(int count) { return LayoutOf(count).scale; }

int RandomCoin() {
    static constexpr int kKinds[] = {1,  2,  3,  4,   5,   8,   10,  20,        25,         30,
                                     40, 50, 80, 100, 150, 200, 250, kMiniCoin, kMinorCoin, kMajorCoin};
    return kKinds[Random::between(0, std::ssize(kKinds) - 1)];
}

const char* SkeletonOfCoin(int kind) {
    return kind == kTrainCoin ? "slot_S_bonus2_Eff_VezereZoraz" : kCoinSkeleton;
}

void PlayCoinSound(bool isTrain) {
    Slot_BaseSound::PlayEffectSound(isTrain ? "train_train_appear" : "train_bonus_appear");
}

std::string MoneyOfMultiple(int64_t multiple) {
    return ComMethod::GetMonyString(TrainLogic().TimesBet(multiple));
}

Label* createBonusMulLabel(int multiple) {
    static constexpr float kScaleByLength[] = {1, 1, 1, 0.9f, 0.8f, 0.7f};
    const std::string text = MoneyOfMultiple(multiple);
    Label* label = Label::createWithBMFont(kMoneyFont, text);
    label->setScale(text.size() < std::size(kScaleByLength) ? kScaleByLength[text.size()] : 1);
    label->setPosition(-5, 0);
    return label;
}

Sprite* createBonusJP(int kind) {
    switch (kind) {
        case kMiniCoin: return CreateSlotPicture("slot_vado_symbols_2_mini.png");
        case kMinorCoin: return CreateSlotPicture("slot_vado_symbols_2_minor.png");
        case kMajorCoin: return CreateSlotPicture("slot_vado_symbols_2_major.png");
        default: return nullptr;
    }
}

ExSkeletonAnimation* MakeCoin(int kind, const Motion& motion, float badgeShift) {
    ExSkeletonAnimation* coin = CreateSkeleton(kCoinSkeleton);
    if (kind > 0) AttachToSlot(coin, "num", createBonusMulLabel(kind));
    if (Sprite* badge = createBonusJP(kind)) {
        badge->setPositionX(badgeShift);
        AttachToSlot(coin, "num", badge);
    }
    PlayMotion(coin, motion);
    return coin;
}

}  // namespace SLOTCOMMON_NS::Train
