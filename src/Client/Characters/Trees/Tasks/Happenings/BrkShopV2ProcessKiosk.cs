/*
 * Looks the kiosk up by id, gets or creates its pack in the player's shop model and has the game
 * manager show that pack. If either step gives null, the task is rejected with a message and
 * nothing is shown.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Opens the offer of a character's kiosk.</summary>
public sealed class BrkShopV2ProcessKiosk : InstantAction
{
    public SharedString kioskId = new();

    protected override bool Try()
    {
        if (Context.References.ShopV2Kiosks.Find(kioskId) is not { } kiosk)
            return this.Reject($"BehaviorDesigner: BrkShopV2ProcessKiosk invalid kiosk id '{kioskId.Value}'.");
        if (Context.Player.ShopV2Model.GetOrCreatePackForCharacterKiosk(kiosk.Id) is not { } pack)
        {
            return this.Reject(
                $"BehaviorDesigner: BrkShopV2ProcessKiosk failed to create pack for kiosk id '{kiosk.Id}'. Check the pack requirements");
        }

        Context.GameManager.ShowPack(pack, kiosk.AnalyticsVia, kiosk.AnalyticsSubVia);
        return true;
    }
}
