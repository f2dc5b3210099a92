using static Lantern.Game.BattleUi.VictoryType;

namespace Lantern.Game.BattleUi;

// The feats of hits, falls and buffs. Each check and counter bears the number of its feat.
public partial class VictoryModuleVo
{
    internal const int Defender = 2;
    private const int Attacker = 1, Breaker = 3;
    private const int DarknessBuff = 10;
    private const float SoonAfter = 2;
    private const string Poison = "Buff_poison@01", Ink = "Buff_inked@01", Burn = "Buff_burn@01",
        Freeze = "Buff_frozen@01", Stun = "Buff_stun@01";

    public int m_002, m_003, m_007, m_013, m_014, m_022, m_024, m_025, m_027, m_029, m_042;

    /// <summary>The real time of the latest ultimate, of the sun's latest rising and of the latest defence.</summary>
    public float m_time003 = LongAgo, m_time007 = LongAgo, m_time021 = LongAgo;

    private static bool InCombo => GameData.pianoController is { iscombo: true };

    /// <summary>A foe has fallen.</summary>
    public void Death(Role wounded)
    {
        Cheak002(wounded);
        Cheak003(wounded);
        Cheak021(wounded);
        Cheak024(wounded);
        Cheak027(wounded);
        Cheak032(wounded);
        Cheak033_036(wounded);
    }

    public void Cheak001(Role role, PlayTipsInfo info)
    {
        if (IsHeal(info)) return;
        if (!IsMyTeam(role)) AddVictoryFinishFlag(先制攻击);
        else if (!DontVictoryFinishFlag.Contains((int)先制攻击)) DontVictoryFinishFlag.Add((int)先制攻击);
    }

    public void Cheak002(Role wounded) => Count(乘胜追击, !IsMyTeam(wounded) && InCombo, ref m_002, 3);
    public void Cheak003(Role wounded) => Count(杀戮之术, !IsMyTeam(wounded) && IsSoonAfter(m_time003), ref m_003, 1);

    public void Cheak007(Role? role, BuffDBNode node) =>
        Count(光之子, IsSoonAfter(m_time007) && role.Alive() && !IsMyTeam(role) && node.Type == DarknessBuff, ref m_007, 1);

    public void Cheak013(Role role, PlayTipsInfo info) => Count(料敌先机, InCombo && !IsMyTeam(role), ref m_013, 2);
    public void Cheak014(Role role, PlayTipsInfo info) => Count(屡败屡战, IsMyTeam(role), ref m_014, 5);
    public void Cheak021(Role wounded) => Award(反击狂人, IsFoeStruckBy(wounded, Defender) && IsSoonAfter(m_time021));
    public void Cheak022(Role role, PlayTipsInfo info) => Count(不屈, IsMyTeam(role) && GetVocationByRole(role) == Defender, ref m_022, 30);
    public void Cheak024(Role wounded) => Count(杀戮者, IsFoeStruckBy(wounded, Attacker), ref m_024, 15);
    public void Cheak025(Role role, PlayTipsInfo info) => Count(斩, IsFoeStruckBy(role, Breaker), ref m_025, 5);
    public void Cheak027(Role wounded) => Count(奇兵, IsFoeStruckBy(wounded, Breaker), ref m_027, 15);
    public void Cheak029(Role role, PlayTipsInfo info) => Count(巧计, IsFoeStruckBy(role, Breaker), ref m_029, 1);
    public void Cheak032(Role wounded) => Award(放风筝, wounded.moveTimeScale < 1);

    public void Cheak033_036(Role wounded)
    {
        foreach (var buff in wounded.Unit()?.foeData?.bufferList ?? [])
        {
            AddVictoryFinishFlag(buff.bufferData?.magicId switch
            {
                _ when IsPoison(buff.bufferData) => 毒地狱,
                Burn => 灼烧地狱,
                Freeze => 冻结地狱,
                Stun => 当头一棒,
                _ => NULL,
            });
        }
    }

    public void Cheak037_038(BuffDBNode node) => AddVictoryFinishFlag(node.magicId == Freeze ? 凉凉 : IsPoison(node) ? 有毒 : NULL);

    public void Cheak042Add(Role role, PlayTipsInfo info)
    {
        if (IsMyTeam(role) && !IsHeal(info)) m_042++;
    }

    // Some ink does harm, and some is only a mark.
    private static bool IsPoison(BuffDBNode? buff) =>
        buff?.magicId is Poison || buff is { magicId: Ink, Type: (int)BufferEnum.BufferType.DOT };

    private static bool IsHeal(PlayTipsInfo info) => info.damageType == (int)PlayTipsDamageType.recover;
    private static bool IsSoonAfter(float moment) => Now.Real < moment + SoonAfter;

    private static bool IsFoeStruckBy(Role role, int vocation) =>
        !IsMyTeam(role) && role.Attacker.Alive() && GetVocationByRole(role.Attacker) == vocation;

    private void Award(VictoryType feat, bool achieved)
    {
        if (achieved) AddVictoryFinishFlag(feat);
    }

    private void Count(VictoryType feat, bool counts, ref int counter, int needed) => Award(feat, counts && ++counter >= needed);
}
