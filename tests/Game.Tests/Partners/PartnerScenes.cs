using static Lantern.Game.Tests.SampleRoster;

namespace Lantern.Game.Tests;

/// <summary>A screen of the partners, over a full roster.</summary>
public abstract class PartnerScene(string screen) : TestScene
{
    protected virtual object? Data => null;

    protected override void Open()
    {
        BeginWithMany();
        Show(screen, Data);
        Play(2);
    }
}

public class PartnerListScene() : PartnerScene(UIConfig.PartnerListPanel)
{
    [Fact]
    public void AnEmptyLinkSaysWhereToFillIt()
    {
        Play(0.5f);
        Tap(Node.Named("UI Root")!.Below<SoulMasterPartnerItem>().Find(place => place.SlotID == 3)!.Node);
        Play(0.5f);
        Assert.Contains("调整链接", TextOf("TipsText@0(Clone)"));
    }

    [Fact]
    public void TheLastPresetIsWithinReachAboveThePartners()
    {
        var presets = UIManager.Instance.UIRoot!.Below<UIPopupListNew>(hidden: true).Single();
        for (var preset = 1; preset <= 5; preset++) presets.AddItem($"preset {preset}");
        presets.Node.Shown = true;
        Play(0.1f);
        Tap(presets.btnShow);
        Tap("preset 5");
    }
}

public class PartnerAttrScene() : PartnerScene(UIConfig.PartnerAttrPanel)
{
    protected override object Data => PartnerViewUtility.GetFinalAttrs(Roster.CurrentPartner);
}

public class PartnerStoryScene() : PartnerScene(UIConfig.PartnerStoryPanel)
{
    protected override object Data => Lian;
}

public class PartnerCollectScene() : PartnerScene(UIConfig.PartnerCollectPanel);

public class PartnerFilterScene() : PartnerScene(UIConfig.PartnerFilterPanel);

public class PartnerOneKeyScene() : PartnerScene(UIConfig.PartnerOneKeyStarUpPanel)
{
    [Fact]
    public void CopiesAreKeptForTheBestOfTheirKindAndGoToTheLinkedOrLockedOneAmongEquals()
    {
        var lian = Roster.PartnerList.Values.Last(partner => partner.goodsID == Lian);
        SoulMasterVo.Instance.linkedPartnerInfos[1].UUID = lian.UUID;
        var heming = Roster.PartnerList.Values.Last(partner => partner.goodsID == Heming);
        heming.isLock = true;
        var matches = PartnerStarUpHelper.GetOnyKeyStarUpMatches();
        Assert.Equal(lian, matches.Single(match => match.source.goodsID == Lian).source);
        Assert.Equal(heming, matches.Single(match => match.source.goodsID == Heming).source);
        Assert.DoesNotContain(matches, match => match.source.goodsID == Ahu);
    }
}

public class PartnerStarUpConfirmScene() : PartnerScene(UIConfig.PartnerStarUpConfirmPanel)
{
    protected override object Data => StarUpPartnerParam.Of(Roster.CurrentPartner, [Own(Ahu), Own(Ajia)]);
}

public class PartnerStarUpSuccessScene() : PartnerScene(UIConfig.PartnerStarUpSuccessPanel)
{
    protected override object Data => StarUpPartnerParam.Of(Roster.CurrentPartner, []);
}

public class PickCardScene() : PartnerScene(UIConfig.PickCardPanel);

public class PickCardPreviewScene() : PartnerScene(UIConfig.PickCardPreviewPanel);

public class PickCardDisplayScene() : PartnerScene(UIConfig.PickCardResultDisplayPanel)
{
    protected override object Data => new PickCardResultDisplayParam(Ahu, playTween: true);
}

public class PartnerInfoScene() : PartnerScene(UIConfig.PartnerInfoPanel)
{
    protected override object Data => true;

    [Fact]
    public void APlainLevelIsAskedForAtOnceAndABreakthroughOnlyAfterAQuestion()
    {
        Tap("btnLevelUp");
        Assert.Single(Sent(PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT));

        Tap("btnNext");
        Tap("btnLevelUp");
        Play(0.1f);
        Assert.Equal((Lian, 1), (Roster.CurrentPartner.goodsID, Sent(PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT).Count));
        Tap("btnConfirm");
        Assert.Equal(2, Sent(PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT).Count);

        Play(0.1f);
        Tap("btnNext");
        Assert.Equal(Ahu, Roster.CurrentPartner.goodsID);
    }
}

public class PartnerLevelUpConfirmScene() : PartnerScene(UIConfig.PartnerLevelUpConfirmPanel)
{
    protected override object Data => Roster.CurrentPartner = Roster.GetPartnerInfo(Roster.GetSlotInfo(2).UUID);
}

public class PartnerLevelUpSuccessScene() : PartnerScene(UIConfig.PartnerLevelUpSuccessPanel)
{
    protected override object Data => Roster.CurrentPartner = PartnerInfo.Preview(Lian, level: 10);
}

public class PartnerSkillScene() : PartnerScene(UIConfig.PartnerSkillPanel);

public class PartnerSkillInfoScene() : PartnerScene(UIConfig.PartnerSkillPanel)
{
    [Fact] public void ASkillStandsAboveItsNextVersion() => Assert.Equal("（20 级）", TextOf("skillAfter/labelUnlock"));

