/*
 * Holds only for a building that is both set and broken, so an empty variable doesn't hold.
 */
namespace Murvel.Client.Characters;

/// <summary>The building is broken.</summary>
public sealed class BrkIsBuildingBroken : BrkConditional
{
    public SharedBrkBuildingVariable building = new();

    protected override bool Holds() => building.Unwrap is { IsBroken: true };
}
