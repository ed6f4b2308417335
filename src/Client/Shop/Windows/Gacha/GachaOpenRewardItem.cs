/*
 * Wraps the different kinds of reward in one record, so that strips, cells and packs can treat
 * them alike. The constructor is private: items are made by the Spawn methods, and
 * BuildFromLootboxRewards merges equal drops before calling one. Skin, rarity and icon are found
 * by falling through the kinds in a fixed order. Matches compares two items for the strip, and
 * Apply draws one into a cell.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>One reward, or one that might have been. Of its kinds exactly one is set.</summary>
public sealed record GachaOpenRewardItem
{
    /// <summary>
    /// Counts only where neither a skin nor a loot box item supplies a rarity, which is the case
    /// for stacks and resources; the other Spawn methods leave it at its default.
    /// </summary>
    private Rarity _rarity;

    private GachaOpenRewardItem() { }

    public LootboxItemDescription? LootboxItem { get; private init; }

    public PetModel? Pet { get; private init; }

    /// <summary>The species whose DNA it is.</summary>
    public PetCodexRecordDescription? CodexPet { get; private init; }

    public PetPresetDescription? PetPreset { get; private init; }

    /// <summary>The player knows the species of <see cref="PetPreset"/>.</summary>
    public bool Explored { get; private init; }

    public InventoryStackDescription? Stack { get; private init; }

    public string? Icon { get; private init; }

    public int Count { get; private init; } = 1;

    /// <summary>
    /// A species with an amount of 0 is not DNA, whereas a loot box item is judged by its species
    /// alone, whatever Count says.
    /// </summary>
    public bool IsDna => (CodexPet is not null && Count > 0) || LootboxItem?.CodexPet is not null;

    /// <summary>
    /// The species of a loot box item is left out, so a DNA drop has no skin here. Its rarity
    /// therefore comes from the item, and Apply has to look up the species itself.
    /// </summary>
    public PetSkinDescription? Skin => Pet?.SkinDescription ?? CodexPet?.PetSkin ?? PetPreset?.PetSkin;

    public static GachaOpenRewardItem SpawnPet(PetModel pet) => new() { Pet = pet };

    public static GachaOpenRewardItem SpawnDna(PetCodexRecordDescription codexPet, int amount) =>
        new() { CodexPet = codexPet, Count = amount };

    public static GachaOpenRewardItem SpawnEggPreset(PetPresetDescription preset, bool explored) =>
        new() { PetPreset = preset, Explored = explored };

    public static GachaOpenRewardItem SpawnLootboxItem(LootboxItemDescription item, int count) =>
        new() { LootboxItem = item, Count = count };

    public static GachaOpenRewardItem SpawnStack(InventoryStackDescription stack, int count, Rarity rarity) =>
        new() { Stack = stack, Count = count, _rarity = rarity };

    public static GachaOpenRewardItem SpawnResource(string icon, int count, Rarity rarity) =>
        new() { Icon = icon, Count = count, _rarity = rarity };

    /// <summary>Drops that are the same become one, with their amounts added.</summary>
    public static List<GachaOpenRewardItem> BuildFromLootboxRewards(List<LootboxItemDescription> drops) =>
    [
        .. drops.GroupBy(drop => drops.Find(drop.IsSame) ?? drop)
            .Select(static same => SpawnLootboxItem(same.Key, same.Sum(static drop => drop.GetAmount()))),
    ];

    /// <summary>
    /// The skin decides first, even over the rarity given on creation. The battle pass level
    /// matters only for loot box items.
    /// </summary>
    public Rarity GetRarity(int battlePassLevel) => Skin?.GetAvatarView().Rarity ?? LootboxItem?.GetRarity(battlePassLevel) ?? _rarity;

    /// <summary>Whether the strip may stop on this for the other.</summary>
    public bool Matches(GachaOpenRewardItem other) => (this, other) switch
    {
        ({ LootboxItem: { } mine }, { LootboxItem: { } theirs }) => mine.IsSame(theirs) && mine.Amount == theirs.Amount,
        ({ Skin: { } mine }, { Skin: { } theirs }) => mine == theirs,
        ({ Stack: { } mine }, { Stack: { } theirs }) => mine == theirs && Count == other.Count,
        ({ Icon: [_, ..] mine }, { Icon: [_, ..] theirs }) => mine == theirs && Count == other.Count,
        _ => ReferenceEquals(this, other),
    };

    public void Apply(GachaRewardCell cell, World world)
    {
        var level = world.Player.BattlepassLevel;
        var dnaOf = CodexPet ?? LootboxItem?.CodexPet;
        // Only an actual pet can be shiny; DNA and egg presets get the ordinary icon.
        var isShiny = Pet is { CharacterModel.Customization.IsShiny: true };
        // For a DNA drop from a loot box the skin is null, so the icon comes from the species in
        // dnaOf, ahead of the item's own.
        var icon = (Skin ?? dnaOf?.PetSkin)?.GetIcon(isShiny) ?? LootboxItem?.GetIcon() ?? Stack?.Sprite ?? Icon;
        // The tooltip is passed as a function, so its model is built when the cell asks for it and
        // not for each item drawn.
        cell.Show(icon, GetRarity(level), Count, () => GetTooltipModel(world));
        // Only an egg preset of an unexplored species is marked unknown; the DNA icon is null for
        // whatever has no DNA species.
        cell.SetMarks(isUnknown: PetPreset is not null && !Explored, dnaOf?.PetSkin.Ranks.DnaIcon);
    }

    /// <summary>
    /// The first matching arm wins. Egg presets and plain resources match none and have no tooltip,
    /// and DNA from a loot box uses the item's tooltip, because its own CodexPet is not set.
    /// </summary>
    private ITooltipModel? GetTooltipModel(World world) => this switch
    {
        { Pet: { } pet } => new PetTooltipModel(pet),
        { CodexPet: { } species } =>
            TooltipModel.BuildFromTermText(species.PetSkin.SkinName, "ui_incubator_tooltip_DNA_description", world),
        { LootboxItem: { } item } => item.GetTooltipModel(world),
        { Stack: { } stack } => TooltipModel.BuildFromId(stack.Id, world),
        _ => null,
    };
}
