namespace Lantern.Game.Battle.Units;

/// <summary>
/// When a captain or boss has a third of his life left, or a hold-out a third of its time, and the army is still in good health, the foes rage: they
/// strike much harder. They calm down for good once the army or its drummer is worn, so a hurt army never meets their rage, and before a good night.
/// </summary>
public class LastAct : Component
{
    /// <summary>The buff of foes that rage.</summary>
    private const int Raging = 904801;

    private const float EverySeconds = 0.25f, LastPart = 0.38f, Healthy = 0.7f, Worn = 0.6f, Weight = 3, WeightOfGreatBlow = 2;

    /// <summary>What the chief says as it begins, or the strongest foe.</summary>
    public int bubble;

    private float _nextLook;
    private bool _hasBegun, _isOver;

    /// <summary>By what a blow is multiplied. A great blow grows less, as nobody in good health may fall to a single one.</summary>
    internal static float WeightOfBlow(FoeControl attacker, MySkillBase? skill) =>
        attacker.foeData?.hasBuff(Raging) != true ? 1 : skill is { CanBeDodged: true } ? WeightOfGreatBlow : Weight;

    protected override void OnFrame()
    {
        if (_isOver || Now.Game < _nextLook || FightManager.Current is not { isFighting: true } fight || Left(fight) is not { } left) return;
        _nextLook = Now.Game + EverySeconds;
        var health = Math.Min(fight.ArmysLife, RoleProbe.Instance.ccLeader.Unit()?.foeData?.attribute_FoeData.GetLifePercent() ?? 0);
        if (!_hasBegun)
        {
            if (health < Healthy || left > LastPart) return;
            _hasBegun = true;
            var speaker = fight.Target ?? fight.enemys.Where(foe => foe.Unit()?.IsInPlay == true).MaxBy(foe => foe.Unit()!.Row()?.Hp);
            speaker?.Unit()?.talkByBubbleID(bubble);
        }
        _isOver = health <= Worn || left <= 0 || Prompter.IsCalm;
        foreach (var foe in fight.enemys.Select(foe => foe.Unit()).OfType<FoeControl>().Where(foe => foe.IsInPlay))
        {
            if (_isOver) foe.RemoveBuffer(Raging, -1);
            else if (foe.foeData?.hasBuff(Raging) != true) foe.AddBuffer(new BufferData(Raging, 1, 0), foe, foe.role, null);
        }
    }

    /// <summary>
    /// The share left of the chief's life that the army has to take, or of the time for which it has to hold out. Other fights have no last act.
    /// </summary>
    private static float? Left(Fight fight)
    {
        if (fight.Target?.Unit() is { } chief)
            return chief.foeData?.attribute_FoeData.GetLifePercent() is { } life ? (life - chief.WinsAt) / (1 - chief.WinsAt) : 1;
        return fight.CurLevelDBNode is { } level && level.modeList.ContainsKey((int)PveWinType.WinTime) ? fight.leftTimer / (float)level.limitTime : null;
    }
}
