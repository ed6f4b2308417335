/*
 * Binds the "personal_tent" key to a plain building model, with no state or behaviour beyond a
 * Description of the tent's own type.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The player's own tent.</summary>
[TypeKey<BuildingModel>("personal_tent")]
public sealed class PersonalTentBuildingModel(
    PersonalTentBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new PersonalTentBuildingDescription Description { get; } = description;
}
