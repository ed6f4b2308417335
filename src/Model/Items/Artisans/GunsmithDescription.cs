using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>What the gunsmith charges, and how his window looks.</summary>
public sealed class GunsmithDescription(RawNode node, References references)
{
    /// <summary>The first cell takes the payment, the second the item to repair.</summary>
    public InventoryDescription Inventories { get; } = references.Inventories[node.GetString("inventory")];

    /// <summary>The id of the only item that he takes as payment.</summary>
    public string PriceStack { get; } = node.GetId<InventoryStackDescription>("price_stack");

    /// <summary>By the rarity of the item to repair.</summary>
    public Dictionary<Rarity, int> PriceAmount { get; } = ReadPrices(node, references);

    /// <summary>For so many seconds after a repair he accepts nothing.</summary>
    public double CooldownTs { get; } = node.GetDouble("cooldown_ts");

    public string Header { get; } = node.GetTerm("header");
    public string Description { get; } = node.GetTerm("description");
    public string PanelSprite { get; } = node.GetAddress("panel_sprite");
    public string TitleSprite { get; } = node.GetAddress("title_sprite");
    public AudioView? CompleteSound { get; } = references.AudioViews.GetOptional(node.TryGetNode("complete_sound"), "sound_id");

    /// <summary>What he says while he rests.</summary>
    public List<string> Speeches { get; } = node.GetTerms("speeches");

    public string RepairButtonId { get; } = node.GetTerm("repair_button_id");
    public string TakeButtonId { get; } = node.GetTerm("take_button_id");
    public string HintPutItem { get; } = node.GetTerm("hint_put_item");
    public string HintPutPrice { get; } = node.GetTerm("hint_put_price");
    public string HintAlreadyRepaired { get; } = node.GetTerm("hint_already_repaired");
    public string HintTakeItem { get; } = node.GetTerm("hint_take_item");
    public string HintUnavailable { get; } = node.GetTerm("hint_unavailable");
    public string HintReady { get; } = node.GetTerm("hint_ready");

    private static Dictionary<Rarity, int> ReadPrices(RawNode node, References references)
    {
        var prices = node.GetIntDictionary("price_amount").ToDictionary(
            pair => Enum.TryParse(pair.Key, ignoreCase: true, out Rarity rarity) ? rarity : Rarity.Unknown,
            pair => pair.Value);
        var repairable = references.InventoryStacks.Values.OfType<DurabilityInventoryStackDescription>();
        foreach (var rarity in repairable.Select(item => item.Rarity).Distinct())
            node.Require(prices.ContainsKey(rarity), "price_amount", $"no price for items of the rarity {rarity}");
        return prices;
    }
}
