namespace Lantern.Game.Features.Study;

/// <summary>The lands of the study map, as the server numbers them. Each is named after the country that it resembles.</summary>
public enum CountryID
{
    none, france, germany, belgium, japan, sri_lanka, australia, norway, yunnan,
    tailand, korea, combodia, hong_kong, north_carolina, antarctica,
}

/// <summary>The view of each land, and the tunes that are heard there.</summary>
public static class StudyData
{
    private const int LastSite = 3;

    private static readonly object Explorer = new();

    private static readonly Dictionary<CountryID, string> MapDict = new()
    {
        [CountryID.france] = "FranceView@01", [CountryID.germany] = "GermanyView@01", [CountryID.belgium] = "BelgiumView@01",
        [CountryID.japan] = "JapanView@01", [CountryID.sri_lanka] = "SriLankaView@01", [CountryID.australia] = "AustraliaView@01",
        [CountryID.norway] = "NorwayView@01", [CountryID.yunnan] = "YunNanView@01", [CountryID.tailand] = "TailandView@01",
        [CountryID.korea] = "KoreaView@01", [CountryID.combodia] = "CambodiaView@01", [CountryID.hong_kong] = "HongKongView@01",
        [CountryID.north_carolina] = "NorthCarolinaView@01", [CountryID.antarctica] = "AntarcticaView@01",
    };

    // The land's own tune, and another one once its last site is open. In a land without a tune, that of the chart plays on.
    private static readonly Dictionary<CountryID, (int FirstSite, string Music)[]> BgmDict = [];

    static StudyData()
    {
        AddCountryBgm(CountryID.france, "bgm_France1", "bgm_France2");
        AddCountryBgm(CountryID.germany, "bgm_Germany");
        AddCountryBgm(CountryID.belgium, "bgm_Belgium");
        AddCountryBgm(CountryID.japan, "bgm_japan");
        AddCountryBgm(CountryID.sri_lanka, "bgm_SriLanka");
        AddCountryBgm(CountryID.australia, "bgm_Australia");
        AddCountryBgm(CountryID.norway, "bgm_Norway");
        AddCountryBgm(CountryID.yunnan, "bgm_yunnan");
        AddCountryBgm(CountryID.tailand, "bgm_Thailand");
        AddCountryBgm(CountryID.korea, "bgm_korea");
        AddCountryBgm(CountryID.combodia, "bgm_Cambodia");
    }

    /// <summary>Puts a land's own view under a node.</summary>
    public static CountryPanel AddCountryMap(CountryID cid, Node parent)
    {
        var view = ResourcesManager.Load(MapDict[cid])!;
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

    private static void AddCountryBgm(CountryID cid, string music, string? atLastSite = null) =>
        BgmDict[cid] = atLastSite == null ? [(0, music)] : [(0, music), (LastSite, atLastSite)];
}
