/*
 * Sends the owner's pickup command for a heavy object, unless the player can't take it or is in a
 * cinematic. Verb and icon follow Owner.HasDragbox, so they switch to putting down while something
 * is carried.
 */
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Picks up something heavy.</summary>
[TypeKey<UseBehaviorBase>("dragbox")]
public sealed class UseDragboxBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    private const string FirstPickupPreference = "dragbox_first_pickup";

    public override string GetVerb(IUseTargetController target) => Owner.HasDragbox ? "ui_hud_put_down" : "ui_hud_take";

    /// <summary>
    /// The icons are those of the target, not of what is carried; a target without a description
    /// gives null.
    /// </summary>
    public override string? GetSprite(IUseTargetController target) =>
        target is LocationDragboxController { DragboxModel.Description: { } box } ? Owner.HasDragbox ? box.PutIcon : box.UseIcon : null;

    protected override void Action(IUseTargetController target)
    {
        if (!DragboxObjectModel.CanTake(PlayerModel) || PlayerModel.States.Cinematic.Activated)
            return;

        TurnTo(target);
        if (!Battle.Stage.Preferences.Has(FirstPickupPreference))
        {
            // Stored as soon as it is found missing, so later pickups stay silent.
            Battle.Stage.Preferences.Set(FirstPickupPreference, 1);
            PlayerModel.SpeechModel.Say("player_speech_bubble_safe_first_use");
        }

        Owner.Command.PickupDragbox(target, CommandLock);
    }
}
