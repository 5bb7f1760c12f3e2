#include "tests/script/ScriptGames.h"

#include <cmath>

#include "framework/Files.h"
#include "framework/FormatText.h"
#include "lobby/news/popups/VK_PopActLayer.h"  // so that the program has these rooms
#include "script/application/ApplicationModules.h"
#include "script/cards/CardModules.h"
#include "script/casual/CasualGameModule.h"
#include "script/messages/MessageModules.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "tests/update/screens/DownloadVisit.h"

namespace {

constexpr const char* kWidgets = R"lua(
local widgets = {}

function widgets.label(parent, name, x, y)
    local label = engine.Label:createWithSystemFont("", "Arial", 34)
    parent:addChild(label:setPosition(x, y), 10, name)
    return label
end

function widgets.button(parent, title, x, y, click)
    local button = engine.Button:create("script_button.png"):setTitleText(title):setTitleFontSize(28)
    parent:addChild(button:addClickEventListener(click):setPosition(x, y), 10, title)
end

return widgets)lua";

constexpr const char* kFishGame = R"lua(
local widgets, casual = require "Widgets", casual_game
local view = wjGame.LuaBuyuGameView:GetInstance()
local player = wjLogic.LogicBase:shareLogicLayer():getUserInfo()
local game = casual.CasualGameLayer:create():AddPlist("fish.plist")
view:addChild(game, 0, "LuaBuyuGame")
game:addChild(engine.LayerGradient:create({r = 40, g = 130, b = 190, a = 255}, {g = 25, b = 70, a = 255}))

local coins, coinLabel = 0, widgets.label(game, "coins", 200, 670)
local function setCoins(now) coins = now coinLabel:setString("Coins: " .. now) end
setCoins(player.iMoney)
view:RegisterLuaHandler(3, setCoins)
widgets.button(game, "Shop", 960, 670, function() view:ShowChargeInfo(1, coins) end)
widgets.button(game, "Leave", 1160, 670, function() view:ShowChargeInfo(3, coins):CloseLuaGame() end)

casual.SetTrackResolution(960, 640)
casual.LoadTrack("tracks.txt", 1)
local school, bullets = {}, {}
for track = 1, 3 do
    for ahead = 0, 40, 20 do
        local fish = casual.CasualSprite:create(3, track, true, 4, ahead + 7 * track, 0)
        game:addChild(fish:GetShadowSprite(), 1):addChild(fish, 2, "fish")
        school[fish] = true
    end
end

local muzzle = {x = 640, y = 40}
local cannon = casual.GetFreeSpriteFromFrameName("cannon.png")
game:addChild(cannon:setPosition(muzzle), 4)
local finger = engine.EventListenerTouchOneByOne:create()
finger.onTouchBegan = function(touch)
    local aim = touch:getLocation()
    local angle = math.atan2(aim.x - muzzle.x, aim.y - muzzle.y)
    local bullet = casual.BulletSprite:createWithAni(casual.GetStringFrames("shot_%d.png"), 2, 0.1, 24, 0)
    bullet:UpdatePosition(muzzle.x, muzzle.y, math.deg(angle), 1)
    game:addChild(bullet, 3, "bullet")
    bullets[bullet] = angle
    cannon:setRotation(math.deg(angle))
end
engine.Director:getInstance():getEventDispatcher():addEventListenerWithSceneGraphPriority(finger, game)

local function remove(fish)
    school[fish] = nil
    fish:GetShadowSprite():removeFromParent()
    fish:removeFromParent()
end

local function hit(x, y)
    for fish in pairs(school) do
        local fx, fy = fish:getPositionX(), fish:getPositionY()
        local outline = {fx - 60, fy - 25, fx + 60, fy - 25, fx + 60, fy + 25, fx - 60, fy + 25}
        if casual.OccurCollision(outline, {x - 12, y, x + 12, y}) then
            remove(fish)
            setCoins(coins + 500)
            return true
        end
    end
end

