namespace Lantern.Game.Legacy.Drum;

/// <summary>How a boss comes into sight: at once, or little by little.</summary>
public enum BossShowState { Null, ColorToNormal }

/// <summary>
/// Holds a boss until the army is near, and then brings it on: the stage turns to it, it speaks, and only then does it act.
/// </summary>
public class BossStartShow : Component
{
    private const float LineSeconds = 2, FadeSeconds = 1;

    /// <summary>From the turn of the stage to the entrance, and the length of that.</summary>
    public float startWaitTime = 1, showTime = 2;

    /// <summary>Seconds into the entrance at which the stage shakes.</summary>
    public float waitTimeShowEmit = 1;

    public bool isShowShake = true;
    public BossShowState bossShowState = BossShowState.ColorToNormal;
    public string startSound = "", endSound = "";

    public PositionMoveBoss positionBoss = null!;
    public bool isShow;

    private PlayersProperty playerProperty = null!;

    [Op]
    public void StartShow()
    {
        if (isShow) return;
        isShow = true;
        Run(StartShowTime());
        Run(BossStartShowText());
    }

    protected override void OnMade()
    {
        (positionBoss, playerProperty) = (Node.Get<PositionMoveBoss>()!, Node.Get<PlayersProperty>()!);
        positionBoss.bossStartShow = this;
        positionBoss.Enabled = false;
        positionBoss.ani?.Node.Alpha = 0;
    }

    private IEnumerator<Rest> StartShowTime()
    {
        var mianCamera = DrumBox.Find<CameraMove>();
        mianCamera?.ShowBoss(Node, true);
        playerProperty.SetShowBossUI();
        positionBoss.ani?.Node.FadeTo(1, bossShowState == BossShowState.ColorToNormal ? FadeSeconds : 0);
        yield return Rest.Seconds(startWaitTime);
        ZGameClass.Play(positionBoss.ani, true, "StartShow");
        ZSound.Effect(startSound);
        positionBoss.StartShow();
        Later(startShowEmit, waitTimeShowEmit);
        yield return Rest.Seconds(showTime);
        mianCamera?.ShowBoss(Node, false);
        positionBoss.Enabled = true;
    }

    // The boss sets its foot on the stage.
    private void startShowEmit()
    {
        if (isShowShake) DrumBox.Find<MainCamera>()?.Shake();
        ZSound.Effect(endSound);
    }

    // The lines go their own pace, and may last longer than the entrance.
    private IEnumerator<Rest> BossStartShowText()
    {
        foreach (var line in DrumText.Boss(positionBoss.bossIndext, 1))
        {
            DrumBox.Find<ShowSay>()?.ShowTexts(Node, line, LineSeconds);
            yield return Rest.Seconds(LineSeconds);
        }
    }
}

/// <summary>The end of the road: a boss that stands here backs no further.</summary>
public class BossRightMoveLimit : Component
{
    protected override void OnMeet(Volume mine, Volume other) => Tell(other, true);
    protected override void OnLeave(Volume mine, Volume other) => Tell(other, false);

    private static void Tell(Volume other, bool inside) => other.Node.Get<PositionMoveBoss>()?.rightMoveLimit = inside;
}
