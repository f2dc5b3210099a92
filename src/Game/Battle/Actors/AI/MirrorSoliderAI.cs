namespace Lantern.Game.Battle.Actors;

/// <summary>The AI of a soldier of the other side.</summary>
public class MirrorSoliderAI : SoliderAI;
