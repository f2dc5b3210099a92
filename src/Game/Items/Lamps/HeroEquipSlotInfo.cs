namespace Lantern.Game.Items;

/// <summary>One lamp of the mirror, with the place of equipment that it lights up.</summary>
public class HeroEquipSlotInfo
{
    /// <summary>From 1 to 6: hat, coat, boots, necklace, wristband, belt.</summary>
    public int slotIndex { get; set; }

    public int strenthExp { get; set; }
    public int strenthLevel { get; set; } = 1;
    public int starLevel { get; set; }

    /// <summary>The stones by item id; 0 for an empty place.</summary>
    public int inlayStoneOne { get; set; }
    public int inlayStoneTwo { get; set; }

    /// <summary>The place of equipment; 0 for a lamp that the tables do not know.</summary>
    public int Place => HeroSelectVo.StrengthRow(slotIndex, 1, 1)?.type ?? 0;

    /// <summary>The piece that is worn there.</summary>
    public EquipVO? equipVo => EquipBagVo.Instance.GetSlotInfo(Place)?.equipInfo is { } piece ? EquipVO.Of(piece) : null;

    /// <summary>The name of the feature that opens a lamp.</summary>
    public static string LockOf(int slot) => $"equipmentslotlevel{slot}";

    /// <summary>The stone of a place, from 1.</summary>
    public int StoneIn(int frame) => frame == 1 ? inlayStoneOne : inlayStoneTwo;
}
