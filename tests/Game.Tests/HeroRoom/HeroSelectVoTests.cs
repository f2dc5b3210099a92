/*
 * Checks the sums and choices of HeroSelectVo without opening a screen: the experience bar, the
 * reading of lamp data, the picking of food and the wording of attributes. Expected values are
 * mostly taken from the same tables the store uses, so they follow when a row changes. The store
 * is one shared instance, which is why a test sets or reverts the state it depends on.
 */
namespace Lantern.Game.Tests;

/// <summary>What the store of the dressing room works out by itself.</summary>
public class HeroSelectVoTests : GameTest
{
    private static HeroSelectVo Store => HeroSelectVo.Instance;

    [Fact]
    public void TheExperienceBarStepsOverLevelsAndIsFullPastTheLastOne()
    {
        var third = Store.GetLevelPlayerNode(3)!.exp;
        // Ten points fill level 3 exactly, and that already counts as level 4 with nothing in it.
        Assert.Equal(new ExpAreaNode(4, 0, 0), Store.GetCurExpAreaNode(new ExpAreaNode(3, third - 10, 0), 10));
        Assert.Equal(1, Store.GetCurExpAreaNode(new ExpAreaNode(80, 0, 0), 10_000_000).percent);
        Assert.Equal(500f / Store.GetLevelPlayerNode(80)!.exp, Store.GetPlayerExpPercent(80, 500));
        // Below the last level the share is taken of the next level's row, here 6 for level 5;
        // level 80 has no next one and uses its own.
        Assert.Equal(5f / Store.GetLevelPlayerNode(6)!.exp, Store.GetPlayerExpPercent(5, 5));
    }

    [Theory]
    [InlineData("w 6 0 1 0 0 0 2 5 3 1 700011 0 ", "2:5,3,1,700011,0 6:0,1,0,0,0")]
    [InlineData("w 1 9 9 9 9 9 2 5 x", "1:9,9,9,9,9")]          // cut off in the middle
    [InlineData("w", "")]
    public void ALineOfNumbersBecomesLamps(string line, string lamps)
    {
        // Lamps from an earlier test would otherwise mix with the parsed ones. The result is in
        // order of the lamp's number, and an incomplete last group is dropped.
        Store.Revert();
        Store.InitSlotInfo(new List<object> { line });
        Assert.Equal(lamps, string.Join(' ', Store.equipSlotInfos.Select(slot =>
            $"{slot.slotIndex}:{slot.strenthExp},{slot.strenthLevel},{slot.starLevel},{slot.inlayStoneOne},{slot.inlayStoneTwo}")));
    }

    [Fact]
    public void ALampTakesFoodUntilItHasEnough()
    {
        var slot = Store.curSlotInfo = new HeroEquipSlotInfo { slotIndex = 1, strenthLevel = 10 };
        var need = Store.GetNextStrenthNode(slot)!.expNeed;
        EquipVO[] pieces = [EquipVO.Of(100011), EquipVO.Of(100011), EquipVO.Of(100011)];
        // Leaves the lamp one point short after the first piece. If 100 were needed and a piece
        // gave 20, it would start at 79, reach 99, then 119, and refuse the third.
        slot.strenthExp = need - pieces[0].m_EquipDBNode!.exp - 1;
        Assert.Equal([true, true, false], pieces.Select(piece => Store.AddStrenthGoods(piece, slot)));
        Assert.Equal((2, true), (Store.GetStrenthCount(), Store.GetStrenthCoin() > 0));
        Assert.False(Store.ResetStrenthGoods(pieces[0], slot));
        Assert.Equal((0, 320), (Store.GetPromoteId(null), Store.GetPromoteId(new HeroEquipSlotInfo { slotIndex = 3, starLevel = 2 })));
    }

    /// <summary>
    /// Strictly between -1 and 1 a value is written as a percentage with two decimals; 1 itself is
    /// already a plain number.
    /// </summary>
    [Theory]
    [InlineData(0.125f, "12.50%"), InlineData(-0.5f, "-50.00%"), InlineData(35, "35"), InlineData(1, "1")]
    public void ValuesBelowOneAreShares(float value, string text) =>
        Assert.Equal($"{GamePropName.GetAttrName(AttrType.ROLE_AT)}：{text}", Store.SetAttrFormat(AttrType.ROLE_AT, value));

    [Fact]
    public void TheBrightestMirrorAddsEighteenPercentOfEachKind()
    {
        SampleBag.Begin();
        Dictionary<AttrType, float> sums = [];
        for (var lamp = 1; lamp <= 6; lamp++)
        {
            var light = HeroSelectVo.StrengthRow(lamp, 80, 5)!.attrMap;
            this.DataSuperposition(ref sums, light);
            // The stone is chosen to raise the same attribute as the lamp's light. Single throws
            // if the light has more than one attribute or no stone fits.
            var stone =
                new[] { 700013, 700023, 700033 }.Single(id => EquipVO.Of(id).m_EquipDBNode!.attrMap!.ContainsKey(light.Keys.Single()));
            this.DataSuperposition(ref sums, Store.GetInlayAttrs(new HeroEquipSlotInfo { inlayStoneOne = stone, inlayStoneTwo = stone })!);
        }
        // Six lamps share three attributes, and rounding hides the small errors of adding floats.
        Assert.Equal([0.18f, 0.18f, 0.18f], sums.Values.Select(sum => MathF.Round(sum, 4)));
    }
}
