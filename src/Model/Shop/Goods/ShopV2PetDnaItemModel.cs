/*
 * Adds purchased DNA of one species to the player's codex and reports it to analytics.
 * ValidateAndBuild turns the raw id into a codex record, which the getters and Apply then use
 * directly.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>DNA of a species of the codex.</summary>
public sealed class ShopV2PetDnaItemModel(ShopV2PetDnaItemData data, PetCodexRecordDescription codexPet, World world)
    : ShopV2ItemModel(data, world)
{
    public PetCodexRecordDescription CodexPet => codexPet;

    public static ShopV2PetDnaItemModel? ValidateAndBuild(ShopV2PetDnaItemData data, World world)
    {
        // The chain stops at the first failure, so a refused item logs one error, and the id is
        // known to be non-empty before the lookup. The type pattern also refuses a record that
        // exists but isn't a pet's.
        if (string.IsNullOrEmpty(data.CodexPetId))
            GameLog.Error("ShopV2PetDnaItemModel: CodexPetId is null or empty");
        else if (data.Amount < 1)
            GameLog.Error("ShopV2PetDnaItemModel: Amount must be greater than 0");
        else if (world.References.CodexRecords.GetValueOrDefault(data.CodexPetId) is PetCodexRecordDescription codexPet)
            return new(data, codexPet, world);
        else
            GameLog.Error($"ShopV2PetDnaItemModel: CodexPetId not found in References.CodexRecords: [{data.CodexPetId}]");
        return null;
    }

    public override string GetName() => World.Providers.Localization.GetTranslation(codexPet.PetSkin.SkinName);

    public override int GetAmount() => data.Amount;

    public override bool IsAmountShown() => true;

    public override PetCodexRecordDescription GetCodexPet() => codexPet;

    public override void Apply(ShopV2PackDescription? pack)
    {
        World.Player.Codex.Pets.AddPurchasedDna(codexPet, data.Amount);
        // Without a pack the report carries a null pack id.
        World.Providers.Analytics.SendMurvelSpecies(
            AnalyticsMurvelSpeciesContext.FromDnaGained().UpdateDnaFields(codexPet, data.Amount, "buy", pack?.Id, World));
    }
}
