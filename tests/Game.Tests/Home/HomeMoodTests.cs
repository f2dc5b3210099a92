using Lantern.Server;

namespace Lantern.Game.Tests;

public class HomeMoodTests : PlayThrough
{
    private static string? Said => CompanionFigure.Current is { IsSpeaking: true } companion ? companion.words.Text : null;

    [Fact]
    public void HeTalksInHisSleepAndTriesASentenceInEnglish()
    {
        GrownRoleInTheWorld(8);
        TapWhenShown("btnHome");
        Settle();
        Play(1);
        Until(IsAlone, seconds: 60);
        OnServer(player => player.State<CompanionState>().IsAsleep = true);
        RoleManager.Request(WorldEvents.CS_Hero_Inited, CompanionVo.UnitId);
        Until(() => Said?.Contains("两个包子") == true, seconds: 20);

        OnServer(player => player.State<CompanionState>().IsAsleep = false);
        RoleManager.Request(WorldEvents.CS_Hero_Inited, CompanionVo.UnitId);
        Until(() => IsAlone() && Said == "Is anybody home? Nobody is!", seconds: 120);
        Assert.Contains("v-text-260901", Sounds);
        Assert.Empty(Errors);

        // His voice is not heard under a conversation or a gift, so each is closed.
        bool IsAlone()
        {
            if (UIManager.Instance.IsTopBelowGuide(UIBaseType.HomeView)) return true;
            Stage.Press("Escape");
            return false;
        }
    }
}
