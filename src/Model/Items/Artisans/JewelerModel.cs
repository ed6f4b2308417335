using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>
/// Merges three pieces of jewelry of one level into a new one with a random stat, which can then be rerolled a few times. The first
/// piece that is placed decides the level and whether it is an upgrade or a conversion. The window takes the payment.
/// </summary>
public sealed class JewelerModel
{
    private readonly JewelerData _data;
    private readonly World _world;
    private readonly IInventoryCell _resultCell;
    private readonly List<IInventoryCell> _priceCells;
    private readonly List<InventoryStackDescription> _jewerly;

    public JewelerModel(
        JewelerDescription description, JewelerData data, PersistentInventoriesModel persistentInventories, string key, World world)
    {
        Description = description;
        _data = data;
        _world = world;
        Inventories = persistentInventories.GetOrCreateInventories(key, description.Inventories);
        Inventories.InventoryChanged += _ => Changed?.Invoke();
        _resultCell = Inventories.InventoryParts[0].Cells[0];
        _priceCells = Inventories.InventoryParts[0].Cells[1..4];
        _jewerly = description.JewerlyUpgrade.ConvertAll(id => world.References.InventoryStacks[id]);
    }

    public event Action? Changed;

    /// <summary>With the stat that the new piece got.</summary>
    public event Action<JewelerModel, string>? Crafted;

    public JewelerDescription Description { get; }
    public IInventories Inventories { get; }

    /// <summary>How often the present result was rerolled.</summary>
    public int RerollCount => _data.RerollCount;

    private string? LeadingId => GetAnyCell()?.Stack?.Id;

    public bool IsFirstCell(IInventoryCell cell) => cell == _priceCells[0];

    public bool IsResultCell(IInventoryCell cell) => cell == _resultCell;

    public bool IsCorrectStat(string statId) => Description.Stats.Contains(statId);

    /// <summary>A piece's level is the highest whole value among the stats that count; below 1 it has none.</summary>
    public (string? StatId, int Level) GetCellStat(IInventoryStack? stack)
    {
        (string? StatId, int Level) best = (null, 0);
        if (stack is null)
            return best;

        foreach (string statId in stack.GetStats().Where(IsCorrectStat))
        {
            if ((int)stack.GetStat(statId) is var level && level > best.Level)
                best = (statId, level);
        }

        return best;
    }

    /// <summary>The first input slot that holds a piece.</summary>
    public IInventoryCell? GetAnyCell() => _priceCells.Find(cell => !cell.IsEmpty());

    public int GetAnyCellStat() => GetCellStat(GetAnyCell()?.Stack).Level;

    public int GetNonEmptyCellsCount() => _priceCells.Count(cell => !cell.IsEmpty());

    public bool IsCompletePrices() => GetNonEmptyCellsCount() == _priceCells.Count;

    /// <param name="stackId">The piece that would decide while none is placed.</param>
    public bool IsUpgradeMode(string? stackId = null) => (LeadingId ?? stackId) is { } id && Description.JewerlyUpgrade.Contains(id);

    /// <inheritdoc cref="IsUpgradeMode"/>
    public bool IsConvertMode(string? stackId = null) => (LeadingId ?? stackId) is { } id && Description.JewerlyConvert.Contains(id);

    /// <summary>The first item of the jeweler's line that can have a level.</summary>
    public InventoryStackDescription? FindJewerlyWithStat(int level) =>
        _jewerly.Find(item => item.Stats.Values.Any(stat => IsCorrectStat(stat.Id) && stat.Min <= level && level <= stat.Max));

    /// <summary>Whether a piece and the leading one are both of a list, and the line has something at the level they would make.</summary>
    public bool CheckMode(List<string> stackIds, string stackId, int level) =>
        stackIds.Contains(stackId) && stackIds.Contains(LeadingId ?? stackId) && FindJewerlyWithStat(level) is not null;

    public bool CanDrop(IInventoryCell source, IInventoryCell target) => source == target || CanDrop(source.Stack, target);

    public bool CanDrop(IInventoryStack? stack, IInventoryCell target)
    {
        if (stack is null)
            return false;
        if (stack == target.Stack)
            return true;
        if (IsResultCell(target) || !target.IsEmpty() || HasResult())
            return false;

        int level = GetCellStat(stack).Level;
        return level > 0
            && (GetAnyCell() is null ? IsFirstCell(target) : level == GetAnyCellStat())
            && (CheckMode(Description.JewerlyUpgrade, stack.Id, level + 1) || CheckMode(Description.JewerlyConvert, stack.Id, level));
    }

    public bool HasResult() => !_resultCell.IsEmpty();

    public IInventoryStack? GetResultStack() => _resultCell.Stack;

    public string GetResultCellStatId() => GetCellStat(_resultCell.Stack).StatId ?? "";

    /// <summary>The level of the result or, before there is one, the level that it would have without the bonus.</summary>
    public int GetResultCellStat() => HasResult() ? GetCellStat(_resultCell.Stack).Level : GetAnyCellStat() + (IsUpgradeMode() ? 1 : 0);

    public bool IsRerollAvailable() => HasResult() && RerollCount < Description.RerollCount;

    /// <summary>Null if it is free.</summary>
    public CoinDefinitionDescription? GetCraftPrice() =>
        AtOrLast(IsUpgradeMode() ? Description.UpgradePrices : Description.ConvertPrices, GetAnyCellStat());

    public CoinDefinitionDescription GetRerollPrice() => AtOrLast(Description.RerollPrices, RerollCount);

    public float GetBonusChance() =>
        AtOrLast(IsUpgradeMode() ? Description.UpgradeBonusChances : Description.ConvertBonusChances, GetAnyCellStat());

    public string GetSprite(IInventoryCell cell) =>
        IsUpgradeMode() || IsResultCell(cell) ? Description.UpgradeSprite
        : IsConvertMode() ? Description.ConvertSprite
        : Description.AnySprite;

    public void Craft()
    {
        if (!IsCompletePrices() || HasResult())
            return;

        // The price is paid by now, so a bonus beyond the top of the line must not spoil the merge.
        int level = GetResultCellStat();
        if (_world.Randoms.EngineValue() < GetBonusChance() && FindJewerlyWithStat(level + 1) is not null)
            level++;
        if (FindJewerlyWithStat(level) is not { } item)
            return;

        _data.RerollCount = 0;
        var piece = item.CreateStack(_world);
        string statId = SetRandomStat(piece, level);
        _resultCell.Add(piece);
        _priceCells.ForEach(cell => cell.Remove());
        Crafted?.Invoke(this, statId);
    }

    /// <summary>Moves the result's level to a random stat, which may be the same again.</summary>
    public void Reroll()
    {
        if (!IsRerollAvailable() || _resultCell.Stack is not { } piece)
            return;

        _data.RerollCount++;
        int level = GetCellStat(piece).Level;
        Description.Stats.ForEach(statId => piece.SetStat(statId, 0));
        SetRandomStat(piece, level);

        // Stats change silently; this tells the window.
        _resultCell.Remove();
        _resultCell.Add(piece);
    }

    private static T AtOrLast<T>(List<T> list, int index) => list[Math.Clamp(index, 0, list.Count - 1)];

    private string SetRandomStat(IInventoryStack piece, int level)
    {
        string statId = Description.Stats[_world.Randoms.EngineRange(0, Description.Stats.Count)];
        piece.SetStat(statId, level);
        return statId;
    }
}
