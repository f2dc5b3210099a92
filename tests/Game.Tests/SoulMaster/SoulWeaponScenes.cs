namespace Lantern.Game.Tests;

public class SoulCollectionScene : SoulScene
{
    [Fact]
    public void OnlyTheLastChoiceIsSentAndOnlyOnLeaving()
    {
        foreach (var soul in new[] { DawnSword, MoonSword, DawnSword })
        {
            Tap($"soul{soul}");
            Tap("m_SoulCast");
        }
        Assert.Empty(Lists());
        Tap("close");
        Play(0.3f);
        Assert.Equal([$"1001,{DawnSword}|1002,0"], Lists());

        IEnumerable<object> Lists() =>
            Sent(NetEvents.CS_SYNC_DATA).Select(sync => sync.Values[^1]).Where(text => $"{text}".StartsWith("1001"));
    }

    [Fact]
    public void ASoulThatIsListedBeforeItArrivesIsNotLost()
    {
        Souls.AllEnableSoul("1002,late\0");
        Assert.Null(Souls.FindSoulEnable(1002, 0));
        Own(ReedSpear, BagType.WeaponSoul, uuid: "late");
        Assert.Equal([MoonSword, ReedSpear, DawnSword, 7004], Souls.SortSoul().Take(4).Select(soul => soul.soulID));
        Assert.Equal(9f, Souls.GetAllSoulAttr());
    }

    [Fact]
    public void StarsOpenSealsAndRaiseSkills()
    {
        Assert.Equal([2, 4, 6, 8, 10], Souls.StampLock(MoonSword));
        Assert.Equal([5, 9], Souls.AttachSkillLock(MoonSword));
        Assert.Equal(["seal-1", "Gray_2"], Find("seals").Below<Picture>().Take(2).Select(seal => seal.Name));
        Assert.Equal(10, Souls.StarAllNumber);
    }

    protected override void OpenSoulScreen() => Show(UIConfig.WeaponSoulShow);
}

public class SoulCastingScene : SoulScene
{
    [Fact]
    public void TooFewShardsSendNothing()
    {
        Tap("m_NotCastingBtn");
        Assert.False(Visible("m_CastingBtn"));
        Assert.Empty(Sent(SoulMasterEvents.CS_SOUL_WEAPON_MAKE));
    }

    protected override void OpenSoulScreen() => Show(UIConfig.WeaponSoulCasting, SoulVo.Of(ReedSpear));
}

public class SoulStarUpScene : SoulScene
{
    protected override void OpenSoulScreen() => Show(UIConfig.WeaponSoulStarUp, SoulVo.Of(MoonSword));
}

public class SoulNewStarScene : SoulScene
{
    protected override void OpenSoulScreen() => Show(UIConfig.WeaponSoulSuccessStarUp, MoonSword);
}

public class SoulAwakeScene : SoulScene
{
    protected override void OpenSoulScreen() => Show(UIConfig.WeaponSoulSuccessControl, new ShowSoulSkill(DawnSword, isShow: false));
}

public class SoulStoryScene : SoulScene
{
    protected override void OpenSoulScreen() => Show(UIConfig.WeaponSoulShowStory, SoulVo.Of(MoonSword));
}

public class SoulChoiceScene : SoulScene
{
    private const int SoulBox = 600019;

    [Fact]
    public void TheSoulThatIsLookedAtIsTheOneTaken()
    {
        Tap("choose");
        Play(0.3f);
        Tap("WeaponSoulSelectDetails@01(Clone)/FullScreen@01/right");
        Stage.Press("Return");
        Play(0.3f);
        Tap("m_confirm");
        Assert.Equal("3,1", Sent(ItemsEvents.CS_OPEN_ANY_SELECT_GIFT).Single().Values[^1]);
    }

    [Fact]
    public void ASoulAtTheSideComesToTheMiddleWhenItIsTappedOrSwiped()
    {
        var page = UIManager.Instance.UIRoot!.Below<WeaponSoulSelectPanel>()[0];
        Stage.Tap(page.sides[1]);
        Assert.Equal([2, 0, 1], Places());
        Stage.Drag(page.sides[1], new(150, 0));
        Assert.Equal([0, 1, 2], Places());

        int[] Places() => [.. page.selectItems.Select(soul => soul.RealIndex)];
    }

    protected override void OpenSoulScreen()
    {
        Own(SoulBox, BagType.Gift);
        Play(0.8f);
    }
}

/// <summary>The page about the player, who carries a soul weapon.</summary>
public class SwordBearerScene : SoulScene
{
    protected override void OpenSoulScreen() => Show(UIConfig.BattleMonsterDetail, FightCardVo.GetPlayerDetail());
}
