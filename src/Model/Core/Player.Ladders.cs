using Murvel.Model.Challenges;
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

/// <content>What the player has seen and received of the server.</content>
public sealed partial class Player
{
    public LadderPlayerCacheModel LadderPlayerCache { get; }

    public DeliveriesModel Deliveries { get; }
}
