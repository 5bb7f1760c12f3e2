// Games that must be downloaded, for whoever plays the whole application.
#pragma once

#include <string>

#include "tests/update/ResourceServer.h"
#include "tests/visit/Visit.h"

// The pictures of the progress panel.
void WriteResourcePanelArt(const TempFolder& shipped);

// Before the visit starts: ships the panel and tiles for the games 46 (dice) and 200 (fish), with rooms for
// 12 and 46, and names the resource servers. The games 12 and 200 ask before they are fetched, into
// "game_qiuqiu" and "game_fish".
void OfferDownloads(Stage& player, Visit& visit, const std::string& resourceUrl,
                    const std::string& otherUrl = {});
inline constexpr const char* kDownloadQuestion = "This game needs 3 MB. Download it?";
