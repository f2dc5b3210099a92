using System.Security.Cryptography;
using System.Text;

namespace Lantern.Game.Login;

/// <summary>Keeps passwords in the preferences, encrypted with a random key in a file that only the user can read.</summary>
public static class PasswordVault
{
    public const string KeyFile = "account.key";
    private const int KeySize = 32, NonceSize = 12, TagSize = 16;

    private static string KeyPath => Path.Combine(Folders.Kept, KeyFile);

    public static void Write(string key, string password)
    {
        var plain = Encoding.UTF8.GetBytes(password);
        var box = new byte[NonceSize + TagSize + plain.Length];
        RandomNumberGenerator.Fill(box.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(KnownKey() ?? NewKey(), TagSize);
        cipher.Encrypt(box.AsSpan(0, NonceSize), plain, box.AsSpan(NonceSize + TagSize), box.AsSpan(NonceSize, TagSize));
        Prefs.Set(key, Convert.ToBase64String(box));
    }

    /// <summary>
    /// Reads a password. A value that is not encrypted is a password from an earlier build; one whose key is lost reads as empty.
    /// </summary>
    public static string Read(string key)
    {
        var stored = Prefs.Text(key);
        var box = new byte[stored.Length];
        if (!Convert.TryFromBase64String(stored, box, out var length) || length < NonceSize + TagSize) return stored;
        var plain = new byte[length - NonceSize - TagSize];
        if (KnownKey() is not { } secret) return "";
        try
        {
            using var cipher = new AesGcm(secret, TagSize);
            cipher.Decrypt(box.AsSpan(0, NonceSize), box.AsSpan(NonceSize + TagSize, plain.Length), box.AsSpan(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (AuthenticationTagMismatchException)
        {
            return "";
        }
    }

    private static byte[]? KnownKey() =>
        File.Exists(KeyPath) && File.ReadAllBytes(KeyPath) is { Length: KeySize } key ? key : null;

    private static byte[] NewKey()
    {
        var key = RandomNumberGenerator.GetBytes(KeySize);
        SafeFile.Write(KeyPath, key, secret: true);
        return key;
    }
}
