/*
 * Waits for the action to report the upgrade, then plays a sound and bare-handed work. For
 * characters other than the player's the event passes unshown.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Shows the last touch of an upgrade.</summary>
[TypeKey<IActionView>("upgrade_building")]
public sealed class UpgradeBuildingActionView(GameCharacterController character) : ToolWorkActionView<UpgradeBuildingAction>(character)
{
    protected override void OnInit() => Listen(Action, nameof(Action.Upgraded), OnUpgraded);

    private void OnUpgraded()
    {
        if (!Model.IsPlayer)
            return;
        Manager.SoundManager.PlaySound("sounds_character_craft_success");
        Work(null);
    }
}