game:SetUpdateFun(function()
    for fish in pairs(school) do
        if fish:UpdateFish(0) == 1 then remove(fish) end
    end
    for bullet, angle in pairs(bullets) do
        local x, y = bullet:UpdatePosition(bullet:getPositionX() + 40 * math.sin(angle),
                                           bullet:getPositionY() + 40 * math.cos(angle), math.deg(angle), 1)
        if hit(x, y) or y > 720 then bullets[bullet] = nil bullet:removeFromParent() end
    end
end))lua";

constexpr const char* kActivity = R"lua(
local widgets = require "Widgets"
local view = wjGame.LuaGameView:GetInstance()
local game = engine.LayerColor:create({r = 20, g = 90, b = 60, a = 255})
view:addChild(game, 0, "LuaGame")
local dice = widgets.label(game, "dice", 640, 420):setString("Roll the dice!")

local rolls = 0
widgets.button(game, "Roll", 540, 260, function()
    rolls = rolls + 1
    local message = com.Buffer:new()
    message:setWritePos(12)
    view:SendMsgToMainSocket(message:writeInt64(1000):writeInt32(rolls), 0xA010)
end)
widgets.button(game, "Leave", 740, 260, function() view:CloseLuaGame() end)

view:RegisterLuaHandler(1, function(message)
    message:setReadPos(4)
    if message:readUShort() ~= 0xA010 then return end
    message:setReadPos(12)
    dice:setString(("A %d wins %d"):format(message:readByte(), message:readInt64()))
end)
view:RegisterLuaHandler(8, function(code, text) dice:setString(text .. " (" .. code .. ")") end))lua";

constexpr const char* kSmallGame = R"lua(
local widgets = require "Widgets"
local lobby = wjGame.GameScene:shareLobbyLayer()
local coins = wjLogic.LogicBase:shareLogicLayer():getUserInfo().iMoney
local game = engine.LayerColor:create({r = 90, g = 50, b = 110, a = 255})
engine.Director:getInstance():getRunningScene():addChild(game, 2000, "SmallGame")
lobby:CallBackCommEvent(1)
local label = widgets.label(game, "coins", 640, 420):setString("Coins: " .. coins)

widgets.button(game, "Play", 540, 260, function()
    coins = coins + %d
    lobby:CallBackCommEvent(0, -1, 0, -1, coins, -1)
    label:setString("Coins: " .. coins)
end)
widgets.button(game, "Leave", 740, 260, function()
    lobby:CallBackCommEvent(2)
    lobby:CallBackCommEvent(25)
    game:removeFromParent()
end))lua";

struct SmallGame {
    int id;
    const char *folder, *script;
};
constexpr SmallGame kSmallGames[] = {{44, "lua_c_plinko_game", "PlinkoGameView.lua"},
                                     {46, "lua_c_dice_game", "DiceGameView.lua"},
                                     {49, "lua_c_cases_game", "CasesGameView.lua"}};

// Three waves from left to right. At -90 degrees a fish lies as in its picture.
std::string Tracks() {
    std::string file;
    for (int track = 1; track <= 3; ++track) {
        file += FormatText("[%d]", track);
        for (int step = 0; step < 200; ++step) {
            const double phase = step / 12.0 + track;
            file += FormatText("(%d,%d,%.1f)\n", step * 8 * track / 2 + 100,
                               static_cast<int>(100 + 125 * track + 30 * std::sin(phase)),
                               -90 - 15 * std::cos(phase));
        }
    }
    return file;
}

ResourceFiles FilesOfGame(const char* outline, const std::string& mainScript, const std::string& script) {
    const TempFolder art;
    WriteArt(art, std::string(outline) + "\npicture script_button.png 170x64 \"\" #2f9d5b");
    ResourceFiles files{
        {"game_install.bat", "1"}, {"src/Widgets.lua", kWidgets}, {"src/" + mainScript, script}};
    for (const std::string& path : FileUtils::getInstance()->listFiles(art.Path()))
        files.emplace_back("res/" + path.substr(art.Path().size()), *ReadWholeFile(path));
    return files;
}

}  // namespace

