using Murvel.Client.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Client.Company;

/// <summary>What a player chooses for a clan that is founded or changed.</summary>
/// <param name="Language">A language's code.</param>
public sealed record ClanInfoRequest(string Name, string WelcomeMessage, string Language, ClanIconData IconData);

public enum ClanCreateErrorType
{
    ServerError,
    DuplicateName,
}

public enum ClanEditErrorType
{
    ServerError,
    DuplicateName,
}
