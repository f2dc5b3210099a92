using Table = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Features.Home;

// Asking the server for the tree, and learning.
public partial class SkillTreeModel
{
    private static Table Inner(Table table, object key) => table.GetValueOrDefault(key) as Table ?? [];

    /// <summary>Whether a reply is a success. A refusal's message, a text or the id of one, is shown.</summary>
    private bool IsGranted(object? payload)
    {
        if (payload is not (List<object> and [var result, .. var rest])) return false;
        if (CommonTool.ToInt32(result) > 0) return true;
        if (rest is not [string text, ..]) return false;
        var message = text.TrimEnd('\0');
        Tips.CreateTipsText(int.TryParse(message, out var id) ? this.GetText(id) : message);
        return false;
    }

    private (string Name, MethodDelgate Handler)[] Handlers() =>
    [
        (SkillsEvents.SkillTree_SC_OpenUI_Ret, OnTree),
        (SkillsEvents.SkillTree_SC_LearnSkill_Ret, OnLearnt),
        (SkillsEvents.User_Unlock_Skill, OnUnlock),
        (SkillsEvents.Buff_UnLock_Skill, OnPriceChange),
    ];

    private void OnTree(object? payload)
    {
        if (!IsGranted(payload) || payload is not (List<object> and [_, string text, ..])) return;
        var tree = Inner(CSerialize.Decode(text, isResolveName: true), 1);
        foreach (var (ids, name) in new[] { (unlockSkill, "unlockSkill"), (canLearnSkill, "canLearnSkill") })
        {
            ids.Clear();
            ids.AddRange(Inner(tree, name).Values.Select(id => CommonTool.ToInt32(id)));
        }
        startDict.Clear();
        foreach (var skill in Inner(tree, "activeSkill").Values.OfType<Table>())
        {
            long.TryParse($"{skill.GetValueOrDefault("startTime")}", out var start);
            startDict[CommonTool.ToInt32(skill.GetValueOrDefault("skillID"))] = start;
        }
        foreach (var (name, value) in Inner(tree, "heroInfo")) GodTreeModule.AddProp($"{name}", CommonFunction.Convertfloat($"{value}"));

        foreach (var page in Trees) page.refresh(unlockSkill, canLearnSkill);
        ShowTreeValues();
        ShowAsked();
    }

    private void OnLearnt(object? payload)
    {
        if (IsGranted(payload)) RoleManager.Request(SkillsEvents.SkillTree_CS_OpenUI);
        else ShowAsked();
    }

    private void OnUnlock(object? id) => RoleManager.Request(SkillsEvents.SkillTree_CS_LearnSkill, _asked = CommonTool.ToInt32(id));

    private void OnPriceChange(object? payload)
    {
        if (payload is not (int mode, float value)) return;
        BuffPair = (mode, value);
        if (SkillDialog.Node.Shown) OpenSkill(SkillDialog.currSkillID);
    }
}
