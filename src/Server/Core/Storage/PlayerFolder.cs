using System.Security.Cryptography;
using System.Text;

namespace Murvel.Server.Core;

/// <summary>Where a player's files are. A uid comes from outside, so its hash names the folder.</summary>
public static class PlayerFolder
{
    private const int HashBytes = 16;

    public static string Of(string dataFolder, string uid)
    {
        var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(uid)).AsSpan(0, HashBytes));
        return Path.Combine(dataFolder, "players", name);
    }
}
