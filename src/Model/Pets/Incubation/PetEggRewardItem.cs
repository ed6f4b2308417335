/*
 * Keeps preset ids at construction and turns them into presets in CacheDependencies, which must
 * run after the preset table is filled and before anything reads PetPreset.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>One pet that an egg may hold, and the DNA that comes with it.</summary>
public sealed class PetEggRewardItem(int itemIndex, RawNode node)
{
    private readonly string _petPresetId = node.GetId<PetPresetDescription>("pet_preset_id");
    private readonly string _shinyPetPresetId = node.GetId<PetPresetDescription>("shiny_pet_preset_id");

    public int ItemIndex { get; } = itemIndex;

    public PetPresetDescription PetPreset
    {
        // Fails loudly when read too early, instead of handing a null to code that expects a
        // preset.
        get => field ?? throw new InvalidOperationException("The design data is still loading");
        private set;
    }

    /// <summary>
    /// Null both before CacheDependencies and for an item without a shiny form, so null alone does
    /// not tell which.
    /// </summary>
    public PetPresetDescription? ShinyPetPreset { get; private set; }
    /// <summary>
    /// A fraction, not a percentage: it is compared with NextDouble(), so 0.25 means about one
    /// hatching in four.
    /// </summary>
    public float ShinyProbability { get; } = node.GetFloat("shiny_probability");
    public float Weight { get; } = node.GetFloat("weight");
    public int DnaAmountMin { get; } = node.GetInt("dna_amount_min");
    public int DnaAmountMax { get; } = node.GetInt("dna_amount_max");

    /// <summary>How often a full bag holds it.</summary>
    public int WeightTableCount => (int)(Weight + 0.5f);

    public void CacheDependencies(References references)
    {
        PetPreset = references.PetsPresets[_petPresetId];
        ShinyPetPreset = _shinyPetPresetId == "" ? null : references.PetsPresets[_shinyPetPresetId];
    }
}
