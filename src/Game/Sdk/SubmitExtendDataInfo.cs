namespace Lantern.Game.Sdk;

/// <summary>What a channel may be told about the role.</summary>
public class SubmitExtendDataInfo
{
    public string UserID = "", roleName = "", roleLevel = "", zoneName = "";
    public double roleCTime, roleLevelMTime = -1;
    public int zoneId;
}
