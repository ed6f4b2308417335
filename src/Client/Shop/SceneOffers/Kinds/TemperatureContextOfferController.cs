using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Comes when the weather begins to hurt, and soon after arriving in weather that does.</summary>
public abstract class TemperatureContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private const float ArrivalDelay = 3;

    protected abstract bool IsSuffering { get; }

    public override void Init()
    {
        Listen(Player.Character.Temperature, nameof(CharacterTemperatureModel.OnDebuffChanged), Check);
        if (!IsSuffering)
            return;
        Model.SetTriggerDelayed();
        CallLater(ArrivalDelay, Check);
    }

    private void Check() => EnableIf(IsSuffering);
}
