namespace Lantern.Game.Config;

/// <summary>A smelting of spirits; it has no columns.</summary>
public class SpiritSmeltDBNode;
