/*
 * Asks to found a clan with a name, welcome message, language and icon; CreateClanResponse answers
 * it.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class CreateClanRequest : ClanRequestBase
{
    [Key(0)] public string? Name;
    [Key(1)] public string? WelcomeMessage;
    [Key(2)] public string? Language;
    [Key(3)] public ClanIconData? IconData;
}
