/*
 * Builds the design tables for avatars, behaviours, name pools, resource objects and conversations
 * when they are first asked for. A property's first read creates its table or single record from
 * the named source and keeps it in the backing field, so later reads return the same object and
 * its links. Linking is a later step: the private Cache methods hand this References to the
 * records, which can then look up what they depend on in other tables. Checking is separate again,
 * and starts when a caller invokes a public Validate method, which collects messages through the
 * shared generic helper.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<BehaviourDescription> Behaviours => field ??= CreateTypedDescriptions<BehaviourDescription>("behaviours");

    /// <summary>
    /// Joins two sources: the library's own record and the table of trees, which is created while
    /// that record is being built and passed to the constructor. Linking therefore starts from the
    /// library, in CacheBehaviorTrees, and not from a tree table.
    /// </summary>
    public BehaviorDesignerLibraryDescription BehaviorDesignerLibrary => field ??= Record(
        "behavior_designer_library",
        node => new BehaviorDesignerLibraryDescription(
            node, CreateDescriptions<BehaviorDesignerTreeDescription>("behavior_designer_trees"), this));

    public Descriptions<BehaviourObjectDescription> BehaviourObjects =>
        field ??= CreateDescriptions<BehaviourObjectDescription>("behaviour_objects");

    public BehaviourRelationsDescription BehaviourRelations => field ??= Record<BehaviourRelationsDescription>("behaviour_relations");

    /// <summary>
    /// Goes through the string-list helper, unlike its neighbours here. The helper has to suit the
    /// form in which the entries are written, so changing that form means changing this call too.
    /// </summary>
    public Descriptions<NamePoolDescription> NamePools => field ??= CreateDescriptionsAsStringList<NamePoolDescription>("name_pools");

    public Descriptions<AvatarFightClassInfoDescription> AvatarFightClassInfo =>
        field ??= CreateDescriptions<AvatarFightClassInfoDescription>("avatar_fight_class_info");

    public Descriptions<AvatarFightClassDescription> AvatarFightClasses =>
        field ??= CreateDescriptions<AvatarFightClassDescription>("avatar_fight_classes");

    public Descriptions<AvatarRoleDescription> AvatarRoles => field ??= CreateDescriptions<AvatarRoleDescription>("avatar_roles");

    public Descriptions<AvatarRankRaritiesDescription> AvatarRankRarities =>
        field ??= CreateDescriptionsAsNodeList<AvatarRankRaritiesDescription>("avatar_rank_rarities");

    public Descriptions<AvatarRanksDescription> AvatarRanks => field ??= CreateDescriptions<AvatarRanksDescription>("avatar_ranks");

    public Descriptions<AvatarDescription> Avatars => field ??= CreateDescriptions<AvatarDescription>("avatars");

    public Descriptions<AvatarFilterDescription> AvatarFilters =>
        field ??= CreateDescriptionsAsNodeList<AvatarFilterDescription>("avatar_filters");

    public Descriptions<AvatarContainerDescription> AvatarContainers =>
        field ??= CreateDescriptionsAsNodeList<AvatarContainerDescription>("avatar_containers");

    public Descriptions<AvatarViewDescription> AvatarsView => field ??= CreateDescriptions<AvatarViewDescription>("avatars_view");

    public Descriptions<AvatarSoundsViewDescription> AvatarSoundsView =>
        field ??= CreateDescriptions<AvatarSoundsViewDescription>("avatar_sounds_view");

    public Descriptions<StepSoundLocationViewDescription> StepSoundLocationView =>
        field ??= CreateDescriptions<StepSoundLocationViewDescription>("step_sound_location_view");

    public Descriptions<MinimapViewDescription> MinimapViews => field ??= CreateDescriptions<MinimapViewDescription>("minimap_views");

    public Descriptions<CharacterMarkerView> CharacterMarkerViews =>
        field ??= CreateDescriptions<CharacterMarkerView>("character_marker_views");

    public Descriptions<DeathEffectDescription> DeathEffectViews =>
        field ??= CreateDescriptions<DeathEffectDescription>("death_effect_views");

    /// <summary>
    /// A single record and not a table, so callers get the object itself and need no id.
    /// </summary>
    public HealthbarView HealthbarView => field ??= Record<HealthbarView>("healthbar_view");

    public Descriptions<ResourceObjectDescription> ResourceObjects =>
        field ??= CreateDescriptions<ResourceObjectDescription>("resource_objects");

    public Descriptions<ResourceContainerDescription> ResourceContainers =>
        field ??= CreateDescriptionsAsNodeList<ResourceContainerDescription>("resource_containers");

    public Descriptions<ConversationDescription> Conversations => field ??= CreateDescriptions<ConversationDescription>("conversations");

    public ConversationViewDescription ConversationView => field ??= Record<ConversationViewDescription>("conversation_view");

    public AIChatSettingsDescription AIChatSettings => field ??= Record<AIChatSettingsDescription>("ai_chat_settings");

    /// <summary>
    /// Checks AvatarRankRarities, not AvatarRanks as the name suggests. If the table has not been
    /// read yet it is built here, so building errors can surface from this call as well.
    /// </summary>
    public void ValidateAvatarRanks() => Validate("AvatarRankRarities", AvatarRankRarities, (ranks, errors) => ranks.Validate(errors));

    /// <summary>
    /// Runs one check over a whole table and reports the findings together. The callback adds
    /// messages to the shared list instead of throwing, so one bad record does not hide the next:
    /// if two records add one and two messages, the exception carries three, joined by newlines.
    /// The collection text serves as the label in the exception and has no part in the lookup.
    /// </summary>
    private static void Validate<T>(string collection, Descriptions<T> table, Action<T, List<string>> validate)
    {
        var errors = new List<string>();
        foreach (var record in table.Values)
            validate(record, errors);
        // An empty table, or one whose records add no message, passes silently.
        if (errors.Count > 0)
            throw new DescriptionException(collection, string.Join('\n', errors));
    }

    private void CacheResourceObjects() => Resolve(ResourceObjects, resourceObject => resourceObject.CacheDependencies(this));

    private void CacheConversations() => Resolve(Conversations, conversation => conversation.CacheDependencies(this));

    /// <summary>
    /// The library is one object, so it is called directly instead of through Resolve.
    /// </summary>
    private void CacheBehaviorTrees() => BehaviorDesignerLibrary.CacheDependencies(this);

    /// <summary>
    /// Takes two full rounds over the containers. The self variants of the containers are linked in
    /// the first, so a container's own CacheDependencies in the second can rely on variants that
    /// are already linked. Merging the rounds would let one container be linked before the variants
    /// of a later one.
    /// </summary>
    private void CacheAvatarContainers()
    {
        Resolve(AvatarContainers, container => container.SelfVariants.ForEach(variant => variant.CacheDependencies(this)));
        Resolve(AvatarContainers, container => container.CacheDependencies(this));
    }
}
