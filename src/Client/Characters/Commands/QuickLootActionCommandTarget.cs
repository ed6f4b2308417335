using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Client.Characters;

/// <summary>Takes the content of some cells from a container or a corpse.</summary>
public sealed class QuickLootActionCommandTarget : UseEntryCharacterCommandTarget
{
    private IReadOnlyList<IInventoryCell> _cells = [];
    private bool _animate;

    public void Take(IReadOnlyList<IInventoryCell> cells, bool animate) => (_cells, _animate) = (cells, animate);

    protected override void Use(GameCharacterController owner)
    {
        var (corpse, origin) =
            ((Target as GameCharacterController)?.Model, Target.EntryPointContainer?.Origin.Position ?? owner.Model.Position);
        StartedAction = owner.Model.Enqueue(new QuickLootAction(owner.Model, corpse, origin, _cells, _animate, owner.World));
    }
}
