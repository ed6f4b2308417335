using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Nobody staggers in this game; trees that ask for it go on.</summary>
public sealed class BrkCharacterAddDrunkDisorientation : ControllerAttempt
{
    public SharedFloat power = new();

    protected override bool Try(GameCharacterController controller) => true;
}
