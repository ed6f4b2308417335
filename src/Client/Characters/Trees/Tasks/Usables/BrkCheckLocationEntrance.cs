using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The use target is an exit to this level of this location.</summary>
public sealed class BrkCheckLocationEntrance : BrkConditional
{
    public SharedBrkUseTargetVariable owner = new();
    public SharedString locationId = new();
    public SharedInt LevelIndex = new();

    protected override bool Holds() =>
        (owner.Unwrap as LocationRouteDecorController)?.Route?.EqualsLocationAndLevel(locationId.Text(), LevelIndex.Value) == true;
}
