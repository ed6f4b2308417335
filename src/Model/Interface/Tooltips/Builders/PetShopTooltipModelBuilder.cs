/*
 * Builds tooltips for pets on offer, from a preset or from a shop item. The overloads that end in
 * a preset have the player's pets compute its stats and wrap both in a PetPresetTooltipModel. A
 * shop item without a preset id gets a plain tooltip from its skin instead, with a row for the
 * gender.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Interface;

/// <summary>Tooltips of pets that the player doesn't own yet.</summary>
public static class PetShopTooltipModelBuilder
{
    /// <summary>Null for an unknown preset.</summary>
    public static PetPresetTooltipModel? Build(
        World world, string petPresetId, Gender? overrideGender = null, bool isWorkerPurchase = false, bool isCodexPurchase = false)
    {
        if (!world.References.PetsPresets.TryGetValue(petPresetId, out var preset))
            return null;
        var stats = world.Player.Pets.Pets.CreatePetPresetStats(preset, isWorkerPurchase, isCodexPurchase);
        return new PetPresetTooltipModel(preset, stats, overrideGender, FromShop: true, isWorkerPurchase, isCodexPurchase);
    }

    /// <summary>Of a pet that is given as a reward.</summary>
    public static PetPresetTooltipModel Build(World world, PetPresetDescription preset, bool fromShop) => new(
        preset, world.Player.Pets.Pets.CreatePetPresetStats(preset, isWorkerPurchase: false, isCodexPurchase: false),
        OverrideGender: null, fromShop, IsWorkerPurchase: false, IsCodexPurchase: false);

    /// <summary>
    /// Null if the item has no pet, its preset is unknown, or, without a preset id, its proto pet
    /// or skin is unknown.
    /// </summary>
    public static ITooltipModel? Build(ShopV2PetItemData item, World world)
    {
        if (item.Pet is not { } pet)
            return null;
        // A preset id takes precedence over proto pet and skin. The gender is passed on only if
        // the item overrides it; null leaves it to chance.
        if (!string.IsNullOrEmpty(pet.PetDescriptionId))
            return Build(
                world, pet.PetDescriptionId, pet.OverrideGender ? (Gender)pet.Gender : null, item.IsWorkerPurchase, item.IsCodexPurchase);

        var references = world.References;
        // The proto pet only has to exist; the texts and rarity come from the skin. A null id is
        // replaced because dictionaries throw on null keys.
        if (!references.ProtoPets.ContainsKey(pet.ProtoPetId ?? "") || !references.PetsSkins.TryGetValue(pet.SkinId ?? "", out var skin))
            return null;

        var model = TooltipModel.BuildFromTermText(skin.SkinName, skin.ShopDescription, world);
        model.Rarity = skin.GetAvatarView().Rarity;
        ApplyGender(model, world, randomizeGender: false, (Gender)pet.Gender);
        return model;
    }

    /// <summary>
    /// Adds the gender row to the model that is passed in. With randomizeGender the gender is
    /// ignored; otherwise each value but Female gets the man's term.
    /// </summary>
    public static void ApplyGender(TooltipModel model, World world, bool randomizeGender, Gender gender)
    {
        string term = gender == Gender.Female ? "ui_pet_gender_female_title" : "ui_pet_gender_man_title";
        string text = world.Providers.Localization.GetTermTranslation(randomizeGender ? "ui_pet_gender_random_desc" : term);
        model.Items.Add("pet_stats_random_gender_tooltip", text);
    }
}
