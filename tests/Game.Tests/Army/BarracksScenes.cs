namespace Lantern.Game.Tests;

/// <summary>A screen of the army, for a role of level 16 with nine soldiers of four kinds.</summary>
public abstract class BarracksScene : TestScene
{
    protected sealed override void Open()
    {
        new TestWorld().Login((PropIDType.ROLE_LEVEL, 16), ("ROLE_NAME", "小鼓手"));
        _ = (new BattleQueueModule(), new MercenaryModule(), new ExtractModule());
        var soldiers = Enumerable.Range(0, 9).Select(index => $"{{step={{[1]=1}},ID={index + 2},sID={2001 + index % 4},levelObg=16," +
            $"fightIdx={(index < 2 ? 2 - index : 0)},star={Math.Max(2 - index, 0)},UUID=u{index},xp=300," +
            $"Battle={400 - index},maxHp={900 - 40 * index},AT=84,DF=37," +
            "BreakDamageRate=1.5,ReturnDamageRate=0.7,DefenceDamageRate=0.3}");
        Hear("SC_UpdateBattleSoldier", "{{ID=1,sID=1001,fightIdx=3,levelObg=16,Battle=520}}",
            $"{{{string.Join(',', soldiers)}}}", "0", 100108);
        OpenScreen();
        Play(0.3f);
    }

    protected abstract void OpenScreen();
}

public class SoldiersScene : BarracksScene
{
    [Fact]
    public void TheArrowsStopAtTheEndsOfTheListWhichFollowsThem()
    {
        var page = Find("m_MercenaryIntensify").Get<MercenaryIntensify>()!;
        Tap("previous");
        Assert.Equal(2, page.m_NpcVO!.ID);
        for (var tap = 0; tap < 12; tap++) Tap("next");
        Assert.Equal(10, page.m_NpcVO.ID);

        Play(1);
        var card = page.Node.Below<MercenaryItem>().Single(card => card.m_BQBaseVO == page.m_NpcVO && card.Node.Shown).Node;
        var window = card.Above<Panel>()!.Corners;
        Assert.InRange(card.WorldPosition.Y, window[0].Y, window[2].Y);
    }

    protected override void OpenScreen() => Show(MercenaryView.PATH);
}

public class SoldierPracticeScene : BarracksScene
{
    protected override void OpenScreen() => ModulesManager.Instance.CommonOpenView(32);
}

public class SoldierFateScene : BarracksScene
{
    protected override void OpenScreen()
    {
        MercenaryIntensify.m_PanelType = MercenaryIntensify.MercenaryIntensifyType.MercenaryForeordination;
        Show(MercenaryView.PATH);
    }
}

public class SoldierCompoundScene : BarracksScene
{
    [Fact]
    public void TheBestQualitiesTakeTheirChancesFirst() =>
        Assert.Equal([0, 20, 50, 20, 10], MercenaryCompound.Chances(100, [50, 100, 200, 500, 1000]));

    [Fact]
    public void TheChancesAreAWholeTogether() => Assert.Equal(100, MercenaryCompound.Chances(5, [3, 9, 27, 81, 243]).Sum());

    [Fact]
    public void TheLastOfAKindIsNotFilledInWhileThereAreDoubles()
    {
        BattleQueueVo.Instance.NPCDateList.ForEach(soldier => soldier.Battle = 222);
        var page = Find("btnCompound").Above<MercenaryCompound>()!;
        page.Init();
        Tap("btnAuto");
        Assert.Equal([2003, 2004], page.m_NPCListVO.Except(page.m_SelectListVO).Select(soldier => soldier.sID).Order());
    }

    [Fact]
    public void TwoPressesSendOnceAndARefusalTakesNobody()
    {
        var page = Find("btnCompound").Above<MercenaryCompound>()!;
        page.OnClickCompoundBtn();
        page.OnClickCompoundBtn();
        Play(4);
        Assert.Single(Sent("CS_SoldierCompound"));
        Hear("SC_SoldierCompoundRet", "0", "{6,7}", -8);
        Assert.Equal(9, BattleQueueVo.Instance.NPCDateList.Count);
    }

