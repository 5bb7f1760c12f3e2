// The forms of the message box.
#pragma once

enum MessageBoxType : int {
    // Dialogs with one or two buttons. "Countdown" counts down to the answer no.
    kMsgAsk = 0,
    kMsgTell = 1,
    kMsgTellCountdown = 2,
    kMsgAskCountdown = 7,
    kMsgAskPlain = 21,  // in the system's font

    // Strips of text that go by themselves; the last two show the seconds left.
    kMsgStrip = 3,
    kMsgStripThenConfirm = 5,
    kMsgStripCountdownBig = 4,
    kMsgStripCountdown = 6,

    // Dialogs with other captions or a cross to close them.
    kMsgTellCross = 8,
    kMsgTellCross2 = 9,
    kMsgOfferCross = 10,
    kMsgOfferAskCross = 11,
    kMsgOffer = 12,
    kMsgAskCross = 20,
};