ScriptGames::ScriptGames(Stage& player, Visit& visit) : m_player(player), m_visit(visit) {
    const std::string servers = *ReadWholeFile(player.shipped.Path() + "server.conf");
    OfferDownloads(player, visit, {});
    player.shipped.Write("server.conf", servers + "\nresource_url = " + visit.server.Url("res") + "\n");
    OfferRooms(player, visit,
               {RoomType(kActivityGame, 1, "1000", "9000000", "100"),
                RoomType(kActivityGame, 2, "90000000", "0", "100")},
               {GameServer(kActivityGame, kServer, 1, room.Port()),
                GameServer(kActivityGame, kOtherServer, 2, otherRoom.Port())});
    Publish(visit.server, "res/2/", {});
    SetFishScript(kFishGame);
    SetActivityScript(kActivity);
    Publish(visit.server, "res/lua_c_common_game/", {{"src/Common.lua", "return {}"}});
    SetSmallGameScript(FormatText(kSmallGame, kSmallWin));
    for (const SmallGame& game : kSmallGames)
        WriteArt(player.writable,
                 FormatText("picture VK_mg_room_b_%d.png 200x240 \"Small game\" #7a4fa3", game.id));
    player.writable.Write("game_activity.conf", FormatText(R"([pop_activity]
pop_id = 1
start_time = 1970-1-1 0:0:0
end_time = 2024-1-31 23:0:0
activity_btn_show = 9999
acti_game_id = %d
lua_game_dir = act_dice
lua_game_main = DiceMain
)",
                                                           kActivityGame));
    room.On(kRoll, [](Bytes message) {
        const auto stake = ByteReader(message.subspan(sizeof(GameMsgHead))).Read<int64_t>();
        return RoomMessage(kRoll, Packed(int8_t{6}, stake * 6));
    });
}

void ScriptGames::SetFishScript(const std::string& script) {
    ResourceFiles files = FilesOfGame(R"(
sheet fish.plist
  fish_3_0.png 120x50 "><>" #f0a030
  fish_3_1.png 120x50 "><>" #f0c040
  shot_%d.png 0..1 16x28 "" #ffffff
  cannon.png 60x130 "" #8890a0)",
                                      "GameBuyuMainLayer.lua", script);
    files.emplace_back("res/tracks.txt", Tracks());
    Publish(m_visit.server, "res/game_fish/", files);
}

void ScriptGames::SetActivityScript(const std::string& script) {
    Publish(m_visit.server, "res/act_dice/", FilesOfGame("", "DiceMain.lua", script));
}

void ScriptGames::SetSmallGameScript(const std::string& script) {
    for (const SmallGame& game : kSmallGames)
        Publish(m_visit.server, FormatText("res/%s/", game.folder), FilesOfGame("", game.script, script));
}

bool ScriptGames::OpenFishGame() {
    m_player.Tap("pBtnGame200");
    m_player.StepSeconds(0.5f);
    if (m_player.Find(kDownloadQuestion)) m_player.Tap("OK");
    const bool isThere = m_player.RunUntil([&] { return m_player.Find("LuaByBaseView") != nullptr; });
    m_player.StepSeconds(0.5f);
    return isThere;
}

bool ScriptGames::OpenSmallGame(int game) {
    m_player.Tap("pBtnGame-3");
    m_player.StepSeconds(0.6f);
    m_player.Tap(FormatText("BtnMoreGame%d", game));
    return m_player.RunUntil([&] { return m_player.Find("SmallGame") != nullptr; });
}

bool ScriptGames::EnterActivity() {
    const size_t logins = room.Messages(kGameAuthenReq).size();
    m_player.Tap("pBtnActivity");
    const bool hasAsked = m_player.RunUntil([&] { return room.Messages(kGameAuthenReq).size() > logins; });
    m_player.Step(5);
    return hasAsked;
}
