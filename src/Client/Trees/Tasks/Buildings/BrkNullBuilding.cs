/*
 * Holds only when unwrapping the variable gives null, without looking at a building's own state.
 */
using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Buildings;

/// <summary>The variable holds no building.</summary>
public sealed class BrkNullBuilding : BrkConditional
{
    public SharedBrkBuildingVariable building = new();

    protected override bool Holds() => building.Unwrap is null;
}
