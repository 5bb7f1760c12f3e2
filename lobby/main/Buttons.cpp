#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::OnBtnEvent(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnShop(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnAddMoney(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnPackage(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnVIP(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnShowUserInfo(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnSSS(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnBuyuHhpGift(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnDigDig(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnFBLoginTip(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnBulletIn(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnBulletin(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnAddYB(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnMissileGame(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnAutoLogin(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnLogin(Ref* sender) {}

void VK_QvLobbyLayer::CallBackCloseGoldTurn() {}

void VK_QvLobbyLayer::OnBtnMail(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnRanking(int tab) {}

void VK_QvLobbyLayer::OnBtnMenu(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnTopInfo(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnAwardChange(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnSendMoney(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnReward(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnMitraIcon(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnUnion(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnTaskWheel(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnSlotsHistory(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnPhoneBind(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnFriends(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnAlms(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnSignIn(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnActivity(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnLuaActivity(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnYunDaoGift(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnIsland(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnSlotsChallengeAct(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnFeatureCardGift(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnCoinRank(Ref* sender) {}

void VK_QvLobbyLayer::NextFrameCoinRank(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnCoinRankSettlment(Ref* sender) {}

void VK_QvLobbyLayer::NextFrameCoinRankSettlment(Ref* sender) {}
