namespace Lantern.Game.Tests;

/// <summary>Music, rings and hints on the stage of a running level.</summary>
public class RhythmInBattleTests : BattlePlayThrough
{
    public RhythmInBattleTests()
    {
        NewRoleInTheWorld();
        PianoInputVo.OneButton = false;
        EnterLevel(1001);
    }

    [Fact]
    public void TheMusicTakesTheSpeedOfTheDoubleAndCommandsKeepUp()
    {
        RoleProbe.Instance.ccLeader!.musicPlayTimeScale = 0.8f;
        Frame();
        var from = Beat.Count;
        Play(2.5f);
        Assert.Equal(4, Beat.Count - from, tolerance: 0.05f);
        Drum("JJFJ");
        Assert.Equal(1, GameData.pianoController!.getPerfectAttackCount());
    }

    [Fact]
    public void AGuidesRingHoldsTheMusicJustBeforeTheBeat()
    {
        var ring = Find("tiko").Get<InputKeyButtonArea>()!;
        Until(() => Beat.Count > 2);
        ring.SetGuideButton();
        Play(2);
        Assert.InRange(Beat.Count, 2.9f, 2.999f);
        Assert.True(ring.CheckGoodsOrder());

        DispatchMethod.dispatchEvent(RhythmEvents.HAVE_CLICK_KEY_BUTTON);
        Play(1);
        Assert.InRange(Beat.Count, 4.85f, 5.05f);
    }

    [Fact]
    public void OnlyAClosedHintTakesATapAndThenAllCoolDown()
    {
        var hints = Find("m_drums").Below<BattleSingleSkillCombo>();
        var (attack, other) = (hints[0], hints[1]);
        Stage.Tap(attack.Node);
        Assert.False(other.m_CDTime.Node.Shown);

        hints.ForEach(hint => hint.SetNovite());
        Tap(attack.Node);
        Play(2);
        Assert.Equal(0.5f, other.m_CDTime.Amount, tolerance: 0.05f);
        Play(2.1f);
        Assert.False(other.m_CDTime.Node.Shown);
    }
}
