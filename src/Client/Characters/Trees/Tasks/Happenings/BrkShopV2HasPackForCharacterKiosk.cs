using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Succeeds if a character's kiosk has an offer.</summary>
public sealed class BrkShopV2HasPackForCharacterKiosk : InstantAction
{
    public SharedString kioskId = new();

    protected override bool Try() => Context.Player.ShopV2Model.HasPackForCharacterKiosk(kioskId.Text());
}
