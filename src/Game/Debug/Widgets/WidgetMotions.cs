/*
 * Starts motions that do not run by themselves, mostly one handler to a widget. Several handlers
 * read the widget's present state and send it to the opposite one, so repeated presses go back and
 * forth. OnMade keeps the starting places that OnFly and OnFall return to, OnFrame drives the
 * picture's cut and the position readout, and OnGone resets the global game state that OnFall
 * sets.
 */
using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Debug;

/// <summary>The bench's page of motions: sets off those that wait for code.</summary>
public class WidgetMotions : Component
{
    [Bound] public Node m_mover = null!, m_flyer = null!, m_goal = null!, m_frames = null!, m_far = null!, m_body = null!;
    [Bound] public Node m_walker = null!, m_fixed = null!, m_water = null!, m_hit = null!, m_film = null!;
    [Bound] public Picture m_cut = null!;
    [Bound] public Label m_places = null!, m_words = null!, m_frame = null!;

    private Vector3 _start, _perch;

    [Op]
    public void OnMove()
    {
        // The side of zero decides the way: from 0 the mover gets -50 and fades from 1 to 0.3, and
        // from below zero it gets 50 and fades back.
        var up = m_mover.Position.Y < 0;
        m_mover.Need<AddMove>().OnPlay(WardType.Up, up ? 50 : -50, 100);
        WidgetTools.SetAlpha(m_mover, up ? 1 : 0.3f, up ? 0.3f : 1, 0.5f);
    }

    [Op]
    public void OnFly()
    {
        m_flyer.Position = _start;
        m_flyer.Get<IconLookAt>()!.Moving(m_goal);
    }

    [Op] public void OnFrames() => m_frames.Get<AnimationPlay>()!.play(isLoop: true);
    [Op] public void OnScroll() => m_far.Change(0, 1, 1, _ => m_far.Get<MaterialMove>()!.move(0.5f, 0));
    [Op] public void OnHit() => m_hit.Get<ChangeShow>()!.Show();
    [Op] public void OnCurve() => Node.Add<TweenCurve>().Curve = Curve.Parse("0:0 0.5:1 1:0");

    /// <summary>Plays the two films in turn.</summary>
    [Op]
    public void OnFilm()
    {
        var film = m_film.Get<FullScreenAnim>()!;
        // A prefix other than WeaponSoulType, as may be set at the start, leads to WeaponSoulType
        // first.
        film.namePrefix = film.namePrefix == "WeaponSoulType" ? "profession" : "WeaponSoulType";
        // Frames count from 0, hence the + 1. The callback is dropped when the film ends.
        film.callAction = frame => m_frame.Text = $"{frame + 1}/{film.frames}";
        film.Play(() => film.callAction = null);
    }

    [Op]
    public void OnFall()
    {
        (m_body.Position, m_body.Get<ObjectMove>()!.moveVelocity) = (_perch, Vector3.Zero);
        ZGameClass.GameState = ZGameClass.Playing;
    }

    [Op]
    public void OnWater()
    {
        var water = m_water.Get<wave>()!;
        water.SetValue(water.m_CurrValue < 0.5f ? 1 : 0);
    }

    [Op]
    public void OnFade()
    {
        var fade = m_words.Node.Get<ChangeState>()!;
        fade.SetChangeType(fade.indext < 0.5f ? ChangeType.Add : ChangeType.Reduice);
    }

    protected override void OnMade()
    {
        (_start, _perch) = (m_flyer.Position, m_body.Position);
        m_far.Get<Drawn>()!.Look.Repeat = new Vector2(0.5f, 1);
        m_far.Add<MyWHByScreen>();                      // so the hills stand there twice
    }

    protected override void OnFrame()
    {
        // A wave between 1 and 0 that repeats every 8 units of game time: 1 at 0, 0.5 at 2, 0 at
        // 4, 0.5 at 6 and 1 again at 8.
        m_cut.Amount = MathF.Abs(Now.Game / 4 % 2 - 1);
        var seen = m_walker.Get<PostionDis>()!;
        seen.target = m_fixed;
        m_places.Text = $"{seen.v3.X:0} {seen.v3.Y:0} · {seen.v2f.X:0} {seen.v2f.Y:0}";
    }

    // The body falls only while a level of the old drum game seems to run.
    protected override void OnGone() => ZGameClass.GameState = ZGameClass.NoLevel;
}
