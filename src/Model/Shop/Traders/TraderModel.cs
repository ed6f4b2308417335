using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>A trader of the design. The save has the lot of each slot; a slot without a record shows its first lot.</summary>
public sealed class TraderModel : TraderModelBase
{
    private const int NoLot = -1;

    private readonly TraderData _data;

    public TraderModel(string id, TraderData data, World world)
        : base(id, world)
    {
        _data = data;
        data.Id = id;
        Description = world.References.Traders[id];
        AdModel = new TraderAdModel(Description, data.AdData);
    }

    public TraderDescription Description { get; }

    public TraderAdModel AdModel { get; }

    private IEnumerable<int> SlotIndexes => Enumerable.Range(0, Description.Slots.Count);

    public override double GetTimeToNextUpdate() =>
        _data.LastUpdateTs == 0 ? 0 : TsNow.GetTimeToNextDailyUpdate(World.TsNow.Now, _data.LastUpdateTs, Description.UpdateTimeOffset);

    /// <summary>Draws all lots, at the first visit and, for a daily trader, on each new day.</summary>
    public void UpdateLots()
    {
        if (_data.LastUpdateTs != 0 && (!Description.ShouldUpdateDaily || GetTimeToNextUpdate() > 0))
            return;

        _data.LastUpdateTs = World.TsNow.Now;
        _data.Slots.Clear();
        foreach (int slot in SlotIndexes)
            Draw(slot);
    }

    /// <summary>Draws again for the slots that are empty or whose lot may not be offered any more.</summary>
    public void ValidateLots()
    {
        foreach (int slot in SlotIndexes.Where(slot => LotOf(slot) is not { } lot || !CheckLotRequerements(lot)))
            Draw(slot);
    }

    public void Reset()
    {
        _data.LastUpdateTs = 0;
        UpdateLots();
    }

    public override List<ITraderLotModel> MakeLots()
    {
        List<ITraderLotModel> lots = [];
        foreach (int slot in SlotIndexes)
        {
            if (LotOf(slot) is { } lot)
                lots.Add(new TraderLotModel(lot, GetOrCreateSlotData(slot), World));
        }

        return lots;
    }

    public override bool CheckSoldOut() => !SlotIndexes.Any(slot =>
        LotOf(slot) is { } lot && CheckLotRequerements(lot) && (lot.Amount == 0 || (FindSlotData(slot)?.SoldAmount ?? 0) < lot.Amount));

    public bool CheckLotRequerements(TraderLotDescription lot) =>
        lot.Requirement?.Check(World.Player, World) != false
        && (!lot.HideIfNoIngredients
            || (World.GlobalMap.HomeBuilder is { } home && World.References.Recipes[lot.RecipeId].CheckRecipe(home.StorageInventories)));

    /// <summary>The index of a lot that may be offered, drawn by weight; -1 when there is none.</summary>
    public int GetRandomLot(int slotIndex)
    {
        var offered =
            Description.Slots[slotIndex].Lots.Index().Where(lot => lot.Item.Weight > 0 && CheckLotRequerements(lot.Item)).ToList();
        if (offered.Count == 0)
            return NoLot;

        float draw = World.Randoms.EngineRange(0, offered.Sum(lot => lot.Item.Weight));
        foreach ((int index, var lot) in offered)
        {
            if ((draw -= lot.Weight) <= 0)
                return index;
        }

        return offered[^1].Index;
    }

    public TraderSlotData GetOrCreateSlotData(int index)
    {
        if (FindSlotData(index) is not { } slot)
            _data.Slots.Add(slot = new TraderSlotData { SlotIndex = index });
        return slot;
    }

    private TraderSlotData? FindSlotData(int index) => _data.Slots.Find(slot => slot.SlotIndex == index);

    private TraderLotDescription? LotOf(int slot) => Description.Slots[slot].Lots.ElementAtOrDefault(FindSlotData(slot)?.LotIndex ?? 0);

    private void Draw(int slot)
    {
        _data.Slots.RemoveAll(each => each.SlotIndex == slot);
        if (GetRandomLot(slot) is var lot and not 0)
            GetOrCreateSlotData(slot).LotIndex = lot;
    }
}
