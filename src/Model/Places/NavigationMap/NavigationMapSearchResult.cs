namespace Murvel.Model.Places;

/// <summary>A way from one level to another, with the question that it answers.</summary>
/// <param name="Path">The levels from the start to the target, both included; empty if there is no way.</param>
public sealed record NavigationMapSearchResult(
    GlobalMapLocationDescription FromGlobalLocation, LocationHistoryDescription FromLocationLevel, string ToLocationId,
    IReadOnlyList<LocationHistoryDescription> Path);
