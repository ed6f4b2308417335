using Murvel.Model.Company;

namespace Murvel.Model.Core;

/// <content>What the clan server has told.</content>
public sealed partial class World
{
    /// <summary>Knows no clan until the client has asked the server.</summary>
    public ClansModel Clans { get; private set; } = new();

    public void SetClans(ClansModel clans) => Clans = clans;
}
