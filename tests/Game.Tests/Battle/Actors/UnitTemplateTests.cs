namespace Lantern.Game.Tests;

public class UnitTemplateTests : GameTest
{
    [Fact]
    public void EveryUnitCanPlayEveryBattleMotionWithAllItsPictures()
    {
        var motions = Enum.GetValues<RoleMotionType>().Where(motion => motion is > RoleMotionType.none and <= RoleMotionType.defenseIdle);
        var units = Content.TemplateIds.Where(id => id.StartsWith("Role_", StringComparison.Ordinal)).ToList();
        Assert.NotEmpty(units);
        foreach (var id in units)
        {
            var unit = Content.Make(id)!;
            var puppet = unit.Get<Role>()!.animator!;
            foreach (var motion in motions)
            {
                Assert.True(puppet.Has(motion.ToString()), $"{id} lacks {motion}.");
                puppet.Play(motion.ToString());
                puppet.Advance(puppet.Length / 2);
                Assert.All(unit.Below<Part>(), part => Assert.NotNull(part.Image));
            }
            unit.DestroyNow();
        }
    }
}
