namespace Murvel.Client.Characters;

/// <summary>The building has been given all that it collects.</summary>
public sealed class BrkIsBuildingCollectionFilled : BrkConditional
{
    public SharedBrkBuildingVariable building = new();

    protected override bool Holds() => building.Unwrap?.Collection?.IsFilled() == true;
}
