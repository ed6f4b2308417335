using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

public sealed partial class StorageInventories
{
    private HoldingsWalk Holdings(ContainerType mask, bool playerFirst = false) => new(this, mask, playerFirst);

    private bool TakesPart(ContainerBuildingModel container, ContainerType mask) =>
        Has(mask, container.Description.ContainerType)
        && !container.IsBroken
        && !container.IsUnderConstruction()
        && (container.Description.ContainerType != ContainerType.Wagon || _world.Player.Wagon is { IsAtHome: true, HasSafe: false });

    /// <summary>
    /// The inventories of a mask, the warehouses aside: the containers, the player's bag and equipment before or after them, and
    /// the transport. They are looked up as the walk goes, so it allocates nothing and never meets a chest that is gone.
    /// </summary>
    private struct HoldingsWalk(StorageInventories storage, ContainerType mask, bool playerFirst)
    {
        private const int PlayerHoldings = 2;

        private int _next;

        public IInventories Current { get; private set; } = storage.Bag;

        public readonly HoldingsWalk GetEnumerator() => this;

        public bool MoveNext()
        {
            while (_next <= storage._containers.Count + PlayerHoldings)
            {
                if (At(_next++) is { } holding)
                {
                    Current = holding;
                    return true;
                }
            }

            return false;
        }

        private readonly IInventories? At(int position)
        {
            var containers = storage._containers;
            int index = playerFirst ? position - PlayerHoldings : position;
            if (containers.IsInRange(index))
                return storage.TakesPart(containers[index], mask) ? containers[index].Inventories : null;

            var player = storage._world.Player;
            return (playerFirst ? position : position - containers.Count) switch
            {
                0 => Has(mask, ContainerType.PlayerInventory) ? player.Character.Inventories : null,
                1 => Has(mask, ContainerType.PlayerEquip) ? player.Character.Equip : null,
                _ => Has(mask, ContainerType.Wagon) ? player.Transport.Inventories : null,
            };
        }
    }
}
