#include "engine/core/Background.h"
#include "engine/net/Downloader.h"
#include "engine/net/HttpClient.h"
#include "framework/WorkUnderWay.h"
#include "framework/net/PZWebClient.h"
#include "tests/kit/Outside.h"

int outside::UnderWay() {
    return engine::Background::underWay() +
           static_cast<int>(engine::HttpClient::getInstance()->getPendingCount()) +
           engine::Downloader::getPendingCount() + (PZWebClient::IsBusy() ? 1 : 0) + WorkUnderWay::Count();
}
