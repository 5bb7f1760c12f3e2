// What other rooms do for the lobby's logic, or when it has news. They put in their functions at start-up;
// until then nothing happens.
#pragma once

#include <functional>
#include <string>

class PZGameLayer;

struct LogicHooks {
    static LogicHooks& Get() {
        static LogicHooks hooks;
        return hooks;
    }

    // A player has logged in: what the chat has of the last one goes.
    std::function<void()> loggedIn = [] {};
    // Likewise: what he has paid for, and the server hasn't confirmed, is looked after.
    std::function<void()> resumePurchases = [] {};
    // Another address for web messages, which game-room records go to as well.
    std::function<void(const std::string& url)> serverChanged = [](const std::string&) {};
    std::function<void(int room, int players)> roomOnline = [](int, int) {};
    // The chat knows who may write to whom.
    std::function<void(int userId)> friendAdded = [](int) {}, friendDeleted = [](int) {};
    // The table of props lies in the resources that were updated.
    std::function<void()> resourcesUpdated = [] {};
    // Updates the resources that the list names, into the writable folder, and tells the layer how it goes.
    // False if that can't be done.
    std::function<bool(const std::string& listUrl, PZGameLayer* layer)> updateResources =
        [](const std::string&, PZGameLayer*) { return false; };
    // Ends that update; the layer hears no more of it.
    std::function<void(PZGameLayer* layer)> stopResourceUpdate = [](PZGameLayer*) {};
};
