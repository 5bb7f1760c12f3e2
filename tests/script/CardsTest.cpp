// The modules "pz" and "rummy", and the downloader of "pzcommon".
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/RoomServer.h"
#include "tests/script/ScriptTest.h"
#include "tests/update/ResourceServer.h"

namespace {

using Cards = ScriptTest;

TEST_F(Cards, HelpersAnswerOnTheirClass) {
    Ship("sheet s.plist\n  s.png 4x4\nskeleton card\n  skins gold\n  play flip 0.5");
    shipped.Write("a.conf", "[s]\nkey = %s\n");
    Lua("C = rummy.Common");
    Expect({
        {"C:getSystemMS(), C:GetNowTime_MilliSecond_Phone()", "1705320000000 1705320000000"},
        {"C:isSameDay(0, 86399), C:isSameDay(0, 365 * 86400), C:isSameDay(2^62, 2^62)", "true false false"},
        {"C:getLocalTime(3723), C:getLocalTime(2^62)", "'1970/01/01 01:02:03' '-'"},
        {"C:getTopBarHeight(), C:getIOSStateBarHeight(), C:isPad(), C:isEnVersion()", "44 0 false false"},
        {"C:getString('key', 'a.conf', 's'), C:getString('no', 'a.conf', 's'), C:getString('no', 'a.conf', "
         "'s', 'x')",
         "'%s' '' 'x'"},
        {"C:bitAt(5, 34), C:bitAt(5, 1), C:bitAtLength(240, 4, 3), C:bitAtLength(-1, 28, 6), "
         "C:bitAtLength(-1, 0, 32)",
         "1 0 7 63 0"},
        {"C:ip_i2s(16777343), C:ip_s2i('127.0.0.1'), C:ip_s2i('x')", "'127.0.0.1' 16777343 4294967295"},
        {"C:checkFB('bad')", "'bad'"},
        {"C:createWithJsonFile('none.json', 'none.atlas'), C:createWithBinaryFile('none.skel', 'card.atlas')",
         "nil nil"},
        {"card = C:createWithBinaryFile('card.skel', 'card.atlas', 'gold', 2) "
         "card:setStartListener(noting('start')) "
         "return C:setAnimation(card, 'flip'), card:update(0), C:createWithJsonFile('card.json', "
         "'card.atlas', 2)",
         "class <engine.SkeletonAnimation> <engine.SkeletonAnimation>"},
        {"C:AddPlist('s.plist'), engine.SpriteFrameCache:getInstance():getSpriteFrameByName('s.png'), "
         "C:RemovePlist('s.plist')",
         "class <engine.SpriteFrame> class"},
        {"rummy.HttpInterface:sendBlockHttpMsg(1, 2, 3)", ""},
        {"rummy.HttpInterface:sendAsyncHttpMsg(1, 2)",
         "!rummy.HttpInterface:sendAsyncHttpMsg has wrong number"},
        {"row = C:createMixLabel('ab一二c', {fontFile = 'none.ttf', fontSize = 20}, 'Arial') local texts = "
         "{} "
         "for index, label in ipairs(row:getChildren()) do texts[index] = label:getString() end "
         "local last = row:getChildren()[3]:getBoundingBox() "
         "return texts, math.abs(last.x + last.width - row:getContentSize().width) < 0.01, last.y",
         "{'ab' '一二' 'c'} true 0"},
        {"C:createMixLabel('a\\255', {}, ''):getChildrenCount()", "0"},
    });
    EXPECT_EQ(Heard(), "start(0 'flip')");
    shipped.Write("forbidden.txt", "bad\r\n\nugly\n一二\nlast");
    shipped.Write("a.conf", "[s]\nkey = new\n");
    Expect({{"C:checkFB('bad ugly bad 一二 last')", "'*** **** bad ** last'"},
            {"C:clearConfCache(''):getString('key', 'a.conf', 's')", "'new'"}});
}

TEST_F(Cards, AConnectionTellsItsDelegateUntilThatIsCollected) {
    ByteServer server({{Act::AwaitBytes(6), Act::Send(Framed("a") + Framed("b") + Framed("c") + Framed("d"))},
                       {Act::Send(Framed("e")), Act::Close()}});
    Lua(FormatText(R"(
        logic = rummy.LuaNetLogic:new()
        logic.delegate = {
            CallbackDelSocketNode = function(self, index, reason) note(index, 'end', reason) end,
            CallbackTCPReadData = function(self, index, buffer)
                local letter = string.char(buffer:readUByte())
                note(index, letter)
                if letter == 'a' then error('in the delegate') end
                if letter == 'c' then return false end
            end}
        sock = pz.TcpClientSock:new(7, logic, 4096, 4096):retain()
        function connect() return sock:ConnectServer('127.0.0.1', %d) > 0 end)",
                   server.Port()));
    const auto poll = [&] {
        for (int frame = 0; frame < 3; ++frame, Lua("sock:ReadSocketNodeData()")) Step();
    };
    Expect({{"sock, sock:GetIniSocketIndex(), sock:GetIniNetLogic() == logic, logic",
             "<TcpClientSock> 7 true <rummy.LuaNetLogic>"},
            {"sock:IniProxyInfo('127.0.0.1', 1, 2, '', '')", ""},
            {"connect(), sock:ClearProxyInfo():IsSocketConnectOK(), "
             "sock:SendMsg(com.Buffer:new():writeShort(0x4241))",
             "true true 6"}});
    poll();
    EXPECT_EQ(server.Received().at(0), Framed("AB"));
    EXPECT_EQ(Heard(), "7 'a'|7 'b'|7 'c'|7 'end' 0|");

