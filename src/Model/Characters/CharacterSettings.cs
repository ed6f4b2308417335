using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <summary>All that a character is made from. A <see cref="CharacterSettingsProvider"/> works it out.</summary>
public sealed class CharacterSettings
{
    /// <summary>For a level, rank or shiny variant that is left as it is.</summary>
    public const int Unset = -1;

    /// <summary>Null for a new one.</summary>
    public string? InstanceId { get; set; }

    public bool InitialPlaceToLocation { get; set; }

    /// <summary>Whether to try the location's pool first.</summary>
    public bool UseLivePoolTemplateObject { get; set; }

    public required AvatarDescription Description { get; set; }
    public double TsNow { get; set; }
    public Vector3 Position { get; set; }

    /// <summary>Whether the position becomes the character's home.</summary>
    public bool InitialPositionEnabled { get; set; }

    /// <summary>The yaw in degrees.</summary>
    public float Rotation { get; set; }

    public BehaviourDescription? CustomBehaviour { get; set; }
    public BehaviourRelationsDescription.Relation? CustomBehaviourRelation { get; set; }
    public AvatarViewDescription? CustomAvatarView { get; set; }
    public AvatarRoleDescription? AvatarRole { get; set; }
    public int PrefabIndex { get; set; } = Unset;
    public StackCollectionDescription? CustomStackCollection { get; set; }
    public List<IReward>? CustomRewards { get; set; }

    /// <summary>The ids of the records that the rewards come from, by which the pool tells characters apart.</summary>
    public Dictionary<IReward, string>? CustomRewardIdentifications { get; set; }

    public string? Name { get; set; }
    public Gender Gender { get; set; }
    public int SkinColor { get; set; }
    public int HairColor { get; set; }
    public IReadOnlyList<CustomizationPartDescription>? Bodyparts { get; set; }
    public string? MemberUid { get; set; }
    public int InitialLevel { get; set; } = Unset;
    public int InitialRank { get; set; } = Unset;

    /// <summary>Percent.</summary>
    public int HealthFluct { get; set; }

    /// <summary>Percent.</summary>
    public int StrengthFluct { get; set; }

    public bool LootDroppingSuppression { get; set; }
    public bool IsInvasionAttacker { get; set; }
    public bool IsCursedNexusPooledEnemy { get; set; }
    public int Shiny { get; set; } = Unset;
    public bool NetSerialization { get; set; }
}
