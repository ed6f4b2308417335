using Murvel.Client.Interface;

namespace Murvel.Client.Characters;

/// <summary>Chooses the icon of the use button for a character.</summary>
public sealed class BrkCharacterSetUseSprite : ControllerAction
{
    public UseSprites spriteId;

    protected override void Apply(GameCharacterController controller) => controller.SetUseSprite((int)spriteId);
}
