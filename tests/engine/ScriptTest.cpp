// Scripts and native code: what they tell each other, and what they keep of each other.
#include <gmock/gmock.h>

#include <numeric>

#include "engine/engine.h"
#include "engine/script/Binding.h"
#include "engine/script/Xxtea.h"
#include "engine/script/bindings/EngineBindings.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

// A native object with one function of every kind.
class Machine : public Node {
public:
    static Machine* create() { return make<Machine>(); }
    // Counts the destroyed ones for the tests about lifetime; it is shared, so a test sets it to
    // zero first.
    ~Machine() override { ++gone; }
    std::string echo(const std::string& text) const { return text; }
    // Takes 64 bits because a Lua number is a double and is exact only up to 2^53.
    int64_t addLong(int64_t left, int64_t right) const { return left + right; }
    void setSpeed(float speed, bool atOnce) {
        log += (atOnce ? "!" : "") + std::to_string(static_cast<int>(speed));
    }
    // An overload that scripts reach under the same name; the log shows by # which one was chosen.
    void setName(int number) { log += "#" + std::to_string(number); }
    void setName(const std::string& name) override { log += name; }
    void whenDone(std::function<bool(Machine*, int)> callback) { done = std::move(callback); }
    // Touches a member after leaving the parent, so whoever makes the call must hold the object
    // until it is over.
    void leave() {
        removeFromParent();
        log += "left";
    }

    std::string log;
    std::function<bool(Machine*, int)> done;
    static inline int gone = 0;
};

#pragma pack(push, 1)
// Packed, coins lies at offset 1, where an eight-byte number is not aligned, so access to the
// field has to cope with that. It is no Ref: a script that makes one also owns it.
struct Wallet {
    ~Wallet() { ++gone; }
    char color = 0;
    int64_t coins = 5;
    static inline int gone = 0;
};
#pragma pack(pop)

class ScriptTest : public GameTest {
protected:
    // Runs once for the suite; what is registered here stays for all its tests.
    static void SetUpTestSuite() {
        ScriptModule module("test");
        // A tuple becomes several results, in its order.
        module.function("swap", [](int a, const std::string& b) { return std::tuple(b, a); })
            .function("sum",
                      [](ScriptRest<int> numbers) {
                          // Takes all arguments from here on, however many there are.
                          return std::accumulate(numbers.values.begin(), numbers.values.end(), 0);
                      })
            .function("grow", [](Rect rect, float by) { return Rect(rect.origin, rect.size * by); })
            .function(
                "reverse",
                [](std::vector<Vec2> points) { return std::vector<Vec2>(points.rbegin(), points.rend()); })
            .function("keep", [](const Value& value) { return value; })
            .function("mix", [](Color4B color, std::optional<int> alpha) { return alpha ? *alpha : color.a; })
            .function("limit", [](int most) { return most; })
            .named("iMaxValue")
            .function("quiet", [](int) { return 1; })
            .silent()
            .constant("kVersion", 3);
        // Comes before Machine, which names the engine's Node as its base.
        offerEngineToScripts();
        // The trailing true is the default for the last argument of setSpeed. Both forms of
        // setName share a name and are told apart by the type of the argument. Properties without
        // a setter can only be read.
        module.type<Machine, Node>("Machine")
            .function("create", Machine::create)
            .method("echo", &Machine::echo)
            .method("addLong", &Machine::addLong)
            .method("setSpeed", &Machine::setSpeed, true)
            .method("setName", pick<void(int)>(&Machine::setName))
            .method("setName", pick<void(const std::string&)>(&Machine::setName))
            .method("whenDone", &Machine::whenDone)
            .method("leave", &Machine::leave)
            .method("join", [](Machine* self, Node* other) { self->addChild(other); })
            .property("log", [](Machine* self) { return self->log; })
            .property("count", [] { return 42; });
        // Both names lead to the same class, so an object made through one also has the functions
        // registered under the other.
        ScriptModule("older", ScriptModule::TypeNames::Plain)
            .type<Machine, Node>("Engine")  // the same class under another name
            .method("getLog", [](Machine* self) { return self->log; });
        // The same field twice, once open and once only for reading, so a test can write through
        // one and look through the other.
        module.type<Wallet>("Wallet")
            .constructor<>()
            .method("destroy", destroyOwnedObject)
            .field("coins", &Wallet::coins)
            .readOnly("coinsLeft", &Wallet::coins);
    }
    // What scripts own goes with their garbage.
    void TearDown() override { Run("collectgarbage()"); }

