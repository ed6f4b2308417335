/*
 * Reads the number of defenders that are not pets whenever the taming state changes and hands it
 * to RaiseTo.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Keeps the most tamed creatures that followed the player at once.</summary>
[TypeKey<AchievementSubjectModel>("player_max_tame")]
public sealed class PlayerMaxTameAchievementSubjectModel(
    AchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => Player.Character.Taming.OnChange += OnChange;

    protected override void OnUnsubscribe(WorldEventBus bus) => Player.Character.Taming.OnChange -= OnChange;

    /// <summary>
    /// The event carries no number, hence the fresh count. After counts of 2, 3 and 1 the amount
    /// stays 3.
    /// </summary>
    private void OnChange() => RaiseTo(Player.Character.Taming.GetNonPetDefendersCount());
}
