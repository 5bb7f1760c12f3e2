#include "lobby/shop/items/ItemTable.h"

#include <gmock/gmock.h>

#include "common/GlobalGameInfo.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/items/VK_PackageItem.h"
#include "tests/kit/GameTest.h"

namespace {

using testing::ElementsAre;

class ItemTableTest : public GameTest {
protected:
    ItemTableTest() {
        Logic().ClearUserInfo();
        VK_LogicLayer::SetServerTime(WallSeconds());
        g_GlobalGameInfo.m_iLanguageType = 2;
        Ship("sheet VK_package.plist\n  VK_bag_bg_prop.png 150x150\n  ring.png 90x90\n");
        SpriteFrameCache::getInstance()->addSpriteFramesWithFile("VK_package.plist");
    }
    ~ItemTableTest() override { ItemTable::m_vcItemInfo.clear(); }

    void Read(const std::string& file) {
        writable.Write("prop_info_2.conf", file);
        ItemTable::GetItemInfoConfig();
    }
};

TEST_F(ItemTableTest, ReadsAnItemAndReadsItAnew) {
    Read("[101]\nprop_name = Old\n");
    Read(R"([101]
prop_name = Ring
prop_text = For all
prop_text_2 = Round!@and golden
buy_config = 3#1500#7|3#500|
award_config = 100##5000000000
pakage_use_once = 0
buy_start_time = 2024-01-01 00:00:00
)");
    const VK_ItemInfo ring = ItemTable::GetItemInfo(101);
    EXPECT_EQ(ring.prop_name, "Ring");
    EXPECT_EQ(ring.prop_text, "Round\nand golden");
    ASSERT_EQ(ring.buy_config.size(), 1u);
    EXPECT_EQ(ring.buy_config[0].price, 1500);
    EXPECT_THAT(ring.award_config, ElementsAre(100, 5'000'000'000));
    EXPECT_EQ(ring.pakage_use_once, 1);
    EXPECT_EQ(ring.prop_img_mial_scale, 1);
    EXPECT_EQ(ring.buy_start_time, 0) << "a sale without an end has no start either";
}

TEST_F(ItemTableTest, SellsOnlyWithinThePeriod) {
    const auto period = [](const char* start, const char* end) {
        return FormatText("mall_show = 1\nbuy_start_time = %s 00:00:00\nbuy_end_time = %s 00:00:00\n", start,
                          end);
    };
    Read("[1]\nmall_show = 1\n[2]\n" + period("2024-01-01", "2024-02-01") + "[3]\n" +
         period("2024-01-01", "2024-01-10") + "[4]\n" + period("2024-01-20", "2024-02-01") +
         "[5]\nmall_show = 1\nif_permanent = 1\n[6]\nmall_show = 0\n");
    for (int id = 1; id <= 7; ++id) EXPECT_EQ(ItemTable::JudgeItemPropBuy(id), id <= 2) << id;
}

TEST_F(ItemTableTest, ADownloadedPictureComesBeforeTheFrame) {
    Read("[101]\nprop_img_name = ring.png\n");
    std::string name;
    EXPECT_EQ(ItemTable::JudgeHavePropImg(101, name, 1), ItemTable::kNoPicture);
    EXPECT_EQ(ItemTable::JudgeHavePropImg(101, name), ItemTable::kFrame);
    WriteArt(writable, "picture ring.png 9x9");
    EXPECT_EQ(ItemTable::JudgeHavePropImg(101, name), ItemTable::kFile);
    EXPECT_EQ(name, writable.Path() + "ring.png");
}

TEST_F(ItemTableTest, FreeSpinsAreOrderedAmongTheirOwnPlaces) {
    std::vector<VK_ItemInfo> items = {{.prop_id = 703, .order_num = 4, .game_id = 80, .prop_value = 50},
                                      {.prop_id = 101, .order_num = 2},
                                      {.prop_id = 702, .order_num = 3, .game_id = 80, .prop_value = 10},
                                      {.prop_id = 701, .order_num = 1, .game_id = 81}};
    ItemTable::SortItemInfo(items);
    std::vector<int> ids;
    for (const VK_ItemInfo& item : items) ids.push_back(item.prop_id);
    EXPECT_THAT(ids, ElementsAre(703, 101, 702, 701));
}

TEST_F(ItemTableTest, ACellAsksItsWindowForTheCountAndTellsItOfTaps) {
    struct Store : IItemCallBackInterface {
        void CallBackClickItem(VK_ItemInfo& item) override { tapped = item.prop_id; }
        int64_t CallBackGetPropNum(int) override { return 5'000'000'000; }
        int tapped = 0;
    } store;
    Read("[101]\nprop_img_name = ring.png\n");
    const auto add = [&](int prop) {
        VK_PackageItem* cell = VK_PackageItem::create();
        cell->m_ItemInfo = ItemTable::GetItemInfo(prop);
        cell->m_iNumFromCallBack = 1;
        cell->m_pCallBack = &store;
        cell->setPosition(300, 300);
        scene->addChild(cell);
    };
    add(0);
    EXPECT_FALSE(Find("BtnShow") || Find("5000000000"));
    add(101);
    EXPECT_TRUE(Find("5000000000"));
    Tap("BtnShow");
    EXPECT_EQ(store.tapped, 101);
}

TEST_F(ItemTableTest, FreeSpinsCountDownToTheirEnd) {
    VK_PackageItem* cell = VK_PackageItem::createPreview(
        {.prop_id = 701, .prop_type = 7, .game_id = 80, .last_time = VK_LogicLayer::GetServerTime() + 30});
    cell->m_bShowTime = true;
    scene->addChild(cell);
    EXPECT_TRUE(Find("00:00:30"));
    StepSeconds(35);
    EXPECT_TRUE(Find("00:00:00"));
}

}  // namespace
