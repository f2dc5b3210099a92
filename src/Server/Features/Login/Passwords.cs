using System.Security.Cryptography;

namespace Lantern.Server;

/// <summary>Passwords are kept only as salted hashes: "rounds:salt:hash".</summary>
internal static class Passwords
{
    public static string Hash(string password, int rounds)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return $"{rounds}:{Convert.ToBase64String(salt)}:{Convert.ToBase64String(Derive(password, salt, rounds))}";
    }

    public static bool Matches(string password, string stored) =>
        stored.Split(':') is [var rounds, var salt, var hash]
        && CryptographicOperations.FixedTimeEquals(
            Derive(password, Convert.FromBase64String(salt), int.Parse(rounds)), Convert.FromBase64String(hash));

    /// <summary>How many rounds a stored hash has taken; comparing a password takes as many.</summary>
    public static int RoundsOf(string stored) => int.Parse(stored.Split(':')[0]);

    private static byte[] Derive(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA512, outputLength: 32);
}
