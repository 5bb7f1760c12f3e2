// What the models of activities have in common.
#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "engine/script/ScriptObjects.h"

// How to empty the models that have been made for the present player.
inline std::vector<void (*)()> g_playersModels;
inline void ForgetPlayersModels() {
    for (const auto forget : std::exchange(g_playersModels, {})) forget();
}

// A model holds what the lobby's logic has been told of one activity, and its windows show it. There is one,
// made on first use. It goes when another player logs in; the next use makes an empty one.
template <class Model>
class LobbyModel {
public:
    // A model that stays says so by a constant of its own.
    static constexpr bool kOutlivesLogin = false;

    static Model* getInstance() {
        if (!s_model) {
            s_model = std::make_unique<Model>();
            if (!Model::kOutlivesLogin) g_playersModels.push_back(Destroy);
        }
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
