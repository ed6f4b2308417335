namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<BehaviourDescription> Behaviours => field ??= Typed<BehaviourDescription>("behaviours");

    public BehaviorDesignerLibraryDescription BehaviorDesignerLibrary => field ??= Record(
        "behavior_designer_library",
        node => new BehaviorDesignerLibraryDescription(node, Keyed<BehaviorDesignerTreeDescription>("behavior_designer_trees"), this));

    public Descriptions<BehaviourObjectDescription> BehaviourObjects => field ??= Keyed<BehaviourObjectDescription>("behaviour_objects");

    public BehaviourRelationsDescription BehaviourRelations => field ??= Record<BehaviourRelationsDescription>("behaviour_relations");

    public Descriptions<NamePoolDescription> NamePools => field ??= StringLists<NamePoolDescription>("name_pools");

    public Descriptions<AvatarFightClassInfoDescription> AvatarFightClassInfo =>
        field ??= Keyed<AvatarFightClassInfoDescription>("avatar_fight_class_info");

    public Descriptions<AvatarFightClassDescription> AvatarFightClasses =>
        field ??= Keyed<AvatarFightClassDescription>("avatar_fight_classes");

    public Descriptions<AvatarRoleDescription> AvatarRoles => field ??= Keyed<AvatarRoleDescription>("avatar_roles");

    public Descriptions<AvatarRankRaritiesDescription> AvatarRankRarities =>
        field ??= NodeLists<AvatarRankRaritiesDescription>("avatar_rank_rarities");

    public Descriptions<AvatarRanksDescription> AvatarRanks => field ??= Keyed<AvatarRanksDescription>("avatar_ranks");

    public Descriptions<AvatarDescription> Avatars => field ??= Keyed<AvatarDescription>("avatars");

    public Descriptions<AvatarFilterDescription> AvatarFilters => field ??= NodeLists<AvatarFilterDescription>("avatar_filters");

    public Descriptions<AvatarContainerDescription> AvatarContainers =>
        field ??= NodeLists<AvatarContainerDescription>("avatar_containers");

    public Descriptions<AvatarViewDescription> AvatarsView => field ??= Keyed<AvatarViewDescription>("avatars_view");

    public Descriptions<AvatarSoundsViewDescription> AvatarSoundsView => field ??= Keyed<AvatarSoundsViewDescription>("avatar_sounds_view");

    public Descriptions<StepSoundLocationViewDescription> StepSoundLocationView =>
        field ??= Keyed<StepSoundLocationViewDescription>("step_sound_location_view");

    public Descriptions<MinimapViewDescription> MinimapViews => field ??= Keyed<MinimapViewDescription>("minimap_views");

    public Descriptions<CharacterMarkerView> CharacterMarkerViews => field ??= Keyed<CharacterMarkerView>("character_marker_views");

    public Descriptions<DeathEffectDescription> DeathEffectViews => field ??= Keyed<DeathEffectDescription>("death_effect_views");

    public HealthbarView HealthbarView => field ??= Record<HealthbarView>("healthbar_view");

    public Descriptions<ResourceObjectDescription> ResourceObjects => field ??= Keyed<ResourceObjectDescription>("resource_objects");

    public Descriptions<ResourceContainerDescription> ResourceContainers =>
        field ??= NodeLists<ResourceContainerDescription>("resource_containers");

    public Descriptions<ConversationDescription> Conversations => field ??= Keyed<ConversationDescription>("conversations");

    public ConversationViewDescription ConversationView => field ??= Record<ConversationViewDescription>("conversation_view");

    public AIChatSettingsDescription AIChatSettings => field ??= Record<AIChatSettingsDescription>("ai_chat_settings");

    public void ValidateAvatarRanks() => Validate("AvatarRankRarities", AvatarRankRarities, (ranks, errors) => ranks.Validate(errors));

    private static void Validate<T>(string collection, Descriptions<T> table, Action<T, List<string>> validate)
    {
        var errors = new List<string>();
        foreach (var record in table.Values)
            validate(record, errors);
        if (errors.Count > 0)
            throw new DescriptionException(collection, string.Join('\n', errors));
    }

    private void CacheResourceObjects() => Resolve(ResourceObjects, resourceObject => resourceObject.CacheDependencies(this));

    private void CacheConversations() => Resolve(Conversations, conversation => conversation.CacheDependencies(this));

    private void CacheBehaviorTrees() => BehaviorDesignerLibrary.CacheDependencies(this);

    private void CacheAvatarContainers()
    {
        Resolve(AvatarContainers, container => container.SelfVariants.ForEach(variant => variant.CacheDependencies(this)));
        Resolve(AvatarContainers, container => container.CacheDependencies(this));
    }
}
