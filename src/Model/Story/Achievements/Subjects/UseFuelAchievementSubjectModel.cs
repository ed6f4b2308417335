using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts the items of one kind that went into the tank.</summary>
[TypeKey<AchievementSubjectModel>("use_fuel")]
public sealed class UseFuelAchievementSubjectModel(
    UseFuelAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<UseFuelAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => Player.Transport.OnUseFuel += OnUseFuel;

    protected override void OnUnsubscribe(WorldEventBus bus) => Player.Transport.OnUseFuel -= OnUseFuel;

    private void OnUseFuel(int amount, string fuelStackId)
    {
        if (fuelStackId == Description.FuelStackId)
            Add(amount);
    }
}

/// <summary>The keys of <see cref="UseFuelAchievementSubjectModel"/>.</summary>
// Unused: nobody has a transport before the wide world can be travelled.
[TypeKey<AchievementSubjectDescription>("use_fuel")]
public sealed class UseFuelAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public string FuelStackId { get; } = node.GetId<InventoryStackDescription>("fuel_stack_id");
}
