using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>One condition on the way to an item in placer mode, to be checked before each spawn; it holds exactly one check.</summary>
public sealed record PlacingConditions(RequirementsCheck? RequirementsCheck = null, NodeCanPlaceCheck? NodeCanPlaceCheck = null);

/// <summary>The conditions of a layer; <paramref name="Contains"/> is the answer expected of the requirement.</summary>
public sealed record RequirementsCheck(string RequirementId, bool Contains, IReadOnlyList<ConstPropertyResult>? ConstProperties);

/// <summary>The condition that there is room for a node.</summary>
public sealed record NodeCanPlaceCheck(Vector3 Scale, Vector3 Pos, Quaternion Rot, int MaxFreeSpace);
