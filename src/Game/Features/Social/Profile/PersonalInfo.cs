namespace Lantern.Game.Features.Social;

/// <summary>The player's own profile, as the server last told it.</summary>
public class PersonalInfo
{
    /// <summary>The pictures of the small portraits, by portrait id.</summary>
    public static readonly string[] Portraits = ["ming", "rong", "lan", "ling", "lian", "dafu", "mo", "axing", "huniu", "yuanxiao"];

    /// <summary>The models of the characters that the portraits show.</summary>
    private static readonly int[] Models = [1001, 1002, 1003, 1004, 3011, 3012, 3013, 3014, 3021, 4001];

    /// <summary>The role was renamed before, so the next name costs diamonds.</summary>
    public bool isReName;

    public string RoldId { get; set; } = "";
    public string Name { get; set; } = "";
    public string HeadId { get; set; } = "";
    public string Lv { get; set; } = "";
    /// <summary>The guild; 0 for none.</summary>
    public int FamilyId { get; set; }
    public int EXP { get; set; }
    public int EXPMax { get; set; }
    /// <summary>The total battle power.</summary>
    public string Rank { get; set; } = "";
    public string FacName { get; set; } = "";
    public bool ifShowRedeemGift { get; set; }
    public int guildflagid { get; set; }

    /// <summary>The picture of a portrait's number; "" for an unknown number.</summary>
    public static string PortraitOf(int icon) => Portraits.ElementAtOrDefault(icon) ?? "";

    /// <summary>The puppet template of the character that a portrait shows.</summary>
    public static string PuppetOf(int icon) => CommonTool.getRoleResID(Models.ElementAtOrDefault(icon));

    /// <summary>The picture of <see cref="HeadId"/>; until the server has told it, that of the role's model.</summary>
    public string Portrait => int.TryParse(HeadId, out var id) && Portraits.ElementAtOrDefault(id) is { } name
        ? name
        : RoleManager.Instance.GetModelId();

    public int VipLevel => RoleManager.Instance.GetVip();
    public bool isHasGuild => FamilyId != 0;

    /// <summary>Takes over what the reply names; the other fields keep their values.</summary>
    public void Resolve(List<object> values)
    {
        if (values is not [string table, ..]) return;
        foreach (var (key, text) in CommonFunction.GetGetUnserializeFormDicPack(table))
        {
            switch (key)
            {
                case "sid": RoldId = text; break;
                case "playerName": Name = text; break;
                case "pictureid": HeadId = text; break;
                case "levelObg": Lv = text; break;
                case "guildID": FamilyId = CommonFunction.ConvertInt(text); break;
                case "xp": EXP = CommonFunction.ConvertInt(text); break;
                case "maxxp": EXPMax = CommonFunction.ConvertInt(text); break;
                case "totalBattle": Rank = text; break;
                case "guildname": FacName = DisplayLanguage.NameOf(text); break;
                case "renameCount": isReName = text != "0"; break;
                case "guildflagid": guildflagid = CommonFunction.ConvertInt(text); break;
            }
        }
    }
}
