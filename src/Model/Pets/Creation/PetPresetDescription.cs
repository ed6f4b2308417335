/*
 * Reads one preset from its design node at construction and resolves the ids in it against the
 * references, so the kinds, skins, perks and preset tables it names must be there first.
 * PetCreationArgsBuilder takes level, rank and fluctuations from here, unless a worker or codex
 * purchase finds a variant for the player's story level. Validate is a separate step that collects
 * errors.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Pets;

/// <summary>A pet to be given: its kind, level, rank and quality.</summary>
public sealed class PetPresetDescription(string id, RawNode node, References references) : Description(id)
{
    private readonly CodexPetPresetsDescription? _codexPetPresets = references.CodexPetPresets.GetOptional(node, "codex_pet_presets_id");

    private readonly WorkerPetPresetsDescription? _workerPetPresets =
        references.WorkerPetPresets.GetOptional(node, "worker_pet_presets_id");

    public Version Version { get; } = node.GetVersion();
    public ProtoPetDescription ProtoPet { get; } = references.ProtoPets[node.GetString("proto_pet_id")];
    public string VideoId { get; } = node.GetString("video_id");
    public Gender Gender { get; } = node.GetEnum<Gender>("gender");
    public bool RandomizeGender { get; } = node.GetBool("randomize_gender");
    /// <summary>
    /// The builder raises this to at least 1 and normally clamps it to what the rank allows.
    /// </summary>
    public int Level { get; } = node.GetInt("level");
    public PetSkinDescription PetSkin { get; } = references.PetsSkins[node.GetString("skin_id")];
    public int Rank { get; } = node.GetInt("rank");

    /// <summary>The preset's ranges apply instead of the rank's.</summary>
    public bool OverrideFluct { get; } = node.GetBool("override_fluct");

    /// <summary>
    /// These four bounds count only with OverrideFluct. A roll includes the minimum and excludes
    /// the maximum: 5 to 8 gives 5, 6 or 7.
    /// </summary>
    public int HealthFluctMinOverride { get; } = node.GetInt("health_fluct_min_override");
    public int HealthFluctMaxOverride { get; } = node.GetInt("health_fluct_max_override");
    public int StrengthFluctMinOverride { get; } = node.GetInt("strength_fluct_min_override");
    public int StrengthFluctMaxOverride { get; } = node.GetInt("strength_fluct_max_override");
    /// <summary>
    /// Lets the builder skip its clamps on rank and level, so the pet may exceed what the player
    /// has unlocked.
    /// </summary>
    public bool IgnoreCodexLimits { get; } = node.GetBool("ignore_codex_limits");
    public int Shiny { get; } = node.GetInt("shiny");
    public bool IsPremium { get; } = node.GetBool("is_premium");

    /// <summary>When there are any, no perk is rolled.</summary>
    public List<PerkDescription> Perks { get; } = references.Perks.GetAll(node, "perks");

    /// <summary>
    /// Null if the preset has no such table or the table has nothing for the level; the builder
    /// then goes on without this variant.
    /// </summary>
    public WorkerPetPresetDescription? GetWorkerPetPreset(int bpLevel) => _workerPetPresets?.GetPresetForLevel(bpLevel);

    public CodexPetPresetDescription? GetCodexPetPreset(int bpLevel) => _codexPetPresets?.GetPresetForLevel(bpLevel);

    /// <summary>
    /// Equal bounds are valid, as Random.Next(5, 5) gives 5, but a minimum above the maximum would
    /// make it throw. The ranges are checked even when OverrideFluct is off.
    /// </summary>
    public void Validate(List<string> errors)
    {
        if (HealthFluctMaxOverride < HealthFluctMinOverride)
            errors.Add($"Invalid health fluctuation range: {HealthFluctMinOverride} > {HealthFluctMaxOverride} | {Id}");
        if (StrengthFluctMaxOverride < StrengthFluctMinOverride)
            errors.Add($"Invalid strength fluctuation range: {StrengthFluctMinOverride} > {StrengthFluctMaxOverride} | {Id}");
    }
}
