namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Plays an action of the object and waits for its end; in bands of its life, other actions take its place.</summary>
public abstract class WeatherActionBase : MyAction
{
    private const int NoBand = -1;

    /// <summary>Fails while the object has not been called on, or while its stone is dark.</summary>
    public bool NeedFinishInput, NeedEnableStone;

    /// <summary>Succeeds at once, while the action goes on.</summary>
    public bool NeedFastPass;

    /// <summary>Waits <see cref="WaitTime"/> instead of the action's play time.</summary>
    public bool NeedWait;

    public Var<float> WaitTime = 0;

    private int CurrState;
    private float mInputTime, Running;

    protected WeatherAniController? control => field ??= WeatherAniController.Of(Node);

    protected virtual bool MayGoOn =>
        !(NeedFinishInput && Tree.Var<bool>(TreeVariables.IsFinishInput) is { Value: false })
        && !(NeedEnableStone && Tree.Var<bool>(TreeVariables.IsEnableStone) is { Value: false });

    public override void OnStart()
    {
        (mInputTime, CurrState) = (Now.Game, NoBand);
        PlayUsual();
    }

    public override Status OnTick()
    {
        if (foeControl?.foeData?.attribute_FoeData is { foeAttribute: not null } life && BandOf(life.GetLifePercent() * 100) is var band
            && band != CurrState)
        {
            CurrState = band;
            if (band == NoBand) PlayUsual();
            else Play(band);
        }
        if (!MayGoOn) return Status.Failure;
        return NeedFastPass || Now.Game - mInputTime >= Running ? Status.Success : Status.Running;
    }

    private void PlayUsual()
    {
        var seconds = Play(NoBand) ?? 0;
        Running = NeedWait ? WaitTime.Value : seconds;
    }

    /// <summary>The first band that holds this percent of life, or -1.</summary>
    protected abstract int BandOf(float percent);

    /// <summary>Plays the action of a band, or the usual one for -1, and returns its play time.</summary>
    protected abstract float? Play(int band);
}

/// <summary>Plays an action by its number.</summary>
public class WeatherAction : WeatherActionBase
{
    public int Anime;
    public List<ActionLowHPHighHp> HPAction = [];

    /// <summary>Fails unless the object burns or is frozen as <see cref="ColliderProperty"/> says.</summary>
    public bool NeedColliderProperty;

    public WeatherCollider ColliderProperty;

    protected override bool MayGoOn => base.MayGoOn
        && (!NeedColliderProperty || Tree.NeedVar(TreeVariables.ColliderProperty, WeatherCollider.None).Value == ColliderProperty);

    protected override int BandOf(float percent) => HPAction.FindIndex(band => band.LowHP <= percent && percent <= band.HighHp);

    protected override float? Play(int band) => control?.PlayAction(band < 0 ? Anime : (int)HPAction[band].Action);
}

/// <summary>Plays an action by its name.</summary>
public class WeatherActionByName : WeatherActionBase
{
    public string AnimeName = "";
    public List<ActionLowHPHighHpByName> HPAction = [];

    protected override int BandOf(float percent) => HPAction.FindIndex(band => band.LowHP <= percent && percent <= band.HighHp);

    protected override float? Play(int band) => control?.PlayAction(band < 0 ? AnimeName : HPAction[band].Action);
}
