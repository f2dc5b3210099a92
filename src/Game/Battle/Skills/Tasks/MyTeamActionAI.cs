namespace Lantern.Game.Battle.Skills;

/// <summary>Enters one drum command, a key on each beat, as a player would tap it.</summary>
public class MyTeamActionAI : MyAction
{
    protected const int Beats = 4;

    public RoleState roleAction;

    private readonly Queue<string> mInputCommond = [];
    private float mInputTime;
    private int _count;

    /// <summary>The weather object that an object tap aims at; a condition of the same tree finds it.</summary>
    protected Var<Node?> sharedShakeObj => Tree.NeedVar<Node?>("ShakeObj", null);

    public override void OnStart()
    {
        mInputCommond.Clear();
        (mInputTime, _count) = (Now.Game, -1);
        var (next, command) = (Tree.Var<RoleState>(MyTeamNextCommand.Variable), roleAction);
        if (next is { Value: not RoleState.none }) (command, next.Value) = (next.Value, RoleState.none);
        // When no weather waits on the stage any more, the tree's own command replaces the weather command that was asked for.
        if (command == RoleState.Action && roleAction != RoleState.Action && WeatherOnClick.FirstOnStage() == null) command = roleAction;
        if (command == RoleState.Action)
        {
            if (!sharedShakeObj.Value.Alive()) sharedShakeObj.Value = WeatherOnClick.FirstOnStage();
            if (!sharedShakeObj.Value.Alive()) return;
            GameData.pianoController?.shakeObj = sharedShakeObj.Value;
        }
        foreach (var key in KeysOf(command)) mInputCommond.Enqueue(key);
    }

    // The four keys of each command in the present layout; empty ones fill a shorter sequence.
    private static string[] mAttackCommond => First(Table?.mAttack);
    private static string[] mMoveCommond => First(Table?.mMove);
    private static string[] mDefendCommond => First(Table?.mFanji);
    private static string[] mDazhaoCommond => First(Table?.mDazhao);
    private static string[] mJumpCommond => First(Table?.mJump);
    private static string[] mDodgeCommond => First(Table?.mDodge);
    private static string[] mPoFangCommond => First(Table?.mTouxi);
    private static string[] mShakeCommond => First(Table?.mShake);

    private static PianoInputVo? Table => GameData.pianoController?.mVo;

    protected static string[] KeysOf(RoleState command) => command switch
    {
        RoleState.Attack or RoleState.Skill => mAttackCommond,
        RoleState.Move => mMoveCommond,
        RoleState.Fanji => mDefendCommond,
        RoleState.Dazhao => mDazhaoCommond,
        RoleState.Jump => mJumpCommond,
        RoleState.Dodge => mDodgeCommond,
        RoleState.PoFang => mPoFangCommond,
        RoleState.Action => mShakeCommond,
        _ => [],
    };

    private static string[] First(string[]? sequences) =>
        [.. (sequences?.FirstOrDefault() ?? "").Split('|').Skip(1).Concat(Enumerable.Repeat("", Beats)).Take(Beats)];

    public override Status OnTick()
    {
        var beat = (int)((Now.Game - mInputTime) / PianoInputController.InGameTime(RoleBaseAI.BeatLength));
        if (_count < beat && mInputCommond.TryDequeue(out var key))
        {
            _count = beat;
            if (key.Length > 0) doAction(key);
        }
        if (_count < Beats - 1) return Status.Running;
        actionFinish();
        return Status.Success;
    }

    protected virtual void doAction(string key) => DispatchMethod.dispatchEvent(BattleUiEvents.AUTO_FIGHT_INPUT, key);

    protected virtual void actionFinish() { }
}
