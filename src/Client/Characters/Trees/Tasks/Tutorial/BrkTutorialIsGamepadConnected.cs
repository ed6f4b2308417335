/*
 * Asks the gamepad manager at each check and keeps no state.
 */
namespace Murvel.Client.Characters;

/// <summary>A gamepad is connected.</summary>
public sealed class BrkTutorialIsGamepadConnected : BrkConditional
{
    protected override bool Holds() => Context.GameManager.GamepadManager.IsGamepadConnected;
}
