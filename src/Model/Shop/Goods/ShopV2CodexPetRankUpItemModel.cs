/*
 * The record holds a codex id and an amount of DNA; ValidateAndBuild turns the id into a pet's
 * codex record, from which the icon and tooltip come, and Apply adds the DNA to it.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>The DNA that a species lacks for its next rank.</summary>
public sealed class ShopV2CodexPetRankUpItemModel(ShopV2CodexPetRankUpData data, PetCodexRecordDescription codexPet, World world)
    : ShopV2ItemModel(data, world)
{
    public PetCodexRecordDescription CodexPet => codexPet;

    /// <summary>
    /// An unknown id is logged and gives null; a codex record of some other kind than a pet gives
    /// null without a log entry.
    /// </summary>
    public static ShopV2CodexPetRankUpItemModel? ValidateAndBuild(ShopV2CodexPetRankUpData data, World world) =>
        world.References.CodexRecords.FindOrLog(data.CodexRecordId, $"Missing codex record {data.CodexRecordId} for intent")
            is PetCodexRecordDescription codexPet
            ? new(data, codexPet, world)
            : null;

    /// <summary>
    /// The amount is fixed here by the caller, and Apply gives just that without working out again
    /// what is lacking.
    /// </summary>
    public static List<ShopV2ItemData> Generate(string codexPetId, int dnaAmount) =>
        [new ShopV2CodexPetRankUpData { CodexRecordId = codexPetId, DnaAmount = dnaAmount }];

    public override string GetIcon() => codexPet.PetSkin.GetIcon(isShiny: false);

    public override int GetAmount() => data.DnaAmount;

    public override bool IsAmountShown() => true;

    public override PetCodexRecordDescription GetCodexPet() => codexPet;

    public override void Apply(ShopV2PackDescription? pack) => World.Player.Codex.Pets.AddPurchasedDna(codexPet, data.DnaAmount);
}
