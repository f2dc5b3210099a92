using Lantern.Server;

namespace Lantern.Game.Tests;

public class ProfileScene : TestScene
{
    protected override void Open()
    {
        PersonalShowVo.Instance.Info.Resolve(
            ["{sid=1042,playerName=Little Drum,pictureid=1,levelObg=12,xp=340,maxxp=900,totalBattle=4870}\0"]);
        GameData.CurrentScene = FightType.Main;
        Show(UIConfig.PersonalShowView);
        Play(0.6f);
    }

    [Fact]
    public void AReplyChangesOnlyWhatItNames()
    {
        var info = PersonalShowVo.Instance.Info;
        info.Resolve(["{guildID=7,renameCount=3}\0"]);
        info.Resolve(["{xp=341}\0"]);
        Assert.Equal((true, true, "Little Drum", 341), (info.isHasGuild, info.isReName, info.Name, info.EXP));
    }

    [Fact]
    public void MusicThatWasSwitchedOffComesBackAsLoudAsItWas()
    {
        Volumes.Set(LocalKey.MusicVolume, LocalKey.Music, 0.3f);
        Tap("btnOptions");
        Play(0.1f);
        Tap("Music");
        Assert.Equal(0, Volumes.Music);
        Tap("Music");
        Assert.Equal(0.3f, Volumes.Music);
    }

    [Fact]
    public void SwitchesAreStoredAtOnce()
    {
        Tap("btnOptions");
        Play(0.1f);
        Tap("Physical");
        Tap("Activity");
        Find("Activity").Above<PersonalOptions>()!.Vibrate.Value = true;     // the switch is hidden where the device cannot vibrate
        Assert.Equal((false, false, true), (PersonalOptions.IsPhysical, PersonalOptions.IsActivity, PersonalOptions.IsVibrate));
    }
}

public class ProfileTests : PlayThrough
{
    public ProfileTests() => NewRoleInTheWorld(race: 2);

    [Fact]
    public void TheFirstNewNameIsFreeAndNameAndPortraitAreKept()
    {
        OpenProfile();
        Assert.Equal(("Drummer", "rong"), (TextOf("m_name"), PersonalShowVo.Instance.Info.Portrait));
        Assert.True(int.Parse(TextOf("m_battle")) > 0);
        Assert.InRange(SystemTime.time - DateTimeOffset.UtcNow.ToUnixTimeSeconds(), -60, 60);

        TapWhenShown("btnReName");
        var refusals = new[] { ("12.5", "数字"), ("x", "4 到 12"), ("a,bc", "不能用的字"), ("Drummer", "现在的"), ("a@bc", "有人用") };
        foreach (var (name, toast) in refusals)
        {
            Rename(name);
            UntilToast(toast);
        }
        Rename("LanternMan");
        Until(() => TextOf("m_name") == "LanternMan");

        TapWhenShown("btnReHead");
        TapWhenShown("portrait9");
        Until(() => !Visible("portrait9"));
        TapWhenShown("btnReName");
        Rename("Again");
        UntilToast("宝石不够");

        Tap("btnKeepName");
        Tap("btnToSettings");
        Play(1);
        Assert.Equal((true, "LanternMan"), (Visible("btnLogout"), TextOf("m_LabelName")));

        ReturnToTheWorld();
        OpenProfile();
        Assert.Equal(("LanternMan", "yuanxiao"), (TextOf("m_name"), PersonalShowVo.Instance.Info.Portrait));
    }

    [Fact]
    public void TheServerChargesForEveryFurtherName()
    {
        var diamonds = RoleManager.Instance.GetMoney();
        OnServer(player => player.Bag.Add(Currency.Diamonds, OwnProfile.RenamePrice));
        foreach (var name in new[] { "First", "First", "Second", "Third" }) RoleManager.Request("CS_Rename", name);
        RoleManager.Request("CS_ChangePicture", 10);
        RoleManager.Request("CS_GetPlayerInfo");
        Settle();
        var info = PersonalShowVo.Instance.Info;
        Assert.Equal(("Second", "1", diamonds), (info.Name, info.HeadId, RoleManager.Instance.GetMoney()));
    }

    [Fact]
    public void AGiftCodeGivesOnce()
    {
        var gold = RoleManager.Instance.GetGold();
        OpenProfile();
        Tap("btnOptions");
        foreach (var (code, toast) in new[] { ("nothing", "没有这个"), ("lantern", "兑换成功"), (" LANTERN", "用过") })
        {
            if (!Visible("btnRedeem")) TapWhenShown("m_giftButton");
            Play(0.2f);
            Type("m_input", code);
            Tap("btnRedeem");
            UntilToast(toast);
        }
        Assert.Equal(gold + 2000, RoleManager.Instance.GetGold());
    }

    private void OpenProfile()
    {
        TapWhenShown("m_HeadBtn");
        Until(() => Visible("m_name"));
        Play(1);
    }

    private void Rename(string name)
    {
        Play(0.4f);
        Find("m_newName").Get<TextInput>()!.Text = name;
        Tap("btnSure");
    }
}
