namespace Lantern.Game.Items;

/// <summary>An attribute before and after a step.</summary>
public readonly record struct InstenceAttrInfo(AttrType attrType, float lastValue, float nextValue);

/// <summary>The qualities for which the lamps' page shows what a lamp adds.</summary>
public enum PlaceQualityType { Defualt = 0, Whity = 1, Green = 2, Blue = 3, Violet = 4, Oange = 5 }

/// <summary>What the button over a page of food does next.</summary>
public enum SelectType { AllSelect = 0, AllCancel = 1 }

/// <summary>Puts the plainest food first.</summary>
public class InstenceCompareRule : IComparer<EquipVO>
{
    public int Compare(EquipVO? x, EquipVO? y) => (x?.sortEquipIndex ?? 0).CompareTo(y?.sortEquipIndex ?? 0);
}