    Expect(
        {{"connect() sock:SetINetLogic(nil):SetINetLogic(logic):DisconnectServer(5, true) "
          "logic = nil collectgarbage() collectgarbage() return connect(), sock:GetIniNetLogic()",
          "true nil"}});
    poll();
    EXPECT_EQ(Heard(), "7 'end' 5|");
    EXPECT_EQ(balanceChecks, 1) << "only after a loss";
    Lua("sock:release()");
}

TEST_F(Cards, TheServicesAreThoseOfTheFramework) {
    WebServer server;
    server.Serve("a", "page");
    Lua("url = '" + server.Url("a") + R"('
        web, layer = pz.PZWebClient:shareWebClient(), pz.PZGameLayer:create()
        stage():addChild(layer:SetLuaHttpAsyResHandle(noting('reply'))))");
    Expect({
        {"pz.MakeMD5(com.Buffer:new():writeString('abc', 3, false))", "'900150983cd24fb0d6963f7d28e17f72'"},
        {"pz.PZHttpClient:AddDNSInfo('cards.test', '127.0.0.1')", "class"},
        {"pz.PZLocalData:sharedLocalData():setIntegerForKey('k', 4) return "
         "pzcommon.PZLocalData:sharedLocalData():getIntegerForKey('k')",
         "4"},
        {"pz.PZRemoveChildManage == pzcommon.PZRemoveChildManage, web == "
         "pzcommon.PZWebClient:shareWebClient()",
         "true true"},
        {"web:AsyncGetWebsiteContent(url, layer, 1, '')", ""},
        {"web:AsyncGetWebsiteContent(url)", "!was expecting 4"},
        {"web:SetProxyUrl('http://127.0.0.1:1') web:IniTcpServerInfo('a', 1) return "
         "web:GetHttpMD5Packet('a')",
         ""},
        {"web:SetAsyTimeOut(15):SetBlockConnectionKeepAlive(15):SetAnsyConnectionKeepAlive(15)"
         ":SetNetDisable(true) return layer:BlockGetWebsiteContent(url)",
         "3"},
        {"web:SetNetDisable(false) return layer:BlockGetWebsiteContent(url), web:GetLastBlockConnectIP(), "
         "web:ClearProxyUrl():GetLastBlockHttpResHead():sub(1, 12)",
         "0 '127.0.0.1' 'HTTP/1.1 200'"},
        {"web:AsyncGetWebsiteContentEx(url, layer, 2):AsyncPZGameLayerDestory(layer):AsyncStopReq(layer, 2)",
         "false"},
        {"web:AsyncGetWebsiteContentEx(url, layer, 3):AsyncGetWebsiteContentEx(url, layer, "
         "4):AsyncStopReq(layer, 3)",
         "true"},
    });
    StepSeconds(0.5f);
    EXPECT_EQ(Heard(), "reply('4')");
}

TEST_F(Cards, DownloadsAreToldToTheDelegate) {
    WebServer server;
    server.Serve("a.zip", Zipped({{"in.txt", "inside"}}));
    Publish(server, "set/", {{"b.txt", "b"}}, "123");
    Lua("url, folder = '" + server.Url() + "', '" + writable.Path() + R"('
        d, logic = pz.PZFileDowndloader:shareFileDownloader(), rummy.LuaPZDownloadLogic:new():retain()
        logic.delegate = setmetatable({}, {__index = function(_, event)
            return function(self, ...) noting(event:gsub('CallBack', ''):gsub('Download', ''))(...) end
        end}))");
    const auto told = [&](const std::string& request) {
        EXPECT_EQ(Eval(request), "<pzcommon.PZFileDowndloader>");
        StepSeconds(1);
        return Heard();
    };
    using testing::HasSubstr;
    for (const char* how : {"true", "true, false, folder .. 'out'", "false, true, folder .. 'out'"})
        EXPECT_THAT(told(FormatText("d:SingleFileDownload(url .. 'a.zip', folder, logic, %s)", how)),
                    testing::EndsWith("UnZipBegin('a.zip')UnZipOK('a.zip')"))
            << how;
    EXPECT_EQ(ReadWholeFile(writable.Path() + "out/in.txt"), "inside");
    EXPECT_THAT(told("d:SetResourceUpdateExtraUrlPathMode(true):ResourceUpdate(url .. 'set/files.dat', "
                     "folder, logic)"),
                testing::AllOf(HasSubstr("VerFileDone()"), HasSubstr("ProcessSize('files.dat' 40 40 0 1)"),
                               HasSubstr("FileDone('b.txt' 1 1)"), HasSubstr("VerAllDownOK(")));
    EXPECT_THAT(told("d:SetProxyUrl('http://127.0.0.1:1'):SingleFileDownload(url .. 'a.zip', folder, logic)"),
                testing::StartsWith("Error('a.zip' "));
    EXPECT_EQ(told("d:ClearProxyUrl():SingleFileDownload(url .. 'a.zip', folder, logic):StopFileDownload()"),
              "");
    EXPECT_EQ(told("d:SingleFileDownload(url .. 'a.zip', folder, logic):AsyncPZGameLayerDestory(logic)"), "");
    Expect(
        {{"d:EnableStopCallback(true)", ""},
         {"d:ResourceUpdate(url, folder)",
          "!pzcommon.PZFileDowndloader:ResourceUpdate has wrong number of arguments: 2, was expecting >=3"},
         {"d:SingleFileDownload(url, folder, logic, true, 1)", "!invalid bDeal302 in function"}});
    Lua("d:SetResourceUpdateExtraUrlPathMode(false) logic:release()");
}

}  // namespace
