// The module "casual_game".
#include "script/casual/ObjectCollision.h"
#include "tests/script/ScriptTest.h"

namespace {

class Casual : public ScriptTest {
protected:
    Casual() {
        Ship("sheet fish.plist\n  fish_3_%d.png 0..2 40x20\n  shot.png 8x8\npicture coin.png 30x30");
        shipped.Write("t.txt", "[1](100,200,30)(110,211,40)\r\n (100,211,350)(100,220,10)");
        Lua(R"(
            c = casual_game
            layer = c.CasualGameLayer:create()
            stage():addChild(layer)
            layer:AddPlist('fish.plist')
            c.SetTrackResolution(1280, 720)
            c.LoadTrack('t.txt', 1)
            function shown(sprite)
                for index, frame in ipairs(c.GetFishFrames(3)) do
                    if frame == sprite:getSpriteFrame() then return index - 1 end
                end
            end)");
    }
    ~Casual() override { Lua("c.SetTrackReversal(false) c.ClearAllTrack() c.ClearPool()"); }
};

TEST_F(Casual, TrackFilesAreReadUpToTheirFirstFlaw) {
    const struct {
        std::string file, expected;  // the sizes of the tracks 5 and 6, and the start of the first
    } kCases[] = {
        {"[5](100,200,90.5)x(104,200,90)[6](0,0,45)", "2 1 133 225 90.5"},
        {"[5](3,8,3,4)", "1 0 4 9 3"},
        {"[5]( -9)(1,2", "1 0 -12 0 0"},
        {"[5](0,0,45)", "1 0"},
        {"[5](30000,0,0)", "1 0 -25536 0 0"},
        {"\n[5](1,2,3)", "0 0"},
        {"[5][6](1,2,3)", "0 0"},
        {"[5](3,0,0)[0](1,1,1)[6](1,1,1)", "1 0 4 0 0"},
        {"[5](3,0,0)(" + std::string(254, '1') + ")(1,1,1)[6](1,1,1)", "1 0 4 0 0"},
        {"[5](3,0,0)[0000000000000006](1,1,1)", "1 0 4 0 0"},
        {"", "0 0"},
    };
    Expect({{"c.SetTrackResolution(960, 640) return select(2, c.SetTrackResolution(0, 0))", "1.125"}});
    for (const auto& [file, expected] : kCases) {
        shipped.Write("case.txt", file);
        Lua("c.ClearAllTrack() c.LoadTrack('case.txt', 3)");
        EXPECT_EQ(Eval("c.GetTrackSize(5), c.GetTrackSize(6), c.GetTrackStartPos(5)"), expected) << file;
    }
    shipped.Write("case.txt", "[1](3,8,0)");
    Expect(
        {{"c.LoadTrack('case.txt', 5) return c.GetTrackSize(1)", "0"},
         {"c.LoadTrack('t.txt', 3) c.LoadTrack('case.txt', 4) return c.GetTrackSize(1)", "4"},
         {"c.LoadTrack('case.txt', 2) c.SetTrackReversal(true) return c.GetTrackStartPos(1)", "1276 711 180"},
         {"c.SetTrackReversal(nil)", "!error in function 'SetTrackReversal'"},
         {"c.LoadTrack('t.txt')",
          "!casual_game.LoadTrack has wrong number of arguments: 1, was expecting 2 \n"}});
}

TEST_F(Casual, AFishSwimsWithItsShadow) {
    Expect({
        {"c.PreloadFishFrame(0, 3, 100)", ""},
        {"#c.GetFishFrames(3), #c.GetStringFrames('fish_3_%d.png'), #c.GetStringFrames('shot.png')", "3 3 1"},
        {"c.GetFishFrames(4)", ""},
        {"c.GetStringFrames('%s%n')", ""},
        {"c.CasualSprite:create(4, 1, false, 1, 0, 0)", ""},
        {"fish, x, y, r = c.CasualSprite:create(3, 1, true, 2, 0, 0) shadow = fish:GetShadowSprite() "
         "layer:addChild(fish) layer:addChild(shadow) return fish, x, y, r",
         "<casual_game.CasualSprite> 100 200 120"},
        {"shadow:getOpacity(), shadow:getColor().r, xy(shadow)", "130 0 80 140"},
        {"shown(fish), fish:UpdateFish(0)", "0 0 100 200 120"},
        {"fish:UpdateFish(1) return shown(fish), shown(shadow), xy(fish)", "1 1 100 200"},
        {"fish:UpdateFish(5) fish:UpdateFish(2) return shown(fish), xy(shadow)", "1 90 151"},
        {"fish:SetAniSpeed(257)", ""},
        {"fish:LockFace(2)", ""},
        {"fish:UpdateFish(0) return shown(fish), fish:isFlippedX(), shadow:getRotation()", "2 true 0"},
        {"fish:PauseAnimation(true)", ""},
        {"fish:UpdateFish(0)", "1 100 220 0"},
        {"shown(fish), fish:isFlippedX()", "2 true"},
        {"fish:SetTrackPos(1)", ""},
        {"fish:isFlippedX(), fish:getPositionX(), xy(shadow)", "false 110 80 160"},
        {"c.ClearAllTrack() fish:LockFace(0) c.SetTrackReversal(true) return fish:SetExcursion(-10, 9)", ""},
        {"fish:getRotation(), xy(fish)", "310 1180 500"},
        {"fish:SetPosition(880, 420, 7)", ""},
        {"shadow:getRotation(), xy(shadow)", "7 380 240"},
        // Its shadow becomes another fish, which has no track and lives for two steps.
        {"shadow:removeFromParent() other = c.CasualSprite:create(3, 9, false, 0, 0, 1) "
         "return other == shadow, other:getOpacity(), fish:GetShadowSprite()",
         "true 255"},
        {"other:SetLifeFrame(7, 5)", ""},
        {"(other:UpdateFish(5)), (other:UpdateFish(1))", "0 1"},
    });
}

TEST_F(Casual, ANodeTellsItsEndOneStepLater) {
    Expect({
        {"node, x, y, r = c.CasualNode:create(1, 1, 1, 0) return node, x, y, r",
         "<casual_game.CasualNode> 110 211 130"},
        {"node:LockAngle(30)", ""},
        {"node:SetTrackPos(3)", ""},
        {"node:SetExcursion(1, 2)", ""},
        {"node:UpdateFish(1)", "0 101 222 30"},
        {"node:UpdateFish(0)", "0 101 222 30"},
        {"node:UpdateFish(2)", "1 101 222 30"},
        {"node:SetPosition(5, 6, 7)", ""},
        {"node:UpdateFish(1)", "0 5 6 7"},
    });
}

TEST_F(Casual, TheLayerStepsEvery50MillisecondsAndMovesHalfStepsBetween) {
    const auto frames = [](int count, int milliseconds) {
        for (int frame = 0; frame < count; ++frame) {
            Clock::advance(milliseconds / 1000.0 + 1e-7);
            Director::getInstance()->step(0);
        }
    };
    Lua(R"(
        early = c.CasualGameLayer:new():SetUpdateFun(noting('early'))
        stage():addChild(early) early:release()
        node = c.CasualNode:create(1, 1, 0, 0)
        layer:addChild(node)
        layer:SetUpdateFun(function() note((node:UpdateFish(0))) end))");
    frames(2, 25);
    EXPECT_EQ(Heard(), "");
    frames(1, 1);
    EXPECT_EQ(Heard(), "0|");
    frames(1, 24);
    Expect({{"xy(node)", "100 200"}});
    frames(1, 1);
    Expect({{"node:getRotation(), xy(node)", "125 105 205"}});
    frames(2, 26);
    Expect({{"node:getRotation(), xy(node)", "130 105 211"}, {"layer:SyncUpdate()", ""}});
    Heard();
    frames(1, 201);
    frames(9, 0);
    EXPECT_EQ(Heard(), "0|0|1|1|");
}

TEST_F(Casual, ThePoolHandsOutWhatHasLeftTheStage) {
    Lua("function slots(bullet) local all = {} for _, child in ipairs(bullet:getChildren()) do "
        "all[#all + 1] = child:isVisible() and {child:getNumberOfRunningActions(), xy(child)} end return all "
        "end");
    Expect({
        {"c.EnableDebugConsole(1), c.SetShadowSkew(1, 2)", "nil"},
        {"c.InitPoolCacheSize(3, 5) c.InitPoolCacheSize(1, 1) return c.GetMemLeakInfo()",
         "'CasualSprite[3] BulletSprite[5] NSprite[0]'"},
        {"frames = c.GetFishFrames(3) return c.BulletSprite:create(frames[1], 0)", ""},
        {"c.BulletSprite:createWithAni({}, 1, 0.1)", ""},
        {"c.BulletSprite:create(frames[1], 1, 2)", "!3, was expecting 2 or 4"},
        {"shot = c.BulletSprite:createWithAni(frames, 9, 0.1, 21, 8) return slots(shot)",
         "{{1 -10 0} {1 10 0} {1 0 8}}"},
        {"layer:addChild(shot) return shot:UpdatePosition(5, 6, 90, 2)", "5 6"},
        {"shot:removeFromParentAndCleanup(false) "
         "return c.BulletSprite:create(frames[1], 1) == shot, slots(shot), shot:getScale(), xy(shot)",
         "true {{0 0 0} false false} 1 0 0"},
        {"c.GetFreeSpriteFromFile('none.png')", ""},
        {"c.GetFreeSpriteFromFrameName('none.png')", ""},
        {"c.GetFreeSpriteFromFrame(nil)", "!error in function 'GetFreeSpriteFromFrame'"},
        // It leaves with its parent, and once more after a script has put it back.
        {"coin, purse = c.GetFreeSpriteFromFrameName('shot.png'), engine.Node:create() return coin",
         "<engine.Sprite>"},
        {"purse:addChild(coin:setOpacity(9)) "
         "for time = 1, 2 do layer:addChild(purse) purse:removeFromParent() end "
         "return c.GetFreeSpriteFromFile('coin.png') == coin, c.GetFreeSpriteFromFrame(frames[1]) == coin",
         "true false"},
        {"coin:getParent(), coin:getOpacity(), coin:getContentSize().width", "nil 255 30"},
        {"fish = c.CasualSprite:create(3, 1, false, 1, 0, 0):setName('fish') stage():addChild(fish) "
         "c.ClearPool() return c.GetMemLeakInfo()",
         "'CasualSprite[1] BulletSprite[0] NSprite[0]'"},
        {"shot:UpdatePosition(1, 1, 1, 1)", "!invalid 'self'"},
    });
    Lua("layer:removeFromParent()");  // with it go the sheet and the lists of frames
    Step(3);
    Expect({{"fish:UpdateFish(0)", "0 100 200 120"}});
    Lua("fish:removeFromParent()");
}

TEST_F(Casual, OutlinesMeetOutlinesAndCircles) {
    Lua("square = {0, 0, 10, 0, 10, 10, 0, 10}");
    Expect({
        {"c.OccurCollision(square, {5, 5, 50, 5}), c.OccurCollision(square, {-5, 5, 50, 5})", "true false"},
        {"c.OccurCollision({4, 4}, square), c.OccurCollision({-4e9, -4e9, 4e9, 0, 0, 4e9}, {1, 1})",
         "true true"},
        {"c.PtInCircle(square, 5, -3, 4), c.PtInCircle(square, 5, 5, 2), c.PtInCircle(square, 5, 5, 99)",
         "true false true"},
        {"c.PtInCircle({0, 0, 0, 10}, 3, 5, 3.9), c.PtInCircle({0, 0, 0, 10}, 3, 15, 4)", "true false"},
        {"c.PtInCircle({0, 0, 100, 50}, 50, 28, 4), c.PtInCircle({0, 0, 100, 50}, 50, 50, 4)", "true false"},
        {"c.OccurCollision(square)",
         "!casual_game.OccurCollision has wrong number of arguments: 1, was expecting 2"},
        {"c.OccurCollision(square, {1, 2, 3})", "!#2"},
        {"c.PtInCircle({1, 2, 3, 'x'}, 1, 1, 1)", "!pair 2"},
    });
    using enum ObjectCollision::Region;
    const std::vector<CollisionPoint> square{{0, 0}, {10, 0}, {10, 10}, {0, 10}},
        arrow{{0, 0}, {10, 5}, {0, 10}}, bar{{-5, 4}, {15, 4}, {15, 6}, {-5, 6}};
    const std::tuple<ObjectCollision::Outline, int, int, int> kCases[] = {
        {square, 5, 5, kInside},   {square, 15, 5, kOutside}, {square, 10, 10, kOnVertex},
        {square, 5, 10, kOnEdge},  {square, 10, 5, kInside},  {square, 0, 5, kOutside},
        {square, -1, 0, kOutside}, {arrow, 5, 5, kInside},    {arrow, 12, 5, kOutside},
        {arrow, 4, 2, kOnEdge},    {arrow, -3, 10, kOutside}};
    for (const auto& [outline, x, y, region] : kCases)
        EXPECT_EQ(ObjectCollision::PtInRegion(outline, x, y), region) << x << "," << y;
    EXPECT_TRUE(ObjectCollision::TwoPolygonIntersect(square, bar));
    EXPECT_FALSE(ObjectCollision::TwoLineIntersect({0, 0}, {10, 10}, {9, 0}, {6, 5}));
    EXPECT_FLOAT_EQ(ObjectCollision::Distance({0, 0}, {3, 4}, {4, -3}), 5);
}

}  // namespace
