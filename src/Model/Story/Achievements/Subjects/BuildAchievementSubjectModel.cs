/*
 * Checks the home anew after a building is added and raises the subject to 1 when what stands
 * there covers the list.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Is 1 once all listed buildings stand at home, each in its tier or a higher one.</summary>
[TypeKey<AchievementSubjectModel>("build")]
public sealed class BuildAchievementSubjectModel(BuildAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<BuildAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnBuildingAdded += OnBuildingAdded;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnBuildingAdded -= OnBuildingAdded;

    protected override void CatchUp()
    {
        var standing = World.GetHomeBuildings();
        // One building may meet several ids: with tiers 1 and 2 of one sub-type listed, a single
        // tier 3 covers both. An empty list is met at once.
        if (Description.BuildingIds.All(id => standing.Any(building => Qualifies(building.Description, World.References.Buildings[id]))))
            RaiseTo(1);
    }

    /// <summary>
    /// Without a sub-type on the listed building only that very description will do; with one, a
    /// listed tier 2 accepts tiers 2 and 3 but not 1.
    /// </summary>
    private static bool Qualifies(BuildingDescription building, BuildingDescription listed) =>
        building == listed || (listed.SubType.Length > 0 && building.SubType == listed.SubType && building.Tier >= listed.Tier);

    /// <summary>
    /// Ignores its argument, so the new building must already be among the home buildings when the
    /// event fires.
    /// </summary>
    private void OnBuildingAdded(BuildingModel building) => CatchUp();
}

/// <summary>The keys of <see cref="BuildAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("build")]
public sealed class BuildAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    /// <summary>One of each sub-type.</summary>
    public IReadOnlyList<string> BuildingIds { get; } = node.GetIds<BuildingDescription>("furniture_ids");
}
