namespace Lantern.Game.Battle.Stage;

/// <summary>On the camera of a won battle: the view leaves the road for the cheering army, whose leaps stay below the verdict.</summary>
public class VictoryCamera : Component
{
    private const float Shoulders = 80, Pace = 5, FadeSeconds = 0.4f;

    /// <summary>From further away the view would reach above the map.</summary>
    private const float Zoom = 0.9f;

    /// <summary>The drummer stands no further left than this, or the result page would cover his flag.</summary>
    private const float FlagFrom = -260;

    /// <summary>Half the width of a boss who looks on, with some air to the edge of the picture.</summary>
    private const float Onlooker = 160;

    private Vector2 _place;
    private Node? _signs;
    private List<Role> _onlookers = [];

    /// <summary>The result page of a won battle, or a page that follows it, is open over the stage.</summary>
    public static bool IsOn => ScreenElements.getInstance?.mCameraMove?.Node.Get<VictoryCamera>() != null;

    private static List<Role> Army => RoleProbe.Instance.mTeam1.FindAll(own => !own.isDead());

    private static bool IsBoss(Role foe) => foe.foeControl?.foeData?.basic_FoeData?.VocationType == (int)FoeDBNode.Vocation_Type.boss;

    /// <summary>Clears the stage for the army.</summary>
    /// <param name="place">Where the feet of the army's middle go, from the middle of the screen.</param>
    /// <param name="hasRoom">Nothing else stands beside the army: a boss may stay and look on.</param>
    public static void Begin(Vector2 place, bool hasRoom)
    {
        if (ScreenElements.getInstance is not { mCameraMove: { } camera } stage) return;
        stage.leader?.mMoveCallBack = null;
        CameraMoveAndScale.Instance?.Enabled = false;

        // Weather, props, bars, bubbles and warnings are no longer needed.
        foreach (var prop in stage.Node.Below<GearControl>()) prop.Node.Shown = false;
        // Foes may still stand, for example when the army only had to hold out. They fade away.
        var standing = stage.Node.Below<Role>().FindAll(unit => !unit.IsOwnSide && !unit.isDead());
        foreach (var foe in standing.Where(foe => !hasRoom || !IsBoss(foe))) foe.Node.FadeTo(0, FadeSeconds).Real = true;
        foreach (var own in Army)
        {
            own.changeSkinColor(toStartColor: true);
            foreach (var buff in own.deBuffs) buff.mEffectTarget?.Shown = false;
        }
        SpreadOut();
        stage.mVictory = true;
        var view = camera.Node.Need<VictoryCamera>();
        (view._place, view._signs, view._onlookers) = (place, stage.mElements, standing.FindAll(IsBoss));
        view._signs.Alpha = 0;
    }

    // Units that were changing places when the battle ended may stand behind each other.
    private static void SpreadOut()
    {
        var free = float.MinValue;
        foreach (var own in Army.OrderBy(own => own.Node.Position.X))
        {
            var place = own.Node.Position;
            if (place.X < free) own.Node.MoveTo(place with { X = free }, FadeSeconds).Real = true;
            free = Math.Max(place.X, free) + Shoulders;
        }
    }

    protected override void OnFrame()
    {
        if (ScreenElements.getInstance is not { mCameraMoveBy3D: { } view } stage || Army is not [var first, ..] army) return;
        var (left, right) = (army.Min(own => own.Node.WorldPosition.X), army.Max(own => own.Node.WorldPosition.X));
        var middle = Math.Max(_place.X, FlagFrom + Zoom * (right - left) / 2);
        var goal = new Vector3((left + right) / 2 - middle / Zoom, first.Node.WorldPosition.Y - _place.Y / Zoom, view.Node.WorldPosition.Z);
        var step = Math.Min(Pace * Now.RealStep, 1);
        var height = view.Node.Position.Y + (goal.Y - view.Node.WorldPosition.Y) * step;
        stage.mScale += (1 / Zoom - stage.mScale) * step;
        stage.Rescale();
        foreach (var boss in _onlookers.Where(boss => boss.Alive()))
        {
            var tooFar = boss.Node.WorldPosition.X - (left + right) / 2 - (Engine.Stage.Width / 2 - Onlooker - middle) / Zoom;
            boss.Node.Position -= Vector3.UnitX * Math.Max(tooFar, 0) * step;
        }
        view.move((goal - view.Node.WorldPosition) * step);

        // Both have kept the view on the map. It may reach below that, where the result page covers it.
        view.Node.Position = view.Node.Position with { Y = Math.Min(view.Node.Position.Y, height) };
    }

    protected override void OnGone()
    {
        if (_signs.Alive()) _signs.Alpha = 1;
    }
}
