using static Lantern.Game.Tests.SampleRoster;

namespace Lantern.Game.Tests;

public class PartnerTests : GameTest
{
    public PartnerTests() => Begin();

    [Fact]
    public void TheLevelBelongsToTheLinkSlotAndSoldiersAreNoPartners()
    {
        var lian = Own(Lian);
        Own(2001);
        Assert.Equal((1, 1), (lian.level, Roster.GetTotalPartnerCount()));
        SoulMasterVo.Instance.linkedPartnerInfos[1].UUID = lian.UUID;
        Assert.Equal((9, LevelUpResonanceSlotResult.ItemNotEnough), (lian.level, PartnerBagModule.CanLevelUpSlot(2)));
        SampleBag.Put(Moonstone, 1);
        Assert.Equal(LevelUpResonanceSlotResult.Success, PartnerBagModule.CanLevelUpSlot(2));
        Assert.Equal(LevelUpResonanceSlotResult.NotLinked, PartnerBagModule.CanLevelUpSlot(1));
    }

    // The second star takes a copy and a jade partner of the same people.
    [Theory]
    [InlineData(Axing, true, Axing, Lian)]
    [InlineData(Lian, true, Lian, Lian)]
    [InlineData(Axing, false, Axing)]
    [InlineData(Axing, false, Axing, Ajia)]
    [InlineData(Axing, false, Axing, Axing, Lian)]
    public void AStarTakesExactlyItsMaterials(int target, bool enough, params int[] materials)
    {
        var param = StarUpPartnerParam.Of(Own(target, star: 1), [.. materials.Select(id => Own(id))]);
        Assert.Equal(enough, PartnerBagModule.CanStartUpPartner(param.UUID, param.materialUUIDs) == StarUpPartnerResult.Success);
    }

    [Fact]
    public void OneBadEntryHoldsBackTheWholeBatch()
    {
        var good = StarUpPartnerParam.Of(Own(Ahu), [Own(Ahu)]);
        foreach (var bad in new[] { Own(Lian, locked: true), Own(Lian, link: 1) })
        {
            List<StarUpPartnerParam> batch = [good, StarUpPartnerParam.Of(Own(Lian), [bad])];
            DispatchMethod.dispatchEvent(PartnersEvents.CS_STAR_UP_PARTNER, batch);
        }
        Assert.Empty(Sent(PartnersEvents.CS_STAR_UP_PARTNER));
        Assert.Equal(StarUpPartnerResult.Disabled, PartnerBagModule.CanStartUpPartner(Own(Dafu).UUID));
        Assert.Equal(StarUpPartnerResult.ExceedMax, PartnerBagModule.CanStartUpPartner(Own(Ahu, star: 5).UUID));
    }

    [Fact]
    public void AllAtOnceUsesNobodyTwiceAndOnlyCopies()
    {
        foreach (var id in new[] { Ahu, Ahu, Ahu, Ajia, Axing }) Own(id);
        Own(Axing, star: 1);
        Own(Lian);
        var match = Assert.Single(PartnerStarUpHelper.GetOnyKeyStarUpMatches());
        Assert.Equal(("u000", "u001", 1), (match.source.UUID, Assert.Single(match.materials).UUID, match.target.star));
    }

    [Theory]
    [InlineData(false, false, 12.7, "+12"), InlineData(true, false, 12.7, "12"), InlineData(false, true, 1.125, "+1.13%")]
    [InlineData(true, true, 7, "7.00%"), InlineData(false, false, -4.3, "-5")]
    public void ValuesAreWrittenOneWay(bool isFinal, bool isPercentage, double value, string written) =>
        Assert.Equal(written, PartnerAttrItem.GetValueStr(isFinal, isPercentage, value));

    [Theory]
    [InlineData("true", "true", 0, false, PickCardRetResult.NotPickFirstOne)]
    [InlineData("false", "false", 95, false, PickCardRetResult.Max)]
    [InlineData("false", "false", 99, true, PickCardRetResult.Success)]
    [InlineData("false", "true", 0, false, PickCardRetResult.Error)]
    public void ADrawIsCheckedBeforeItIsAskedFor(string firstOne, string firstTen, int today, bool one, PickCardRetResult result)
    {
        SampleBag.Reply(PartnersEvents.SC_GET_PICKCARD_INFO_RET,
            $"{{pools={{{{poolID=3}},{{poolID=4}}}},isFirstOne={firstOne},isFirstTen={firstTen},todayPickNum={today}}}");
        Assert.Equal(result, PickCardModule.CanPickCard(new(one)));
        Assert.NotEqual(PickCardRetResult.Success, PickCardModule.CanPickCard(new(one), ignoreReplacedCost: true));
    }
}
