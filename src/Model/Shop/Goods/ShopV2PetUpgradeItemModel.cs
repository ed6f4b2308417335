/*
 * Sets the innate health and strength modifiers of an existing pet. The pet is looked up once, at
 * construction, and the rest works on that result: if it wasn't found, the item is hidden, the
 * pet's getters return null or a default, and Apply does nothing.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Better innate health and strength for a pet that the player has.</summary>
public sealed class ShopV2PetUpgradeItemModel(ShopV2PetUpgradeItemData data, World world) : ShopV2ItemModel(data, world)
{
    /// <summary>Null if it is gone.</summary>
    public PetModel? Pet { get; } = world.Player.Pets.Pets.TryGetPetByPetInstanceId(data.PetInstanceId, out var pet) ? pet : null;

    public int HealthFluct => data.HealthFluct;
    public int StrengthFluct => data.StrengthFluct;
    public override bool IsVisible => Pet is not null;
    public override bool IsPetResult => Pet is not null;

    /// <summary>
    /// The flag is true for a shiny or a premium pet; a null Customization matches neither pattern
    /// and gives false.
    /// </summary>
    public override string? GetIcon() =>
        Pet?.SkinDescription.GetIcon(Pet.CharacterModel.Customization is { IsShiny: true } or { IsPremium: true });

    public override string? GetName() => Pet?.Name;

    public override Rarity GetRarity() => Pet?.SkinDescription.GetAvatarView().Rarity ?? Rarity.Common;

    public override ElementDescription? GetElement() => Pet?.AvatarDescription.Element;

    public override PetModel? GetResultPet() => Pet;

    public Gender? GetGender() => Pet?.Gender;

    public PetRatingDescription? GetRating() => Pet?.GetRating();

    public int GetRank() => Pet?.Rank ?? 0;

    public override void Apply(ShopV2PackDescription? pack)
    {
        Pet?.CharacterModel.Stats.Health.SetHealthModifierFromHpFluct(HealthFluct);
        Pet?.CharacterModel.Stats.Strength.SetModFromFluct(StrengthFluct);
    }
}
