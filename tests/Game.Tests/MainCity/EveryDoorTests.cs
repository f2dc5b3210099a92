using System.Text.RegularExpressions;

namespace Lantern.Game.Tests;

/// <summary>Rules that all screens behind the city's doors must keep.</summary>
public partial class EveryDoorTests : BattlePlayThrough
{
    private const int MostPages = 12;

    // The name of each language is written in that language, and the study teaches English.
    private static readonly string[] Taught = ["language", "LanguageSwitch@01", "StudyView@01(Clone)", "HomeView@01(Clone)"];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SpeaksTheLanguageThatIsChosenInTheCityAndClosesOnEscape(bool english)
    {
        Prefs.Set("displayLanguage", (int)(english ? AppConfig.LanguageType.Chinese : AppConfig.LanguageType.English));
        GrownRoleInTheWorld(60, 3003);
        Play(1);
        Tap("btnSettings");
        Play(0.5f);
        Tap(english ? "inEnglish" : "inChinese");
        Play(1);
        Assert.True(Leave());
        var faults = new List<string>();
        foreach (var door in UIManager.Instance.UIRoot!.Below<CityEntry>(hidden: true).Where(door => door.IsOpen))
        {
            var name = door.Node.Path;
            if (!door.Node.Active) Tap("openNavigation");
            Play(0.5f);
            Tap(door.Node.Below<Button>()[0].Node);
            Play(1);
            Shoot($"{(english ? "en" : "zh")}-{door.Node.Name}", after: 1);
            faults.AddRange(UIManager.Instance.UIRoot!.Below<Label>().Where(label => IsForeign(label, english))
                .Select(label => $"{name}: {label.Node.Path} says \"{label.Text}\""));
            faults.AddRange(Readable.Faults(UIManager.Instance.UIRoot!).Select(label => $"{name}: too small or cut: {label}"));
            if (!Leave()) faults.Add(name + ": Escape does not lead back to the city");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheLanguageChangesInTheCityAndTheWayOutAsks()
    {
        NewRoleInTheWorld();
        Tap("btnSettings");
        Play(0.5f);
        Tap("inEnglish");
        Play(1);
        Assert.Equal("Settings", TextOf("GameSettignsPanel@01(Clone)/WindowFrame@01/plaque/title"));
        Assert.True(Leave());
        Assert.Empty(Stage.Root.Below<Label>().Where(label => IsForeign(label, english: true)).Select(label => label.Text));

        Tap("btnSettings");
        Play(0.5f);
        Tap("btnQuit");
        Play(0.5f);
        Assert.False(Stage.QuitAsked);
        Tap("m_confirm");
        Assert.True(Stage.QuitAsked);
        Assert.Empty(Errors);
    }

    [Fact]
    public void EveryDoorLeadsSomewhere()
    {
        NewRoleInTheWorld();
        Assert.Empty(Tables.All<DoorDBNode>().Where(door => !ModulesManager.Instance.IsBuilt(door.id))
            .Select(door => $"{door.id} {door.opens}"));
    }

    private static bool IsForeign(Label label, bool english)
    {
        var text = label.Text.Replace(RoleManager.Instance.GetName(), "");
        return (english ? Chinese() : English()).IsMatch(text) && !Taught.Any(label.Node.Path.Contains);
    }

    private bool Leave()
    {
        for (var presses = 0; !UIManager.Instance.isOnlyMainView; presses++)
        {
            if (presses == MostPages) return false;
            Stage.Press("Escape");
            Play(0.5f);
        }
        return true;
    }

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Chinese();

    // Marks in square brackets are not words.
    [GeneratedRegex(@"(?<!\[[^\]]*)[A-Za-z]{3,}")]
    private static partial Regex English();
}
