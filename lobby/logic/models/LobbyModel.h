// What the models of activities have in common.
#pragma once

#include <memory>

#include "engine/script/ScriptObjects.h"

// A model holds what the lobby's logic has been told of one activity, and its windows show it. There is one,
// made on first use. It goes when another player logs in; the next use makes an empty one.
template <class Model>
class LobbyModel {
public:
    static Model* getInstance() {
        if (!s_model) s_model = std::make_unique<Model>();
        return s_model.get();
    }

protected:
    // Scripts that still hold it find it gone.
    static void Destroy() {
        if (s_model) engine::forgetPlainObject(s_model.get(), engine::scriptClass<Model>);
        s_model.reset();
    }

private:
    static inline std::unique_ptr<Model> s_model;
};
