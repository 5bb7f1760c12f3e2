// Tests that are written in script: a table of what scripts ask, and what they get.
#pragma once

#include <gmock/gmock.h>

#include "app/Rooms.h"
#include "app/StartUpSteps.h"
#include "app/hooks/PurchaseHooks.h"
#include "app/scripts/GamebaseModule.h"
#include "engine/script/ScriptValue.h"
#include "engine/script/bindings/EngineBindings.h"
#include "framework/scripts/PzcommonModule.h"
#include "tests/kit/GameTest.h"

// For a fixture beside its stage.
class ScriptPlayer {
protected:
    // `note(...)` remembers values for `Heard`; `noting(name)` is a function that notes its name and
    // arguments.
    ScriptPlayer() {
        Lua(R"lua(
            function show(...)
                local shown = {}
                for index = 1, select('#', ...) do
                    local value = select(index, ...)
                    if type(value) == 'string' then value = "'" .. value .. "'"
                    elseif type(value) == 'userdata' then value = '<' .. tolua.type(value) .. '>'
                    elseif type(value) == 'table' then
                        value = value['.collector'] and 'class' or '{' .. show(unpack(value)) .. '}'
                    end
                    shown[index] = tostring(value)
                end
                return table.concat(shown, ' ')
            end
            local function outcome(ok, ...) return ok and show(...) or (...):gsub('^.-:%d+: ', '!') end
            function evaluate(text)
                local code = loadstring('return ' .. text, '=case') or assert(loadstring(text, '=case'))
                local result = outcome(pcall(code))
                return result
            end
            local heard = ''
            function note(...) heard = heard .. show(...) .. '|' end
            function noting(name) return function(...) heard = heard .. name .. '(' .. show(...) .. ')' end end
            function takeHeard() local all = heard heard = '' return all end
            function xy(node) return node:getPositionX(), node:getPositionY() end
            function stage() return engine.Director:getInstance():getRunningScene() end)lua");
    }

    static void Lua(const std::string& script) {
        EXPECT_TRUE(ScriptHost::getInstance()->executeString(script)) << script;
    }
    // All results of an expression, or of statements that return them: 1 'text' {1 2} <module.Class> nil.
    static std::string Eval(const std::string& code) {
        return callGlobalScript<std::string>("evaluate", code);
    }
    // What has been noted since the last time.
    static std::string Heard() { return callGlobalScript<std::string>("takeHeard"); }

    // They run in their order. "!text" expects an error in which that text stands.
    struct Case {
        std::string code, expected;
    };
    static void Expect(std::initializer_list<Case> cases) {
        for (const auto& [code, expected] : cases) {
            const std::string got = Eval(code);
            const bool isThatError = expected.starts_with('!') && got.find(expected.substr(1)) != got.npos;
            EXPECT_TRUE(isThatError || got == expected)
                << code << "\n gives  " << got << "\n and not " << expected;
        }
    }
};

// All modules on an empty stage.
class ScriptTest : public GameTest, protected ScriptPlayer {
protected:
    ScriptTest() {
        if (StartUpSteps::scriptModules.empty()) RegisterRooms();
        offerEngineToScripts();
        OfferFrameworkToScripts();
        OfferTableGamesToScripts();
        for (const auto& [order, offer] : StartUpSteps::scriptModules) offer();
        PurchaseHooks::checkBalance = [this] { ++balanceChecks; };
    }
    ~ScriptTest() override { PurchaseHooks::checkBalance.Clear(); }

    int balanceChecks = 0;
};
