using Lantern.Server;
using static Lantern.Game.BattleUi.VictoryType;

namespace Lantern.Game.Tests;

/// <summary>The feats that need a certain army, each earned through the battle's own hooks.</summary>
public class FeatConditionTests : BattlePlayThrough
{
    private const int Lan = 1003, Spear = 2001, Shield = 2002, Bow = 2004, Rider = 2005, Rocket = 2006, Lian = 3011, Dafu = 3012,
        Fox = 3023, PaperDouble = 2009;

    // The first level in which the army can jump.
    private const int Level = 1007;

    private static VictoryModuleVo Feats => VictoryModuleVo.Instance;
    private static List<VictoryType> Earned => Feats.VictoryFinishFlag.ConvertAll(id => (VictoryType)id);

    [Theory]
    [InlineData(Spear, Shield, new[] { 骑士天团 })]
    [InlineData(Bow, Lian, new[] { 法师天团 })]
    [InlineData(Lian, Dafu, new[] { 女团 })]
    [InlineData(Spear, Lian, new VictoryType[0])]
    public void ATroupeOfOneKindIsAFeatFromTheStart(int first, int second, VictoryType[] feats)
    {
        EnterWith(first, second);
        Frame();
        Assert.Equal(feats, Earned);
    }

    [Fact]
    public void JumpsEarnTheFeatOfWhoeverComesToTheFront()
    {
        EnterWith(Spear, Shield, Rider);
        for (var jump = 0; jump < 12 && Verdict == null; jump++) Drum(Pad.Jump);
        Play(1.1f);
        Assert.Superset(new HashSet<VictoryType> { 盾墙, 锋芒, 疗伤, C位出道 }, Earned.ToHashSet());
    }

    [Fact]
    public void BreakersAreCreditedWithTheirBlows()
    {
        EnterWith(Rider, Rocket);
        Assert.True(FightOut());
        Assert.Contains(巧计, Earned);
        Assert.Equal(Feats.m_027, Feats.m_025);
    }

    [Fact]
    public void BlowsThatMeetADefenceAreCounted()
    {
        EnterWith(Spear, Shield);
        for (var defence = 0; defence < 15 && PVEObjectsManager.Instance.SuccessDefendEnemyAttackTimes < 3; defence++) Drum(Pad.Defend);
        Assert.Equal((3, CommondActionType.Fanji),
            (Math.Min(PVEObjectsManager.Instance.SuccessDefendEnemyAttackTimes, 3), PVEObjectsManager.Instance.mCommondType));
    }

    [Fact]
    public void AnUltimateEarnsTheFeatOfItsWeather()
    {
        EnterWith(Spear, Shield);
        Drum(Pad.Ultimate);
        Until(() => Earned.Exists(feat => feat is >= 未雨绸缪 and <= 电闪雷鸣));
    }

    [Theory]
    [InlineData(Rocket, "Buff_burn@01", 灼烧地狱), InlineData(Lan, "Buff_frozen@01", 冻结地狱), InlineData(Rider, "Buff_stun@01", 当头一棒)]
    public void AFoeWhoFallsUnderABuffEarnsItsFeat(int giver, string look, VictoryType feat)
    {
        EnterWith(Spear);
        Frame();
        var buff = Enumerable.Range(giver * 100, 10).First(id => SkillSystem.getInstance.getBuffDBNodeByID(id)?.magicId == look);
        var foe = Fight.enemys[0];
        foe.foeControl!.AddBuffer(new BufferData(buff, 1, 0), null, null, null);
        Assert.DoesNotContain(feat, Earned);
        Fell(foe);
        Assert.Contains(feat, Earned);
    }

    [Fact]
    public void CountsAndMomentsHaveTheirLimits()
    {
        EnterWith(Shield, Rider);
        var (defender, breaker, foe) = (Member(Shield), Member(Rider), Fight.enemys[0]);
        PlayTipsInfo hit = new(false, 1, 5, 0, null);

        EarnedAt(5, 成功之母, Feats.Cheak005);
        EarnedAt(5, 屡败屡战, () => Feats.Cheak014(breaker, hit));
        EarnedAt(30, 不屈, () => Array.ForEach([defender, breaker, foe], unit => Feats.Cheak022(unit, hit)));
        EarnedAt(2, 真香, Feats.Cheak041);
        EarnedAfter(家里有矿, () => Feats.Cheak040AddGold(3000), Feats.OnEnd);
        foe.SetAttacker(breaker);
        EarnedAt(5, 斩, () => Feats.Cheak025(foe, hit));
        EarnedAt(15, 奇兵, () => Feats.Death(foe));

        foe.SetAttacker(defender);
        EarnedAfter(反击狂人, () => Feats.m_time021 = Now.Real - 1.9f, () => Feats.Death(foe));
        EarnedAfter(光之子, () => Feats.m_time007 = Now.Real - 1.9f, () => Feats.Cheak007(foe, new BuffDBNode { Type = 10 }));
        EarnedAfter(放风筝, () => foe.moveTimeScale = 0.5f, () => Feats.Death(foe));
        EarnedAfter(残兵败将, () => Array.ForEach([defender, breaker], Fell), Feats.OnEnd);
    }