    protected override void Open()
    {
        base.Open();
        Tap(UIManager.Instance.UIRoot!.Below<PartnerSkillItem>()[0].Node);
        Play(0.2f);
    }
}

public class PartnerStarUpScene() : PartnerScene(UIConfig.PartnerStarUpPanel)
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItLeadsBackToThePartnerUnlessAnotherHasUsedItUp(bool isGone)
    {
        if (isGone) Roster.PartnerList.Remove(Roster.CurrentPartner.UUID);
        Stage.Press("Escape");
        Play(0.5f);
        Assert.Equal(!isGone, UIManager.Instance.HasView(UIBaseType.PartnerInfoPanel));
    }

    [Fact]
    public void OnlyFreePartnersThatFitAreTakenAndNoMoreThanNeeded()
    {
        Tap(IconOf(partner => partner.goodsID == Heming));
        Tap("btnStarUp");
        Assert.False(UIManager.Instance.HasView(UIBaseType.PartnerStarUpConfirmPanel));

        Tap("btnAutoSelect");
        Tap("btnStarUp");
        var asked = (StarUpPartnerParam)UIManager.Instance.GetView(UIBaseType.PartnerStarUpConfirmPanel)!._data!;
        Assert.Equal([(Ahu, 0), (Ajia, 0)], asked.materialUUIDs.Select(Roster.GetPartnerInfo).Select(used => (used.goodsID, used.star)));
    }

    [Fact]
    public void TheOnlyOneOfAnotherKindIsTakenOnlyByHand()
    {
        var ajias = Roster.PartnerList.Values.Where(partner => partner.goodsID == Ajia).OrderBy(partner => partner.star);
        foreach (var other in ajias.Skip(1).ToList()) Roster.PartnerList.Remove(other.UUID);
        DispatchMethod.dispatchEvent(PartnersEvents.CC_FILTER_CHANGED);
        Assert.Equal(0, RedPointManager.Instance!.GetRedPoint(RedPointType.PartnerStarUpEntry, Roster.CurrentPartner.UUID));
        Tap("btnAutoSelect");
        Tap("btnStarUp");
        Assert.False(UIManager.Instance.HasView(UIBaseType.PartnerStarUpConfirmPanel));
        Tap(IconOf(partner => partner.goodsID == Ajia));
        Tap("btnStarUp");
        Assert.True(UIManager.Instance.HasView(UIBaseType.PartnerStarUpConfirmPanel));
    }

    [Fact]
    public void IfNobodyFitsThePickSaysSo()
    {
        foreach (var partner in Roster.PartnerList.Values) partner.isLock = true;
        Tap("btnAutoSelect");
        Assert.Equal(this.GetText(11000054), UIManager.Instance.UIRoot!.Children
            .First(node => node.Name.StartsWith("TipsText@", StringComparison.Ordinal)).Below<Label>(true)[0].Text);
    }
}

public class PartnerRecycleScene() : PartnerScene(UIConfig.PartnerRecyclePanel)
{
    [Fact]
    public void TheTwelvePlainestArePickedAndTheirDustIsSummed()
    {
        Tap("btnDecompose");
        Play(0.1f);
        var dust = Assert.Single(Find("gridRewards").Below<ItemIcon>()).goodsVo!;
        Assert.Equal((Dust, 6 * 10 + 6 * 20), (dust.goodsID, dust.goodsNum));
    }

    [Fact]
    public void RarePartnersAndTheOnlyOneOfAKindArePickedOnlyByHand()
    {
        foreach (var partner in Roster.PartnerList.Values.Where(partner => partner.qualqtyID < 2004)) partner.isLock = true;
        var pair = Roster.PartnerList.Values.Where(partner => partner.qualqtyID == 2003).GroupBy(partner => partner.goodsID)
            .First(kind => kind.Key != Axing).ToList();
        pair[0].isLock = false;
        Roster.PartnerList.Remove(pair[1].UUID);
        UIManager.Instance.ClosePanel(UIConfig.PartnerRecyclePanel);
        Play(0.5f);
        Show(UIConfig.PartnerRecyclePanel, Data);
        Play(1);
        Tap("btnAutoSelect");
        Tap("btnDecompose");
        Assert.False(UIManager.Instance.HasView(UIBaseType.PartnerDecomposeConfirmPanel));
    }

    protected override void Open()
    {
        base.Open();
        Tap("btnAutoSelect");
        Play(0.2f);
    }
}

public class PickCardResultScene() : PartnerScene(UIConfig.PickCardPanel)
{
    [Fact]
    public void TurningAllWaitsWhileOneOfTheBestTakesItsBow()
    {
        Tap("btnShowAll");
        Play(9);
        Assert.Equal(5, Cards.Count(card => card.hasOpened));
        Tap("PickCardResultDisplayPanel@01(Clone)");
        Play(5);
        Assert.True(Cards.TrueForAll(card => card.hasOpened) && Visible("btnAgain"));
    }

    private static List<PickCardResultItem> Cards => UIManager.Instance.UIRoot!.Below<PickCardResultItem>();

    protected override void Open()
    {
        base.Open();
        Drawn(Dafu, Lian, Axing, 3041, Heming, Ajia, 3044, 3031, 3032, Lian);
        Play(3);
        foreach (var card in Cards.Take(3)) Tap(card.Node);
        Play(1);
    }
}
