// The module "com".
#include "app/GameApplication.h"
#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "script/com/LineNodes.h"
#include "script/com/LuaHttp.h"
#include "script/com/Strings.h"
#include "script/com/TextInput.h"
#include "script/com/WebSprite.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/Speaker.h"
#include "tests/script/ScriptTest.h"
#include "tests/update/ResourceServer.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Com = ScriptTest;

TEST_F(Com, ABufferKeepsWidthsAndSigns) {
    Lua("b = com.Buffer:new()");
    Expect({
        {"b, b:getLength(), com.Buffer:new(-1):getLength()", "<com.Buffer> 0 0"},
        {"b:writeByte(-1):writeUByte(511):writeShort(-2):writeUShort(65534):writeInt32(-1):writeUInt32("
         "4294967295)"
         ":writeInt64(-5e9):writeUInt64(2^63):writeFloat32(1.5):getWritePos()",
         "34"},
        {"b:readByte(), b:readUByte(), b:readShort(), b:readUShort(), b:readInt32(), b:readUInt32()",
         "-1 255 -2 65534 -1 4294967295"},
        {"b:readInt64(), b:readUInt64() == 2^63, b:readFloat32(), b:getReadPos()", "-5000000000 true 1.5 34"},
        {"b:setReadPos(32)", ""},
        {"b:readInt32(), b:readString(9), b:getLength()", "0 '' 34"},
        {"b:setReadPos(2147483647) return b:readInt64()", "0"},
        {"b:setReadPos(-1)", "!error in function 'com.Buffer:setReadPos'"},
        {"b:readString(0)", "!error in function"},
        {"b:writeString('a', -1)", "!error in function"},
        {"b:setWritePos(2147483647) return b:writeInt64(1):getLength()", "34"},
        {"b:writeInt32()", "!com.Buffer:writeInt32 has wrong number of arguments: 0, was expecting 1 \n"},
        {"b = com.Buffer:new():writeString('abc', 5):writeString('abcdef', 4):writeString('abcdef', 4, "
         "false) "
         "return b:readString(5), b:readString(4), b:readString(4), b:getReadPos()",
         "'abc' 'abc' 'abc' 13"},
        {"b:setWritePos(9)", ""},
        {"b:writeString('x', 3):getLength()", "13"},
        {"b:setWritePos(14) return b:writeData(b):getLength()", "27"},
        {"b:saveToFile('" + writable.Path() + "dump')", ""},
    });
    const std::string content("abc\0\0abc\0xbcd", 13);
    EXPECT_EQ(ReadWholeFile(writable.Path() + "dump"), content + '\0' + content);
    Step();
    Expect({{"b:getLength()", "!invalid 'self'"}, {"com.Buffer:new():writeData(b)", "!no longer exists"}});
}

TEST_F(Com, ArchivesAreUnpackedAndOnlyNativeCodeSendsRequests) {
    const std::string archive = writable.Write("a.zip", Zipped({{"in.txt", "inside"}}));
    writable.Write("b.zip", "half of it");
    const std::string damaged = writable.Path() + R"(\\b.zip)";
    Expect({{FormatText("com.LuaZip:uncompress('%s', '%sout'), com.LuaZip:uncompress('none', 'x'), "
                        "com.LuaZip:uncompress('%s', 'x')",
                        archive, writable.Path(), damaged),
             "true true false"},
            {"com.LuaHttp:sendRequest('url', 'get', 7)", "7"},
            {"com.LuaHttp:sendRequest('url', 'get')", "!was expecting 3"}});
    EXPECT_EQ(ReadWholeFile(writable.Path() + "out/in.txt"), "inside");

    WebServer server;
    server.Serve("a", "page");
    std::string heard;
    for (const char* method : {"Get", "delete"})
        common_ns::LuaHttp::sendRequest(server.Url("a"), method,
                                        [&](const HttpResponse& it) { heard += it.data + "|"; });
    Step(3);
    EXPECT_EQ(heard, "|page|");
    EXPECT_EQ(server.Requests("a").at(0).method, "DELETE");
}