    protected override void OpenScreen()
    {
        BattleQueueVo.Instance.NPCDateList.Skip(3).ToList().ForEach(soldier => (soldier.xp, soldier.step) = (0, []));
        Show(MercenaryView.PATH);
        Play(0.1f);
        Tap("tabCompound");
        Play(0.1f);
        Tap("btnAuto");
    }
}

public class MergedSoldierScene : BarracksScene
{
    protected override void OpenScreen() => Show(MercenaryModelShow.ITEM_PATH, 4);
}

public class MergedGoodsScene : BarracksScene
{
    protected override void OpenScreen()
    {
        BattleQueueVo.Instance.newGoodsDic = new() { [500002] = 10, [400010] = 2 };
        Show(MercenaryGoodsShow.ITEM_PATH);
    }
}

public class UnitHandbookScene : BarracksScene
{
    protected override void OpenScreen() => Show(IllustratedHandbookView.PATH);
}

public class SoldierDetailScene : BarracksScene
{
    [Fact]
    public void BelowTheStatsStandsHowFarBlowsPush()
    {
        var page = Find("m_labelTabel").Above<MercenaryTipsView>()!;
        Assert.Equal([false, false, true, true, true], page.ListLabel.Select(label => label.Node.Shown));
        Stage.Drag(page.m_LabelLife.Node, new Vector2(0, 300));
        Play(1);
        var (label, window) = (page.ListLabel[^1].Node, page.m_labelTabel.Node.Above<Panel>()!.Corners);
        Assert.InRange(label.WorldPosition.Y, window[0].Y, window[2].Y);
    }

    [Fact]
    public void TheNextUnitIsShownFromTheTop()
    {
        var life = Find("m_labelTabel").Above<MercenaryTipsView>()!.m_LabelLife.Node;
        var place = life.WorldPosition.Y;
        life.Above<Scroller>()!.MoveBy(new Vector2(0, 60));
        Tap("next");
        Assert.Equal(place, life.WorldPosition.Y, tolerance: 0.001f);
    }

    // The Shield, which cannot be thrown into the air.
    protected override void OpenScreen() => MercenaryTipsView.Open(BattleQueueVo.Instance.NPCDateList[1]);
}

public class FormationScene : BarracksScene
{
    [Theory]
    [InlineData(0, true)]
    [InlineData(-60, false)]
    public void AHeldSoldierLeadsToTheDrillGroundAndADraggedOneDoesNot(float way, bool leads)
    {
        var card = UIManager.Instance.GetPanel(BattleQueueView.PATH)!.Node.Below<BattleQueueNPCItem>().First(card => card.ViewType != null);
        Stage.Drag(card.Node, new Vector2(0, way), seconds: 4);
        Play(0.2f);
        Assert.Equal(leads, UIManager.Instance.GetPanel(MercenaryView.PATH) != null);
    }

    protected override void OpenScreen() => Show(BattleQueueView.PATH);
}

public class VirtuesScene : BarracksScene
{
    protected override void OpenScreen() => Show(TeamAttributeTotalView.PATH);
}

public class RecruitingScene : BarracksScene
{
    protected override void OpenScreen()
    {
        Show(ExtractPanel.PATH);
        Play(0.1f);
        Hear("CARD_SC_OPENCARDWINDOW_RET", "{0,90000,3661,500000}");
        Hear("CARD_CS_PICKCARD_ALL_PROBABILITY_RET", 0, "{[1]=0.01,[2]=0.09,[3]=0.9}");
    }
}

public class TenRecruitsScene : BarracksScene
{
    protected override void OpenScreen()
    {
        Show(ExtractTen.PATH, new ExtractInfo(1, 2, [.. Enumerable.Range(0, 10).Select(card => 2001 + card % 8)]));
        Play(5);
    }
}

public class TenPiecesScene : BarracksScene
{
    protected override void OpenScreen()
    {
        Show(ExtractTen.PATH, new ExtractInfo(2, 2, [.. Enumerable.Range(1, 10).Select(piece => 100002 + 10 * piece + piece % 3)]));
        Play(5);
    }
}
