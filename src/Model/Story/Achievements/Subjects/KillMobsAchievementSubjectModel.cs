/*
 * Adds 1 for a death whose victim is of a listed kind and which passes the location check.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts the deaths of listed creatures, whoever caused them.</summary>
[TypeKey<AchievementSubjectModel>("kill_mobs")]
public sealed class KillMobsAchievementSubjectModel(
    KillMobsAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<KillMobsAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnKill += OnKill;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnKill -= OnKill;

    /// <summary>
    /// The weapon and the last avatar id are ignored and no killer is looked up, so a death caused
    /// by another creature counts like one by the player.
    /// </summary>
    private void OnKill(CharacterModel victim, WeaponDescription? weapon, string? lastAvatarId)
    {
        // CheckLocation is asked when the death is reported, and only for listed victims.
        if (Description.AvatarIds.Contains(victim.AvatarDescription.Id) && CheckLocation())
            Add(1);
    }
}

/// <summary>The keys of <see cref="KillMobsAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("kill_mobs")]
public sealed class KillMobsAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    /// <summary>
    /// Compared with the victim's avatar id; an empty list matches no victim.
    /// </summary>
    public IReadOnlyList<string> AvatarIds { get; } = node.GetIds<AvatarDescription>("avatar_ids");
}
