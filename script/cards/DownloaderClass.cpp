#include "script/Conventions.h"
#include "script/cards/CardModules.h"
#include "update/PZFileDowndloader.h"

void OfferDownloaderToScripts() {
    using Downloader = PZFileDowndloader;
    using Text = const std::string&;
    ScriptModule("pzcommon")
        .type<Downloader, Ref>("PZFileDowndloader")
        .function("shareFileDownloader", Downloader::shareFileDownloader)
        .method(
            "SetResourceUpdateExtraUrlPathMode",
            [](Downloader* downloader, ScriptBool on) { downloader->SetResourceUpdateExtraUrlPathMode(on); })
        .named("bBoolValue")
        .method(
            "ResourceUpdate",
            [](Downloader* downloader, Text url, Text folder, PZGameLayer* layer, ScriptBool unZip,
               Text unZipDir) { downloader->ResourceUpdate(url, folder, layer, unZip, unZipDir); },
            false, "")
        .named("url folder layer bUnZip unZipDir")
        .expecting(">=3")
        // Scripts have its two switches in either order. The second one unpacks if it's told where to.
        .method(
            "SingleFileDownload",
            [](Downloader* downloader, Text url, Text folder, PZGameLayer* layer, ScriptBool unZip,
               ScriptBool followRedirect, Text unZipDir, Text fileName) {
                const bool unpacks = unZip || (followRedirect && !unZipDir.empty());
                downloader->SingleFileDownload(url, folder, layer, unZip || followRedirect, unpacks, unZipDir,
                                               fileName);
            },
            false, false, "", "")
        .named("url folder layer bUnZip bDeal302 unZipDir fileName")
        .expecting(">=3")
        .method("AsyncPZGameLayerDestory", &Downloader::AsyncPZGameLayerDestory)
        .method("StopFileDownload", &Downloader::StopFileDownload)
        .method("SetProxyUrl", &Downloader::SetProxyUrl)
        .method("ClearProxyUrl", &Downloader::ClearProxyUrl);
}
