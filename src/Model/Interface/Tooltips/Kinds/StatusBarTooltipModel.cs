namespace Murvel.Model.Interface;

/// <summary>The effects that are on the player.</summary>
public sealed class StatusBarTooltipModel : ITooltipModel
{
    public string Type => "status_bar";

    public List<StatusBarTooltipItemModel> Items { get; } = [];

    public List<SpiritCaveAbilityTooltipItemModel> SpiritCaveAbilities { get; } = [];

    /// <summary>It needs the wide layout.</summary>
    public bool IsRichWidth => SpiritCaveAbilities.Count > 0;

    public void SortItems() => Items.Sort(static (left, right) => left.Order.CompareTo(right.Order));
}

/// <summary>An ability won in the spirit cave.</summary>
public sealed record SpiritCaveAbilityTooltipItemModel(string AbilityId, int Level);
