using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>
/// Works out the settings of one character. The caller fills in the sources that it has and the values that it insists on;
/// for each setting the first of them that has a value wins. A provider is used once.
/// </summary>
public sealed partial class CharacterSettingsProvider
{
    public required World World { get; set; }
    public LocationModel? Location { get; set; }

    public AvatarDescription? AvatarDescription { get; set; }
    public AvatarGenItem? AvatarGenItem { get; set; }
    public ItemGenResult? ItemGenResult { get; set; }
    public AvatarContainerDescription? AvatarContainer { get; set; }
    public AvatarContainerVariantDescription? AvatarContainerVariant { get; set; }
    public PetPresetDescription? PetPresetDescription { get; set; }
    public LocationLivePoolTemplateObject? LocationLivePoolTemplateObject { get; set; }
    public SpawnParameters? SpawnParameters { get; set; }

    /// <summary>Whether the spreads of health and strength are drawn from the pets' saved stream.</summary>
    public bool RandomizeFluctsByPetRandom { get; set; }

    /// <summary>Whether it is fine that no source yields a creature.</summary>
    public bool ApproveEmptySpawn { get; set; }

    public string? InstanceId { get; set; }
    public double? TsNow { get; set; }
    public Vector3? Position { get; set; }
    public bool InitialPositionEnabled { get; set; }
    public float? Rotation { get; set; }
    public BehaviourDescription? CustomBehaviour { get; set; }
    public BehaviourRelationsDescription.Relation? CustomBehaviourRelation { get; set; }
    public AvatarViewDescription? CustomAvatarView { get; set; }
    public AvatarRoleDescription? AvatarRole { get; set; }
    public int PrefabIndex { get; set; } = CharacterSettings.Unset;
    public StackCollectionDescription? CustomStackCollection { get; set; }
    public List<IReward>? CustomRewards { get; set; }
    public string? Name { get; set; }
    public Gender? Gender { get; set; }
    public int SkinColor { get; set; } = CharacterSettings.Unset;
    public int HairColor { get; set; } = CharacterSettings.Unset;
    public IReadOnlyList<CustomizationPartDescription>? Bodyparts { get; set; }
    public string? MemberUid { get; set; }
    public int InitialLevel { get; set; } = CharacterSettings.Unset;
    public int InitialRank { get; set; } = CharacterSettings.Unset;
    public int InitialShiny { get; set; } = CharacterSettings.Unset;

    /// <summary>0 leaves it to the sources.</summary>
    public int HealthFluct { get; set; }

    /// <summary>0 leaves it to the sources.</summary>
    public int StrengthFluct { get; set; }

    public bool LootDroppingSuppression { get; set; }
    public bool IsInvasionAttacker { get; set; }
    public bool IsCursedNexusPooledEnemy { get; set; }
    public bool NetSerialization { get; set; }
}
