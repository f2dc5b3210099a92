/*
 * Gives model names and role ids as compile-time constants, so they can stand in case labels and
 * patterns; both kinds are text, and a match is exact and case-sensitive.
 */
namespace Lantern.Game.App;

/// <summary>Model names and role ids that code compares with.</summary>
public static class GameConstStr
{
    public const string HEARO_jiehala = "jiehala";
    /// <summary>
    /// The value differs from the member's name: this one matches "keji", while the text
    /// "kaijianan" is matched by SOLDIER_kaijianan.
    /// </summary>
    public const string HEARO_kaijianan = "keji";
    public const string HEARO_luoer = "luoer";
    public const string SOLDIER_danxiaogui = "danxiaogui";
    public const string SOLDIER_kaijianan = "kaijianan";
    public const string SOLDIER_lieren = "lieren";
    public const string SOLDIER_nanwu = "nanwu";
    public const string SOLDIER_nvwu = "nvwu";
    public const string SOLDIER_qiangdao = "qiangdao";
    public const string SOLDIER_qiangzhe = "qiangzhe";
    public const string SOLDIER_wutou = "wutou";
    public const string SOLDIER_xiunv = "xiunv";
    public const string SOLDIER_yehaizi = "yehaizi";
    /// <summary>
    /// Role ids are text, so a numeric id must become a string before it is compared: 10001 has to
    /// turn into "10001", with no padding or separators.
    /// </summary>
    public const string ROLE_ID_Riziz = "10001";
    public const string ROLE_ID_Jiehala = "10002";
    public const string ROLE_ID_Keji = "10003";
    public const string ROLE_ID_Luoer = "10004";
    public const string ROLE_ID_Lilisi = "10005";
    public const string ROLE_ID_Kamalong = "10006";
    public const string ROLE_ID_Yinduoer = "10007";
    public const string ROLE_ID_Qiaoer = "10008";
    public const string ROLE_ID_Meili = "10009";
    public const string ROLE_ID_Maozi = "1009";
    public const string ROLE_ID_Kaijianan = "10101";
    public const string ROLE_ID_Fuziqiangdao = "10102";
    public const string ROLE_ID_Zhengdaoxiunv = "10103";
    public const string ROLE_ID_Wutouqishi = "10104";
    public const string ROLE_ID_Yehaizi = "10105";
    public const string ROLE_ID_Shenlinweishi = "10106";
    public const string ROLE_ID_Duyanren = "10107";
    public const string ROLE_ID_Wushijiejie = "10108";
    public const string ROLE_ID_Damoshen = "10109";
    /// <summary>
    /// The numbers do not run on without gaps: 10109 is followed by 10119, so an id cannot be
    /// worked out by counting on from its neighbour.
    /// </summary>
    public const string ROLE_ID_Danxiaogui = "10119";
    public const string ROLE_ID_Huaipiqilieren = "10120";
    public const string ROLE_ID_Qiangzhe = "10121";
}
