/*
 * Builds one model for each wheel in the references, creating saved data where a wheel has none
 * yet, and looks them up by id, with null for an unknown one.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The player's state at every wheel.</summary>
public sealed class FortuneWheelsModel(Dictionary<string, FortuneWheelData> data, World world)
{
    private readonly Dictionary<string, FortuneWheelModel> _wheels = world.References.FortuneWheels.Values
        .ToDictionary(wheel => wheel.Id, wheel => new FortuneWheelModel(wheel, data.GetOrCreate(wheel.Id), world));

    public FortuneWheelModel? GetModel(string id) => _wheels.GetValueOrDefault(id);
}
