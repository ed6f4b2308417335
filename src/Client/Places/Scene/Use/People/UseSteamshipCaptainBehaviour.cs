/*
 * Shows the captain's dialog after the base class has walked the player up; if the dialog manager
 * yields null, nothing is shown.
 */
using Murvel.Client.Characters;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Talks to the steamer's captain.</summary>
[TypeKey<UseBehaviorBase>("steamship_captain")]
public sealed class UseSteamshipCaptainBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    protected override void Action(GameCharacterController target) => Manager.DialogsManager.Get<CaptainInformerDialog>()?.Show();
}
