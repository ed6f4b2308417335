/*
 * Lists the causes of death that DeathReasonsData counts and remembers by name.
 */
namespace Murvel.Shared.Data;

/// <summary>
/// DeathReasonsData keys its counts by the lower-case name, so ClanPvP is counted under clanpvp,
/// and renaming a member would orphan saved counts.
/// </summary>
public enum DeathReason
{
    Bot = 0,
    Animal = 1,
    Wendigo = 2,
    Other = 3,
    Cold = 4,
    Furniture = 5,
    ClanPvP = 6,
}
