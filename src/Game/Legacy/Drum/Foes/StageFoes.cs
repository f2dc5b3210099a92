namespace Lantern.Game.Legacy.Drum;

/// <summary>Puts the enemies of a play on the stage, according to its kind and to the land behind it.</summary>
public class StageFoes : Component
{
    private const float First = 14, Apart = 3.5f, CampBehind = 3, Boss = 24, Giant = -14, Home = -4, ObstaclesApart = 12;

    // The share of their usual strength that enemies have when the army flees past them.
    private const float Hurried = 0.6f;

    // If there are more posts, or more prey, than this, each one is weaker.
    private const float LongLine = 5, LargeHerd = 6;

    private const float PreySpeed = 2;

    // From this play on, a lookout stands on the roof of a camp.
    private const int FirstWatched = 6;

    // From this play on, foes are trained: they wear a pennon, and are a little stronger.
    private const int FirstTrained = 12;
    private static readonly ZGameClass.EauipentValue Training = new(hp: 12, force: 1, agile: 0, defense: 0);

    // Of each family the leader, the brawler, the thrower and the shield.
    private static readonly int[] Roles = [6, 2, 3, 4];

    // The families of the eight lands: trunk sprites, river folk, mask imps, ink goblins.
    private static readonly int[] Families = [1, 1, 2, 3, 4, 3, 2, 4];

    private static readonly Dictionary<int, int> Bosses = new() { [4] = 5101, [9] = 5103, [14] = 5104, [19] = 5107, [23] = 5108 };

    /// <summary>The enemies that have to be beaten, in the order of the road.</summary>
    public readonly List<PlayersProperty> foes = [];

    public static int Family => Families[DrumBackdrop.LandOf(GameOptation.GameLevel[ZGameClass.level].bgCount) - 1];

    /// <summary>A template gives a unit's strength compared with an ordinary one; this multiplies it by the strength of the play.</summary>
    public static void Strengthen(PlayersProperty unit, float share = 1)
    {
        unit.hp = unit.maxHp *= share * (45 + 8 * ZGameClass.level);
        unit.power = MathF.Round(unit.power * share * (5 + 0.5f * ZGameClass.level));
    }

    protected override void OnFirst()
    {
        var army = LevelOptation.enemyLevel[ZGameClass.level].players;
        switch (LevelOptation.LevelTypes[ZGameClass.level])
        {
            case LevelType.SiegeLevel:
                if (ZGameClass.level == 0) army = [];           // the first play only wants to be marched through
                Line(army, Apart, Math.Min(1, LongLine / army.Length));
                Place($"DrumCamp_{Family}@01", First + Apart * army.Length + CampBehind);
                if (ZGameClass.level >= FirstWatched) PostLookout((BuildingProperty)foes[^1]);
                break;
            case LevelType.HuntingLevel:
                Line(army, Apart, Math.Min(1, LargeHerd / army.Length));
                Startle();
                break;
            case LevelType.DefendLevel:
                Place("DrumHome@01", Home);
                break;
            case LevelType.FleeLevel:
                Line(army[..3], ObstaclesApart, Hurried);
                Place("DrumGiant@01", Giant);
                break;
            case LevelType.Boss:
                Place($"DrumBoss_{Bosses[ZGameClass.level]}@01", Boss);
                break;
        }

        // On an elite play, the first foe drops coins when it is hit, once a day.
        if (MainCamera.IsElite && foes is [var leader, ..]) leader.goldType = PlayersProperty.GoldType.EverHurt;
    }

    // Prey runs when it is hit, past all who stand behind it.
    private void Startle()
    {
        foreach (var (place, foe) in foes.Index())
        {
            var control = foe.Node.Get<EnemyControl>()!;
            (control.backAttack, control.moveSpeed) = (true, PreySpeed);
            foreach (var other in foes[..place]) Space.Ignore(other.Node.Get<Walker>()!, foe.Node.Get<Walker>()!);
        }
    }

    private void Line(int[] kinds, float apart, float share = 1)
    {
        foreach (var (place, kind) in kinds.Index()) Place($"DrumFoe_50{Family}{Roles[kind]}@01", First + apart * place, share);
    }

    private static void Train(EnemyControl foe)
    {
        if (foe.Node.Below<Part>(hidden: true).Find(part => part.Node.Name == "body") is not { } body) return;
        foe.showState = [new Node("plain", body.Node), Content.Make("DrumPennon@01", body.Node)!];
        (foe.eauipentValue, foe.npcState) = ([default, Training], 1);
    }

    // The lookout stands on the roof, and falls with the camp.
    private void PostLookout(BuildingProperty camp)
    {
        var walls = camp.Node.Get<Box>()!;
        var lookout = Make($"DrumLookout_{Family}@01", camp.Node.WorldPosition + new Vector3(0, walls.Size.Y, 0));
        camp.dieEvent += () =>
        {
            walls.Enabled = false;
            if (!lookout.isDie) lookout.ChangeHp(-2 * lookout.maxHp);
        };
    }

    private void Place(string template, float x, float share = 1) =>
        foes.Add(Make(template, Node.WorldPosition + new Vector3(x, 0, 0.3f), share));

    private PlayersProperty Make(string template, Vector3 place, float share = 1)
    {
        var made = Content.Make(template, Node.Parent, shown: false)!;
        made.WorldPosition = place;
        made.Shown = true;
        var unit = made.Get<PlayersProperty>()!;
        Strengthen(unit, share);
        if (ZGameClass.level >= FirstTrained && made.Get<EnemyControl>() is { } foe) Train(foe);
        return unit;
    }
}
