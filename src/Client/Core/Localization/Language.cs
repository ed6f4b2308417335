namespace Murvel.Client.Core;

/// <summary>A language that the game is translated into.</summary>
/// <param name="Name">As the texts' tables name it.</param>
/// <param name="Code">Two letters.</param>
public sealed record Language(string Name, string Code, bool IsRightToLeft = false)
{
    /// <summary>Has every text, so it stands in for what others lack.</summary>
    public static readonly Language English = new("English", "en");

    public static readonly IReadOnlyList<Language> All =
    [
        English,
        new("Russian", "ru"),
        new("Arabic", "ar", IsRightToLeft: true),
    ];

    /// <summary>By name or code; none if the game isn't translated into it.</summary>
    public static Language? Find(string name) => All.FirstOrDefault(
        language => name.Equals(language.Name, StringComparison.OrdinalIgnoreCase) || name.Equals(language.Code, StringComparison.OrdinalIgnoreCase));
}
