using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets the player use a target, or else a character, or not.</summary>
public sealed class BrkSetUseInteract : InstantAction
{
    public SharedBool enabled = new();
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedBrkCharacterModelVariable characterTarget = new();

    protected override bool Try()
    {
        var consumer = (useTarget.Unwrap ?? Context.ControllerOf(characterTarget.Unwrap)) as IUseTargetBehaviorDesignerConsumer;
        consumer?.SetUseInteract(enabled.Value);
        return consumer is not null;
    }
}
