using Murvel.Model.Pets;

namespace Murvel.Model.Places;

/// <summary>What a slot of the pool makes: exactly one of the five kinds, with the overrides of the generated item.</summary>
public sealed record LocationLivePoolTemplateObject
{
    public ResourceObjectDescription? ResourceObjectDescription { get; init; }

    public ResourceContainerVariantDescription? ResourceObjectVariantDescription { get; init; }

    public LootObjectDescription? LootObjectDescription { get; init; }

    public AvatarDescription? AvatarDescription { get; init; }

    public AvatarContainerVariantDescription? AvatarVariantDescription { get; init; }

    public string AvatarViewId { get; init; } = "";

    public string BehaviourId { get; init; } = "";

    public string StackCollectionId { get; init; } = "";

    public string RewardId { get; init; } = "";

    public bool IsCharacter => AvatarDescription is not null || AvatarVariantDescription is not null;

    public bool IsResourceObject => ResourceObjectDescription is not null || ResourceObjectVariantDescription is not null;
}