    [Fact]
    public void NeitherHealsNorMissesCountAsHits()
    {
        EnterWith(Shield);
        for (var attack = 0; attack < 3; attack++) Drum(Pad.Attack);
        Assert.True(GameData.pianoController!.iscombo);
        Feats.StartTimer();
        foreach (var unit in new[] { Member(Shield), Fight.enemys[0] })
        {
            for (var number = 0; number < 30; number++)
            {
                Show(unit, PlayTipsDamageType.recover);
                Show(unit, PlayTipsDamageType.none, PlayTipsType.miss);
            }
        }
        Assert.Empty(Earned);
        for (var hit = 0; hit < 2; hit++) Show(Fight.enemys[0], PlayTipsDamageType.phyDamage);
        Assert.Equal([先制攻击, 料敌先机], Earned);

        static void Show(Role over, PlayTipsDamageType type, PlayTipsType special = PlayTipsType.none) =>
            UIBloodNumPlayControl.Instance!.play(false, (int)type, 5, (int)special, over);
    }

    [Fact]
    public void APauseIsNoQuietAudience()
    {
        EnterWith(Spear);
        Play(1);
        FightTime.Hold(this);
        Play(80);
        FightTime.Release(this);
        Play(1);
        Assert.DoesNotContain(止步不前, Earned);
    }

    [Fact]
    public void StarsAskForTheArmyAndForDrums()
    {
        EnterWith(Fox, Spear);
        bool Has(LevelStarConditionType star, float value = 0) => PVEManager.Instance.GetConditionsCompletionStatus(star, value);
        Assert.False(Has(LevelStarConditionType.Conditions31));
        for (var attack = 0; attack < 3; attack++) Drum(Pad.Attack);
        Assert.True(Has(LevelStarConditionType.Conditions31));

        // The fox's paper double is not in the line-up, so its fall does not count.
        Fell(Member(PaperDouble));
        Fell(Fight.enemys[0]);
        Assert.True(Has(LevelStarConditionType.Conditions2) && Has(LevelStarConditionType.Conditions3, 40));
        var spear = Member(Spear).foeControl!.foeData!.attribute_FoeData;
        spear.ChangeLife(0.35f * spear.maxLife - spear.foeAttribute.Hp);
        Assert.True(Has(LevelStarConditionType.Conditions2) && !Has(LevelStarConditionType.Conditions3, 40));
        Fell(Member(Spear));
        Assert.False(Has(LevelStarConditionType.Conditions2) || Has(LevelStarConditionType.Conditions3, 10));
    }

    private static Role Member(int unit) => Fight.mys.Single(role => role.monsterDBNode?.id == unit);

    private static void Fell(Role unit) => unit.foeControl!.foeData!.attribute_FoeData.ChangeLife(-1e6f);

    private static void EarnedAt(int times, VictoryType feat, Action step)
    {
        Feats.StartTimer();
        for (var time = 1; time <= times; time++)
        {
            step();
            Assert.True(Earned.Contains(feat) == (time == times), $"{feat} after {time} of {times}");
        }
    }

    private static void EarnedAfter(VictoryType feat, Action cause, Action check)
    {
        Feats.StartTimer();
        check();
        Assert.DoesNotContain(feat, Earned);
        cause();
        check();
        Assert.Contains(feat, Earned);
    }

    private void EnterWith(params int[] units)
    {
        NewRoleInTheWorld();
        OpenLevel(Level);
        OnServer(player =>
        {
            foreach (var unit in units.Where(unit => player.Bag.Count(unit) == 0)) player.Bag.Add(unit, 1);
            var army = units.Select(unit => player.Bag.Goods.First(goods => goods.ItemId == unit).Uuid);
            player.State<LineUpState>().Main = [.. army, "player"];
            (player.Profile.Level, player.State<UltimateState>().Energy) = (10, 1000);
        });
        EnterLevel(Level);
    }
}