    // The values of an expression as a text, or its error.
    static std::string Eval(const std::string& expression) {
        // The first script catches the error and leaves a function that remembers the results; the
        // call after it fetches them as one text. On failure the message takes the place of the
        // first value. A second value of false is still shown, only nil is left out.
        Run("local ok, a, b = pcall(function() return " + expression + " end) " +
            "function outcome() return b ~= nil and tostring(a) .. ' ' .. tostring(b) or tostring(a) end");
        return callGlobalScript<std::string>("outcome");
    }
    static void SetGlobal(const char* name, Ref* object) {
        // Pushing adds one value to the Lua stack and setting the global takes it off again, so
        // the stack stays level.
        pushObject(ScriptHost::getInstance()->getState(), object);
        lua_setglobal(ScriptHost::getInstance()->getState(), name);
    }
    static bool Run(const std::string& script) { return ScriptHost::getInstance()->executeString(script); }
};

}  // namespace

TEST_F(ScriptTest, ConvertsArgumentsAndResults) {
    // Numbers lose their fraction and wrap to 32 bits: 3000000000 - 4294967296 = -1294967296.
    // Texts that hold a number count as one. Keys of a kept table come back as texts, so [2] is
    // found under '2'. A function without a result returns its object, which allows chains: !2, 3,
    // #7 and x make the log. The long number is passed as a text because a double cannot hold 2^53
    // + 1; less 1 it is 2^53, printed with 14 digits.
    const std::pair<const char*, const char*> cases[] = {
        {"test.swap(4.9, 'x')", "x 4"},
        {"test.swap(3000000000, 12)", "12 -1294967296"},
        {"test.sum(1, 2, '3')", "6"},
        {"test.grow({x = 1, y = 2, width = 3, height = 4}, 2).height", "8"},
        {"test.reverse({{x = 1, y = 2}, {x = 3}})[1].x", "3"},
        {"test.keep({a = {1, {b = 'c'}}, [2] = false}).a[2].b", "c"},
        {"test.keep({a = {1, {b = 'c'}}, [2] = false})['2']", "false"},
        {"test.mix({r = 1}), test.mix({r = 1, a = 7}, nil)", "255 7"},
        {"test.mix({r = 1}, 3)", "3"},
        {"test.kVersion", "3"},
        {"test.quiet()", "nil"},
        {"#test.Machine:create():echo('a\\0b')", "3"},
        {"test.Machine:create():addLong('9007199254740993', -1)", "9.007199254741e+15"},
        {"test.Machine:create():setSpeed(2):setSpeed(3, false):setName(7):setName('x').log", "!23#7x"},
        {"tolua.type(test.Machine:create():setTag(5))", "test.Machine"},
        {"test.Machine.count, test.Machine:create().count", "42 42"},
        {"test.Machine.getTag(test.Machine:create())", "-1"},
        {"older.Engine:create():setSpeed(5):getLog()", "!5"},
        {"tolua.cast(test.Machine:create(), 'Engine'):echo('x')", "x"},
    };
    for (const auto& [expression, result] : cases) EXPECT_EQ(Eval(expression), result) << expression;
}

TEST_F(ScriptTest, RefusesWrongCallsInTheWordsOfTolua) {
    // In a method the object is argument 1, so the first one in the brackets is reported as 2. The
    // count of arguments leaves the object out, and a default makes it a range: 1 or 2. A wrong
    // object is reported with the class that declares the function, here engine.Node.
    const std::pair<const char*, const char*> cases[] = {
        {"test.swap('a', 'b')",
         "error in function 'swap'.\n     argument #1 is 'string'; 'number' expected."},
        {"test.limit({})",
         "invalid iMaxValue in function 'limit'.\n     argument #1 is 'table'; 'number' expected."},
        {"test.Machine:create():setTag({})", "argument #2 is 'table'; 'number' expected."},
        {"test.Machine:create():join(nil)", "argument #2 is 'nil'; 'engine.Node' expected."},
        {"test.Machine:create():join(test.Wallet:new())",
         "argument #2 is 'test.Wallet'; 'engine.Node' expected."},
        {"test.Machine.setTag(test.Wallet:new(), 1)", "invalid 'self' in function 'engine.Node:setTag'"},
        {"test.limit()", "test.limit has wrong number of arguments: 0, was expecting 1 \n"},
        {"test.Machine:create():setSpeed()",
         "test.Machine:setSpeed has wrong number of arguments: 0, was expecting 1 or 2 \n"},
        {"(function() test.Wallet:new().coins = {} end)()",
         "variable 'coins'.\n     value is 'table'; 'number' expected."},
    };
    // Compares a part only, since a message may have more around it.
    for (const auto& [expression, error] : cases)
        EXPECT_THAT(Eval(expression), testing::HasSubstr(error)) << expression;
}

