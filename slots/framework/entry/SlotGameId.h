// The slot games, by the ids that servers, files and the lobby use.
#pragma once

namespace SLOTCOMMON_NS {

// 91 isn't a slot game.
enum SLOT_SUB_GAME_ID : int {
    kSlotRivo = 80,
    kSlotCsfff = 81,
    kSlotVozo = 82,
    kSlotVU777Zavoda = 83,
    kSlotJjbx = 84,
    kSlotAztec = 85,
    kSlotVodo = 86,
    kSlotZezo = 87,
    kSlotVegas = 88,
    kSlotBingo = 89,
    kSlotRoma = 90,
    kSlotLuckyNeko = 92,
    kSlotPanda = 93,
    kSlotMahjong = 94,
    kSlotMahjong2 = 95,
    kSlotFdll = 96,
    kSlotCfzy = 97,
    kSlotPearl = 98,
    kSlotMmkf = 99,
    kSlotXrzm = 210,
    kSlotThor = 211,
    kSlotJnnf = 212,
    kSlotYnhs = 213,
    kSlotQilin = 214,
    kSlotFmyc = 215,
    kSlotTgrc = 216,
    kSlotZaza2 = 217,  // the new Zezo
    kSlotRara3 = 218,
    kSlotKyxb = 219,
    kSlotEgypt = 220,
    kSlotTree = 221,
    kSlotAce = 222,
    kSlotAce2 = 223,
    kSlotRivo2 = 224,
    kSlotBandito = 225,
    kSlotTrain = 226,
    kSlotSakura = 227,
    kSlotStorm = 228,
};

}  // namespace SLOTCOMMON_NS
