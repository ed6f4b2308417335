using System.Security.Cryptography;
using System.Text;

namespace Murvel.Server.Core;

/// <summary>An account whose key was shown.</summary>
/// <param name="auth">That key.</param>
/// <param name="sessionHash">Of the token of the session that was current then; none before the first.</param>
/// <param name="isVisitor">The key was given for a look at the progress, and nobody has played with it yet.</param>
public sealed class Account(string uid, string auth, byte[]? sessionHash, bool isVisitor)
{
    public string Uid { get; } = uid;

    public string Auth => auth;

    public bool IsVisitor => isVisitor;

    /// <summary>What other players may know of it.</summary>
    public string PublicUid => PublicUidOf(Uid);

    public static string PublicUidOf(string uid) => Convert.ToHexStringLower(Hash("public " + uid).AsSpan(0, 8));

    public bool IsSession(string token) => Matches(sessionHash, token);

    internal static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    internal static bool Matches(byte[]? hash, string secret) => CryptographicOperations.FixedTimeEquals(hash, Hash(secret));
}
