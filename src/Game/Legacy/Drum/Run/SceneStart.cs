namespace Lantern.Game.Legacy.Drum;

/// <summary>Lines the army up from what the player owns, and puts it on the stage.</summary>
public class SceneStart : Component
{
    private const int Flag = 0, Bow = 2;
    private const string attackParticle = "DrumSpark@01";
    private const float Scatter = 7, Depth = 0.5f, Nearest = 0.1f, FleeLead = 5;

    // All units fight from one spot, but their figures are drawn apart, in rows of which the further ones are higher.
    private const float Abreast = 0.7f, Widest = 3.2f, BowsBehind = 0.8f, RowUp = 0.2f;
    private const int Rows = 3;

    // The army of the first play is always the flag and one spear.
    private static readonly int[] FirstArmy = [Flag, 1];

    public PlayerControl playerControl = null!;
    public CameraMove cameraMove = null!;
    public ShowSay showSay = null!;

    /// <summary>The class of each unit, in order.</summary>
    public List<int> PlayerCount = [];

    public readonly List<Node> havePlayrObject = [];
    public readonly List<PlayersProperty> havePlayerProperty = [];

    private PositionMoveFlag? positionMoveFlag;
    private GUICamera guiCamera = null!;

    /// <summary>Raised with the line-up, before the first beat.</summary>
    public event Action<List<int>>? startPlayerEvent;

    /// <summary>The enemy that the army fights: the flag's choice.</summary>
    public PlayersProperty? GetNearEnermy() => positionMoveFlag.Alive() ? positionMoveFlag.GetNearEnemy() : null;

    public void Main()
    {
        ZGameClass.haveSelectPlayerList.Clear();
        ZGameClass.haveSelectPlayerList.Add(Flag);
        for (var unit = 1; unit < ZGameClass.UnitClasses; unit++)
            ZGameClass.haveSelectPlayerList.AddRange(Enumerable.Repeat(unit, Math.Max(0, ZGameClass.GetHavePlayerCount(unit))));
        PlayerCount = ZGameClass.level == 0 ? [.. FirstArmy] : [.. ZGameClass.haveSelectPlayerList];
        StartPlayer(PlayerCount);
        startPlayerEvent?.Invoke(PlayerCount);
        playerControl.addEvent();
    }

    public void StartPlayer(List<int> lineUp)
    {
        foreach (var (place, kind) in lineUp.Index())
        {
            var unit = Content.Make($"DrumArmy_{kind}@01", Node.Parent, shown: false)!;
            unit.WorldPosition = Node.WorldPosition
                + (place == 0 ? Vector3.Zero : new Vector3(Chance.Float(-Scatter, Scatter), 0, Nearest + Depth * (place % Rows) / Rows));
            unit.Shown = true;
            var (move, property) = (unit.Get<PositionMove>()!, unit.Get<PlayersProperty>()!);
            move.SetPlayerControl(playerControl);
            move.SetSceneStart(this);
            property.playerIndext = kind;
            playerControl.AddPositionMove(move);
            foreach (var other in havePlayerProperty) Space.Ignore(other.Node.Get<Walker>()!, move.controller);
            havePlayrObject.Add(unit);
            havePlayerProperty.Add(property);
            if (place != 0)
            {
                StandApart(unit, place, lineUp);
                continue;
            }
            positionMoveFlag = move as PositionMoveFlag;
            showSay.SetShowPlayer(unit);
            var play = LevelOptation.LevelTypes[ZGameClass.level];
            move.canMove = play != LevelType.DefendLevel;       // a place that is defended is not left
            cameraMove.SetTarger(move, play == LevelType.FleeLevel ? FleeLead : 0);
        }
    }

    /// <summary>The spark of a hit.</summary>
    public void ShowSpark(Vector3 point)
    {
        var spark = Content.Make(attackParticle, Node.Parent)!;
        spark.WorldPosition = point with { Z = -1 };
        spark.Destroy(1);
    }

    protected override void OnMade()
    {
        guiCamera = DrumBox.Find<GUICamera>()!;
        (playerControl, cameraMove, showSay) = (DrumBox.Find<PlayerControl>()!, DrumBox.Find<CameraMove>()!, DrumBox.Find<ShowSay>()!);
        startPlayerEvent += guiCamera.StartPlayer;
    }

    protected override void OnFirst() => Main();

    protected override void OnFrame() => UpdateHP();

    // Shields before spears before bows, as they march.
    private static void StandApart(Node unit, int place, List<int> lineUp)
    {
        var (isBow, fighters) = (lineUp[place] == Bow, lineUp.Count(kind => kind is not (Flag or Bow)));
        var before = isBow ? lineUp.Take(place).Count(kind => kind == Bow) : lineUp.Skip(place + 1).Count(kind => kind != Bow);
        var behind = before * Math.Min(Abreast, Widest / Math.Max(1, fighters)) + (isBow ? BowsBehind : 0);
        unit.Below<DrumFigure>(hidden: true)[0].Node.Parent!.Position = new Vector3(-behind, RowUp * (place % Rows), 0);
    }

    // The life of each class, as a share of what it began with.
    private void UpdateHP()
    {
        for (var kind = 0; kind < ZGameClass.UnitClasses; kind++)
        {
            var (hp, maxHp) = (0f, 0f);
            foreach (var unit in havePlayerProperty.Where(unit => unit.playerIndext == kind))
                (hp, maxHp) = (hp + Math.Max(0, unit.hp), maxHp + unit.maxHp);
            guiCamera.SetPlayerShowValue(kind, maxHp == 0 ? 0 : hp / maxHp);
        }
    }
}
