namespace Lantern.Game.Tests;

public class SettingsTests : GameTest
{
    [Fact]
    public void TheFirstReadersDefaultHoldsAndOnlyOneIsTrue()
    {
        Assert.Equal(0.5f, LocalDateManager.GetFloat(LocalKey.DelayVolume, 0.5f));
        Assert.Equal(0.5f, LocalDateManager.GetFloat(LocalKey.DelayVolume, 1));
        Prefs.Set(LocalKey.Music, 2);
        Assert.False(LocalDateManager.GetBool(LocalKey.Music, true));
        LocalDateManager.ChangeBool(LocalKey.Music);
        Assert.Equal(1, Prefs.Int(LocalKey.Music));
    }

    [Fact]
    public void SavedTutorialIdsFillOnlyUnsetPlaces()
    {
        var ids = GlobalGuideIds.List;
        (ids[0], ids[1], ids[2]) = (5, 9, 7);
        LocalDateManager.SetGlobalGuideIDs(GlobalGuideIds.Name);
        GlobalGuideIds.Reset();
        ids[1] = 3;
        LocalDateManager.GetGlobalGuideIDs(GlobalGuideIds.Name);
        Assert.Equal([5, 3, 7, -1], ids[..4]);
    }

    [Fact]
    public void GoodsAndPresetsFollowTheGamesLanguage()
    {
        var preset = new BuildConfigInfo(1, "方案1", isSaved: true, createTime: 0);
        foreach (var chinese in new[] { false, true }) TipLanguage.DescribesInChinese = chinese;
        Content.English = true;
        Assert.Equal((false, "Preset 1"), (TipLanguage.DescribesInChinese, preset.name));
    }

    [Fact]
    public void SpeakersAreSharedOnlyWhenSilent()
    {
        var audio = AudioManager.Instance;
        int Click(float delay = 0) => audio.PlaySound(AudioType.Sound_UI, "OnClick", false, delay);
        Assert.Equal(-1, Click());
        audio.IsInit = true;
        var (waiting, paused) = (Click(delay: 1), Click());
        Assert.NotEqual(waiting, paused);
        audio.PauseSound(AudioType.Sound_UI, true);
        Assert.DoesNotContain(Click(), (int[])[waiting, paused]);
        audio.PauseSound(AudioType.Sound_UI, false);
        Play(4);
        Assert.Equal(waiting, Click());
    }

    [Fact]
    public void ThreeAccountsAreKeptNewestFirstAndNoPasswordInTheClear()
    {
        Prefs.Set(SavedAccounts.SaveDataNum, 1);
        Prefs.Set("UeseAccount0", "older");
        Prefs.Set("Password0", "plain-of-old");
        SavedAccounts.Remember(new("second", "secret2"));
        Assert.Equal("plain-of-old", SavedAccounts.Get(1).Password);
        Assert.DoesNotContain("plain", Prefs.Text("Password1"));

        foreach (var login in (Credentials[])[new("ab", "short"), new("third", "secret3"), new("fourth", "secret4"),
            new("second", "changed")])
            SavedAccounts.Remember(login);
        Assert.Equal([new("fourth", "secret4"), new("third", "secret3"), new("second", "changed")], SavedAccounts.All);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite,
                File.GetUnixFileMode(Path.Combine(Folders.Kept, PasswordVault.KeyFile)));
    }
}

public class SilenceTests : BattlePlayThrough
{
    private bool _listens;

    public override void Frame()
    {
        base.Frame();
        if (_listens) Assert.DoesNotContain(Stage.Root.Below<Speaker>(), speaker => speaker is { Playing: true, Volume: > 0 });
    }

    [Fact]
    public void WithAllVolumesAtNothingNothingIsHeard()
    {
        GrownRoleInTheWorld(10, wonThrough: 1007);
        Volumes.Set(LocalKey.MusicVolume, LocalKey.Music, 0);
        Volumes.Set(LocalKey.SoundVolume, LocalKey.Sound, 0);
        Volumes.Set(LocalKey.JieZouVolume, LocalKey.JieZou, 0);
        Volumes.Set(LocalKey.ActionVolume, LocalKey.Action, 0);
        Volumes.Set(LocalKey.DialogVolume, LocalKey.Dialog, 0);
        Play(0.1f);
        _listens = true;
        var page = UIManager.Instance.Open<NoviceTips>(NoviceTips.Template)!;
        Play(1);
        Assert.True(page._mediaPlayer.Playing);
        page.Back();
        EnterLevel(1003);
        Drum("FJF");
        DecideForUs();
        UntilReported();
        Play(2);
    }
}
