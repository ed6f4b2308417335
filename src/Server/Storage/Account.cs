using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Serialization;

namespace Murvel.Server.Storage;

/// <summary>An account as it lies on disk: of its secrets only the hashes.</summary>
public sealed class Account(string uid, byte[] authHash)
{
    public string Uid { get; } = uid;

    /// <summary>What other players may know of it.</summary>
    [JsonIgnore]
    public string PublicUid { get; } = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("public " + uid)).AsSpan(0, 8));

    public byte[] AuthHash { get; } = authHash;

    /// <summary>The token of the current session; none before the first.</summary>
    [JsonInclude]
    public byte[]? SessionHash { get; internal set; }
}