TEST_F(ScriptTest, ObjectsKeepTheirFieldsUntilTheNativeOneGoes) {
    auto* machine = Machine::create();
    scene->addChild(machine);
    SetGlobal("machine", machine);
    // The script drops its last reference and the collector runs twice, so whatever Lua held for
    // the object can go. The scene keeps the native one, and its field must be there when it is
    // pushed again.
    ASSERT_TRUE(Run("machine.color = 'red' machine = nil collectgarbage() collectgarbage()"));
    SetGlobal("machine", machine);
    EXPECT_EQ(Eval("machine.color, tolua.type(machine)"), "red test.Machine");

    // Earlier tests have counted too.
    Machine::gone = 0;
    // It removes itself in its own function, and lives until that has returned.
    Run("machine:leave() other = test.Machine:create()");
    // Ends the frame, and with it both objects: the one that left its parent and the one that
    // never had any. A variable in a script does not keep a native node alive.
    Step();
    EXPECT_EQ(Machine::gone, 2);
    // A dead object is caught both as the one called and as an argument, each with its own
    // message.
    EXPECT_THAT(Eval("machine:getTag()"),
                testing::HasSubstr("invalid 'self' in function 'engine.Node:getTag'"));
    EXPECT_THAT(Eval("test.Machine:create():join(other)"), testing::HasSubstr("no longer exists"));
    // A new object may get the memory of a dead one, but must not inherit the field that was set
    // there.
    for (int i = 0; i < 50; ++i)
        EXPECT_EQ(Eval("test.Machine:create().color"), "nil");  // perhaps at the old address
}

TEST_F(ScriptTest, CallsKeptFunctionsAlsoForCoroutines) {
    auto* machine = Machine::create();
    scene->addChild(machine);
    machine->setTag(8);
    SetGlobal("machine", machine);
    // The tag 8 is added to the code. The second call, with 1, comes last, so 8 + 1 = 9 remains,
    // and 1 > 1 is false.
    Run("machine:whenDone(function(sender, code) seen = sender:getTag() + code return code > 1 end)");
    EXPECT_TRUE(machine->done(machine, 2));
    EXPECT_FALSE(machine->done(machine, 1));
    EXPECT_EQ(Eval("seen"), "9");

    // Takes the place of the function kept before. A script error is logged and gives the default
    // result, here false, and does not reach the native caller.
    Run("machine:whenDone(function() error('broken') end)");
    EXPECT_FALSE(machine->done(machine, 2));
    EXPECT_TRUE(HasLogged("broken"));

    // A native function that a coroutine calls calls back at once.
    ScriptModule("test").function("each", [](std::vector<int> list, const std::function<int(int)>& change) {
        // Goes back into Lua while the outer call is still running, possibly on the stack of a
        // coroutine and not on the main one.
        for (int& element : list) element = change(element);
        return list;
    });
    // The first resume stops at the yield with 2 * 10 = 20. The second goes on after it and calls
    // a native function without its argument, so an error must also be caught inside the
    // coroutine.
    Run("co = coroutine.wrap(function() local r = test.each({1, 2}, function(n) return n * 10 end)"
        " coroutine.yield(r[2]) return pcall(test.limit) end)");
    EXPECT_EQ(Eval("co()"), "20");
    EXPECT_THAT(Eval("co()"), testing::HasSubstr("false"));
    // The same function works from the main script after the coroutine has used it.
    EXPECT_EQ(Eval("test.each({3}, function(n) return n + 1 end)[1]"), "4");
}

