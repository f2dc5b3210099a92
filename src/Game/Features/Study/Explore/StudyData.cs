namespace Lantern.Game.Features.Study;

/// <summary>The lands of the study map, as the server numbers them.</summary>
public enum CountryID { none, Appleshire, Clockhaven, WindmillLow, Inkwood, TeapotIsle, WhaleBay, Snowbell, KitePeaks }

/// <summary>The view of each land, and the tunes that are heard there.</summary>
public static class StudyData
{
    private const int LastSite = 3;

    private static readonly object Explorer = new();

    // The land's own tune, and another one once its last site is open.
    private static readonly Dictionary<CountryID, (int FirstSite, string Music)[]> BgmDict = new()
    {
        [CountryID.Appleshire] = [(0, "study_a1"), (LastSite, "study_a2")],
        [CountryID.Clockhaven] = [(0, "study_a2")],
        [CountryID.WindmillLow] = [(0, "study_a1"), (LastSite, "study_b1")],
        [CountryID.Inkwood] = [(0, "study_b1")],
        [CountryID.TeapotIsle] = [(0, "study_a1"), (LastSite, "study_a2")],
        [CountryID.WhaleBay] = [(0, "study_a2"), (LastSite, "study_b1")],
        [CountryID.Snowbell] = [(0, "study_b1")],
        [CountryID.KitePeaks] = [(0, "study_b1"), (LastSite, "study_a1")],
    };

    /// <summary>Puts a land's own view under a node.</summary>
    public static CountryPanel AddCountryMap(CountryID cid, Node parent)
    {
        var view = ResourcesManager.Load($"{cid}View@01")!;
        view.Put(parent);
        return view.Get<CountryPanel>()!;
    }

    /// <summary>Plays the tune that belongs to the last open site, until <see cref="CleanCountryBgm"/>.</summary>
    public static void playCountryBgm(CountryID cid, int csite)
    {
        if (BgmDict.TryGetValue(cid, out var tunes))
            KesuSound.getInstance?.Play(Explorer, tunes.Last(tune => tune.FirstSite <= csite).Music);
    }

    public static void CleanCountryBgm() => KesuSound.getInstance?.GiveBack(Explorer);
}
