/*
 * Passes three settings to a use target in one step: whether it can be used, the sprite number and
 * the sprite path. An empty variable, or a target that is not an
 * IUseTargetBehaviorDesignerConsumer, fails with nothing set.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Says whether the player may use something, and with which icon.</summary>
public sealed class BrkSetUseConfig : InstantAction
{
    public SharedBrkUseTargetVariable owner = new();
    public SharedBool enabled = new();
    public UseSprites spriteId;
    public SharedString spritePath = new();

    protected override bool Try()
    {
        if (owner.Unwrap is not IUseTargetBehaviorDesignerConsumer consumer)
            return false;
        consumer.SetUseInteract(enabled.Value);
        consumer.SetUseSprite((int)spriteId);
        consumer.SetUseSpritePath(spritePath.Value);
        return true;
    }
}
