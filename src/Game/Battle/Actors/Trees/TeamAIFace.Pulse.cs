namespace Lantern.Game.Battle.Actors;

// The army's answer to a single drum tap: it shrinks at once and grows back.
public partial class TeamAIFace
{
    public float musicButtonScale = 0.8f;

    /// <summary>Seconds of the pulse; the army stays small for the first half.</summary>
    public float delayTime = 0.1f;

    private Tween? _pulse;
    private List<Role> _pulsing = [];

    public override void doButton1() => Pulse(ai => ai.mButton1());

    public override void doButton2() => Pulse(ai => ai.mButton2());

    private void Pulse(Action<RoleBaseAI> answer)
    {
        if (data?.Node.Parent is not { } stage)
            return;
        if (_pulse.Alive())
            _pulse.Destroy();
        musicScale(1);
        var army = Able.FindAll(ai => ai.mRole is { FollowsServerMove: false });
        army.ForEach(answer);
        _pulsing = army.ConvertAll(ai => ai.mRole!);
        musicScale(musicButtonScale);

        // On the units' parent, so that the army grows back even when its leader falls meanwhile.
        _pulse = stage.Change(musicButtonScale, 1, delayTime / 2, musicScale);
        _pulse.Wait = delayTime / 2;
        _pulse.Done.Add(_ => _pulsing.Clear());
    }

    private void musicScale(float size)
    {
        foreach (var role in _pulsing.Where(role => role.Alive() && !role.IsGrowing))
        {
            role.Node.Scale = role.modelScale * size;
            if (role.Lunge != 0)
                role.PlacePuppet();
        }
    }
}
