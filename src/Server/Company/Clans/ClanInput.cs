using Murvel.Model.Company;
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Company;

/// <summary>What players write, before others get to read it.</summary>
internal static class ClanInput
{
    public const int LongestMessage = 500;
    private const int LongestPersonName = 64;
    private const int HighestLevel = 1000;
    private const int LongestLanguage = 16;
    private const int Colors = 256;

    /// <exception cref="ClanRefusal">It is too short, too long, or no name.</exception>
    public static string ReadName(string? text, ClanSystemDescription rules)
    {
        var name = (text ?? string.Empty).Trim();
        return name.Length >= Math.Max(1, rules.MinClanNameCharactersCount) && name.Length <= rules.MaxClanNameCharactersCount && !name.Any(char.IsControl)
            ? name
            : throw new ClanRefusal("bad name");
    }

    public static string ReadMessage(string? text) =>
        (text ?? string.Empty) is { Length: <= LongestMessage } message ? message : throw new ClanRefusal("message too long");

    public static string ReadLanguage(string? text) => text is { Length: > 0 and <= LongestLanguage } language && language.All(IsLanguageCode)
        ? language
        : throw new ClanRefusal("bad language");

    /// <summary>A flag that doesn't exist would break the windows of all who see it. The colours are the client's own.</summary>
    public static ClanIconData ReadIcon(ClanIconData? icon, ClanCustomizationDescription parts) =>
        icon is not null
        && icon.FlagId >= 0 && icon.FlagId < parts.Flags.Count && icon.EmblemId >= 0 && icon.EmblemId < parts.Emblems.Count
        && icon is { FlagColorId: >= 0 and < Colors, EmblemColorId: >= 0 and < Colors }
            ? icon
            : throw new ClanRefusal("bad icon");

    /// <summary>Name and level are the player's own word.</summary>
    public static ClanPersonData ReadPerson(ClanPersonData? person) => new()
    {
        UserName = person?.UserName is { Length: <= LongestPersonName } name ? name : string.Empty,
        Level = Math.Clamp(person?.Level ?? 0, 0, HighestLevel),
        IsVip = person?.IsVip ?? false,
    };

    private static bool IsLanguageCode(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_';
}