TEST_F(Com, EffectsAreSpacedOutAndMusicBeginsAgain) {
    Ship("sound a.mp3 5\nsound b.mp3 5\nsound m.mp3 0.5\nsound n.mp3 0.5");
    Speaker speaker;
    Expect({{"s = com.SoundManage:getInstance() return s:GetAllAttribute()", "0.5 0.5 true true"},
            {"s:PlaySoundByFile('a.mp3'), s:PlaySoundByFile('b.mp3'), s:PlaySoundByFile('none.mp3', true)",
             "-1 -1 -1"},
            {"s:PlayMusicByFile('n.mp3', true), s:PlayMusicByFile('m.mp3', true)", "-1 -1"}});
    Step(4);
    EXPECT_THAT(speaker.Now(), ElementsAre("a.mp3 50%", "m.mp3 50%"));
    StepSeconds(0.7f);
    Lua("loop = s:PlaySoundByFileLoop('a.mp3') s:SetVolumeInfo(0.25, 1):PauseMusic()");
    EXPECT_THAT(speaker.Now(), ElementsAre("a.mp3 100% paused", "b.mp3 100% paused", "m.mp3 25% paused",
                                           "a.mp3 50% looping paused"));
    Expect(
        {{"s:ResumeMusic():ResumeSound():SetSoundOpen(false):SetBackgroundMusicOpen(false):GetAllAttribute()",
          "0.25 1 false false"},
         {"s:PlaySoundByFile('a.mp3', true), s:PlaySoundByFileLoop('a.mp3'), s:PlayMusicByFile('m.mp3', "
          "true, true)",
          "-1 -1 -1"}});
    EXPECT_THAT(speaker.Now(), ElementsAre("a.mp3 50% looping"));

    Lua("s:StopSoundByID(loop):SetAllAttribute(0.5, 0.5, true, true)");
    for (const char* stop : {"PauseSound():StopBackgroundMusic()", "StopAllSound():StopBackgroundMusic()",
                             "StopAnySoundAndMusic()"}) {
        Lua(std::string("s:PlaySoundByFile('a.mp3') assert(s:PlayMusicByFile('m.mp3', true, true) > 0) s:") +
            stop);
        Step(6);
        EXPECT_THAT(speaker.Now(), IsEmpty()) << stop;
    }
    Lua("s:PlaySoundByFile('a.mp3')");
    NotificationCenter::getInstance()->postNotification(g_strAppEnterBack);
    Step(6);
    EXPECT_THAT(speaker.Now(), IsEmpty());
}

TEST_F(Com, AFieldUndoesWhatItsFilterRefuses) {
    Lua("f = com.TextInput:create('hint', {width = 200, height = 40}, 'Arial', 20.5) "
        "stage():addChild(f:setName('field'):setPosition(300, 300))");
    auto* field = Find<common_ns::TextInput>("field");
    const std::tuple<int, const char*, bool> kCases[] = {
        {2, "12", true},   {2, "12a", false},   {2, "-1", false}, {4, "-12", true},  {4, "1-2", false},
        {8, "-1.5", true}, {8, "1.2.3", false}, {16, "aZ", true}, {16, "a1", false}, {18, "a1", true},
        {24, "a", false},  {0, "1", false},     {0, "", true},    {-1, "é ?", true}, {-1, "veto", false}};
    field->setTextChangedCallback([](auto*, const std::string& text) { return text != "veto"; });
    for (const auto& [mask, text, passes] : kCases) {
        Lua(FormatText("f:setInputLimit(%d):setText('set')", mask));
        field->openKeyboard();
        field->typeText(text);
        field->closeKeyboard();
        EXPECT_EQ(field->getText(), passes ? text : "set") << mask << " " << text;
    }
    field->setEnterClickedCallback([](auto*) { Lua("note('enter')"); });
    Expect(
        {{"f:setEditDidBeginCallback(1), f:setEditDidEndCallback(2), f:setEnterClickedCallback(3), "
          "f:setTextChangedCallback(4)",
          "1 2 3 4"},
         {"f:editBoxEditingDidBegin(f):isEditting(), f:editBoxEditingDidEnd(f):isEditting()", "true false"},
         {"f:editBoxTextChanged(f, 'ok'):editBoxTextChanged(f, 'veto'):editBoxReturn(f):getText()", "'ok'"}});
    EXPECT_EQ(Heard(), "'enter'|");
}

