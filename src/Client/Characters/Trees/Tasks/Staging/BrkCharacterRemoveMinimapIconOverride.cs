namespace Murvel.Client.Characters;

/// <summary>Gives a character its own icon on the minimap again.</summary>
public sealed class BrkCharacterRemoveMinimapIconOverride : ControllerAction
{
    protected override void Apply(GameCharacterController controller) => controller.MinimapIconGroup.SetMinimapIconOverride(null);
}
