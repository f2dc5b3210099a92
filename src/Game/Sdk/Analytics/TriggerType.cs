namespace Lantern.Game.Sdk;

/// <summary>What is counted. The member's name is the id of the event.</summary>
public enum TriggerType
{
    登陆触发次数 = 0, // logins
    PVP匹配触发次数 = 1, // PVP matches
    PVP结算总次数 = 2, // PVP results
    PVP胜利总次数 = 3, // PVP wins
    PVP失败总次数 = 4, // PVP defeats
    PVP平局总次数 = 5, // PVP draws
    PVE挑战次数 = 6, // PVE challenges
    PVE结算次数 = 7, // PVE results
    PVE胜利次数 = 8, // PVE wins
    PVE失败次数 = 9, // PVE defeats
    远征挑战次数 = 10, // expedition challenges
    远征结算次数 = 11, // expedition results
    远征胜利次数 = 12, // expedition wins
    远征失败次数 = 13, // expedition defeats
    工会战挑战次数 = 14, // guild war challenges
    工会战结算次数 = 15, // guild war results
    工会战胜利次数 = 16, // guild war wins
    工会战失败次数 = 17, // guild war defeats
    工会战平局次数 = 18, // guild war draws
    祭坛单抽英雄 = 19, // single hero draw
    祭坛十连抽英雄 = 20, // ten hero draw
    祭坛单抽装备 = 21, // single equipment draw
    祭坛十连抽装备 = 22, // ten equipment draw
    充值次数 = 23, // recharges
    商店购买物品次数 = 24, // shop purchases
    金币兑换次数 = 25, // gold exchanges
    购买体力次数 = 26, // stamina purchases
    重置关卡战斗次数 = 27, // fight count resets
    修改公会旗帜次数 = 28, // guild flag change requests
    成功修改公会旗帜次数 = 29, // guild flags changed
    修改公会名称次数 = 30, // guild name change requests
    成功修改公会名称次数 = 31, // guild names changed
    修改名称次数 = 32, // name changes
    任务完成奖励领取次数 = 33, // task rewards
    签到奖励领取次数 = 34, // sign-in rewards
    邮件奖励领取次数 = 35, // mail rewards
    背包出售物品次数 = 36, // bag sales
    天赋升级次数 = 37, // talent upgrades
    天赋加速次数 = 38, // talent speed-ups
    关卡星级宝箱次数 = 39, // level star chests
    创建公会次数 = 40, // guild creation requests
    成功创建公会次数 = 41, // guilds created
    升级公会次数 = 42, // guild upgrade requests
    成功升级公会次数 = 43, // guilds upgraded
    公会祭祀次数 = 44, // guild sacrifice requests
    成功公会祭祀次数 = 45, // guild sacrifices made
    活动奖励领取次数 = 46, // activity rewards
    竞技活动奖励领取次数 = 47, // arena activity rewards
    宝石合成次数 = 48, // gem compounds
    英雄雇佣兵使用经验药次数 = 49, // experience item uses
    英雄雇佣兵使用材料升星次数 = 50, // material star-ups
    雇佣兵合成次数 = 51, // mercenary compounds
    心灵熔炼次数 = 52, // heart spirit smelts
    心灵磨砺次数 = 53, // heart spirit hardens
    英雄强化次数 = 54, // hero strengthens
    英雄突破次数 = 55, // hero breakthroughs
    英雄宝石镶嵌次数 = 56, // gem inlays
    关卡扫荡次数 = 57, // level sweeps
    升级宿命次数 = 58, // fate upgrades
    Vip领取次数 = 59, // VIP rewards
    改名次数 = 60, // renames
}

/// <summary>What is counted for each unit of the line-up: for each kind of battle it entered, won, lost, drew.</summary>
public enum TriggerFormIdType
{
    此角色进入PVP战斗次数 = 0,
    此角色PVP战斗胜利次数 = 1,
    此角色PVP战斗失败次数 = 2,
    此角色PVP战斗平局次数 = 3,
    此角色进入PVE战斗次数 = 4,
    此角色PVE战斗胜利次数 = 5,
    此角色PVE战斗失败次数 = 6,
    此角色进入远征战斗次数 = 7,
    此角色远征战斗胜利次数 = 8,
    此角色远征战斗失败次数 = 9,
    此角色进入工会战斗次数 = 10,
    此角色工会战斗胜利次数 = 11,
    此角色工会战斗失败次数 = 12,
    此角色工会战斗平局次数 = 13,
}
