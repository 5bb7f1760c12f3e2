// The modules "msg_proto" and "tcp_sock".
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "settings.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/RoomServer.h"
#include "tests/script/ScriptTest.h"

namespace {

class Messages : public ScriptTest {
protected:
    Messages() {
        Lua(R"lua(
            m, t = require 'msg_proto', require 'tcp_sock'
            function body(...) m.NewReqMsg() m.PushReqData(...) return m.GetHexString() end
            local function read(id, length) note(id - base, length, m.GetCString()) end
            local function ended(id, reason) note(id - base, 'end', reason) end
            function add(name) return t.addConnection(name, read, ended) - base end
            base = t.addConnection('first', print, print))lua");
    }
    ~Messages() override {
        Lua("t.clearAll()");
        Step(2);
    }
    // As `Eval` shows the whole message.
    static std::string Signed(const std::string& content) {
        return "'" +
               CharArrayToHexString(MakeMD5(content + std::string(settings::webMessageSalt)) + content) + "'";
    }
    static std::string Connect(const char* name, int port) {
        return Eval(FormatText("t.connect('%s', '127.0.0.1', %d) > 0", name, port));
    }
};

TEST_F(Messages, FieldsLieAlignedAndAreSigned) {
    Expect({
        {"body(1, -1, 5, 2)", "'FF00000002000000'"},
        {"body(2, 257, 3, -2, 4, 65537, 6, 4294967295, 7, 1.5)", "'0100FEFF01000000FFFFFFFF0000C03F'"},
        {"body(1, 9, 15, {1, -1}, 11, {}, 12, {7, 263})", "'0901000000FFFFFFFF0707'"},
        {"body(1, 9, 8, -5000000000)", "'0900000000000000000EFAD5FEFFFFFF'"},
        {"body(10005, 'abcdefg', 10003, 'a')", "'6162636465610000'"},
        {"m.GetReqPos(), m.GetBase64String()", "8 'YWJjZGVhAAA='"},
        {"m.MoveReqStep(-6) m.PushReqData(1, 0) m.ResetReqPos(4) return m.GetHexString()", "'61620064'"},
        {"body(5, 7) m.FillMsgHead(5, 1) return m.GetHexString()", Signed(Packed(1, 7))},
        {"body(1, 9) m.FillMsgHead(1, 2) return m.GetHexString()", Signed(Packed(2, 9))},
        {"body(5, 7) m.FillMsgHead() return m.GetHexString()", Signed(Packed(7))},
        {"body(5, 7) m.FillMsgHead(36) m.FillMsgHead(8, 3) return m.GetHexString()",
         Signed(Packed(0, 0, int64_t{3}, 7))},
    });
}

TEST_F(Messages, RepliesAreReadFieldByField) {
    Expect({
        {"m.ParseHexToRes('ffFFfeffFEFF0000FFFFFFFFFFFFFFFF0000C03F00000000000EFAD5FEFFFFFF6100626300')",
         "true"},
        {"m.GetData(1, 2, 3, 4, 5, 6, 7, 8)", "-1 255 -2 65534 -1 4294967295 1.5 -5000000000"},
        {"m.GetData(10003), m.GetCString(), m.GetResPos()", "'a' 'c' 35 37"},
        {"m.MoveResStep(-3) return m.GetData(20003) == 'a\\0b'", "true"},
        {"m.ResetResPos(1, -1) return m.GetArray(5, 0), m.GetResPos()", "{} 4 37"},
        {"m.ResetResPos(1, 10) return m.GetArray(3, 2), m.GetResPos()", "{-2 -2} 6 10"},
        {"m.ResetResPos(10) return m.GetCString()", "''"},
        {"m.ParseHexToRes('4142zz43'), m.GetResPos()", "false 0 2"},
        {"m.GetData(10002, 5)", "'AB' 0"},
        {"m.ParseBase64ToRes('!!!!'), m.GetResPos()", "false 8 2"},
        {"m.ParseBase64ToRes('YWJjZA=='), m.GetArray(10002, 2)", "true {'ab' 'cd'}"},
    });
}

TEST_F(Messages, MistakesAreErrorsWithTheirOwnWords) {
    Expect({
        {"body(1, 2, 3)", "!illegal arg Num in function 'msg_proto_pushReqData'\n arg num=3"},
        {"body(1, 2, 9, 1)", "!illegal msg type in function 'msg_proto_pushReqData'\n arg=3 type=9"},
        {"body(20001, 'a')", "!arg=1 type=20001"},
        {"body(15, 1)", "!no table error! type MSG_ARR in function 'msg_proto_pushReqData'\n arg=1 type=15"},
        {"body(1, 1, 12, {1, {}})",
         "!no number error! type MSG_ARR in function 'msg_proto_pushReqData' i=2 j=2 type=12"},
        {"body(5, 'x')", "!bad argument #2"},
        {"m.FillMsgHead(1, 2, 3)", "!illegal arg Num in function 'msg_proto_fillMsgHead'\n arg num=3"},
        {"m.FillMsgHead(11, {})", "!illegal msg type in function 'msg_proto_fillMsgHead'\n arg=1 type=11"},
        {"m.GetData(1, 18192)", "!illegal msg type in function 'msg_proto_getData'\n arg=2 type=18192"},
        {"m.GetArray(11, 3)", "!illegal msg type in function 'msg_proto_getArray'\n type=11 num=3"},
        {"body()", "!data len error in function 'msg_proto_getHexString'\n len=0"},
        {"m.GetBase64String()", "!data len error in function 'msg_proto_getBase64String'\n len=0"},
        {"m.ParseHexToRes('abc')", "!data len error in function 'msg_proto_parseHexToRes'\n len=3"},
        {"m.ParseBase64ToRes('')", "!data len error in function 'msg_proto_parseBase64ToRes'\n len=0"},
        // Nothing leaves the buffers.
        {"m.ResetReqPos(-1)", "!data len error"},
        {"m.ResetReqPos(102398) m.PushReqData(5, 1)", "!data len error"},
        {"m.NewReqMsg() m.ResetReqPos(102352) m.FillMsgHead()", "!len=102402"},
        {"m.NewReqMsg() m.FillMsgHead(8) m.FillMsgHead()", "!len=8"},
        {"m.FillMsgHead(102401)", "!data len error"},
        {"m.ResetResPos(1) m.MoveResStep(2147483647)", "!data len error"},
        {"m.ResetResPos(0, 102401)", "!data len error"},
        {"m.GetArray(28191, 13)", "!data len error"},
        {"m.ParseHexToRes(('41'):rep(102400)) m.GetCString()", "!msg_proto_getCString"},
        {"m.ParseHexToRes(('41'):rep(102401))", "!len=204802"},
        {"m.ParseBase64ToRes(('QUFB'):rep(40000))", "!data len error"},
        {"t.addConnection('a', print)", "!bad argument #3"},
        {"t.connect('nobody', 'a', 1), t.proxyConnect('nobody', 'a', 1, 'b', 2), t.diconnect('nobody'), "
         "t.sendMsg('nobody'), t.isConnected('nobody')",
         "-1 -1 -1 -1 false"},
        {"t.htons(0x51234), t.ntohs(1), t.htonl(1), t.ntohl(255, 'more')", "13330 256 16777216 4278190080"},
    });
}

TEST_F(Messages, AConnectionHearsEachFrameAndItsEnd) {
    ByteServer server({{Act::AwaitBytes(8), Act::Send(Framed("long one") + Framed("two"))}, {Act::Close()}});
    Expect({{"add('a'), t.addConnection('a', print, print), add('b')", "1 -1 2"},
            {"body(5, 7) return t.sendMsg('a'), t.connect('a', '127.0.0.1', 1)", "0 -1"}});
    EXPECT_EQ(Connect("a", server.Port()), "true");
    Expect({{"t.sendMsg('a')", "0"},
            {"body(18000, '', 18000, '') return t.sendMsg('a'), t.isConnected('a')", "-1 true"}});
    Step(3);
    EXPECT_EQ(server.Received().at(0), Framed(Packed(7)));
    Expect({{"t.diconnect('a', false), t.diconnect('b', 'no boolean'), t.isConnected('a')", "0 0 false"}});
    Step(2);
    EXPECT_EQ(Heard(), "1 8 'long one'|1 3 'two'|1 'end' 1|");

    EXPECT_EQ(Connect("a", server.Port()), "true");
    Step(3);
    EXPECT_EQ(Heard(), "1 'end' 0|");
    EXPECT_EQ(balanceChecks, 1) << "only after a loss";
    Expect({{"add('a'), add('b')", "3 4"}});
}

TEST_F(Messages, NamesThatNeverConnectedAreFreedAndCallbacksMayChangeTheList) {
    Lua("add('idle') t.diconnect('idle')");
    Step(2);
    Expect({{"add('idle')", "2"}});

    ByteServer server({{Act::Send(Framed("a") + Framed("b"))}});
    Lua(R"(t.addConnection('wild', function()
               for index = 1, 20 do add('more' .. index) end
               t.clearAll()
               error('in the callback')
           end, function(_, reason) note('wild', reason) t.diconnect('wild') t.clearAll() end))");
    Connect("wild", server.Port());
    Director::getInstance()->replaceScene(Scene::create());
    Step(4);
    EXPECT_EQ(Heard(), "'wild' 1|");
    Expect({{"add('wild'), add('more20')", "24 25"}});
}

TEST_F(Messages, AProxyIsUsedUntilThePlainConnect) {
    ByteServer proxy(
        {{Act::AwaitBytes(20), Act::Send("HTTP/1.1 200 OK\r\n\r\n"), Act::Pause(), Act::Send(Framed("hi"))}});
    ByteServer server({{}});
    Expect({{FormatText("add('a'), t.proxyConnect('a', '127.0.0.1', %d, '10.0.0.7', 99) > 0", proxy.Port()),
             "1 true"}});
    StepSeconds(1);
    EXPECT_THAT(proxy.Received().at(0), testing::StartsWith("CONNECT 10.0.0.7:99 "));
    EXPECT_EQ(Heard(), "1 2 'hi'|");
    Connect("a", server.Port());
    Step(2);
    EXPECT_EQ(server.Received().size(), 1U);
}

}  // namespace
