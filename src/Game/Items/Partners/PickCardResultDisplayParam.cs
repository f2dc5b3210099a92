namespace Lantern.Game.Items;

/// <summary>
/// A partner alone on the stage: who is shown, whether it makes an entrance, what follows when it leaves, and whether the same draw has
/// already brought the same partner.
/// </summary>
public readonly record struct PickCardResultDisplayParam(int partnerId, bool playTween, Action? closeCallback = null, bool isCopy = false);
