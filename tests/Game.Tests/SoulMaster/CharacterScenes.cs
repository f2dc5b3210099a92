namespace Lantern.Game.Tests;

/// <summary>The base of the screens that show what is worn too, with three presets of which the second is active.</summary>
public abstract class DressedScene : SoulScene
{
    protected const int Sword = 100013;

    protected static BuildConfigVo Presets => BuildConfigVo.Instance;

    protected sealed override void OpenSoulScreen()
    {
        BagVo.Instance.AddGoods([.. $"{Sword} 1 0 1 0 0 0 sword".Split(' ')], (int)BagType.EquipPutOn);
        var slots = Enumerable.Range(1, 9).Select(slot =>
            $"{{slotID={slot},UUID={(slot == 1 ? "sword" : "0")},strengthenLevel=7,forgeLevel=0,durability=100}}");
        Receive(EquipmentEvents.SC_LOAD_ALL_SLOT_INFOS, $"{{{string.Join(',', slots)}}}");
        Receive(EquipmentEvents.SC_BUILD_INFO, "{BDInfo={{BDID=3,name=方案4,unSave=0,time=30},{BDID=1,name=打首领,unSave=0,time=10},"
            + "{BDID=2,name=擂台,unSave=1,time=20}},BDItem={{BDID=1,itemInfo=sword^sold},{BDID=9,itemInfo=sword}},"
            + "retCode=0,CurBDID=2,BDMaxNum=3}");
        OpenDressedScreen();
    }

    protected abstract void OpenDressedScreen();
}

public class CharacterScene : DressedScene
{
    [Fact]
    public void TheWeaponsDetailsTellOfItsSoul()
    {
        Tap("slot1");
        Play(0.3f);
        Assert.Contains("月光剑", TextOf("labelWeaponSoulName"));
    }

    protected override void OpenDressedScreen() => Show(UIConfig.CharacterPanel);
}

public class PresetScene : DressedScene
{
    [Fact]
    public void PresetsStandByAgeAndKnowWhatTheyHoldAndMiss()
    {
        Assert.Equal([(1, true), (2, false), (3, false)], Presets.configList.Values.Select(preset => (preset.configID, preset.isMissing)));
        Assert.Equal("【打首领】中", BuildConfigView.ConcatBuildConfigNames(Presets.GetConfigInfo("sword")!));
        Assert.Null(Presets.GetConfigInfo("other"));
        Assert.Equal("方案4(1)", BuildConfigView.GetDefaultCnfigName());
    }

    [Theory, InlineData(3, "\"A\", \"A\", \"A\""), InlineData(4, "\"A\", \"A\", \"A\" and others")]
    public void InEnglishOnlyALongerListGoesOn(int presets, string names)
    {
        Content.English = true;
        Assert.Equal(names, BuildConfigView.ConcatBuildConfigNames([.. Enumerable.Repeat(new BuildConfigInfo(1, "A", true, 0), presets)]));
    }

    [Fact]
    public void NoSwitchIsAskedForWhileOneIsUnderWay()
    {
        Tap("preset2");
        Receive(EquipmentEvents.SC_SWITCH_BUILD_CONFIG, "{retCode=0,CurBDID=1}");
        Tap("preset3");
        Assert.Empty(Sent(EquipmentEvents.CS_SWITCH_BUILD_CONFIG));

        DispatchMethod.dispatchEvent(EquipmentEvents.SC_SWITCH_BUILD_OVER);
        Tap("preset3");
        Assert.Single(Sent(EquipmentEvents.CS_SWITCH_BUILD_CONFIG));
    }

    [Theory]
    [InlineData("preset3", EquipmentEvents.CS_SWITCH_BUILD_CONFIG)]
    [InlineData("btnRecoverConfig", EquipmentEvents.CS_REGAIN_BUILD_CONFIG)]
    public void ChangesThatAreNotSavedGoOnlyAfterAQuestion(string button, string request)
    {
        Tap(button);
        Assert.Empty(Sent(request));
        Tap("m_confirm");
        Assert.Single(Sent(request));
    }

    [Fact]
    public void ASoulWeaponWithoutACardIsInUseToo()
    {
        Play(0.5f);
        Own(ReedSpear, BagType.WeaponSoul);
        InUse($"1001,0|1002,{ReedSpear}");
        Assert.Equal((false, true, "芦苇枪"),
            (Visible("nodeNoSoul"), Find("stage").Get<BuildConfigStage>()!.soul.Node.Active, TextOf("soulPanel/m_SoulNameLabel")));
        WeaponSoulVo.OpenFromItsPlace();
        Assert.Contains("只有剑",
            Node.Named("UI Root")!.Below<Label>().Select(label => label.Text)
                .FirstOrDefault(text => text.Contains("芦苇枪") && text.Contains('。')));
        InUse("1001,0|1002,0");
        Assert.Equal((true, false), (Visible("nodeNoSoul"), Find("stage").Get<BuildConfigStage>()!.soul.Node.Active));

        static void InUse(string souls)
        {
            Souls.AllEnableSoul(souls + "\0");
            Find("soulPanel").Above<BuildConfigWeaponSoulPart>()!.Refresh();
            Find("stage").Get<BuildConfigStage>()!.Refresh();
        }
    }

    [Fact]
    public void EachPartOfTheBuildHasATabThatBringsItIntoSightAndThreeAreLocked()
    {
        Play(0.5f);
        var panel = Node.Named("UI Root")!.Below<BuildConfigPanel>().Single();
        Assert.Equal([false, false, false, false, true, true, true], panel._moduleItems.Select(tab => tab.nodeLockUnSelect.Shown));
        var start = panel.scrollView.Node.Position.Y;

        Tap("tabGems");
        Play(2);
        Assert.True(panel.scrollView.Node.Position.Y > start + 100);

        Tap("tabSoul");
        Play(2);
        Assert.Equal(start, panel.scrollView.Node.Position.Y, 1f);
    }

    protected override void OpenDressedScreen() => Show(UIConfig.BuildConfigPanel);
}
