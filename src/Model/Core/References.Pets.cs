/*
 * Provides pets, skins, eggs, abilities, the codex and mastery tokens, built on first read and
 * kept. A few objects are assembled in code instead of having a source of their own: the pet
 * system, the built-in pet sources and the mastering system start from this References, and the
 * incubator from the egg tables. Three passes link the data, first pets and eggs, later the codex,
 * and near the end the mastery tokens. ValidatePetPresets stands apart from them and runs when a
 * caller asks for it.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public PetsCommonDescription PetsCommon => field ??= Record<PetsCommonDescription>("pets_common");

    public PetsCommonViewsDescription PetsCommonViews => field ??= Record<PetsCommonViewsDescription>("pets_common_views");

    public Descriptions<PetSkinDescription> PetsSkins => field ??= CreateDescriptions<PetSkinDescription>("pets_skins");

    public Descriptions<ProtoPetDescription> ProtoPets => field ??= CreateDescriptions<ProtoPetDescription>("proto_pets");

    /// <summary>
    /// The field is still empty while the constructor runs, so a constructor that read PetSystem
    /// back from the References it is given would start a second build.
    /// </summary>
    public PetSystemDescription PetSystem => field ??= new(this);

    public Descriptions<MurvelAbilityDescription> MurvelAbilities =>
        field ??= CreateTypedDescriptions<MurvelAbilityDescription>("murvel_abilities");

    public Descriptions<PetPresetDescription> PetsPresets => field ??= CreateDescriptions<PetPresetDescription>("pets_presets");

    public Descriptions<PetLevelsDescription> PetLevels => field ??= CreateDescriptionsAsNodeList<PetLevelsDescription>("pets_levels");

    public PetRatingsDescription PetRatings => field ??= Record<PetRatingsDescription>("pet_ratings");

    public Descriptions<PetSourceDescription> PetSources => field ??= CreateDescriptions<PetSourceDescription>("pet_sources");

    public BuiltinPetSourcesDescription BuiltinPetSources => field ??= new(this);

    public Descriptions<PetEggRewardDescription> PetEggRewards =>
        field ??= CreateDescriptionsAsNodeList<PetEggRewardDescription>("pets_egg_rewards");

    public Descriptions<PetEggDescription> PetEggs => field ??= CreateDescriptions<PetEggDescription>("pets_eggs");

    /// <summary>
    /// Takes both egg tables in its constructor, so the first read builds them as well. It holds
    /// the same egg objects that CachePetDependencies links through PetEggs.
    /// </summary>
    public PetIncubatorDescription PetIncubator => field ??= new(PetEggRewards, PetEggs);

    public MasterMindV2Description MasterMindV2 => field ??= Record<MasterMindV2Description>("master_mind_v2");

    public Descriptions<CodexRecordDescription> CodexRecords => field ??= CreateTypedDescriptions<CodexRecordDescription>("codex_records");

    public Descriptions<CodexPetPresetsDescription> CodexPetPresets =>
        field ??= CreateDescriptionsAsNodeList<CodexPetPresetsDescription>("codex_pet_presets");

    public CodexBookDescription CodexBook => field ??= Record<CodexBookDescription>("codex_book");

    public Descriptions<MasteryTokenDescription> MasteryTokens => field ??= CreateDescriptions<MasteryTokenDescription>("mastery_tokens");

    public Descriptions<MasteryAbilityLevelDescription> MasteryAbilityLevels =>
        field ??= CreateDescriptions<MasteryAbilityLevelDescription>("mastery_ability_levels");

    public Descriptions<MasteryTokenPackDescription> MasteryTokenPacks =>
        field ??= CreateDescriptions<MasteryTokenPackDescription>("mastery_token_packs");

    public MasteringSystemDescription MasteringSystem => field ??= new(this);

    /// <summary>
    /// Throws one exception with the messages of the whole table, labelled with the type name of
    /// the presets.
    /// </summary>
    public void ValidatePetPresets() => Validate(nameof(PetPresetDescription), PetsPresets, (preset, errors) => preset.Validate(errors));

    /// <summary>
    /// Links skins, the incubator, the eggs and the customization, in that order.
    /// </summary>
    private void CachePetDependencies()
    {
        // Works in the opposite direction to the other steps: the skin is registered with its
        // avatar, so an avatar has its full set of skins only after this round has ended.
        Resolve(PetsSkins, skin => skin.AvatarDescription.CachePetSkin(skin));
        PetIncubator.CacheDependencies(this);
        Resolve(PetEggs, egg => egg.CacheDependencies(this));
        // Customization is linked last, when the avatars already know their skins.
        Customization.CacheDependencies(this);
    }

    /// <summary>
    /// The book is linked before the records, so a record can use the book's links but the book
    /// cannot count on those of the records.
    /// </summary>
    private void CacheCodex()
    {
        CodexBook.CacheDependencies(this);
        Resolve(CodexRecords, record => record.CacheDependencies(this));
    }

    /// <summary>
    /// Goes through MasteringSystem and not through the MasteryTokenPacks table, which the name
    /// would suggest.
    /// </summary>
    private void CacheMasteryTokenPacks() => MasteringSystem.CacheDependencies(this);
}
