using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A happening that appears at a place on the map for a time.</summary>
// Unused: the wide world can't be travelled yet.
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class GlobalMapEventDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    /// <summary>A year, in seconds: the time of an event that ends by other means than its timer.</summary>
    protected const double Endless = 3.1536e7;

    private readonly IRequirement? _playerRequirement = node.TryGetRule<IRequirement>("player_requirement", references);

    public IReadOnlyList<GlobalMapLocationDescription> Locations { get; } =
        node.GetStringList("locations").ConvertAll(location => references.GlobalMapLocations[location]);

    /// <summary>Given when the event spawns.</summary>
    public IReward PlayerReward { get; } = node.GetRule<IReward>("player_reward", references);

    public string Group { get; } = node.GetId<GlobalMapEventGroupDescription>("group", "default");

    public IReadOnlyList<string> PointTags { get; } = node.GetStringList("point_tags");

    /// <summary>Its time stands still while the player is at its place.</summary>
    public virtual bool IsPausable => true;

    /// <summary>Its time is worked out anew whenever the player leaves a location.</summary>
    public virtual bool ShouldRecalculateTimer => false;

    /// <summary>Whether it may start now.</summary>
    public virtual bool Check(World world) => _playerRequirement?.Check(world.Player, world) ?? true;

    public virtual bool IsTimerVisible(World world) => true;

    public virtual IEnumerable<GlobalMapLocationDescription> GetPossibleLocations(World world) => Locations;

    /// <summary>The seconds that it would run there from now on.</summary>
    public virtual double CalculateEventTime(GlobalMapLocationDescription location, World world) => 0;

    public bool Suits(GlobalMapPointDescription point) => point.Tags.Any(PointTags.Contains);

    protected static (float Min, float Max) ReadRange(RawNode node, string key) => node.GetFloatList(key) is [var min, var max]
        ? (min, max)
        : throw new InvalidDataException($"\"{key}\" needs two numbers.");
}
