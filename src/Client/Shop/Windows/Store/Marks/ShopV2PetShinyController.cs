using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Marks a pack whose pet is shiny.</summary>
public sealed class ShopV2PetShinyController : ShopV2PackPart
{
    protected override void Show(ShopV2PackModel pack) => Owner.SetActive(pack.Description.View is { ShowShiny: true });
}
