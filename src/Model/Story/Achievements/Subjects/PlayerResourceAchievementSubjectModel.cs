/*
 * Compares what the player holds now with the amount kept so far, and writes CurrentAmount itself
 * instead of going through RaiseTo.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Keeps the most that the player has held of a resource.</summary>
[TypeKey<AchievementSubjectModel>("player_resource")]
public sealed class PlayerResourceAchievementSubjectModel(
    PlayerResourceAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<PlayerResourceAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnPlayerResourceChanged += OnPlayerResourceChanged;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnPlayerResourceChanged -= OnPlayerResourceChanged;

    protected override void CatchUp()
    {
        // The cast cuts the fraction off: 12.9 held counts as 12.
        int held = (int)Player.Resources[Description.Resource].Amount;
        // Keeps the amount from falling when the player spends: after 50, holding 30 changes
        // nothing. An equal amount goes on and is announced.
        if (held < CurrentAmount)
            return;
        CurrentAmount = held;
        // Comes after the assignment, so that whoever is told reads the new amount.
        CallOnUpdated();
    }

    private void OnPlayerResourceChanged(Resource resource, double oldValue, double newValue)
    {
        // The old and new values are not used; CatchUp reads Player.Resources, which must already
        // hold the new amount.
        if (resource.Description.Id == Description.Resource)
            CatchUp();
    }
}

/// <summary>The keys of <see cref="PlayerResourceAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("player_resource")]
public sealed class PlayerResourceAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public string Resource { get; } = node.GetId<ResourceDescription>("resource");
}