TEST_F(ScriptTest, ScriptsOwnPlainObjects) {
    // Clears away what earlier tests left, so that it is not counted after the reset.
    Run("collectgarbage()");
    Wallet::gone = 0;
    // Writing to the read-only field is ignored without an error: the script goes on and destroys
    // b, and coinsLeft still shows the 7 from coins.
    Run("a = test.Wallet:new() a.coins = 7 a.coinsLeft = 1 b = test.Wallet:new() b:destroy()");
    EXPECT_EQ(Wallet::gone, 1);
    EXPECT_EQ(Eval("a.coinsLeft"), "7");
    Run("a.delegate = {count = function(self, more) return a.coins + more end}");
    lua_getglobal(ScriptHost::getInstance()->getState(), "a");
    // Reads the native pointer off the top of the stack. It stays good after the pop because the
    // global a still refers to the object.
    auto* wallet = ScriptType<Wallet*>::read(ScriptHost::getInstance()->getState(), -1);
    lua_pop(ScriptHost::getInstance()->getState(), 1);
    // The delegate is found by the object's address: 7 coins and 3 more.
    EXPECT_EQ(callScriptDelegate<int>(wallet, "count", 3), 10);

    // After destroy the script still has its variable, but it leads to nothing, so a second
    // destroy is refused and cannot free the memory again.
    EXPECT_THAT(Eval("b.coins"), testing::HasSubstr("invalid 'self' in accessing variable 'coins'"));
    EXPECT_THAT(Eval("b:destroy()"), testing::HasSubstr("invalid 'self'"));
    Run("a = nil b = nil collectgarbage() collectgarbage()");
    // The collector frees a, but leaves b alone, which was destroyed by hand; 3 would mean it was
    // freed twice.
    EXPECT_EQ(Wallet::gone, 2);
}

TEST_F(ScriptTest, TellsDelegatesAndObjectHandlers) {
    auto* machine = Machine::create();
    scene->addChild(machine);
    // With no delegate set, the default value comes back.
    EXPECT_FALSE(callScriptDelegate<bool>(machine, "onRead", 1));
    SetGlobal("machine", machine);
    Run("machine.delegate = {limit = 3, onRead = function(self, n) return n < self.limit end}");
    // With an optional result, a delegate that says false differs from one that lacks the
    // function, which gives nullopt.
    EXPECT_EQ(callScriptDelegate<std::optional<bool>>(machine, "onRead", 2), true);
    EXPECT_EQ(callScriptDelegate<std::optional<bool>>(machine, "onRead", 3), false);
    EXPECT_EQ(callScriptDelegate<std::optional<bool>>(machine, "onWrite", 3), std::nullopt);

    ScriptHost* host = ScriptHost::getInstance();
    ASSERT_TRUE(host->pushGlobalFunction("print"));
    // Makes a handler from the function at the top of the stack. The function itself stays there
    // and has to be popped afterwards.
    host->setObjectHandler(machine, 10005, host->makeHandler(-1));
    lua_pop(host->getState(), 1);
    callScript(host->getObjectHandler(machine, 10005), "event", machine->getTag());
    EXPECT_TRUE(HasLogged("event\t-1"));
    machine->removeFromParent();
    Step();
    // A handler ends with its object, and 0 stands for none. The pointer serves only as a key now.
    EXPECT_EQ(host->getObjectHandler(machine, 10005), 0);
    // Every push in this test had its pop; a value left behind would pile up with each call.
    EXPECT_EQ(lua_gettop(host->getState()), 0);
}

TEST_F(ScriptTest, RunsFilesOfTheSearchPathsPlainOrEncrypted) {
    ScriptHost* host = ScriptHost::getInstance();
    host->setKeyAndSign("test-key1", "sign!");
    shipped.Write("games/main.lua", "local rules = require('games.rules') score = rules.score");
    // The sign in front marks a file as encrypted. The dot in the required name stands for a
    // folder, and the ending .luac is found as well.
    shipped.Write("games/rules.luac", "sign!" + encryptXxtea("return {score = 12}", "test-key1"));
    shipped.Write("other.lua", "sign!" + encryptXxtea("score = 13", "test-key2"));
    shipped.Write("broken.lua", "score = = 14");
    EXPECT_TRUE(host->executeScriptFile("games/main"));
    EXPECT_EQ(Eval("score"), "12");
    // The wrong key, a syntax error and a missing file all fail before anything has run, so score
    // keeps its 12.
    for (const char* bad : {"other.lua", "broken", "missing"})
        EXPECT_FALSE(host->executeScriptFile(bad)) << bad;
    EXPECT_EQ(Eval("score"), "12");
    EXPECT_THAT(Eval("require('missing')"), testing::HasSubstr("missing"));
    // Now the bare name is enough to find games/rules.luac.
    host->addSearchPath("games");
    EXPECT_TRUE(host->executeScriptFile("rules"));
}

