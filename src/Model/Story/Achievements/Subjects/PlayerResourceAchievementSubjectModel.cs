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
    private Resource Resource => Player.Resources[Description.Resource];

    // The bus tells nothing of resources, so the resource itself is asked.
    protected override void OnSubscribe(WorldEventBus bus) => Resource.AmountChanged += OnAmountChanged;

    protected override void OnUnsubscribe(WorldEventBus bus) => Resource.AmountChanged -= OnAmountChanged;

    protected override void CatchUp() => RaiseTo((int)Resource.Amount);

    private void OnAmountChanged(Resource resource, double oldAmount, double newAmount) => CatchUp();
}

/// <summary>The keys of <see cref="PlayerResourceAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("player_resource")]
public sealed class PlayerResourceAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public string Resource { get; } = node.GetId<ResourceDescription>("resource");
}
