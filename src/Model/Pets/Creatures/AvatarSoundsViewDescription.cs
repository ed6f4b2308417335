/*
 * Resolves the sound lists of a character when it is built and picks between the male and female
 * ones by gender. The getters return the whole list and leave the draw to the caller. Step sounds
 * come from a shared location entry, so characters that name the same entry have the same steps.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The voice and the steps of a character. One sound of a list is played at random.</summary>
public sealed class AvatarSoundsViewDescription(string id, RawNode node, References references) : Description(id)
{
    /// <summary>
    /// Doubles as the fallback for female characters without death sounds of their own; GetDamage
    /// does the same for damage.
    /// </summary>
    public List<AudioView> DeathSounds { get; } = references.AudioViews.GetAll(node, "death_sound_male");
    public List<AudioView> DeathSoundsFemale { get; } = references.AudioViews.GetAll(node, "death_sound_female");
    public List<AudioView> GetDamage { get; } = references.AudioViews.GetAll(node, "get_damage_male");
    public List<AudioView> GetDamageFemale { get; } = references.AudioViews.GetAll(node, "get_damage_female");
    public List<AudioView> IdleSoundMale { get; } = references.AudioViews.GetAll(node, "idle_sound_male");
    public List<AudioView> IdleSoundFemale { get; } = references.AudioViews.GetAll(node, "idle_sound_female");
    public List<AudioView> AggressionSoundMale { get; } = references.AudioViews.GetAll(node, "aggression_sound_male");
    public List<AudioView> AggressionSoundFemale { get; } = references.AudioViews.GetAll(node, "aggression_sound_female");
    public List<float> IdleSoundTime { get; } = node.GetFloatList("idle_sound_time");
    public AudioView? LootSound { get; } = references.AudioViews.GetOptional(node, "loot_sound");

    /// <summary>By the kind of surface.</summary>
    public Dictionary<string, StepSoundView> StepSounds { get; } =
        references.StepSoundLocationView[node.GetString("step_sound_location")].StepSounds;

    /// <summary>
    /// The female list is returned as it is, even when empty, so the caller must cope with having
    /// nothing to play. GetAggressionSounds works alike.
    /// </summary>
    public List<AudioView> GetIdleSounds(Gender gender) => gender == Gender.Female ? IdleSoundFemale : IdleSoundMale;

    public List<AudioView> GetAggressionSounds(Gender gender) => gender == Gender.Female ? AggressionSoundFemale : AggressionSoundMale;

    /// <summary>
    /// A female character gets the male list when her own is empty, so data that fills only the
    /// male list serves both. GetDamageSounds follows the same rule.
    /// </summary>
    public List<AudioView> GetDeathSounds(Gender gender) =>
        gender == Gender.Female && DeathSoundsFemale.Count > 0 ? DeathSoundsFemale : DeathSounds;

    public List<AudioView> GetDamageSounds(Gender gender) =>
        gender == Gender.Female && GetDamageFemale.Count > 0 ? GetDamageFemale : GetDamage;
}
