using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a character another icon on the minimap.</summary>
public sealed class BrkCharacterSetMinimapIconOverride : ControllerAction
{
    public SharedString iconId = new();

    protected override void Apply(GameCharacterController controller) => controller.MinimapIconGroup.SetMinimapIconOverride(iconId.Value);
}
