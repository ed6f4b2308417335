namespace Murvel.Client.Characters;

/// <summary>The variable holds no building.</summary>
public sealed class BrkNullBuilding : BrkConditional
{
    public SharedBrkBuildingVariable building = new();

    protected override bool Holds() => building.Unwrap is null;
}
