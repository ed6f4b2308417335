using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Company;

/// <summary>Puts the clans, grounds and raids that need no server in the place of those that do.</summary>
/// <param name="loadJson">Gives the document of a file name.</param>
/// <param name="folder">Keeps the grounds and the raids.</param>
public sealed class OfflineClans(MockClanProperties properties, Func<string, RawNode> loadJson, string folder, Random random)
{
    /// <summary>Those of the running game; none between two.</summary>
    public MockClanBuilderClient? Grounds { get; private set; }

    /// <inheritdoc cref="Grounds"/>
    public MockClanPvPClient? Raids { get; private set; }

    public IClanManager CreateClans() => new MockClanManager(properties, loadJson, random);

    public IClanBuilderClient CreateGrounds(GameManager manager) => Grounds = new MockClanBuilderClient(manager, manager.ClanManager, folder);

    public IClanPvPClient CreateRaids(GameManager manager) =>
        Raids = new MockClanPvPClient(manager, manager.ClanManager, () => Grounds!.Data, folder, random);
}
