using Murvel.Client.Core;
using Murvel.Model.Core;

namespace Murvel.Client.Shop;

/// <summary>The part of the shop that lies outside the game.</summary>
public sealed class ShopV2Manager(ServerLine line, World world) : IGamePart
{
    public WebShopManager WebShop { get; } = new(line, world);

    public void OnPopulated() => WebShop.TryRequestState(force: true);
}
