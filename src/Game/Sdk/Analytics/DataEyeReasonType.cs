namespace Lantern.Game.Sdk;

/// <summary>Why a balance or the bag changed. The member's name is the reported text.</summary>
public enum DataEyeReasonType
{
    变化原因不明 = 0, // reason unclear; the default
    商店系统购买 = 1, // shop purchase
    背包出售物品 = 2, // item sold from the bag
    天赋系统升级加速 = 3, // talent upgrade or speed-up
    十连抽抽奖 = 4, // card draw
    金币兑换 = 5, // gold exchange
    购买体力 = 6, // stamina purchase
    重置关卡战斗次数 = 7, // level fight count reset
    关卡挑战 = 8, // level challenge
    关卡结算 = 9, // level settlement
    关卡星级宝箱 = 10, // level star chest
    竞技场结算 = 11, // arena settlement
    任务完成奖励领取 = 12, // task reward
    签到奖励领取 = 13, // sign-in reward
    邮件奖励领取 = 14, // mail reward
    创建公会 = 15, // guild created
    公会跳槽购买 = 16, // guild transfer purchase
    公会踢人 = 17, // guild member kicked
    升级公会 = 18, // guild upgraded
    修改公会旗帜 = 19, // guild flag changed
    修改公会名称 = 20, // guild name changed
    公会祭祀 = 21, // guild sacrifice
    活动奖励领取 = 22, // activity reward
    竞技活动奖励领取 = 23, // arena activity reward
    远征挑战 = 24, // expedition challenge
    竞技场挑战 = 25, // arena challenge
    工会战挑战 = 26, // guild war challenge
    宝石合成 = 27, // gem compound
    英雄雇佣兵使用经验药 = 28, // experience item used on a hero or mercenary
    英雄雇佣兵使用材料升星 = 29, // hero or mercenary star-up with materials
    雇佣兵合成 = 30, // mercenary compound
    心灵熔炼 = 31, // heart spirit smelt
    心灵磨砺 = 32, // heart spirit harden
    英雄强化 = 33, // hero strengthen
    英雄突破 = 34, // hero breakthrough
    英雄宝石镶嵌 = 35, // hero gem inlay
    关卡扫荡 = 36, // level sweep
    升级宿命 = 37, // fate upgrade
    Vip领取 = 38, // VIP reward
    改名 = 39, // rename
}
