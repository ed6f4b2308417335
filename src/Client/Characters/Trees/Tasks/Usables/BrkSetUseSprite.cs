using Murvel.Client.Interface;

namespace Murvel.Client.Characters;

/// <summary>Chooses the icon of the use button for something.</summary>
public sealed class BrkSetUseSprite : InstantAction
{
    public SharedBrkUseTargetVariable owner = new();
    public UseSprites sprite;

    protected override bool Try()
    {
        var consumer = owner.Unwrap as IUseTargetBehaviorDesignerConsumer;
        consumer?.SetUseSprite((int)sprite);
        return consumer is not null;
    }
}
