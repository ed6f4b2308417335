using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>What a clan's flag can be made of, and what founding and changing a clan costs. A cost that isn't in donuts is null.</summary>
public sealed class ClanCustomizationDescription(RawNode node, References references)
{
    public DonutCoinDefinitionDescription? CreationCost { get; } = Cost(node, "creation_cost", references);

    public DonutCoinDefinitionDescription? FlagChangeCost { get; } = Cost(node, "flag_change_cost", references);

    public DonutCoinDefinitionDescription? FlagColorChangeCost { get; } = Cost(node, "flag_color_change_cost", references);

    public DonutCoinDefinitionDescription? EmblemChangeCost { get; } = Cost(node, "emblem_change_cost", references);

    public DonutCoinDefinitionDescription? EmblemColorChangeCost { get; } = Cost(node, "emblem_color_change_cost", references);

    public DonutCoinDefinitionDescription? RenameCost { get; } = Cost(node, "rename_cost", references);

    public DonutCoinDefinitionDescription? LanguageChangeCost { get; } = Cost(node, "language_change_cost", references);

    /// <summary>The settings that hold the colours of flags and emblems.</summary>
    public string CustomizationContainerPath { get; } = node.GetAddress("customization_container_resource_path");

    public IReadOnlyList<ClanCustomizationPartCircularSelectorOption> Flags { get; } = Options(node, "flags_sprites");

    public IReadOnlyList<ClanCustomizationPartCircularSelectorOption> Emblems { get; } = Options(node, "emblem_sprites");

    public IReadOnlyList<CircularSelectorOption> FlagOptions => Flags;

    public IReadOnlyList<CircularSelectorOption> EmblemOptions => Emblems;

    /// <summary>One for each emblem.</summary>
    public IReadOnlyList<string> EmblemOutlineSprites { get; } = node.GetAddresses("emblem_outline_sprites");

    /// <summary>One for each emblem.</summary>
    public IReadOnlyList<string> EmblemPreviewSprites { get; } = node.GetAddresses("emblem_preview_sprites");

    /// <summary>The term of a flag to choose, with a place for its number.</summary>
    public string FlagId { get; } = node.GetTerm("flag_id");

    /// <summary>The term of an emblem to choose, with a place for its number.</summary>
    public string EmblemId { get; } = node.GetTerm("emblem_id");

    private static DonutCoinDefinitionDescription? Cost(RawNode node, string key, References references) =>
        references.CoinDefinitions[node.GetString(key)] as DonutCoinDefinitionDescription;

    private static List<ClanCustomizationPartCircularSelectorOption> Options(RawNode node, string key) =>
        [.. node.GetAddresses(key).Select((sprite, index) => new ClanCustomizationPartCircularSelectorOption(index, sprite))];
}
