namespace Lantern.Game.Battle.Units;

/// <summary>Sends out monsters when its tree asks: in batches, or in up to three prepared waves.</summary>
public class CampGear : MyStageComponent
{
    private const string SpawnEffect = "ChouJiang_2@01";
    private const float SpawnSeconds = 2, FallForce = 26_000;

    /// <summary>The gap between monsters that appear at the screen's edge.</summary>
    private const float Spacing = 80;

    /// <summary>The camp's own copies of the nodes of one batch.</summary>
    public readonly List<Node> monsterInfos = [];

    /// <summary>The camp's own copies of the nodes of waves 1 to 3.</summary>
    public readonly Dictionary<int, List<Node>> m_wave = [];

    /// <summary>Every monster that the camp has made, living or dead.</summary>
    public readonly List<FoeControl> genMonsters = [];

    /// <summary>The batches allowed, and those made so far.</summary>
    public int MaxWave = 1, index;

    public bool isDelete;
    public float bornOffestPosX = -1, bornPosX = -1;

    private readonly List<Node> _copies = [];

    public bool isFinished => index >= MaxWave;

    public bool IsCanCreate => monsterInfos.Count > 0 && !isFinished;

    public int getGenMonster => genMonsters.Count;

    public int getIsAliveGenMonster => genMonsters.Count(monster => monster.Alive() && !monster.isDead());

    public void InitLevelNode(LevelNode node, FoeControl control)
    {
        var camp = node.campArgument;
        InitWave3(node);
        (MaxWave, index, isDelete) = (camp.CampCreatWave, 0, camp.isDelete);
        monsterInfos.Clear();
        monsterInfos.AddRange(CopiesFor(node, camp.CampLevelNodes));
        foreach (var tree in Node.Below<Tree>(hidden: true).Where(tree => tree.VarNames.Contains("RoundTime")))
        {
            tree.SetValue("RoundTime", camp.CampIntervalTime);
            tree.SetValue("SeeDistance", control.Row()?.seeDistance);
        }
    }

    public void InitWave3(LevelNode node)
    {
        m_wave.Clear();
        foreach (var (i, wave) in new[] { node.wave1, node.wave2, node.wave3 }.Index())
        {
            m_wave[i + 1] = CopiesFor(node, wave);
            foreach (var copy in m_wave[i + 1]) copy.Position = copy.Position with { X = Node.Position.X };
        }
    }

    /// <summary>Takes the places at which the level wants the monsters to appear.</summary>
    public void TakeBirthplace(CampArgument rules)
    {
        if (rules.bornPosX > 0) bornPosX = rules.bornPosX;
        if (rules.bornOffestPosX > 0) bornOffestPosX = rules.bornOffestPosX;
    }

    /// <summary>Makes the next batch. A camp that has none left falls, if it is marked for that.</summary>
    public void CreatMonster()
    {
        if (!IsCanCreate)
        {
            if (isDelete) foeControl?.EnemyDeath();
            return;
        }
        foreach (var (i, node) in monsterInfos.Index()) Make(node, i, 0);
        index++;
    }

    /// <summary>Lets the monsters of a wave appear one after another, and lists them in <paramref name="made"/>.</summary>
    /// <param name="waitTime">Above 0, each monster's tree waits that long; below, until the monster has fully appeared.</param>
    public void CreateMonsterWave3(int wave, float interval, Var<List<Node>> made, float waitTime)
    {
        var taken = 0f;
        foreach (var (i, node) in m_wave.GetValueOrDefault(wave, []).Index())
        {
            DelayFixed.getInstance.RunFunctionForSeconds(() =>
            {
                if (Make(node, i, taken) is not { } monster) return;
                taken += 3 * (monster.role?.getRoleRadius() ?? 0);
                made.Value.Add(monster.Node);
                Appear(monster, waitTime);
            }, Node, i * interval);
        }
    }

    /// <summary>Makes the monsters that the camp has sent out hop when it falls.</summary>
    public void Startle()
    {
        foreach (var monster in genMonsters.Where(monster => monster.Alive() && !monster.isDead()))
            (monster.Node.Need<AddForce>().force, monster.Node.Need<AddForce>().giveForce) = (FallForce * Vector3.UnitY, true);
    }

    protected override void OnGone() => _copies.ForEach(copy => copy.Destroy());

    private List<Node> CopiesFor(LevelNode camp, List<Node> monsters) =>
        [.. monsters.Where(monster => monster.Get<LevelNode>() is { prefabName.Length: > 0 }).Select(monster => CopyFor(camp, monster))];

    /// <summary>The copy joins the camp's wave.</summary>
    private Node CopyFor(LevelNode camp, Node monster)
    {
        var copy = monster.Copy(camp.Node);
        (copy.Position, copy.Scale) = (monster.Position, monster.Scale);
        copy.Get<LevelNode>()?.TeamID = camp.TeamID;
        _copies.Add(copy);
        return copy;
    }

    private FoeControl? Make(Node node, int place, float taken)
    {
        if (foeControl?.foeState == PVERoleState.Death || PVEManager.Instance.isPveGameOver) return null;
        if (ScreenElements.getInstance is not { mRoleSpace: { } space } stage) return null;
        if (PVEManager.Instance.pveScreenModule?.createLevelMonster(node, space, false, null) is not { } monster) return null;
        var x = bornPosX >= 0
            ? node.Position.X + bornPosX + taken
            : stage.getNowScreen2SceneINRoleSpace.X - (bornOffestPosX >= 0 ? bornOffestPosX : Spacing * place);
        monster.Node.Position = monster.Node.Position with { X = x };
        monster.role?.updateBloodPos();
        genMonsters.Add(monster);
        if (foeControl?.Foe_Data_LevelNode_UUID is { } camp) monster.Node.Need<BattleStroyDeadMark>().uuid = camp;
        return monster;
    }

    private static void Appear(FoeControl monster, float waitTime)
    {
        if (ResourcesManager.Load(SpawnEffect) is { } effect)
        {
            effect.Put(monster.Node.Parent);
            effect.Position = new Vector3(monster.X, monster.Node.Position.Y + (monster.role?.Middle ?? 0), -100);
            effect.Destroy(SpawnSeconds);
        }
        if (monster.foeBehaviorTree is not { } tree) return;
        if (waitTime > 0) tree.NeedVar(TreeVariables.WaveWait, 0f).Value = waitTime;
        else tree.Enabled = false;

        // Timed by the monster, which must wake even if its camp has fallen meanwhile.
        if (waitTime < 0) monster.Later(() => tree.Enabled = !monster.stopBehaviorTree, SpawnSeconds);
    }
}
