namespace Murvel.Model.Quests;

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

    public bool UsePetShinyIcon() => PetPreset is { Shiny: > 0 } or { IsPremium: true };

    public string GetPetPortraitIcon() => PetPreset?.PetSkin.GetTooltipIcon(UsePetShinyIcon()) ?? string.Empty;

    public Rarity GetRarity() => Item?.Rarity ?? (PetPreset?.PetSkin ?? CodexPet?.PetSkin)?.GetAvatarView().Rarity ?? Rarity.Common;

    /// <summary>Some items grow rarer with the player's level.</summary>
    public Rarity GetRarity(int bpLevel) => Item?.GetRarity(bpLevel) ?? GetRarity();

    // Awaits TooltipModel: the client's tooltip of a reward, by the first of item, preset, pet, DNA, gold, VIP days, token and levels.
}
