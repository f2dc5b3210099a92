namespace Lantern.Game.Tests;

public class SoulSkillsScene : SoulScene
{
    [Fact]
    public void ASkillIsBroughtAlongThenDraggedToTheFront()
    {
        Tap("link2/card");
        Play(0.5f);
        Tap("btnEquip");
        Play(1);
        Assert.Equal($"{Spear} {Lian} me {Ahu} - soul", Row(Master.mainSkills));

        Drag(Find("main4"), Find("main1"));
        Assert.Equal($"{Ahu} {Lian} me {Spear} - soul", Row(Master.mainSkills));
    }

    [Fact]
    public void LockedSlotsSayWhatOpensThem()
    {
        Assert.Equal(6, SoulMasterVo.Instance.GetLinkPartnerUnlockConfig(4)!.rank);
        Assert.Null(SoulMasterVo.Instance.GetLinkPartnerUnlockConfig(6));
        Assert.Equal(40, SoulMasterVo.Instance.GetPassiveSlotUnlockedLevel(3));
        Tap("link4/slot");
        Assert.Contains("六盏灯", TextOf("TipsText@0(Clone)"));
    }

    protected override void OpenSoulScreen() => Show(UIConfig.SoulMasterPanel);
}

public class SoulLinksScene : SoulScene
{
    [Fact]
    public void LettingGoEmptiesThePartnersSlotsAndMakesRoomForAnother()
    {
        Tap(ItemOf(Dafu));
        Assert.False(Master.IsPartnerLinked($"{Dafu}"));

        Tap(ItemOf(Lian));
        Assert.Equal(($"{Spear} - me - - soul", "- - - - -"), (Row(Master.mainSkills), Row(Master.passiveSkills)));
        Tap(ItemOf(Dafu));
        Assert.Equal([1], Master.CheckLinkPartnerChanged().Select(link => link.slotID));
        Assert.Equal([$"{Dafu}", $"{Ahu}", $"{Aunt}", $"{Spear}", $"{Shield}"], Master.OnCall);
    }

    [Fact]
    public void ASecondCopyOfALinkedPartnerIsARepeat()
    {
        Own(Lian, BagType.Partner, uuid: "twin");
        Assert.Equal((true, false), (Master.IsRepeatLinked("twin"), Master.IsRepeatLinked($"{Lian}")));
    }

    protected override void OpenSoulScreen() => Show(UIConfig.SoulMasterPanel, true);

    private static Node ItemOf(int partner) =>
        Find("gridPartner").Below<PartnerItem>().Single(item => item.partnerInfo!.goodsID == partner).Node;
}

public class SoulSkillPageScene : SoulScene
{
    protected override void OpenSoulScreen() => Show(UIConfig.SoulMasterSkillPanel, new SoulMasterSkillInfo { UUID = $"{Ahu}" });
}

public class SoulPointsScene : SoulScene
{
    [Fact]
    public void NoMorePointsAreSpentThanThereAreAndBasicOnesStay()
    {
        var luck = Find("rows").Children[1];
        Tap(luck.Find("btnDecrease")!);
        for (var tap = 0; tap < 4; tap++) Tap(luck.Find("btnIncrease")!);
        Tap("btnSave");
        Assert.Equal("1,24|2,3|3,6|4,0|5,0", Sent(SoulMasterEvents.CS_SAVE_ASSIGN).Single().Values[^1]);
        Assert.False(Visible("TipsText@0(Clone)"));
    }

    [Fact]
    public void EachMeaningInTheOverviewBeginsWithTheNameOfItsStat()
    {
        Tap("btnAttrsPreview");
        Play(0.5f);
        var names = Stage.Root.Below<PartnerAttrItem>().ConvertAll(line => line.labelName.Text);
        Tap("btnDetail");
        Assert.All(Stage.Root.Below<PartnerAttrItem>().Zip(names), line => Assert.StartsWith(line.Second + "：", line.First.labelName.Text));
    }

    [Theory]
    [InlineData(100, 1, 0.8f)]
    [InlineData(101, 2, 0.5333f)]
    [InlineData(20_000, 5, 0.008f)]
    public void TheLargestValueSetsTheRadarsScale(int largest, int stage, float firstShare)
    {
        Assert.Equal(stage, SoulMasterView.GetRadarParam([80, 20, 0, 0, largest], out var shares));
        Assert.Equal(firstShare, shares[1], 4);
    }

    protected override void OpenSoulScreen() => Show(UIConfig.SoulMasterAttrEditPanel);
}

public class SoulLevelUpScene : SoulScene
{
    [Fact]
    public void ItShowsWhatThePlayerHasNow() => Assert.Equal(["61 62", "36 37", "43 44", "36 37", "36 37", "0 3"],
        Find("gridAttrs").Below<PartnerChangedAttrItem>().Select(line => $"{line.labelBefore.Text} {line.labelAfter.Text}"));

    protected override void OpenSoulScreen() => Show(UIConfig.SoulMasterLevelUpPanel, new SoulMasterLevelUpParam(19, 22));
}

public class SoulRankUpScene : SoulScene
{
    [Fact]
    public void TheLevelIsCheckedBeforeTheGoods()
    {
        Tap("btnConfirm");
        Assert.Equal(SoulMasterStarUpResult.LevelNotEnough, SoulMasterModule.CanSoulMasterStarUp());
        Assert.Empty(Sent(SoulMasterEvents.CS_STAR_UP));

        World.Update(TestWorld.PlayerId, ("ROLE_LEVEL", 32));
        Assert.Equal(SoulMasterStarUpResult.ItemNotEnough, SoulMasterModule.CanSoulMasterStarUp());
        Master.SetRank(10);
        Assert.Equal(SoulMasterStarUpResult.MaxStar, SoulMasterModule.CanSoulMasterStarUp());
    }

    protected override void OpenSoulScreen() => Show(UIConfig.SoulMasterStarUpConfirmPanel);
}

public class SoulNewRankScene : SoulScene
{
    protected override void OpenSoulScreen() => Show(UIConfig.SoulMasterStarUpSuccessPanel, 4);
}
