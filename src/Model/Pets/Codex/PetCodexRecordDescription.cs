using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The codex entry of one kind of pet.</summary>
[TypeKey<CodexRecordDescription>("codex_pet")]
public sealed class PetCodexRecordDescription : CodexRecordDescription
{
    public PetCodexRecordDescription(string id, RawNode node, References references)
        : base(id, node, references)
    {
        ProtoPet = references.ProtoPets[node.GetString("proto_pet")];
        PetSkin = references.PetsSkins[node.GetString("pet_skin")];
        FirstZeroStepRank = PetSkin.Ranks.GetRank(node.GetInt("first_zero_step_rank"));
        ShopDescription = node.GetNode("shop", noFail: true) is { } shop ? new(shop) : null;
    }

    public ProtoPetDescription ProtoPet { get; }
    public PetSkinDescription PetSkin { get; }

    /// <summary>The rank that the first DNA, the first catch or an unlock opens for nothing.</summary>
    public AvatarRankDescription FirstZeroStepRank { get; }

    public PetCodexRecordShopDescription? ShopDescription { get; }

    public override void CacheDependencies(References references) => ShopDescription?.CacheDependencies(references);
}

/// <summary>The pet that can be bought from an entry of the codex.</summary>
public sealed class PetCodexRecordShopDescription(RawNode node)
{
    private readonly string _petPresetId = node.GetId<PetPresetDescription>("pet_preset_id");

    public PetPresetDescription? PetPreset { get; private set; }

    public void CacheDependencies(References references) => PetPreset = references.PetsPresets[_petPresetId];
}
