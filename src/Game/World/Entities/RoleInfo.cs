namespace Lantern.Game.World;

/// <summary>The summary of a soldier or hero, as the local player keeps it.</summary>
public class RoleInfo
{
    public string ID = "", roleID = "", name = "";
    public int hp, maxHp, at, def;
    public float cri, suckHp;
    public int lv, fight;

    public override string ToString() => FormattableString.Invariant(
        $"ID:{ID}    roleID:{roleID}    name:{name}    hp:{hp}    maxHp:{maxHp}    at:{at}    def:{def}    cri:{cri}    suckHp:{suckHp}");
}
