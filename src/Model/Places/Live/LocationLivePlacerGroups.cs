/*
 * Creates placer groups on demand and links each to the group of its shared manager, so that
 * callers asking for the same description get the same group.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>One group for each placer manager that a location uses.</summary>
public sealed class LocationLivePlacerGroups(World world)
{
    private readonly Dictionary<PlacerManagerDescription, LocationLivePlacerGroup> _placerGroups = [];

    /// <summary>A shared group precedes those that are chained to it.</summary>
    public List<LocationLivePlacerGroup> PlacerGroupList { get; } = [];

    public LocationLivePlacerGroup GetOrCreatePlacerGroup(PlacerManagerDescription description)
    {
        if (TryGetPlacerGroup(description, out var group))
            return group;

        // The parent is created first and enters the list first: if C shares B and B shares A,
        // asking for C lists A, B, C. The chain of shared managers must end, or this never
        // returns.
        var shared = description.SharedPlacerManager is { } parent ? GetOrCreatePlacerGroup(parent) : null;
        group = new LocationLivePlacerGroup(world.PlacerManagers.GetOrCreatePlacerManager(description), shared);
        _placerGroups.Add(description, group);
        PlacerGroupList.Add(group);
        return group;
    }

    public bool TryGetPlacerGroup(PlacerManagerDescription description, [NotNullWhen(true)] out LocationLivePlacerGroup? group) =>
        _placerGroups.TryGetValue(description, out group);

    public void ActualizeBudgets()
    {
        // Each group also updates its parents, so a shared group with two children is updated
        // three times in one pass.
        foreach (var group in PlacerGroupList)
            group.ActualizeBudgets();
    }
}
