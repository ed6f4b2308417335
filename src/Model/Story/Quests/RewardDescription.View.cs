/*
 * Picks the icon, rarity and tooltip of a reward by testing which of its contents are set. In
 * GetIcon and GetTooltipModel the first matching case wins, so a reward with several contents is
 * shown as one of them, and the order of the cases matters. An icon of the reward's own overrides
 * the rest in GetIcon, but has no say in the tooltip.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <content>What the windows show of a reward.</content>
public sealed partial class RewardDescription
{
    public const string BattlepassLevelsIcon = "UI_Murvel_Items_02/mur_reward_experience";

    /// <summary>Empty for DNA, which the windows draw from the species' portrait.</summary>
    public string GetIcon(World world) => this switch
    {
        { _icon.Length: > 0 } => _icon,
        { Item: { } item } => item.Sprite,
        { PetPreset: { } preset } => preset.PetSkin.GetIcon(UsePetShinyIcon()),
        { MasteryToken: { } token } => token.Sprite,
        { VipDays: > 0 } => world.References.BuiltInResourceViews.VipGlobal.Icon,
        { HasGold: true } => world.References.BuiltInResourceViews.Gold.Icon,
        { BattlepassLevelsAmount: > 0 } => BattlepassLevelsIcon,
        _ => string.Empty,
    };

    /// <summary>
    /// Either condition is enough; without a pet preset neither pattern matches, and the result is
    /// false.
    /// </summary>
    public bool UsePetShinyIcon() => PetPreset is { Shiny: > 0 } or { IsPremium: true };

    public string GetPetPortraitIcon() => PetPreset?.PetSkin.GetTooltipIcon(UsePetShinyIcon()) ?? string.Empty;

    /// <summary>
    /// The item decides first, then the skin of the pet preset, then that of the codex pet; a
    /// reward with none of them, such as plain gold, is Common.
    /// </summary>
    public Rarity GetRarity() => Item?.Rarity ?? (PetPreset?.PetSkin ?? CodexPet?.PetSkin)?.GetAvatarView().Rarity ?? Rarity.Common;

    /// <summary>Some items grow rarer with the player's level.</summary>
    public Rarity GetRarity(int bpLevel) => Item?.GetRarity(bpLevel) ?? GetRarity();

    /// <summary>
    /// The petFromShop flag matters only to the pet preset case. Callers must expect null, which is
    /// the result when no case matches.
    /// </summary>
    public ITooltipModel? GetTooltipModel(World world, bool petFromShop = false) => this switch
    {
        { Stack: { } item } => TooltipModel.BuildFromStackIdAndStats(item.Id, null, null, world),
        { StackPreset: { } preset } => TooltipModel.BuildFromStackPreset(preset, world),
        { PetPreset: { } pet } => PetShopTooltipModelBuilder.Build(world, pet, petFromShop),
        { CodexPet: { } species } => new MurvelDnaTooltipModel(species),
        { HasGold: true } => TooltipModel.BuildFromTermText("mur_wallet_header", "mur_wallet_desctiption", world),
        { VipDays: > 0 } => ResourceTooltipModelBuilder.Build(world, world.References.BuiltInResourceViews.VipGlobal),
        { MasteryToken: { } token } => RewardTooltipModelBuilder.Build(world, token),
        { BattlepassLevelsAmount: > 0 } => RewardTooltipModelBuilder.BuildForLevels(world, BattlepassLevelsTarget, BattlepassLevelsAmount),
        _ => null,
    };
}
