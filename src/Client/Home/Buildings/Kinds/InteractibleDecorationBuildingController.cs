using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A decoration that does something when a character uses it.</summary>
public abstract class InteractibleDecorationBuildingController : BuildingController
{
    public override string ControllerTag => "interact";

    public abstract void DoAction(GameCharacterController character);
}

/// <summary>It is given a spin.</summary>
public sealed class GlobeBuildingController : InteractibleDecorationBuildingController
{
    [Authored] private RotationAnimationDampingWheelController? _wheelController;

    public override void DoAction(GameCharacterController character) => _wheelController?.Activate();
}
