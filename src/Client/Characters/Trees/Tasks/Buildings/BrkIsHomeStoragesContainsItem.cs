using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Succeeds if the storages at home hold the item.</summary>
public sealed class BrkIsHomeStoragesContainsItem : InstantAction
{
    public SharedString itemId = new();

    protected override bool Try() =>
        !itemId.IsEmpty() && Context.World.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(itemId.Text()) > 0;
}
