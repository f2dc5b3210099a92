namespace Lantern.Game.Items;

/// <summary>One line of an attribute summary.</summary>
public record struct FinalAttrInfo(string fieldName, string attrName, double value, bool isPercentage, int attrDescID, bool isFinalAttr);

/// <summary>The attributes that a panel lists, grouped under titles.</summary>
public class FinalAttrSummary
{
    public readonly List<string> titles = [];
    public readonly OrderedDictionary<int, List<FinalAttrInfo>> attrInfos = [];

    public int subTypeCount => attrInfos.Count;

    public void AddTitle(string title) => titles.Add(title);

    public void AddAttr(int subType, FinalAttrInfo attr)
    {
        if (!attrInfos.TryGetValue(subType, out var group)) attrInfos[subType] = group = [];
        group.Add(attr);
    }
}
