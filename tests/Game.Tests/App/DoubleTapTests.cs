using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Buttons that are tapped twice or held down, as children do.</summary>
public class DoubleTapTests : ArenaPlayThrough
{
    private const int Sword = 100011;

    [Fact]
    public void WhatOpensOverAButtonIsSeenBeforeItIsPressed()
    {
        GrownRoleInTheWorld(5, 1001);
        Play(1);
        TapAndSettle("btnCampaign");
        Until(() => UIManager.Instance.FrontPage is BattleConfig);
        Stage.Press("Escape");
        Play(1);
        TapTwice("btnCampaign");
        Assert.IsType<BattleConfig>(UIManager.Instance.FrontPage);
        Assert.Empty(Sent(BattleUiEvents.CS_EnterCopy));
    }

    [Theory]
    [InlineData(0, 0.1f)]
    [InlineData(0.5f, 0.45f)]
    [InlineData(0.5f, 0.45f, 60)]
    public void WhoIsImpatientBuysOnce(float lateness, float after, float apart = 0)
    {
        GrownRoleInTheWorld(20, 2003, (Currency.Diamonds, 1000));
        var gems = RoleManager.Instance.GetMoney();
        TapAndSettle("m_goldAdd");
        Lateness = lateness;
        TapTwice("confirm", after, apart);
        Assert.Equal(gems - 10, RoleManager.Instance.GetMoney());

        // A request that was open when the connection broke is finished on the next one. Then the button takes taps again.
        Tap("confirm");
        BreakTheLine(seconds: 1);
        Play(3);
        Tap("confirm");
        UntilToast("今天换不了");
        Assert.Equal(gems - 20, RoleManager.Instance.GetMoney());
    }

    [Fact]
    public void ASwordIsHammeredAsOftenAsTheButtonIsPressedOrHeld()
    {
        GrownRoleInTheWorld(20, 2003, (Sword, 1), (Currency.Gold, 100_000));
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL,
            new EquipInstallParam(EquipBagVo.WeaponSlot, BagVo.Instance.GetUUID(Sword)!));
        TapAndSettle("roleTrans");
        TapAndSettle("btnPolish");
        var slot = EquipBagVo.Instance.GetSlotInfo(EquipBagVo.WeaponSlot)!;
        for (var press = 0; press < 5; press++) TapTwice("btnStrengthen");
        Assert.Equal(10, slot.strengthenLevel);
        Stage.Drag(Find("btnStrengthen"), default, seconds: 1.2f);
        Settle();
        Assert.Equal(13, slot.strengthenLevel);
    }

    [Fact]
    public void WhatComesByItselfIsSeenBeforeATapClosesIt()
    {
        GrownRoleInTheWorld(5, 1001);
        Play(1);
        foreach (var wait in new[] { 0.2f, 0.6f })
        {
            var card = Content.Make("TipsWarning@0")!.Get<DisappearTips>()!;
            Play(wait);
            Tap(card.Node);
            Assert.Equal(wait > 0.5f, card.IsClosing);
        }
    }

    private void TapTwice(string path, float after = 0.1f, float apart = 0)
    {
        var place = Stage.ScreenPoint(Find(path));
        Stage.Tap(place);
        Play(after);
        Stage.Tap(place + apart * Vector2.UnitX);
        Play(after);
        Settle();
        Play(0.5f);
    }
}
