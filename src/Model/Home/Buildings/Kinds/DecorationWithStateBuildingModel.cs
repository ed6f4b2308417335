/*
 * Keeps a decoration's on or off state as a number in its saved record and flips it on request.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A decoration that the player switches on and off.</summary>
[TypeKey<BuildingModel>("decoration_with_state")]
public sealed class DecorationWithStateBuildingModel(
    DecorationWithStateBuildingDescription description, string instanceId, DecorationWithStateBuildingData data, World world)
    : DecorationBuildingModel(description, instanceId, data, world)
{
    private const int Inactive = 0;
    private const int Active = 1;

    private readonly DecorationWithStateBuildingData _data = data;

    public new DecorationWithStateBuildingDescription Description { get; } = description;

    /// <summary>
    /// Goes straight to the record, so there is no second copy to keep in step.
    /// </summary>
    public int State
    {
        get => _data.State;
        set => _data.State = value;
    }

    /// <summary>
    /// Any value but 0 counts as active, so SwitchState turns 0 into 1, and 1 or any other number
    /// into 0.
    /// </summary>
    public bool IsStateActive => State != Inactive;

    public void SwitchState() => State = IsStateActive ? Inactive : Active;
}
