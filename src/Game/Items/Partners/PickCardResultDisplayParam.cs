namespace Lantern.Game.Items;

/// <summary>A partner alone on the stage: who is shown, whether it makes an entrance, and what follows when it leaves.</summary>
public readonly record struct PickCardResultDisplayParam(int partnerId, bool playTween, Action? closeCallback = null);
