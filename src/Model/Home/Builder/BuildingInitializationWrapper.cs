using System.Numerics;
using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <summary>A building as the location's design places it.</summary>
/// <param name="GenReferenceTag">Links the building to its place in the design for good; may be empty.</param>
/// <param name="SharedDescr">What it holds from the start.</param>
public sealed record BuildingInitializationWrapper(
    string Id, string? GenReferenceTag, bool AlignToGrid, Vector3 Position, Quaternion Rotation, bool IsBroken,
    BuildingLocationDescription? SharedDescr);
