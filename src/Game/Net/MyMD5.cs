using System.Security.Cryptography;
using System.Text;

namespace Lantern.Game.Net;

/// <summary>The checksum of a text. It guards against damage, not against attackers.</summary>
public static class MyMD5
{
    public static string Encrypt(string sMessage, int stype = 0) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(sMessage)));
}
