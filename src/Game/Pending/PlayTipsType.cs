/*
 * Numbers hit results with a gap: Cri is 2, miss is 4, and Dizziness continues at 5, leaving 3
 * unnamed.
 */
namespace Lantern.Game.Pending;

public enum PlayTipsType { none, parry, Cri, miss = 4, Dizziness, God, Break }
