using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

/// <summary>On a long march the army meets nobody for a while, again and again.</summary>
public class LateMarchTests : BattlePlayThrough
{
    private static string Strip => Node.Named("notes")?.Get<StageNotes>() is { Node.Alpha: > 0.5f } strip ? strip.lessonLabel.Text : "";

    [Fact]
    public void WhoStrikesAtNobodyIsToldToMarchHoweverOftenItHappens()
    {
        GrownRoleInTheWorld(40, wonThrough: 5006);
        new Quartermaster(this).LineUp(withCare: false);
        EnterLevel(5007);
        for (var (bar, silent) = (1, 0); Verdict == null && bar < 80; bar++)
        {
            Drum(bar % 4 == 0 ? Pad.March : Pad.Attack);
            silent = Strip == "" && RoleProbe.Instance.mTeam1.Exists(own => own.IsOutOfReach) ? silent + 1 : 0;
            Assert.True(silent < 2, $"Nothing is said in bar {bar}.");         // the strip takes a moment to open
            foreach (var own in Fight.mys.ToList()) Heal(own);
            foreach (var foe in Fight.enemys.Where(foe => foe.foeControl!.IsInPlay).ToList())
                if (LifeOf(foe) is { } life && bar % 3 == 0) life.ChangeLife(-life.maxLife / 2);
        }
        Assert.True(Verdict);
        Assert.Empty(Errors);

        static FoeAttributeData? LifeOf(Role role) => role.foeControl?.foeData?.attribute_FoeData;
        static void Heal(Role role)
        {
            if (LifeOf(role) is { } life) life.foeAttribute.Hp = life.maxLife;
        }
    }
}
