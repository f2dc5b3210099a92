namespace Lantern.Game.Battle.Units;

/// <summary>
/// Fills the level node beside it with one of the foes that the level's row lists, so that one template serves many levels.
/// A station that the row leaves empty makes no unit.
/// </summary>
public class LevelFoe : Component
{
    private const int RowsPerFoe = 1000;

    /// <summary>The seconds that the tree allows for a blow; the rest of the skill's cooldown is a pause.</summary>
    private const float BlowSeconds = 1;

    /// <summary>The tree variables that take the ids of the foe's further skills.</summary>
    private static readonly (string Name, Predicate<SkillDBNode> IsIt)[] SkillsByName =
    [
        ("Great", skill => skill is { SkillType: (int)SkillEnum.SkillType.ActiveSkills, isFullScreenAOE: true }),
        ("Near", skill => skill is { SkillType: (int)SkillEnum.SkillType.ActiveSkills, isFullScreenAOE: false }),
        ("Guard", skill => skill.SkillType == (int)SkillEnum.SkillType.DefendSkill),
        ("Break", skill => skill.SkillType == (int)SkillEnum.SkillType.PofanSkill),
    ];

    /// <summary>Which of the row's foes, from 1.</summary>
    public int station = 1;

    /// <summary>A template in place of the foe's own; "#" stands for its family.</summary>
    public string body = "";

    /// <summary>A tree in place of the one that the foe's row names, or that its body has.</summary>
    public string tree = "";

    /// <summary>Where on the lane the unit fights.</summary>
    public float post;

    /// <summary>How near the army must come to wake it.</summary>
    public float sight;

    /// <summary>Seconds that the unit stands where it was made before it does anything.</summary>
    public float waits;

    /// <summary>The skill that a fighter casts after every fourth blow; without one it just strikes again.</summary>
    public int second;

    /// <summary>Gives the unit its tree, and sets where the unit stands, which skill it uses and how often.</summary>
    public void Instruct(FoeControl unit)
    {
        var own = unit.Node.Get<Tree>();
        if (TreeOf(unit) is not { } source || (own != null && tree == "")) return;
        var mind = own ?? unit.Node.Add<Tree>();
        mind.Source = source;
        mind.SetValue("Post", post);
        mind.SetValue("Sight", sight);
        mind.NeedVar(TreeVariables.WaveWait, 0f).Value = waits;
        mind.SetValue("Before", UnitBefore);
        var skill = unit.foeData?.GetNormalAttack()?.skillDBNode;
        mind.SetValue("Skill", skill?.Id);
        mind.SetValue("Breath", skill?.skillCD - BlowSeconds);

        // Neighbours take turns, or they would cover each other as they lunge.
        if (station % 2 == 0) mind.SetValue("Lag", skill?.skillCD / 2);

        foreach (var (name, kind) in SkillsByName)
            mind.SetValue(name, unit.foeData?.skillList.Skip(1).FirstOrDefault(other => kind(other.skillDBNode!))?.skillDBNode?.Id);
        if (second > 0)
        {
            unit.foeData?.TreeAddSkill(second);
            mind.SetValue("Second", second);
        }
    }

    /// <summary>The key of the unit that the station before this one has made.</summary>
    private string UnitBefore =>
        Node.Parent?.Below<LevelFoe>().Find(other => other.station == station - 1)?.Node.Get<LevelNode>()?.UUID ?? "";

    // A unit with another body, such as a camp, has no tree.
    private string? TreeOf(FoeControl unit) => tree != "" ? tree
        : body != "" ? null
        : unit.foeData?.basic_FoeData?.mind is { Length: > 0 } mind ? $"Foe{mind}@Tree" : "FoeFighter@Tree";

    protected override void OnMade()
    {
        if (Node.Get<LevelNode>() is not { } node || PVEManager.mInstance?.pveScreenModule?.currentLevelNode is not { } level) return;
        var id = level.monstersId.GetValueOrDefault(station - 1)?.Keys.First() ?? 0;
        if (id == 0 || EntityManager.getInstance().getFoeDBNodeByItemId(id) is not { } row)
        {
            node.monsterType = MonsterTypeEnum.StoryMonster;
            return;
        }
        (node.ID, node.AttributeID) = (id, row.attrConfigID * RowsPerFoe + LevelTexts.FoeLevel(level));
        node.prefabName = body == "" ? row.PrefabName : body.Replace("#", $"{row.raceType}");
    }
}
