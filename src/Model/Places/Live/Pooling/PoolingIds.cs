using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>
/// Objects with the same pooling id can stand in for each other. A template and the settings of a spawn that it suits must give
/// the same text; it is saved with pooled objects.
/// </summary>
public static class PoolingIds
{
    public static string BuildPoolingImmutableHashId(LocationLivePoolTemplateObject template) => template switch
    {
        { AvatarVariantDescription: { } variant } => string.Concat(
            variant.Avatar?.Id,
            Or(template.AvatarViewId, variant.AvatarView),
            Or(template.BehaviourId, variant.Behaviour),
            Or(template.StackCollectionId, variant.StackCollection),
            template.RewardId,
            variant.Reward?.Id),
        { AvatarDescription: { } avatar } =>
            string.Concat(avatar.Id, template.AvatarViewId, template.BehaviourId, template.StackCollectionId, template.RewardId),
        { LootObjectDescription: { } loot } => loot.Id + template.BehaviourId,
        { ResourceObjectVariantDescription: { } variant } => variant.ResourceObjectId,
        _ => template.ResourceObjectDescription?.Id ?? "",
    };

    public static string BuildPoolingImmutableHashId(CharacterSettings settings) => string.Concat(
        settings.Description.Id,
        settings.CustomAvatarView?.Id,
        settings.CustomBehaviour?.Id,
        settings.CustomStackCollection?.Id,
        string.Concat(settings.CustomRewards?.Select(reward => settings.CustomRewardIdentifications?.GetValueOrDefault(reward)) ?? []));

    public static string BuildPoolingImmutableHashId(LootObjectSettings settings) => settings.Description.Id + settings.CustomBehaviour?.Id;

    public static string BuildPoolingImmutableHashId(ResourceObjectSettings settings) => settings.Description.Id;

    private static string? Or(string id, Description? fallback) => id.Length > 0 ? id : fallback?.Id;
}
