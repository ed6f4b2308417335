/*
 * Counts misses in a row in a field and adds 1 when the run is long enough, after which a new run
 * starts from nothing.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts the runs of attacks that all miss the player.</summary>
[TypeKey<AchievementSubjectModel>("dodge_hit")]
public sealed class DodgeHitAchievementSubjectModel(
    DodgeHitAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<DodgeHitAchievementSubjectDescription>(description, data, world)
{
    private int _misses;

    protected override void OnSubscribe(WorldEventBus bus) => Player.Character.OnHit += OnHit;

    protected override void OnUnsubscribe(WorldEventBus bus) => Player.Character.OnHit -= OnHit;

    private void OnHit(HitParams hit)
    {
        // With a DodgeCount of 3, the attacks miss, miss, hit, miss, miss, miss add 1 at the
        // sixth: the hit took the run back to 0.
        _misses = hit.IsMiss ? _misses + 1 : 0;
        if (_misses < Description.DodgeCount)
            return;
        // Keeps runs from overlapping: six misses make two runs of 3, where without the reset the
        // third to the sixth would each add 1.
        _misses = 0;
        Add(1);
    }
}

/// <summary>The keys of <see cref="DodgeHitAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("dodge_hit")]
public sealed class DodgeHitAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    /// <summary>The length of a run.</summary>
    public int DodgeCount { get; } = node.GetInt("dodge_count");
}
