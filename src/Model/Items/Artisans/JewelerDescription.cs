using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>What a jeweler merges and charges, and how his window looks. Prices and chances go by the pieces' level.</summary>
public sealed class JewelerDescription(RawNode node, References references)
{
    /// <summary>The first cell holds the result, the next three the pieces to merge.</summary>
    public InventoryDescription Inventories { get; } = references.Inventories[node.GetString("inventory")];

    /// <summary>His own line of items: three of a level make one of the next.</summary>
    public List<string> JewerlyUpgrade { get; } = node.GetIds<InventoryStackDescription>("jewerly_upgrade");

    /// <summary>Other items, three of which make one of his line at the same level.</summary>
    public List<string> JewerlyConvert { get; } = node.GetIds<InventoryStackDescription>("jewerly_convert");

    /// <summary>The stats that give a piece its level; a new piece gets one of them.</summary>
    public List<string> Stats { get; } = NotEmpty(node, "stats", node.GetIds<StatDescription>);

    /// <summary>Of the first reroll of a result, the second, and so on.</summary>
    public List<CoinDefinitionDescription> RerollPrices { get; } =
        NotEmpty(node, "reroll_prices", key => references.CoinDefinitions.GetAll(node, key));

    /// <summary>Null where it is free.</summary>
    public List<CoinDefinitionDescription?> UpgradePrices { get; } = ReadPrices(node, "upgrade_prices", references);

    public List<CoinDefinitionDescription?> ConvertPrices { get; } = ReadPrices(node, "convert_prices", references);

    /// <summary>The chance of one more level.</summary>
    public List<float> UpgradeBonusChances { get; } = NotEmpty(node, "upgrade_bonus_chances", node.GetFloatList);

    public List<float> ConvertBonusChances { get; } = NotEmpty(node, "convert_bonus_chances", node.GetFloatList);

    public int RerollCount => RerollPrices.Count;

    public string Header { get; } = node.GetTerm("header");
    public string Description { get; } = node.GetTerm("description");
    public string StartHint { get; } = node.GetTerm("start_hint");
    public string CompleteHint { get; } = node.GetTerm("complete_hint");

    /// <summary>For one, two and three filled slots.</summary>
    public List<string> ConvertHints { get; } = node.GetTerms("convert_hints");

    public List<string> UpgradeHints { get; } = node.GetTerms("upgrade_hints");

    public string ConvertSprite { get; } = node.GetAddress("convert_sprite");
    public string UpgradeSprite { get; } = node.GetAddress("upgrade_sprite");
    public string AnySprite { get; } = node.GetAddress("any_sprite");
    public string PanelSprite { get; } = node.GetAddress("panel_sprite");
    public string TitleSprite { get; } = node.GetAddress("title_sprite");

    public AudioView? DropCraftSound { get; } = ReadSound(node, "drop_craft_sound", references);
    public AudioView? DropUpgradeSound { get; } = ReadSound(node, "drop_upgrade_sound", references);
    public AudioView? RerollSound { get; } = ReadSound(node, "reroll_sound", references);
    public AudioView? CompleteSound { get; } = ReadSound(node, "complete_sound", references);
    public AudioView? CompleteBonusSound { get; } = ReadSound(node, "complete_bonus_sound", references);

    private static List<T> NotEmpty<T>(RawNode node, string key, Func<string, List<T>> read)
    {
        var list = read(key);
        node.Require(list.Count > 0, key, "needs at least one entry");
        return list;
    }

    private static List<CoinDefinitionDescription?> ReadPrices(RawNode node, string key, References references) =>
        NotEmpty(node, key, node.GetStringList).ConvertAll(id => id.Length > 0 ? references.CoinDefinitions[id] : null);

    private static AudioView? ReadSound(RawNode node, string key, References references) =>
        references.AudioViews.GetOptional(node.TryGetNode(key), "sound_id");
}
