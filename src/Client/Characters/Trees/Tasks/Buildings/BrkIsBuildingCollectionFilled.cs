using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>The building has been given all that it collects.</summary>
public sealed class BrkIsBuildingCollectionFilled : BrkConditional
{
    public SharedBrkBuildingVariable building = new();

    /// <summary>What lies in the stores at home counts as given.</summary>
    public bool countStores;

    protected override bool Holds()
    {
        if (building.Unwrap?.Collection is not { } collection)
            return false;
        if (collection.IsFilled())
            return true;
        if (!countStores || Context.World.GlobalMap.HomeBuilder is not { StorageInventories: var storage })
            return false;

        foreach (var (id, _) in collection.Description.Collections)
        {
            if (storage.StackAmount(id) < collection.GetStackRequiredAmount(id))
                return false;
        }

        return true;
    }
}
