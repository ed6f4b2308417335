/*
 * Looks up the pot by the id of the target's view, then opens its dialog or shows its message of
 * refusal.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Looks into a pot, which has the id of its decor.</summary>
[TypeKey<UseBehaviorBase>("xmas_pot")]
public sealed class UseXmasPotBehaviour(BattleController battle) : UseBehaviorBase<LocationUsableDecorController>(battle)
{
    protected override void Action(LocationUsableDecorController target)
    {
        var pot = World.References.PotDescriptions[target.View.Id];
        // A pot without a requirement gives null here, not false, and so is open to everybody.
        if (pot.Requirement?.Check(Player, World) == false)
            Notify(pot.DenyMessage.ToLocalized());
        else
            Dialogs.ShowFullscreenDialog(new SacrificingPotDialogContext(pot.Id));
    }
}
