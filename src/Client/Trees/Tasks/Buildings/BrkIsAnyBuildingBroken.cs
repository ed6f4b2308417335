namespace Murvel.Client.Trees.Tasks.Buildings;

/// <summary>A building of the location is broken.</summary>
public sealed class BrkIsAnyBuildingBroken : BrkConditional
{
    protected override bool Holds() => Context.Location.Builder.IsAnyBuildingBroken();
}
