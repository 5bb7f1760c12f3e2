// The windows of script games that the resource screens open but the script bridge makes.
#pragma once

// Beside each name: what the window reads of its request.
namespace windows {

// The view of the fish game. text: its main script; host: a GetResourceLayerBase, whose GetResultDir is the
// game's folder.
inline constexpr const char* kFishView = "fish_view";
// The ResourceScreen of a script game that plays over a connection to a game server. text: its main script;
// id: the game. Whoever opens it adds it, tells it what to fetch and begins.
inline constexpr const char* kOnlineScriptGame = "online_script_game";

}  // namespace windows