TEST(Xxtea, MakesTheKnownBytes) {
    // Fixed bytes, since encrypting and decrypting with the same mistake would still agree with
    // each other. The text has 31 bytes in UTF-8 and becomes 36, a whole number of four-byte
    // words.
    const std::string cipher = encryptXxtea("Hello World! 你好，中国！", "1234567890");
    std::string hex;
    // Unsigned, because a negative char would give an index in front of the digits.
    for (unsigned char byte : cipher)
        hex += "0123456789abcdef"[byte >> 4], hex += "0123456789abcdef"[byte & 15];
    EXPECT_EQ(hex, "427701d42d2b1d0a19d5e4623cce1db19b518bda4dae9eecaaf5fbe9c157bebac81d72fa");
    EXPECT_EQ(decryptXxtea(cipher, "1234567890"), "Hello World! 你好，中国！");
    // A wrong key is noticed and gives an empty text, not garbage.
    EXPECT_EQ(decryptXxtea(cipher, "1234567891"), "");
}

TEST_F(ScriptTest, BuildsScreensFromTheEnginesClasses) {
    // Builds all of it from the script alone. The ball moves and ticks by itself, and its listener
    // accepts only touches to the right of x = 100. The event is kept on purpose, to be used after
    // its time.
    ASSERT_TRUE(Run(R"(
        local director = engine.Director:getInstance()
        local layer = engine.LayerColor:create({r = 10, g = 20, b = 30, a = 255})
        layer:setStageListener(function(entered) stage = (stage or '') .. (entered and 'in ' or 'out ') end)
        director:getRunningScene():addChild(layer, 5, 'layer')

        local ball = engine.Node:create():setPosition(10, 20):setContentSize({width = 40, height = 40})
        layer:addChild(ball, 1, 'ball')
        ball:runAction(engine.Sequence:create(
            engine.EaseSineOut:create(engine.MoveBy:create(1, {x = 100, y = 0})),
            engine.CallFunc:create(function(node) arrived = node:getName() end)))
        ball:schedule('tick', function() ticks = (ticks or 0) + 1 end, 0.25, 1)

        local listener = engine.EventListenerTouchOneByOne:create()
        listener.onTouchBegan = function(touch, event)
            kept = event
            return event:getCurrentTarget():getBoundingBox().width == 40 and touch:getLocation().x > 100
        end
        listener.onTouchEnded = function(touch) ended = touch:getLocation().y end
        director:getEventDispatcher():addEventListenerWithSceneGraphPriority(listener, ball)
    )"));
    // Longer than the move of 1 s and the two ticks at 0.25 and 0.5; a repeat of 1 means one call
    // after the first.
    StepSeconds(1.1f);
    EXPECT_EQ(Eval("arrived, ticks"), "ball 2");
    EXPECT_FLOAT_EQ(Find("ball")->getPositionX(), 110);
    // Here x is 50, so onTouchBegan returns false and the end of this touch is not told. The next
    // tap, at 150, is accepted and leaves its y of 60.
    TapAt({50, 60});
    EXPECT_EQ(Eval("ended"), "nil");
    TapAt({150, 60});
    EXPECT_EQ(Eval("ended"), "60");
    EXPECT_THAT(Eval("kept:getEventName()"), testing::HasSubstr("invalid 'self'"));  // gone with its call

    Run(R"(
        local button = engine.Button:create():setContentSize({width = 80, height = 40}):setPosition(300, 300)
        button:addClickEventListener(function(sender) clicked = sender == button end)
        engine.Director:getInstance():getRunningScene():addChild(button, 9, 'button')
    )");
    // The sender must equal the script's own variable, so the same native object has to arrive as
    // the same value in Lua.
    Tap("button");
    EXPECT_EQ(Eval("clicked"), "true");

    Run(R"(
        local box = engine.EditBox:create({width = 200, height = 40}, ''):setPosition(600, 300)
        box:setListener(function(event, sender, text) typed = (typed or '') .. event .. text .. ' ' end)
        engine.Director:getInstance():getRunningScene():addChild(box, 9, 'box')
    )");
    auto* box = Find<ui::EditBox>("box");
    Tap(box);
    // The whole text arrives as one change. Closing the keyboard then gives two events, ended and
    // return, both with the final text.
    box->typeText("abc");
    box->closeKeyboard(true);
    EXPECT_EQ(Eval("typed"), "began changedabc endedabc returnabc ");

    // Leaving the scene calls the stage listener a second time, now with false.
    scene->removeAllChildren();
    EXPECT_EQ(Eval("stage"), "in out ");
    EXPECT_EQ(Eval("engine.UserDefault:getInstance():setIntegerForKey('a', 5):getIntegerForKey('a')"), "5");
    EXPECT_EQ(Eval("engine.Label:createWithSystemFont('abc', 'none', 20):getStringLength()"), "3");
}
