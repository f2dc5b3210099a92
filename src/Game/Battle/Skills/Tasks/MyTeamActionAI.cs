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
        if (command == RoleState.Action)
        {
            if (!sharedShakeObj.Value.Alive()) sharedShakeObj.Value = WeatherOnClick.FirstOnStage();
            if (!sharedShakeObj.Value.Alive()) return;
            GameData.pianoController?.shakeObj = sharedShakeObj.Value;
        }
        foreach (var key in KeysOf(command)) mInputCommond.Enqueue(key);
    }

    /// <summary>The four keys of a command in the present layout; empty ones fill a shorter sequence.</summary>
    protected static string[] KeysOf(RoleState command)
    {
        var table = GameData.pianoController?.mVo;
        (bool IsCommand, string[]? Sequences) entry = command switch
        {
            RoleState.Attack or RoleState.Skill => (true, table?.mAttack),
            RoleState.Move => (true, table?.mMove),
            RoleState.Fanji => (true, table?.mFanji),
            RoleState.Dazhao => (true, table?.mDazhao),
            RoleState.Jump => (true, table?.mJump),
            RoleState.Dodge => (true, table?.mDodge),
            RoleState.PoFang => (true, table?.mTouxi),
            RoleState.Action => (true, table?.mShake),
            _ => (false, null),
        };
        var keys = (entry.Sequences?.FirstOrDefault() ?? "").Split('|').Skip(1);
        return entry.IsCommand ? [.. keys.Concat(Enumerable.Repeat("", Beats)).Take(Beats)] : [];
    }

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
