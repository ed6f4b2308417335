using Murvel.Model.Items;
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>One entry of a reward's preview. Name and description are localization terms.</summary>
public sealed class SingleRewardInfo(string id, int amount, World world)
{
    /// <summary>Of the item, the resource view or the pet preset.</summary>
    public string Id { get; } = id;

    public int Amount { get; set; } = amount;

    public string SpriteId { get; set; } = string.Empty;

    public string SecondSpriteId { get; set; } = string.Empty;

    public string Name { get; set; } = string.Empty;

    public string Description { get; set; } = string.Empty;

    public bool ShowAmount { get; set; } = true;

    public bool AmountIsTimer { get; set; }

    /// <summary>The type key of an <see cref="IAmountFormatter"/>; empty for a plain number.</summary>
    public string AmountFormat { get; set; } = string.Empty;

    public bool IsInbox { get; set; }

    public Rarity Rarity { get; set; }

    public StatsRewardInfo? StatsInfo { get; set; }

    public bool IsLocked { get; private set; }

    /// <summary>Set when the entry shows a stage of an achievement.</summary>
    public AchievementIcon? AchievementIcon { get; set; }

    public static SingleRewardInfo ForResource(ResourceViewDescription view, int amount, World world) => new(view.Id, amount, world)
    {
        SpriteId = view.Icon,
        Name = view.Name,
        Description = view.Description,
        AmountFormat = view.AmountFormatter,
    };

    /// <summary>An item, with the name and rarity that it has at the player's story level.</summary>
    public static SingleRewardInfo ForItem(
        InventoryStackDescription item, int amount, bool isInbox, World world) => new(item.Id, amount, world)
        {
            SpriteId = item.Sprite,
            SecondSpriteId = item.SecondSprite,
            Name = item.GetName(world.Player.BattlepassLevel),
            Description = item.Description,
            Rarity = item.GetRarity(world.Player.BattlepassLevel),
            IsInbox = isInbox,
        };

    public void SetIsLocked() => IsLocked = true;

    public string GetFormattedAmount() =>
        ModelFactoryManager.Build<IAmountFormatter>(AmountFormat.Length > 0 ? AmountFormat : "simple", (double)Amount, world)
            .GetFormattedAmount();
}
