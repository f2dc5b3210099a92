using static Lantern.Game.BattleUi.VictoryType;

namespace Lantern.Game.Tests;

/// <summary>Feats in real levels, from the first blow to the box.</summary>
public class FeatTests : BattlePlayThrough
{
    private const int DrumScore = 400011;

    public FeatTests() => NewRoleInTheWorld();

    private static VictoryModuleVo Feats => VictoryModuleVo.Instance;
    private static List<VictoryType> Earned => Feats.VictoryFinishFlag.ConvertAll(id => (VictoryType)id);

    [Fact]
    public void AnUnbrokenComboEarnsFeatsAndOneBox()
    {
        EnterLevel(1001);
        while (!Visible("VictoryTips@01(Clone)") && Verdict == null) Drum(Pad.Attack);
        Assert.Null(Verdict);
        Assert.True(FightOut());
        UntilReported();
        Assert.Contains(料敌先机, Earned);
        Assert.Contains(乘胜追击, Earned);
        Assert.Distinct(Earned);
        Assert.InRange(Feats.m_CustomsTime, 5, 90);
        Assert.Equal(4900, Sent("CS_GradeAward").Single().Values[^3]);

        var scores = Feats.BoxReward.Single(reward => reward.id == DrumScore).count;
        Assert.Equal(scores, BagVo.Instance.GetGoodsNum(DrumScore));
        var earned = Earned;
        Play(80);
        Assert.Equal(earned, Earned);
        Until(() => Visible("btnContinue"));
        Assert.Equal(Feats.BoxReward.Count, Find("boxGoods").Children.Count);
        Assert.Equal(3, Find("m_BattleWinerPage/feats").Below<FeatLine>().Count(line => line.feat.Text != ""));

        DispatchMethod.dispatchEvent(BattleUiEvents.CS_GradeAward, new List<object> { 4900, 1001, 1 });
        Settle();
        Assert.Equal(scores, BagVo.Instance.GetGoodsNum(DrumScore));
        ContinueHome();
        Assert.Empty(Earned);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ABrokenComboIsSettledWithoutABox()
    {
        EnterLevel(1001);
        for (var command = 0; command < 3; command++) Drum(Pad.Attack);
        Drum(Pad.Attack, late: 0.25f);
        Assert.True(FightOut());
        Until(() => Visible("btnContinue"));
        Assert.True(Visible("boxMissed"));
        Tap("m_BattleWinerPage/feats");
        Play(5);
        Assert.Equal(Earned.Count, Find("m_TipsParent").Children.Count);
        ContinueHome();
        Assert.Equal(0, BagVo.Instance.GetGoodsNum(DrumScore));
    }

    [Fact]
    public void EachConditionHasItsThreshold()
    {
        EnterLevel(1001);
        var (own, foe) = (Fight.mys.First(role => role.mEntity is SoldierEntity), Fight.enemys[0]);
        PlayTipsInfo hit = new(false, 1, 5, 0, null), heal = hit with { damageType = (int)PlayTipsDamageType.recover };
        var life = own.foeControl!.foeData!.attribute_FoeData;

        Expect([], () => Feats.Cheak001(foe, heal));
        Expect([先制攻击], () => Feats.Cheak001(own, heal), () => Feats.Cheak001(foe, hit));
        Expect([], () => Feats.Cheak001(own, hit), () => Feats.Cheak001(foe, hit));
        Expect([], Times(2, Feats.Cheak030_031));
        Expect([走为上计, 风紧扯呼], Times(7, Feats.Cheak030_031));
        Expect([杀戮之术], () => Feats.m_time003 = Now.Real - 1.9f, () => Feats.Death(foe));
        Expect([], () => Feats.m_time003 = Now.Real - 2.01f, () => Feats.Death(foe));
        Expect([杀戮者], () => foe.SetAttacker(own), Times(15, () => Feats.Death(foe)));
        Expect([凉凉], () => Feats.Cheak037_038(new BuffDBNode { magicId = "Buff_frozen@01" }));
        Expect([止步不前], () => Feats.m_time006 = Now.Real - 61, Feats.OnLoop);
        Expect([锋芒], Feats.Cheak023, Feats.Cheak026);
        foreach (var (seconds, feat) in new[] { (59, 神速), (60, 高速), (119, 速度) }) Expect([feat], () => Feats.Cheak045_047(seconds / 300f));
        foreach (var (share, feat) in new[] { (1, 无伤), (0.99f, 基本无伤), (0.9f, 轻伤) })
            Expect([feat, 神速], () => life.foeAttribute.Hp = life.maxLife * share, Feats.OnEnd);

        static Action Times(int times, Action step) => () => Enumerable.Repeat(step, times).ToList().ForEach(each => each());

        static void Expect(VictoryType[] feats, params Action[] steps)
        {
            Feats.StartTimer();
            Feats.VictoryFinishFlag.Clear();
            foreach (var step in steps) step();
            Assert.Equal(feats, Earned);
        }
    }
}
