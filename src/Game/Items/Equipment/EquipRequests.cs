namespace Lantern.Game.Items;

public enum EquipPolishType { Strengthen, Forge, Rebuild }

public enum EquipInstallResult { Success, ItemNotFound }

public enum EquipStrengthenResult { Success, NotEquiped, ExceedPlayerLevel, ItemNotEnough, Error }

public enum EquipForgeResult { Success, NotEquiped, DurabilityNotEnough, ItemNotEnough, Error }

public enum EquipRebuildResult { Success, NotEquiped, ItemNotEnough }

public enum EquipRecoverDurabilityResult { Success, ItemNotEnough }

/// <summary>A piece to put on; in a reply, the piece that was put on.</summary>
public record struct EquipInstallParam(int slotID, string newUUID, string oldUUID = "", EquipInstallResult result = default);

/// <summary>A forging to try; in a reply, its result.</summary>
public record struct EquipForgeParam(int slotID, bool isProtected, bool isSuccess = false, List<GoodsVO>? failItems = null);

/// <summary>A rebuild to ask for, with the piece's present tags; or its result, with the new ones.</summary>
public record EquipRebuildParam(string UUID, int[]? lockedRandomTags = null, int[]? randomTags = null, EquipRebuildResult result = default)
{
    public bool isAttrProtected(int randomTag) => randomTag != 0 && lockedRandomTags?.Contains(randomTag) == true;
}

/// <summary>Keeps or drops the tags that a rebuild has offered.</summary>
public record struct EquipRebuildApplyParam(string UUID, bool apply, int[]? randomTags);

/// <summary>Locks a piece against being recycled, or unlocks it.</summary>
public record struct ItemLockParam(string UUID, bool isLock, int bagType);
