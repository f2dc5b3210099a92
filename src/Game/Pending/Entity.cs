namespace Lantern.Game.Pending;

public partial class Entity { public long m_unitID; }
