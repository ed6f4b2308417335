using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how often the player has bought from a slot of the shop.</summary>
public sealed class BrkShopV2GetSoldInSlot : InstantAction
{
    public SharedString slotId = new();
    public SharedInt sold = new();

    protected override bool Try()
    {
        if (slotId.IsEmpty())
            return false;
        sold.Value = Context.Player.ShopV2Model.GetSoldInSlot(slotId.Text());
        return true;
    }
}
