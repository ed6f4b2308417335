namespace Murvel.Client.Characters;

/// <summary>A building of the location is broken.</summary>
public sealed class BrkIsAnyBuildingBroken : BrkConditional
{
    protected override bool Holds() => Context.Location.Builder.IsAnyBuildingBroken();
}
