using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A location with every version that it ever had: a saved one stays on its own, a new one takes the latest.</summary>
public sealed class LocationHistoryDescription : Description
{
    private readonly OrderedDictionary<int, LocationDescription> _locations = [];

    /// <param name="table">Holds the nodes of the versions, each under "id__v" and its number.</param>
    public LocationHistoryDescription(string id, RawNode node, RawNode table, References references)
        : base(id)
    {
        Level = node.GetInt("level");
        CheckEnterPlayerLevel = node.GetBool("check_enter_player_level");
        ClosedNotification = node.GetTerm("closed_notification");
        Name = node.GetTerm("name");
        Description = node.GetTerm("description");
        Icon = node.GetAddress("icon");
        LargeIcon = node.GetAddress("large_icon");
        DifficultyColor = node.GetString("difficulty_color");
        Resources = node.GetNodeList("resource_views").ConvertAll(view => new GlobalMapLocationResourceDescription(view));
        Elements = [.. node.GetStringList("elements").Distinct().Select(element => references.Elements[element])];
        foreach (var version in node.GetIntList("versions"))
            _locations.Add(version, new LocationDescription(id, version, table.GetNode($"{id}__v{version}"), references));

        LastVersion = _locations.Keys.DefaultIfEmpty(-1).Max();
        node.Require(
            _locations.Values.DistinctBy(location => location.GetIdVersionHash()).Count() == _locations.Count,
            "versions", "lists two versions with the same \"version\"");
    }

    public int Level { get; }

    /// <summary>Routes to it are closed to a player below <see cref="Level"/>.</summary>
    public bool CheckEnterPlayerLevel { get; }

    public string ClosedNotification { get; }

    public string Name { get; }

    public string Description { get; }

    public string Icon { get; }

    public string LargeIcon { get; }

    /// <summary>Of its marker on the map: "green", "yellow" or "red".</summary>
    public string DifficultyColor { get; }

    public IReadOnlyList<GlobalMapLocationResourceDescription> Resources { get; }

    public IReadOnlyList<ElementDescription> Elements { get; }

    public IReadOnlyDictionary<int, LocationDescription> Locations => _locations;

    /// <summary>-1 if there is none.</summary>
    public int LastVersion { get; }

    public LocationDescription? LastVersionLocation => _locations.GetValueOrDefault(LastVersion);

    public void CacheDependencies(References references)
    {
        foreach (var location in _locations.Values)
            location.CacheDependencies(references);
    }
}
