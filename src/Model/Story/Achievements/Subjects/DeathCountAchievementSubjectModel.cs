/*
 * Adds 1 for each death event of the player's character.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Counts the player's deaths.</summary>
[TypeKey<AchievementSubjectModel>("death_count")]
public sealed class DeathCountAchievementSubjectModel(AchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => Player.Character.OnDeath += OnDeath;

    /// <summary>
    /// Detaches from the character that Player returns now, so it must still be the object used
    /// when subscribing.
    /// </summary>
    protected override void OnUnsubscribe(WorldEventBus bus) => Player.Character.OnDeath -= OnDeath;

    private void OnDeath() => Add(1);
}
