namespace Lantern.Game.BattleUi;

/// <summary>The feats of a battle, numbered like the rows of the feat table. From 48 on, only levels' trees award them.</summary>
public enum VictoryType
{
    NULL,
    先制攻击 = 1, 乘胜追击, 杀戮之术, 太阳女神, 成功之母, 止步不前, 光之子, 禁锢, 未雨绸缪, 旭日东升,
    大雪纷飞 = 11, 电闪雷鸣, 料敌先机, 屡败屡战, 残兵败将, 复仇, 分身术, 骑士天团, 法师天团, 女团,
    反击狂人 = 21, 不屈, 盾墙, 杀戮者, 斩, 锋芒, 奇兵, 疗伤, 巧计, 走为上计,
    风紧扯呼 = 31, 放风筝, 毒地狱, 灼烧地狱, 冻结地狱, 当头一棒, 凉凉, 有毒, C位出道, 家里有矿,
    真香 = 41, 无伤, 基本无伤, 轻伤, 神速, 高速, 速度, 旅程开始, 曙光的召唤, 嗨伙伴,
    猎人 = 51, 这太简单了, 菜鸟吸血鬼猎人, 宴席结束, 熟练吸血鬼猎人, 寒冬消逝, 专家吸血鬼猎人, 第二次了, 传说吸血鬼猎人, 堕天使,
}
