// Props and what they are exchanged for.
#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>
#include <string>
#include <vector>

#include "common/PropId.h"
#include "common/Sums.h"
#include "framework/Bytes.h"
#include "framework/framework.h"

// The sum, or the nearest possible one and never less than `least`.
template <class Number>
Number AddAmount(Number value, int64_t amount, Number least = std::numeric_limits<Number>::min()) {
    return static_cast<Number>(
        std::clamp<int64_t>(Plus(value, amount), least, std::numeric_limits<Number>::max()));
}

// A time in seconds, so many days later.
inline int AddDays(int time, int64_t days) {
    return AddAmount<int>(time, std::clamp<int64_t>(days, INT32_MIN, INT32_MAX) * 86400, 0);
}

// What the item table says of a prop.
struct VK_ItemInfo {
    struct BuyInfo {
        int currency_id = 0;  // a prop
        int price = 0;        // in hundredths
        int buy_extra = 0;    // its amount for who uses the prop up
    };
    int prop_id = 0;
    int prop_type = 0;     // as PropInfo::iPropType
    int if_permanent = 0;  // 1: it never ends
    int package_show = 0;  // 1: it lies in the bag
    int pakage_use_once = 1;
    std::vector<BuyInfo> buy_config = {};
    // Its worth: a kind (1 coins, 1001 props of that kind) and an amount.
    std::vector<int64_t> value_config = {};
    int min_version = 0;  // older versions of the application don't show it

    std::string prop_name = {}, prop_text = {};
    // Files of the writable folder or frames; the second is for mails.
    std::string prop_img_name = {}, prop_img_name_mial = {};
    float prop_img_mial_scale = 1, prop_img_award_scale = 1;
    // A skeleton. It plays the one animation and then the other for ever, or without that the first.
    std::string eff_spine_name = {}, prop_ani_name = {}, prop_ani_name_loop = {};
    int order_num = 0;     // lists begin with the lowest
    int if_exclusive = 0;  // 1: it has a tag that says so
    int if_showdays = 0;   // days on its tag
    int use_event = 0;     // an action of the lobby; -1 it's used in amounts, -2 it starts free spins

    // In the mall.
    int mall_show = 0, new_flag = 0, if_show_the_base = 0;
    int max_num = 0;
    int buy_start_time = 0, buy_end_time = 0;  // server seconds; 0 leaves that end open
    std::vector<int64_t> award_config = {};    // coins
    int add_charm_value = 0, buy_prop_lottery_limit = 0;

    // Windows fill these in their own copies, all but the last from the record of a free-spin prop.
    int game_id = -1, sub_id = 0, last_time = 0;
    int64_t prop_value = 0;
    WeakRef<Node> show_cell = {};

    void Clear() { *this = {}; }
};

#pragma pack(push, 1)

struct PropInfo {
    int32_t iPropID = 0;
    int32_t iPropType = 0;  // 0 counted, -1 used up, 7 one record for each iBuff1, others last for days
    int32_t iPropNum = 0;
    int32_t iLastTime = 0;  // its end in server seconds; -1 never
    int32_t iGameID = 0;
    FixedText<32> szPropBuff = {};  // an amount, such as a bet
    int32_t iBuff1 = 0;
    int32_t iBuff2 = 0;
};
static_assert(sizeof(PropInfo) == 60);

// A way to pay, and what it adds in percent.
struct GetGwChargeInfo {
    int32_t iChannelID;
    int32_t iPercent;
};
static_assert(sizeof(GetGwChargeInfo) == 8);

// A prop for diamonds.
struct ChangeShopItem {
    int32_t iItemID;
    int32_t iDiamondNum;
    int32_t iPropID;
    int32_t iPropNum;
};
static_assert(sizeof(ChangeShopItem) == 16);

#pragma pack(pop)

// The cannon of the fish game, which is prop 501.
struct CannonInfo {
    int iHave = 0;
    int iEndTime = 0;  // server seconds
    int iState = 0;    // 1 on trial, 2 bought
    int iUseID = 0;    // 501 the plain one, 502 the winged one
    int iHave7Days = 0, iHave30Days = 0, iHave90Days = 0;
    int iTrialUsed = 0;
};
