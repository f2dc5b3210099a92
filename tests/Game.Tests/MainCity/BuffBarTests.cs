/*
 * Checks buffs at both places where they show: the scrolling bar with its description dialog, and
 * the colour laid over the screen. The first test writes end times straight into
 * GodTreeModule.BuffList and then sends the refresh event; the second puts effect nodes on the
 * roles.
 */
namespace Lantern.Game.Tests;

/// <summary>Buffs on the screen: the bar of the city, and the tint.</summary>
public class BuffBarTests : PlayThrough
{
    [Fact]
    public void ItScrollsDescribesAndDropsWhatHasRunOut()
    {
        NewRoleInTheWorld();
        using var tables = new Lua.DesignTables(Path.Combine(Content.Locate(), "scripts"));
        var ids = tables.Rows("spells").Select(spell => spell.Int("skillID"))
            .Where(id => SkillSystem.getInstance.getBuffDBNodeByID(id)!.getEndFlag(1)).Take(5).ToList();
        // Only ids[2] ends within this test, 3 after the server's time; the others have 3725 left,
        // so Play(4) below drops just that one.
        foreach (var id in ids) GodTreeModule.BuffList[id] = (GodTreeModule.getSeverTime() + (id == ids[2] ? 3 : 3725), 2);
        DispatchMethod.dispatchEvent(HomeEvents.Refresh_Buff_List);
        Frame();
        var bar = Find("RightArrow").Above<BuffModel>()!;

        Tap("RightArrow");
        // Five buffs and one tap on the arrow: the first has scrolled out, and four slots hold the
        // rest.
        Assert.Equal(ids[1..], bar.slots.Select(slot => slot.Row!.Id));
        Tap(bar.slots[0].Node);
        Frame();
        Assert.Equal(bar.slots[0].Row!.BuffName, bar.dialog.title.Text);
        Content.English = true;
        bar.slots[0].clickItem();
        // Both lines may hold printable ASCII only, so one Chinese character left in the title or
        // description fails.
        Assert.Matches(@"^[ -~]+\n[ -~]+$", $"{bar.dialog.title.Text}\n{bar.dialog.des.Text}");

        Play(4);
        Assert.Equal(ids.Except([ids[2]]), bar.slots.Select(slot => slot.Row!.Id));
        // Four buffs are left for four slots, so there is nothing to scroll to.
        Assert.False(Visible("LeftArrow") || Visible("RightArrow"));
    }

    [Fact]
    public void TheStrongestEffectOnTheOwnSideTintsTheScreen()
    {
        NewRoleInTheWorld();
        Content.Make("Buff_burn@01", MainSceneModel.Monsters.Single().mRole!.Node);
        var player = RoleManager.Instance.GetRole()!.Node;
        Node[] own = [Content.Make("Buff_frozen@01", player)!, Content.Make("Buff_poison@01", player)!];
        // Frozen comes before poison: while both stand, the tint must be frozen's, and destroying
        // it hands the screen to poison.
        foreach (var effect in own)
        {
            Play(0.2f);
            Assert.Equal(effect.Below<BuffShadeInfo>()[0].Shadecolour, BuffShade.go!.Get<BuffShade>()!.m_renderer.Color);
            effect.Destroy();
        }
        // The monster's burn still exists here, so a hidden tint also shows that the other side's
        // effects don't count.
        Play(0.6f);
        Assert.False(BuffShade.go!.Get<BuffShade>()!.m_renderer.Node.Shown);
    }
}
