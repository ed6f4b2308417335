using System.Security.Cryptography;
using System.Text;

namespace Murvel.Server.Core;

/// <summary>Where a player's files are. A uid comes from outside, so its hash names the folder.</summary>
public static class PlayerFolder
{
    /// <summary>Where earlier versions of the server kept the account.</summary>
    public const string AccountFile = "account.json";

    private const string Players = "players";
    private const int HashBytes = 16;

    public static string Of(string dataFolder, string uid)
    {
        var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(uid)).AsSpan(0, HashBytes));
        return Path.Combine(dataFolder, Players, name);
    }

    /// <summary>Whether there are players whose accounts must be in the database. Earlier versions kept each in a file.</summary>
    public static bool HasPlayersOfDatabase(string dataFolder) =>
        new DirectoryInfo(Path.Combine(dataFolder, Players)) is { Exists: true } players
        && players.EnumerateDirectories().Any(player => !File.Exists(Path.Combine(player.FullName, AccountFile)));
}
