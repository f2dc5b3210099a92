namespace Lantern.Game.Pending;

public partial class Entity { public long m_unitID; public object? getPropValue(int id) => null; }
