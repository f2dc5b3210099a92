using Lantern.Server;

namespace Lantern.Game.Tests;

public sealed class LockAgreementTests : PlayThrough
{
    [Theory]
    [InlineData(3, 1003)]
    [InlineData(22, 1008)]
    public void ClientAndServerLockTheSameFeatures(int level, int wonThrough)
    {
        GrownRoleInTheWorld(level, wonThrough);
        int[] features = [125, 46, 58, 48, 53, 49, 51, 50];
        List<bool> onServer = [];
        OnServer(player => onServer.AddRange(features.Select(player.Locks.IsOpen)));
        Assert.Equal(onServer, features.Select(id => !LockFunction.Instance.IsLock(id)));
        Assert.Equal(level == 3 ? 3 : 7, onServer.Count(open => open));
    }

    [Fact]
    public void WhatWasOpenBeforeItsDoorMovedUpStaysOpenAndIsNoNewsAtTheNewLevel()
    {
        const int guild = 97, talents = 50, discovery = 127, presets = 65;
        int[] known = [guild, talents, discovery];
        GrownRoleInTheWorld(36);
        OnServer(player => player.State<UnlockState>().Shown.UnionWith(known));
        ReturnToTheWorld();
        OnServer(player => Assert.All(known, id => Assert.True(player.Locks.IsOpen(id))));
        Assert.All(known, id => Assert.False(LockFunction.Instance.IsLock(id)));
        var news = Enumerable.Range(37, 43).SelectMany(level =>
            ActiveSystemVo.Instance.OpenedAt(ConfigManager.Instance.GetPlayerDBNode(level)!)).ToList();
        Assert.DoesNotContain(known, id => news.Contains(NameOf(id)));
        Assert.Contains(NameOf(presets), news);

        static string NameOf(int id) => $"{ConfigManager.Instance.GetOpenFuncitonByID(id)!.nameID}";
    }

    [Theory]
    [InlineData(1001, false), InlineData(1003, true)]
    public void AnItemsSourceLeadsToTheDrawOnceThatIsOpen(int wonThrough, bool leads)
    {
        GrownRoleInTheWorld(3, wonThrough);
        Tips.CreateSourceTips(400005);
        Play(1);
        Tap(UIManager.Instance.UIRoot!.Below<SourceTipJumpBtn>().Single(way => way.m_des.Text == "招募伙伴").m_go);
        Play(1);
        Assert.Equal(leads, UIManager.Instance.HasView(UIBaseType.PickCardView));
    }
}
