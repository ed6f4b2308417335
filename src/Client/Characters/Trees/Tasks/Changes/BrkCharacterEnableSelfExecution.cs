namespace Murvel.Client.Characters;

/// <summary>Lets a character think however far from the player it is.</summary>
public sealed class BrkCharacterEnableSelfExecution : ControllerAction
{
    protected override void Apply(GameCharacterController controller)
    {
        if (controller.Model.SelfExecution)
            return;
        controller.Model.SetSelfExecution(true);
        controller.EnableSelfExecution();
    }
}
