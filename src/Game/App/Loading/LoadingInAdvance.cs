namespace Lantern.Game.App;

/// <summary>Loads the skills of some monsters and reads some attribute rows before the battle, so that it does not stall on them.</summary>
public class LoadingInAdvance : Component
{
    /// <summary>Monster rows.</summary>
    public List<int> listId = [];
    /// <summary>Rows of role attributes.</summary>
    public List<int> listAttributes = [];

    public void LoadingResounceById(int id) => ResourcesManager.LoadOrAddPath(SkillResources(id));

    protected override void OnFirst()
    {
        ResourcesManager.LoadOrAddPath(listId.SelectMany(SkillResources).Distinct());
        foreach (var id in listAttributes) ConfigManager.Instance.GetRoleAttributesDBNode(id);
    }

    private static IEnumerable<string> SkillResources(int monsterId)
    {
        if (EntityManager.getInstance().getMonsterDBByID(monsterId) is not { } monster) yield break;
        foreach (var entry in Enumerable.Reverse($"{monster.skillConfig},{monster.feverSkillConfig}".Split(',')))
        {
            if (int.TryParse(entry.Split('|')[0], out var id) && SkillSystem.getInstance.getSkillDBNodeBySkillId(id) is { } skill)
                yield return skill.skillPrefab != "" ? skill.skillPrefab : $"Skill_{id}@01";
        }
    }
}
