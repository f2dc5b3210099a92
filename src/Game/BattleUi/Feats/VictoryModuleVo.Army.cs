using static Lantern.Game.BattleUi.VictoryType;

namespace Lantern.Game.BattleUi;

// The feats of the drums, of the line-up and of how the level ended.
public partial class VictoryModuleVo
{
    private const float IdleSeconds = 60, ChangeSeconds = 1;
    private const int SmallestTroupe = 3, FullTroupe = 5, Fortune = 3000;

    public int m_005, m_028, m_030031, m_040, m_041;

    /// <summary>The size of the army at the start, and how many of it stood at the end.</summary>
    public int m_015A, m_015B;

    /// <summary>The real time of the latest tap, or of the end of a later pause.</summary>
    public float m_time006 = 1_000_000;

    /// <summary>The partners and soldiers of the army, front first.</summary>
    private static List<Role> Members =>
        [.. Team.Where(role => role.Alive() && role.mEntity is HeroEntity or SoldierEntity).OrderByDescending(role => role.X)];

    private static int FrontVocation => Team.Count >= SmallestTroupe ? GetVocationByRole(Members.FirstOrDefault()) : 0;

    public void Cheak005() => Count(成功之母, true, ref m_005, 5);

    /// <summary>A pause is over. Nobody could drum in it, so its end counts as a tap.</summary>
    public void GoOn() => m_time006 = Math.Max(m_time006, Now.Real);

    public void Cheak006() => Award(止步不前, Now.Real > m_time006 + IdleSeconds);

    public void Cheak009_012(SkillDBNode node) => AddVictoryFinishFlag(node.changeWeatherPrefabName switch
    {
        "rainLevel@01" => 未雨绸缪,
        "sunLevel@01" => 旭日东升,
        "snowLevel@01" => 大雪纷飞,
        "thunderLevel@01" => 电闪雷鸣,
        _ => NULL,
    });

    public void Cheak015() => Award(残兵败将, m_015A >= 2 && m_015B == 1);

    public void Cheak017() => Award(分身术, Team.Count == FullTroupe && Members.FindAll(role => role.mEntity is SoldierEntity) is var soldiers
        && soldiers.TrueForAll(role => role.monsterDBNode?.modelID == soldiers[0].monsterDBNode?.modelID));

    public void Cheak018() => CheckTroupe(骑士天团);
    public void Cheak019() => CheckTroupe(法师天团);
    public void Cheak020() => CheckTroupe(女团);

    /// <summary>The army changes places; the feats of the front unit are checked a second later, when all have moved.</summary>
    public void Change_Queue()
    {
        // A callback of its own for each call, so that a second change does not replace the first.
        var (feats, root) = (this, UIManager.Instance.UIRoot);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => feats.CheckFront(), root, ChangeSeconds);
    }

    public void Cheak023() => Award(盾墙, FrontVocation == Defender);
    public void Cheak026() => Award(锋芒, FrontVocation == Attacker);
    public void Cheak028() => Count(疗伤, FrontVocation == Breaker, ref m_028, 3);

    public void Cheak030_031()
    {
        Count(走为上计, true, ref m_030031, 3);
        Award(风紧扯呼, m_030031 >= 6);
    }

    public void Cheak039()
    {
        List<float> attacks = [.. Members.Select(role => role.Unit().Row()).Where(row => row?.Hp > 0).Select(row => row!.At)];
        Award(C位出道, Team.Count >= SmallestTroupe && attacks.Count >= 2 && attacks[0] >= attacks.Max());
    }

    public void Cheak040AddGold(int count) => m_040 += count;
    public void Cheak040() => Award(家里有矿, m_040 >= Fortune);
    public void Cheak041() => Count(真香, true, ref m_041, 2);

    public void Cheak042_044()
    {
        if (m_015A != m_015B) return;
        var least = Members.Select(role => role.Unit()?.foeData?.attribute_FoeData).Min(life => life?.foeAttribute.Hp / life?.maxLife);
        AddVictoryFinishFlag(least switch { >= 1 => 无伤, >= 0.95f => 基本无伤, >= 0.85f => 轻伤, _ => NULL });
    }

    /// <param name="share">How much of the level's time was used.</param>
    public void Cheak045_047(float share) => AddVictoryFinishFlag(share switch { < 0.2f => 神速, < 0.3f => 高速, < 0.4f => 速度, _ => NULL });

    private void CheckFront()
    {
        Cheak023();
        Cheak026();
        Cheak028();
        Cheak039();
    }

    // The feat's row lists the portraits of the units that count.
    private void CheckTroupe(VictoryType feat)
    {
        var icons = ConfigManager.Instance.getGetViceoryDBNode((int)feat)?.icons.Split(',') ?? [];
        Award(feat, Team.Count >= SmallestTroupe && Members.TrueForAll(role => icons.Contains($"{role.monsterDBNode?.iconID}")));
    }
}
