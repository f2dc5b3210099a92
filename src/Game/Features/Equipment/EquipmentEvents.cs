namespace Lantern.Game.Features.Equipment;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class EquipmentEvents
{
    public const string RIZIZ_MODEL_ADD = "RIZIZ_MODEL_ADD";
}
