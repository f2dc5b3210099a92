/*
 * Keeps one bubble for the army, one for a taunting enemy, and a list that grows as other objects
 * speak. A bubble notes whom it follows and when it ends; OnFrame then places it again over that
 * unit, through the stage and page cameras, and lifts it clear of the bubbles before it. The
 * army's lines appear only once SetShowPlayer has named a living speaker. The player control's
 * move event also starts a check of whether the flag is stuck.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>The bubbles over the stage: the army's, a taunting enemy's, and those of bosses.</summary>
public class ShowSay : Component
{
    private const float ShowsFor = 3.5f, TauntsEvery = 7, HeldUpAfter = 1.1f, HeldUpWithin = 0.1f;

    private const float Usual = 3.5f;

    /// <summary>The shortest time between two lines of the army.</summary>
    public float intervalTime = 5;

    public bool canShow = true;

    /// <summary>No enemy taunts.</summary>
    public bool isGun;

    private readonly List<ShowSayType> showSayList = [];
    private Camera fromMainCamera = null!;
    private ShowSayType playerShow = null!, enemyShow = null!;
    private SceneStart sceneStart = null!;
    private PlayerControl playerControl = null!;
    private Node? player;
    private float nextShowPlayerTime, nextEnemyShowTime;

    private static Camera toGUICamera => UIManager.Instance.UICamera!;
    private PositionMove? Flag => playerControl.positionMove.FirstOrDefault();

    /// <summary>Sets the unit that speaks for the army.</summary>
    public void SetShowPlayer(Node unit) => player = unit;

    public void SetCanShow(bool flag) => canShow = flag;

    /// <summary>The army speaks. Within the interval a line is dropped, unless it is forced.</summary>
    public void SetSayText(string text, bool force = false)
    {
        // Force passes over the interval but not canShow. A forced line restarts the interval too:
        // spoken at 10 s with an interval of 5, it holds back unforced lines up to and including
        // 15 s.
        if (text == "" || !canShow || (Now.Game <= nextShowPlayerTime && !force)) return;
        nextShowPlayerTime = Now.Game + intervalTime;
        if (player.Alive()) playerShow.Say(player, text, ShowsFor);
    }

    /// <summary>The flag's present enemy speaks, unless it is a boss or a building.</summary>
    public void SetEnemySayText(string text)
    {
        // The army has precedence: no taunt starts while its bubble is up. Without a near enemy
        // the pattern fails and nothing is said.
        if (!playerShow.isShow
            && sceneStart.GetNearEnermy() is { playerType: not (PlayerType.Boss or PlayerType.Building or PlayerType.Emit) } enemyObject)
            enemyShow.Say(enemyObject.Node, text, ShowsFor);
    }

    /// <summary>The place on the page at which a point of the stage is seen.</summary>
    public Vector3 MainCameraToGUICamera(Vector3 point) =>
        toGUICamera.ToWorld(fromMainCamera.ToScreen(point)) with { Z = 0 };

    /// <summary>A bubble over any object.</summary>
    public void ShowTexts(Node followed, string text, float seconds)
    {
        // Hidden bubbles are used again, so the list grows only when all of them are showing.
        if (showSayList.Find(bubble => !bubble.isShow) is not { } free) showSayList.Add(free = NewBubble());
        free.Say(followed, text, seconds);
    }

    protected override void OnMade()
    {
        fromMainCamera = DrumBox.Find<MainCamera>()!.Node.Get<Camera>()!;
        (sceneStart, playerControl) = (DrumBox.Find<SceneStart>()!, DrumBox.Find<PlayerControl>()!);
        (playerShow, enemyShow) = (NewBubble(), NewBubble());
        playerControl.HitTypeMoveEvent += HitTypeMove;
    }

    protected override void OnFrame()
    {
        if (Now.Game > nextEnemyShowTime && ZGameClass.GameState == ZGameClass.Playing)
        {
            // Set before the taunt is tried, so one that is dropped also waits the full seven
            // seconds.
            nextEnemyShowTime = Now.Game + TauntsEvery;
            if (!isGun && ZGameClass.level != 0)
                SetEnemySayText(DrumText.Any(DrumText.TauntTexts + (int)LevelOptation.LevelTypes[ZGameClass.level]));
        }
        // The order is the precedence: a bubble gives way only to those before it, so the army's
        // keeps its place.
        ShowSayType[] bubbles = [playerShow, enemyShow, .. showSayList];
        foreach (var (place, bubble) in bubbles.Index())
        {
            // Step must come first: it resets the bubble to its unit, so that lifts do not add up
            // from frame to frame.
            bubble.Step();
            bubble.RiseAbove(bubbles.AsSpan(0, place));
        }
    }

    private ShowSayType NewBubble() => new(Content.Make("DrumBubble@01", Node)!, this);

    private void HitTypeMove() => Run(CheckHeldUp());

    private IEnumerator<Rest> CheckHeldUp()
    {
        // A flag that may not move, as in a defended play, is not held up.
        if (Flag is not { canMove: true } flag) yield break;
        var from = flag.Node.WorldPosition.X;
        yield return Rest.Seconds(HeldUpAfter);
        // The flag may have fallen during the wait. Going from 4 to 4.08 counts as held up, going
        // to 4.3 does not.
        if (flag.Alive() && MathF.Abs(flag.Node.WorldPosition.X - from) <= HeldUpWithin)
            SetSayText(DrumText.Any(DrumText.HeldUpText), true);
    }

    /// <summary>One bubble, and the unit that it follows.</summary>
    private sealed class ShowSayType(Node bubble, ShowSay layer)
    {
        private const float Wide = 230, High = 78;

        private readonly Node showObject = bubble;
        private readonly Label showSayLabel = bubble.Below<Label>(hidden: true)[0];
        private Node? formObject;
        private float endShowTime;
        private Vector3 _aboveHead;

        public bool isShow { get; private set; }

        public void Say(Node followed, string text, float seconds)
        {
            (formObject, endShowTime, showSayLabel.Text) = (followed, Now.Game + seconds, text);
            var figure = followed.Below<DrumFigure>(hidden: true).FirstOrDefault();
            // A figure 2 high at scale 1.5 puts the bubble 3.3 above the unit's position.
            _aboveHead = new Vector3(0.7f, figure == null ? Usual : figure.height * figure.Node.WorldScale.Y + 0.3f, 0);
            showObject.Shown = isShow = true;
            // Places the bubble at once, rather than leaving it where it last stood until the next
            // frame.
            Step();
        }

        public void Step()
        {
            if (!isShow) return;
            if (Now.Game > endShowTime || !formObject.Alive() || !formObject.Active)
            {
                showObject.Shown = isShow = false;
                return;
            }
            showObject.WorldPosition = layer.MainCameraToGUICamera(formObject.WorldPosition + _aboveHead);
        }

        /// <summary>Moves this bubble above the others where units stand close together.</summary>
        public void RiseAbove(ReadOnlySpan<ShowSayType> others)
        {
            if (!isShow) return;
            foreach (var other in others)
            {
                var (mine, theirs) = (showObject.Position, other.showObject.Position);
                // The position is read anew for each other bubble, so lifts can chain: from 10,
                // with others at 0 and 78, it goes to 78 and then to 156.
                if (other.isShow && MathF.Abs(mine.X - theirs.X) < Wide && MathF.Abs(mine.Y - theirs.Y) < High)
                    showObject.Position = mine with { Y = theirs.Y + High };
            }
        }
    }
}
