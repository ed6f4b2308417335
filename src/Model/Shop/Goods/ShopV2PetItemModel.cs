/*
 * Gives the player a new pet. ValidateAndBuild accepts data that names a preset, or data that
 * names a skin and a proto pet; in the second case the preset stays null and the getters fall back
 * on the pet data, a default or null. Generate makes preset data that also records worker and
 * codex purchases. Apply hands the data, not the resolved preset, to the player's pets.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Model.Support;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>A new pet, from a preset or described in full.</summary>
public sealed class ShopV2PetItemModel(ShopV2PetItemData data, PetPresetDescription? preset, PetSkinDescription skin, World world)
    : ShopV2ItemModel(data, world)
{
    public PetPresetDescription? Preset => preset;
    /// <summary>
    /// Comparing null with 0 gives false, so a pet without a preset isn't shiny.
    /// </summary>
    public bool IsShiny => preset?.Shiny > 0;
    public bool IsPremium => preset?.IsPremium == true;
    public bool IsWorkerPurchase => data.IsWorkerPurchase;
    public bool IsCodexPurchase => data.IsCodexPurchase;
    public override bool IsPetResult => true;

    public static ShopV2PetItemModel? ValidateAndBuild(ShopV2PetItemData data, World world)
    {
        var references = world.References;
        // A preset id takes precedence: if it is unknown, the result is null even when skin and
        // proto ids are given. In the second case the proto pet is checked only for existence, and
        // not even looked up if the skin is missing. Null pet data ends in the last arm.
        return data.Pet switch
        {
            { PetDescriptionId: { Length: > 0 } id } =>
                references.PetsPresets.FindOrLog(id, $"Missing pet preset {id} for intent") is { } preset
                    ? new(data, preset, preset.PetSkin, world)
                    : null,
            { SkinId: { Length: > 0 } skinId, ProtoPetId: { Length: > 0 } protoId }
                when references.PetsSkins.FindOrLog(skinId, $"Missing pet skin {skinId} for intent") is { } skin
                && references.ProtoPets.FindOrLog(protoId, $"Missing proto pet {protoId} for intent") is not null =>
                    new(data, null, skin, world),
            _ => null,
        };
    }

    /// <summary>
    /// The player's level is stored because GetRank later picks the worker or codex preset by it.
    /// </summary>
    public static List<ShopV2ItemData> Generate(
        PetPresetDescription petPreset, int playerLevel, bool isWorkerPurchase, bool isCodexPurchase) =>
    [
        new ShopV2PetItemData
        {
            Pet = new() { PetDescriptionId = petPreset.Id },
            PlayerLevel = playerLevel,
            IsWorkerPurchase = isWorkerPurchase,
            IsCodexPurchase = isCodexPurchase,
        },
    ];

    public override string GetIcon() => skin.GetIcon(IsShiny || IsPremium);

    public override string GetName() => skin.SkinName;

    public override Rarity GetRarity() => skin.GetAvatarView().Rarity;

    public override ElementDescription? GetElement() => skin.AvatarDescription.Element;

    public Gender GetGender() => preset?.Gender ?? (Gender)(data.Pet?.Gender ?? 0);

    /// <summary>The least that it will have; null without a preset.</summary>
    public PetRatingDescription? GetRating() => preset is null
        ? null
        : World.References.PetRatings.GetRating(World.Player.Pets.Pets.CreatePetPresetStats(preset, IsWorkerPurchase, IsCodexPurchase).Min);

    /// <summary>
    /// The first rank that isn't null wins. A worker purchase whose level preset has no
    /// RankOverride, with a preset Rank of 3, gives 3; without a preset the pet data's rank counts,
    /// and then 0.
    /// </summary>
    public int GetRank() =>
        (IsWorkerPurchase ? preset?.GetWorkerPetPreset(data.PlayerLevel)?.RankOverride : null)
        ?? (IsCodexPurchase ? preset?.GetCodexPetPreset(data.PlayerLevel)?.RankOverride : null)
        ?? preset?.Rank ?? data.Pet?.Rank ?? 0;

    public override ITooltipModel? GetTooltip() => PetShopTooltipModelBuilder.Build(data, World);

    public override void Apply(ShopV2PackDescription? pack)
    {
        // Without a pack the context stays null and both sources below become empty strings.
        var context = pack is null ? null : AnalyticsMurvelGainedContext.FromShop(pack.GetAnalyticsSource()).UpdateShopFields(pack);
        World.Player.Pets.Pets.AddPetFromShop(
            data, pack?.GetAnalyticsSource() ?? "", pack?.GetAnalyticsSubSource() ?? "", "shopv2", context);
    }
}
