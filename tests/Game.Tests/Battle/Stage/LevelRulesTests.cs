namespace Lantern.Game.Tests;

public class LevelRulesTests : GameTest
{
    private static PVEManager Totals => PVEManager.Instance;

    [Theory, InlineData(1), InlineData(3), InlineData(10)]
    public void TheFallenHandOutExactlyWhatTheServerSent(int foes)
    {
        var entry = new EnterCopyInfo();
        const string Pack = "{{itemID=7,count=2},{itemID=8,count=1},{itemID=7,count=2}}";
        Assert.True(entry.Resolving([1.0, 1001.0, 5.0, 101.0, 0.0, 0.0, Pack, "{}"]));
        var units = Enumerable.Range(0, foes).Select(_ => new Node("Foe").Add<FoeControl>()).ToList();
        foreach (var unit in units) entry.ResetFoeDropFrom(++Totals.TotalFoeMonster, unit);
        (Totals.TotalFoeCount, Totals.TotalFoePower, Totals.TotalFoeMonsterPower) = (foes, 10 * foes, 10 * foes);
        entry.doDrop();

        Assert.Equal(101, units.Sum(_ => entry.GetGoldDropsNum(10)));
        Assert.Equal(5, units.Sum(_ => entry.GetItemDropsNum(10)) + entry.itemNum);
        Assert.InRange(entry.itemNum, 0, 4);
        units.ForEach(unit => entry.GetFoeDropFrom(unit));
        Assert.Equal([(7, 4), (8, 1)], entry.AllDrop!.Select(goods => (goods.Key, goods.Value)).Order());
        Assert.Empty(entry.FoeDrop!);
    }

    [Theory, InlineData(250, 100, "100 100 50"), InlineData(40, 100, "40"), InlineData(1424, 60, "238 238 238 238 238 234")]
    public void CoinsFallInAFewPieces(float gold, int size, string pieces) =>
        Assert.Equal(pieces, string.Join(' ', ItemDropsControl.Pieces(gold, size)));

    [Fact]
    public void StatisticsCountACastOnceAndComeBackFromTheSave()
    {
        var statistics = CombatStatisticsVo.Instance;
        var hit = new DamageStaticticsItem { skillID = "1001", buffId = 5, damageFrom = DamageFrom.Direct, totalDamage = 30 };
        statistics.AddItem(hit);
        statistics.AddItem(hit);
        statistics.StopLineCharData();
        statistics.ClearCombatStatisticData();

        statistics.isReConnected = true;
        statistics.LoadStatisticsData();
        var entry = Assert.Single(statistics.DamageList);
        Assert.Equal(("1001,52", 1, 60f), (entry.skillID, entry.totleCount, entry.totalDamage));
        Assert.Equal([new Vector2(1, 60)], statistics.points);
    }

    [Theory, InlineData(450, 470), InlineData(50, 210)]
    public void AFoeQueuesBehindThoseBeforeIt(float x, float expected)
    {
        var row = new AlignByAttackType(AttackType.Close);
        var units = new[] { (X: 300f, Width: 80), (X: 400f, Width: 100), (X: 500f, Width: 60) }.Select(foe =>
        {
            var unit = new Node("Foe") { Position = Vector3.UnitX * foe.X }.Add<FoeControl>();
            unit.foeData = new FoeData { basic_FoeData = new FoeDBNode { Size = foe.Width } };
            return new ScriptsCollection { myTransform = unit.Node, myFoeControl = unit };
        }).ToList();
        units.ForEach(row.AddAttackTypeFight);
        units[2].myTransform!.Position = Vector3.UnitX * x;
        Assert.Equal(expected, row.GetPositionInRow(units[2]));
    }
}
