namespace Murvel.Client.Characters;

/// <summary>The building has been given all that it collects.</summary>
public sealed class BrkIsBuildingCollectionFilled : BrkConditional
{
    public SharedBrkBuildingVariable building = new();

    /// <summary>What lies in the stores at home counts as given.</summary>
    public bool countStores;

    protected override bool Holds() => building.Unwrap?.Collection is { } collection
        && (collection.IsFilled()
            || (countStores && Context.World.GlobalMap.HomeBuilder is { } home && collection.CanBeFilledFrom(home.StorageInventories)));
}