TEST_F(Com, ALabelCutsItsStripAndRolls) {
    Ship("picture digits.png 200x30\nsheet s.plist\n  strip.png 220x30");
    SpriteFrameCache::getInstance()->addSpriteFramesWithFile("s.plist");
    Texture2D* texture = TextureCache::getInstance()->addImage("digits.png");
    SpriteFrameCache::getInstance()->addSpriteFrame(
        make<SpriteFrame>(texture, Rect(0, 0, 36, 30), true, Vec2(2, 0), Size(40, 30)), "trimmed");
    Lua(R"(function glyphs(label) local all = {}
               for _, glyph in ipairs(label:getChildren()[1]:getChildren()) do
                   local cut = glyph:getTextureRect()
                   all[#all + 1] = glyph:isVisible() and {glyph:getPositionX(), cut.x, cut.y, cut.width}
               end
               return label:getContentSize().width, unpack(all)
           end
           L = com.LabelAscII l = L:create('digits.png', '0123456789', 2))");
    Expect({
        {"l:GetSingleSize().height, glyphs(l:SetString('305'))",
         "30 64 {0 60 0 20} {22 0 0 20} {44 100 0 20}"},
        {"glyphs(l:SetNum(42))", "42 {0 80 0 20} {22 40 0 20} false"},
        {"glyphs(l:SetString('x1'))", "42 {0 80 0 20} {22 20 0 20} false"},
        {"l:setOpacity(9):setColor({r = 7}) local all = l:getChildren()[1] return all:getOpacity(), "
         "all:getColor().r",
         "9 7"},
        {"l:SetNum(0):ShowRollingNum(100, 2):UpdateRolling(0.5), l:GetNum()", "0 25"},
        {"l:UpdateRolling(9), l:GetNum(), l:UpdateRolling(0)", "0 100 1"},
        {"l:ShowRollingNum(-3, 1):UpdateRolling(1e30), l:GetNum(), l:ShowRollingNum(8, 0):GetNum()",
         "0 -3 8"},
        {"(glyphs(l:SetNum(5, '%060d%n'):SetNum(6))), (glyphs(l:SetNum(5, 'x')))", "1362 20"},
        {"(glyphs(L:createWithFrameName('strip.png', '0123456789+'):SetNum(12, '%+d')))", "60"},
        {"frame = engine.SpriteFrameCache:getInstance():getSpriteFrameByName('trimmed') "
         "return glyphs(L:createWithFrame(frame, '01'):SetString('01'))",
         "40 {0 0 0 16} {20 0 16 20}"},
        {"l = L:new():SetNum(3) return l:initWithFrame(frame, '', 0), L:create('none.png', "
         "'0'):SetNum(0):GetNum()",
         "true 0"},
    });
}

class WebPictures : public ScriptTest {
protected:
    WebPictures() {
        Ship("picture small.png 10x10\npicture large.png 40x40");
        Lua("W = com.WebSprite W:setCachePath('web/') W:loadCacheConfig()");
    }
    std::string Picture(const char* name) const { return *ReadWholeFile(shipped.Path() + name); }
    // The width of a new sprite at once, and once all requests have ended.
    std::string Widths(const std::string& url) {
        Lua("w = W:new() stage():addChild(w) w:resetUrl('" + url + "', nil)");
        const std::string first = Eval("w:getContentSize().width");
        StepSeconds(0.2f);
        return first + " " + Eval("w:getContentSize().width");
    }
    WebServer server;
};

TEST_F(WebPictures, OneRequestServesAllWhoStillWait) {
    server.Serve("a", Picture("small.png"));
    server.Serve("bad", "no picture");
    std::string told;
    for (const char* path : {"a", "bad"})
        common_ns::WebSprite::create(server.Url(path), nullptr,
                                     [&, path](auto*, bool ok) { told += ok ? path : "-"; });
    Expect({{"W:create(1, 2, 3), W:getCachePath()", "3 'web/'"},
            {"url = '" + server.Url("a") +
                 "' one, two = W:new(), W:new() stage():addChild(one):addChild(two) "
                 "return one:resetUrl(url, engine.Node:create())",
             ""},
            {"for time = 1, 2 do two:resetUrl(url, engine.Node:create()) end two:resetUrl('', nil)", ""}});
    StepSeconds(1.2f);
    Expect(
        {{"one:getContentSize().width, one:getChildrenCount(), two:getContentSize().width, "
          "two:getChildrenCount()",
          "10 0 0 1"}});
    EXPECT_THAT(told, testing::AnyOf("a-", "-a"));
    EXPECT_EQ(server.Requests("a").size(), 1U);
    EXPECT_THAT(FileUtils::getInstance()->listFiles(writable.Path() + "web"),
                testing::UnorderedElementsAre(writable.Path() + "web/" + MakeMD5(server.Url("a")),
                                              writable.Path() + "web/cacheDate.conf"));
}

TEST_F(WebPictures, ACopyIsCheckedAfterAnHour) {
    const std::string url = server.Url("a");
    const auto later = [](int seconds) { Clock::setWall((Clock::wallSeconds() + seconds) * 1000); };
    server.Serve("a", Picture("small.png"));
    EXPECT_EQ(Widths(url), "0 10");
    later(3600);
    EXPECT_EQ(Widths(url), "10 10");
    EXPECT_EQ(server.Requests("a").size(), 1U);
    later(1);
    EXPECT_EQ(Widths(url) + Widths(url), "10 1010 10");
    EXPECT_EQ(server.Requests("a").size(), 2U);

    server.Serve("a", Picture("large.png"));
    StepSeconds(1);
    later(4000);
    Lua("W:loadCacheConfig()");
    StepSeconds(1.1f);
    EXPECT_THAT(FileUtils::getInstance()->getValueMapFromFile(writable.Path() + "web/cacheDate.conf"),
                IsEmpty());
    Lua("W:new():resetUrl('" + url + "', nil)");  // nobody keeps the one that asks
    EXPECT_EQ(Widths(url) + "," + Widths(url), "10 40,40 40");
}

TEST_F(WebPictures, WithoutAnAnnouncedSizeOnlyADamagedCopyIsFetchedAgain) {
    ByteServer silent(
        {{Act::AwaitBytes(9), Act::Send("HTTP/1.1 200 OK\r\n\r\n" + Picture("large.png")), Act::Close()}});
    const std::string url = FormatText("http://127.0.0.1:%d/", silent.Port());
    writable.Write("web/" + MakeMD5(url + "good"), Picture("small.png"));
    writable.Write("web/" + MakeMD5(url + "damaged"), "junk");
    EXPECT_EQ(Widths(url + "good"), "10 10");
    EXPECT_EQ(Widths(url + "damaged"), "0 40");
}

TEST_F(Com, ASceneIsDraggedAwayFromItsLeftEdge) {
    const struct {
        Vec2 from, to;
        float seconds;
        bool goes;
    } kCases[] = {{{34, 300}, {768, 300}, 3, true},
                  {{35, 300}, {768, 300}, 3, false},
                  {{10, 300}, {410, 300}, 0.5f, true},
                  {{10, 300}, {410, 300}, 1, false},
                  {{10, 100}, {400, 700}, 0.2f, false}};
    Director& director = *Director::getInstance();
    for (const auto& [from, to, seconds, goes] : kCases) {
        Lua(R"(top = com.MoveBackScene:new()
               local below = engine.EventListenerTouchOneByOne:create()
               below.onTouchBegan = function() return true end
               below.onTouchCancelled = function() note('cancelled') end
               engine.Director:getInstance():pushScene(top):getEventDispatcher()
                   :addEventListenerWithSceneGraphPriority(below, top))");
        Step();
        Drag(from, to, seconds);
        StepSeconds(0.3f);
        EXPECT_EQ(director.getRunningScene() == scene, goes) << from.x << " " << to.x << " " << seconds;
        EXPECT_EQ(director.getRunningScene()->getPositionX(), 0);
        EXPECT_EQ(Heard(), from.x < 35 && from.y == to.y ? "'cancelled'|" : "");
        director.popScene();
    }
    Expect(
        {{"top = com.MoveBackScene:create() engine.Director:getInstance():runWithScene(top) "
          "return top:getTouchZorder(), top:setTouchZorder(5):getTouchZorder(), top:isMoveEnabled()",
          "100 5 true"}});
    Step();
    Drag({10, 300}, {900, 300});
    StepSeconds(0.3f);
    Expect({{"top:getPositionX(), top:setMoveEnabled(false):isMoveEnabled()", "0 false"}});
    Drag({10, 300}, {900, 300});
    Expect({{"top:getPositionX()", "0"}});
}

TEST_F(Com, TheSceneBelowShowsWhileItIsDraggedAndACancelledDragGoesBack) {
    scene->addChild(LayerColor::create({255, 0, 0, 255}));
    Lua("top = com.MoveBackScene:create():addChild(engine.LayerColor:create({b = 255, a = 255})) "
        "engine.Director:getInstance():pushScene(top)");
    Step();
    Window& window = *Director::getInstance()->getWindow();
    window.touchesBegin({0}, {{10, 300}});
    window.touchesMove({0}, {{810, 300}});
    window.touchesBegin({1}, {{20, 500}});  // a second finger changes nothing
    window.touchesEnd({1}, {{20, 500}});
    if (const std::string file = writable.Path() + "drag.png"; Screenshot(file)) {
        const Image picture = *Image::load(file);
        EXPECT_EQ(picture.pixels[4 * 790], 255);
        EXPECT_EQ(picture.pixels[4 * 810 + 2], 255);
    }
    window.touchesCancel({0}, {{810, 300}});
    StepSeconds(0.3f);
    Expect({{"stage() == top, top:getPositionX()", "true 0"}});
}

TEST_F(Com, NodesAreLinedUp) {
    using namespace common_ns;
    const auto add = [&](float width, float height) {
        Node* node = Node::create();
        node->setContentSize({width, height});
        node->setAnchorPoint({0.5f, 0.5f});
        scene->addChild(node);
        return node;
    };
    Node *a = add(10, 4), *hidden = add(99, 99), *b = add(20, 0), *c = add(15, 3);
    hidden->setVisible(false);
    c->setScale(2);
    EXPECT_EQ(LineChildNodesX(scene, 5, 0, 7, TextHAlignment::Center, false), 70);
    EXPECT_THAT((std::array{a->getPositionX(), b->getPositionX(), c->getPositionX()}),
                ElementsAre(-30, -10, 20));
    LineChildNodesX(scene, 5, 100, NAN, TextHAlignment::Right, true);
    EXPECT_EQ(a->getPosition(), Vec2(95, 7));
    EXPECT_EQ(LineChildNodesY(scene, 1, 50, NAN, TextVAlignment::Top, false), 11);
    EXPECT_THAT((std::array{a->getPositionY(), b->getPositionY(), c->getPositionY()}),
                ElementsAre(41, 7, 47));

    scene->removeAllChildren();
    for (int count = 0; count < 7; ++count) c = add(50, 40);
    EXPECT_EQ(LineTable(scene, 3, 10, 0, 5, NAN, -30), 130);
    EXPECT_EQ(c->getPosition(), Vec2(-60, -10));

    shipped.Write("words.conf", "[a]\nwon = %s wins %d %n\n");
    EXPECT_EQ(getStringStatic("won", "words.conf", std::nullopt, "", "Ann", 5), "Ann wins 5 %n");
}

}  // namespace
