using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Shows the taking of loot without a window.</summary>
[TypeKey<IActionView>("quick_loot")]
public sealed class QuickLootActionView(GameCharacterController character) : ToolWorkActionView<QuickLootAction>(character)
{
    protected override void OnInit()
    {
        Listen(Action, nameof(Action.OnQuickLooted), OnQuickLooted);

        // The action may be over before the view's first frame.
        if (Action.Animate)
            Work(null);
    }

    private void OnQuickLooted(IInventoryStack stack, int moveAmount, int restAmount, bool wasLoot)
    {
        if (Model.IsPlayer)
            TellGain(stack, moveAmount, restAmount);
    }
}
