/*
 * Follows the player's attacks in two fields, the last target and the length of the current run,
 * and passes the run to RaiseTo after each attack that gets past the filter.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Keeps the longest run of the player's misses on one listed creature.</summary>
[TypeKey<AchievementSubjectModel>("miss_sequence")]
public sealed class MissSequenceAchievementSubjectModel(
    MissSequenceAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<MissSequenceAchievementSubjectDescription>(description, data, world)
{
    private CharacterModel? _lastTarget;
    private int _run;

    protected override void OnSubscribe(WorldEventBus bus) => bus.OnPlayerDealDamage += OnPlayerDealDamage;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnPlayerDealDamage -= OnPlayerDealDamage;

    private void OnPlayerDealDamage(CharacterModel? target, int damage, WeaponDescription? weapon, bool isMiss)
    {
        // Leaves before the fields are touched, so an attack on such a target neither extends nor
        // breaks a run.
        if (WeaponFilter.CheckTargetDurabilityNoLoss(target))
            return;
        // Without a target the id is null, which is not a listed one, so the run ends.
        bool counts = isMiss && Description.AvatarIds.Contains(target?.AvatarDescription.Id);
        // Misses on A, A and B, then a hit and a miss on B, give 1, 2, 1, 0, 1. The creatures
        // themselves are compared, so two of the same kind have separate runs.
        _run = !counts ? 0 : target == _lastTarget ? _run + 1 : 1;
        // Has to follow the comparison above; set earlier, the target would match itself and a
        // change of target would not restart the run.
        _lastTarget = target;
        RaiseTo(_run);
    }
}

/// <summary>The keys of <see cref="MissSequenceAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("miss_sequence")]
public sealed class MissSequenceAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public IReadOnlyList<string> AvatarIds { get; } = node.GetIds<AvatarDescription>("avatar_ids");
}
