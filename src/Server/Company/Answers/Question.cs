namespace Murvel.Server.Company;

/// <summary>What a player asks a character. It tells nothing of the account.</summary>
/// <param name="AvatarId">The character.</param>
/// <param name="Gender">The player's character's.</param>
/// <param name="Locale">The two letters of the player's language.</param>
/// <param name="Nick">The player's character's name.</param>
public sealed record Question(string AvatarId, string Gender, string Locale, string Nick, string Text);
