using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>What a reward cell shows.</summary>
public readonly record struct RewardContent(string? Icon, Rarity? Rarity, int Count = 1)
{
    /// <summary>Ready to be shown, for cells that have room for it.</summary>
    public string? Name { get; init; }

    /// <summary>Stands in place of the count.</summary>
    public string? CountText { get; init; }
    public InventoryStackRatingDescription? StackRating { get; init; }
    public PetRatingDescription? PetRating { get; init; }
    public PetCodexRecordDescription? CodexPet { get; init; }

    /// <summary>The icon is a pet's portrait.</summary>
    public bool IsPet { get; init; }
    public bool IsPremium { get; init; }
    public bool IsIncognito { get; init; }
    public bool HasOverlay { get; init; }
    public bool ShowTechnologyIcon { get; init; }
    public Func<ITooltipModel?>? Tooltip { get; init; }
}
