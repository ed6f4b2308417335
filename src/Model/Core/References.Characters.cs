/*
 * Loads the tables for fighting, perks, food, emojis and catching on first read and keeps them.
 * Three shapes occur: a whole node as one record, an object for an id, and an array for an id. A
 * few properties are instead computed from tables that are already loaded, so reading them loads
 * those tables too. Projectile scenarios need a second step that links them to other records.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>The tables of characters, their fights and their food.</content>
public sealed partial class References
{
    /// <summary>
    /// The field is set only after the build succeeds, while the node is gone as soon as it starts.
    /// Without an audit, reading again after a failed build therefore throws in TakeNode and
    /// doesn't try to build anew.
    /// </summary>
    public BattleSystemDescription BattleSystem => field ??= Record<BattleSystemDescription>("battle_system");
    public Descriptions<BuffDescription> BuffDescriptions => field ??= CreateDescriptions<BuffDescription>("buffs");
    public Descriptions<ToolDescription> Tools => field ??= CreateDescriptions<ToolDescription>("tools");
    public StatesDescription States => field ??= Record<StatesDescription>("states");
    public TeleportDescription Teleport => field ??= Record<TeleportDescription>("teleport");

    public Descriptions<ProjectileScenarioDescription> ProjectileScenarios =>
        field ??= CreateDescriptionsAsNodeList<ProjectileScenarioDescription>("projectile_scenarios");

    public Descriptions<StatusEffectTypeDescription> StatusEffectTypes =>
        field ??= CreateDescriptions<StatusEffectTypeDescription>("status_effect_types");

    /// <summary>
    /// Wraps the table above and takes no node, so it sees the same record objects as
    /// StatusEffectTypes.
    /// </summary>
    public BuiltinStatusEffectTypesDescription BuiltinStatusEffectTypes => field ??= new(StatusEffectTypes);

    /// <summary>
    /// Built by hand to hand over the entry's position, here as the last argument, after the node.
    /// Reordering the data changes what the views receive.
    /// </summary>
    public Descriptions<StatusBarItemViewDescription> StatusBarItemViews => field ??= Table(
        "status_bar_item_views", (id, entries) => new StatusBarItemViewDescription(id, entries.GetNode(id), entries.IndexOf(id)));

    public Descriptions<PerkDescription> Perks => field ??= CreateDescriptions<PerkDescription>("perks");
    public Descriptions<PerkContainerDescription> PerkContainers =>
        field ??= CreateDescriptionsAsNodeList<PerkContainerDescription>("perk_containers");
    public Descriptions<PerkSetDescription> PerkSets => field ??= CreateDescriptionsAsNodeList<PerkSetDescription>("perk_sets");
    /// <summary>
    /// Gets the perks' records without their ids as keys, and reading it first loads the "perks"
    /// table.
    /// </summary>
    public PerkSystemDescription PerkSystem => field ??= new(Perks.Values);
    public Descriptions<MasteryAbilityDescription> MasteryAbilities =>
        field ??= CreateDescriptions<MasteryAbilityDescription>("mastery_abilities");

    public CookingDescription Cooking => field ??= Record<CookingDescription>("cooking_common");

    public Descriptions<FoodTemporaryBonusDescription> FoodTemporaryBonuses =>
        field ??= CreateDescriptions<FoodTemporaryBonusDescription>("food_temporary_bonuses");

    public Descriptions<FoodPermanentBonusDescription> FoodPermanentBonuses =>
        field ??= CreateDescriptions<FoodPermanentBonusDescription>("food_permanent_bonuses");

    public Descriptions<CharacterEmojiViewDescription> CharacterEmojiViews =>
        field ??= CreateDescriptions<CharacterEmojiViewDescription>("character_emoji_views");

    public Descriptions<CharacterEmojiDescription> CharacterEmojis =>
        field ??= CreateDescriptions<CharacterEmojiDescription>("character_emojis");

    public Descriptions<AttackDescription> Attacks => field ??= CreateDescriptions<AttackDescription>("attacks");

    public CatchSystemDescription CatchSystem => field ??= Record<CatchSystemDescription>("catch_system");
    public AutoUseSettingsDescription AutoUseSettingsDescription => field ??= Record<AutoUseSettingsDescription>("auto_use_settings");

    /// <summary>
    /// Kept apart from the build: by now the field of ProjectileScenarios is set, so a scenario may
    /// look up its own table, which during the build would end in TakeNode's exception for circular
    /// needs.
    /// </summary>
    private void CacheProjectileScenarioDependencies() => Resolve(ProjectileScenarios, scenario => scenario.CacheDependencies(this));
}
