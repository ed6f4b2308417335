/*
 * Queues a QuickLootAction for the cells given to Take, once the character is at the target's
 * entry point. Take has to come before the action is created, since Use reads the stored cells.
 */
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Takes the content of some cells from a container or a corpse.</summary>
public sealed class QuickLootActionCommandTarget : UseEntryCharacterCommandTarget
{
    private IReadOnlyList<IInventoryCell> _cells = [];
    private bool _animate;

    public void Take(IReadOnlyList<IInventoryCell> cells, bool animate) => (_cells, _animate) = (cells, animate);

    protected override void Use(GameCharacterController owner)
    {
        // IsUsed is already set when this runs, so after either early return the command still
        // counts as finished, without a new action.
        if (Target is ILive { IsDestroyed: true })
        {
            DevelopmentBuild.Error("CommandTarget has been destroyed. Command should be interrupted by owner of command ownerLock");
            return;
        }

        if (Target.EntryPointContainer is not { } entry || !entry.Origin.Alive())
        {
            DevelopmentBuild.Error(
                "CommandTarget Fatal EntryPointContainer is null or Origin is not exists. Should be failed on asset validation");
            return;
        }

        // Null unless the target is a character.
        var corpse = (Target as GameCharacterController)?.Model;
        StartedAction =
            owner.Model.Enqueue(new QuickLootAction(owner.Model, corpse, entry.Origin.Position, _cells, _animate, owner.World));
    }
}
