/*
 * Gives a backpack by trying places in turn: the equipment itself, then a free cell from which it
 * can be worn, then the inbox. GetPlaces sets the order of the cells, and the gain is reported
 * wherever the backpack ends up.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>A backpack that is put on at once, by way of any free cell; without one it goes to the inbox.</summary>
public sealed class ShopV2BackpackItemModel(ShopV2BackpackItemData data, InventoryStackDescription item, World world)
    : ShopV2InventoryItemModel(data, item, data.StackStats, data.StackFlucts, world)
{
    public override bool IsAmountShown() => StackDescription.ShowAmounts;

    public override void Apply(ShopV2PackDescription? pack)
    {
        var backpack = StackDescription.CreateStack(World).WithStats(Stats, StackFlucts);
        // Both steps stop at the first success, so the backpack lands in one place.
        if (!World.Player.Character.Equip.Add(backpack) && !GetPlaces().Any(place => TryWearThrough(place, backpack)))
            AddToInbox(isFree: false);
        ReportGain(pack);
    }

    /// <summary>
    /// Read lazily, so later places aren't looked at once one works; without a home location there
    /// are no containers.
    /// </summary>
    private IEnumerable<IInventories> GetPlaces()
    {
        yield return World.Player.Character.Inventories;
        if (World.Player.Transport.IsActive)
            yield return World.Player.Transport.Inventories;
        foreach (var container in World.GlobalMap.GetHomeLocation()?.Buildings.Get<ContainerBuildingModel>() ?? [])
            yield return container.Inventories;
    }

    private bool TryWearThrough(IInventories place, IInventoryStack backpack)
    {
        if (place.GetFreeCell(backpack) is not { } cell)
            return false;
        cell.Add(backpack);
        WearFrom(place, cell);
        return true;
    }
}
