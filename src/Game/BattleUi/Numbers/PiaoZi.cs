namespace Lantern.Game.BattleUi;

/// <summary>The attribute that a text names: defence, attack, speed, critical defence, parry, critical chance and so on.</summary>
public enum PiaoZiType { FangYu, GongJi, SuDu, BaoKang, GeDang, BaoJi, BaoShuang, ShangZeng, ShangJian, ShengMing, PoDang, GeDangPower }

/// <summary>The rising text of a changed attribute.</summary>
public static class PiaoZi
{
    /// <summary>Where buffs report their changes. A battle shows them as icons on the cards, not as texts.</summary>
    public static void CreatePiaoZiDelay(int value, Node transf, PiaoZiType type, float time) { }
}
